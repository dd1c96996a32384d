// For widgets that only care about being tapped.
#pragma once

#include "engine/Widget.h"

#include <functional>
#include <utility>

namespace zelvane {

/// Passes on the end of a touch inside the widget and nothing else:
///     button->setTouchHandler(onTap([this](engine::Node* sender) { clickOk(sender); }));
inline engine::TouchHandler onTap(std::function<void(engine::Node* sender)> tapped) {
    return [tapped = std::move(tapped)](engine::Node* sender, engine::TouchKind kind) {
        if (kind == engine::TouchKind::Ended)
            tapped(sender);
    };
}

} // namespace zelvane
