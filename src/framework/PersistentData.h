// The settings that outlive the program: sound, picture set, the saved match, missions and the last choice in
// the menu.
#pragma once

#include "framework/GamePlayer.h"

#include <string>
#include <vector>

namespace zelvane {

/// Typed access to the framework's share of the key-value store, which tells when a change is on the disk.
class PersistentData {
public:
    // Sound
    static bool isSoundEnabled();
    static void setSound(bool enabled);
    /// 1 to 100. A stored 0 reads back as 90, so silence is the business of `setSound`.
    static float getSoundVolume();
    static void setSoundVolume(float volume);

    // The saved local match, empty when there is none
    static void saveGame(const std::string& match);
    static std::string getLastSavedData();
    static bool hasSavedGame();

    // High-resolution pictures: the player's choice, and the one this run was started with
    static bool isHdEnabled();
    static void setHdEnabled(bool enabled);
    static bool wasHdEnabled();
    static void setWasHdEnabled(bool enabled);

    // Start menu
    /// Whether to sign in to the game services without being asked.
    static bool getShouldConnect();
    static void setShouldConnect(bool connect);
    /// The play mode chosen last, 1 to 5.
    static int getLastGameTag();
    static void setLastGameTag(int tag);

    // Missions
    static bool isMissionUnlocked(int mission);
    static void unlockMission(int mission);
    static void setMissionLock(int mission, bool unlocked);

    // Whom one can choose for a seat
    static std::vector<GamePlayer> getPlayerAvatars();
    static std::vector<GamePlayer> getComputerAvatars();
};

} // namespace zelvane
