#pragma once

#include "BadukAiEngine/board/Board.h"
#include "GameFile.h"

// A recorded game on the move generator's board

namespace games {

inline int PointOf(Point point) { return zavgo::point_at(point.row, point.column); }
inline int ColorOf(const Record& game, size_t move) { return game.IsBlacks(move) ? zavgo::BLACK : zavgo::WHITE; }

// Sets the position before a move. False when that move, or one before it, is illegal.
inline bool SetPosition(const Record& game, int lines, size_t move) {
    using namespace zavgo;
    zavgo_clear_board(lines);
    for (const Point stone : game.handicap) {
        if (board[PointOf(stone)] != EMPTY) return false;
        add_stone(PointOf(stone), BLACK);
    }
    handicap = static_cast<int>(game.handicap.size());
    for (size_t i = 0; i <= move; i++) {
        if (!is_legal(PointOf(game.moves[i]), ColorOf(game, i))) return false;
        if (i < move) zavgo_play_move(PointOf(game.moves[i]), ColorOf(game, i));
    }
    return true;
}

}  // namespace games
