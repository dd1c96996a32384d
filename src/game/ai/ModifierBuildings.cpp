// Which workers, buildings and wonders a computer player wants.
#include "game/ai/Modifier.h"

#include "game/ai/Preference.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/Card.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/World.h"

namespace zelvane::civ {

namespace {

/// Whether there are cards that help to build a wonder, and all of them can be played now.
bool canPlayAllWonderCards(const Hand& hand) {
    bool isAnyReady = false;
    for (const int cardId : CARDS_FOR_WONDERS)
        if (const Card* card = hand.getCardByCardId(cardId)) {
            // One fresh card is enough for a no, even if others are ready, so that the wonder
            // waits until they can all help. Without any such card the answer is no as well.
            if (hand.isFresh(*card))
                return false;
            isAnyReady = true;
        }
    return isAnyReady;
}

} // namespace

float Modifier::getAddFreeWorkerModifier() const {
    const bool countsPopulation =
        situation.era == World::ERA_OF_LAST_TURNS && situation.hasImpact(Card::ID_IMPACT_OF_POPULATION);
    return prefer({{!situation.civilization.getStats().hasFreeWorker(), 35}, {countsPopulation, 44}},
                  NEUTRAL);
}

// The order of the rules matters. War comes first and forbids every wonder but the railroad. Ready
// wonder cards come before the basilica's own rule, so in peace they give it 50 even without the
// leader who otherwise makes it worth building.
float Modifier::getBuildWonderModifier(const Card& wonder) const {
    const bool isRailroad = wonder.getCardId() == Card::ID_TRANSCONTINENTAL_RAILROAD;
    const bool isBasilica = wonder.getCardId() == Card::ID_ST_PETERS_BASILICA;
    return prefer(
        {
            {situation.atWar, isRailroad ? 91 : 0},
            {canPlayAllWonderCards(situation.civilHand), 50},
            {isBasilica, situation.hasLeader(Card::ID_LEADER_SCULPTOR) ? 48 : 0},
        },
        43);
}

float Modifier::getBuildingModifier(AiActionType actionType) const {
    const Civilization& civilization = situation.civilization;
    const int science = situation.scienceProduction;
    const bool countsCompetition = situation.hasImpact(Card::ID_IMPACT_OF_COMPETITION);
    const bool hasReligiousLeader = situation.hasLeader(Card::ID_LEADER_DEFENDER, Card::ID_LEADER_SCULPTOR);
    // One leader rewards pairs of libraries and theaters.
    const bool wantsPairs = situation.hasLeader(Card::ID_LEADER_PLAYWRIGHT);
    // Theaters and libraries are meant to grow in turn. With 1 library worker and 2 theater
    // workers, a library gets 45 and a theater 39; at 2 and 2 the theater leads with 45 against
    // 39. The leader who wants pairs raises the leading values to 50.
    const bool lacksLibraries = civilization.getLibraryWorkers() < civilization.getTheaterWorkers();

    switch (actionType) {
    case ADD_THEATER:
        return prefer({{situation.hasBuilding(Card::TYPE_LIBRARY) && lacksLibraries, wantsPairs ? 42 : 39}},
                      wantsPairs ? 50 : 45);
    case UPGRADE_THEATER:
        return 47;

    case ADD_LIBRARY:
        return prefer(
            {{!situation.hasBuilding(Card::TYPE_THEATER), 42}, {lacksLibraries, wantsPairs ? 50 : 45}}, 39);
    case UPGRADE_LIBRARY:
        return 44;

    case ADD_ARENA:
        return prefer({{countsCompetition, 41}, {situation.atWar, 50}}, 35);
    case UPGRADE_ARENA:
        return prefer({{countsCompetition, 43}, {situation.atWar, 50}}, 37);

    case ADD_RELIGION:
        return prefer({{hasReligiousLeader, 46}}, NEUTRAL);
    case UPGRADE_RELIGION:
        return prefer({{hasReligiousLeader, 48}}, NEUTRAL);

    case ADD_LABORATORY:
        // In the first era the science production decides, later the number of laboratory workers.
        if (situation.isPeriodOfEra(1))
            return prefer({{science == 1, 37}, {science == 2, 10}}, NEUTRAL);
        return prefer({{civilization.getLabWorkers() < 2, 50}}, NEUTRAL);
    case UPGRADE_LABORATORY:
        if (situation.isPeriodOfEra(1))
            return prefer({{science == 1, 45}, {science == 2, 35}}, NEUTRAL);
        // The limits rise with the era, and the first rule that fits counts. A production of 3
        // gives 35 here and 4 gives 20, while in later periods 4 still gives 38.
        if (situation.isPeriodOfEra(2))
            return prefer({{science < 3, 46}, {science < 4, 35}}, 20);
        return prefer({{science < 5, 38}, {science < 6, 28}}, 10);

    case ADD_MINE: {
        // The number of workers wanted in mines grows with time: before period 1 only a third is
        // sought, up to period 2 a fourth is still worth 20, and later the limit is four.
        const int workers = civilization.getMineWorkers();
        if (situation.period < 1)
            return prefer({{workers == 2, 50}});
        if (situation.period <= 2)
            return prefer({{workers == 1 || workers == 2, 50}, {workers == 3, 20}});
        return prefer({{workers < 4, 40}});
    }
    case UPGRADE_MINE:
        return getUpgradeMineModifier();

    case ADD_FARM: {
        // The second meal is reckoned without new production. With 2 food, a surplus of 1 and a
        // consumption of 4 the result is -1, so from period 3 on a farm gets 46 although the
        // surplus is still positive. A farm technology in the hand comes first and forbids the old
        // kind; the zero also cancels the urgency of hunger.
        const bool isFirstCenturies = 1 <= situation.period && situation.period <= 2;
        const int foodAfterNextTwoMeals =
            situation.food + situation.foodSurplus - civilization.getConsumption();
        return prefer(
            {
                {situation.handHolds(Card::TYPE_FARM), 0},
                {situation.foodSurplus < 1 || situation.veryPoorInFood, 46},
                {!isFirstCenturies && foodAfterNextTwoMeals < 0, 46},
            },
            NEUTRAL);
    }
    case UPGRADE_FARM:
        return getUpgradeFarmModifier();

    default:
        return NEUTRAL;
    }
}

/// A mine isn't improved while there are plenty of resources in store.
float Modifier::getUpgradeMineModifier() const {
    const Civilization& civilization = situation.civilization;
    const int stored = situation.resources;
    const int production = situation.resourceProduction;
    // The store is asked first: 13 resources forbid the upgrade at any production. Below that
    // limit the wish shrinks as production grows, from 45 at 1 to 3 down to 32 at 6.
    if (situation.isPeriodOfEra(1))
        return prefer(
            {
                {stored > 12, 0},
                {production >= 1 && production <= 3, 45},
                {production == 4, civilization.getMineWorkers() == 4 ? 45 : 41},
                {production == 5, 36},
            },
            32);
    if (situation.isPeriodOfEra(2))
        return prefer({{stored > 16, 0}, {production < 5, 45}, {production < 7, 41}, {production < 9, 39}},
                      32);

    // Late in the game the impact of industry lifts the limit on the store and keeps high
    // production worthwhile. A production of 9 or 10 without the railroad gives 41, 12 gives 39,
    // and 16 gives 32, or 39 if the impact counts.
    const bool countsIndustry = situation.hasImpact(Card::ID_IMPACT_OF_INDUSTRY);
    const bool hasRailroad = civilization.getWonderByCardId(Card::ID_TRANSCONTINENTAL_RAILROAD);
    return prefer(
        {
            {stored > 22 && !countsIndustry, 0},
            {production < 9, 45},
            {production > 10 || hasRailroad, production < 16 || countsIndustry ? 39 : 32},
        },
        41);
}

/// The same for food. Those who have resources to spare see to their food in time.
float Modifier::getUpgradeFarmModifier() const {
    struct Limits {
        int muchFood, manyResources;
    };
    // Both limits grow with the era. In the first, 8 food in store forbid the upgrade, and 8
    // resources are enough to call it affordable.
    const Limits limits = situation.isPeriodOfEra(1)   ? Limits{7, 8}
                          : situation.isPeriodOfEra(2) ? Limits{10, 11}
                                                       : Limits{14, 13};
    // The impact counts only after the first two eras. It then lifts the limit on stored food and
    // secures at least 41.
    const bool countsAgriculture = !situation.isPeriodOfEra(1) && !situation.isPeriodOfEra(2) &&
                                   situation.hasImpact(Card::ID_IMPACT_OF_AGRICULTURE);
    const bool canAffordIt =
        situation.resources >= limits.manyResources && !situation.civilization.isGoodFood();
    return prefer(
        {
            {situation.food > limits.muchFood && !countsAgriculture, 0},
            {situation.veryPoorInFood, 50},
            {situation.poorInFood, 48},
            {countsAgriculture || canAffordIt, 41},
        },
        5);
}

} // namespace zelvane::civ
