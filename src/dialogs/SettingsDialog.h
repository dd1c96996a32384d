// The settings: sound, pictures, computer players, card names.
#pragma once

#include "engine/Label.h"
#include "framework/CustomControlSlider.h"
#include "framework/Dialog.h"

namespace zelvane {
class Toast;
}

namespace zelvane::civ {

/// Every change is stored at once, but for the volume: that is heard at once and stored when the dialog
/// closes.
class SettingsDialog : public Dialog {
public:
    static constexpr int TAG = 16191;

    static SettingsDialog* create(DialogManager* dialogManager) {
        return engine::createNode<SettingsDialog>(dialogManager);
    }

    explicit SettingsDialog(DialogManager* dialogManager)
        : Dialog(dialogManager, DialogBackground::Dark, true) {}
    bool init() override;
    int getDialogTag() const override { return TAG; }

protected:
    void onCloseEnd() override;

private:
    /// A setting that is on or off.
    struct Option;

    void addPanel();
    void addSoundControls();
    void addOptions();
    engine::Button* createOptionButton(const Option& option);
    engine::Label* addText(const std::string& text, engine::Point place, int z);

    void toggleSound();
    void changeVolume();
    /// Icon, number and slider as the sound is now.
    void showSound();

    float volume = 0;
    // The children keep them alive.
    engine::Label* volumeLabel = nullptr;
    engine::Sprite* soundOnIcon = nullptr;
    engine::Sprite* soundOffIcon = nullptr;
    CustomControlSlider* volumeSlider = nullptr;
    Toast* toast = nullptr;
};

} // namespace zelvane::civ
