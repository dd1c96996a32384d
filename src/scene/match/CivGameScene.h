// The screen of a match: the hub between the rules, the table and the dialogs.
#pragma once

#include "framework/GameScene.h"
#include "game/UndoHistory.h"
#include "scene/match/MatchRequest.h"
#include "view/MatchFlow.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace zelvane::civ {

class ComputerTurns;
class Finale;
class GameClient;
class HandOver;
class MatchMoves;
class MatchScreens;
class MatchWatcher;
class OnlineUpdates;
class PhaseEnding;
class Politics;
class Table;

/// Puts a match into `gameClient` and plays it until the screen is replaced. It holds no rule and draws
/// nothing itself. The work is shared among its parts, each of which knows the scene and through it the
/// others:
///
///     sandglass -> PhaseEnding -> HandOver -> a person here: Politics, then MatchMoves
///                       ^            |-----> another device: OnlineUpdates brings the next text
///                       |            |-----> nobody any more: Finale
///                       +------ ComputerTurns
class CivGameScene : public GameScene, public MatchFlow {
public:
    using Step = std::function<void()>;

    /// Null when the saved or received text is no match.
    static engine::Scene* createScene(MatchRequest request);
    /// The match screen if it is the running one, else null.
    static CivGameScene* getRunning();

    explicit CivGameScene(MatchRequest request);
    ~CivGameScene() override;
    bool init() override;

    // Its parts
    Table& getTable() const { return *table; }
    MatchScreens& getScreens() const { return *screens; }
    MatchMoves& getMoves() const { return *moves; }
    Politics& getPolitics() const { return *politics; }
    HandOver& getHandOver() const { return *handOver; }
    ComputerTurns& getComputers() const { return *computers; }
    OnlineUpdates& getUpdates() const { return *updates; }
    Finale& getFinale() const { return *finale; }
    MatchWatcher& getLessons() const { return *lessons; }

    // What the rules and the table ask for
    void addTurnAction() override { history.add(); }
    bool canEndPhase() const override;
    void endPhase() override;
    void resolveLastEvent(Card* event) override;
    void refresh(Step shown = nullptr) override { refreshTable(MapEffect::None, std::move(shown)); }
    void refreshTable(MapEffect effect, Step shown) override;
    void forgetWarnings() override;

    // Being busy ("loading": the screen takes no touches), and steps that come later
    /// What a finger holds by then is let go without effect.
    void startLoading() override;
    void stopLoading() override;
    bool isLoading() const override { return loadingCounter > 0; }
    /// Takes no touches for so long, then goes on.
    void holdFor(float seconds, Step step);
    /// Goes on once no dialog with this tag is there, so that a new one can be opened. One that is still open
    /// is closed.
    void whenGone(int dialogTag, Step step);
    /// The same step, but it does nothing once the next phase has begun or the match has been replaced. For
    /// what follows a dialog that is closed then.
    Step unlessOutdated(Step step);
    /// The same for the answer of a dialog.
    template <class Answer>
    auto unlessAnsweredLate(Answer answer) {
        return [this, answer, planned = generation](const auto&... values) {
            if (planned == generation)
                answer(values...);
        };
    }

    // The match moves on, or back
    /// Nothing that was done before can be undone or is carried on.
    void beginPhase();
    /// Closes what belongs to the match, then lets `exchange` put another into `gameClient`.
    void replaceMatch(const Step& exchange);
    /// Nothing that was done before can be undone, but the phase goes on.
    void restartUndo() { history.restart(); }
    bool canUndo() const override { return history.canUndo(); }
    void undoMove() override;
    void undoPhase() override;
    void giveUp() override;

    // Dialogs and keys
    /// All but the pause menu, what comes from outside, and the overlay of a computer that is on turn.
    void closeDialogs();
    bool isPaused();
    void onKeyReleased(engine::Key key) override;
    void onEnterBackground() override;

    // Leaving
    void exitGame() override;
    void startNewGame() override;
    void startNextMission() override;

private:
    // Set-up (CivGameSceneSetUp.cpp)
    bool createOnlineGame(const std::string& text, const std::vector<std::string>& participantIds) override;
    bool loadOnlineGame(const std::string& text, const std::vector<std::string>& participantIds) override;
    bool createLocalGame(int mission) override;
    bool loadLocalGame() override;
    void createContext(int seats);
    void addShield();
    void resumeTurn();

    void onDialogShown(int tag);
    void onDialogClosing(int tag);
    void goBack();
    bool isClosableLastDialog();
    /// Stops every step that the scene or the table still has to take.
    void stopGame();
    void takeBack(bool (UndoHistory::*undo)());
    /// The match saves itself after each phase. This keeps what a person on this device has done since.
    void saveMoves();
    void leaveFor(engine::Scene* next);

    MatchRequest request;
    /// The cards on the screen belong to it, and are still drawn when the next match has its own context.
    engine::RefPtr<GameClient> context;
    UndoHistory history;
    int loadingCounter = 0;
    /// Counts the phases that have begun and the matches that were replaced.
    int generation = 0;
    /// Lies above everything and keeps the touches while the scene is busy. Steps that run on it outlast
    /// `stopGame`. A child of the scene.
    engine::Node* shield = nullptr;

    std::unique_ptr<Table> table;
    std::unique_ptr<MatchScreens> screens;
    std::unique_ptr<MatchMoves> moves;
    std::unique_ptr<Politics> politics;
    std::unique_ptr<PhaseEnding> phaseEnding;
    std::unique_ptr<HandOver> handOver;
    std::unique_ptr<ComputerTurns> computers;
    std::unique_ptr<OnlineUpdates> updates;
    std::unique_ptr<Finale> finale;
    std::unique_ptr<MatchWatcher> lessons;
};

} // namespace zelvane::civ
