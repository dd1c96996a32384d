// What the HUD opens on the real match screen: store, sources of a figure, choice of the city, a new worker.
#include "dialogs/overview/ChangeCivDialog.h"
#include "dialogs/overview/ResourceWidgetDialog.h"
#include "dialogs/overview/StorageDialog.h"
#include "stage/MatchStage.h"
#include "view/NodeNames.h"

using testing::Contains;
using testing::ElementsAre;

namespace zelvane::civ {
namespace {

// Leaves start() to each test, because the number of seats decides what the portrait does: two
// switch at once, three open the drawer.
class CityNumbersTest : public MatchStage {
protected:
    // Waits two seconds so that a dialog has finished opening or closing before the next step
    // looks at it.
    void tapAndWait(const std::string& name) {
        tap(name);
        pass(2);
    }
    std::vector<std::string> read(int dialogTag) const { return getTexts(dialogs->getByTag(dialogTag)); }
};

TEST_F(CityNumbersTest, TheStoreMarksWhatThisTurnTakesAndWhatWillRot) {
    start();
    tapAndWait(NodeName::STORAGE_BUTTON);
    EXPECT_THAT(read(StorageDialog::TAG), Contains("?").Times(4));
    EXPECT_FALSE(sees(StorageDialog::GLOW));
    EXPECT_FALSE(sees(StorageDialog::BONUS));
    // The store is closed and opened again so that it is drawn from the figures changed below.
    tapAndWait(Dialog::CLOSE_BUTTON);

    civilization(0).addResources(8);
    civilization(0).getStats().addStat({Stat::STORAGE_BONUS, -1});
    tapAndWait(NodeName::STORAGE_BUTTON);
    EXPECT_TRUE(sees(StorageDialog::GLOW));
    EXPECT_THAT(getTexts(find(StorageDialog::BONUS)), ElementsAre("-1"));
}

TEST_F(CityNumbersTest, ARingExplainsItsFigureForEverybody) {
    start();
    civilization(1).addFood(3);
    tapAndWait(NodeName::STAT_RINGS[Stat::FOOD - 1]);
    // Repeated entries count: "+2b" and "+2" must each be found at least twice. "0@" belongs to
    // seat 0, and "3@" to seat 1 with its three food.
    EXPECT_THAT(read(ResourceWidgetDialog::TAG),
                testing::IsSupersetOf({"0@", "3@", "+2b", "+2b", "+2", "+2"}));
    tapAndWait(Dialog::CLOSE_BUTTON);
    // Rings are indexed by the value of the stat less one.
    tapAndWait(NodeName::STAT_RINGS[Stat::NAVIGATION - 1]);
    EXPECT_THAT(read(ResourceWidgetDialog::TAG), Contains("No sources").Times(2));
}

TEST_F(CityNumbersTest, ADoubleTapOnThePlusButtonBuysOneWorker) {
    start();
    passPhases(2);
    const int workers = civilization(0).getStats().getFreeWorkers();
    for (const char* answer : {"CANCEL", "OK"}) {
        // Both taps fall before any time passes, so they must lead to a single question. CANCEL in
        // the first round buys nothing and OK in the second buys one, hence workers + 1 at the
        // end.
        tap(NodeName::ADD_WORKER);
        tapAndWait(NodeName::ADD_WORKER);
        tapAndWait(answer);
    }
    EXPECT_EQ(civilization(0).getStats().getFreeWorkers(), workers + 1);
    EXPECT_THAT(getTexts(find(NodeName::STAT_RINGS[Stat::FOOD - 1])), Contains("0"));
}

TEST_F(CityNumbersTest, UndoClosesWhatIsOpenAndChoosesNothing) {
    start({PERSON, PERSON, PERSON});
    for (const char* name : {NodeName::STORAGE_BUTTON, NodeName::STAT_RINGS[0], NodeName::PORTRAIT}) {
        // Every round makes a move of its own, so that there is something to undo while the dialog
        // is open.
        takeCard();
        tapAndWait(name);
        EXPECT_EQ(dialogs->getDialogsCount(), 1) << name;
        // Called on the scene directly, because a dialog is open at that moment.
        scene().undoMove();
        pass(4);
        EXPECT_EQ(dialogs->getDialogsCount(), 0) << name;
        EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
    }
}

TEST_F(CityNumbersTest, AFaceInTheDrawerTurnsTheTableToItsCity) {
    start({PERSON, PERSON, PERSON});
    tapAndWait(NodeName::PORTRAIT);
    // Seat 0 is at the top and each next face lies 110 lower: 350, 240, 130.
    for (const auto& [seat, y] : {std::pair{0, 350}, {1, 240}, {2, 130}})
        EXPECT_NEAR(getMiddle(*find(ChangeCivDialog::getButtonName(seat))).y, y, 0.1);
    // No time passes before the second face is tapped, so only the first choice may count: seat 1,
    // not 2.
    tap(ChangeCivDialog::getButtonName(1));
    tapAndWait(ChangeCivDialog::getButtonName(2));
    EXPECT_FALSE(isOpen(ChangeCivDialog::TAG));
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
}

TEST_F(CityNumbersTest, ATouchBesideTheFacesChangesNothing) {
    start({PERSON, PERSON, PERSON});
    // The second touch comes once after 0.1 seconds, early in the opening, and once after a full
    // second. Both must close the drawer without choosing a seat.
    for (const float wait : {0.1f, 1.0f}) {
        tap(NodeName::PORTRAIT);
        pass(wait);
        EXPECT_TRUE(isOpen(ChangeCivDialog::TAG));
        tapAndWait(NodeName::PORTRAIT);
        EXPECT_FALSE(isOpen(ChangeCivDialog::TAG));
    }
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
}

TEST_F(CityNumbersTest, WithTwoSeatsThePortraitSwitchesAtOnce) {
    start();
    // Seat 0 is shown at first, so one tap leads to seat 1 and the next one back to 0.
    for (const int seat : {1, 0}) {
        tapAndWait(NodeName::PORTRAIT);
        EXPECT_EQ(gameClient->getActivePlayerPos(), seat);
    }
}

} // namespace
} // namespace zelvane::civ
