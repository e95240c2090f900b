#pragma once
// Life and death of a group that is shut in, read to the end over every move. Knows nothing of the move generator.

#include <bit>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "GameLogic/StoneSets.h"

namespace Problems {

// A problem stands in the upper rows of a board of 15 lines. Sets of its points are bits, row by row.
using Points = unsigned __int128;
const int kLines = 15, kRows = 8, kStride = 16, kNone = -1;

constexpr Points Only(int point) { return Points{1} << point; }
constexpr int At(int row, int column) { return row * kStride + column; }
constexpr Points kBoard = [] {
    Points rows = 0;
    for (int row = 0; row < kRows; ++row) rows |= Points{(1 << kLines) - 1} << At(row, 0);
    return rows;
}();

inline int Count(Points set) { return std::popcount(uint64_t(set)) + std::popcount(uint64_t(set >> 64)); }
inline int First(Points set) {
    return uint64_t(set) ? std::countr_zero(uint64_t(set)) : 64 + std::countr_zero(uint64_t(set >> 64));
}
inline Points Beside(Points set) { return (set << 1 | set >> 1 | set << kStride | set >> kStride) & kBoard; }
inline Points Around(Points set) {  // with the diagonals, and the set itself
    const Points wide = (set | set << 1 | set >> 1) & kBoard;
    return wide | wide << kStride | wide >> kStride;
}
inline Points Spread(Points from, Points within) { return ::Spread(from, within, Beside); }
std::vector<int> Each(Points set);

struct Position {
    Points defenders = 0, attackers = 0;
    Points inside = 0;  // where stones may be played or taken
    int key = kNone;    // the group lives if this stone stays, in seki too
    int ko = kNone;
    bool attacker_moves = false;

    Points Empty() const { return inside & ~(defenders | attackers); }
    Points Wall() const { return Spread(attackers & ~inside, attackers); }  // stones that cannot be taken
    bool Play(int point);  // kNone passes; false for suicide. The ko is not looked at.
};

// One line: who moves, then the rows between slashes. X attacks, O defends, K is the key stone, # the wall; a - lies
// outside.
std::string Write(const Position& position);
std::optional<Position> Read(const std::string& line);

enum Result { kLoses, kKo, kWins };  // for the side to move

struct Solution {
    Result result = kLoses;
    Points moves = 0;         // all that reach it
    bool needs_move = false;  // passing is worse
};

class Solver {
public:
    // Both return nothing if they would need more nodes. Until Forget, what was read is remembered.
    std::optional<Solution> Solve(const Position& position, long most_nodes);
    std::optional<Result> Outcome(const Position& position, long most_nodes);
    void Forget() { ++m_age; }
    long Nodes() const { return m_nodes; }

private:
    // How many ends of the search must still turn out one way to show that the side to move wins, or loses; 0: it is
    // shown
    struct Doubt {
        uint32_t to_win = 1, to_lose = 1;
    };
    struct Known {
        uint64_t key = 0;
        Doubt doubt;
    };
    struct Node {
        Position position;
        int threats;  // how often a ko may be retaken at once: above 0 by the attacker, below 0 by the defender
        uint64_t key;
        Doubt doubt;
    };
    std::vector<Known> m_known = std::vector<Known>(1 << 19);
    std::vector<uint64_t> m_line;  // positions on the way here
    std::vector<Node> m_children;  // of all these positions
    uint64_t m_age = 0;
    long m_nodes = 0, m_most_nodes = 0;

    Node Meet(const Position& position, int threats) const;
    void AddChildren(const Node& node);
    Doubt Deepen(Node node, Doubt limit);
    bool Wins(const Position& position, int threats);
    Result After(Position position, int point);
};

}  // namespace Problems
