// A widget that is switched on and off by tapping.
#pragma once

#include "engine/Sprite.h"
#include "engine/Widget.h"

#include <functional>
#include <string>

namespace engine {

/// Tells its handler about taps only; `setSelected` changes the state silently, so a handler may set it right
/// again.
class CheckBox : public Widget {
public:
    using SelectionHandler = std::function<void(Node* sender, bool selected)>;

    static CheckBox* create();

    CheckBox();
    /// The mark of the selected state lies over the normal or disabled picture. Empty names mean no picture.
    void setPictures(const std::string& normal, const std::string& pressed, const std::string& selectedMark,
                     const std::string& disabled, const std::string& disabledMark,
                     PictureSource source = PictureSource::File);

    bool isSelected() const { return selected; }
    void setSelected(bool value);
    void setSelectionHandler(SelectionHandler value) { selectionHandler = std::move(value); }

protected:
    // The looks, which change no state.
    void showNormalLook();
    void showDisabledLook();

    void onPressedChanged(bool pressed) override;
    void onTapped() override;

private:
    void showPictures();

    SelectionHandler selectionHandler;
    bool selected = false;
    bool looksPressed = false;
    bool looksDisabled = false;
    // The node holds them as its parts.
    Sprite* normalPicture;
    Sprite* pressedPicture;
    Sprite* selectedMark;
    Sprite* disabledPicture;
    Sprite* disabledMark;
};

} // namespace engine
