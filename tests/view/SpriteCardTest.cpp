/*
 * Makes cards through the small and the big factory, first with no layout file, then with layouts
 * in the data directory and pictures at the paths of an expansion. The second test changes the
 * data directory and expansionFiles, which outlive it, so it puts both back at its end.
 */
#include "view/card/SpriteCard.h"

#include "engine/Files.h"
#include "engine/WidgetStage.h"
#include "framework/ScreenScale.h"
#include "game/TestMatch.h"
#include "view/card/BigSpriteFactory.h"
#include "view/card/SpriteFactory.h"

namespace zelvane::civ {
namespace {

/// This stage has none of the game's files.
using SpriteCardTest = engine::WidgetStage;

TEST_F(SpriteCardTest, ACardIsMadeAlsoWithoutItsLayoutFile) {
    const TestMatch match;
    Card* wonder = match.card(Card::ID_TAJ_MAHAL);
    EXPECT_TRUE(SpriteFactory::createCard(wonder));
    EXPECT_TRUE(BigSpriteFactory::createCard(wonder));
}

TEST_F(SpriteCardTest, PicturesComeFromTheExpansionFileAndLayoutsFromTheAssets) {
    const std::string formerData = engine::Files::getDataDirectory();
    engine::Files::setDataDirectory(files.str());
    // The child has to be called "image", as getPictureWidth looks it up by that name.
    const std::string layout = R"({"children": [{"type": "image", "name": "image"}]})";
    files.write("assets/common/civ/leader_card.json", layout);
    files.write("assets/common/civ/small_leader_card.json", layout);
    expansionFiles.mainFile = "/package";
    // The widths differ, so 300 or 90 tells which of the two pictures a factory took.
    addPicture(getFullPath("cards/60.jpg"), engine::RED, 300, 300);
    addPicture(getFullPath("cards/small/60.jpg"), engine::RED, 90, 90);

    const TestMatch match;
    Card* leader = match.card(Card::ID_LEADER_DEFENDER);
    const auto getPictureWidth = [](const BaseSpriteCard* card) {
        return card->getLayout()->getChildByName("image")->getContentSize().width;
    };
    EXPECT_EQ(getPictureWidth(BigSpriteFactory::createCard(leader)), 300);
    EXPECT_EQ(getPictureWidth(SpriteFactory::createCard(leader)), 90);

    // A failed EXPECT does not leave the test, so this still runs; an ASSERT above would return
    // early and skip it.
    expansionFiles = {};
    engine::Files::setDataDirectory(formerData);
}

} // namespace
} // namespace zelvane::civ
