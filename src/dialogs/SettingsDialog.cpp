/*
 * Builds the settings panel and ties each control to a stored preference. `init` puts up the
 * panel, the sound controls and the checkboxes in turn; after that the touch and value handlers do
 * the work. The sound button and the slider both end in `showSound`, which redraws the sound
 * controls from the stored switch and the member `volume`. That member carries the volume from
 * `init` until `onCloseEnd` writes it back. The checkboxes come from one table whose entries read
 * and write their setting through function pointers.
 */
#include "dialogs/SettingsDialog.h"

#include "engine/Device.h"
#include "engine/FrameCache.h"
#include "engine/ImageView.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "framework/Toast.h"

namespace zelvane::civ {

using engine::Point;

/// The place is in design units, relative to the first option.
struct SettingsDialog::Option {
    // Key of the translated label, and also the name given to the button's node.
    const char* text;
    Point place;
    bool (*isOn)();
    void (*set)(bool on);
    // Brings up the toast about a restart whichever way the box is switched; the new value is
    // stored all the same.
    bool needsRestart;
};

namespace {

constexpr const char* FONT = "civ/cardText.fnt";
constexpr int CONTENT_Z = 4;
constexpr int TOAST_Z = 20;
/// The card font draws it as a percent sign.
constexpr const char* VOLUME_UNIT = "}";

/// Polish words are longer.
float getTextScale(float polishScale) {
    return engine::getDeviceLanguage() == engine::Language::Polish ? polishScale : 1;
}

} // namespace

bool SettingsDialog::init() {
    if (!Dialog::init())
        return false;
    engine::FrameCache::get().addAtlas("scontrol.plist");
    // Read before the sound controls are made, because they take the slider's first value and the
    // shown number from it.
    volume = PersistentData::getSoundVolume();
    toast = Toast::create();
    addChild(toast, TOAST_Z);
    addPanel();
    addSoundControls();
    addOptions();
    return true;
}

void SettingsDialog::addPanel() {
    const float ratio = getScaleRatio();
    const Point center = getVisibleCenter();
    auto* panel = engine::ImageView::create("civ/bg_brown.png");
    panel->setPosition(center);
    panel->setScale(1.1f, 1.3f);
    addChild(panel, 0);
    removeHelpButton();
    getX()->setPosition(center + Point{292, 222} * ratio);

    engine::Sprite* header = engine::Sprite::create("civ/header_brown2.png");
    header->setPosition(center + Point{0, 223} * ratio);
    addChild(header, 0);
    addText(__("SETTINGS"), {0, 225}, 2);
}

// Takes the place in design units from the centre of the visible area and scales it here, so
// callers pass it unscaled.
engine::Label* SettingsDialog::addText(const std::string& text, Point place, int z) {
    auto* label = engine::Label::create(text, FONT);
    label->setPosition(getVisibleCenter() + place * getScaleRatio());
    addChild(label, z);
    return label;
}

// Sound

void SettingsDialog::addSoundControls() {
    const float ratio = getScaleRatio();
    addText(__("SOUND"), {-110, -90}, CONTENT_Z);

    auto* button =
        engine::Button::create("civ/button_red_rect_small.png", "civ/button_red_rect_small_hover.png");
    button->setPosition(getVisibleCenter() + Point{74, -92} * ratio);
    button->setTouchHandler(onTap([this](engine::Node*) { toggleSound(); }));
    addChild(button, CONTENT_Z);
    // Both icons lie on the same spot of the button; `showSound` leaves one of them visible.
    const auto addIcon = [&](const char* frame) {
        engine::Sprite* icon = engine::Sprite::createWithFrame(frame);
        icon->setScale(0.55f);
        icon->setPosition(Point{44, 34} * ratio);
        button->addChild(icon);
        return icon;
    };
    soundOnIcon = addIcon("sound_enabled2.png");
    soundOffIcon = addIcon("sound_disabled2.png");
    volumeLabel = engine::Label::create("", FONT);
    volumeLabel->setPosition(Point{100, 34} * ratio);
    button->addChild(volumeLabel);

    volumeSlider = CustomControlSlider::create("slider_bg.png", "slider_progress.png", "thumb.png");
    // The ends of the track lie beyond what can be reached, so that the thumb stays on it.
    volumeSlider->setRange(-4, 105);
    // With 1 as the lowest value the slider doesn't reach 0; silence is a separate switch, set by
    // the button above.
    volumeSlider->setAllowedRange(1, 100);
    volumeSlider->setValue(volume);
    volumeSlider->setPosition(getVisibleCenter() + Point{0, -145} * ratio);
    // Set after the first value, so that placing the thumb can't run `changeVolume` while the
    // controls are still being built.
    volumeSlider->setValueHandler([this](engine::Node*) { changeVolume(); });
    addChild(volumeSlider, CONTENT_Z);
    // Comes last because it touches both icons, the label and the slider, which must all exist by
    // now.
    showSound();
}

void SettingsDialog::toggleSound() {
    SoundManager::playClickInvert();
    PersistentData::setSound(!PersistentData::isSoundEnabled());
    showSound();
}

void SettingsDialog::changeVolume() {
    volume = volumeSlider->getValue();
    // The effects volume is a fraction: 50 on the slider becomes 0.5.
    SoundManager::setEffectsVolume(volume / 100);
    showSound();
}

void SettingsDialog::showSound() {
    // The switch is read from storage but the number from `volume`, since the stored volume stays
    // old until the dialog closes.
    const bool isOn = PersistentData::isSoundEnabled();
    soundOnIcon->setVisible(isOn);
    soundOffIcon->setVisible(!isOn);
    // The cast cuts off decimals: 57.9 becomes "57 }", which the font draws as 57 percent.
    volumeLabel->setText(isOn ? std::to_string(static_cast<int>(volume)) + " " + VOLUME_UNIT : __("OFF"));
    // The same label shows numbers and the word for off, so the scale has to go back to 1 when the
    // sound returns.
    volumeLabel->setScale(isOn ? 1 : getTextScale(0.75f));
    volumeSlider->setEnabled(isOn);
}

void SettingsDialog::onCloseEnd() {
    // The only place that stores the volume; without it a change would last no longer than the
    // sound manager's current setting.
    PersistentData::setSoundVolume(volume);
    Dialog::onCloseEnd();
}

// Options

void SettingsDialog::addOptions() {
    // Static, because the touch handlers keep references to these entries long after this method
    // has returned. The track mode is a number behind a checkbox: anything but 0 counts as on, and
    // switching on writes 1.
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
    // Place of the first option from the centre; the others add their own, so {250, -80} ends up
    // at {126, 50} before scaling.
    constexpr Point FIRST_PLACE{-124, 130};

    for (const Option& option : options) {
        engine::Button* button = createOptionButton(option);
        button->setPosition(getVisibleCenter() + (FIRST_PLACE + option.place) * getScaleRatio());
        addChild(button, CONTENT_Z);
    }
    // Below its option, flush with the left edge of the buttons.
    engine::Label* description =
        addText(__("EVENTS_ON_START_DESCRIPTION"), FIRST_PLACE + Point{-112, -138}, CONTENT_Z);
    // The position now means the left edge, so the text grows to the right whatever the length of
    // its translation.
    description->setAnchor(0, 0.5f);
    description->setScale(0.7f);
}

engine::Button* SettingsDialog::createOptionButton(const Option& option) {
    const float ratio = getScaleRatio();
    auto* button = engine::Button::create("civ/checkbox_normal.png", "civ/checkbox_hover.png");
    button->setName(option.text);

    auto* label = engine::Label::create(__(option.text), FONT);
    label->setPosition(Point{138, 32} * ratio);
    label->setScale(getTextScale(0.85f));
    button->addChild(label);

    const auto addMark = [&](const char* picture, bool visible) {
        auto* mark = engine::ImageView::create(picture);
        mark->setPosition(Point{30, 32} * ratio);
        mark->setScale(0.7f);
        mark->setVisible(visible);
        button->addChild(mark);
        return mark;
    };
    const bool isOn = option.isOn();
    engine::Node* unchecked = addMark("civ/checkbox_unchecked.png", !isOn);
    engine::Node* checked = addMark("civ/checkbox_checked.png", isOn);

    button->setTouchHandler(onTap([this, &option, unchecked, checked](engine::Node*) {
        SoundManager::playClick();
        // The visible mark serves as the state of the box: if the empty one shows, this tap turns
        // the setting on. Both marks must therefore change together below, or the next tap would
        // go the wrong way.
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
