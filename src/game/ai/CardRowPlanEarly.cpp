// What the computer players want from the card row in eras 0 and 1.
#include "game/ai/CardRowPlan.h"

#include "game/ai/AiBrain.h"
#include "game/ai/Modifier.h"
#include "game/ai/Preference.h"
#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <iterator>

namespace zelvane::civ {

// ---- Era 0 ----

namespace {

// An entry of FIRST_WISHES feeds getFirstFactor. ID_RICH_LAND gets 10 in the first round at
// whatever price, and 8 afterwards if it costs 1.
struct FirstWish {
    int cardId;
    int inFirstRound, later;
};
// clang-format off
constexpr FirstWish FIRST_WISHES[] = {
    // card                          first later
    {Card::ID_FRUGALITY,             8,    6},
    {Card::ID_IDEAL_BUILDING_SITE,   9,    7},
    {Card::ID_REVOLUTIONARY_IDEA,    6,    6},
    {Card::ID_RICH_LAND,             10,   8},
    {Card::ID_WORK_OF_ART,           7,    7},
};
// clang-format on

} // namespace

// The table is searched first, so a card listed there never reaches the rules below. Wonders and
// leaders follow by type, two more cards by id, and the rest get 0.
float CardRowPlan::getFactorInEra0() const {
    const FirstWish* wish = std::ranges::find(FIRST_WISHES, card.getCardId(), &FirstWish::cardId);
    if (wish != std::end(FIRST_WISHES))
        return getFirstFactor(wish->inFirstRound, wish->later);

    if (card.getType() == Card::TYPE_WONDER)
        return getWonderFactorInEra0();
    if (card.getType() == Card::TYPE_LEADER) {
        // In the first round neither the price nor isPromoLeader is asked; both count from the
        // second round on.
        if (situation.firstRound)
            return getLeaderFactorInFirstRound();
        // Asks for free civil actions instead of using costsUpTo, so a leader that costs 3 needs
        // more than 5 of them.
        const bool canPay = takeCost <= 2 || civilization.getStats().getFreeCivilActions() > 5;
        return prefer({{canPay && modifier.isPromoLeader(card.getCardId()), 10}});
    }
    if (card.getCardId() == Card::ID_PATRIOTISM)
        return getPatriotismFactorInEra0();
    // prefer takes the first rule that holds, so the veto must lead: without a wonder under
    // construction the factor is 0 even in the first round.
    if (card.getCardId() == Card::ID_ENGINEERING_GENIUS)
        return prefer({
            {!civilization.getWonderUnderConstruction(), 0},
            {situation.firstRound, 11},
            {takeCost <= (isWonderOfOthersUnderConstruction() ? 2 : 1), 9},
        });
    return 0;
}

// The first round looks for the leader among the hand cards, later rounds ask situation.hasLeader.
// The first round gives 8 or 5 and so never refuses the card; afterwards a price above 1 does.
float CardRowPlan::getPatriotismFactorInEra0() const {
    if (situation.firstRound) {
        const Hand& hand = situation.civilHand;
        const bool hasWarlikeLeader = hand.hasCard(Card::ID_LEADER_CONQUEROR) ||
                                      hand.hasCard(Card::ID_LEADER_BARD) ||
                                      hand.hasCard(Card::ID_LEADER_GENERAL);
        return prefer({{hasWarlikeLeader, 8}}, 5);
    }
    // The bard counts only while there are fewer than 2 warriors; the conqueror and the general
    // count with any number.
    const bool needsWarriors =
        situation.hasLeader(Card::ID_LEADER_BARD) && AiBrain::getWarriorsCount(&civilization) < 2;
    return prefer({
        {takeCost > 1, 0},
        {situation.reasonToArmor, 9},
        {needsWarriors || situation.hasLeader(Card::ID_LEADER_CONQUEROR, Card::ID_LEADER_GENERAL), 10},
    });
}

float CardRowPlan::getLeaderFactorInFirstRound() const {
    switch (card.getCardId()) {
    case Card::ID_LEADER_CONQUEROR:
        return 12;
    case Card::ID_LEADER_TEACHER: // the more opponents, the better
        // Two players give 12, as much as the conqueror; four give 14, still less than the 15 of
        // the next two leaders.
        return float(10 + situation.match.getPlayersCount());
    case Card::ID_LEADER_LAWGIVER:
    case Card::ID_LEADER_STEWARD:
        return 15;
    case Card::ID_LEADER_BARD: {
        // Rich land counts whether it still lies in the row or is already in the hand, so it
        // doesn't matter which of the two cards is taken first.
        const bool canGetRichLand = situation.world.getTrack()->isCard(Card::ID_RICH_LAND) ||
                                    situation.civilHand.hasCard(Card::ID_RICH_LAND);
        return prefer({{canGetRichLand, 16}}, 14);
    }
    case Card::ID_LEADER_GENERAL:
        return 13;
    default:
        return 0;
    }
}

// ---- Era 1 ----

float CardRowPlan::getFactorInEra1() const {
    // Adds the bonus of hand cards to the outlook, which the plans of eras 2 and 3 don't. The
    // science thresholds in this switch refer to the sum; situation.science is a separate value.
    const int science = situation.scienceOutlook + situation.civilHand.getRevolutionaryIdeasBonus();
    const bool hasJustEnoughFaces = situation.happy == situation.requiredHappiness;
    switch (card.getType()) {
    case Card::TYPE_FARM:
        return prefer({
            {costsUpTo(1), 11},
            {costsUpTo(2), isLastCopy() ? 11 : 3},
            {situation.foodOutlook <= 0, 11},
        });
    case Card::TYPE_MINE:
        return prefer({
            {isOutdated(), 10},
            {costsUpTo(1), isLastCopy() ? 50 : 10},
            {isLastCopy(), 10},
        });
    case Card::TYPE_ARENA:
        return prefer({
            {!costsUpTo(1), 0},
            {situation.lastByStrength && science > 6, 8},
            {hasJustEnoughFaces && !situation.hasBuilding(Card::TYPE_THEATER), 8},
        });
    // The last copy or one of the two leaders raises the acceptable price from 1 to 2; an outdated
    // lab is replaced at any price.
    case Card::TYPE_LAB:
        return prefer({
            {isOutdated() || costsUpTo(1), 10},
            {costsUpTo(2) && isLastCopy(), 10},
            {costsUpTo(2) && situation.hasLeader(Card::ID_LEADER_INVENTOR, Card::ID_LEADER_ASTRONOMER), 10},
        });
    case Card::TYPE_LIBRARY:
        if (!situation.hasLeader(Card::ID_LEADER_INVENTOR, Card::ID_LEADER_ASTRONOMER,
                                 Card::ID_LEADER_PLAYWRIGHT))
            return prefer({{costsUpTo(3) && science > 2, 9}});
        return prefer({{costsUpTo(1), 10}, {costsUpTo(2) && isLastCopy(), 10}});
    case Card::TYPE_RELIGION:
        // Without these leaders the card serves happiness only. With exactly enough faces the
        // price limit is 1 and science must exceed 6; with too few, the limit is 2 and science
        // isn't asked.
        if (!situation.hasLeader(Card::ID_LEADER_DEFENDER, Card::ID_LEADER_SCULPTOR))
            return prefer({
                {hasJustEnoughFaces && costsUpTo(1) && science > 6, 9},
                {situation.happy < situation.requiredHappiness && costsUpTo(2), 9},
            });
        return prefer({{costsUpTo(1), 10}, {costsUpTo(2) && isLastCopy(), 10}});
    case Card::TYPE_THEATER: {
        const bool hasLeaderOfTheaters = situation.hasLeader(
            Card::ID_LEADER_SCULPTOR, Card::ID_LEADER_COMPOSER, Card::ID_LEADER_PLAYWRIGHT);
        return prefer({{costsUpTo(1), hasLeaderOfTheaters ? 10 : 11}, {costsUpTo(2) && isLastCopy(), 10}});
    }

    // A tactic in force decides alone: 6 if infantry fights in it, else 0. Science and a tactic in
    // the hand matter only while there is none.
    case Card::TYPE_INFANTRY:
        return prefer({
            {!costsUpTo(2), 0},
            {civilization.getTactic() != nullptr, isInTactic() ? 6 : 0},
            {science > 5 || isInTacticOfHand(), 8},
        });
    case Card::TYPE_CAVALRY:
        return prefer({
            {!costsUpTo(2), 0},
            {civilization.getTactic() != nullptr, isInTactic() ? 9 : 0},
            {science > 5 || isInTacticOfHand(), 8},
        });

    case Card::TYPE_WONDER:
        return getWonderFactorInEra1();
    case Card::TYPE_LEADER: {
        const bool isWorthAnyPrice = card.getCardId() == Card::ID_LEADER_SCULPTOR;
        return prefer({{modifier.isPromoLeader(card.getCardId()) && (costsUpTo(2) || isWorthAnyPrice), 11}});
    }
    case Card::TYPE_GOVERNMENT: {
        const bool tooFewActions = situation.civilActions == 4 && card.getCardId() == Card::ID_THEOCRACY;
        // With science 6 the card is taken at cost 1 alone, even by a player with many civil
        // actions, since that rule reads takeCost directly. From science 8 on, costsUpTo(2) lets
        // in cost 2, and any price for a player with more than 5 civil actions.
        return prefer({
            {science <= 4 || civilization.hasGovernmentInEra(card.getEra()) || tooFewActions, 0},
            {takeCost == 1, 9},
            {costsUpTo(2) && science > 7, 9},
        });
    }
    case Card::TYPE_SPEC_LAW:
        return prefer({
            {costsUpTo(2) && science > 9, 8},
            {costsUpTo(1) && (science > 4 || situation.scienceProduction > 3), 8},
        });
    case Card::TYPE_SPEC_ARCHITECTURE:
        return prefer({{costsUpTo(1) && science > 4, 8}});
    case Card::TYPE_SPEC_NAVIGATION:
        return prefer({{costsUpTo(1) && science > 6, 8}});
    case Card::TYPE_SPEC_STRATEGY:
        return prefer({{costsUpTo(1) && science > 4 && situation.reasonToArmor, 8}});
    case Card::TYPE_ACTION:
        return getActionCardFactorInEra1();
    default:
        return 0;
    }
}

float CardRowPlan::getActionCardFactorInEra1() const {
    switch (card.getCardId()) {
    case Card::ID_BOUNTIFUL_HARVEST: {
        const int resourcesForUnits = situation.resources + civilization.getResourcePool();
        // The last rule has no price limit: more than 7 resources for units with at most 5 food
        // justify any place in the row.
        return prefer({
            {costsUpTo(2) && situation.poorInFood, 6},
            {costsUpTo(2) && situation.foodOutlook <= 0, 9},
            {resourcesForUnits > 7 && situation.food <= 5, 9},
        });
    }
    case Card::ID_BREAKTHROUGH:
        return prefer({{costsUpTo(1), 6}});
    case Card::ID_EFFICIENT_UPGRADE:
        return prefer({{costsUpTo(1), 8}});
    case Card::ID_ENGINEERING_GENIUS_1:
        return prefer({
            {!civilization.getWonderUnderConstruction(), 0},
            {costsUpTo(isWonderOfOthersUnderConstruction() ? 2 : 1), 9},
        });
    case Card::ID_FRUGALITY_1:
        return prefer({{costsUpTo(1), 6}});
    case Card::ID_IDEAL_BUILDING_SITE_1:
        return prefer({{costsUpTo(1), 7}});
    case Card::ID_MINERAL_DEPOSIT:
        return prefer({{costsUpTo(1), 7}});
    case Card::ID_PATRIOTISM_1: {
        const bool hasWarlikeLeader =
            situation.hasLeader(Card::ID_LEADER_CONQUEROR, Card::ID_LEADER_GENERAL, Card::ID_LEADER_HORSELORD,
                                Card::ID_LEADER_DEFENDER);
        return prefer({{!costsUpTo(1), 0}, {situation.reasonToArmor, 9}, {hasWarlikeLeader, 10}});
    }
    case Card::ID_REVOLUTIONARY_IDEA_1:
        return prefer({{costsUpTo(1) && situation.science <= 2, 6}});
    case Card::ID_RICH_LAND_1: {
        // Both must hold: 4 mine workers with 1 farm worker aren't enough, so the card is still
        // wanted.
        const bool hasEnough = civilization.getMineWorkers() > 3 && civilization.getFarmWorkers() > 1;
        return prefer({{costsUpTo(1) && !hasEnough, 8}});
    }
    case Card::ID_WORK_OF_ART_1:
        return prefer({{costsUpTo(1), 6}});
    default:
        return 0;
    }
}

} // namespace zelvane::civ
