// What a computer player would miss least.
#include "game/ai/AiBrain.h"
#include "game/component/Card.h"
#include "game/player/Civilization.h"

namespace zelvane::civ {

Card* AiBrain::getBestWonderForRavagesOfTime() const {
    constexpr int lastOldEra = 1;
    int lowestCulture = 3; // wonders that give as much are worth keeping
    Card* best = nullptr;
    for (const auto& wonder : getCivilization()->getWonders()) {
        Card* card = wonder->getCard();
        const int culture = card->getBonuses().getCultureBonus();
        if (culture < lowestCulture && card->getEra() <= lastOldEra) {
            best = card;
            lowestCulture = culture;
        }
    }
    return best;
}

Card* AiBrain::getCheapestBuilding(const Civilization* civilization, int typeLeftOut) {
    Card* cheapest = nullptr;
    for (const auto* technologies : {&civilization->getBuildingTechs(), &civilization->getMilitaryTechs()})
        for (const auto& technology : *technologies) {
            Card* card = technology->getCard();
            if (card->getType() != typeLeftOut &&
                (!cheapest || card->getResourceCost() < cheapest->getResourceCost()))
                cheapest = card;
        }
    return cheapest;
}

} // namespace zelvane::civ
