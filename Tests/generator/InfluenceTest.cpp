/*
 * Runs the influence computation on drawn positions and checks both the raw numbers and the
 * verdicts on territory, moyo and area that follow from them. Four of the tests set up a board,
 * fill the shared record through ComputeWith and then question it, so the board must stand before
 * that call and the record be read before the next one. The test of gains compares two records
 * made by hand and then asks the cache of gains, while the test of ways out works on local arrays.
 */
#include "AllViews.h"

using namespace zavgo;

// How stones radiate, and what that makes of the points around them

namespace {

// Shared by the tests and overwritten by ComputeWith, so no test may rely on what an earlier one
// left here.
influence_data record;

// Treats every stone on the current board as safe except those in dead_stones, which need only one
// entry per stone to be taken out.
void ComputeWith(int color_to_move, const std::vector<int>& dead_stones) {
    signed char safe[BOARDSIZE] = {};
    // Rows are 20 apart and the first corner is 21, so lower indices lie off the board and keep
    // their zero.
    for (int pos = 21; pos < POINT_LIMIT; pos++) safe[pos] = IS_STONE(board[pos]);
    // This has to follow the loop above, which would otherwise mark the dead stones as safe again.
    for (int pos : dead_stones) safe[pos] = 0;
    compute_influence(color_to_move, safe, nullptr, &record, NO_MOVE, "test");
}

}  // namespace

TEST(InfluenceTest, ALoneStoneInTheMiddle) {
    // Index 9 * 19 + 9 = 180 is the middle of the 361 characters, row 9 and column 9 counted from
    // zero.
    SetPosition(std::string(361, '.').replace(9 * 19 + 9, 1, "O"));
    ComputeWith(BLACK, {});
    const int stone = point_at(9, 9);
    // With rows 20 apart, stone + 21 is the diagonal neighbour, stone - 2 lies two columns away,
    // and stone + 41 is a knight's move away: two rows and one column.
    const struct {
        int pos;
        float influence, territory;
    } points[] = {
        {stone + 1, 41.6667f, 0.4061f},
        {stone + 21, 24.5098f, 0.2595f},
        {stone - 2, 17.3611f, 0.2035f},
        {stone + 41, 10.2124f, -1.0f},
    };
    for (const auto& p : points) {
        EXPECT_NEAR(record.white_influence[p.pos], p.influence, 0.0005) << p.pos;
        // A negative territory in the table means that only the influence is checked at that
        // point. It cannot be a real expectation here, since White's territory counts as positive.
        if (p.territory < 0) continue;
        EXPECT_NEAR(record.territory_value[p.pos], p.territory, 0.0005) << p.pos;
    }
    // The sum runs over the whole array, border entries included, so a stray value off the board
    // would show up as well.
    float total = 0;
    for (float value : record.territory_value) total += value;
    EXPECT_NEAR(total, 11.348, 0.005);
}

// A wall with a dead stone behind it. The points behind the wall are territory, and the dead stone counts twice. It
// blocks White's influence, but not Black's.
TEST(InfluenceTest, TerritoryBehindAWall) {
    ForAllViews(
        ". . . X . O . . . "
        ". . . X . O . . . "
        ". . . X . O . . . "
        ". . . X . O . . . "
        ". O . X . O . . . "
        ". . . X . O . . . "
        ". . . X . O . . . "
        ". . . X . O . . . "
        ". . . X . O . . . ",
        [](const auto& at) {
            // The colour of the wall is read from the board instead of being written as BLACK, so
            // the checks hold whichever colour the wall has in a view.
            const int black = board[at("D5")], dead = at("B5");
            ComputeWith(black, {dead});
            EXPECT_EQ(whose_territory(&record, at("B7")), black);
            EXPECT_EQ(whose_territory(&record, at("H7")), OTHER_COLOR(black));
            EXPECT_EQ(whose_area(&record, at("E7")), EMPTY);
            // One for the point under the stone and one for the prisoner.
            EXPECT_NEAR(influence_territory(&record, dead, black), 2.0, 0.05);

            moyo_data regions;
            influence_get_territory_segmentation(&record, &regions);
            // The lookups below are only worth making if the division into regions is right, hence
            // an assertion that ends the check.
            ASSERT_EQ(regions.number, 2);
            const int region = regions.segmentation[dead];
            EXPECT_EQ(regions.owner[region], black);
            // Three columns of nine points, with the one under the dead stone included. The value
            // is 28 because 26 empty points count once and the dead stone's point counts twice.
            EXPECT_EQ(regions.size[region], 27);
            EXPECT_NEAR(regions.territorial_value[region], 28, 0.5);
            // Region 0 stands for points that belong to nobody, such as those between the two
            // walls.
            EXPECT_EQ(regions.segmentation[at("E5")], 0);

            // Erasing at A1 also clears its neighbour A2 but stops short of A3. It changes the
            // record, so it comes after the checks that need the territory whole.
            influence_erase_territory(&record, at("A1"), black);
            EXPECT_EQ(whose_territory(&record, at("A2")), EMPTY);
            EXPECT_EQ(whose_territory(&record, at("A3")), black);
        });
}

TEST(InfluenceTest, TerritoryMoyoAndAreaNeedLessAndLessInfluence) {
    SetPosition(std::string(81, '.').replace(40, 1, "X"));
    ComputeWith(BLACK, {});  // sets the thresholds
    // The corner is only a place to write values to. The verdicts are asked for this one point, so
    // the stone in the middle has no say in them.
    const int pos = point_at(0, 0);
    // The rows lie close to the limits. A value of 0.96 is territory and 0.95 is not; 36 against
    // 5, about seven to one, makes a moyo but not a restricted one; 30 against 9 is still area,
    // while 30 against 10 is nothing. The last row shows that a lead counts for nothing when the
    // influence itself is as small as 1.
    const struct {
        float white, black, value;
        int territory, restricted_moyo, moyo, area;
    } cases[] = {
        {40, 0, 0.96f, WHITE, WHITE, WHITE, WHITE}, {40, 0, 0.95f, EMPTY, WHITE, WHITE, WHITE},
        {5, 36, 0, EMPTY, EMPTY, BLACK, BLACK},     {30, 9, 0, EMPTY, EMPTY, EMPTY, WHITE},
        {30, 10, 0, EMPTY, EMPTY, EMPTY, EMPTY},    {0, 1, 0, EMPTY, EMPTY, EMPTY, EMPTY},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(std::to_string(c.white) + " " + std::to_string(c.black));
        // All three values are written for each case, so nothing carries over from the row before.
        record.white_influence[pos] = c.white;
        record.black_influence[pos] = c.black;
        record.territory_value[pos] = c.value;
        EXPECT_EQ(whose_territory(&record, pos), c.territory);
        EXPECT_EQ(whose_moyo_restricted(&record, pos), c.restricted_moyo);
        EXPECT_EQ(whose_moyo(&record, pos), c.moyo);
        EXPECT_EQ(whose_area(&record, pos), c.area);
    }
}

TEST(InfluenceTest, GainOfAMove) {
    SetPosition(std::string(81, '.'));
    const influence_data before = {};
    influence_data after = {};
    // Black's territory is negative, so three points at -1 and a prisoner at -1 make -4 against 0
    // before. That is a gain of 4 for Black and a loss of 4 for White.
    for (int column = 0; column < 3; column++) after.territory_value[point_at(4, column)] = -1;
    after.captured = -1;  // one white stone
    const int move = point_at(4, 4);
    EXPECT_EQ(influence_delta_territory(&before, &after, BLACK, move), 4);
    EXPECT_EQ(influence_delta_territory(&before, &after, WHITE, move), -4);

    float gain = 0, followup = 0;
    // An entry is found again only if move, colour, base influence, the last number and the
    // position all agree. The lookups below change one of these at a time.
    store_delta_territory_cache(move, BLACK, 4, 1.5f, &before, 99);
    EXPECT_FALSE(retrieve_delta_territory_cache(move, BLACK, &gain, &followup, &before, 98)) << "other stones are safe";
    EXPECT_FALSE(retrieve_delta_territory_cache(move, WHITE, &gain, &followup, &before, 99));
    EXPECT_FALSE(retrieve_delta_territory_cache(move + 1, BLACK, &gain, &followup, &before, 99));
    ASSERT_TRUE(retrieve_delta_territory_cache(move, BLACK, &gain, &followup, &before, 99));
    EXPECT_EQ(gain, 4);
    EXPECT_EQ(followup, 1.5f);
    play_move(move, BLACK);
    EXPECT_FALSE(retrieve_delta_territory_cache(move, BLACK, &gain, &followup, &before, 99)) << "another position";
}

// The stone at E5 wants to run.
TEST(InfluenceTest, WaysOut) {
    struct Case {
        const char* name;
        const char* board;
        // Both bounds are inclusive, so 0 and 0 demand that there is no way out at all.
        int least, most;
    };
    const Case cases[] = {
        {"open board",
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . X . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . ",
         10, 99},
        {"shut in",
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . O . . . . . . . . "
         ". . . O . O . . . . . . . "
         ". . O . . . O . . . . . . "
         ". . O . X . O . . . . . . "
         ". . O . . . O . . . . . . "
         ". . . O . O . . . . . . . "
         ". . . . O . . . . . . . . "
         ". . . . . . . . . . . . . ",
         0, 0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            const int stone = at("E5");
            // Neither safe nor escape is initialised: get_lively_stones fills the first,
            // compute_escape_influence reads it and fills the second, and dragon_escape reads
            // that. The order of the calls is therefore fixed.
            signed char safe[BOARDSIZE], goal[BOARDSIZE] = {}, escape[BOARDSIZE];
            make_worms();
            get_lively_stones(OTHER_COLOR(board[stone]), safe);
            compute_escape_influence(board[stone], safe, nullptr, nullptr, escape);
            goal[stone] = 1;
            const int room = dragon_escape(goal, board[stone], escape);
            EXPECT_GE(room, c.least);
            EXPECT_LE(room, c.most);
        });
    }
}

// The same side of the board, open and closed; White is to move.
TEST(InfluenceTest, AnOpenBorderIsNoTerritory) {
    // The letter a marks the point in question, and territory says whether it must be Black's. The
    // last two rows have the same stones and differ only in the point asked about.
    const struct {
        const char *name, *lower_side;
        bool territory;
    } cases[] = {
        {"a wall down to the edge", "X X X X X X O . .  . . . a . X O . .  . . . . . X O . .", true},
        {"open for the monkey jump", "X X X X X X O . .  . . . a . . O . .  . . . . . . . . .", false},
        {"a gap in the wall", "X X . . . X O . .  . . . a . X O . .  . . . . . X O . .", false},
        {"a hane that is blocked", "X X X X X X O . .  . . a . . X O . .  . . . . . . . . .", true},
        {"the point of that block", "X X X X X X O . .  . . . . . X O . .  . . . . a . . . .", false},
    };
    for (const auto& c : cases) {
        // Five empty rows, a row of White's stones and the three rows of lower_side make up the 9
        // by 9 board.
        const DrawnBoard drawn = SetPosition(std::string(45, '.') + "O O O O O O O . ." + c.lower_side);
        set_depth_values(10, 0);
        // Clears what was read on the previous drawing, so that each case is judged on its own
        // stones. ComputeWith does not examine the strings itself, which is why make_worms comes
        // before it.
        reading_cache_clear();
        make_worms();
        ComputeWith(WHITE, {});
        EXPECT_EQ(whose_territory(&record, PointOf(drawn, 'a')) == BLACK, c.territory) << c.name;
    }
}
