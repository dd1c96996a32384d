/*
 * Drives the dialogs of `Grids` over a test match and checks which technologies they offer, which
 * they refuse and what reaches the callback. The fixture's city sets up workers and stock, a call
 * to `Grids` opens a grid, and taps by button name lead from a building type to one of its
 * technologies. Answers land in `answers` as card ids, or go to the brain in the raid that costs a
 * worker. The city is furnished before a grid opens, and time passes around most taps so that the
 * dialogs can settle.
 */
#include "dialogs/move/Grids.h"

#include "dialogs/move/ChoiceGrid.h"
#include "framework/CivButton.h"
#include "game/component/ActionCard.h"
#include "stage/DevelopedCity.h"
#include "stage/Stage.h"
#include "view/pictures/PlayerAvatar.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

class GridsTest : public Stage {
protected:
    void SetUp() override {
        Stage::SetUp();
        match.emplace();
    }

    CivButton* findButton(int cardId) {
        // The cast is unchecked and callers use the result at once, so the name must belong to a
        // CivButton of the open grid.
        return static_cast<CivButton*>(find(ChoiceGrid::getButtonName(cardId)));
    }
    void choose(int cardId) { tapWhenStill(ChoiceGrid::getButtonName(cardId)); }
    void tapWhenStill(const std::string& name) {
        pass(1);
        tap(name);
        pass(1);
    }
    /// Their names, from the left.
    std::vector<std::string> getButtons() {
        std::vector<std::string> names;
        for (const CivButton* button : findAll<CivButton>())
            names.push_back(button->getName());
        return names;
    }
    static std::vector<std::string> buttonsOf(std::initializer_list<int> cardIds) {
        std::vector<std::string> names;
        std::ranges::transform(cardIds, std::back_inserter(names), ChoiceGrid::getButtonName);
        return names;
    }

    std::optional<TestMatch> match;
    // Built before SetUp creates the match, so its constructor runs while `match` is still empty.
    const DevelopedCity city;
    std::vector<int> answers;
    const Grids::Chosen chosen = [this](TechCard* technology) { answers.push_back(technology->getCardId()); };
};

TEST_F(GridsTest, BuildingShowsThePricesWithTheCardAndAnswersWhatIsTooDearToo) {
    city.employ({{Card::ID_COAL, 0}, {Card::ID_IRON, 1}});
    city.setResources(4);
    const auto* richLand = static_cast<ActionCard*>(match->card(Card::ID_RICH_LAND));
    Grids::chooseBuilding(dialogs, Card::KIND_PRODUCTION, richLand, chosen, note("closed"));
    EXPECT_EQ(getButtons(), buttonsOf({Card::ID_AGRICULTURE, Card::ID_COAL}));
    // A type's button bears the id of its latest technology: the mines go by Coal, and behind that
    // button lie Bronze, Iron and Coal itself.
    choose(Card::ID_COAL);
    EXPECT_EQ(getButtons(), buttonsOf({Card::ID_BRONZE, Card::ID_IRON, Card::ID_COAL}));
    EXPECT_THAT(getTexts(), testing::IsSupersetOf({"1 *", "4 *", "7 *"}));
    // With 4 resources in stock the price of 4 can be paid and that of 7 cannot. Grey is just a
    // hint here, since the Coal button still answers below.
    EXPECT_TRUE(findButton(Card::ID_IRON)->getIsEnabled());
    EXPECT_FALSE(findButton(Card::ID_COAL)->getIsEnabled());
    // No time passes between these taps, so the second one meets a grid that has already answered
    // and must not add Iron.
    tap(findButton(Card::ID_COAL));
    tap(findButton(Card::ID_IRON));
    pass(1);
    EXPECT_THAT(answers, ElementsAre(Card::ID_COAL));
    EXPECT_THAT(events, IsEmpty());
}

TEST_F(GridsTest, ATypeAtTheLimitOfTheGovernmentIsGreyAndTellsWhy) {
    // Employs as many as the government allows, whatever that number is, so that one more of this
    // type is refused while Religion stays open.
    city.employ({{Card::ID_PHILOSOPHY, city->getGovernment()->getBuildingLimit()}});
    Grids::chooseBuilding(dialogs, Card::KIND_URBAN, nullptr, chosen, note("closed"));
    EXPECT_TRUE(findButton(Card::ID_RELIGION)->getIsEnabled());
    EXPECT_FALSE(findButton(Card::ID_PHILOSOPHY)->getIsEnabled());
    choose(Card::ID_PHILOSOPHY);
    EXPECT_TRUE(sees("ERROR_BUILDINGS_LIMIT_REACHED"));
}

TEST_F(GridsTest, OnlyAWorkerWithALaterTechnologyCanBeUpgraded) {
    city.employ({{Card::ID_COAL, 1}, {Card::ID_IRON, 2}, {Card::ID_BRONZE, 0}});
    Grids::chooseUpgradeSource(dialogs, chosen, note("closed"));
    choose(Card::ID_AGRICULTURE);
    EXPECT_TRUE(sees("NO_WORKERS_TO_UPGRADE_IN_THIS_TECH"));
    tapWhenStill("OK");
    choose(Card::ID_COAL);
    EXPECT_EQ(getButtons(), buttonsOf({Card::ID_BRONZE, Card::ID_IRON}));
    // Bronze is listed although nobody works there, so the refusal comes on the tap and not by
    // leaving the button out.
    choose(Card::ID_BRONZE);
    EXPECT_TRUE(sees("NO_WORKERS_TO_UPGRADE_FROM_THIS_TECH"));
    tapWhenStill("OK");
    choose(Card::ID_IRON);
    EXPECT_THAT(answers, ElementsAre(Card::ID_IRON));

    Grids::chooseUpgradeTarget(dialogs, city.technology(Card::ID_IRON), nullptr, chosen, nullptr);
    EXPECT_EQ(getButtons(), buttonsOf({Card::ID_COAL}));
    EXPECT_TRUE(sees("3 *"));
}

TEST_F(GridsTest, TheLastOfAllUnitsIsReachedByScrolling) {
    for (int unit = Card::MILITARY_START; unit <= Card::MILITARY_END; ++unit)
        city.employ({{unit, 1}});
    Grids::chooseUnit(dialogs, chosen, nullptr);
    pass(1);
    // Measured before the drag, because the button moves along with the grid.
    const engine::Point start = getMiddle(*findButton(Card::ID_CAVALRYMEN));
    drag(start, {10, start.y});
    choose(Card::ID_AIR_FORCE);
    EXPECT_THAT(answers, ElementsAre(Card::ID_AIR_FORCE));
}

TEST_F(GridsTest, ARaidOffersTheUrbanBuildingsOfItsVictim) {
    const DevelopedCity victim(1);
    victim.employ({{Card::ID_ALCHEMY, 1}, {Card::ID_PHILOSOPHY, 0}});
    city.ask(Card::ID_RAID, 1);
    // Hands the choice to the brain, so that the worker is really lost and can be counted at the
    // end.
    Grids::chooseWorkerToLose(dialogs, {}, [this](int technology) {
        EXPECT_TRUE(match->brain()->chooseWorkerToLose(match->onTurn(), technology));
    });
    EXPECT_EQ(getButtons(), buttonsOf({Card::ID_ALCHEMY, Card::ID_RELIGION}));
    EXPECT_EQ(findAll<PlayerAvatar>().size(), 1);
    // The first tap on Alchemy picks the type, the later one the technology of the same id.
    choose(Card::ID_ALCHEMY);
    choose(Card::ID_PHILOSOPHY);
    EXPECT_TRUE(sees("NO_WORKERS_IN_THIS_TECH"));
    tapWhenStill("OK");
    choose(Card::ID_ALCHEMY);
    EXPECT_EQ(victim.getWorkers(Card::ID_ALCHEMY), 0);
}

TEST_F(GridsTest, WithNobodyToLoseNothingIsAsked) {
    DevelopedCity(1).employ({{Card::ID_PHILOSOPHY, 0}});
    city.ask(Card::ID_RAID, 1);
    Grids::chooseWorkerToLose(dialogs, {}, [this](int technology) { answers.push_back(technology); });
    // The answer is there without any time passing: with no worker to lose, NOBODY is reported
    // from within the call and no dialog opens.
    EXPECT_THAT(answers, ElementsAre(Brain::NOBODY));
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

} // namespace
} // namespace zelvane::civ
