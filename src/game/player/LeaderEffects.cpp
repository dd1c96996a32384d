/*
 * Answers what a civilization's leader changes: prices, rewards, yields, fighting and what happens
 * at once when one comes or goes. Yields are driven by two tables, one with rules that look at
 * each card with bonuses and one with rules that look at the whole city; getYield adds up the rows
 * that fit the leader and the stat. The remaining questions mostly test hasLeader and return a
 * neutral value when the leader isn't there. Nothing is stored here, and only applyAtOnce changes
 * the civilization.
 */
#include "game/player/LeaderEffects.h"

#include "game/GameClient.h"
#include "game/player/CardsWithBonuses.h"
#include "game/player/WonderEffects.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ::LeaderEffects {

namespace {

using City = const Civilization&;

constexpr int STATESMAN_SCIENCE_DISCOUNT = 3;
constexpr int STATESMAN_RESOURCE_DISCOUNT = 2;
constexpr int MOST_WARRIORS_OF_BARD = 2;
constexpr int CAPTAIN_CULTURE = 2;

// Read by getRewardForPlaying, which stops at the first row whose leader is in play.
struct Reward {
    int leader;
    Stat gain;
};
constexpr Reward REWARDS_FOR_TECHNOLOGIES[] = {
    {Card::ID_LEADER_INVENTOR, {Stat::RESOURCE, 1}},
    {Card::ID_LEADER_ASTRONOMER, {Stat::CIVIL_ACTIONS, 1}},
    {Card::ID_LEADER_THEORIST, {Stat::CULTURE, 3}},
};

bool isUnit(const Card& card) {
    return card.getKind() == Card::KIND_MILITARY;
}

// What a leader makes of a card whose bonuses count so many times: once for each worker or unit

template <int... types>
bool isOf(const Card& card) {
    // The fold compares the card's type with each template argument in turn, so isOf<TYPE_LAB,
    // TYPE_LIBRARY> is true for either of them.
    const int type = card.getType();
    return ((type == types) || ...);
}

template <int... types>
int countPeople(City, const Card& card, int uses) {
    return isOf<types...>(card) ? uses : 0;
}

// The faces are asked for card and city together, then multiplied: three uses of a card with 2
// faces give 6.
template <int... types>
int countHappyFaces(City city, const Card& card, int uses) {
    return isOf<types...>(card) ? uses * WonderEffects::getHappyFaces(card, city) : 0;
}

template <int... types>
int countLevels(City, const Card& card, int uses) {
    return isOf<types...>(card) ? uses * card.getEra() : 0;
}

int countUnits(City, const Card& card, int uses) {
    return isUnit(card) ? uses : 0;
}

// Five warriors count as 2, one counts as 1.
int countWarriors(City, const Card& card, int uses) {
    return card.getCardId() == Card::ID_WARRIOR ? std::min(uses, MOST_WARRIORS_OF_BARD) : 0;
}

// The amount is fixed for each colony, so the number of uses is left out.
int getCultureOfColony(City, const Card& card, int) {
    return isOf<Card::TYPE_COLONY>(card) ? CAPTAIN_CULTURE : 0;
}

bool isSchool(const Card& card) {
    return isOf<Card::TYPE_LAB, Card::TYPE_LIBRARY>(card);
}

// A negative share: two workers on an era 3 lab cost 2 science, while the same lab yields 6
// culture through countLevels. Era 0 schools lose nothing.
int loseScience(City, const Card& card, int uses) {
    return isSchool(card) && card.getEra() > 0 ? -uses : 0;
}

// All share functions need this one signature to fit the table, which is why some ignore the city
// or the uses. A leader may have several rows, one for each stat or effect.
struct RuleOfCards {
    int leader;
    int statId;
    int (*share)(City, const Card&, int uses);
};
// clang-format off
constexpr RuleOfCards RULES_OF_CARDS[] = {
    {Card::ID_LEADER_CONQUEROR,     Stat::ATTACK,   countUnits},
    {Card::ID_LEADER_BARD,          Stat::CULTURE,  countWarriors},
    {Card::ID_LEADER_HORSELORD,     Stat::CULTURE,  countPeople<Card::TYPE_CAVALRY>},
    {Card::ID_LEADER_HORSELORD,     Stat::ATTACK,   countPeople<Card::TYPE_CAVALRY>},
    {Card::ID_LEADER_DEFENDER,      Stat::ATTACK,   countHappyFaces<Card::TYPE_RELIGION>},
    {Card::ID_LEADER_SCULPTOR,      Stat::CULTURE,  countHappyFaces<Card::TYPE_RELIGION, Card::TYPE_THEATER, Card::TYPE_WONDER>},
    {Card::ID_LEADER_CAPTAIN,       Stat::CULTURE,  getCultureOfColony},
    {Card::ID_LEADER_COMPOSER,      Stat::CULTURE,  countPeople<Card::TYPE_THEATER>},
    {Card::ID_LEADER_INDUSTRIALIST, Stat::RESOURCE, countLevels<Card::TYPE_LAB>},
    {Card::ID_LEADER_PROGRAMMER,    Stat::CULTURE,  countLevels<Card::TYPE_LAB>},
    {Card::ID_LEADER_PROGRAMMER,    Stat::SCIENCE,  loseScience},
};
// clang-format on

/// What the leader makes of all cards for which `counts` is true.
template <class Condition>
int addYieldFromCards(int leader, int statId, City city, Condition counts) {
    int sum = 0;
    for (const RuleOfCards& rule : RULES_OF_CARDS) {
        if (rule.leader != leader || rule.statId != statId)
            continue;
        // Each fitting rule walks all the cards once. A type that the rule doesn't care about
        // brings a share of 0, so no filter by type is needed here.
        forEachCardWithBonuses(city, [&](const Card& card, int uses) {
            if (counts(card))
                sum += rule.share(city, card, uses);
        });
    }
    return sum;
}

// What a leader makes of the whole city

int pairLibrariesWithTheaters(City city) {
    // Each library gives 1, and each pair of library and theater 2 more. Three libraries and two
    // theaters give 3 + 2 * 2 = 7; theaters without a library give nothing.
    return city.getLibraryWorkers() + 2 * std::min(city.getLibraryWorkers(), city.getTheaterWorkers());
}

// Counts the culture of the best theater once, not for each worker. Without a theater there is no
// card, and the yield is 0.
int repeatBestTheater(City city) {
    const Card* theater = city.getBestTheater();
    return theater ? theater->getBonuses().getCulture() : 0;
}

int getLevelOfBestSchool(City city) {
    const Card* school = city.getBestLabOrLibrary();
    return school ? school->getEra() : 0;
}

int leadBestArmy(City city) {
    return city.getBestArmyAttack();
}

// These amounts can't be traced to one card, so they form their own table, which getYieldFromCard
// doesn't consult.
struct RuleOfCity {
    int leader;
    int statId;
    int (*amount)(City);
};
// clang-format off
constexpr RuleOfCity RULES_OF_CITY[] = {
    {Card::ID_LEADER_INVENTOR,   Stat::SCIENCE, getLevelOfBestSchool},
    {Card::ID_LEADER_ASTRONOMER, Stat::SCIENCE, getLevelOfBestSchool},
    {Card::ID_LEADER_THEORIST,   Stat::SCIENCE, getLevelOfBestSchool},
    {Card::ID_LEADER_STRATEGIST, Stat::ATTACK,  leadBestArmy},
    {Card::ID_LEADER_PLAYWRIGHT, Stat::CULTURE, pairLibrariesWithTheaters},
    {Card::ID_LEADER_SINGER,     Stat::CULTURE, repeatBestTheater},
};
// clang-format on

} // namespace

// ---- Prices ----

int getTakingDiscount(const Civilization& civilization, const Card& card) {
    return civilization.hasLeader(Card::ID_LEADER_SCULPTOR) && card.getKind() == Card::KIND_WONDER ? 1 : 0;
}

int getScienceDiscount(const Civilization& civilization, const Card& technology) {
    if (isUnit(technology))
        return civilization.hasLeader(Card::ID_LEADER_STATESMAN) ? STATESMAN_SCIENCE_DISCOUNT : 0;
    return technology.getType() == Card::TYPE_THEATER && civilization.hasLeader(Card::ID_LEADER_COMPOSER) ? 1
                                                                                                          : 0;
}

// A positive result makes the card cheaper and a negative one dearer: the -1 adds 1 to the price
// of a unit. Theaters are settled first, and whatever is neither a theater nor a unit gets no
// discount.
int getBuildingDiscount(const Civilization& civilization, const Card& technology) {
    if (technology.getType() == Card::TYPE_THEATER)
        return civilization.hasLeader(Card::ID_LEADER_COMPOSER) ? 1 : 0;
    if (!isUnit(technology))
        return 0;
    // Both conditions are needed. Without a declared war this leader falls through to the next
    // test, which asks for another leader and so gives 0.
    if (civilization.hasLeader(Card::ID_LEADER_STATESMAN) && civilization.isWarDeclaredAgainstYou())
        return STATESMAN_RESOURCE_DISCOUNT;
    return civilization.hasLeader(Card::ID_LEADER_LAWGIVER) ? -1 : 0;
}

int getWorkerDiscount(const Civilization& civilization) {
    return civilization.hasLeader(Card::ID_LEADER_STEWARD) ? 1 : 0;
}

// The leader in question makes labs and libraries dearer by 1 for the others, so the civilization
// that has him is exempt.
int getRivalSurcharge(const Civilization& civilization, const Card& technology) {
    const bool isDearer = isSchool(technology) && !civilization.hasLeader(Card::ID_LEADER_INDUSTRIALIST) &&
                          gameClient->getBrain()->isIndustrialistInPlay();
    return isDearer ? 1 : 0;
}

// ---- Rewards ----

int getScienceForTaking(const Civilization& civilization, const Card& card) {
    return civilization.hasLeader(Card::ID_LEADER_TEACHER) && card.isTechnologyCard() ? 1 : 0;
}

// An empty result means no reward, either because no leader in the table is in play or because the
// card is no technology.
std::optional<Stat> getRewardForPlaying(const Civilization& civilization, const Card& card) {
    for (const auto& [leader, gain] : REWARDS_FOR_TECHNOLOGIES)
        if (civilization.hasLeader(leader) && card.isTechnologyCard())
            return gain;
    return std::nullopt;
}

// ---- Figures ----

int getYield(int leader, int statId, City city) {
    // The condition accepts every card, so this is the full sum of the card rules before the city
    // rules are added.
    int yield = addYieldFromCards(leader, statId, city, [](const Card&) { return true; });
    for (const RuleOfCity& rule : RULES_OF_CITY) {
        if (rule.leader == leader && rule.statId == statId)
            yield += rule.amount(city);
    }
    return yield;
}

// The tables don't contain what is printed on the leader card itself, so that is added here.
int getWholeYield(const Card& leader, int statId, City city) {
    return leader.getPrintedBonus(statId) + getYield(leader.getCardId(), statId, city);
}

// Compares card ids, so any copy of the card can be passed in to ask about the one in play.
// Effects on the whole city are left out.
int getYieldFromCard(int leader, int statId, City city, const Card& card) {
    return addYieldFromCards(leader, statId, city,
                             [&card](const Card& held) { return held.getCardId() == card.getCardId(); });
}

// ---- In a fight, and for a colony ----

bool usesTactic(City city) {
    return !city.hasLeader(Card::ID_LEADER_HORSELORD);
}

int getArmies(City city) {
    return city.hasLeader(Card::ID_LEADER_STRATEGIST) ? 1 : 0;
}

int getStrengthForSacrifice(City city, const Card& unit) {
    return city.hasLeader(Card::ID_LEADER_HORSELORD) && unit.getType() == Card::TYPE_CAVALRY ? 1 : 0;
}

// Unlike most answers here this is a factor, so 1 is the neutral value and not 0.
int getDefenseFactor(City city) {
    return city.hasLeader(Card::ID_LEADER_STATESMAN) ? 2 : 1;
}

int getNavigationForCard(City city) {
    return city.hasLeader(Card::ID_LEADER_CAPTAIN) ? 1 : 0;
}

// ---- Coming and going ----

int getResourcesForUnits(const Card& leader) {
    return leader.getCardId() == Card::ID_LEADER_BARD ? 1 : 0;
}

// The change is used as a factor on each bonus, so the same code serves a leader who comes and one
// who goes. The leader is passed in rather than looked up; destroyLeader calls this before it
// clears its pointer.
void applyAtOnce(Civilization& civilization, const Card& leader, Change change) {
    Stats& stats = civilization.getStats();
    if (const int actions = leader.getPrintedBonus(Stat::CIVIL_ACTIONS_BONUS))
        stats.addFreeCivilActions(change * actions);
    // A minus stands for dearer units.
    if (const int actions = leader.getPrintedBonus(Stat::MILITARY_ACTIONS_BONUS); actions > 0)
        stats.addFreeMilitaryActions(change * actions);
    // The resource may already have been spent when it is to be taken back, so the pool is held at
    // 0 or above.
    if (const int resources = getResourcesForUnits(leader))
        civilization.setResourcePool(std::max(0, civilization.getResourcePool() + change * resources));
}

} // namespace zelvane::civ::LeaderEffects
