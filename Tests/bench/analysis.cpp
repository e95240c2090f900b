// What the analysis of a middle game costs, stage by stage

#include <benchmark/benchmark.h>

#include "MiddleGame.h"

using namespace zavgo;

namespace {

void Worms(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        ForgetReadings();
        make_worms();
    }
}
BENCHMARK(Worms)->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);

void Influence(benchmark::State& state) {
    SetMiddleGame(state.range(0), state.range(1), state.range(2));
    make_worms();
    for (auto _ : state) compute_worm_influence();
}
BENCHMARK(Influence)->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);

}  // namespace
