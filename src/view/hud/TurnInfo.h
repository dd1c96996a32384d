// Era, year, name and phase in the top band.
#pragma once

#include "view/hud/HudSection.h"

namespace zelvane::civ {

class PoppingLabel;

/// The name is that of the shown player, who need not be on turn.
class TurnInfo : public HudSection {
public:
    bool init() override;
    void refresh(Motion motion) override;

private:
    PoppingLabel* era = nullptr;
    PoppingLabel* year = nullptr;
    PoppingLabel* playerName = nullptr;
    PoppingLabel* phase = nullptr;
};

} // namespace zelvane::civ
