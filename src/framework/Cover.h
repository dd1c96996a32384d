// The picture behind a whole screen.
#pragma once

#include "engine/Sprite.h"

#include <string>

namespace zelvane {

/// A sprite in the middle of the screen that leaves no border: it is enlarged where it must be, never
/// reduced.
engine::Sprite* createCover(const std::string& file);

} // namespace zelvane
