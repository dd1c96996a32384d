// How long a player waits for the start menu, and what the menu costs while nobody touches it. Needs the
// built assets.
#include "engine/ActionList.h"
#include "engine/Director.h"
#include "engine/Files.h"
#include "framework/PersistentData.h"
#include "framework/StartScene.h"
#include "scene/CivAppShell.h"

#include <benchmark/benchmark.h>

namespace {

constexpr engine::Size SURFACE{1280, 720};
constexpr float FRAME = 1.0f / 60;

/// The loading screen runs as fast as it can, so what is measured is work, without the 0.8 s that the full
/// bar and the transition are shown.
void launchToStartMenu(zelvane::civ::CivAppShell& application) {
    engine::startWithoutWindow(SURFACE);
    engine::Files::setDataDirectory(DATA_DIRECTORY);
    application.onLaunch();
    while (!zelvane::getRealStartScene() || engine::Director::get().isInTransition())
        engine::Director::get().step(FRAME);
}

void BM_LaunchToStartMenu(benchmark::State& state) {
    zelvane::PersistentData::setHdEnabled(state.range(0) != 0);
    for (auto _ : state) {
        zelvane::civ::CivAppShell application;
        launchToStartMenu(application);
        engine::Director::get().reset();
    }
}
BENCHMARK(BM_LaunchToStartMenu)->ArgName("hd")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

/// One idle frame without SDL; "core" is the share of one core at 60 frames a second.
void BM_IdleStartMenu(benchmark::State& state) {
    zelvane::civ::CivAppShell application;
    launchToStartMenu(application);
    engine::Director& director = engine::Director::get();
    engine::Renderer renderer;
    for (auto _ : state) {
        engine::ActionList::advanceAll(*director.getRunningScene(), FRAME);
        renderer.begin();
        director.getRunningScene()->visit(renderer, director.getWorldToScreen(), 1);
        renderer.sortBatches();
    }
    state.counters["core"] = benchmark::Counter(FRAME * static_cast<float>(state.iterations()),
                                                benchmark::Counter::kIsRate | benchmark::Counter::kInvert);
    director.reset();
}
BENCHMARK(BM_IdleStartMenu)->Unit(benchmark::kMicrosecond);

} // namespace
