// Money, gauges, badges and rows of the lobby.
#include "Pictures.h"

#include <cmath>

// coin: a bronze piece with a square hole, for games; calc: a jade piece, for counts; gold: a bar; star; ticket
std::string Money(Svg& svg, const std::string& kind, double x, double y, double size) {
    // Each kind is drawn around the origin in a box of about 64 units and scaled by size / 64 at
    // the end: at size 50 the piece's rim radius of 30 becomes about 23.4.
    std::string all;
    if (kind == "star") {
        all = Star(0, 2, 31,
                   S("fill='", svg.Down(Tone("#ffe28a"), Tone("gold")), "' stroke='", Tone("umber"),
                     "' stroke-width='3' stroke-linejoin='round'"));
    } else if (kind == "ticket") {
        // Both short sides are cut by a notch that runs from y -7 to 7 and reaches in to x = 22
        // and x = -22.
        all = Fill("M-30 -18 H30 V-7 Q22 -5 22 0 Q22 5 30 7 V18 H-30 V7 Q-22 5 -22 0 Q-22 -5 -30 -7 Z", Tone("clay"),
                   S("stroke='", Tone("shell"), "' stroke-width='3' stroke-linejoin='round'"));
        all += Star(0, 1, 12, S("fill='", Tone("shell"), "'"));
    } else if (kind == "gold") {
        const auto bar = [&](double dx, double dy) {
            return S("<g transform='translate(", dx, " ", dy, ")'>", Fill("M-11 -9 H11 L16 3 H-16 Z", Tone("#ffe48c")),
                     Fill("M-16 3 H16 L19 14 H-19 Z", Tone("gold")),
                     Line("M-11 -9 H11 L19 14 H-19 Z M-16 3 H16", Tone("umber"), 2.4), "</g>");
        };
        // The order is the stacking: the right bar overlaps the left one by 9 units (-4 to 5), and
        // the upper bar comes last, its foot at y 3 meeting the tops of the lower two.
        all = bar(-14, 12) + bar(15, 12) + bar(0, -11);
    } else {
        // Any kind that is not star, ticket, gold or coin ends here as the jade piece, without an
        // error.
        const bool coin = kind == "coin";
        const Color light = coin ? Tone("#f9cf7a") : Tone("#8fd8c0"), dark = coin ? Tone("#c77a1c") : Tone("#2f8a70"),
                    edge = coin ? Tone("umber") : Tone("#123f33");
        // The rim is a disc set one unit lower than the face above it, so it shows 0.5 units at
        // the top and 2.5 at the bottom and gives the piece some thickness.
        all = Circle(0, 1, 30, S("fill='", edge, "'"));
        all += Circle(0, 0, 28.5, S("fill='", svg.Down(light, dark), "'"));
        all += Circle(0, 0, 22, S("fill='none' stroke='", edge, "' stroke-opacity='0.55' stroke-width='2.5'"));
        if (coin) {
            all += Rect(-8, -8, 16, 16, 1.5, S("fill='", edge, "'"));
            all += Line("M0 -18 V-13 M0 13 V18 M-18 0 H-13 M13 0 H18", edge, 3.5);
        } else {  // two stones and two lines: points being counted
            // The lines lie at -7 and 7, so the two stones sit exactly on crossings.
            all += Line("M-14 -7 H14 M-14 7 H14 M-7 -14 V14 M7 -14 V14", edge, 1.8);
            all += Circle(-7, -7, 6, S("fill='", Tone("ink"), "'")) +
                   Circle(7, 7, 6, S("fill='", Tone("white"), "' stroke='", edge, "' stroke-width='1.4'"));
        }
    }
    return At(x, y, size / 64, all);
}

namespace {

// coin KIND [taken]
void OneCoin(Svg& svg, const Words& words) {
    const double c = svg.w / 2;
    svg.Add(Money(svg, words.At(0), c, svg.h / 2, svg.w * 0.96));
    if (words.Has("taken")) {
        // The veil's radius is 0.46 of the width, a little more than the coin's rim (0.96 * 30 /
        // 64 = 0.45). It uses c for both axes, so it lies over the coin only in a square picture.
        svg.Add(Circle(c, c, c * 0.92, S("fill='", Tone("night"), "' fill-opacity='0.6'")));
        svg.Add(Sign(svg, "tick", c, c, svg.w * 0.62, Tone("#7ed68c")));
    }
}

// purse KIND: icon above, caption in the middle, count in the dark well below
void Purse(Svg& svg, const Words& words) {
    const std::string kind = words.At(0);
    if (kind == "calc")
        Panel(svg, 2, 2, svg.w - 4, svg.h - 4, Tone("slate"));  // only shown, never pressed
    else
        Raised(svg, 2, 2, svg.w - 4, svg.h - 4, Tone("stone"));
    // Heights are fixed units here: the icon is centred at 34 and the well runs from 89 to 113, so
    // a row must be taller than that. Only the width may vary.
    svg.Add(Rect(8, 89, svg.w - 16, 24, 7, S("fill='", Tone("night"), "'")));
    svg.Add(Money(svg, kind, svg.w / 2, 34, 50));
}

// reward KIND: what watching an advert gives, with a sign to play it
void Reward(Svg& svg, const Words& words) {
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, Tone(words.Get("ground", "slate")));
    // The caption's height is kept free at the bottom and the icon is centred in the rest: with h
    // = 100 and caption=20, y is 37 and size 54; without a caption they are 47 and 68. The shift
    // to the left makes room for the play sign at the right.
    const double y = (svg.h - words.Number("caption", 0)) / 2 - 3,
                 size = svg.h * (words.Get("caption").empty() ? 0.68 : 0.54), x = svg.w / 2 - size * 0.12;
    if (words.Has("wheel")) {
        const Color colors[] = {Tone("shell"), Tone("river"), Tone("kaya"), Tone("moss"), Tone("ember")};
        // Ten sectors of 36 degrees share five colours, so equal colours lie opposite each other
        // and never side by side.
        for (int i = 0; i < 10; ++i) {
            const double a = i * M_PI / 5, b = a + M_PI / 5, r = size * 0.47;
            svg.Add(S("<path d='M", x, " ", y, " L", x + r * std::cos(a), " ", y + r * std::sin(a), " A", r, " ", r,
                      " 0 0 1 ", x + r * std::cos(b), " ", y + r * std::sin(b), " Z' fill='", colors[i % 5], "'/>"));
        }
        // Painted after the sectors, the ring covers their outer edges and the hub the point where
        // their tips meet.
        svg.Add(Circle(x, y, size * 0.47, S("fill='none' stroke='", Tone("gold"), "' stroke-width='5'")),
                Circle(x, y, size * 0.1, S("fill='", Tone("gold"), "'")));
    } else {
        svg.Add(Money(svg, words.At(0), x, y, size));
    }
    const double bx = x + size * 0.46, by = y + size * 0.34, r = size * 0.23;
    // The triangle reaches 0.52 r to the right but only 0.32 r to the left, which puts its centre
    // of gravity close to the middle of the disc.
    svg.Add(Circle(bx, by, r, S("fill='", Tone("clay"), "' stroke='#fff' stroke-width='2.5'")),
            Fill(S("M", bx - r * 0.32, " ", by - r * 0.5, " L", bx + r * 0.52, " ", by, " L", bx - r * 0.32, " ",
                   by + r * 0.5, " Z"),
                 Tone("white")));
}

// The square ground fills the corners that the rounded strip leaves open. The icon keeps a fixed
// place at the left end, so a wider strip only gains free room at its right.
void CoinStrip(Svg& svg, const Words& words) {
    svg.Add(Rect(0, 0, svg.w, svg.h, 0, S("fill='", Tone("night"), "'")));
    svg.Add(Rect(1, 1, svg.w - 2, svg.h - 2, 7,
                 S("fill='", Tone("slate"), "' stroke='", Tone("stone"), "' stroke-width='2'")));
    svg.Add(Money(svg, words.At(0), 24, svg.h / 2, 30));
}

void FreeCoin(Svg& svg, const Words&) {
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, Mix(Tone("night"), Tone("slate"), 0.4));
    svg.Add(Money(svg, "coin", 34, svg.h / 2 - 2, 40));
}

// level near|far|own: the plate at both ends of a match row
void Level(Svg& svg, const Words& words) {
    // A flat label, no button: only the strip at its side has a colour.
    const bool own = words.Has("own");
    // "own" wins over "near", and whatever is neither gets the colour of "far".
    const Color color = own ? Tone("brass") : words.Has("near") ? Tone("river") : Tone("stone");
    // The side strip is a plain rectangle; the clip gives it the round corners of the plate.
    svg.Add("<g clip-path='", svg.Clip(Rect(2, 6, svg.w - 4, svg.h - 12, 7, "")), "'>",
            Rect(2, 6, svg.w - 4, svg.h - 12, 0,
                 S("fill='", own ? Mix(Tone("night"), Tone("ochre"), 0.75) : Tone("night"), "'")),
            Rect(2, 6, 7, svg.h - 12, 0, S("fill='", color, "'")), "</g>");
}

// Steps up grow to the left on shell, steps down to the right on night.
void GaugeGround(Svg& svg, const Words&) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Tone("slate"));
    const double top = 50, height = 38, middle = svg.w / 2;
    // Only the outer ends are rounded by the clip; the two halves meet in a straight edge at the
    // middle.
    svg.Add("<g clip-path='", svg.Clip(Rect(8, top, svg.w - 16, height, 9, "")), "'>",
            Rect(8, top, middle - 8, height, 0, S("fill='", Tone("shell"), "'")),
            Rect(middle, top, middle - 8, height, 0, S("fill='", Tone("night"), "'")), "</g>");
    // The cells lie outside the clip. The last one on the right ends 242.5 units from the middle
    // (16.5 + 27 * 8 + 10) and the strip stops 8 units before the edge, so the picture must be at
    // least 501 units wide.
    for (int i = 0; i < 9; ++i) {
        svg.Add(Rect(middle - 19 - 26.5 * i - 10, top + 6, 20, height - 12, 5, S("fill='", Tone("linen"), "'")));
        svg.Add(Rect(middle + 16.5 + 27 * i - 10, top + 6, 20, height - 12, 5, S("fill='", Tone("slate"), "'")));
    }
}

void Gauge(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(0));
    svg.Add(Rect(2, 2, svg.w - 4, svg.h - 4, 5, S("fill='", svg.Down(Light(color, 0.2), color), "'")));
}

// The dots go clockwise from the right, growing from radius 5 to 12.2 and from opacity 0.12 to
// 0.975, so the strongest stands just before the faintest. They reach 72.2 units from the centre,
// which the picture must have room for.
void Spinner(Svg& svg, const Words&) {
    const double c = svg.w / 2;
    for (int i = 0; i < 10; ++i) {
        const double angle = i * M_PI / 5;
        svg.Add(Circle(c + 60 * std::cos(angle), c + 60 * std::sin(angle), 5 + i * 0.8,
                       S("fill='", Tone("white"), "' fill-opacity='", 0.12 + i * 0.095, "'")));
    }
}

// place N: gold, silver, bronze, plain, with room for the number
void Place(Svg& svg, const Words& words) {
    // The number must be 1 to 4, because place - 1 indexes both arrays below; without a word it is
    // 1.
    const int place = words.Count(0, 1);
    const Color colors[] = {Tone("#8f6206"), Tone("#5c6b76"), Tone("#8c4f25"), Tone("slate")},
                rims[] = {Tone("#ffd869"), Tone("#e3ebf0"), Tone("#eeae7c"), Tone("stone")};
    const Color color = colors[place - 1], rim = rims[place - 1];
    const double c = svg.w / 2;
    if (place < 4)  // a laurel, open above
        for (int side : {-1, 1})
            for (int i = 0; i < 5; ++i) {
                // Angles start straight down, as y grows downwards, and climb both sides. The
                // fifth leaf lies 0.35 + 4 * 0.46 = 2.19 radians, about 125 degrees, from the
                // bottom, which leaves some 109 degrees open at the top.
                const double angle = M_PI / 2 + side * (0.35 + i * 0.46), x = c + 30 * std::cos(angle),
                             y = c + 30 * std::sin(angle);
                svg.Add(S("<ellipse cx='", x, "' cy='", y, "' rx='8' ry='4' fill='", rim, "' transform='rotate(",
                          angle * 180 / M_PI + 90 - side * 38, " ", x, " ", y, ")'/>"));
            }
    // Drawn last, so that the disc hides the inner ends of the leaves.
    svg.Add(Circle(c, c, 26, S("fill='", svg.Down(Light(color, 0.1), color), "' stroke='", rim, "' stroke-width='3'")));
}

void ResultBadge(Svg& svg, const Words& words) {
    const Color color = Tone(words.At(0));
    svg.Add(Rect(3, 3, svg.w - 6, svg.h - 6, 12,
                 S("fill='", color, "' stroke='", Light(color, 0.35), "' stroke-width='2'")));
}

}  // namespace

// The keys are the first words of the table's drawing column, by which SvgOf finds the function. A
// key that is already in the map is replaced without notice, so names must be unique across all
// the Add functions.
void AddLobby(Drawings& all) {
    all["coin"] = OneCoin;
    all["purse"] = Purse;
    all["reward"] = Reward;
    all["coinstrip"] = CoinStrip;
    all["freecoin"] = FreeCoin;
    all["level"] = Level;
    all["gaugeground"] = GaugeGround;
    all["gauge"] = Gauge;
    all["spinner"] = Spinner;
    all["place"] = Place;
    all["resultbadge"] = ResultBadge;
}
