/*
 * Builds a player's picture in layers. A local player's file is the base image itself; an online
 * participant gets a transparent base, with the picture and its ring or frame added as children.
 * Marks for leaving and for the seat's colour follow on top. Files of players pass through
 * orStandIn first, so that one that won't load is replaced before a sprite is made of it.
 */
#include "view/pictures/PlayerAvatar.h"

#include "engine/TextureCache.h"
#include "framework/ScreenScale.h"

namespace zelvane::civ {

namespace {

/// Length of a side of every avatar, in units of the design.
constexpr float SIDE = 135;

// Children are placed in pixels: 67.5 design units each way, times the scale ratio.
engine::Point getMiddle() {
    return engine::Point{SIDE / 2, SIDE / 2} * getScaleRatio();
}

/// The file, or the picture of nobody when it can't be loaded.
std::string orStandIn(const std::string& file) {
    return engine::TextureCache::get().load(file) ? file : "avatars/empty.png";
}

void addPicture(engine::Node& avatar, const std::string& file, engine::Point place, int z) {
    engine::Sprite* picture = engine::Sprite::create(file);
    picture->setPosition(place);
    avatar.addChild(picture, z);
}

} // namespace

PlayerAvatar* PlayerAvatar::create(const Player* player, Look look) {
    auto* avatar = new PlayerAvatar;
    // The player must not be null, although it comes as a pointer.
    return engine::finishCreate(avatar, avatar->initWithPlayer(*player, look));
}

PlayerAvatar* PlayerAvatar::createOnline(const std::string& file) {
    auto* avatar = new PlayerAvatar;
    const bool isReady = avatar->initWithPicture("avatars/transparent.png");
    avatar->showOnlinePicture(file, false);
    return engine::finishCreate(avatar, isReady);
}

bool PlayerAvatar::initWithPlayer(const Player& player, Look look) {
    const bool online = player.getType() == Player::ONLINE;
    if (!initWithPicture(online ? "avatars/transparent.png" : orStandIn(player.getAvatar())))
        return false;
    if (online)
        showOnlinePicture(player.getAvatar(), look.isSquare);
    // The darkening has the same z as an online picture, 10, and is added after it; the ring or
    // frame and the dot are at 50, above both. The square version is only for online participants,
    // since local pictures are round whatever the look says.
    if (look.showsLeaving && !player.isPlaying())
        addPicture(*this, online && look.isSquare ? "avatars/left_square.png" : "avatars/left.png",
                   getMiddle(), 10);
    if (look.hasDot) {
        engine::Sprite* dot = engine::Sprite::create("civ/player_" + player.getColor() + ".png");
        dot->setPosition(engine::Point{120, 100} * getScaleRatio());
        dot->setScale(1.4f);
        addChild(dot, 50);
    }
    return true;
}

void PlayerAvatar::showOnlinePicture(const std::string& wanted, bool square) {
    const std::string file = orStandIn(wanted);
    engine::Sprite* picture = engine::Sprite::create(file);
    // Online pictures can have any size, so they are scaled to the avatar's width: at ratio 1, one
    // 270 pixels wide gets 135 / 270 = 0.5. A width of zero is left alone to avoid dividing by it.
    const float width = picture->getContentSize().width;
    // The game's own stand-ins have the right size already.
    if (width > 0 && file.find("empty") == std::string::npos)
        picture->setScale(SIDE * getScaleRatio() / width);
    if (square) {
        // Multiplies the fitted scale instead of replacing it, so a fitted picture ends up 114.75
        // units wide within the 135 of the avatar.
        picture->setScale(picture->getScale() * 0.85f);
        picture->setPosition(getMiddle());
        addChild(picture, 10);
    } else {
        addChild(getCircledAvatar(picture), 10);
    }
    addPicture(*this, square ? "avatars/square_frame.png" : "avatars/avatar_ring.png", getMiddle(), 50);
}

engine::ClippingNode* PlayerAvatar::getCircledAvatar(engine::Node* picture) {
    engine::ClippingNode* circle = engine::ClippingNode::create("avatars/avatar_mask.png", 0.5f);
    // The circle is moved to the middle, not the picture, which therefore has to lie around its
    // own origin.
    circle->setPosition(getMiddle());
    circle->addChild(picture);
    return circle;
}

} // namespace zelvane::civ
