#pragma once

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

// Files of games to learn from and to measure against; Tools/README.md tells which were used. A game is one line:
// handicap stones or `-`, the winner (`B`, `W` or `?`), the moves. A point is two letters, column then row, from `a`.
// Colours alternate; there are no passes.

namespace games {

struct Point {
    int column, row;  // from 0
    bool operator==(const Point&) const = default;
};

struct Record {
    int line = 0;  // in its file, from 1
    char winner = '?';
    std::vector<Point> handicap, moves;

    bool IsBlacks(size_t move) const { return (move % 2 == 0) == handicap.empty(); }
};

// Every tenth game is for measuring the move generator, which may learn nothing from it.
enum class Use { Learning, Measuring };
inline Use UseOf(int line) { return line % 10 == 0 ? Use::Measuring : Use::Learning; }

inline bool ReadPoints(const std::string& letters, int lines, std::vector<Point>& points) {
    if (letters == "-") return true;
    const auto is_line = [&](char c) { return c >= 'a' && c < 'a' + lines; };
    if (letters.size() % 2 || !std::all_of(letters.begin(), letters.end(), is_line)) return false;
    for (size_t i = 0; i < letters.size(); i += 2) points.push_back({letters[i] - 'a', letters[i + 1] - 'a'});
    return true;
}

// The games for one use, from a file of games on `lines` lines. Throws if the file is missing or holds anything else.
inline std::vector<Record> Read(const std::string& path, int lines, Use use) {
    std::ifstream in(path);
    if (!in) throw std::runtime_error("cannot read " + path);
    std::vector<Record> records;
    std::string text;
    for (int line = 1; std::getline(in, text); line++) {
        if (UseOf(line) != use) continue;
        Record record;
        record.line = line;
        std::string handicap, moves;
        std::istringstream words(text);
        if (!(words >> handicap >> record.winner >> moves) || !ReadPoints(handicap, lines, record.handicap) ||
            !ReadPoints(moves, lines, record.moves)) {
            throw std::runtime_error(path + ":" + std::to_string(line) + ": no game on " + std::to_string(lines) +
                                     " lines");
        }
        records.push_back(std::move(record));
    }
    return records;
}

}  // namespace games
