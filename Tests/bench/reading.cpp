// What reading costs the move generator: every string of a middle game, and every pair of strings close to each other

#include <benchmark/benchmark.h>

#include <random>
#include <vector>

#include "zavgo/DrawnPosition.h"

using namespace zavgo;

namespace {

// Stones at random, none of them in atari when it was played
std::vector<int> SetMiddleGame(int lines, int moves, int level) {
    StartGenerator();
    set_depth_values(level, 0);
    zavgo_clear_board(lines);
    std::mt19937 random(19);
    for (int i = 0; i < moves; i++) {
        const int color = i % 2 ? WHITE : BLACK;
        int pos;
        do {
            pos = point_at(static_cast<int>(random() % lines), static_cast<int>(random() % lines));
        } while (board[pos] != EMPTY || !is_allowed_move(pos, color) || is_self_atari(pos, color));
        play_move(pos, color);
    }
    std::vector<int> strings;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IS_STONE(board[pos]) && find_origin(pos) == pos) strings.push_back(pos);
    }
    return strings;
}

void Forget() {
    reading_cache_clear();
    reading_cache.used = 0;
}

// lines, stones, level
void ReadingCaptures(benchmark::State& state) {
    const std::vector<int> strings = SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        Forget();
        for (int str : strings) {
            if (attack(str, nullptr)) benchmark::DoNotOptimize(find_defense(str, nullptr));
        }
    }
}
BENCHMARK(ReadingCaptures)->Args({19, 120, 2})->Args({9, 30, 10})->Unit(benchmark::kMillisecond);

void ReadingCuts(benchmark::State& state) {
    const std::vector<int> strings = SetMiddleGame(state.range(0), state.range(1), state.range(2));
    for (auto _ : state) {
        Forget();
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
