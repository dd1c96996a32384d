// The coins in the top band that warn of corruption.
#pragma once

#include "view/hud/HudSection.h"

#include <vector>

namespace zelvane::civ {

/// One coin for every two resources that will be lost at the end of the turn.
class CorruptionCoins : public HudSection {
public:
    void refresh(Motion motion) override;

private:
    /// From the left, without those that are vanishing.
    std::vector<engine::Node*> coins;
};

} // namespace zelvane::civ
