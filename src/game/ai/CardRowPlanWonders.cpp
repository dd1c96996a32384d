// Which wonders the computer players take from the card row. How eagerly they build them stands in
// ModifierBuildings.cpp.
#include "game/ai/CardRowPlan.h"

#include "game/ai/Preference.h"
#include "game/component/Card.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"

#include <numeric>

namespace zelvane::civ {

namespace {

/// Resources for the whole wonder.
int getPrice(const Card& wonder) {
    return std::accumulate(wonder.getStages().begin(), wonder.getStages().end(), 0);
}

int getResourcesFromCards(const Hand& hand) {
    int resources = 0;
    // The ids must belong to cards of this hand, as the card found is dereferenced without a test.
    for (const int cardId : hand.getCardsToBuildWonderStage())
        resources += hand.getCardByCardId(cardId)->getBonuses().getResource();
    return resources;
}

} // namespace

float CardRowPlan::getWonderFactorInEra0() const {
    switch (card.getCardId()) {
    case Card::ID_COLOSSUS:
        return getFirstFactor(7, 7);
    case Card::ID_HANGING_GARDENS:
        return getFirstFactor(8, 8);
    case Card::ID_LIBRARY_OF_ALEXANDRIA:
        return getFirstFactor(7, 6);
    case Card::ID_PYRAMIDS:
        return getFirstFactor(11, 10);
    default:
        return 0;
    }
}

float CardRowPlan::getWonderFactorInEra1() const {
    // One of three means is enough: production above 3, a stock above 5 or a hand card that builds
    // a stage.
    const bool hasMeans = situation.resourceProduction > 3 || situation.resources > 5 ||
                          situation.civilHand.hasCardsToBuildWonderStage();
    // Reads takeCost directly, so many civil actions don't make up for a dear place, as they do in
    // the plan of era 2.
    const bool canBuildIt = takeCost <= 2 && hasMeans;
    const bool hasEnoughWonders = civilization.getWonders().size() > 1;
    switch (card.getCardId()) {
    case Card::ID_GREAT_WALL:
        return prefer({{takeCost <= 3 && situation.hasLeader(Card::ID_LEADER_SCULPTOR), 8}});
    case Card::ID_ST_PETERS_BASILICA:
        // With one of the leaders the price alone decides: cost 3 gives 9, cost 4 gives 0, and the
        // means aren't asked. Without them cost 1 is accepted even if the means are lacking.
        return prefer({
            {situation.hasLeader(Card::ID_LEADER_DEFENDER, Card::ID_LEADER_SCULPTOR), takeCost <= 3 ? 9 : 0},
            {canBuildIt || takeCost == 1, 5},
        });
    case Card::ID_TAJ_MAHAL:
        return prefer({{hasEnoughWonders, 0}, {canBuildIt, 6}, {takeCost == 1, 7}});
    case Card::ID_UNIVERSITAS_CAROLINA:
        return prefer({{hasEnoughWonders, 0}, {canBuildIt, 6}, {takeCost == 1, 8}});
    default:
        return 0;
    }
}

float CardRowPlan::getWonderFactorInEra2() const {
    // Replaces the usual 5 in costsUpTo: a wonder beyond its price limit needs 7 civil actions.
    constexpr int manyActions = 6;
    const int spareFaces = situation.happy - situation.requiredHappiness;
    switch (card.getCardId()) {
    case Card::ID_EIFFEL_TOWER:
        return prefer({{costsUpTo(situation.hasLeader(Card::ID_LEADER_SCULPTOR) ? 5 : 3, manyActions), 8}});
    case Card::ID_KREMLIN:
        // With a required happiness of 3 the player needs 5, or the wonder is refused at any
        // price.
        return prefer({{costsUpTo(4, manyActions) && spareFaces >= 2, 8}});
    case Card::ID_OCEAN_LINER_SERVICE:
        return prefer({{costsUpTo(5, manyActions) && situation.poorInFood, 11}});
    case Card::ID_TRANSCONTINENTAL_RAILROAD:
        return prefer({{costsUpTo(5, manyActions), 9}});
    default:
        return 0;
    }
}

/// At the very end only a wonder that can be finished at once is worth taking.
float CardRowPlan::getWonderFactorInEra3() const {
    // Through the last era every wonder gets 8, whatever it costs; the stock is examined only
    // afterwards.
    if (situation.era <= Card::LAST_ERA)
        return 8;
    return prefer({{situation.resources >= getPrice(card) + getResourcesFromCards(situation.civilHand), 50}});
}

} // namespace zelvane::civ
