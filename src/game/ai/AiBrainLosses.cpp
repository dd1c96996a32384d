// What a computer player would miss least.
#include "game/ai/AiBrain.h"
#include "game/component/Card.h"
#include "game/player/Civilization.h"
#include "game/rules/RavagesOfTime.h"

namespace zelvane::civ {

Card* AiBrain::getBestWonderForRavagesOfTime() const {
    int lowestCulture = 3; // wonders that give as much are worth keeping
    Card* best = nullptr;
    for (const auto& wonder : getCivilization()->getWonders()) {
        Card* card = wonder->getCard();
        const int culture = card->getBonuses().getCultureBonus();
        if (culture < lowestCulture && card->getEra() <= LAST_AGING_ERA) {
            best = card;
            lowestCulture = culture;
        }
    }
    return best;
}

} // namespace zelvane::civ
