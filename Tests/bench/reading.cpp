// What reading costs the move generator: every string of a middle game, and every pair of strings close to each other

#include <benchmark/benchmark.h>

#include "MiddleGame.h"

using namespace zavgo;

namespace {

// lines, stones, level
void ReadingCaptures(benchmark::State& state) {
    const std::vector<int> strings = SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        ForgetReadings();
        for (int str : strings) {
            if (attack(str, nullptr)) benchmark::DoNotOptimize(find_defense(str, nullptr));
        }
    }
}
BENCHMARK(ReadingCaptures)->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);

void ReadingCuts(benchmark::State& state) {
    const std::vector<int> strings = SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        ForgetReadings();
        for (int a : strings) {
            for (int b : strings) {
                if (a < b && board[a] == board[b] && square_dist(a, b) <= 5)
                    benchmark::DoNotOptimize(disconnect(a, b, nullptr));
            }
        }
    }
}
BENCHMARK(ReadingCuts)->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);

}  // namespace
