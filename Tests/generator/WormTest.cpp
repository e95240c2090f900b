/*
 * Checks what the engine derives from a position before it reads further: the lists of attacking
 * and defending moves, cutting stones, the share of the board that falls to a string, and
 * unconditional life. Apart from the test of the list itself, a drawing goes through ForAllViews,
 * which calls the check with a function at that turns a name in the drawing into a board point.
 * Checks therefore address points through at and take a colour from the board, never from a fixed
 * index or constant.
 */
#include "AllViews.h"

using namespace zavgo;

// What the first look at a position says of its strings

namespace {

// The colour that the drawing shows as black
int DrawnBlack(const std::function<int(const char*)>& at, const char* stone) { return board[at(stone)]; }

bool Lists(const int points[], const int codes[], int move, int code) {
    // A zero code ends the list before its full length. The first entry for the move decides, so a
    // move listed with another code counts as not found.
    for (int k = 0; k < TACTICAL_LIST_LENGTH && codes[k]; k++) {
        if (points[k] == move) return codes[k] == code;
    }
    return false;
}

}  // namespace

// A list keeps its best moves. The result of a move that it knows already can only get worse.
TEST(WormTest, MovesAreListedByTheirResult) {
    const int ROOM = 4;
    struct Case {
        const char* name;
        int move, code;
        int points[ROOM], codes[ROOM];
    };
    const Case cases[] = {
        {"new, in the middle", 9, GAIN, {1, 9, 2, 3}, {WIN, GAIN, KO_B, KO_B}},
        {"no better than the last", 9, KO_B, {1, 2, 3, 4}, {WIN, KO_B, KO_B, KO_B}},
        {"known, better", 3, WIN, {1, 2, 3, 4}, {WIN, KO_B, KO_B, KO_B}},
        {"known, worse", 1, KO_B, {1, 2, 3, 4}, {KO_B, KO_B, KO_B, KO_B}},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // The list starts full, so a new move has to push one out. 9 with GAIN goes in behind the
        // WIN of 1, and 4 drops off the end; 9 with KO_B only equals the last entry and stays out.
        int points[ROOM] = {1, 2, 3, 4}, codes[ROOM] = {WIN, KO_B, KO_B, KO_B};
        movelist_change_point(c.move, c.code, ROOM, points, codes);
        for (int k = 0; k < ROOM; k++) {
            EXPECT_EQ(points[k], c.points[k]) << k;
            EXPECT_EQ(codes[k], c.codes[k]) << k;
        }
    }
}

TEST(WormTest, CutStonesAndTheMovesThatDecide) {
    ForAllViews(
        ". . X O X . . . . "
        ". . . a . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . ",
        [](const auto& at) {
            make_worms();
            // D9 has a single liberty at a, so the same point must win for both sides: Black
            // captures there and White runs out.
            const worm_data& cut = worm[at("D9")];
            EXPECT_TRUE(Lists(cut.attack_points, cut.attack_codes, at("a"), WIN));
            EXPECT_TRUE(Lists(cut.defense_points, cut.defense_codes, at("a"), WIN));
            EXPECT_EQ(cut.cutstone, 2) << "between strings without a common liberty";
            for (const char* stone : {"C9", "E9"}) {
                EXPECT_EQ(worm[at(stone)].lunch, at("D9"));
                // Lists are filled from the front, so a zero in the first place means that no
                // attack on the string was found.
                EXPECT_EQ(worm[at(stone)].attack_codes[0], 0);
                EXPECT_TRUE(
                    Lists(worm[at(stone)].attack_threat_points, worm[at(stone)].attack_threat_codes, at("a"), WIN));
            }
        });
}

TEST(WormTest, PointsAreSharedByTheClosestStrings) {
    ForAllViews(
        ". . . . . "
        ". . . . . "
        ". X . O . "
        ". . . . . "
        ". . . . . ",
        [](const auto& at) {
            make_worms();
            EXPECT_EQ(number_close_worms[at("C5")], 2);
            EXPECT_EQ(number_close_worms[at("A1")], 1);
            EXPECT_EQ(close_worms[at("A1")][0], at("B3"));
            // the stone, 9 points of its own and 5 shared ones
            EXPECT_FLOAT_EQ(worm[at("B3")].effective_size, 1 + 9 / 2.0f + 5 / 4.0f);
        });
}

// 1: stones that can never be captured; 2: points that belong to them
TEST(UnconditionalLifeTest, FindsWhatLivesEvenIfItsOwnerNeverAnswers) {
    struct Case {
        const char* name;
        const char* board;
        const char* owned;
    };
    // One eye earns nothing, not even for the stones around it. In the last case the corner counts
    // as owned together with the white stone in it, so a 2 may stand on an enemy stone as well as
    // on an empty point.
    const Case cases[] = {
        {"two eyes",
         "a X b X . . . "
         "X X X X . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . O . . "
         ". . . . . . . "
         ". . . . . . . ",
         "2 1 2 1 . . . "
         "1 1 1 1 . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "},
        {"one eye",
         "a X . . . . . "
         "X X . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . O . . "
         ". . . . . . . "
         ". . . . . . . ",
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "},
        {"a stone caught in an eye",
         "O . X a X . . "
         "X X X X X . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . O . . "
         ". . . . . . . "
         ". . . . . . . ",
         "2 2 1 2 1 . . "
         "1 1 1 1 1 . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        const std::string expected = c.owned;
        const DrawnBoard drawn = ParseBoard(c.board);
        ForAllViews(c.board, [&](const auto& at) {
            int owned[BOARDSIZE];
            // B6 is a black stone in all three drawings, so its colour on the board is the one to
            // ask for in this view. The array starts without values, so the zeros expected below
            // must be written by the call.
            unconditional_life(owned, DrawnBlack(at, "B6"));
            for (int i = 0; i < drawn.lines * drawn.lines; i++) {
                // Turns an index of the drawing into a name, counting rows from the top: on 7
                // lines, i = 8 is column 1 and row 1, which gives B6.
                const std::string place = std::string(1, static_cast<char>('A' + i % drawn.lines)) +
                                          std::to_string(drawn.lines - i / drawn.lines);
                // Marks are separated by one blank, so mark i stands at character 2 * i.
                const char mark = expected[2 * i];
                EXPECT_EQ(owned[at(place.c_str())], mark == '.' ? 0 : mark - '0') << place;
            }
        });
    }
}
