/*
 * Checks how eye spaces are found, valued and spoiled, from arithmetic on eye values up to whole
 * positions. The board tests first call FindEyeSpaces, which fills the global tables black_eye and
 * white_eye. They then pass the table of the owner to compute_eyes or find_half_and_false_eyes and
 * compare the value, the type and the deciding moves. Colours are read from the board in each
 * view, so the owner may be either side.
 */
#include "AllViews.h"

using namespace zavgo;

// Eye spaces and what they are worth. An eye value is written as four digits: the number of eyes if the attacker plays
// twice, if the attacker plays first, if the owner plays first, and if the owner plays twice.

namespace {

// Takes whole numbers, unlike ValueOf, so that entries of two digits can be tried. The text is
// copied into a string before the local value goes out of scope.
std::string Value(int a, int b, int c, int d) {
    eyevalue value;
    set_eyevalue(&value, a, b, c, d);
    return eyevalue_to_string(&value);
}

eyevalue ValueOf(const std::string& digits) {
    // One character stands for one entry, so the text needs four digits and no entry can exceed 9.
    eyevalue value;
    set_eyevalue(&value, digits[0] - '0', digits[1] - '0', digits[2] - '0', digits[3] - '0');
    return value;
}

// Finds the eye spaces as if no stone were dead, and before any weak eye is known.
void FindEyeSpaces() {
    // The steps build on each other: strings first, then cleared group data, then the domains. It
    // has to run again in each view, since the tables describe only the position on the board.
    set_level(3);
    set_depth_values(3, 0);
    make_worms();
    initialize_dragon_data();
    make_domains(black_eye, white_eye, 0);
}

// The move must be one of the points with these letters. Without letters there must be none.
void ExpectMove(int move, const std::string& letters, const std::function<int(const char*)>& at) {
    // Without letters only NO_MOVE passes, so a variable that was never set does not slip through.
    bool found = letters.empty() && move == NO_MOVE;
    for (char letter : letters) found |= at(std::string(1, letter).c_str()) == move;
    EXPECT_TRUE(found) << move << " is not one of " << letters;
}

const eye_data* EyesOf(int color) { return color == BLACK ? black_eye : white_eye; }

}  // namespace

TEST(EyeValueTest, SpacesPlayedTogether) {
    const struct {
        const char *one, *other, *sum;
    } cases[] = {
        {"1111", "1111", "2222"}, {"0111", "0111", "1222"}, {"0011", "0113", "1122"},
        {"0011", "0011", "0112"}, {"0000", "1122", "1122"},
    };
    // Values are not added digit by digit. For 0011 twice, whoever moves first settles one space
    // and the other side answers in the second, so both middle digits are 1. Only two moves in a
    // row give 0 or 2, hence 0112 and not 0022. Both orders must agree.
    for (const auto& c : cases) {
        const eyevalue one = ValueOf(c.one), other = ValueOf(c.other);
        eyevalue sum;
        add_eyevalues(&one, &other, &sum);
        EXPECT_STREQ(eyevalue_to_string(&sum), c.sum) << c.one << " and " << c.other;
        add_eyevalues(&other, &one, &sum);
        EXPECT_STREQ(eyevalue_to_string(&sum), c.sum) << c.other << " and " << c.one;
    }
    EXPECT_EQ(Value(0, 0, 10, 10), "[0,0,10,10]");
    // The expected urgency is twice what the first move is worth, with eyes beyond two not
    // counted: 0022 gives 2 * (2 - 0) = 4, 1133 gives 2 * (2 - 1) = 2, and 0112 gives 0. The first
    // entry names its type so that the others can be bare braces.
    for (const auto& [digits, urgency] : {std::pair{"1122", 2}, {"0022", 4}, {"0112", 0}, {"1133", 2}}) {
        const eyevalue value = ValueOf(digits);
        EXPECT_EQ(eye_move_urgency(&value), urgency) << digits;
    }
}

// Two walls with one line between them. Each of its points belongs to both sides, as an eye space of its own.
TEST(EyeSpaceTest, DomainsOfTwoWalls) {
    ForAllViews(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        "O O O O O O O O O "
        ". . . . . . . . . "
        "X X X X X X X X X "
        ". . . . . . . . . "
        ". . . . . . . . . ",
        [](const auto& at) {
            const int black = board[at("A3")], white = board[at("A5")];
            FindEyeSpaces();
            // The lower wall has rows 1 and 2 to itself, 2 * 9 = 18 points, and the upper wall has
            // rows 6 to 9, 4 * 9 = 36. None of the 18 is marginal.
            EXPECT_EQ(EyesOf(black)[at("C1")].esize, 18);
            EXPECT_EQ(EyesOf(black)[at("C1")].msize, 0);
            EXPECT_EQ(EyesOf(white)[at("C9")].esize, 36);
            // A point outside a side's domain has no origin in that side's table.
            EXPECT_EQ(EyesOf(white)[at("C1")].origin, NO_MOVE);
            for (int color : {black, white}) {
                // The line is not one space of nine points: each point is its own origin with size
                // 1, and it is marginal for both sides.
                const eye_data& between = EyesOf(color)[at("D4")];
                EXPECT_EQ(between.origin, at("D4"));
                EXPECT_EQ(between.esize, 1);
                EXPECT_TRUE(between.marginal);
            }
            EXPECT_TRUE(is_marginal_eye_space(at("D4")));
            EXPECT_FALSE(is_proper_eye_space(at("D4")));
            EXPECT_TRUE(is_proper_eye_space(at("D1")));
            EXPECT_FALSE(is_eye_space(at("D3")));
        });
}

// The group at the top owns the named points. Moves that decide: `attacks` for the opponent, `defenses` for the owner
TEST(EyeShapeTest, ValueAndVitalPoints) {
    struct Case {
        const char* name;
        const char* board;
        const char* value;
        const char *attacks, *defenses;
    };
    const Case cases[] = {
        {"one point", "X X X X X . .  X X a X X . .  X X X X X . .", "1111", "", ""},
        {"two", "X X X X X . .  X a b X X . .  X X X X X . .", "1111", "", ""},
        {"three in a row", "X X X X X X .  X a b c X X .  X X X X X X .", "1122", "b", "b"},
        {"three around the corner", "a b X X . . .  c X X X . . .  X X X . . . .", "1122", "a", "a"},
        {"four in a row", "X X X X X X .  a b c d X X .  X X X X X X .", "1222", "", ""},
        {"square", "X X X X X . .  X a b X X . .  X c d X X . .", "1112", "", ""},
        {"four around the corner", "a b c X . . .  d X X X . . .  X X X . . . .", "1122", "b", "ab"},
        {"T", "X X X X X X .  X a b c X X .  X X d X X X .", "1122", "b", "b"},
        {"five", "X X X X X X .  X a b c X X .  X d e X X X .", "1122", "b", "abe"},
        {"a stone in the middle", "X X X X X X .  X a O c X X .  X X X X X X .", "1111", "", ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // The three rows of the case and these four make a board of seven lines. The lone stone at
        // E2 belongs to the opponent.
        const std::string below = "X X X X X X .  . . . . . . .  . . . . O . .  . . . . . . .";
        const std::string board_text = std::string(c.board) + below;
        ForAllViews(board_text.c_str(), [&](const auto& at) {
            FindEyeSpaces();
            // The lone stone is the opponent's, so the owner of the eye space has the other
            // colour.
            const bool owner_is_black = board[at("E2")] == WHITE;
            eye_data* eyes = owner_is_black ? black_eye : white_eye;
            // compute_eyes and the vital points are addressed by the origin of the space, which
            // any of its points gives.
            const int origin = eyes[at("a")].origin;
            eyevalue value;
            // Neither a point nor NO_MOVE, so the checks fail if compute_eyes leaves one of them
            // unset.
            int attack = -1, defense = -1;
            compute_eyes(origin, &value, &attack, &defense, eyes, half_eye, 1);
            EXPECT_STREQ(eyevalue_to_string(&value), c.value);
            ExpectMove(attack, c.attacks, at);
            ExpectMove(defense, c.defenses, at);
            ExpectMove((owner_is_black ? black_vital_points : white_vital_points)[origin].attack_points[0], c.attacks,
                       at);
        });
    }
}

// The point a is surrounded; its diagonals decide whether it is an eye. The next move may be b.
TEST(HalfEyeTest, DiagonalsDecide) {
    struct Case {
        const char* name;
        const char* board;
        int type;
        // In these drawings a lost diagonal adds 2 and an open one 1, and the missing diagonals at
        // the edge or in the corner add 2 together. One lost and one open give 3, a half eye; one
        // lost on the edge gives 2 + 2 = 4, a false eye; the whole corner gives 2, a real one.
        float value;
        const char* moves;
    };
    const Case cases[] = {
        {"one diagonal lost",
         ". . . . . . . "
         ". . . . O . . "
         ". . X X O O . "
         ". . X a X . . "
         ". . X X X . . "
         ". . . . . . . "
         ". . . . . . .",
         0, 2, ""},
        {"two lost",
         ". . . . . . . "
         ". . O . O . . "
         ". O O X O O . "
         ". . X a X . . "
         ". . X X X . . "
         ". . . . . . . "
         ". . . . . . .",
         FALSE_EYE, 4, ""},
        {"one lost, one open",
         ". . . . . . . "
         ". . . . O . . "
         ". O b X O O . "
         ". . X a X . . "
         ". . X X X . . "
         ". . . . . . . "
         ". . . . . . .",
         HALF_EYE, 3, "b"},
        {"on the edge, lost",
         ". . X a X . . "
         ". . X X O O . "
         ". . X . O . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . .",
         FALSE_EYE, 4, ""},
        {"on the edge, open",
         ". . X a X . . "
         ". . X X b O . "
         ". . X . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . .",
         HALF_EYE, 3, "b"},
        {"in the corner, lost",
         "a X X X . . . "
         "X O O X . . . "
         "X O O O O . . "
         "X . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . .",
         FALSE_EYE, 4, ""},
        {"in the corner, whole",
         "a X . . . . . "
         "X X . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . . "
         ". . . . . . .",
         0, 2, ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            FindEyeSpaces();
            const int eye = at("a");
            int owner = EMPTY;
            // Points off the board and empty points count as 0. The stones next to a share one
            // colour in all the drawings, so the maximum is that colour.
            for (int k = 0; k < 4; k++)
                owner = std::max<int>(owner, IS_STONE(board[eye + delta[k]]) ? board[eye + delta[k]] : 0);
            // Needs the tables from FindEyeSpaces. Besides half_eye it affects the owner's eye
            // table: a false eye is expected to be marginal afterwards.
            find_half_and_false_eyes(owner, owner == BLACK ? black_eye : white_eye, half_eye, nullptr);
            EXPECT_EQ(half_eye[eye].type, c.type);
            EXPECT_FLOAT_EQ(half_eye[eye].value, c.value);
            EXPECT_EQ(obvious_false_eye(eye, owner), c.type == FALSE_EYE);
            EXPECT_EQ(EyesOf(owner)[eye].marginal, c.type == FALSE_EYE);
            // Only a half eye has a move that matters, and the same point b serves both sides: one
            // spoils the eye there, the other completes it.
            if (c.type != HALF_EYE) return;
            ExpectMove(half_eye[eye].attack_point[0], c.moves, at);
            ExpectMove(half_eye[eye].defense_point[0], c.moves, at);
        });
    }
}

// Before the prisoners are captured, their last liberty is a cutting point.
TEST(HalfEyeTest, LargePrisonersSplitTheirCaptor) {
    ForAllViews(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        "X X X X X X X . . "
        "X . O O O O X X X "
        "O O O O X a O . X "
        "O . X X X O O . X "
        "O O O O O X X X X ",
        [](const auto& at) {
            FindEyeSpaces();
            const int owner = board[at("A1")];
            find_half_and_false_eyes(owner, owner == BLACK ? black_eye : white_eye, half_eye, nullptr);
            // The point is F3, with the owner's stones on three sides and the enclosed string C2,
            // D2, E2, E3 on the fourth. Two of its diagonals, G4 and E2, hold opposing stones. E2
            // must count as lost although it belongs to the enclosed string itself.
            EXPECT_EQ(half_eye[at("a")].type, FALSE_EYE);
        });
}
