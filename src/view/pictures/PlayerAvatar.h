// The picture of a player.
#pragma once

#include "engine/ClippingNode.h"
#include "engine/ImageView.h"
#include "game/player/Player.h"

#include <string>

namespace zelvane::civ {

/// Players of this device and computer players have round pictures of the game; the pictures of online
/// participants come from elsewhere and get a ring, or a square frame. Drawn once, when it is made.
class PlayerAvatar : public engine::ImageView {
public:
    struct Look {
        /// The picture of a player who has left the match is darkened.
        bool showsLeaving = true;
        /// A dot has the colour of the seat.
        bool hasDot = true;
        /// For an online participant.
        bool isSquare = false;
    };
    static PlayerAvatar* create(const Player* player) { return create(player, {}); }
    static PlayerAvatar* create(const Player* player, Look look);
    /// A round one for a participant who has no seat here.
    static PlayerAvatar* createOnline(const std::string& file);

    /// Cuts a picture round. The result is placed for a parent of an avatar's size.
    static engine::ClippingNode* getCircledAvatar(engine::Node* picture);

private:
    bool initWithPlayer(const Player& player, Look look);
    void showOnlinePicture(const std::string& wanted, bool square);
};

} // namespace zelvane::civ
