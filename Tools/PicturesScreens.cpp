// Grounds of whole screens, the emblem, help overlays.
#include "Pictures.h"

#include <cmath>

namespace {

// The room at dusk: night below, a window's light from the upper left, and a trace of a board's lines.
void Room(Svg& svg, double light) {
    // This covers the whole picture, so Room has to come before anything else on a screen.
    svg.Add(Rect(0, 0, svg.w, svg.h, 0, S("fill='", svg.Down(Mix(Tone("night"), Tone("slate"), 0.75), Dark(Tone("night"), 0.15)), "'")));
    // The ellipse is centred near the upper left corner and reaches down to 52% of the height;
    // `light` sets how strong it is.
    svg.Add(S("<ellipse cx='", svg.w * 0.2, "' cy='", svg.h * 0.02, "' rx='", svg.w * 1.0, "' ry='", svg.h * 0.5, "' fill='", svg.Fade(Tone("#5f8ea0"), light), "'/>"));
}

// The emblem: a kestrel's head on a black stone with a golden rim. Drawn in a circle of 100 around (0, 0).
std::string Emblem(Svg& svg, double x, double y, double r) {
    const Color gold = Tone("gold"), white = Tone("shell"), dark = Tone("#10171d");
    // The shadow lies 4 lower than the disc and so reaches 104 below the centre. Callers have to
    // leave room for that beyond `r`.
    std::string all = Circle(0, 4, 100, "fill='#000' fill-opacity='0.4'");
    all += Circle(0, 0, 100, S("fill='", svg.Down(Tone("#ffe28a"), Tone("#a56a12")), "'"));
    // A radius of 92 on the gold disc of 100 leaves a rim 8 wide.
    all += Circle(0, 0, 92, S("fill='", svg.Ball(Tone("#3f5566"), dark, 0.4, 0.25, 0.8), "'"));
    // Everything from here to the closing tag at the end is cut to the dark disc. The neck runs
    // down to y = 100 and would otherwise cross the rim.
    all += S("<g clip-path='", svg.Clip(Circle(0, 0, 92, "")), "'>");
    all += Line("M-60 -92 V92 M-20 -92 V92 M20 -92 V92 M60 -92 V92 M-92 -60 H92 M-92 -20 H92 M-92 20 H92 M-92 60 H92", Tone("#6c8799"), 1.6, "stroke-opacity='0.4'");
    // Nape, head, cap, beak, the dark tear below the eye.
    all += Fill("M-74 100 C-82 20 -62 -56 4 -64 C40 -68 58 -46 62 -28 L46 8 C34 24 30 52 44 100 Z", white);
    // The nape repeats the first curve of the head, so no white shows along its outer edge. The
    // cap below repeats the curve of the crown for the same reason; change such curves together.
    all += Fill("M-74 100 C-82 20 -62 -56 4 -64 C-22 -40 -34 -6 -30 30 C-28 58 -20 80 -10 100 Z", svg.Down(Tone("#d9762c"), Tone("ember")));
    all += Line("M-52 4 q8 6 6 16 M-58 34 q10 6 8 18 M-40 34 q10 6 9 18 M-54 66 q10 6 8 18 M-34 66 q10 6 9 18", Tone("#5b2708"), 6);
    all += Fill("M-40 -34 C-28 -54 -12 -62 4 -64 C40 -68 58 -46 62 -28 C40 -36 14 -38 -6 -28 C-18 -22 -30 -20 -40 -34 Z", Tone("#5f7686"));
    all += Fill("M57 -31 C74 -31 88 -16 87 14 C87 20 84 24 80 26 C80 14 72 7 46 9 C42 -6 46 -22 57 -31 Z", svg.Down(Tone("#ffd257"), Tone("#c27a12")));
    all += Fill("M76 -19 C85 -10 88 2 87 14 C87 20 84 24 80 26 C80 17 76 11 69 9 C78 2 80 -8 76 -19 Z", dark) + Circle(60, -18, 3, S("fill='", Tone("umber"), "'"));
    all += Fill("M22 0 C34 10 34 34 22 52 C12 38 10 14 22 0 Z", dark);
    // The eye comes after the tear and covers its upper tip: the ring reaches down to y = 1 and
    // the tear begins at 0.
    all += Circle(24, -14, 15, S("fill='", gold, "'")) + Circle(24, -14, 11.5, S("fill='", dark, "'")) + Circle(28, -18.5, 3.8, "fill='#fff'");
    return At(x, y, r / 100, all + "</g>");
}

// One wing to the left of (0, 0): long feathers below, short ones above.
std::string Wing(Svg& svg, double length) {
    std::string all;
    const std::string feather = svg.Across(Tone("#5a3a24"), Tone("#d07428")), cover = svg.Across(Tone("#e39a48"), Tone("#f6cc80"));
    // A blade runs from its root at (0, 0) to a tip at (-reach, 0) and is then turned. A positive
    // turn raises the tip, a negative one lowers it.
    const auto blade = [&](double turn, double reach, double width, const std::string& paint) {
        all += S("<path transform='rotate(", turn, ")' d='M0 ", -width, " C", -reach * 0.5, " ", -width * 1.25, " ", -reach * 0.9, " ", -width * 0.9, " ", -reach, " 0 C", -reach * 0.85, " ", width, " ", -reach * 0.4, " ", width, " 0 ", width,
                 " Z' fill='", paint, "' stroke='#1d120a' stroke-width='1.6' stroke-linejoin='round'/>");
    };
    // The long feathers go from -24 to 28.5 degrees and shrink from the full length to 0.575 of
    // it. The covers of the next loop are painted later and so hide the roots of the long ones.
    for (int i = 0; i < 6; ++i) blade(-24 + i * 10.5, length * (1 - i * 0.085), length * 0.075, feather);
    for (int i = 0; i < 5; ++i) blade(14 - i * 8.5, length * (0.5 + i * 0.055), length * 0.07, cover);
    return all;
}

std::string Winged(Svg& svg, double x, double y, double r, double reach) {
    // `reach` counts from the centre of the emblem, but a wing starts 0.2 r to the side, so that
    // much comes off its length. With r = 128 and reach = 276 the longest feather is 250.4.
    const std::string wing = Wing(svg, reach - r * 0.2);
    // The right wing is the same markup mirrored. The emblem goes on last to hide both roots.
    return S("<g transform='translate(", x - r * 0.2, " ", y, ")'>", wing, "</g><g transform='translate(", x + r * 0.2, " ", y, ") scale(-1 1)'>", wing, "</g>") + Emblem(svg, x, y, r);
}

// Evening over the hills, and a board in front on which a game has begun.
void Evening(Svg& svg) {
    // Sky, hills and board are laid out for a picture 720 wide; only the near edge of the board
    // follows the height.
    const double w = svg.w, h = svg.h;
    svg.Add(Rect(0, 0, w, h, 0, S("fill='", svg.Define("<linearGradient id='%' x2='0' y2='1'><stop stop-color='#0f1a26'/><stop offset='0.22' stop-color='#1d3a50'/><stop offset='0.36' stop-color='#527083'/>"
                                                      "<stop offset='0.435' stop-color='#cf8a5c'/><stop offset='0.5' stop-color='#f4c783'/></linearGradient>"), "'")));
    svg.Add(Circle(360, 340, 330, S("fill='", svg.Fade(Tone("#f7dca6"), 0.35), "'")), Circle(360, 340, 176, "fill='#f6e6c2' fill-opacity='0.16'"));
    // The first entry names the type for the bare ones after it, so its numbers have to stay
    // doubles: 70 in place of 70.0 would turn every x into an int.
    for (const auto& [x, y, r] : {std::tuple{70.0, 90.0, 1.8}, {150.0, 210.0, 1.3}, {620.0, 120.0, 2.0}, {560.0, 60.0, 1.2}, {250.0, 60.0, 1.4}, {668.0, 260.0, 1.3}, {40.0, 300.0, 1.2}, {450.0, 40.0, 1.5}}) svg.Add(Circle(x, y, r, "fill='#fff' fill-opacity='0.7'"));
    // The ridges go from far to near, each painted over the foot of the one behind it.
    svg.Add(Fill("M0 690 C60 640 120 610 176 622 C230 560 300 540 352 590 C410 556 470 600 520 588 C590 560 660 610 720 640 V900 H0 Z", Tone("#8b6a68")));
    svg.Add(Fill("M0 742 C90 690 170 700 250 716 C330 664 420 676 492 708 C580 670 650 690 720 712 V900 H0 Z", Tone("#54525c")));
    svg.Add(Fill("M0 800 C100 752 220 770 330 778 C450 744 600 752 720 786 V940 H0 Z", Tone("#2c3a44")));
    // The board: lines run to a point far behind the hills.
    const double top = 836, far_left = 96, far_right = 624, spread = 0.92;
    // Each side moves out by 0.92 for every unit down: the far edge runs from 96 to 624, and 100
    // lower the board runs from 4 to 716.
    svg.Add(S("<path d='M", far_left, " ", top, " H", far_right, " L", far_right + (h - top) * spread, " ", h, " H", far_left - (h - top) * spread, " Z' fill='", svg.Down(Tone("#c98f45"), Tone("#3a2412")), "'/>"));
    std::string lines;
    const int count = 12;
    // Thirteen lines start 14 inside the edges. `share` goes from 0 to 1, so the middle line at x
    // = 360 falls straight and the others lean outwards in proportion.
    for (int i = 0; i <= count; ++i) {
        const double share = double(i) / count, x = far_left + 14 + (far_right - far_left - 28) * share;
        lines += S("M", x, " ", top + 9, " L", x + (share - 0.5) * 2 * (h - top) * spread * 0.97, " ", h, " ");
    }
    std::vector<double> rows;
    // The gaps grow by 23% each to give depth: rows lie at 845, 862, 882.9, 908.6 and so on. They
    // are kept because the stones are placed by them.
    for (double y = top + 9, step = 17; y < h; y += step, step *= 1.23) {
        rows.push_back(y);
        const double out = (y - top) * spread * 0.95;
        lines += S("M", far_left + 14 - out, " ", y, " H", far_right - 14 + out, " ");
    }
    svg.Add(Line(lines, Tone("#2a1708"), 1.8, "stroke-opacity='0.75'"));
    // `row` must exist in `rows`. The stone in row 5 below lies at about 979, so the picture has
    // to be taller than that.
    const auto stone = [&](int column, int row, bool black) {
        // `scale` is the width of the board at this height over its width at the far edge: about
        // 1.5 in row 5, where a stone gets a radius of about 29.
        const double y = rows[row], share = double(column) / count, scale = 1 + (y - top) / (far_right - far_left) * 2 * spread;
        const double x = far_left + 14 + (far_right - far_left - 28) * share + (share - 0.5) * 2 * (y - top) * spread * 0.97, r = 19.5 * scale;
        svg.Add(S("<ellipse cx='", x + r * 0.15, "' cy='", y + r * 0.12, "' rx='", r, "' ry='", r * 0.55, "' fill='#120903' fill-opacity='0.5'/>", "<ellipse cx='", x, "' cy='", y - r * 0.16, "' rx='", r, "' ry='", r * 0.56, "' fill='",
                  black ? svg.Ball(Tone("#6b757c"), Tone("#0a0d10"), 0.4, 0.2, 0.7) : svg.Ball(Tone("#fff8e8"), Tone("#a99878"), 0.4, 0.2, 0.85), "'/>"));
    };
    stone(1, 1, true), stone(11, 1, false), stone(1, 3, false), stone(2, 3, true), stone(10, 3, true), stone(11, 2, true), stone(10, 4, false), stone(2, 5, false);
    // The shade goes over the stones too. Both ends have the same colour and only the last number
    // grows, from 0 to 0.72, so it sets in without an edge.
    svg.Add(Rect(0, top + 40, w, h - top - 40, 0, S("fill='", svg.Down({8, 12, 16}, {8, 12, 16}, 0, 0.72), "'")));
}

void Title(Svg& svg, const Words&) { Evening(svg); }

void Loading(Svg& svg, const Words&) {
    Evening(svg);
    // The centre is that of the pale disc in Evening; move the two together.
    svg.Add(Winged(svg, 360, 340, 128, 276));
}

// emblem [round]: with wings where there is room for them
void EmblemAlone(Svg& svg, const Words& words) {
    const double r = std::min(svg.w, svg.h) / 2;
    // Taking 4 off leaves room for the shadow: in a picture of 200 the radius is 96 and the shadow
    // ends at 199.84.
    if (words.Has("round")) svg.Add(Emblem(svg, svg.w / 2, svg.h / 2, r - 4));
    else svg.Add(Winged(svg, svg.w / 2, svg.h / 2, r * (svg.w > 400 ? 0.8 : 0.94), svg.w > 400 ? svg.w / 2 - 3 : 104));
}

// lobby [COLOUR] [tall] [alone]: the panel of a tab; `alone` leaves out the room behind it
void Lobby(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(0, "clay"));
    if (!words.Has("alone")) Room(svg, 0.3);
    const double top = 250, bottom = words.Has("tall") ? 1274 : 974;
    // The clip starts 20 above the panel and its corners have a radius of 16, so the rounding at
    // the top falls outside: the panel is square above and round below.
    const std::string clip = svg.Clip(Rect(8, top - 20, 704, bottom - top + 20, 16, ""));
    svg.Add("<g clip-path='", clip, "'>", Rect(8, top, 704, bottom - top, 0, S("fill='", Mix(Mix(Tone("night"), Tone("slate"), 0.35), color, 0.13), "'")),
            Rect(8, top, 704, 7, 0, S("fill='", color, "'")), "</g>");
}

void Game(Svg& svg, const Words&) { Room(svg, 0.25); }

void Black(Svg& svg, const Words&) { svg.Add(Rect(0, 0, svg.w, svg.h, 0, "fill='#000' fill-opacity='0.78'")); }

void TitleBar(Svg& svg, const Words&) {
    // The bar stops 4 short of the bottom and the strip lies from 6 to 3 above it, so the two
    // overlap by 2 and the last 3 units stay clear.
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
