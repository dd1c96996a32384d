// However crowded a city is, and whatever the shape of the display, nothing hides a building.
#include "stage/FullCityStage.h"
#include "view/map/MapTech.h"
#include "view/map/Slot.h"

namespace zelvane::civ {
namespace {

using FullCityTest = FullCityStage;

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
