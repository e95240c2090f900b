// The title: an evening by a lake, a game laid out on the veranda, and the emblem before the moon.
#include "Pictures.h"

#include <cmath>

namespace {

// The emblem: a kestrel's head on a black stone with a golden rim. Drawn in a circle of 100 around (0, 0).
std::string Emblem(Svg& svg, double x, double y, double r) {
    const Color gold = Tone("gold"), white = Tone("shell"), dark = Tone("#10171d");
    // Everything up to the return is drawn for a radius of 100 and scaled at the end. The shadow
    // lies 4 lower, so it reaches 4 percent beyond r at the bottom.
    std::string all = Circle(0, 4, 100, "fill='#000' fill-opacity='0.4'");
    all += Circle(0, 0, 100, S("fill='", svg.Down(Tone("#ffe28a"), Tone("#a56a12")), "'"));
    all += Circle(0, 0, 92, S("fill='", svg.Ball(Tone("#3f5566"), dark, 0.4, 0.25, 0.8), "'"));
    // This group stays open until the "</g>" in the return. It cuts the bird off at the stone's
    // edge, so that the golden rim stays uncovered.
    all += S("<g clip-path='", svg.Clip(Circle(0, 0, 92, "")), "'>");
    all += Line("M-60 -92 V92 M-20 -92 V92 M20 -92 V92 M60 -92 V92 M-92 -60 H92 M-92 -20 H92 M-92 20 H92 M-92 60 H92",
                Tone("#6c8799"), 1.6, "stroke-opacity='0.4'");
    // Nape, head, cap, beak, the dark tear below the eye.
    all += Fill("M-74 100 C-82 20 -62 -56 4 -64 C40 -68 58 -46 62 -28 L46 8 C34 24 30 52 44 100 Z", white);
    all += Fill("M-74 100 C-82 20 -62 -56 4 -64 C-22 -40 -34 -6 -30 30 C-28 58 -20 80 -10 100 Z",
                svg.Down(Tone("#d9762c"), Tone("ember")));
    all += Line("M-52 4 q8 6 6 16 M-58 34 q10 6 8 18 M-40 34 q10 6 9 18 M-54 66 q10 6 8 18 M-34 66 q10 6 9 18",
                Tone("#5b2708"), 6);
    all +=
        Fill("M-40 -34 C-28 -54 -12 -62 4 -64 C40 -68 58 -46 62 -28 C40 -36 14 -38 -6 -28 C-18 -22 -30 -20 -40 -34 Z",
             Tone("#5f7686"));
    all += Fill("M57 -31 C74 -31 88 -16 87 14 C87 20 84 24 80 26 C80 14 72 7 46 9 C42 -6 46 -22 57 -31 Z",
                svg.Down(Tone("#ffd257"), Tone("#c27a12")));
    all += Fill("M76 -19 C85 -10 88 2 87 14 C87 20 84 24 80 26 C80 17 76 11 69 9 C78 2 80 -8 76 -19 Z", dark) +
           Circle(60, -18, 3, S("fill='", Tone("umber"), "'"));
    // The tear comes before the eye, whose golden ring then covers its upper end.
    all += Fill("M22 0 C34 10 34 34 22 52 C12 38 10 14 22 0 Z", dark);
    all += Circle(24, -14, 15, S("fill='", gold, "'")) + Circle(24, -14, 11.5, S("fill='", dark, "'")) +
           Circle(28, -18.5, 3.8, "fill='#fff'");
    return At(x, y, r / 100, all + "</g>");
}

// One wing to the left of (0, 0): long feathers below, short ones above.
std::string Wing(Svg& svg, double length) {
    std::string all;
    const std::string feather = svg.Across(Tone("#5a3a24"), Tone("#d07428")),
                      cover = svg.Across(Tone("#e39a48"), Tone("#f6cc80"));
    // A feather starts at (0, 0) and points left, with its tip at -reach. A positive turn raises
    // the tip, a negative one lowers it.
    const auto blade = [&](double turn, double reach, double width, const std::string& paint) {
        all += S("<path transform='rotate(", turn, ")' d='M0 ", -width, " C", -reach * 0.5, " ", -width * 1.25, " ",
                 -reach * 0.9, " ", -width * 0.9, " ", -reach, " 0 C", -reach * 0.85, " ", width, " ", -reach * 0.4,
                 " ", width, " 0 ", width, " Z' fill='", paint,
                 "' stroke='#1d120a' stroke-width='1.6' stroke-linejoin='round'/>");
    };
    // The first feather is the lowest and longest, at -24 degrees; the sixth stands at 28.5
    // degrees with 0.575 of the length.
    for (int i = 0; i < 6; ++i) blade(-24 + i * 10.5, length * (1 - i * 0.085), length * 0.075, feather);
    // Painted later, so these cover the roots of the long ones. They go the other way, from 14
    // degrees and half the length down to -20 degrees and 0.72.
    for (int i = 0; i < 5; ++i) blade(14 - i * 8.5, length * (0.5 + i * 0.055), length * 0.07, cover);
    return all;
}

// `reach` is measured from the emblem's middle. The wings begin 0.2 r beside it, which is why that
// much is taken off their length: 276 with r 128 gives 250.4. The right wing is the same text
// mirrored and shares its gradients, and the emblem comes last to hide the roots.
std::string Winged(Svg& svg, double x, double y, double r, double reach) {
    const std::string wing = Wing(svg, reach - r * 0.2);
    return S("<g transform='translate(", x - r * 0.2, " ", y, ")'>", wing, "</g><g transform='translate(", x + r * 0.2,
             " ", y, ") scale(-1 1)'>", wing, "</g>") +
           Emblem(svg, x, y, r);
}

// A small generator, so that hills and needles are the same in every build.
class Chance {
public:
    explicit Chance(unsigned seed) : state_(seed) {}
    // Each call moves the state on, so one call more or less changes all the numbers after it, and
    // with them the shapes drawn from them.
    double operator()() {  // -1 to 1
        // The product is meant to overflow: unsigned arithmetic wraps round, where a signed type
        // would be undefined.
        state_ = state_ * 1664525 + 1013904223;
        // The lowest 8 bits are dropped, as they are the least random in such a generator. The
        // other 24, divided by 2 to the power of 23, give 0 to just under 2, less 1.
        return (state_ >> 8) / 8388608.0 - 1;
    }

private:
    unsigned state_;
};

}  // namespace

// A row of hills from edge to edge. The line is halved again and again, and each new point is moved by less.
std::string Hills(unsigned seed, double y, double height, double roughness) {
    Chance chance(seed);
    // Left end, peak in the middle, right end. The braces fix the order in which the two random
    // numbers are drawn.
    std::vector<double> line{y + chance() * height * 0.4, y - height, y + chance() * height * 0.4};
    // The line grows from 3 points to 5, 9 and so on up to 257, the first count that is not below
    // 200. With height 62 and roughness 0.56 the new points move by up to 23.25 in the first round
    // and 13.02 in the second.
    for (double reach = height * 0.75; line.size() < 200; reach *= roughness) {
        std::vector<double> finer;
        for (size_t i = 0; i + 1 < line.size(); ++i) {
            finer.push_back(line[i]);
            finer.push_back((line[i] + line[i + 1]) / 2 + chance() * reach * 0.5);
        }
        // The loop copies only the left point of each pair, so the last point is added here.
        finer.push_back(line.back());
        line = finer;
    }
    // Starts and ends at the bottom corners, so that the fill covers everything below the ridge.
    std::string path = "M0 1280";
    for (size_t i = 0; i < line.size(); ++i) path += S(" L", 720.0 * double(i) / double(line.size() - 1), " ", line[i]);
    return path + " L720 1280 Z";
}

namespace {

// A pine branch that reaches in from the upper right: tufts of needles along a bough.
void Pine(Svg& svg) {
    // Its own generator keeps the needles the same when other parts of the scene draw more or
    // fewer numbers.
    Chance chance(11);
    const Color dark = Tone("#0c151c");
    std::string needles;
    const auto tuft = [&](double x, double y, double size) {
        for (int i = 0; i < 26; ++i) {
            // Angles lie between -178 and -22 degrees, which is upwards because y points down.
            // Lengths run from half of `size` to all of it.
            const double angle = (-100 + 78 * chance()) * M_PI / 180, length = size * (0.75 + 0.25 * chance());
            // The curve's control point is halfway along and 3 to the right, which bends the
            // needle slightly.
            needles += S("M", x, " ", y, " q", length * 0.5 * std::cos(angle) + 3, " ", length * 0.5 * std::sin(angle),
                         " ", length * std::cos(angle), " ", length * std::sin(angle));
        }
    };
    const struct {
        double x, y, size;
    } tufts[] = {{716, 96, 52}, {676, 104, 50}, {634, 92, 46},  {596, 104, 42}, {562, 112, 34}, {700, 58, 46},
                 {656, 56, 40}, {614, 60, 34},  {708, 160, 44}, {668, 170, 40}, {632, 176, 32}};
    // The boughs come first and the needles over them. The tufts listed above sit close to these
    // three curves, so a moved bough needs its tufts moved too.
    svg.Add(
        Line("M740 70 C690 96 640 88 560 112 M716 84 C690 120 680 160 628 176 M700 86 C680 70 650 62 612 60", dark, 6));
    for (const auto& [x, y, size] : tufts) tuft(x, y, size);
    // All 11 * 26 = 286 needles go into one path instead of one element each.
    svg.Add(Line(needles, dark, 2));
}

// The board's plane as the eye sees it: x from its middle, z away from its near edge, both in widths of the board.
struct Eye {
    // `horizon` is the height that far points approach, `near` the height of the board's near edge
    // and `half` half the width of that edge.
    double horizon = 470, near = 1002, half = 336, depth = 0.74;  // of the near edge on the screen
    // 1 at the near edge and 1 / 1.74 = 0.575 at the far edge, where z is 1. X and Y share this
    // factor, so straight lines on the board stay straight on the screen and two end points are
    // enough.
    double Scale(double z) const { return 1 / (1 + z * depth); }
    // The right corner is at 360 + 336 = 696 near the viewer and at about 553 on the far side.
    double X(double x, double z) const { return 360 + 2 * half * x * Scale(z); }
    // The near edge lies at 1002 and the far edge at about 776.
    double Y(double z) const { return horizon + (near - horizon) * Scale(z); }
    // Ends in a blank, so that callers can put the next path letter right behind it.
    std::string At(double x, double z) const { return S(X(x, z), " ", Y(z), " "); }
};

void Stones(Svg& svg, const Eye& eye, double edge, double pitch) {
    // An opening with a joseki or two, far rows first.
    const struct {
        int column, row;  // from the far left
        bool black;
    } stones[] = {{16, 2, false}, {13, 2, true},   {3, 3, true},    {15, 3, true},  {16, 3, false},
                  {5, 2, false},  {15, 5, true},   {2, 5, false},   {3, 6, true},   {9, 3, false},
                  {16, 9, true},  {2, 10, false},  {3, 9, true},    {3, 15, false}, {5, 16, true},
                  {2, 13, false}, {9, 15, true},   {15, 15, false}, {16, 13, true}, {13, 16, false},
                  {14, 15, true}, {15, 14, false}, {14, 14, true},  {9, 9, true},   {15, 13, false}};
    // Going row by row lets nearer stones overlap those behind them, whatever their order in the
    // list.
    for (int row = 0; row < 19; ++row)
        for (const auto& stone : stones) {
            if (stone.row != row) continue;
            // Rows count from the far edge but z from the near one, hence the subtraction. Column
            // 9, row 9 gives x = 0 and z = 0.5, the middle of the board.
            const double x = -0.5 + edge + stone.column * pitch, z = 1 - edge - row * pitch;
            // Just under half the distance between lines, so that neighbours do not quite touch;
            // in the middle of the board this is about 12.4. The stone is raised by 0.2 r to lie
            // on the board and not in it.
            const double r = pitch * 0.49 * 2 * eye.half * eye.Scale(z), flat = 0.5, px = eye.X(x, z),
                         py = eye.Y(z) - r * 0.2;
            const auto disc = [&](double dx, double dy, double size, const std::string& fill) {
                svg.Add(S("<ellipse cx='", px + dx, "' cy='", py + dy, "' rx='", r * size, "' ry='", r * flat * size,
                          "' ", fill, "/>"));
            };
            // Shadow, lower half, upper side and shine lie on one another in this order. Offsets
            // and sizes follow r, so far stones shrink as a whole.
            disc(r * 0.16, r * 0.3, 1.06, "fill='#170b04' fill-opacity='0.55'");
            disc(0, r * 0.1, 1, S("fill='", stone.black ? Tone("#05080a") : Tone("#a8946f"), "'"));  // its lower half
            disc(0, 0, 1,
                 S("fill='",
                   stone.black ? svg.Ball(Tone("#5d6a73"), Tone("#0b0f13"), 0.42, 0.12, 0.62)
                               : svg.Ball(Tone("#fffdf6"), Tone("#d3c1a0"), 0.42, 0.2, 0.8),
                   "'"));
            disc(-r * 0.1, -r * 0.24, 0.42, S("fill='", svg.Fade({255, 244, 220}, stone.black ? 0.5 : 0.9), "'"));
        }
}

}  // namespace

// Painted from back to front: shadow, wooden body, rim, dark opening and then the stones. All
// measures except two small shifts follow r.
void Bowl(Svg& svg, double x, double y, double r, bool black) {
    svg.Add(S("<ellipse cx='", x, "' cy='", y + r * 0.98, "' rx='", r * 1.05, "' ry='", r * 0.3,
              "' fill='#000' fill-opacity='0.5'/>"));
    svg.Add(Fill(S("M", x - r, " ", y, " C", x - r * 1.12, " ", y + r * 0.7, " ", x - r * 0.7, " ", y + r * 1.1, " ", x,
                   " ", y + r * 1.1, " C", x + r * 0.7, " ", y + r * 1.1, " ", x + r * 1.12, " ", y + r * 0.7, " ",
                   x + r, " ", y, " Z"),
                 svg.Across(Tone("#8a4f22"), Tone("#2c160a"))));
    svg.Add(S("<ellipse cx='", x, "' cy='", y, "' rx='", r, "' ry='", r * 0.42, "' fill='", Tone("#a8662e"),
              "'/><ellipse cx='", x, "' cy='", y + 1.5, "' rx='", r * 0.88, "' ry='", r * 0.34, "' fill='#120a06'/>"));
    Chance chance(5);
    for (int i = 0; i < 26; ++i) {
        // A turn of 2.4 radians, about 137.5 degrees, with the square root as reach spreads the
        // stones evenly without visible rows. The outermost reaches 0.667 r, or 0.837 r with its
        // own half width, and so stays inside the opening of 0.88 r.
        const double angle = i * 2.4, reach = std::sqrt(i / 26.0) * 0.68, sx = x + r * reach * std::cos(angle),
                     sy = y + r * 0.36 * reach * std::sin(angle) + chance() * 1.5;
        svg.Add(S("<ellipse cx='", sx, "' cy='", sy, "' rx='", r * 0.17, "' ry='", r * 0.1, "' fill='",
                  black ? svg.Ball(Tone("#66727b"), Tone("#0a0d10"), 0.4, 0.2, 0.7)
                        : svg.Ball(Tone("#fffaf0"), Tone("#b9a785"), 0.4, 0.2, 0.8),
                  "'/>"));
    }
}

namespace {

// Paints the whole scene from back to front, each Add over the earlier ones, so moving a step
// changes what hides what. Many positions are fixed numbers for a picture of 720 x 1280.
void Evening(Svg& svg) {
    const double w = svg.w, h = svg.h, shore = 736;
    // Sky, moon and thin clouds
    svg.Add(Rect(
        0, 0, w, h, 0,
        S("fill='",
          svg.Define(
              "<linearGradient id='%' x2='0' y2='1'><stop stop-color='#0b1622'/><stop offset='0.2' "
              "stop-color='#17324a'/><stop offset='0.36' stop-color='#3f6076'/>"
              "<stop offset='0.45' stop-color='#b98a76'/><stop offset='0.515' stop-color='#f2b878'/></linearGradient>"),
          "'")));
    // Stars and waves draw from this one sequence, so another number of stars also moves the
    // waves.
    Chance chance(3);
    for (int i = 0; i < 60; ++i) {
        // Spread over the full width and the upper 340 units, with radii from 0.3 to 1.5. The moon
        // is painted later and dims those behind it.
        const double x = 360 + 360 * chance(), y = 170 + 170 * chance(), r = 0.9 + 0.6 * chance();
        svg.Add(Circle(x, y, r, S("fill='#fff' fill-opacity='", 0.55 + 0.35 * chance(), "'")));
    }
    // The glow comes before the moon, so that it shows only around the disc at full strength.
    svg.Add(Circle(360, 340, 420, S("fill='", svg.Fade(Tone("#ffe2ae"), 0.5), "'")));
    svg.Add(Circle(360, 340, 172,
                   S("fill='",
                     svg.Define("<linearGradient id='%' x2='0' y2='1'><stop stop-color='#fff6df'/><stop offset='1' "
                                "stop-color='#f5c98d'/></linearGradient>"),
                     "' fill-opacity='0.92'")));
    for (const auto& [x, y, rx, ry, alpha] : {std::tuple{300.0, 196.0, 44.0, 26.0, 0.16},
                                              {428.0, 222.0, 30.0, 20.0, 0.13},
                                              {372.0, 494.0, 60.0, 18.0, 0.12}})
        svg.Add(S("<ellipse cx='", x, "' cy='", y, "' rx='", rx, "' ry='", ry, "' fill='#c98f5a' fill-opacity='", alpha,
                  "'/>"));
    // One filter serves all five clouds.
    const std::string soft = svg.Blur(5);
    for (const auto& [x, y, rx, ry, alpha] : {std::tuple{180.0, 452.0, 260.0, 9.0, 0.5},
                                              {560.0, 482.0, 230.0, 8.0, 0.5},
                                              {330.0, 512.0, 330.0, 7.0, 0.4},
                                              {640.0, 420.0, 150.0, 6.0, 0.3},
                                              {60.0, 404.0, 130.0, 5.0, 0.3}})
        svg.Add(S("<ellipse cx='", x, "' cy='", y, "' rx='", rx, "' ry='", ry, "' fill='#ffd9a8' fill-opacity='",
                  alpha * 0.7, "' filter='", soft, "'/>"));
    // Hills, the far ones pale, with mist at their feet
    const struct {
        unsigned seed;
        double y, height, roughness;
        const char *color, *foot;
    } ranges[] = {{21, 628, 62, 0.56, "#a87d78", "#e0a983"},
                  {8, 668, 54, 0.54, "#71636d", "#b98c7c"},
                  {34, 706, 40, 0.55, "#44505c", "#7f7376"},
                  {15, 734, 22, 0.5, "#22333f", "#31424d"}};
    // The list runs from far to near. The gradient uses the picture's own units, because each
    // shape goes down to 1280 and its box would stretch the colours: the first range changes from
    // 566 to 688.
    for (const auto& range : ranges)
        svg.Add(S("<path d='", Hills(range.seed, range.y, range.height, range.roughness), "' fill='",
                  svg.Define(S("<linearGradient id='%' gradientUnits='userSpaceOnUse' x1='0' x2='0' y1='",
                               range.y - range.height, "' y2='", range.y + 60, "'><stop stop-color='", range.color,
                               "'/><stop offset='1' stop-color='", range.foot, "'/></linearGradient>")),
                  "'/>"));
    // The lake, and the last light on its waves
    svg.Add(Rect(0, shore, w, 140, 0,
                 S("fill='",
                   svg.Define("<linearGradient id='%' x2='0' y2='1'><stop stop-color='#d79c70'/><stop offset='0.35' "
                              "stop-color='#6d6a72'/><stop offset='1' stop-color='#1d2f3c'/></linearGradient>"),
                   "'")));
    // The waves go from 739 down to 794 and fade from 0.3 to 0.093; the veranda, painted next,
    // covers those below 784.
    for (int i = 0; i < 70; ++i) {
        const double y = shore + 3 + i * 0.8;
        svg.Add(S("<ellipse cx='", 360 + 360 * chance(), "' cy='", y, "' rx='", 22 + 14 * chance(),
                  "' ry='0.9' fill='#ffe6b8' fill-opacity='", 0.3 - i * 0.003, "'/>"));
    }
    // The veranda's planks run to the board's horizon.
    const Eye eye;
    // The veranda's upper edge. The lake reaches down to 876, so no gap can show between them.
    const double step = 784;
    svg.Add(Rect(0, step, w, h - step, 0, S("fill='", svg.Down(Tone("#3c2a20"), Tone("#0e0f12")), "'")),
            Rect(0, step, w, 3, 0, "fill='#e8b27c' fill-opacity='0.5'"));
    std::string planks;
    for (int i = -14; i <= 14; ++i) {
        // x is where the plank line crosses the height of the board's near edge. All lines aim at
        // (360, 470): they are 74 apart at that height, 43.7 at the step and about 113 at the
        // bottom of a picture 1280 high.
        const double x = 360 + i * 74.0, near = eye.horizon + (h - eye.horizon) * 1.0;
        planks += S("M", 360 + (x - 360) * (step - eye.horizon) / (eye.near - eye.horizon), " ", step, " L",
                    360 + (x - 360) * (near - eye.horizon) / (eye.near - eye.horizon), " ", near, " ");
    }
    svg.Add(Line(planks, Tone("#0b0908"), 2, "stroke-opacity='0.7'"));
    // The board: its shadow, its front and its face
    const double edge = 0.036, pitch = (1 - 2 * edge) / 18, thick = 46;
    svg.Add(S("<ellipse cx='372' cy='", eye.near + thick + 4, "' rx='", eye.half + 26,
              "' ry='26' fill='#000' fill-opacity='0.65' filter='", svg.Blur(9), "'/>"));
    // Along the near edge, down by the thickness and back to the left; Z draws the last side.
    svg.Add(S("<path d='M", eye.At(-0.5, 0), "L", eye.At(0.5, 0), "v", thick, " L", eye.X(-0.5, 0), " ",
              eye.near + thick, " Z' fill='", svg.Down(Tone("#a96f35"), Tone("#4a2a12")), "'/>"));
    // Used twice, to fill the face and to clip the grain and light to it.
    const std::string face =
        S("M", eye.At(-0.5, 0), "L", eye.At(0.5, 0), "L", eye.At(0.5, 1), "L", eye.At(-0.5, 1), "Z");
    svg.Add(S("<path d='", face, "' fill='", svg.Down(Tone("#f3c886"), Tone("#c98d4a")), "'/>"));
    // The black fill is never seen as such: Grain uses only the rectangle's outline and puts brown
    // streaks in its place.
    svg.Add("<g clip-path='", svg.Clip("<path d='" + face + "'/>"), "'>",
            Rect(0, 680, w, 340, 0, S("fill='#000' filter='", svg.Grain(4, 0.55, true), "'")),
            S("<ellipse cx='360' cy='800' rx='150' ry='150' fill='", svg.Fade(Tone("#fff0cc"), 0.55), "'/>"), "</g>");
    svg.Add(Line(S("M", eye.At(-0.5, 0), "L", eye.At(0.5, 0)), Tone("#ffe0ad"), 2, "stroke-opacity='0.7'"));
    std::string lines;
    // Each step draws one line away from the viewer and one across. Position 0 lies at `edge`,
    // position 18 at 1 - edge.
    for (int i = 0; i < 19; ++i) {
        const double at = edge + i * pitch;
        lines += S("M", eye.At(-0.5 + at, edge), "L", eye.At(-0.5 + at, 1 - edge), "M", eye.At(-0.5 + edge, at), "L",
                   eye.At(0.5 - edge, at));
    }
    svg.Add(Line(lines, Tone("#3a2210"), 1.1, "stroke-opacity='0.85'"));
    // The nine marked points, painted before the stones so that a stone can cover one.
    for (int x : {3, 9, 15})
        for (int z : {3, 9, 15})
            svg.Add(S("<ellipse cx='", eye.X(-0.5 + edge + x * pitch, edge + z * pitch), "' cy='",
                      eye.Y(edge + z * pitch), "' rx='3.2' ry='1.7' fill='#3a2210'/>"));
    // Stones needs the same edge and pitch as the lines, or the stones would miss the crossings.
    Stones(svg, eye, edge, pitch);
    Bowl(svg, 640, 1108, 60, true);
    // The picture gets darker towards the viewer, where the screen has its text.
    svg.Add(Rect(0, 1010, w, h - 1010, 0, S("fill='", svg.Down({6, 9, 13}, {6, 9, 13}, 0, 0.6), "'")));
    Pine(svg);
}

void Title(Svg& svg, const Words&) { Evening(svg); }

// The emblem has the moon's centre and a radius of 128 against 172, so a ring of moon stays
// visible, while the wings go out beyond it.
void Loading(Svg& svg, const Words&) {
    Evening(svg);
    svg.Add(Winged(svg, 360, 340, 128, 276));
}

// emblem [round]: with wings where there is room for them
void EmblemAlone(Svg& svg, const Words& words) {
    const double r = std::min(svg.w, svg.h) / 2;
    // The round form stays 4 inside the edge, which leaves room for the shadow: at 100 x 100 it
    // has radius 46 and its shadow ends 47.84 below the middle. Winged, a picture over 400 wide
    // gets wings that may go to 3 units from the sides; a narrower one has a larger emblem and a
    // fixed reach of 104.
    if (words.Has("round"))
        svg.Add(Emblem(svg, svg.w / 2, svg.h / 2, r - 4));
    else
        svg.Add(Winged(svg, svg.w / 2, svg.h / 2, r * (svg.w > 400 ? 0.8 : 0.94), svg.w > 400 ? svg.w / 2 - 3 : 104));
}

}  // namespace

// Stores the functions under the names by which a drawing's line calls them; nothing is drawn
// here.
void AddTitle(Drawings& all) {
    all["title"] = Title;
    all["loading"] = Loading;
    all["emblem"] = EmblemAlone;
}
