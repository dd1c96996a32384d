/*
 * Works out what the player on turn still owes before the phase can end, and hands the phase to
 * the match. `findDuty` tests the duties in a fixed order and names the first that applies, so
 * callers ask again after each step. Nothing is remembered here between calls; the answers come
 * from the match and the brain.
 */
#include "game/PhaseEnd.h"

#include "game/ai/AiBrain.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

// The turn must be a later one than that of the declaration, and a pending action goes first.
bool PhaseEnd::shouldAttackWar() const {
    const Civilization* civilization = match.getCurrentPlayer()->getCivilization();
    return !match.isEnded() && match.getPhase() == Match::POLITICAL_PHASE && civilization->hasMyWar() &&
           civilization->getStartWarTurn() < match.getTurnNumber() && !match.getWorld()->getPendingAction();
}

PhaseEnd::Duty PhaseEnd::findDuty() const {
    Player* player = match.getCurrentPlayer();
    const Civilization* civilization = player->getCivilization();
    // An event that is due blocks both phases, so it is tested before everything else.
    if (match.getWorld()->getEventDue())
        return REFUSED;
    if (shouldAttackWar())
        return FIGHT_WAR;

    if (match.getPhase() == Match::MAIN_PHASE) {
        const bool hasTooMany = civilization->getCivilHand()->getSize() > civilization->getMaxHandSize(true);
        return player->isPlaying() && hasTooMany ? DISCARD_CIVIL_CARDS : NONE;
    }
    const PendingAction* action = match.getWorld()->getPendingAction();
    if (action && action->getFirstPlayerPos() == match.getCurrentPlayerPos())
        return ANSWER_ACTION;
    Brain* brain = gameClient->getBrain();
    if (brain->canTakeTurn(player, Match::POLITICAL_PHASE))
        return NONE;
    // A refusal without an error is taken to mean too many military cards.
    return brain->getError() ? REFUSED : DISCARD_MILITARY_CARDS;
}

bool PhaseEnd::handOver(const std::vector<int>& discardedCards) const {
    return match.getPhase() == Match::MAIN_PHASE ? match.takeMainPhase(discardedCards)
                                                 : match.takePoliticalPhase(discardedCards);
}

bool PhaseEnd::handOverComputer() const {
    const AiBrain* planner = gameClient->getAiBrain();
    switch (findDuty()) {
    case FIGHT_WAR:
        gameClient->getAiBrain()->attackWar();
        return false;
    case DISCARD_CIVIL_CARDS:
        return handOver(planner->getCardsToDiscardCivil());
    case DISCARD_MILITARY_CARDS:
        return handOver(planner->getCardsToDiscard());
    // The remaining duties go to the match as well, which decides whether the phase ends.
    default:
        return handOver();
    }
}

} // namespace zelvane::civ
