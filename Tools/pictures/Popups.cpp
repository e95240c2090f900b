// What popups are furnished with: close cross, toasts, settings rows, shop rows, cards, the reward wheel.
#include "Pictures.h"

#include <cmath>

namespace {

// closer: the cross in the head of every popup
void Closer(Svg& svg, const Words&) {
    const double c = svg.w / 2;
    // The dark disc has the same radius as the lit one but sits three units lower, so a thin dark
    // crescent shows beneath it. Both coordinates come from half the width, so the picture must be
    // square.
    svg.Add(Circle(c, c + 2, 21.5, S("fill='", Dark(Tone("clay"), 0.5), "'")));
    svg.Add(Circle(c, c - 1, 21.5, S("fill='", svg.Down(Light(Tone("clay"), 0.1), Tone("clay")), "'")));
    svg.Add(Sign(svg, "cross", c, c - 1, 34, Tone("white")));
}

// contents: the dark ground of what a popup says. Two corners of a board fade into it, so that one short line is not
// alone; a stretched picture keeps its corners.
void Contents(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"));
    const double step = 26;
    std::string lines;
    // The grid has seven upright lines at x = 26 to 182 and three level ones at y = 26, 52 and 78.
    // All of them start at 26, so the crossing at (26, 26) forms the corner of the board.
    for (int i = 1; i <= 7; ++i) lines += S("M", i * step, " ", step, " V104 ");
    for (int i = 1; i <= 3; ++i) lines += S("M", step, " ", i * step, " H200 ");
    // The transform halves the y axis of the gradient as well as its centre: cy = 52 lands at y =
    // 26, on the corner crossing, and the light reaches 160 units sideways but 80 downwards. It is
    // black by x = 186 and y = 106, close to where the lines end.
    const std::string light = svg.Define(
        "<radialGradient id='%' gradientUnits='userSpaceOnUse' cx='26' cy='52' r='160' gradientTransform="
        "'scale(1 0.5)'><stop stop-color='#fff'/><stop offset='1' stop-color='#000'/></radialGradient>");
    // A mask shows what lies under white and hides what lies under black, so the gradient becomes
    // a fade. The rectangle of 210 by 105 covers the whole grid; lines drawn beyond it would
    // vanish.
    const std::string mask = svg.Define("<mask id='%' maskUnits='userSpaceOnUse'>" +
                                        Rect(0, 0, 210, 105, 0, S("fill='", light, "'")) + "</mask>");
    // The same corner is drawn twice. The empty turn leaves it at the upper left; the other maps
    // (0, 0) to (w, h) and turns by half a circle, which puts the corner crossing at (w - 26, h -
    // 26). Nothing here depends on the size, so corners keep their scale in a wide picture.
    for (const std::string& turn : {std::string(), S("translate(", svg.w, " ", svg.h, ") rotate(180)")})
        svg.Add("<g transform='", turn, "' opacity='0.5'><g mask='", mask, "'>", Line(lines, Tone("kaya"), 1.2),
                Circle(3 * step, 2 * step, 11.5, S("fill='", Tone("mist"), "'")),
                Circle(2 * step, 2 * step, 11.5, "fill='#05080b'"), "</g></g>");
}

void Toast(Svg& svg, const Words&) {
    // Half of the stroke lies outside the rectangle. An inset of 2 with a stroke of 2 leaves one
    // free unit at the edge, so the border is not cut.
    svg.Add(Rect(2, 2, svg.w - 4, svg.h - 4, 14,
                 S("fill='", Tone("night"), "' fill-opacity='0.93' stroke='", Tone("gold"), "' stroke-width='2'")));
}

void TickMark(Svg& svg, const Words&) {
    const std::string path = "M7 21 L17 32 L37 8";
    // One path is stroked twice, wide and dark first, then narrow and green. The difference of 4.5
    // leaves a dark edge of 2.25 on both sides, which keeps the tick readable on a light ground.
    svg.Add(Line(path, Tone("night"), 11), Line(path, Tone("#7ed68c"), 6.5));
}

// chosen: the tick on the chosen cell of a grid, with a frame around the cell
void Chosen(Svg& svg, const Words&) {
    svg.Add(Rect(2.5, 2.5, svg.w - 5, svg.h - 5, 9, S("fill='none' stroke='", Tone("gold"), "' stroke-width='3'")));
    // With its stroke the badge reaches 13 units from its centre, which is 15 from both edges, so
    // it lies over the corner of the frame and must be drawn after it.
    svg.Add(Circle(svg.w - 15, svg.h - 15, 12, S("fill='", Tone("moss"), "' stroke='#fff' stroke-width='2'")));
    svg.Add(Sign(svg, "tick", svg.w - 15, svg.h - 15, 14, Tone("white")));
}

// labelled SIGN: a light button with its sign at the left
void Labelled(Svg& svg, const Words& words) {
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, Tone("shell"));
    svg.Add(Sign(svg, words.At(0), 32, svg.h / 2 - 2, 30, Tone("river")));
}

// item SIGN: the picture over an item's text in the item shop
void Item(Svg& svg, const Words& words) {
    const double cx = svg.w / 2, cy = svg.h / 2;
    // The stroke covers radii 74 to 78 and the next disc ends at 68, so between the gold ring and
    // the blue disc a dark ring six units wide remains.
    svg.Add(Circle(cx, cy, 76, S("fill='", Tone("night"), "' stroke='", Tone("gold"), "' stroke-width='4'")));
    svg.Add(Circle(cx, cy, 68, S("fill='", svg.Down(Light(Tone("river"), 0.08), Dark(Tone("river"), 0.2)), "'")));
    svg.Add(Sign(svg, words.At(0), cx, cy, 82, Tone("white")));
}

// The place of a switch. It shows through the switch that is not chosen, which is faint, and is hidden by the chosen
// one.
void SwitchPlace(Svg& svg, double x, double y, double w, double h, const std::string& sign = "") {
    const Color rim = Mix(Tone("slate"), Tone("mist"), 0.6);
    // (x, y) is the centre and w by h the size of the whole switch. The place is smaller than
    // that, by 4 at the sides, 5 above and 6 below, so that a switch laid on it covers its rim:
    // for 100 by 70 the place is 92 by 59.
    svg.Add(Rect(x - w / 2 + 4, y - h / 2 + 5, w - 8, h - 11, Corner(h) - 1,
                 S("fill='", Tone("slate"), "' stroke-width='2' stroke='", rim, "'")));
    if (!sign.empty()) svg.Add(Sign(svg, sign, x, y - 2, h * 0.62, Tone("mist")));
}

// settingrow SIGN: on and off stand at the right
void SettingRow(Svg& svg, const Words& words) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"));
    svg.Add(Circle(56, svg.h / 2, 30, S("fill='", Tone("slate"), "'")));
    svg.Add(Sign(svg, words.At(0), 56, svg.h / 2, 36, Tone("kaya")));
    // The two centres are 105 apart and each switch is 100 wide, which leaves a gap of 5. Both are
    // measured from the middle of the row, so a wider row does not keep them at its right edge.
    SwitchPlace(svg, svg.w / 2 + 110, svg.h / 2 + 2, 100, 70, "tick");
    SwitchPlace(svg, svg.w / 2 + 215, svg.h / 2 + 2, 100, 70, "cross");
}

// settingchoice: three answers, of which one is chosen
void SettingChoice(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"));
    // Centres 186 apart with switches 184 wide keep neighbours from touching. No sign is passed,
    // so the places stay empty.
    for (const int i : {-1, 0, 1}) SwitchPlace(svg, svg.w / 2 + 186 * i, svg.h / 2, 184, 76);
}

// shoprow 0..3: gold in growing heaps; 0 cannot be bought
void ShopRow(Svg& svg, const Words& words) {
    const int grade = words.Count(0, 1);
    // The grade is used directly as an index here, so it has to lie between 0 and 3.
    const Color colors[] = {Tone("stone"), Tone("river"), Tone("moss"), Tone("plum")};
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, colors[grade]);
    svg.Add(Rect(12, 12, 204, svg.h - 28, 9, S("fill='", Tone("night"), "' fill-opacity='0.55'")));
    const double y = svg.h / 2 - 2;
    std::string heap;
    // Grade 0 still draws one piece, which is faded below. Grade 1 puts one of size 60 at x = 56;
    // grade 2 puts two of size 50 at x = 41 and 73; grade 3 lowers these two by 10 and lays a
    // third at x = 56, 18 above the middle. The third comes last and so lies on top.
    for (int i = 0; i < std::max(1, grade); ++i)
        heap += Money(svg, "gold",
                      56 + (i == 1      ? 17
                            : i == 2    ? 0
                            : grade > 1 ? -15
                                        : 0),
                      y + (i == 2      ? -18
                           : grade > 2 ? 10
                                       : 0),
                      grade > 1 ? 50 : 60);
    // Opacity on the group fades the heap as one picture, while opacity on single pieces would let
    // them show through each other.
    svg.Add(grade ? heap : "<g opacity='0.45'>" + heap + "</g>");
}

// digits TEXT: golden figures from strokes, so that no font is needed
void Digits(Svg& svg, const Words& words) {
    // Each figure is drawn in a box with strokes between x = 3 and 17 and y = 3 and 25, so its
    // middle is near (10, 14). A new sign must keep to this box, or the centring below no longer
    // fits it. The table is built once, on the first call.
    static const std::map<char, const char*> kStrokes = {
        {'0', "M10 3 C15 3 17 8 17 14 C17 20 15 25 10 25 C5 25 3 20 3 14 C3 8 5 3 10 3 Z"},
        {'1', "M5 8 L11 3 V25"},
        {'2', "M4 9 C4 5 7 3 10 3 C14 3 16 6 16 9 C16 14 8 18 4 25 H17"},
        {'3', "M4 3 H16 L10 11 C14 11 17 14 17 18 C17 22 14 25 10 25 C6 25 4 23 3 20"},
        {'4', "M13 25 V3 L3 18 H18"},
        {'5', "M15 3 H6 L5 12 C7 10.5 9 10 11 10 C15 10 17 13 17 17 C17 22 14 25 10 25 C6 25 4 23 3 21"},
        {'6', "M14 3 C7 6 3 12 3 18 C3 22 6 25 10 25 C14 25 17 22 17 18 C17 14 14 11.5 10 11.5 C6 11.5 3 14 3 18"},
        {'7', "M3 3 H17 L8 25"},
        {'8',
         "M10 13 C6 13 4 11 4 8 C4 5 6 3 10 3 C14 3 16 5 16 8 C16 11 14 13 10 13 C5 13 3 16 3 19 C3 23 6 25 10 25 C14 "
         "25 17 23 17 19 C17 16 15 13 10 13 Z"},
        {'9', "M17 10 C17 14 14 16.5 10 16.5 C6 16.5 3 14 3 10 C3 6 6 3 10 3 C14 3 17 6 17 10 C17 16 13 22 6 25"},
        {'x', "M5 11 L15 22 M15 11 L5 22"}};
    const std::string text = words.At(0);
    // Every character takes 21 units, and the row is centred by its length: two characters start
    // at w / 2 - 21, three at w / 2 - 31.5.
    const double step = 21, left = svg.w / 2 - step * double(text.size()) / 2;
    // The colours form the outer loop on purpose. A dark stroke makes a figure up to 22.5 wide,
    // more than the step of 21, so dark edges of neighbours overlap; drawing all of them first
    // keeps them off the golden strokes.
    for (const auto& [color, width] : {std::pair{Tone("ink"), 8.5}, std::pair{Tone("brass"), 4.0}})
        for (size_t i = 0; i < text.size(); ++i)
            svg.Add(At(left + step * double(i) + 0.6, svg.h / 2 - 14, 1, Line(kStrokes.at(text[i]), color, width)));
}

// option board|stone|flag|sound N: a choice of the display options
void Option(Svg& svg, const Words& words) {
    const std::string kind = words.At(0), value = words.At(1);
    const double w = svg.w, c = w / 2;
    const int number = words.Count(1);
    if (kind == "board") {
        // The wood is drawn with square corners and the clip rounds them, cutting the lines at the
        // same edge. The lines use fixed numbers that end at 96, which fits a picture 100 wide.
        svg.Add("<g clip-path='", svg.Clip(Rect(4, 4, w - 8, w - 8, 10, "")), "'>",
                Wood(svg, 4, 4, w - 8, w - 8, 0, number, true),
                Line("M30 4 V96 M62 4 V96 M94 4 V96 M4 30 H96 M4 62 H96 M4 94 H96",
                     number == 4 ? Tone("#14212a") : Tone("#3d2612"), 1.6),
                "</g>");
        // Both stones sit on crossings of the lines at 30 and 62. They are added after the clip
        // group has closed, and the return keeps the raised button of the other kinds from being
        // drawn over the board.
        svg.Add(Stone(svg, 62, 30, 14, true), Stone(svg, 30, 62, 14, false));
        return;
    }
    Raised(svg, 4, 4, w - 8, w - 7, kind == "flag" ? Tone("shell") : Tone("stone"));
    if (kind == "stone") {
        // The centres are about 30 apart and the radii add up to 44, so the white stone overlaps
        // the black one because it is drawn second.
        svg.Add(Stone(svg, 38, 42, 22, true, number), Stone(svg, 63, 58, 22, false, number));
    } else if (kind == "sound") {
        // Which of two tones each stone has: a short wave stands for the high, a long one for the low.
        const bool black_low = number == 1 || number == 3, white_low = number == 2 || number == 3;
        // Number 1 gives the low tone to black, 2 to white, 3 to both; any other number leaves
        // both high. For 1 the upper row therefore shows a long wave and the lower row a short
        // one.
        for (const auto& [y, black, low] : {std::tuple{31.0, true, black_low}, std::tuple{66.0, false, white_low}}) {
            svg.Add(Stone(svg, 27, y, 13, black));
            // Each t command mirrors the curve before it, so crest and trough alternate. Two
            // halves of 18 and four of 9 both make 36 units, so the rows end at the same x = 84.
            svg.Add(Line(low ? S("M48 ", y, " q9 -17 18 0 t18 0") : S("M48 ", y, " q4.5 -17 9 0 t9 0 t9 0 t9 0"),
                         Tone(low ? "kaya" : "white"), 4));
        }
    } else {
        // A value that is none of the three codes gets flag 8. This branch also takes every kind
        // that is not board, stone or sound.
        const int flag = value == "kor" ? 0 : value == "chn" ? 1 : value == "jpn" ? 2 : 8;
        svg.Add(At(c - 36, c - 26, 1.2, Flag(svg, flag)));
    }
}

// themecard N: a corner of the theme's board with its stones
void ThemeCard(Svg& svg, const Words& words) {
    const std::string theme = words.At(0);
    // This dark base ends four units below the clipped board, and that strip shows as the lower
    // edge of the card.
    svg.Add(Rect(2, 6, svg.w - 4, svg.h - 8, 14, S("fill='", Tone("night"), "'")));
    svg.Add("<g clip-path='", svg.Clip(Rect(2, 2, svg.w - 4, svg.h - 8, 14, "")), "'>",
            ThemeWood(svg, 0, 0, svg.w, svg.h, words.Count(0, 1)));
    std::string lines;
    // Lines stand 42 apart from 26 on, and the stones below use the same crossings: 68, 110 and
    // 152. Their radius of 20 leaves 2 units between neighbours, so a change of the step must move
    // the stones and resize them too.
    for (int i = 0; i < 6; ++i) lines += S("M", 26 + i * 42, " 26 V200 M26 ", 26 + i * 42, " H230 ");
    svg.Add(Line(lines, ThemeLine(words.Count(0, 1)), 1.6));
    svg.Add(ThemeStone(svg, 68, 68, 20, true, theme), ThemeStone(svg, 110, 68, 20, false, theme),
            ThemeStone(svg, 110, 110, 20, true, theme), ThemeStone(svg, 152, 110, 20, false, theme));
    // The frame comes after the group so that the clip cannot cut it. Its stroke of 2 on a
    // rectangle one unit further in ends exactly at the edge of the clip.
    svg.Add("</g>", Rect(3, 3, svg.w - 6, svg.h - 10, 13,
                         S("fill='none' stroke='", Tone("shell"), "' stroke-opacity='0.5' stroke-width='2'")));
}

// The profile page: avatar, name and record above, results below, money at the bottom.
void InfoGround(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"));
    const std::string cell = S("fill='", Tone("slate"), "'");
    svg.Add(Rect(184, 24, 450, 180, 10, cell));
    // Two thin lines divide the upper cell, which runs from y = 24 to 204, into three rows of
    // about 59.
    for (double y : {83.0, 144.0}) svg.Add(Rect(204, y, 416, 1.5, 0, S("fill='", Tone("stone"), "'")));
    svg.Add(Rect(20, 284, 610, 104, 10, cell));
    // The picture of the money stands 21 below the top of a cell 42 high, so it is centred and has
    // 5 units free above and below.
    const auto money = [&](const char* kind, double x, double y, double width) {
        svg.Add(Rect(x, y, width, 42, 8, cell), Money(svg, kind, x + 24, y + 21, 32));
    };
    // The columns keep a gap of 8: 20 + 148 + 8 gives 176, and 176 + 156 + 8 gives 340. The second
    // row repeats the x positions and widths, so changing one cell means changing its column.
    money("gold", 20, 421, 148);
    money("calc", 176, 421, 156);
    money("ticket", 340, 421, 160);
    money("coin", 20, 473, 148);
    money("star", 176, 473, 156);
}

// Two tables, six and three columns wide, each a row of heads and a row of numbers.
void DetailTable(Svg& svg, const Words&) {
    for (const auto& [y, columns] : {std::pair{3.0, 6}, std::pair{174.0, 3}}) {
        const double w = svg.w - 6, height = 103;
        // The head is a plain rectangle with square corners. The clip rounds it at the top
        // together with the night ground, without a special shape for the head.
        const std::string clip = svg.Clip(Rect(3, y, w, height, 10, ""));
        svg.Add("<g clip-path='", clip, "'>", Rect(3, y, w, height, 0, S("fill='", Tone("night"), "'")),
                Rect(3, y, w, 48, 0, S("fill='", Tone("river"), "'")), "</g>");
        // Dividers stand between columns, so six columns need five. Subtracting 0.75 centres the
        // line of 1.5 on the border, and w is a double, so the division keeps its fraction.
        for (int i = 1; i < columns; ++i)
            svg.Add(Rect(3 + w * i / columns - 0.75, y, 1.5, height, 0,
                         S("fill='", Tone("mist"), "' fill-opacity='0.35'")));
        svg.Add(Rect(3.75, y + 0.75, w - 1.5, height - 1.5, 9.5,
                     S("fill='none' stroke='", Tone("mist"), "' stroke-opacity='0.5' stroke-width='1.5'")));
    }
}

// coupon ground: a card with seven places; coupon N: the stamp on place N alone
void Coupon(Svg& svg, const Words& words) {
    // The ground and the stamp take their centres from this one function, so a stamp laid over the
    // ground meets its place. The seven centres run from 48 to 552.
    const auto x = [](int i) { return 48 + 84.0 * i; };
    if (words.Has("ground")) {
        svg.Add(Rect(2, 2, svg.w - 4, svg.h - 4, 14,
                     S("fill='", Tone("shell"), "' stroke='", Tone("umber"), "' stroke-width='2'")));
        // The last place differs from the others: its ring is solid and ember, and it holds a
        // ticket.
        for (int i = 0; i < 7; ++i)
            svg.Add(Circle(x(i), 80, 35,
                           S("fill='", Tone("white"), "' stroke='", i == 6 ? Tone("ember") : Tone("linen"),
                             "' stroke-width='3' stroke-dasharray='", i == 6 ? "none" : "6 5", "'")));
        svg.Add(Money(svg, "ticket", x(6), 80, 44));
        return;
    }
    // Places are counted from 1 in the words and from 0 here, so coupon 1 gives x = 48 and coupon
    // 7 gives 552.
    const double cx = x(words.Count(0, 1) - 1);
    // The turn is around the centre of the stamp, so it tilts the star without moving anything.
    // The radius of 33 stays inside the ring of the ground, whose inner edge is at 33.5.
    svg.Add(S("<g transform='rotate(-14 ", cx, " 80)'>"), Circle(cx, 80, 33, S("fill='", Tone("clay"), "'")),
            Circle(cx, 80, 27, S("fill='none' stroke='", Tone("shell"), "' stroke-width='1.5'")),
            Star(cx, 80, 20, S("fill='", Tone("shell"), "'")), "</g>");
}

void RankGround(Svg& svg, const Words&) {
    svg.Add(Rect(3, 3, svg.w - 6, svg.h - 6, 18,
                 S("fill='", svg.Down(Mix(Tone("slate"), Tone("river"), 0.35), Tone("night")), "' stroke='",
                   Tone("gold"), "' stroke-width='4'")));
}

// victory: two branches of laurel that leave the middle to the winner's name, in a warm light
void Victory(Svg& svg, const Words&) {
    const double cx = svg.w / 2, cy = svg.h / 2;
    svg.Add(S("<ellipse cx='", cx, "' cy='", cy, "' rx='", svg.w * 0.5, "' ry='", svg.h * 0.5, "' fill='",
              svg.Fade(Tone("#e07a10"), 0.5), "'/>"));
    // The gradient is defined once, before the loops, and shared by all 28 leaves.
    const std::string gold = svg.Down(Tone("#ffe28a"), Tone("gold"));
    for (int side : {-1, 1}) {
        std::string branch = Line("M-18 92 Q52 62 48 -78", Tone("#a87412"), 4);
        for (int i = 0; i < 7; ++i) {
            const double t = 0.12 + i * 0.14, u = 1 - t;  // along the same curve
            // These are the points of the quadratic curve above, with 104 and 124 as twice its
            // control point (52, 62). A change to the stem's path must be repeated here and in the
            // slope, or the leaves leave the stem. The first pair, at t = 0.12, sits at about
            // (-2.3, 83.2).
            const double x = -18 * u * u + 104 * u * t + 48 * t * t, y = 92 * u * u + 124 * u * t - 78 * t * t;
            // The slope of the curve gives the direction of the stem in degrees. At the first pair
            // it is about -35, upwards because y grows downwards, and the two leaves open 42 to
            // either side, to about 7 and -77.
            const double along = std::atan2(2 * u * -30 + 2 * t * -140, 2 * u * 70 + 2 * t * -4) * 180 / M_PI;
            for (int edge : {-1, 1})
                branch += S("<path d='M0 0 Q15 -12 32 0 Q15 12 0 0 Z' fill='", gold, "' transform='translate(", x, " ",
                            y, ") rotate(", along + edge * 42, ")'/>");
        }
        // The branch is built for the right side, and a scale of -1 mirrors it for the left. The
        // foot of each stem is 204 from the middle, which leaves the space between them to the
        // name.
        svg.Add(S("<g transform='translate(", cx + side * 222, " ", cy, ") scale(", side, " 1)'>", branch, "</g>"));
    }
}

// consolation: moonlight on what is written there
void Consolation(Svg& svg, const Words&) {
    svg.Add(S("<ellipse cx='", svg.w / 2, "' cy='", svg.h / 2, "' rx='", svg.w / 2, "' ry='", svg.h / 2, "' fill='",
              svg.Fade(Tone("#7fa6c4"), 0.34), "'/>"));
}

// Thin clouds that drift before a disc around (x, y)
std::string Drifting(Svg& svg, double x, double y, double size, const char* color) {
    // One blur serves all three clouds. The function returns the clouds instead of adding them, so
    // the caller decides what they lie in front of, but the blur is already requested from the
    // picture here.
    const std::string soft = svg.Blur(3);
    std::string all;
    // Offsets and widths grow with the size while the height stays 6, so larger clouds get longer
    // and not thicker. At size 1.5 the first is centred 105 to the left and reaches 142.5 to each
    // side.
    for (const auto& [dx, dy, rx] : {std::tuple{-70.0, -14.0, 95.0}, {66.0, 12.0, 120.0}, {10.0, 32.0, 150.0}})
        all += S("<ellipse cx='", x + dx * size, "' cy='", y + dy * size, "' rx='", rx * size, "' ry='6' fill='", color,
                 "' fill-opacity='0.6' filter='", soft, "'/>");
    return all;
}

// sunrise, moonrise: what comes up behind the result window of the winner, and of the loser
void Sunrise(Svg& svg, const Words&) {
    const double cx = svg.w / 2, cy = svg.h - 60;
    // The glow is centred at cy + 20 and is just as high, so it reaches the top edge exactly. The
    // parts follow from back to front: glow, halo, sun, clouds, stars, birds.
    svg.Add(S("<ellipse cx='", cx, "' cy='", cy + 20, "' rx='", svg.w / 2, "' ry='", cy + 20, "' fill='",
              svg.Fade(Tone("#ff9d2a"), 0.95), "'/>"));
    svg.Add(Circle(cx, cy, 142, S("fill='", svg.Fade(Tone("#fff0b8"), 0.9), "'")));
    // The centre is 60 above the lower edge and the radius 88, so the picture cuts off the lowest
    // 28 units and the sun seems to be still rising.
    svg.Add(Circle(cx, cy, 88, S("fill='", svg.Down(Tone("#fffbe6"), Tone("#ffcf4e")), "'")));
    svg.Add(Drifting(svg, cx, cy + 14, 1.5, "#ffd9a0"));
    // Positions are relative to the sun's centre. Each star keeps clear of the halo of radius 142:
    // the nearest, at (-148, -28), is about 151 away with a radius of 7.
    for (const auto& [x, y, r] : {std::tuple{-236.0, -22.0, 9.0},
                                  {-196.0, -74.0, 13.0},
                                  {-148.0, -28.0, 7.0},
                                  {-126.0, -100.0, 8.0},
                                  {128.0, -92.0, 12.0},
                                  {158.0, -38.0, 7.0},
                                  {204.0, -66.0, 9.0},
                                  {244.0, -18.0, 12.0},
                                  {-284.0, 12.0, 6.0},
                                  {290.0, 16.0, 7.0}})
        svg.Add(Star(cx + x, cy + y, r, S("fill='", Tone("#ffe9a6"), "'")));
    // Two kestrels in the morning air
    for (const auto& [x, y, size] : {std::tuple{-30.0, -52.0, 1.0}, {34.0, -30.0, 0.7}})
        svg.Add(
            At(cx + x, cy + y, size,
               Fill("M-30 -8 Q-14 -14 0 0 Q14 -14 30 -8 Q14 -7 3 6 L0 11 L-3 6 Q-14 -7 -30 -8 Z", Tone("#4a2c12"))));
}

void Moonrise(Svg& svg, const Words&) {
    const double cx = svg.w / 2, cy = svg.h - 56;
    // The halo must come before the disc, and the clouds after both. The moon's centre is 56 above
    // the lower edge with a radius of 62, so a mere 6 units of it are cut off.
    svg.Add(Circle(cx, cy, 146, S("fill='", svg.Fade(Tone("#cfe0ea"), 0.4), "'")));
    svg.Add(Circle(cx, cy, 62, S("fill='", svg.Down(Tone("#fff6df"), Tone("#d9d3c4")), "'")));
    // The spots are not clipped; their offsets and radii keep them inside the disc of 62.
    for (const auto& [x, y, rx, ry] :
         {std::tuple{-22.0, -26.0, 15.0, 9.0}, {20.0, -12.0, 10.0, 7.0}, {-6.0, 12.0, 12.0, 6.0}})
        svg.Add(S("<ellipse cx='", cx + x, "' cy='", cy + y, "' rx='", rx, "' ry='", ry,
                  "' fill='#a89f8c' fill-opacity='0.35'/>"));
    svg.Add(Drifting(svg, cx, cy, 1, "#9db0bc"));
}

// rank up|down: a board of wood with an arrow, between laurels when it goes up
void Rank(Svg& svg, const Words& words) {
    const bool up = words.Has("up");
    const double cx = svg.w / 2, cy = svg.h / 2 - 2;
    if (up)
        for (int side : {-1, 1})
            for (int i = 0; i < 7; ++i) {
                // An angle of a quarter turn points down here, so the leaves start near the bottom
                // and climb on both sides. They run from 0.3 to 2.46 radians away from it, about
                // 17 to 141 degrees, which leaves a small gap below and a wider one above.
                const double angle = M_PI / 2 + side * (0.3 + i * 0.36), x = cx + 104 * std::cos(angle) * 0.95,
                             y = cy + 74 * std::sin(angle);
                // The leaf follows the ring and is then tilted by 40 degrees; multiplying by the
                // side mirrors the tilt, so both halves match.
                svg.Add(S("<ellipse cx='", x, "' cy='", y, "' rx='19' ry='8' fill='",
                          svg.Down(Tone("#ffe28a"), Tone("gold")), "' transform='rotate(",
                          angle * 180 / M_PI + 90 - side * 40, " ", x, " ", y, ")'/>"));
            }
    svg.Add(Circle(cx, cy + 3, 62, S("fill='", Tone("umber"), "'")));
    svg.Add(Circle(cx, cy, 62,
                   S("fill='", svg.Down(Light(Tone(up ? "moss" : "stone"), 0.1), Tone(up ? "moss" : "stone")),
                     "' stroke='", Tone(up ? "gold" : "mist"), "' stroke-width='5'")));
    svg.Add(Sign(svg, up ? "up" : "down", cx, cy, 78, Tone(up ? "white" : "shell")));
}

// prize 1..6 of the reward wheel: coins, themes, gold, stars, counting coins, games without coins
std::string PrizeSign(Svg& svg, int prize, double x, double y, double size) {
    // The second piece lies lower and further right and overlaps the first. At size 100 both are
    // 66 large, moved by (-18, -7) and (18, 12).
    const auto pair = [&](const char* kind) {
        return Money(svg, kind, x - size * 0.18, y - size * 0.07, size * 0.66) +
               Money(svg, kind, x + size * 0.18, y + size * 0.12, size * 0.66);
    };
    switch (prize) {
        case 1: return pair("coin");
        case 2: {
            std::string all;
            for (int i = 0; i < 4; ++i) {
                // The remainder picks the column and the whole division the row, each as -0.5 or
                // 0.5. At size 100 the first tile is centred at (-22, -22), tiles are 40 wide and
                // 4 units remain between them.
                const double dx = (i % 2 - 0.5) * size * 0.44, dy = (i / 2 - 0.5) * size * 0.44, half = size * 0.2;
                all += ThemeWood(svg, x + dx - half, y + dy - half, half * 2, half * 2, i + 1);
                all += Rect(x + dx - half, y + dy - half, half * 2, half * 2, 3,
                            S("fill='none' stroke='", Tone("shell"), "' stroke-width='2'"));
                // Tiles 0 and 3 get white stones and 1 and 2 black ones, so equal colours lie on
                // the diagonals.
                all += Stone(svg, x + dx, y + dy, half * 0.62, i == 0 || i == 3 ? false : true);
            }
            return all;
        }
        case 3: return Money(svg, "gold", x, y, size * 0.95);
        case 4: return pair("star");
        case 5: return pair("calc");
        default: {
            std::string all = Money(svg, "coin", x, y, size * 0.82);
            // The wide white stroke goes under the red one on the same path and separates it from
            // the coin. Prize 6 comes here, and so does any number without a case of its own.
            all += Line(S("M", x - size * 0.36, " ", y + size * 0.36, " L", x + size * 0.36, " ", y - size * 0.36),
                        Tone("white"), size * 0.14);
            return all +
                   Line(S("M", x - size * 0.36, " ", y + size * 0.36, " L", x + size * 0.36, " ", y - size * 0.36),
                        Tone("clay"), size * 0.085);
        }
    }
}

void Prize(Svg& svg, const Words& words) { svg.Add(PrizeSign(svg, words.Count(0, 1), svg.w / 2, svg.h / 2, 84)); }

// Clockwise from the top the six sectors hold the prizes 5, 6, 1, 4, 2, 3.
void PrizeWheel(Svg& svg, const Words&) {
    // The sectors end 12 units inside the gold disc, and what remains of it is the rim.
    const double c = svg.w / 2, r = c - 14;
    const int prizes[] = {5, 6, 1, 4, 2, 3};
    const Color colors[] = {Tone("shell"), Tone("river"), Tone("shell"), Tone("ember"), Tone("shell"), Tone("plum")};
    svg.Add(Circle(c, c, c - 2, S("fill='", svg.Down(Tone("gold"), Tone("umber")), "'")));
    for (int i = 0; i < 6; ++i) {
        // Angles grow clockwise because y points down. Sector 0 runs from -120 to -60 degrees, so
        // its middle points straight up; sector 1 has its middle at -30, at the upper right.
        const double a = (i * 60 - 120) * M_PI / 180, b = a + M_PI / 3, middle = a + M_PI / 6;
        svg.Add(S("<path d='M", c, " ", c, " L", c + r * std::cos(a), " ", c + r * std::sin(a), " A", r, " ", r,
                  " 0 0 1 ", c + r * std::cos(b), " ", c + r * std::sin(b), " Z' fill='", colors[i], "' stroke='",
                  Tone("umber"), "' stroke-width='2'/>"));
        // The group is moved to the middle of the sector and then turned by its number times 60
        // degrees, so the top of each sign points outwards and the sign at the top stands upright.
        // The sign itself is therefore drawn around (0, 0).
        svg.Add(S("<g transform='translate(", c + 132 * std::cos(middle), " ", c + 132 * std::sin(middle), ") rotate(",
                  i * 60, ")'>"),
                PrizeSign(svg, prizes[i], 0, 0, 88), "</g>");
    }
    // The studs start at 15 degrees and follow every 30, so each sector has two and none stands on
    // a border. Their distance of c - 8 is the middle of the rim.
    for (int i = 0; i < 12; ++i) {
        const double angle = i * M_PI / 6 + M_PI / 12;
        svg.Add(
            Circle(c + (c - 8) * std::cos(angle), c + (c - 8) * std::sin(angle), 4, S("fill='", Tone("shell"), "'")));
    }
    // The stone comes last and hides the point where the six sectors meet.
    svg.Add(Stone(svg, c, c, 34, true), Star(c, c, 15, S("fill='", Tone("gold"), "'")));
}

void Pointer(Svg& svg, const Words&) {
    // The shape is symmetric about x = 25 with its tip at y = 67. These numbers are fixed and do
    // not follow the size of the picture.
    svg.Add("<path d='M25 67 L5 22 Q3 4 25 4 Q47 4 45 22 Z' fill='", svg.Down(Light(Tone("clay"), 0.15), Tone("clay")),
            "' stroke='", Tone("shell"), "' stroke-width='3' stroke-linejoin='round'/>",
            Circle(25, 22, 7, S("fill='", Tone("shell"), "'")));
}

void WheelGround(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"));
    svg.Add(Rect(16, 13, svg.w - 32, 25, 7, S("fill='#000' fill-opacity='0.4'")));
    svg.Add(Circle(svg.w / 2, 295, 250, S("fill='", svg.Fade(Tone("gold"), 0.45), "'")));
}

// titlematch: a crest above, two players, two buttons
void TitleMatch(Svg& svg, const Words&) {
    // The shadow is the size of the card and lies five units lower, so it shows along the lower
    // edge.
    svg.Add(Rect(4, 8, svg.w - 8, svg.h - 12, 18, S("fill='#000' fill-opacity='0.4'")));
    svg.Add(Rect(4, 3, svg.w - 8, svg.h - 12, 18,
                 S("fill='", svg.Down(Mix(Tone("plum"), Tone("night"), 0.45), Tone("night")), "' stroke='",
                   Tone("gold"), "' stroke-width='4'")));
    svg.Add(Rect(14, 13, svg.w - 28, svg.h - 32, 11,
                 S("fill='none' stroke='", Tone("gold"), "' stroke-opacity='0.4' stroke-width='1.5'")));
    svg.Add(Rect(50, 350, svg.w - 100, 120, 12, S("fill='", Tone("night"), "' fill-opacity='0.85'")));
    svg.Add(Rect(50, 522, svg.w - 100, 120, 12, S("fill='", Tone("night"), "' fill-opacity='0.85'")));
}

// glow COLOUR: a soft light behind the crest, with rings as on still water
void Glow(Svg& svg, const Words& words) {
    const Color color = Light(Tone(words.At(0)), 0.4);
    const double cx = svg.w / 2, cy = 246;
    const Color white{255, 255, 255};
    // The mask has the place and corners of the inner frame in TitleMatch, so the light stays
    // within it. It ends at y = 339, above the first player's box at 350; moving either means
    // checking the other.
    const std::string fading = Rect(14, 13, svg.w - 28, 326, 11, S("fill='", svg.Down(white, white, 1, 0), "'"));
    svg.Add("<g mask='", svg.Define("<mask id='%' maskUnits='userSpaceOnUse'>" + fading + "</mask>"), "'>",
            Circle(cx, cy, 300, S("fill='", svg.Fade(color, 0.55), "'")));
    // The radii are 130, 185, 240 and 295 and the opacity falls from 0.4 to 0.1. A fifth ring
    // would have none left.
    for (int ring = 0; ring < 4; ++ring)
        svg.Add(Circle(cx, cy, 130 + 55 * ring,
                       S("fill='none' stroke-width='2' stroke='", color, "' stroke-opacity='", 0.4 - 0.1 * ring, "'")));
    svg.Add("</g>");
}

// Three star points on a line of the board: what a title bar shows when it has no title
void StarPoints(Svg& svg, const Words&) {
    svg.Add(Line(S("M2 ", svg.h / 2, " H", svg.w - 2), Tone("umber"), 1.5));
    for (int i = -1; i <= 1; ++i)
        svg.Add(Circle(svg.w / 2 + 36 * i, svg.h / 2, i ? 4 : 6, S("fill='", Tone("umber"), "'")));
}

// blackslice top|center|bottom
void BlackSlice(Svg& svg, const Words& words) {
    // A rectangle rounds all four corners, so the ends are made 30 longer and the surplus, larger
    // than the corner of 14, falls outside the picture. The top slice thus stays square below and
    // the bottom slice square above, and stacked slices join in straight lines.
    const double y = words.Has("bottom") ? -30 : 0, h = words.Has("center") ? svg.h : svg.h + 30;
    svg.Add(Rect(0, y, svg.w, h, words.Has("center") ? 0 : 14, "fill='#05090d' fill-opacity='0.88'"));
}

// menucard computer|joseki|two COLOUR
void MenuCard(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(1, "river"));
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, color);
    // The caption has the middle to itself: a sign stands at the left, the edge of a game at the right.
    const std::string kind = words.At(0);
    const double left = svg.w - 92, top = 14, bottom = svg.h - 18;
    std::string lines;
    for (int i = 0; i < 3; ++i) lines += S("M", left + 13 + i * 26, " ", top, " V", bottom, " ");
    for (int i = 0; i < 7; ++i) lines += S("M", left, " ", top + 14 + i * 29, " H", left + 78, " ");
    svg.Add("<g clip-path='", svg.Clip(Rect(left, top, 78, bottom - top, 10, "")), "'>",
            Wood(svg, left, top, 78, bottom - top, 0, 1, true), Line(lines, Tone("#3d2612"), 1.5));
    // Stones are given by crossing, with x from 0 to 2 and y from 0 to 6, so (1, 1) lies at left +
    // 39 and top + 43. A radius of 12.5 keeps neighbours 26 apart from touching.
    const auto stone = [&](int x, int y, bool black) {
        svg.Add(Stone(svg, left + 13 + x * 26, top + 14 + y * 29, 12.5, black));
    };
    if (kind == "computer")
        stone(1, 1, true), stone(2, 2, false), stone(1, 4, false), stone(0, 5, true);
    else if (kind == "joseki")
        stone(2, 1, true), stone(1, 1, false), stone(1, 2, false), stone(2, 2, true), stone(0, 3, false),
            stone(1, 4, true);
    else
        stone(0, 1, true), stone(2, 5, false);
    // The group has to close before the sign, which stands at the left and would be clipped away.
    // Any kind but computer and joseki gets the sign of two people.
    svg.Add("</g>", Sign(svg,
                         kind == "computer" ? "computer"
                         : kind == "joseki" ? "book"
                                            : "people2",
                         54, svg.h / 2 - 1, 64, Tone("white")));
}

}  // namespace

// The drawings have internal linkage, so this table is how the rest of the program reaches them; a
// new one stays unused until it has a name here. SwitchPlace, Drifting and PrizeSign are helpers
// with other parameters and are left out.
void AddPopups(Drawings& all) {
    all["closer"] = Closer;
    all["toast"] = Toast;
    all["tickmark"] = TickMark;
    all["chosen"] = Chosen;
    all["labelled"] = Labelled;
    all["item"] = Item;
    all["settingrow"] = SettingRow;
    all["settingchoice"] = SettingChoice;
    all["shoprow"] = ShopRow;
    all["digits"] = Digits;
    all["option"] = Option;
    all["themecard"] = ThemeCard;
    all["infoground"] = InfoGround;
    all["detailtable"] = DetailTable;
    all["coupon"] = Coupon;
    all["rankground"] = RankGround;
    all["victory"] = Victory;
    all["contents"] = Contents;
    all["consolation"] = Consolation;
    all["sunrise"] = Sunrise;
    all["moonrise"] = Moonrise;
    all["rank"] = Rank;
    all["prize"] = Prize;
    all["prizewheel"] = PrizeWheel;
    all["pointer"] = Pointer;
    all["wheelground"] = WheelGround;
    all["titlematch"] = TitleMatch;
    all["glow"] = Glow;
    all["starpoints"] = StarPoints;
    all["blackslice"] = BlackSlice;
    all["menucard"] = MenuCard;
}
