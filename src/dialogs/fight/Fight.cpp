/*
 * Reads a fight out of a pending action, with the owner as attacker and the receiver as defender.
 * Whether it is a war depends on the card's kind, so isWar needs a card but no action.
 */
#include "dialogs/fight/Fight.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/PendingAction.h"

namespace zelvane::civ {

bool Fight::isFight(const PendingAction& action) {
    return action.getKind() == PendingAction::Kind::AGGRESSION ||
           action.getKind() == PendingAction::Kind::WAR;
}

Fight Fight::of(const PendingAction& action) {
    const Match& match = *gameClient->getMatch();
    return {action.getCard(), match.getPlayerPos(action.getOwner()),
            match.getPlayerPos(action.getReceiver())};
}

bool Fight::isWar() const {
    return card->getKind() == Card::KIND_WAR;
}

} // namespace zelvane::civ
