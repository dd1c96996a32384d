/*
 * Builds players, either new or from saved JSON, and writes them out again. Both ways use the same
 * constructor; a new player then gets a starting civilization, a saved one the civilization that
 * readSharedMembers finds in the object. The status is held twice, once as the player's own and
 * once as the platform's, and the two part only when the player leaves the match.
 */
#include "game/player/Player.h"

#include "framework/AndroidHelper.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"

#include <array>

namespace zelvane::civ {

Player::Player(const std::string& id, int type, int pos, const std::string& avatar, int status)
    : type(type), pos(pos), avatar(avatar), id(id), status(status), platformStatus(status) {
    // An empty seat has no participant whose picture could be fetched. The parameter hides the
    // member of the same name, hence this->.
    if (type == ONLINE && status != STATUS_EMPTY_SEAT)
        this->avatar = AndroidHelper::refreshPlayerAvatar(id, false);
}

Player::~Player() = default;

engine::RefPtr<Player> Player::create(const std::string& id, int type, int pos, const std::string& avatar,
                                      int status) {
    auto player = engine::RefPtr<Player>::adopt(new Player(id, type, pos, avatar, status));
    player->civilization = Civilization::create();
    return player;
}

// The values that the constructor needs are read and checked first; readSharedMembers then reads
// type and status once more with the rest. The avatar is not among those, so the picture that the
// constructor fetched for an online participant stays.
engine::RefPtr<Player> Player::create(const JsonValue& node) {
    JsonObject object(node);
    const std::string id = object.text("id");
    const int type = object.integer("type");
    const int pos = object.integer("pos");
    const std::string avatar = object.text("avatar");
    const int status = object.integer("status");
    if (!object.isValid())
        return nullptr;
    auto player = engine::RefPtr<Player>::adopt(new Player(id, type, pos, avatar, status));
    return player->readSharedMembers(node) ? player : nullptr;
}

// Members are overwritten before the object is checked, so after false the player is half read and
// has to be dropped, as create does.
bool Player::readSharedMembers(const JsonValue& node) {
    JsonObject object(node);
    type = object.integer("type");
    setStatus(object.integer("status"));
    name = object.text("name");
    skipsMilitaryPhase = object.boolean("skipsMilitaryPhase");
    const JsonValue& civ = object.object("civ");
    if (!object.isValid())
        return false;
    civilization = Civilization::create(civ);
    return bool(civilization);
}

void Player::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    SerializeWithParent(writer);
    writer.EndObject();
}

// Saves the own status, not what getStatus reports, so that an online player who left is still
// gone after loading. The civilization must be set.
void Player::SerializeWithParent(JsonWriter& writer) const {
    writer.Key("status");
    writer.Int(status);
    writer.Key("type");
    writer.Int(type);
    writer.Key("pos");
    writer.Int(pos);
    writer.Key("name");
    writer.String(name);
    writer.Key("avatar");
    writer.String(avatar);
    writer.Key("id");
    writer.String(id);
    writer.Key("skipsMilitaryPhase");
    writer.Bool(skipsMilitaryPhase);
    writer.Key("civ");
    civilization->Serialize(writer);
}

void Player::setCivilization(engine::RefPtr<Civilization> newCivilization) {
    civilization = std::move(newCivilization);
}

// leaveMatch changes only the own status: an online player who left has isPlaying false while this
// still gives the platform's value.
int Player::getStatus() const {
    return type == ONLINE ? platformStatus : status;
}

void Player::setStatus(int newStatus) {
    status = newStatus;
    platformStatus = newStatus;
}

bool Player::isPlayingOnThisDevice() const {
    return type == LOCAL || (type == ONLINE && id == AndroidHelper::getMyParticipantId());
}

// A position outside the match, such as -1, gives an empty name instead of reading past the array.
std::string Player::getColorByPos(int pos) {
    static constexpr std::array<const char*, Match::MAX_PLAYERS> colors{"red", "blue", "yellow", "green"};
    return pos >= 0 && pos < int(colors.size()) ? colors[pos] : "";
}

// Goes by the place that the match gives this id, not by the member pos, and needs a running
// match.
std::string Player::getColor() const {
    return getColorByPos(gameClient->getMatch()->getPlayerPos(id));
}

} // namespace zelvane::civ
