// The parts a player's face is put together from. All layers are 96 x 96 and meet at the same place: the eyes stand at
// (39, 47) and (57, 47), the mouth at (48, 60), the chin at (48, 70). Hair and beards are white, the app tints them.
#include "Pictures.h"

#include <cmath>

namespace {

// The eye centres lie 9 to either side of the face's middle line, x = 48. Eyes and Accessory both
// place their shapes by these numbers, so lenses follow the eyes. Brows, lashes, eye bags and the
// arms of the glasses have their places written out in figures and must be moved by hand if these
// change.
constexpr double kLeft = 39, kRight = 57, kEye = 47;
// Beards are filled with kHair. kStrand is a darker grey, so that strands drawn over a beard still
// show. Brows and lids take kLine, so they stay dark whatever the hair.
const Color kHair{255, 255, 255}, kStrand{196, 196, 196}, kLine{58, 40, 34};

// Returns the clipped group as text and adds nothing itself; the caller passes the result to
// svg.Add. Eyes, Mouth and Old go without it, as their strokes stay well within the tile.
std::string Inside(Svg& svg, const std::string& content) {  // nothing leaves the rounded tile behind the face
    return S("<g clip-path='", svg.Clip(Rect(0, 0, 96, 96, 12, "")), "'>", content, "</g>");
}

// The tone indexes the ten entries of kTones directly, so it must be 0 to 9. For both sexes the
// chin ends at y = 71.5, which lets the same mouths fit either head.
void Skin(Svg& svg, bool male, int tone) {
    static const char* const kTones[] = {"#f7d3b5", "#e6b088", "#b97a50", "#fbe0cc", "#d99c6c",
                                         "#8d5a3b", "#f2c6a0", "#c98f63", "#6f4630", "#f9d9c0"};
    // The shade is mixed from the skin itself, so the neck shadow, the ears and the nose keep in
    // step with whichever tone is chosen.
    const Color skin = Tone(kTones[tone]), shade = Mix(skin, Tone("#8a3b1e"), 0.22);
    // The order of painting matters from here on: shoulders and neck, the shadow on the neck, the
    // ears, then the head. The head covers the inner halves of the ears and the upper part of the
    // shadow, so that only what lies below the chin is seen.
    std::string all = Fill("M8 96 C10 84 24 80 38 79 V66 H58 V79 C72 80 86 84 88 96 Z", skin);
    all += Fill("M38 68 H58 V72 C54 77 42 77 38 72 Z", shade);
    // The two centres mirror each other about x = 48, as 25.5 + 70.5 = 96.
    for (double x : {25.5, 70.5})
        all += S("<ellipse cx='", x, "' cy='48' rx='5' ry='6.5' fill='", skin, "'/>") +
               S("<ellipse cx='", x, "' cy='48.5' rx='2.2' ry='3.5' fill='", shade, "'/>");
    // The male jaw is still 24 wide at y = 67 (36 to 60), the female one 14 wide at y = 69 (41 to
    // 55).
    all += Fill(male ? "M48 16 C63 16 71 27 70.5 44 C70.2 54 67 62 60 67 C56 70.5 52 71.5 48 71.5 C44 71.5 40 70.5 36 "
                       "67 C29 62 25.8 54 25.5 44 C25 27 33 16 48 16 Z"
                     : "M48 16 C62 16 70.5 27 70 43 C69.6 55 62 64 55 69 C52 71 50 71.5 48 71.5 C46 71.5 44 71 41 69 "
                       "C34 64 26.4 55 26 43 C25.5 27 34 16 48 16 Z",
                skin);
    // The nose is painted after the head, which would otherwise hide it. The male one has a bridge
    // starting at y = 49, the female one is just the small curve beneath.
    all += Line(male ? "M47 49 L45.5 55 Q48 56.5 50 55.3" : "M46.5 54.5 Q48 55.8 49.5 54.5", shade, 1.8);
    if (!male)
        for (double x : {34.0, 62.0}) all += Circle(x, 56, 4.2, "fill='#f07a6a' fill-opacity='0.22'");
    svg.Add(Inside(svg, all));
}

// The sex changes just the width of the brows and whether there are lashes; the eye shapes are
// shared. Styles 0 to 11 have cases of their own, and any other number gives the stars.
void Eyes(Svg& svg, bool male, int style) {
    std::string all;
    static const char* const kIris[] = {"#3a2a20", "#5a3b22", "#2f5d7c", "#3f6b3a", "#3a2a20", "#6b4a8a"};
    // Iris and pupil are sized by ry, so a narrow eye gets a small iris that stays within the
    // white. With ry = 3 the iris has radius 2.46 and, set 0.3 low, ends 2.76 below the centre.
    // The parts must be added in this order, each lying on the one before.
    const auto open = [&](double x, double rx, double ry, Color iris) {
        all += S("<ellipse cx='", x, "' cy='", kEye, "' rx='", rx, "' ry='", ry, "' fill='#fff'/>") +
               Circle(x, kEye + 0.3, ry * 0.82, S("fill='", iris, "'")) +
               Circle(x, kEye + 0.3, ry * 0.4, "fill='#15100d'") + Circle(x + 1.3, kEye - 1.4, 1.1, "fill='#fff'");
        // The lid is a curve whose control point lies 1.5 ry above the centre, which puts its
        // crest at about 0.93 ry. For ry = 4.3 that is y = 43.0, just on the upper edge of the
        // white at 42.7.
        all += Line(
            S("M", x - rx, " ", kEye - ry * 0.35, " Q", x, " ", kEye - ry * 1.5, " ", x + rx, " ", kEye - ry * 0.35),
            kLine, 1.9);
    };
    const auto dot = [&](double x, double r) {
        all +=
            Circle(x, kEye, r, S("fill='", kLine, "'")) + Circle(x + r * 0.35, kEye - r * 0.4, r * 0.32, "fill='#fff'");
    };
    // A closed eye. A positive bend bows it upwards, as in laughter; a negative one downwards, as
    // in sleep. With 4.5 the ends lie at y = 48.35 and the crest at about 45.4; with -3.6 the ends
    // lie at 45.92 and the lowest point at about 48.3.
    const auto arc = [&](double x, double bend) {
        all += Line(
            S("M", x - 4.5, " ", kEye + bend * 0.3, " Q", x, " ", kEye - bend, " ", x + 4.5, " ", kEye + bend * 0.3),
            kLine, 2.3);
    };
    const double brow_width = male ? 2.9 : 1.7;
    // Inner and outer are added to y, so a positive number lowers that end of the brow, while lift
    // raises the whole. brows(3, -1) puts the inner ends at 42.5 and the outer ends at 38.8, a
    // frown; brows(-1, 1, 0.6) gives 37.9 and 40.2, a worried look. The side factor mirrors both
    // about x = 48.
    const auto brows = [&](double inner, double outer, double lift = 0) {
        for (int side : {-1, 1})
            all += Line(S("M", 48 + side * 4.6, " ", 39.5 - lift + inner, " Q", 48 + side * 9, " ",
                          37.5 - lift + (inner + outer) / 2, " ", 48 + side * 14.5, " ", 39.8 - lift + outer),
                        kLine, brow_width, "stroke-opacity='0.85'");
    };
    // The strokes start near the outer corners of the eyes, at x = 34 and 62. Since side also
    // multiplies the sideways step, they sweep outwards on both sides.
    const auto lashes = [&] {
        for (int side : {-1, 1})
            all += Line(S("M", 48 + side * 14, " ", kEye - 1.5, " l", side * 2.8, " -2.2 M", 48 + side * 13, " ",
                          kEye - 3.6, " l", side * 1.9, " -2.6"),
                        kLine, 1.4);
    };
    switch (style) {
        case 0:
            dot(kLeft, 2.9);
            dot(kRight, 2.9);
            brows(0, 0);
            break;
        case 1:
            open(kLeft, 5, 4.3, Tone(kIris[1]));
            open(kRight, 5, 4.3, Tone(kIris[1]));
            brows(0, 0);
            break;
        case 2:
            arc(kLeft, 4.5);
            arc(kRight, 4.5);
            brows(0, 0, 1);
            break;
        case 3:
            open(kLeft, 4.8, 3, Tone(kIris[0]));
            open(kRight, 4.8, 3, Tone(kIris[0]));
            brows(1, 2);
            break;
        case 4:
            open(kLeft, 5.4, 5, Tone(kIris[2]));
            open(kRight, 5.4, 5, Tone(kIris[2]));
            brows(0, 0, 1.5);
            break;
        case 5:
            // Both lids are one path with x written out: 34 to 44 is kLeft plus and minus 5, 52 to
            // 62 the same about kRight. Only the height follows kEye.
            all += Line(
                S("M34 ", kEye, " Q39 ", kEye - 2.4, " 44 ", kEye, " M52 ", kEye, " Q57 ", kEye - 2.4, " 62 ", kEye),
                kLine, 2.8);
            brows(0.5, 0);
            break;
        case 6:
            open(kLeft, 4.8, 3.6, Tone(kIris[0]));
            open(kRight, 4.8, 3.6, Tone(kIris[0]));
            brows(3, -1);
            break;
        case 7:
            // A wink: one eye is an arc, the other open.
            arc(kLeft, 4.5);
            open(kRight, 5, 4.3, Tone(kIris[3]));
            brows(0, -0.5, 0.8);
            break;
        case 8:
            open(kLeft, 5, 4.5, Tone(kIris[3]));
            open(kRight, 5, 4.5, Tone(kIris[3]));
            brows(-1, 1, 0.6);
            break;
        case 9:
            open(kLeft, 5.6, 3.3, Tone(kIris[1]));
            open(kRight, 5.6, 3.3, Tone(kIris[1]));
            brows(1.4, -1.6);
            break;
        case 10:
            arc(kLeft, -3.6);
            arc(kRight, -3.6);
            brows(0, 0);
            break;
        case 11:
            open(kLeft, 5.2, 5.6, Tone(kIris[5]));
            open(kRight, 5.2, 5.6, Tone(kIris[5]));
            brows(-1, 0, 3);
            break;
        default:
            all += Star(kLeft, kEye, 5.6, "fill='#e0972a' stroke='#3a2822' stroke-width='1.2'") +
                   Star(kRight, kEye, 5.6, "fill='#e0972a' stroke='#3a2822' stroke-width='1.2'");
            brows(0, 0, 1.5);
            break;
    }
    // Arcs and stars have no lashes. The wink, style 7, goes without them as well, because
    // lashes() draws both sides at once and one of its eyes is shut. This runs after the switch,
    // so that the lashes lie over the eyes.
    if (!male && style != 2 && style != 7 && style != 10 && style != 12) lashes();
    svg.Add(all);
}

// The sex chooses the colours alone; every path is shared. Numbers outside 0 to 11 give the bared
// teeth.
void Mouth(Svg& svg, bool male, int style) {
    const Color line = male ? Tone("#7a3b2c") : Tone("#a83e44"), lips = male ? Tone("#b86a58") : Tone("#d4525c"),
                inside = Tone("#6d1f24");
    std::string all;
    // Appends to what is there already, so a case can put several strokes and fills on top of each
    // other in the order it names them.
    const auto stroke = [&](const char* path, double width = 2.2) { all += Line(path, line, width); };
    switch (style) {
        case 0: stroke("M42 59.5 Q48 64.5 54 59.5"); break;
        case 1: stroke("M43.5 61 H52.5"); break;
        case 2:
            // The teeth go over the dark opening and are set in by 1.3 at the corners, which
            // leaves a dark rim around them.
            all += Fill("M40 58.5 Q48 61 56 58.5 Q54 67 48 67 Q42 67 40 58.5 Z", inside) +
                   Fill("M41.3 59.2 Q48 61.4 54.7 59.2 L54 62 Q48 63.5 42 62 Z", Tone("white"));
            break;
        case 3: all += S("<ellipse cx='48' cy='61.5' rx='2.8' ry='3.4' fill='", inside, "'/>"); break;
        case 4: stroke("M43 61.5 Q50 62.5 54.5 58.5"); break;
        case 5: stroke("M42.5 63 Q48 58.5 53.5 63"); break;
        case 6:
            // The line must come first, as the tongue hangs from it: the curve passes its middle
            // at y = 61.5 and the tongue begins at 61.4.
            stroke("M41.5 59.5 Q48 63.5 54.5 59.5");
            all += Fill("M47 61.4 Q51 61.4 53 60.4 V64 Q50 68 47 64 Z", Tone("#ef7d86"));
            break;
        case 7:
            all += Fill("M40.5 58 H55.5 Q55 68.5 48 68.5 Q41 68.5 40.5 58 Z", inside) +
                   Fill("M43 65 Q48 61.5 53 65 Q51 68.2 48 68.2 Q45 68.2 43 65 Z", Tone("#ef7d86"));
            break;
        case 8:
            all += Fill("M42.5 61 Q45.5 58 48 59.6 Q50.5 58 53.5 61 Q50.5 65 48 65 Q45.5 65 42.5 61 Z", lips);
            stroke("M43 61 Q48 62.3 53 61", 1.2);
            break;
        case 9: stroke("M41.5 59 Q42 63 45 63 Q48 63 48 59.8 Q48 63 51 63 Q54 63 54.5 59"); break;
        case 10: all += Fill("M45 60.5 Q48 58.5 51 60.5 Q50.5 63.8 48 63.8 Q45.5 63.8 45 60.5 Z", lips); break;
        case 11:
            stroke("M41 60 Q48 65.5 55 60");
            stroke("M40.3 58.8 Q41 60.4 42 60.8 M55.7 58.8 Q55 60.4 54 60.8", 1.5);
            break;
        default:
            // The box is filled first and the grid drawn on it, its lines ending short of the
            // border.
            all += Rect(41, 58.5, 14, 6, 3, S("fill='#fff' stroke='", line, "' stroke-width='1.4'")) +
                   Line("M44.5 59 V64 M48 59 V64 M51.5 59 V64 M41.5 61.5 H54.5", Tone("#9aa7b0"), 0.9);
            break;
    }
    svg.Add(all);
}

// Wrinkles add up with the style, and 0 stands for none.
void Old(Svg& svg, int style) {
    const Color line = Tone("#8a4a30");
    std::string path;
    // Each piece begins with its own M and ends with a space, so that any of them can be joined
    // into one path.
    const std::string smile = "M36.5 54 Q34.5 59 37 63 M59.5 54 Q61.5 59 59 63 ",
                      brow = "M39 30.5 Q48 28.5 57 30.5 M41 34 Q48 32.5 55 34 ",
                      bags = "M35.5 52.6 Q39 54.6 42.5 52.6 M53.5 52.6 Q57 54.6 60.5 52.6 ";
    const std::string corners =
                          "M31.5 44.5 L29 42.8 M31.2 47.5 H28.3 M31.5 50 L29.2 51.8 M64.5 44.5 L67 42.8 M64.8 47.5 "
                          "H67.7 M64.5 50 L66.8 51.8 ",
                      between = "M46.5 37 V41.5 M49.5 37 V41.5 ";
    // Styles 1, 2 and 3 give one piece each: smile, brow or bags. From 4 on they are combined: 4
    // is smile and corners, 5 is smile and brow, 6 is these two with bags and corners, and 7 adds
    // the lines between the brows.
    if (style == 1 || style >= 4) path += smile;
    if (style == 2 || style >= 5) path += brow;
    if (style == 3 || style >= 6) path += bags;
    if (style == 4 || style >= 6) path += corners;
    if (style == 7) path += between;
    // The pieces are drawn as a single stroke, so the opacity applies once even where lines touch.
    // Style 0 adds nothing rather than an empty path.
    if (style) svg.Add(Line(path, line, 1.25, "stroke-opacity='0.6'"));
}

// The same number means different things for the two sexes. Styles 1 to 7 have their own cases;
// any other, 0 included, falls to the last one, so whoever wants a bare face must leave this layer
// out.
void Mark(Svg& svg, bool male, int style) {
    std::string all;
    const std::string lip =
        "M48 56.6 C44 54.8 39 57 36.5 60.5 C41 61.5 45 60.3 48 58.8 C51 60.3 55 61.5 59.5 60.5 C57 57 52 54.8 48 56.6 "
        "Z";
    // Only the upper edge of a beard, from the left cheek at (26, 48) to the right one at (70,
    // 48). It is not a closed shape: each user appends a curve back under the chin to the start,
    // and so decides how long the beard is.
    const std::string jaw = "M26 48 C28 52 30 57 35 58 Q41 55 48 56.4 Q55 55 61 58 C66 57 68 52 70 48 ";
    // A second outline inside the beard, which becomes a hole through the evenodd rule in beard().
    // It has to lie wholly within the beard, since any part outside would be filled instead. Its
    // upper edge is at about y = 57.9 in the middle and the beard's at 56.4, which leaves a thin
    // moustache between them.
    const std::string gap = " M40.5 59 Q48 56.8 55.5 59 Q55 66 48 66 Q41 66 40.5 59 Z";  // leaves the mouth free
    // Without evenodd the hole would be filled too, as both outlines run the same way round.
    const auto beard = [&](const std::string& path) {
        all += S("<path fill-rule='evenodd' d='", path, "' fill='", kHair, "'/>");
    };
    if (male) switch (style) {
            case 1:
                // The plaster is turned by 20 degrees, but the line on it is not part of that
                // turn, so its end points are already given aslant.
                all = Rect(58, 50, 11, 5, 2,
                           "fill='#f4d9a6' stroke='#b98d52' stroke-width='0.8' transform='rotate(-20 63 52)'") +
                      Line("M61.6 53.5 L65 52.3", Tone("#b98d52"), 1);
                break;
            case 2: beard(lip); break;
            case 3: beard("M43 66 Q48 64.6 53 66 Q53.5 73 48 76 Q42.5 73 43 66 Z"); break;
            case 4: beard(jaw + "C70 62 62 78 48 78 C34 78 26 62 26 48 Z" + gap); break;
            case 5:
                // beard() appends to the same string, so the group has to be opened before the
                // call and closed after it. The faint opacity makes stubble of a beard that ends
                // at y = 71.5, level with the chin.
                all = "<g opacity='0.32'>";
                beard(jaw + "C70 60 61 71.5 48 71.5 C35 71.5 26 60 26 48 Z" + gap);
                all += "</g>";
                break;
            case 6:
                beard(
                    "M48 56.8 C44 55 40 57 37.5 59.5 C35 61.5 32 60.5 31.5 57.5 C29.5 62 34 65.5 39 63.5 C43 62 46 "
                    "60.3 48 59 C50 60.3 53 62 57 63.5 C62 65.5 66.5 62 64.5 57.5 C64 60.5 61 61.5 58.5 59.5 C56 57 52 "
                    "55 48 56.8 Z");
                break;
            case 7:
                // One outline runs down the outer edge and back along the inner one, leaving a
                // band 5.5 high at the chin. It passes below the mouth and so needs no gap.
                beard(
                    "M26 46 C26 62 34 74 48 74 C62 74 70 62 70 46 L67 46 C66 58 59 68.5 48 68.5 C37 68.5 30 58 29 46 "
                    "Z");
                break;
            default:
                // The longest beard, down to y = 93, well over the clothes. The strands come after
                // it so that they show on the white.
                beard(jaw + "C70 64 60 72 58 80 C56 90 51 93 48 93 C45 93 40 90 38 80 C36 72 26 64 26 48 Z" + gap);
                all += Line("M43 72 Q44 82 47 89 M53 72 Q52 82 49 89", kStrand, 1.3);
                break;
        }
    else
        switch (style) {
            case 1:
                // Five spots, mirrored to make ten. Only the first names std::pair: the list takes
                // its element type from that one, and the bare braces after it are converted to
                // it.
                for (int side : {-1, 1})
                    for (const auto& [dx, dy] :
                         {std::pair{11.0, 53.0}, {14.5, 54.5}, {18.0, 53.0}, {12.8, 56.6}, {16.5, 57.0}})
                        all += Circle(48 + side * dx, dy, 0.9, "fill='#a3562f' fill-opacity='0.75'");
                break;
            case 2:
                // The places are those of the faint blush in Skin, so this one lies over it and
                // strengthens it.
                for (double x : {34.0, 62.0})
                    all += S("<ellipse cx='", x, "' cy='55' rx='6' ry='3.8' fill='#f0605a' fill-opacity='0.42'/>");
                break;
            case 3: all = Circle(57.5, 61, 1.3, "fill='#4a2a1c'"); break;
            case 4: all = Star(62.5, 55, 4.6, "fill='#f0b429' stroke='#8a5a12' stroke-width='0.8'"); break;
            case 5:
                all =
                    Fill("M33.5 58 C28 54 29.5 50 32 50.6 Q33.2 51 33.5 52.2 Q33.8 51 35 50.6 C37.5 50 39 54 33.5 58 Z",
                         Tone("#d8424e"));
                break;
            case 6:
                all = Rect(42.5, 49.8, 11, 5, 2, "fill='#f7dcae' stroke='#b98d52' stroke-width='0.8'") +
                      Circle(46.5, 52.3, 0.6, "fill='#b98d52'") + Circle(49.5, 52.3, 0.6, "fill='#b98d52'");
                break;
            case 7:
                for (int side : {-1, 1})
                    all += Line(S("M", 48 + side * 11, " 53.5 h", side * 8, " M", 48 + side * 11.5, " 57 h", side * 7),
                                Tone(side < 0 ? "#2a6790" : "#a4443d"), 1.9);
                break;
            default: all = Circle(48, 33, 2.2, "fill='#c4303a'") + Circle(48, 28.4, 1.1, "fill='#c4303a'"); break;
        }
    svg.Add(Inside(svg, all));
}

// Styles 1 to 7 have their own cases, any other number gives the monocle or the bow. Most styles
// are a different thing for each sex, not just another colour.
void Accessory(Svg& svg, bool male, int style) {
    std::string all;
    // The lens path is drawn around (0, 0), and At moves it to each eye. A new lens shape must
    // therefore be centred on the origin and about 7.5 wide to each side, or it will not meet the
    // bridge and arms below.
    const auto lenses = [&](const std::string& lens, Color rim, double width, const char* glass) {
        for (double x : {kLeft, kRight})
            all += At(x, kEye, 1,
                      S("<path d='", lens, "' fill='", glass, "' stroke='", rim, "' stroke-width='", width,
                        "' stroke-linejoin='round'/>"));
        // Bridge and arms in fixed figures: the bridge spans 46 to 50, where round lenses end at
        // 46.2 and 49.8, and the arms run from the outer rims to the ears.
        all += Line("M46 46 Q48 44.5 50 46 M31.5 45.5 L26 44 M64.5 45.5 L70 44", rim, width);
    };
    // Two half circles, because an SVG arc that ends where it starts draws nothing.
    const char* const round = "M-7.2 0 a7.2 7.2 0 1 0 14.4 0 a7.2 7.2 0 1 0 -14.4 0 Z";
    const char* const square = "M-7.5 -4.5 Q-7.5 -6 -6 -6 H6 Q7.5 -6 7.5 -4.5 V3 Q7.5 6 4.5 6 H-4.5 Q-7.5 6 -7.5 3 Z";
    // The cups reach from y = 40 to 57 and so cover the height of the ears, 41.5 to 54.5. They are
    // painted after the band to hide its ends.
    const auto headphones = [&](Color color) {
        all += Line("M24 44 C22 22 34 9 48 9 C62 9 74 22 72 44", Tone("#222b33"), 4) +
               Rect(18.5, 40, 9, 17, 4.5, S("fill='", color, "'")) +
               Rect(68.5, 40, 9, 17, 4.5, S("fill='", color, "'"));
    };
    switch (style) {
        case 1: lenses(round, Tone(male ? "#2b2b2b" : "#8a3b4a"), 1.9, "rgba(255,255,255,0.22)"); break;
        case 2: lenses(square, Tone(male ? "#4a2f1c" : "#2a5a80"), 2.3, "rgba(255,255,255,0.22)"); break;
        case 3:
            // This glass is opaque and hides the eyes; the glints have to follow it to be seen.
            lenses(male ? square : round, Tone("#15181b"), 1.8, "#22303b");
            all += Line("M35 44.5 L38 43 M53 44.5 L56 43", Tone("#9db0bc"), 1.6);
            break;
        case 4:
            if (male)
                all = Fill("M23 31 C23 14 34 7 48 7 C62 7 73 14 73 31 Q48 25 23 31 Z", Tone("river")) +
                      Fill("M26 31 Q48 22 70 31 Q82 32 84 37 Q60 31 26 35 Z", Dark(Tone("river"), 0.3)) +
                      Circle(48, 7.5, 2.2, S("fill='", Dark(Tone("river"), 0.3), "'"));
            else
                all = Fill("M19 26 C20 10 40 3 58 7 C74 10 80 20 74 27 C60 20 36 20 26 30 C21 31 19 29 19 26 Z",
                           Tone("clay")) +
                      Line("M52 6 Q53 2 56 2", Dark(Tone("clay"), 0.3), 2.6);
            break;
        case 5:
            if (male)
                all = Fill("M29 26 C30 10 36 6 48 9 C60 6 66 10 67 26 Q48 31 29 26 Z", Tone("#5b4632")) +
                      Fill("M29 21 Q48 26 67 21 L67.5 26 Q48 31 28.5 26 Z", Tone("ink")) +
                      Fill("M14 28 Q48 20 82 28 Q74 35 48 33 Q22 35 14 28 Z", Tone("#6d553d"));
            else {
                // Five petals a fifth of a turn apart, 1.2566 being 2 pi / 5, on a circle of
                // radius 6 around (27, 25). The first stands at (33, 25). Neighbours are about 7
                // apart with radius 4.6, so they overlap, and the yellow disc closes the middle.
                for (int i = 0; i < 5; ++i)
                    all += Circle(27 + 6 * std::cos(i * 1.2566), 25 + 6 * std::sin(i * 1.2566), 4.6, "fill='#f29ab0'");
                all += Circle(27, 25, 3.6, "fill='#f0b429'");
            }
            break;
        case 6:
            if (male)
                all = Fill("M24.5 33 Q48 21 71.5 33 L71 39 Q48 27 25 39 Z", Tone("shell")) +
                      Circle(48, 29.8, 3.2, S("fill='", Tone("clay"), "'")) +
                      Fill("M71 34 L81 30 L78 36 L83 41 L71 39 Z", Tone("shell"));
            else
                for (double x : {25.0, 71.0})
                    all += Circle(x, 56, 1.7, "fill='#f0b429'") +
                           Circle(x, 61, 3, "fill='#fdfbf5' stroke='#b0a48c' stroke-width='0.8'");
            break;
        case 7: headphones(male ? Tone("ember") : Tone("plum")); break;
        default:
            if (male)
                all = Circle(kRight, kEye, 7.5,
                             S("fill='rgba(255,255,255,0.25)' stroke='", Tone("gold"), "' stroke-width='2.2'")) +
                      Line("M62 53 Q66 64 62 78", Tone("gold"), 1.2);
            else
                all = Fill("M48 12 L30 3 Q26 12 30 20 Z M48 12 L66 3 Q70 12 66 20 Z", Tone("ember")) +
                      Circle(48, 12, 4.6, S("fill='", Dark(Tone("ember"), 0.25), "'"));
    }
    svg.Add(Inside(svg, all));
}

// Styles count from 1 here and index tables of twelve, so 1 to 12 is the range; 12 is the last
// case of the switch.
void Clothes(Svg& svg, bool male, int style) {
    static const char* const kMale[] = {"river",   "moss",    "#e9e2d2", "#26313b", "clay",    "ochre",
                                        "#e9e2d2", "#5b4632", "slate",   "plum",    "#7d94a3", "ember"};
    static const char* const kFemale[] = {"clay",    "plum", "#f3eadc", "#33424e", "#e79bb0", "river",
                                          "#f3eadc", "moss", "#d99a3a", "#7fb0a8", "#8c6bb0", "ember"};
    // Tone takes both names and hex values, so the tables may mix them. Seams, collars and folds
    // use the darker and lighter tones made from the chosen colour and need no tables of their
    // own.
    const Color color = Tone((male ? kMale : kFemale)[style - 1]), dark = Dark(color, 0.24), light = Light(color, 0.3);
    // The neckline dips from y = 77.5 at x = 35 and 61 to about 82.8 in the middle and leaves the
    // neck bare. Collars in the cases below start near these two points, so a change here must be
    // carried over to them.
    const std::string body = "M5 96 C6 84 20 80.5 35 77.5 Q48 88 61 77.5 C76 80.5 90 84 91 96 Z";
    std::string all = Fill(body, color);
    switch (style) {
        case 1: all += Line("M35 78 Q48 88.5 61 78", dark, 2.4); break;  // round neck
        case 2:
            all += Fill("M31 78.5 Q48 94 65 78.5 L60 75.5 Q48 86 36 75.5 Z", dark) +
                   Line("M43 87 V95 M53 87 V95", light, 1.6);
            break;  // hood
        case 3:
            all += Fill("M36 76 L48 88 L40 94 L32 79 Z M60 76 L48 88 L56 94 L64 79 Z", Tone("white")) +
                   Fill("M46 87 H50 L52 96 H44 Z", Tone(male ? "clay" : "river"));
            break;  // shirt
        case 4:
            // The lapels come last so that they lie over the edges of the shirt and the tie.
            all += Fill("M38 77 L48 96 L58 77 Q48 86 38 77 Z", Tone("white")) +
                   Fill("M46.4 85 H49.6 L51 96 H45 Z", Tone(male ? "ember" : "plum")) +
                   Fill("M36 76 L29 80 L44 96 H48 Z M60 76 L67 80 L52 96 H48 Z", dark);
            break;  // suit
        case 5:
            all += Fill("M33 77 L40 75 L58 96 H49 Z", Tone("shell")) +
                   Fill("M63 77 L56 75 L42 92 L44 96 L47 96 Z", Mix(color, Tone("shell"), 0.75));
            break;  // crossed collar
        case 6:
            // The upper edge of the collar sags to about y = 73.8 in the middle, which keeps it
            // just clear of the chin at 71.5.
            all +=
                Fill("M36 70.5 Q48 77 60 70.5 L62 79 Q48 88 34 79 Z", light) + Line("M36 74 Q48 81 60 74", color, 1.4);
            break;  // turtleneck
        case 7:
            // The stripes run across the whole tile and are cut to the body's outline, so they
            // need no end points that follow the shoulders. This clip sits inside the one from
            // Inside, and both apply.
            all += "<g clip-path='" + svg.Clip(S("<path d='", body, "'/>")) + "'>" +
                   Line("M0 86 H96 M0 92 H96", Tone(male ? "river" : "clay"), 2.6) + "</g>";
            break;  // stripes
        case 8:
            all += Fill("M35 77 L48 86 L42 91 L31 79 Z M61 77 L48 86 L54 91 L65 79 Z", light) +
                   Circle(48, 91, 1.2, S("fill='", light, "'"));
            break;  // polo
        case 9:
            all += Fill("M37 77 L48 95 L59 77 Q48 86 37 77 Z", Tone("shell")) + Line("M37 77 L48 95 L59 77", light, 2);
            break;  // vest
        case 10:
            // Ten steps of 4 carry the zigzag from x = 28 to 68, evenly about the middle.
            all += Line("M35 78 Q48 88.5 61 78", light, 3) +
                   Line("M28 84 l4 5 l4 -5 l4 5 l4 -5 l4 5 l4 -5 l4 5 l4 -5 l4 5 l4 -5", light, 1.6);
            break;  // knitted
        case 11:
            all += Line("M48 85 V96", dark, 2) + Fill("M35 77 Q48 88 61 77 L63 81 Q48 92 33 81 Z", dark);
            break;  // jacket
        default:
            all += Line("M35 78 Q48 88.5 61 78", dark, 2.4) + Stone(svg, 70, 89, 4.5, true) +
                   Stone(svg, 77, 89, 4.5, false);
            break;  // club shirt
    }
    svg.Add(Inside(svg, all));
}

void Face(Svg& svg, const Words& words) {
    // The word "male" may stand anywhere; anything else means female. The part, though, must be
    // the second word and its number the third.
    const bool male = words.Has("male");
    const std::string part = words.At(1);
    const int style = words.Count(2);
    // A part that matches none of these names is drawn as clothes. Hair hands back its markup
    // instead of adding it, so its clip is put on here.
    if (part == "skin")
        Skin(svg, male, style);
    else if (part == "hair")
        svg.Add(Inside(svg, Hair(male, style)));
    else if (part == "eye")
        Eyes(svg, male, style);
    else if (part == "mouth")
        Mouth(svg, male, style);
    else if (part == "old")
        Old(svg, style);
    else if (part == "mark")
        Mark(svg, male, style);
    else if (part == "acc")
        Accessory(svg, male, style);
    else
        Clothes(svg, male, style);
}

// avatarground sky|river|kaya|cell
void Ground(Svg& svg, const Words& words) {
    const std::string kind = words.At(0);
    // A cell is finished here: it has neither the table nor the pale rim of the other grounds.
    if (kind == "cell") {
        Raised(svg, 2, 2, svg.w - 4, svg.h - 4, Tone("#8fb0ba"));
        return;
    }
    // Only kaya and river are compared, so sky and any unknown word share the last colour.
    const Color color = kind == "kaya" ? Tone("#e3bd82") : kind == "river" ? Tone("#7ba6b6") : Tone("#a9c6c6");
    svg.Add(Rect(0, 0, svg.w, svg.h, 12, S("fill='", svg.Down(Light(color, 0.22), Dark(color, 0.08)), "'")));
    // An animal ends a little above the lower edge: it sits at a table.
    const double table = svg.h * 0.945;
    // Both strips are placed by the picture's own height: at 96 the table starts at about y =
    // 90.2. The lower one is far taller than the space left, and the clip trims it to the rounded
    // corners. The light strip follows as the table's edge.
    svg.Add("<g clip-path='", svg.Clip(Rect(0, 0, svg.w, svg.h, 12, "")), "'>",
            Rect(0, table - 0.5, svg.w, svg.h, 0, S("fill='", Tone("umber"), "'")),
            Rect(0, table - 0.5, svg.w, 1.8, 0, S("fill='", Tone("kaya"), "'")), "</g>");
    svg.Add(Rect(1, 1, svg.w - 2, svg.h - 2, 11, "fill='none' stroke='#fff' stroke-opacity='0.45' stroke-width='2'"));
}

// Head and shoulders are two outlines in one path that do not overlap, so the see-through fill is
// even throughout.
void Nobody(Svg& svg, const Words&) {
    svg.Add(Inside(svg, Fill("M48 16 C60 16 67 26 66 40 C65 52 58 62 48 62 C38 62 31 52 30 40 C29 26 36 16 48 16 Z M8 "
                             "96 C10 78 28 70 48 70 C68 70 86 78 88 96 Z",
                             Tone("stone"), "fill-opacity='0.85'")));
}

}  // namespace

// The functions above are local to this source, and this table is how the rest of the program
// reaches them. The names must differ from those AddControls enters, since a later entry under the
// same name would take its place.
void AddFaces(Drawings& all) {
    all["face"] = Face;
    all["avatarground"] = Ground;
    all["nobody"] = Nobody;
}
