// The start menu of this game: where its buttons lead.
#pragma once

#include "framework/StartScene.h"

#include <string>

namespace zelvane::civ {

/// The base class builds and moves the menu; this one starts what was chosen.
class CivStartScene : public StartScene {
public:
    /// The sign that an answer of the activity is awaited.
    static constexpr int LOADING_TAG = 92123;

    static engine::Scene* createScene();
    /// The menu with a translated message about what has just failed.
    static engine::Scene* createSceneWithError(const std::string& message);

    bool init() override;
    engine::Node* getLoading() override { return getChildByTag(LOADING_TAG); }

protected:
    void showHelp() override;
    void showSettings() override;
    void startQuickOnlineGame() override;
    void continueGame() override;
    void startPassAndPlay() override;
    void startSinglePlayer() override;
    void showLeaderboards() override;
    void exitGame() override;

private:
    void addLoading();
    /// Counts the openings of the menu; every fiftieth time it asks for a rating.
    void remindOfRating();
};

} // namespace zelvane::civ
