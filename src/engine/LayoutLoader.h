// Builds a tree of widgets from a layout file.
//
// The file is JSON: a root object with "size", "z" and "children". Every node has a "name" and a "type"
// (layout, image, text, button, scroll) and may have "pos", "anchor", "scale" (a number or a pair), "rot",
// "z", "tag", "opacity", "visible", "color" and "flip" ("x", "y", "xy"). To them come
//     layout, scroll: "size"; scroll also "inner", the size of what is scrolled
//     image, button:  "src", "frame" (true for a frame of an atlas); button also "pressed" and "disabled"
//     text:           "font", "text"
#pragma once

#include "engine/Layout.h"

#include <string>

namespace engine {

/// All values are used as they are written: whoever shows the layout scales it to the picture set. Null, and
/// a line in the log, when the file is missing or damaged; a node of unknown type is left out.
Layout* loadLayout(const std::string& file);

} // namespace engine
