// The buttons on the panels of the game's dialogs: a coloured plate with a word on it.
#pragma once

#include "engine/Button.h"

#include <string>

namespace zelvane::civ {

/// The colour of the player whose civilization is shown, as it stands in the names of pictures; "red" outside
/// a match.
std::string getActivePlayerColor();

/// A plate in a player's colour ("red", "blue", "yellow" or "green") with a text in its middle.
engine::Button* createTextButton(const std::string& color, const std::string& text);

} // namespace zelvane::civ
