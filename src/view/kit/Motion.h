// Moves what is on the screen already.
#pragma once

#include "engine/Label.h"

#include <string>

namespace zelvane::civ {

/// In place of whatever the node was doing; with no time it is there at once.
void slideTo(engine::Node& node, engine::Point position, float seconds);
/// Gives a node another parent, and leaves it where it is on the screen. Its own actions end.
void reparent(engine::Node& node, engine::Node& parent, int z);

/// Gives a label another text with a little jump, by so much beyond the scale at which it rests. Nothing
/// happens when the text is the same.
void popText(engine::Label& label, const std::string& text, float restingScale = 1, float jump = 1.5f);

} // namespace zelvane::civ
