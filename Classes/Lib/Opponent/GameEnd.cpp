#include "Opponent/GameEnd.h"

#include <array>
#include <bitset>

#include "GameLogic/Count.h"
#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Opponent/ChooseMove.h"
#include "Opponent/RandomGame.h"

namespace {

using PointSet = std::bitset<RandomBoard::kCells>;

// Converts a colour from the count's numbers (1 black, 2 white, 0 nobody) to those of random games, or back. Random
// games have black and white the other way round, as the generator does.
int OtherNumber(int color) { return color == 0 ? 0 : 3 - color; }

// The stones of the position, but not its last moves, which random games would answer first
RandomBoard Stones(const CBadukEngine& game) {
    const int lines = game.m_nLineSize - 2;
    RandomBoard board(lines);
    for (int x = 1; x <= lines; ++x)
        for (int y = 1; y <= lines; ++y)
            if (const int color = game.m_pBadukPan->m_Color[x + y * game.m_nLineSize]; color != 0)
                board.Play(PointOf({x, y}), OtherNumber(color));
    for (int pass = 0; pass < 2; ++pass) board.Play(0, RandomBoard::kBlack);
    return board;
}

// A random game. Nobody puts their own stones in atari on a neutral point: that would break up a seki.
void PlayToTheEnd(RandomBoard& board, const PointSet& neutral, int color, std::minstd_rand& lot) {
    static constexpr int kTries = 10;
    const int longest = 3 * board.Lines() * board.Lines();  // a ko may go on for ever
    for (int moves = 0, passes = 0; passes < 2 && moves < longest; ++moves, color = 3 - color) {
        int move = 0;
        for (int i = 0; i < kTries && move == 0; ++i) {
            move = QuickMove(board, color, lot);
            if (move == 0) break;
            if (neutral[move] && !board.Captures(move, color) && board.LibertiesAfter(move, color, 2) < 2) move = 0;
        }
        board.Play(move, color);
        passes = move == 0 ? passes + 1 : 0;
    }
}

// Whether nearly every point mostly ends as the count says, when both sides play on at random and either may begin. In
// a fight the count often gives everything to one side, but many random games end otherwise. Less is asked of empty
// points, because in a large territory a stone played at random lives now and then.
bool IsConfirmed(const CBadukEngine& game) {
    static constexpr int kGames = 200, kMostlyStone = 160, kMostlyEmpty = 110;
    static constexpr double kDoubtful = 0.04;  // share of the board
    const RandomBoard start = Stones(game);
    const COUNT_RESULT count = Count_Game(game);
    const auto each_point = [&](auto visit) {
        for (int x = 1; x <= start.Lines(); ++x)
            for (int y = 1; y <= start.Lines(); ++y)
                visit(PointOf({x, y}), OtherNumber(OwnerOfMark(count.map[(x - 1) * 19 + y - 1])));
    };
    PointSet neutral;
    each_point([&](int point, int owner) { neutral[point] = owner == 0; });
    std::array<int, RandomBoard::kCells> agree{};
    std::minstd_rand lot;
    for (int i = 0; i < kGames; ++i) {
        RandomBoard board = start;
        PlayToTheEnd(board, neutral, i % 2 == 0 ? RandomBoard::kBlack : RandomBoard::kWhite, lot);
        each_point([&](int point, int owner) { agree[point] += board.Owner(point) == owner; });
    }
    int doubtful = 0;
    each_point([&](int point, int owner) {
        const int mostly = start.At(point) == RandomBoard::kEmpty ? kMostlyEmpty : kMostlyStone;
        doubtful += owner != 0 && agree[point] < mostly;
    });
    return doubtful <= kDoubtful * game.m_nBoardSize;
}

}  // namespace

bool Is_Countable(const CBadukEngine& game, int komi, int open_points) {
    return Is_Settled(game, komi, open_points) && IsConfirmed(game);
}
