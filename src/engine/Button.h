// A widget with a picture for each state.
#pragma once

#include "engine/Sprite.h"
#include "engine/Widget.h"

#include <string>

namespace engine {

/// As large as its normal picture; the others are scaled to fit it. An empty name means no picture: the
/// normal one stays. Children are visible in every state.
class Button : public Widget {
public:
    /// Never null; without its pictures the button is empty.
    static Button* create(const std::string& normal, const std::string& pressed = "",
                          const std::string& disabled = "", PictureSource source = PictureSource::File);

    Button();
    /// False only when a named atlas frame is missing; missing files leave the button empty.
    bool initWithPictures(const std::string& normal, const std::string& pressed = "",
                          const std::string& disabled = "", PictureSource source = PictureSource::File);
    void setPictures(const std::string& normal, const std::string& pressed = "",
                     const std::string& disabled = "", PictureSource source = PictureSource::File);

    /// Also switches between the normal and the disabled look. `Widget::setEnabled` leaves the look alone.
    void setEnabled(bool value) override;
    void setContentSize(Size value) override;
    void setFlippedX(bool value) override;
    void setFlippedY(bool value) override;
    void setColor(Color value) override;

    Sprite* getNormalPicture() const { return normalPicture; }
    Sprite* getPressedPicture() const { return pressedPicture; }
    Sprite* getDisabledPicture() const { return disabledPicture; }

protected:
    // The looks; derived classes that keep look and touch apart replace the first two.
    virtual void onPressStateChangedToNormal();
    virtual void onPressStateChangedToPressed();
    void showDisabledLook();

    void onPressedChanged(bool pressed) override;

private:
    /// Shows one picture and hides the others.
    void showPicture(Sprite* picture);

    // The node holds them as its parts.
    Sprite* normalPicture;
    Sprite* pressedPicture;
    Sprite* disabledPicture;
};

} // namespace engine
