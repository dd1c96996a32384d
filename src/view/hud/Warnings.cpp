/*
 * Checks the shown civilization for revolt and hunger after an animated refresh, and opens the
 * fitting dialog after a delay. `refresh` merely schedules; `announce` checks everything again
 * when the time has come, because the danger, the phase or the shown seat may have changed.
 * `given` holds the panels opened so far, until `forget` clears it.
 */
#include "view/hud/Warnings.h"

#include "framework/CivSoundManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/Screens.h"

namespace zelvane::civ {

namespace {

constexpr float DELAY = 0.6f;

bool willStarve(Civilization& civilization) {
    return civilization.getMissingFood() > 0;
}

/// Missions explain a revolt in their lessons.
bool willRevolt(Civilization& civilization) {
    return !gameClient->getMatch()->isMission() && gameClient->getBrain()->checkRebellion(&civilization);
}

} // namespace

struct Warnings::Danger {
    Panel panel;
    bool (*threatens)(Civilization&);
    void (*playSound)();
};

void Warnings::refresh(Motion motion) {
    // Static, because the delayed calls keep a reference to an entry after `refresh` has returned.
    static constexpr Danger DANGERS[] = {
        {Panel::Revolt, willRevolt, CivSoundManager::playRevolution},
        {Panel::Hunger, willStarve, CivSoundManager::playHunger},
    };
    if (motion == Motion::AtOnce)
        return;
    for (const Danger& danger : DANGERS) {
        if (!given.contains(danger.panel) && danger.threatens(getShownCivilization()))
            runAction(engine::after(DELAY, [this, &danger] { announce(danger); }));
    }
}

// Several refreshes within the delay schedule several announcements. The look into `given` lets
// the first that is due through and stops the rest.
bool Warnings::isDue(const Danger& danger) const {
    return !given.contains(danger.panel) && gameClient->canShownSeatMove() &&
           gameClient->isShownSeatPlayedHere() && getMatch().getPhase() == Match::MAIN_PHASE &&
           danger.threatens(getShownCivilization());
}

void Warnings::announce(const Danger& danger) {
    if (!isDue(danger))
        return;
    // Noted before the dialog opens, so that a refresh during the opening finds the warning given.
    given.insert(danger.panel);
    danger.playSound();
    screens.open(danger.panel, nullptr);
}

} // namespace zelvane::civ
