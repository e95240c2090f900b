// What lies around the board: player panels, the count, speech, sliders, help overlays.
#include "Pictures.h"

#include <cmath>

namespace {

// A player's panel ends in an arc around the place button, which stands 360 from its left edge.
std::string PlayerShape(double inset) {
    const double r = 14 - inset, left = 2 + inset, top = 2 + inset, bottom = 154 - inset, reach = 84 + inset;
    const double upper = 360 - std::sqrt(reach * reach - (78 - top) * (78 - top));
    return S("M", left + r, " ", top, " H", upper, " A", reach, " ", reach, " 0 0 0 ", upper, " ", bottom, " H",
             left + r, " Q", left, " ", bottom, " ", left, " ", bottom - r, " V", top + r, " Q", left, " ", top, " ",
             left + r, " ", top, " Z");
}

std::string Mirrored(const Svg& svg, const std::string& content) {
    return S("<g transform='translate(", svg.w, " 0) scale(-1 1)'>", content, "</g>");
}

// player black|white: own stone and name above, avatar and clock below, taken stones beside the place button
void Player(Svg& svg, const Words& words) {
    const bool black = words.Has("black");
    const Color ground = black ? Tone("night") : Tone("shell"), line = black ? Tone("stone") : Tone("linen");
    std::string all =
        S("<path d='", PlayerShape(0), "' fill='", black ? Tone("mist") : Tone("umber"), "'/>", "<path d='",
          PlayerShape(2), "' fill='",
          svg.Down(black ? Light(ground, 0.09) : ground, black ? ground : Mix(ground, line, 0.45)), "'/>");
    // A strip for rank and name
    all += S("<path d='M16 52 H", 270, "' stroke='", line, "' stroke-width='2' stroke-linecap='round'/>");
    if (black) all += Circle(26, 33, 13, S("fill='", Tone("mist"), "'"));
    all += Stone(svg, 26, 33, 11, black);
    // The lid of the bowl, with the captured stones
    all += S("<ellipse cx='254' cy='90' rx='20' ry='12' fill='", Tone("umber"),
             "'/><ellipse cx='254' cy='88.5' rx='17' ry='9' fill='", Tone("kaya"), "'/>");
    for (const auto& [x, y] : {std::pair{254, 85}, {247, 89}, {260, 90}}) all += Stone(svg, x, y, 5.5, !black);
    all += Rect(233, 107, 44, 30, 8, S("fill='", Dark(Tone("night"), 0.45), "'"));
    svg.Add(black ? all : Mirrored(svg, all));
}

// clockwell black|white: the ground of a player's clock
void ClockWell(Svg& svg, const Words& words) {
    const bool black = words.Has("black");
    svg.Add(Rect(1, 1, svg.w - 2, svg.h - 2, 8,
                 S("fill='", black ? Dark(Tone("night"), 0.45) : Tone("white"), "' stroke='",
                   Tone(black ? "stone" : "linen"), "' stroke-width='1.5'")));
}

void Turn(Svg& svg, const Words& words) {
    std::string all;
    all += S("<path d='", PlayerShape(2), "' fill='none' stroke='", Tone("gold"),
             "' stroke-opacity='0.35' stroke-width='10' filter='", svg.Blur(2.5), "'/>");
    all += S("<path d='", PlayerShape(2), "' fill='none' stroke='", Tone("gold"), "' stroke-width='4.5'/>");
    all += S("<path d='", PlayerShape(2), "' fill='none' stroke='", Tone("#ffe9a8"), "' stroke-width='1.5'/>");
    svg.Add(words.Has("left") ? all : Mirrored(svg, all));
}

// The estimate: result on the left, a column for each player on the right.
// It covers both player panels, and the golden rim around one of them.
void Judge(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("night"), 1);
    svg.Add(Rect(22, 33, 262, 100, 10, S("fill='", Dark(Tone("night"), 0.4), "'")));
    svg.Add(
        Rect(312, 9, 141, 32, 8, S("fill='", Tone("#05080b"), "' stroke='", Tone("stone"), "' stroke-width='1.5'")));
    svg.Add(Rect(558, 9, 141, 32, 8, S("fill='", Tone("shell"), "'")));
    for (double y : {75.0, 109.0, 142.0}) {
        if (y < 120) svg.Add(Rect(312, y - 15, 141, 30, 6, S("fill='", Tone("slate"), "'")));  // komi is White's alone
        svg.Add(Rect(558, y - 15, 141, 30, 6, S("fill='", Tone("slate"), "'")));
    }
}

// Captures, countdown and clock stand in a dark strip; the white player's panel is turned to the other side.
void TwoPlayer(Svg& svg, const Words& words) {
    const bool black = words.Has("black");
    const Color ground = black ? Tone("slate") : Tone("shell"), cell = Tone("night");
    std::string all = Rect(2, 2, svg.w - 4, svg.h - 4, 14,
                           S("fill='", svg.Down(Light(ground, 0.05), ground), "' stroke='",
                             black ? Tone("mist") : Tone("umber"), "' stroke-width='2'"));
    all += Rect(172, 26, 356, 100, 10, S("fill='", cell, "'"));
    for (double x : {296.5, 423.5}) all += Rect(x - 0.75, 36, 1.5, 80, 0, S("fill='", Tone("stone"), "'"));
    all += Stone(svg, 90, 70, 36, black);
    svg.Add(black ? all : S("<g transform='rotate(180 ", svg.w / 2, " ", svg.h / 2, ")'>", all, "</g>"));
}

void Chat(Svg& svg, const Words&) {
    const std::string shape =
        "M16 3 H184 Q197 3 197 16 V42 Q197 55 184 55 H74 L58 67 L56 55 H16 Q3 55 3 42 V16 Q3 3 16 3 Z";
    svg.Add("<path d='", shape, "' fill='", Tone("shell"), "' stroke='", Tone("umber"),
            "' stroke-width='2' stroke-linejoin='round'/>");
}

// bubble: the move number over the slider's thumb, its tail toward the thumb at the lower left
void Bubble(Svg& svg, const Words&) {
    svg.Add("<path d='M12 2 H52 Q62 2 62 12 V32 Q62 42 52 42 H28 L15 47 L16 42 H12 Q2 42 2 32 V12 Q2 2 12 2 Z' fill='",
            Tone("shell"), "' stroke='", Tone("umber"), "' stroke-width='1.6' stroke-linejoin='round'/>");
}

// slider track|full|thumb
void Slider(Svg& svg, const Words& words) {
    const double r = svg.h / 2;
    if (words.Has("thumb")) {
        Raised(svg, 2, 1, svg.w - 4, svg.h - 2, Tone("ember"));
        return;
    }
    const bool full = words.Has("full");
    svg.Add(Rect(
        1, 2, svg.w - 2, svg.h - 4, r - 2,
        S("fill='",
          full ? svg.Down(Light(Tone("gold"), 0.2), Tone("gold")) : svg.Down(Dark(Tone("night"), 0.5), Tone("night")),
          "'")));
    if (!full) svg.Add(Rect(1.5, 2.5, svg.w - 3, svg.h - 5, r - 2.5, S("fill='none' stroke='", Tone("stone"), "'")));
}

void Study(Svg& svg, const Words&) {
    svg.Add(
        Rect(0, 0, svg.w, svg.h, 0, S("fill='", svg.Down(Mix(Tone("slate"), Tone("moss"), 0.16), Tone("night")), "'")));
    svg.Add(Rect(0, 0, svg.w, 3, 0, S("fill='", Tone("kaya"), "'")));
}

// burst black|white: a small comic burst beside a stone just placed
void Burst(Svg& svg, const Words& words) {
    const bool black = words.Has("black");
    std::string points;
    for (int i = 0; i < 22; ++i) {
        const double angle = i * M_PI / 11 + 0.1, share = i % 2 ? 0.62 : (i % 4 ? 1 : 0.88);
        points += S(32 + 30 * share * std::cos(angle), ",", 22 + 20 * share * std::sin(angle), " ");
    }
    svg.Add("<polygon points='", points, "' fill='", black ? Tone("gold") : Tone("#ff7a3c"), "' stroke='", Tone("ink"),
            "' stroke-width='2' stroke-linejoin='round'/>");
    svg.Add(Star(32, 22, 9, S("fill='", Tone("white"), "'"), 0.45));
}

// stargrade N: the grade of a 9-dan player, N pips under a star
void StarGrade(Svg& svg, const Words& words) {
    const int grade = words.Count(0, 1);
    svg.Add(Star(22, 15.5, 14,
                 S("fill='", svg.Down(Tone("#ffe28a"), Tone("gold")), "' stroke='", Tone("umber"),
                   "' stroke-width='1.4' stroke-linejoin='round'")));
    for (int i = 0; i < grade; ++i)
        svg.Add(Circle(22 + (i - (grade - 1) / 2.0) * 8, 34.5, 3.1,
                       S("fill='", Tone("gold"), "' stroke='", Tone("umber"), "' stroke-width='1'")));
}

void GoldStar(Svg& svg, const Words&) {
    const double c = svg.w / 2;
    svg.Add(Star(c, c + svg.w * 0.03, c * 0.94,
                 S("fill='", svg.Down(Tone("#ffe28a"), Tone("gold")), "' stroke='", Tone("umber"), "' stroke-width='",
                   svg.w / 24, "' stroke-linejoin='round'")));
}

std::string Hand(double x, double y, double size) {
    // The tip of the finger is at (x, y).
    const std::string shape =
        "M0 2 C-5 2 -7 5 -7 9 V40 L-14 33 C-19 28 -27 33 -23 40 L-8 66 C-4 74 2 78 12 78 H20 C32 78 38 70 38 58 V38 "
        "C38 30 27 30 27 37 "
        "C27 28 16 28 16 36 C16 27 7 27 7 34 V9 C7 5 5 2 0 2 Z";
    return At(x, y, size / 80,
              S("<path d='", shape, "' fill='", Tone("shell"), "' stroke='", Tone("ink"),
                "' stroke-width='4' stroke-linejoin='round'/>"));
}

// help place [lines=N], help pass: the whole screen dimmed but for the places to touch. The ring lies on a star point.
void Help(Svg& svg, const Words& words) {
    static constexpr double kBoardTop = 155;
    const bool place = words.Has("place");
    const int lines = int(words.Number("lines", 19)), star = lines - (lines < 13 ? 3 : 4);
    const Lines at = BigLines(lines);
    const double bx = place ? 360 : 270, by = place ? 964 : 1075;
    const double px = at.first_x + star * at.pitch, py = kBoardTop + at.first_y + star * at.pitch;
    const double radius = at.pitch / 2 - 0.5;
    const std::string hole = place ? S("M", bx + 84, " ", by, " a84 84 0 1 0 -168 0 a84 84 0 1 0 168 0 Z M", px + 54,
                                       " ", py, " a54 54 0 1 0 -108 0 a54 54 0 1 0 108 0 Z")
                                   : S("M", bx - 80, " ", by - 38,
                                       " h160 q14 0 14 14 v48 q0 14 -14 14 h-160 q-14 0 -14 -14 v-48 q0 -14 14 -14 Z");
    svg.Add("<path fill-rule='evenodd' fill='#05090d' fill-opacity='0.72' d='M0 0 H720 V1280 H0 Z ", hole, "'/>");
    svg.Add("<path d='", hole, "' fill='none' stroke='", Tone("gold"), "' stroke-width='5'/>");
    if (place) {
        svg.Add(Circle(px, py, radius - 1, S("fill='none' stroke='", Tone("gold"), "' stroke-width='3'")));
        svg.Add(Line(S("M", px - 44, " ", py + 56, " Q", px - 60, " ", by - 20, " ", bx + 104, " ", by - 8),
                     Tone("gold"), 6, "stroke-dasharray='2 14'"));
        svg.Add(Fill(S("M", bx + 92, " ", by - 4, " l26 -16 l2 30 Z"), Tone("gold")));
        svg.Add(Hand(px + 8, py + 22, 88), Hand(bx + 6, by + 34, 100));
    } else {
        svg.Add(Hand(bx + 10, by + 16, 100));
    }
}

}  // namespace

void AddGame(Drawings& all) {
    all["player"] = Player;
    all["clockwell"] = ClockWell;
    all["turn"] = Turn;
    all["judge"] = Judge;
    all["twoplayer"] = TwoPlayer;
    all["chat"] = Chat;
    all["bubble"] = Bubble;
    all["slider"] = Slider;
    all["study"] = Study;
    all["burst"] = Burst;
    all["stargrade"] = StarGrade;
    all["goldstar"] = GoldStar;
    all["help"] = Help;
}
