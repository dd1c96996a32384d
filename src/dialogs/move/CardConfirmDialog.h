// Warns of what a move does to a card, and shows that card.
#pragma once

#include "dialogs/kit/MoveConfirmDialog.h"

namespace zelvane::civ {

class Card;

/// All questions are about the player on turn. Where there is nothing to warn of, no dialog opens and the
/// answer is yes at once.
class CardConfirmDialog : public MoveConfirmDialog {
public:
    static constexpr int WONDER_TAG = 444;
    static constexpr int CIVIC_TAG = 447;
    static constexpr int PACT_TAG = 448;

    /// Before any card is taken or played: it may be a civic that takes the place of an older one.
    static void askToReplaceCivic(DialogManager* dialogManager, const Card* newCard,
                                  const Answered& answered);
    /// Before several stages of a wonder are built: a card in the hand could have paid for a single one.
    static void askToBuildWithoutCard(DialogManager* dialogManager, const Answered& answered);
    /// Before a pact is offered: once accepted, it ends the one that the civilization has offered before.
    static void askToReplacePact(DialogManager* dialogManager, const Answered& answered);

    CardConfirmDialog(DialogManager* dialogManager, int tag, Card* card, const char* warning,
                      const Answered& answered);
    bool init() override;
    int getDialogTag() const override { return dialogTag; }

private:
    /// Without a card there is nothing to warn of.
    static void ask(DialogManager* dialogManager, int tag, Card* card, const char* warning,
                    const Answered& answered);

    int dialogTag;
    Card* card;
    const char* warning;
};

} // namespace zelvane::civ
