#include "stage/MatchStage.h"

#include "dialogs/CivConfirmDialog.h"
#include "framework/CivPersistentData.h"
#include "framework/PersistentData.h"
#include "scene/ComputerTurns.h"

#include <cstdlib>

namespace zelvane::civ {

namespace {

/// Longer than any gap between two steps that follow each other by themselves.
constexpr float QUIET_SECONDS = 1;
constexpr float LONGEST_WAIT = 120;
constexpr int MOST_DIALOGS_IN_A_ROW = 20;
constexpr const char* NAMES[] = {"Anna", "Bruno", "Celina", "Darek"};

} // namespace

// Opening

void MatchStage::open(const MatchRequest& request) {
    engine::Scene* next = CivGameScene::createScene(request);
    ASSERT_TRUE(next) << "the match was refused";
    director.replaceScene(next);
    screen = &scene();
    dialogs = screen->getDialogManager();
}

void MatchStage::openNew(const std::vector<int>& seats, long seed) {
    for (int seat = 0; seat < Match::MAX_PLAYERS; ++seat) {
        const bool isTaken = seat < int(seats.size());
        CivPersistentData::setPlayerType(seat, isTaken ? seats[seat] : COMPUTER);
        CivPersistentData::setPlayerIndex(seat, isTaken ? seat : -1);
        CivPersistentData::setPlayerName(seat, NAMES[seat]);
    }
    srand48(seed);
    open({});
}

void MatchStage::openSaved(const std::string& text) {
    PersistentData::saveGame(text);
    open({.newGame = false});
}

void MatchStage::start(const std::vector<int>& seats, long seed) {
    openNew(seats, seed);
    dismissDialogs();
}

void MatchStage::startSaved(const std::string& text) {
    openSaved(text);
    dismissDialogs();
}

// Playing

void MatchStage::waitUntilIdle() {
    float quiet = 0;
    const auto hasCalmedDown = [&] {
        const bool computerMoves = ComputerTurns::isComputerOnTurn() && !scene().isPaused();
        quiet = scene().isLoading() || computerMoves ? 0 : quiet + FRAME;
        return quiet >= QUIET_SECONDS;
    };
    EXPECT_TRUE(passUntil(hasCalmedDown, LONGEST_WAIT)) << "the screen stays busy";
}

void MatchStage::dismissDialogs() {
    waitUntilIdle();
    for (int closed = 0; dialogs->getLastDialog(); ++closed) {
        ASSERT_LT(closed, MOST_DIALOGS_IN_A_ROW)
            << "dialog " << dialogs->getLastDialog()->getTag() << " stays";
        pressBack();
        waitUntilIdle();
    }
}

void MatchStage::endPhase() {
    scene().endPhase(); // PENDING(scene): by touch.
    if (isOpen(CivConfirmDialog::TAG)) {
        waitUntilIdle();
        tap("YES");
    }
    waitUntilIdle();
}

void MatchStage::passPhases(int count) {
    for (int phase = 0; phase < count; ++phase) {
        endPhase();
        dismissDialogs();
    }
}

void MatchStage::refresh() {
    scene().refresh();
    waitUntilIdle();
}

void MatchStage::chooseInPauseMenu(const std::string& caption) {
    pressKey(engine::Key::Menu);
    waitUntilIdle();
    tap(caption);
}

} // namespace zelvane::civ
