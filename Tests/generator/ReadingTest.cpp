/*
 * Checks tactical reading on drawn boards: taking and saving a string, joining and cutting two
 * strings, breaking a line, entering an area, and the traces and words that explain a connection.
 * Most tests walk a table of boards with expected results, and ExpectMove compares the points
 * found. Where ForAllViews is used, its callback receives a lookup that turns a coordinate or a
 * drawn letter into a point of the current view. The other tests set the board with SetPosition
 * and then call set_depth_values before they read.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "AllViews.h"
#include "Spare/Generator/Generator.h"
#include "generator/Why.h"

using namespace zavgo;

// Positions with known answers

namespace {

// The move must be one of the points with these letters; without letters any will do.
void ExpectMove(int move, const std::string& letters, const std::function<int(const char*)>& at) {
    if (letters.empty()) return;
    EXPECT_TRUE(std::any_of(letters.begin(), letters.end(),
                            [&](char c) {
                                const char name[2] = {c, 0};
                                return at(name) == move;
                            }))
        << "found " << row_of(move) << "," << column_of(move);
}

// One string and its fate: attack is the result when its opponent moves first, defense when its
// owner does. Where attack is 0 the string needs no help, so defense is WIN without letters.
struct Capture {
    const char* name;
    const char* board;
    const char* target;
    int attack;
    const char* attack_moves;
    int defense;
    const char* defense_moves;
};

// The white stone at G3 stops the ladder from D6, so the second entry expects 0. The third keeps
// that stone but adds a black one at C5, and now the looser move a at E5 wins. In the snapback
// black gives up a stone at C8; if white takes it from B8, the three white stones have only C8
// left and black takes them there. In the ko white can threaten to retake at E6, hence KO_A and
// not WIN.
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

// Two strings of one colour: connect is the result when their owner moves first, cut when the
// opponent does. A link that holds whoever begins has WIN and 0; one that goes to the side that
// begins has WIN twice.
struct Link {
    const char* name;
    const char* board;
    const char* first;
    const char* second;
    int connect;
    int cut;
    // Only the cut is checked for its point. The wall has cut its strings already, so it expects
    // WIN without letters and ExpectMove accepts whatever comes back.
    const char* moves;  // that cut
};

// In the first diagonal D4 and E5 are both free, so if white takes one, black joins at the other.
// In the second white holds E5, and a at D4 decides for whoever plays it first.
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

TEST(ReadingTest, StringsAreCapturedAndSaved) {
    for (const Capture& c : captures) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            // Both searches write to the same move, so each answer is checked before the next call
            // can replace it.
            int move = NO_MOVE;
            EXPECT_EQ(attack(at(c.target), &move), c.attack);
            ExpectMove(move, c.attack_moves, at);
            EXPECT_EQ(find_defense(at(c.target), &move), c.defense);
            ExpectMove(move, c.defense_moves, at);
        });
    }
}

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

// Black's outer stones and the middle one hold a line against the white stone between them.
TEST(ReadingTest, LinesAreBrokenThrough) {
    struct Case {
        const char* name;
        const char* board;
        int result;
    };
    // In the first drawing D7 and F7 have one liberty each, D6 and F6, so white can take a stone
    // out of the line. In the second it is white's E7 that has a single liberty, E8.
    const Case cases[] = {
        {"three weak stones",
         ". . . . O . . . . "
         ". . . O O O . . . "
         ". . O X O X O . . "
         ". . . . X . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . ",
         WIN},
        {"white is about to be taken",
         ". . . . . . . . . "
         ". . . X . X . . . "
         ". . . X O X . . . "
         ". . . . X . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . ",
         0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // The middle stone is the second argument, between the two outer ones.
        ForAllViews(c.board, [&](const auto& at) { EXPECT_EQ(break_through(at("D7"), at("E6"), at("F7")), c.result); });
    }
}

// The functions that patterns use in their conditions, on a ladder, and on two stones that are threatened at once
TEST(ReadingTest, SequencesArePlayedAndTakenBack) {
    ForAllViews(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . X X . . . . "
        ". . X O b . . . . "
        ". . . a . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . ",
        [](const auto& at) {
            // The colours come from the stone on the board, not from BLACK and WHITE, so the calls
            // fit whichever colour the string has.
            const int white = at("D6"), a = at("a"), b = at("b"), attacker = OTHER_COLOR(board[white]);
            // The flag after the colour picks the question: 0 asks whether the string can still be
            // saved, 1 whether it can be taken. Then come the number of moves, the moves in turn
            // and last the string. After a the string can only run to E6, where it has two
            // liberties, F6 and E5; after b it runs to D5 and has three.
            EXPECT_EQ(play_attack_defend_n(attacker, 0, 1, a, white), 0) << "one move captures";
            EXPECT_NE(play_attack_defend_n(attacker, 0, 1, b, white), 0) << "the other side does not";
            // With NO_MOVE the owner gives up a turn, so a and b fill both liberties and the
            // string is gone. That counts as WIN here and as 0 liberties in play_lib_n.
            EXPECT_EQ(play_attack_defend_n(attacker, 1, 3, a, NO_MOVE, b, white), WIN) << "the owner passes";
            EXPECT_EQ(play_lib_n(attacker, 3, a, NO_MOVE, b, white), 0);
            // The string grown to D6 and D5 has the liberties E6, C5, E5 and D4.
            EXPECT_EQ(play_lib_n(board[white], 1, a, white), 4);
            EXPECT_EQ(does_attack(a, white), WIN);
            EXPECT_EQ(does_attack(b, white), 0);
            EXPECT_TRUE(does_defend(a, white));
        });
    ForAllViews(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . X X . . . . "
        ". . X O a . . . . "
        ". . X . O X . . . "
        ". . . . X . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . ",
        [](const auto& at) {
            // The two stones share both their liberties, a and D5. A black stone on a puts both in
            // atari at once, and white has a single move to answer.
            const int one = at("D6"), other = at("E5"), attacker = OTHER_COLOR(board[one]);
            EXPECT_EQ(attack_either(one, other), WIN);
            EXPECT_EQ(play_attack_defend2_n(attacker, 0, 1, at("a"), one, other), 0) << "only one can be saved";
        });
}

// White wants the two columns on the right; Black stands before them.
TEST(ReadingTest, TerritoryIsEnteredOrKept) {
    struct Case {
        const char* name;
        const char* board;
        // enter is the result when black moves first, keep_out when white does. Both drawings are
        // settled: the closed one holds even if black begins, the open one is entered even if
        // white begins.
        int enter, keep_out;
    };
    const Case cases[] = {
        {"closed",
         ". . . X O . . "
         ". . . X O . . "
         ". . . X O . . "
         ". . . X O . . "
         ". . . X O . . "
         ". . . X O . . "
         ". . . X O . . ",
         0, WIN},
        {"wide open",
         ". . . X O . . "
         ". . . X . . . "
         ". . . X . . . "
         ". . . X . . . "
         ". . . X . . . "
         ". . . X . . . "
         ". . . X O . . ",
         WIN, 0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        SetPosition(c.board);
        set_depth_values(10, 0);
        signed char goal[BOARDSIZE] = {};
        // Rows and columns count from 0, so 5 and 6 are the columns F and G, and 7 is the height
        // of both drawings. A board of another size needs other numbers here.
        for (int row = 0; row < 7; row++) goal[point_at(row, 5)] = goal[point_at(row, 6)] = 1;
        EXPECT_EQ(break_in(point_at(3, 3), goal, nullptr), c.enter);
        EXPECT_EQ(block_off(point_at(3, 3), goal, nullptr), c.keep_out);
    }
}

// With traces switched off, nothing is printed.
TEST(ReadingTest, TracesTellHowTheMovesBetweenTwoStringsAreRated) {
    struct Case {
        const char* name;
        const char* board;
        const char *first, *second;
        int mover;
        // Pieces that must each occur somewhere in the trace, in no set order. Spaces, line breaks
        // and digits count, so a change of the output format fails here.
        std::vector<std::string> told;
    };
    const Case cases[] = {
        {"a one-point jump can be cut",
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . O . . . . "
         ". . . X . X . . . "
         ". . . . O . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . ",
         "D6",
         "F6",
         WHITE,
         {"    A   B   C   D   E   F   G   H   J \n 9  .   .   .   .   .   .   .   .   .  \n",
          "\n 6  .  2.0 1.0 0.0 1.1 1.1  .   .   .  \n", "\n\nVulnerable:\n C7: C6 D7\n",
          "\nMove E6, (1.10, 1.10, 1.10, 1.10)\n  0.00, primary distance\n",
          "\nE6  -0.15, adjacent to attacker string\n", "\nSorted moves:\nE6  -0.30\n"}},
        {"a wall holds",
         "X . O . X "
         "X . O . X "
         ". . O . . "
         ". . O . . "
         ". . O . . ",
         "A5",
         "E5",
         BLACK,
         {"  attack with code 0 at PASS, defense with code 0 at PASS\n"}},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        SetPosition(c.board);
        set_depth_values(10, 0);
        const auto trace_at = [&](int level) {
            int moves[CONNECTION_MOVE_ROOM], distance;
            verbose = level;
            // Google Test allows one capture of stderr at a time, so each start needs the
            // GetCapturedStderr below before the next run. verbose goes back to 0 in between, or
            // later tests would print.
            testing::internal::CaptureStderr();
            connection_move_candidates(string_to_location(board_size, c.first),
                                       string_to_location(board_size, c.second), c.mover, moves, &distance);
            verbose = 0;
            return testing::internal::GetCapturedStderr();
        };
        EXPECT_EQ(trace_at(0), "");
        const std::string trace = trace_at(1);
        for (const std::string& line : c.told) EXPECT_NE(trace.find(line), trace.npos) << line << "\nnot in\n" << trace;
    }
}

// build/read finds the reasons in the trace.
TEST(ReadingTest, WhyStringsAreConnectedOrCutIsToldInWords) {
    // One position serves all the questions below, so ExplainConnection has to leave the board as
    // it found it. D6 and E7 are black, with white stones on D7 and E6 on either side of the
    // diagonal.
    SetPosition(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . O X . . . . "
        ". . . X O . . . . "
        ". . . . X O . . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". X . X . . . . . "
        ". . . . . . . . O ");
    set_depth_values(10, 0);
    const struct {
        const char *first, *second;
        // Chooses whether the text explains cutting or connecting; D6 and E7 are asked about both
        // ways.
        bool cuts;
        const char* told;
    } cases[] = {
        {"D6", "E7", false, ", and then\n  E6 is a self-atari"},
        {"D6", "E7", true, "\n  E6 is in the way and cannot be captured"},
        {"D6", "E7", true, " is not tried: the others are much nearer"},
        {"D7", "J1", false, "\n  they are too far apart, or shut off"},
        {"B2", "D2", true, "\n  they are connected already"},
    };
    for (const auto& c : cases) {
        const std::string words = ExplainConnection(string_to_location(board_size, c.first),
                                                    string_to_location(board_size, c.second), c.cuts);
        EXPECT_NE(words.find(c.told), words.npos) << c.told << "\nnot in\n" << words;
    }
}
