#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"

// Whole positions of the opening with the moves that are played there; the book itself is openings.txt

namespace zavgo {

// The position as it looks after one of eight symmetries, with the mover's stones as white
static Hash_data hash_of_view(int trans, int color, int centre) {
    const int reach = board_size / 2;
    Hash_data hash = {};
    for (int row = -reach; row <= reach; row++) {
        for (int column = -reach; column <= reach; column++) {
            const int shown = centre + transformation[grid_at(row, column)][trans], pos = centre + 20 * row + column;
            if (IS_STONE(board[shown])) hash ^= board[shown] == color ? white_stone_keys[pos] : black_stone_keys[pos];
            if (shown == board_ko_pos) hash ^= ko_keys[pos];
        }
    }
    return hash;
}

void fullboard_matchpat(fullboard_callback callback, int color, fullboard_pattern* book) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    ZAV_ASSERT(color != EMPTY, "color != 0", NO_MOVE);
    ZAV_ASSERT(board_size % 2 == 1, "board_size % 2 == 1", NO_MOVE);
    const int stones = stones_on_board(WHITE | BLACK), centre = point_at(board_size / 2, board_size / 2);
    Hash_data hashes[8];
    for (int trans = 0; trans < 8; trans++) hashes[trans] = hash_of_view(trans, color, centre);
    for (fullboard_pattern* record = book; record->pattern_name; record++) {
        if (record->stone_count != stones) continue;
        for (int trans = 0; trans < 8; trans++) {
            if (record->position_hash != hashes[trans]) continue;
            callback(centre + transformation[record->move_index][trans], record, trans);
        }
    }
}

}  // namespace zavgo
