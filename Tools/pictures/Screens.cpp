// Grounds of whole screens.
#include "Pictures.h"

#include <cmath>

namespace {

// The room at dusk: night below, a window's light from the upper left, and a trace of a board's lines.
void Room(Svg& svg, double light) {
    svg.Add(Rect(0, 0, svg.w, svg.h, 0,
                 S("fill='", svg.Down(Mix(Tone("night"), Tone("slate"), 0.75), Dark(Tone("night"), 0.15)), "'")));
    svg.Add(S("<ellipse cx='", svg.w * 0.2, "' cy='", svg.h * 0.02, "' rx='", svg.w * 1.0, "' ry='", svg.h * 0.5,
              "' fill='", svg.Fade(Tone("#5f8ea0"), light), "'/>"));
}

// The hills of the title picture at night, in the tab's own colour and hardly lighter than the ground. They fill the
// space that a short list leaves empty.
void Distance(Svg& svg, double bottom, Color ground, Color color) {
    const struct {
        unsigned seed;
        double rise, height, share;
    } ranges[] = {{21, 150, 80, 0.12}, {8, 96, 62, 0.2}, {34, 44, 44, 0.3}};
    for (const auto& [seed, rise, height, share] : ranges)
        svg.Add(Fill(Hills(seed, bottom - rise, height, 0.55), Mix(ground, color, share)));
}

// lobby [COLOUR] [tall] [alone]: the panel of a tab; `alone` leaves out the room behind it
void Lobby(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(0, "clay"));
    if (!words.Has("alone")) Room(svg, 0.3);
    const double top = 250, bottom = words.Has("tall") ? 1274 : 974;
    const std::string clip = svg.Clip(Rect(8, top - 20, 704, bottom - top + 20, 16, ""));
    const Color ground = Mix(Mix(Tone("night"), Tone("slate"), 0.35), color, 0.13);
    svg.Add("<g clip-path='", clip, "'>", Rect(8, top, 704, bottom - top, 0, S("fill='", ground, "'")));
    if (words.Has("alone") || words.Has("tall")) Distance(svg, bottom, ground, color);  // the match tab is always full
    svg.Add(Rect(8, top, 704, 7, 0, S("fill='", color, "'")), "</g>");
}

// game [bowls]: the bowls stand in the dusk below the buttons, between the players' coins
void Game(Svg& svg, const Words& words) {
    Room(svg, 0.25);
    if (!words.Has("bowls")) return;
    svg.Add("<g opacity='0.6'>");
    Bowl(svg, 285, 1172, 62, true);
    Bowl(svg, 435, 1172, 62, false);
    svg.Add("</g>");
}

void Black(Svg& svg, const Words&) { svg.Add(Rect(0, 0, svg.w, svg.h, 0, "fill='#000' fill-opacity='0.78'")); }

void TitleBar(Svg& svg, const Words&) {
    svg.Add(Rect(0, 0, svg.w, svg.h - 4, 0,
                 S("fill='", svg.Down(Tone("night"), Mix(Tone("night"), Tone("slate"), 0.6)), "'")));
    svg.Add(Rect(0, svg.h - 6, svg.w, 3, 0, S("fill='", Tone("kaya"), "'")));
}

}  // namespace

void AddScreens(Drawings& all) {
    all["lobby"] = Lobby;
    all["game"] = Game;
    all["black"] = Black;
    all["titlebar"] = TitleBar;
}
