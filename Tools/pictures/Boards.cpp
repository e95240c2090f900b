// Boards, stones and the marks that lie on them.
#include "Pictures.h"

#include <algorithm>
#include <cmath>

// Draws boards, stones, the marks on them and the ring around a new stone. BigLines and SmallLines
// say where the first line lies and how far apart the lines are, and Grid turns that into lines
// and star points. The drawing functions read their words, pick a style or a theme, and add the
// wood before the grid. Wood, Stone and their theme versions can be called from other files too.
// Numbers missing from the switches get the default entry.
Lines BigLines(int lines) {
    switch (lines) {
        case 9: return {80, 80, 70};
        // The margins come out even on a board 720 wide: 80 + 8 * 70 = 640 leaves 80 on the far
        // side, and 27 + 18 * 37 = 693 leaves 27 for 19 lines.
        case 11: return {40, 40, 64};
        case 13: return {30, 30, 55};
        case 15: return {31, 31, 47};
        case 17: return {32, 33, 41};
        default: return {27, 27, 37};
    }
}

namespace {

struct BoardLook {
    Color wood, line;
    // Strength and seed go to svg.Grain together; the strength runs from 0.25 on style 4 to 1.0 on
    // style 3.
    double grain;
    int seed;
};

// Style 1 is the app's own kaya; 2 is paler, 3 is a dark old board, 4 is slate.
BoardLook LookOf(int style) {
    switch (style) {
        case 2: return {Tone("#f0d49a"), Tone("#5d4526"), 0.5, 5};
        case 3: return {Tone("#c98d4b"), Tone("#2e1a0b"), 1.0, 9};
        case 4: return {Tone("#7f9aa0"), Tone("#14212a"), 0.25, 14};
        default: return {Tone("kaya"), Tone("#3d2612"), 0.75, 3};
    }
}

// Where the lines lie on the 154 wide boards of record rows: in the middle, but half a unit lower.
Lines SmallLines(int lines) {
    const double pitch = lines == 9    ? 14
                         : lines == 11 ? 13
                         : lines == 13 ? 11.15
                         : lines == 15 ? 9.5
                         : lines == 17 ? 8.3
                                       : 7.7;
    // Half the grid lies on each side of 77, the middle of 154. Nine lines run from 21 to 133;
    // nineteen from 7.7 to 146.3, so their margin equals the pitch.
    const double first = 77 - pitch * (lines - 1) / 2;
    return {first, first + 0.5, pitch};
}

std::string Grid(const Lines& at, int lines, Color color, double weight, double dot) {
    const double end = at.pitch * (lines - 1);
    std::string path;
    for (int i = 0; i < lines; ++i)
        path += S("M", at.first_x, " ", at.first_y + i * at.pitch, "h", end, "M", at.first_x + i * at.pitch, " ",
                  at.first_y, "v", end);
    std::string all = S("<path d='", path, "' stroke='", color, "' stroke-width='", weight,
                        "' stroke-linecap='square' fill='none'/>");
    all += S("<rect x='", at.first_x, "' y='", at.first_y, "' width='", end, "' height='", end,
             "' fill='none' stroke='", color, "' stroke-width='", weight * 1.7, "'/>");
    // Star points count from 0: edge 3 is the fourth line. A board of 19 uses 3, 9 and 15, a board
    // of 9 uses 2, 4 and 6.
    const int edge = lines < 13 ? 2 : 3, middle = lines / 2;
    // Boards from 17 lines up get all nine crossings. Below that a point needs both coordinates in
    // the middle or neither, which leaves the four corners and the centre.
    for (int x : {edge, middle, lines - 1 - edge})
        for (int y : {edge, middle, lines - 1 - edge})
            if (lines >= 17 || (x == middle) == (y == middle))
                all += Circle(at.first_x + x * at.pitch, at.first_y + y * at.pitch, dot, S("fill='", color, "'"));
    return all;
}

// board STYLE [lines=N], board themeN
void Board(Svg& svg, const Words& words) {
    if (words.At(0).starts_with("theme")) {
        // The last character is the whole number, so a theme has a single digit.
        const int theme = words.At(0).back() - '0';
        svg.Add(ThemeWood(svg, 0, 0, svg.w, svg.h, theme));
        // Theme boards have 19 lines; the lines word is not read on this path.
        svg.Add(Grid(BigLines(19), 19, ThemeLine(theme), theme == 2 ? 2 : 1.3, 4.3));
        return;
    }
    const int style = words.Count(0, 1), lines = int(words.Number("lines", 19));
    svg.Add(Wood(svg, 0, 0, svg.w, svg.h, 0, style, true));
    // The edge of the block catches the light above and lies in shadow below.
    svg.Add(Rect(0, 0, svg.w, 3, 0, "fill='#fff' fill-opacity='0.35'"),
            Rect(0, svg.h - 4, svg.w, 4, 0, "fill='#000' fill-opacity='0.22'"));
    // Up to 13 lines the pitch is wide, so the star points are larger.
    svg.Add(Grid(BigLines(lines), lines, LookOf(style).line, 1.3, lines > 13 ? 4.3 : 5.2));
}

// smallboard LINES
void SmallBoard(Svg& svg, const Words& words) {
    const int lines = words.Count(0, 19);
    svg.Add(Wood(svg, 0, 0, svg.w, svg.h, 4, 1, true));
    // The inset is half the stroke width, which keeps the border whole inside the picture.
    svg.Add(Rect(0.75, 0.75, svg.w - 1.5, svg.h - 1.5, 4,
                 S("fill='none' stroke='", Tone("umber"), "' stroke-width='1.5'")));
    svg.Add(Grid(SmallLines(lines), lines, LookOf(1).line, 0.6, 1.3));
}

// stone black|white [STYLE|themeN [asleep]]
void OneStone(Svg& svg, const Words& words) {
    // The colour is word 0, so the style or theme stands at word 1. A stone without the word black
    // is white.
    if (words.At(1).starts_with("theme")) {
        svg.Add(ThemeStone(svg, svg.w / 2, svg.h / 2, svg.w / 2 - 0.7, words.Has("black"), words.At(1),
                           words.Has("asleep")));
        return;
    }
    svg.Add(Stone(svg, svg.w / 2, svg.h / 2, svg.w / 2 - svg.w * 0.005, words.Has("black"), words.Count(1, 1)));
}

// mark dot black|white, mark cross, mark last, mark preview
void Mark(Svg& svg, const Words& words) {
    const double c = svg.w / 2;
    if (words.Has("dot")) {
        const bool black = words.Has("black");
        svg.Add(Rect(2, 2, svg.w - 4, svg.h - 4, 2.5,
                     S("fill='", black ? Tone("ink") : Tone("white"), "' stroke='", black ? Tone("shell") : Tone("ink"),
                       "' stroke-width='1.4'")));
    } else if (words.Has("cross")) {
        const double reach = svg.w * 0.2;
        const std::string path = S("M", c - reach, " ", c - reach, "L", c + reach, " ", c + reach, "M", c + reach, " ",
                                   c - reach, "L", c - reach, " ", c + reach);
        svg.Add(Line(path, Tone("#7d8f9b"), 3.2));
    } else if (words.Has("last")) {
        svg.Add(Circle(c, c, svg.w * 0.2, S("fill='", Tone("#e5392f"), "' stroke='#fff' stroke-width='2'")));
    } else {
        // The preview is also what other words get. The white ring of 4.5 below the coloured one
        // of 2.6 leaves a rim of 0.95 on both sides, visible on light and dark ground. Its outer
        // edge stays 0.75 inside the picture.
        const double r = c - 3;
        svg.Add(Circle(c, c, r, "fill='none' stroke='#fff' stroke-width='4.5'"));
        svg.Add(Circle(c, c, r, S("fill='none' stroke='", Tone("ember"), "' stroke-width='2.6'")));
    }
}

// ripple 1..4: the ring that runs out from a stone just placed
void Ripple(Svg& svg, const Words& words) {
    // From step 1 to 4 the radius grows from 20.3 to 36.2 while the opacity falls from 0.83 to
    // 0.17. A fifth step would make the opacity negative.
    const double step = words.Count(0, 1), c = svg.w / 2, r = 15 + step * 5.3, clear = 1.05 - step * 0.22;
    svg.Add(Circle(c, c, r,
                   S("fill='none' stroke='", Tone("gold"), "' stroke-opacity='", clear * 0.45, "' stroke-width='",
                     9 - step, "'")));
    svg.Add(Circle(c, c, r,
                   S("fill='none' stroke='#fff' stroke-opacity='", clear, "' stroke-width='", 4 - step * 0.6, "'")));
}

}  // namespace

std::string Wood(Svg& svg, double x, double y, double w, double h, double r, int style, bool upright) {
    const BoardLook look = LookOf(style);
    // Light falls from the upper left across the whole face; the grain lies on top of it.
    const std::string face =
        svg.Define(S("<linearGradient id='%' x2='1' y2='1'><stop stop-color='", Light(look.wood, 0.12),
                     "'/><stop offset='1' stop-color='", Dark(look.wood, 0.06), "'/></linearGradient>"));
    // The black of the second rectangle is just the input for the grain filter, which has to lie
    // above the gradient.
    return Rect(x, y, w, h, r, S("fill='", face, "'")) +
           Rect(x, y, w, h, r, S("fill='#000' filter='", svg.Grain(look.seed, look.grain, upright), "'"));
}

struct ThemeLook {
    Color wood, line;
};

ThemeLook LookOfTheme(int theme) {
    // Theme 4 has no case of its own and uses the default.
    switch (theme) {
        case 1: return {Tone("#2b3f52"), Tone("#9db8cb")};
        case 2: return {Tone("#f5c451"), Tone("#3a2405")};
        case 3: return {Tone("#f7f1e1"), Tone("#4a4238")};
        default: return {Tone("#b9d3a4"), Tone("#33502c")};
    }
}

std::string ThemeWood(Svg& svg, double x, double y, double w, double h, int theme) {
    const Color color = LookOfTheme(theme).wood;
    std::string all =
        Rect(x, y, w, h, 0,
             S("fill='",
               svg.Define(S("<linearGradient id='%' x2='1' y2='1'><stop stop-color='", Light(color, 0.1),
                            "'/><stop offset='1' stop-color='", Dark(color, 0.07), "'/></linearGradient>")),
               "'"));
    if (theme == 1) all += Rect(x, y, w, h, 0, S("fill='#000' filter='", svg.Grain(21, 0.35, true), "'"));
    if (theme == 2) {  // dots of a printed comic, fading toward the middle
        std::string dots;
        // Small pictures get a tighter raster.
        const double step = w > 400 ? 20 : 12;
        for (int i = 0; i * step < w + h; ++i)
            for (int j = 0; j * step < h; ++j) {
                // Odd rows shift by half a step. The distance is measured in fractions of the
                // board: 0 in the middle, 0.5 halfway along an edge, about 0.71 in a corner.
                const double px = i * step + (j % 2) * step / 2, py = j * step,
                             far = std::hypot(px / w - 0.5, py / h - 0.5);
                // Dots start at zero size at distance 0.3 and grow outward. With a step of 20 the
                // radius is about 3.7 halfway along an edge and 7.5 in a corner. The limit of 0.42
                // steps keeps neighbours in a row from touching.
                if (px < w && far > 0.3)
                    dots += Circle(x + px, y + py, step * 0.42 * std::min(1.0, (far - 0.3) * 2.2), "");
            }
        // The circles carry no fill and inherit it from this group.
        all += S("<g fill='", Tone("#eda024"), "'>", dots, "</g>");
    }
    if (theme == 4) all += Rect(x, y, w, h, 0, S("fill='#000' filter='", svg.Grain(33, 0.3, true), "'"));
    return all;
}

Color ThemeLine(int theme) { return LookOfTheme(theme).line; }

std::string ThemeStone(Svg& svg, double x, double y, double r, bool black, const std::string& theme, bool asleep) {
    const int kind = theme.back() - '0';
    const Color ink = Tone("ink");
    // Themes 1 to 3 return from their case. Others leave the switch and get the stone with a face,
    // the one kind that heeds asleep.
    switch (kind) {
        case 1:  // matt, the black one with a rim of moonlight
            // The ring at 0.93 r with a stroke of 0.08 r ends at 0.97 r, flush with the disc.
            return Circle(x, y, r * 0.97,
                          S("fill='",
                            black ? svg.Down(Tone("#1a2027"), Tone("#06090c"))
                                  : svg.Down(Tone("#f4f8fb"), Tone("#b3c3d0")),
                            "'")) +
                   Circle(
                       x, y, r * 0.93,
                       S("fill='none' stroke-width='", r * 0.08, "' stroke='",
                         black ? svg.Down(Tone("#8fb0c8"), Tone("#2b3f52")) : svg.Down(Tone("white"), Tone("#8fa6b8")),
                         "'"));
        case 2:  // flat and outlined
            return Circle(x, y, r * 0.92,
                          S("fill='", black ? Tone("#27211d") : Tone("white"), "' stroke='",
                            black ? Tone("black") : ink, "' stroke-width='", r * 0.14, "'")) +
                   Line(S("M", x - r * 0.55, " ", y - r * 0.12, " A", r * 0.58, " ", r * 0.58, " 0 0 1 ", x - r * 0.05,
                          " ", y - r * 0.57),
                        black ? Tone("white") : Tone("#f0b429"), r * 0.15);
        case 3:  // printed, with a quiet middle for the number
            return Circle(x, y, r * 0.95,
                          S("fill='", black ? Tone("#22201d") : Tone("#fffefa"), "' stroke='", Tone("#22201d"),
                            "' stroke-width='", r * 0.07, "'"));
        default: break;
    }
    const Color face = black ? Tone("#2f2b33") : Tone("#fffaf0"), line = black ? Tone("#f6f0e2") : Tone("#3b2f2a");
    std::string all = Circle(
        x, y, r * 0.96,
        S("fill='", svg.Ball(Light(face, black ? 0.18 : 0), black ? Dark(face, 0.45) : Tone("#e0cfb4"), 0.38, 0.3, 0.8),
          "' stroke='", black ? Tone("black") : Tone("#8a7a64"), "' stroke-width='", r * 0.05, "'"));
    // Eyes and cheeks are placed symmetrically. The closed eye is an arc 0.3 r wide that sags
    // below the eye line.
    for (int side : {-1, 1}) {
        const double ex = x + side * r * 0.36, ey = y - r * 0.08;
        all += asleep ? Line(S("M", ex - r * 0.15, " ", ey, " q", r * 0.15, " ", r * 0.15, " ", r * 0.3, " 0"), line,
                             r * 0.1)
                      : Circle(ex, ey, r * 0.115, S("fill='", line, "'"));
        all += Circle(x + side * r * 0.56, y + r * 0.22, r * 0.13, "fill='#f08a7a' fill-opacity='0.6'");
    }
    // Asleep means a small round mouth and a Z drawn at the upper right; awake means a smile.
    all += asleep ? Circle(x, y + r * 0.34, r * 0.1, S("fill='", line, "'")) +
                        Line(S("M", x + r * 0.42, " ", y - r * 0.62, " h", r * 0.24, " l", -r * 0.24, " ", r * 0.26,
                               " h", r * 0.24),
                             line, r * 0.08)
                  : Line(S("M", x - r * 0.16, " ", y + r * 0.24, " q", r * 0.16, " ", r * 0.2, " ", r * 0.32, " 0"),
                         line, r * 0.1);
    return all;
}

std::string Stone(Svg& svg, double x, double y, double r, bool black, int style) {
    // A stone rests on the board: a soft shadow shows around its lower side, inside the picture.
    std::string all = Circle(x, y, r,
                             S("fill='",
                               svg.Define("<radialGradient id='%' cx='0.5' cy='0.5' r='0.5' fx='0.5' fy='0.46'><stop "
                                          "offset='0.86' stop-color='#180c04' stop-opacity='0.75'/>"
                                          "<stop offset='1' stop-color='#180c04' stop-opacity='0'/></radialGradient>"),
                               "'"));
    // The shadow above used the full radius. From here on the stone is shrunk and moved up and
    // left, so everything below works with the new values. At r = 100 it ends 92.5 below the old
    // centre and 98.5 above it, which leaves the shadow showing mostly at the lower side.
    y -= r * 0.03;
    x -= r * 0.015;
    r *= 0.955;
    // Light from the upper left, over the face and down to the rim
    const auto dome = [&](Color shine, Color body, Color rim, double spot) {
        // Spot is where the body colour is reached between the shine and the rim; a larger value
        // spreads the shine.
        return svg.Define(S("<radialGradient id='%' cx='0.36' cy='0.3' r='0.76'><stop stop-color='", shine,
                            "'/><stop offset='", spot, "' stop-color='", body, "'/><stop offset='1' stop-color='", rim,
                            "'/></radialGradient>"));
    };
    const double sx = x - r * 0.3, sy = y - r * 0.42;
    const auto glint = [&](double rx, double ry, double alpha) {
        return S("<ellipse cx='", sx, "' cy='", sy, "' rx='", r * rx, "' ry='", r * ry, "' fill='",
                 svg.Fade({255, 255, 255}, alpha), "' transform='rotate(-34 ", sx, " ", sy, ")'/>");
    };
    if (black) {
        const Color tints[] = {Tone("#20262b"), Tone("#1b2a44"), Tone("#33221a"), Tone("#0d1013")};
        // The style is counted from 1 and has to lie in 1 to 4, here and in the two tables for
        // white.
        const Color body = tints[style - 1];
        all += Circle(x, y, r, S("fill='", dome(Light(body, 0.24), body, Dark(body, 0.68), 0.5), "'"));
        // Style 4 gets a small, nearly opaque glint and looks polished; the others have a broad,
        // faint one.
        return all + (style == 4 ? glint(0.34, 0.19, 0.95) : glint(0.5, 0.34, 0.2));
    }
    const Color bodies[] = {Tone("#f6f1e6"), Tone("#edf2f8"), Tone("#f0d8b2"), Tone("#f4f1ea")},
                rims[] = {Tone("#c6b99f"), Tone("#aebccd"), Tone("#b98f5c"), Tone("#bdb4a2")};
    const Color rim = rims[style - 1];
    all += Circle(x, y, r, S("fill='", dome({255, 255, 255}, bodies[style - 1], rim, 0.55), "'"));
    // The radius is already shrunk here, so the lines appear when the caller passes more than
    // about 10.47.
    if (style != 4 && r > 10) {  // the growth lines of a clam, closer together toward one side
        std::string lines;
        // The step grows from about 0.1 at the left to over 0.2 at the right, which crowds the
        // lines on the left. Staying below 0.85 keeps the root below positive.
        for (double dx = -0.78; dx < 0.85; dx += 0.1 + (dx + 0.8) * 0.085) {
            // Half the height of the circle at this distance from the middle, cut to 0.97 so the
            // line stops short of the rim.
            const double reach = std::sqrt(1 - dx * dx) * r * 0.97;
            lines +=
                S("M", x + dx * r, " ", y - reach, " Q", x + (dx + 0.16) * r, " ", y, " ", x + dx * r, " ", y + reach);
        }
        // The lower limit of 0.35 takes effect below a radius of about 16 and keeps the lines from
        // vanishing.
        all += Line(lines, Dark(rim, 0.12), std::max(0.35, r * 0.022), "stroke-opacity='0.5'");
    }
    // A thin outline sets the pale stone off from the wood.
    all += Circle(x, y, r - 0.2, "fill='none' stroke='#5e5240' stroke-width='0.5' stroke-opacity='0.55'");
    return all + (style == 4 ? glint(0.4, 0.24, 1) : glint(0.55, 0.4, 0.75));
}

void AddBoards(Drawings& all) {
    all["board"] = Board;
    all["smallboard"] = SmallBoard;
    all["stone"] = OneStone;
    all["mark"] = Mark;
    all["ripple"] = Ripple;
}
