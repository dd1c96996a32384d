/*
 * Answers what the shown civilization has of a building or unit and what the active player may do
 * with it. The basic lookup goes by type and era, and both the count of people and the list of
 * upgrades build on it. Whether an upgrade or a destruction is allowed is left to `Brain`, which
 * has separate questions for units and buildings.
 */
#include "dialogs/card/ShownTechnology.h"

#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"

namespace zelvane::civ {

const CivTechCard* findShownTechnology(const Card& technology, int era) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    return technology.getKind() == Card::KIND_MILITARY
               ? civilization.getMilitaryTechByEra(era, technology.getType())
               : civilization.getBuildingTechByEra(era, technology.getType());
}

int countShownPeople(const Card& card) {
    const CivTechCard* held = findShownTechnology(card, card.getEra());
    return held ? held->getWorkers() : 0;
}

std::vector<const Card*> getShownUpgrades(const Card& technology) {
    std::vector<const Card*> upgrades;
    if (countShownPeople(technology) == 0)
        return upgrades;
    // Starts one era later, so the technology itself is never in the list. Eras without a
    // technology of this type are passed over: from era 0, with only one in era 2, the list has
    // one entry.
    for (int era = technology.getEra() + 1; era <= Card::LAST_ERA; ++era) {
        if (const CivTechCard* later = findShownTechnology(technology, era))
            upgrades.push_back(later->getCard());
    }
    return upgrades;
}

bool canUpgradeShown(TechCard* technology, int toEra) {
    Brain& brain = *gameClient->getBrain();
    Player* player = gameClient->getActivePlayer();
    if (technology->getKind() == Card::KIND_MILITARY)
        return brain.canUpgradeUnit(player, technology, toEra);
    // Only buildings are checked together with a paying card; units have returned above.
    ActionCard* payingCard = gameClient->getShownCivilization()->getBestActionCard(technology->getKind(),
                                                                                   Civilization::TO_UPGRADE);
    return brain.canUpgradeBuilding(player, payingCard, technology, toEra);
}

bool canDestroyShown(TechCard* technology) {
    Brain& brain = *gameClient->getBrain();
    Player* player = gameClient->getActivePlayer();
    return technology->getKind() == Card::KIND_MILITARY ? brain.canDestroyUnit(player, technology)
                                                        : brain.canDestroyBuilding(player, technology);
}

} // namespace zelvane::civ
