// Runs the unit tests without a display and without a sound card. The game's log stays silent, since most
// tests run without pictures and every missing one is logged; with SHOW_LOG set in the environment it is
// shown.
#include <gmock/gmock.h>

#include <cstdlib>
#include <iostream>

int main(int argumentCount, char** arguments) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    if (!std::getenv("SHOW_LOG"))
        std::cerr.rdbuf(nullptr);
    testing::InitGoogleMock(&argumentCount, arguments);
    return RUN_ALL_TESTS();
}
