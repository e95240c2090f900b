#pragma once
// Patterns of the move generator as their files describe them, on the way to the tables that the generator is built
// with. Classes/Lib/GameLogic/BadukAiEngine/patterns/README.md tells how to write a description.

#include <compare>
#include <iosfwd>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace Patterns {

struct Place {
    int row = 0, column = 0;
    auto operator<=>(const Place&) const = default;
    Place operator-(Place other) const { return {row - other.row, column - other.column}; }
};

enum { kTop = 1, kBottom = 2, kRight = 4, kLeft = 8 };

// How a database is matched, and what its patterns may ask
struct Database {
    const char* name;    // of the generator's variable, without _db
    const char* listed;  // the points that may hold stones of the group in question; null without an automaton
    const char *states_asset, *links_asset;  // of an automaton too large to be compiled in; null for any other
    bool attributes;
    bool while_reading;  // the status of groups says nothing then
    bool move_may_be_anchor;
    bool is_corner = false;  // sequences counted from a corner of the board; no anchor
};
extern const std::vector<Database> kDatabases;
const Database* FindDatabase(std::string_view name);

struct Source {
    std::string path;
    std::vector<std::string> lines;
};

struct Spot {  // in a file; line and column count from 1
    const Source* source = nullptr;
    int line = 0, column = 0;
};

// Part of a pattern's function, pasted as it is
struct Code {
    std::string text;  // with the line breaks of the file
    Spot spot;         // where it begins
    explicit operator bool() const { return !text.empty(); }
};

struct Attribute {
    std::string type;  // PA_...
    std::string value = "0";
    char target = 0;  // a label, or 0
};

struct Pattern {
    std::string name;
    const Database* database = nullptr;
    Spot spot;
    bool own_anchor = true;
    std::vector<std::string> classes;  // PC_...
    std::vector<Attribute> attributes;
    std::string value = "0", helper;
    int symmetries = 0;  // 0: as the drawing says
    std::string unlisted;

    // The drawing: . empty, O own, X the opponent's, o and x the same or empty, 5 to 7 marked, ~ anything
    std::vector<std::string> rows;
    Spot drawn;  // its first line
    unsigned edges = 0;
    Place anchor, move;
    std::map<char, Place> labels;

    Code condition, action, followup;
    bool HasFunction() const { return condition || action || followup; }

    int Height() const { return static_cast<int>(rows.size()); }
    int Width() const { return static_cast<int>(rows[0].size()); }
    char At(Place place) const {
        const bool inside = place.row >= 0 && place.row < Height() && place.column >= 0 && place.column < Width();
        return inside ? rows[place.row][place.column] : '~';
    }
};

// --- Faults are collected, so that one run shows them all: file:line: text, the line, and a mark below it.
void Fault(Spot spot, const std::string& text);
int FaultCount();

// --- Read.cpp
std::vector<Pattern> ReadFile(const std::string& path);  // the source stays for as long as the program runs

// --- Terms.cpp: what stands in the functions
struct Word {  // a name in an expression with what is given to it
    std::string name;
    std::vector<std::string> arguments;  // of a call
    size_t at = 0;                       // in the text
};
std::vector<Word> WordsOf(const std::string& text);
int InterchangeableArguments(const Word& word);  // how many of its last arguments may change places
void CheckFunctions(const Pattern& pattern);
double CheckCost(const Pattern& pattern);                           // how long the condition takes; 1 is one reading
std::set<char> LabelsIn(const Pattern& pattern, const Code& code);  // the move is M

// --- Shape.cpp
int GridIndex(Place from_origin);
struct ListedPoint {
    Place place;  // from the anchor
    char point;
};
std::vector<ListedPoint> ListedPoints(const Pattern& pattern);
int Symmetries(const Pattern& pattern);
struct Prefilter {
    unsigned mask[8], value[8];
};
Prefilter StonesNearAnchor(const Pattern& pattern);
Place Transform(Place place, int symmetry);
std::string Shape(const Pattern& pattern);  // equal for patterns that look alike, turned and mirrored too

// --- Automaton.cpp
struct Automaton {
    struct State {
        int next[4] = {};  // states; 0: none
        int link = 0;
    };
    struct Link {
        int pattern = -1, next = 0;
    };
    std::vector<State> states;
    std::vector<Link> links;
};
Automaton BuildAutomaton(const std::vector<const Pattern*>& patterns);
double Burden(const Pattern& pattern);  // how much it adds to an automaton: more if it is ruled out late

// --- Source.cpp
std::string FunctionsSource(const std::vector<Pattern>& patterns);  // for the patterns of one file
std::string TableSource(const Database& database, const std::vector<const Pattern*>& patterns,
                        const Automaton& automaton);
std::string FunctionName(const Pattern& pattern);
std::string FunctionDeclaration(const Pattern& pattern);  // without the semicolon
int CodeFlags(const Pattern& pattern);
int AddAttributes(std::ostream& out, const Pattern& pattern);  // writes their entries, and returns how many
unsigned Checksum(const Automaton& automaton);                 // 16 bits, by which the generator knows its own asset

// --- Corner.cpp
std::string CornerSource(const Database& database, const std::vector<const Pattern*>& patterns);

}  // namespace Patterns
