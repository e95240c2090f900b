#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "games/GameFile.h"

// A board of 19 lines that knows captures and the ko. It is cheap to copy, because a book keeps one for every position:
// the move generator's LightBoard takes 24 times as much memory, and does not tell which stones a move captures.

namespace books {

using games::Point;

constexpr int kLines = 19, kLast = kLines - 1, kViews = 8;

enum Stone : char { kEmpty, kBlack, kWhite };
inline Stone Other(Stone stone) { return stone == kBlack ? kWhite : kBlack; }

inline int IndexOf(Point point) { return point.row * kLines + point.column; }
inline Point PointAt(int index) { return {index % kLines, index / kLines}; }
inline Point Swapped(Point point) { return {point.row, point.column}; }
inline bool IsOnBoard(Point point) {
    return point.column >= 0 && point.column < kLines && point.row >= 0 && point.row < kLines;
}
inline std::array<Point, 4> Neighbours(Point point) {
    const auto [column, row] = point;
    return {{{column - 1, row}, {column + 1, row}, {column, row - 1}, {column, row + 1}}};
}
inline std::string Letters(Point point) {
    return {static_cast<char>('a' + point.column), static_cast<char>('a' + point.row)};
}

// Views 0 to 3 bring each corner to the upper left; 4 to 7 exchange rows and columns too.
inline Point Viewed(Point point, int view) {
    if (view & 1) point.column = kLast - point.column;
    if (view & 2) point.row = kLast - point.row;
    return view & 4 ? Swapped(point) : point;
}

class Goban {
public:
    struct String {
        std::vector<Point> stones, liberties;
    };

    Stone At(Point point) const { return m_points[IndexOf(point)]; }
    std::optional<Point> Ko() const { return m_ko; }
    void Put(Point point, Stone stone) { m_points[IndexOf(point)] = stone; }

    String StringAt(Point point) const {
        String string{{point}, {}};
        for (size_t i = 0; i < string.stones.size(); ++i) {
            for (const Point next : Neighbours(string.stones[i])) {
                if (!IsOnBoard(next) || At(next) == Other(At(point))) continue;
                std::vector<Point>& list = At(next) == kEmpty ? string.liberties : string.stones;
                if (std::ranges::find(list, next) == list.end()) list.push_back(next);
            }
        }
        return string;
    }

    // Returns the captured stones, or nothing if the move is not allowed.
    std::optional<std::vector<Point>> Play(Point move, Stone stone) {
        if (At(move) != kEmpty || move == m_ko) return {};
        Put(move, stone);
        std::vector<Point> taken;
        for (const Point next : Neighbours(move)) {
            if (!IsOnBoard(next) || At(next) != Other(stone)) continue;
            const String string = StringAt(next);
            if (!string.liberties.empty()) continue;
            for (const Point point : string.stones) Put(point, kEmpty), taken.push_back(point);
        }
        const String own = StringAt(move);
        if (own.liberties.empty()) {
            Put(move, kEmpty);
            return {};
        }
        const bool is_ko = taken.size() == 1 && own.stones.size() == 1 && own.liberties.size() == 1;
        m_ko = is_ko ? std::optional(taken[0]) : std::nullopt;
        return taken;
    }

private:
    std::array<Stone, kLines* kLines> m_points = {};
    std::optional<Point> m_ko;
};

inline Stone MoverOf(const games::Record& game, size_t move) { return game.IsBlacks(move) ? kBlack : kWhite; }

inline Goban WithHandicap(const std::vector<Point>& stones) {
    Goban board;
    for (const Point stone : stones) board.Put(stone, kBlack);
    return board;
}

// The number of a position is the exclusive or of these.
inline unsigned long long KeyOf(Point point, int what) {
    unsigned long long key = (IndexOf(point) * 4 + what + 1) * 0x9E3779B97F4A7C15ull;
    key = (key ^ key >> 30) * 0xBF58476D1CE4E5B9ull;
    key = (key ^ key >> 27) * 0x94D049BB133111EBull;
    return key ^ key >> 31;
}

}  // namespace books
