// What cards cost: drawing a hand of ten, and the wait for the first large card of a match. Needs the built
// assets.
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/TextureCache.h"
#include "framework/AppShell.h"
#include "framework/PersistentData.h"
#include "game/component/CardFactory.h"
#include "view/card/BigSpriteFactory.h"
#include "view/card/SpriteFactory.h"
#include "view/pictures/BuildingPictures.h"

#include <benchmark/benchmark.h>

namespace {

using namespace zelvane;
using namespace zelvane::civ;

constexpr engine::Size SURFACE{1280, 720};
/// One of each kind that a hand can hold, and some buildings from the card row.
constexpr int HAND[] = {Card::ID_IRON,         Card::ID_ALCHEMY,         Card::ID_KNIGHTS,
                        Card::ID_GREAT_WALL,   Card::ID_LEADER_INVENTOR, Card::ID_MONARCHY,
                        Card::ID_CARTOGRAPHY,  Card::ID_PATRIOTISM,      Card::ID_GOOD_HARVEST,
                        Card::ID_MEDIEVAL_ARMY};

class CardTable {
public:
    explicit CardTable(bool largePictures) {
        engine::startWithoutWindow(SURFACE);
        engine::Files::setDataDirectory(DATA_DIRECTORY);
        PersistentData::setHdEnabled(largePictures);
        shell.onLaunch();
        loadBuildingAtlases();
        engine::Director::get().runWithScene(engine::Scene::create());
    }
    ~CardTable() { engine::Director::get().reset(); }

    engine::Node* getScene() const { return engine::Director::get().getRunningScene(); }

private:
    AppShell shell;
};

void BM_HandOfTenCards(benchmark::State& state) {
    CardTable table(state.range(0) != 0);
    std::vector<engine::RefPtr<Card>> cards;
    for (const int id : HAND) {
        cards.push_back(CardFactory::createCard(id, 1));
        SpriteCard* card = SpriteFactory::createCard(cards.back().get());
        card->setPosition(static_cast<float>(cards.size() - 1) * 75, 200);
        table.getScene()->addChild(card);
    }
    for (auto _ : state)
        engine::Director::get().drawScene();
    state.counters["draw calls"] = engine::Director::get().getRenderer().getBatchCount();
}
BENCHMARK(BM_HandOfTenCards)->ArgName("hd")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

/// From the tap to the finished picture. The loading screen has read the fonts; all else comes from the disk.
void BM_FirstLargeCard(benchmark::State& state) {
    CardTable table(state.range(0) != 0);
    const auto card = CardFactory::createCard(Card::ID_GREAT_WALL, 1);
    const auto open = [&] {
        BigSpriteCard* widget = BigSpriteFactory::createCard(card.get());
        table.getScene()->addChild(widget);
        engine::Director::get().drawScene();
        widget->removeFromParent();
        engine::AutoreleasePool::drain();
    };
    open();
    for (auto _ : state) {
        state.PauseTiming();
        engine::TextureCache::get().clear();
        state.ResumeTiming();
        open();
    }
}
BENCHMARK(BM_FirstLargeCard)->ArgName("hd")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

} // namespace
