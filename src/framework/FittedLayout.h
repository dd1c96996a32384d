// Layout files on the screen of this run.
#pragma once

#include "engine/Layout.h"

#include <string>

namespace zelvane {

/// Layout files count in pixels of the large pictures. Loads one and fits it to the screen and to the picture
/// set of this run: places and sizes of the root and of all that it holds then measure the same for both
/// sets. Null when the file is missing or damaged.
engine::Layout* loadFittedLayout(const std::string& file);

} // namespace zelvane
