/*
 * Checks what owl_analyze_semeai_after_move says about races in which one group must take the
 * other before it is taken itself. A table gives each board with a stone of each group and the
 * expected results, and one test runs through it. ForAllViews hands the test body a lookup from
 * names to points, and the body prepares worms, influence and dragons, in that order, before it
 * reads the race.
 */
#include "AllViews.h"

using namespace zavgo;

// Capturing races between two shut-in groups. The results were found by trying every move.

namespace {

struct Race {
    const char* name;
    const char* board;
    const char *first, *second;  // a stone of each group; the first moves first
    // These are separate because a group can live without taking the other: in a seki survival is
    // WIN and capture is 0. A lost race has 0 for both.
    int survival, capture;
    const char* moves;  // letters of the points that win, none when the group need not move
};

// The results can be counted from the drawings. In the first race A6 has five liberties, A7, C7,
// E7, G7 and J7, and A5 has a to e; the side to move fills one, which leaves 4 against 5, and
// wins. In the second A5 has six, so A6 with its five comes too late even when it starts.
const Race races[] = {
    {"five liberties each: whoever moves wins",
     "O . O . O O O O O "
     "O O O O O O O O O "
     ". O . O . O . O . "
     "X X X X X X X X X "
     "O O O O O O O O O "
     "a X b X c X d X e "
     "X X X X X X X X X "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A6", "A5", WIN, WIN, "abcde"},
    {"five against six, the shorter side moves",
     "O . O . O O O O O "
     "O O O O O O O O O "
     ". O . O . O . O . "
     "X X X X X X X X X "
     "O O O O O O O O O "
     ". . . X . X . X . "
     "X X X X X X X X X "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A6", "A5", 0, 0, ""},
    {"two common liberties: seki",
     "O . O . O O O "
     "O O O O O O O "
     "X X X X X X X "
     ". X X X O O . "
     "O O O O O O O "
     "X X X X X X X "
     "X . X . X X X ",
     "A5", "A3", WIN, 0, ""},
    {"a common liberty is filled last",
     "O . O . O O O "
     "O O O O O . . "
     "X X X X X X X "
     "X X X X O O . "
     "O O O O O O O "
     "X X X X a b X "
     "X . X . X X X ",
     "A5", "A3", WIN, WIN, "ab"},
    {"an eye against none, the eye moves",
     "O . O . O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X X X X X X X "
     "X X X O O O a b c "
     "O O O O O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A7", "A4", WIN, WIN, "abc"},
    {"none against an eye, the other side moves",
     "O . O . O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X X X X X X X "
     "X X X O O O . . . "
     "O O O O O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A4", "A7", 0, 0, ""},
    {"an eye each and one common liberty: seki",
     "O . O . O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X X X X X X X "
     "X X X O O O O O . "
     "O O O O O O O . O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A7", "A4", WIN, 0, ""},
    {"the last liberty is a ko",
     "O . O . O O O O O "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "a X X X X . X X X "
     ". O O X X X X X O "
     "O O O O O O O O O "
     "O O O O O . O O O "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A4", "A7", KO_B, KO_B, "a"},
    {"a string in atari does not live by its eye",
     "O . O . O O O O O "
     "O O O O O O O O O "
     "X X X X X X . X X "
     "O O O O X X X X X "
     "O O O O O O X . X "
     "O O . O O O O X X "
     "O O O O O O O O O "
     "X X X X X X X X X "
     "X . X . X X X X X ",
     "A6", "A7", 0, 0, ""},
};

}  // namespace

TEST(RaceTest, LibertiesAndEyesDecide) {
    for (const Race& race : races) {
        SCOPED_TRACE(race.name);
        ForAllViews(race.board, [&](const auto& at) {
            make_worms();
            compute_worm_influence();
            make_dragons(1);
            // certain starts at 0, so the check for 1 fails unless the call sets it.
            int survival = -1, capture = -1, move = NO_MOVE, certain = 0;
            owl_analyze_semeai_after_move(NO_MOVE, EMPTY, at(race.first), at(race.second), &survival, &capture, &move,
                                          1, &certain, 0);
            EXPECT_EQ(survival, race.survival);
            EXPECT_EQ(capture, race.capture);
            EXPECT_EQ(certain, 1);
            const std::string moves = race.moves;
            // No letters means that NO_MOVE is required, not that any point will do. With letters,
            // found starts false and one match is enough.
            bool found = moves.empty() && move == NO_MOVE;
            for (char letter : moves) found |= at(std::string(1, letter).c_str()) == move;
            EXPECT_TRUE(found) << "found " << row_of(move) << "," << column_of(move);
        });
    }
}
