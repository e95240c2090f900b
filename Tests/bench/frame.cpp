// A busy game screen: a full board, forty buttons, sixty texts, one of which changes. The window holds one pixel a
// unit.
#include <SDL.h>
#include <SDL_image.h>
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <cmath>

#include "Engine/Engine.h"

// Writes a test picture and returns its path. Unless it is solid, the pixels outside the inscribed
// ellipse are three quarters transparent, so that drawing it involves blending.
static std::string Picture(const std::string& name, int w, int h, bool solid) {
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, w, h, 32, SDL_PIXELFORMAT_ARGB8888);
    auto* pixels = static_cast<uint32_t*>(surface->pixels);
    for (int y = 0; y < h; ++y)
        for (int x = 0; x < w; ++x) {
            const bool inside = std::hypot(2.f * x / w - 1, 2.f * y / h - 1) < 1;
            // The pitch is in bytes and a pixel has four, hence the division. The colour stays
            // below 0xFFFFFF and so cannot touch the alpha in the top byte.
            pixels[y * surface->pitch / 4 + x] =
                (solid || inside ? 0xFF000000u : 0x40000000u) | (x * 7 + y * 13) % 0xFFFFFF;
        }
    const std::string file = Files::Writable() + name;
    IMG_SavePNG(surface, file.c_str());
    SDL_FreeSurface(surface);
    return file;
}

static void BusyFrame(benchmark::State& state) {
    // mkdtemp writes the final name into this array, which is why it is no constant and why rmdir
    // can use it at the end.
    char folder[] = "/tmp/kestrune-bench-XXXXXX";
    Files::SetWritable(mkdtemp(folder));
    // The last argument keeps a video driver that is already set in the environment. It must come
    // before the window opens.
    SDL_setenv("SDL_VIDEODRIVER", "dummy", 0);
    Director& director = Director::get();
    director.openWindow("bench", {720, 1280}, Fit::ShowAll);
    Scene* scene = Scene::create();
    const auto add = [&](const std::string& file, float x, float y) {
        Sprite* sprite = Sprite::create(file);
        sprite->setPos(x, y);
        scene->add(sprite);
    };
    add(Picture("ground.png", 720, 1280, true), 360, 640);
    add(Picture("board.png", 720, 720, true), 360, 640);
    const std::string stone = Picture("stone.png", 36, 36, false), button = Picture("button.png", 170, 60, false);
    // Fills the 19 by 19 points row by row, except for the last three. Stones 36 wide stand 37
    // apart, so they do not overlap.
    for (int i = 0; i < 358; ++i)
        add(stone, 27 + 37.f * static_cast<float>(i % 19), 307 + 37.f * static_cast<float>(i / 19));
    for (int i = 0; i < 40; ++i)
        add(button, 90 + 180.f * static_cast<float>(i % 4), 40 + 125.f * static_cast<float>(i / 4));
    // After the loop this points to the last of the sixty labels, the one that changes in every
    // round.
    Label* clock = nullptr;
    for (int i = 0; i < 60; ++i) {
        scene->add(clock = Label::create("Player 한국 " + std::to_string(i), 24));
        clock->setPos(90 + 180.f * static_cast<float>(i % 4), 40 + 84.f * static_cast<float>(i / 4));
    }
    director.replace(scene);
    // These frames keep the work of the first drawing out of the measurement.
    for (int i = 0; i < 5; ++i) director.frame();
    int seconds = 0;
    for (auto _ : state) {
        // The number rises each time, so no round shows the text of the one before.
        clock->setString("0:" + std::to_string(++seconds));
        director.frame();
    }
    // rmdir removes only an empty folder, so the pictures go first.
    for (const std::string& file : Files::List(Files::Writable())) Files::Remove(Files::Writable() + file);
    rmdir(folder);
}
BENCHMARK(BusyFrame)->Unit(benchmark::kMillisecond);
