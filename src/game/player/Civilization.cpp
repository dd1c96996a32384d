// How a civilization begins, and how its turns and rounds end.
#include "game/player/Civilization.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/MatchHost.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"

namespace zelvane::civ {

namespace {

constexpr int PEOPLE_NOT_IN_PLAY = 18;

/// All civilizations of a match begin with the same six cards, which no deck contains.
Card* startingCard(int cardId) {
    return gameClient->getCardByCardIdDeckNr(cardId, 1);
}

} // namespace

// These are defined here because `Hand` is a complete type in this file, while the header only
// declares it.
Civilization::Civilization() = default;
Civilization::Civilization(const Civilization&) = default;
Civilization::~Civilization() = default;

engine::RefPtr<Civilization> Civilization::create() {
    auto civilization = engine::RefPtr<Civilization>::adopt(new Civilization());
    civilization->militaryHand = Hand::create();
    civilization->civilHand = Hand::create();

    // The counts are people at work: 1 + 2 + 2 + 1 make 6, and with the free worker below 7 are in
    // play. Religion is held without a worker.
    civilization->addMilitaryTechCard(startingCard(Card::ID_WARRIOR), 1);
    civilization->addBuildingTechCard(startingCard(Card::ID_AGRICULTURE), 2);
    civilization->addBuildingTechCard(startingCard(Card::ID_BRONZE), 2);
    civilization->addBuildingTechCard(startingCard(Card::ID_PHILOSOPHY), 1);
    civilization->addBuildingTechCard(startingCard(Card::ID_RELIGION), 0);
    civilization->government = startingCard(Card::ID_DESPOTISM);

    Stats& stats = civilization->stats;
    stats.setStorage(STORAGE_TOKENS);
    stats.setPopulation(PEOPLE_NOT_IN_PLAY);
    stats.setFreeWorkers(1);
    stats.setFreeMilitaryActions(0);

    // Has to come after the cards are placed, since the counted figures are only as fresh as the
    // last recount.
    civilization->recountStats();
    civilization->clearRoundBonuses(true);
    return civilization;
}

// From the start that `create` gives, religion goes from 0 workers to 1 and bronze from 2 to 3. A
// technology that isn't held is skipped.
void Civilization::nightmareMode() {
    addFreeWorker();
    if (CivTechCard* religion = getBuildingTechByCardId(Card::ID_RELIGION))
        religion->setWorkers(1);
    if (CivTechCard* bronze = getBuildingTechByCardId(Card::ID_BRONZE))
        bronze->setWorkers(bronze->getWorkers() + 1);
}

Civilization::Upkeep Civilization::doProduction() {
    produceCulture();
    produceScience();
    const int missingFood = produceGoods();
    // Braces evaluate from left to right, so consumption is read before corruption is paid. The
    // goods must be produced first, in a statement of their own, because corruption falls due only
    // after that.
    return {getConsumption(), missingFood, payCorruption()};
}

void Civilization::resetActions(int spentCivilActions) {
    // Sets the actions anew instead of adding to them, so unused ones don't carry over: 4 counted
    // with 1 spent leaves 3. The counted figures must be fresh by then.
    stats.setFreeCivilActions(statsCounted.getCivilActions() - spentCivilActions);
    stats.setFreeMilitaryActions(statsCounted.getMilitaryActions());
    pactUsed = false;
}

void Civilization::clearRoundBonuses(bool quiet) {
    unitsCounter = 0;
    freeWorkersCounter = 0;
    // Replaces what is left in the pool, and takes the leader held at this moment; without one it
    // is 0.
    resourcePool = leader ? LeaderEffects::getResourcesForUnits(*leader) : 0;
    stats.setPatriotismMilitaryActions(0);
    mustDiscardCards = true;
    if (quiet)
        return;
    if (MatchHost* scene = gameClient->getGameScene())
        scene->forgetWarnings();
}

} // namespace zelvane::civ
