/*
 * Reads and writes the game's settings in the shared store, with a default at each read; settings
 * of a seat carry its number in the key. The values of a seat build on each other:
 * `getPlayerIndex` takes its limit from `countAvatars`, which asks `getPlayerType` for the list to
 * count, and `getPlayerAvatar` joins type and index into a path.
 */
#include "framework/CivPersistentData.h"

#include "engine/Store.h"
#include "framework/GamePlayer.h"
#include "framework/PersistentData.h"

#include <algorithm>

namespace zelvane {

namespace {

constexpr int NO_TYPE = -1;
// Differs from EMPTY_SEAT, so that a seat stored as empty isn't taken for one that was never
// stored.
constexpr int NO_INDEX = -2;
constexpr int EMPTY_SEAT = -1;

engine::Store& store() {
    return engine::Store::shared();
}

std::string seatKey(const char* name, int seat) {
    // Seat 2 gives "player_type_2". With another prefix, values already stored would no longer be
    // found.
    return name + std::to_string(seat);
}

} // namespace

int CivPersistentData::getTrackMode() {
    return store().get("track_mode", 0);
}

void CivPersistentData::setTrackMode(int mode) {
    store().set("track_mode", mode);
}

bool CivPersistentData::getScreenDimming() {
    return store().get("screen_dimming", true);
}

void CivPersistentData::setScreenDimming(bool enabled) {
    store().set("screen_dimming", enabled);
}

bool CivPersistentData::getShowCardsEventsOnEnd() {
    return store().get("show_events_on_end", true);
}

bool CivPersistentData::getSuperComputer() {
    return store().get("super_computer", false);
}

void CivPersistentData::setSuperComputer(bool enabled) {
    store().set("super_computer", enabled);
}

int CivPersistentData::getPlayerType(int seat) {
    const int type = store().get(seatKey("player_type_", seat), NO_TYPE);
    // Anything else, stored or missing, falls back to a person on seat 0 and the computer on the
    // others.
    if (type == GamePlayer::LOCAL_PLAYER || type == GamePlayer::COMPUTER_PLAYER)
        return type;
    return seat == 0 ? GamePlayer::LOCAL_PLAYER : GamePlayer::COMPUTER_PLAYER;
}

void CivPersistentData::setPlayerType(int seat, int type) {
    store().set(seatKey("player_type_", seat), type);
}

// Caps the stored index at the last picture for the seat's present type: with 8 pictures a stored
// 10 gives 7. EMPTY_SEAT passes unchanged.
int CivPersistentData::getPlayerIndex(int seat) {
    const int index = store().get(seatKey("player_nr_", seat), NO_INDEX);
    // Type and index are stored one after the other, so the program may have ended between the two.
    if (index != NO_INDEX)
        return std::min(index, countAvatars(seat) - 1);
    // A new installation offers a match of one person against the second computer level.
    return seat <= 1 ? seat : EMPTY_SEAT;
}

void CivPersistentData::setPlayerIndex(int seat, int index) {
    store().set(seatKey("player_nr_", seat), index);
}

int CivPersistentData::countAvatars(int seat) {
    const bool isComputer = getPlayerType(seat) == GamePlayer::COMPUTER_PLAYER;
    return int(
        (isComputer ? PersistentData::getComputerAvatars() : PersistentData::getPlayerAvatars()).size());
}

std::string CivPersistentData::getPlayerName(int seat) {
    return store().get(seatKey("player_name_", seat), std::string());
}

void CivPersistentData::setPlayerName(int seat, const std::string& name) {
    store().set(seatKey("player_name_", seat), name);
}

std::string CivPersistentData::getPlayerAvatar(int seat) {
    // File numbers start at 1, and a computer's are prefixed with 100: index 2 gives
    // "avatars/3.png" for a person and "avatars/1003.png" for a computer.
    const char* folder = getPlayerType(seat) == GamePlayer::COMPUTER_PLAYER ? "avatars/100" : "avatars/";
    return folder + std::to_string(getPlayerIndex(seat) + 1) + ".png";
}

int CivPersistentData::getStartSceneCount() {
    return store().get("start_scene_count", 0);
}

void CivPersistentData::setStartSceneCount(int count) {
    store().set("start_scene_count", count);
}

bool CivPersistentData::isRateDialogDisabled() {
    // The stored value means that the dialog is off, although the key reads like the opposite.
    return store().get("rate_dialog", false);
}

void CivPersistentData::setRateDialogDisabled(bool disabled) {
    store().set("rate_dialog", disabled);
}

} // namespace zelvane
