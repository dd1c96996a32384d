// What the sections of the HUD have in common.
#pragma once

#include "engine/Node.h"
#include "game/Mission.h"

namespace zelvane::civ {

class Civilization;
class Match;
class Player;

/// The first picture of a match stands at once; all later changes move.
enum class Motion { AtOnce, Animated };

/// One thing that the HUD tells about the shown civilization. It is empty until its first refresh, and its
/// pieces lie around its own position.
class HudSection : public engine::Node {
public:
    /// Does nothing when the section shows that already, or is on its way there.
    virtual void refresh(Motion motion) = 0;

    /// Missions hide what a later one brings in; a free match shows everything.
    static bool isTaught(Mission since);

protected:
    static Match& getMatch();
    static Player& getShownPlayer();
    static Civilization& getShownCivilization();

    /// Lets one piece give way to another one that lies in the section already. Either may be null.
    static void crossFade(engine::Node* leaving, engine::Node* coming, Motion motion);
};

} // namespace zelvane::civ
