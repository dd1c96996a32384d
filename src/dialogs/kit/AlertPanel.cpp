/*
 * Lays out the alert panel around the centre of the screen: the picture lies at the bottom, with
 * the texts and the buttons above it.
 */
#include "dialogs/kit/AlertPanel.h"

#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

constexpr Place PANEL{.from = Anchor::CENTER, .z = 1};
constexpr Place TITLE{.at = {0, 108}, .from = Anchor::CENTER, .z = 2};
/// Messages of the activity may be of any length.
constexpr Place TEXT{.from = Anchor::CENTER, .z = 2, .wrapAt = 640};
constexpr Place BUTTON{.at = {0, -128}, .from = Anchor::CENTER, .z = 2};
constexpr engine::Point CLOSE_BUTTON{332, 97};

} // namespace

void addAlertPanel(engine::Node& dialog, const std::string& title, const std::string& text,
                   engine::Node* closeButton) {
    addPicture(dialog, "civ/alert.png", PANEL);
    addText(dialog, title, TITLE);
    addText(dialog, text, TEXT);
    // The close button is only moved here, not added: the dialog must already have created it, and
    // it can't be null.
    closeButton->setPosition(onScreen(Anchor::CENTER, CLOSE_BUTTON));
}

void addToAlertPanel(engine::Node& dialog, engine::Node* button, float x) {
    put(dialog, button, BUTTON.movedBy({x, 0}));
}

} // namespace zelvane::civ
