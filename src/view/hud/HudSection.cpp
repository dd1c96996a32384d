/*
 * Gives the HUD's sections their common ground: access to the match and the shown seat through
 * `gameClient`, the test for what a mission has taught, and a cross-fade between two pieces.
 */
#include "view/hud/HudSection.h"

#include "game/GameClient.h"
#include "game/Match.h"

namespace zelvane::civ {

namespace {

constexpr float FADE_TIME = 0.3f;

} // namespace

bool HudSection::isTaught(Mission since) {
    return !getMatch().isMission() || getMatch().getMissionId() >= since;
}

Match& HudSection::getMatch() {
    return *gameClient->getMatch();
}

Player& HudSection::getShownPlayer() {
    return *gameClient->getActivePlayer();
}

Civilization& HudSection::getShownCivilization() {
    return *gameClient->getShownCivilization();
}

void HudSection::crossFade(engine::Node* leaving, engine::Node* coming, Motion motion) {
    if (motion == Motion::AtOnce) {
        if (leaving)
            leaving->removeFromParent();
        return;
    }
    if (leaving) {
        // The leaving piece gives up its name at once, so a lookup by that name during its 0.3
        // seconds of fading does not find it.
        leaving->setName("");
        leaving->stopAllActions();
        leaving->runAction(engine::sequence(engine::fadeOut(FADE_TIME), engine::removeSelf()));
    }
    if (coming) {
        coming->setOpacity(0);
        coming->runAction(engine::fadeIn(FADE_TIME));
    }
}

} // namespace zelvane::civ
