// The pictures and computer levels among which a player chooses when a match is set up.
#pragma once

#include <string>
#include <utility>

namespace zelvane {

/// One entry of the avatar catalogues that PersistentData hands out.
class GamePlayer {
public:
    /// Who plays a seat.
    static constexpr int LOCAL_PLAYER = 10;
    static constexpr int ONLINE_PLAYER = 20;
    static constexpr int COMPUTER_PLAYER = 30;

    GamePlayer(std::string id, std::string avatar, int type, int difficult = 0, std::string name = {})
        : id(std::move(id)), avatar(std::move(avatar)), name(std::move(name)), type(type),
          difficult(difficult) {}

    const std::string& getId() const { return id; }
    /// The picture file.
    const std::string& getAvatar() const { return avatar; }
    /// The name of a computer level; people type their own.
    const std::string& getName() const { return name; }
    int getType() const { return type; }
    /// The level of a computer player, 1 to 5; 0 for people.
    int getDifficult() const { return difficult; }

private:
    std::string id;
    std::string avatar;
    std::string name;
    int type;
    int difficult;
};

} // namespace zelvane
