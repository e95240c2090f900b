// What the analysis of a middle game costs, stage by stage. The arguments are lines, stones and level.

#include <benchmark/benchmark.h>

#include "MiddleGame.h"

using namespace zavgo;

namespace {

// The two settings are 19 lines with 120 stones at level 2, and 9 lines with 30 stones at level
// 10.
void ForMiddleGames(benchmark::internal::Benchmark* b) {
    b->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);
}

void AnalysisOfStrings(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        // Without this, every round after the first could answer from the readings stored before
        // it.
        ForgetReadings();
        make_worms();
    }
}
BENCHMARK(AnalysisOfStrings)->Apply(ForMiddleGames);

void AnalysisOfInfluence(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    // The influence builds on the strings, so they are prepared once, outside the measured loop.
    make_worms();
    for (auto _ : state) compute_worm_influence();
}
BENCHMARK(AnalysisOfInfluence)->Apply(ForMiddleGames);

void AnalysisOfGroups(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    // The groups need strings and influence, in this order; neither counts towards the time.
    make_worms();
    compute_worm_influence();
    for (auto _ : state) make_dragons(1);
}
BENCHMARK(AnalysisOfGroups)->Apply(ForMiddleGames);

void AnalysisOfAll(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        // Each round starts without stored results: the engine is reset and the reading, owl and
        // semeai caches are emptied. This small cost is part of the measured time.
        reset_engine();
        ForgetReadings();
        owl_cache.used = semeai_cache.used = 0;
        examine_position(ALL_STAGES, 0);
    }
}
BENCHMARK(AnalysisOfAll)->Apply(ForMiddleGames);

}  // namespace
