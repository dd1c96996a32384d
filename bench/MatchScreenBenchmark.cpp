// What the match screen costs: its frames, a refresh, the card row, the wait for it, and the memory of one
// match after another. Needs the built assets.
#include "engine/ActionList.h"
#include "engine/Files.h"
#include "framework/AppShell.h"
#include "framework/Dialog.h"
#include "framework/PersistentData.h"
#include "game/PlayedMatch.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Table.h"
#include "scene/PreloadCivGameScene.h"
#include "view/hand/HandSprite.h"

#include <benchmark/benchmark.h>
#include <malloc.h>

namespace {

using namespace zelvane;
using namespace zelvane::civ;

constexpr engine::Size SURFACE{1280, 720};
constexpr float FRAME = 1.0f / 60;
constexpr int LATE_ROUND = 15;
constexpr int FULL_HAND = 9;

void pass(float seconds) {
    for (; seconds > 0; seconds -= FRAME)
        engine::Director::get().stepUnseen(FRAME);
}

/// The game without a window, for as long as it lives.
struct Game {
    explicit Game(bool largePictures = false) {
        engine::startWithoutWindow(SURFACE);
        engine::Files::setDataDirectory(DATA_DIRECTORY);
        PersistentData::setSound(false);
        PersistentData::setHdEnabled(largePictures);
        AppShell().onLaunch();
    }
    ~Game() {
        engine::Director::get().reset();
        gameClient = nullptr;
    }
};

void fill(Hand& hand, std::initializer_list<int> kinds) {
    for (const auto& [id, card] : gameClient->getCards()) {
        if (hand.getSize() < FULL_HAND && std::ranges::count(kinds, card->getKind()) && !hand.getCardById(id))
            hand.addCard(card.get());
    }
}

/// Computers have built up four cities; a person takes over the first in its main phase, with full hands.
std::string prepareLateMatch() {
    PlayedMatch match({5, 5, 5, PlayedMatch::QUIET_PERSON}, 1);
    match.playRounds(LATE_ROUND);
    while (match->getPhase() != Match::MAIN_PHASE)
        match.playPhase();
    match.player(0)->setType(Player::LOCAL);
    fill(*match.civilization(0)->getCivilHand(), {Card::KIND_LEADER});
    fill(*match.civilization(0)->getMilitaryHand(), {Card::KIND_AGGRESSION, Card::KIND_TACTIC});
    return match->saveToString();
}

CivGameScene& openLateMatch() {
    static const std::string text = prepareLateMatch();
    PersistentData::saveGame(text);
    engine::Director::get().replaceScene(CivGameScene::createScene({.newGame = false}));
    CivGameScene& scene = *CivGameScene::getRunning();
    do {
        scene.getDialogManager()->hideAllDialogs();
        pass(2);
    } while (scene.getDialogManager()->getLastDialog());
    return scene;
}

/// A frame as far as the 2D layer makes it, without SDL.
void makeOwnFrame(engine::Renderer& renderer) {
    engine::Director& director = engine::Director::get();
    engine::ActionList::advanceAll(*director.getRunningScene(), FRAME);
    renderer.begin();
    director.getRunningScene()->visit(renderer, director.getWorldToScreen(), 1);
    renderer.sortBatches();
}

// Frames

/// To be compared with BM_IdleStartMenu.
void BM_IdleMatch(benchmark::State& state) {
    const Game game;
    openLateMatch();
    engine::Renderer renderer;
    for (auto _ : state)
        makeOwnFrame(renderer);
}
BENCHMARK(BM_IdleMatch)->Unit(benchmark::kMicrosecond);

/// The hands change over without a pause; "drawn" adds the software renderer.
void BM_FrameWhileHandsChange(benchmark::State& state) {
    const Game game;
    HandSprite& hand = openLateMatch().getTable().getHand();
    engine::Renderer renderer;
    bool isChanging = false;
    for (auto _ : state) {
        if (!std::exchange(isChanging, true))
            hand.show(hand.isCivilHandVisible() ? HandSide::Military : HandSide::Civil,
                      [&] { isChanging = false; });
        if (state.range(0))
            engine::Director::get().step(FRAME);
        else
            makeOwnFrame(renderer);
    }
}
BENCHMARK(BM_FrameWhileHandsChange)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

// Answers to the player

void BM_RefreshTable(benchmark::State& state) {
    const Game game;
    CivGameScene& scene = openLateMatch();
    int change = 1;
    for (auto _ : state) {
        gameClient->getShownCivilization()->getStats().addScience(change);
        scene.refresh();
        state.PauseTiming();
        change = -change;
        pass(1);
        state.ResumeTiming();
    }
}
BENCHMARK(BM_RefreshTable)->Iterations(100)->Unit(benchmark::kMillisecond);

void BM_OpenCardRow(benchmark::State& state) {
    const Game game;
    CivGameScene& scene = openLateMatch();
    scene.getScreens().open(Panel::CardRow, nullptr);
    for (auto _ : state) {
        state.PauseTiming();
        pass(1);
        scene.getDialogManager()->hideAllDialogs();
        pass(1);
        state.ResumeTiming();
        scene.getScreens().open(Panel::CardRow, nullptr);
    }
}
BENCHMARK(BM_OpenCardRow)->Iterations(50)->Unit(benchmark::kMillisecond);

/// The work between the tap on the play button and the first frame of the match. The full bar and the two
/// transitions add 0.9 s to what a player waits.
void BM_TapToOpenMatch(benchmark::State& state) {
    for (auto _ : state) {
        const Game game(state.range(0) != 0);
        engine::Director& director = engine::Director::get();
        director.runWithScene(PreloadCivGameScene::createScene({}));
        while (!CivGameScene::getRunning())
            director.step(FRAME);
        director.step(FRAME);
    }
}
BENCHMARK(BM_TapToOpenMatch)->ArgName("hd")->Arg(0)->Arg(1)->UseRealTime()->Unit(benchmark::kMillisecond);

// Memory

/// What the heap holds after the second and after the twentieth match.
void BM_TwentyMatches(benchmark::State& state) {
    const Game game;
    const auto playMatches = [](int count) {
        for (; count > 0; --count) {
            CivGameScene& scene = openLateMatch();
            scene.getTable().getHand().show(HandSide::Civil);
            scene.getScreens().open(Panel::CardRow, nullptr);
            pass(1);
        }
        const struct mallinfo2 heap = mallinfo2();
        return double(heap.uordblks + heap.hblkhd) / 1024;
    };
    for (auto _ : state) {
        state.counters["KiB_after_2"] = playMatches(2);
        state.counters["KiB_after_20"] = playMatches(18);
    }
}
BENCHMARK(BM_TwentyMatches)->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace
