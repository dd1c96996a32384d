/*
 * Works out the figures of a civilization by stat id, and turns some of them into text. Resources
 * and food come from their stores, the other stats from one of two sets of stat values. The
 * functions on attack look up their civilizations by seat through the global client, so they need
 * a running match.
 */
#include "view/hud/StatFigures.h"

#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "view/kit/TextStat.h"

#include <algorithm>
#include <set>

namespace zelvane::civ {

namespace {

/// By the stat's id less one.
constexpr const char* PICTURES[] = {"civ/resource.png", "civ/food.png",    "civ/attack.png",
                                    "civ/culture.png",  "civ/science.png", "civ/navigation.png",
                                    "civ/happy.png"};

} // namespace

bool hasProduction(int statId) {
    return statId == Stat::RESOURCE || statId == Stat::FOOD || statId == Stat::CULTURE ||
           statId == Stat::SCIENCE;
}

int getValue(const Civilization& civilization, int statId) {
    if (statId == Stat::RESOURCE)
        return civilization.getResources();
    if (statId == Stat::FOOD)
        return civilization.getFood();
    // Resources and food have returned above, so of the produced stats just culture and science
    // read `getStats` here.
    return (hasProduction(statId) ? civilization.getStats() : civilization.getStatsCounted())
        .getStatValue(statId);
}

int getValueWithPool(const Civilization& civilization, int statId) {
    return getValue(civilization, statId) + (statId == Stat::RESOURCE ? civilization.getResourcePool() : 0);
}

// Negative when the people eat more than is produced: 2 food with a consumption of 3 gives -1.
int getProduction(const Civilization& civilization, int statId) {
    const int eaten = statId == Stat::FOOD ? civilization.getConsumption() : 0;
    return civilization.getStatsCounted().getStatValue(statId) - eaten;
}

// A tie counts as withstood.
bool canWithstand(int rival, int attacker) {
    return gameClient->getCivilization(rival)->getDefendStrength(attacker) >=
           gameClient->getCivilization(attacker)->getAttackStrength(rival);
}

// The set drops equal strengths and sorts the rest: 2, 7 and 2 become {2, 7}, written as "2-" and
// then 7 with its icon. A single strength is written without a span.
std::string describeAttackStrength(int attacker) {
    const Civilization& civilization = *gameClient->getCivilization(attacker);
    std::set<int> strengths;
    for (int rival = 0; rival < gameClient->getPlayersCount(); ++rival)
        if (rival != attacker && gameClient->getMatch()->getPlayer(rival)->isPlaying())
            strengths.insert(civilization.getAttackStrength(rival));
    if (strengths.empty()) // a card can also be dragged after everybody else has left
        strengths.insert(getValue(civilization, Stat::ATTACK));
    const std::string least = strengths.size() > 1 ? std::to_string(*strengths.begin()) + "-" : "";
    return least + TextStat::describe(*strengths.rbegin(), Stat::ATTACK);
}

// There is no range check: the id has to lie between 1 and 7, the length of `PICTURES`.
std::string getStatPicture(int statId) {
    return PICTURES[statId - 1];
}

std::string withSign(int number) {
    return (number < 0 ? "" : "+") + std::to_string(number);
}

} // namespace zelvane::civ
