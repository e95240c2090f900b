// The flags a player can show beside the name: 60 x 40, simplified to what is recognised at that size.
#include "Pictures.h"

#include <cmath>

namespace {

// Turns a country code into SVG markup, painted in a space 60 wide and 40 high. Small helpers
// return the text of one motif, such as stripes, a cross or a star, and Flag joins these strings
// in its switch. Later text covers earlier text, so the ground comes first and the emblems follow.
// Shapes may run a little past the edges, because Flag wraps the result in a rounded clip and then
// draws a thin outline over it. AddFlags registers this under "flag", where a number among the
// drawing's words picks the code.
std::string Box(double x, double y, double w, double h, Color color) {
    return Rect(x, y, w, h, 0, S("fill='", color, "'"));
}

// Stripes of equal or given widths, from the top or from the left.
std::string Stripes(bool across, std::initializer_list<const char*> colors, std::initializer_list<double> widths = {}) {
    std::string all;
    double at = 0;
    // Stripes that run across are stacked down the height of 40; upright ones are set side by side
    // along the width of 60.
    const double length = across ? 40 : 60;
    // Widths are shares, not units: {1, 2, 1} sums to 4, so upright stripes come out 15, 30 and 15
    // wide. Without widths the sum stays 0 and is not used.
    double sum = 0;
    for (double width : widths) sum += width;
    auto width = widths.begin();
    for (const char* color : colors) {
        // When widths are given there must be one for each color, since the iterator moves on with
        // each color and is not checked against the end.
        const double size = length * (widths.size() ? *width++ / sum : 1.0 / double(colors.size()));
        // The extra 0.2 lets a stripe reach under the next one, so that no hairline shows at the
        // seam. The position advances by the plain size, and what the last stripe has too much
        // falls to the clip in Flag.
        all += across ? Box(0, at, 60, size + 0.2, Tone(color)) : Box(at, 0, size + 0.2, 40, Tone(color));
        at += size;
    }
    return all;
}

std::string Cross(const char* ground, const char* outer, const char* inner) {
    // Both bars are centred on x 21.5 and y 20, left of the middle. The outer bars are 11 wide and
    // the inner 5, which leaves a rim of 3 on each side. Both outer bars come before the inner
    // ones; otherwise an outer bar would cut through the inner cross. With outer equal to ground
    // the rim vanishes, with outer equal to inner one broad cross remains.
    return Box(0, 0, 60, 40, Tone(ground)) + Box(16, 0, 11, 40, Tone(outer)) + Box(0, 14.5, 60, 11, Tone(outer)) +
           Box(19, 0, 5, 40, Tone(inner)) + Box(0, 17.5, 60, 5, Tone(inner));
}

std::string Disc(double x, double y, double r, Color color) { return Circle(x, y, r, S("fill='", color, "'")); }
std::string OneStar(double x, double y, double r, Color color, double turn = 0) {
    // The star is drawn around the origin and moved afterwards, so that the turn is about its own
    // centre.
    return At(x, y, 1, Star(0, 0, r, S("fill='", color, "'"), 0.39), turn);
}

std::string Crescent(double x, double y, double r, Color color, Color ground) {
    // The second disc hides part of the first, so its color must match what lies beneath. For r =
    // 10 it is shifted by 3 and has radius 8: it leaves 5 at the left and sticks out by 1 at the
    // right, which opens the crescent. Stars near the opening must be added afterwards, or this
    // disc would cover them.
    return Disc(x, y, r, color) + Disc(x + r * 0.3, y, r * 0.8, ground);
}

std::string UnionJack() {  // 60 x 40
    const std::string diagonals = "M0 0 L60 40 M60 0 L0 40";
    // Each cross is stroked twice, broad white and then narrow red, so the white remains as a rim.
    // The diagonals come first because the upright cross has to lie over them; its rim is (13 -
    // 7.5) / 2 = 2.75 on each side.
    return Box(0, 0, 60, 40, Tone("#012169")) +
           S("<path d='", diagonals, "' stroke='#fff' stroke-width='8'/>", "<path d='", diagonals,
             "' stroke='#C8102E' stroke-width='3'/>") +
           "<path d='M30 0 V40 M0 20 H60' stroke='#fff' stroke-width='13'/><path d='M30 0 V40 M0 20 H60' "
           "stroke='#C8102E' stroke-width='7.5'/>";
}

std::string Korea(Svg&) {
    std::string all = Box(0, 0, 60, 40, Tone("white"));
    // The disc is tilted along the diagonal; broken and whole bars stand in the corners.
    all +=
        At(30, 20, 1,
           "<path d='M-10 0 A10 10 0 0 1 10 0 Z' fill='#CD2E3A'/><path d='M-10 0 A10 10 0 0 0 10 0 Z' fill='#0047A0'/>"
           "<circle cx='-5' cy='0' r='5' fill='#CD2E3A'/><circle cx='5' cy='0' r='5' fill='#0047A0'/>",
           33.7);
    // Bit i set means that bar i is broken in two. The patterns read the same in both directions,
    // so it makes no difference from which side the three bars are counted.
    const int broken[4] = {0b000, 0b101, 0b010, 0b111};  // upper left, upper right, lower left, lower right
    for (int corner = 0; corner < 4; ++corner) {
        // Corner 0 gives side -1 and level -1, the upper left, centred at 13.5, 9; corner 3 gives
        // 1 and 1, the lower right, at 46.5, 31.
        const double side = corner % 2 ? 1 : -1, level = corner / 2 ? 1 : -1;
        std::string bars;
        for (int i = 0; i < 3; ++i) {
            // The bars start at -3.6, -0.9 and 1.8, which centres the group on the origin with
            // gaps of 0.9, so it can be turned in place.
            const double y = (i - 1) * 2.7 - 0.9;
            bars += broken[corner] >> i & 1 ? Box(-5, y, 4.5, 1.8, Tone("black")) + Box(0.5, y, 4.5, 1.8, Tone("black"))
                                            : Box(-5, y, 10, 1.8, Tone("black"));
        }
        // The flag's diagonal rises by atan(40 / 60) = 33.7 degrees, the tilt of the disc above.
        // 90 - 33.7 = 56.3 sets the bars square to the diagonal through their corner; the sign
        // differs between the two diagonals.
        all += At(30 + side * 16.5, 20 + level * 11, 1, bars, side * level > 0 ? -56.3 : 56.3);
    }
    return all;
}

std::string Globe() {  // for a nation that has no flag here
    return Box(0, 0, 60, 40, Tone("#3f83b8")) +
           "<g fill='none' stroke='#fff' stroke-width='1.8'><circle cx='30' cy='20' r='14'/><ellipse cx='30' cy='20' "
           "rx='6' ry='14'/><path d='M16 20 H44 M18.5 12.5 H41.5 M18.5 27.5 H41.5'/></g>";
}

std::string Spikes(double x, double y, double r, int count, Color color) {
    std::string all;
    // Each spike is a thin triangle with its base on the centre, turned by an equal step. 360.0
    // keeps the fraction: 16 spikes stand 22.5 degrees apart. Callers that want a plain middle
    // paint a disc over it afterwards.
    for (int i = 0; i < count; ++i)
        all += At(x, y, 1, S("<path d='M-0.9 0 L0 ", -r, " L0.9 0 Z' fill='", color, "'/>"), i * 360.0 / count);
    return all;
}

}  // namespace

std::string Flag(Svg& svg, int code) {
    const Color white = Tone("white"), yellow = Tone("#FFDE00");
    std::string all;
    // A code without a case, such as 3 or a negative number, ends in the globe.
    switch (code) {
        case 0: all = Korea(svg); break;
        case 1:  // China
            // The small stars share one size but have their own turn, given as the third number of
            // each tuple.
            all = Box(0, 0, 60, 40, Tone("#DE2910")) + OneStar(11, 11, 7, yellow);
            for (const auto& [x, y, turn] :
                 {std::tuple{21.0, 4.5, 23.0}, {25.0, 9.0, 45.0}, {25.0, 15.0, 70.0}, {21.0, 19.5, 20.0}})
                all += OneStar(x, y, 2.6, yellow, turn);
            break;
        case 2: all = Box(0, 0, 60, 40, white) + Disc(30, 20, 11.5, Tone("#BC002D")); break;  // Japan
        case 4:                                                                               // Taiwan
            // The blue disc hides the inner ends of the rays, and the smaller white one on top
            // leaves a blue ring of 4.8 - 4 = 0.8 between sun and rays.
            all = Box(0, 0, 60, 40, Tone("#FE0000")) + Box(0, 0, 30, 20, Tone("#000095")) +
                  Spikes(15, 10, 8, 12, white) + Disc(15, 10, 4.8, Tone("#000095")) + Disc(15, 10, 4, white);
            break;
        case 5:  // Hong Kong
            all = Box(0, 0, 60, 40, Tone("#DE2910"));
            // One petal is drawn pointing up from the centre and repeated in steps of 72 degrees,
            // with its red vein in the same group so that both turn together.
            for (int i = 0; i < 5; ++i)
                all += At(30, 20, 1,
                          "<path d='M0 -1 C-6 -4 -5.5 -12 1 -13 C5 -10 4 -5 0 -1 Z' fill='#fff'/><path d='M0.3 -3 L1 "
                          "-8' stroke='#DE2910' stroke-width='0.8'/>",
                          i * 72);
            break;
        case 6:  // United States
            // Thirteen stripes start and end with red, as 0 and 12 are even. The 0.1 overlap
            // closes the seams.
            for (int i = 0; i < 13; ++i)
                all += Box(0, i * 40.0 / 13, 60, 40.0 / 13 + 0.1, i % 2 ? white : Tone("#B22234"));
            // The blue field is seven stripes high, about 21.5, so its lower edge meets a seam.
            // The stars are thinned out to rows of five and four, the shorter rows shifted by 2.4,
            // half the spacing.
            all += Box(0, 0, 26, 40.0 * 7 / 13, Tone("#3C3B6E"));
            for (int row = 0; row < 5; ++row)
                for (int i = 0; i < (row % 2 ? 4 : 5); ++i)
                    all += OneStar(3.4 + i * 4.8 + (row % 2) * 2.4, 3 + row * 3.9, 1.7, white);
            break;
        case 7:  // Canada
            all = Stripes(false, {"#D80621", "white", "#D80621"}, {1, 2, 1});
            all +=
                "<path d='M30 7 L32.2 11.6 L35 10.4 L34.2 17 L37.2 14.6 L38 17 L42 16.4 L40.6 20.4 L42.4 21.6 L36 26.8 "
                "L36.8 29.4 L31 28.6 L31.2 33 H28.8 L29 28.6 L23.2 29.4 L24 26.8 L17.6 21.6 L19.4 20.4 L18 16.4 L22 17 "
                "L22.8 14.6 L25.8 17 L25 10.4 L27.8 11.6 Z' fill='#D80621'/>";
            break;
        case 8: all = UnionJack(); break;                                       // United Kingdom
        case 9: all = Stripes(false, {"#0055A4", "white", "#EF4135"}); break;   // France
        case 10: all = Stripes(true, {"black", "#DD0000", "#FFCE00"}); break;   // Germany
        case 11: all = Stripes(false, {"#009246", "white", "#CE2B37"}); break;  // Italy
        case 12:                                                                // Spain
            all = Stripes(true, {"#AA151B", "#F1BF00", "#AA151B"}, {1, 2, 1}) +
                  Rect(14, 15, 8, 10, 2, "fill='#AA151B'") + Box(15.5, 13, 5, 2, Tone("#C28A00"));
            break;
        case 13: all = Stripes(true, {"#AE1C28", "white", "#21468B"}); break;   // Netherlands
        case 14: all = Stripes(false, {"black", "#FAE042", "#ED2939"}); break;  // Belgium
        case 15:
            all = Box(0, 0, 60, 40, Tone("#DA291C")) + Box(26, 8, 8, 24, white) + Box(18, 16, 24, 8, white);
            break;                                                             // Switzerland
        case 16: all = Stripes(true, {"#ED2939", "white", "#ED2939"}); break;  // Austria
        case 17:
            // The inner cross of 5 would be too thin here, so bars of 7 with the same centre are
            // laid over it.
            all = Cross("#006AA7", "#006AA7", "#FECC00") + Box(18, 0, 7, 40, Tone("#FECC00")) +
                  Box(0, 16.5, 60, 7, Tone("#FECC00"));
            break;                                                   // Sweden
        case 18: all = Cross("#BA0C2F", "white", "#00205B"); break;  // Norway
        case 19:
            all = Cross("#C8102E", "#C8102E", "white") + Box(18, 0, 6.5, 40, white) + Box(0, 16.7, 60, 6.5, white);
            break;                                                   // Denmark
        case 20: all = Cross("white", "#003580", "#003580"); break;  // Finland
        case 21: all = Stripes(true, {"white", "#DC143C"}); break;   // Poland
        case 22:
            all = Stripes(true, {"white", "#D7141A"}) + "<path d='M0 0 L28 20 L0 40 Z' fill='#11457E'/>";
            break;                                                                // Czechia
        case 23: all = Stripes(true, {"#CD2A3E", "white", "#436F4D"}); break;     // Hungary
        case 24: all = Stripes(false, {"#002B7F", "#FCD116", "#CE1126"}); break;  // Romania
        case 25: all = Stripes(true, {"#0057B7", "#FFD700"}); break;              // Ukraine
        case 26: all = Stripes(true, {"white", "#0039A6", "#D52B1E"}); break;     // Russia
        case 27:
            all = Box(0, 0, 60, 40, Tone("#E30A17")) + Crescent(22, 20, 10, white, Tone("#E30A17")) +
                  OneStar(36, 20, 5, white, -18);
            break;  // Turkey
        case 28:    // Israel
            all = Box(0, 0, 60, 40, white) + Box(0, 5, 60, 6, Tone("#0038B8")) + Box(0, 29, 60, 6, Tone("#0038B8")) +
                  "<path d='M30 13.5 L35.6 23.3 H24.4 Z M30 26.5 L24.4 16.7 H35.6 Z' fill='none' stroke='#0038B8' "
                  "stroke-width='1.4'/>";
            break;
        case 29:  // Portugal
            // Shares of 2 and 3 put the seam at 60 * 2 / 5 = 24, which is also the centre of the
            // disc.
            all = Stripes(false, {"#006600", "#FF0000"}, {2, 3}) + Disc(24, 20, 8, Tone("#FFDE00")) +
                  Rect(20, 15, 8, 10, 3, "fill='#fff' stroke='#FF0000' stroke-width='2'");
            break;
        case 30: all = Stripes(false, {"#169B62", "white", "#FF883E"}); break;  // Ireland
        case 31:                                                                // Brazil
            all = Box(0, 0, 60, 40, Tone("#009C3B")) + "<path d='M30 4 L55 20 L30 36 L5 20 Z' fill='#FFDF00'/>" +
                  Disc(30, 20, 8.5, Tone("#002776")) +
                  "<path d='M21.7 18.4 Q30 15.6 37.9 23.2' fill='none' stroke='#fff' stroke-width='2'/>";
            break;
        case 32:
            all = Stripes(true, {"#74ACDF", "white", "#74ACDF"}) + Spikes(30, 20, 6, 16, Tone("#E0992A")) +
                  Disc(30, 20, 3.2, Tone("#F6B40E"));
            break;  // Argentina
        case 33:
            all =
                Stripes(true, {"white", "#D52B1E"}) + Box(0, 0, 20, 20, Tone("#0039A6")) + OneStar(10, 10.5, 6, white);
            break;  // Chile
        case 34:    // Mexico
            all = Stripes(false, {"#006847", "white", "#CE1126"}) +
                  "<path d='M25 24 Q30 29 35 24' fill='none' stroke='#4f7d2c' stroke-width='2'/><path d='M26 19 Q28 13 "
                  "33 15 L35 18 L32 18 L33 23 L27 23 Z' fill='#8a5a2b'/>";
            break;
        case 35:  // Australia
            // At half scale the Union Jack fills the upper left quarter, 30 x 20, on a ground of
            // the same blue.
            all = Box(0, 0, 60, 40, Tone("#012169")) + At(0, 0, 0.5, UnionJack()) + OneStar(15, 30, 5, white) +
                  OneStar(45, 8, 2.8, white) + OneStar(39, 18, 2.8, white) + OneStar(51, 16, 2.8, white) +
                  OneStar(45, 32, 2.8, white) + OneStar(48, 22, 1.7, white);
            break;
        case 36:  // Singapore
            all = Stripes(true, {"#EF3340", "white"}) + Crescent(12, 10, 7, white, Tone("#EF3340"));
            // Five stars stand on a circle of radius 4 around 19, 10; 1.2566 is a fifth of a full
            // turn in radians. Sine for x and minus cosine for y start at the top, 19, 6, and go
            // clockwise.
            for (int i = 0; i < 5; ++i)
                all += OneStar(19 + 4 * std::sin(i * 1.2566), 10 - 4 * std::cos(i * 1.2566), 1.7, white);
            break;
        case 37:
            all = Stripes(true, {"#A51931", "white", "#2D2A4A", "white", "#A51931"}, {1, 1, 2, 1, 1});
            break;                                                                                        // Thailand
        case 38: all = Box(0, 0, 60, 40, Tone("#DA251D")) + OneStar(30, 21, 12, Tone("#FFFF00")); break;  // Vietnam
        case 39: all = Stripes(true, {"#CE1126", "white"}); break;                                        // Indonesia
        case 40:
            // The spikes end at 5, beneath the ring, whose inner edge lies at 5.4 - 0.65 = 4.75.
            all = Stripes(true, {"#FF9933", "white", "#138808"}) + Spikes(30, 20, 5, 16, Tone("#000080")) +
                  "<circle cx='30' cy='20' r='5.4' fill='none' stroke='#000080' stroke-width='1.3'/>";
            break;  // India
        default: all = Globe();
    }
    // The outline stands outside the clipped group; inside it, the clip would cut away the outer
    // half of its stroke.
    return S("<g clip-path='", svg.Clip(Rect(1, 1, 58, 38, 4, "")), "'>", all, "</g>",
             Rect(1, 1, 58, 38, 4, "fill='none' stroke='#000' stroke-opacity='0.35'"));
}

void AddFlags(Drawings& all) {
    all["flag"] = [](Svg& svg, const Words& words) { svg.Add(Flag(svg, words.Count(0))); };
}
