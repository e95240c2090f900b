#include "Opponent/ChooseMove.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <vector>

#include "BadukAiEngine/Globals.h"
#include "Opponent/Glance.h"

// How many of the moves somebody sees who goes through them once; all at 9 dan. Who reads has better moves to overlook.
static double SeenAt(int level, bool reads) {
    const double below = 1 - level / static_cast<double>(kStrongestLevel);
    return reads ? std::pow(0.0033, std::pow(below, 0.8)) : std::pow(0.011, std::pow(below, 1.2));
}

// How often he looks at a move in that time. Everybody knows that a game begins on the third and fourth lines; then he
// looks at what the last stone wants, and the weak at little else.
static double LooksAt(const CBadukEngine& board, int point, double seen) {
    static constexpr int kNear = 4;
    const double closely = 3 * std::pow(seen, -0.3);
    const int line = LinesFromSides(board, point).first;
    if (board.m_nRecordCount < board.m_nLineSize / 2) return line == 3 || line == 4 ? closely : 0.1;
    return FromLastStone(board, point) <= kNear ? closely : 1;
}

// Of these points, the best first, the first that he sees
static Choice FirstSeen(const CBadukEngine& board, std::vector<int> points, int colour, double seen,
                        std::mt19937& random) {
    const int width = board.m_nLineSize;
    CBadukEngine trial = board;
    std::erase_if(points, [&](int p) { return trial.CalcStone_Check(p % width, p / width, colour) != 0; });
    if (points.empty()) return {};
    for (size_t i = 0;; i = (i + 1) % points.size())
        if (!std::bernoulli_distribution(std::pow(1 - seen, LooksAt(board, points[i], seen)))(random))
            return {points[i] % width, points[i] / width};
}

Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random) {
    return FirstSeen(board, MovesAtAGlance(board, colour, random), colour, SeenAt(level, false), random);
}

// Equally good moves come in any order. Near the end there are only small moves left, and nobody goes astray.
Choice ChooseGenerated(const CBadukEngine& board, Choice best, int colour, int level, std::mt19937& random) {
    static constexpr float kWorthAMove = 1.5F, kAsGood = 0.97F, kSmall = 10;
    if (best.x == 0) return best;
    if (!Reads(level)) return ChooseMove(board, colour, level, random);
    std::uniform_real_distribution<float> mood(kAsGood, 1);
    std::vector<std::pair<float, int>> found;
    const auto add = [&](float value, Choice move) {
        found.emplace_back(value * mood(random), move.x + move.y * board.m_nLineSize);
    };
    add(zavgo::best_move_values[0], best);
    for (size_t i = 1; i < std::size(zavgo::best_moves) && zavgo::best_move_values[i] >= kWorthAMove; ++i)
        add(zavgo::best_move_values[i], ChoiceOf(zavgo::best_moves[i]));
    std::ranges::sort(found, std::greater{});
    std::vector<int> points;
    for (const auto& [value, point] : found) points.push_back(point);
    if (zavgo::best_move_values[0] >= kSmall)
        std::ranges::copy(MovesAtAGlance(board, colour, random), std::back_inserter(points));
    return FirstSeen(board, std::move(points), colour, SeenAt(level, true), random);
}

bool EndsAtari(const CBadukEngine& board, Choice move, int colour) {
    CBadukEngine trial = board;
    if (trial.CalcStone_Check(move.x, move.y, colour) != 0) return false;
    const int width = board.m_nLineSize, point = move.x + move.y * width;
    for (int beside : {point + 1, point - 1, point + width, point - width})
        if (trial.m_pBadukPan->m_Color[beside] != 0 && trial.GetLeftDansuCount(beside) == 1) return true;
    return false;
}

int PointOf(Choice move) { return 20 * move.x + move.y; }
Choice ChoiceOf(int point) { return {point / 20, point % 20}; }
