#include "view/card/SpriteCard.h"

#include "engine/WidgetStage.h"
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

} // namespace
} // namespace zelvane::civ
