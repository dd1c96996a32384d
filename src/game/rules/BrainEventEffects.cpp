// What each event does to the civilizations. Two tables name the effects of the event cards: the first one
// holds the events that treat all civilizations alike, the second one those that look at the whole table. All
// other events are impacts, which score culture.
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/CardAmounts.h"
#include "game/rules/RavagesOfTime.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>
#include <optional>

namespace zelvane::civ {

namespace {

// ---- Events that treat all civilizations alike ----
// Each effect returns the amount that the players are shown, if there is one to show.

using Amount = std::optional<int>;
// Differs from an amount of 0: an empty value leaves no result behind, whereas a 0 is recorded and
// shown.
constexpr auto NOTHING_TO_SHOW = std::nullopt;

Amount giveFood(Civilization& civilization) {
    civilization.addFood(DEVELOPMENT_GIFT);
    return NOTHING_TO_SHOW;
}

Amount giveResources(Civilization& civilization) {
    civilization.addResources(DEVELOPMENT_GIFT);
    return NOTHING_TO_SHOW;
}

Amount giveScience(Civilization& civilization) {
    civilization.getStats().addScience(DEVELOPMENT_GIFT);
    return NOTHING_TO_SHOW;
}

Amount giveWorker(Civilization& civilization) {
    civilization.addFreeWorker();
    return NOTHING_TO_SHOW;
}

Amount giveTradeGoods(Civilization& civilization) {
    civilization.getStats().addScience(TRADE_ROUTES_GIFT);
    civilization.addResources(TRADE_ROUTES_GIFT);
    civilization.addFood(TRADE_ROUTES_GIFT);
    return NOTHING_TO_SHOW;
}

// The amount shown is the change in the total, not the rate that was handed to addCulture.
Amount repeatCulture(Civilization& civilization) {
    const int before = civilization.getStats().getCulture();
    civilization.getStats().addCulture(civilization.getStatsCounted().getCulture());
    return civilization.getStats().getCulture() - before;
}

Amount repeatScience(Civilization& civilization) {
    const int science = civilization.getStatsCounted().getScience();
    civilization.getStats().addScience(science);
    return science;
}

// Science per turn is only the measure here. The science already collected stays as it is.
Amount turnScienceIntoCulture(Civilization& civilization) {
    const int science = civilization.getStatsCounted().getScience();
    civilization.getStats().addCulture(science);
    return science;
}

// Measures what really arrived in the store, as repeatMining does with resources.
Amount repeatHarvest(Civilization& civilization) {
    const int before = civilization.getFood();
    civilization.produceFoodFromFarms();
    return civilization.getFood() - before;
}

Amount repeatMining(Civilization& civilization) {
    const int before = civilization.getResources();
    civilization.addResources(civilization.getResourceProductionWithoutPacts());
    return civilization.getResources() - before;
}

// The food has to be read before it is cleared, or the amount shown would be that of the emptied
// store.
Amount loseFood(Civilization& civilization) {
    const int food = civilization.getFood();
    civilization.clearFood();
    return food;
}

// The amount is shown as a positive number although it is subtracted. Without discontent workers
// it is 0, which is still recorded.
Amount loseCivilActions(Civilization& civilization) {
    const int actions = REBELLION_ACTIONS_PER_WORKER * civilization.getDiscontentWorkers();
    civilization.getStats().addToStat({Stat::FREE_CIVIL_ACTIONS, -actions}, false);
    return actions;
}

// Subtracts the new total from the old one, the other way round than repeatCulture, so that a loss
// shows as a positive number.
Amount loseCultureToUnrest(Civilization& civilization) {
    const int before = civilization.getStats().getCulture();
    civilization.getStats().addCulture(-UNREST_CULTURE_PER_WORKER * civilization.getDiscontentWorkers());
    return before - civilization.getStats().getCulture();
}

// Shows the id of the leader that went, or 0 if none did. Only leaders from before the current era
// go: in era 2 a leader of era 1 is lost and one of era 2 stays.
Amount loseOldLeader(Civilization& civilization) {
    const Card* leader = civilization.getLeader();
    if (!leader || leader->getEra() >= gameClient->getMatch()->getWorld()->getCurrentEra())
        return 0;
    civilization.destroyLeader();
    return leader->getId();
}

// Plain functions are enough here, as these effects need nothing but the civilization they act on.
// EventInProgress::apply calls them once for each playing seat.
struct SharedEffect {
    int cardId;
    Amount (*apply)(Civilization&);
};
// A card that is missing both here and in EFFECTS is treated as an impact without any warning, so
// a new event needs an entry in one of the two tables.
constexpr SharedEffect SHARED_EFFECTS[] = {
    {Card::ID_DEVELOPMENT_OF_AGRICULTURE, giveFood},
    {Card::ID_DEVELOPMENT_OF_CRAFTS, giveResources},
    {Card::ID_DEVELOPMENT_OF_SCIENCE, giveScience},
    {Card::ID_DEVELOPMENT_OF_SETTLEMENT, giveWorker},
    {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, giveTradeGoods},
    {Card::ID_CULTURAL_INFLUENCE, repeatCulture},
    {Card::ID_GOOD_HARVEST, repeatHarvest},
    {Card::ID_NEW_DEPOSITS, repeatMining},
    {Card::ID_RATS, loseFood},
    {Card::ID_REBELLION, loseCivilActions},
    {Card::ID_SCIENTIFIC_BREAKTHROUGH, repeatScience},
    {Card::ID_CIVIL_UNREST, loseCultureToUnrest},
    {Card::ID_ICONOCLASM, loseOldLeader},
    {Card::ID_POPULARIZATION_OF_SCIENCE, turnScienceIntoCulture},
};

// ---- Events that look at the whole table ----

/// One event while it takes place. The effects record what they did for each seat, and name the seats that
/// have to choose something.
class EventInProgress {
public:
    // Keeps references to the brain and the action, so it must not outlive them. applyEvent
    // creates it for a single call.
    EventInProgress(Brain& brain, PendingAction& action, Civilization* player)
        : brain(brain), match(*gameClient->getMatch()), action(action), player(player) {}

    void apply();

private:
    // Asking for a choice
    void letAllChoose() { choose(brain.getPlayingCivilizations()); }
    void letThoseWithFreeWorkerChoose();

    // By strength
    void moveBorders();
    void crusade();
    void foray();
    void raid();
    void shiftBorders();
    void raceForScience();
    void spreadCrime();
    void receiveRefugees();
    void terrorize();
    void declareIndependence();
    void agreeInternationally();

    // By culture
    void invadeAsBarbarians();
    void celebrateNation();
    void planTerrorism();

    // By what the civilizations have
    void drawMilitaryCards();
    void attractImmigrants();
    void spreadPestilence();
    void repeatProduction();
    void emigrate();
    void ageWonders();
    void scoreImpact();

    // Nested in the class because the table points to private methods.
    struct Effect {
        int cardId;
        void (EventInProgress::*apply)();
    };
    // The size comes from the definition below, which must stand before apply(), since std::end
    // needs to know it there.
    static const Effect EFFECTS[];

    // What the effects share
    Civilization& at(int seat) const { return *match.getPlayer(seat)->getCivilization(); }
    std::vector<int> getPlayingSeats() const;
    void record(int seat, int key, int value) { action.addResult(seat, key, value); }
    void recordPlace(int seat, int place);
    void choose(const std::vector<int>& seats);
    bool loseWorkerOrChoose(int seat);
    // Place 1 is the strongest, and the last place is the number of remaining players. Both
    // methods look the seat up anew on each call.
    int getStrongest() const { return match.getCivilizationPos(1, Stat::ATTACK); }
    int getWeakest() const {
        return match.getCivilizationPos(match.getRemainingPlayersCount(), Stat::ATTACK);
    }
    std::vector<int> getTwoStrongest() const;
    std::vector<int> getTwoWeakest() const;

    using Result = PendingAction;
    Brain& brain;
    const Match& match;
    PendingAction& action;
    // The civilization of the player who set off the event. Only drawMilitaryCards uses it.
    Civilization* player;
};

// clang-format off
const EventInProgress::Effect EventInProgress::EFFECTS[] = {
    {Card::ID_DEVELOPMENT_OF_MARKETS,    &EventInProgress::letAllChoose},
    {Card::ID_DEVELOPMENT_OF_POLITICS,   &EventInProgress::drawMilitaryCards},
    {Card::ID_DEVELOPMENT_OF_RELIGION,   &EventInProgress::letThoseWithFreeWorkerChoose},
    {Card::ID_DEVELOPMENT_OF_WARFARE,    &EventInProgress::letThoseWithFreeWorkerChoose},
    {Card::ID_BARBARIANS,                &EventInProgress::invadeAsBarbarians},
    {Card::ID_BORDER_CONFLICT,           &EventInProgress::moveBorders},
    {Card::ID_CRUSADES,                  &EventInProgress::crusade},
    {Card::ID_FORAY,                     &EventInProgress::foray},
    {Card::ID_IMMIGRATION,               &EventInProgress::attractImmigrants},
    {Card::ID_PESTILENCE,                &EventInProgress::spreadPestilence},
    {Card::ID_RAIDERS,                   &EventInProgress::raid},
    {Card::ID_REIGN_OF_TERROR,           &EventInProgress::terrorize},
    {Card::ID_UNCERTAIN_BORDERS,         &EventInProgress::shiftBorders},
    {Card::ID_COLD_WAR,                  &EventInProgress::raceForScience},
    {Card::ID_CRIME_WAVE,                &EventInProgress::spreadCrime},
    {Card::ID_ECONOMIC_PROGRESS,         &EventInProgress::repeatProduction},
    {Card::ID_EMIGRATION,                &EventInProgress::emigrate},
    {Card::ID_INDEPENDENCE_DECLARATION,  &EventInProgress::declareIndependence},
    {Card::ID_INTERNATIONAL_AGREEMENT,   &EventInProgress::agreeInternationally},
    {Card::ID_NATIONAL_PRIDE,            &EventInProgress::celebrateNation},
    {Card::ID_RAVAGES_OF_TIME,           &EventInProgress::ageWonders},
    {Card::ID_REFUGEES,                  &EventInProgress::receiveRefugees},
    {Card::ID_TERRORISM,                 &EventInProgress::planTerrorism},
};
// clang-format on

void EventInProgress::apply() {
    // Events are matched by getCardId(), while the results that name a single card, such as a lost
    // leader or wonder, hold its getId().
    const int cardId = action.getCard()->getCardId();
    const auto shared = std::ranges::find(SHARED_EFFECTS, cardId, &SharedEffect::cardId);
    if (shared != std::end(SHARED_EFFECTS)) {
        // The condition asks whether there is an amount, not whether it differs from 0.
        for (const int seat : getPlayingSeats())
            if (const Amount amount = shared->apply(at(seat)))
                record(seat, Result::RESULT_DEFAULT, *amount);
        return;
    }
    const auto effect = std::ranges::find(EFFECTS, cardId, &Effect::cardId);
    if (effect != std::end(EFFECTS))
        (this->*effect->apply)();
    else
        scoreImpact();
}

// ---- What the effects share ----

std::vector<int> EventInProgress::getPlayingSeats() const {
    // Sorted so that the effects reach the seats in ascending order, whatever order the brain
    // lists them in.
    std::vector<int> seats = brain.getPlayingCivilizations();
    std::ranges::sort(seats);
    return seats;
}

/// The screen shows the seat with the higher place first.
void EventInProgress::recordPlace(int seat, int place) {
    // Stores the strength at the moment of the call, so the effects call this before they change
    // anything for the seat.
    record(seat, Result::RESULT_PLAYER_POSITION, place);
    record(seat, Result::RESULT_ATTACK, at(seat).getStatsCounted().getAttack());
}

/// With nobody to choose the event is over.
void EventInProgress::choose(const std::vector<int>& seats) {
    // The status then stays EVENT_CLOSED, which resolveEvent gave the action at the start. A later
    // call with seats replaces the list of an earlier one, so an effect has to gather its seats
    // and call this once.
    if (seats.empty())
        return;
    action.setPlayersVector(seats);
    action.setStatus(PendingAction::EVENT_CHOOSING);
}

/// Without a free worker the seat chooses whom it gives up. Returns whether a free worker went.
bool EventInProgress::loseWorkerOrChoose(int seat) {
    // A result of 0 stands for the free worker that went. If the seat has to choose, nothing is
    // recorded here and the caller may add its own result.
    if (!at(seat).getStats().hasFreeWorker()) {
        choose({seat});
        return false;
    }
    at(seat).sacrificeFreeWorker();
    record(seat, Result::RESULT_DEFAULT, 0);
    return true;
}

/// The second one counts only with more than two seats.
std::vector<int> EventInProgress::getTwoStrongest() const {
    // With two players place 2 would be the weakest, who must not profit as well.
    if (match.getPlayersCount() == 2)
        return {getStrongest()};
    return {getStrongest(), match.getCivilizationPos(2, Stat::ATTACK)};
}

// The weakest comes first, which the callers rely on when they number the places. With four
// players remaining these are places 4 and 3. In a match for two it is the weakest alone.
std::vector<int> EventInProgress::getTwoWeakest() const {
    if (match.getPlayersCount() == 2)
        return {getWeakest()};
    return {getWeakest(), match.getCivilizationPos(match.getRemainingPlayersCount() - 1, Stat::ATTACK)};
}

// ---- By strength ----

void EventInProgress::moveBorders() {
    // The strongest gains its resources at once, but the weakest has a decision to make, so the
    // event stays open for that seat.
    recordPlace(getStrongest(), 1);
    recordPlace(getWeakest(), -1);
    at(getStrongest()).addResources(BORDER_CONFLICT_RESOURCES);
    choose({getWeakest()});
}

void EventInProgress::crusade() {
    // The sign folds both sides into one loop: the strongest gains exactly what the weakest loses.
    // Both seats are settled before the first round, so the first change cannot alter who comes
    // second.
    for (const auto& [seat, sign] : {std::pair(getStrongest(), 1), std::pair(getWeakest(), -1)}) {
        recordPlace(seat, sign);
        record(seat, Result::RESULT_DEFAULT, sign * CRUSADES_CULTURE);
        at(seat).getStats().addCulture(sign * CRUSADES_CULTURE);
    }
}

void EventInProgress::shiftBorders() {
    for (const auto& [seat, sign] : {std::pair(getStrongest(), 1), std::pair(getWeakest(), -1)}) {
        recordPlace(seat, sign);
        // The strongest gets 1 more and the weakest 1 less.
        at(seat).getStats().addToStat({Stat::POPULATION_BONUS, sign}, false);
    }
}

void EventInProgress::foray() {
    // The strongest gets place 2 and the next one place 1, so the strongest is shown first.
    int place = 2;
    for (const int seat : getTwoStrongest())
        recordPlace(seat, place--);
    // The order of choosing comes from sortCivilizations, not from strength.
    choose(brain.sortCivilizations(getTwoStrongest()));
}

void EventInProgress::raid() {
    // The weakest gets place 2 here and the second weakest place 1.
    int place = 2;
    for (const int seat : getTwoWeakest())
        recordPlace(seat, place--);
    choose(brain.sortCivilizations(getTwoWeakest()));
}

void EventInProgress::raceForScience() {
    int place = 2;
    // Nobody has to choose, so the event is finished after this loop.
    for (const int seat : getTwoStrongest()) {
        recordPlace(seat, place--);
        at(seat).getStats().addScience(COLD_WAR_SCIENCE);
    }
}

void EventInProgress::spreadCrime() {
    // Counts upwards, unlike raid(): the weakest gets 1 and the second weakest 2, which puts the
    // second weakest first on the screen.
    int place = 1;
    for (const int seat : getTwoWeakest()) {
        recordPlace(seat, place++);
        at(seat).getStats().addCulture(-CRIME_WAVE_CULTURE);
        at(seat).getStats().addToStat({Stat::STORAGE_BONUS, -1}, false);
    }
}

void EventInProgress::receiveRefugees() {
    // Both seats are looked up once and kept, so the culture and the worker handed out below
    // cannot change who is meant.
    const int strongest = getStrongest();
    const int weakest = getWeakest();
    recordPlace(strongest, 1);
    recordPlace(weakest, -1);
    at(strongest).getStats().addCulture(REFUGEES_CULTURE);
    at(weakest).getStats().addCulture(-REFUGEES_CULTURE);
    at(strongest).addFreeWorker();
    // The strongest has its new worker already, even if the weakest still has to decide whom to
    // give up.
    loseWorkerOrChoose(weakest);
}

void EventInProgress::terrorize() {
    const int weakest = getWeakest();
    record(weakest, Result::RESULT_ATTACK, at(weakest).getStatsCounted().getAttack());
    // A free worker that went leaves a 0 as the result, and -1 marks that the seat has to choose.
    if (!loseWorkerOrChoose(weakest))
        record(weakest, Result::RESULT_DEFAULT, -1);
}

void EventInProgress::declareIndependence() {
    const int weakest = getWeakest();
    // The seat number itself serves as the place, since no other seat is recorded.
    recordPlace(weakest, weakest);
    const auto& colonies = at(weakest).getColonies();
    // Only with two or more colonies is there something to choose. A single one is lost at once.
    if (colonies.size() > 1) {
        choose({weakest});
        return;
    }
    // The id is copied before the colony is destroyed, because colonies is a reference into the
    // civilization. Without a colony the result is 0.
    const int lost = colonies.empty() ? 0 : colonies.front()->getId();
    record(weakest, Result::RESULT_DEFAULT, lost);
    at(weakest).destroyColonyBuilding(lost);
}

void EventInProgress::agreeInternationally() {
    recordPlace(getStrongest(), 1);
    choose({getStrongest()});
}

// ---- By culture ----

void EventInProgress::invadeAsBarbarians() {
    // The civilization with the most culture suffers only if it is also among the two weakest, or
    // is the weakest in a match for two. Otherwise the result is -1, which here means that it was
    // spared, not that it has to choose as in terrorize().
    const int target = match.getCivilizationPos(1, Stat::CULTURE);
    record(target, Result::RESULT_PLAYER_POSITION, target);
    record(target, Result::RESULT_CULTURE, at(target).getStats().getCulture());
    if (std::ranges::count(getTwoWeakest(), target))
        loseWorkerOrChoose(target);
    else
        record(target, Result::RESULT_DEFAULT, -1);
}

void EventInProgress::celebrateNation() {
    const int seat = match.getCivilizationPos(1, Stat::CULTURE);
    record(seat, Result::RESULT_DEFAULT, NATIONAL_PRIDE_CULTURE);
    // Recorded before the gain, so the screen gets the total that decided the first place.
    record(seat, Result::RESULT_CULTURE, at(seat).getStats().getCulture());
    at(seat).getStats().addCulture(NATIONAL_PRIDE_CULTURE);
}

void EventInProgress::planTerrorism() {
    // The last place in culture among the remaining players acts as the terrorist.
    const int terrorist = match.getCivilizationPos(match.getRemainingPlayersCount(), Stat::CULTURE);
    record(terrorist, Result::RESULT_DEFAULT, -1);
    record(terrorist, Result::RESULT_PLAYER_POSITION, 1);
    record(terrorist, Result::RESULT_CULTURE, at(terrorist).getStats().getCulture());
    bool hasVictim = false;
    // Seats without urban buildings are marked with -1, even those no longer playing. A victim,
    // however, must still be playing. If seat 1 is the terrorist, seat 0 has no urban building and
    // seat 2 has one, the terrorist chooses as long as seat 2 plays. If seat 2 has left, the event
    // closes without a choice.
    for (const int seat : brain.getAllCivilizations()) {
        if (seat == terrorist)
            continue;
        if (!at(seat).hasUrbanBuildings())
            record(seat, Result::RESULT_DEFAULT, -1);
        else if (match.getPlayer(seat)->isPlaying())
            hasVictim = true;
    }
    if (hasVictim)
        choose({terrorist});
}

// ---- By what the civilizations have ----

void EventInProgress::letThoseWithFreeWorkerChoose() {
    // Those without a free worker cannot take part and get a 0 as their result. The others are
    // asked.
    for (const int seat : brain.getCivilizationsWithoutFreeWorker())
        record(seat, Result::RESULT_DEFAULT, 0);
    choose(brain.getCivilizationsWithFreeWorker());
}

void EventInProgress::drawMilitaryCards() {
    // Lifts the duty to discard from the player who set off the event, as the cards drawn below
    // may be more than the hand holds.
    player->setMustDiscardCards(false);
    for (const int seat : getPlayingSeats())
        at(seat).getMilitaryHand()->drawMilitaryCards(POLITICS_CARDS);
}

void EventInProgress::attractImmigrants() {
    // The highest value is fixed before anybody receives a worker. All seats that reach it profit:
    // with 5, 5 and 3 the first two get a worker each.
    const int happiest = at(match.getCivilizationPos(1, Stat::HAPPY)).getStatsCounted().getHappy();
    for (const int seat : brain.getAllCivilizations()) {
        if (at(seat).getStatsCounted().getHappy() != happiest)
            continue;
        at(seat).addFreeWorker();
        record(seat, Result::RESULT_DEFAULT, 1);
        record(seat, Result::RESULT_PLAYER_POSITION, 1);
        record(seat, Result::RESULT_HAPPY, happiest);
    }
}

void EventInProgress::spreadPestilence() {
    // The list for the choice is set first. The loop then deals with seats that have a free worker
    // to give, so it does not reach choose(), which would replace this list.
    choose(brain.getCivilizationsWithoutFreeWorker());
    for (const int seat : brain.getCivilizationsWithFreeWorker())
        loseWorkerOrChoose(seat);
}

void EventInProgress::repeatProduction() {
    for (const int seat : getPlayingSeats()) {
        Civilization& civilization = at(seat);
        // The old values are kept because only the net change is shown. With 3 food, 4 produced
        // and 2 eaten, the result is 2.
        const int resources = civilization.getResources();
        const int food = civilization.getFood();
        const int culture = civilization.getStats().getCulture();
        // The harvest comes before consumption, so that it can feed the people, and the new
        // resources are in store when corruption is paid.
        civilization.produceFood();
        civilization.payConsumption();
        civilization.addResources(civilization.getResourceProductionWithoutPacts());
        civilization.payCorruption();
        record(seat, Result::RESULT_RESOURCE, civilization.getResources() - resources);
        record(seat, Result::RESULT_FOOD, civilization.getFood() - food);
        // A drop from 10 to 6 is recorded as 4. If the culture did not change, there is no entry
        // at all.
        if (const int lostToHunger = culture - civilization.getStats().getCulture())
            record(seat, Result::RESULT_CULTURE, lostToHunger);
    }
}

void EventInProgress::emigrate() {
    std::vector<int> debtors;
    for (const int seat : brain.getPlayingCivilizations()) {
        // Half of the discontent workers leave, rounded up: 1 of 1, 2 of 3, 2 of 4.
        const int people = (at(seat).getDiscontentWorkers() + 1) / 2;
        // Free workers go at once. Seats that owe more people than that are gathered, and asked
        // together after the loop.
        if (!Brain::takePeople(action, seat, at(seat), people))
            debtors.push_back(seat);
    }
    choose(debtors);
}

void EventInProgress::ageWonders() {
    std::vector<int> undecided;
    for (const int seat : brain.getPlayingCivilizations()) {
        Civilization& civilization = at(seat);
        // With several wonders the player decides which one ages. Below this point there is at
        // most one, so getAnyWonder leaves no doubt about which it is.
        if (civilization.getWondersCount(LAST_AGING_ERA, true) > 1) {
            undecided.push_back(seat);
            continue;
        }
        CivTechCard* wonder = civilization.getAnyWonder(LAST_AGING_ERA, true);
        // A 0 tells that there was no wonder to lose.
        record(seat, Result::RESULT_DEFAULT, wonder ? wonder->getCard()->getId() : 0);
        if (!wonder)
            continue;
        wonder->setObsolete(true);
        brain.obsoleteWonder(&civilization, wonder->getCard()->getCardId());
    }
    choose(undecided);
}

// Reached by every event that neither table names. The points depend on the impact card, and a
// score of 0 is recorded too.
void EventInProgress::scoreImpact() {
    for (const int seat : getPlayingSeats()) {
        const int culture = at(seat).getPointsFromImpact(action.getCard()->getCardId());
        at(seat).getStats().addCulture(culture);
        record(seat, Result::RESULT_DEFAULT, culture);
    }
}

} // namespace

void Brain::applyEvent(PendingAction& action, Civilization* player) {
    EventInProgress(*this, action, player).apply();
    // Runs after the effect has reached all seats, and also when the event still waits for a
    // choice.
    recountAll();
}

} // namespace zelvane::civ
