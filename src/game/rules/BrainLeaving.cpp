// What happens to a match when a player gives up.
#include "framework/AndroidHelper.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

// Lets the current player give up and leaves the match in a state from which the others can go on.
// leaveMatch asks canLeaveMatch, marks the player as gone, answers a decision that waits for them,
// ends pacts and wars and writes the entry. The order matters: the answer is given while pacts and
// wars still stand.
bool Brain::canLeaveMatch(const Player* player) const {
    const Match* match = gameClient->getMatch();
    // The phase of whoever leaves ends at once, which it can't while an event is due.
    return !match->isMission() && gameClient->canShownSeatMove() && gameClient->isShownSeatPlayedHere() &&
           player == match->getCurrentPlayer() && player->isPlaying() && !match->getWorld()->getEventDue() &&
           (!match->isOnline() || match->getRoundNumber() > 0);
}

bool Brain::leaveMatch(Player* leaving) {
    if (!canLeaveMatch(leaving))
        return false;
    leaving->leaveMatch();
    answerForPlayerWhoLeft(leaving);
    // Has to come before the wars are ended, or there would be none to find.
    if (canUnlockAchievement(leaving) && leaving->getCivilization()->isWarDeclaredAgainstYou())
        AndroidHelper::unlock(Achievements::ACH_DESERTER);
    gameClient->getMatch()->endPactsAndWarsOfThoseWhoLeft();

    // This form writes the entry without raising the action number, and 0 civil actions keep the
    // year.
    onActionTaken({{ACTION_PERFORMED_ACTION, PLAYER_GAVE_UP},
                   {ACTION_GIVE_UP, getSeat(leaving)},
                   {ACTION_CIVIL_ACTIONS, 0},
                   {ACTION_MILITARY_ACTIONS, 0}},
                  {}, leaving->getId());
    return true;
}

void Brain::answerForPlayerWhoLeft(Player* player) {
    PendingAction* action = gameClient->getMatch()->getWorld()->getPendingAction();
    // Nothing is answered unless this player is the next to decide.
    if (!action || !action->hasPlayers() || action->getFirstPlayerPos() != getSeat(player))
        return;
    switch (action->getKind()) {
    case PendingAction::Kind::PACT:
        respondPactCard(player, PendingAction::PACT_DECLINED);
        break;
    case PendingAction::Kind::AGGRESSION:
        cancelAggressionCard();
        break;
    case PendingAction::Kind::WAR:
        cancelWarCard(player);
        break;
    case PendingAction::Kind::COLONY:
        // The auction is over by then, so the choice is ended instead of a bid being made.
        if (action->isWaitingForSacrifice()) {
            action->endChoice(player->getId());
        } else {
            constexpr int pass = 0;
            resolveLastEventWithBid(player, pass);
        }
        break;
    default:
        // Other decisions simply pass to the next in line.
        action->removeFirstPlayer();
    }
}

} // namespace zelvane::civ
