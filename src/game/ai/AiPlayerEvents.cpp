// What a computer player chooses when an event asks for it.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/ai/InternationalAgreement.h"
#include "game/ai/PeopleLoss.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// An event that waits for the choice of a player.
struct Choice {
    PendingAction& event;
    AiPlayer& player;
    int seat;
    Civilization& civilization;

    void record(int result) const { event.addResult(seat, PendingAction::RESULT_DEFAULT, result); }
};
constexpr int NOTHING = 0;
constexpr int DONE = 1;

// ---- Gains ----

void takeGoods(const Choice& choice, int amount) {
    if (isShortOfFood(choice.civilization))
        choice.civilization.addFood(amount, false);
    else
        choice.civilization.addResources(amount, false);
    choice.record(DONE);
}

void trade(const Choice& choice) {
    takeGoods(choice, 2);
}

void forage(const Choice& choice) {
    takeGoods(choice, 3);
}

void employFreeWorker(const Choice& choice, CivTechCard* technology) {
    const bool canWork = technology && choice.civilization.getStats().hasFreeWorker();
    if (canWork) {
        choice.civilization.moveFreeWorkerToBuilding(technology);
        choice.civilization.recountStats();
    }
    choice.record(canWork ? DONE : NOTHING);
}

void appointPriest(const Choice& choice) {
    employFreeWorker(choice, choice.civilization.getBuildingTechByCardId(Card::ID_RELIGION));
}

void recruitWarrior(const Choice& choice) {
    employFreeWorker(choice, choice.civilization.getMilitaryTechByCardId(Card::ID_WARRIOR));
}

void takeCardsFromRow(const Choice& choice) {
    choice.record(InternationalAgreement(choice.player).takeCards() ? DONE : NOTHING);
}

// ---- Losses ----

bool isHungry(const Civilization& civilization) {
    return civilization.getFood() + civilization.getFoodProduction(true) <= civilization.getConsumption();
}

/// A free worker goes before anybody who has work.
void losePerson(const Choice& choice) {
    Civilization& civilization = choice.civilization;
    int technology = NOTHING;
    if (civilization.getStats().hasFreeWorker())
        civilization.sacrificeFreeWorker();
    else
        technology = loseCheapest(civilization, isHungry(civilization));
    choice.record(technology);
}

/// The people of the lost building stay.
void loseBuilding(const Choice& choice) {
    Civilization& civilization = choice.civilization;
    if (civilization.getStats().hasFreeWorker())
        losePerson(choice);
    else
        choice.record(dismissCheapest(civilization, isHungry(civilization), WhoGoes::WORKER));
}

void letPeopleEmigrate(const Choice& choice) {
    const int people = choice.event.getResult(choice.seat, PendingAction::RESULT_BUILDINGS);
    int gone = 0;
    while (gone < people && loseCheapest(choice.civilization, false) != NOTHING)
        ++gone;
    choice.event.addResult(choice.seat, PendingAction::RESULT_BUILDINGS_DESTROYED, gone);
    choice.record(gone + std::max(0, choice.event.getResult(choice.seat, PendingAction::RESULT_POPULATION)));
}

/// What there is too little of is made up for by the other kind of goods.
void payRaiders(const Choice& choice) {
    constexpr int demanded = 2;
    Civilization& civilization = choice.civilization;
    int food = 0;
    int resources = 0;
    if (isShortOfFood(civilization)) {
        resources = std::min(demanded, civilization.getResources());
        food = std::min(demanded - resources, civilization.getFood());
    } else {
        food = std::min(demanded, civilization.getFood());
        resources = std::min(demanded - food, civilization.getResources());
    }
    civilization.removeFood(food);
    civilization.removeResources(resources);
    choice.event.addResult(choice.seat, PendingAction::RESULT_RESOURCE, resources);
    choice.event.addResult(choice.seat, PendingAction::RESULT_FOOD, food);
}

/// Colonies of the oldest era go first. Historic ones make people happy and go only while these can do
/// without.
void loseColony(const Choice& choice) {
    Civilization& civilization = choice.civilization;
    const int spareHappiness =
        civilization.getStatsCounted().getHappy() - civilization.getRequiredHappinessLevel();
    const struct {
        int colony;
        bool isSpared = false;
    } leastUsefulFirst[] = {
        {Card::ID_HISTORIC_TERRITORY, spareHappiness < 1},
        {Card::ID_DEVELOPED_TERRITORY},
        {Card::ID_INHABITED_TERRITORY},
        {Card::ID_STRATEGIC_TERRITORY},
        {Card::ID_HISTORIC_TERRITORY_2, spareHappiness < 2},
        {Card::ID_WEALTHY_TERRITORY},
        {Card::ID_FERTILE_TERRITORY},
        {Card::ID_DEVELOPED_TERRITORY_2},
        {Card::ID_INHABITED_TERRITORY_2},
        {Card::ID_STRATEGIC_TERRITORY_2},
        {Card::ID_WEALTHY_TERRITORY_2},
        {Card::ID_FERTILE_TERRITORY_2},
    };
    choice.record(NOTHING);
    for (const auto& [cardId, isSpared] : leastUsefulFirst) {
        const Card* colony = civilization.getColonyByCardId(cardId);
        if (!colony || isSpared)
            continue;
        choice.record(colony->getId());
        civilization.destroyColonyBuilding(colony->getId());
        return;
    }
}

void loseWonder(const Choice& choice) {
    const Card* wonder = gameClient->getAiBrain()->getBestWonderForRavagesOfTime();
    choice.record(wonder ? wonder->getId() : NOTHING);
    if (!wonder)
        return;
    choice.civilization.getWonderById(wonder->getId())->setObsolete(true);
    gameClient->getBrain()->obsoleteWonder(&choice.civilization, wonder->getCardId());
    choice.civilization.recountStats();
}

/// Everybody else loses a worker of the dearest urban building.
void strike(const Choice& choice) {
    const Match& match = *gameClient->getMatch();
    for (int victim = 0; victim < match.getPlayersCount(false); ++victim) {
        if (victim == choice.seat)
            continue;
        Civilization& civilization = *match.getPlayer(victim)->getCivilization();
        if (const CivTechCard* target = findDearestUrbanBuilding(civilization, 1)) {
            const int technology = target->getCard()->getId();
            civilization.destroyBuilding(technology);
            choice.event.addResult(victim, PendingAction::RESULT_DEFAULT, technology);
        }
    }
}

struct Answer {
    int event;
    void (*choose)(const Choice&);
};
constexpr Answer ANSWERS[] = {
    {Card::ID_DEVELOPMENT_OF_MARKETS, trade},
    {Card::ID_FORAY, forage},
    {Card::ID_DEVELOPMENT_OF_RELIGION, appointPriest},
    {Card::ID_DEVELOPMENT_OF_WARFARE, recruitWarrior},
    {Card::ID_INTERNATIONAL_AGREEMENT, takeCardsFromRow},
    {Card::ID_REFUGEES, losePerson},
    {Card::ID_BARBARIANS, losePerson},
    {Card::ID_PESTILENCE, losePerson},
    {Card::ID_REIGN_OF_TERROR, losePerson},
    {Card::ID_BORDER_CONFLICT, loseBuilding},
    {Card::ID_EMIGRATION, letPeopleEmigrate},
    {Card::ID_RAIDERS, payRaiders},
    {Card::ID_INDEPENDENCE_DECLARATION, loseColony},
    {Card::ID_RAVAGES_OF_TIME, loseWonder},
    {Card::ID_TERRORISM, strike},
};

} // namespace

void AiPlayer::answerEvent(PendingAction& event) {
    const auto* answer = std::ranges::find(ANSWERS, event.getCard()->getCardId(), &Answer::event);
    if (answer == std::end(ANSWERS))
        return;
    answer->choose({event, *this, gameClient->getMatch()->getCurrentPlayerPos(), *getCivilization()});
    event.removeFirstPlayer();
}

} // namespace zelvane::civ
