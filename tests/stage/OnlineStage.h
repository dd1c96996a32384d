// Match screens on several devices, joined by a stand-in for the game services.
#pragma once

#include "scene/SceneActivityListener.h"
#include "stage/FightStage.h"

#include <functional>
#include <map>
#include <set>

namespace zelvane::civ {

/// Only one device runs at a time. What it sends waits in `sent` until the test delivers it.
class OnlineStage : public FightStage {
protected:
    static constexpr int JOINED = 2;

    void SetUp() override {
        MatchStage::SetUp();
        auto& answers = *activity.answers;
        answers["getMyParticipantId()Ljava/lang/String;"] = [this](auto&) { return me; };
        answers["getPlayersIds()[Ljava/lang/String;"] = [this](auto&) { return participants; };
        answers["getPlayerNames()[Ljava/lang/String;"] = [this](auto&) { return participants; };
        answers["getPlayerStatuses()[I"] = [this](auto&) {
            std::vector<int> statuses;
            for (const std::string& id : participants)
                statuses.push_back(departed.contains(id) ? Player::STATUS_LEFT : JOINED);
            return statuses;
        };
        answers["getMatchStatus()I"] = [this](auto&) { return status; };
        answers["takeTurn([BLjava/lang/String;)V"] = [this](const ActivityArguments& arguments) {
            sent.push_back(std::get<Bytes>(arguments[0]).content);
            return ActivityValue();
        };
    }
    void TearDown() override {
        devices.clear();
        MatchStage::TearDown();
    }

    /// Begins the match, or takes it up as it was sent last.
    void join(const std::string& id) {
        me = id;
        director.runWithScene(engine::Scene::create());
        open({.newGame = sent.empty(),
              .online = true,
              .matchData = sent.empty() ? "" : sent.back(),
              .participantIds = participants});
        devices[id] = {gameClient, director.getRunningScene()};
        dismissDialogs();
    }
    void turnTo(const std::string& id) {
        me = id;
        gameClient = devices[id].context;
        director.runWithScene(devices[id].scene.get());
        dialogs = scene().getDialogManager();
    }
    void deliver(const std::string& text) { listener.updateOnlineGame(text, false); }
    void deliverTo(const std::string& id) {
        turnTo(id);
        deliver(sent.back());
        waitUntilIdle();
    }
    /// The text that was sent last, as if something had happened since on another device.
    std::string makeNewerText(const std::function<void(Match&)>& change = [](Match&) {}) {
        const auto newer = Match::create(sent.back());
        newer->setActionNumber(match().getActionNumber() + 1);
        change(*newer);
        return newer->saveToString();
    }

    /// Anna has ended her first phase, and Ben is on turn with the device in his hands.
    void startBoth() {
        join("anna");
        passPhases(1);
        join("ben");
    }
    /// Anna has her first political phase.
    void playToPolitics() {
        startBoth();
        for (const char* next : {"anna", "ben", "anna"}) {
            passPhases(1);
            deliverTo(next);
            dismissDialogs();
        }
        ASSERT_EQ(match().getPhase(), Match::POLITICAL_PHASE);
    }

    std::vector<std::string> participants{"anna", "ben"};
    std::set<std::string> departed;
    int status = Match::STATUS_RUNNING;
    std::vector<std::string> sent;
    SceneActivityListener listener;

private:
    struct Device {
        engine::RefPtr<GameClient> context;
        engine::RefPtr<engine::Scene> scene;
    };
    std::map<std::string, Device> devices;
    std::string me;
};

} // namespace zelvane::civ
