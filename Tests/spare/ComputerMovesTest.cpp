/*
 * Checks the computer player's move generator and two functions that read its results, one for
 * territory and one for the kind of answer. The generator is shared, so each test starts and stops
 * it, and the territory is that of the position last passed to Ask.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <vector>

#include "Scenes/Offline/AIManager.h"
#include "Spare/Screens/Unbound.h"

class ComputerMoves : public testing::Test {
protected:
    void SetUp() override {
        // A fixed seed makes the random choices the same in each run.
        std::srand(1);
        CAIManager::Init(-1);
    }
    void TearDown() override { CAIManager::DeInit(); }

    int Ask(const std::vector<BDTURN>& moves, int color) {
        x = y = 4;
        return ai.GetNextMove(moves.data(), static_cast<int>(sizeof(BDTURN) * moves.size()), 9, 0, x, y, color);
    }
    CAIManager ai;
    int x = 0, y = 0;
};

TEST_F(ComputerMoves, TellWhoOwnsThePointsOfASmallBoard) {
    std::vector<BDTURN> walls = {{1, 0xff, 0xff, 0}};  // a pass
    // Black fills column 2 and white column 3, which leaves 2 x 9 = 18 points on the left and 5 x
    // 9 = 45 on the right.
    for (uint8_t row = 0; row < 9; ++row) walls.insert(walls.end(), {{1, 2, row, 0}, {2, 3, row, 0}});
    Ask(walls, 1);
    TerritoryMap map = {};
    int black = 0, white = 0;
    GetTerritory(map, black, white, true);
    // The map is indexed by row, then column. Black's points are negative, white's positive, and a
    // stone counts 0.
    EXPECT_LT(map[7][0], 0);
    EXPECT_GT(map[0][7], 0);
    EXPECT_EQ(map[4][2], 0);
    EXPECT_EQ(std::pair(black, white), std::pair(18, 45));
}

TEST_F(ComputerMoves, AreToldFromPassesAndNoAnswer) {
    const auto meaning = [this](int color) {
        const int answer = Ask({}, color);
        return ComputerMoveProcess(answer, x, y);
    };
    EXPECT_EQ(meaning(1), 0);
    EXPECT_EQ(meaning(3), 2) << "there is no such colour";
    // TearDown calls DeInit again, so it has to bear a second call.
    CAIManager::DeInit();
    EXPECT_EQ(meaning(1), 1) << "the generator is off";
}
