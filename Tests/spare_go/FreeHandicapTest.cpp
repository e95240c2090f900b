/*
 * Places free handicap stones with eight seeds for each case and checks the general shape of the
 * result, as the exact points are left to chance. The seed is set before the stones are placed, so
 * a failure can be repeated.
 */
#include <set>

#include "Spare/Generator/Generator.h"
#include "generator/AllViews.h"

using namespace zavgo;

// Corners first, nothing on the two outer lines while there is room, and not the same stones every time
TEST(FreeHandicapTest, StonesAreSpreadOverTheBoard) {
    StartGenerator();
    set_level(0);
    const struct {
        int lines, wish;
    } cases[] = {{19, 0}, {19, 2}, {19, 4}, {19, 9}, {19, 17}, {19, 30}, {13, 6}, {9, 2}, {9, 4}};
    for (const auto& [lines, wish] : cases) {
        std::set<std::vector<signed char>> boards;
        for (unsigned seed = 1; seed <= 8; seed++) {
            SCOPED_TRACE(testing::Message() << wish << " stones on " << lines << " lines, seed " << seed);
            zavgo_clear_board(lines);
            zg_srand(seed);
            ASSERT_EQ(place_free_handicap(wish), wish);
            EXPECT_EQ(handicap, wish);
            EXPECT_EQ(stones_on_board(BLACK), wish);
            std::set<std::pair<bool, bool>> quarters;
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                if (board[pos] != BLACK) continue;
                EXPECT_GE(edge_distance(pos), 2);
                quarters.emplace(row_of(pos) < lines / 2, column_of(pos) < lines / 2);
            }
            // Half the stones, up to four, is the number of quarters required: 1 for 2 stones, 2
            // for 4, and 4 for 9.
            EXPECT_GE(std::ssize(quarters), std::min(wish / 2, 4));
            boards.emplace(board, board + BOARDSIZE);
        }
        // Without stones every seed gives the same empty board, and the set keeps one.
        EXPECT_EQ(boards.size() > 1, wish > 0);
    }
}

TEST(FreeHandicapTest, StonesEndWhenNothingIsWorthPlaying) {
    StartGenerator();
    set_level(0);
    zavgo_clear_board(7);
    // Asks for 45 of the 49 points; the return value has to be the number really placed.
    const int placed = place_free_handicap(45);
    EXPECT_GT(placed, 1);
    EXPECT_LT(placed, 45);
    EXPECT_EQ(stones_on_board(BLACK), placed);
}
