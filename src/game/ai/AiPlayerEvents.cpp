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
#include "game/rules/Raiders.h"
#include "game/world/PendingAction.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// An event that waits for the choice of a player. Most choices are made by the same rules as a person's.
struct Choice {
    PendingAction& event;
    AiPlayer& player;
    int seat;
    Civilization& civilization;
    Brain& rules;

    void answer(int result) const {
        event.addResult(seat, PendingAction::RESULT_DEFAULT, result);
        event.endChoice(player.getId());
    }
};
constexpr int NOTHING = 0;
constexpr int DONE = 1;

// ---- Gains ----

void takeGoods(const Choice& choice) {
    choice.rules.chooseGoods(&choice.player,
                             isShortOfFood(choice.civilization) ? Stat::FOOD : Stat::RESOURCE);
}

void employFreeWorker(const Choice& choice) {
    choice.rules.chooseNewJob(&choice.player, Brain::ACCEPT);
}

/// The limit of the hand doesn't count for computer players.
void takeCardsFromRow(const Choice& choice) {
    choice.answer(InternationalAgreement(choice.player).takeCards() ? DONE : NOTHING);
}

// ---- Losses ----

bool isHungry(const Civilization& civilization) {
    return civilization.getFood() + civilization.getFoodProduction() <= civilization.getConsumption();
}

void giveUpCheapest(const Choice& choice, WhoGoes whoGoes) {
    const int technology = findCheapest(choice.civilization, isHungry(choice.civilization), whoGoes);
    choice.rules.chooseWorkerToLose(&choice.player, technology);
}

void losePerson(const Choice& choice) {
    giveUpCheapest(choice, WhoGoes::WORKER_OR_UNIT);
}

void loseBuilding(const Choice& choice) {
    giveUpCheapest(choice, WhoGoes::WORKER);
}

void letPeopleEmigrate(const Choice& choice) {
    // Nobody is asked for any more as soon as enough are gone.
    while (choice.rules.chooseWorkerToLose(&choice.player, findCheapest(choice.civilization, false))) {
    }
}

/// What there is too little of is made up for by the other kind of goods.
void payRaiders(const Choice& choice) {
    const Civilization& civilization = choice.civilization;
    const int demanded = countGoodsForRaiders(civilization);
    const int resources = isShortOfFood(choice.civilization) ? std::min(demanded, civilization.getResources())
                                                             : std::max(0, demanded - civilization.getFood());
    choice.rules.chooseGoodsToLose(&choice.player, resources, demanded - resources);
}

/// Colonies of the oldest era go first. Historic ones make people happy and go only while these can do
/// without, or when there is no other.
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
        {Card::ID_HISTORIC_TERRITORY},
        {Card::ID_HISTORIC_TERRITORY_2},
    };
    for (const auto& [cardId, isSpared] : leastUsefulFirst) {
        const Card* colony = civilization.getColonyByCardId(cardId);
        if (colony && !isSpared && choice.rules.chooseColonyToLose(&choice.player, colony->getId()))
            return;
    }
    choice.answer(NOTHING);
}

void loseWonder(const Choice& choice) {
    const Card* best = gameClient->getAiBrain()->getBestWonderForRavagesOfTime();
    // Another one goes when the best choice is still under construction.
    const bool isLost =
        best && (choice.rules.chooseWonderToAge(&choice.player, best->getId()) ||
                 std::ranges::any_of(choice.civilization.getWonders(), [&](const auto& wonder) {
                     return choice.rules.chooseWonderToAge(&choice.player, wonder->getCard()->getId());
                 }));
    if (!isLost)
        choice.answer(NOTHING);
}

/// Everybody else loses a worker of the dearest urban building.
void strike(const Choice& choice) {
    const auto findTarget = [&] {
        const int victim = choice.rules.getSeatLosingWorker(&choice.player);
        return victim < 0 ? Brain::NOBODY : findDearestUrbanBuilding(*gameClient->getCivilization(victim), 1);
    };
    while (choice.rules.chooseWorkerToLose(&choice.player, findTarget())) {
    }
}

struct Answer {
    int event;
    void (*choose)(const Choice&);
};
constexpr Answer ANSWERS[] = {
    {Card::ID_DEVELOPMENT_OF_MARKETS, takeGoods},
    {Card::ID_FORAY, takeGoods},
    {Card::ID_DEVELOPMENT_OF_RELIGION, employFreeWorker},
    {Card::ID_DEVELOPMENT_OF_WARFARE, employFreeWorker},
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
    answer->choose({event, *this, gameClient->getMatch()->getCurrentPlayerPos(), *getCivilization(),
                    *gameClient->getBrain()});
}

} // namespace zelvane::civ
