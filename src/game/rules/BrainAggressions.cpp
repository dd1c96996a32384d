// Aggressions: an attack that the defender answers at once.
#include "framework/Achievements.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/CardAmounts.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// ---- What a successful aggression does ----

constexpr int CULTURE_FOR_ERA = 3;

/// Without a free worker the defender has to give up somebody else first.
void enslave(const Confrontation& attack) {
    if (!attack.defender.civilization->getStats().hasFreeWorker()) {
        // The attack stays unsettled here. The defender answers through chooseWorkerToLose, and
        // sellWorker then pays the aggressor the same ENSLAVE_RESOURCES as the direct way below.
        attack.action.setStatus(PendingAction::AGGRESSION_LOOTING);
        return;
    }
    attack.defender.civilization->sacrificeFreeWorker();
    attack.aggressor.civilization->addResources(ENSLAVE_RESOURCES);
    attack.action.setLoot(Stat::FREE_WORKER, 1);
    attack.action.addResult(attack.defender.seat, PendingAction::RESULT_DEFAULT, 0);
    attack.settle();
}

/// The aggressor is the next to act.
void letAggressorChoose(const Confrontation& attack) {
    // This replaces the whole list of the action, the defender included. Nothing is settled yet:
    // plunder goes on in chooseAggressionLoot, annexing in chooseAggressionCards and a raid in
    // chooseWorkerToLose.
    attack.action.setPlayersVector({attack.aggressor.seat});
}

// A lost card of era 2 brings 3 * 2 = 6 culture. Callers run this before they destroy the card,
// while its id and era can still be read.
void gainCultureFor(const Confrontation& attack, const Card& lost) {
    const int culture = CULTURE_FOR_ERA * lost.getEra();
    attack.action.setLoot(lost.getId(), 1);
    attack.action.setLoot(Stat::CULTURE, culture);
    attack.aggressor.civilization->getStats().addCulture(culture);
}

// Without a leader there is neither loot nor culture, but the attack is settled all the same.
void assassinate(const Confrontation& attack) {
    if (const Card* leader = attack.defender.civilization->getLeader()) {
        gainCultureFor(attack, *leader);
        attack.defender.civilization->destroyLeader();
    }
    attack.settle();
}

void sabotage(const Confrontation& attack) {
    if (CivTechCard* wonder = attack.defender.civilization->getWonderUnderConstruction()) {
        gainCultureFor(attack, *wonder->getCard());
        attack.defender.civilization->destroyWonderBuilding(wonder);
    }
    attack.settle();
}

// From 3 science all 3 change hands, from 8 only 5. The amount is fixed before either side
// changes, so that the loss, the gain and the loot agree.
void spy(const Confrontation& attack) {
    constexpr int most = 5;
    const int science = std::min(most, attack.defender.civilization->getStats().getScience());
    attack.defender.civilization->getStats().addScience(-science);
    attack.aggressor.civilization->getStats().addScience(science);
    attack.action.setLoot(Stat::SCIENCE, science);
    attack.settle();
}

void intervene(const Confrontation& attack) {
    Stats& stats = attack.defender.civilization->getStats();
    attack.action.setLoot(Stat::CULTURE, std::min(INTERVENTION_CULTURE, stats.getCulture()));
    stats.addCulture(-INTERVENTION_CULTURE);
    attack.aggressor.civilization->getStats().addCulture(INTERVENTION_CULTURE);
    attack.settle();
}

struct Effect {
    int cardId;
    void (*apply)(const Confrontation&);
};
// respondAggressionCard looks up the card of a won attack here. An effect either settles the
// attack itself or leaves it open for a further choice, so a new entry has to do one of the two.
constexpr Effect EFFECTS[] = {
    {Card::ID_ENSLAVE, enslave},
    {Card::ID_PLUNDER, letAggressorChoose},
    {Card::ID_PLUNDER_2, letAggressorChoose},
    {Card::ID_PLUNDER_3, letAggressorChoose},
    {Card::ID_RAID, letAggressorChoose},
    {Card::ID_RAID_2, letAggressorChoose},
    {Card::ID_RAID_3, letAggressorChoose},
    {Card::ID_ANNEX, letAggressorChoose},
    {Card::ID_ASSASSINATE, assassinate},
    {Card::ID_SABOTAGE, sabotage},
    {Card::ID_SPY, spy},
    {Card::ID_ARMED_INTERVENTION, intervene},
};

/// In the last round nobody may give up units, who would be of no use any more.
bool canSacrifice(const Civilization& civilization, const Brain::UnitCounts& units) {
    // Giving up nothing is allowed even in the last round, so an empty choice has to pass before
    // the other tests.
    return units.empty() ||
           (!gameClient->getMatch()->getWorld()->isLastEraOver() && civilization.hasUnits(units));
}

} // namespace

bool Brain::playAggressionCard(Player* player, AggressionCard* card, int targetSeat,
                               const UnitCounts& units) {
    const Civilization* civilization = player->getCivilization();
    // playAttackCard has to stand last, because it already plays the card and takes the price. A
    // refusal of the units after that would come too late.
    if (!canPlayAttackCard(player, card, targetSeat) || !canSacrifice(*civilization, units) ||
        !playAttackCard(player, card, targetSeat))
        return false;
    // Looked up before startAttack, which cancels the pacts that the attack ends.
    const auto pacts = civilization->getAllPacts(targetSeat);
    if (std::ranges::any_of(pacts, [](const CivTechCard* pact) {
            return pact->getCard()->getCardId() == Card::ID_OPEN_BORDER_AGREEMENT;
        }))
        unlock(player, Achievements::ACH_OPEN_BORDER);
    startAttack(player, card, targetSeat, units);
    return true;
}

bool Brain::respondAggressionCard(Player* player, UnitCounts units, const std::vector<int>& defenceCards) {
    // Works on the copy of the parameter. It has to come first, because canSacrifice and the
    // second defender achievement below both ask whether units is empty.
    dropEmptyCounts(units);
    auto attack = Confrontation::find(*gameClient->getMatch());
    if (!attack || attack->defender.player != player || !canSacrifice(*attack->defender.civilization, units))
        return false;
    PendingAction& action = attack->action;
    // The units still stand in the army here; they are lost only at the very end, in
    // loseSacrifices.
    rewardSacrifice(player, units);
    attack->defend(units, defenceCards);
    // From here on cancelAggressionCard no longer takes the aggressor's units. The status is set
    // before the effect runs, since enslave may replace it with AGGRESSION_LOOTING.
    action.setStatus(PendingAction::AGGRESSION_ANSWERED);

    // A tie is a successful defence: the aggressor needs a lead of at least 1.
    const bool isWon = attack->getLead() > 0;
    action.setResponse(isWon ? PendingAction::AGGRESSION_WON : PendingAction::AGGRESSION_DEFENDED);
    action.setWinnerId(attack->getWinner().player->getId());
    if (isWon) {
        const auto effect = std::ranges::find(EFFECTS, action.getCard()->getCardId(), &Effect::cardId);
        if (effect != std::end(EFFECTS))
            effect->apply(*attack);
    } else {
        attack->settle();
        advance(player, Achievements::ACH_DEFENDER, 1);
        if (!units.empty())
            unlock(player, Achievements::ACH_DEFENDER_2);
    }

    // The defence cards are spent whether or not they saved the defender.
    for (const int id : defenceCards)
        attack->defender.civilization->getMilitaryHand()->removeCardById(id);
    attack->loseSacrifices();
    return true;
}

bool Brain::chooseAggressionLoot(Player* player, const Loot& loot) {
    const auto attack = Confrontation::find(*gameClient->getMatch());
    if (!attack || attack->aggressor.player != player)
        return false;
    PendingAction& action = attack->action;
    // True also means that there was nothing to choose. The choice is ended only when goods have
    // really been looked at and moved.
    if (action.getResponse() != PendingAction::AGGRESSION_WON)
        return true;
    const int most = static_cast<const AggressionCard*>(action.getCard())->getStatAmount();
    if (most == 0)
        return true;
    // takeGoods moves nothing when it refuses, so the action stays open and the player can choose
    // again.
    if (!takeGoods(player, attack->defender.player, loot, most))
        return false;
    action.setLoot(loot);
    action.endChoice(player->getId());
    return true;
}

bool Brain::chooseAggressionCards(Player* player, const std::vector<int>& colonies) {
    const auto attack = Confrontation::find(*gameClient->getMatch());
    if (!attack || attack->aggressor.player != player)
        return false;
    PendingAction& action = attack->action;
    if (action.getResponse() != PendingAction::AGGRESSION_WON ||
        action.getCard()->getCardId() != Card::ID_ANNEX)
        return true;
    Civilization* defender = attack->defender.civilization;
    // One unknown id refuses the whole choice before any colony has changed hands. An empty list
    // passes and ends the choice without loot.
    if (!std::ranges::all_of(colonies, [&](int id) { return defender->getColonyById(id); }))
        return false;
    for (const int id : colonies) {
        // Fetched before the colony is destroyed, as the defender can't be asked for it
        // afterwards.
        Card* colony = defender->getColonyById(id);
        // Only a colony that the defender has really lost goes to the aggressor and into the loot.
        if (!defender->destroyColonyBuilding(id))
            continue;
        attack->aggressor.civilization->addColonyCard(colony, false);
        action.setLoot(id, 1);
    }
    action.endChoice(player->getId());
    return true;
}

// Needs a pending action whose owner is the aggressor, the way startAttack creates it. The units
// were only noted there, so an attack without an answer still has to take them from the army.
void Brain::cancelAggressionCard() {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    Civilization* aggressor = match->getPlayer(action->getOwner())->getCivilization();
    // Once the defender has answered, the units are gone already.
    if (action->getStatus() == PendingAction::AGGRESSION_PLAYED)
        aggressor->sacrificeUnits(action->getUnits());
    // Has to follow the sacrifice, so that the stats are those of the army that is left.
    aggressor->recountStats();
    action->setStatus(PendingAction::AGGRESSION_RESOLVED);
    action->setResponse(PendingAction::AGGRESSION_CANCELED);
    action->removeFirstPlayer();
}

} // namespace zelvane::civ
