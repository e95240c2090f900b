#include "Fit.h"

#include <SDL_image.h>

#include <algorithm>
#include <cmath>

#include "Engine/Engine.h"

namespace {

// Panels that texts are written on; smaller pictures are signs and marks.
constexpr float kPanelWidth = 120, kPanelHeight = 28;

struct ShownText {
    Label* label;
    Node* button;  // the button that it belongs to
    Rect box;
};
struct Shape {
    Node* node;
    Rect box;
};
struct Found {
    std::vector<ShownText> texts;
    std::vector<Shape> buttons, panels;  // in drawing order
};

Rect ToWorld(const Node* node, Rect local) {
    const Vec2 a = node->toWorld({local.x, local.y}), b = node->toWorld({local.x + local.w, local.y + local.h});
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

bool Inside(const Rect& a, const Rect& b, float over) {
    return a.x >= b.x - over && a.y >= b.y - over && a.x + a.w <= b.x + b.w + over && a.y + a.h <= b.y + b.h + over;
}

// What a scroll view hides, in whole or in part, does not count.
void Collect(Node* node, Node* button, Rect seen, Found& found) {
    if (!node->visible() || node->opacity() == 0) return;
    const Rect whole = ToWorld(node, {0, 0, node->size().w, node->size().h});
    if (node->clips()) seen = whole;
    if (auto* label = dynamic_cast<Label*>(node)) {
        Rect box = label->textBox();
        // Letters take the middle of a line; what is above and below them is air.
        const float air = label->fontSize() * 0.2f;
        box.y += air;
        box.h -= 2 * air;
        box = ToWorld(label, box);
        if (!label->string().empty() && Inside(box, seen, 0)) found.texts.push_back({label, button, box});
        return;
    }
    if (dynamic_cast<Button*>(node)) {
        found.buttons.push_back({node, whole});
        button = node;
    } else if (dynamic_cast<Sprite*>(node) && !button && whole.w >= kPanelWidth && whole.h >= kPanelHeight) {
        found.panels.push_back({node, whole});
    }
    for (Node* child : node->children()) Collect(child, button, seen, found);
}

bool Overlap(const Rect& a, const Rect& b, float allowed) {
    return std::min(a.x + a.w, b.x + b.w) - std::max(a.x, b.x) > allowed &&
           std::min(a.y + a.h, b.y + b.h) - std::max(a.y, b.y) > allowed;
}

}  // namespace

std::vector<std::string> Misfits(Node* root) {
    Found found;
    Collect(root, nullptr, {-9999, -9999, 19999, 19999}, found);
    std::vector<std::string> all;
    const Size window = Director::get().winSize();
    for (const ShownText& text : found.texts) {
        const auto say = [&](const std::string& what) { all.push_back("\"" + text.label->string() + "\" " + what); };
        const Vec2 middle{text.box.x + text.box.w / 2, text.box.y + text.box.h / 2};
        if (!Inside(text.box, {0, 0, window.w, window.h}, 0)) say("leaves the window");
        for (const Shape& button : found.buttons) {
            const bool own = button.node == text.button;
            const bool on_it = own && button.box.has(middle);  // captions may also stand beside their button
            if (on_it && !Inside(text.box, button.box, 0)) say("is too large for " + button.node->describe());
            // Another node may write a number on a button, but it must fit on it.
            if (!own && Overlap(text.box, button.box, 2) && !Inside(text.box, button.box, 0))
                say("lies on the button " + button.node->describe());
        }
        for (const Shape& panel : found.panels)
            if (!text.button && panel.box.has(middle) && !Inside(text.box, panel.box, 1))
                say("runs out of " + panel.node->describe());
        for (const ShownText& other : found.texts)
            if (&other > &text && Overlap(text.box, other.box, 2)) say("lies on \"" + other.label->string() + "\"");
    }
    return all;
}

static double Luminance(Rgb color) {
    const auto linear = [](int value) {
        const double share = value / 255.0;
        return share <= 0.03928 ? share / 12.92 : std::pow((share + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(color.r) + 0.7152 * linear(color.g) + 0.0722 * linear(color.b);
}

// Texts on buttons that are disabled or dimmed may be faint: these buttons have nothing to offer now.
static bool IsOff(const Node* node) {
    constexpr int kDimmed = 128;  // of both. A choice that is not the chosen one is even fainter, but must be legible.
    for (; node; node = node->parent())
        if (const auto* button = dynamic_cast<const Button*>(node))
            return !button->enabled() || button->opacity() == kDimmed;
    return false;
}

// The node's opacity, times that of all parents that pass theirs on
static double Strength(const Node* node) {
    double strength = node->opacity() / 255.0;
    for (node = node->parent(); node; node = node->parent())
        if (node->passesOpacity()) strength *= node->opacity() / 255.0;
    return strength;
}

static Rgb Over(Rgb ground, Rgba ink, double strength) {
    const auto mix = [&](int from, int to) { return static_cast<uint8_t>(std::lround(from + (to - from) * strength)); };
    return {mix(ground.r, ink.r), mix(ground.g, ink.g), mix(ground.b, ink.b)};
}

namespace {

// The window as it is now
class Shot {
public:
    Shot() {
        const std::string file = Files::Writable() + "faint.png";
        Director::get().screenshot(file);
        SDL_Surface* raw = IMG_Load(file.c_str());
        m_pixels = SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_RGB24, 0);
        SDL_FreeSurface(raw);
    }
    ~Shot() { SDL_FreeSurface(m_pixels); }
    Shot(const Shot&) = delete;
    Shot& operator=(const Shot&) = delete;
    int w() const { return m_pixels->w; }
    int h() const { return m_pixels->h; }
    Rgb at(int x, int y) const {
        const auto* at = static_cast<const uint8_t*>(m_pixels->pixels) + y * m_pixels->pitch + x * 3;
        return {at[0], at[1], at[2]};
    }

private:
    SDL_Surface* m_pixels;
};

}  // namespace

std::vector<std::string> Faint(Node* root) {
    Found found;
    Collect(root, nullptr, {-9999, -9999, 19999, 19999}, found);
    const Shot written;
    for (const ShownText& text : found.texts) text.label->setVisible(false);
    const Shot bare;
    for (const ShownText& text : found.texts) text.label->setVisible(true);

    std::vector<std::string> all;
    const float scale = static_cast<float>(bare.w()) / Director::get().winSize().w;
    for (const ShownText& text : found.texts) {
        if (IsOff(text.label)) continue;
        const double strength = Strength(text.label);
        const auto pixel = [&](float units) { return static_cast<int>(units * scale); };
        const int left = std::max(0, pixel(text.box.x)), right = std::min(bare.w(), pixel(text.box.x + text.box.w));
        const int top = std::max(0, bare.h() - pixel(text.box.y + text.box.h)),
                  bottom = std::min(bare.h(), bare.h() - pixel(text.box.y));
        std::vector<double> contrasts;
        for (int y = top; y < bottom; ++y)
            for (int x = left; x < right; ++x) {
                const Rgb ground = bare.at(x, y);
                if (written.at(x, y) == ground) continue;  // no letter is there
                const double behind = Luminance(ground) + 0.05;
                const double letter = Luminance(Over(ground, text.label->textColor(), strength)) + 0.05;
                contrasts.push_back(std::max(behind, letter) / std::min(behind, letter));
            }
        if (contrasts.empty()) {
            all.push_back("\"" + text.label->string() + "\" cannot be seen");
            continue;
        }
        // A few letters may touch a sign or an edge.
        const auto worst = contrasts.begin() + static_cast<long>(contrasts.size() / 10);
        std::nth_element(contrasts.begin(), worst, contrasts.end());
        if (*worst < 4.5)
            all.push_back("\"" + text.label->string() + "\" has a contrast of " + std::to_string(*worst) + " to 1");
    }
    return all;
}
