// What it costs to set up a match, and to write and read a late one, beside RapidJSON alone on the same text.
#include "game/GrowingMatch.h"

#include <benchmark/benchmark.h>

namespace zelvane::civ {
namespace {

constexpr int SEATS = 4;
constexpr int LATE_ROUND = 14;

std::string getLateMatch() {
    GrowingMatch match(SEATS);
    match.playRounds(LATE_ROUND);
    return match->saveToString();
}

void createMatch(benchmark::State& state) {
    for (auto _ : state)
        const TestMatch match(SEATS);
}
BENCHMARK(createMatch)->Unit(benchmark::kMicrosecond);

void readAndWriteMatch(benchmark::State& state) {
    const std::string text = getLateMatch();
    const TestMatch context(SEATS);
    for (auto _ : state)
        benchmark::DoNotOptimize(Match::create(text)->saveToString());
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(readAndWriteMatch)->Unit(benchmark::kMicrosecond);

void readAndWriteTextAlone(benchmark::State& state) {
    const std::string text = getLateMatch();
    for (auto _ : state) {
        const JsonDocument document = parseJson(text);
        rapidjson::StringBuffer buffer;
        JsonWriter writer(buffer);
        document.Accept(writer);
        benchmark::DoNotOptimize(std::string(buffer.GetString(), buffer.GetSize()));
    }
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(readAndWriteTextAlone)->Unit(benchmark::kMicrosecond);

} // namespace
} // namespace zelvane::civ
