// The warnings of hunger and revolt.
#pragma once

#include "view/hud/HudSection.h"

#include <set>

namespace zelvane::civ {

class Screens;
enum class Panel;

/// Shows nothing itself. When the turn of the person at the screen would end in hunger or revolt, it has the
/// fitting dialog opened, shortly after the move that led there and once in a turn.
class Warnings : public HudSection {
public:
    explicit Warnings(Screens& screens) : screens(screens) {}
    void refresh(Motion motion) override;
    void forget() { given.clear(); }

private:
    struct Danger;

    bool isDue(const Danger& danger) const;
    void announce(const Danger& danger);

    Screens& screens;
    std::set<Panel> given;
};

} // namespace zelvane::civ
