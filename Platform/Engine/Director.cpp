#include "Director.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <mutex>

#include "Audio.h"
#include "Clock.h"
#include "Events.h"
#include "Files.h"
#include "InputMethod.h"
#include "MessageBox.h"
#include "Renderer.h"
#include "Script.h"
#include "ScrollView.h"
#include "TextField.h"

static constexpr SDL_Color kLetterBox{20, 28, 36, 255};  // the dark slate of the screens

struct Director::Impl {
    SDL_Window* window = nullptr;
    SDL_Renderer* sdl = nullptr;
    Renderer renderer;
    Fit fit = Fit::ShowAll;
    Vec2 corner, scale{1, 1};  // of the design's area in the window's pixels
    bool dirty = true;

    Keep<Scene> next;  // set by replace(), shown after this step
    float next_fade = 0;
    Keep<Scene> leaving;  // the old scene, until the fade is over
    float passed = 0, length = 0;
    bool changed_scene = false;
    double purged = 0;  // when unused pictures were last freed
    Keep<Scene> boxes;

    float interval = 1 / 30.f;
    bool stopped = false, ended = false;
    int status = 0;

    std::mutex mutex;
    std::vector<std::function<void()>> calls;

    void measure(Size design) {
        int w = 0, h = 0;
        SDL_GetRendererOutputSize(sdl, &w, &h);
        scale = {static_cast<float>(w) / design.w, static_cast<float>(h) / design.h};
        if (fit == Fit::ShowAll) scale.x = scale.y = std::min(scale.x, scale.y);
        corner = {std::floor((static_cast<float>(w) - design.w * scale.x) / 2),
                  std::floor((static_cast<float>(h) - design.h * scale.y) / 2)};
        dirty = true;
    }

    Vec2 toDesign(int x, int y, Size design) const {
        int window_w = 1, window_h = 1, w = 1, h = 1;
        SDL_GetWindowSize(window, &window_w, &window_h);
        SDL_GetRendererOutputSize(sdl, &w, &h);  // more pixels than units on a dense screen
        return {(static_cast<float>(x * w) / static_cast<float>(window_w) - corner.x) / scale.x,
                design.h - (static_cast<float>(y * h) / static_cast<float>(window_h) - corner.y) / scale.y};
    }
};

Director& Director::get() {
    static auto* director = new Director;
    return *director;
}

Director::Director() : m(new Impl) {}

// As high as the screen allows; without a screen, one pixel a unit.
static Size WindowSize(Size design) {
    const std::string driver = SDL_GetCurrentVideoDriver();
    SDL_Rect room;
    if (driver == "dummy" || driver == "offscreen" || SDL_GetDisplayUsableBounds(0, &room) != 0) return design;
    constexpr float kFrame = 72;  // room for the window's title bar and frame
    const float scale =
        std::min((static_cast<float>(room.w) - 16) / design.w, (static_cast<float>(room.h) - kFrame) / design.h);
    return {std::floor(design.w * scale), std::floor(design.h * scale)};
}

bool Director::openWindow(const std::string& title, Size design, Fit fit) {
    if (m->window) return true;
    m_design = design;
    m->fit = fit;
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_APP_NAME, title.c_str());
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the click that brings the window to the front counts
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");   // the screen may go dark and lock while the user is away
    if (InputMethod::InitVideo() != 0) {
        std::fprintf(stderr, "No window can be opened: %s\n", SDL_GetError());
        return false;
    }
    // without a screen, SDL would open a window that nobody can see
    if (std::string(SDL_GetCurrentVideoDriver()) == "offscreen" && !std::getenv("SDL_VIDEODRIVER")) {
        std::fprintf(stderr, "No window can be opened: there is no screen\n");
        return false;
    }
    const Size size = WindowSize(design);
    m->window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(size.w),
                         static_cast<int>(size.h), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (m->window) m->sdl = SDL_CreateRenderer(m->window, -1, SDL_RENDERER_ACCELERATED);
    if (m->window && !m->sdl) m->sdl = SDL_CreateRenderer(m->window, -1, SDL_RENDERER_SOFTWARE);
    if (!m->sdl) {
        std::fprintf(stderr, "No window can be opened: %s\n", SDL_GetError());
        SDL_DestroyWindow(std::exchange(m->window, nullptr));
        return false;
    }
    SDL_SetWindowMinimumSize(m->window, static_cast<int>(design.w / 4), static_cast<int>(design.h / 4));
    SDL_StopTextInput();  // text fields start it when they are attached
    m->measure(design);
    return true;
}

void Director::setIcon(const std::string& picture) {
    SDL_Surface* icon = m->window ? IMG_Load(Files::FullPath(picture).c_str()) : nullptr;
    if (icon) SDL_SetWindowIcon(m->window, icon);
    SDL_FreeSurface(icon);
}

DeviceLanguage Director::deviceLanguage() const {
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        if (!value || !*value) continue;
        const std::string language = std::string(value).substr(0, 2);
        return language == "ko"   ? DeviceLanguage::Korean
               : language == "zh" ? DeviceLanguage::Chinese
               : language == "ja" ? DeviceLanguage::Japanese
                                  : DeviceLanguage::Other;
    }
    return DeviceLanguage::Other;
}

void Director::replace(Scene* scene, float fade_seconds) {
    m->next = scene;
    m->next_fade = fade_seconds;
}

bool Director::inTransition() const { return m->leaving || m->next; }

Node* Director::inputRoot() const {
    return m->boxes && !m->boxes->children().empty() ? m->boxes->children().back() : m_scene;
}

void Director::setInterval(float seconds) { m->interval = std::clamp(seconds, 0.001f, 1.f); }
void Director::stopAnimation() { m->stopped = true; }

void Director::startAnimation() {
    m->stopped = false;
    redraw();
}

void Director::end(int status) {
    m->ended = true;
    m->status = status;
}

void Director::runOnMain(std::function<void()> call) {
    std::lock_guard lock(m->mutex);
    m->calls.push_back(std::move(call));
}

void Director::redraw() { m->dirty = true; }

Rect Director::toWindow(Rect area) const {
    if (!m->window) return area;
    int window_w = 1, w = 1;
    SDL_GetWindowSize(m->window, &window_w, nullptr);
    SDL_GetRendererOutputSize(m->sdl, &w, nullptr);
    const float units = static_cast<float>(window_w) / static_cast<float>(std::max(1, w));
    return {(m->corner.x + area.x * m->scale.x) * units,
            (m->corner.y + (m_design.h - area.y - area.h) * m->scale.y) * units, area.w * m->scale.x * units,
            area.h * m->scale.y * units};
}

void Director::messageBox(const std::string& text, const std::string& title) {
    if (Script::Active()) Script::Log("box " + title + ": " + text);
    if (!m->boxes) {
        m->boxes = Scene::create();
        m->boxes->onEnter();
    }
    Events::get().cancelTouch();
    if (TextField* field = TextField::current()) field->detach();
    m->boxes->add(MessageBox::create(text, title));
}

void Director::leave(Scene* scene) {
    if (!scene) return;
    scene->retain();
    scene->autorelease();  // its nodes may be running
    scene->onExit();
    if (!scene->comes_back) scene->clean();
}

void Director::changeScene() {
    if (!m->next) return;
    const Keep<Scene> next = std::exchange(m->next, nullptr);
    if (next == m_scene) return;
    Events::get().cancelTouch();
    const Keep<Scene> old = m_scene;
    if (next == m->leaving) m->leaving = nullptr;  // the scene that fades out comes back, and the current scene leaves
    if (m->leaving) {
        // `old` is replaced while it is still fading in: the scene before it goes on fading out
        leave(old);
        m->passed = std::min(m->passed, m->length / 2);
    } else if (old && m->next_fade > 0) {
        m->leaving = old;
        m->passed = 0;
        m->length = m->next_fade;
    } else {
        leave(old);
    }
    m_scene = next;
    if (!next->running()) next->onEnter();
    TextureCache::get().purge();
    m->changed_scene = true;
    redraw();
}

static bool IsBack(SDL_Keycode key) { return key == SDLK_ESCAPE || key == SDLK_AC_BACK; }

void Director::handleInput() {
    if (!m->window) return;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        if (TextField::handle(event)) continue;
        switch (event.type) {
            case SDL_QUIT: end(); break;
            case SDL_MOUSEBUTTONDOWN:
                if (event.button.button != SDL_BUTTON_LEFT) break;
                Events::get().touchDown(m->toDesign(event.button.x, event.button.y, m_design), event.button.clicks > 1);
                break;
            case SDL_MOUSEMOTION: Events::get().touchMove(m->toDesign(event.motion.x, event.motion.y, m_design)); break;
            case SDL_MOUSEBUTTONUP:
                if (event.button.button != SDL_BUTTON_LEFT) break;
                Events::get().touchUp(m->toDesign(event.button.x, event.button.y, m_design));
                break;
            case SDL_MOUSEWHEEL: {
                int x = 0, y = 0;
                SDL_GetMouseState(&x, &y);
                ScrollView::turnWheel(m->toDesign(x, y, m_design), event.wheel.preciseY);
                break;
            }
            case SDL_KEYDOWN:  // not its release: that may belong to an Enter which a text field has used
                if ((event.key.keysym.sym == SDLK_RETURN || event.key.keysym.sym == SDLK_KP_ENTER) && !event.key.repeat)
                    Events::get().key(EventKeyboard::KeyCode::kEnter);
                break;
            case SDL_KEYUP:
                if (IsBack(event.key.keysym.sym)) Events::get().key(EventKeyboard::KeyCode::kBack);
                break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) m->measure(m_design);
                if (event.window.event == SDL_WINDOWEVENT_EXPOSED) redraw();
                break;
            case SDL_RENDER_TARGETS_RESET: redraw(); break;
            case SDL_AUDIODEVICEREMOVED:  // 0: the removed device was not open
                if (event.adevice.which != 0) Audio::CloseDevice();
                break;
            default: break;
        }
    }
}

void Director::step(float seconds) {
    handleInput();
    if (Script::Active()) Script::Step();
    std::vector<std::function<void()>> calls;
    {
        std::lock_guard lock(m->mutex);
        calls.swap(m->calls);
    }
    for (const auto& call : calls) call();
    Audio::Step();
    if (!m->stopped) {
        Node::stepAll(seconds);
        bool left = false;
        if (m->leaving) {
            redraw();
            m->passed += seconds;
            left = m->passed >= m->length;
            if (left) leave(std::exchange(m->leaving, nullptr));
        }
        changeScene();
        // The same scene may be shown for hours, with ever more pictures in its tabs and popups.
        constexpr double kPurge = 60;
        if (left || Clock::Now() > m->purged + kPurge) {
            TextureCache::get().purge();
            m->purged = Clock::Now();
        }
    }
    Ref::emptyPool();
}

// A fade goes through black: it shows the old scene in the first half of its time, then the new one.
void Director::paint() {
    SDL_SetRenderDrawColor(m->sdl, kLetterBox.r, kLetterBox.g, kLetterBox.b, 255);
    SDL_RenderSetClipRect(m->sdl, nullptr);
    SDL_RenderClear(m->sdl);
    m->renderer.begin(m->sdl, m->corner, m->scale, m_design);
    const float way = m->leaving ? std::clamp(m->passed / m->length, 0.f, 1.f) : 1;
    if (Scene* scene = way < 0.5f ? m->leaving.get() : m_scene.get()) m->renderer.visit(scene);
    const auto dark = static_cast<uint8_t>(std::lround(255 * (way < 0.5f ? way * 2 : 2 - way * 2)));
    if (dark > 0) m->renderer.fill({0, 0, m_design.w, m_design.h}, Rgba(0, 0, 0, dark));
    if (m->boxes) m->renderer.visit(m->boxes);
    m->dirty = m->renderer.m_again;
}

void Director::draw() {
    if (!m->sdl || !m->dirty || m->stopped) return;
    paint();
    SDL_RenderPresent(m->sdl);
}

void Director::frame(bool drawn) {
    Clock::Step(m->interval);
    step(m->interval);
    if (drawn) draw();
}

int Director::run() {
    // Every step is equally long. If the clock runs fast or a step took long, several steps follow one another before
    // the next picture is drawn.
    constexpr double kPatience = 0.2, kLost = 1;
    const char* driver = SDL_GetCurrentVideoDriver();
    const double pictures = Script::Active() && driver && std::string_view(driver) == "dummy" ? 4 : 60;  // a second
    double next = Clock::Now(), drawn = 0;
    while (!m->ended) {
        Clock::Reached(next);
        const double begin = Clock::Now();
        if (begin < next) {
            Clock::Sleep(next - begin);
            continue;
        }
        do {
            step(m->interval);
            next += m->interval;
        } while (!m->ended && next <= Clock::Now() && Clock::Now() - begin < kPatience * Clock::Speed());
        if (Clock::Now() - next > kLost * Clock::Speed()) next = Clock::Now();
        if (Clock::Now() - drawn < Clock::Speed() / pictures) continue;
        drawn = Clock::Now();
        draw();
        // the time that it took to make and draw a new scene must not be missing from its first animations
        if (std::exchange(m->changed_scene, false)) next = Clock::Now();
    }
    m->next = nullptr;
    leave(std::exchange(m->leaving, nullptr));
    leave(std::exchange(m->boxes, nullptr));
    leave(std::exchange(m_scene, nullptr));
    Ref::emptyPool();
    m->ended = false;
    return m->status;
}

bool Director::screenshot(const std::string& file) {
    if (!m->sdl) return false;
    paint();
    if (m->dirty) paint();  // scaled pictures and texts are sharp only from the second time on
    int w = 0, h = 0;
    SDL_GetRendererOutputSize(m->sdl, &w, &h);
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(0, w, h, 24, SDL_PIXELFORMAT_RGB24);
    if (!picture) return false;
    bool done = SDL_RenderReadPixels(m->sdl, nullptr, SDL_PIXELFORMAT_RGB24, picture->pixels, picture->pitch) == 0;
    SDL_RenderPresent(m->sdl);
    std::vector<unsigned char> data(static_cast<size_t>(w) * h * 4 + 65536);
    SDL_RWops* memory = SDL_RWFromMem(data.data(), static_cast<int>(data.size()));
    done = done && IMG_SavePNG_RW(picture, memory, 0) == 0;
    if (done) data.resize(static_cast<size_t>(SDL_RWtell(memory)));
    SDL_RWclose(memory);
    SDL_FreeSurface(picture);
    return done && Files::Write(file.starts_with('/') ? file : Files::Writable() + file, data);
}
