// A text of the HUD that catches the eye when it changes.
#pragma once

#include "view/hud/HudSection.h"
#include "view/kit/Pieces.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Shrinks away, comes back too large with its new text, and settles. A long text rests smaller.
class PoppingLabel : public engine::Label {
public:
    struct Look {
        Place place;
        /// The room that it has, in design units.
        float width;
        /// How much larger than at rest it comes back.
        float peak = 1.6f;
    };

    static PoppingLabel* add(engine::Node& parent, const Look& look);

    explicit PoppingLabel(const Look& look) : look(look) {}
    bool init() override;

    void show(const std::string& text, Motion motion);
    /// Pops from one number to another in steps, whose sign tells the direction. `done` may be empty.
    void count(int from, int to, int step, std::function<void()> done);

private:
    void pop(std::function<void()> done);
    /// Takes on the text, at the size at which it rests.
    void write();

    Look look;
    std::string wanted;
};

} // namespace zelvane::civ
