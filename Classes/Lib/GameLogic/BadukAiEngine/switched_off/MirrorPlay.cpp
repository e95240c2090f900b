/*
 * Answers the last move at the point opposite through the centre, and passes once too many stones
 * are on the board or the symmetry test fails.
 */
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// Copies the opponent's moves on the other side of the board

namespace zavgo {

int mirror_move(int color) {
    if (mirror_stones_limit >= 0 && stones_on_board(WHITE | BLACK) > mirror_stones_limit) return PASS_MOVE;
    if (const int last = get_last_move()) {
        // On 19 lines, row 2 and column 3 become row 16 and column 15.
        const int mirrored = point_at(board_size - 1 - row_of(last), board_size - 1 - column_of(last));
        return test_symmetry_after_move(mirrored, color, 0) ? mirrored : PASS_MOVE;
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && test_symmetry_after_move(pos, color, 0)) return pos;
    }
    return PASS_MOVE;
}

}  // namespace zavgo
