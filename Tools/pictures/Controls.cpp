// Buttons, tabs, rows, panels, popup frames: everything that is a rounded box.
#include "Pictures.h"

#include <algorithm>

// Light falls from above: a bright upper rim, a body a little lighter at the top, and the body's own dark edge below.
void Raised(Svg& svg, double x, double y, double w, double h, Color color) {
    const double r = Corner(h), lip = h >= 48 ? 4 : 3;
    y += 1.5;  // centres the body without its lower edge: captions stand in the middle of the picture
    svg.Add(Rect(x, y + lip, w, h - lip - 0.5, r, S("fill='", Dark(color, 0.45), "'")));
    svg.Add(Rect(x, y, w, h - lip, r, S("fill='", svg.Down(Light(color, 0.07), color), "'")));
    svg.Add(Rect(x + 1, y + 1, w - 2, h - lip - 2, r - 1,
                 S("fill='none' stroke-width='2' stroke='", svg.Down({255, 255, 255}, {255, 255, 255}, 0.34, 0), "'")));
}

// A panel lies flat: one tone, a thin line around it, no lip.
void Panel(Svg& svg, double x, double y, double w, double h, Color color, double alpha) {
    const double r = Corner(h);
    svg.Add(Rect(x, y, w, h, r, S("fill='", color, "' fill-opacity='", alpha, "'")));
    svg.Add(Rect(x + 1, y + 1, w - 2, h - 2, r - 1,
                 S("fill='none' stroke-width='2' stroke='", Mix(color, Tone("mist"), 0.28), "' stroke-opacity='",
                   std::min(1.0, alpha + 0.1), "'")));
}

namespace {

Color Named(const Words& words, size_t index, const char* otherwise) { return Tone(words.At(index, otherwise)); }

// Signs on coloured ground are white, on shell they are ink.
Color SignColor(Color ground) { return Contrast(ground, {255, 255, 255}) >= 3 ? Tone("white") : Tone("ink"); }

// button COLOUR [sign=NAME] [size=N] [x=N] [y=N]
void Button(Svg& svg, const Words& words) {
    const Color color = Named(words, 0, "stone");
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, color);
    const std::string sign = words.Get("sign");
    if (!sign.empty())
        svg.Add(Sign(svg, sign, words.Number("x", svg.w / 2), words.Number("y", svg.h / 2 - 2),
                     words.Number("size", svg.h * 0.62), Tone(words.Get("ink", Piece(SignColor(color))))));
}

// round COLOUR: the place button between the player panels
void Round(Svg& svg, const Words& words) {
    const Color color = Named(words, 0, "ember");
    const double c = svg.w / 2, r = c - 3;
    svg.Add(Circle(c, c, r, S("fill='", Tone("night"), "' fill-opacity='0.55'")));
    svg.Add(Circle(c, c, r - 4, S("fill='", svg.Down(Tone("gold"), Tone("umber")), "'")));
    svg.Add(Circle(c, c + 2, r - 8, S("fill='", Dark(color, 0.45), "'")));
    svg.Add(Circle(c, c - 1, r - 9, S("fill='", svg.Down(Light(color, 0.08), color), "'")));
    svg.Add(
        Circle(c, c - 1, r - 10,
               S("fill='none' stroke-width='2' stroke='", svg.Down({255, 255, 255}, {255, 255, 255}, 0.4, 0), "'")));
}

// tile SIGN [COLOUR of the sign] [ground=COLOUR]: sign above, room for a caption below
void Tile(Svg& svg, const Words& words) {
    const Color ground = Tone(words.Get("ground", "slate"));
    Raised(svg, 2, 2, svg.w - 4, svg.h - 4, ground);
    const double caption = words.Number("caption", 26);
    svg.Add(Sign(svg, words.At(0), svg.w / 2, (svg.h - caption) / 2 + 1, std::min(svg.h - caption - 22, svg.w - 30.0),
                 Named(words, 1, "white")));
}

// tab COLOUR open|closed [sign=NAME]: an open tab has its colour and stands on the panel below it; a closed one is as
// dark as the rows, so that it does not outshine the screen's main button
void Tab(Svg& svg, const Words& words) {
    const Color color = Named(words, 0, "river");
    const bool open = words.Has("open");
    const double r = Corner(svg.h), w = svg.w - 4, top = open ? 2 : 8;
    const std::string shape = S("M2 ", svg.h, " V", top + r, " Q2 ", top, " ", 2 + r, " ", top, " H", w + 2 - r, " Q",
                                w + 2, " ", top, " ", w + 2, " ", top + r, " V", svg.h, " Z");
    const Color body = open ? color : Mix(Tone("slate"), color, 0.2);
    svg.Add("<path d='", shape, "' fill='", svg.Down(Light(body, 0.08), body), "'/>");
    if (!open) svg.Add(Rect(2, svg.h - 5, w, 5, 0, S("fill='", color, "'")));
    svg.Add(S("<path d='M3 ", svg.h, " V", top + r, " Q3 ", top + 1, " ", 2 + r, " ", top + 1, " H", w + 2 - r, " Q",
              w + 1, " ", top + 1, " ", w + 1, " ", top + r, " V", svg.h, "' fill='none' stroke-width='2' stroke='",
              svg.Down({255, 255, 255}, {255, 255, 255}, open ? 0.34 : 0.22, 0), "'/>"));
    const std::string sign = words.Get("sign");
    if (!sign.empty())
        svg.Add(Sign(svg, sign, svg.w / 2, svg.h / 2 + 2, svg.h * 0.62, open ? Tone("white") : Light(color, 0.62)));
}

// row [COLOUR] [chosen|dim|over|outline|own]: `own`, the user's row, lies in warm light
void Row(Svg& svg, const Words& words) {
    const Color color = Named(words, 0, "slate");
    const double x = 2, y = 2, w = svg.w - 4, h = svg.h - 4, r = Corner(h);
    if (words.Has("over")) {  // lies above the text of the row
        svg.Add(Rect(x + 1.5, y + 1.5, w - 3, h - 3, r,
                     S("fill='", Tone("gold"), "' fill-opacity='0.12' stroke='", Tone("gold"), "' stroke-width='3'")));
        return;
    }
    if (words.Has("outline")) {  // lies above the text too: only the line around the row
        svg.Add(Rect(x + 1, y + 1, w - 2, h - 2, r - 1,
                     S("fill='none' stroke='", Mix(color, Tone("mist"), 0.28), "' stroke-width='2'")));
        return;
    }
    Panel(svg, x, y, w, h, words.Has("chosen") ? Mix(color, Tone("stone"), 0.7) : color, words.Has("dim") ? 0.55 : 1);
    if (words.Has("chosen"))
        svg.Add(Rect(x + 1.5, y + 1.5, w - 3, h - 3, r, S("fill='none' stroke='", Tone("gold"), "' stroke-width='3'")));
    if (words.Has("own"))
        svg.Add(Rect(x + 1, y + 1, w - 2, h - 2, r,
                     S("fill='", svg.Down(Mix(color, Tone("umber"), 0.5), Mix(color, Tone("umber"), 0.75)),
                       "' stroke='", Tone("gold"), "' stroke-width='2'")));
    const std::string edge = words.Get("edge");
    if (!edge.empty())
        svg.Add("<g clip-path='", svg.Clip(Rect(x, y, w, h, r, "")), "'>",
                Rect(x, y, 8, h, 0, S("fill='", Tone(edge), "'")), "</g>");
}

// panel [COLOUR] [alpha=N]
void PlainPanel(Svg& svg, const Words& words) {
    Panel(svg, 1, 1, svg.w - 2, svg.h - 2, Named(words, 0, "slate"), words.Number("alpha", 1));
}

// input [dark]: a well to write in
void Input(Svg& svg, const Words& words) {
    const double r = Corner(svg.h);
    const bool dark = words.Has("dark");
    svg.Add(Rect(1, 1, svg.w - 2, svg.h - 2, r, S("fill='", dark ? Dark(Tone("night"), 0.5) : Tone("linen"), "'")));
    svg.Add(Rect(3, 4, svg.w - 6, svg.h - 7, r - 2, S("fill='", dark ? Tone("night") : Tone("shell"), "'")));
    svg.Add(Rect(1.5, 1.5, svg.w - 3, svg.h - 3, r - 0.5,
                 S("fill='none' stroke='", dark ? Tone("mist") : Tone("umber"), "' stroke-opacity='0.55'")));
}

// frame [cells]: a popup, slate to read on under a head of board wood
void Frame(Svg& svg, const Words& words) {
    const double head = words.Number("head", 80), w = svg.w - 8, h = svg.h - 10, r = 18;
    svg.Add(Rect(4, 8, w, h, r, S("fill='#000' fill-opacity='0.35'")));
    svg.Add("<g clip-path='", svg.Clip(Rect(4, 2, w, h, r, "")), "'>");
    svg.Add(Rect(4, 2, w, h, 0, S("fill='", svg.Down(Mix(Tone("slate"), Tone("stone"), 0.25), Tone("slate")), "'")));
    svg.Add(Wood(svg, 4, 2, w, head - 4, 0));
    // A varnish of the colour that titles are outlined in, so that they stand clean on it
    svg.Add(Rect(4, 2, w, head - 4, 0, "fill='#fbd066' fill-opacity='0.7'"));
    // Two stones lie on the wood, left of the title.
    svg.Add(Stone(svg, 44, head / 2, 15, true), Stone(svg, 66, head / 2, 15, false));
    svg.Add(Rect(4, head - 2, w, 3, 0, S("fill='", Tone("umber"), "'")));
    svg.Add(Rect(4, head + 1, w, 10, 0, S("fill='", svg.Down({0, 0, 0}, {0, 0, 0}, 0.28, 0), "'")));
    if (words.Has("cells"))
        for (int i = 0; i < 30; ++i)
            svg.Add(Rect(52 + i % 5 * 118, 317 + i / 5 * 97, 112, 91, 10,
                         S("fill='", Tone("night"), "' stroke='", Tone("stone"), "' stroke-width='2'")));
    svg.Add("</g>");
    svg.Add(Rect(5, 3, w - 2, h - 2, r - 1,
                 S("fill='none' stroke-width='2' stroke='", svg.Down(Tone("shell"), Tone("mist"), 0.75, 0.3), "'")));
}

// ring: the frame around what is chosen, its inside see-through
void Ring(Svg& svg, const Words& words) {
    const Color color = Named(words, 0, "gold");
    const double r = Corner(svg.h) + 1, line = words.Number("line", 4);
    svg.Add(Rect(line / 2, line / 2, svg.w - line, svg.h - line, r,
                 S("fill='none' stroke='", Dark(color, 0.5), "' stroke-width='", line, "'")));
    svg.Add(Rect(line / 2, line / 2, svg.w - line, svg.h - line, r,
                 S("fill='none' stroke='", color, "' stroke-width='", line - 1, "'")));
}

// check on|off [round]
void Check(Svg& svg, const Words& words) {
    const bool on = words.Has("on");
    const double c = svg.w / 2, half = c - 5;
    const Color color = on ? Tone("moss") : Tone("shell");
    if (words.Has("round")) {
        svg.Add(Circle(c, c, half, S("fill='", Tone("shell"), "' stroke='", Tone("umber"), "' stroke-width='2.5'")));
        if (on) svg.Add(Circle(c, c, half * 0.58, S("fill='", Tone("moss"), "'")));
        return;
    }
    svg.Add(Rect(c - half, c - half, half * 2, half * 2, 12,
                 S("fill='", color, "' stroke='", on ? Dark(color, 0.3) : Tone("umber"), "' stroke-width='2.5'")));
    if (on)
        svg.Add(Line(S("M", c - half * 0.5, " ", c + half * 0.05, " l", half * 0.36, " ", half * 0.38, " l",
                       half * 0.68, " ", -half * 0.8),
                     Tone("white"), 6));
}

void Nothing(Svg&, const Words&) {}

}  // namespace

void AddControls(Drawings& all) {
    all["button"] = Button;
    all["round"] = Round;
    all["tile"] = Tile;
    all["tab"] = Tab;
    all["row"] = Row;
    all["panel"] = PlainPanel;
    all["input"] = Input;
    all["frame"] = Frame;
    all["ring"] = Ring;
    all["check"] = Check;
    all["nothing"] = Nothing;
}
