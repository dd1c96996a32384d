// Wars: declared in one round and fought in the next. Either side can win them.
#include "framework/Achievements.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>

namespace zelvane::civ {

namespace {

/// Each so many points of strength between the sides cost the loser somebody.
constexpr int STRENGTH_FOR_PERSON = 3;

// ---- What a war does, by the difference of strengths ----

/// The winner chooses; an aggressor sees the outcome first.
void letWinnerChoose(const Confrontation& war, int difference) {
    // A tie has no winner to choose. WAR_WON means that the aggressor has won, who isn't the one
    // answering now, so the players are set to that seat; otherwise the answering defender has won
    // and the status goes straight to looting.
    if (difference == 0)
        war.settle();
    else if (war.action.getResponse() == PendingAction::WAR_WON)
        war.action.setPlayersVector({war.aggressor.seat});
    else
        war.action.setStatus(PendingAction::WAR_LOOTING);
}

void moveCulture(const Confrontation& war, int difference) {
    Stats& loser = war.getLoser().civilization->getStats();
    // The loser gives no more than it has: a lead of 8 against 5 culture moves 5. On a tie nothing
    // moves and no loot is noted.
    const int culture = std::min(loser.getCulture(), difference);
    loser.addCulture(-culture);
    war.getWinner().civilization->getStats().addCulture(culture);
    if (difference > 0)
        war.action.setLoot(Stat::CULTURE, culture);
    war.settle();
}

int getConqueredPeople(int difference) {
    // A lead of 1 already costs one person, and each full 3 points cost another: 2 gives 1, 3
    // gives 2, 7 gives 3. The tie needs its own case, since the formula alone would turn 0 into 1.
    return difference == 0 ? 0 : difference / STRENGTH_FOR_PERSON + 1;
}

void movePopulation(const Confrontation& war, int difference) {
    const int people = getConqueredPeople(difference);
    war.getWinner().civilization->getStats().addToStat({Stat::POPULATION_BONUS, people}, false);
    war.getLoser().civilization->getStats().addToStat({Stat::POPULATION_BONUS, -people}, false);
    if (people > 0)
        war.action.setLoot(Stat::POPULATION, people);
    war.settle();
}

// Here just full groups of three points count, unlike in getConqueredPeople: a lead of 7 gives 2
// people and 6 culture, a lead of 2 gives nothing.
void convertPeople(const Confrontation& war, int difference) {
    constexpr int cultureForPerson = 3;
    const int people = difference / STRENGTH_FOR_PERSON;
    war.getWinner().civilization->getStats().addCulture(cultureForPerson * people);
    if (people > 0) {
        war.action.setLoot(Stat::CULTURE, cultureForPerson * people);
        war.action.setLoot(Stat::FREE_WORKER, people);
    }
    const Confrontation::Side& loser = war.getLoser();
    // If takePeople reports true, the war is settled at once. Otherwise it is the loser who has to
    // act, so the branches are the reverse of letWinnerChoose: a won war goes on with the
    // answering defender, a lost one with the aggressor's seat.
    if (Brain::takePeople(war.action, loser.seat, *loser.civilization, people))
        war.settle();
    else if (war.action.getResponse() == PendingAction::WAR_WON)
        war.action.setStatus(PendingAction::WAR_LOOTING);
    else
        war.action.setPlayersVector({war.aggressor.seat});
}

struct Effect {
    int cardId;
    void (*apply)(const Confrontation&, int difference);
};
// respondWarCard looks the card up here and applies no effect if it is missing. The wars with
// letWinnerChoose are finished later, by chooseWarLoot for resources and chooseWarCards for
// technology.
constexpr Effect EFFECTS[] = {
    {Card::ID_WAR_OVER_CULTURE, moveCulture},        {Card::ID_WAR_OVER_RESOURCES, letWinnerChoose},
    {Card::ID_WAR_OVER_TECHNOLOGY, letWinnerChoose}, {Card::ID_WAR_OVER_TERRITORY, movePopulation},
    {Card::ID_WAR_OVER_CULTURE_3, moveCulture},      {Card::ID_HOLY_WAR, convertPeople},
};

// The result is told from the aggressor's side: 12 against 9 is WAR_WON, and WAR_LOST means that
// the defender has won.
int compare(int attack, int defence) {
    return attack > defence   ? PendingAction::WAR_WON
           : attack < defence ? PendingAction::WAR_LOST
                              : PendingAction::WAR_TIED;
}

} // namespace

bool Brain::playWarCard(Player* player, WarCard* card, int targetSeat) {
    if (!playAttackCard(player, card, targetSeat))
        return false;
    // The war is recorded once the card has been played; attackWar later refuses to fight without
    // a matching record.
    player->getCivilization()->addWar(card, getSeat(player), gameClient->getCivilization(targetSeat),
                                      targetSeat, gameClient->getMatch()->getTurnNumber());
    return true;
}

bool Brain::attackWar(Player* player, WarCard* card, int targetSeat, const UnitCounts& units) {
    const Civilization* civilization = player->getCivilization();
    if (!civilization->hasMyWar(card->getId()) || civilization->getMyWar().first != targetSeat ||
        !civilization->hasUnits(units))
        return false;
    startAttack(player, card, targetSeat, units);
    return true;
}

bool Brain::respondWarCard(Player* player, const UnitCounts& units) {
    auto war = Confrontation::find(*gameClient->getMatch());
    // True here means that this player has nothing to answer, not that an answer was taken. False
    // is kept for units that the civilization doesn't have.
    if (!war || war->defender.player != player)
        return true;
    if (!war->defender.civilization->hasUnits(units))
        return false;
    PendingAction& action = war->action;
    rewardSacrifice(player, units);
    war->defend(units, {});
    const int difference = std::abs(war->getLead());
    // Status, response and winner are set before the effect runs, because effects read the
    // response and may move the status on. Set afterwards, this status would overwrite theirs.
    action.setStatus(PendingAction::WAR_ANSWERED);
    action.setResponse(compare(war->attack, war->defence));
    action.setWinnerId(war->getWinner().player->getId());

    const int cardId = action.getCard()->getCardId();
    const auto effect = std::ranges::find(EFFECTS, cardId, &Effect::cardId);
    if (effect != std::end(EFFECTS))
        effect->apply(*war, difference);
    // The player here is the defender, so it is WAR_LOST that brings the achievements of a
    // victory.
    if (action.getResponse() == PendingAction::WAR_LOST) {
        unlock(player, Achievements::ACH_DEFENDER_3);
        unlock(player, Achievements::ACH_CONQUEROR);
        if (isGreatVictory(difference))
            unlock(player, Achievements::ACH_WAR);
        if (cardId == Card::ID_WAR_OVER_TERRITORY)
            advance(player, Achievements::ACH_50_CITIZENS, getConqueredPeople(difference));
    }

    war->aggressor.civilization->endMyWar();
    war->defender.civilization->endWar(static_cast<WarCard*>(action.getCard()));
    war->loseSacrifices();
    return true;
}

bool Brain::chooseWarLoot(Player* player, const Loot& loot) {
    const auto war = Confrontation::find(*gameClient->getMatch());
    if (!war || war->action.getCard()->getCardId() != Card::ID_WAR_OVER_RESOURCES)
        return true;
    if (war->getWinner().player != player ||
        !takeGoods(player, war->getLoser().player, loot, war->action.getAttackPowerDifference()))
        return false;
    war->action.setLoot(loot);
    war->action.endChoice(player->getId());
    return true;
}

bool Brain::chooseWarCards(Player* player, int science, const std::vector<int>& civics) {
    const auto war = Confrontation::find(*gameClient->getMatch());
    if (!war || war->action.getCard()->getCardId() != Card::ID_WAR_OVER_TECHNOLOGY)
        return true;
    const Confrontation::Side& winner = war->getWinner();
    if (winner.player != player)
        return false;
    Civilization* loser = war->getLoser().civilization;
    // Cards and price are checked before anything moves, so a refusal leaves both sides as they
    // were. With a lead of 10 and a civic costing 6, 4 points are left, and a request for 5
    // science is refused.
    if (!std::ranges::all_of(civics, [=](int id) { return loser->getCivicTechById(id); }) ||
        science > getScienceLeft(war->action, civics))
        return false;

    // The loser may own less than was asked for: of 4 requested with 3 in stock, 3 are moved and
    // noted as loot.
    const int taken = std::min(science, loser->getStats().getScience());
    loser->getStats().addScience(-taken);
    winner.civilization->getStats().addScience(taken);
    war->action.setLoot(Stat::SCIENCE, taken);
    for (const int id : civics) {
        // The card is fetched while the loser still has it. If destroyCivic fails, the winner gets
        // nothing for that id.
        Card* civic = loser->getCivicTechById(id);
        if (!loser->destroyCivic(id))
            continue;
        winner.civilization->addCivicTechCard(civic);
        war->action.setLoot(id, 1);
    }
    winner.civilization->recountStats();
    advance(winner.player, Achievements::ACH_BONUS_CARDS, static_cast<int>(civics.size()));
    war->action.endChoice(winner.player->getId());
    return true;
}

// The result falls below zero when the cards cost more than the lead, and then even a request for
// 0 science is too much for chooseWarCards.
int Brain::getScienceLeft(const PendingAction& war, const std::vector<int>& civics) {
    int left = war.getAttackPowerDifference();
    for (const int id : civics)
        left -= gameClient->getCardById(id)->getScienceCost();
    return left;
}

bool Brain::isGreatVictory(int lead) {
    // The lead has to be above this number: 20 isn't enough, 21 is.
    constexpr int plainLead = 20;
    return lead > plainLead;
}

// Ends the war without a winner when the defender leaves. Expects a pending action to exist; if
// its owner is no longer found, the action stays untouched.
void Brain::cancelWarCard(const Player* leaving) {
    const Match* match = gameClient->getMatch();
    PendingAction* action = match->getWorld()->getPendingAction();
    const Player* aggressor = match->getPlayer(action->getOwner());
    if (!aggressor)
        return;
    Civilization* civilization = aggressor->getCivilization();
    // Once the defender has answered, the units are gone already.
    if (action->getStatus() == PendingAction::WAR_ATTACKED)
        civilization->sacrificeUnits(action->getUnits());
    civilization->endMyWar();
    leaving->getCivilization()->endWar(static_cast<WarCard*>(action->getCard()));
    civilization->recountStats();
    action->setStatus(PendingAction::WAR_RESOLVED);
    action->setResponse(PendingAction::WAR_CANCELED);
    action->removeFirstPlayer();
}

} // namespace zelvane::civ
