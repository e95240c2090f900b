// Twelve animals a player can be. 120 x 120; the head stands around (60, 56), the shoulders end below the picture.
#include "Pictures.h"

#include <cmath>

namespace {

// Builds twelve animal portraits as SVG text and registers them under one name, picked by number.
// An animal joins its pieces with plus, and a later piece is painted over the earlier ones, so the
// order in a return statement is the depth of the picture: shoulders first, then head, shading,
// face and clothing. The small helpers work around the middle line x = 60 and mostly mirror one
// half to get the other. The Svg object is passed along because the gradients come from it.
const Color kDark{48, 36, 32};

// The turn is in degrees around the oval's own centre, so x and y hold for every angle. Half a
// turn changes nothing on an ellipse: 200 looks like 20.
std::string Oval(double x, double y, double rx, double ry, Color color, double turn = 0, const std::string& more = "") {
    return S("<ellipse cx='", x, "' cy='", y, "' rx='", rx, "' ry='", ry, "' fill='", color, "' transform='rotate(",
             turn, " ", x, " ", y, ")' ", more, "/>");
}
// Maps x to 120 - x: an ear at 31 gets its twin at 89, and a tilt of 28 degrees becomes -28. The
// half is written out twice, so it should not carry an id of its own.
std::string Both(const std::string& half) {
    return half + "<g transform='translate(120 0) scale(-1 1)'>" + half + "</g>";
}
// Pupils are mirrored but glints are not: both sit 0.3 r to the right of their pupil, so the light
// comes from one side. With dx 18 and r 4.6 the pupils lie at x 42 and 78, the glints at 43.38 and
// 79.38.
std::string Eyes(double dx, double y, double r) {
    return Both(Circle(60 - dx, y, r, S("fill='", kDark, "'"))) +
           Circle(60 - dx + r * 0.3, y - r * 0.35, r * 0.34, "fill='#fff'") +
           Circle(60 + dx + r * 0.3, y - r * 0.35, r * 0.34, "fill='#fff'");
}
// The colour is mostly transparent and lets the fur show through, so cheeks have to come after the
// head.
std::string Cheeks(double dx, double y, double r = 5) {
    return Both(Circle(60 - dx, y, r, "fill='#f2796b' fill-opacity='0.32'"));
}
// Nose with the line below it that parts into a smile.
std::string Muzzle(double y, double width, Color nose = kDark) {
    // The width is half the nose: y 61 and width 6.5 give a nose from x 53.5 to 66.5 that ends at
    // y 68.15. The mouth starts at y + width, slightly inside the nose, so no gap shows. The smile
    // reaches 8 to both sides however wide the nose is.
    return Fill(S("M", 60 - width, " ", y, " Q60 ", y - width * 0.5, " ", 60 + width, " ", y, " Q", 60 + width * 0.6,
                  " ", y + width, " 60 ", y + width * 1.1, " Q", 60 - width * 0.6, " ", y + width, " ", 60 - width, " ",
                  y, " Z"),
                nose) +
           Line(S("M60 ", y + width, " V", y + width + 3.5, " M", 60 - 8, " ", y + width + 3, " Q", 60 - 5, " ",
                  y + width + 8.5, " 60 ", y + width + 3.5, " Q", 60 + 5, " ", y + width + 8.5, " ", 60 + 8, " ",
                  y + width + 3),
                kDark, 2.2);
}
std::string Shoulders(Color color) { return Fill("M18 119 C20 99 36 91 60 91 C84 91 100 99 102 119 Z", color); }
std::string Shade(Svg& svg, const std::string& shape) {  // a soft shadow on the lower half of a head
    // Both ends of the gradient are the same brown and differ in opacity, 0 and 0.16. Pass the
    // head's own path, or the shadow spills over its outline.
    return S("<path d='", shape, "' fill='", svg.Down({60, 30, 10}, {60, 30, 10}, 0, 0.16), "'/>");
}

std::string Bear(Svg& svg) {
    const Color fur = Tone("#a9713f"), light = Tone("#e9c898");
    const std::string head = "M60 18 C84 18 99 34 99 56 C99 79 82 92 60 92 C38 92 21 79 21 56 C21 34 36 18 60 18 Z";
    // The ears go in before the head, which hides their inner part.
    return Shoulders(fur) +
           Both(Circle(31, 27, 13.5, S("fill='", fur, "'")) + Circle(31, 27, 7.5, S("fill='", light, "'"))) +
           Fill(head, fur) + Shade(svg, head) + Oval(60, 68, 20, 16, light) + Eyes(18, 51, 4.6) + Muzzle(61, 6.5) +
           Cheeks(29, 65) + Fill("M27 93 Q60 107 93 93 L96 103 Q60 118 24 103 Z", Tone("clay")) +
           Fill("M74 103 L86 100 L89 119 H76 Z", Dark(Tone("clay"), 0.15));
}

std::string Panda(Svg& svg) {
    const Color white = Tone("#fbf8f0"), black = Tone("#2a2b30");
    const std::string head = "M60 18 C85 18 100 35 100 57 C100 80 82 92 60 92 C38 92 20 80 20 57 C20 35 35 18 60 18 Z";
    // An eye has three layers: the dark patch, a white disc of radius 4.8 and the pupil of 3.3.
    // Without the disc the pupil would be lost in the patch.
    return Shoulders(black) + Both(Circle(30, 26, 13.5, S("fill='", black, "'"))) + Fill(head, white) +
           Shade(svg, head) + Both(Oval(41, 53, 9.5, 12.5, black, 28)) + Both(Circle(42.5, 52, 4.8, "fill='#fff'")) +
           Eyes(17, 52.5, 3.3) + Muzzle(64, 5.8) + Cheeks(30, 70) + Line("M74 116 Q88 98 82 82", Tone("#4f7d3a"), 4) +
           Oval(90, 86, 10, 4.2, Tone("#6fa34e"), -28) + Oval(77, 96, 9, 3.8, Tone("#8dbb62"), 200);
}

std::string Cat(Svg& svg) {
    const Color fur = Tone("#f0a24a"), stripe = Tone("#c9732a"), white = Tone("#fff4e2");
    const std::string head = "M60 24 C84 24 99 39 99 60 C99 81 82 92 60 92 C38 92 21 81 21 60 C21 39 36 24 60 24 Z";
    // Slit pupils replace Eyes here, so the cat places its own glints; these are mirrored, at x 44
    // and 76. The white pads must precede Muzzle, or they would cover the smile.
    return Shoulders(fur) +
           Both(Fill("M23 52 L20 13 Q21 9 25 11 L52 27 Z", fur) + Fill("M27 40 L25 20 L41 30 Z", Tone("#f7c3a2"))) +
           Fill(head, fur) +
           Line("M60 26 V38 M50 27 L52 37 M70 27 L68 37 M22 60 L32 62 M23 70 L32 69 M98 60 L88 62 M97 70 L88 69",
                stripe, 4) +
           Shade(svg, head) + Both(Oval(53, 72, 10.5, 9, white)) +
           Both(Oval(42, 55, 7, 7.6, Tone("#d7e37a")) + Oval(42, 55, 2.8, 6.6, kDark)) +
           Both(Circle(44, 52, 1.6, "fill='#fff'")) + Muzzle(65, 4.6, Tone("#c4534e")) +
           Both(Line("M39 71 L22 67 M39 75 L22 77", Tone("white"), 1.4)) +
           Line("M32 95 Q60 107 88 95", Tone("clay"), 6) +
           Circle(60, 105, 6.5, S("fill='", Tone("gold"), "' stroke='", Tone("umber"), "' stroke-width='1.5'")) +
           Line("M56 106 H64", Tone("umber"), 1.8);
}

std::string Dog(Svg& svg) {
    const Color fur = Tone("#f3e3c7"), brown = Tone("#8a5a35");
    const std::string head = "M60 18 C82 18 95 33 95 55 C95 78 81 92 60 92 C39 92 25 78 25 55 C25 33 38 18 60 18 Z";
    // The patch comes before Shade and darkens with the rest of the face. The ears follow after it
    // and hang over the head.
    return Shoulders(fur) + Fill(head, fur) +
           Fill("M60 19 C83 18 97 34 95 56 C93 66 80 69 72 62 C62 54 62 36 60 19 Z", Mix(brown, fur, 0.25)) +
           Shade(svg, head) + Both(Fill("M38 22 C24 18 13 28 12 46 C11 62 17 74 25 74 C33 72 32 56 33 44 Z", brown)) +
           Eyes(17, 52, 4.8) + Oval(60, 70, 17, 13, Tone("#fffaf0")) + Muzzle(62, 7) +
           Fill("M54 78 Q60 80 66 78 V83 Q66 90 60 90 Q54 90 54 83 Z", Tone("#ef7d86")) +
           Fill("M24 97 Q60 106 96 97 L60 119 Z", Tone("river")) + Circle(48, 107, 2.2, "fill='#fff'") +
           Circle(60, 111, 2.2, "fill='#fff'") + Circle(72, 107, 2.2, "fill='#fff'");
}

std::string Rabbit(Svg& svg) {
    const Color fur = Tone("#f7f2ee"), pink = Tone("#f4b6b8");
    const std::string head = "M60 34 C82 34 95 46 95 64 C95 83 80 93 60 93 C40 93 25 83 25 64 C25 46 38 34 60 34 Z";
    // An ear reaches down to about y 49 while the head starts at 34, so the head must be painted
    // later to hide the roots.
    return Shoulders(fur) + Both(Oval(43, 25, 10, 24, fur, -9) + Oval(43, 27, 4.8, 17, pink, -9)) + Fill(head, fur) +
           Shade(svg, head) + Eyes(18, 60, 5) + Cheeks(27, 71, 6) + Muzzle(67, 4.4, Tone("#e0757c")) +
           Rect(56.2, 79.5, 7.6, 7, 1.5, "fill='#fff' stroke='#cbbfb4' stroke-width='1'") +
           Line("M60 80 V86", Tone("#cbbfb4"), 1) + Both(Fill("M60 101 L40 92 Q35 102 40 112 Z", Tone("plum"))) +
           Circle(60, 101.5, 5.5, S("fill='", Dark(Tone("plum"), 0.25), "'"));
}

std::string Fox(Svg& svg) {
    const Color fur = Tone("#e2702c"), white = Tone("#fff3e2");
    const std::string head = "M60 26 C80 26 96 38 101 58 C98 74 78 93 60 94 C42 93 22 74 19 58 C24 38 40 26 60 26 Z";
    // The white mask repeats the lower edge of the head path, from 101 58 through 60 94 to 19 58,
    // so a change to one belongs in both. The lenses at x 41 and 79 match the pupils, which Eyes
    // puts at 60 - 19 and 60 + 19.
    return Shoulders(fur) +
           Both(Fill("M21 56 L19 12 Q20 8 24 11 L54 30 Z", fur) + Fill("M21.5 32 L19 12 Q20 8 24 11 L36 19 Z", kDark)) +
           Fill(head, fur) +
           Fill("M19 58 C34 56 48 64 60 82 C72 64 86 56 101 58 C98 74 78 93 60 94 C42 93 22 74 19 58 Z", white) +
           Shade(svg, head) + Eyes(19, 56, 4.4) + Muzzle(77, 5.6) +
           "<g fill='rgba(255,255,255,0.18)' stroke='#2b2b2b' stroke-width='2.2'>" + Circle(41, 56, 11, "") +
           Circle(79, 56, 11, "") + "</g>" + Line("M52 54 Q60 50 68 54", Tone("#2b2b2b"), 2.2) +
           Fill("M44 97 L60 119 L76 97 Q60 106 44 97 Z", white);
}

std::string Mouse(Svg& svg) {
    const Color fur = Tone("#a7adb8"), pink = Tone("#f2b9b4");
    const std::string head = "M60 32 C81 32 94 46 94 63 C94 81 78 93 60 93 C42 93 26 81 26 63 C26 46 39 32 60 32 Z";
    // The stone comes after the paws and overlaps them, which makes it look held.
    return Shoulders(fur) +
           Both(Circle(28, 32, 20, S("fill='", fur, "'")) + Circle(28, 32, 13.5, S("fill='", pink, "'"))) +
           Fill(head, fur) + Shade(svg, head) + Oval(60, 78, 15, 11, Tone("#e9ebef")) + Eyes(17, 60, 5.4) +
           Circle(60, 70, 5, S("fill='", Tone("#e0757c"), "'")) +
           Line("M60 75 V78 M54 79 Q57 83 60 79 Q63 83 66 79", kDark, 2) +
           Both(Line("M45 75 L27 72 M45 79 L28 82", Tone("#6d7480"), 1.4)) +
           Both(Circle(48, 104, 5.5, S("fill='", pink, "'"))) + Stone(svg, 60, 105, 11, true);
}

std::string Pig(Svg& svg) {
    const Color skin = Tone("#f6b3ad"), deep = Tone("#e68b88");
    const std::string head = "M60 23 C84 23 99 38 99 59 C99 81 82 92 60 92 C38 92 21 81 21 59 C21 38 36 23 60 23 Z";
    // The hat is painted last, from brim to crown to band, and covers the top of the head.
    return Shoulders(skin) + Both(Fill("M27 46 L19 23 Q19 17 25 18 L50 29 Z", deep)) + Fill(head, skin) +
           Shade(svg, head) + Eyes(20, 53, 4.4) + Cheeks(29, 66, 6) + Oval(60, 67, 15.5, 11, deep) +
           Both(Oval(54, 67, 2.7, 4.2, Tone("#a5504f"))) + Line("M53 82 Q60 87 67 82", Tone("#a5504f"), 2.3) +
           Fill("M16 31 Q60 16 104 31 Q84 39 60 36 Q36 39 16 31 Z", Tone("#e0b767")) +
           Fill("M38 28 C40 8 80 8 82 28 Q60 33 38 28 Z", Tone("#edc97c")) +
           Line("M38.5 25 Q60 31 81.5 25", Tone("clay"), 4.5);
}

std::string Tiger(Svg& svg) {
    const Color fur = Tone("#f2a032"), white = Tone("#fff6e6"), black = Tone("#33261f");
    const std::string head = "M60 20 C85 20 100 36 100 57 C100 80 82 92 60 92 C38 92 20 80 20 57 C20 36 35 20 60 20 Z";
    // The white cheeks come before Shade and darken with the fur; the stripes come after it and
    // keep their full black.
    return Shoulders(fur) +
           Both(Circle(30, 28, 13, S("fill='", fur, "'")) + Circle(30, 28, 7, S("fill='", white, "'"))) +
           Fill(head, fur) + Both(Fill("M20 60 C30 58 40 70 42 86 C30 80 21 72 20 60 Z", white)) + Shade(svg, head) +
           Both(Fill("M20.5 50 L34 54 L21 57 Z M23 67 L35 66 L26 73 Z", black)) +
           Line("M60 38 V46 M51 39 L53 45 M69 39 L67 45", black, 4.2) + Both(Oval(42, 53, 7, 4.6, white)) +
           Eyes(18, 54, 4.4) + Both(Oval(53, 71, 10.5, 9, white)) + Muzzle(63, 6, Tone("#b7564c")) +
           Fill("M21 42 Q60 20 99 42 L98 31 Q60 11 22 31 Z", Tone("shell")) +
           Circle(60, 27, 5.5, S("fill='", Tone("clay"), "'")) +
           Fill("M97 34 L112 26 L108 36 L115 45 L97 42 Z", Tone("shell"));
}

std::string Koala(Svg& svg) {
    const Color fur = Tone("#98a2ac"), light = Tone("#dfe4e8");
    const std::string head = "M60 24 C82 24 95 39 95 59 C95 81 80 92 60 92 C40 92 25 81 25 59 C25 39 38 24 60 24 Z";
    // The nose is 19 wide with a corner radius of 9.5, half of that, so its ends become half
    // circles.
    return Shoulders(fur) +
           Both(Circle(24, 41, 18.5, S("fill='", fur, "'")) + Circle(23, 43, 12, S("fill='", light, "'")) +
                Fill("M8 46 L14 51 L12 57 L19 57 L22 63 L28 58 L14 44 Z", fur, "fill-opacity='0.6'")) +
           Fill(head, fur) + Shade(svg, head) + Oval(60, 84, 14, 7, light) + Eyes(19, 56, 4.4) +
           Rect(50.5, 52, 19, 26, 9.5, S("fill='", kDark, "'")) + Oval(56, 58, 2.6, 4.4, Tone("#7f7772"), 12) +
           Line("M53 83 Q60 88 67 83", kDark, 2.2) + Cheeks(26, 70) + Line("M60 25 Q61 15 70 9", Tone("#4f7d3a"), 2.6) +
           Oval(78, 12, 11, 4.6, Tone("#6fa34e"), 18) + Oval(53, 13, 9.5, 4.2, Tone("#8dbb62"), 30);
}

std::string Frog(Svg& svg) {
    const Color skin = Tone("#6fae4a"), light = Tone("#d9e8a8");
    const std::string head = "M60 32 C88 32 104 46 104 63 C104 82 84 92 60 92 C36 92 16 82 16 63 C16 46 32 32 60 32 Z";
    // The bulges go below the head and the whites above it. Bulge, white and pupil have to share a
    // centre: 37 for the first two, 60 - 23 = 37 for the pupil.
    return Shoulders(skin) + Both(Circle(37, 31, 16.5, S("fill='", skin, "'"))) + Fill(head, skin) +
           Fill("M19 70 Q60 92 101 70 C97 84 80 92 60 92 C40 92 23 84 19 70 Z", light) + Shade(svg, head) +
           Both(Circle(37, 30, 11, "fill='#fffdf2'")) + Eyes(23, 31, 5.8) +
           Line("M25 66 Q60 86 95 66", Dark(skin, 0.5), 3) +
           Both(Circle(55.5, 55, 1.6, S("fill='", Dark(skin, 0.45), "'"))) + Cheeks(37, 62, 5.5) +
           Stone(svg, 86, 103, 11, true);
}

std::string Chick(Svg& svg) {
    const Color down = Tone("#fbd34d");
    const std::string head = "M60 24 C84 24 97 40 97 60 C97 81 81 93 60 93 C39 93 23 81 23 60 C23 40 36 24 60 24 Z";
    // The shell goes over the crown last. Its lowest teeth end at y 46 and the eyes begin at 56 -
    // 5 = 51, so the two stay apart.
    return Shoulders(down) + Fill(head, down) + Shade(svg, head) + Eyes(17, 56, 5) + Cheeks(28, 68, 6.5) +
           Fill("M49 66 Q60 57 71 66 Q60 70 49 66 Z", Tone("#f08a24")) +
           Fill("M50.5 67.5 Q60 71 69.5 67.5 Q65 78 60 78 Q55 78 50.5 67.5 Z", Tone("#d96e14")) +
           // The shell it came out of is a white stone.
           Fill("M25 45 C26 20 42 8 60 8 C78 8 94 20 95 45 L86 36 L77 46 L68 35 L60 45 L51 35 L42 46 L34 36 Z",
                svg.Down(Tone("#fffdf8"), Tone("#ddd2bf")),
                "stroke='#b7a98f' stroke-width='1.4' stroke-linejoin='round'");
}

}  // namespace

void AddAnimals(Drawings& all) {
    all["animal"] = [](Svg& svg, const Words& words) {
        // The number is the place in this table counted from 1: 1 is the bear, 6 the fox, 12 the
        // chick. Moving an entry changes the picture behind the existing numbers, so a new one
        // belongs at the end.
        static std::string (*const kAnimals[])(Svg&) = {Bear,  Panda, Cat,   Dog,   Rabbit, Fox,
                                                        Mouse, Pig,   Tiger, Koala, Frog,   Chick};
        svg.Add(kAnimals[words.Count(0, 1) - 1](svg));
    };
}
