#include "view/hud/CorruptionCoins.h"

#include "game/player/Civilization.h"
#include "game/player/StorageShelves.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr float STEP = 10;
constexpr float COIN_SCALE = 0.8f;

ActionPtr popTo(float scale) {
    return sequence(scaleTo(0.15f, 1.2f), scaleTo(0.1f, scale));
}

} // namespace

void CorruptionCoins::refresh(Motion) {
    const int wanted = getShownCivilization().getFutureCorruption() / StorageShelves::CORRUPTION_PER_SHELF;
    while (std::ssize(coins) < wanted) {
        coins.push_back(addPicture(*this, "civ/corruption.png", {.at = {STEP * float(coins.size()), 0}}));
        coins.back()->runAction(popTo(COIN_SCALE));
    }
    for (; std::ssize(coins) > wanted; coins.pop_back()) {
        coins.back()->stopAllActions();
        coins.back()->runAction(sequence(popTo(0), removeSelf()));
    }
}

} // namespace zelvane::civ
