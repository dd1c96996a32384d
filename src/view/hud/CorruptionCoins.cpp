/*
 * Compares the coins on show with the corruption that is due, and adds or removes coins at the
 * right end until the count fits. The label with the loss moves along behind them.
 */
#include "view/hud/CorruptionCoins.h"

#include "game/component/Stat.h"
#include "game/player/Civilization.h"
#include "game/player/StorageShelves.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"
#include "view/kit/TextStat.h"

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr float STEP = 10;
constexpr float COIN_SCALE = 0.8f;
/// From where the next coin would lie.
constexpr Place LOSS{.at = {5, 2}, .scale = 0.7f, .anchor = Anchor::LEFT};

// Swells to 1.2, then settles; with 0 it vanishes after 0.25 seconds.
ActionPtr popTo(float scale) {
    return sequence(scaleTo(0.15f, 1.2f), scaleTo(0.1f, scale));
}

} // namespace

bool CorruptionCoins::init() {
    loss = addText(*this, "", LOSS);
    return true;
}

void CorruptionCoins::refresh(Motion) {
    const int due = getShownCivilization().getFutureCorruption();
    const int wanted = due / StorageShelves::CORRUPTION_PER_SHELF;
    while (std::ssize(coins) < wanted) {
        coins.push_back(addPicture(*this, "civ/corruption.png", {.at = {STEP * float(coins.size()), 0}}));
        coins.back()->runAction(popTo(COIN_SCALE));
    }
    // A vanishing coin leaves the list at once, so the next refresh doesn't count it.
    for (; std::ssize(coins) > wanted; coins.pop_back()) {
        coins.back()->stopAllActions();
        coins.back()->runAction(sequence(popTo(0), removeSelf()));
    }
    // Two coins put it at 5 + 2 * 10 = 25.
    loss->setPosition(scaled(LOSS.at + Point{STEP * float(wanted), 0}));
    loss->setVisible(due > 0);
    popText(*loss, "-" + TextStat::describe(due, Stat::RESOURCE), *LOSS.scale);
}

} // namespace zelvane::civ
