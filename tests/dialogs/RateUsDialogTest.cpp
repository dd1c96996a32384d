/*
 * Opens the rating dialog over the menu and gives one answer per test, with small and then with
 * large pictures. Each time the dialog must be gone, the stored setting must match the answer, and
 * the app's rating call must have been made once or not at all.
 */
#include "dialogs/menu/RateUsDialog.h"

#include "framework/CivPersistentData.h"
#include "scene/MenuStage.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

struct Answer {
    const char* name;
    engine::Point place;
    bool neverAgain;
    bool rates;
};

// Lets GoogleTest print an answer by its name in its messages.
void PrintTo(const Answer& answer, std::ostream* stream) {
    *stream << answer.name;
}

class RateUsDialogTest : public MenuStage, public testing::WithParamInterface<Answer> {};

TEST_P(RateUsDialogTest, IsGoneForGoodOnceItWasAnswered) {
    // Places of a layout are in pixels of the large pictures.
    files.write("assets/common/rate_us.json", R"({"size":[1200,800],"children":[
        {"name":"button_ok","type":"button","pos":[340,120],"src":"civ/button_red_rect.png"},
        {"name":"button_ok_0","type":"button","pos":[860,120],"src":"civ/button_red_rect.png"}]})");
    for (const bool largePictures : {false, true}) {
        // Setting and scale factor are changed together, before the menu is opened, so that it is
        // built for the chosen size.
        PersistentData::setWasHdEnabled(largePictures);
        director.setContentScaleFactor(largePictures ? 2 : 1);
        // Drops the calls of the previous round, so the count below covers this one alone.
        activity.calls.clear();
        openMenu();
        DialogManager* dialogs = menu->getDialogManager();
        dialogs->showDialog(RateUsDialog::create(dialogs));
        pass(0.5f);
        tapAt(GetParam().place);
        // The repeated tap makes sure that rating is asked for once, not twice.
        tapAt(GetParam().place);
        pass(0.5f);
        EXPECT_FALSE(isDialogOpen(RateUsDialog::TAG));
        EXPECT_EQ(CivPersistentData::isRateDialogDisabled(), GetParam().neverAgain);
        EXPECT_EQ(std::ranges::count(activity.calls, "rateApp()"), GetParam().rates ? 1 : 0);
    }
}

// The lower places follow from the layout above: its middle is (600, 400), so the button at (340,
// 120) lies (-260, -280) from it, which is (-130, -140) at half size. The other button gives (130,
// -140) in the same way.
INSTANTIATE_TEST_SUITE_P(Answers, RateUsDialogTest,
                         testing::Values(Answer{"later", {285, 135}, false, false},
                                         Answer{"never", {-130, -140}, true, false},
                                         Answer{"rate", {130, -140}, true, true}));

} // namespace
} // namespace zelvane::civ
