// The settings: sound, pictures, computer players, card names.
#pragma once

#include "dialogs/kit/PanelDialog.h"
#include "engine/Label.h"
#include "framework/CustomControlSlider.h"

namespace zelvane {
class Toast;
}

namespace zelvane::civ {

/// Every change is stored at once, but for the volume: that is heard at once and stored when the dialog goes,
/// also with the whole window.
class SettingsDialog : public PanelDialog {
public:
    static constexpr int TAG = 16191;

    static SettingsDialog* create(DialogManager* dialogManager) {
        return engine::createNode<SettingsDialog>(dialogManager);
    }

    explicit SettingsDialog(DialogManager* dialogManager);
    ~SettingsDialog() override;
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    /// A setting that is on or off.
    struct Option;

    void addSoundButton();
    void addVolumeSlider();
    void addOptions();
    engine::Button* createOptionButton(const Option& option);

    void toggleSound();
    void changeVolume();
    /// Icon, number and slider as the sound is now.
    void showSound();

    float volume;
    // The children keep them alive.
    engine::Label* volumeLabel = nullptr;
    engine::Sprite* soundOnIcon = nullptr;
    engine::Sprite* soundOffIcon = nullptr;
    CustomControlSlider* volumeSlider = nullptr;
    Toast* toast = nullptr;
};

} // namespace zelvane::civ
