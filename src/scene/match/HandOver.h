// Brings the turn to whoever moves next.
#pragma once

#include <functional>
#include <vector>

namespace zelvane::civ {

class CivGameScene;

/// Runs after every phase. A computer is set to work and another device is waited for. A person here is led
/// into the turn step by step, each step waiting for the one before: whose turn it is, a new era, what has to
/// be answered, what happened in the last round.
class HandOver {
public:
    explicit HandOver(CivGameScene& scene) : scene(scene) {}

    /// Remembers which era each seat has seen, so that only a newer one is announced.
    void noteEras();
    /// The match has taken a phase.
    void begin();
    /// A running match was loaded.
    void resume();
    /// Greets a player in the first round, or begins a mission.
    void animateStartGame();

private:
    using Step = std::function<void()>;

    void passToPerson();
    bool needsAnnouncement(bool isNewTurn) const;
    void showCurrentPlayerDialog(Step then);
    void showEndEraDialog(Step then);
    void beginTurn();
    void openMilitaryHand(Step then);
    /// Of a war that somebody has declared, and of the last round.
    void tellNews();
    bool missesNews() const;
    /// Goes on where the match was left.
    void takeUpTurn();
    /// False when nothing waits for an answer.
    bool askForAnswer();

    CivGameScene& scene;
    /// By seat.
    std::vector<int> erasSeen;
    /// The number of the turn in which a person here last had to move or to answer, or in which the match was
    /// continued.
    int lastTurnOfPerson = -1;
    /// The number of the turn whose news was told.
    int lastTurnWithNews = -1;
    /// Of several people, any may have the device when a match is loaded.
    bool isHolderKnown = true;
};

} // namespace zelvane::civ
