#include <initializer_list>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Shapes that only the attacker of a string plays

namespace zavgo {

// Whether the next stone along the edge is the defender's, with only empty points on the first two lines before it
static bool meets_along_edge(int pos, int inward, int along, int color) {
    for (;;) {
        if (board[pos + inward] == color) return true;
        if (board[pos + inward] != EMPTY || board[pos] != EMPTY) return false;
        pos += along;
        if (board[pos] == color) return true;
    }
}

// If the string could link up along the first line, beneath an attacker's stone, the attacker may block ahead of it.
void edge_block_candidates(int str, int lib, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    for (int k = 0; k < 4; k++) {
        const int inward = delta[k];
        if (board[lib - inward] != GRAY) continue;
        if (board[lib + inward] != color || !same_string(lib + inward, str)) return;
        for (int along : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
            const int stone = lib + along, block = stone + along;
            if (board[stone] != color || board[stone + inward] != other || board[block] != EMPTY ||
                board[block + inward] != EMPTY) {
                continue;
            }
            if (countlib(stone + inward) == 1) {
                if (board[block + along] != color) add_candidate_move(moves, block + inward, 30, "edge_block-A");
            } else if (meets_along_edge(block, inward, along, color)) {
                add_candidate_move(moves, block, 10, "edge_block-B");
            }
        }
    }
}

// If two liberties touch diagonally, a stone next to both may shut the string in like a net.
void find_cap_candidates(int str, candidate_moves* moves) {
    int libs[4];
    const int count = findlib(str, 4, libs);
    if (count < 2 || count > 4) return;
    for (int i = 0; i < count; i++) {
        for (int j = i + 1; j < count; j++) {
            const int rows = row_of(libs[i]) - row_of(libs[j]), columns = column_of(libs[i]) - column_of(libs[j]);
            if (rows * rows != 1 || columns * columns != 1) continue;
            for (int cap : {libs[j] + columns, libs[i] - columns}) {
                if (board[cap] != EMPTY) continue;
                add_candidate_move(moves, cap, 10, "find_cap");
                break;
            }
        }
    }
}

// A move on the first line, beneath an attacker's stone, lets the attacker fill the liberty beside it later.
void edge_closing_backfill_candidates(int str, int lib, candidate_moves* moves) {
    const int color = board[str], other = OTHER_COLOR(color);
    for (int k = 0; k < 4; k++) {
        const int inward = delta[k], aside = delta[(k + 1) % 4];
        if (board[lib - inward] != GRAY) continue;
        if (board[lib + inward] != color) return;
        auto open_towards = [&](int along) {
            return board[lib + along] == EMPTY && (board[lib - along] == GRAY || board[lib - along] == color);
        };
        const int along = open_towards(aside) ? aside : open_towards(-aside) ? -aside : 0;
        if (along == 0) return;
        const int beyond = lib + 2 * along;
        if (board[lib + inward + along] != other || board[beyond + inward] == GRAY) return;
        const int own = (board[beyond] == color) + (board[beyond + inward] == color);
        const int opponent = (board[beyond] == other) + (board[beyond + inward] == other);
        if (opponent <= own) add_candidate_move(moves, lib + along, 0, "edge_closing_backfill");
        return;
    }
}

}  // namespace zavgo
