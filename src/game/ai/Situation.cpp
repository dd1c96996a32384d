/*
 * Takes a snapshot of a player's position from the match, the world and the civilization, so that
 * the preferences can read plain fields. The constructor fills it in one go; some figures build on
 * earlier ones, so the order of its lines matters. The small queries at the end look at the stored
 * leader events and at the live technologies and hand.
 */
#include "game/ai/Situation.h"

#include "game/ai/AiBrain.h"
#include "game/component/ActionCardFamilies.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/Deck.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// Era 1 with 10 of 40 cards left gives 1 + (1 - 0.25) = 1.75. A full deck gives the bare era, an
// empty one the next number.
float getPeriod(const World& world) {
    const int era = world.getCurrentEra();
    // Past the last era there is no deck to look up, so this must come before the access below.
    if (era > Card::LAST_ERA)
        return float(era);
    const Deck& deck = *world.getCivilDecks()[era];
    const int cards = deck.getBaseCardsNumber();
    // A deck that never had cards counts as used up.
    const float left = cards > 0 ? float(deck.getCardsNumber()) / float(cards) : 0;
    return float(era) + (1 - left);
}

/// The strongest player only goes on while the next one could catch up, or when it would be cheap.
bool hasReasonToArmor(const Situation& situation, int seat) {
    const Match& match = situation.match;
    if (match.getCivilizationPlace(seat, Stat::ATTACK) != 1)
        return true;
    // A negative position means that nobody holds the second place, so there is no one to stay
    // ahead of.
    const int runnerUp = match.getCivilizationPos(2, Stat::ATTACK);
    if (runnerUp < 0)
        return false;
    // Each strength is asked with the seat of the other, so the lead is that of this very pairing.
    const int lead = situation.civilization.getAttackStrength(runnerUp) -
                     match.getPlayer(runnerUp)->getCivilization()->getAttackStrength(seat);
    // In era 2 a lead of up to 4 still counts as close; in era 0 only a tie does. Beyond that, a
    // card for units in hand decides.
    return lead <= 2 * situation.era || std::ranges::any_of(CARDS_FOR_UNITS, [&](int cardId) {
               return situation.civilHand.hasCard(cardId);
           });
}

} // namespace

Situation::Situation(const AiBrain& planner)
    : planner(planner), match(*AiBrain::getMatch()), world(*match.getWorld()),
      civilization(*planner.getCivilization()), civilHand(*civilization.getCivilHand()) {
    const int seat = planner.getSeat();
    const Stats& stats = civilization.getStats();
    const Stats& counted = civilization.getStatsCounted();

    firstRound = match.getRoundNumber() == 0;
    era = world.getCurrentEra();
    period = getPeriod(world);

    atWar = civilization.hasAnyWar();
    lastByStrength = match.getCivilizationPlace(seat, Stat::ATTACK) == match.getPlayersCount();
    // Reads `era` from the half-built object, so `era` has to be set above.
    reasonToArmor = hasReasonToArmor(*this, seat);

    food = civilization.getFood();
    foodSurplus = civilization.getFoodProduction() - civilization.getConsumption();
    foodOutlook = food + foodSurplus;
    poorInFood = civilization.isPoorFood();
    veryPoorInFood = civilization.isVeryPoorFood();
    resources = civilization.getResources();
    resourceProduction = civilization.getResourceProduction();
    science = stats.getScience();
    scienceProduction = civilization.getScienceProduction();
    scienceOutlook = science + scienceProduction;

    civilActions = counted.getCivilActions();
    happy = counted.getHappy();
    requiredHappiness = civilization.getRequiredHappinessLevel();
    // Without the first test, 0 free workers and 0 discontent ones would count as unrest.
    unrest = stats.hasFreeWorker() && stats.getFreeWorkers() == civilization.getDiscontentWorkers();
    revolt = AiBrain::getBrain()->checkRebellion(&civilization);

    leader = civilization.getLeader() ? civilization.getLeader()->getCardId() : 0;
    impacts = civilization.getImpacts();
}

bool Situation::hasImpact(int cardId) const {
    return std::ranges::count(impacts, cardId) > 0;
}

bool Situation::hasBuilding(int type) const {
    return std::ranges::any_of(civilization.getBuildingTechs(),
                               [=](const auto& building) { return building->getCard()->getType() == type; });
}

bool Situation::holdsType(int type) const {
    return civilHand.hasCardByType(type);
}

} // namespace zelvane::civ
