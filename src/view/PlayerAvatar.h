// The picture of a player.
#pragma once

#include "engine/ClippingNode.h"
#include "engine/ImageView.h"
#include "game/player/Player.h"

namespace zelvane::civ {

/// Players of this device and computer players have round pictures of the game; the pictures of online
/// participants come from elsewhere and get a ring, or a square frame. Drawn once, when it is made.
class PlayerAvatar : public engine::ImageView {
public:
    /// `showDarkBg` darkens the picture of a player who left the match, `showDot` adds the colour of the
    /// seat.
    static PlayerAvatar* create(const Player* player, bool showDarkBg, bool showDot, bool squareAvatar);
    /// A round one for a participant who has no seat here.
    static PlayerAvatar* createOnline(const std::string& file);

    /// Cuts a picture round. The result is placed for a parent of an avatar's size.
    static engine::ClippingNode* getCircledAvatar(engine::Node* picture);

private:
    bool initWithPlayer(const Player& player, bool showDarkBg, bool showDot, bool squareAvatar);
    void showOnlinePicture(const std::string& wanted, bool square);
};

} // namespace zelvane::civ
