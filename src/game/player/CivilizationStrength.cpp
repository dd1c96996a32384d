// Military strength of a civilization: units, the armies that its tactic forms from them, and the cards that
// help.
#include "game/player/Civilization.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/player/CityShares.h"
#include "game/player/LeaderEffects.h"
#include "game/player/SumOf.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The armies of a tactic. With most tactics outdated units make an army weaker; where they don't, every army
/// is a strong one.
struct Armies {
    int strong = 0;
    int weak = 0;
};

bool hasWeakArmies(const TacticCard& tactic) {
    return tactic.getDeprecatedTacticStrength() > 0;
}

int attackOf(const Armies& armies, const TacticCard& tactic) {
    return armies.strong * tactic.getTacticStrength() + armies.weak * tactic.getDeprecatedTacticStrength();
}

Armies formArmies(const TacticCard& tactic, const Civilization::UnitCounts& units) {
    const int all = tactic.getAllArmiesCount(units);
    const int strong = hasWeakArmies(tactic) ? tactic.getNewArmiesCount(units) : all;
    return {strong, all - strong};
}

/// The same from the cards themselves: a recount happens too often to make a map of the units each time.
int countArmies(const TacticCard& tactic, const Civilization::TechList& units, int oldestEra) {
    return tactic.countArmies([&](int type) {
        return sumOf(units, [type, oldestEra](const CivTechCard& unit) {
            const Card* card = unit.getCard();
            return card->getType() == type && card->getEra() >= oldestEra ? unit.getUnits() : 0;
        });
    });
}

Armies formArmies(const TacticCard& tactic, const Civilization::TechList& units) {
    const int all = countArmies(tactic, units, 0);
    const int strong = hasWeakArmies(tactic) ? countArmies(tactic, units, tactic.getEra() - 1) : all;
    return {strong, all - strong};
}

/// The armies that get one of so many air force units each, the strong ones first.
Armies supportedArmies(const Armies& armies, int planes) {
    const int strong = std::min(armies.strong, planes);
    return {strong, std::min(armies.weak, planes - strong)};
}

} // namespace

int Civilization::getRecountAttack(bool uncapped) const {
    const int attack = addShares(*this, Stat::ATTACK);
    return uncapped ? attack : std::min(attack, HIGHEST_ATTACK);
}

// ---- Armies ----

int Civilization::getTacticBonus() const {
    if (!tactic || !LeaderEffects::usesTactic(*this))
        return 0;
    return attackOf(formArmies(*tactic, militaryTechs), *tactic);
}

int Civilization::getPlanesBonus(const UnitCounts& units) const {
    if (!tactic || !LeaderEffects::usesTactic(*this))
        return 0;
    int planes = getPlaneWorkers();
    if (planes == 0)
        return 0;
    Armies armies = formArmies(*tactic, militaryTechs);
    if (!units.empty()) {
        const Armies given = formArmies(*tactic, units);
        // The air force first serves the strong armies that stay behind.
        if (hasWeakArmies(*tactic))
            planes = std::max(0, planes - std::max(0, armies.strong - given.strong));
        armies = given;
    }
    return attackOf(supportedArmies(armies, planes), *tactic);
}

int Civilization::getTacticMultiply() const {
    if (!tactic || !LeaderEffects::usesTactic(*this))
        return 0;
    const Armies armies = formArmies(*tactic, militaryTechs);
    const Armies supported = supportedArmies(armies, getPlaneWorkers());
    const int count = armies.strong + armies.weak;
    const int ledByLeader = count > 0 ? LeaderEffects::getArmies(*this) : 0;
    return count + supported.strong + supported.weak + ledByLeader;
}

int Civilization::getBestArmyAttack() const {
    if (!tactic)
        return 0;
    const Armies armies = formArmies(*tactic, militaryTechs);
    const int attack = attackOf(supportedArmies(armies, 1), *tactic);
    return getPlaneWorkers() > 0 ? 2 * attack : attack;
}

} // namespace zelvane::civ
