// The thirteen places of the card row, on three planks that slide in from the sides.
#pragma once

#include "framework/Dialog.h"
#include "game/world/Track.h"
#include "view/card/SpriteCard.h"

#include <array>
#include <functional>
#include <vector>

namespace zelvane::civ {

class Screens;

/// What taking a card (`TrackDialog`) and choosing several (`TrackChoiceDialog`) share: planks, cards, the
/// switch between names and pictures, and which card a finger is on. The row winds from the cheap upper left
/// to the dear lower right. One card at a time is held; until it is let go, other touches do nothing.
class CardRowDialog : public Dialog {
public:
    static constexpr int TAG = 1212;

    bool init() override;
    int getDialogTag() const override { return TAG; }
    void showHelp() override;
    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;

    /// The open row of either kind, or null.
    static CardRowDialog* find(const DialogManager& dialogs);

    /// Lays the cards out anew, as the match has them now.
    void refresh();
    /// Null for an empty place.
    SpriteCard* getCardAt(int place) const { return cards.at(place).get(); }
    /// A card is held, or has been let go and is still on its way.
    bool isCardMoving() const { return heldPlace != NO_PLACE; }
    /// The finger loses its card, which goes back at once.
    virtual void cancelMove();

    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchMoved(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;
    void onTouchCancelled(const engine::Touch& touch) override;

protected:
    static constexpr float SLIDE_SECONDS = 0.3f;

    CardRowDialog(DialogManager* dialogManager, Screens& screens);

    // What the two kinds do in their own way
    virtual void onCardsLaid() {}
    virtual void onNamesSwitched() {}
    virtual void onCardPressed(const engine::Touch&) {}
    virtual void onCardMoved(const engine::Touch&) {}
    /// Calls `letGo`, now or when the card has come to rest.
    virtual void onCardReleased(const engine::Touch& touch) = 0;

    // The card that is held
    /// Null when there is none.
    SpriteCard* getHeldCard() const { return isCardMoving() ? getCardAt(heldPlace) : nullptr; }
    int getHeldPlace() const { return heldPlace; }
    void letGo();

    // Places
    static const Track& getTrack();
    /// The front cards, which leave the row when the turn changes.
    static int countLeavingCards();
    engine::Node& getPlank(int place) const;
    /// Of a card's corner, on its plank.
    static engine::Point getCardPosition(int place);
    void removeCard(int place);

    Screens& screens;

private:
    static constexpr int NO_PLACE = -1;

    void addPlanks();

    std::array<engine::Node*, 3> planks{};
    std::array<engine::RefPtr<SpriteCard>, Track::LENGTH> cards;
    int heldPlace = NO_PLACE;
    /// A card that was let go may still be on its way.
    bool isFingerOnCard = false;
};

} // namespace zelvane::civ
