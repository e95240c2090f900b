// The common set of signs: drawn on a 64 x 64 grid with lines of 5 and round ends, in the colour the caller asks for.
#include "Pictures.h"

#include <cstdlib>
#include <iostream>

namespace {

// "L" parts are lines, "F" parts are filled, "C" parts are cut out of what lies below (drawn in the ground's tone).
struct Part {
    // Sign compares this with 'L' only: such a part is stroked, and a part of another kind is
    // filled in the sign's colour.
    char kind;
    // SVG path data in grid units, y down. It is set between single quotes in the markup, so it
    // must not contain one. The pointer goes to a string literal, which lives as long as the
    // program.
    const char* path;
};

// The parts of a sign are painted in the order given, later ones on top. Capital letters in a path
// are absolute positions, small ones are relative: "tick" runs from (11, 34) down to (26, 49) and
// up to (54, 17). Round shapes begin at their top. They are either two half arcs, as in "clock"
// from (32, 7) to (32, 57) and back, or one arc that stops 0.1 short and is closed with Z, because
// an arc that ends where it began draws nothing. A line reaches 2.5 units beyond its path on
// either side, so paths keep that far from the edge.
const std::map<std::string, std::vector<Part>, std::less<>> kSigns = {
    {"left", {{'F', "M40 12 Q44 10 44 15 V49 Q44 54 40 52 L15 35 Q12 32 15 29 Z"}}},
    {"right", {{'F', "M24 12 Q20 10 20 15 V49 Q20 54 24 52 L49 35 Q52 32 49 29 Z"}}},
    {"first",
     {{'F', "M36 14 Q39 12 39 16 V48 Q39 52 36 50 L16 34 Q14 32 16 30 Z"},
      {'F', "M58 14 Q61 12 61 16 V48 Q61 52 58 50 L38 34 Q36 32 38 30 Z"},
      {'L', "M7 14 V50"}}},
    {"last",
     {{'F', "M28 14 Q25 12 25 16 V48 Q25 52 28 50 L48 34 Q50 32 48 30 Z"},
      {'F', "M6 14 Q3 12 3 16 V48 Q3 52 6 50 L26 34 Q28 32 26 30 Z"},
      {'L', "M57 14 V50"}}},
    {"cross", {{'L', "M16 16 L48 48 M48 16 L16 48"}}},
    {"tick", {{'L', "M11 34 L26 49 L54 17"}}},
    {"plus", {{'L', "M32 12 V52 M12 32 H52"}}},
    {"arrow", {{'L', "M8 32 H52 M36 15 L54 32 L36 49"}}},
    {"up", {{'F', "M32 6 L56 32 H43 V56 H21 V32 H8 Z"}}},
    {"down", {{'F', "M32 58 L56 32 H43 V8 H21 V32 H8 Z"}}},
    {"download", {{'L', "M32 8 V38 M19 27 L32 40 L45 27 M10 44 V54 H54 V44"}}},
    {"person", {{'F', "M32 6 a13 13 0 0 1 0 26 a13 13 0 0 1 0 -26 Z"}, {'F', "M8 58 Q8 37 32 37 Q56 37 56 58 Z"}}},
    {"friends",
     {{'F', "M23 10 a11 11 0 0 1 0 22 a11 11 0 0 1 0 -22 Z"},
      {'F', "M3 56 Q3 37 23 37 Q43 37 43 56 Z"},
      {'F', "M45 15 a9 9 0 0 1 0 18 q-3 0 -5 -1 q5 -8 0 -16 q2 -1 5 -1 Z"},
      {'F', "M48 56 H61 Q61 38 43 37 Q49 43 48 56 Z"}}},
    {"addfriend",
     {{'F', "M26 10 a11 11 0 0 1 0 22 a11 11 0 0 1 0 -22 Z"},
      {'F', "M5 56 Q5 37 26 37 Q36 37 41 42 V56 Z"},
      {'L', "M51 26 V46 M41 36 H61"}}},
    {"computer",
     {{'L', "M8 12 H56 V44 H8 Z M24 55 H40 M32 45 V54"},
      {'F', "M25 21 a6 6 0 0 1 0 12 a6 6 0 0 1 0 -12 Z"},
      {'L', "M40 24.5 a3 3 0 0 1 0 5 a3 3 0 0 1 0 -5"}}},
    {"phone", {{'L', "M19 6 H45 Q48 6 48 9 V55 Q48 58 45 58 H19 Q16 58 16 55 V9 Q16 6 19 6 Z M29 49 H35"}}},
    {"window", {{'L', "M7 11 H57 V53 H7 Z M7 23 H57"}, {'F', "M13 15 h5 v4 h-5 Z M21 15 h5 v4 h-5 Z"}}},
    {"windows", {{'L', "M22 9 H57 V37 H22 Z M22 18 H57 M14 27 H7 V55 H42 V46"}}},
    {"gear",
     {{'L', "M32 22 a10 10 0 0 1 0 20 a10 10 0 0 1 0 -20 Z"},
      {'L',
       "M32 6 V12 M32 52 V58 M6 32 H12 M52 32 H58 M13.6 13.6 L17.9 17.9 M46.1 46.1 L50.4 50.4 M50.4 13.6 L46.1 17.9 "
       "M17.9 46.1 L13.6 50.4"},
      {'L', "M32 13 a19 19 0 0 1 0 38 a19 19 0 0 1 0 -38 Z"}}},
    {"palette",
     {{'L',
       "M32 8 C14 8 6 20 6 32 C6 46 18 56 30 56 C38 56 36 48 34 45 C32 41 35 38 40 38 H48 C55 38 58 33 58 28 C58 16 46 "
       "8 32 8 Z"},
      {'F',
       "M20 24 a4 4 0 1 1 -0.1 0 Z M32 17 a4 4 0 1 1 -0.1 0 Z M45 22 a4 4 0 1 1 -0.1 0 Z M17 37 a4 4 0 1 1 -0.1 0 Z"}}},
    {"question", {{'L', "M20 22 Q20 9 32 9 Q45 9 45 21 Q45 30 32 35 V42"}, {'F', "M32 49 a4.2 4.2 0 1 1 -0.1 0 Z"}}},
    {"info",
     {{'L', "M32 7 a25 25 0 0 1 0 50 a25 25 0 0 1 0 -50 Z M32 30 V45"}, {'F', "M32 16 a3.8 3.8 0 1 1 -0.1 0 Z"}}},
    {"crown", {{'F', "M7 18 L20 31 L32 10 L44 31 L57 18 L52 45 H12 Z"}, {'L', "M14 53 H50"}}},
    {"bell",
     {{'F', "M32 7 C20 7 16 17 16 27 C16 38 10 41 9 46 H55 C54 41 48 38 48 27 C48 17 44 7 32 7 Z"},
      {'L', "M27 54 Q32 59 37 54"}}},
    {"speaker", {{'F', "M6 23 H18 L34 10 V54 L18 41 H6 Z"}, {'L', "M43 23 Q49 32 43 41 M51 15 Q62 32 51 49"}}},
    {"note",
     {{'F', "M16 41 a9 8 0 1 1 -0.1 0 Z M45 35 a9 8 0 1 1 -0.1 0 Z"}, {'L', "M25 49 V15 L54 9 V43 M25 24 L54 18"}}},
    {"clock", {{'L', "M32 7 a25 25 0 0 1 0 50 a25 25 0 0 1 0 -50 Z M32 17 V33 L42 39"}}},
    {"play", {{'L', "M8 13 H56 V51 H8 Z"}, {'F', "M26 22 L43 32 L26 42 Z"}}},
    {"film", {{'L', "M6 14 H42 V50 H6 Z"}, {'F', "M45 27 L59 18 V46 L45 37 Z"}}},
    {"ticket",
     {{'L', "M6 16 H58 V26 Q51 28 51 32 Q51 36 58 38 V48 H6 V38 Q13 36 13 32 Q13 28 6 26 Z"},
      {'F', "M32 20.5 L35.2 28 L43.2 28.6 L37 33.8 L39 41.6 L32 37.4 L25 41.6 L27 33.8 L20.8 28.6 L28.8 28 Z"}}},
    {"wheel",
     {{'L', "M32 7 a25 25 0 0 1 0 50 a25 25 0 0 1 0 -50 Z M32 8 V56 M11 20 L53 44 M11 44 L53 20"},
      {'F', "M32 25 a7 7 0 1 1 -0.1 0 Z"}}},
    {"eye", {{'L', "M5 32 Q32 4 59 32 Q32 60 5 32 Z"}, {'F', "M32 22 a10 10 0 1 1 -0.1 0 Z"}}},
    {"trophy",
     {{'F', "M17 7 H47 V22 Q47 38 32 39 Q17 38 17 22 Z"},
      {'L', "M16 13 H7 Q7 28 18 29 M48 13 H57 Q57 28 46 29 M32 40 V50 M20 55 H44"}}},
    {"book", {{'L', "M32 15 Q20 8 7 12 V50 Q20 46 32 54 Q44 46 57 50 V12 Q44 8 32 15 Z M32 15 V52"}}},
    {"stones", {{'L', "M24 11 a17 17 0 0 1 0 34 a17 17 0 0 1 0 -34 Z"}, {'F', "M43 24 a16 16 0 1 1 -0.1 0 Z"}}},
    {"trash", {{'L', "M10 17 H54 M24 16 V9 H40 V16 M15 18 L18 56 H46 L49 18 M27 28 V46 M37 28 V46"}}},
    {"bookmark", {{'F', "M16 7 H48 V57 L32 44 L16 57 Z"}}},
    {"pencil", {{'L', "M11 53 L14 41 L43 12 L52 21 L23 50 Z M37 18 L46 27"}}},
    {"reset", {{'L', "M13 21 A23 23 0 1 1 9 36 M12 8 V22 H26"}}},
    {"bars", {{'F', "M8 34 H20 V55 H8 Z M26 22 H38 V55 H26 Z M44 9 H56 V55 H44 Z"}}},
    {"barsreset",
     {{'F', "M5 36 H15 V54 H5 Z M20 26 H30 V54 H20 Z"}, {'L', "M40 33 A11 11 0 1 1 38 43 M39 26 V34 H47"}}},
    {"steps", {{'L', "M6 54 H20 V40 H34 V26 H48 V12 H58 M8 26 L20 12 M10 12 H20 V22"}}},
    {"test",
     {{'L', "M12 7 H52 V39 M12 7 V57 H30 M21 19 H43 M21 30 H36"},
      {'F', "M45 36 a10 10 0 1 1 -0.1 0 Z M38 53 L45 51 L52 53 V63 L45 58 L38 63 Z"}}},
    {"star", {{'F', "M32 5 L40 23.5 L60 25.5 L45 39 L49.5 58.5 L32 48 L14.5 58.5 L19 39 L4 25.5 L24 23.5 Z"}}},
    {"flag", {{'L', "M14 6 V58"}, {'F', "M17 9 Q27 4 36 10 Q45 15 54 10 V36 Q45 41 36 36 Q27 30 17 35 Z"}}},
    {"face",
     {{'L', "M32 7 a25 25 0 0 1 0 50 a25 25 0 0 1 0 -50 Z M21 39 Q32 50 43 39"},
      {'F', "M23 22 a4 4 0 1 1 -0.1 0 Z M41 22 a4 4 0 1 1 -0.1 0 Z"}}},
    {"clover",
     {{'F', "M31 31 C14 33 8 22 14 15 C20 9 26 13 31 20 C28 10 36 4 43 8 C52 13 47 26 33 31 Z"},
      {'F', "M33 32 C50 29 57 38 52 46 C46 53 38 49 34 42 C36 52 29 58 21 54 C12 49 17 36 31 32 Z"},
      {'L', "M34 34 Q42 48 54 58"}}},
    {"switch", {{'L', "M12 20 H50 M40 9 L51 20 L40 31 M52 44 H14 M24 33 L13 44 L24 55"}}},
    {"call", {{'F', "M17 7 L26 20 L20 27 Q25 39 37 44 L44 38 L57 47 Q55 57 46 57 Q12 55 7 18 Q7 9 17 7 Z"}}},
    {"broken",
     {{'L',
       "M27 20 L34 13 Q43 6 51 14 Q58 22 51 30 L45 36 M37 44 L30 51 Q21 58 13 50 Q6 42 13 34 L19 28 M16 10 L21 17 M7 "
       "20 L15 22 M48 54 L43 47 M57 44 L49 42"}}},
    {"door", {{'L', "M34 9 H14 V55 H34 M27 32 H56 M45 20 L57 32 L45 44"}}},
    {"people2",
     {{'F', "M18 10 a9 9 0 1 1 -0.1 0 Z M46 10 a9 9 0 1 1 -0.1 0 Z"},
      {'F', "M4 54 Q4 32 18 32 Q27 32 30 40 V54 Z M60 54 Q60 32 46 32 Q37 32 34 40 V54 Z"}}},
    {"stretch", {{'L', "M18 6 H46 V58 H18 Z M32 15 V49 M26 21 L32 14 L38 21 M26 43 L32 50 L38 43"}}},
    {"fit", {{'L', "M18 6 H46 V58 H18 Z"}, {'F', "M22 18 H42 V46 H22 Z"}}},
};

}  // namespace

// Returns the markup of a sign with its middle at (x, y) and leaves it to the caller to add it to
// a picture, so a sign can also be part of a larger group. `size` is the side of the whole 64 x 64
// grid, not of the visible shape, which is often a little smaller.
std::string Sign(Svg&, const std::string& name, double x, double y, double size, Color color) {
    const auto found = kSigns.find(name);
    // A misspelt name ends the whole run with exit code 1, so that no picture is made with its
    // sign missing. Callers need not check the result.
    if (found == kSigns.end()) {
        std::cerr << "pictures: there is no sign \"" << name << "\"\n";
        std::exit(1);
    }
    // All parts are joined into one string first, so that a single transform can place and scale
    // the sign as a whole.
    std::string parts;
    // Widths here are in grid units and shrink or grow with the sign: the line of 5 is 2.5 wide at
    // size 32. A filled part also gets an outline of 2 in its own colour, which makes it 1 unit
    // larger all round and rounds its corners, to go with the round ends of the lines.
    for (const Part& part : found->second)
        parts += part.kind == 'L'
                     ? Line(part.path, color, 5)
                     : Fill(part.path, color, S("stroke='", color, "' stroke-width='2' stroke-linejoin='round'"));
    // Moves the grid's corner half a size up and to the left. Size 32 at (100, 50) puts the corner
    // at (84, 34) with scale 0.5, and so the grid's middle (32, 32) lands on (100, 50) again.
    return At(x - size / 2, y - size / 2, size / 64, parts);
}

// Only enters the function in the table under the name "sign"; nothing is drawn until a picture's
// line asks for it. The lambda captures nothing, so it stays valid after this call.
void AddSigns(Drawings& all) {
    // sign NAME [COLOUR] [size=N]: the sign alone
    all["sign"] = [](Svg& svg, const Words& words) {
        // The name and colour are taken by position, the rest by key, so x=, y= and size= may
        // stand anywhere after the drawing's name. Without them the sign sits in the middle and
        // takes 0.92 of the shorter side: in a picture of 100 x 60 it is 55.2 large at (50, 30),
        // which leaves 2.4 free above and below. A colour may be a palette name or a # value, as
        // Tone reads both.
        svg.Add(Sign(svg, words.At(0), words.Number("x", svg.w / 2), words.Number("y", svg.h / 2),
                     words.Number("size", std::min(svg.w, svg.h) * 0.92), Tone(words.At(1, "white"))));
    };
}
