// A button that can look disabled and still answer a tap, for instance with the reason why it is.
#pragma once

#include "engine/Button.h"

#include <string>

namespace zelvane {

/// Keeps apart what the engine's button switches together: how it looks, and whether it hears taps.
class CivButton : public engine::Button {
public:
    static CivButton* create(const std::string& normal, const std::string& pressed = "",
                             const std::string& disabled = "",
                             engine::PictureSource source = engine::PictureSource::File);

    /// Changes the look. A button that looks disabled goes on calling its handler.
    void setEnabled(bool value) override;
    bool getIsEnabled() const { return looksEnabled; }
    /// Decides whether taps reach the button, which keeps its look.
    void setCallbacksEnabled(bool value);
    bool areCallbacksEnabled() const { return isEnabled(); }

protected:
    void onPressStateChangedToNormal() override;
    void onPressStateChangedToPressed() override;

private:
    void showDisabledPicture(engine::Color color, engine::BlendMode blendMode);

    bool looksEnabled = true;
};

} // namespace zelvane
