// However crowded a city is, and whatever the shape of the display, nothing hides a building.
#include "framework/FrameButton.h"
#include "framework/ScreenScale.h"
#include "stage/FullCityStage.h"
#include "view/kit/Pieces.h"
#include "view/map/MapTech.h"
#include "view/map/Slot.h"
#include "view/map/TroubleMarks.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

class FullCityTest : public FullCityStage {
protected:
    /// The pictures of buildings are wider than what is drawn in their middle.
    static constexpr float HALF_A_BUILDING = 56;

    /// In design units from the left edge of the screen.
    static float getX(engine::Point inWorld) { return (inWorld - getVisibleOrigin()).x / scaled(1); }
};

TEST_P(FullCityTest, TheFrameCutsNoBuilding) {
    constexpr float leftBand = 38, rightBand = 36;
    for (const MapTech* building : findAll<MapTech>()) {
        const float middle = getX(getMiddle(*building));
        EXPECT_GE(middle - HALF_A_BUILDING, leftBand) << building->getParent()->getName();
        EXPECT_LE(middle + HALF_A_BUILDING, getScreenUnits().width - rightBand)
            << building->getParent()->getName();
    }
}

TEST_P(FullCityTest, FiveThreatsHideNeitherTheFirstWonderNorACaption) {
    threatenWithEverything();
    const engine::Node* wonder = findAll<MapTech>(find(NodeName::slot(Site::FirstWonder))).at(0);
    constexpr float iconOfCaption = 36;
    const float room = std::min(getX(getMiddle(*wonder)) - HALF_A_BUILDING,
                                getX(find("FUTURE")->convertToWorldSpace({})) - iconOfCaption);
    std::vector<FrameButton*> marks = findAll<FrameButton>(findAll<TroubleMarks>().at(0));
    ASSERT_EQ(marks.size(), 6u);
    marks.pop_back(); // the own war, in the other corner
    for (const FrameButton* mark : marks)
        EXPECT_LT(getX(mark->convertToWorldSpace({mark->getContentSize().width, 0})), room);
}

TEST_P(FullCityTest, EveryBuildingCanBeTappedInItsMiddle) {
    const std::vector<Slot*> slots = findAll<Slot>();
    ASSERT_EQ(findAll<MapTech>().size(), CityPlan::getSites().size());
    for (const Slot* slot : slots) {
        table->asked.clear();
        tap(findAll<MapTech>(slot).at(0));
        const int cardId = CityPlan::getCardToOpen(city(), slot->getSite())->getCardId();
        EXPECT_THAT(table->asked, testing::ElementsAre("open card " + std::to_string(cardId)))
            << slot->getName();
    }
}

INSTANTIATE_TEST_SUITE_P(, FullCityTest, testing::ValuesIn(FullCityStage::DISPLAYS),
                         FullCityStage::nameDisplay);

} // namespace
} // namespace zelvane::civ
