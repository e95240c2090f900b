// What it costs to look for all shapes of a database on a board of 120 stones

#include <benchmark/benchmark.h>

#include "MiddleGame.h"

using namespace zavgo;

namespace {

void Scan(benchmark::State& state, pattern_db* db) {
    SetMiddleGame(19, 120, 10);
    int found = 0;
    const auto count = [](int, int, pattern*, int, void* data) { ++*static_cast<int*>(data); };
    for (auto _ : state) {
        found = 0;
        matchpat_goal_anchor(count, BLACK, db, &found, nullptr, 0);
    }
    state.counters["found"] = found;
}
BENCHMARK_CAPTURE(Scan, shapes, &pat_db)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Scan, connections, &conn_db)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Scan, barriers, &barrierspat_db)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Scan, owl_attack, &owl_attackpat_db)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Scan, owl_defence, &owl_defendpat_db)->Unit(benchmark::kMicrosecond);

}  // namespace
