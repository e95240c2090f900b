// One count on 19 lines, at the end of a game and in the thick of the fight.
#include <benchmark/benchmark.h>

#include <memory>
#include <random>

#include "GameLogic/BadukEngineManager.h"

// Both sides place stones at random, but do not fill their own eyes.
static std::vector<uint8_t> RandomGame(int moves) {
    CBadukEngine rules;
    std::mt19937 random(19);
    std::vector<uint8_t> list;
    for (int tries = 0, colour = 1; static_cast<int>(list.size()) < 4 * moves && tries < 20000; ++tries) {
        const int x = 1 + static_cast<int>(random() % 19), y = 1 + static_cast<int>(random() % 19), p = x + 21 * y;
        int own = 0;
        for (int q : {p + 1, p - 1, p + 21, p - 21})
            own += rules.m_pBadukPan->m_Color[q] == colour || rules.m_pBadukPan->m_Color[q] == 3;
        if (own == 4 || rules.CalcStone_Check(x, y, colour) != 0) continue;
        rules.CalcAddStone(x, y, colour, true);
        list.insert(list.end(), {static_cast<uint8_t>(colour), static_cast<uint8_t>(x), static_cast<uint8_t>(y), 0});
        colour = 3 - colour;
    }
    return list;
}

static void CountNineteenLines(benchmark::State& state) {
    const auto manager = std::make_unique<CBadukEngineManager>();
    const std::vector<uint8_t> moves = RandomGame(static_cast<int>(state.range(0)));
    uint8_t map[361];
    int n[4];
    for (auto _ : state) {
        manager->Engine_ProcessAll(19, 0, moves.data(), static_cast<int>(moves.size()), map, &n[0], &n[1], &n[2], &n[3],
                                   false, 1, 0, 0, false);
        benchmark::DoNotOptimize(map);
    }
}
BENCHMARK(CountNineteenLines)->Arg(60)->Arg(180)->Arg(400)->Unit(benchmark::kMillisecond);
