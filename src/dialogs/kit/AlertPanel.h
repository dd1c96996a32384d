// The panel that the game's message boxes and questions share.
#pragma once

#include "engine/Node.h"

#include <string>

namespace zelvane::civ {

/// Adds the panel with its title, text and close button to a dialog.
void addAlertPanel(engine::Node& dialog, const std::string& title, const std::string& text,
                   engine::Node* closeButton);

/// Puts a button on the panel's lower edge, `x` design points right of the middle.
void addToAlertPanel(engine::Node& dialog, engine::Node* button, float x);

} // namespace zelvane::civ
