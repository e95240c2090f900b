/*
 * Checks the groundwork of the generator, whose state lies in globals that the tests share: the
 * random numbers behind the position keys, the weight tables, the reading limits, the fixed
 * handicap stones and two memories of reading results. A test brings the globals it needs into a
 * known state, for example through SetPosition or zavgo_clear_board, and compares what the engine
 * leaves there with fixed values. Because the globals outlive a test, order matters: a reference
 * is copied out before the next call overwrites it, and a changed switch is put back.
 */
#include <gtest/gtest.h>

#include <set>
#include <string_view>

#include <algorithm>
#include <vector>

#include "boards/DrawnPosition.h"

using namespace zavgo;

// What the generator sets up before it thinks: random numbers, limits, handicap stones, and the memory of its readings

TEST(RandomTest, KeysAreTheSameInEveryRun) {
    StartGenerator();  // the opening book is written with these keys
    EXPECT_EQ(black_stone_keys[0], 0xc4d8d7b40facb90cull);
    zg_srand(1);
    // Calls inside braces run from left to right, so drawn holds the first three numbers after the
    // seed in their order. As arguments of a function they could be drawn in any order.
    const unsigned int drawn[] = {zg_urand(), zg_urand(), zg_urand()};
    EXPECT_EQ(drawn[0], 3630909024u);
    EXPECT_EQ(drawn[1], 3844011704u);
    EXPECT_EQ(drawn[2], 3736212019u);
}

// Only the search by random games needs the first three tables, and it is switched off.
TEST(StartTablesTest, NothingElseNeedsTheWeightsOfRandomGames) {
    // Names that sort before first get an empty table, the others their real contents. With
    // "ai_05.dat" as first, "ai_04.dat" comes back empty too and Unpack reports failure; with
    // "ai_04.dat" it succeeds, which shows where the needed tables begin.
    const auto unpack_from = [](StartTables& tables, std::string_view first) {
        return tables.Unpack(
            [=](const char* name) { return name < first ? std::vector<unsigned char>() : ReadTable(name); });
    };
    const auto restart_with = [](const StartTables& tables) {
        uninit_zavgo();
        ZAVGO_INIT_POINTER pointers = tables.Pointers();
        init_zavgo(-1, 1, &pointers);
    };
    // Sets the position anew each time, so that two answers can differ only through the tables and
    // switches in between.
    const auto choose = [] {
        SetPosition(
            ". . . . . "
            ". X O . . "
            ". X O O . "
            ". . X . . "
            ". . . X . ");
        return genmove(BLACK, nullptr, nullptr, nullptr, nullptr);
    };
    // Static, because the engine is left running on pointers taken from whole when this test is
    // over.
    static StartTables whole, bare;
    EXPECT_FALSE(unpack_from(bare, "ai_05.dat"));
    ASSERT_TRUE(unpack_from(bare, "ai_04.dat"));
    ASSERT_TRUE(unpack_from(whole, "ai_01.dat"));
    const int usual = choose();
    EXPECT_NE(usual, PASS_MOVE);
    restart_with(bare);
    EXPECT_EQ(choose(), usual);
    use_monte_carlo_genmove = 1;
    EXPECT_EQ(choose(), usual) << "the search is left out";
    use_monte_carlo_genmove = 0;
    // The full tables go back in, so that later tests do not run on the bare ones.
    restart_with(whole);
}

TEST(LevelTest, LimitsGrowWithTheLevel) {
    struct Row {
        int level, depth, branch, backfill2, owl_distrust, aa, ko, fourlib, superstring, owl_nodes, semeai_nodes,
            connection_nodes;
    };
    // The limits never shrink from row to row, but they need not grow: levels 9 and 10 are alike,
    // and from 7 to 8 only the superstring depth (0 to 7) and the owl nodes (800 to 900) change.
    const Row rows[] = {
        {0, 8, 5, 1, 1, 0, 1, 1, 0, 150, 19, 102},       {2, 10, 7, 1, 2, 0, 2, 2, 0, 300, 43, 215},
        {6, 14, 11, 3, 4, 4, 6, 6, 0, 800, 222, 951},    {7, 15, 12, 4, 5, 5, 7, 7, 0, 800, 333, 1379},
        {8, 15, 12, 4, 5, 5, 7, 7, 7, 900, 333, 1379},   {9, 16, 13, 5, 6, 6, 8, 7, 7, 1000, 500, 2000},
        {10, 16, 13, 5, 6, 6, 8, 7, 7, 1000, 500, 2000}, {12, 18, 15, 7, 7, 8, 10, 9, 7, 2250, 1125, 4205},
    };
    for (const Row& r : rows) {
        SCOPED_TRACE(r.level);
        set_depth_values(r.level, 0);
        EXPECT_EQ(
            (std::vector{depth, branch_depth, backfill2_depth, owl_distrust_depth, aa_depth, ko_depth, fourlib_depth,
                         superstring_depth, owl_node_limit, semeai_node_limit, connection_node_limit}),
            (std::vector{r.depth, r.branch, r.backfill2, r.owl_distrust, r.aa, r.ko, r.fourlib, r.superstring,
                         r.owl_nodes, r.semeai_nodes, r.connection_nodes}));
    }
}

TEST(HandicapTest, StonesStandOnTheirStarPoints) {
    struct Case {
        int lines, wish, placed;
        const char* board;
    };
    // The board size may cut the wish down: 7 lines give 4 stones where 9 are wanted, and 5 lines
    // give none.
    const Case cases[] = {
        {5, 2, 0, ". . . . .  . . . . .  . . . . .  . . . . .  . . . . ."},
        {7, 9, 4,
         ". . . . . . .  . . . . . . .  . . X . X . .  . . . . . . .  . . X . X . .  . . . . . . .  . . . . . . ."},
        {9, 5, 5,
         ". . . . . . . . .  . . . . . . . . .  . . X . . . X . .  . . . . . . . . .  . . . . X . . . . "
         ". . . . . . . . .  . . X . . . X . .  . . . . . . . . .  . . . . . . . . ."},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.lines);
        const DrawnBoard drawn = SetPosition(c.board);
        // The drawn position has to be copied before zavgo_clear_board wipes the same global
        // board.
        const std::vector<signed char> expected(board, board + BOARDSIZE);
        zavgo_clear_board(c.lines);
        EXPECT_EQ(place_fixed_handicap(c.wish), c.placed);
        EXPECT_EQ(std::vector<signed char>(board, board + BOARDSIZE), expected);
    }
}

TEST(ReadingTableTest, DeeperResultsStay) {
    StartGenerator();
    zavgo_clear_board(9);
    reading_cache_clear();
    int code, second, move;
    // The answers seen below are 0 for nothing found, 1 for a result that was read less deeply
    // than asked, and 2 for one that can be used as it stands.
    auto find = [&](int remaining) {
        return tt_get(&ttable, ROUTINE_ATTACK, 105, NO_MOVE, remaining, nullptr, &code, &second, &move);
    };
    EXPECT_EQ(find(0), 0);
    tt_update(&ttable, ROUTINE_ATTACK, 105, NO_MOVE, 5, nullptr, KO_A, 0, 104);
    // Neither this shallower result nor the next one, which belongs to another routine, may
    // replace the attack stored with depth 5.
    tt_update(&ttable, ROUTINE_ATTACK, 105, NO_MOVE, 3, nullptr, 0, 0, NO_MOVE);
    tt_update(&ttable, ROUTINE_FIND_DEFENSE, 105, NO_MOVE, 9, nullptr, WIN, 0, 106);
    ASSERT_EQ(find(5), 2);
    EXPECT_EQ(code, KO_A);
    EXPECT_EQ(move, 104);
    EXPECT_EQ(find(6), 1) << "too shallow, but a hint";
    EXPECT_EQ(move, 104);
    EXPECT_EQ(find(32), 0);
    trymove(127, BLACK, "", NO_MOVE);
    EXPECT_EQ(find(5), 0) << "another position";
    popgo();
}

// A result is remembered from move to move, until a stone is played where the reading looked.
TEST(PersistentCacheTest, ResultsHoldWhileTheirSurroundingsStay) {
    SetPosition(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . X X . . . . "
        ". . X O . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . ");
    set_depth_values(10, 0);
    purge_persistent_caches();
    const int target = point_at(3, 3);
    int code, move;
    // Purging comes first, so that results which the last moves have made stale are gone before
    // the search.
    auto known = [&] {
        purge_persistent_caches();
        return search_persistent_reading_cache(ROUTINE_ATTACK, target, &code, &move);
    };
    EXPECT_FALSE(known());
    ASSERT_EQ(attack(target, nullptr), WIN);
    ASSERT_TRUE(known());
    EXPECT_EQ(code, WIN);
    play_move(point_at(0, 8), BLACK);
    EXPECT_TRUE(known()) << "far away";
    play_move(point_at(5, 5), WHITE);
    EXPECT_FALSE(known()) << "in the way of the ladder";
}

TEST(PersistentCacheTest, AKoIsReadAgainAfterAThreatAndItsAnswer) {
    const DrawnBoard drawn = SetPosition(
        ". . . . . . . . . "
        ". . X O . . . . . "
        ". X O a O . . . . "
        ". . X O . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        "b . . . . . . . c ");
    set_depth_values(10, 0);
    const auto read = [&] {
        purge_persistent_caches();
        return attack(PointOf(drawn, 'a'), nullptr);
    };
    // Black takes the white stone to the left and is left with one liberty in a ko. White may not
    // retake at once and needs a threat first, hence KO_B.
    play_move(PointOf(drawn, 'a'), BLACK);
    EXPECT_EQ(read(), KO_B);
    // After this exchange White may retake directly, so the answer becomes KO_A. The stones around
    // the ko are unchanged, and a result remembered by them alone would still say KO_B.
    play_move(PointOf(drawn, 'b'), WHITE);
    play_move(PointOf(drawn, 'c'), BLACK);
    EXPECT_EQ(read(), KO_A);
}
