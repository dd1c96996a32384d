/*
 * Keeps settings, the saved match and mission progress in the engine's shared store, one key per
 * value, with a default for each that was never written. It also builds the lists of avatars for
 * people and computer players, which are made anew at each call and not stored.
 */
#include "framework/PersistentData.h"

#include "engine/Store.h"
#include "framework/Language.h"

namespace zelvane {

namespace {

constexpr float DEFAULT_VOLUME = 90;

engine::Store& store() {
    return engine::Store::shared();
}

// Mission 3 is kept under "mission_unlock_3". Changing the prefix would lose the progress of
// existing players.
std::string missionKey(int mission) {
    return "mission_unlock_" + std::to_string(mission);
}

} // namespace

bool PersistentData::isSoundEnabled() {
    return store().get("sound", true);
}

void PersistentData::setSound(bool enabled) {
    store().set("sound", enabled);
}

float PersistentData::getSoundVolume() {
    // A missing entry reads as zero, and zero gives the default.
    const float volume = store().get("sound_volume", 0.0f);
    return volume == 0 ? DEFAULT_VOLUME : volume;
}

void PersistentData::setSoundVolume(float volume) {
    store().set("sound_volume", volume);
}

void PersistentData::saveGame(const std::string& match) {
    store().set("last_game_data", match);
}

std::string PersistentData::getLastSavedData() {
    return store().get("last_game_data", std::string());
}

// An empty text counts as no saved game, the same as a missing entry.
bool PersistentData::hasSavedGame() {
    return !getLastSavedData().empty();
}

bool PersistentData::isHdEnabled() {
    return store().get("hd", true);
}

void PersistentData::setHdEnabled(bool enabled) {
    store().set("hd", enabled);
}

// Stored apart from "hd"; both start as true, so they agree until one is set.
bool PersistentData::wasHdEnabled() {
    return store().get("hd_was", true);
}

void PersistentData::setWasHdEnabled(bool enabled) {
    store().set("hd_was", enabled);
}

bool PersistentData::getShouldConnect() {
    return store().get("shouldConnect", false);
}

void PersistentData::setShouldConnect(bool connect) {
    store().set("shouldConnect", connect);
}

int PersistentData::getLastGameTag() {
    return store().get("last_game_tag", 1);
}

void PersistentData::setLastGameTag(int tag) {
    store().set("last_game_tag", tag);
}

bool PersistentData::isMissionUnlocked(int mission) {
    // Without an entry only mission 1 is open. A stored value goes before this default, even for
    // mission 1.
    return store().get(missionKey(mission), mission == 1);
}

void PersistentData::unlockMission(int mission) {
    setMissionLock(mission, true);
}

// True opens the mission and false locks it, despite the method's name.
void PersistentData::setMissionLock(int mission, bool unlocked) {
    store().set(missionKey(mission), unlocked);
}

std::vector<GamePlayer> PersistentData::getPlayerAvatars() {
    constexpr int PICTURES = 12;
    std::vector<GamePlayer> avatars;
    for (int i = 1; i <= PICTURES; ++i) {
        const std::string number = std::to_string(i);
        avatars.emplace_back(number, "avatars/" + number + ".png", GamePlayer::LOCAL_PLAYER);
    }
    return avatars;
}

std::vector<GamePlayer> PersistentData::getComputerAvatars() {
    std::vector<GamePlayer> avatars;
    int level = 0;
    // The order sets the difficulty, from 1 for LEVEL_WARLORD to 5 for LEVEL_EMPEROR.
    for (const char* name : {"LEVEL_WARLORD", "LEVEL_CHIEF", "LEVEL_PRINCE", "LEVEL_KING", "LEVEL_EMPEROR"}) {
        const std::string number = std::to_string(++level);
        // The first level gets the id "1c" and the picture "avatars/1001.png"; the "c" keeps it
        // apart from the player avatar "1". Its name is translated here, so the catalogues must be
        // loaded by then.
        avatars.emplace_back(number + "c", "avatars/100" + number + ".png", GamePlayer::COMPUTER_PLAYER,
                             level, __(name));
    }
    return avatars;
}

} // namespace zelvane
