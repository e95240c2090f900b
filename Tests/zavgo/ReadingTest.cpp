/*
 * Checks the reading functions against two tables of small positions, one for capturing and saving
 * a string, one for connecting and cutting two. ForAllViews parses a drawing, sets it up in
 * sixteen variants and calls the test with a function that turns a name in the drawing into a
 * point of the current variant. The tests can therefore name points once and expect the same
 * result in every view. The engine's board, level and cache are global, so each view sets them
 * before it asks.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <string>

#include "DrawnPosition.h"

using namespace zavgo;

// Positions with known answers. Each is also read turned, mirrored and with the colours exchanged.

namespace {

// Where a point of the drawing lies after one of eight symmetries
int Turned(const DrawnBoard& drawn, int place, int symmetry) {
    // Places count along the rows from 0 at the top left. Bit 1 mirrors the columns, bit 2 the
    // rows, and bit 4 swaps the axes afterwards. On nine lines place 30 is x 3, y 3; symmetry 1
    // moves it to x 5, place 32, and symmetry 5 then swaps to x 3, y 5, place 48. Higher bits are
    // ignored, so a whole view number can be passed.
    const int last = drawn.lines - 1;
    int x = place % drawn.lines, y = place / drawn.lines;
    if (symmetry & 1) x = last - x;
    if (symmetry & 2) y = last - y;
    if (symmetry & 4) std::swap(x, y);
    return y * drawn.lines + x;
}

// Reads a capital letter and a line number counted from the bottom. D6 on nine lines gives (9 - 6)
// * 9 + 3 = 30.
int PlaceOf(const DrawnBoard& drawn, const char* name) {
    // Go boards have no column I, so letters after it move back by one: J becomes column 8.
    const int column = name[0] - 'A' - (name[0] > 'I');
    return (drawn.lines - std::atoi(name + 1)) * drawn.lines + column;
}

// Calls ask with a function that finds the point of a name, a letter on the board or a place like C3.
void ForAllViews(const char* board, const std::function<void(const std::function<int(const char*)>&)>& ask) {
    const DrawnBoard drawn = ParseBoard(board);
    // The low three bits choose the symmetry, and bit 8 exchanges the colours.
    for (int view = 0; view < 16; view++) {
        DrawnBoard turned = drawn;
        for (size_t i = 0; i < drawn.colours.size(); i++) {
            const int colour = drawn.colours[i];
            // Reads from the untouched drawing and writes to the copy, so no point is overwritten
            // before it is read. Colours 1 and 2 trade places through 3 - colour, while 0 stays
            // empty.
            turned.colours[Turned(drawn, static_cast<int>(i), view)] = colour && view & 8 ? 3 - colour : colour;
        }
        SetPosition(turned);
        set_level(10);
        set_depth_values(10, 0);
        // Results kept from the view before must not answer for this one; each view has to be read
        // afresh.
        reading_cache_clear();
        SCOPED_TRACE("view " + std::to_string(view) + "\n" + PrintBoard(turned));
        ask([&](const char* name) {
            // A small letter is a mark in the drawing and a capital begins a place. Both are found
            // in the original drawing and then moved by the same view as the stones.
            const bool letter = std::islower(name[0]);
            return PointOf(turned, Turned(drawn, letter ? drawn.names.at(name[0]) : PlaceOf(drawn, name), view));
        });
        // Reading plays trial moves on a stack and must have taken all of them back. If not, the
        // remaining views are given up, since they would start from a wrong state.
        ASSERT_EQ(stackp, 0);
    }
}

// The move must be one of the points with these letters; without letters any will do.
void ExpectMove(int move, const std::string& letters, const std::function<int(const char*)>& at) {
    // Also covers the cases where no move is expected, so a value left in move by an earlier call
    // is not looked at.
    if (letters.empty()) return;
    EXPECT_TRUE(std::any_of(letters.begin(), letters.end(),
                            [&](char c) {
                                // The lookup takes a C string, so the single letter needs a
                                // closing zero.
                                const char name[2] = {c, 0};
                                return at(name) == move;
                            }))
        << "found " << row_of(move) << "," << column_of(move);
}

// One string and what is expected when its opponent moves first (attack) and when its owner does
// (defense). A result of 0 means failure. The moves are letters from the board, and an empty list
// leaves the move unchecked.
struct Capture {
    const char* name;
    const char* board;
    const char* target;
    int attack;
    const char* attack_moves;
    int defense;
    const char* defense_moves;
};

// The literals of a board join into one string, with the blank at the end of each row keeping the
// points apart. In the ladder, D6 has two liberties and is caught from a; with a stone added at G3
// the chase fails, so attack becomes 0. In the ko, the stone that captures at a can be taken back
// at once, hence KO_A instead of WIN.
const Capture captures[] = {
    {"ladder",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X X . . . . "
     ". . X O b . . . . "
     ". . . a . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", WIN, "a", WIN, ""},
    {"ladder with a stone in its way",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X X . . . . "
     ". . X O . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . O . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", 0, "", WIN, ""},
    {"net",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X X . . . . "
     ". . X O . . . . . "
     ". . X . a . . . . "
     ". . . . . . . . . "
     ". . . . . . O . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", WIN, "a", WIN, ""},
    {"snapback",
     "X O O X X . . . . "
     "X . a O . . . . . "
     ". X O O . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "B9", WIN, "a", WIN, "a"},
    {"ko",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . X O . . . "
     ". . . X O a O . . "
     ". . . . X O . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "E6", KO_A, "a", WIN, "a"},
    {"connecting leaves all of them in atari",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . X X X X . . . "
     ". X O O X O X . . "
     ". X . O a O X . . ",
     "D2", WIN, "", 0, ""},
    {"first line, no way out",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . X . . . . "
     ". . . X . X . . . "
     ". . . a O b . . . ",
     "E1", WIN, "", 0, ""},
    {"saved by taking one of the stones around",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X O O . . . "
     ". . X O X a O . . "
     ". . X O O O . . . "
     ". . . X X X . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", 0, "", WIN, ""},
    {"five liberties",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X X . . . . "
     ". . X O O . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", 0, "", WIN, ""},
};

// Two strings of one colour, with the result when their owner moves first (connect) and when the
// opponent does (cut).
struct Link {
    const char* name;
    const char* board;
    const char* first;
    const char* second;
    int connect;
    int cut;
    const char* moves;  // that cut
};

// Where both results are WIN, the first to move decides. In the plain diagonal D4 and E5 are both
// free, so a cut at one is answered at the other and fails. Once an opponent stands on E5, only a
// is left, and whoever plays there gets his way.
const Link links[] = {
    {"diagonal",
     ". . . . . . . "
     ". . . . . . . "
     ". . O X . . . "
     ". . . . X . . "
     ". . . . . . . "
     ". . . . . . . "
     ". . . . . . . ",
     "D5", "E4", WIN, 0, ""},
    {"diagonal with one side taken",
     ". . . . . . . "
     ". . . . . . . "
     ". . . X O . . "
     ". . . a X . . "
     ". . . . . . . "
     ". . . . . . . "
     ". . . . . . . ",
     "D5", "E4", WIN, WIN, "a"},
    {"bamboo joint",
     ". . . . . . . "
     ". . . O . . . "
     ". . X . X . . "
     ". . X . X . . "
     ". . . O . . . "
     ". . . . . . . "
     ". . . . . . . ",
     "C5", "E5", WIN, 0, ""},
    {"one-point jump between two opponents",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . O . . . . "
     ". . . X a X . . . "
     ". . . . O . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "D6", "F6", WIN, WIN, "a"},
    {"a cutting stone that can be taken",
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . X X . . . . "
     ". . X O X . . . . "
     ". . . . X . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . "
     ". . . . . . . . . ",
     "C6", "E5", WIN, 0, ""},
    {"a wall between",
     "X . . O . . X "
     "X . . O . . X "
     ". . . O . . . "
     ". . . O . . . "
     ". . . O . . . "
     ". . . O . . . "
     ". . . O . . . ",
     "A7", "G7", 0, WIN, ""},
};

}  // namespace

// Asks for the attack and then the defence on the same board, which works because attack leaves
// the position as it found it. SCOPED_TRACE adds the case's name to a failure, next to the view
// that ForAllViews reports.
TEST(ReadingTest, StringsAreCapturedAndSaved) {
    for (const Capture& c : captures) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            int move = NO_MOVE;
            EXPECT_EQ(attack(at(c.target), &move), c.attack);
            ExpectMove(move, c.attack_moves, at);
            EXPECT_EQ(find_defense(at(c.target), &move), c.defense);
            ExpectMove(move, c.defense_moves, at);
        });
    }
}

// Only the cutting move is compared with the table. The move that connects is overwritten by the
// second call, so several good ways to connect do not matter.
TEST(ReadingTest, StringsAreConnectedAndCut) {
    for (const Link& c : links) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            int move = NO_MOVE;
            EXPECT_EQ(string_connect(at(c.first), at(c.second), &move), c.connect);
            EXPECT_EQ(disconnect(at(c.first), at(c.second), &move), c.cut);
            ExpectMove(move, c.moves, at);
        });
    }
}
