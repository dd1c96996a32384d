// Every page of every lesson, as a pupil comes to it.
#include "stage/MissionStage.h"

#include <cstdio>

namespace zelvane::civ {
namespace {

// Each mission runs in a fixture of its own, so the page count starts again at 1 for every one of
// them.
class MissionSheets : public MissionStage, public testing::WithParamInterface<int> {
protected:
    Display getDisplay() const override { return Sheet::getDisplayOfEnvironment(); }

    void onPage(const Page& page) override {
        // Stores the page and compares it with the one before, by address, so a page reported
        // several times in a row is pictured once.
        if (std::exchange(lastPage, &page) == &page)
            return;
        char name[32];
        std::snprintf(name, sizeof name, "Mission%d-%02d", GetParam(), ++pages);
        pass(0.3f);
        takePicture(name);
    }

private:
    const Page* lastPage = nullptr;
    int pages = 0;
};

TEST_P(MissionSheets, AllPages) {
    startMission(GetParam());
    learnUntilWon();
}
// The end of the range is not part of it, hence the + 1 that brings in the last mission.
INSTANTIATE_TEST_SUITE_P(, MissionSheets, testing::Range<int>(MISSION_FIRST_STEPS, MISSION_LAST_TURN + 1),
                         testing::PrintToStringParamName());

} // namespace
} // namespace zelvane::civ
