// The grids, the confirmations before a move, and the announcements.
#include "dialogs/move/AddFreeWorkerConfirm.h"
#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/move/ChoiceGrid.h"
#include "dialogs/move/Grids.h"
#include "dialogs/overview/PopulationDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/HungerDialog.h"
#include "dialogs/turn/RevolutionDialog.h"
#include "game/GrowingMatch.h"
#include "stage/DevelopedCity.h"
#include "stage/Stage.h"

namespace zelvane::civ {
namespace {

// Pictures of the move dialogs, most of them for a city that is shaped step by step. `city` is
// created with the fixture, before a test makes its match, so it may be used only once that match
// exists.
class MoveSheets : public Sheet {
protected:
    void show(const std::string& name) {
        pass(1);
        takePicture(name);
    }
    // For the last picture of a dialog. A grid that leads on to a second one needs `show` instead,
    // because `choose` taps a button in the grid that is still open.
    void showAndClose(const std::string& name) {
        show(name);
        dialogs->hideAllDialogs();
        pass(1);
    }
    void choose(int cardId) { tap(ChoiceGrid::getButtonName(cardId)); }

    const DevelopedCity city;
};

// Stands in for the handler of a choice: the pictures need the grids, not the moves that they lead
// to.
void ignore(TechCard*) {}

TEST_F(MoveSheets, Grids) {
    const TestMatch match;
    // Taken before the city is developed. The same grid comes again as "crowded" once the units
    // below are in place.
    Grids::chooseUnit(dialogs, ignore, nullptr);
    showAndClose("Grid-unit");
    city.employ({{Card::ID_IRON, 5},
                 {Card::ID_COAL, 3},
                 {Card::ID_OIL, 1},
                 {Card::ID_BRONZE, 0},
                 {Card::ID_TEAM_SPORTS, 1},
                 {Card::ID_ALCHEMY, 2},
                 {Card::ID_JOURNALISM, 0},
                 {Card::ID_OPERA, 2},
                 {Card::ID_KNIGHTS, 2},
                 {Card::ID_TANKS, 1},
                 {Card::ID_CANNON, 1},
                 {Card::ID_RIFLEMAN, 4}});
    city.setResources(6);
    Grids::chooseBuilding(dialogs, Card::KIND_PRODUCTION, nullptr, ignore, nullptr);
    show("Grid-types");
    // The first grid offers kinds of building, and a tap on one of its cards opens the grid for
    // that kind, which is the one pictured next.
    choose(Card::ID_OIL);
    showAndClose("Grid-build");
    Grids::chooseUpgradeSource(dialogs, ignore, nullptr);
    show("Grid-types-crowded");
    choose(Card::ID_OIL);
    showAndClose("Grid-upgrade-from");
    Grids::chooseUpgradeTarget(dialogs, city.technology(Card::ID_IRON), nullptr, ignore, nullptr);
    showAndClose("Grid-upgrade-to");
    Grids::chooseUnit(dialogs, ignore, nullptr);
    showAndClose("Grid-unit-crowded");
    // The raid has to be pending before the grid can ask for workers. With `lost` at 1 and
    // `toLose` at 2, it is pictured halfway, with one loss behind and one to go.
    city.ask(Card::ID_RAID_2, 1);
    Grids::chooseWorkerToLose(dialogs, {.lost = 1, .toLose = 2}, [](int) {});
    show("Grid-raid");
    choose(Card::ID_PHILOSOPHY);
    showAndClose("Grid-destroy");
}

TEST_F(MoveSheets, Confirmations) {
    const TestMatch match;
    const auto answered = [](bool) {};
    portray(AddFreeWorkerConfirm::create(dialogs, answered), "AddFreeWorkerConfirm");
    // A leader, a finished wonder and a larger population give the same confirmation more to show
    // than the bare one above.
    city->setLeader(match.card(Card::ID_LEADER_STEWARD));
    city->addWonderCard(match.card(Card::ID_OCEAN_LINER_SERVICE),
                        match.card(Card::ID_OCEAN_LINER_SERVICE)->getStagesCount());
    city.setPopulation(9);
    portray(AddFreeWorkerConfirm::create(dialogs, answered), "AddFreeWorkerConfirm-crowded");
    // There must be a civic to replace before the question makes sense. The call opens its dialog
    // by itself, so portray, which opens one too, is not used.
    city->addCard(match.card(Card::ID_CODE_OF_LAWS));
    CardConfirmDialog::askToReplaceCivic(dialogs, match.card(Card::ID_JUSTICE_SYSTEM), answered);
    showAndClose("CardConfirmDialog");
}

TEST_F(MoveSheets, People) {
    const TestMatch match;
    city.employ({{Card::ID_RELIGION, 2}});
    city.setPopulation(7);
    portray(PopulationDialog::create(dialogs), "PopulationDialog");
    portray(HungerDialog::create(dialogs), "HungerDialog");
    portray(RevolutionDialog::create(dialogs), "RevolutionDialog");
}

TEST_F(MoveSheets, Eras) {
    GrowingMatch match(3);
    const auto playTo = [&](int era) {
        // Plays forwards only and does nothing if the era is already reached, so the eras must be
        // asked for in rising order.
        while (match.world()->getCurrentEra() < era)
            match.playPhase();
    };
    const auto cards = [](std::initializer_list<int> cardIds) {
        std::vector<Card*> found;
        // Turns ids into cards, keeping their order, so the dialog lists them as they are written
        // below.
        std::ranges::transform(cardIds, std::back_inserter(found), TestMatch::card);
        return found;
    };
    playTo(1);
    portray(ChangeEraDialog::create(dialogs, nullptr), "ChangeEraDialog");
    playTo(3);
    // The losses are written out instead of taken from the match, which makes the crowded case the
    // same on each run: three cards in the first group and eight in the second.
    const ChangeEraDialog::Losses losses{
        cards({Card::ID_LEADER_DEFENDER, Card::ID_TAJ_MAHAL, Card::ID_TRADE_ROUTES_AGREEMENT}),
        cards({Card::ID_RICH_LAND_1, Card::ID_WORK_OF_ART_1, Card::ID_ALCHEMY, Card::ID_CARTOGRAPHY,
               Card::ID_IRON, Card::ID_RAID, Card::ID_RATS, Card::ID_LEGION})};
    // Built as a node directly, because the usual `create` call has no place for losses given from
    // outside.
    portray(engine::createNode<ChangeEraDialog>(dialogs, losses), "ChangeEraDialog-crowded");
}

} // namespace
} // namespace zelvane::civ
