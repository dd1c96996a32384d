// One participant of an online match: the game on his device, and he himself in front of it.
#pragma once

#include "engine/Node.h"
#include "engine/Ref.h"
#include "player/Services.h"
#include "player/TouchPlayer.h"
#include "player/Watch.h"

#include <functional>
#include <memory>
#include <string>

namespace zelvane {
class Activity;
}

namespace zelvane::civ {

class GameClient;

/// All devices of a match share one process, and the game knows of only one screen, one `gameClient` and one
/// activity. So a device puts its own in their place while it is used, and its time stands still in between.
class Device {
public:
    Device(std::string id, Services& services, Dice& dice, Reach& reach, std::function<void()> beforeTouch);
    ~Device();

    const std::string& getId() const { return id; }
    /// What each player has come to; empty until this participant has been shown the end.
    const std::string& getResult() const { return result; }

    /// Opens the match if it is closed, hears the news that have arrived, and makes one touch.
    void takeStep(const std::function<Mood(const Watch&)>& chooseMood);
    /// Until the participant is back in the start menu.
    void leave();

private:
    std::unique_ptr<Activity> createActivity();
    const Services::State& getKnown() const { return services.getState(known); }

    void pickUp();
    void putDown();
    void openMatch();
    void hear(Services::Version version);
    void awaitResult(const Match& match);

    std::string id;
    Services& services;
    /// The activity answers by the newest that it has heard.
    Services::Version known = 0;
    Watch watch;
    TouchPlayer player;

    // The game's own while the device is used
    std::unique_ptr<Activity> activity;
    engine::RefPtr<GameClient> context;
    /// Null while the match is closed.
    engine::RefPtr<engine::Node> screen;

    bool wasOverWhenOpened = false;
    std::string result;
};

} // namespace zelvane::civ
