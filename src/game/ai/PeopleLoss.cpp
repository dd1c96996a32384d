/*
 * Picks whose people go when some must be lost or taken, and answers with the instance id of their
 * technology. The searches walk the civilization's technologies without changing them;
 * `loseCheapest` feeds the result of `findCheapest` back into the civilization to carry out the
 * loss. Costs are read from the cards, so a technology without a resource cost would make the
 * search throw.
 */
#include "game/ai/PeopleLoss.h"

#include "game/component/Card.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"

#include <utility>

namespace zelvane::civ {

namespace {

int getId(const CivTechCard* workplace) {
    return workplace ? workplace->getCard()->getId() : Brain::NOBODY;
}

} // namespace

int findCheapest(const Civilization& civilization, bool spareFarmers, WhoGoes whoGoes) {
    // Pairs compare the farm flag first and false is less than true: a mine for 5 goes before a
    // spared farm for 2.
    const auto getLoss = [spareFarmers](const CivTechCard* technology) {
        const Card* card = technology->getCard();
        return std::pair(spareFarmers && card->getType() == Card::TYPE_FARM, card->getResourceCost());
    };
    const auto canLose = [whoGoes](const CivTechCard* technology) {
        const bool pleasesPeople = technology->getCard()->getBonuses().getHappy() > 0;
        return technology->getWorkers() > 0 &&
               !(pleasesPeople && whoGoes == WhoGoes::WORKER_WHO_PLEASES_NOBODY);
    };
    const CivTechCard* cheapest = nullptr;
    const auto look = [&](const Civilization::TechList& technologies) {
        // The strict comparison keeps the first of equals, so buildings win ties against units.
        for (const auto& technology : technologies)
            if (canLose(technology.get()) && (!cheapest || getLoss(technology.get()) < getLoss(cheapest)))
                cheapest = technology.get();
    };
    look(civilization.getBuildingTechs());
    if (whoGoes == WhoGoes::WORKER_OR_UNIT)
        look(civilization.getMilitaryTechs());
    return getId(cheapest);
}

void loseCheapest(Civilization& civilization, bool spareFarmers) {
    const int technology = findCheapest(civilization, spareFarmers);
    // `destroyUnit` runs only if `destroyBuilding` fails, and nobody is sacrificed when both fail.
    if (civilization.destroyBuilding(technology) || civilization.destroyUnit(technology))
        civilization.sacrificeFreeWorker();
}

int findDearestUrbanBuilding(const Civilization& civilization, int workers) {
    const CivTechCard* dearest = nullptr;
    for (const CivTechCard* building : civilization.getBuildingsTechsByKind(Card::KIND_URBAN))
        if (building->getWorkers() >= workers &&
            (!dearest || building->getCard()->getResourceCost() > dearest->getCard()->getResourceCost()))
            dearest = building;
    return getId(dearest);
}

bool isShortOfFood(const Civilization& civilization) {
    // Food 3 and production 2 against a worker cost of 3: 5 < 6, so it is short.
    return civilization.getFood() + civilization.getFoodProduction() < 2 * civilization.getFreeWorkerCost();
}

} // namespace zelvane::civ
