// A building or a unit as the shown civilization has it.
#pragma once

#include <vector>

namespace zelvane::civ {

class Card;
class CivTechCard;
class TechCard;

/// The technology of the same type from that era, or null.
const CivTechCard* findShownTechnology(const Card& technology, int era);
/// Its workers or units; 0 for any card that isn't such a technology of the shown civilization.
int countShownPeople(const Card& card);
/// What its people could be upgraded to, by rising era. Empty when it has no people.
std::vector<const Card*> getShownUpgrades(const Card& technology);
/// With the best action card of the hand, if one helps.
bool canUpgradeShown(TechCard* technology, int toEra);
bool canDestroyShown(TechCard* technology);

} // namespace zelvane::civ
