/*
 * Chooses the plan for one card of the row and answers the questions that the plans share.
 * getFactor hands the card to a plan, which weighs its price, the copies left, the hand and the
 * tactic into one factor. Modifier and card are held by reference and must outlive the object.
 */
#include "game/ai/CardRowPlan.h"

#include "game/ai/AiBrain.h"
#include "game/ai/Modifier.h"
#include "game/ai/Preference.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"

namespace zelvane::civ {

CardRowPlan::CardRowPlan(const Modifier& modifier, const Card& card, int takeCost)
    : modifier(modifier), situation(modifier.getSituation()), civilization(situation.civilization),
      card(card), takeCost(takeCost) {}

float CardRowPlan::getFactor(int planEra) const {
    switch (planEra) {
    case 0:
        return getFactorInEra0();
    case 1:
        return getFactorInEra1();
    case 2:
        return getFactorInEra2();
    default:
        return getFactorInEra3();
    }
}

float CardRowPlan::getFirstFactor(int inFirstRound, int later) const {
    return prefer({{situation.firstRound, inFirstRound}, {takeCost == 1, later}});
}

bool CardRowPlan::isLastCopy() const {
    return AiBrain::getCardsLeftInCurrentDeck(&card) == 0;
}

// Measured against situation.era, not against the era of the plan. A best building of era 0 is
// outdated in era 2, as 0 + 1 < 2, but not in era 1.
bool CardRowPlan::isOutdated() const {
    return civilization.getMaxBuildingEra(card.getType()) + 1 < situation.era;
}

int CardRowPlan::unlessInHand(int factor) const {
    constexpr int factorOfSecond = 5;
    if (!situation.handHolds(card.getType()))
        return factor;
    return takeCost == 1 ? factorOfSecond : 0;
}

bool CardRowPlan::isInTactic() const {
    const TacticCard* tactic = civilization.getTactic();
    return tactic && tactic->getTacticScheme().contains(card.getType());
}

bool CardRowPlan::isInTacticOfHand() const {
    return civilization.getMilitaryHand()->hasTacticWithType(card.getType());
}

bool CardRowPlan::isWonderOfOthersUnderConstruction() const {
    return situation.planner.anyPlayerHasWonderUnderConstruction();
}

} // namespace zelvane::civ
