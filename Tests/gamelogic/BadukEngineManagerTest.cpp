/*
 * Plays drawn boards into the engine manager as byte lists of moves and checks the counts, the
 * point codes and the yes or no answers that come back. MovesOf turns a drawing into the byte
 * list, and the fixture's three helpers fill in the long argument lists, so that a test names only
 * what it varies. The manager and the result map are new for each test, but the stones marked by
 * hand and the hand-over flag are globals, so a test that sets them has to put them back.
 */
#include "GameLogic/BadukEngineManager.h"

#include <gtest/gtest.h>

#include <memory>

#include "boards/BoardText.h"

namespace {

// The stones of a drawn board as a list of moves, colours and points from 0 or from 1
std::vector<uint8_t> MovesOf(const DrawnBoard& board, int first_colour = 1, int first_point = 0) {
    std::vector<uint8_t> moves;
    for (int i = 0; i < static_cast<int>(board.colours.size()); ++i) {
        if (board.colours[i] == 0) continue;
        // Four bytes make a move: colour, column, row and a zero. A black stone in column 3 of the
        // first row becomes 1, 3, 0, 0 with the defaults, and 0, 4, 1, 0 when colours count from 0
        // and points from 1.
        moves.insert(moves.end(), {static_cast<uint8_t>(board.colours[i] - 1 + first_colour),
                                   static_cast<uint8_t>(i % board.lines + first_point),
                                   static_cast<uint8_t>(i / board.lines + first_point), 0});
    }
    return moves;
}

const char kTwoWalls[] = R"(
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
    . . . X . O . . .
)";

const char kDeadCorner[] = R"(
    . X O . . O X . .
    X X O . . O X . .
    O O O . . O X . .
    . . . . . O X . .
    . . . . . O X . .
    . . . . . O X . .
    . . . . . O X . .
    . . . . . O X . .
    . . . . . O X . .
)";

// White's stones on the edge are connected to the others only by a point that White must fill in the end.
const char kOwnFills[] = R"(
    . . . . . O O . X
    . . . O O X O X X
    . . . O X X X X .
    . . . O X . . . .
    . . . O X . . . .
    . . . O X . . . .
    . . . O X X X X .
    . . . O O X O X X
    . . . . . O O . X
)";

class EngineManager : public testing::Test {
protected:
    using Counts = std::array<int, 4>;

    // The four counts, or nothing when the position is refused
    std::optional<Counts> Process(int size, const std::vector<uint8_t>& moves, int coord = 0, int shift = 0,
                                  bool transposed = false) {
        Counts n{-1, -1, -1, -1};
        const int done = manager->Engine_ProcessAll(size, 0, moves.data(), static_cast<int>(moves.size()), map, &n[0],
                                                    &n[1], &n[2], &n[3], false, coord, shift, 0, transposed);
        return done ? std::optional(n) : std::nullopt;
    }

    bool CanBeCounted(const std::vector<uint8_t>& moves, int komi, int* count, int limit = 1) {
        return manager->Engine_IsGyegaStatusAll(9, 0, moves.data(), static_cast<int>(moves.size()), komi, 0, 0, limit,
                                                false, count, map);
    }

    // Column and row count from 1 here, although the moves passed beside them count from 0.
    bool ChangesNothing(const std::vector<uint8_t>& moves, int x, int y, int colour) {
        return manager->Engine_IsValidMoveAddStone(9, 0, 0, moves.data(), static_cast<int>(moves.size()), 0, 0, x, y,
                                                   colour);
    }

    std::unique_ptr<CBadukEngineManager> manager = std::make_unique<CBadukEngineManager>();
    // Room for 19 by 19 codes, since a point is found at column * 19 + row on smaller boards too.
    uint8_t map[361] = {};
};

}  // namespace

TEST_F(EngineManager, CountsMovesHoweverTheyAreWritten) {
    const DrawnBoard board = ParseBoard(kDeadCorner);
    // Black has the two right columns, 18 points. White's 43 are 37 empty points and two for each
    // of the three dead black stones, one for the stone and one for the point under it.
    const Counts expected{18, 43, 0, 0};
    EXPECT_EQ(Process(9, MovesOf(board)), expected);
    EXPECT_EQ(map[1 * 19 + 0], 3);  // column 1, row 0
    EXPECT_EQ(map[2 * 19 + 0], 2);
    EXPECT_EQ(map[8 * 19 + 0], 5);
    // The transposed map swaps column and row: the code of the dead stone moves from 1 * 19 + 0 to
    // 0 * 19 + 1.
    EXPECT_EQ(Process(9, MovesOf(board, 0, 1), 1, 1, true), expected);
    EXPECT_EQ(map[0 * 19 + 1], 3);
    EXPECT_EQ(map[0 * 19 + 8], 5);
}

TEST_F(EngineManager, RefusesWhatItCannotCount) {
    const auto moves = MovesOf(ParseBoard(kTwoWalls));
    const Counts expected{27, 27, 0, 0};
    EXPECT_EQ(Process(9, moves), expected);
    const std::vector<uint8_t> before(map, map + 361);
    for (int size : {0, 8, 10, 20, 21}) EXPECT_EQ(Process(size, moves), std::nullopt) << size;
    // A refusal must leave the map of the last good count untouched.
    EXPECT_EQ(std::vector<uint8_t>(map, map + 361), before);
    int n = 0;
    EXPECT_EQ(manager->Engine_ProcessAll(9, 0, moves.data(), 72, nullptr, &n, &n, &n, &n, false, 0, 0, 0, false), 0);
    // A board without stones is a valid position worth nothing to either side, not a refusal.
    EXPECT_EQ(Process(9, {}), (Counts{0, 0, 0, 0}));
}

TEST_F(EngineManager, TellsWhetherAGameCanBeCounted) {
    auto moves = MovesOf(ParseBoard(kTwoWalls));
    int count = -1;
    EXPECT_TRUE(CanBeCounted(moves, 6, &count));
    EXPECT_EQ(count, 0);

    // A gap in each wall: four points of territory lie open to neutral ones.
    std::vector<uint8_t> open(moves.begin() + 8, moves.end());
    EXPECT_FALSE(CanBeCounted(open, 6, &count));
    EXPECT_GT(count, 1);
    // The number just reported serves as the limit: as many open points as the limit are still
    // accepted.
    EXPECT_TRUE(CanBeCounted(open, 20, &count, count));

    // A stone that has captured another cannot be recaptured: no ko is left, even in a close game.
    std::vector<uint8_t> taken = open;
    for (int v : {2, 0, 0, 0, 1, 1, 0, 0, 1, 0, 1, 0}) taken.push_back(static_cast<uint8_t>(v));
    const Counts n = *Process(9, taken);
    // Black's lead is passed as the komi, which leaves the two sides level.
    EXPECT_TRUE(CanBeCounted(taken, n[0] + n[2] - n[1] - n[3], &count, 20));

    EXPECT_TRUE(CanBeCounted(MovesOf(ParseBoard(kOwnFills)), 6, &count));

    // Fifteen stones fill rows 0 to 6 and Black's half of row 7. The answer is then no, with 255
    // in place of a number of open points.
    moves.resize(4 * 15);
    EXPECT_FALSE(CanBeCounted(moves, 6, &count));
    EXPECT_EQ(count, 255);
}

TEST_F(EngineManager, TellsWhetherAStoneChangesTheCount) {
    const auto walls = MovesOf(ParseBoard(kTwoWalls));
    EXPECT_TRUE(ChangesNothing(walls, 5, 5, 1));                              // neutral
    EXPECT_TRUE(ChangesNothing(walls, 2, 2, 1));                              // one's own territory
    EXPECT_FALSE(ChangesNothing(MovesOf(ParseBoard(kDeadCorner)), 1, 1, 2));  // takes three stones
}

TEST_F(EngineManager, KeepsStonesMarkedByHandForCountsThatAskForThem) {
    const auto moves = MovesOf(ParseBoard(kTwoWalls));
    manager->Engine_ChangeLifeAndDeathReset();
    EXPECT_EQ(manager->Engine_ChangeLifeAndDeath(5, 0), 1);
    EXPECT_EQ(Process(9, moves), (Counts{27, 27, 0, 0}));
    g_bHandOverFlag = true;
    g_nHandOverLine = 9;
    // The mark was stored before the first count, which ignored it. With the flag up, the white
    // stone in column 5 gets code 4, dead.
    Process(9, moves);
    EXPECT_EQ(map[5 * 19 + 0], 4);
    g_bHandOverFlag = false;
    // One mark is there already, so 499 more reach the limit of 500 and the next one is turned
    // away. Marking the same point again takes a new place.
    for (int i = 1; i < 500; ++i) EXPECT_EQ(manager->Engine_ChangeLifeAndDeath(0, 0), 1);
    EXPECT_EQ(manager->Engine_ChangeLifeAndDeath(0, 0), 0);
    manager->Engine_ChangeLifeAndDeathReset();
    EXPECT_EQ(g_ChangePointCount, 0);
}
