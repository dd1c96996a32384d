// A thumb on a track that sets a value.
#pragma once

#include "engine/Sprite.h"
#include "engine/Widget.h"

#include <functional>

namespace engine {

/// The track spans the whole range of values; only those of the allowed range can be reached. The handler
/// hears of every change by the finger, none made by code.
class Slider : public Widget {
public:
    using ValueHandler = std::function<void(Node* sender)>;

    static Slider* create(Sprite* background, Sprite* progress, Sprite* thumb);

    bool initWithSprites(Sprite* background, Sprite* progress, Sprite* thumb);

    float getValue() const { return value; }
    void setValue(float newValue);
    /// What the ends of the track stand for.
    void setRange(float minimum, float maximum);
    /// What can be reached.
    void setAllowedRange(float minimum, float maximum);
    void setValueHandler(ValueHandler handler) { valueHandler = std::move(handler); }

    Sprite* getBackground() const { return background; }
    Sprite* getProgress() const { return progress; }
    Sprite* getThumb() const { return thumb; }

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch& touch) override;

private:
    void followTouch(const Touch& touch);
    void placeThumb();

    ValueHandler valueHandler;
    float value = 0;
    float minimum = 0;
    float maximum = 100;
    float allowedMinimum = 0;
    float allowedMaximum = 100;
    // The node holds them as its parts.
    Sprite* background = nullptr;
    Sprite* progress = nullptr;
    Sprite* thumb = nullptr;
    /// The part of the texture that shows the full progress.
    Rect fullProgress;
};

} // namespace engine
