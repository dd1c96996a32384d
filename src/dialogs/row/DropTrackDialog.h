// Tells where a card of the row is to be dragged and what it costs, or why it can't be taken.
#pragma once

#include "view/hand/DragOverlay.h"

namespace zelvane::civ {

class Card;
class Error;

/// Asks the rules once, when the drag starts. It only shows; the row takes the card.
class DropTrackDialog : public DragOverlay {
public:
    static constexpr int TAG = 7214;
    /// At the lower edge the card goes into the hand; at the upper one the row closes too.
    enum class Zone { None, Hand, Exit };

    static DropTrackDialog* create(DialogManager* dialogManager, Card* card) {
        return engine::createNode<DropTrackDialog>(dialogManager, card);
    }
    static DropTrackDialog* find(const DialogManager& dialogs);

    DropTrackDialog(DialogManager* dialogManager, Card* card) : DragOverlay(dialogManager), card(card) {}
    bool init() override;
    int getDialogTag() const override { return TAG; }

    bool isTakeAllowed() const { return takeAllowed; }
    /// The card's corner has moved to this point of the world.
    void followCard(engine::Point corner);
    /// Where the card would be taken if it were let go now.
    Zone getZone() const { return zone; }

private:
    void addHandZone(engine::Node& face) const;
    void addLeaderBonus(engine::Node& face) const;

    Card* card;
    bool takeAllowed = false;
    Zone zone = Zone::None;
};

} // namespace zelvane::civ
