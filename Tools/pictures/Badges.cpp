// Crests of the ten fame titles, manner grades, and the banners of the lobby notice.
#include "Pictures.h"

#include <cmath>

namespace {

// Draws three kinds of decoration: medals for ten titles, faces for five grades and two landscape
// banners. The medals take their colour and sign from a table indexed by the title's number. Crest
// and Banner work in a fixed coordinate system and scale the result to the wanted width, while
// Manner places its parts directly in the picture. What is added later lies on top, so the calls
// run from background to foreground.
struct Title {
    // Text for Tone. Crest lightens it at the top and darkens it at the bottom, for ribbons and
    // medal alike.
    const char* ground;
    const char* sign;  // 64 x 64, filled
};
// Leaf, stone, river, cloud, flame, moon, star, sun, summit, crown.
const Title kTitles[] = {
    {"#3d7a3f",
     "M54 8 C28 8 10 20 10 40 C10 45 11 49 13 52 L7 59 L11 62 L17 55.5 C38 62 56 44 54 8 Z M19 50 C24 38 33 28 44 20 "
     "C35 31 27 40 23 52 Z"},
    {"#4b5a66",
     "M32 8 C48 8 58 20 58 33 C58 47 46 56 32 56 C18 56 6 47 6 33 C6 20 16 8 32 8 Z M17 29 C19 21 25 16 33 16 C27 19 "
     "22 23 20 30 Z"},
    {"#24678f",
     "M4 20 C14 10 22 10 32 18 C42 26 50 26 60 16 V25 C50 35 42 35 32 27 C22 19 14 19 4 29 Z M4 35 C14 25 22 25 32 33 "
     "C42 41 50 41 60 31 V40 C50 50 42 50 32 42 C22 34 14 34 4 44 Z M4 50 C14 40 22 40 32 48 C42 56 50 56 60 46 V55 "
     "C50 65 42 63 32 57 C22 49 14 49 4 59 Z"},
    {"#5f83a0",
     "M18 52 C8 52 3 45 3 38 C3 31 8 26 15 25 C16 15 24 9 33 9 C42 9 49 15 51 24 C57 25 61 31 61 38 C61 46 55 52 47 52 "
     "Z"},
    {"#b5461a",
     "M34 3 C37 15 52 22 52 41 C52 53 43 61 32 61 C21 61 12 53 12 41 C12 31 18 26 20 17 C24 20 26 24 26 28 C32 22 35 "
     "13 34 3 Z M32 56 C38 56 42 52 42 46 C42 40 36 37 34 31 C30 37 22 40 22 47 C22 52 26 56 32 56 Z"},
    {"#3b4272",
     "M40 5 C26 9 16 20 16 34 C16 48 27 58 41 58 C46 58 51 57 55 54 C50 61 42 63 35 63 C18 63 6 50 6 34 C6 18 19 4 36 "
     "4 Z"},
    {"#7a4a94", "M32 3 L40 23 L61 24.5 L45 38 L50.5 59 L32 47.5 L13.5 59 L19 38 L3 24.5 L24 23 Z"},
    {"#b8700c",
     "M32 17 a15 15 0 1 1 -0.1 0 Z M29 2 H35 V11 H29 Z M29 53 H35 V62 H29 Z M2 29 H11 V35 H2 Z M53 29 H62 V35 H53 Z "
     "M8.7 13 L13 8.7 L19.3 15 L15 19.3 Z M51 8.7 L55.3 13 L49 19.3 L44.7 15 Z M8.7 51 L15 44.7 L19.3 49 L13 55.3 Z "
     "M55.3 51 L51 55.3 L44.7 49 L49 44.7 Z"},
    {"#2f6d68", "M38 8 L62 56 H2 L22 24 L29 33 Z M38 18 L32 31 L37 28 L41 33 L45 29.5 Z"},
    {"#9c2f3c", "M6 16 L20 30 L32 7 L44 30 L58 16 L53 46 H11 Z M12 50 H52 V57 H12 Z"},
};

// crest N [middle|small]: a medal between two ribbons; drawn for 260 x 88, coarser on the small ones
void Crest(Svg& svg, const Words& words) {
    const Title& title = kTitles[words.Count(0, 1) - 1];
    // Small crests still use the 260 wide coordinates, so their lines shrink with the scale. At a
    // width of 130 a stroke of 6 ends up 3 wide, where 3.5 would leave 1.75; fine details are
    // dropped for the same reason.
    const bool large = svg.w > 150;
    const Color ground = Tone(title.ground), gold = Tone("gold"), bright = Tone("#ffe28a");
    std::string all;
    const std::string rim = svg.Down(bright, Tone("#b87a12")), face = svg.Down(Light(ground, 0.14), Dark(ground, 0.1));
    // Ribbons with a swallow tail reach out on both sides.
    const std::string ribbon = "M130 22 H20 L32 44 L20 66 H130 Z";
    // Both passes build the same half; the second is flipped with x to 260 - x, so the ribbon tail
    // at 20 appears again at 240.
    for (int side : {1, -1}) {
        std::string half =
            Fill(ribbon, face, S("stroke='", gold, "' stroke-width='", large ? 3.5 : 6, "' stroke-linejoin='round'"));
        if (large) half += Line("M46 30 H92 M46 58 H92", bright, 1.6, "stroke-opacity='0.7'");
        // A sprig of three leaves on each ribbon.
        for (int i = 0; i < 3; ++i)
            half += S("<ellipse cx='", 52 + i * 15, "' cy='44' rx='9' ry='", large ? 4.4 : 6, "' fill='", bright,
                      "' transform='rotate(", i % 2 ? 28 : -28, " ", 52 + i * 15, " 44)'/>");
        all += side > 0 ? half : "<g transform='translate(260 0) scale(-1 1)'>" + half + "</g>";
    }
    // The medal covers the seam at x = 130 where the ribbons meet. Its shadow sits 1.5 lower and
    // ends at 45.5 + 42 = 87.5, just inside the height of 88.
    all += Circle(130, 45.5, 42, "fill='#000' fill-opacity='0.35'") + Circle(130, 44, 42, S("fill='", rim, "'")) +
           Circle(130, 44, large ? 36.5 : 35.5, S("fill='", face, "'"));
    if (large)
        all += Circle(130, 44, 33.5, S("fill='none' stroke='", bright, "' stroke-opacity='0.5' stroke-width='1.2'"));
    // Signs are drawn on a 64 grid: a size of 44 scales them by 0.6875 and puts their corner at
    // 108, 22. The even-odd rule turns inner outlines into holes whichever way they run.
    const double size = large ? 44 : 54;
    all += At(130 - size / 2, 44 - size / 2, size / 64,
              S("<path fill-rule='evenodd' d='", title.sign, "' fill='", Tone("#fff6dc"), "'/>"));
    svg.Add(At(0, 0, svg.w / 260, all));
}

// manner 1..5: a face that gets friendlier over a band for the grade's name
void Manner(Svg& svg, const Words& words) {
    const int grade = words.Count(0, 1);
    const Color colors[] = {Tone("#8f9ca6"), Tone("#6fa8c9"), Tone("#5fb487"), Tone("#e3ad3c"), Tone("#f0c63c")};
    const Color color = colors[grade - 1], line = Tone("ink");
    const double cx = svg.w / 2, cy = 38;
    // The band goes first because the face overlaps it: the dark disc ends at 38 + 35 = 73, the
    // band starts at 66.
    svg.Add(Rect(20, 66, svg.w - 40, 40, 12, S("fill='", Tone("night"), "' stroke='", color, "' stroke-width='2.5'")));
    // Grades 1 and 2 get no stars, grade 3 one on each side, grade 5 three. They step outward,
    // down and smaller: radius 11, 9.5, 8.
    for (int side : {-1, 1})
        for (int i = 0; i < grade - 2; ++i)
            svg.Add(Star(cx + side * (52 + i * 23), 42 + i * 5, 11 - i * 1.5, S("fill='", color, "'")));
    svg.Add(Circle(cx, cy, 35, S("fill='", Tone("night"), "'")),
            Circle(cx, cy, 32, S("fill='", svg.Down(Light(color, 0.25), color), "'")));
    // This is how far the curve's control point hangs down; the line itself sinks half as far.
    // Grade 1 gives 5.6, grade 4 gives 13.4, and grade 5 has an open mouth instead.
    const double smile = 3 + grade * 2.6;
    if (grade < 4)
        svg.Add(Circle(cx - 11, cy - 6, 3.8, S("fill='", line, "'")),
                Circle(cx + 11, cy - 6, 3.8, S("fill='", line, "'")));
    else
        svg.Add(Line(S("M", cx - 17, " ", cy - 4, " q6 -8 12 0 M", cx + 5, " ", cy - 4, " q6 -8 12 0"), line, 3.6));
    if (grade < 5)
        svg.Add(
            Line(S("M", cx - 12, " ", cy + 9, " Q", cx, " ", cy + 9 + smile, " ", cx + 12, " ", cy + 9), line, 3.6));
    else
        svg.Add(Fill(S("M", cx - 14, " ", cy + 6, " H", cx + 14, " Q", cx + 13, " ", cy + 23, " ", cx, " ", cy + 23,
                       " Q", cx - 13, " ", cy + 23, " ", cx - 14, " ", cy + 6, " Z"),
                     line));
}

// banner 1|2: pictures without text: a game in the evening light, or the way to one
void Banner(Svg& svg, const Words& words) {
    constexpr double kWidth = 600, kHeight = 300;
    // This group and the clip group below are opened as plain text, so both closing tags at the
    // end have to stay in step with them.
    svg.Add(S("<g transform='scale(", svg.w / kWidth, ")'>"));
    const bool first = words.Count(0, 1) == 1;
    const std::string clip = svg.Clip(Rect(2, 2, kWidth - 4, kHeight - 4, 14, ""));
    svg.Add("<g clip-path='", clip, "'>");
    // In spite of its name, low is the upper end of the sky gradient, and sky is the bright end
    // behind the hills.
    const Color sky = first ? Tone("#f0a860") : Tone("#5d93a8"), low = first ? Tone("#7a3d4e") : Tone("#24485c");
    svg.Add(Rect(0, 0, kWidth, kHeight, 0, S("fill='", svg.Down(low, sky), "'")));
    svg.Add(Circle(first ? 460 : 150, 72, 38, S("fill='", first ? Tone("#ffe3ae") : Tone("#f4f0e0"), "'")));
    // Hills, one behind the other.
    svg.Add(Fill("M0 170 C80 110 150 130 220 160 C300 100 380 118 450 152 C510 122 560 130 600 150 V300 H0 Z",
                 Dark(Mix(low, sky, 0.3), 0.12)));
    svg.Add(Fill("M0 205 C90 160 190 178 280 196 C380 158 480 176 600 190 V300 H0 Z", Dark(low, 0.2)));
    // A board in the foreground, seen from the player's side.
    svg.Add("<path d='M150 196 H450 L560 320 H40 Z' fill='", svg.Down(Light(Tone("kaya"), 0.15), Tone("kaya")), "'/>");
    std::string lines;
    // Nine lines fan out from 32 apart at y 204 to 57 apart at y 320. The outer ones move 100
    // sideways over 116 down, and that ratio, 0.862, makes the cross lines end exactly on them.
    for (int i = 0; i <= 8; ++i) lines += S("M", 172 + i * 32, " 204 L", 72 + i * 57, " 320 ");
    for (double y : {204.0, 214.0, 227.0, 243.0, 263.0, 288.0})
        lines += S("M", 172 - (y - 204) * 0.862, " ", y, " H", 428 + (y - 204) * 0.862, " ");
    svg.Add(Line(lines, Tone("umber"), 1.6));
    // The ellipses are flattened to 0.56 of their width because the board is seen at a slant.
    const auto stone = [&](double x, double y, double r, bool black) {
        svg.Add(S("<ellipse cx='", x + 2, "' cy='", y + r * 0.34, "' rx='", r, "' ry='", r * 0.5,
                  "' fill='#2a1505' fill-opacity='0.35'/>", "<ellipse cx='", x, "' cy='", y, "' rx='", r, "' ry='",
                  r * 0.56, "' fill='",
                  black ? svg.Ball(Tone("#5a646c"), Tone("#0b0e11")) : svg.Ball(Tone("#fefcf7"), Tone("#c9bea8")),
                  "'/>"));
    };
    // Stones run from far to near, with radii from 13 to 21, so a nearer one would cover a farther
    // one.
    stone(264, 226, 13, false);
    stone(336, 226, 13, true);
    stone(300, 242, 15, true);
    stone(204, 242, 15, false);
    stone(404, 262, 18, false);
    stone(243, 262, 18, true);
    stone(300, 286, 21, false);
    // The frame is drawn outside the clip group. Its stroke of 2 around 3 has its outer edge at 2,
    // where the clip ends.
    svg.Add("</g>",
            Rect(3, 3, kWidth - 6, kHeight - 6, 13, S("fill='none' stroke='", Tone("kaya"), "' stroke-width='2'")));
    svg.Add("</g>");
}

}  // namespace

void AddBadges(Drawings& all) {
    all["crest"] = Crest;
    all["manner"] = Manner;
    all["banner"] = Banner;
}
