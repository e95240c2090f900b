#include "Fit.h"

#include <algorithm>

#include "Engine/Engine.h"

namespace {

// Panels that texts are written on; smaller pictures are signs and marks.
constexpr float kPanelWidth = 100, kPanelHeight = 28;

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
