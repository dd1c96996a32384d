// How a computer player defends itself against an aggression, and what it takes after one that it has won.
#include "game/ai/AiPlayer.h"
#include "game/ai/PeopleLoss.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/rules/Brain.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// ---- Defence ----

/// What the defender gives up to hold out. It gives nothing at all unless that is enough.
struct Defence {
    // The gap is the aggressor's attack and sacrifice less the defender's strength before it gives
    // anything. With 12 + 3 against 11, 4 is missing. A tie gives 0, which already counts as
    // enough.
    explicit Defence(const Confrontation& attack)
        : civilization(*attack.defender.civilization),
          missing(attack.action.getAggressorAttack() + attack.action.getAggressorSacrificed() -
                  civilization.getDefenderAttack(attack.defender.seat, {}, {})) {}

    void playCards();
    void sacrificeUnits();
    bool isEnough() const { return missing <= 0; }

    const Civilization& civilization;
    /// Strength that is still to be found.
    int missing;
    std::vector<int> cards;
    Brain::UnitCounts units;

private:
    void playCard(const Card* card) {
        cards.push_back(card->getId());
        missing -= card->getDefenseBonus();
    }
};

/// New cards only make up for what all the old ones together can't do.
void Defence::playCards() {
    constexpr int strengthForEra = 2;
    const Hand& hand = *civilization.getMilitaryHand();
    // The search for the newest era below dereferences its result, so an empty hand has to leave
    // here.
    if (isEnough() || !hand.hasDefenseCards())
        return;
    std::vector<const Card*> held;
    for (const int id : hand.getDefenseCardIds())
        held.push_back(hand.getCardById(id));
    const int newestEra = (*std::ranges::max_element(held, {}, &Card::getEra))->getEra();
    const auto old = std::ranges::stable_partition(
        held, [newestEra](const Card* card) { return card->getEra() == newestEra; });

    // Counts each old card as one of the era just before the newest. With 9 missing, newest era 3
    // and two old cards, 9 - 2 * 2 * 2 = 1 is left for new ones; one is played, counted as 6, and
    // the loop stops. `missing` itself goes down by the real bonus of each card, and the old cards
    // fill up what remains.
    int forNew = missing - strengthForEra * (newestEra - 1) * int(old.size());
    for (auto card = held.begin(); card != old.begin() && forNew > 0; ++card) {
        playCard(*card);
        forNew -= strengthForEra * newestEra;
    }
    for (const Card* card : old)
        if (!isEnough())
            playCard(card);
}

/// Foot soldiers go first. A whole army counts for more than its units.
void Defence::sacrificeUnits() {
    // Units are spared when even all of them together would not close the gap, because a failed
    // defence gives nothing.
    if (isEnough() || civilization.getSacrificedAttack(civilization.getUnitsIds(), false) < missing)
        return;
    const int armyBonus = civilization.getTacticBonus();
    std::map<int, int> army;
    if (armyBonus > 0)
        army = civilization.getTactic()->getTacticScheme();

    for (const int type : {Card::TYPE_INFANTRY, Card::TYPE_CAVALRY, Card::TYPE_CANNONS})
        for (const CivTechCard* technology : civilization.getMilitaryTechsByType(type, true))
            for (int unit = 0; unit < technology->getUnits() && !isEnough(); ++unit) {
                ++units[technology->getCard()->getId()];
                missing -= technology->getCard()->getAttackStrength();
                const auto needed = army.find(type);
                if (needed == army.end())
                    continue;
                // The bonus comes in when every count stands at zero. With a scheme of two
                // infantry of strength 1, bonus 2 and 4 missing, the first unit leaves 3, the
                // second 2, and the bonus 0. One more infantry would take the count to -1, so the
                // bonus is not counted twice.
                --needed->second;
                if (std::ranges::all_of(army, [](const auto& entry) { return entry.second == 0; }))
                    missing -= armyBonus;
            }
}

/// With few defence cards some losses are accepted.
bool givesUp(int aggression, const Civilization& defender) {
    constexpr std::size_t enoughCards = 3;
    constexpr int muchScience = 15;
    if (defender.getMilitaryHand()->getDefenseCards().size() >= enoughCards)
        return false;
    // Below three cards, a spy is let through at 16 science but not at 15, and an assassination
    // only while a leader card is in the civil hand.
    return (aggression == Card::ID_ASSASSINATE &&
            defender.getCivilHand()->hasCardByType(Card::TYPE_LEADER)) ||
           (aggression == Card::ID_SPY && defender.getStats().getScience() > muchScience);
}

// Cards are chosen before units, so units only cover what the cards leave missing. Once the last
// era is over no units go. The rules get exactly one response, and it is empty when the strength
// can't be reached.
void defend(Match& match, const Confrontation& attack) {
    Defence defence(attack);
    if (!givesUp(attack.action.getCard()->getCardId(), *attack.defender.civilization)) {
        defence.playCards();
        if (!match.getWorld()->isLastEraOver())
            defence.sacrificeUnits();
    }
    Brain* brain = gameClient->getBrain();
    if (defence.isEnough())
        brain->respondAggressionCard(attack.defender.player, defence.units, defence.cards);
    else
        brain->respondAggressionCard(attack.defender.player, {}, {});
}

// ---- Loot ----

/// Resources are best, but food hurts a starving defender more.
Brain::Loot choosePlunder(const Civilization& defender, int most) {
    constexpr int mostFoodFirst = 5;
    const int allFood = defender.getFood();
    const int allResources = defender.getResources();
    int food = 0;
    int resources = 0;
    if (isShortOfFood(defender) && !defender.getStats().hasFreeWorker()) {
        food = std::min({allFood, most, mostFoodFirst});
        resources = std::min(allResources, most - food);
        // When the split falls short of the limit but food alone can fill it, everything is taken
        // in food. With a limit of 8 against 9 food and 2 resources, 5 + 2 = 7 becomes 8 food and
        // no resources.
        if (food + resources < most && allFood >= most) {
            food = most;
            resources = 0;
        }
    } else {
        // Food only fills what the resources leave open: with a limit of 8, 5 resources and 10
        // food give 5 and 3.
        resources = std::min(allResources, most);
        food = std::min(allFood, most - resources);
    }
    return {{Stat::RESOURCE, resources}, {Stat::FOOD, food}};
}

/// A raid of a later era can destroy more buildings, all of one technology.
int chooseRaidedBuilding(const Civilization& defender, int buildings) {
    int target = Brain::NOBODY;
    // The largest number is tried first: era 3 asks for 3, then 2, then 1, and stops at the first
    // hit. NOBODY comes back when none fits.
    while (target == Brain::NOBODY && buildings > 0)
        target = findDearestUrbanBuilding(defender, buildings--);
    return target;
}

/// The most useful colony of the latest era.
std::vector<int> chooseColony(const Civilization& defender) {
    constexpr int bestFirst[] = {
        Card::ID_FERTILE_TERRITORY_2, Card::ID_INHABITED_TERRITORY_2, Card::ID_DEVELOPED_TERRITORY_2,
        Card::ID_WEALTHY_TERRITORY_2, Card::ID_STRATEGIC_TERRITORY_2, Card::ID_HISTORIC_TERRITORY_2,
        Card::ID_FERTILE_TERRITORY,   Card::ID_INHABITED_TERRITORY,   Card::ID_DEVELOPED_TERRITORY,
        Card::ID_WEALTHY_TERRITORY,   Card::ID_STRATEGIC_TERRITORY,   Card::ID_HISTORIC_TERRITORY,
    };
    // The search goes by card id, but the answer holds the colony's own id. It is empty when the
    // defender has none of these.
    for (const int cardId : bestFirst)
        if (const Card* colony = defender.getColonyByCardId(cardId))
            return {colony->getId()};
    return {};
}

} // namespace

// Two stages meet here: the defender answers while the aggression is played, the aggressor while
// it is looting. When nothing is answered, `doPoliticalPhase` finds the same player and status and
// gives up for it.
AiPlayer::HandOver AiPlayer::answerAggression(PendingAction& action) {
    Match* match = gameClient->getMatch();
    Brain* brain = gameClient->getBrain();
    const auto attack = Confrontation::find(*match);
    if (!attack)
        return HandOver::AT_ONCE;
    if (action.getStatus() == PendingAction::AGGRESSION_PLAYED) {
        defend(*match, *attack);
        return HandOver::AT_ONCE;
    }
    if (action.getStatus() != PendingAction::AGGRESSION_LOOTING)
        return HandOver::AT_ONCE;

    const Civilization& defender = *attack->defender.civilization;
    switch (action.getCard()->getCardId()) {
    case Card::ID_ENSLAVE:
        brain->chooseWorkerToLose(this, findCheapest(defender, defender.isPoorFood()));
        return HandOver::AT_ONCE;
    case Card::ID_PLUNDER:
    case Card::ID_PLUNDER_2:
    case Card::ID_PLUNDER_3: {
        const int most = static_cast<const AggressionCard*>(action.getCard())->getStatAmount();
        brain->chooseAggressionLoot(this, choosePlunder(defender, most));
        // `doMove` then leaves the end of the phase to the refresh of the match host, if there is
        // one.
        return HandOver::AFTER_REFRESH;
    }
    case Card::ID_RAID:
    case Card::ID_RAID_2:
    case Card::ID_RAID_3:
        brain->chooseWorkerToLose(this, chooseRaidedBuilding(defender, action.getCard()->getEra()));
        return HandOver::AFTER_REFRESH;
    case Card::ID_ANNEX:
        brain->chooseAggressionCards(this, chooseColony(defender));
        return HandOver::AT_ONCE;
    default:
        return HandOver::AT_ONCE;
    }
}

} // namespace zelvane::civ
