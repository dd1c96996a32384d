// What the cards in play add to the figures of a civilization: the sums from which culture, science,
// happiness, strength and the actions of a turn are made. A card counts with what is printed on it; the few
// that have a rule instead of a number are counted by the topic they belong to.
#include "game/player/Civilization.h"

#include "game/component/TypedCards.h"
#include "game/player/SumOf.h"

namespace zelvane::civ {

namespace {

int printedBonus(const Card& card, int statId) {
    const int amount = card.getBonuses().getStatValue(statId);
    return amount == Stat::UNKNOWN_VALUE ? 0 : amount;
}

} // namespace

bool Civilization::hasLeader(int cardId) const {
    return leader && leader->getCardId() == cardId;
}

int Civilization::getCardsBonus(int statId) const {
    const auto printed = [statId](const Card& card) { return printedBonus(card, statId); };
    return getBuildingsBonus(statId, -1) + getWondersBonus(statId) + sumOf(civicTechs, printed) +
           sumOf(colonies, printed) + printed(*government);
}

int Civilization::getBuildingsBonus(int statId, int type) const {
    return sumOf(buildingTechs, [statId, type](const CivTechCard& building) {
        const bool counts = building.getWorkers() > 0 && (type < 0 || building.getCard()->getType() == type);
        return counts ? building.getWorkers() * printedBonus(*building.getCard(), statId) : 0;
    });
}

int Civilization::getWondersBonus(int statId) const {
    return sumOf(wonders, [statId](const CivTechCard& wonder) {
        return wonder.isWonderActive() ? printedBonus(*wonder.getCard(), statId) : 0;
    });
}

int Civilization::getLeaderBonus(int statId) const {
    return leader ? printedBonus(*leader, statId) : 0;
}

} // namespace zelvane::civ
