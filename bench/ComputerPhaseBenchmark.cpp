// How long a computer player takes for a late phase, which must fit into one frame of the screen, and how
// long a whole match lasts.
#include "game/PlayedMatch.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <memory>
#include <vector>

namespace zelvane::civ {
namespace {

const std::vector<int> SEATS{PlayedMatch::QUIET_PERSON, 5, 3, 4};
constexpr int PHASES = 10000;

/// Time of the processor, because other programs may be busy as well.
double getSeconds() {
    return double(std::clock()) / CLOCKS_PER_SEC;
}

void playLatePhase(benchmark::State& state) {
    constexpr int firstLateEra = 3;
    std::unique_ptr<PlayedMatch> match;
    long seed = 0;
    std::vector<double> times;
    for (auto _ : state) {
        double seconds = 0;
        while (seconds == 0) {
            if (!match || (*match)->isEnded()) {
                match.reset(); // before the next one takes its place
                match = std::make_unique<PlayedMatch>(SEATS, ++seed);
            }
            const bool isMeasured = match->world()->getCurrentEra() >= firstLateEra &&
                                    (*match)->getCurrentPlayer()->getType() == Player::COMPUTER;
            const double start = getSeconds();
            match->playPhase();
            if (isMeasured)
                seconds = std::max(getSeconds() - start, 1e-6);
        }
        times.push_back(seconds);
        state.SetIterationTime(seconds);
    }

    std::ranges::sort(times);
    const auto milliseconds = [&](double share) {
        return 1000 * times[std::size_t(share * (times.size() - 1))];
    };
    state.counters["median_ms"] = milliseconds(0.5);
    state.counters["90%_ms"] = milliseconds(0.9);
    state.counters["99%_ms"] = milliseconds(0.99);
    state.counters["99.9%_ms"] = milliseconds(0.999);
    state.counters["slowest_ms"] = milliseconds(1);
}
BENCHMARK(playLatePhase)->Iterations(PHASES)->UseManualTime()->Unit(benchmark::kMillisecond);

void playMatch(benchmark::State& state) {
    long seed = 0;
    for (auto _ : state)
        PlayedMatch(SEATS, ++seed).play();
}
BENCHMARK(playMatch)->Unit(benchmark::kMillisecond);

} // namespace
} // namespace zelvane::civ
