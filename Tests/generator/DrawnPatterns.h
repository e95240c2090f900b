/*
 * Reads the pattern drawings from their .pat files and tests them against the global board point
 * by point, so that the generator's own matching can be compared with a plain one. A Laid joins a
 * drawing to an anchor on the board, a symmetry and a colour. FindPlace chooses an anchor for
 * which IsInPlace holds, and Fits then compares the stones. DatabaseOf and RecordOf lead from a
 * drawing to its entry in the generator's tables. The board size must be set before a drawing is
 * placed.
 */
#pragma once

#include <algorithm>
#include <filesystem>
#include <map>
#include <random>
#include <set>
#include <string>
#include <vector>

#include "boards/DrawnPosition.h"
#include "patterns/Patterns.h"

// The patterns as their files draw them, laid on the board and looked for without any of the generator's tables

inline std::vector<Patterns::Pattern> ReadDrawings(bool corners) {
    std::vector<Patterns::Pattern> patterns;
    // The order in which a directory is walked is unspecified, so nothing may depend on a
    // pattern's index in the result.
    for (const auto& file : std::filesystem::recursive_directory_iterator(PATTERN_FOLDER)) {
        if (file.path().extension() != ".pat") continue;
        for (Patterns::Pattern& pattern : Patterns::ReadFile(file.path())) {
            if (pattern.database->is_corner == corners) patterns.push_back(pattern);
        }
    }
    return patterns;
}

inline const std::vector<Patterns::Pattern>& DrawnPatterns() {
    // Read once, at the first call, and kept until the program ends, so a Laid may hold a pointer
    // into the vector.
    static const std::vector<Patterns::Pattern> all = ReadDrawings(false);
    return all;
}
inline const std::vector<Patterns::Pattern>& DrawnCorners() {
    static const std::vector<Patterns::Pattern> all = ReadDrawings(true);
    return all;
}

inline zavgo::pattern_db* DatabaseOf(const Patterns::Pattern& pattern) {
    using namespace zavgo;
    static const std::map<std::string, pattern_db*> databases = {
        {"pat", &pat_db},
        {"fusekipat", &fusekipat_db},
        {"endpat", &endpat_db},
        {"barrierspat", &barrierspat_db},
        {"influencepat", &influencepat_db},
        {"defpat", &defpat_db},
        {"attpat", &attpat_db},
        {"conn", &conn_db},
        {"handipat", &handipat_db},
        {"owl_defendpat", &owl_defendpat_db},
        {"owl_attackpat", &owl_attackpat_db},
        {"owl_vital_apat", &owl_vital_apat_db},
        {"aa_attackpat", &aa_attackpat_db},
    };
    // A name that is not in the map throws std::out_of_range, so a new database has to be entered
    // above.
    return databases.at(pattern.database->name);
}

inline const zavgo::pattern* RecordOf(const Patterns::Pattern& drawn) {
    // The table ends with a record whose patn is null. If no name matches, that end record is
    // returned and not a null pointer, so callers have to look at patn.
    const zavgo::pattern* record = DatabaseOf(drawn)->pattern_table;
    while (record->patn && record->pattern_name != drawn.name) ++record;
    return record;
}

// A drawing laid on the board
struct Laid {
    // Not owned; the drawing must outlive this object.
    const Patterns::Pattern* pattern;
    Patterns::Place anchor;  // on the board, from 0
    // The colour must be 1 or 2, because 3 - own is used for the opponent.
    int symmetry, own;       // own: the colour drawn as O

    Patterns::Place On(Patterns::Place drawn) const {
        // The offset from the pattern's anchor is turned, then added to the anchor on the board.
        // With a symmetry that changes nothing, drawn (2, 3), pattern anchor (1, 1) and board
        // anchor (5, 5) give (6, 7). The result may lie off the board.
        const Patterns::Place place = Patterns::Transform(drawn - pattern->anchor, symmetry);
        return {anchor.row + place.row, anchor.column + place.column};
    }
    int Point(Patterns::Place drawn) const { return zavgo::point_at(On(drawn).row, On(drawn).column); }
    int Move() const { return Point(pattern->move); }

    static bool IsOnBoard(Patterns::Place place) {
        const int last = zavgo::board_size - 1;
        return place.row >= 0 && place.row <= last && place.column >= 0 && place.column <= last;
    }

    // Whether the drawing's edges are those of the board, and all its points that matter lie on the board
    bool IsInPlace() const {
        const int height = pattern->Height(), width = pattern->Width();
        // One point just outside each side of the drawing. If that side is an edge, the point must
        // fall off the board. For height 3, pattern anchor row 1 and no turning, a bottom edge on
        // a board of 9 needs anchor row 7: 7 + 2 = 9 is outside, while the last drawn row lands on
        // 8.
        const std::pair<unsigned, Patterns::Place> beyond[] = {{Patterns::kTop, {-1, pattern->anchor.column}},
                                                               {Patterns::kBottom, {height, pattern->anchor.column}},
                                                               {Patterns::kLeft, {pattern->anchor.row, -1}},
                                                               {Patterns::kRight, {pattern->anchor.row, width}}};
        for (const auto& [edge, place] : beyond) {
            if (pattern->edges & edge && IsOnBoard(On(place))) return false;
        }
        for (int row = 0; row < height; ++row) {
            for (int column = 0; column < width; ++column) {
                const Patterns::Place place{row, column};
                const bool has_letter =
                    std::ranges::any_of(pattern->labels, [&](auto& l) { return l.second == place; });
                // In a listed database a '~' without a letter may hang over the edge. In the
                // others every point of the rectangle has to be on the board.
                const bool matters = !pattern->database->listed || pattern->At(place) != '~' || has_letter;
                if (matters && !IsOnBoard(On({row, column}))) return false;
            }
        }
        return true;
    }

    bool Accepts(char point, int stone) const {
        // Capitals demand that colour. Small letters only exclude the other one, so 'o' takes an
        // empty point or an own stone. Any other sign, the move included, demands an empty point.
        switch (point) {
            case '~': return true;
            case 'O': return stone == own;
            case 'X': return stone == 3 - own;
            case 'o': return stone != 3 - own;
            case 'x': return stone != own;
            default: return stone == zavgo::EMPTY;
        }
    }

    // Points of the board with what the drawing says about them
    std::set<std::pair<int, char>> Points() const {
        std::set<std::pair<int, char>> points;
        for (int row = 0; row < pattern->Height(); ++row) {
            for (int column = 0; column < pattern->Width(); ++column) {
                if (pattern->At({row, column}) != '~') points.emplace(Point({row, column}), pattern->At({row, column}));
            }
        }
        return points;
    }

    bool Fits() const {
        // This has to come first, since the points found below are used as indexes into the board.
        if (!IsInPlace()) return false;
        const auto points = Points();
        return std::ranges::all_of(points, [&](const auto& p) { return Accepts(p.second, zavgo::board[p.first]); });
    }
};

// Chooses a random place for the drawing. Where it has edges, they must lie on those of the board. False if it fits
// nowhere.
inline bool FindPlace(Laid& laid, std::mt19937& random) {
    std::vector<Patterns::Place> places;
    for (int row = 0; row < zavgo::board_size; ++row) {
        for (int column = 0; column < zavgo::board_size; ++column) {
            // The search works on the caller's object, so its pattern and symmetry must be set
            // beforehand. When nothing fits, the last anchor tried is left in it.
            laid.anchor = {row, column};
            if (laid.IsInPlace()) places.push_back(laid.anchor);
        }
    }
    if (places.empty()) return false;
    laid.anchor = places[random() % places.size()];
    return true;
}
