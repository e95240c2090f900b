#pragma once
// A window without a screen, one pixel per design unit, and a writable folder of its own for each test. The clock moves
// with the frames and by nothing else.

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "Engine/Clock.h"
#include "Engine/Engine.h"
#include "engine/Window.h"

// A screenshot, or any other picture
class Shot {
public:
    explicit Shot(const std::string& file) {
        SDL_Surface* raw = IMG_Load(file.c_str());
        m_pixels = SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_ARGB8888, 0);
        SDL_FreeSurface(raw);
    }
    ~Shot() { SDL_FreeSurface(m_pixels); }
    Shot(const Shot&) = delete;

    Rgb at(int x, int y_up) const {
        const auto* row = static_cast<const uint8_t*>(m_pixels->pixels) + (m_pixels->h - 1 - y_up) * m_pixels->pitch;
        const uint32_t pixel = reinterpret_cast<const uint32_t*>(row)[x];
        return {uint8_t(pixel >> 16), uint8_t(pixel >> 8), uint8_t(pixel)};
    }
    // The smallest rectangle around everything that differs from the background; empty if nothing does
    Rect ink(Rgb ground = {}) const {
        int left = m_pixels->w, right = -1, low = m_pixels->h, high = -1;
        for (int y = 0; y < m_pixels->h; ++y)
            for (int x = 0; x < m_pixels->w; ++x)
                if (at(x, y) != ground)
                    left = std::min(left, x), right = std::max(right, x), low = std::min(low, y),
                    high = std::max(high, y);
        return right < 0 ? Rect{} : Rect{float(left), float(low), float(right - left + 1), float(high - low + 1)};
    }

private:
    SDL_Surface* m_pixels;
};

class EngineTest : public testing::Test {
protected:
    void SetUp() override {
        setenv("SDL_VIDEODRIVER", "dummy", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
        Clock::TakeInHand();
        char folder[] = "/tmp/kestrune-test-XXXXXX";
        m_folder = mkdtemp(folder);
        Files::SetWritable(m_folder);
        ASSERT_TRUE(Director::get().openWindow("test", {720, 1280}, Fit::ShowAll));
        scene = Show();
    }
    void TearDown() override {
        // callbacks must not outlive the test's own variables
        if (Scene* last = Director::get().running()) last->removeAll(), last->stopActions(), last->unscheduleAll();
        Events::get().removeAll();
        Show();
        std::filesystem::remove_all(m_folder);
    }

    // Shows a new scene with a white background.
    static Scene* Show() {
        Scene* made = Scene::create();
        made->add(ColorLayer::create({255, 255, 255}), -100);
        Director::get().replace(made);
        Director::get().frame();
        return made;
    }
    static void Run(int frames) {
        while (frames-- > 0) Director::get().frame();
    }
    static void Tap(float x, float y) {
        Events::get().touchDown({x, y});
        Events::get().touchUp({x, y});
    }
    static void Tap(const Node& node) {
        const Vec2 at = node.toWorld({node.size().w / 2, node.size().h / 2});
        Tap(at.x, at.y);
    }
    static std::string Path(const std::string& name) { return Files::Writable() + name; }

    // A picture file whose pixels the function colours, as 0xAARRGGBB, y downwards.
    template <class Color>
    static std::string Picture(const std::string& name, int w, int h, Color color) {
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, w, h, 32, SDL_PIXELFORMAT_ARGB8888);
        for (int y = 0; y < h; ++y)
            for (int x = 0; x < w; ++x)
                static_cast<uint32_t*>(surface->pixels)[y * surface->pitch / 4 + x] = color(x, y);
        IMG_SavePNG(surface, Path(name).c_str());
        SDL_FreeSurface(surface);
        return Path(name);
    }
    static Shot Look() {
        Run(2);  // scaled pictures get their sharp copies in the second frame
        Director::get().screenshot("shot.png");
        return Shot(Path("shot.png"));
    }

    Scene* scene = nullptr;

private:
    std::string m_folder;
};
