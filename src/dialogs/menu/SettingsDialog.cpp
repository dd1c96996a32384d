/*
 * Shows the sound button, the volume slider and a table of on/off options, and writes changes to
 * the stored settings. toggleSound() and changeVolume() both end in showSound(), which brings
 * icon, number and slider in line with the current state. The volume is kept in a member from the
 * constructor to the destructor, while the options go through the function pointers in their row.
 */
#include "dialogs/menu/SettingsDialog.h"

#include "engine/Device.h"
#include "engine/FrameCache.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "framework/Toast.h"
#include "view/kit/Buttons.h"

namespace zelvane::civ {

using engine::Point;

/// The place is in design units, relative to the first option.
struct SettingsDialog::Option {
    // Serves as the key of the translated caption and as the name of the button.
    const char* text;
    Point place;
    // Plain function pointers, so a lambda used for this or for `set` can't capture anything.
    bool (*isOn)();
    void (*set)(bool on);
    // Shows a notice after every change, whether the option was turned on or off.
    bool needsRestart;
};

namespace {

// On the panel
constexpr Point FIRST_OPTION{-124, 130};
constexpr Place OPTION_DESCRIPTION{.at = {-236, -8}, .scale = 0.7f, .anchor = Anchor::LEFT};
constexpr Place SOUND_TEXT{.at = {-110, -90}};
constexpr Place SOUND_BUTTON{.at = {74, -92}};
constexpr Place VOLUME_SLIDER{.at = {0, -145}};
// On their buttons
constexpr Place OPTION_MARK{.at = {30, 32}, .scale = 0.7f};
constexpr Place SOUND_ICON{.at = {44, 34}, .scale = 0.55f};
constexpr Place VOLUME_TEXT{.at = {100, 34}};

constexpr int TOAST_Z = 20;
/// The card font draws it as a percent sign.
constexpr const char* VOLUME_UNIT = "}";

/// Polish words are longer.
float getTextScale(float polishScale) {
    // getTextScale(0.75f) gives 0.75 on a Polish device and 1 on others.
    return engine::getDeviceLanguage() == engine::Language::Polish ? polishScale : 1;
}

} // namespace

SettingsDialog::SettingsDialog(DialogManager* dialogManager)
    : PanelDialog(
          dialogManager,
          {.title = __("SETTINGS"), .scale = {1.1f, 1.3f}, .ribbonY = 223, .closeButton = {292, 222}}),
      volume(PersistentData::getSoundVolume()) {}

SettingsDialog::~SettingsDialog() {
    // Runs even if the slider was never touched; then the value read by the constructor is written
    // back.
    PersistentData::setSoundVolume(volume);
}

bool SettingsDialog::init() {
    if (!PanelDialog::init())
        return false;
    // Comes first, so that the atlas's pictures can be found by name when the pieces below are
    // made.
    engine::FrameCache::get().addAtlas("scontrol.plist");
    toast = Toast::create();
    addChild(toast, TOAST_Z);
    addSoundButton();
    addVolumeSlider();
    // Needs the label, both icons and the slider without checking them, so it must follow the two
    // calls above.
    showSound();
    addOptions();
    return true;
}

// Sound

void SettingsDialog::addSoundButton() {
    addText(getContent(), __("SOUND"), SOUND_TEXT);
    auto* button =
        put(getContent(), createButton("civ/button_red_rect_small", [this] { toggleSound(); }), SOUND_BUTTON);
    // Both icons lie at the same place, and showSound() leaves one of them visible.
    soundOnIcon = put(*button, engine::Sprite::createWithFrame("sound_enabled2.png"), SOUND_ICON);
    soundOffIcon = put(*button, engine::Sprite::createWithFrame("sound_disabled2.png"), SOUND_ICON);
    volumeLabel = addText(*button, "", VOLUME_TEXT);
}

void SettingsDialog::addVolumeSlider() {
    volumeSlider = CustomControlSlider::create("slider_bg.png", "slider_progress.png", "thumb.png");
    // The ends of the track lie beyond what can be reached, so that the thumb stays on it.
    volumeSlider->setRange(-4, 105);
    // The track spans 109 steps from -4 to 105. Volume 1 thus lies 5/109, about 5 percent, from
    // the left end, and 100 as far from the right one. As 0 can't be reached, silence is left to
    // the sound button.
    volumeSlider->setAllowedRange(1, 100);
    // Set before the handler is, so that the starting value can't run changeVolume().
    volumeSlider->setValue(volume);
    volumeSlider->setValueHandler([this](engine::Node*) { changeVolume(); });
    put(getContent(), volumeSlider, VOLUME_SLIDER);
}

void SettingsDialog::toggleSound() {
    // Played while the old setting still holds.
    SoundManager::playClickInvert();
    PersistentData::setSound(!PersistentData::isSoundEnabled());
    showSound();
}

void SettingsDialog::changeVolume() {
    volume = volumeSlider->getValue();
    // The slider's 1 to 100 becomes 0.01 to 1.
    SoundManager::setEffectsVolume(volume / 100);
    showSound();
}

void SettingsDialog::showSound() {
    const bool isOn = PersistentData::isSoundEnabled();
    soundOnIcon->setVisible(isOn);
    soundOffIcon->setVisible(!isOn);
    // The cast drops the fraction, so 57.9 is shown as 57.
    volumeLabel->setText(isOn ? std::to_string(static_cast<int>(volume)) + " " + VOLUME_UNIT : __("OFF"));
    volumeLabel->setScale(isOn ? 1 : getTextScale(0.75f));
    // With the sound off the slider is locked, but `volume` keeps its value for when it is turned
    // on again.
    volumeSlider->setEnabled(isOn);
}

// Options

void SettingsDialog::addOptions() {
    // Must be static: the tap handlers keep references to these rows long after this method has
    // returned. In the last row any mode but 0 counts as on, and turning it on stores 1.
    static const Option options[] = {
        {"HIGH_QUALITY", {0, 0}, &PersistentData::isHdEnabled, &PersistentData::setHdEnabled, true},
        {"SCREEN_SAVE",
         {250, 0},
         &CivPersistentData::getScreenDimming,
         &CivPersistentData::setScreenDimming,
         true},
        {"EVENTS_ON_START",
         {0, -80},
         &CivPersistentData::getSuperComputer,
         &CivPersistentData::setSuperComputer,
         false},
        {"CARDS_MODE",
         {250, -80},
         [] { return CivPersistentData::getTrackMode() != 0; },
         [](bool on) { CivPersistentData::setTrackMode(on ? 1 : 0); },
         false},
    };
    // The second option, at {250, 0}, lands at {126, 130} on the panel; the fourth, at {250, -80},
    // at {126, 50}.
    for (const Option& option : options)
        put(getContent(), createOptionButton(option), {.at = FIRST_OPTION + option.place});
    addText(getContent(), __("EVENTS_ON_START_DESCRIPTION"), OPTION_DESCRIPTION);
}

engine::Button* SettingsDialog::createOptionButton(const Option& option) {
    auto* button = engine::Button::create("civ/checkbox_normal.png", "civ/checkbox_hover.png");
    button->setName(option.text);
    addText(*button, __(option.text), {.at = {138, 32}, .scale = getTextScale(0.85f)});
    engine::Node* unchecked = addPicture(*button, "civ/checkbox_unchecked.png", OPTION_MARK);
    engine::Node* checked = addPicture(*button, "civ/checkbox_checked.png", OPTION_MARK);
    checked->setVisible(option.isOn());
    unchecked->setVisible(!option.isOn());

    // The row is held by reference, the two marks by pointer; the marks are children of this very
    // button.
    button->setTouchHandler(onTap([this, &option, unchecked, checked](engine::Node*) {
        SoundManager::playClick();
        // The visible mark decides, not the stored setting, so a tap always flips what the player
        // sees.
        const bool turnsOn = unchecked->isVisible();
        option.set(turnsOn);
        if (option.needsRestart)
            toast->showWithText(__("THIS_ACTION_REQUIRES_RESTART"));
        unchecked->setVisible(!turnsOn);
        checked->setVisible(turnsOn);
    }));
    return button;
}

} // namespace zelvane::civ
