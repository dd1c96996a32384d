// The frame of the dialogs that show one card in full size, with a leather panel at the right edge.
#pragma once

#include "framework/Dialog.h"

#include <functional>
#include <optional>

namespace zelvane::civ {

class BigSpriteCard;
class Card;

/// The dialog itself stands still. Its card grows from where it was tapped, or slides in from the left, and
/// leaves the same way; its panel, the right part, slides in from the right and carries the close button. A
/// dialog calls `addCard` and `addRightPart` in its `init`, and fills the panel. `CardDialogNext` is the
/// shortest example.
class BigCardDialog : public Dialog {
public:
    /// In design units.
    static constexpr engine::Size CARD_SIZE{338, 465};
    /// For a card that grows from a small one, or becomes one.
    static constexpr float SMALL_CARD_SCALE = 0.3f;
    /// The margin that leaves just enough of the panel for a column of buttons.
    static constexpr float NARROW_MARGIN = 335;

    /// The small end of a card's flight.
    struct Spot {
        /// The card's lower left corner, in the world.
        engine::Point at{};
        float scale = 0.01f;
    };

    bool init() override;
    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;

    Card* getCard() const;
    BigSpriteCard* getBigCard() const { return bigCard; }
    /// Null when the card stands alone. Places in it count from its lower left corner; it is 400 x 510.
    engine::Node* getRightPart() const { return rightPart; }
    /// For lessons, whose pages may need the room.
    void setRightPartVisible(bool isVisible);

protected:
    /// Without an origin the card comes from the left.
    BigCardDialog(DialogManager* dialogManager, std::optional<Spot> origin);

    // Setting up
    /// A card's face for this match, which knows the number of players.
    static BigSpriteCard* createBigCard(Card* card, int stagesCompleted = 0);
    /// The place of a card that stands in the middle of the screen.
    static engine::Point getCentralPlace();
    /// The place of a card in the middle of what a panel with this margin leaves free.
    static engine::Point getPlaceBeside(float margin);
    /// The place is where its lower left corner comes to rest, in the world.
    void addCard(BigSpriteCard* card, engine::Point place);
    /// `margin` design units of the panel stay beyond the edge of the screen.
    engine::Node& addRightPart(float margin);

    // While the dialog is open. The getters give the new piece at once, and a change may overtake another.
    /// The old card leaves to the left and the new one comes from there.
    void exchangeCard(BigSpriteCard* card, engine::Point place, std::function<void()> arrived = nullptr);
    /// The old panel slides out, and the new one, which the caller fills, slides in.
    engine::Node& exchangeRightPart(float margin, std::function<void()> arrived = nullptr);

    // Leaving
    /// Where the card goes in place of its origin; without a spot it leaves to the left.
    void setDestination(std::optional<Spot> spot) { destination = spot; }
    /// Runs when the dialog starts to close; the card waits for as many seconds as it answers.
    virtual float prepareCardToLeave() { return 0; }

private:
    void bringCardIn();
    engine::ActionPtr getCardExit() const;
    engine::ActionPtr slideRightPartIn(float seconds) const;
    void slideRightPartOut(float seconds);

    std::optional<Spot> origin;
    std::optional<Spot> destination;
    BigSpriteCard* bigCard = nullptr;
    engine::Node* rightPart = nullptr;
    float rightPartMargin = 0;
};

} // namespace zelvane::civ
