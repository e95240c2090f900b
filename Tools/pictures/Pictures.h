#pragma once

// The pictures of the app are drawn at build time: a row of Assets/pictures.tsv names a file, its size in design units
// and a drawing; the drawing writes SVG in those units; the packer renders it with two pixels a unit.

#include <cstdio>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

struct Color {
    int r = 0, g = 0, b = 0;
};

// A colour of Assets/palette.tsv by its name, or "#rrggbb". An unknown name ends the program with a clear line.
Color Tone(std::string_view name);
void LoadPalette(const std::string& file);
Color Mix(Color a, Color b, double share_of_b);
inline Color Light(Color c, double share) { return Mix(c, {255, 255, 255}, share); }
inline Color Dark(Color c, double share) { return Mix(c, {0, 0, 0}, share); }
// The ratio of two luminances, from 1 (same) to 21 (black on white).
double Contrast(Color a, Color b);

inline std::string Piece(const std::string& text) { return text; }
inline std::string Piece(const char* text) { return text; }
inline std::string Piece(Color c) {
    char text[8];
    std::snprintf(text, sizeof text, "#%02x%02x%02x", c.r & 255, c.g & 255, c.b & 255);
    return text;
}
inline std::string Piece(double number) {
    char text[32];
    std::snprintf(text, sizeof text, "%.6g", number);
    return text;
}
// Joins texts, numbers and colours.
template <class... Parts>
std::string S(const Parts&... parts) {
    std::string all;
    ((all += Piece(parts)), ...);
    return all;
}

// One picture being drawn. Coordinates are design units, the origin is the upper left corner.
class Svg {
public:
    Svg(double width, double height) : w(width), h(height) {}
    const double w, h;

    template <class... Parts>
    void Add(const Parts&... parts) {
        body_ += S(parts...);
    }
    // Something for <defs>; `%` in the text stands for the id. Returns url(#id).
    std::string Define(std::string text);
    // Gradients over the box of the shape that uses them.
    std::string Down(Color top, Color bottom, double top_alpha = 1, double bottom_alpha = 1);
    std::string Across(Color left, Color right, double left_alpha = 1, double right_alpha = 1);
    std::string Ball(Color inner, Color outer, double cx = 0.36, double cy = 0.3, double radius = 0.75);
    std::string Fade(Color inner, double alpha);  // radial, to transparent
    std::string Blur(double amount);
    std::string Clip(const std::string& shapes);
    // Straight grain along x (or y) in light and dark streaks over whatever the filter is put on.
    std::string Grain(int seed, double strength, bool upright = false);

    std::string Text() const;

private:
    std::string defs_, body_;
    int next_ = 0;
};

// Words after the drawing's name in the table: plain ones in order, `key=value` by key.
class Words {
public:
    explicit Words(const std::string& line);
    std::string At(size_t index, std::string otherwise = "") const;
    std::string Get(const std::string& key, std::string otherwise = "") const;
    double Number(const std::string& key, double otherwise) const;
    int Count(size_t index, int otherwise = 0) const;  // the plain word at index as a number
    bool Has(const std::string& word) const;

private:
    std::vector<std::string> plain_;
    std::map<std::string, std::string> keyed_;
};

using Drawing = std::function<void(Svg&, const Words&)>;
using Drawings = std::map<std::string, Drawing>;
// Each file of drawings adds its own.
void AddControls(Drawings&);
void AddBoards(Drawings&);
void AddScreens(Drawings&);
void AddTitle(Drawings&);
void AddSigns(Drawings&);
void AddFaces(Drawings&);
void AddAnimals(Drawings&);
void AddFlags(Drawings&);
void AddBadges(Drawings&);
void AddGame(Drawings&);
void AddLobby(Drawings&);
void AddPopups(Drawings&);

struct Picture {
    std::string path;
    double width = 0, height = 0;
    std::string drawing;  // its name and words
    std::string inks;     // text colours that stand on it: "white ink@0,30,200,40"
    std::string group;    // the heading above its row: "; --- flags"
};
std::vector<Picture> LoadTable(const std::string& file);
std::string SvgOf(const Picture&, const Drawings&);

// Pixels as cairo has them: 32 bits, alpha first, colours multiplied with it.
struct Pixels {
    int width = 0, height = 0;
    std::vector<unsigned> data;
};
Pixels Render(const std::string& svg, double width, double height, double scale);
bool Pack(const Pixels&, const std::string& file, bool photo);

// Shapes that several files share.
std::string Rect(double x, double y, double w, double h, double r, const std::string& attributes);
std::string Circle(double x, double y, double r, const std::string& attributes);
std::string Line(const std::string& path, Color color, double width, const std::string& more = "");
std::string Fill(const std::string& path, Color color, const std::string& more = "");
std::string Fill(const std::string& path, const std::string& paint, const std::string& more = "");  // with a gradient
std::string At(double x, double y, double scale, const std::string& content, double turn = 0);
double Corner(double height);  // the one corner radius, half of it on small things
// A sign of the common set, centred at (x, y), `size` across.
std::string Sign(Svg&, const std::string& name, double x, double y, double size, Color color);
std::string Star(double x, double y, double r, const std::string& attributes, double inner = 0.5);
std::string Stone(Svg&, double x, double y, double r, bool black, int style = 1);
std::string Hills(unsigned seed, double y, double height, double roughness);  // down to the lower edge of a screen
void Bowl(Svg&, double x, double y, double r, bool black);                    // full of stones
// A coin, counting piece, gold, star or ticket, centred.
std::string Money(Svg&, const std::string& kind, double x, double y, double size);
// Wood as it lies on boards and title bars; style 1 to 4 are the boards a player can choose.
std::string Wood(Svg&, double x, double y, double w, double h, double r, int style = 1, bool upright = false);
// Where the lines of a 720 wide board lie, by their number; the app places stones by the same numbers.
struct Lines {
    double first_x, first_y, pitch;
};
Lines BigLines(int lines);
// The four board themes: night, burst, numbers, faces (whose stones sleep when taken).
std::string ThemeWood(Svg&, double x, double y, double w, double h, int theme);
Color ThemeLine(int theme);
std::string ThemeStone(Svg&, double x, double y, double r, bool black, const std::string& theme, bool asleep = false);
std::string Hair(bool male, int style);  // on a face of 96 x 96
// The flag of a nation code, 60 x 40.
std::string Flag(Svg&, int code);
// A raised button body and a panel over the given box.
void Raised(Svg&, double x, double y, double w, double h, Color color);
void Panel(Svg&, double x, double y, double w, double h, Color color, double alpha = 1);
