// The coins in the top band that warn of corruption, and the resources that it asks for.
#pragma once

#include "view/hud/HudSection.h"

#include <vector>

namespace engine {
class Label;
}

namespace zelvane::civ {

/// One coin for every two resources that will be lost at the end of the turn.
class CorruptionCoins : public HudSection {
public:
    bool init() override;
    void refresh(Motion motion) override;

private:
    /// From the left, without those that are vanishing.
    std::vector<engine::Node*> coins;
    engine::Label* loss = nullptr;
};

} // namespace zelvane::civ
