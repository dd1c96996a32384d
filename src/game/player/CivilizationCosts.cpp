// What a civilization pays for workers, wonder stages, buildings and units, with the discounts of civics,
// leaders and action cards.
#include "game/player/Civilization.h"

#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PopulationBank.h"
#include "game/player/SumOf.h"
#include "game/player/WonderEffects.h"

#include <algorithm>
#include <array>
#include <span>

namespace zelvane::civ {

namespace {

/// What an architecture civic takes off an urban building, by the era of the building.
struct ArchitectureDiscount {
    // Compared with the ids of the civics in play, so a civic that is not in the table takes
    // nothing off.
    int civic;
    // Indexed by the era of the building, 0 to 3. The first entry is 0 in all three rows, so
    // buildings of era 0 keep their full price.
    std::array<int, 4> byEra;
};

// Read as a row per civic: with Engineering in play, a building of era 3 costs 3 less and one of
// era 1 costs 1 less.
constexpr ArchitectureDiscount ARCHITECTURE_DISCOUNTS[] = {
    {Card::ID_MASONRY, {0, 1, 1, 1}},
    {Card::ID_ARCHITECTURE, {0, 1, 2, 2}},
    {Card::ID_ENGINEERING, {0, 1, 2, 3}},
};

// Adds up the rows of the civics in play. The era is used as an array index without a check, so it
// must lie between 0 and 3.
int getArchitectureDiscount(const std::vector<CivicTechCard*>& civics, int era) {
    return sumOf(civics, [era](const Card& civic) {
        for (const ArchitectureDiscount& discount : ARCHITECTURE_DISCOUNTS) {
            if (discount.civic == civic.getCardId())
                return discount.byEra[era];
        }
        return 0;
    });
}

/// What the action card, which may be null, takes off the price if it belongs to the family.
int getDiscount(const ActionCard* card, std::span<const int> family) {
    // A card outside the family is no error: it leaves the price as it is, so callers can pass
    // whatever card the player has picked.
    return card && isOneOf(*card, family) ? card->getStatAmount() : 0;
}

// Gives ids, not cards; getBestActionCard looks them up in the hand. Wonders have no upgrade, and
// kinds not named here, such as military, have no helpful cards. Both give an empty list, which
// ends as "no best card".
std::vector<int> getUsefulActionCards(const Hand& hand, int purpose, Civilization::Work work) {
    const bool upgrade = work == Civilization::TO_UPGRADE;
    switch (purpose) {
    case Card::KIND_PRODUCTION:
        return upgrade ? hand.getCardsToUpgradeBuilding() : hand.getCardsToBuildProductionBuilding();
    case Card::KIND_URBAN:
        return upgrade ? hand.getCardsToUpgradeBuilding() : hand.getCardsToBuildUrbanBuilding();
    case Card::KIND_WONDER:
        return upgrade ? std::vector<int>() : hand.getCardsToBuildWonderStage();
    default:
        return {};
    }
}

} // namespace

// ---- Workers and wonder stages ----

bool Civilization::comesNextWorkerByLiner() const {
    // The counter must still be 0, so the liner discount ends as soon as freeWorkersCounter moves
    // on.
    return freeWorkersCounter == 0 && hasWonder(Card::ID_OCEAN_LINER_SERVICE, true);
}

// The discounts are summed before they are taken off, and the price stops at 0 when they exceed
// the cost that the population bank asks for the counted population.
int Civilization::getFreeWorkerCost(Price price) const {
    const int discount = (price == MARSHALS_PRICE ? LeaderEffects::MARSHAL_FOOD_DISCOUNT : 0) +
                         LeaderEffects::getWorkerDiscount(*this) +
                         (comesNextWorkerByLiner() ? WonderEffects::LINER_FOOD_DISCOUNT : 0);
    return std::max(0, PopulationBank::getWorkerCost(statsCounted.getPopulation()) - discount);
}

// The price at a population one lower than now. The liner discount stays out of it, unlike in
// getFreeWorkerCost.
int Civilization::getHigherFreeWorkerCost(Price price) const {
    const int discount = (price == MARSHALS_PRICE ? LeaderEffects::MARSHAL_FOOD_DISCOUNT : 0) +
                         LeaderEffects::getWorkerDiscount(*this);
    return PopulationBank::getWorkerCost(statsCounted.getPopulation() - 1) - discount;
}

// Civil actions needed to build so many stages. Without one of the three civics each stage takes
// an action of its own.
int Civilization::getStagesCivilActionCost(int count) const {
    int stagesPerAction = 1;
    for (const Card* civic : civicTechs) {
        // The values replace one another instead of adding up, unlike the building discounts of
        // the same civics.
        switch (civic->getCardId()) {
        case Card::ID_MASONRY:
            stagesPerAction = 2;
            break;
        case Card::ID_ARCHITECTURE:
            stagesPerAction = 3;
            break;
        case Card::ID_ENGINEERING:
            stagesPerAction = 4;
            break;
        }
    }
    // Rounds up, as a partly used action is still a whole one: 3 stages at 2 per action give (3 +
    // 2 - 1) / 2 = 2. A count of 0 costs nothing.
    return (count + stagesPerAction - 1) / stagesPerAction;
}

// Resources for the next stages of the wonder under construction, 0 when there is none.
int Civilization::getStagesCost(int count, const ActionCard* card) const {
    const CivTechCard* wonder = getWonderUnderConstruction();
    if (!wonder)
        return 0;
    const std::vector<int>& stages = wonder->getCard()->getStages();
    const int first = wonder->getStagesCompleted();
    // A count beyond the last stage is cut: with 2 of 4 stages done, asking for 3 prices just the
    // remaining 2.
    const int last = std::min(first + count, static_cast<int>(stages.size()));
    int cost = 0;
    for (int stage = first; stage < last; ++stage)
        cost += stages[stage];
    // The card counts once for the whole sum, not per stage. Its family is not checked here, so
    // the caller has to pass a card that suits wonder stages.
    return card ? std::max(0, cost - card->getStatAmount()) : cost;
}

// ---- Buildings ----

int Civilization::getAddBuildingCost(const TechCard* card, const ActionCard* actionCard) const {
    // The price may drop below 0 on the way and is limited at the end alone. A price of 1 with a
    // discount of 2 and a surcharge of 1 gives 0; limiting it after the discount would give 1.
    int cost = card->getResourceCost();
    if (card->getKind() == Card::KIND_URBAN) {
        cost = getAddBuildingCostForCivics(cost, card->getEra());
        cost += LeaderEffects::getRivalSurcharge(*this, *card);
        cost -= LeaderEffects::getBuildingDiscount(*this, *card);
        cost -= getDiscount(actionCard, CARDS_FOR_URBAN_BUILDINGS);
    } else {
        // Reached by all kinds other than urban. Civics, rivals and leaders do not touch the price
        // here.
        cost -= getDiscount(actionCard, CARDS_FOR_PRODUCTION);
    }
    return std::max(0, cost);
}

// Can return a negative price, since getAddBuildingCost still has a surcharge and further
// discounts to apply.
int Civilization::getAddBuildingCostForCivics(int cost, int era) const {
    return cost - getArchitectureDiscount(civicTechs, era);
}

// Pays the difference between the two printed costs. The civilization must own a technology of the
// same type in toEra, because the result of the lookup is used without a null check.
int Civilization::getUpgradeBuildingCost(const TechCard* card, const ActionCard* actionCard,
                                         int toEra) const {
    const Card* target = getBuildingTechByEra(toEra, card->getType())->getCard();
    int cost = target->getResourceCost() - card->getResourceCost();
    if (card->getKind() == Card::KIND_URBAN)
        cost = getUpgradeBuildingCostForCivics(cost, card->getEra(), toEra);
    return std::max(0, cost - getDiscount(actionCard, CARDS_FOR_UPGRADES));
}

// What counts is how much the discount grows: with Engineering, going from era 1 to era 3 takes
// off 3 - 1 = 2.
int Civilization::getUpgradeBuildingCostForCivics(int cost, int fromEra, int toEra) const {
    // The old building had its discount when it was built.
    return cost - getArchitectureDiscount(civicTechs, toEra) + getArchitectureDiscount(civicTechs, fromEra);
}

// ---- Units ----

int Civilization::getAddUnitCost(const TechCard* card, Price price, Pool pool) const {
    // The order matters: the pool step stops at 0, and the marshal's discount then comes off what
    // is left to pay.
    int cost = card->getResourceCost() - LeaderEffects::getBuildingDiscount(*this, *card);
    if (pool == AFTER_POOL)
        cost = getUnitPriceAfterDiscount(cost);
    if (price == MARSHALS_PRICE)
        cost -= LeaderEffects::MARSHAL_RESOURCE_DISCOUNT;
    return std::max(0, cost);
}

// Upgrades take neither the leader's discount nor the marshal's price into account, just the
// difference in cost and, if asked for, the pool.
int Civilization::getUpgradeUnitCost(const TechCard* card, int toEra, Pool pool) const {
    const Card* target = getMilitaryTechByEra(toEra, card->getType())->getCard();
    const int cost = target->getResourceCost() - card->getResourceCost();
    return std::max(0, pool == AFTER_POOL ? getUnitPriceAfterDiscount(cost) : cost);
}

// The part of the price that the pool does not cover: a pool of 3 leaves 0 of a price of 2. The
// pool itself is not spent here.
int Civilization::getUnitPriceAfterDiscount(int price) const {
    return std::max(0, price - resourcePool);
}

// ---- The best action card for a purpose ----

int Civilization::getMaxBonusFromActionCard(int purpose, Work work) const {
    const ActionCard* best = getBestActionCard(purpose, work);
    return best ? best->getBonuses().getResource() : 0;
}

// Starting from 0 with a strict comparison means that a card without a positive resource bonus is
// never chosen, and that the earlier of two equal cards wins. The result is null when no card
// qualifies.
ActionCard* Civilization::getBestActionCard(int purpose, Work work) const {
    Card* best = nullptr;
    int bestBonus = 0;
    for (const int cardId : getUsefulActionCards(*civilHand, purpose, work)) {
        Card* card = civilHand->getUsableCard(cardId);
        if (card->getBonuses().getResource() > bestBonus) {
            best = card;
            bestBonus = card->getBonuses().getResource();
        }
    }
    // The cast is unchecked, so the lists from the hand may name nothing but action cards. Null
    // stays null.
    return static_cast<ActionCard*>(best);
}

} // namespace zelvane::civ
