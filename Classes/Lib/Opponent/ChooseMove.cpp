#include "Opponent/ChooseMove.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <vector>

#include "BadukAiEngine/Globals.h"
#include "Opponent/Glance.h"

// The share of the moves that a player notices when going through them once; all of them at 9 dan. Players who read
// choose from better moves, so they have to overlook more to be weak: their share starts very low, and grows by a
// quarter with each rank, faster towards the top.
static double SeenAt(int level, bool reads) {
    const double below = kStrongestLevel - level;
    if (reads) return std::pow(0.004, std::pow(below / (kStrongestLevel - kFirstReader), 0.64));
    return std::pow(0.0075, std::pow(below / int{kStrongestLevel}, 1.3));
}

// A move to choose from. Only players who read know what it is worth.
struct Candidate {
    int point;
    double worth = 0;  // in points
};

// How much attention a move gets, compared with an average one. At the start of a game, everybody looks at the third
// and fourth lines. Later, players look hardest near the last stone, and at moves worth at least twice the usual; the
// weaker they are, the less they look anywhere else.
static double LooksAt(const CBadukEngine& board, const Candidate& move, double usual, double seen) {
    static constexpr int kNear = 4;
    const double closely = 3 * std::pow(seen, -0.3), times_as_good = std::max(1.0, move.worth / std::max(1.0, usual));
    const int line = LinesFromSides(board, move.point).first;
    if (board.m_nRecordCount < board.m_nLineSize / 2) return line == 3 || line == 4 ? closely : 0.1;
    return times_as_good * (times_as_good >= 2 || FromLastStone(board, move.point) <= kNear ? closely : 1);
}

// Goes through the moves, best first, as often as it takes until the player notices one.
static Choice FirstSeen(const CBadukEngine& board, std::vector<Candidate> moves, int colour, double seen,
                        std::mt19937& random) {
    static constexpr size_t kUsual = 4;  // the usual move is the fifth best
    const int width = board.m_nLineSize;
    CBadukEngine trial = board;
    std::erase_if(moves, [&](const Candidate& move) {
        return trial.CalcStone_Check(move.point % width, move.point / width, colour) != 0;
    });
    if (moves.empty()) return {};
    const double usual = moves[std::min(kUsual, moves.size() - 1)].worth;
    for (size_t i = 0;; i = (i + 1) % moves.size())
        if (!std::bernoulli_distribution(std::pow(1 - seen, LooksAt(board, moves[i], usual, seen)))(random))
            return {moves[i].point % width, moves[i].point / width};
}

Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random) {
    std::vector<Candidate> moves;
    for (int point : MovesAtAGlance(board, colour, random)) moves.push_back({point});
    return FirstSeen(board, std::move(moves), colour, SeenAt(level, false), random);
}

// Moves of nearly the same value are tried in random order. While there are large moves left, weaker ones from the
// quick look are in the list as well; near the end of a game, nobody goes that far astray.
Choice ChooseGenerated(const CBadukEngine& board, Choice best, int colour, int level, std::mt19937& random) {
    static constexpr float kWorthAMove = 1.5F, kAsGood = 0.97F, kSmall = 10;
    if (best.x == 0) return best;
    if (!Reads(level)) return ChooseMove(board, colour, level, random);
    std::uniform_real_distribution<float> mood(kAsGood, 1);
    std::vector<Candidate> moves;
    CBadukEngine trial = board;
    const auto add = [&](float value, Choice move) {
        const int point = move.x + move.y * board.m_nLineSize;
        if (move == best || !IsThrownAway(trial, colour, point)) moves.push_back({point, value * mood(random)});
    };
    add(zavgo::best_move_values[0], best);
    for (size_t i = 1; i < std::size(zavgo::best_moves) && zavgo::best_move_values[i] >= kWorthAMove; ++i)
        add(zavgo::best_move_values[i], ChoiceOf(zavgo::best_moves[i]));
    std::ranges::sort(moves, std::greater{}, &Candidate::worth);
    if (zavgo::best_move_values[0] >= kSmall)
        for (int point : MovesAtAGlance(board, colour, random)) moves.push_back({point});
    return FirstSeen(board, std::move(moves), colour, SeenAt(level, true), random);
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
