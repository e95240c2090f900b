#pragma once

#include <filesystem>
#include <fstream>
#include <sstream>

#include "EngineBoard.h"
#include "GameLogic/Counting/BadukCalcEngine.h"

// Counted positions as text. One drawing says what stands on the board and what becomes of it: `X` and `O` live, `x`
// and `o` are dead, `b` and `w` are territory, `.` is neutral.
//
//     b X O w
//     X X O w
//     . . O O

inline const char kResultMarks[] = ".XOxobw";

struct CountedBoard {
    int lines = 0;
    std::string map;  // a mark for every point, row by row
    int score[2]{}, prisoners[2]{};

    std::string Print() const {
        std::string text;
        for (size_t i = 0; i < map.size(); ++i) text += {map[i], (i + 1) % lines == 0 ? '\n' : ' '};
        return text;
    }
};

// Lets the counting engine judge what stands on the rules engine's board.
inline CountedBoard Count(CBadukCalcEngine& calc, CBadukEngine& rules, bool early = false) {
    CountedBoard result;
    result.lines = rules.m_nLineSize - 2;
    calc.m_pBadukEngine = &rules;
    calc.SetBadukPanInfo(rules.m_pBadukPan);
    calc.Process(result.lines, early);
    uint8_t codes[361] = {};
    calc.GetLastData(0, codes, &result.score[0], &result.score[1], &result.prisoners[0], &result.prisoners[1], false);
    for (int y = 0; y < result.lines; ++y) {
        for (int x = 0; x < result.lines; ++x) result.map += kResultMarks[codes[x * 19 + y]];
    }
    return result;
}

// The stones of a counted position, as EngineBoard.h takes them
inline std::string StonesOf(std::string map) {
    for (char& c : map) c = c == 'x' ? 'X' : c == 'o' ? 'O' : c == 'b' || c == 'w' ? '.' : c;
    return map;
}

struct CountedPosition {
    std::string name;
    std::string map;     // marks without blanks
    bool grows = false;  // holds on larger boards as well, when the last row and the last column are repeated
    bool open = false;   // its count is not right yet

    int Lines() const { return ParseBoard(StonesOf(map)).lines; }

    std::string On(int size) const {
        std::string larger;
        const int lines = Lines();
        for (int y = 0; y < size; ++y) {
            for (int x = 0; x < size; ++x) larger += map[std::min(y, lines - 1) * lines + std::min(x, lines - 1)];
        }
        return larger;
    }
};

// Positions stand one below the other in a file, each under a line `# name`, or `+ name` if it grows. A question mark
// before that line says that its count is still wrong. Other lines are prose.
inline std::vector<CountedPosition> ReadPositions(std::istream& in) {
    std::vector<CountedPosition> positions;
    for (std::string line; std::getline(in, line);) {
        const bool open = line.starts_with('?');
        if (open) line.erase(0, 1);
        if (line.starts_with("# ") || line.starts_with("+ ")) {
            positions.push_back({line.substr(2), "", line[0] == '+', open});
            continue;
        }
        std::erase_if(line, [](char c) { return c == ' ' || c == '\r'; });
        if (line.empty() || line.find_first_not_of(kResultMarks) != std::string::npos) continue;
        if (positions.empty()) positions.push_back({"board", ""});
        positions.back().map += line;
    }
    return positions;
}

inline std::vector<CountedPosition> AllPositions(const char* folder) {
    std::vector<CountedPosition> all;
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        std::ifstream in(file.path());
        for (CountedPosition& position : ReadPositions(in)) all.push_back(std::move(position));
    }
    return all;
}
