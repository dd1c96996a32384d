/*
 * Finds the card that a move would affect, and asks the player about it. The three public
 * questions differ only in how they look up that card, in their tag and in their warning; all of
 * them end in ask(), which either opens the dialog or answers at once.
 */
#include "dialogs/move/CardConfirmDialog.h"

#include "framework/Language.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"

namespace zelvane::civ {

namespace {

constexpr Place CARD{.at = {-280, -72}};
constexpr Place WARNING{.at = {-150, 0}, .anchor = Anchor::LEFT, .wrapAt = 440};

const Civilization& getCivilization() {
    return *gameClient->getMatch()->getCurrentPlayer()->getCivilization();
}

} // namespace

void CardConfirmDialog::askToReplaceCivic(DialogManager* dialogManager, const Card* newCard,
                                          const Answered& answered) {
    // The new card is read without a check, so it must not be null. Its type and era together
    // decide which older card is found.
    Card* older = getCivilization().getOlderCivic(newCard->getType(), newCard->getEra());
    ask(dialogManager, CIVIC_TAG, older, "REPLACE_CIVIC_WARNING", answered);
}

void CardConfirmDialog::askToBuildWithoutCard(DialogManager* dialogManager, const Answered& answered) {
    const Hand& hand = *getCivilization().getCivilHand();
    // Several cards may be listed, but the dialog shows only the last of them.
    const std::vector<int> unused = hand.getCardsToBuildWonderStage();
    ask(dialogManager, WONDER_TAG, unused.empty() ? nullptr : hand.getCardByCardId(unused.back()),
        "CANNOT_USE_ENGINEERING_GENIUS", answered);
}

void CardConfirmDialog::askToReplacePact(DialogManager* dialogManager, const Answered& answered) {
    const CivTechCard* older = getCivilization().getMyPact().second.get();
    ask(dialogManager, PACT_TAG, older ? older->getCard() : nullptr, "REPLACE_PACT_WARNING", answered);
}

void CardConfirmDialog::ask(DialogManager* dialogManager, int tag, Card* card, const char* warning,
                            const Answered& answered) {
    // Without a card `answered` runs before this call returns, so a caller must have finished its
    // own preparations by then.
    if (card)
        engine::createNode<CardConfirmDialog>(dialogManager, tag, card, warning, answered)->open();
    else
        answered(true);
}

// Card and warning are kept as bare pointers and are read in init(). The questions above pass
// string literals as keys, which live as long as the program.
CardConfirmDialog::CardConfirmDialog(DialogManager* dialogManager, int tag, Card* card, const char* warning,
                                     const Answered& answered)
    : MoveConfirmDialog(dialogManager, __("WARNING"), __("YES"), __("NO"), answered), dialogTag(tag),
      card(card), warning(warning) {}

bool CardConfirmDialog::init() {
    if (!MoveConfirmDialog::init())
        return false;
    put(getContent(), createSmallCard(card), CARD);
    addText(getContent(), __(warning), WARNING);
    return true;
}

} // namespace zelvane::civ
