// Grounds of whole screens, the emblem, help overlays.
#include "Pictures.h"

#include <cmath>

namespace {

// The room at dusk: night below, a window's light from the upper left, and a trace of a board's lines.
void Room(Svg& svg, double light) {
    svg.Add(Rect(0, 0, svg.w, svg.h, 0, S("fill='", svg.Down(Mix(Tone("night"), Tone("slate"), 0.75), Dark(Tone("night"), 0.15)), "'")));
    svg.Add(S("<ellipse cx='", svg.w * 0.2, "' cy='", svg.h * 0.02, "' rx='", svg.w * 1.0, "' ry='", svg.h * 0.5, "' fill='", svg.Fade(Tone("#5f8ea0"), light), "'/>"));
}

// The emblem: a bird of prey folded out of a stone's shape, black and white, on a round of board wood.
std::string Emblem(Svg& svg, double x, double y, double r) {
    std::string all;
    all += Circle(0, 3, 100, "fill='#000' fill-opacity='0.35'");
    all += Circle(0, 0, 100, S("fill='", svg.Down(Tone("gold"), Tone("umber")), "'"));
    all += S("<g clip-path='", svg.Clip(Circle(0, 0, 93, "")), "'>") + Wood(svg, -95, -95, 190, 190, 0, 0);
    std::string lines;
    for (int i = -3; i <= 3; ++i) lines += S("M", i * 31, " -95 V95 M-95 ", i * 31, " H95");
    all += Line(lines, Tone("umber"), 1.6, "stroke-opacity='0.55'") + "</g>";
    // Wings: the black one from the left, the white one from the right; together they are a stone.
    all += Fill("M0 62 C-38 58 -66 30 -66 -6 C-66 -20 -62 -34 -54 -46 C-46 -22 -26 -10 -4 -8 C-14 -22 -14 -40 0 -54 Z", Tone("ink"));
    all += Fill("M0 62 C38 58 66 30 66 -6 C66 -20 62 -34 54 -46 C46 -22 26 -10 4 -8 C14 -22 14 -40 0 -54 Z", Tone("shell"), S("stroke='", Tone("umber"), "' stroke-width='1.5'"));
    all += Circle(0, -40, 5, S("fill='", Tone("gold"), "'"));
    return At(x, y, r / 100, all);
}

void Title(Svg& svg, const Words&) { Room(svg, 0.5); }

void Loading(Svg& svg, const Words&) {
    Room(svg, 0.5);
    svg.Add(Emblem(svg, svg.w / 2, svg.h * 0.44, 150));
}

void EmblemAlone(Svg& svg, const Words&) {
    const double r = std::min(svg.w, svg.h) / 2 - 4;
    svg.Add(Emblem(svg, svg.w / 2, svg.h / 2, r));
}

// lobby [COLOUR] [tall] [alone]: the panel of a tab; `alone` leaves out the room behind it
void Lobby(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(0, "clay"));
    if (!words.Has("alone")) Room(svg, 0.3);
    const double top = 250, bottom = words.Has("tall") ? 1274 : 984;
    const std::string clip = svg.Clip(Rect(8, top - 20, 704, bottom - top + 20, 16, ""));
    svg.Add("<g clip-path='", clip, "'>", Rect(8, top, 704, bottom - top, 0, S("fill='", Mix(Tone("slate"), color, 0.16), "'")),
            Rect(8, top, 704, 7, 0, S("fill='", color, "'")), "</g>");
}

void Game(Svg& svg, const Words&) { Room(svg, 0.25); }

void Black(Svg& svg, const Words&) { svg.Add(Rect(0, 0, svg.w, svg.h, 0, "fill='#000' fill-opacity='0.78'")); }

void TitleBar(Svg& svg, const Words&) {
    svg.Add(Rect(0, 0, svg.w, svg.h - 4, 0, S("fill='", svg.Down(Tone("night"), Mix(Tone("night"), Tone("slate"), 0.6)), "'")));
    svg.Add(Rect(0, svg.h - 6, svg.w, 3, 0, S("fill='", Tone("kaya"), "'")));
}

}  // namespace

void AddScreens(Drawings& all) {
    all["title"] = Title;
    all["loading"] = Loading;
    all["emblem"] = EmblemAlone;
    all["lobby"] = Lobby;
    all["game"] = Game;
    all["black"] = Black;
    all["titlebar"] = TitleBar;
}
