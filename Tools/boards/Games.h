/*
 * Plays games on the zavgo board and judges the result, with helpers that pick a random move and
 * draw the position. The board and its move record are global, so a new Game wipes the one before
 * it, and two cannot be in progress together. Whose turn it is follows from the length of that
 * record, and Counted replays the same record into a second engine.
 */
#pragma once

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>
#include <vector>

#include "CountedBoard.h"
#include "DrawnPosition.h"

// Whole games on the move generator's board

inline bool IsSurroundedBy(int pos, int color) {
    using namespace zavgo;
    // GRAY fits either colour, so a point beside GRAY needs fewer stones around it. Diagonals are
    // not looked at.
    return std::all_of(delta, delta + 4,
                       [&](int step) { return board[pos + step] == color || board[pos + step] == GRAY; });
}

// Any legal move that fills no eye, drawn with std::rand
inline int RandomMove(int color) {
    using namespace zavgo;
    std::vector<int> moves;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] == EMPTY && is_allowed_move(pos, color) && !IsSurroundedBy(pos, color)) moves.push_back(pos);
    }
    // With no move left this passes, which also avoids a remainder by zero.
    return moves.empty() ? PASS_MOVE : moves[static_cast<size_t>(std::rand()) % moves.size()];
}

inline std::string Drawing(int to_move) {
    using namespace zavgo;
    DrawnBoard drawn;
    drawn.lines = board_size;
    for (int i = 0; i < board_size * board_size; i++)
        drawn.colours.push_back(OTHER_COLOR(board[PointOf(drawn, i)]) % 3);
    return (to_move == BLACK ? "Black to move\n" : "White to move\n") + PrintBoard(drawn);
}

// Black begins. Two passes end the game, and so does a full record.
class Game {
public:
    explicit Game(int lines) { zavgo::zavgo_clear_board(lines); }

    int Moves() const { return zavgo::move_history_pointer; }
    int ToMove() const { return Moves() % 2 ? zavgo::WHITE : zavgo::BLACK; }
    bool IsOver() const {
        // On 9 lines the first limit is 324 moves. HISTORY_LIMIT applies where it is lower.
        return m_Passes == 2 || Moves() == std::min(4 * zavgo::board_size * zavgo::board_size, zavgo::HISTORY_LIMIT);
    }
    void Play(int move) {
        m_Passes = move == zavgo::PASS_MOVE ? m_Passes + 1 : 0;
        zavgo::zavgo_play_move(move, ToMove());
    }

    // The board as the counting engine judges it
    CountedBoard Counted() const {
        using namespace zavgo;
        static const auto calc = std::make_unique<CBadukCalcEngine>();
        static CBadukEngine rules;
        rules.CalcInit(board_size, 0, true);
        for (int i = 0; i < Moves(); i++) {
            const int pos = move_history_pos[i];
            // A pass puts no stone on the board, so it has no column or row to hand over.
            if (pos == PASS_MOVE) continue;
            rules.CalcAddStone(column_of(pos) + 1, row_of(pos) + 1, OTHER_COLOR(move_history_color[i]), true);
        }
        return Count(*calc, rules, true);
    }

    // Black's points less White's, stones included
    int Lead() const {
        int lead = 0;
        for (const char c : Counted().map) lead += std::strchr("Xob", c) ? 1 : std::strchr("Oxw", c) ? -1 : 0;
        return lead;
    }

private:
    int m_Passes = 0;
};
