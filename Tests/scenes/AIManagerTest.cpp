/*
 * Checks the moves CAIManager returns from GetNextMove: where it opens, how games differ by seed,
 * what it sees of handicap stones and how the level changes what it overlooks. The manager keeps
 * static state, so Start tears it down, seeds std::rand and initialises it again, and Ask sets
 * board size and level before each question. Points count from 0 here.
 */
#include "Scenes/Offline/AIManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "BadukAiEngine/Globals.h"
#include "GameLogic/BadukEngine.h"

namespace {

class AIManager : public testing::Test {
protected:
    void SetUp() override { Start(1); }
    void TearDown() override { CAIManager::DeInit(); }

    static void Start(unsigned seed) {
        CAIManager::DeInit();
        // Seeded before Init, so that what is drawn from std::rand from there on repeats for the
        // same seed.
        std::srand(seed);
        CAIManager::Init(-1);
    }
    BDTURN Ask(const std::vector<BDTURN>& moves, int lines, int handicap, int color, int level = 0) {
        int x = 0, y = 0;
        CAIManager::m_PlayLine = lines;
        CAIManager::SetLevel(level);
        // The length is in bytes, not moves; an empty list gives 0, and data() may then be null.
        ai.GetNextMove(moves.data(), static_cast<int>(sizeof(BDTURN) * moves.size()), lines, handicap, x, y, color);
        return {uint8_t(color), uint8_t(x), uint8_t(y), 0};
    }
    CAIManager ai;
};

}  // namespace

TEST_F(AIManager, OpensSmallBoardsInACornerAndRepliesOnOtherRowsAndColumns) {
    std::set<std::pair<int, int>> first, replies;
    for (int i = 0; i < 300; ++i) {
        const BDTURN black = Ask({}, 9, 0, 1), white = Ask({{1, 3, 9, 0}}, 13, 0, 2);
        first.insert({black.x, black.y});
        replies.insert({white.x, white.y});
    }
    std::set<std::pair<int, int>> corners, others;
    for (const int x : {2, 3, 5, 6})
        for (const int y : {2, 3, 5, 6}) corners.insert({x, y});
    // The candidates on 13 lines are 2, 3, 9 and 10. Black at x 3, y 9 strikes out that column and
    // that row, which leaves 3 x 3 points.
    for (const int x : {2, 9, 10})
        for (const int y : {2, 3, 10}) others.insert({x, y});
    EXPECT_EQ(first, corners);
    EXPECT_EQ(replies, others);
}

TEST_F(AIManager, TwentyGamesOnTheFullBoardOpenInTwentyWaysAndOffTheEdge) {
    std::set<std::string> openings;
    for (unsigned game = 1; game <= 20; ++game) {
        Start(game);
        std::vector<BDTURN> moves;
        std::string opening;
        for (int i = 0; i < 10; ++i) {
            moves.push_back(Ask(moves, 19, 0, 1 + i % 2, 1));
            const int x = moves.back().x, y = moves.back().y;
            EXPECT_GE(std::min({x, y, 18 - x, 18 - y}), i < 4 ? 2 : 1) << "game " << game << ", move " << i + 1;
            opening += {char('a' + x), char('a' + y)};
        }
        openings.insert(opening);
    }
    EXPECT_EQ(openings.size(), 20u);
}

TEST_F(AIManager, TheGeneratorSeesTheHandicapStonesOfTheScreen) {
    for (int lines = 9; lines <= 19; lines += 2)
        for (const int handicap : {2, 3, 6, 7, 9}) {
            Ask({}, lines, handicap, 2);
            CBadukEngine rules;
            rules.CalcInit(lines, handicap, true);
            // The generator's board has 20 cells per x and its first point at 21, so x 2, y 3 is
            // cell 64; the rules count from 1 and call it (3,4).
            for (int x = 0; x < lines; ++x)
                for (int y = 0; y < lines; ++y)
                    ASSERT_EQ(zavgo::board[21 + 20 * x + y] != 0, rules.CalcStone_Check(x + 1, y + 1, 2) != 0)
                        << lines << " lines, " << handicap << " stones, at " << x << ", " << y;
        }
}

// Black can capture four stones, near the last move.
TEST_F(AIManager, ALowerLevelOverlooksMoreMoves) {
    static constexpr int kLooks = 60;
    std::vector<BDTURN> moves = {{1, 0, 1, 0}};
    // White's stones at x 1 to 4 on y 1 are closed in above, below and at x 0. Their last free
    // point is (5,1), the move counted below.
    for (uint8_t x = 1; x <= 4; ++x) moves.insert(moves.end(), {{1, x, 0, 0}, {2, x, 1, 0}, {1, x, 2, 0}});
    moves.push_back({2, 6, 4, 0});
    int seen[3] = {};
    for (int level : {0, 1, 2})
        for (int i = 0; i < kLooks; ++i) {
            const BDTURN move = Ask(moves, 9, 0, 1, level);
            seen[level] += move.x == 5 && move.y == 1;
        }
    EXPECT_LT(seen[0], seen[1]);
    EXPECT_LT(seen[1], kLooks);
    EXPECT_EQ(seen[2], kLooks);
}
