// The fists on a tab of the hand: one for each action that is left.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <map>
#include <vector>

namespace zelvane::civ {

/// Gained actions roll in from the edge of the screen, spent ones roll off the tab one after the other. The
/// others close the gaps.
class ActionMarkers : public HudSection {
public:
    /// What one stat has left: its markers stand side by side.
    struct Actions {
        int statId;
        engine::Color color = engine::Color::White;
    };
    struct Kind {
        std::vector<Actions> actions;
        const char* picture;
        /// Of the first marker, from the lower left corner of the tab.
        engine::Point first;
        /// 1 when the row grows to the right, -1 to the left.
        float direction;
    };
    static const Kind CIVIL;
    static const Kind MILITARY;

    /// `allSpent` may be empty; it runs when the last marker has fallen.
    ActionMarkers(const Kind& kind, std::function<void()> allSpent)
        : kind(kind), allSpent(std::move(allSpent)) {}
    void refresh(Motion motion) override;

private:
    struct Marker {
        engine::Node* node;
        /// Where it stands, or is on its way to. In design units.
        engine::Point place;
    };

    /// How many there are now.
    static int count(const Actions& actions);
    /// Gives back how long the last of them waits.
    float rollOffSpent();
    /// Those that are there move to their places, new ones roll in.
    void lineUp(float step, Motion motion);
    static void move(Marker& marker, engine::Point place, Motion motion);
    void rollIn(engine::Node& marker, float wait) const;
    void rollOff(engine::Node& marker, float wait) const;

    const Kind& kind;
    std::function<void()> allSpent;
    /// By stat, without those that are rolling off.
    std::map<int, std::vector<Marker>> markers;
};

} // namespace zelvane::civ
