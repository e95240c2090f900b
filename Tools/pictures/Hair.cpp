// Hair: a man's and a woman's thirteen cuts, white, around the head that Faces.cpp draws.
#include "Pictures.h"

#include <cmath>

namespace {

// Builds a haircut as SVG markup from white shapes with thin grey strands on top, symmetric
// helpers being mirrored at x = 48 in a space 96 wide. Hair picks the cut by sex and number and
// collects the pieces in one string. Order matters, as later pieces cover earlier ones: side
// locks, tails and buns usually come first, the cap over their upper ends next, and strands and
// ties last. White on white shows no border, so the grey lines are what sets the parts apart.
const Color kHair{255, 255, 255}, kStrand{196, 196, 196};

// The top of the head from the left temple to the right one; what follows is the hair's lower edge back to the left.
std::string Cap(const std::string& edge, const char* outer = "M23 50 C19 26 31 10 48 10 C65 10 77 26 73 50") {
    // The edge continues the open outline at 73 50, so it has to begin with a drawing command such
    // as L, not with M, and run from right to left. Z then closes the shape at the starting point
    // on the left.
    return S(outer, " ", edge, " Z");
}

std::string Lock(bool left, double bottom, double out) {  // hair beside the face, down to `bottom`
    // A larger `out` pushes the outer side away from the face: with 3 its control points lie at x
    // 20 and 19, with 5 at 18 and 17. The inner side always returns to 29 40.
    const std::string path = S("M23 40 C", 23 - out, " 56 ", 22 - out, " ", bottom - 12, " ", 25 - out / 2, " ", bottom,
                               " C31 ", bottom + 2, " 35 ", bottom, " 36 ", bottom - 6, " C30 64 28 54 29 40 Z");
    // Flipping and then shifting by 96 turns x into 96 - x, so the left lock's edge at 23 lands on
    // 73.
    return left ? Fill(path, kHair) : S("<g transform='translate(96 0) scale(-1 1)'>", Fill(path, kHair), "</g>");
}

std::string Both(const std::string& half) {
    // The half must be drawn where it belongs on one side, as the copy is mirrored at x = 48 and
    // not moved.
    return half + "<g transform='translate(96 0) scale(-1 1)'>" + half + "</g>";
}

std::string Curls(double from, double to, double reach, double size) {
    std::string all;
    // Angles are in degrees around 48, 40, and with y pointing down 180 is left, 270 the top and
    // 360 right. The end counts only if a step of 20 hits it: 185 to 360 stops at 345 and gives
    // nine curls.
    for (double angle = from; angle <= to; angle += 20)
        all += Circle(48 + reach * std::cos(angle * M_PI / 180), 40 + reach * std::sin(angle * M_PI / 180), size,
                      S("fill='", kHair, "'"));
    return all;
}

}  // namespace

std::string Hair(bool male, int style) {
    // These are lower edges shared by several cuts. The fringe hangs over the forehead, to y 34.5
    // in the middle, while the parted one rises to its highest point at 59 26, right of the
    // centre.
    const std::string fringe = Cap("L68 46 C69 40 68 36 66 32 Q48 37 30 32 C28 36 27 40 28 46"),
                      parted = Cap("L69 46 C69 38 65 31 59 26 C50 34 38 36 29 36 C28 39 27 42 28 46");
    // The high edge arches up to y 25 and leaves the forehead bare; the middle one comes to a
    // point at 48 21, the parting.
    const std::string high = Cap("L69 44 C67 32 59 25 48 25 C37 25 29 32 27 44"),
                      middle = Cap("L69 48 C69 38 60 33 48 21 C36 33 27 38 27 48");
    std::string all;
    // Both lambdas append to `all`, so a case that assigns to it has to do so before calling them.
    const auto hair = [&](const std::string& path) { all += Fill(path, kHair); };
    const auto strands = [&](const char* path) { all += Line(path, kStrand, 1.5); };
    // The switch is a single statement, so the else further down belongs to this if. In both
    // switches the thirteenth cut is the default, which also takes numbers out of range.
    if (male) switch (style) {
            case 0:
                hair(Cap("L69 48 C69 40 67 34 63 30 C52 33 42 33 33 29 C29 34 27 40 27 48"));
                strands("M40 15 Q36 21 37 27 M50 14 Q48 20 49 28 M59 16 Q59 21 57 27");
                break;
            case 1:
                hair(parted);
                strands("M60 25 Q50 17 38 18 M56 29 Q45 24 33 27");
                break;
            case 2:
                hair(fringe);
                strands("M38 16 V31 M48 14 V33 M58 16 V31");
                break;
            case 3:
                // The spikes need a jagged upper side as well, so this is a complete outline that
                // does without Cap.
                hair(
                    "M23 48 L20 32 L27 33 L24 18 L33 22 L35 7 L43 15 L50 3 L55 14 L65 7 L64 20 L74 18 L70 32 L77 33 "
                    "L73 48 L69 46 L68 34 L60 37 L58 30 L49 36 L45 30 L36 36 L34 31 L28 36 L27 46 Z");
                break;
            case 4:
                // Cropped hair: a lower crown, its top at y 14 instead of 10, and a translucent
                // group that lets what lies beneath shine through.
                all = S("<g opacity='0.72'>",
                        Fill(Cap("L70 42 C69 34 65 29 60 27 C52 29 44 29 36 27 C31 29 27 34 26 42",
                                 "M25 44 C23 26 33 14 48 14 C63 14 73 26 71 44"),
                             kHair),
                        "</g>");
                break;
            case 5:
                // Three arcs with shrinking reach fill the crown from the rim inwards.
                all = Curls(185, 360, 25, 8.5) + Curls(200, 345, 17, 9) + Curls(235, 305, 9, 8);
                strands("M32 22 a4 4 0 1 1 5 3 M46 15 a4 4 0 1 1 5 3 M60 20 a4 4 0 1 1 5 3");
                break;
            case 6:
                hair(high);
                strands("M35 27 Q37 17 44 13 M48 25 V12 M61 27 Q59 17 52 13");
                break;
            case 7:
                // There is no cap here, just a patch on each side and two strands combed across
                // the bare top.
                all = Both(Fill("M24 52 C20 44 21 34 27 29 C29 36 28 44 29 50 Z", kHair));
                strands("M37 23 Q46 17 58 20 M36 27 Q47 21 61 25");
                break;
            case 8:
                // The locks begin at y 40, and the cap, which reaches down to 50 at the sides,
                // covers the joints.
                all = Lock(true, 76, 3) + Lock(false, 76, 3);
                hair(middle);
                strands("M46 22 Q32 26 26 44 M50 22 Q64 26 70 44");
                break;
            case 9:
                all = S("<ellipse cx='48' cy='7.5' rx='7.5' ry='6' fill='", kHair, "'/>");
                hair(high);
                // The band goes over the cap, since beneath it the white would hide it.
                all += Line("M42 12.5 H54", kStrand, 2.5);
                strands("M35 27 Q38 18 45 14 M61 27 Q58 18 51 14");
                break;
            case 10:
                hair(Cap("L69 50 C70 42 66 33 50 20 C47 31 38 36 27 50"));
                strands("M50 20 Q62 24 68 40 M48 22 Q42 32 31 40");
                break;
            case 11:
                hair("M41 32 C38 20 38 10 44 3 Q48 8 52 2 C58 10 58 20 55 32 Q48 35 41 32 Z");
                strands("M45 10 Q44 20 46 30 M51 10 Q52 20 50 30");
                all += S("<g opacity='0.35'>",
                         Fill(Cap("L70 42 C69 34 65 29 60 27 C52 29 44 29 36 27 C31 29 27 34 26 42",
                                  "M25 44 C23 26 33 14 48 14 C63 14 73 26 71 44"),
                              kHair),
                         "</g>");
                break;
            // From 150 to 390 the outer ring passes the horizontal by 30 degrees on both sides, so
            // its lowest curls sit at y 40 + 31 * 0.5 = 55.5, beside the face.
            default: all = Curls(150, 390, 31, 10) + Curls(180, 360, 21, 12) + Curls(220, 320, 11, 10); break;
        }
    else
        switch (style) {
            case 0:
                all = Lock(true, 66, 3) + Lock(false, 66, 3);
                hair(fringe);
                strands("M38 17 V32 M48 15 V34 M58 17 V32");
                break;
            case 1:
                all = Lock(true, 88, 4) + Lock(false, 88, 4);
                hair(middle);
                strands("M46 22 Q32 27 26 46 V80 M50 22 Q64 27 70 46 V80");
                break;
            case 2:
                // The tail comes before the cap, which hides its root; the tie is drawn after
                // both.
                hair("M70 24 C84 22 90 36 86 52 C84 62 78 66 76 72 C72 62 76 54 74 44 Z");
                hair(parted);
                all += Line("M71 26 Q76 28 78 33", kStrand, 3);
                strands("M60 25 Q50 17 38 18 M80 36 Q82 48 78 58");
                break;
            case 3:
                // The tie is part of the half, so it is mirrored along with the bunch.
                all = Both(Fill("M24 34 C10 34 5 50 9 66 C11 74 16 76 18 80 C23 70 22 60 24 50 Z", kHair) +
                           Line("M23 38 L20 46", kStrand, 3));
                hair(fringe);
                strands("M48 12 V34 M38 17 V32 M58 17 V32");
                break;
            case 4:
                all = Circle(48, 8.5, 9.5, S("fill='", kHair, "'"));
                hair(high);
                strands("M42 9 Q48 3 54 9 M35 27 Q38 19 45 16 M61 27 Q58 19 51 16");
                break;
            case 5:
                hair(Cap("L69 52 C70 42 66 34 58 28 C54 36 40 40 28 38 C27 42 27 47 27 54"));
                strands("M58 27 Q48 18 36 20 M54 32 Q44 29 33 31");
                break;
            case 6:
                all = Curls(90, 450, 30, 9);
                all = Both(Circle(24, 52, 9, S("fill='", kHair, "'")) + Circle(21, 64, 9, S("fill='", kHair, "'")) +
                           Circle(24, 76, 9, S("fill='", kHair, "'"))) +
                      Curls(185, 355, 27, 9);
                hair(fringe);
                break;
            case 7:
                all = Both(Fill("M26 44 C20 54 19 62 23 68 C18 72 19 80 25 84 C30 80 31 73 28 68 C32 62 31 54 30 46 Z",
                                kHair) +
                           Line("M21 67 H30 M22 80 H28", kStrand, 2.2));
                hair(middle);
                strands("M47 21 Q36 30 28 42 M49 21 Q60 30 68 42");
                break;
            case 8:
                all = Lock(true, 68, 5) + Lock(false, 62, 4);
                hair(parted);
                strands("M60 25 Q50 17 38 18 M56 29 Q45 24 33 27");
                break;
            case 9:
                all = Lock(true, 92, 2) + Lock(false, 92, 2);
                // A blunt cut: straight lines form the fringe at y 35 and the sides down to y 62,
                // where the long locks carry on.
                hair(Cap("L70 62 H64 V35 H32 V62 H26"));
                strands("M40 16 V34 M48 14 V34 M56 16 V34 M29 40 V88 M67 40 V88");
                break;
            case 10:
                hair("M50 8 C62 -2 84 4 86 24 C88 42 80 52 82 62 C74 56 74 42 76 32 C72 18 60 14 50 14 Z");
                hair(high);
                all += Line("M53 7 L58 13", kStrand, 3.5);
                strands("M35 27 Q40 17 50 13 M61 27 Q60 18 54 13 M80 22 Q82 36 79 48");
                break;
            case 11:
                hair("M24 34 C12 46 22 52 16 62 C12 72 22 76 20 88 C30 90 36 82 34 74 C30 62 28 50 29 40 Z");
                // This is the outline above mirrored by hand, 24 becoming 72, so a change to one
                // needs the same in the other.
                hair("M72 34 C84 46 74 52 80 62 C84 72 74 76 76 88 C66 90 60 82 62 74 C66 62 68 50 67 40 Z");
                hair(parted);
                strands("M60 25 Q50 17 38 18");
                break;
            default:
                all = Curls(150, 390, 32, 11) + Curls(180, 360, 21, 12) + Curls(220, 320, 11, 10);
                // The hairband follows the curls so that it lies on top of them.
                all += Line("M24 27 Q48 12 72 27", kStrand, 4);
                break;
        }
    return all;
}
