// The button that ends the phase.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <string>

namespace zelvane {
class CivButton;
}

namespace zelvane::civ {

/// Its sign tells what comes next: a sandglass ends the main phase, an arrow the political one, and swords
/// begin the war that is due. It is grey while the shown seat can't move, and reports taps all the same.
class Sandglass : public HudSection {
public:
    explicit Sandglass(std::function<void()> tapped) : tapped(std::move(tapped)) {}
    void refresh(Motion motion) override;

    /// Reminds the player that nothing else is left to do. The holder that it lies on shakes along.
    void shake();

private:
    struct Look {
        std::string color;
        std::string sign;
        bool isEnabled = false;
        bool operator==(const Look&) const = default;
    };
    static Look getLook();

    std::function<void()> tapped;
    Look shown;
    CivButton* button = nullptr;
};

} // namespace zelvane::civ
