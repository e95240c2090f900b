/*
 * Checks the generator's incrementally kept board (strings, liberties, neighbours, hash, ko and
 * move record) against values counted anew from the stones. Random moves build positions; trial
 * moves and readings then run on top of them, and a snapshot taken before must equal one taken
 * after everything is popped. The board is global state of the generator, so a test starts it and
 * sets up its own position first. Fixed seeds make a failure repeatable.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <random>
#include <set>
#include <vector>

#include "boards/DrawnPosition.h"

using namespace zavgo;

namespace {

// A string counted from the stones alone
struct Counted {
    // Sets drop duplicates and are sorted, so the first of `stones` is the lowest point of the
    // string. `neighbors` holds single enemy stones, not their strings.
    std::set<int> stones, liberties, neighbors;
};

// Flood fill from one stone. A point can be pushed several times from different sides; the failed
// insert skips the repeats and ends the loop. Points outside the board are GRAY and match none of
// the three tests.
Counted CountFrom(int pos) {
    Counted string;
    std::vector<int> open{pos};
    while (!open.empty()) {
        const int p = open.back();
        open.pop_back();
        if (!string.stones.insert(p).second) continue;
        for (int k = 0; k < 4; k++) {
            const int next = p + delta[k];
            if (board[next] == board[pos]) open.push_back(next);
            if (board[next] == EMPTY) string.liberties.insert(next);
            if (board[next] == OTHER_COLOR(board[pos])) string.neighbors.insert(next);
        }
    }
    return string;
}

// What the generator believes about its strings, compared with the stones
void ExpectStringsFit() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        const Counted counted = CountFrom(pos);
        ASSERT_EQ(find_origin(pos), *counted.stones.begin());
        // The checks below run once per string, at its origin, which the line above has just shown
        // to be its lowest point.
        if (find_origin(pos) != pos) continue;

        int stones[BOARD_POINTS], libs[ALL_LIBERTIES], adj[STRING_LIST_ROOM];
        const int stone_count = findstones(pos, BOARD_POINTS, stones), lib_count = findlib(pos, ALL_LIBERTIES, libs);
        ASSERT_EQ(std::set<int>(stones, stones + stone_count), counted.stones);
        ASSERT_EQ(std::set<int>(libs, libs + lib_count), counted.liberties);
        // The set comparison alone would miss a liberty listed twice: {30, 30, 31} gives the same
        // set as {30, 31}, but a count of 3.
        ASSERT_EQ(lib_count, static_cast<int>(counted.liberties.size()));
        // Asked for no more than the slots a string keeps, findlib may return any of the
        // liberties, but they must be real and distinct.
        const int short_count = std::min(lib_count, STRING_LIBERTY_SLOTS);
        findlib(pos, short_count, libs);
        ASSERT_EQ(std::set<int>(libs, libs + short_count).size(), static_cast<size_t>(short_count));
        for (int i = 0; i < short_count; i++) ASSERT_TRUE(counted.liberties.count(libs[i]));

        // Several neighbouring stones can belong to one enemy string, so they are reduced to
        // origins before the comparison with chainlinks, which must name each string once.
        std::set<int> origins;
        for (int next : counted.neighbors) origins.insert(*CountFrom(next).stones.begin());
        const int neighbor_count = chainlinks(pos, adj);
        ASSERT_EQ(std::set<int>(adj, adj + neighbor_count), origins);
        ASSERT_EQ(neighbor_count, static_cast<int>(origins.size()));
    }
}

// Builds the hash from nothing, to be compared with the one updated move by move. The
// recalculation counts komaster and kom_pos as unset, so for a set one the neutral key is XORed
// out and the actual key in.
Hash_data CountedHash() {
    Hash_data hash;
    hashdata_recalc(&hash, board, board_ko_pos);
    if (komaster != EMPTY) hash ^= komaster_keys[EMPTY] ^ komaster_keys[komaster];
    if (kom_pos != NO_MOVE) hash ^= kom_pos_keys[NO_MOVE] ^ kom_pos_keys[kom_pos];
    return hash;
}

// Everything that taking a move back must restore
struct Remembered {
    std::vector<int> values{board_ko_pos, white_captured, black_captured, komaster, kom_pos, next_string};
    Hash_data hash = board_hash;

    Remembered() {
        values.insert(values.end(), board, board + BOARDSIZE);
        for (int s = 0; s < next_string; s++) {
            const string_record& r = string_table[s];
            values.insert(values.end(), {r.color, r.stone_count, r.origin, r.liberty_count, r.neighbor_count});
            // liberty_count can be larger than the number of slots, so reading that many entries
            // would run past the stored list. The lists are compared in order, which means that
            // undoing must restore the order of the entries too, not just their contents.
            const int listed = std::min(r.liberty_count, STRING_LIBERTY_SLOTS);
            values.insert(values.end(), string_liberty_list[s], string_liberty_list[s] + listed);
            values.insert(values.end(), string_neighbor_list[s], string_neighbor_list[s] + r.neighbor_count);
        }
    }
    bool operator==(const Remembered& other) const { return values == other.values && hash == other.hash; }
};

// The parameter is the number of lines. Each test gets a new fixture and so the same random
// sequence from its start.
class BoardTest : public testing::TestWithParam<int> {
protected:
    std::mt19937 m_random{7};

    // Draws from 21 to 399 until the point is on the board. It may be occupied, so callers check
    // for EMPTY where they need it.
    int AnyPoint() {
        int pos;
        do { pos = 21 + static_cast<int>(m_random() % 379); } while (board[pos] == GRAY);
        return pos;
    }
    // Makes up to `moves` permanent moves. An unplayable draw is skipped but still uses up its
    // turn, so one colour can move twice in a row.
    void PlayRandomMoves(int moves) {
        for (int i = 0; i < moves; i++) {
            const int pos = AnyPoint(), color = i % 2 ? WHITE : BLACK;
            if (board[pos] == EMPTY && is_allowed_move(pos, color)) play_move(pos, color);
        }
    }
};

}  // namespace

TEST_P(BoardTest, StringsFitTheStonesThroughTrialMovesAndBack) {
    StartGenerator();
    zavgo_clear_board(GetParam());
    size_t pushes = 0;
    for (int round = 0; round < 20; round++) {
        PlayRandomMoves(GetParam() * 4);
        ASSERT_NO_FATAL_FAILURE(ExpectStringsFit());
        std::vector<Remembered> levels;
        for (int i = 0; i < 150; i++) {
            const Remembered before;
            // Three draws in four alternate the colours by i, the fourth gives White, so sequences
            // with several white moves in a row occur as well.
            const int color = m_random() % 4 ? (i % 2 ? WHITE : BLACK) : WHITE, pos = AnyPoint();
            int made_conditional_ko;
            bool pushed = false;
            // trymove and tryko are also given occupied points and have to refuse them; only
            // komaster_trymove is guarded by the caller.
            switch (m_random() % 3) {
                case 0: pushed = trymove(pos, color, "", NO_MOVE); break;
                case 1: pushed = tryko(pos, color, ""); break;
                case 2:
                    pushed = board[pos] == EMPTY && komaster_trymove(pos, color, "", NO_MOVE, &made_conditional_ko, 1);
            }
            // A refused trial must leave no change behind, and it has no level to pop.
            if (!pushed) {
                ASSERT_TRUE(before == Remembered());
                continue;
            }
            // Grows in step with the generator's own stack, so the last snapshot belongs to the
            // next popgo().
            levels.push_back(before);
            ASSERT_NO_FATAL_FAILURE(ExpectStringsFit());
            ASSERT_EQ(board_hash, CountedHash());
        }
        pushes += levels.size();
        for (; !levels.empty(); levels.pop_back()) {
            popgo();
            ASSERT_TRUE(levels.back() == Remembered()) << "level " << stackp;
        }
        ASSERT_EQ(stackp, 0);
        ASSERT_EQ(komaster, EMPTY);
    }
    // Without enough successful trials the comparisons above would pass while testing next to
    // nothing.
    EXPECT_GT(pushes, 100u);
    EXPECT_EQ(test_gray_border(), -1);
}

// However deep a reading goes, the board is as it was afterwards.
TEST_P(BoardTest, ReadingsLeaveNoTrace) {
    StartGenerator();
    set_depth_values(6, 0);
    for (int round = 0; round < 5; round++) {
        zavgo_clear_board(GetParam());
        PlayRandomMoves(GetParam() * GetParam());
        const Remembered before;
        std::vector<int> strings;
        // The origins are collected before any reading starts, so the list does not depend on what
        // the readings do to the strings.
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (IS_STONE(board[pos]) && find_origin(pos) == pos) strings.push_back(pos);
        }
        for (int str : strings) {
            const int code = attack(str, nullptr), other = strings[m_random() % strings.size()];
            int defense_point = NO_MOVE;
            const int defense = find_defense(str, &defense_point);
            // A string that can be attacked and yet be saved needs a move to save it. With code 0
            // there is no successful attack, and the point may stay NO_MOVE.
            ASSERT_TRUE(code == 0 || defense != WIN || defense_point != NO_MOVE) << "a rescue needs a move";
            // `other` is drawn from strings of both colours and can be `str` itself; connection
            // questions are asked only within one colour.
            if (board[other] == board[str]) {
                string_connect(str, other, nullptr);
                disconnect(str, other, nullptr);
                attack_either(str, other);
            }
            const int pos = AnyPoint();
            if (board[pos] == EMPTY) {
                safe_move(pos, board[str]);
                does_attack(pos, str);
                does_defend(pos, str);
            }
            ASSERT_TRUE(before == Remembered()) << "string at " << str;
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Sizes, BoardTest, testing::Values(5, 9, 13, 19));

TEST(BoardRecordTest, AFullRecordFoldsItsOldestMovesIntoTheStartingPosition) {
    StartGenerator();
    zavgo_clear_board(19);
    std::mt19937 random(3);
    // Falls back to a pass when 50 draws find no allowed move, so each call adds one entry to the
    // record even on a crowded board.
    auto play = [&] {
        const int color = movenum % 2 ? WHITE : BLACK;
        int pos = PASS_MOVE;
        for (int tries = 0; tries < 50 && pos == PASS_MOVE; tries++) {
            const int any = 21 + static_cast<int>(random() % 379);
            if (board[any] == EMPTY && is_allowed_move(any, color)) pos = any;
        }
        play_move(pos, color);
    };
    while (move_history_pointer < HISTORY_LIMIT) play();
    // The next move drops the 51 oldest of 500 entries. The remaining 449 move to the front and
    // the new move makes 450.
    const std::vector<int> later(move_history_pos + 51, move_history_pos + HISTORY_LIMIT);
    play();
    EXPECT_EQ(move_history_pointer, 450);
    EXPECT_EQ(std::vector<int>(move_history_pos, move_history_pos + 449), later);
    EXPECT_EQ(board_hash, CountedHash());
    ExpectStringsFit();

    // the record leads from the folded position to the one on the board
    const std::vector<signed char> now(board, board + BOARDSIZE);
    // Record and starting position are copied first, because clearing the board and replaying
    // overwrite the arrays they come from.
    const std::vector<int> colors(move_history_color, move_history_color + 450),
        points(move_history_pos, move_history_pos + 450);
    const std::vector<signed char> start(initial_board, initial_board + BOARDSIZE);
    zavgo_clear_board(19);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IS_STONE(start[pos])) add_stone(pos, start[pos]);
    }
    for (size_t i = 0; i < points.size(); i++) play_move(points[i], colors[i]);
    EXPECT_EQ(std::vector<signed char>(board, board + BOARDSIZE), now);
}

TEST(KoTest, OnlyASingleStoneTakenByALoneStoneIsAKo) {
    struct Case {
        const char* board;  // Black plays a; White may retake at b or not
        bool ko;
    };
    const Case cases[] = {
        {". . X O . "
         ". X b a O "
         ". . X O . "
         ". . . . . "
         ". . . . . ",
         true},
        {". . X X . "  // two single stones taken at once
         ". X b a O "
         ". . X O X "
         ". . . X . "
         ". . . . . ",
         false},
        {". . X O . "  // the stone joins a friend
         ". X b a X "
         ". . X O O "
         ". . . . . "
         ". . . . . ",
         false},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.board);
        const DrawnBoard drawn = SetPosition(c.board);
        const int taken = PointOf(drawn, 'b');
        // The letters mark empty points in the drawing, so White's stone at b is added before
        // Black captures it from a.
        add_stone(taken, WHITE);
        play_move(PointOf(drawn, 'a'), BLACK);
        ASSERT_EQ(board[taken], EMPTY);
        EXPECT_EQ(board_ko_pos, c.ko ? taken : NO_MOVE);
        if (!c.ko) continue;
        EXPECT_FALSE(is_legal(taken, WHITE));
        EXPECT_FALSE(trymove(taken, WHITE, "", NO_MOVE));
        EXPECT_TRUE(is_legal(taken, BLACK));
        // tryko makes the very move that trymove has just refused because of the ko.
        ASSERT_TRUE(tryko(taken, WHITE, ""));
        popgo();
        // Two passes lift the simple ko ban. Retaking would still recreate the position before
        // Black's capture, which positional superko forbids.
        play_move(PASS_MOVE, WHITE);
        play_move(PASS_MOVE, BLACK);
        EXPECT_TRUE(is_allowed_move(taken, WHITE));
        ko_rule = POSITIONAL_SUPERKO;
        EXPECT_FALSE(is_allowed_move(taken, WHITE));
        // The rule is global and would otherwise carry over into the next case and later tests.
        ko_rule = SIMPLE_KO;
    }
}
