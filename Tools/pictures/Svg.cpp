/*
 * Builds SVG pictures as plain text. The shape helpers return markup, while gradients, filters and
 * clips go through Define, which stores them in the Svg and returns the reference to put into a
 * shape's attributes; Text finally joins definitions and body. Words splits a drawing's line into
 * plain and key=value words for the drawing functions. LoadPalette has to run before Tone is asked
 * for a palette colour, because an unknown name ends the program.
 */
#include "Pictures.h"

#include <cmath>
#include <cstdlib>
#include <fstream>
#include <iostream>
#include <sstream>

// Written by LoadPalette and only read by Tone, so loading must be over before threads draw.
static std::map<std::string, Color, std::less<>> g_palette;

// Drops the first character, so the text must not be empty, and needs six digits: "#ffd257" gives
// 255, 210, 87, but "#fff" would give 0, 15, 255.
static Color FromHex(std::string_view text) {
    const long value = std::strtol(std::string(text.substr(1)).c_str(), nullptr, 16);
    return {int(value >> 16 & 255), int(value >> 8 & 255), int(value & 255)};
}

void LoadPalette(const std::string& file) {
    std::ifstream in(file);
    std::string line;
    // The first line is skipped unread, so a colour there would be lost.
    std::getline(in, line);
    while (std::getline(in, line)) {
        std::istringstream words(line);
        std::string name, hex;
        if (words >> name >> hex) g_palette[name] = FromHex(hex);
    }
    // Also catches a file that could not be opened, as no line is read from it.
    if (g_palette.empty()) {
        std::cerr << "pictures: no colours in " << file << "\n";
        std::exit(1);
    }
}

Color Tone(std::string_view name) {
    if (name == "white") return {255, 255, 255};
    if (name == "black") return {0, 0, 0};
    if (!name.empty() && name[0] == '#') return FromHex(name);
    const auto found = g_palette.find(name);
    if (found == g_palette.end()) {
        std::cerr << "pictures: the palette has no colour \"" << name << "\"\n";
        std::exit(1);
    }
    return found->second;
}

// Share 0 gives a and 1 gives b: from 100 to 200 with 0.3 is 130.
Color Mix(Color a, Color b, double share) {
    const auto mix = [share](int x, int y) { return int(std::lround(x + (y - x) * share)); };
    return {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b)};
}

// Relative luminance as WCAG defines it: the sRGB curve is undone before weighting, so black is 0
// and white 1.
static double Luminance(Color c) {
    const auto linear = [](int value) {
        const double v = value / 255.0;
        return v <= 0.03928 ? v / 12.92 : std::pow((v + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(c.r) + 0.7152 * linear(c.g) + 0.0722 * linear(c.b);
}

// The order of the colours does not matter. The result runs from 1 for equal colours to 1.05 /
// 0.05 = 21 for black and white.
double Contrast(Color a, Color b) {
    const double la = Luminance(a) + 0.05, lb = Luminance(b) + 0.05;
    return la > lb ? la / lb : lb / la;
}

// The first % in the text stands for the id, so it must come before any real percent sign, as in
// Blur; a text without one makes replace throw.
std::string Svg::Define(std::string text) {
    const std::string id = S("d", next_++);
    text.replace(text.find('%'), 1, id);
    defs_ += text;
    return "url(#" + id + ")";
}

static std::string Stops(Color a, Color b, double alpha_a, double alpha_b) {
    return S("<stop stop-color='", a, "' stop-opacity='", alpha_a, "'/><stop offset='1' stop-color='", b,
             "' stop-opacity='", alpha_b, "'/>");
}

// The direction is in fractions of the shape's box, so the colours span a shape of any size.
std::string Svg::Down(Color top, Color bottom, double top_alpha, double bottom_alpha) {
    return Define("<linearGradient id='%' x2='0' y2='1'>" + Stops(top, bottom, top_alpha, bottom_alpha) +
                  "</linearGradient>");
}

std::string Svg::Across(Color left, Color right, double left_alpha, double right_alpha) {
    return Define("<linearGradient id='%'>" + Stops(left, right, left_alpha, right_alpha) + "</linearGradient>");
}

// Centre and radius are fractions of the shape's box too; a centre above and left of 0.5 looks
// like light from that side.
std::string Svg::Ball(Color inner, Color outer, double cx, double cy, double radius) {
    return Define(S("<radialGradient id='%' cx='", cx, "' cy='", cy, "' r='", radius, "'>", Stops(inner, outer, 1, 1),
                    "</radialGradient>"));
}

// Both stops have the same colour and only the opacity falls, so the edge does not turn grey.
std::string Svg::Fade(Color inner, double alpha) {
    return Define("<radialGradient id='%'>" + Stops(inner, inner, alpha, 0) + "</radialGradient>");
}

// The filter's area is twice the shape's box, or the soft edge would be cut off.
std::string Svg::Blur(double amount) {
    return Define(S("<filter id='%' x='-50%' y='-50%' width='200%' height='200%'><feGaussianBlur stdDeviation='",
                    amount, "'/></filter>"));
}

std::string Svg::Clip(const std::string& shapes) { return Define("<clipPath id='%'>" + shapes + "</clipPath>"); }

std::string Svg::Grain(int seed, double strength, bool upright) {
    // Fine lines over broad bands: noise drawn out long in one direction, its red channel the darkness of the streak.
    const auto noise = [&](double along, double across, int octaves) {
        return S("<feTurbulence type='fractalNoise' baseFrequency='", upright ? across : along, " ",
                 upright ? along : across, "' numOctaves='", octaves, "' seed='", seed, "'/>");
    };
    // Colour is a fixed brown; only alpha follows the noise. With gain 0.8, floor 0.33 and
    // strength 0.55, red 0.7 gives 0.13, and red below 0.41 gives nothing.
    const auto streaks = [&](double gain, double floor, const char* result) {
        return S("<feColorMatrix values='0 0 0 0 0.36  0 0 0 0 0.17  0 0 0 0 0.03  ", gain * strength, " 0 0 0 ",
                 -floor * strength, "' result='", result, "'/>");
    };
    // No tree grows quite straight: the streaks are bent a little by slow noise.
    const std::string bend =
        S("<feTurbulence type='fractalNoise' baseFrequency='0.0025' numOctaves='2' seed='", seed + 1,
          "' result='bend'/>"
          "<feDisplacementMap in='streaks' in2='bend' scale='36' xChannelSelector='",
          upright ? "R' yChannelSelector='A" : "A' yChannelSelector='R", "'/>");
    // The order matters: each matrix works on the noise just before it, and the bend needs the
    // merged "streaks". The last step keeps the shape's outline but not its fill.
    return Define("<filter id='%' x='-5%' y='-5%' width='110%' height='110%' color-interpolation-filters='sRGB'>" +
                  noise(0.002, 0.3, 2) + streaks(0.8, 0.33, "fine") + noise(0.0011, 0.018, 3) +
                  streaks(0.6, 0.27, "broad") +
                  "<feMerge result='streaks'><feMergeNode in='broad'/><feMergeNode in='fine'/></feMerge>" + bend +
                  "<feComposite in2='SourceAlpha' operator='in'/></filter>");
}

std::string Svg::Text() const {
    return S("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 ", w, " ", h, "' width='", w, "' height='", h,
             "'><defs>", defs_, "</defs>", body_, "</svg>");
}

// "sign tick gold size=40" leaves tick and gold as plain words 0 and 1, and 40 under size. A
// repeated key keeps its last value.
Words::Words(const std::string& line) {
    std::istringstream words(line);
    std::string word;
    words >> word;  // the drawing's own name
    while (words >> word) {
        const size_t equals = word.find('=');
        if (equals == std::string::npos)
            plain_.push_back(word);
        else
            keyed_[word.substr(0, equals)] = word.substr(equals + 1);
    }
}

std::string Words::At(size_t index, std::string otherwise) const {
    return index < plain_.size() ? plain_[index] : otherwise;
}

std::string Words::Get(const std::string& key, std::string otherwise) const {
    const auto found = keyed_.find(key);
    return found == keyed_.end() ? otherwise : found->second;
}

// A missing or empty value gives `otherwise`, but text that is no number gives 0.
double Words::Number(const std::string& key, double otherwise) const {
    const std::string text = Get(key);
    return text.empty() ? otherwise : std::atof(text.c_str());
}

int Words::Count(size_t index, int otherwise) const {
    return index < plain_.size() ? std::atoi(plain_[index].c_str()) : otherwise;
}

bool Words::Has(const std::string& word) const {
    for (const std::string& one : plain_)
        if (one == word) return true;
    return false;
}

std::string Rect(double x, double y, double w, double h, double r, const std::string& attributes) {
    return S("<rect x='", x, "' y='", y, "' width='", w, "' height='", h, "' rx='", r, "' ", attributes, "/>");
}

std::string Circle(double x, double y, double r, const std::string& attributes) {
    return S("<circle cx='", x, "' cy='", y, "' r='", r, "' ", attributes, "/>");
}

std::string Line(const std::string& path, Color color, double width, const std::string& more) {
    return S("<path d='", path, "' fill='none' stroke='", color, "' stroke-width='", width,
             "' stroke-linecap='round' stroke-linejoin='round' ", more, "/>");
}

std::string Fill(const std::string& path, Color color, const std::string& more) {
    return S("<path d='", path, "' fill='", color, "' ", more, "/>");
}

std::string Fill(const std::string& path, const std::string& paint, const std::string& more) {
    return S("<path d='", path, "' fill='", paint, "' ", more, "/>");
}

// SVG applies these from right to left: scale, turn, move. With scale 2 and turn 90 at (100, 50),
// the point (10, 0) lands on (100, 70).
std::string At(double x, double y, double scale, const std::string& content, double turn) {
    return S("<g transform='translate(", x, " ", y, ") rotate(", turn, ") scale(", scale, ")'>", content, "</g>");
}

double Corner(double height) { return height >= 48 ? 14 : 7; }

std::string Star(double x, double y, double r, const std::string& attributes, double inner) {
    std::string points;
    for (int i = 0; i < 10; ++i) {
        // Ten points 36 degrees apart, beginning straight up; the odd ones lie at the inner
        // radius.
        const double angle = (i * 36 - 90) * M_PI / 180, reach = i % 2 ? r * inner : r;
        points += S(x + reach * std::cos(angle), ",", y + reach * std::sin(angle), " ");
    }
    return S("<polygon points='", points, "' ", attributes, "/>");
}
