// Somebody who plays by what is on the screen.
#pragma once

#include "player/Dice.h"
#include "player/Habits.h"
#include "stage/Finger.h"

#include <functional>
#include <string>

namespace zelvane::civ {

class Reach;
class Watch;

/// Knows no rule and calls nothing of the game: it looks, chooses by its habits, and taps, drags or presses a
/// key. A tap takes a moment, as a person's does, and the game goes on meanwhile. Every touch is written to
/// `std::clog` before it is made, so the trail outlasts a crash.
class TouchPlayer : private Finger {
public:
    /// `beforeTouch` is called whenever the player has made up its mind, and may end the play by throwing.
    TouchPlayer(Dice& dice, Watch& watch, Reach& reach, std::function<void()> beforeTouch);

    /// One touch, and the time until the next.
    void play(Mood mood);
    /// One careless touch in the start menu or the set-up. Doesn't leave the game.
    void linger();
    /// One touch on the way from the start menu into the saved match, else into a new one.
    void enter(int mission, bool wantsSavedMatch);
    /// A while on the way from the end of a match to its winners: closes all but the summary, which counts.
    void awaitWinners();
    /// One touch on the way from a match to the start menu.
    void leave();
    /// Until the screen takes touches again.
    void waitForRest();

private:
    struct Gesture {
        const char* name;
        /// Of the careless.
        double appeal;
        void (TouchPlayer::*make)(engine::Point place);
    };

    Sight look();
    /// Null when nothing appeals.
    const Target* choose(const Sight& sight, Mood mood);
    void announce(const Sight& sight, const std::string& gesture, const Target* target = nullptr);
    void touchSensibly(const Sight& sight, Mood mood);
    void touchCarelessly(const Sight& sight);
    void backOut(const Sight& sight);
    void headForMission(int mission);
    void tapPlayMode(int mode);

    // Gestures
    void tapOnce(engine::Point place);
    void tapTwice(engine::Point place);
    void tapAnywhere(engine::Point);
    void hold(engine::Point place);
    void dragToDropZone(engine::Point place);
    void dragAnywhere(engine::Point place);
    void dragAndPressKey(engine::Point place);
    void dragAndSwitchAway(engine::Point place);
    void useTwoFingers(engine::Point place);
    void pressBackKey(engine::Point);
    void pressMenuKey(engine::Point);
    void type();

    void startDrag(engine::Point from, engine::Point to);
    engine::Point pickDropZone();
    engine::Point pickPlace();
    void wait(float seconds, bool isFingerDown = false);
    void reportMissing(const std::string& what) override;

    Dice& dice;
    Watch& watch;
    Reach& reach;
    std::function<void()> beforeTouch;
};

} // namespace zelvane::civ
