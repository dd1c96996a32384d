/*
 * Looks at the waiting attack of a match as two sides and writes the defender's answer back into
 * the action. It starts with `find`; `defend` then stores what the defender gives and works out
 * the two strengths behind `getLead`. Winner and loser come from the response kept in the action,
 * not from those strengths, so the response must be set before either is asked for.
 */
#include "game/rules/Confrontation.h"

#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

std::optional<Confrontation> Confrontation::find(const Match& match) {
    PendingAction* action = match.getWorld()->getPendingAction();
    if (!action)
        return std::nullopt;
    Player* aggressor = match.getPlayer(action->getOwner());
    Player* defender = match.getPlayer(action->getReceiver());
    if (!aggressor || !defender)
        return std::nullopt;
    return Confrontation{*action,
                         {aggressor, aggressor->getCivilization(), match.getPlayerPos(aggressor->getId())},
                         {defender, defender->getCivilization(), match.getPlayerPos(defender->getId())}};
}

// Any response but the two won ones makes the defender the winner, also one that was never given.
const Confrontation::Side& Confrontation::getWinner() const {
    const int response = action.getResponse();
    const bool isAttackWon = response == PendingAction::AGGRESSION_WON || response == PendingAction::WAR_WON;
    return isAttackWon ? aggressor : defender;
}

// Comparing addresses works because `getWinner` returns one of this object's own two members.
const Confrontation::Side& Confrontation::getLoser() const {
    return &getWinner() == &aggressor ? defender : aggressor;
}

void Confrontation::defend(const std::map<int, int>& units, const std::vector<int>& cards) {
    const Civilization& civilization = *defender.civilization;
    action.setDefences(cards);
    action.setDefenderDefences(civilization.getSacrificedCardDefences(cards));
    action.setUnitsDefender(units);
    action.setDefenderSacrificed(civilization.getSacrificedAttack(units, true));
    action.setDefenderAttack(civilization.getDefendStrength(aggressor.seat));
    // The aggressor's numbers must be in the action by now. An attack of 10 with 2 sacrificed
    // against a defence of 12 gives a lead of 0.
    attack = action.getAggressorAttack() + action.getAggressorSacrificed();
    defence = civilization.getDefenderAttack(aggressor.seat, units, cards);
}

void Confrontation::loseSacrifices() const {
    aggressor.civilization->sacrificeUnits(action.getUnits());
    aggressor.civilization->recountStats();
    defender.civilization->sacrificeUnits(action.getUnitsDefender());
    defender.civilization->recountStats();
}

void Confrontation::settle() const {
    action.removeFirstPlayer();
    action.resolve();
}

} // namespace zelvane::civ
