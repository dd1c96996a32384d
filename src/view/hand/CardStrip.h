// One hand of small cards, and the choosing among them.
#pragma once

#include "engine/Node.h"
#include "view/card/SmallCards.h"
#include "view/hand/HandGrid.h"

#include <functional>
#include <map>
#include <optional>
#include <vector>

namespace zelvane::civ {

class Screens;
class SpriteCard;

/// What a chooser offers. Whoever asks decides how many cards make an answer.
struct CardChoice {
    /// Empty when all cards may be chosen.
    std::function<bool(const Card&)> isOffered{};
    /// Instance ids; those that aren't there are passed over.
    std::vector<int> preselected{};
    /// The sign on the chosen cards.
    ChoiceMark mark = ChoiceMark::Tick;
    /// After every change, and at the start if something is preselected.
    std::function<void()> changed{};
};

/// Lays cards out at the places of a `HandGrid`, from its own position to the right. By itself it takes
/// touches only while cards are chosen: a tap raises or lowers a card, a long press shows it large.
class CardStrip : public engine::Node {
public:
    /// How new cards appear. With the last two, those that are there already slide to their places.
    enum Arrival { AT_ONCE, FADING_IN, DEALT };

    /// `width` is in design units.
    static CardStrip* create(Screens& screens, float width) {
        return engine::createNode<CardStrip>(screens, width);
    }
    CardStrip(Screens& screens, float width) : screens(screens), width(width) {}
    bool init() override;

    // The cards
    /// Makes the strip show these cards, and tells how long it takes to deal the new ones. The place of
    /// `absent` stays empty.
    float showCards(const PlacedCards& cards, Arrival arrival, const Card* absent = nullptr);
    HandGrid getGrid(const PlacedCards& cards) const { return {width, cards}; }
    SpriteCard* findCard(const Card* card) const;
    /// The card leaves the strip for another parent, and stays where it is on the screen.
    void handOver(SpriteCard& card, engine::Node& parent, int z);
    /// Takes such a card back; it finds its place when the cards are shown the next time.
    void takeBack(SpriteCard& card);
    void removeCard(const Card* card);
    void removeAllCards();

    // Choosing
    void startChoosing(CardChoice offered);
    /// The chosen cards stay raised, but nothing can be touched.
    void lockSelection();
    void stopChoosing();
    /// Instance ids, in the order of choosing.
    const std::vector<int>& getSelectedCardsIds() const { return selected; }

private:
    struct Slot {
        SpriteCard* card = nullptr;
        /// Where the card lies, or is going to; empty until it has a place.
        std::optional<engine::Point> corner{};
        /// Lies above all cards while this one is chosen.
        engine::Node* mark = nullptr;
    };

    void addSlot(Card* card, int place, engine::Point corner);
    void moveSlot(Slot& slot, int place, engine::Point corner, Arrival arrival);
    /// Leaves the card itself alone.
    void removeSlot(const SpriteCard& card);
    void select(Slot& slot, float seconds);
    void deselect(Slot& slot);
    bool press(const engine::Touch& touch);
    /// Ends the press and gives its card, null if there was none.
    SpriteCard* endPress();
    void toggle(SpriteCard& card);

    Screens& screens;
    float width;
    /// By instance id.
    std::map<int, Slot> slots;

    /// Empty unless cards can be chosen.
    std::optional<CardChoice> choice;
    std::vector<int> selected;
    SpriteCard* pressed = nullptr;
};

} // namespace zelvane::civ
