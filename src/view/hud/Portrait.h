// The face in the upper left corner.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Shows the player whose city is on the table, with a gem in the colour of the player on turn.
class Portrait : public HudSection {
public:
    explicit Portrait(std::function<void()> tapped) : tapped(std::move(tapped)) {}
    bool init() override;
    void refresh(Motion motion) override;

private:
    struct Sitter {
        int seat = -1;
        std::string picture;
        bool isPlaying = true;
        bool operator==(const Sitter&) const = default;
    };

    void refreshFace(Motion motion);
    void refreshGem(Motion motion);

    std::function<void()> tapped;
    Sitter sitter;
    engine::Node* face = nullptr;
    /// Empty when nobody is on turn.
    std::string gemColor;
    engine::Node* gem = nullptr;
};

} // namespace zelvane::civ
