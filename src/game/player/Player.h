// One seat of a match: who sits there and the civilization that is played from it.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "framework/GamePlayer.h"
#include "game/Json.h"

#include <string>

namespace zelvane::civ {

class Civilization;

/// A human on this device, an online participant or a computer player (`AiPlayer`), with its civilization.
class Player : public engine::Ref {
public:
    /// Who plays the seat.
    enum Type {
        LOCAL = GamePlayer::LOCAL_PLAYER,
        ONLINE = GamePlayer::ONLINE_PLAYER,
        COMPUTER = GamePlayer::COMPUTER_PLAYER,
    };
    /// Any other status is the platform's and only passed on.
    enum Status { STATUS_UNKNOWN = -666, STATUS_LEFT = 4, STATUS_EMPTY_SEAT = 666 };

    /// A player with the civilization that everybody starts with. The picture of an online participant comes
    /// from the platform.
    static engine::RefPtr<Player> create(const std::string& id, int type, int pos, const std::string& avatar,
                                         int status = 0);
    /// Reads a saved player; null when the object is refused.
    static engine::RefPtr<Player> create(const JsonValue& node);
    ~Player() override;

    virtual void Serialize(JsonWriter& writer) const;

    Civilization* getCivilization() const { return civilization.get(); }
    void setCivilization(engine::RefPtr<Civilization> civilization);

    /// An online participant reports what the platform last said, everybody else the own status.
    int getStatus() const;
    void setStatus(int status);
    bool isPlaying() const { return status != STATUS_LEFT; }
    void leaveMatch() { status = STATUS_LEFT; }
    bool isPlayingOnThisDevice() const;

    /// The name of the seat's colour, empty for a seat that no match has.
    static std::string getColorByPos(int pos);
    std::string getColor() const;

    PROPERTY(int, type, Type, LOCAL);
    PROPERTY(int, pos, Pos, 0);
    PROPERTY(std::string, name, Name, {});
    PROPERTY(std::string, avatar, Avatar, {});
    PROPERTY(std::string, id, Id, {});
    /// The player's next political phase passes at once.
    PROPERTY(bool, skipsMilitaryPhase, SkipsMilitaryPhase, false);

protected:
    Player(const std::string& id, int type, int pos, const std::string& avatar, int status);
    /// Writes the members that all players share into an object that is already open.
    void SerializeWithParent(JsonWriter& writer) const;
    /// Reads those members; false when one is missing or makes no sense.
    bool readSharedMembers(const JsonValue& node);

private:
    engine::RefPtr<Civilization> civilization;
    int status = 0;
    int platformStatus = 0;
};

} // namespace zelvane::civ
