// Loading the pictures of the menu and of a match, beside bare SDL that reads the same files one by one. The
// counters "time" and "memory" are the engine's as a share of bare SDL's. Needs the built assets.
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/TextureCache.h"
#include "framework/AppShell.h"
#include "framework/PersistentData.h"
#include "scene/PreloadCivGameScene.h"
#include "scene/PreloadCivStartScene.h"

#include <benchmark/benchmark.h>
#include <malloc.h>
#include <SDL_image.h>

#include <chrono>
#include <set>

namespace {

using Files = std::set<std::string>;

/// Tells what a loading screen would load.
template <class LoadingScene>
struct PictureList : LoadingScene {
    using LoadingScene::getTextures;
    using LoadingScene::LoadingScene;
};

Files listPictures() {
    using namespace zelvane::civ;
    Files files;
    for (const auto& names : {PictureList<PreloadCivStartScene>().getTextures(),
                              PictureList<PreloadCivGameScene>(MatchRequest{}).getTextures()}) {
        for (const std::string& name : names)
            files.insert(engine::Files::find(name));
    }
    return files;
}

void loadWithBareSdl(const Files& files) {
    for (const std::string& file : files)
        IMG_LoadTexture(engine::Director::get().getView()->getRenderer(), file.c_str());
}

void loadWithEngine(const Files& files) {
    std::size_t loaded = 0;
    for (const std::string& file : files)
        engine::TextureCache::get().loadAsync(file, [&loaded](engine::Texture*) { ++loaded; });
    while (loaded < files.size())
        engine::Director::get().step(0);
}

/// Without a window the textures lie on the heap as well.
double getHeapMegabytes() {
    const struct mallinfo2 heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd) / (1 << 20);
}

struct Cost {
    double seconds = 0;
    double megabytes = 0;
};

/// Loads into a game that was just launched. The time is added up, the memory is that of one run.
void measure(void (*load)(const Files&), Cost& cost) {
    engine::startWithoutWindow({1280, 720});
    engine::Files::setDataDirectory(DATA_DIRECTORY);
    zelvane::AppShell().onLaunch();
    const Files files = listPictures();
    const double megabytesBefore = getHeapMegabytes();
    const auto start = std::chrono::steady_clock::now();
    load(files);
    cost.seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    cost.megabytes = getHeapMegabytes() - megabytesBefore;
    engine::Director::get().reset();
}

void BM_LoadAllPictures(benchmark::State& state) {
    zelvane::PersistentData::setHdEnabled(state.range(0) != 0);
    Cost bare;
    Cost ours;
    for (auto _ : state) {
        measure(loadWithBareSdl, bare);
        const double secondsBefore = ours.seconds;
        measure(loadWithEngine, ours);
        state.SetIterationTime(ours.seconds - secondsBefore);
    }
    state.counters["time"] = ours.seconds / bare.seconds;
    state.counters["memory"] = ours.megabytes / bare.megabytes;
    state.counters["MB"] = ours.megabytes;
}
BENCHMARK(BM_LoadAllPictures)
    ->ArgName("hd")
    ->Arg(0)
    ->Arg(1)
    ->Iterations(5)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);

} // namespace
