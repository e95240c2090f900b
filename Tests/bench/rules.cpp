// What the rules engine costs the counting engine, which asks hundreds of thousands of readings for one count.

#include <benchmark/benchmark.h>

#include <random>

#include "GameLogic/BadukEngine.h"

namespace {

// A middle game of random stones on 19 lines
CBadukEngine RandomPosition() {
    CBadukEngine engine;
    // The fixed seed gives the same position on each run. Points may be drawn twice, so 260 counts
    // the attempts, not the stones.
    std::mt19937 random(19);
    for (int i = 0; i < 260; ++i) engine.CalcAddStone(engine.m_IndexArray[random() % 361], i % 2 + 1, false);
    return engine;
}

template <class Ask>
void ForEveryPoint(benchmark::State& state, bool empty, Ask ask) {
    CBadukEngine engine = RandomPosition();
    int i = 0;
    for (auto _ : state) {
        int p;
        // Walks the 361 points in a circle and skips those of the wrong kind. The search is timed
        // along with the question and would not end on a board without a wanted point.
        do { p = engine.m_IndexArray[i++ % 361]; } while (empty == (engine.m_pBadukPan->m_Stone[p] != 0));
        benchmark::DoNotOptimize(ask(engine, p));
    }
}

void RulesLiberties(benchmark::State& state) {
    ForEveryPoint(state, false, [](CBadukEngine& engine, int p) { return engine.GetLeftDansuCount(p); });
}
BENCHMARK(RulesLiberties);

// One group that winds over the whole board: the longest walk there is
void RulesLibertiesOfLargestGroup(benchmark::State& state) {
    CBadukEngine engine;
    for (int p : engine.m_IndexArray) {
        const int x = p % 21, y = p / 21;
        // Rows are 21 apart, so point 22 is x 1, y 1. Odd rows are full; each even row holds one
        // link, at x 1 in row 2, at x 19 in row 4 and so on. That makes 10 * 19 + 9 = 199 stones
        // in one group.
        if (y % 2 == 1 || (x == 1 && y % 4 == 2) || (x == 19 && y % 4 == 0)) engine.CalcAddStone(p, 1, false);
    }
    for (auto _ : state) benchmark::DoNotOptimize(engine.GetLeftDansuCount(22));
    int stones = 0;
    // Sums the marks that the last count left in the mask.
    for (uint8_t mark : engine.m_pBadukPan->m_CheckMask) stones += mark;
    state.counters["stones"] = stones;
    // Stones times iterations over time, inverted: the time for one stone.
    state.counters["per_stone"] =
        benchmark::Counter(stones, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
}
BENCHMARK(RulesLibertiesOfLargestGroup);

void RulesSelfAtari(benchmark::State& state) {
    ForEveryPoint(state, true, [](CBadukEngine& engine, int p) { return engine.CheckSelfCaptureOrDansu(p, 1); });
}
BENCHMARK(RulesSelfAtari);

void RulesAtariTest(benchmark::State& state) {
    ForEveryPoint(state, true, [](CBadukEngine& engine, int p) {
        int sum = 0, lib = 0, largest = 0, groups = 0;
        return engine.CheckDansuByInputStone(p, 1, &sum, &lib, &largest, &groups);
    });
}
BENCHMARK(RulesAtariTest);

void RulesTrialMove(benchmark::State& state) {
    ForEveryPoint(state, true, [](CBadukEngine& engine, int p) {
        engine.CalcAddStoneReady(p, 1);
        const int captured = engine.GetPaeCount();
        // The move is taken back because the search for the next point reads the same board.
        engine.CalcAddStoneReverse();
        return captured;
    });
}
BENCHMARK(RulesTrialMove);

}  // namespace
