/*
 * Checks when Is_Countable lets a game end, using drawn 9-line boards. Played turns each drawing
 * into an engine position, and the test compares the answer with the verdict noted beside the
 * board. Several boards are still open although a plain count already gives one side everything,
 * so a one-sided count must not be taken for a finished game.
 */
#include "Opponent/GameEnd.h"

#include <gtest/gtest.h>

#include "GameLogic/Count.h"
#include "boards/EngineBoard.h"

// A game that has led to this board
static CBadukEngine Played(std::string_view text) {
    const DrawnBoard board = ParseBoard(text);
    CBadukEngine game;
    // Set up without handicap and with recording on before the first stone, so that the engine
    // holds the stones as played moves.
    game.CalcInit(board.lines, 0, true);
    game.SetRecordMode(true);
    // Stones go in by index and not in turns, so the colour is passed with each one. Points with
    // colour 0 are empty and are skipped.
    for (int i = 0; i < board.lines * board.lines; ++i)
        if (board.colours[i] != 0) game.CalcAddStone(IndexOf(board, i), board.colours[i], true);
    return game;
}

TEST(GameEnd, AGameIsOverWhenNoMoveDecidesAnythingAnyMore) {
    // The first two boards differ by one white stone on the bottom line. With it, Black has 4
    // closed columns, 36 points, and White 3 columns, 27 points. Without it, the border can still
    // move, and the game goes on. A new case needs the verdict, a reason and a drawing.
    static constexpr struct {
        bool over;
        const char *what, *board;
    } kBoards[] = {
        {true, "the last border is closed", R"(
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .)"},
        {false, "a gap in the last border", R"(
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X O . . .
            . . . . X . . . .)"},
        {false, "Black's corner is open at the bottom right, and the count gives it to nobody", R"(
            . . . . . X O O .
            . . . . . X O X O
            . . . . . X O X X
            . . X X . X O . .
            . X X O X X O O O
            X . O O O X X X O
            . O O O . O X . .
            O X O . O O X . .
            . X X O . O X . .)"},
        {false, "a fight in which the count gives everything to Black", R"(
            . . . . . . . . .
            . X . X O O . . .
            . O O X . O . . .
            . . . . X . X . .
            . . . . . . X . .
            . . . . . . O . .
            . . X . . . X . .
            . . . O . . . O .
            . . . . . . . . .)"},
        {false, "Black can still live at the bottom, although the count gives everything to White", R"(
            . . . . . . O . O
            . . . . . X O . .
            . X X X O . X O O
            O O O O O O O . .
            . X O X X X O X X
            . O O . X . O . .
            O X O X X . O . .
            O X X X . . X O .
            . . . X . . . . .)"},
        {false, "Black can still kill the group at the bottom", R"(
            . . . . . . . . .
            X X O O O . . . .
            O O O X X O O O O
            . . X X . X X O .
            . X . X X X . X O
            . O X X X O X X X
            . X X X O O X . X
            . . O O O X O X .
            . . . O . . O O .)"},
        {true, "White has lost every stone", R"(
            . . . . . O O . .
            . . X X O . O O X
            . X X O O O O X X
            . O X X O O O X .
            . O X O O X O X .
            . X . X X X X X .
            . . X X . X O X .
            . . . . X O O O .
            . . . . . . . . .)"},
        {true, "a seki without eyes", R"(
            X . O X . . . . .
            X . O X . . . . .
            X X O X . . X . .
            O O X X . . . . .
            . O X . . . . . .
            . O X . . . . . .
            . O X . . . X . .
            . O X . . . . . .
            . O X . . . . . .)"},
    };
    // The reason is printed when a board fails, since the drawing itself does not appear in the
    // output.
    for (const auto& [over, what, board] : kBoards) {
        const CBadukEngine game = Played(board);
        EXPECT_EQ(Is_Countable(game, 1, 1), over) << what;
    }
}
