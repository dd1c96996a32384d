// The game's own settings: the seats of pass-and-play, stronger computers, and what the screens show.
#pragma once

#include <string>

namespace zelvane {

/// Typed access to the game's share of the key-value store, beside PersistentData.
class CivPersistentData {
public:
    // What the screens show
    /// 1 shows the names of the cards in hands, card row and overviews, 0 hides them.
    static int getTrackMode();
    static void setTrackMode(int mode);
    static bool getScreenDimming();
    static void setScreenDimming(bool enabled);
    /// Whether the summary of the final events shows each card first.
    static bool getShowCardsEventsOnEnd();
    static bool isNotUsedMilitaryActionsWarningEnabled() { return true; }
    static bool isNotUsedCivilActionsWarningEnabled() { return true; }

    // Match set-up
    static bool getSuperComputer();
    static void setSuperComputer(bool enabled);

    // The four seats of pass-and-play, 0 to 3
    /// GamePlayer::LOCAL_PLAYER or GamePlayer::COMPUTER_PLAYER.
    static int getPlayerType(int seat);
    static void setPlayerType(int seat, int type);
    /// The index in the avatar catalogue of the seat's type; -1 for an empty seat.
    static int getPlayerIndex(int seat);
    static void setPlayerIndex(int seat, int index);
    /// The size of that catalogue.
    static int countAvatars(int seat);
    static std::string getPlayerName(int seat);
    static void setPlayerName(int seat, const std::string& name);
    /// The picture file of an occupied seat.
    static std::string getPlayerAvatar(int seat);

    // Rate prompt
    static int getStartSceneCount();
    static void setStartSceneCount(int count);
    static bool isRateDialogDisabled();
    static void setRateDialogDisabled(bool disabled);
};

} // namespace zelvane
