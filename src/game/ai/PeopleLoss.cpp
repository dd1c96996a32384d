#include "game/ai/PeopleLoss.h"

#include "game/component/Card.h"
#include "game/player/Civilization.h"

#include <utility>

namespace zelvane::civ {

const CivTechCard* findCheapest(const Civilization& civilization, bool spareFarmers, WhoGoes whoGoes) {
    const auto getLoss = [spareFarmers](const CivTechCard* technology) {
        const Card* card = technology->getCard();
        return std::pair(spareFarmers && card->getType() == Card::TYPE_FARM, card->getResourceCost());
    };
    const CivTechCard* cheapest = nullptr;
    const auto look = [&](const Civilization::TechList& technologies) {
        for (const auto& technology : technologies)
            if (technology->getWorkers() > 0 && (!cheapest || getLoss(technology.get()) < getLoss(cheapest)))
                cheapest = technology.get();
    };
    look(civilization.getBuildingTechs());
    if (whoGoes == WhoGoes::WORKER_OR_UNIT)
        look(civilization.getMilitaryTechs());
    return cheapest;
}

int dismissCheapest(Civilization& civilization, bool spareFarmers, WhoGoes whoGoes) {
    const CivTechCard* cheapest = findCheapest(civilization, spareFarmers, whoGoes);
    if (!cheapest)
        return 0;
    const Card* card = cheapest->getCard();
    const bool isDismissed = card->getKind() == Card::KIND_MILITARY
                                 ? civilization.destroyUnit(card->getId())
                                 : civilization.destroyBuilding(card->getId());
    return isDismissed ? card->getId() : 0;
}

int loseCheapest(Civilization& civilization, bool spareFarmers) {
    const int technology = dismissCheapest(civilization, spareFarmers);
    if (technology != 0)
        civilization.sacrificeFreeWorker();
    return technology;
}

const CivTechCard* findDearestUrbanBuilding(const Civilization& civilization, int workers) {
    const CivTechCard* dearest = nullptr;
    for (const CivTechCard* building : civilization.getBuildingsTechsByKind(Card::KIND_URBAN))
        if (building->getWorkers() >= workers &&
            (!dearest || building->getCard()->getResourceCost() > dearest->getCard()->getResourceCost()))
            dearest = building;
    return dearest;
}

bool isShortOfFood(const Civilization& civilization) {
    return civilization.getFood() + civilization.getFoodProduction(true) <
           2 * civilization.getFreeWorkerCost(false);
}

} // namespace zelvane::civ
