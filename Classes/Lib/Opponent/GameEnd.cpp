#include "Opponent/GameEnd.h"

#include <algorithm>
#include <array>
#include <bitset>
#include <functional>
#include <random>
#include <utility>
#include <vector>

#include "GameLogic/Count.h"
#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Opponent/ChooseMove.h"
#include "Opponent/RandomGame.h"

namespace {

using PointSet = std::bitset<RandomBoard::kCells>;
using PerPoint = std::array<int, RandomBoard::kCells>;

// Converts a colour from the count's numbers (1 black, 2 white, 0 nobody) to those of random games, or back. Random
// games have black and white the other way round, as the generator does.
int OtherNumber(int color) { return color == 0 ? 0 : 3 - color; }

// A position for random games to begin with, and who owns its points by the count
struct Position {
    explicit Position(const CBadukEngine& game) : stones(game.m_nLineSize - 2) {
        const int lines = game.m_nLineSize - 2;
        const COUNT_RESULT count = Count_Game(game);
        for (int x = 1; x <= lines; ++x)
            for (int y = 1; y <= lines; ++y) {
                const int point = points.emplace_back(PointOf({x, y}));
                owners[point] = OtherNumber(OwnerOfMark(count.map[(x - 1) * 19 + y - 1]));
                if (const int color = game.m_pBadukPan->m_Color[x + y * game.m_nLineSize]; color != 0)
                    stones.Play(point, OtherNumber(color));
            }
        for (int pass = 0; pass < 2; ++pass) stones.Play(0, RandomBoard::kBlack);  // no stone calls for an answer
    }

    RandomBoard stones;
    std::vector<int> points;
    PerPoint owners{};  // 0: nobody
};

// Plays a random game to its end, and returns where the side that begins has played. Nobody puts their own stones in
// atari on a neutral point: that would break up a seki.
PointSet PlayToTheEnd(const Position& position, RandomBoard& board, int color, std::minstd_rand& lot) {
    static constexpr int kTries = 10;
    const int longest = 3 * board.Lines() * board.Lines();  // a ko may go on for ever
    PointSet own;
    for (int moves = 0, passes = 0; passes < 2 && moves < longest; ++moves, color = 3 - color) {
        int move = 0;
        for (int i = 0; i < kTries && move == 0; ++i) {
            move = QuickMove(board, color, lot);
            if (move == 0) break;
            const bool is_neutral = position.owners[move] == 0;
            if (is_neutral && !board.Captures(move, color) && board.LibertiesAfter(move, color, 2) < 2) move = 0;
        }
        if (moves % 2 == 0) own.set(move);
        board.Play(move, color);
        passes = move == 0 ? passes + 1 : 0;
    }
    return own;
}

// What became of a position in random games that began with the same side
struct Survey {
    PerPoint lost{};   // for each point: the number of games in which its owner lost it
    PerPoint tried{};  // the number of games in which the first side played there
    PerPoint won{};    // how many points the first side won in those games
};

Survey PlayGames(const Position& position, const RandomBoard& start, int color, int games, std::minstd_rand& lot) {
    Survey survey;
    for (int i = 0; i < games; ++i) {
        RandomBoard board = start;
        const PointSet own = PlayToTheEnd(position, board, color, lot);
        int won = 0;
        for (const int point : position.points) {
            const bool lost = position.owners[point] != 0 && board.Owner(point) != position.owners[point];
            survey.lost[point] += lost;
            won += lost && position.owners[point] != color;
        }
        for (const int point : position.points) {
            survey.tried[point] += own[point];
            survey.won[point] += own[point] ? won : 0;
        }
    }
    return survey;
}

// Whether some move of `color` kills or saves stones in most of the games that begin with it. Tries only the moves that
// did best in the survey.
bool HasBigMove(const Position& position, const Survey& survey, int color, std::minstd_rand& lot) {
    static constexpr int kFewest = 5, kMoves = 5, kGames = 40;
    static constexpr double kBig = 0.05;  // stones, as a share of the board
    const double big = kBig * static_cast<double>(position.points.size());
    std::vector<std::pair<double, int>> moves;
    for (const int point : position.points)
        if (survey.tried[point] >= kFewest && position.stones.IsLegal(point, color))
            moves.emplace_back(static_cast<double>(survey.won[point]) / survey.tried[point], point);
    std::ranges::sort(moves, std::greater{});
    moves.resize(std::min<size_t>(moves.size(), kMoves));
    return std::ranges::any_of(moves, [&](const auto& move) {
        RandomBoard board = position.stones;
        board.Play(move.second, color);
        const Survey after = PlayGames(position, board, 3 - color, kGames, lot);
        const auto stones = std::ranges::count_if(position.points, [&](int point) {
            return position.stones.At(point) != RandomBoard::kEmpty && position.owners[point] == 3 - color &&
                   after.lost[point] > kGames / 2;
        });
        return static_cast<double>(stones) >= big;
    });
}

// Whether nearly every point mostly ends as the count says, when both sides play on at random and either may begin. In
// a fight the count often gives everything to one side, but many random games end otherwise. Less is asked of empty
// points, because in a large territory a stone played at random lives now and then.
bool IsConfirmed(const CBadukEngine& game) {
    static constexpr int kGames = 100;                            // for each side
    static constexpr int kMayLoseStone = 40, kMayLoseEmpty = 90;  // games of both sides
    static constexpr double kDoubtful = 0.04;                     // share of the board
    const Position position(game);
    std::minstd_rand lot;
    const auto survey = [&](int color) { return PlayGames(position, position.stones, color, kGames, lot); };
    const Survey black = survey(RandomBoard::kBlack), white = survey(RandomBoard::kWhite);
    const auto doubtful = std::ranges::count_if(position.points, [&](int point) {
        const bool is_empty = position.stones.At(point) == RandomBoard::kEmpty;
        return black.lost[point] + white.lost[point] > (is_empty ? kMayLoseEmpty : kMayLoseStone);
    });
    return static_cast<double>(doubtful) <= kDoubtful * game.m_nBoardSize &&
           !HasBigMove(position, black, RandomBoard::kBlack, lot) &&
           !HasBigMove(position, white, RandomBoard::kWhite, lot);
}

}  // namespace

bool Is_Countable(const CBadukEngine& game, int komi, int open_points) {
    return Is_Settled(game, komi, open_points) && IsConfirmed(game);
}
