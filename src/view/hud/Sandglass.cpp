/*
 * Condenses the state of the match into a look of colour, sign and enabled flag, and exchanges the
 * button when that look changes. `getLook` settles whether a move is possible first, because the
 * sign depends on it. `refresh` keeps the last look and the current button, so that the old one
 * can fade into the new.
 */
#include "view/hud/Sandglass.h"

#include "game/GameClient.h"
#include "game/Match.h"
#include "game/PhaseEnd.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr float SWING = 10;
constexpr float SWING_TIME = 0.1f;

bool isEnabled(const Match& match) {
    const bool waitsForPlayers = match.isOnline() && match.getStatus() == Match::STATUS_NOBODY;
    return gameClient->canShownSeatMove() && !waitsForPlayers &&
           match.isPlayingOnThisDevice(match.getCurrentPlayer());
}

const char* getSign(Match& match, bool enabled) {
    if (match.getPhase() == Match::MAIN_PHASE)
        return enabled ? "civ/sandglass.png" : "civ/ico_sandglass_disabled.png";
    if (!enabled)
        return "civ/ico_next_disabled.png";
    return PhaseEnd(match).shouldAttackWar() ? "civ/ico_attack.png" : "civ/ico_next.png";
}

} // namespace

Sandglass::Look Sandglass::getLook() {
    const bool enabled = isEnabled(getMatch());
    return {getActivePlayerColor(), getSign(getMatch(), enabled), enabled};
}

void Sandglass::refresh(Motion motion) {
    const Look look = getLook();
    // Stores the new look and compares the former one in a single step. A fresh `Look` has an
    // empty sign, which `getSign` never returns, so the first refresh builds a button.
    if (std::exchange(shown, look) == look)
        return;
    CivButton* coming = createDiscButton(Disc::Sandglass, look.color, look.sign, tapped);
    coming->setName(NodeName::SANDGLASS);
    coming->setEnabled(look.isEnabled);
    addChild(coming);
    crossFade(std::exchange(button, coming), coming, motion);
}

void Sandglass::shake() {
    Node& holder = *getParent();
    // A shake begun while the holder moves would take a displaced position for its rest and leave
    // it there.
    if (holder.hasActions())
        return;
    const Point rest = holder.getPosition();
    const Point swing = scaled(Point{SWING, 0});
    // The offsets run +10, -10, +10, -10, +10, 0, in 0.05 + 4 * 0.1 + 0.05 = 0.5 seconds.
    ActionPtr toAndFro = sequence(moveTo(SWING_TIME, rest - swing), moveTo(SWING_TIME, rest + swing));
    holder.runAction(sequence(moveTo(SWING_TIME / 2, rest + swing), repeat(2, std::move(toAndFro)),
                              moveTo(SWING_TIME / 2, rest)));
}

} // namespace zelvane::civ
