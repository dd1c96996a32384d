// What aggressions and wars have in common: whom one may attack, the price, and what the winner takes.
#include "framework/Achievements.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/AttackPrice.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// Pacts that aren't named here don't stop an attack. Those that it ends are cancelled in
// startAttack.
bool forbidsAttack(int pactId) {
    return pactId == Card::ID_ACCEPTANCE_OF_SUPREMACY || pactId == Card::ID_LOSS_OF_SOVEREIGNTY ||
           pactId == Card::ID_PEACE_TREATY;
}

/// Why the card can do nothing to the target; 0 when it can.
int findMissingTarget(const Card& card, const Civilization& target) {
    // A card that isn't listed needs nothing special from its target. Enslaving is such a case: a
    // defender without a free worker is asked for another one later.
    switch (card.getCardId()) {
    case Card::ID_RAID:
    case Card::ID_RAID_2:
    case Card::ID_RAID_3:
        return target.hasUrbanBuildings() ? 0 : Error::CIVILIZATION_HAS_NO_URBAN_WORKER;
    case Card::ID_ASSASSINATE:
        return target.getLeader() ? 0 : Error::CIVILIZATION_HAS_NO_LEADER;
    case Card::ID_SABOTAGE:
        return target.getWonderUnderConstruction() ? 0 : Error::CIVILIZATION_HAS_NO_WONDER_UNDER_CONSTRUCTION;
    case Card::ID_ANNEX:
        return target.getColonies().empty() ? Error::CIVILIZATION_HAS_NO_COLONY : 0;
    default:
        return 0;
    }
}

} // namespace

// ---- Whom one may attack ----

bool Brain::canTarget(int seat) {
    const Match* match = gameClient->getMatch();
    // addError also supplies the false, so a refusal and its reason are given in one step.
    if (!match->getPlayer(seat)->isPlaying())
        return addError(Error::PLAYER_HAS_LEFT_MATCH);
    return isInLesson(MissionRules(*match).allowTarget(seat));
}

bool Brain::canPlayAttackCard(Player* player, Card* card, int targetSeat) {
    if (!canPlayCard(player, card))
        return false;
    const Match* match = gameClient->getMatch();
    // Aggressions remain possible at that time, though canSacrifice then allows no units for them.
    if (card->getKind() == Card::KIND_WAR && match->getWorld()->isLastEraOver())
        return addError(Error::NO_WARS_IN_LAST_AGE);
    if (targetSeat != ANYBODY)
        return canAttack(player, *card, targetSeat);

    // With ANYBODY it is enough that one seat can be attacked. If seat 0 has no leader to
    // assassinate but seat 2 has one, the error noted for seat 0 must not survive the success.
    for (int other = 0; other < match->getPlayersCount(); ++other)
        if (other != getSeat(player) && canAttack(player, *card, other)) {
            removeError(); // of the seats before
            return true;
        }
    return addError(Error::NO_CIVILIZATION_TO_ATTACK);
}

// The tests run from the seat to the price, and the first that fails gives the error. The price
// comes last and needs the target, because it differs with the civilization attacked.
bool Brain::canAttack(const Player* player, const Card& card, int targetSeat) {
    if (!canTarget(targetSeat))
        return false;
    const Civilization& attacker = *player->getCivilization();
    const Civilization& target = *gameClient->getCivilization(targetSeat);
    if (std::ranges::any_of(attacker.getAllPacts(targetSeat), [](const CivTechCard* pact) {
            return forbidsAttack(pact->getCard()->getCardId());
        }))
        return addError(Error::CIVILIZATION_HAS_PACT_WITH_YOU);
    if (const int missing = findMissingTarget(card, target))
        return addError(missing);
    // A price equal to the actions left can still be paid: 2 free actions are enough for a price
    // of 2.
    return getAttackPrice(card, target) <= attacker.getStats().getFreeMilitaryActions() ||
           addError(Error::NO_FREE_MILITARY_ACTION);
}

// ---- The attack ----

bool Brain::playAttackCard(Player* player, Card* card, int targetSeat) {
    // Needs a real seat. The check would accept ANYBODY as well, but the target's civilization is
    // looked up right afterwards. Both ways to fail come before the price is taken.
    if (!canPlayAttackCard(player, card, targetSeat) || !playCard(player, card))
        return false;
    constexpr int cultureOfAttackedLeader = 5;
    Civilization* target = gameClient->getCivilization(targetSeat);
    player->getCivilization()->getStats().addFreeMilitaryActions(-getAttackPrice(*card, *target));
    // The culture is due for being attacked, so it is paid before anybody knows how the attack
    // ends.
    if (target->hasLeader(Card::ID_LEADER_DEFENDER))
        target->getStats().addCulture(cultureOfAttackedLeader);
    return true;
}

void Brain::startAttack(const Player* attacker, Card* card, int targetSeat, const UnitCounts& units) {
    const Match* match = gameClient->getMatch();
    const Player* target = match->getPlayer(targetSeat);
    Civilization* civilization = attacker->getCivilization();
    const bool isAggression = card->getKind() == Card::KIND_AGGRESSION;
    // A pact is held by both partners and has to be cancelled on both sides. Only aggressions
    // count for the achievement, once for each pact broken.
    for (const Card* broken : civilization->getPactsEndedByAttack(targetSeat)) {
        civilization->cancelPactCard(broken);
        target->getCivilization()->cancelPactCard(broken);
        if (isAggression)
            unlock(attacker, Achievements::ACH_ATTACK_PACT);
    }
    // The cancelled pacts may have changed the stats, so they are recounted before the attack
    // strength is read and stored below.
    recountAll();

    const int status = isAggression ? PendingAction::AGGRESSION_PLAYED : PendingAction::WAR_ATTACKED;
    auto action = PendingAction::create(card, status, attacker->getId());
    action->setReceiver(target->getId());
    action->addPlayerToVector(targetSeat);
    // The units are only noted in the action and stay in the army for now. cancelAggressionCard
    // reads them back from here.
    action->setUnits(units);
    action->setAggressorAttack(civilization->getAttackStrength(targetSeat));
    action->setAggressorSacrificed(civilization->getSacrificedAttack(units, true));
    // The action is handed over to the world, so everything has to be set before this line and
    // nothing may use it afterwards.
    match->getWorld()->addPendingAction(std::move(action));
    rewardSacrifice(attacker, units);
}

// Serves attacker and defender alike. It must be asked before the units are lost, and it counts
// only a sacrifice that adds strength through the tactic.
void Brain::rewardSacrifice(const Player* player, const UnitCounts& units) const {
    if (player->getCivilization()->getSacrificedTacticAttack(units) > 0)
        unlock(player, Achievements::ACH_SACRIFICE_TACTIC);
}

// ---- What the winner takes ----

bool Brain::takeGoods(const Player* winner, const Player* loser, const Loot& goods, int most) const {
    Civilization* from = loser->getCivilization();
    Civilization* to = winner->getCivilization();
    int sum = 0;
    // The first loop only checks and the second one moves, so a refusal leaves both civilizations
    // as they were. With most = 3, a wish for 2 resources and 2 food adds up to 4 and is refused;
    // taking less than allowed is fine.
    for (const auto& [stat, amount] : goods) {
        // Every stat other than RESOURCE is treated as food, here and in the loop below.
        if (amount > (stat == Stat::RESOURCE ? from->getResources() : from->getFood()))
            return false;
        sum += amount;
    }
    if (sum > most)
        return false;

    for (const auto& [stat, amount] : goods) {
        const int type = stat == Stat::RESOURCE ? Card::TYPE_MINE : Card::TYPE_FARM;
        from->removeGoods(type, amount);
        to->addGoods(type, amount);
        advance(winner, stat == Stat::RESOURCE ? Achievements::ACH_RES : Achievements::ACH_FOOD, amount);
    }
    return true;
}

} // namespace zelvane::civ
