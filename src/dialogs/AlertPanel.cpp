/*
 * Lays out the picture, title, text and close button that the message boxes share, with all places
 * measured from the visible centre. A dialog calls addAlertPanel once and then addToAlertPanel for
 * each of its buttons.
 */
#include "dialogs/AlertPanel.h"

#include "engine/Label.h"
#include "engine/Sprite.h"
#include "framework/ScreenScale.h"

namespace zelvane::civ {

namespace {

constexpr int PANEL_Z = 1;
constexpr int CONTENT_Z = 2;
constexpr int TITLE_TAG = 1;
constexpr float TEXT_WIDTH = 640;

// Offsets are scaled with the screen: at a ratio of 1.5, the point 332, 97 lies 498 to the right
// and 145.5 up.
engine::Point getPlaceOnPanel(float x, float y) {
    return getVisibleCenter() + engine::Point{x, y} * getScaleRatio();
}

engine::Label* createText(const std::string& text) {
    return engine::Label::create(text, "civ/cardText.fnt", engine::TextAlignment::Center);
}

} // namespace

void addAlertPanel(engine::Node& dialog, const std::string& title, const std::string& text,
                   engine::Node* closeButton) {
    engine::Sprite* panel = engine::Sprite::create("civ/alert.png");
    panel->setPosition(getVisibleCenter());
    dialog.addChild(panel, PANEL_Z);
    if (!title.empty()) {
        engine::Label* label = createText(title);
        label->setPosition(getPlaceOnPanel(0, 108));
        dialog.addChild(label, CONTENT_Z, TITLE_TAG);
    }
    engine::Label* label = createText(text);
    // Messages of the activity may be of any length.
    label->setMaximumLineWidth(TEXT_WIDTH * getScaleRatio());
    label->setPosition(getVisibleCenter());
    dialog.addChild(label, CONTENT_Z);
    // The button is only moved, not added, so the dialog must already hold it.
    closeButton->setPosition(getPlaceOnPanel(332, 97));
}

// All buttons share one height and the layer of the text, above the panel; x is unscaled, and 0 is
// the middle.
void addToAlertPanel(engine::Node& dialog, engine::Node* button, float x) {
    button->setPosition(getPlaceOnPanel(x, -128));
    dialog.addChild(button, CONTENT_Z);
}

} // namespace zelvane::civ
