/*
 * Answers small questions about the move history, the reading stack and the position, and maps
 * points through the eight symmetries of the board. The queries change no board state.
 */
#include <algorithm>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

namespace zavgo {

int get_last_player() { return move_history_pointer == 0 ? EMPTY : move_history_color[move_history_pointer - 1]; }

int move_in_stack(int pos, int from_level) {
    // The clamp turns a negative level into 0, and a level above stackp into an empty range, which
    // gives 0.
    return std::count(reading_moves + std::clamp(from_level, 0, stackp), reading_moves + stackp, pos) > 0;
}

int are_neighbors(int pos1, int pos2) {
    // After the swap pos1 is empty only if both points are, and then plain distance decides.
    if (board[pos1] == EMPTY) std::swap(pos1, pos2);
    if (board[pos1] == EMPTY) return square_dist(pos1, pos2) == 1;
    return board[pos2] == EMPTY ? neighbor_of_string(pos2, pos1) : adjacent_strings(pos1, pos2);
}

int is_corner_vertex(int pos) {
    const auto ends = [&](int step) { return board[pos + step] == GRAY || board[pos - step] == GRAY; };
    return ends(delta[0]) && ends(delta[1]);
}

// --- symmetries

void rotate(int i, int j, int* ri, int* rj, int size, int rot) {
    // The outputs stay unwritten for a bad rot.
    if (rot < 0 || rot >= SYMMETRIES) return;
    const int s = size - 1;
    const int turned[SYMMETRIES][2] = {{i, j}, {s - j, i}, {s - i, s - j}, {j, s - i},
                                       {j, i}, {s - i, j}, {s - j, s - i}, {i, s - j}};
    const bool pass = i == -1 && j == -1;
    *ri = pass ? i : turned[rot][0];
    *rj = pass ? j : turned[rot][1];
}

// All but the two quarter turns undo themselves.
void inv_rotate(int i, int j, int* ri, int* rj, int size, int rot) {
    // On size 19, rot 1 takes (2, 3) to (15, 2), and rot 3 takes that back to (2, 3).
    rotate(i, j, ri, rj, size, rot == 1 || rot == 3 ? 4 - rot : rot);
}

int rotate1(int pos, int rot) {
    ZAV_ASSERT(rot >= 0 && rot < SYMMETRIES, "rot >= 0 && rot < 8", pos);
    if (is_pass(pos)) return pos;
    int row = 0, column = 0;
    rotate(row_of(pos), column_of(pos), &row, &column, board_size, rot);
    return point_at(row, column);
}

}  // namespace zavgo
