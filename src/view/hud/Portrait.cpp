/*
 * Keeps a face and a gem up to date, each compared with what was drawn last and replaced only on a
 * difference. In an animated change the old piece and the new one lie in the portrait together
 * while `crossFade` lets one give way to the other.
 */
#include "view/hud/Portrait.h"

#include "framework/TapHandler.h"
#include "game/Match.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

#include <utility>

namespace zelvane::civ {

namespace {

constexpr Place RING{.z = 1};
constexpr Place FACE{.scale = 0.65f, .z = 2};
constexpr Place GEM{.at = {35, 18}, .z = 3};

} // namespace

bool Portrait::init() {
    addPicture(*this, "civ/dot_grey.png", {});
    engine::Button* ring =
        put(*this, engine::Button::create("civ/ring.png", "civ/ring_hover_strong.png"), RING);
    ring->setTouchHandler(onTap([this](Node*) { tapped(); }));
    setName(NodeName::PORTRAIT);
    return true;
}

void Portrait::refresh(Motion motion) {
    refreshFace(motion);
    refreshGem(motion);
}

void Portrait::refreshFace(Motion motion) {
    const Player& player = getShownPlayer();
    const Sitter now{player.getPos(), player.getAvatar(), player.isPlaying()};
    if (std::exchange(sitter, now) == now)
        return;
    Node* coming = put(*this, PlayerAvatar::create(&player, {.hasDot = false}), FACE);
    // `exchange` hands out the old face and stores the new one; on the first refresh the old one
    // is null.
    crossFade(std::exchange(face, coming), coming, motion);
}

void Portrait::refreshGem(Motion motion) {
    // After the end nobody is on turn, so no new gem is made and the old one goes.
    const Player* onTurn = getMatch().isEnded() ? nullptr : getMatch().getCurrentPlayer();
    const std::string color = onTurn ? onTurn->getColor() : "";
    if (std::exchange(gemColor, color) == color)
        return;
    Node* coming = onTurn ? addPicture(*this, "civ/player_" + color + ".png", GEM) : nullptr;
    crossFade(std::exchange(gem, coming), coming, motion);
}

} // namespace zelvane::civ
