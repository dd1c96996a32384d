/*
 * Puts a match on the director and plays it through touches and keys, as a person would. The open
 * functions replace the scene and store the running screen and its dialog manager, which the other
 * helpers read, so one of them has to run first. Playing then alternates between a touch and
 * `waitUntilIdle`, which lets time pass until nothing moves by itself. `takeCard` and `declareWar`
 * change the match directly instead; `refresh` brings the screen up to date afterwards.
 */
#include "stage/MatchStage.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "framework/CivPersistentData.h"
#include "framework/PersistentData.h"
#include "game/component/TypedCards.h"
#include "game/rules/Brain.h"
#include "game/world/Track.h"
#include "game/world/World.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Table.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

#include <cstdlib>

namespace zelvane::civ {

namespace {

/// Longer than any gap between two steps that follow each other by themselves.
constexpr float QUIET_SECONDS = 1;
// A screen that is still busy after this time fails the expectation in `waitUntilIdle` instead of
// hanging the test.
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
    // Writes every seat, because the settings outlast a single call. With two people, seats 0 and
    // 1 get their own number as index, and each further seat becomes a computer with index -1.
    for (int seat = 0; seat < Match::MAX_PLAYERS; ++seat) {
        const bool isTaken = seat < int(seats.size());
        CivPersistentData::setPlayerType(seat, isTaken ? seats[seat] : COMPUTER);
        CivPersistentData::setPlayerIndex(seat, isTaken ? seat : -1);
        CivPersistentData::setPlayerName(seat, NAMES[seat]);
    }
    // The seed must be set before the match is created, or the same seed would no longer give the
    // same match.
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
        const bool cardFlies = hand().getAnimatingHand() && !dialogs->getLastDialog();
        // One busy frame sets the count back to zero, so the quiet time has to be unbroken. A
        // computer on turn does not count as busy while the scene is paused, nor does a flying
        // card while a dialog is open.
        quiet = scene().isLoading() || computerMoves || cardFlies ? 0 : quiet + FRAME;
        return quiet >= QUIET_SECONDS;
    };
    EXPECT_TRUE(passUntil(hasCalmedDown, LONGEST_WAIT)) << "the screen stays busy";
}

void MatchStage::takeDevice() {
    waitUntilIdle();
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    tap("OK");
    waitUntilIdle();
}

void MatchStage::dismissDialogs() {
    waitUntilIdle();
    // Asks again after each key press, since closing one dialog may bring up another. Twenty
    // presses are allowed; if a dialog is still there after them, the test fails and names its
    // tag.
    for (int closed = 0; dialogs->getLastDialog(); ++closed) {
        ASSERT_LT(closed, MOST_DIALOGS_IN_A_ROW)
            << "dialog " << dialogs->getLastDialog()->getTag() << " stays";
        pressBack();
        waitUntilIdle();
    }
}

void MatchStage::endPhase() {
    tap(NodeName::SANDGLASS);
    if (isOpen(CivConfirmDialog::TAG)) {
        // The warning does not come up every time. When it does, it has to come to rest before its
        // button is tapped.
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

Card* MatchStage::takeCard() {
    for (Card* offered : match().getWorld()->getTrack()->getCards()) {
        // Places of the row can be empty. Wonders are passed over, and when the brain refuses a
        // card the next one is tried.
        if (offered && offered->getKind() != Card::KIND_WONDER &&
            gameClient->getBrain()->takeCard(match().getCurrentPlayer(), offered)) {
            refresh();
            return offered;
        }
    }
    ADD_FAILURE() << "no card can be taken";
    return nullptr;
}

void MatchStage::holdCardOfRow() {
    scene().getScreens().open(Panel::CardRow, nullptr);
    waitUntilIdle();
    const engine::Node* offered = find(NodeName::rowCard(4));
    ASSERT_TRUE(offered);
    press(getMiddle(*offered));
    moveTo(getMiddle(*offered) + engine::Point{40, 70});
}

void MatchStage::declareWar(int cardId, int attacker, int defender, int turn) {
    // The cast is unchecked, so `cardId` must belong to a war.
    auto* war = static_cast<WarCard*>(card(cardId));
    civilization(attacker).addWar(war, attacker, &civilization(defender), defender, turn);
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

HandSprite& MatchStage::hand() {
    return scene().getTable().getHand();
}

} // namespace zelvane::civ
