// Moves on the real match screen, with every question answered by touch.
#include "scene/match/MatchMoves.h"

#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/move/ChoiceGrid.h"
#include "dialogs/move/Grids.h"
#include "dialogs/move/HandDialog.h"
#include "framework/CivButton.h"
#include "game/world/Track.h"
#include "scene/match/Table.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/hud/GameGUI.h"

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

// A test calls startIn first, since moves is null until then. It begins a move through moves,
// touches the answers, and checks the city as well as results, where done has noted whether the
// move was carried out.
class MatchMovesTest : public MatchStage {
protected:
    /// The first seat, in the second round, with plenty of everything.
    void startIn(int phase, int seats = 2) {
        std::string text;
        {
            // The prepared match lives in this block and goes over as text, so the screen plays a
            // loaded copy and keeps no pointer into the prepared one.
            const TestMatch prepared(seats);
            prepared.playToPolitics();
            if (phase == Match::MAIN_PHASE)
                prepared->takePoliticalPhase({});
            city.setResources(8);
            city->addFood(2);
            city->getStats().addScience(12);
            text = prepared->saveToString();
        }
        startSaved(text);
        moves = &scene().getMoves();
    }

    void play(int cardId, PlayChoice choice = {}) { moves->play(card(cardId), choice, done); }
    // Time passes before the tap, so that the dialog has opened, and after it, so that it has
    // closed and the next question or the result is there.
    void answer(const std::string& button) {
        pass(2);
        tap(button);
        pass(2);
    }
    void choose(int cardId) { answer(ChoiceGrid::getButtonName(cardId)); }
    void chooseFromHand(int cardId) {
        pass(2);
        const SpriteCard* widget = scene().getTable().getHand().findCard(card(cardId));
        ASSERT_TRUE(widget);
        // The hand may open with a card already selected; the tap is needed where none is.
        if (dynamic_cast<HandDialog&>(*dialogs->getByTag(HandDialog::TAG)).getSelectedCards().empty())
            tap(widget);
        pass(1);
        answer(sees("YES") ? "YES" : "OK");
    }

    // Works on whichever match is current: in startIn the prepared one, afterwards the one on the
    // screen, also when that has been replaced.
    const DevelopedCity city;
    MatchMoves* moves = nullptr;
    std::vector<bool> results;
    // Adds one entry for each report, so the size of results also shows a move that reported twice
    // or not at all.
    const PlayerMoves::Done done = [this](bool carriedOut) { results.push_back(carriedOut); };
};

TEST_F(MatchMovesTest, BuildingAndDestroyingNeedNoQuestionAndARefusalIsTold) {
    startIn(Match::MAIN_PHASE);
    moves->build(city.technology(Card::ID_BRONZE), done);
    EXPECT_EQ(city.getWorkers(Card::ID_BRONZE), 3);
    moves->destroy(city.technology(Card::ID_WARRIOR), done);
    moves->destroy(city.technology(Card::ID_BRONZE), done);
    moves->build(city.technology(Card::ID_WARRIOR), done);
    // Bronze went from 2 to 3 and back to 2, the warriors from 1 to 0 and back to 1.
    EXPECT_EQ(city.getWorkers(Card::ID_BRONZE), 2);
    EXPECT_EQ(city.getWorkers(Card::ID_WARRIOR), 1);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);

    moves->upgrade(city.technology(Card::ID_BRONZE), done);
    EXPECT_TRUE(sees("NO_BUILDING_TO_UPGRADE"));
    answer("OK");
    // The destroyed buildings have left a worker free, so the lack of resources is what stops the
    // next build.
    city.setResources(0);
    moves->build(city.technology(Card::ID_BRONZE), done);
    EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
    EXPECT_THAT(results, ElementsAre(true, true, true, true, false, false));
}

TEST_F(MatchMovesTest, ACardOfTheHandPaysOnlyIfThePlayerWantsIt) {
    startIn(Match::MAIN_PHASE);
    city->getStats().addToStat({Stat::FREE_WORKER, 1}, false);
    city.hold({Card::ID_RICH_LAND});
    moves->build(city.technology(Card::ID_BRONZE), done);
    // NO declines the card and not the building: the full price of 2 is paid, 8 to 6, and the move
    // still reports true. With the card the price is 1, 6 to 5.
    answer("NO");
    EXPECT_EQ(city->getResources(), 6);
    EXPECT_TRUE(city.holds(Card::ID_RICH_LAND));
    moves->build(city.technology(Card::ID_BRONZE), done);
    chooseFromHand(Card::ID_RICH_LAND);
    EXPECT_EQ(city->getResources(), 5);
    EXPECT_FALSE(city.holds(Card::ID_RICH_LAND));
    EXPECT_THAT(results, ElementsAre(true, true));
}

TEST_F(MatchMovesTest, AnUpgradeAsksForTheEraOnlyIfThereAreSeveral) {
    startIn(Match::MAIN_PHASE);
    city.employ({{Card::ID_IRRIGATION, 0}, {Card::ID_RIFLEMAN, 0}, {Card::ID_SWORDSMEN, 0}});
    moves->upgrade(city.technology(Card::ID_AGRICULTURE), done);
    EXPECT_EQ(city.getWorkers(Card::ID_IRRIGATION), 1);
    // Swordsmen and riflemen are both newer than the warriors, so this upgrade asks; from the
    // swordsmen the riflemen alone remain.
    moves->upgrade(city.technology(Card::ID_WARRIOR), done);
    choose(Card::ID_SWORDSMEN);
    EXPECT_EQ(city.getWorkers(Card::ID_SWORDSMEN), 1);
    moves->upgrade(city.technology(Card::ID_SWORDSMEN), done);
    EXPECT_EQ(city.getWorkers(Card::ID_RIFLEMAN), 1) << "nobody goes back to an older one";
    EXPECT_THAT(results, ElementsAre(true, true, true));
}

TEST_F(MatchMovesTest, TheErasOfAnUpgradeArePricedWithTheCardThatWillPay) {
    startIn(Match::MAIN_PHASE);
    city.employ({{Card::ID_IRON, 0}, {Card::ID_COAL, 0}});
    city.hold({Card::ID_EFFICIENT_UPGRADE_2});
    // Exactly the price of coal with the card: the grid shows 3, the button is enabled, and after
    // the payment 0 is left.
    city.setResources(3);
    moves->upgrade(city.technology(Card::ID_BRONZE), done);
    EXPECT_TRUE(sees("3 *"));
    EXPECT_TRUE(static_cast<CivButton*>(find(ChoiceGrid::getButtonName(Card::ID_COAL)))->getIsEnabled());
    choose(Card::ID_COAL);
    chooseFromHand(Card::ID_EFFICIENT_UPGRADE_2);
    EXPECT_EQ(city.getWorkers(Card::ID_COAL), 1);
    EXPECT_EQ(city->getResources(), 0);
}

TEST_F(MatchMovesTest, ActionCardsLeadThroughTheGrids) {
    startIn(Match::MAIN_PHASE);
    // Developed against the order of the eras.
    city.employ({{Card::ID_COAL, 0}, {Card::ID_IRON, 1}});
    city.hold({Card::ID_EFFICIENT_UPGRADE, Card::ID_IDEAL_BUILDING_SITE});
    play(Card::ID_EFFICIENT_UPGRADE);
    // The first grid asks for the kind of building, and its button bears the newest card of that
    // kind, which is coal although iron was developed last. Then come the building to upgrade,
    // iron, and the goal, coal.
    choose(Card::ID_COAL);
    choose(Card::ID_IRON);
    choose(Card::ID_COAL);
    EXPECT_EQ(city.getWorkers(Card::ID_IRON), 0);
    EXPECT_EQ(city.getWorkers(Card::ID_COAL), 1);
    // With the card the step from iron to coal costs 1, 8 to 7. The building below then costs 2, 7
    // to 5.
    EXPECT_EQ(city->getResources(), 7);

    play(Card::ID_IDEAL_BUILDING_SITE);
    choose(Card::ID_RELIGION);
    choose(Card::ID_RELIGION);
    EXPECT_EQ(city.getWorkers(Card::ID_RELIGION), 1);
    EXPECT_EQ(city->getResources(), 5);
    EXPECT_THAT(results, ElementsAre(true, true));
}

TEST_F(MatchMovesTest, ABreakthroughWarnsBeforeItReplacesACivic) {
    startIn(Match::MAIN_PHASE);
    city->addCard(card(Card::ID_CODE_OF_LAWS));
    city.hold({Card::ID_BREAKTHROUGH, Card::ID_JUSTICE_SYSTEM});
    // The refusal comes first, because it must leave both cards in the hand and the old civic in
    // place for the second round to start from.
    for (const bool replaces : {false, true}) {
        play(Card::ID_BREAKTHROUGH);
        chooseFromHand(Card::ID_JUSTICE_SYSTEM);
        ASSERT_TRUE(isOpen(CardConfirmDialog::CIVIC_TAG));
        answer(replaces ? "YES" : "NO");
        EXPECT_EQ(city->getCivicTechs().at(0)->getCardId() == Card::ID_JUSTICE_SYSTEM, replaces);
        EXPECT_NE(city.holds(Card::ID_BREAKTHROUGH), replaces);
    }
    EXPECT_THAT(results, ElementsAre(false, true));
}

TEST_F(MatchMovesTest, ARevolutionIsOfferedNoBreakthrough) {
    startIn(Match::MAIN_PHASE);
    city.hold({Card::ID_BREAKTHROUGH, Card::ID_MONARCHY});
    // No touch follows, so the move has to be carried out at once although a breakthrough is in
    // the hand. The revolution uses up the free civil actions.
    play(Card::ID_MONARCHY, {.revolution = true});
    EXPECT_THAT(results, ElementsAre(true));
    EXPECT_EQ(city->getGovernment(), card(Card::ID_MONARCHY));
    EXPECT_EQ(city->getStats().getFreeCivilActions(), 0);
}

TEST_F(MatchMovesTest, SeveralStagesAreBuiltWithoutTheCardAfterAWarning) {
    startIn(Match::MAIN_PHASE);
    city->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    city.hold({Card::ID_ENGINEERING_GENIUS});
    // The card does not pay for two stages at once; YES accepts that, and the card stays in the
    // hand.
    moves->buildStages(2, done);
    answer("YES");
    EXPECT_EQ(city->getWonderUnderConstruction()->getStagesCompleted(), 2);
    EXPECT_TRUE(city.holds(Card::ID_ENGINEERING_GENIUS));
    EXPECT_THAT(results, ElementsAre(true));
}

TEST_F(MatchMovesTest, AWorkerIsConfirmedAndThenPaidWithTheChosenCard) {
    startIn(Match::MAIN_PHASE);
    city.hold({Card::ID_FRUGALITY});
    const int food = city->getFood();
    moves->addWorker(done);
    answer("OK");
    // The second of two questions: the OK above confirmed the worker, this picks the card that
    // helps to pay. Together they cost 1 food.
    chooseFromHand(Card::ID_FRUGALITY);
    EXPECT_EQ(city->getStats().getFreeWorkers(), 2);
    EXPECT_EQ(city->getFood(), food - 1);
    EXPECT_THAT(results, ElementsAre(true));
}

// Each row is tried at its exact limit and one below it. At the limit a question opens and is
// backed out of; below it the alert appears at once. The limit already counts the best card held:
// building iron begins at 3 resources and is refused at 2.
TEST_F(MatchMovesTest, WhoCannotPayWithTheBestCardIsToldSoAndAskedNothing) {
    startIn(Match::MAIN_PHASE);
    city.employ({{Card::ID_IRON, 0}, {Card::ID_COAL, 0}, {Card::ID_SELECTIVE_BREEDING, 0}});
    city.employ({{Card::ID_SWORDSMEN, 0}, {Card::ID_RIFLEMAN, 0}});
    city->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    city->addCard(card(Card::ID_CODE_OF_LAWS));
    city->setLeader(card(Card::ID_LEADER_MARSHAL));
    city.hold({Card::ID_RICH_LAND, Card::ID_RICH_LAND_1, Card::ID_IDEAL_BUILDING_SITE_1,
               Card::ID_IDEAL_BUILDING_SITE, Card::ID_EFFICIENT_UPGRADE, Card::ID_ENGINEERING_GENIUS,
               Card::ID_BREAKTHROUGH});
    constexpr int cheapestPlace = 0;
    // The card on this place is replaced, so that the last row can take a known one for 1 action.
    match().getWorld()->getTrack()->getCardsRef()[cheapestPlace] = card(Card::ID_JUSTICE_SYSTEM);
    const auto resources = [this](int amount) { city.setResources(amount); };
    const auto science = [this](int amount) { city->getStats().setScience(amount); };
    const auto actions = [this](int amount) { city->getStats().setFreeCivilActions(amount); };
    const struct {
        std::function<void()> begin;
        std::function<void(int)> have;
        int enough;
    } cases[] = {
        {[&] { moves->build(city.technology(Card::ID_IRON), done); }, resources, 3},
        {[&] { moves->build(city.technology(Card::ID_RELIGION), done); }, resources, 1},
        {[&] { moves->upgrade(city.technology(Card::ID_AGRICULTURE), done); }, resources, 2},
        {[&] { moves->upgrade(city.technology(Card::ID_BRONZE), done); }, resources, 1},
        {[&] { moves->upgrade(city.technology(Card::ID_WARRIOR), done); }, resources, 1},
        {[&] { moves->buildStages(1, done); }, resources, 1},
        {[&] { moves->useMarshal(done); }, resources, 1},
        {[&] { play(Card::ID_ALCHEMY); }, science, 4},
        {[&] { play(Card::ID_MONARCHY); }, science, 9},
        {[&] { play(Card::ID_MONARCHY); }, actions, 1},
        {[&] {
             // This throws away the cards that the other rows count on, so the row has to stay the
             // last.
             city->getCivilHand()->setCards({}); // makes room
             moves->take(card(Card::ID_JUSTICE_SYSTEM), done);
         },
         actions, 1},
    };
    for (const auto& each : cases) {
        // The difference of the pointers is the number of the row, which names it when a check
        // fails.
        SCOPED_TRACE(&each - cases);
        const auto& [begin, have, enough] = each;
        results.clear();
        // Plenty of everything again, so that the one figure set by have is the limit. These lines
        // have to come before have, or they would overwrite it.
        city.setResources(8);
        city->getStats().setScience(12);
        city->getStats().setFreeCivilActions(4);
        have(enough);
        begin();
        pass(2);
        EXPECT_FALSE(isOpen(CivAlertDialog::TAG));
        ASSERT_EQ(dialogs->getDialogsCount(), 1);
        pressBack();
        pass(2);
        have(enough - 1);
        begin();
        EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
        EXPECT_THAT(results, ElementsAre(false, false));
        answer("OK");
    }
}

TEST_F(MatchMovesTest, BackingOutOfAnyQuestionIsReportedOnceAndChangesNothing) {
    startIn(Match::MAIN_PHASE);
    city.employ({{Card::ID_IRON, 0}, {Card::ID_COAL, 0}});
    city->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    city.hold({Card::ID_BREAKTHROUGH, Card::ID_ALCHEMY, Card::ID_MONARCHY, Card::ID_RICH_LAND,
               Card::ID_EFFICIENT_UPGRADE, Card::ID_ENGINEERING_GENIUS});
    // The chained ones answer one or two questions first, so that backing out is also tried from
    // the second and third question of a move.
    const std::function<void()> beginnings[] = {
        [&] { play(Card::ID_ALCHEMY); },
        [&] { play(Card::ID_MONARCHY); },
        [&] { play(Card::ID_BREAKTHROUGH); },
        [&] { play(Card::ID_RICH_LAND); },
        [&] { play(Card::ID_RICH_LAND), choose(Card::ID_COAL); },
        [&] { play(Card::ID_EFFICIENT_UPGRADE), choose(Card::ID_COAL); },
        [&] { play(Card::ID_EFFICIENT_UPGRADE), choose(Card::ID_COAL), choose(Card::ID_BRONZE); },
        [&] { moves->upgrade(city.technology(Card::ID_BRONZE), done), choose(Card::ID_IRON); },
        [&] { moves->buildStages(1, done); },
        [&] { moves->buildStages(2, done); },
        [&] { moves->addWorker(done); },
    };
    // Saved once for all rows: each must leave exactly this behind, and the next one starts from
    // it.
    const std::string before = match().saveToString();
    for (const auto& begin : beginnings) {
        SCOPED_TRACE(&begin - beginnings);
        results.clear();
        begin();
        pass(2);
        ASSERT_TRUE(results.empty());
        pressBack();
        pass(2);
        // One press on back ends the whole move, however many questions were already answered, and
        // reports it once.
        EXPECT_THAT(results, ElementsAre(false));
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        EXPECT_EQ(match().saveToString(), before);
    }
}

/// By an undo or an update, while the dialog that has the answer is still closing.
TEST_F(MatchMovesTest, AnAnswerOfAMatchThatHasBeenReplacedIsDropped) {
    startIn(Match::MAIN_PHASE);
    city.employ({{Card::ID_IRON, 0}, {Card::ID_COAL, 0}});
    city->addWonderCard(card(Card::ID_PYRAMIDS), 0);
    city->addCard(card(Card::ID_CODE_OF_LAWS));
    city->setLeader(card(Card::ID_LEADER_MARSHAL));
    city.hold({Card::ID_BREAKTHROUGH, Card::ID_ALCHEMY, Card::ID_RICH_LAND, Card::ID_EFFICIENT_UPGRADE,
               Card::ID_ENGINEERING_GENIUS});
    // After the tap the report is held back while the dialog closes. Both times must fall within
    // that span, which is longer where a card is accepted; the assertion on empty results fails if
    // one is too long.
    constexpr float closing = 0.1f;
    constexpr float closingAfterTheCard = 0.65f;
    // The technologies are looked up inside the functions, when the row is played, because the
    // match is replaced in every row and a pointer taken earlier would lead into a former one.
    const struct {
        std::function<void()> begin;
        std::string lastAnswer;
        float seconds = closing;
    } moments[] = {
        {[&] { play(Card::ID_ALCHEMY); }, "YES", closingAfterTheCard},
        {[&] { play(Card::ID_ALCHEMY); }, "NO"},
        {[&] { play(Card::ID_BREAKTHROUGH); }, "OK", closingAfterTheCard},
        {[&] { play(Card::ID_RICH_LAND); }, ChoiceGrid::getButtonName(Card::ID_COAL)},
        {[&] { play(Card::ID_RICH_LAND), choose(Card::ID_COAL); },
         ChoiceGrid::getButtonName(Card::ID_BRONZE)},
        {[&] { play(Card::ID_EFFICIENT_UPGRADE), choose(Card::ID_COAL), choose(Card::ID_BRONZE); },
         ChoiceGrid::getButtonName(Card::ID_IRON)},
        {[&] { moves->upgrade(city.technology(Card::ID_BRONZE), done); },
         ChoiceGrid::getButtonName(Card::ID_IRON)},
        {[&] { moves->useMarshal(done); }, ChoiceGrid::getButtonName(Card::ID_WARRIOR)},
        {[&] { moves->buildStages(2, done); }, "YES"},
        {[&] { moves->addWorker(done); }, "OK"},
    };
    const std::string before = match().saveToString();
    for (const auto& [begin, lastAnswer, seconds] : moments) {
        SCOPED_TRACE(lastAnswer);
        results.clear();
        begin();
        pass(2);
        tap(lastAnswer);
        pass(seconds);
        ASSERT_TRUE(results.empty());
        // Loads an equal match as a new object. The pending move has to end with a single false
        // and must not touch the new match.
        scene().replaceMatch([&] { gameClient->setMatch(Match::create(before)); });
        pass(2);
        EXPECT_THAT(results, ElementsAre(false));
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        EXPECT_TRUE(match().saveToString() == before);
    }
}

TEST_F(MatchMovesTest, TheExplorersColonyEndsThePhaseWithoutAnEvent) {
    startIn(Match::POLITICAL_PHASE);
    city->setLeader(card(Card::ID_LEADER_EXPLORER));
    city.hold({Card::ID_FERTILE_TERRITORY});
    const auto eventsBefore = match().getWorld()->getPresentEvents();
    play(Card::ID_FERTILE_TERRITORY, {.leaderAbility = true});
    // Playing takes two steps, and the second is called here by hand with the same choice as the
    // first.
    moves->finishPlaying(card(Card::ID_FERTILE_TERRITORY), {.leaderAbility = true});
    pass(3);
    EXPECT_EQ(city->getColonies().size(), 1);
    EXPECT_EQ(moves->getDestination(card(Card::ID_FERTILE_TERRITORY)),
              moves->getDestination(card(Card::ID_MASONRY)));
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
    EXPECT_EQ(match().getWorld()->getPresentEvents(), eventsBefore);
}

TEST_F(MatchMovesTest, AnEventThatHasArrivedLetsAnotherTakePlace) {
    startIn(Match::POLITICAL_PHASE);
    city.hold({Card::ID_RATS});
    const auto eventsBefore = match().getWorld()->getPresentEvents().size();
    play(Card::ID_RATS);
    moves->finishPlaying(card(Card::ID_RATS), {});
    pass(3);
    // One present event has taken place, whereas the explorer's colony leaves them as they were.
    EXPECT_EQ(match().getWorld()->getPresentEvents().size(), eventsBefore - 1);
}

TEST_F(MatchMovesTest, APactExchangesGoodsOnceInATurnAndCanBeCancelled) {
    startIn(Match::POLITICAL_PHASE, 3);
    city->addPact(static_cast<PactCard*>(card(Card::ID_TRADE_ROUTES_AGREEMENT)), 0, true, &civilization(1),
                  1);
    moves->exchangeGoods(done);
    // The second exchange in the turn is refused with the alert, so the resources fall from 8 to 7
    // and no further.
    moves->exchangeGoods(done);
    EXPECT_EQ(city->getResources(), 7);
    EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
    moves->cancelPact(done);
    EXPECT_FALSE(city->hasMyPact());
    EXPECT_THAT(results, ElementsAre(true, false, true));
}

TEST_F(MatchMovesTest, AnAttackInTheMainPhaseIsRefusedBeforeATargetIsAsked) {
    startIn(Match::MAIN_PHASE);
    city.hold({Card::ID_RAID});
    play(Card::ID_RAID);
    EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
    // The refusal is already there although no time has passed and nothing was touched.
    EXPECT_THAT(results, ElementsAre(false));
}

TEST_F(MatchMovesTest, AnActionCardFliesToTheFigureThatItHelps) {
    startIn(Match::MAIN_PHASE);
    // The destination depends on the card alone here: none of the four is held or played.
    for (const auto& [cardId, stat] : {std::pair{Card::ID_FRUGALITY, Stat::FOOD},
                                       {Card::ID_BREAKTHROUGH, Stat::SCIENCE},
                                       {Card::ID_WAVE_OF_NATIONALISM, Stat::RESOURCE},
                                       {Card::ID_ENDOWMENT_OF_THE_ARTS, Stat::CULTURE}})
        EXPECT_EQ(moves->getDestination(card(cardId)), GameGUI::getStatPos(stat)) << cardId;
}

} // namespace
} // namespace zelvane::civ
