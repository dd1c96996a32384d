// The fists on a tab of the hand: one for each action that is left.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <optional>
#include <vector>

namespace zelvane::civ {

/// Gained actions roll in from the edge of the screen, spent ones roll off the tab one after the other.
/// Actions for units only stand last, in a colour of their own.
class ActionMarkers : public HudSection {
public:
    struct Kind {
        int statId;
        const char* picture;
        /// Of the first marker, from the lower left corner of the tab.
        engine::Point first;
        /// 1 when the row grows to the right, -1 to the left.
        float direction;
        /// Of the actions for units only, if there are any.
        std::optional<int> statIdForUnits{};
    };
    static const Kind CIVIL;
    static const Kind MILITARY;

    /// `allSpent` may be empty; it runs when the last marker has fallen.
    ActionMarkers(const Kind& kind, std::function<void()> allSpent)
        : kind(kind), allSpent(std::move(allSpent)) {}
    void refresh(Motion motion) override;

private:
    void changeTo(int wanted, int forUnits, Motion motion);
    void lineUp(float newStep, int forUnits, Motion motion);
    engine::Node* addMarker();
    void rollIn(engine::Node& marker, float wait) const;
    void rollOff(engine::Node& marker, float wait) const;
    engine::Point getPlace(int index) const;

    const Kind& kind;
    std::function<void()> allSpent;
    /// Without those that are rolling off.
    std::vector<engine::Node*> markers;
    /// From one marker to the next, in design units.
    float step = 0;
};

} // namespace zelvane::civ
