// A round button: a ring with an icon in it.
#pragma once

#include "engine/Button.h"

#include <string>

namespace zelvane {

/// What stands in the ring decides how large both are and where the icon lies.
enum class FrameButtonType { Government, Leader, Pact, Rebellion, Hunger, War, Impact };

/// A plain button otherwise. The icon is its child, so that the caller finds it again and can exchange it.
class FrameButton : public engine::Button {
public:
    /// The icon is a sprite with the given tag.
    static FrameButton* create(const std::string& iconFile, int iconTag, FrameButtonType type);

private:
    bool initWithIcon(const std::string& iconFile, int iconTag, FrameButtonType type);
};

} // namespace zelvane
