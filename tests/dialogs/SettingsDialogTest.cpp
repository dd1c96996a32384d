/*
 * Drives the settings dialog through taps, drags and the back key, then reads the stored settings
 * to see what was kept. The fixture turns the sound on and opens the menu; each test opens the
 * dialog itself, because some close it and open it again.
 */
#include "dialogs/menu/SettingsDialog.h"

#include "framework/CivPersistentData.h"
#include "scene/MenuStage.h"

#include <SDL_mixer.h>

namespace zelvane::civ {

namespace {

constexpr engine::Point SOUND_BUTTON{74, -92};
/// The track is 330 long and stands for -4 to 105.
constexpr engine::Point getSliderPlace(float volume) {
    // -4 lies at x = -165 and 105 at x = 165; 50 gives 54 / 109 * 330 - 165, about -1.5, nearly
    // the middle.
    return {(volume + 4) / 109 * 330 - 165, -145};
}

class SettingsDialogTest : public MenuStage {
protected:
    void SetUp() override {
        MenuStage::SetUp();
        PersistentData::setSound(true);
        openMenu();
    }
    void open() {
        tapAt(SETTINGS);
        pass(0.5f);
        // An ASSERT leaves only this helper, so the test itself goes on after a failure.
        ASSERT_TRUE(isDialogOpen(SettingsDialog::TAG));
    }
    void close() {
        pressBack();
        pass(0.5f);
        ASSERT_FALSE(isDialogOpen(SettingsDialog::TAG));
    }
    void slideTo(float volume) {
        drag(getVisibleCenter() + getSliderPlace(50), getVisibleCenter() + getSliderPlace(volume));
    }
};

TEST_F(SettingsDialogTest, TheVolumeIsKeptHoweverTheDialogCloses) {
    open();
    // The half keeps the value clear of a whole number: a tiny error of the drag still truncates
    // to 40.
    slideTo(40.5f);
    // -1 asks for the volume of channel 0 without changing it; 0.405 * 128 = 51.84 is cut to 51.
    EXPECT_EQ(Mix_Volume(0, -1), static_cast<int>(0.405f * MIX_MAX_VOLUME)) << "it is heard at once";
    close();
    EXPECT_EQ(static_cast<int>(PersistentData::getSoundVolume()), 40);
    open();
    close();
    EXPECT_EQ(static_cast<int>(PersistentData::getSoundVolume()), 40);

    open();
    // The track reaches past the range on purpose, and its far end must still store 100, not 105.
    slideTo(105);
    close();
    EXPECT_EQ(PersistentData::getSoundVolume(), 100);

    open();
    slideTo(60.5f);
    director.end(); // the window is closed above the dialog
    pass(0.1f);
    EXPECT_EQ(static_cast<int>(PersistentData::getSoundVolume()), 60);
}

TEST_F(SettingsDialogTest, WithoutSoundTheVolumeStays) {
    open();
    tapAt(SOUND_BUTTON);
    EXPECT_FALSE(PersistentData::isSoundEnabled());
    // The slide happens while the sound is off, so 90 is still stored after it is switched on
    // again.
    slideTo(40);
    tapAt(SOUND_BUTTON);
    EXPECT_TRUE(PersistentData::isSoundEnabled());
    close();
    EXPECT_EQ(PersistentData::getSoundVolume(), 90);
}

TEST_F(SettingsDialogTest, EachOptionIsStoredAtOnce) {
    const struct {
        engine::Point place;
        std::function<bool()> isOn;
        bool isOnAtFirst;
        const char* message;
    } options[] = {{{-124, 130}, &PersistentData::isHdEnabled, true, "THIS_ACTION_REQUIRES_RESTART"},
                   {{126, 130}, &CivPersistentData::getScreenDimming, true, "THIS_ACTION_REQUIRES_RESTART"},
                   {{-124, 50}, &CivPersistentData::getSuperComputer, false, ""},
                   {{126, 50}, [] { return CivPersistentData::getTrackMode() == 1; }, false, ""}};
    open();
    const Dialog& dialog = *menu->getDialogManager()->getLastDialog();
    for (const auto& [place, isOn, isOnAtFirst, message] : options) {
        // Hides the toast of the previous tap, which would otherwise be read as the answer to this
        // one.
        findBelow<Toast>(dialog)->hide(false);
        EXPECT_EQ(isOn(), isOnAtFirst);
        tapAt(place);
        EXPECT_EQ(isOn(), !isOnAtFirst);
        EXPECT_EQ(getToast(dialog), message);
        tapAt(place);
        EXPECT_EQ(isOn(), isOnAtFirst);
    }
    EXPECT_FALSE(PersistentData::wasHdEnabled()) << "this run keeps its pictures";
}

} // namespace
} // namespace zelvane::civ
