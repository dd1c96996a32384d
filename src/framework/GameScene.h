// The base of the match screen: whether the match is new or continued, local or online.
#pragma once

#include "framework/Scene.h"

#include <string>
#include <vector>

namespace zelvane {

/// Knows nothing of the match itself: the game derives its match screen from it and sets the match up in one
/// of four functions.
class GameScene : public Scene {
public:
    GameScene(bool newGame, bool online) : newGame(newGame), online(online) {}
    /// Also loads the icons that all match screens share.
    bool init() override;

    bool getNewGame() const { return newGame; }
    bool getOnline() const { return online; }

    /// Whether the screen is busy and takes no touches. Nothing is being loaded then.
    virtual bool isLoading() const = 0;
    /// The player turns to something else: what is being dragged goes back to its place, and what was
    /// played is saved.
    virtual void onEnterBackground() {}
    /// Leaves the match for the start menu.
    virtual void exitGame() = 0;
    /// Plays the same kind of match once more.
    virtual void startNewGame() = 0;

protected:
    /// Sets the match up by the one of the four functions below that fits the screen's two flags.
    bool initGame(const std::string& match, const std::vector<std::string>& participantIds, int mission);

    virtual bool createOnlineGame(const std::string& match,
                                  const std::vector<std::string>& participantIds) = 0;
    virtual bool loadOnlineGame(const std::string& match, const std::vector<std::string>& participantIds) = 0;
    virtual bool createLocalGame(int mission) = 0;
    virtual bool loadLocalGame() = 0;

private:
    bool newGame;
    bool online;
};

/// The match screen if it is the running one, else null.
GameScene* getRealGameScene();

} // namespace zelvane
