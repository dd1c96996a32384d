/*
 * Builds computer players on top of Player, adding a difficulty and a character. A new one gets a
 * fresh civilization and a name taken from its difficulty, while a saved one is rebuilt from JSON,
 * with readSharedMembers supplying the rest. Serialize writes the two added values under the keys
 * that the JSON create reads, so both must change together.
 */
#include "game/ai/AiPlayer.h"

#include "framework/Language.h"
#include "game/player/Civilization.h"

#include <array>

namespace zelvane::civ {

namespace {

std::string getLevelName(int difficult) {
    static constexpr std::array<const char*, 5> keys{"LEVEL_WARLORD", "LEVEL_CHIEF", "LEVEL_PRINCE",
                                                     "LEVEL_KING", "LEVEL_EMPEROR"};
    // Levels run from 1 to 5, so 3 picks keys[2], LEVEL_PRINCE; other numbers give an empty name.
    return difficult >= 1 && difficult <= int(keys.size()) ? __(keys[difficult - 1]) : std::string();
}

} // namespace

AiPlayer::AiPlayer(const std::string& id, int difficult, int character, int pos, const std::string& avatar)
    : Player(id, COMPUTER, pos, avatar, 0), difficult(difficult), character(character) {}

engine::RefPtr<AiPlayer> AiPlayer::create(const std::string& id, int difficult, int character, int pos,
                                          const std::string& avatar) {
    auto player = engine::RefPtr<AiPlayer>::adopt(new AiPlayer(id, difficult, character, pos, avatar));
    player->setCivilization(Civilization::create());
    player->setName(getLevelName(difficult));
    return player;
}

engine::RefPtr<AiPlayer> AiPlayer::create(const JsonValue& node) {
    JsonObject object(node);
    const std::string id = object.text("id");
    const int difficult = object.integer("difficult");
    const int character = object.integer("character");
    const int pos = object.integer("pos");
    const std::string avatar = object.text("avatar");
    // One check covers all five reads. A failure here or in readSharedMembers yields null, so
    // callers must test the result.
    if (!object.isValid())
        return nullptr;
    auto player = engine::RefPtr<AiPlayer>::adopt(new AiPlayer(id, difficult, character, pos, avatar));
    return player->readSharedMembers(node) ? player : nullptr;
}

void AiPlayer::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("difficult");
    writer.Int(difficult);
    writer.Key("character");
    writer.Int(character);
    SerializeWithParent(writer);
    writer.EndObject();
}

} // namespace zelvane::civ
