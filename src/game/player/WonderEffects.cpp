/*
 * Reckons what wonders give beyond their printed bonuses. Two tables join a wonder and a figure to
 * a function that counts in the city: one for wonders at work, one for the single reward on
 * completion. getYield first sorts out whether the wonder is unfinished, working or obsolete, and
 * apply then finds the rule. The city is only read, and a wonder without a rule gives 0.
 */
#include "game/player/WonderEffects.h"

#include "game/player/CardsWithBonuses.h"

#include <algorithm>

namespace zelvane::civ::WonderEffects {

namespace {

using City = const Civilization&;

constexpr int OBSOLETE_WONDER_CULTURE = 2;

int countGuardsOfWall(City city) {
    return city.getUnitsNumber(Card::TYPE_INFANTRY) + city.getUnitsNumber(Card::TYPE_CANNONS);
}

// Takes the production of the best single mine card and ignores how many times it is used; without
// a mine it is 0.
int repeatBestMine(City city) {
    int best = 0;
    forEachCardWithBonuses(city, [&best](const Card& card, int) {
        if (card.getType() == Card::TYPE_MINE)
            best = std::max(best, card.getResourceProduction());
    });
    return best;
}

// Gives the printed faces of all cards once more, each times its uses, so adding this to the
// printed sum doubles it.
int repeatHappyFaces(City city) {
    int faces = 0;
    forEachCardWithBonuses(
        city, [&faces](const Card& card, int uses) { faces += uses * card.getBonuses().getHappy(); });
    return faces;
}

// Production workers count double: 5 of them with 3 military and 2 urban workers make 15 culture.
int getCultureOfFastFood(City city) {
    return 2 * city.getProductionWorkers() + city.getMilitaryWorkers() + city.getUrbanWorkers();
}

int getCultureOfHollywood(City city) {
    return 2 * city.getLevelSumForTheatersAndLibraries();
}

int getCultureOfInternet(City city) {
    return 2 * city.getLevelSumForLabsAndLibraries();
}

int getCultureOfSpaceFlight(City city) {
    return city.getLevelSumForTechnologies();
}

// The function is asked for its amount only when both the wonder and the figure match.
struct Rule {
    int wonder;
    int statId;
    int (*amount)(City);
};
constexpr Rule WHILE_IT_WORKS[] = {
    {Card::ID_GREAT_WALL, Stat::ATTACK, countGuardsOfWall},
    {Card::ID_ST_PETERS_BASILICA, Stat::HAPPY, repeatHappyFaces},
    {Card::ID_TRANSCONTINENTAL_RAILROAD, Stat::RESOURCE, repeatBestMine},
};
constexpr Rule WHEN_FINISHED[] = {
    {Card::ID_FAST_FOOD_CHAINS, Stat::CULTURE, getCultureOfFastFood},
    {Card::ID_FIRST_SPACE_FLIGHT, Stat::CULTURE, getCultureOfSpaceFlight},
    {Card::ID_HOLLYWOOD, Stat::CULTURE, getCultureOfHollywood},
    {Card::ID_INTERNET, Stat::CULTURE, getCultureOfInternet},
};

// The size of the table is deduced from the array, so a new row needs no other change.
template <std::size_t count>
int apply(const Rule (&rules)[count], int wonder, int statId, City city) {
    for (const Rule& rule : rules) {
        if (rule.wonder == wonder && rule.statId == statId)
            return rule.amount(city);
    }
    return 0;
}

/// Some things a wonder goes on to give when its time is over.
int getYieldOfObsolete(const Card& wonder, int statId, City city) {
    // An obsolete wonder gives the same culture whichever it is, and a resource rule goes on as if
    // it still worked. Its printed military actions are returned here too, although for a working
    // wonder getYield leaves printed bonuses out.
    switch (statId) {
    case Stat::CULTURE:
        return OBSOLETE_WONDER_CULTURE;
    case Stat::RESOURCE:
        return getYieldOfWorking(wonder.getCardId(), statId, city);
    case Stat::MILITARY_ACTIONS_BONUS:
        return wonder.getPrintedBonus(statId);
    default:
        return 0;
    }
}

} // namespace

// Completion is asked first, so an unfinished wonder gives nothing, not even the culture of an
// obsolete one.
int getYield(const CivTechCard& wonder, int statId, City city) {
    if (!wonder.isWonderComplete())
        return 0;
    return wonder.isObsolete() ? getYieldOfObsolete(*wonder.getCard(), statId, city)
                               : getYieldOfWorking(wonder.getCard()->getCardId(), statId, city);
}

int getYieldOfWorking(int wonder, int statId, City city) {
    return apply(WHILE_IT_WORKS, wonder, statId, city);
}

// Shows for one card the doubling that repeatHappyFaces adds for the whole city: a card with 2
// faces gives 4. A total must use one or the other, or the extra faces count twice.
int getHappyFaces(const Card& card, City city) {
    return card.getBonuses().getHappy() * (city.hasWonder(Card::ID_ST_PETERS_BASILICA, true) ? 2 : 1);
}

// Does not check that the wonder is finished or owned; the caller has to give the culture once, at
// the right moment.
int getCultureOfCompletion(int wonder, City city) {
    return apply(WHEN_FINISHED, wonder, Stat::CULTURE, city);
}

} // namespace zelvane::civ::WonderEffects
