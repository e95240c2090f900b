/*
 * Checks the generator's bookkeeping by reaching one result along two roads and comparing them:
 * undone moves with descriptions kept during a random game, keys updated move by move with keys
 * built by hand, and one option parser with that of the C library. Board, clocks, seeds and parser
 * positions are global, so a test first sets up what it needs, and some put settings back
 * afterwards. Random games come from PlayAtRandom and are compared as the text that Described
 * makes. The clock tests pass in the time as numbers, so nothing waits.
 */
#include <getopt.h>

#include <memory>
#include <set>
#include <sstream>

#include "BadukAiEngine/switched_off/Links.h"
#include "FreshPosition.h"
#include "Spare/Generator/Options.h"
#include "boards/Games.h"

using namespace zavgo;

// Undo, saved boards, keys, clocks and command lines

namespace {

// All that can be asked of the position
std::string Described() {
    std::ostringstream text;
    // The key, ko point, captures and move data are included because two positions can have the
    // same stones and still differ in these.
    text << Drawing(get_last_player()) << hashdata_to_string(&board_hash) << " ko " << board_ko_pos << " taken "
         << white_captured << " " << black_captured << " move " << movenum << " at " << get_last_move();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Every stone names its string's origin and liberties, so a wrong join or liberty count
        // shows up even when the stones themselves are right.
        if (IS_STONE(board[pos])) text << " " << find_origin(pos) << ":" << countlib(pos);
    }
    return text.str();
}

// The position before the first move and after each
std::vector<std::string> PlayAtRandom(int lines, int moves) {
    StartGenerator();
    std::srand(5);
    zavgo_clear_board(lines);
    place_fixed_handicap(2);
    // Entry n is the position at movenum n. Entry 0 holds the two handicap stones, so a game of 90
    // moves gives 91 entries.
    std::vector<std::string> positions = {Described()};
    // White begins because Black already has the handicap stones. The loop is bounded by movenum,
    // so it relies on every played move raising that count.
    for (int color = WHITE; movenum < moves; color = OTHER_COLOR(color)) {
        zavgo_play_move(RandomMove(color), color);
        positions.push_back(Described());
    }
    return positions;
}

}  // namespace

TEST(UndoTest, BringsBackEveryPositionOfTheRecord) {
    // The second game is longer than HISTORY_LIMIT, so how far undo may go is taken from
    // move_history_pointer and not from the number of moves played.
    for (const auto& [lines, moves] : {std::pair{7, 120}, {19, HISTORY_LIMIT + 20}}) {
        const std::vector<std::string> positions = PlayAtRandom(lines, moves);
        // One move more than the record holds and a negative count must both be refused, and a
        // refusal must leave the position as it was.
        EXPECT_FALSE(undo_move(move_history_pointer + 1));
        EXPECT_FALSE(undo_move(-1));
        EXPECT_EQ(Described(), positions.back());
        // The step runs 1, 2, 3, 1 and so on, so single and multiple undos are mixed: from move
        // 120 the game goes back to 119, 117, 114 and 113. It stops when the next step would reach
        // the start of the record.
        for (int n = 1; n < move_history_pointer; n = n % 3 + 1) {
            ASSERT_TRUE(undo_move(n));
            ASSERT_EQ(Described(), positions[movenum]);
        }
    }
}

TEST(UndoTest, ASavedBoardComesBackWithItsRecord) {
    const std::vector<std::string> positions = PlayAtRandom(9, 90);
    const auto saved = std::make_unique<board_state>();
    store_board(saved.get());
    // Another game on another size, then an empty board, overwrite the global state, so whatever
    // matches later must have come from the saved copy.
    PlayAtRandom(13, 30);
    zavgo_clear_board(5);
    restore_board(saved.get());
    EXPECT_EQ(Described(), positions.back());
    EXPECT_EQ(handicap, 2);
    // Taking back all 90 moves at once works only if the move record was restored together with
    // the stones.
    ASSERT_TRUE(undo_move(90));
    EXPECT_EQ(Described(), positions.front());
}

TEST(BoardQueriesTest, AgreeWithTheStringsOfAGame) {
    PlayAtRandom(9, 45);
    std::vector<int> corners;
    for (int a = 21; a < POINT_LIMIT; a++) {
        if (!ON_BOARD1(a)) continue;
        if (is_corner_vertex(a)) corners.push_back(a);
        for (int b = 21; b < POINT_LIMIT; b++) {
            // Two stones of one colour are skipped. What remains is a pair of opposite stones, or
            // a pair with at least one empty point.
            if (!ON_BOARD1(b) || (board[a] == board[b] && board[a] != EMPTY)) continue;
            signed char part[BOARDSIZE] = {};
            // An empty point stands for itself alone, while a stone stands for its whole string,
            // so part marks everything that counts as b.
            board[b] == EMPTY ? void(part[b] = 1) : mark_string(b, part, 1);
            const auto touches = [&](int pos) {
                // The colours are compared before same_string is asked, so that it is called for
                // stones only. An empty a has no string and owns just its own point.
                const bool own = pos == a || (board[a] != EMPTY && board[pos] == board[a] && same_string(pos, a));
                return own && (part[pos - 1] || part[pos + 1] || part[pos - 20] || part[pos + 20]);
            };
            bool expected = false;
            // Neighbours lie 1 and 20 apart. Starting at 21 keeps pos - 20 at 1 or more, inside
            // the array.
            for (int pos = 21; pos < POINT_LIMIT; pos++) expected |= touches(pos);
            ASSERT_EQ(are_neighbors(a, b), expected) << a << " " << b;
            if (board[a] == EMPTY || board[b] == EMPTY) continue;
            int libs[2] = {};
            // With room for one liberty the function must still return the full count, but write
            // no more than libs[0]. The second element therefore keeps its initial zero.
            ASSERT_EQ(find_common_libs(a, b, 1, libs), count_common_libs(a, b));
            EXPECT_TRUE(!count_common_libs(a, b) || (liberty_of_string(libs[0], a) && liberty_of_string(libs[0], b)));
            EXPECT_EQ(libs[1], NO_MOVE) << "room for one";
        }
    }
    // Points are numbered from the top row down and from left to right, which fixes the order of
    // the four corners.
    EXPECT_EQ(corners, (std::vector{At("A9"), At("J9"), At("A1"), At("J1")}));
}

TEST(KeysTest, AKeyMadeByHandAgreesDuringAKo) {
    SetPosition(". X O . . X O . O . . X O . . . . . . . . . . . .");
    // Black at C4 takes the single stone on B4 and is left with B4 as its one liberty, so White
    // may not retake at once.
    play_move(At("C4"), BLACK);
    reset_trymove_counter();
    int conditional;
    EXPECT_FALSE(trymove(At("B4"), WHITE, "", NO_MOVE));
    // The last argument lets the forbidden retake be tried as a conditional ko capture. The
    // refused trymove before it must not be counted, hence a counter of 1.
    ASSERT_TRUE(komaster_trymove(At("B4"), WHITE, "", NO_MOVE, &conditional, 1));
    EXPECT_EQ(get_trymove_counter(), 1);
    // The move lies at depth 0 of the stack, so a search that starts at depth 1 no longer finds
    // it.
    EXPECT_TRUE(move_in_stack(At("B4"), 0));
    EXPECT_FALSE(move_in_stack(At("B4"), 1));

    Hash_data key;
    hashdata_clear(&key);
    for (int pos = 21; pos < POINT_LIMIT; pos++) hashdata_invert_stone(&key, pos, board[pos]);
    // White's retake removed the stone on C4, so the ko point has moved there from B4.
    hashdata_invert_ko(&key, At("C4"));
    // The resting state EMPTY is inverted as well as the present one, because changing the
    // komaster inverts the old value and then the new. The ko position goes the same way, starting
    // from NO_MOVE.
    for (const int state : {int{EMPTY}, get_komaster()}) hashdata_invert_komaster(&key, state);
    for (const int pos : {NO_MOVE, get_kom_pos()}) hashdata_invert_kom_pos(&key, pos);
    EXPECT_EQ(key, board_hash);
    popgo();
}

TEST(KeysTest, OneKeyForAllSymmetries) {
    std::set<Hash_data> keys, invariant;
    int view = 0;
    ForAllViews(". X O . . X . X O . . X O . . . . . . . . . X . .", [&](const auto& at) {
        Hash_data key, without_ko;
        // The same stones with and without a ko point must give different keys, or a position in a
        // ko would be taken for one without.
        hashdata_calc_orientation_invariant(&key, board, at("B4"));
        hashdata_calc_orientation_invariant(&without_ko, board, NO_MOVE);
        EXPECT_NE(key, without_ko);
        keys.insert(board_hash);
        invariant.insert(key);
        // The first SYMMETRIES views share one invariant key. Exchanging the colours makes a
        // different position, so a second key appears and then serves the rest.
        EXPECT_EQ(invariant.size(), view++ < SYMMETRIES ? 1u : 2u) << "the later views exchange the colours";
    });
    // The ordinary key does depend on orientation. The drawn position has no symmetry of its own,
    // so no two of the 16 views coincide.
    EXPECT_EQ(keys.size(), 16u);
    // On five lines a quarter turn to the left carries B5, beside the top left corner, to A2,
    // beside the bottom left one.
    EXPECT_EQ(rotate1(At("B5"), 1), At("A2"));
    for (int rot = 0; rot < SYMMETRIES; rot++) {
        // The pair of -1 is no point on the board, and it too must survive the turn and its
        // inverse.
        for (const auto& point : {std::pair{1, 3}, {-1, -1}}) {
            int i, j;
            rotate(point.first, point.second, &i, &j, 9, rot);
            inv_rotate(i, j, &i, &j, 9, rot);
            EXPECT_EQ(std::pair(i, j), point);
        }
    }
}

TEST(KeysTest, RandomNumbersRepeatFromAStateOrASeed) {
    const auto draw = [] {
        std::vector<int> numbers(40);
        std::ranges::generate(numbers, zg_rand);
        return numbers;
    };
    // The seed is global, so it is kept here and put back on the last line.
    const unsigned int seed = get_random_seed();
    set_random_seed(77);
    const auto first = draw();
    zg_rand_state state;
    zg_get_rand_state(&state);
    const auto second = draw();
    zg_set_rand_state(&state);
    EXPECT_EQ(draw(), second);
    // By now 120 numbers have been drawn, yet the new seed is the first one that seed 77 gives.
    // Updating therefore starts again from the old seed and does not go on from the current state.
    update_random_seed();
    EXPECT_EQ(get_random_seed(), static_cast<unsigned int>(first[0]));
    EXPECT_NE(draw(), first);
    set_random_seed(seed);
}

TEST(GeneratorTextTest, PointsAndGames) {
    SetPosition(std::string(361, '.'));
    // The top row has the same indices on every board size, so one pos is J19 here and J9 after
    // the board is cleared to nine lines.
    const int pos = At("J19");
    EXPECT_STREQ(location_to_string(pos), "J19");
    zavgo_clear_board(9);
    EXPECT_STREQ(location_to_string(pos), "J9") << "on the new board";
    EXPECT_STREQ(location_to_string(PASS_MOVE), "Pass");
    // The digit says how many arguments name the point: 1 takes an index, 2 takes row and column
    // from the top, so 8 and 0 are A1. A capital M pads the name to three characters.
    EXPECT_EQ(Printed([&] { mprintf("%1m|%1M|%2m|%M|%1x", pos, pos, 8, 0, 8, 1); }),
              "J9|J9 |A1|B1 |\n\nUnknown format string '1x'\n");
    // 1.4 is 5.6 quarters, which rounds to 6 quarters.
    EXPECT_FLOAT_EQ(zg_normalize_float(1.4f, 0.25f), 1.5f);

    const auto in_colour = [] {
        zg_init_color();
        write_color_string(WHITE, "O");
        write_color_char_no_space(WHITE, 'O');
        write_color_char(BLACK, 'X');
    };
    EXPECT_EQ(Printed(in_colour), " X");

    Gameinfo info;
    zavgo_play_move(pos, BLACK);
    gameinfo_clear(&info);
    EXPECT_TRUE(check_boardsize(board_size, stderr));
    ExpectPrinted([&] { gameinfo_print(&info); }, {"Size:   9\n", "Number:  0\n", "black\nComputer player: White\n"});
    // A side that is neither colour must still be printed.
    info.computer_side = 7;
    ExpectPrinted([&] { gameinfo_print(&info); }, {"Nobody"});
}

// --- clocks

class ClockTest : public testing::Test {
protected:
    void Start(int main_seconds, int period_seconds, int period_moves) {
        StartGenerator();
        // The settings are made before the board is cleared, and Black's pass at no cost then
        // starts the time from which White's first move is measured.
        clock_settings(main_seconds, period_seconds, period_moves);
        zavgo_clear_board(9);
        Move(BLACK, 0);
    }
    void Move(int color, int seconds) {
        play_move(PASS_MOVE, color);
        // The time is added up over the whole test and not reset between cases. Only the
        // differences matter.
        clock_push_button_at(color, m_Now += seconds);
    }
    void TearDown() override {
        // The clock and the levels outlive the fixture. A period with a length but no moves is the
        // form that the "no limit" case uses.
        clock_settings(0, 1, 0);
        set_min_level(0);
        set_max_level(10);
        set_level(10);
    }

private:
    double m_Now = 1000;
};

TEST_F(ClockTest, MainTimeThenPeriods) {
    // In the second case 12 seconds use up the 5 of main time and 7 of the period, which leaves 23
    // seconds and 4 moves. In the fifth, 20 and 20 overrun 30 by 10, and the move that overruns is
    // not taken off the 2 left.
    const struct {
        const char* name;
        int main_seconds, period_seconds, period_moves;
        std::vector<int> moves;  // White's seconds
        int seconds_left, moves_left, out_of_time;
    } cases[] = {
        {"in the main time", 60, 30, 5, {10, 20}, 30, 0, 0},
        {"into the first period", 5, 30, 5, {12}, 23, 4, 0},
        {"a period is renewed", 0, 30, 2, {10, 15}, 30, 2, 0},
        {"a period of one move is renewed each time", 0, 30, 1, {25, 25, 25}, 30, 1, 0},
        {"too slow for the period", 0, 30, 3, {20, 20}, -10, 2, 1},
        {"no periods", 20, 0, 0, {15, 15}, -10, 0, 1},
        {"no limit", 20, 10, 0, {100, 100}, 20, 0, 0},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        Start(c.main_seconds, c.period_seconds, c.period_moves);
        for (const int seconds : c.moves) {
            Move(WHITE, seconds);
            Move(BLACK, 0);
        }
        EXPECT_EQ(white_clock.estimated.seconds_left, c.seconds_left);
        EXPECT_EQ(white_clock.estimated.period_moves_left, c.moves_left);
        EXPECT_EQ(white_clock.out_of_time, c.out_of_time);
        // Black spends no seconds, so any change here would mean that White's time was charged to
        // the wrong clock.
        EXPECT_EQ(black_clock.estimated.seconds_left, c.main_seconds);
    }
}

TEST_F(ClockTest, TheLevelFollowsTheTimeThatTheHostReports) {
    // 140 seconds for ten moves are 14 a move against the 10 just used, and the level stays. With
    // 12 a move it falls by one, with 40 it rises by two, and the lowest and highest levels cut
    // off what goes beyond them.
    const struct {
        const char* name;
        int seconds_left, moves_left, lowest, highest, level;  // after a move of ten seconds at level 5
    } cases[] = {
        {"just enough", 140, 10, 0, 10, 5},
        {"a little short", 120, 10, 0, 10, 4},
        {"far too little", 20, 10, 0, 10, 0},
        {"not below the lowest level", 20, 10, 3, 10, 3},
        {"plenty", 400, 10, 0, 10, 7},
        {"not above the highest", 400, 10, 0, 6, 6},
        {"main time that must last a game", 200, 0, 0, 10, 3},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        // Ten seconds more than the host will report makes White's move look ten seconds long once
        // update_time_left is called.
        Start(c.seconds_left + 10, 0, 0);
        set_level(5);
        set_min_level(c.lowest);
        set_max_level(c.highest);
        adjust_level_offset(WHITE);
        EXPECT_EQ(get_level(), 5) << "nothing was measured yet";
        update_time_left(WHITE, c.seconds_left, c.moves_left);
        adjust_level_offset(WHITE);
        EXPECT_EQ(get_level(), c.level);
        zavgo_clear_board(9);
        EXPECT_EQ(get_level(), 5) << "a new game";
    }
}

// --- command lines

namespace {

// The options that a parser finds, then the words it leaves
template <class Option, class Parser>
std::string Parse(const char* line, const char* letters, Parser next, int& index, char*& argument, int& faulty) {
    // The references stand for the globals of whichever library is being run, so both parsers go
    // through identical steps. For "-abl3" the text is "97/-1= 98/-1= 108/-1=3 " and then the
    // flag.
    int flag = 0;
    const Option options[] = {{"level", 1, nullptr, 'l'},
                              {"levels", 0, nullptr, 'L'},
                              {"size", 2, nullptr, 's'},
                              {"silent", 0, &flag, 9},
                              {}};
    std::istringstream stream(line);
    std::vector<std::string> words{std::istream_iterator<std::string>(stream), {}};
    std::vector<char*> argv;
    // The pointers lead into the strings' own buffers, so words must stay unchanged while argv is
    // in use. The parser may reorder the pointers.
    for (std::string& word : words) argv.push_back(word.data());
    const int argc = static_cast<int>(argv.size());
    // The closing null is added after argc was taken and is not counted, as with the arguments of
    // main.
    argv.push_back(nullptr);

    std::string found;
    // Zero makes the parser start afresh, dropping what it remembers of the line before.
    index = 0;
    for (int c, which = -1; (c = next(argc, argv.data(), letters, options, &which)) != -1;) {
        // After a fault the offending letter is recorded, otherwise the index of the long option.
        // That index keeps its last value when a short option follows, so this is compared too.
        found += std::to_string(c) + "/" + std::to_string(c == '?' || c == ':' ? faulty : which) + "=" +
                 (argument ? argument : "") + " ";
    }
    for (int i = index; i < argc; i++) (found += argv[i]) += ' ';
    return found + std::to_string(flag);
}

std::string ParseWithOurs(const char* line, const char* letters) {
    return Parse<zg_option>(line, letters, zg_getopt_long, zg_optind, zg_optarg, zg_optopt);
}

}  // namespace

TEST(OptionsTest, AgreeWithTheCLibrary) {
    const Setting quiet(opterr, 0), ours_too(zg_opterr, 0);
    // A leading plus stops at the first plain word, a minus returns plain words as options, and a
    // colon reports a missing argument as ':' instead of '?'.
    for (const char* letters : {"abl:s::", "+abl:s::", "-abl:s::", ":abl:s::"}) {
        for (const char* line : {"go", "go -a -b file", "go -abl3 -s -s9", "go one -al 3 two -b three", "go - -l -a",
                                 "go one -- -a two", "go -axb -:", "go -a -l", "go --level 3 --level=4 file --levels",
                                 "go one --siz=9 --size 9 --sil", "go --si --lev --what", "go --silent=1 --level"}) {
            EXPECT_EQ(ParseWithOurs(line, letters), Parse<option>(line, letters, getopt_long, optind, optarg, optopt))
                << letters << " " << line;
        }
    }
}

TEST(OptionsTest, FaultsAreTold) {
    // "--si" could be size or silent, and the "-l" at the end has no word left for its argument.
    EXPECT_EQ(Printed([] { ParseWithOurs("go --si -l", "l:"); }),
              "go: option `--si' is ambiguous\ngo: option requires an argument -- l\n");
    char program[] = "go", word[] = "-x", *argv[] = {program, word};
    // The previous parse left its position behind, so the new line has to start from zero.
    zg_optind = 0;
    EXPECT_EQ(Printed([&] { EXPECT_EQ(zg_getopt(2, argv, "a"), '?'); }), "go: invalid option -- x\n");
}
