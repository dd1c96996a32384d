// How long the recount of a civilization takes that holds nearly everything it can. Computer players recount
// for every move that they think about.
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

namespace {

// Counts calls of the operator new below for the whole process, the benchmark library's included,
// so only the difference between two readings means something.
std::size_t allocations = 0;

} // namespace

// Replaces the global operator new for the whole program. The standard new[] forwards to it, so
// arrays are counted as well.
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size))
        return memory;
    throw std::bad_alloc();
}

// Has to match the malloc above, which is why both forms of delete end in free.
[[gnu::noinline]] void operator delete(void* memory) noexcept {
    std::free(memory);
}

[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

namespace zelvane::civ {
namespace {

// Takes its cards from the global gameClient, which must be set before the call.
engine::RefPtr<Civilization> createFullCivilization() {
    constexpr int copy = 1;
    const auto card = [](int cardId) { return gameClient->getCardByCardIdDeckNr(cardId, copy); };

    auto civilization = Civilization::create();
    // Walks a closed range of ids and skips a technology that the civilization already holds, so
    // none is added twice.
    for (int cardId = Card::PRODUCTION_START; cardId <= Card::URBAN_END; ++cardId) {
        if (!civilization->getBuildingTechByCardId(cardId))
            civilization->addBuildingTechCard(card(cardId), 1);
    }
    for (int cardId = Card::MILITARY_START; cardId <= Card::MILITARY_END; ++cardId) {
        if (!civilization->getMilitaryTechByCardId(cardId))
            civilization->addMilitaryTechCard(card(cardId), 2);
    }
    // Passing a wonder's own count of stages as the number built makes it a finished one.
    for (const int cardId : {Card::ID_PYRAMIDS, Card::ID_GREAT_WALL, Card::ID_ST_PETERS_BASILICA,
                             Card::ID_TRANSCONTINENTAL_RAILROAD, Card::ID_INTERNET})
        civilization->addWonderCard(card(cardId), card(cardId)->getStagesCount());
    for (const int cardId :
         {Card::ID_CIVIL_SERVICE, Card::ID_ENGINEERING, Card::ID_SATELLITES, Card::ID_MILITARY_THEORY})
        civilization->addCivicTechCard(card(cardId));
    for (const int cardId : {Card::ID_DEVELOPED_TERRITORY, Card::ID_HISTORIC_TERRITORY})
        civilization->addColonyCard(card(cardId), false);
    civilization->addMyPactCard(static_cast<PactCard*>(card(Card::ID_PEACE_TREATY)), 1, true);
    civilization->setTactic(static_cast<TacticCard*>(card(Card::ID_MODERN_ARMY)));
    civilization->setLeader(card(Card::ID_LEADER_STRATEGIST));
    return civilization;
}

void recountStats(benchmark::State& state) {
    // The client must come before the civilization, whose cards are looked up in it. The inner
    // block drops the civilization before the client is let go.
    gameClient = GameClient::create(nullptr, 4);
    {
        const auto civilization = createFullCivilization();
        // Read after the setup, so that building the civilization does not count.
        const std::size_t allocationsBefore = allocations;
        for (auto _ : state)
            civilization->recountStats();
        // Averaged over the iterations: 3,000 allocations in 1,000 recounts are shown as 3.
        state.counters["allocations"] =
            benchmark::Counter(double(allocations - allocationsBefore), benchmark::Counter::kAvgIterations);
    }
    gameClient = nullptr;
}
BENCHMARK(recountStats)->Unit(benchmark::kMicrosecond);

} // namespace
} // namespace zelvane::civ
