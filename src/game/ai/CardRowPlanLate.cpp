// What the computer players want from the card row in eras 2 and 3, and after the last civil deck.
#include "game/ai/CardRowPlan.h"

#include "game/ai/AiBrain.h"
#include "game/ai/Modifier.h"
#include "game/ai/Preference.h"
#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"

namespace zelvane::civ {

// ---- Era 2 ----

float CardRowPlan::getFactorInEra2() const {
    const int science = situation.scienceOutlook;
    // Asked for every type before the switch, so hasBuilding must also cope with leaders, wonders
    // and action cards.
    const bool hasSuchBuilding = situation.hasBuilding(card.getType());
    switch (card.getType()) {
    case Card::TYPE_FARM:
        // The first rule that holds decides, and unlessInHand can make it 0. An outdated farm is
        // worth 11 at any price, but with a farm card in the hand it is 5 at cost 1 and 0 at cost
        // 2.
        return prefer({
            {isOutdated(), unlessInHand(11)},
            {costsUpTo(1) && !isLastCopy(), 10},
            {costsUpTo(2) && isLastCopy(), unlessInHand(10)},
            {situation.foodOutlook <= 0, unlessInHand(10)},
        });
    case Card::TYPE_MINE:
        return prefer({
            {isOutdated() || costsUpTo(1), unlessInHand(10)},
            {costsUpTo(2) && isLastCopy(), unlessInHand(10)},
        });
    case Card::TYPE_ARENA:
        // All four must hold, so a civilization without an arena doesn't begin one in this plan.
        return prefer({{costsUpTo(1) && hasSuchBuilding && situation.lastByStrength && science > 8, 8}});
    case Card::TYPE_LAB:
        return prefer({
            {isOutdated() || costsUpTo(1), unlessInHand(10)},
            {costsUpTo(2) && isLastCopy(), unlessInHand(10)},
            {costsUpTo(2) && situation.hasLeader(Card::ID_LEADER_INVENTOR, Card::ID_LEADER_ASTRONOMER),
             unlessInHand(10)},
        });
    case Card::TYPE_LIBRARY:
    case Card::TYPE_THEATER:
        // getFactorInEra3 uses this rule too, so a change here reaches both plans. Cost 2 is
        // accepted for the last copy, and only if such a building stands.
        return prefer({{costsUpTo(1), 8}, {costsUpTo(2) && hasSuchBuilding && isLastCopy(), 8}});
    case Card::TYPE_RELIGION:
        return prefer({
            {costsUpTo(1) && hasSuchBuilding && science > 12, 8},
            {costsUpTo(1), situation.happy > situation.requiredHappiness ? 8 : 0},
            {costsUpTo(2) && hasSuchBuilding && situation.hasLeader(Card::ID_LEADER_SCULPTOR), 8},
        });

    case Card::TYPE_INFANTRY:
        // A tactic in the hand doesn't count here, in contrast to the next case: infantry must fit
        // the current tactic, or there must be none.
        return prefer({{costsUpTo(2) && science > 8 && (!civilization.getTactic() || isInTactic()), 8}});
    case Card::TYPE_CAVALRY:
    case Card::TYPE_CANNONS:
        // The price veto comes first, then the current tactic, which gives 9 or 0 by itself.
        // Science above 6 and the tactic in the hand are reached only without a current one.
        return prefer({
            {!costsUpTo(2), 0},
            {civilization.getTactic() != nullptr, isInTactic() ? 9 : 0},
            {science > 6 || isInTacticOfHand(), 8},
        });

    case Card::TYPE_WONDER:
        return getWonderFactorInEra2();
    case Card::TYPE_LEADER:
        // The second argument raises the bar for ignoring the price: at cost 3 a player needs 7
        // civil actions instead of 6.
        return prefer({{costsUpTo(2, 6) && modifier.isPromoLeader(card.getCardId()), 10}});
    case Card::TYPE_GOVERNMENT:
        // The whole list is built before prefer chooses, so getGovernment() is dereferenced even
        // when the first rule gives 0. A government must therefore exist.
        return prefer({
            {science <= 5 || civilization.hasGovernmentInEra(card.getEra()), 0},
            {costsUpTo(1), 9},
            {science > 13, costsUpTo(2) ? 9 : 0},
            {civilization.getGovernment()->getEra() == 0, 9},
        });
    case Card::TYPE_SPEC_LAW:
        // Science 15 accepts cost 2, science 10 to 14 only cost 1, unless the player has more than
        // 5 civil actions.
        return prefer({{costsUpTo(2) && science >= 15, 8}, {costsUpTo(1) && science > 9, 8}});
    case Card::TYPE_SPEC_ARCHITECTURE:
    case Card::TYPE_SPEC_NAVIGATION:
        return prefer({{costsUpTo(1) && science > 9, 8}});
    case Card::TYPE_SPEC_STRATEGY:
        return prefer({{costsUpTo(1) && science > 8 && situation.reasonToArmor, 8}});
    case Card::TYPE_ACTION:
        return getActionCardFactorInEra2();
    default:
        return 0;
    }
}

float CardRowPlan::getActionCardFactorInEra2() const {
    const bool hasWarlikeLeader =
        situation.hasLeader(Card::ID_LEADER_HORSELORD, Card::ID_LEADER_DEFENDER,
                            Card::ID_LEADER_REVOLUTIONARY, Card::ID_LEADER_STRATEGIST);
    switch (card.getCardId()) {
    // This id appears in the plans of eras 1, 2 and 3, with the factors 7, 8 and 7.
    case Card::ID_MINERAL_DEPOSIT:
        return prefer({{costsUpTo(1), 8}});
    case Card::ID_BOUNTIFUL_HARVEST_2: {
        const int resourcesForUnits = situation.resources + civilization.getResourcePool();
        // The bounds grow with the eras: above 7 resources with at most 5 food in era 1, 12 and 7
        // here, 16 and 13 in era 3. Past them the price no longer matters.
        return prefer({
            {costsUpTo(2) && situation.poorInFood, 6},
            {costsUpTo(2) && situation.foodOutlook < 0, 9},
            {resourcesForUnits > 12 && situation.food <= 7, 9},
        });
    }
    case Card::ID_BREAKTHROUGH_2:
        return prefer({{costsUpTo(1), 6}});
    case Card::ID_EFFICIENT_UPGRADE_2:
        return prefer({{costsUpTo(1), 7}});
    case Card::ID_ENGINEERING_GENIUS_2:
        return prefer({
            {!civilization.getWonderUnderConstruction(), 0},
            {costsUpTo(isWonderOfOthersUnderConstruction() ? 2 : 1), 9},
        });
    case Card::ID_FRUGALITY_2:
        return prefer({{costsUpTo(1), 6}});
    case Card::ID_IDEAL_BUILDING_SITE_2:
        return prefer({{costsUpTo(1), 7}});
    case Card::ID_PATRIOTISM_2:
        return prefer({{!costsUpTo(1), 0}, {situation.reasonToArmor, 9}, {hasWarlikeLeader, 10}});
    case Card::ID_REVOLUTIONARY_IDEA_2:
        // Above 6 civil actions neither price nor science counts. With 6 actions costsUpTo waives
        // the price, but science must still be at most 4.
        return prefer({{costsUpTo(1) && situation.science <= 4, 6}, {situation.civilActions > 6, 6}});
    case Card::ID_RICH_LAND_2: {
        const bool hasEnough = civilization.getMineWorkers() > 3 && civilization.getFarmWorkers() > 2;
        return prefer({{costsUpTo(1) && !hasEnough, 8}});
    }
    case Card::ID_WAVE_OF_NATIONALISM:
        return prefer({{costsUpTo(1) && (situation.reasonToArmor || hasWarlikeLeader), 10}});
    case Card::ID_WORK_OF_ART_2:
        return prefer({{costsUpTo(1), 5}});
    default:
        return 0;
    }
}

// ---- Era 3 ----

float CardRowPlan::getFactorInEra3() const {
    const int science = situation.scienceOutlook;
    const bool hasTactic = civilization.getTactic() != nullptr;
    // The event counts units and arenas at the end of the match.
    const bool countsCompetition = situation.hasImpact(Card::ID_IMPACT_OF_COMPETITION);
    switch (card.getType()) {
    case Card::TYPE_FARM:
        // The last copy has no price limit here, while the plan of era 2 stops at cost 2.
        return prefer({
            {isOutdated(), unlessInHand(11)},
            {costsUpTo(1) && !isLastCopy(), 10},
            {isLastCopy() || situation.foodOutlook <= 0, unlessInHand(10)},
        });
    case Card::TYPE_MINE:
        // A best mine of era 2 ends the wish. In era 3 it isn't outdated, as 2 + 1 < 3 fails, so
        // the second rule is reached.
        return prefer({
            {isOutdated(), unlessInHand(10)},
            {civilization.getBestMineEra() == 2, 0},
            {costsUpTo(1) || isLastCopy(), unlessInHand(10)},
        });
    case Card::TYPE_ARENA:
        // Where an arena stands, only being last by strength with science above 8 counts. The
        // event or science above 16 can justify a first arena.
        return prefer({
            {!costsUpTo(1), 0},
            {situation.hasBuilding(Card::TYPE_ARENA), situation.lastByStrength && science > 8 ? 8 : 0},
            {countsCompetition || science > 16, 8},
        });
    case Card::TYPE_LAB:
        return prefer({
            {isOutdated(), unlessInHand(10)},
            {costsUpTo(1) && !isLastCopy(), unlessInHand(10)},
            {costsUpTo(2) && isLastCopy(), 10},
            {costsUpTo(2) && situation.hasLeader(Card::ID_LEADER_INVENTOR, Card::ID_LEADER_ASTRONOMER),
             unlessInHand(10)},
        });
    case Card::TYPE_LIBRARY:
    case Card::TYPE_THEATER:
        return getFactorInEra2();

    case Card::TYPE_INFANTRY:
        // A tactic decides by itself only above science 16, giving 4 or 0. At 16 or less the last
        // rule is reached, where a tactic in the hand that uses infantry gives 6.
        return prefer({
            {!costsUpTo(2), 0},
            {countsCompetition, 8},
            {hasTactic && science > 16, isInTactic() ? 4 : 0},
            {science > 16 || isInTacticOfHand(), 6},
        });
    case Card::TYPE_CAVALRY:
    case Card::TYPE_CANNONS:
        return prefer({
            {!costsUpTo(2), 0},
            {countsCompetition, 8},
            {hasTactic, isInTactic() ? 9 : 0},
            {science >= 15 || isInTacticOfHand(), 8},
        });
    case Card::TYPE_PLANES:
        // Having a tactic isn't enough: its bonus must differ from 0. Without a tactic, science
        // must be above 18.
        return prefer({
            {!costsUpTo(2), 0},
            {countsCompetition, 8},
            {hasTactic, civilization.getTacticBonus() != 0 ? 9 : 0},
            {science > 18, 8},
        });

    case Card::TYPE_WONDER:
        return getWonderFactorInEra3();
    case Card::TYPE_LEADER:
        return prefer({{costsUpTo(2) && modifier.isPromoLeader(card.getCardId()), 11}});
    case Card::TYPE_GOVERNMENT: {
        const int governmentEra = civilization.getGovernment()->getEra();
        // Judges by scienceProduction, not by the outlook. For a player with up to 5 civil
        // actions, a government of era 2 is replaced at cost 2 only if production is above 12. At
        // cost 3 a government of era 0 gives 11, one of era 1 gives 10, and no rule holds for era
        // 2.
        return prefer({
            {situation.scienceProduction <= 6 || civilization.hasGovernmentInEra(card.getEra()), 0},
            {costsUpTo(1), 11},
            {takeCost <= 2, governmentEra != 2 || situation.scienceProduction > 12 ? 11 : 0},
            {governmentEra == 0, 11},
            {governmentEra == 1, 10},
        });
    }
    case Card::TYPE_SPEC_LAW:
        return prefer({{costsUpTo(2) || science < 8 || science > 11, 8}});
    case Card::TYPE_SPEC_ARCHITECTURE:
    case Card::TYPE_SPEC_NAVIGATION:
        return prefer({{costsUpTo(1) && science > 8, 8}});
    case Card::TYPE_SPEC_STRATEGY:
        return prefer({{costsUpTo(1) && science > 8 && situation.reasonToArmor, 8}});
    case Card::TYPE_ACTION:
        return getActionCardFactorInEra3();
    default:
        return 0;
    }
}

float CardRowPlan::getActionCardFactorInEra3() const {
    // After the last era action cards are refused outright, while the other types still go through
    // the rules of getFactorInEra3.
    if (situation.era > Card::LAST_ERA)
        return 0;
    const bool hasWarlikeLeader = situation.hasLeader(Card::ID_LEADER_REVOLUTIONARY,
                                                      Card::ID_LEADER_STRATEGIST, Card::ID_LEADER_STATESMAN);
    switch (card.getCardId()) {
    case Card::ID_MINERAL_DEPOSIT:
        return prefer({{costsUpTo(1), 7}});
    case Card::ID_BOUNTIFUL_HARVEST_3: {
        const int resourcesForUnits = situation.resources + civilization.getResourcePool();
        return prefer({
            {costsUpTo(2) && situation.poorInFood, 6},
            {costsUpTo(2) && situation.foodOutlook < 0, 9},
            {resourcesForUnits > 16 && situation.food <= 13, 9},
        });
    }
    case Card::ID_EFFICIENT_UPGRADE_3:
        return prefer({{costsUpTo(1), 8}});
    case Card::ID_ENDOWMENT_OF_THE_ARTS: {
        // It gives culture for every civilization that is ahead.
        const int place = situation.match.getCivilizationPlace(situation.planner.getSeat(), Stat::CULTURE);
        // Place 1 means that nobody is ahead in culture, so there would be nothing to gain.
        return prefer({{costsUpTo(1) && place != 1, 10}});
    }
    case Card::ID_ENGINEERING_GENIUS_3:
        return prefer({{costsUpTo(isWonderOfOthersUnderConstruction() ? 2 : 1), 9}});
    case Card::ID_IDEAL_BUILDING_SITE_3:
        return prefer({{costsUpTo(2), 7}});
    case Card::ID_MILITARY_BUILD_UP:
        return prefer({{costsUpTo(1) && (situation.reasonToArmor || hasWarlikeLeader), 10}});
    case Card::ID_PATRIOTISM_3:
        // The need for strength accepts cost 2, a leader alone just cost 1.
        return prefer({{costsUpTo(2) && situation.reasonToArmor, 9}, {costsUpTo(1) && hasWarlikeLeader, 10}});
    case Card::ID_REVOLUTIONARY_IDEA_3:
        return prefer({{costsUpTo(1), 6}});
    case Card::ID_WORK_OF_ART_3:
        return prefer({{costsUpTo(1), 4}});
    default:
        return 0;
    }
}

} // namespace zelvane::civ
