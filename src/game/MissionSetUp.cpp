/*
 * Looks up the mission of the current match in a constant table of positions and changes the
 * freshly made match until it fits the entry found. Round, turn and journal year are set first,
 * then seat 0 gets the student's start and seat 1 the rival's, and a list of present events, if
 * there is one, replaces that of the world. For a civilization, one free worker comes or goes,
 * then cards are laid out and dealt, and the figures follow at the end. Cards are looked up in the
 * global game client by card id and copy number, so the match must already have its cards.
 */
#include "game/MissionSetUp.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/World.h"

#include <algorithm>
#include <map>

namespace zelvane::civ {

namespace {

// A card id with an amount whose meaning depends on the kind of card. Zero is allowed: Knights
// with 0 give the student of the neighbours mission the technology without a unit.
struct Staffed {
    int cardId;
    /// Workers, units or finished stages.
    int count;
};

/// How a civilization differs from a new one. Numbers are added to what it has; cards are card ids.
struct Start {
    int resources = 0;
    int food = 0;
    int science = 0;
    int culture = 0;
    // May be negative: -1 takes one free civil action away from what the civilization has.
    int civilActions = 0;
    /// This one is not added: it is all that is left of them.
    int militaryActions = 0;
    // Only the sign is read: a positive number adds one worker, a negative one sacrifices one, and
    // 0 changes nothing.
    int freeWorkers = 0;
    // For leader, government and tactic, 0 means that the civilization keeps what it has.
    int leader = 0;
    int government = 0;
    int tactic = 0;
    std::vector<int> forgotten{};
    /// Technologies that it has or gets with this, and wonders.
    std::vector<Staffed> built{};
    /// Units that become free workers.
    std::vector<int> disbanded{};
    std::vector<int> civics{};
    std::vector<int> colonies{};
    // An id that is listed several times stands for several copies of the card, which go to the
    // civil or the military hand by their deck.
    std::vector<int> hand{};
};

struct Position {
    Mission mission;
    int round = 1;
    int turn = 0;
    int year = Journal::FIRST_YEAR;
    Start student;
    // Left out, it adds nothing, but the military actions of the rival are still set to 0.
    Start rival{};
    std::vector<int> presentEvents{};
};

// Some of these cards also lie in a deck or belong to both sides. The lessons count on that.
// clang-format off
const Position POSITIONS[] = {
    {.mission = MISSION_FIRST_STEPS,
     .student = {.resources = 4, .food = 3, .civilActions = 2,
                 .forgotten = {Card::ID_PHILOSOPHY, Card::ID_WARRIOR, Card::ID_RELIGION}}},

    {.mission = MISSION_LEADERS_AND_CARDS,
     .student = {.resources = 3, .science = 1, .civilActions = 4, .militaryActions = 2, .freeWorkers = 1,
                 .forgotten = {Card::ID_WARRIOR, Card::ID_RELIGION}}},

    {.mission = MISSION_HAPPINESS,
     .student = {.food = 1, .civilActions = -1, .militaryActions = 2, .freeWorkers = -1,
                 .leader = Card::ID_LEADER_SCULPTOR,
                 .forgotten = {Card::ID_WARRIOR},
                 .built = {{Card::ID_BRONZE, 2}}}},

    {.mission = MISSION_WONDERS,
     .student = {.resources = 2, .food = 2, .science = 5, .civilActions = 1, .militaryActions = 2,
                 .freeWorkers = -1,
                 .leader = Card::ID_LEADER_STEWARD,
                 .forgotten = {Card::ID_WARRIOR},
                 .built = {{Card::ID_BRONZE, 2}, {Card::ID_AGRICULTURE, 1}, {Card::ID_RELIGION, 1}},
                 .hand = {Card::ID_IRON, Card::ID_ENGINEERING_GENIUS}}},

    {.mission = MISSION_GOVERNMENTS,
     .student = {.resources = 3, .science = 5, .civilActions = 4, .militaryActions = 2, .freeWorkers = -1,
                 .leader = Card::ID_LEADER_PLAYWRIGHT, .government = Card::ID_MONARCHY,
                 .disbanded = {Card::ID_WARRIOR},
                 .hand = {Card::ID_REPUBLIC}}},

    {.mission = MISSION_EVENTS, .turn = 2,
     .student = {.science = 3, .civilActions = -1, .militaryActions = 2, .freeWorkers = -1,
                 .leader = Card::ID_LEADER_STRATEGIST},
     .rival = {.built = {{Card::ID_WARRIOR, 1}}}},

    {.mission = MISSION_NEIGHBOURS, .turn = 2,
     .student = {.resources = 1, .science = 3, .civilActions = -1, .militaryActions = 2,
                 .leader = Card::ID_LEADER_DEFENDER, .government = Card::ID_THEOCRACY,
                 .built = {{Card::ID_KNIGHTS, 0}}},
     .rival = {.freeWorkers = -1,
               .built = {{Card::ID_WARRIOR, 1}},
               .hand = {Card::ID_DEFENSE_1, Card::ID_DEFENSE_1, Card::ID_DEFENSE_1}}},

    {.mission = MISSION_LAST_TURN, .round = 5, .turn = 10, .year = 2000,
     .student = {.culture = 222, .civilActions = -1, .militaryActions = 1,
                 .leader = Card::ID_LEADER_PACIFIST, .government = Card::ID_COMMUNISM,
                 .tactic = Card::ID_MEDIEVAL_ARMY,
                 .built = {{Card::ID_OIL, 3}, {Card::ID_SELECTIVE_BREEDING, 1}, {Card::ID_OPERA, 3},
                           {Card::ID_JOURNALISM, 3}, {Card::ID_THEOLOGY, 1}, {Card::ID_COMPUTERS, 1},
                           {Card::ID_CAVALRYMEN, 1}, {Card::ID_HOLLYWOOD, 1}},
                 .civics = {Card::ID_MILITARY_THEORY},
                 .colonies = {Card::ID_INHABITED_TERRITORY_2, Card::ID_HISTORIC_TERRITORY_2},
                 .hand = {Card::ID_EFFICIENT_UPGRADE_3}},
     .rival = {.resources = 15, .food = 5, .culture = 274, .civilActions = 7,
               .government = Card::ID_DEMOCRACY,
               .built = {{Card::ID_WARRIOR, 1}, {Card::ID_COAL, 2}, {Card::ID_MECHANIZED_AGRICULTURE, 1},
                         {Card::ID_OPERA, 3}, {Card::ID_PRINTING_PRESS, 2}, {Card::ID_THEOLOGY, 2},
                         {Card::ID_TEAM_SPORTS, 2}, {Card::ID_SCIENTIFIC_METHOD, 2}, {Card::ID_ROCKETS, 1},
                         {Card::ID_FAST_FOOD_CHAINS, 1}},
               .civics = {Card::ID_SATELLITES}},
     .presentEvents = {Card::ID_IMPACT_OF_AGRICULTURE, Card::ID_IMPACT_OF_COLONIES,
                       Card::ID_IMPACT_OF_ARCHITECTURE, Card::ID_IMPACT_OF_POPULATION}},
};
// clang-format on

Card* getCard(int cardId, int copy = 1) {
    // The callers use the result without a check, so the table may only name cards, and as many
    // copies of them, as the match has.
    return gameClient->getCardByCardIdDeckNr(cardId, copy);
}

// Adds to what is there instead of replacing it. A wonder gets `count` finished stages, a
// technology that is new to the civilization arrives with `count` workers or units, and one that
// it has gets `count` more. With a count of 2, a known technology that has 1 worker ends with 3.
void build(Civilization& civilization, Card* card, int count) {
    // Wonders have to leave here, because what follows treats the card as a technology and finally
    // casts it to `TechCard`.
    if (card->getKind() == Card::KIND_WONDER)
        return civilization.addWonderCard(card, count);
    const bool isUnit = card->getKind() == Card::KIND_MILITARY;
    if (!civilization.hasCard(card))
        return isUnit ? civilization.addMilitaryTechCard(card, count)
                      : civilization.addBuildingTechCard(card, count);
    const auto* technology = static_cast<TechCard*>(card);
    for (int added = 0; added < count; ++added)
        isUnit ? civilization.addUnit(technology) : civilization.addBuilding(technology);
}

// Forgotten technologies go before the built ones are added, and units are disbanded only after
// that, so the disbanding sees the units that `build` has just added.
void layOutCards(Civilization& civilization, const Start& start) {
    if (start.leader)
        civilization.createLeader(getCard(start.leader));
    if (start.government)
        civilization.setGovernment(getCard(start.government));
    if (start.tactic)
        civilization.setTactic(static_cast<TacticCard*>(getCard(start.tactic)));
    // The list doesn't say whether an id is a building or a military technology, so both removals
    // are tried for it.
    for (const int cardId : start.forgotten) {
        civilization.destroyBuildingTech(cardId);
        civilization.destroyMilitaryTech(cardId);
    }
    for (const auto& [cardId, count] : start.built)
        build(civilization, getCard(cardId), count);
    // The table holds card ids, but `destroyUnit` takes the id of a single card in this match,
    // hence the detour through the card. An id removes one unit for each time it is listed.
    for (const int cardId : start.disbanded)
        civilization.destroyUnit(getCard(cardId)->getId());
    for (const int cardId : start.civics)
        civilization.addCivicTechCard(getCard(cardId));
    for (const int cardId : start.colonies)
        civilization.addColonyCard(getCard(cardId), false);
}

// Counts how often an id has come up so that a repeated one yields the next copy. Three times
// `ID_DEFENSE_1` asks for copies 1, 2 and 3; without the count the same card would be added three
// times.
void deal(Civilization& civilization, const std::vector<int>& cardIds) {
    std::map<int, int> copies;
    for (const int cardId : cardIds) {
        Card* card = getCard(cardId, ++copies[cardId]);
        const bool isMilitary = card->getDeckType() == Card::DECK_MILITARY;
        (isMilitary ? civilization.getMilitaryHand() : civilization.getCivilHand())->addCard(card);
    }
}

// The figures follow the cards, so the table's numbers come on top of whatever laying out the
// cards has done to resources, food and actions.
void prepare(Civilization& civilization, const Start& start) {
    if (start.freeWorkers > 0)
        civilization.addFreeWorker();
    else if (start.freeWorkers < 0)
        civilization.sacrificeFreeWorker();
    layOutCards(civilization, start);
    deal(civilization, start.hand);
    civilization.addResources(start.resources);
    civilization.addFood(start.food);
    Stats& stats = civilization.getStats();
    stats.addScience(start.science);
    stats.addCulture(start.culture);
    stats.addFreeCivilActions(start.civilActions);
    // Set rather than added, and after everything else, so that exactly this number is left.
    stats.setFreeMilitaryActions(start.militaryActions);
}

} // namespace

void prepareMissionCivilization() {
    Match& match = *gameClient->getMatch();
    const Position* position = std::ranges::find(POSITIONS, match.getMissionId(), &Position::mission);
    // A mission id without an entry, such as that of a free match, ends here before anything has
    // been changed.
    if (position == std::end(POSITIONS))
        return;
    match.setRoundNumber(position->round);
    match.setTurnNumber(position->turn);
    match.getJournal()->beginIn(position->year);
    // The student sits at seat 0 and the rival at seat 1, so a match with an entry in the table
    // needs both seats.
    prepare(*gameClient->getCivilization(0), position->student);
    prepare(*gameClient->getCivilization(1), position->rival);
    // Without a list the world keeps the present events that it has. The last turn mission is the
    // one that brings its own.
    if (position->presentEvents.empty())
        return;
    World::Pile events;
    for (const int cardId : position->presentEvents)
        events.push_back(getCard(cardId));
    match.getWorld()->setPresentEvents(events);
}

} // namespace zelvane::civ
