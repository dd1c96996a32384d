// The card row, from which the player takes civil cards.
#pragma once

#include "dialogs/row/CardRowDialog.h"

#include <functional>

namespace zelvane::civ {

class HandSprite;
class MatchFlow;

/// A tap opens a card; a drag down into the hand takes it, a drag to the upper edge takes it and closes the
/// row. The cards that leave with the next turn shake, and the deck shows how many are still to come. The
/// hand lies above the row, so that one can compare.
class TrackDialog : public CardRowDialog {
public:
    static TrackDialog* create(DialogManager* dialogManager, Screens& screens, MatchFlow& flow,
                               HandSprite& hand) {
        return engine::createNode<TrackDialog>(dialogManager, screens, flow, hand);
    }

    TrackDialog(DialogManager* dialogManager, Screens& screens, MatchFlow& flow, HandSprite& hand);
    bool init() override;

    void cancelMove() override;
    /// A card is in the air, under the finger or on its way.
    bool isLifted() const;

    // For lessons
    void allowTapping(bool isAllowed) { takesTaps = isAllowed; }
    void allowDragging(bool isAllowed) { takesDrags = isAllowed; }
    /// Hears of every card that was dragged out of the row.
    void setTakenListener(std::function<void()> listener) { takenListener = std::move(listener); }

protected:
    void onShowStart() override;
    void onCloseStart() override;

    void onCardsLaid() override;
    void onNamesSwitched() override;
    void onCardPressed(const engine::Touch& touch) override;
    void onCardMoved(const engine::Touch& touch) override;
    void onCardReleased(const engine::Touch& touch) override;

private:
    void slideDeckTo(engine::Point place);
    void shakeLeavingCards();
    /// The first missions show one thing at a time, and leave the hand below the row.
    void restoreHand();

    void openCard();
    void lift();
    void drop();
    void closeOverlay();
    void putBack();
    void take(bool thenClose);

    MatchFlow& flow;
    HandSprite& hand;
    /// Null when the civil decks are used up.
    engine::Node* deck = nullptr;
    /// From the held card's corner to the finger.
    engine::Point grip;
    bool takesTaps = true;
    bool takesDrags = true;
    std::function<void()> takenListener;
};

} // namespace zelvane::civ
