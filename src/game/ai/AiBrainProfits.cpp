// What a move is worth to a computer player in itself, before the situation is considered.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr float UNWANTED = -9999;
constexpr float URGENT = 9999;
constexpr float ORDINARY = 1000;

// Covers the types from first to last inclusive, compared by their order in AiActionType. A type
// inserted between the two ends of a row takes on that row's profit, and reordering the enum
// changes what the rows mean.
struct KindProfit {
    AiActionType first, last;
    float profit;
};
constexpr KindProfit KIND_PROFITS[] = {
    {ADD_FREE_WORKER, ADD_FREE_WORKER, 5000},
    {DESTROY_BUILDING, DESTROY_UNIT, UNWANTED},
    {ADD_THEATER, ADD_PLANE_UNIT, ORDINARY},
    {UPGRADE_THEATER, UPGRADE_PLANE_UNIT, 1500},
    {BUILD_WONDER_STAGES, BUILD_WONDER_STAGES, ORDINARY},
    {PLAY_LEADER, PLAY_UNIT_TECHNOLOGY, ORDINARY},
    {DECLARE_AGGRESSION, DECLARE_AGGRESSION, 4000},
    {DECLARE_WAR, DECLARE_WAR, 5000},
    {OFFER_PACT, OFFER_PACT, 3500},
};
constexpr float SEEDING_PROFIT = 3000;

/// What one unit of a stat is worth.
constexpr Stat STAT_WEIGHTS[] = {
    {Stat::RESOURCE, 100},
    {Stat::FOOD, 100},
    {Stat::CULTURE, 120},
    {Stat::SCIENCE, 110},
};

// Whom an action card suits is a matter of character.
constexpr int WARLIKE = 1;
constexpr int PEACEFUL = 2;
constexpr int FOR_THE_PEACEFUL[] = {
    Card::ID_WORK_OF_ART,       Card::ID_WORK_OF_ART_1,         Card::ID_WORK_OF_ART_2,
    Card::ID_WORK_OF_ART_3,     Card::ID_MINERAL_DEPOSIT,       Card::ID_MINERAL_DEPOSIT_2,
    Card::ID_MINERAL_DEPOSIT_3, Card::ID_ENDOWMENT_OF_THE_ARTS,
};

// A Stat serves as a pair of id and number here: the weight in the table, the amount in the gain.
// 3 culture give 3 * 120 = 360, and a stat without a row gives 0.
float getWorth(const Stat& gain) {
    const Stat* weight = std::ranges::find(STAT_WEIGHTS, gain.getId(), &Stat::getId);
    return weight == std::end(STAT_WEIGHTS) ? 0 : float(gain.getValue() * weight->getValue());
}

} // namespace

float AiBrain::getActionProfitStatic(const AiAction& action) const {
    switch (action.actionType) {
    case TAKE_CARD:
        return getTakeCardProfit(*action.card, action.takeCost);
    case PLAY_ACTION_CARD:
        return getWorth(
            getBrain()->getGainFromActionCard(aiPlayer.get(), static_cast<const ActionCard*>(action.card)));
    case SEED_EVENT:
        // Relies on findBestEvent having run for this phase, which doPoliticalPhase sees to before
        // it starts the loop.
        return action.card->getCardId() == bestEventCardId ? SEEDING_PROFIT : UNWANTED;
    default:
        for (const KindProfit& row : KIND_PROFITS)
            if (row.first <= action.actionType && action.actionType <= row.last)
                return row.profit;
        // A type in no row is worth 0.
        return 0;
    }
}

// The first family that holds the card decides, so the order of the tests matters for a card in
// more than one.
float AiBrain::getTakeCardProfit(const Card& card, int takeCost) const {
    constexpr int highestCostOfUrgentCard = 2;
    constexpr float profitForThePeaceful = 500;
    if (card.getKind() != Card::KIND_ACTION)
        return ORDINARY;
    const int character = aiPlayer->getCharacter();
    // The cast is valid because the other kinds have returned already. An amount of 4 gives 4 *
    // 100 = 400, well below ORDINARY.
    const float worthInResources =
        getWorth({Stat::RESOURCE, static_cast<const ActionCard&>(card).getStatAmount()});

    if (isOneOf(card, CARDS_FOR_WONDERS)) {
        // Without a wonder in progress the card has nothing to be spent on. With one, a cost of 2
        // makes it URGENT and a cost of 3 leaves it ORDINARY.
        if (!getCivilization()->getWonderUnderConstruction())
            return UNWANTED;
        return takeCost <= highestCostOfUrgentCard ? URGENT : ORDINARY;
    }
    if (isOneOf(card, CARDS_FOR_URBAN_BUILDINGS) || isOneOf(card, CARDS_FOR_PRODUCTION) ||
        isOneOf(card, CARDS_FOR_UPGRADES))
        return worthInResources;
    // A character that is neither WARLIKE nor PEACEFUL turns down both this family and the next.
    if (isOneOf(card, CARDS_FOR_UNITS))
        return character == WARLIKE ? worthInResources : UNWANTED;
    if (isOneOf(card, FOR_THE_PEACEFUL))
        return character == PEACEFUL ? profitForThePeaceful : UNWANTED;
    return ORDINARY;
}

} // namespace zelvane::civ
