// A jump to the other end of a game of 400 moves and the picture after it: what a press on the replay screen costs.
#include <benchmark/benchmark.h>

#include <cstdlib>
#include <random>

#include "Engine/Engine.h"
#include "UI/ReplayBar.h"

static void ReplayJump(benchmark::State& state) {
    setenv("SDL_VIDEODRIVER", "dummy", 0);
    Director& director = Director::get();
    director.openWindow("bench", {720, 1280}, Fit::ShowAll);
    Scene* scene = Scene::create();
    CBadukEngine engine;
    engine.GameStartSet(0);
    std::mt19937 random(19);
    while (engine.m_nRecordCount < 400) {
        const int x = static_cast<int>(random() % 19) + 1, y = static_cast<int>(random() % 19) + 1;
        const int color = engine.m_nRecordCount % 2 + 1;
        if (engine.CalcStone_Check(x, y, color) == 0) engine.CalcAddStone(x, y, color, false);
    }
    CReplayBar replay;
    replay.Create(scene, {.engine = &engine, .board = CBoardView::create(scene, {.engine = &engine}), .tag = 1});
    director.replace(scene);
    for (auto _ : state) {
        replay.Go(replay.position() ? 0 : 400);
        director.frame();
    }
    director.replace(Scene::create());
    director.frame();
}
BENCHMARK(ReplayJump)->Unit(benchmark::kMillisecond);
