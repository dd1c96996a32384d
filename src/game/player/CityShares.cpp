/*
 * Breaks one figure of a civilization down by card and hands each share to a callback. The walk
 * takes printed bonuses first, then the rules of wonders and of the leader, then pacts and, for
 * strength alone, the tactic and the air force. Sum and listing go through the same walk, so a
 * total can't differ from its breakdown. Shares of 0 are passed on too, except those of pacts and
 * the air force, so a callback that lists them has to expect them.
 */
#include "game/player/CityShares.h"

#include "game/component/TacticCard.h"
#include "game/player/CardsWithBonuses.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PactEffects.h"
#include "game/player/WonderEffects.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

using City = const Civilization&;

int getPrinted(const Card& card, int statId) {
    const int amount = card.getPrintedBonus(statId);
    switch (statId) {
    case Stat::ATTACK:
        // Military cards give their strength through their own getter; the printed bonus is used
        // for other kinds only.
        return card.getKind() == Card::KIND_MILITARY ? card.getAttackStrength() : amount;
    case Stat::HAPPY:
        // Happiness is a net figure: 1 happy against 2 unhappy gives -1.
        return amount - card.getPrintedBonus(Stat::UNHAPPY_BONUS);
    case Stat::MILITARY_ACTIONS_BONUS:
        // A minus on a leader stands for dearer units, which the price of a unit already holds.
        return std::max(0, amount);
    default:
        return amount;
    }
}

template <class Visit>
void visitPacts(City city, int statId, Visit visit) {
    const auto visitPact = [&](const CivTechCard& pact) {
        if (const int amount = PactEffects::getYield(pact, statId))
            visit(CityShare{*pact.getCard(), amount});
    };
    // The own pact is stored apart from those in `getPacts`, so both places have to be visited.
    if (city.hasMyPact())
        visitPact(*city.getMyPact().second);
    for (const auto& [seat, pact] : city.getPacts())
        visitPact(*pact);
}

/// What units are worth together, beyond the strength of each.
template <class Visit>
void visitArmies(City city, Visit visit) {
    if (const Card* tactic = city.getTactic())
        visit(CityShare{*tactic, city.getTacticBonus()});
    // The empty list of units stands for all units.
    if (const int support = city.getPlanesBonus({}))
        visit(CityShare{*city.getMilitaryTechByCardId(Card::ID_AIR_FORCE)->getCard(), support});
}

/// A template because computer players add up the shares for every move that they think about.
template <class Visit>
void visitShares(City city, int statId, Visit visit) {
    forEachCardWithBonuses(city, [&](const Card& card, int uses) {
        // The amount is already multiplied: a printed 3 with 2 workers arrives as amount 6 and
        // uses 2.
        visit(CityShare{card, uses * getPrinted(card, statId), uses});
    });
    // Unfinished and obsolete wonders come through here as well, unlike in the walk above;
    // `getYield` gets the whole wonder, not just its card id, and `uses` stays 0.
    for (const auto& wonder : city.getWonders())
        visit(CityShare{*wonder->getCard(), WonderEffects::getYield(*wonder, statId, city)});
    if (const Card* leader = city.getLeader())
        visit(CityShare{*leader, LeaderEffects::getYield(leader->getCardId(), statId, city)});
    visitPacts(city, statId, visit);
    if (statId == Stat::ATTACK)
        visitArmies(city, visit);
}

} // namespace

void forEachShare(City city, int statId, const std::function<void(const CityShare&)>& visit) {
    visitShares(city, statId, visit);
}

int addShares(City city, int statId) {
    int sum = 0;
    visitShares(city, statId, [&sum](const CityShare& share) { sum += share.amount; });
    return sum;
}

// `addShares` already contains this sum, so adding the two would count pacts twice.
int addSharesOfPacts(City city, int statId) {
    int sum = 0;
    visitPacts(city, statId, [&sum](const CityShare& share) { sum += share.amount; });
    return sum;
}

} // namespace zelvane::civ
