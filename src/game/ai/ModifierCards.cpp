// Which cards a computer player takes from the card row and plays from its hand.
#include "game/ai/AiBrain.h"
#include "game/ai/CardRowPlan.h"
#include "game/ai/Modifier.h"
#include "game/ai/Preference.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"
#include "game/world/Track.h"
#include "game/world/World.h"

namespace zelvane::civ {

float Modifier::getTakeCardModifier(const Card& card, int takeCost) const {
    // The plan is made for this card and its price, and getFactor then judges it by the era it is
    // given. Beyond the last era the plan of the last era serves for every card, and nothing is
    // halved.
    const CardRowPlan plan(*this, card, takeCost);
    if (situation.era > Card::LAST_ERA)
        return plan.getFactor(Card::LAST_ERA);
    // Leftovers of the era before are still judged by its plan, but count half.
    const bool isLeftover = card.getEra() == situation.era - 1;
    return isLeftover ? plan.getFactor(card.getEra()) / 2 : plan.getFactor(situation.era);
}

// ---- Technologies and governments ----

/// Science is scarce, so a technology waits while a more important one is in the hand. `after` lists such
/// reasons to wait.
float Modifier::getPlayTechnologyModifier(const AiAction& action) const {
    const Card& card = *action.card;
    const Civilization& civilization = situation.civilization;
    const int era = situation.era;
    const int type = card.getType();
    const bool isSpecial = card.getKind() == Card::KIND_CIVIC;
    const bool isFarm = type == Card::TYPE_FARM;
    // A government in the hand has first claim on the science. Only farms may go before it.
    if (situation.handHolds(Card::TYPE_GOVERNMENT) && !isFarm)
        return 0;
    if (!isFarm && !isSpecial && !civilization.getBestMine())
        return 0;

    const int mineEra = civilization.getBestMineEra();
    const bool newMineInHand = situation.handHolds(Card::TYPE_MINE);
    // The two differ by how far the mines lag behind. In era 1 with a best mine of era 0 a mine in
    // the hand is wanted first but isn't overdue; in era 2 it is both. Libraries, theaters and
    // laboratories wait only for an overdue mine, units and arenas for either.
    const bool afterMine = newMineInHand && mineEra < era;
    const bool afterOverdueMine = newMineInHand && mineEra < era - 1;
    const bool afterTheater = situation.handHolds(Card::TYPE_THEATER);
    const bool afterFarm = situation.handHolds(Card::TYPE_FARM) && situation.poorInFood;
    const bool countsTechnologies = situation.hasImpact(Card::ID_IMPACT_OF_TECHNOLOGY);

    switch (type) {
    case Card::TYPE_FARM:
        return prefer({
            {situation.foodSurplus <= 0 || situation.veryPoorInFood || afterFarm, 50},
            {countsTechnologies, 34},
        });
    // A mine behind its era comes before the needs of the farm, so afterFarm stops only a mine
    // technology that isn't needed to catch up.
    case Card::TYPE_MINE:
        return prefer({
            {mineEra < era - 1, 47},
            {mineEra < era, 41},
            {afterFarm, 0},
            {countsTechnologies, 37},
        });
    case Card::TYPE_LAB:
        return prefer({{!civilization.getBestLab(), 0}, {afterOverdueMine || afterTheater || afterFarm, 0}},
                      34);
    case Card::TYPE_LIBRARY:
        return prefer({{afterOverdueMine || afterFarm, 0}}, 41);
    case Card::TYPE_THEATER:
        return prefer({{afterOverdueMine || afterFarm, 0}}, 45);
    // The sculptor's rule stands before the long list of reasons to wait, so with that leader only
    // an overdue mine holds religion back.
    case Card::TYPE_RELIGION: {
        const bool afterOthers =
            situation.handHolds(Card::TYPE_THEATER, Card::TYPE_LIBRARY, Card::TYPE_ARENA, Card::TYPE_INFANTRY,
                                Card::TYPE_CAVALRY, Card::TYPE_CANNONS, Card::TYPE_PLANES);
        return prefer(
            {
                {afterOverdueMine, 0},
                {situation.hasLeader(Card::ID_LEADER_SCULPTOR), 44},
                {afterMine || afterOthers || afterFarm, 0},
            },
            41);
    }
    case Card::TYPE_ARENA:
    case Card::TYPE_INFANTRY:
    case Card::TYPE_CAVALRY:
    case Card::TYPE_CANNONS:
        return prefer({{afterMine || afterTheater || afterFarm, 0}}, 41);
    case Card::TYPE_PLANES:
        return prefer({
            {afterMine || afterTheater || afterFarm, 0},
            {civilization.getTacticBonus() != 0, 41},
            {countsTechnologies, 37},
        });
    default: { // the special technologies
        const bool isLaw = type == Card::TYPE_SPEC_LAW;
        const bool isArchitecture = type == Card::TYPE_SPEC_ARCHITECTURE;
        // Twice the price must be in store: a cost of 6 needs 12 science, so that 6 remain for
        // other technologies.
        const bool isEasilyPaid = situation.science >= 2 * card.getScienceCost();
        // An impact that rewards technologies comes before the wait for a farm, but not before the
        // wait for a mine, theater or library. In war the 60 is for special technologies other
        // than law and architecture.
        return prefer(
            {
                {afterOverdueMine || afterTheater || situation.handHolds(Card::TYPE_LIBRARY), 0},
                {countsTechnologies || situation.hasImpact(Card::ID_IMPACT_OF_PROGRESS), 44},
                {afterFarm, 0},
                {isLaw || (isArchitecture && isEasilyPaid), 31},
                {!isLaw && !isArchitecture && situation.atWar, 60},
            },
            NEUTRAL);
    }
    }
}

/// A revolution costs all civil actions of the turn. It is for those who would have to save up for long.
float Modifier::getPlayGovernmentModifier(const AiAction& action) const {
    constexpr int longestWait = 3;
    // Science in store beyond the price makes this negative, and then the government isn't too
    // dear. The division drops the remainder: 15 missing at 4 a turn gives 3 and a peaceful change
    // is awaited, 16 gives 4 and the revolution gets 50. Without any production whatever is
    // missing is too much.
    const int missingScience = action.card->getFullScienceCost() - situation.science;
    const bool isTooDear = situation.scienceProduction > 0
                               ? missingScience / situation.scienceProduction > longestWait
                               : missingScience > 0;
    return prefer({{action.actionType == PLAY_GOVERNMENT_PEACE || isTooDear, 50}}, NEUTRAL);
}

// ---- Tactics ----

float Modifier::getPlayTacticModifier(TacticCard* tactic) const {
    Civilization& civilization = situation.civilization;
    TacticCard* oldTactic = civilization.getTactic();
    const int oldBonus = civilization.getTacticBonus();
    // The bonus can only be asked for the tactic in force, so the new one is put in place for the
    // question. The old one, which may be null, must be restored before any return, or judging a
    // move would change the match.
    civilization.setTactic(tactic);
    const int bonus = civilization.getTacticBonus();
    civilization.setTactic(oldTactic);

    const int strengthGain = tactic->getTacticStrength() - (oldTactic ? oldTactic->getTacticStrength() : 0);
    // The present units already gain from the new tactic. Otherwise it must be stronger by at
    // least 2 to be worth raising armies for.
    if (bonus > oldBonus)
        return prefer({{strengthGain > 0, 50}});
    if (strengthGain <= 1)
        return 0;

    // The armies are still to be raised.
    const auto needs = [&](int unitType) { return tactic->getTacticScheme().contains(unitType); };
    const bool infantry = needs(Card::TYPE_INFANTRY);
    const bool cavalry = needs(Card::TYPE_CAVALRY);
    // Cannons in a tactic of era 1 are left out of account, so infantry with cannons is treated
    // there like infantry alone.
    const bool cannons = needs(Card::TYPE_CANNONS) && tactic->getEra() != 1;
    // The count must match exactly, so an army that lacks three units fits neither the rule for
    // one nor that for two.
    const auto lacks = [&](int unitType, int units) {
        return situation.planner.getTacticLackingCount(tactic, unitType) == units;
    };
    const auto canField = [&](int unitType) {
        return situation.handHolds(unitType) || !civilization.getMilitaryTechsByType(unitType, false).empty();
    };
    // Wider than canField: a technology that still lies in the card row is enough.
    const auto canGet = [&](int unitType) {
        return canField(unitType) || situation.world.getTrack()->isCardByType(unitType);
    };

    if (infantry && !cavalry && !cannons)
        return prefer({{lacks(Card::TYPE_INFANTRY, 1), 50}, {lacks(Card::TYPE_INFANTRY, 2), 30}});
    if (!infantry && !cavalry) // cannons alone
        return NEUTRAL;
    if (!oldTactic)
        return 60;
    // One of the two kinds must be at hand already; only the other may still come from the row.
    if (cavalry && cannons) {
        const bool canFieldEither = canField(Card::TYPE_CAVALRY) || canField(Card::TYPE_CANNONS);
        return prefer({{canFieldEither && canGet(Card::TYPE_CAVALRY) && canGet(Card::TYPE_CANNONS), 50}});
    }
    // Cavalry with cannons is settled above, so this is infantry with cannons, and the next case
    // is infantry with cavalry. What remains after them is cavalry alone.
    if (cannons)
        return prefer({{canGet(Card::TYPE_CANNONS), 50}});
    if (infantry)
        return prefer({{canGet(Card::TYPE_CAVALRY), 50}});
    return prefer(
        {
            {!canGet(Card::TYPE_CAVALRY), 0},
            {lacks(Card::TYPE_CAVALRY, 1), 50},
            {lacks(Card::TYPE_CAVALRY, 2), 30},
        },
        NEUTRAL);
}

// ---- Action cards ----

float Modifier::getPlayActionCardModifier(const Card& card) const {
    const Civilization& civilization = situation.civilization;
    switch (card.getCardId()) {
    case Card::ID_MINERAL_DEPOSIT:
    case Card::ID_MINERAL_DEPOSIT_2:
    case Card::ID_MINERAL_DEPOSIT_3:
    case Card::ID_REVOLUTIONARY_IDEA:
    case Card::ID_REVOLUTIONARY_IDEA_1:
    case Card::ID_REVOLUTIONARY_IDEA_2:
    case Card::ID_REVOLUTIONARY_IDEA_3:
    case Card::ID_BOUNTIFUL_HARVEST:
    case Card::ID_BOUNTIFUL_HARVEST_2:
    case Card::ID_BOUNTIFUL_HARVEST_3:
        return 50;
    case Card::ID_WORK_OF_ART:
    case Card::ID_WORK_OF_ART_1:
    case Card::ID_WORK_OF_ART_2:
    case Card::ID_WORK_OF_ART_3:
        return 3;
    default:
        if (!isOneOf(card, CARDS_FOR_UNITS))
            return NEUTRAL;
        // A tactic without a bonus means that its armies aren't complete. Cards for units are then
        // worth 50 instead of 2.
        const bool lacksArmies = civilization.getTactic() && civilization.getTacticBonus() == 0;
        return prefer({{situation.reasonToArmor || lacksArmies, 50}}, 2);
    }
}

} // namespace zelvane::civ
