// Boards, stones and the marks that lie on them.
#include "Pictures.h"

#include <algorithm>
#include <cmath>

namespace {

// `grain` and `seed` go to `svg.Grain` when Wood lays the grain over the face.
struct BoardLook {
    Color wood, line;
    double grain;
    int seed;
};

// Style 1 is the app's own kaya; 2 is paler, 3 is a dark old board, 4 is slate.
BoardLook LookOf(int style) {
    // Style 1 has no case of its own: it and any unlisted number get the default.
    switch (style) {
        case 2: return {Tone("#f0d49a"), Tone("#5d4526"), 0.5, 5};
        case 3: return {Tone("#c98d4b"), Tone("#2e1a0b"), 1.0, 9};
        case 4: return {Tone("#7f9aa0"), Tone("#14212a"), 0.25, 14};
        default: return {Tone("kaya"), Tone("#3d2612"), 0.75, 3};
    }
}

// The upper left crossing and the distance between neighbouring lines, in units of the picture.
// Line n, counted from 0, lies at first + n * pitch.
struct Lines {
    double first_x, first_y, pitch;
};

// Where the lines of a 720 wide board lie, by their number; stones are placed by the same numbers.
Lines BigLines(int lines) {
    // Each row is chosen to leave about the same margin on both sides. For 9 lines the last one
    // lies at 80 + 8 * 70 = 640, which leaves 80 of 720; for 19 it lies at 27 + 18 * 37 = 693,
    // which leaves 27. A changed pitch needs a changed start.
    switch (lines) {
        case 9: return {80, 80, 70};
        case 11: return {40, 40, 64};
        case 13: return {30, 30, 55};
        case 15: return {31, 31, 47};
        case 17: return {32, 33, 41};
        default: return {27, 27, 37};
    }
}

// The same on the 154 wide boards of record rows.
Lines SmallLines(int lines) {
    switch (lines) {
        case 9: return {21, 21.5, 14};
        case 11: return {12.5, 12, 13};
        case 13: return {9.5, 10, 11.15};
        case 15: return {10.75, 10.25, 9.5};
        case 17: return {10.45, 10.95, 8.3};
        default: return {7.85, 8.35, 7.7};
    }
}

// `at` has to come from the table entry for the same `lines`, as the length of every line is
// reckoned from both.
std::string Grid(const Lines& at, int lines, Color color, double weight, double dot) {
    const double end = at.pitch * (lines - 1);
    std::string path;
    for (int i = 0; i < lines; ++i)
        path += S("M", at.first_x, " ", at.first_y + i * at.pitch, "h", end, "M", at.first_x + i * at.pitch, " ", at.first_y, "v", end);
    // All inner and outer lines share one path; the rectangle then goes over the outermost four
    // with a stroke 1.7 times as heavy.
    std::string all = S("<path d='", path, "' stroke='", color, "' stroke-width='", weight, "' stroke-linecap='square' fill='none'/>");
    all += S("<rect x='", at.first_x, "' y='", at.first_y, "' width='", end, "' height='", end, "' fill='none' stroke='", color,
             "' stroke-width='", weight * 1.7, "'/>");
    // Dots sit on the third line from the edge below 13 lines and on the fourth from there on. 19
    // lines give 3, 9 and 15; 9 lines give 2, 4 and 6.
    const int edge = lines < 13 ? 2 : 3, middle = lines / 2;
    // The test keeps a point when both or neither of its numbers are the middle, so smaller boards
    // get four corner dots and the centre. From 17 lines on all nine are drawn.
    for (int x : {edge, middle, lines - 1 - edge})
        for (int y : {edge, middle, lines - 1 - edge})
            if (lines >= 17 || (x == middle) == (y == middle))
                all += Circle(at.first_x + x * at.pitch, at.first_y + y * at.pitch, dot, S("fill='", color, "'"));
    return all;
}

// board STYLE [lines=N]
void Board(Svg& svg, const Words& words) {
    const int style = words.Count(0, 1), lines = int(words.Number("lines", 19));
    svg.Add(Wood(svg, 0, 0, svg.w, svg.h, 0, style, true));
    // The edge of the block catches the light above and lies in shadow below.
    svg.Add(Rect(0, 0, svg.w, 3, 0, "fill='#fff' fill-opacity='0.35'"), Rect(0, svg.h - 4, svg.w, 4, 0, "fill='#000' fill-opacity='0.22'"));
    svg.Add(Grid(BigLines(lines), lines, LookOf(style).line, 1.3, lines > 13 ? 4 : 5));
}

// smallboard LINES
void SmallBoard(Svg& svg, const Words& words) {
    const int lines = words.Count(0, 19);
    svg.Add(Wood(svg, 0, 0, svg.w, svg.h, 4, 1, true));
    // The inset is half the stroke width, so the outer edge of the border meets the edge of the
    // picture and is not cut off.
    svg.Add(Rect(0.75, 0.75, svg.w - 1.5, svg.h - 1.5, 4, S("fill='none' stroke='", Tone("umber"), "' stroke-width='1.5'")));
    svg.Add(Grid(SmallLines(lines), lines, LookOf(1).line, 0.6, 1.3));
}

// stone black|white [STYLE]
void OneStone(Svg& svg, const Words& words) {
    // A margin of 2% of the width stays free around the stone: at a width of 100 the radius is 48.
    svg.Add(Stone(svg, svg.w / 2, svg.h / 2, svg.w / 2 - svg.w * 0.02, words.Has("black"), words.Count(1, 1)));
}

// mark dot black|white, mark cross, mark last, mark preview, mark dead
void Mark(Svg& svg, const Words& words) {
    // The centre serves for x and y alike, so marks belong on square pictures.
    const double c = svg.w / 2;
    if (words.Has("dot")) {
        const bool black = words.Has("black");
        svg.Add(Rect(2, 2, svg.w - 4, svg.h - 4, 2.5, S("fill='", black ? Tone("ink") : Tone("white"), "' stroke='", black ? Tone("shell") : Tone("ink"), "' stroke-width='1.4'")));
    } else if (words.Has("cross") || words.Has("dead")) {
        // On a picture 100 wide the arms run from 26 to 74 for a dead stone and from 16 to 84 for
        // a cross.
        const double reach = words.Has("dead") ? svg.w * 0.24 : svg.w * 0.34;
        const std::string path = S("M", c - reach, " ", c - reach, "L", c + reach, " ", c + reach, "M", c + reach, " ", c - reach, "L", c - reach, " ", c + reach);
        // The white stroke must come first: the narrower red one on top leaves a white rim of 1.2
        // on each side.
        svg.Add(Line(path, Tone("white"), 6), Line(path, Tone("#d8342b"), 3.6));
    } else if (words.Has("last")) {
        svg.Add(Circle(c, c, svg.w * 0.2, S("fill='", Tone("#e5392f"), "' stroke='#fff' stroke-width='2'")));
    } else {
        // The white ring reaches 2.25 beyond `r`, so taking 3 off keeps it inside the picture. A
        // description that matches none of the words above ends up here too.
        const double r = c - 3;
        svg.Add(Circle(c, c, r, "fill='none' stroke='#fff' stroke-width='4.5'"));
        svg.Add(Circle(c, c, r, S("fill='none' stroke='", Tone("ember"), "' stroke-width='2.6'")));
    }
}

// ripple 1..4: the ring that runs out from a stone just placed
void Ripple(Svg& svg, const Words& words) {
    // From step 1 to 4 the radius grows from 20.3 to 36.2 while the opacity falls from 0.83 to
    // 0.17. A fifth step would make the opacity negative. At step 4 the gold ring reaches out to
    // 38.7 from the centre.
    const double step = words.Count(0, 1), c = svg.w / 2, r = 15 + step * 5.3, clear = 1.05 - step * 0.22;
    svg.Add(Circle(c, c, r, S("fill='none' stroke='", Tone("gold"), "' stroke-opacity='", clear * 0.45, "' stroke-width='", 9 - step, "'")));
    svg.Add(Circle(c, c, r, S("fill='none' stroke='#fff' stroke-opacity='", clear, "' stroke-width='", 4 - step * 0.6, "'")));
}

}  // namespace

// Returns markup for the caller to add. Both rectangles need the same outline and radius, or the
// grain would show beyond the face.
std::string Wood(Svg& svg, double x, double y, double w, double h, double r, int style, bool upright) {
    const BoardLook look = LookOf(style);
    // Light falls from the upper left across the whole face; the grain lies on top of it.
    const std::string face = svg.Define(S("<linearGradient id='%' x2='1' y2='1'><stop stop-color='", Light(look.wood, 0.12),
                                          "'/><stop offset='1' stop-color='", Dark(look.wood, 0.06), "'/></linearGradient>"));
    return Rect(x, y, w, h, r, S("fill='", face, "'")) + Rect(x, y, w, h, r, S("fill='#000' filter='", svg.Grain(look.seed, look.grain, upright), "'"));
}

// `style` changes white stones only: 2 is a creamier white. The thin outline sets white stones off
// from pale wood; it is drawn at r - 0.4, half its stroke, so that it ends exactly at `r`.
std::string Stone(Svg& svg, double x, double y, double r, bool black, int style) {
    std::string all;
    const Color white = style == 2 ? Tone("#fbf3df") : Tone("#fdfbf5");
    if (black) {
        all += Circle(x, y, r, S("fill='", svg.Ball(Tone("#59636b"), Tone("#0c0f12"), 0.36, 0.28, 0.62), "'"));
    } else {
        all += Circle(x, y, r, S("fill='", svg.Ball(white, Tone("#cdc3ae"), 0.38, 0.32, 0.78), "'"));
        all += Circle(x, y, r - 0.4, "fill='none' stroke='#7d7361' stroke-width='0.8' stroke-opacity='0.8'");
    }
    return all;
}

// The drawing functions are local to this file, so other code reaches them through these names.
void AddBoards(Drawings& all) {
    all["board"] = Board;
    all["smallboard"] = SmallBoard;
    all["stone"] = OneStone;
    all["mark"] = Mark;
    all["ripple"] = Ripple;
}
