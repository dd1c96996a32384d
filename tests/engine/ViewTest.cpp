#include "engine/View.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(ViewTest, AWindowThatNobodySeesOpensOnlyForWhoAskedForIt) {
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "dummy", SDL_HINT_OVERRIDE);
    EXPECT_TRUE(View::create("asked for", {64, 64}));
    // The driver stays, as if SDL had found no other.
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "", SDL_HINT_OVERRIDE);
    EXPECT_FALSE(View::create("fallen back to", {64, 64}));
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    while (SDL_WasInit(SDL_INIT_VIDEO))
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

} // namespace
} // namespace engine
