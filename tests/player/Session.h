// One evening with the game: from its start through one match or mission, and back to the start menu.
#pragma once

#include "player/Dice.h"
#include "player/TouchPlayer.h"
#include "player/Watch.h"
#include "TemporaryDirectory.h"

#include <functional>
#include <string>

namespace zelvane::civ {

class Reach;

/// The seed decides everything: the device, its language and settings, the cards, and every touch. A session
/// has its process to itself.
class Session {
public:
    /// The kind under which it counts how it has ended.
    static constexpr const char* ENDINGS = "endings";

    /// The number of the display on which a seed is played.
    static int getDisplay(long seed);
    /// Loads its pictures once for all the sessions whose processes are started afterwards. That takes longer
    /// than a whole match.
    static void prepareDisplay(int display);

    /// With `NO_MISSION` it plays a free match. It stops, by throwing, when it has made `lastTouch` touches.
    Session(long seed, int mission, Reach& reach, long& touches, long lastTouch);
    virtual ~Session() = default;
    /// Throws `std::exception` at a fault.
    void play();

protected:
    /// From the launch of the game until the match is left for good.
    virtual void playMatch();
    /// Of the player over whose shoulder this watch looks.
    Mood chooseMood(const Watch& watching);

    Reach& reach;
    Dice dice;
    /// Counts the touches, and stops at the last.
    const std::function<void()> beforeTouch;

private:
    void setUpDevice();
    void seatPlayers();
    void playToTheEnd();
    void noteEnding();
    void leave();
    void takeStep();
    void linger();

    int mission;
    TemporaryDirectory files;
    Watch watch;
    TouchPlayer player;

    /// In how many of a hundred spells the player is careless.
    int carelessness = 0;
    /// How many touches the player still dawdles before heading for a match.
    int touchesToLinger = 0;
    Mood spell = Mood::Sensible;
    /// The touches after which the player has had enough of this phase.
    int patience = 0;
    bool hasBegun = false;
};

} // namespace zelvane::civ
