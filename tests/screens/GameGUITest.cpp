/*
 * Checks the controls around the board by working on a real match model and reading what appears
 * on the screen. Apart from the test of the counting label, each test calls start(), which builds
 * the match, a recording table, the board and the GUI in that order. A test then changes the
 * civilization directly, calls refresh() and lets time pass before it reads texts, colors or
 * positions. Taps are checked through the requests that the table writes down in its asked list,
 * which is emptied between steps where a test needs them apart. Callbacks made with note() land in
 * events, which shows when a refresh counts as finished.
 */
#include "view/hud/GameGUI.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/hand/HandSprite.h"
#include "view/hud/ActionMarkers.h"
#include "view/hud/CorruptionCoins.h"
#include "view/hud/PoppingLabel.h"
#include "view/map/Board.h"
#include "view/NodeNames.h"

#include <map>
#include <optional>
#include <ranges>

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace zelvane::civ {
namespace {

class GameGUITest : public Stage {
protected:
    // Can be called again within one test. The old nodes go first, because emplace destroys the
    // match and the table that they were built on.
    void start(int seats = 2, int missionId = NO_MISSION, int computers = 0) {
        screen->removeAllChildren();
        match.emplace(seats, 1, missionId, computers);
        table.emplace(dialogs);
        Board* board = Board::create(*table, *table);
        screen->addChild(board);
        gui = GameGUI::create(*screen, *table, *table, *table, *board);
    }
    // Four seconds outlast the blinking of a changed figure, which is still there after one
    // second, so only lasting texts remain to be read.
    void refreshAndWait() {
        gui->refresh();
        pass(4);
    }

    Civilization& city(int seat = 0) const { return *match->civilization(seat); }
    // Stat ids begin at 1 and the array at 0, so id 1 reads the first name. An id of 0 would reach
    // before the array.
    static const char* ring(int statId) { return NodeName::STAT_RINGS[statId - 1]; }
    std::vector<std::string> read(const char* name) const { return getTexts(find(name)); }
    // The civil row is the first one found and the military row the last, so this relies on the
    // order in which the two were added.
    int countCivilMarkers() const { return findAll<ActionMarkers>().front()->getChildrenCount(); }
    static std::string opened(Panel panel) { return RecordingTable::describe(panel); }
    // The cast is not checked at run time, so cardId must belong to a pact. Only the civilization
    // of the seat "from" is given the pact here.
    void signPact(int cardId, int from, int to) {
        city(from).addPact(static_cast<PactCard*>(TestMatch::card(cardId)), from, true, &city(to), to);
    }

    // Optional, so that start() can replace the match and the table while the fixture lives on.
    std::optional<TestMatch> match;
    std::optional<RecordingTable> table;
    GameGUI* gui = nullptr;
};

// No time passes between start() and the checks, so the first state has to be in place without any
// movement.
TEST_F(GameGUITest, ANewMatchStandsAtOnce) {
    start();
    for (const char* text : {"Era A", "4000 BC", "MAIN_PHASE", "NO_TACTIC"})
        EXPECT_TRUE(sees(text)) << text;
    const std::pair<int, float> columns[] = {
        {Stat::CULTURE, 130}, {Stat::SCIENCE, 200},    {Stat::RESOURCE, 270}, {Stat::FOOD, 340},
        {Stat::ATTACK, 610},  {Stat::NAVIGATION, 680}, {Stat::HAPPY, 750}};
    for (const auto& [statId, x] : columns)
        EXPECT_EQ(getMiddle(*find(ring(statId))), (engine::Point{x, 454}));
    EXPECT_THAT(read(ring(Stat::FOOD)), ElementsAre("+2", "0"));
    EXPECT_THAT(read(ring(Stat::ATTACK)), ElementsAre("1"));
    EXPECT_NEAR(getMiddle(*find(NodeName::ADD_WORKER)).x, 512, 0.1);
    EXPECT_THAT(read(NodeName::ADD_WORKER), ElementsAre("2 @"));
}

// The ring shows the net change: a new match has +2, and one eaten leaves +1. Producing afterwards
// confirms the forecast with a real stock of 1.
TEST_F(GameGUITest, TheFoodRingTellsWhatIsLeftAfterEating) {
    start();
    while (city().getConsumption() == 0)
        city().addFreeWorker();
    refreshAndWait();
    // Copied before production, which changes the very stock that the forecast is compared with.
    const std::vector<std::string> figures = read(ring(Stat::FOOD));
    city().doProduction();
    ASSERT_EQ(city().getFood(), 1);
    EXPECT_THAT(figures, ElementsAre("+1", "0"));
}

// Each name is paired with the first mission that shows it, and it must stay from then on. The
// leader, for example, is missing in mission 1 and seen from mission 2 to the last.
TEST_F(GameGUITest, MissionsBringInOneThingAfterTheOther) {
    const std::pair<const char*, int> firstMissions[] = {
        {ring(Stat::FOOD), 1},          {ring(Stat::SCIENCE), 2},    {NodeName::LEADER, 2},
        {NodeName::CARD_ROW_BUTTON, 2}, {ring(Stat::HAPPY), 3},      {NodeName::POPULATION_BUTTON, 3},
        {NodeName::STORAGE_BUTTON, 4},  {NodeName::GOVERNMENT, 5},   {ring(Stat::ATTACK), 5},
        {NodeName::CITY_BUTTON, 6},     {ring(Stat::NAVIGATION), 6}, {NodeName::TACTIC, 7},
        {NodeName::JOURNAL_BUTTON, 8}};
    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission) {
        start(4, mission);
        for (const auto& [name, first] : firstMissions)
            EXPECT_EQ(sees(name), mission >= first) << name << " in mission " << mission;
    }
}

TEST_F(GameGUITest, TapsLeadWhereTheyShould) {
    start();
    const std::pair<const char*, std::string> taps[] = {
        {NodeName::JOURNAL_BUTTON, opened(Panel::Journal)},
        {NodeName::CITY_BUTTON, opened(Panel::City)},
        {NodeName::STORAGE_BUTTON, opened(Panel::Storage)},
        {NodeName::POPULATION_BUTTON, opened(Panel::Population)},
        {NodeName::CARD_ROW_BUTTON, opened(Panel::CardRow)},
        {NodeName::PORTRAIT, "show city 1"},
        {NodeName::GOVERNMENT, "open card 74"},
        {NodeName::SANDGLASS, "end phase"},
        {ring(Stat::SCIENCE), "show sources 5"}};
    for (const auto& [name, request] : taps) {
        tap(name);
        // The exchange empties the list, so each tap is compared with its own request only.
        EXPECT_THAT(std::exchange(table->asked, {}), ElementsAre(request));
    }
    // A new match has neither leader nor tactic, and the phase may not be ended now, so these
    // three taps must ask for nothing.
    table->mayEndPhase = false;
    for (const char* name : {NodeName::LEADER, NodeName::TACTIC, NodeName::SANDGLASS})
        tap(name);
    EXPECT_THAT(table->asked, IsEmpty());
}

TEST_F(GameGUITest, ALeftButtonThatALessonRaisedClosesTheHandFirst) {
    start();
    gui->getHand()->show(HandSide::Civil);
    pass(1);
    EXPECT_FALSE(sees(NodeName::CITY_BUTTON));
    // Lifts the button above the open hand, so that the tap reaches it. The request is held back
    // until the hand has closed, which also brings the city button back.
    find(NodeName::STORAGE_BUTTON)->setGlobalOrder(1);
    tap(NodeName::STORAGE_BUTTON);
    EXPECT_THAT(table->asked, IsEmpty());
    pass(1);
    EXPECT_THAT(table->asked, ElementsAre(opened(Panel::Storage)));
    EXPECT_TRUE(sees(NodeName::CITY_BUTTON));
}

// The second tap comes without a refresh, so the phase has to be looked up at the moment of the
// tap.
TEST_F(GameGUITest, ABareCityOpensWithItsColoniesInThePoliticalPhase) {
    start();
    city().addColonyCard(TestMatch::card(Card::ID_STRATEGIC_TERRITORY), false);
    tap(NodeName::CITY_BUTTON);
    (*match)->setPhase(Match::POLITICAL_PHASE);
    tap(NodeName::CITY_BUTTON);
    EXPECT_THAT(table->asked, ElementsAre(opened(Panel::City), opened(Panel::Colonies)));
}

// Both taps hit the same portrait, but only the first, made before the computers' turn, leaves a
// request.
TEST_F(GameGUITest, TheCitiesCanBeChosenUnlessAComputerMoves) {
    start(3, NO_MISSION, 2);
    tap(NodeName::PORTRAIT);
    (*match)->takeMainPhase({});
    tap(NodeName::PORTRAIT);
    EXPECT_THAT(table->asked, ElementsAre(opened(Panel::Cities)));
}

TEST_F(GameGUITest, OnePactOpensItsCardAndSeveralThePolitics) {
    start(3);
    EXPECT_FALSE(sees(NodeName::PACT));
    signPact(Card::ID_PEACE_TREATY, 0, 1);
    refreshAndWait();
    tap(NodeName::PACT);
    // Seat 0 is only the partner in this second pact, yet it counts for its button. No refresh
    // follows, so the tap itself must notice that there are now two.
    signPact(Card::ID_MILITARY_PACT, 2, 0);
    tap(NodeName::PACT);
    EXPECT_THAT(table->asked, ElementsAre("open card 230", opened(Panel::Politics)));
    city().cancelAllPacts();
    refreshAndWait();
    EXPECT_FALSE(sees(NodeName::PACT));
}

TEST_F(GameGUITest, ThePlusButtonBuysAWorkerOnlyInTheOwnTurn) {
    start();
    tap(NodeName::ADD_WORKER);
    EXPECT_THAT(std::exchange(table->asked, {}), ElementsAre("add worker", "refresh"));

    // None of these three taps may buy a worker. They leave just two requests, and the last one,
    // after the end of the match, opens the result.
    gameClient->setActivePlayerPos(1);
    tap(NodeName::ADD_WORKER);
    gameClient->setActivePlayerPos(0);
    city().getStatsCounted().setPopulation(0);
    tap(NodeName::ADD_WORKER);
    (*match)->endMatch();
    tap(NodeName::ADD_WORKER);
    EXPECT_THAT(table->asked, ElementsAre(opened(Panel::Population), opened(Panel::Result)));
}

// A stock of 2 and a pool of 1 are shown together as 3. The difference from the former 0 blinks as
// +3 and is gone after four seconds, while +2 stays.
TEST_F(GameGUITest, ARingBlinksTheDifferenceAndCountsThePool) {
    start();
    city().addResources(2);
    city().setResourcePool(1);
    gui->refresh();
    pass(1);
    EXPECT_THAT(read(ring(Stat::RESOURCE)), UnorderedElementsAre("3", "+3", "+2"));
    pass(3);
    EXPECT_THAT(read(ring(Stat::RESOURCE)), UnorderedElementsAre("3", "+2"));
}

TEST_F(GameGUITest, ANumberCountsInStepsAndStopsAtItsTarget) {
    PoppingLabel* label = PoppingLabel::add(*screen, {.place = {}, .width = 50});
    label->count(9, 2, -3, note("done"));
    // The empty first entry gives back() something to compare with on the first call, which is why
    // the expected list begins with it too.
    std::vector<std::string> shown{""};
    EXPECT_TRUE(passUntil([&] {
        if (label->getText() != shown.back())
            shown.push_back(label->getText());
        return !events.empty();
    }));
    // From 9 in steps of -3 come 6 and 3; the next step would give 0, past the target, so the
    // count stops at 2.
    EXPECT_THAT(shown, testing::ElementsAre("", "9", "6", "3", "2"));
}

TEST_F(GameGUITest, ChangesInQuickSuccessionEndWithTheLastState) {
    start();
    // The steps come faster than the changes can finish, and they switch the seat, the leader and
    // the tactic back and forth. Only the state of step 3 may remain: science 3, three markers, a
    // leader and a tactic.
    for (const int step : {5, 1, 4, 0, 3}) {
        gameClient->setActivePlayerPos(step == 1 || step == 0);
        city().getStats().setScience(step);
        city().getStats().setFreeCivilActions(step);
        city().setLeader(step == 4 ? nullptr : TestMatch::card(Card::ID_LEADER_CONQUEROR + step));
        city().setTactic(step == 3 ? static_cast<TacticCard*>(TestMatch::card(Card::ID_FIGHTING_BAND))
                                   : nullptr);
        gui->refresh(MapEffect::None, note("shown"));
        pass(0.25f);
    }
    pass(4);
    // A refresh that is overtaken by the next one still calls back, so whoever waits for it is not
    // left hanging.
    EXPECT_EQ(events.size(), 5u);
    EXPECT_THAT(read(ring(Stat::SCIENCE)), ElementsAre("+1", "3"));
    EXPECT_EQ(countCivilMarkers(), 3);
    EXPECT_FALSE(sees("NO_TACTIC"));
    EXPECT_NEAR(getMiddle(*find(NodeName::LEADER)).x, GameGUI::getLeaderPos().x, 0.1);
    EXPECT_NEAR(getMiddle(*find(NodeName::JOURNAL_BUTTON)).x, 42, 0.1);
    EXPECT_NEAR(getMiddle(*find(NodeName::CITY_BUTTON)).y, GameGUI::getButtonPos(Panel::City).y, 0.1);
}

// A refresh for the same seat has called back by 1.2 s. The one that changes the seat calls back
// only between 1.2 s and 1.4 s.
TEST_F(GameGUITest, AnotherSeatCountsAsShownWhenItsButtonsHaveArrived) {
    start();
    gui->refresh(MapEffect::None, note("same seat"));
    gameClient->setActivePlayerPos(1);
    gui->refresh(MapEffect::None, note("other seat"));
    pass(1.2f);
    EXPECT_THAT(events, ElementsAre("same seat"));
    pass(0.2f);
    EXPECT_THAT(events, ElementsAre("same seat", "other seat"));
}

// The place is compared exactly, so the sandglass must return to the very point where it stood,
// not just near it.
TEST_F(GameGUITest, TheSandglassShakesAfterTheLastCivilAction) {
    start();
    const engine::Point rest = getMiddle(*find(NodeName::SANDGLASS));
    const auto hasMoved = [&] { return getMiddle(*find(NodeName::SANDGLASS)) != rest; };
    city().getStats().setFreeCivilActions(0);
    gui->refresh();
    EXPECT_TRUE(passUntil(hasMoved, 2));
    EXPECT_EQ(countCivilMarkers(), 0);
    pass(1);
    EXPECT_FALSE(hasMoved());
}

TEST_F(GameGUITest, FistsMoveTogetherBeforeTheyCoverTheCountOfTheHand) {
    constexpr float radius = 20;
    start();
    // Fills the hand to ten cards, which the label "10/4" depends on; without them the search for
    // it below would find nothing.
    for (int cardId = Card::ID_BREAD_AND_CIRCUSES; city().getCivilHand()->getSize() < 10; ++cardId)
        city().getCivilHand()->addCard(TestMatch::card(cardId));
    for (const int actions : {9, 11, 14, 3}) {
        SCOPED_TRACE(actions);
        // The second change comes before the first one is done.
        for (const int soFar : {actions - 1, actions}) {
            city().getStats().setFreeCivilActions(soFar);
            gui->refresh();
            pass(0.1f);
        }
        pass(4);
        std::vector<float> places;
        for (const auto& fist : findAll<ActionMarkers>().front()->getChildren())
            places.push_back(getMiddle(*fist).x);
        ASSERT_EQ(int(places.size()), actions);
        // Equal gaps at both ends of the row show that the fists moved together evenly. The last
        // one, with its radius added, must end left of the label.
        EXPECT_NEAR(places[1] - places[0], places[actions - 1] - places[actions - 2], 0.01);
        EXPECT_LT(places.back() + radius, find("10/4")->convertToWorldSpace({}).x);
    }
}

TEST_F(GameGUITest, AnActionForUnitsOnlyIsTheLastFist) {
    constexpr float step = 15;
    constexpr engine::Color any = engine::Color::White, forUnits = Palette::FOR_UNITS;
    start();
    struct Case {
        const char* move;
        int actions;
        int actionsForUnits;
        std::vector<engine::Color> fists;
    };
    // The cases run in one match, so the row grows and shrinks between them. Usually the fists are
    // the sum, as 2 and 1 give three; a negative count for units takes none away.
    for (const Case& each : {
             Case{"Patriotism", 2, 1, {any, any, forUnits}},
             {"a tactic", 1, 1, {any, forUnits}},
             {"a leader", 2, 1, {any, any, forUnits}},
             {"a unit", 2, 0, {any, any}},
             {"a damaged match", 1, -1, {any}},
         }) {
        SCOPED_TRACE(each.move);
        city().getStats().setFreeMilitaryActions(each.actions);
        city().getStats().setPatriotismMilitaryActions(each.actionsForUnits);
        refreshAndWait();
        // From the right, where the row begins.
        std::map<float, engine::Color, std::greater<>> fists;
        for (const auto& fist : findAll<ActionMarkers>().back()->getChildren())
            fists[getMiddle(*fist).x] = fist->getColor();
        const auto colors = std::views::values(fists);
        EXPECT_EQ(std::vector(colors.begin(), colors.end()), each.fists);
        // Neighbors are 15 apart, so three fists span 30 and a single one spans 0.
        EXPECT_NEAR(fists.begin()->first - fists.rbegin()->first, step * float(each.fists.size() - 1), 0.01);
    }
}

TEST_F(GameGUITest, CoinsAndTheLossFollowTheComingCorruption) {
    start();
    using Texts = std::vector<std::string>;
    // Resources, coins and the shown loss: 14 bring three coins and a loss of 6, 6 bring one coin
    // and a loss of 2, and 0 leaves the section empty.
    const std::tuple<int, std::size_t, Texts> cases[] = {{14, 3, {"-6*"}}, {6, 1, {"-2*"}}, {0, 0, {}}};
    for (const auto& [resources, coins, loss] : cases) {
        city().removeResources(city().getResources());
        city().addResources(resources);
        refreshAndWait();
        const CorruptionCoins* section = findAll<CorruptionCoins>().front();
        EXPECT_EQ(findAll<engine::Sprite>(section).size(), coins);
        EXPECT_THAT(getTexts(section), testing::ElementsAreArray(loss));
        // With no coins the loop does not run, so the label that is missing in that case is never
        // asked for.
        for (const auto* coin : findAll<engine::Sprite>(section))
            EXPECT_LT(coin->getBoundingBox().getMaxX(),
                      findAll<engine::Label>(section).at(0)->getBoundingBox().x);
    }
}

TEST_F(GameGUITest, HungerAndRevoltAreAnnouncedOnceInTheMainPhase) {
    start();
    city().getStats().setFreeWorkers(0);
    city().getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(14);
    city().getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(0);
    // The workers were set directly, so the stats must be counted anew before hunger and revolt
    // can follow from them.
    city().recountStats();
    (*match)->setPhase(Match::POLITICAL_PHASE);
    refreshAndWait();
    EXPECT_THAT(table->asked, IsEmpty());

    (*match)->setPhase(Match::MAIN_PHASE);
    // Three refreshes in a turn give each warning once, revolt before hunger. Forgetting them lets
    // the next round announce both again.
    for (int turn = 0; turn < 2; ++turn) {
        gui->refresh();
        refreshAndWait();
        refreshAndWait();
        EXPECT_THAT(std::exchange(table->asked, {}),
                    ElementsAre(opened(Panel::Revolt), opened(Panel::Hunger)));
        gui->forgetWarnings();
    }
}

} // namespace
} // namespace zelvane::civ
