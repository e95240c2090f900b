#include "Fit.h"

#include <SDL_image.h>

#include <algorithm>
#include <cmath>

#include "Engine/Engine.h"

namespace {

// Panels that texts are written on; smaller pictures are signs and marks.
constexpr float kPanelWidth = 120, kPanelHeight = 28;

struct TEXT {
    Label* label;
    Node* button;  // the one it belongs to
    Rect box;
};
struct SHAPE {
    Node* node;
    Rect box;
};
struct FOUND {
    std::vector<TEXT> texts;
    std::vector<SHAPE> buttons, panels;  // in drawing order
};

Rect ToWorld(const Node* node, Rect local) {
    const Vec2 a = node->toWorld({local.x, local.y}), b = node->toWorld({local.x + local.w, local.y + local.h});
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

bool Inside(const Rect& a, const Rect& b, float over) {
    return a.x >= b.x - over && a.y >= b.y - over && a.x + a.w <= b.x + b.w + over && a.y + a.h <= b.y + b.h + over;
}

// What a scroll view hides, in whole or in part, does not count.
void Collect(Node* node, Node* button, Rect seen, FOUND& found) {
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
    FOUND found;
    Collect(root, nullptr, {-9999, -9999, 19999, 19999}, found);
    std::vector<std::string> all;
    const Size window = Director::get().winSize();
    for (const TEXT& text : found.texts) {
        const auto say = [&](const std::string& what) { all.push_back("\"" + text.label->string() + "\" " + what); };
        const Vec2 middle{text.box.x + text.box.w / 2, text.box.y + text.box.h / 2};
        if (!Inside(text.box, {0, 0, window.w, window.h}, 0)) say("leaves the window");
        for (const SHAPE& button : found.buttons) {
            const bool own = button.node == text.button;
            const bool on_it = own && button.box.has(middle);  // captions may also stand beside their button
            if (on_it && !Inside(text.box, button.box, 0)) say("is too large for " + button.node->describe());
            // A number may be written on a button by somebody else, but all of it.
            if (!own && Overlap(text.box, button.box, 2) && !Inside(text.box, button.box, 0))
                say("lies on the button " + button.node->describe());
        }
        for (const SHAPE& panel : found.panels)
            if (!text.button && panel.box.has(middle) && !Inside(text.box, panel.box, 1))
                say("runs out of " + panel.node->describe());
        for (const TEXT& other : found.texts)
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

static bool IsDimmed(const Node* node) {
    for (; node; node = node->parent())
        if (node->opacity() < 255) return true;
    return false;
}

std::vector<std::string> Faint(Node* root, const std::string& picture) {
    FOUND found;
    Collect(root, nullptr, {-9999, -9999, 19999, 19999}, found);
    std::vector<std::string> all;
    SDL_Surface* raw = IMG_Load(picture.c_str());
    SDL_Surface* pixels = SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_RGB24, 0);
    SDL_FreeSurface(raw);
    const float scale = static_cast<float>(pixels->w) / Director::get().winSize().w;
    for (const TEXT& text : found.texts) {
        if (IsDimmed(text.label)) continue;
        const Rgba ink = text.label->textColor();
        const double letters = Luminance({ink.r, ink.g, ink.b}) + 0.05;
        std::vector<double> contrasts;
        const auto pixel = [&](float units) { return static_cast<int>(units * scale); };
        const int left = std::max(0, pixel(text.box.x)), right = std::min(pixels->w, pixel(text.box.x + text.box.w));
        const int top = std::max(0, pixels->h - pixel(text.box.y + text.box.h)), bottom = pixels->h - pixel(text.box.y);
        for (int y = top; y < std::min(pixels->h, bottom); ++y)
            for (int x = left; x < right; ++x) {
                const auto* at = static_cast<const uint8_t*>(pixels->pixels) + y * pixels->pitch + x * 3;
                const double light = Luminance({at[0], at[1], at[2]}) + 0.05;
                contrasts.push_back(std::max(light, letters) / std::min(light, letters));
            }
        if (contrasts.empty()) continue;
        // Bold signs and their soft edges cover most of their box; what differs most from them is ground.
        const auto ground = contrasts.begin() + static_cast<long>(contrasts.size() * 9 / 10);
        std::nth_element(contrasts.begin(), ground, contrasts.end());
        if (*ground < 4.5)
            all.push_back("\"" + text.label->string() + "\" has a contrast of " + std::to_string(*ground) + " to 1");
    }
    SDL_FreeSurface(pixels);
    return all;
}
