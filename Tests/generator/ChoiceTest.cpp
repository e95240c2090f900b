/*
 * Tests the steps from collected move reasons to a chosen move: full reason tables, replaced
 * moves, the list of best moves, joseki values, and finally whole calls of the move generator and
 * the playout search. The smaller tests fill the generator's global tables directly and read the
 * results from them, so they reset these first. The larger ones set up a drawn position and
 * compare the answer with its lettered points.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <vector>

#include "boards/DrawnPosition.h"

using namespace zavgo;

// From reasons to a move

namespace {

void StartChoice(int lines) {
    StartGenerator();
    zavgo_clear_board(lines);
    reset_engine();
}

// The reasons of a point end at the first -1; a full list has none, and the search then stops at
// REASONS_PER_POINT.
int CountReasons(int pos) {
    const int* const reasons = zavgo::move[pos].reason;
    return static_cast<int>(std::find(reasons, reasons + REASONS_PER_POINT, -1) - reasons);
}

}  // namespace

TEST(ReasonsTest, FullTablesDropWhatComesLater) {
    StartChoice(19);
    const int first = point_at(0, 0);
    // i / 2 * 2 gives 0, 0, 2, 2 up to 128, 128, so 130 calls bring 65 different reasons.
    for (int i = 0; i < 130; i++) add_move_reason(first, MY_ATARI_ATARI_MOVE, i / 2 * 2);
    EXPECT_EQ(CountReasons(first), 65) << "each once";
    for (int i = 0; i < 130; i++) add_move_reason(first, YOUR_ATARI_ATARI_MOVE, i);
    EXPECT_EQ(CountReasons(first), REASONS_PER_POINT);
    // Eighteen further points ask for 60 reasons each, more than the common table can take. It is
    // full before the last row, whose point gets none, and next_reason must stop at the limit.
    for (int row = 1; row < 19; row++) {
        for (int i = 0; i < 60; i++) add_move_reason(point_at(row, 0), MY_ATARI_ATARI_MOVE, i);
    }
    EXPECT_EQ(next_reason, REASON_LIMIT);
    EXPECT_EQ(CountReasons(point_at(18, 0)), 0);
}

TEST(ReasonsTest, ReplacementsLeadToTheEndOfTheirChain) {
    const int a = point_at(2, 2), b = point_at(2, 3), c = point_at(2, 4);
    // Adding b to c after a to b has to redirect the existing entry of a as well; in the other
    // order a must follow the chain at once. Both ways a and b end at c.
    for (const bool far_end_first : {true, false}) {
        StartChoice(9);
        if (far_end_first) add_replacement_move(b, c, BLACK);
        add_replacement_move(a, b, BLACK);
        if (!far_end_first) add_replacement_move(b, c, BLACK);
        add_replacement_move(c, a, BLACK);  // would close a circle
        EXPECT_EQ((std::vector{replacement_map[a], replacement_map[b], replacement_map[c]}), (std::vector{c, c, 0}));
        zavgo::move[a].value = 7.0f;
        zavgo::move[c].value = 5.0f;
        // The value of a moves to c, where the larger of 7 and 5 counts, not their sum, and a
        // itself is left with 0.
        redistribute_points();
        EXPECT_EQ(zavgo::move[a].final_value, 0.0f);
        EXPECT_EQ(zavgo::move[c].final_value, 7.0f);
    }
}

TEST(TopMovesTest, EqualMovesStayInTheirOrder) {
    StartChoice(19);
    // The lists are global, so entries of earlier tests are cleared first.
    std::fill_n(best_moves, BEST_MOVES, 0);
    std::fill_n(best_move_values, BEST_MOVES, 0.0f);
    record_top_move(21, 5.0f);
    record_top_move(22, 3.0f);
    record_top_move(23, 5.0f);
    EXPECT_EQ((std::vector(best_moves, best_moves + 4)), (std::vector{21, 23, 22, 0}));
    remove_top_move(21);
    EXPECT_EQ((std::vector(best_moves, best_moves + 3)), (std::vector{23, 22, 0}));
    // Move 23 with 5 points stays in front, and 30 to 38 follow in the order of their arrival,
    // which puts 38 at index 9. Move 22 with only 3 points is pushed out.
    for (int i = 0; i < 10; i++) record_top_move(30 + i, 4.0f);
    EXPECT_EQ(best_moves[9], 38);
    EXPECT_EQ(std::count(best_moves, best_moves + BEST_MOVES, 22), 0);
}

TEST(JosekiTest, LessUrgentMovesGetTheirOwnValue) {
    const pattern_attr_entry attributes[] = {{PA_SHAPE_VALUE, 5.0f, 0}, {PA_LIST_END, 0, 0}};
    corner_pattern quiet = {0, 0,      PC_NO_SAFETY_CHECK | PC_FUSEKI | PC_JOSEKI_LESS_URGENT, "quiet", attributes,
                            0, nullptr};
    // On 19 lines the least and the greatest value coincide and fix the value; on 15 lines the
    // greatest is far higher and leaves room above the least.
    const struct {
        int lines;
        float min, max;
    } cases[] = {{19, 25.326f, 25.326f}, {15, 19.8947f, 3610.0f}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.lines);
        StartChoice(c.lines);
        const int pos = point_at(2, 3);
        // The callback is called directly with a made-up pattern, so no matching on the board is
        // involved.
        joseki_callback(pos, BLACK, &quiet, 0, nullptr, 0);
        EXPECT_NEAR(zavgo::move[pos].min_value, c.min, 0.001f);
        EXPECT_NEAR(zavgo::move[pos].max_value, c.max, 0.001f);
    }
}

// Asked again, the generator chooses the same move.
TEST(GenmoveTest, LeavesThePositionAsItWas) {
    const struct {
        const char* name;
        int color;
        const char *board, *moves;
        // Levels below this are skipped for the case. The last position sets 10 and is therefore
        // tried only at the highest level.
        int least_level = 0;
    } cases[] = {
        {"the centre of a small board", BLACK,
         ". . . . . . . . .  . . . . . . . . .  . . . . . . . . .  . . . . . . . . .  . . . . a . . . .  . . . . . . . "
         ". . "
         ". . . . . . . . .  . . . . . . . . .  . . . . . . . . .",
         "a"},
        {"a large string in atari is saved", BLACK,
         ". . . . . . . . .  . . O O O . . . .  . O X X X O . . .  . O X X X a X X .  . . O O O . . . .  . . . . . . . "
         ". . "
         ". . . X . . X . .  . . . . . . . . .  . . . . . . . . .",
         "a"},
        {"or captured", WHITE,
         ". . . . . . . . .  . . O O O . . . .  . O X X X O . . .  . O X X X a X X .  . . O O O . . . .  . . . . . . . "
         ". . "
         ". . X X X X X . .  . . . . . . . . .  . . . . . . . . .",
         "a"},
        {"or captured, although its friends are few", WHITE,
         ". . . . . . . . .  . . O O O . . . .  . O X X X O . . .  . O X X X a X X .  . . O O O . . . .  . . . . . . . "
         ". . "
         ". . . X X . . . .  . . . . . . . . .  . . . . . . . . .",
         "a", 10},
    };
    for (const auto& c : cases) {
        for (const int chosen_level : {0, 2, 10}) {
            if (chosen_level < c.least_level) continue;
            SCOPED_TRACE(std::string(c.name) + ", level " + std::to_string(chosen_level));
            // The position is set up anew for each level, so nothing found at one level can help
            // the next.
            const DrawnBoard drawn = SetPosition(c.board);
            set_level(chosen_level);
            const std::vector<signed char> before(board, board + BOARDSIZE);
            const Hash_data hash = board_hash;
            float value = 0;
            int count = 0, best[BEST_MOVES] = {};
            const int chosen = genmove(c.color, &value, nullptr, &count, best);
            EXPECT_TRUE(std::any_of(c.moves, c.moves + std::strlen(c.moves), [&](char name) {
                return PointOf(drawn, name) == chosen;
            })) << chosen;
            EXPECT_GT(value, 0.0f);
            EXPECT_EQ(count, BEST_MOVES);
            EXPECT_EQ(best[0], chosen);
            EXPECT_EQ(std::vector<signed char>(board, board + BOARDSIZE), before);
            EXPECT_EQ(board_hash, hash);
            EXPECT_EQ(stackp, 0);
            // The second call runs on the state the first one left, and without any of the
            // optional results. A different choice would mean that something was left behind.
            EXPECT_EQ(genmove(c.color, nullptr, nullptr, nullptr, nullptr), chosen);
        }
    }
}

// This search is switched off in the app.
TEST(PlayoutTest, RandomGamesFindTheMoveThatDecides) {
    const DrawnBoard drawn = SetPosition(
        "X X X X X "
        "X . X . X "
        "X X X X X "
        "O O O O O "
        "a O O O O ");  // decides whether White dies
    // Equal weights favour no pattern, so the result rests on the games themselves.
    const std::vector<unsigned> uniform(MC_CLASSES * 256, 1);
    mc_init_patterns(uniform.data());
    int settled[BOARDSIZE] = {}, frequencies[BOARDSIZE] = {}, move = -1;
    float values[BOARDSIZE] = {};
    // With a budget of 10 the search is expected to pass; with 300 it must find a, the last
    // liberty of the nine white stones. `move` starts at -1, which neither expectation accepts, so
    // the search has to set it.
    uct_genmove(BLACK, &move, settled, nullptr, 10, values, frequencies);
    EXPECT_EQ(move, PASS_MOVE);
    uct_genmove(BLACK, &move, settled, nullptr, 300, values, frequencies);
    EXPECT_EQ(move, PointOf(drawn, 'a'));
    EXPECT_GT(values[move], 0.5f);
}
