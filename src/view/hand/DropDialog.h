// What lies over the table while a card of the hand is dragged.
#pragma once

#include "view/hand/DragOverlay.h"
#include "view/PlayerMoves.h"

#include <optional>
#include <vector>

namespace zelvane::civ {

class DropPanel;

/// Shows a rippling circle for each way in which the card can be played, and asks the rules about the one
/// under the card: the table turns green or red. It plays nothing itself; the hand tells it where the card
/// is, and reads the result when the finger lets go.
class DropDialog : public DragOverlay {
public:
    static constexpr int TAG = 8214;

    static DropDialog* create(DialogManager* dialogManager, Card* card) {
        return engine::createNode<DropDialog>(dialogManager, card);
    }
    /// The one that is open, or null.
    static DropDialog* find(const DialogManager& dialogs);

    DropDialog(DialogManager* dialogManager, Card* card);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// The card's lower left corner is at this point of the world now.
    void followCard(engine::Point corner);
    /// How the card is played if it is let go now; nothing unless the rules allow that.
    std::optional<PlayChoice> getResult() const;

private:
    std::optional<size_t> findCircle(engine::Point corner) const;

    Card* card;
    /// One for each circle, from left to right; none if the card can't be played at all.
    std::vector<PlayChoice> ways;
    /// The one under the card.
    std::optional<size_t> circle;

    DropPanel* panel = nullptr;
};

} // namespace zelvane::civ
