// One of the brass rings below the top band: culture, science, resources, food, strength and so on.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <string>

namespace engine {
class Sprite;
}

namespace zelvane::civ {

class PoppingLabel;

/// The stat's icon, its value on a badge in the seat's colour and, if it grows each turn, its production on a
/// small dot. A number that changes pops, and the difference blinks in green or red. When the table turns to
/// another seat, the badge dips behind the ring and comes back with that seat's value.
class ResourceSprite : public HudSection {
public:
    /// The rings dip one after the other, by their `index` in the row.
    ResourceSprite(int statId, int index, std::function<void()> tapped);
    bool init() override;
    void refresh(Motion motion) override;

private:
    void showValue(Motion motion);
    void showProduction(Motion motion);
    void blinkDifferences();
    void dip();
    void takeOnSeat(Motion motion);

    int statId;
    int index;
    std::function<void()> tapped;

    std::string seatColor;
    /// The badge still shows the seat before.
    bool isDipping = false;
    int value = 0;
    int production = 0;

    engine::Sprite* badge = nullptr;
    PoppingLabel* valueLabel = nullptr;
    /// Null for a stat without production.
    PoppingLabel* productionLabel = nullptr;
};

} // namespace zelvane::civ
