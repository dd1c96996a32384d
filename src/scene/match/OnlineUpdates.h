// What other devices and the game services do to an online match.
#pragma once

#include <deque>
#include <functional>
#include <string>

namespace zelvane::civ {

class CivGameScene;
class Match;

/// Every move of another participant arrives as the whole text of the match, which then replaces the one
/// here. Texts wait in their order while the pause menu is open; of several only the last is presented. One
/// that comes late or again replaces nothing, but the participants may have changed with it.
class OnlineUpdates {
public:
    explicit OnlineUpdates(CivGameScene& scene) : scene(scene) {}

    void receive(const std::string& text);
    /// Somebody may have joined or left, or the match has another status.
    void followParticipants();
    /// The pictures of the participants have arrived.
    void takePictures();
    /// Goes through the texts that wait, unless the pause menu is open.
    void applyWaiting();
    /// The game services have ended the match.
    void endGameFromOutside();

private:
    void callToTurn();
    void takeNews(const std::function<void(Match&)>& take);
    /// False when the match stays the one it is.
    bool apply(const std::string& text);
    void tellWhoMoved(const Match& before);
    void present();
    void refresh();

    CivGameScene& scene;
    std::deque<std::string> waiting;
};

} // namespace zelvane::civ
