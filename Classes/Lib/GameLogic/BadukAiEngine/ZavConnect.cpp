/*
 * Judges connections by string identity alone, without reading any moves: two stones are connected
 * when they already belong to one string, and can be cut otherwise. The distance functions leave
 * their record untouched, and the candidate functions return a count of 0.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void init_connection_data(int, const signed char[], int, int, connection_data*, int) {}
void compute_connection_distances(int, int, int, connection_data*, int) {}
void spread_connection_distances(int, connection_data*) {}
void expand_connection_queue(connection_data*) {}
void sort_connection_queue_tail(connection_data*) {}
void print_connection_distances(const connection_data*) {}
int does_secure(int, int, int) { return 0; }
int string_connect(int str1, int str2, int*) {
    return IS_STONE(board[str1]) && IS_STONE(board[str2]) && same_string(str1, str2) ? WIN : 0;
}

// The exact opposite of string_connect: for the same pair one gives WIN and the other 0. If either
// point holds no stone, this one gives WIN.
int disconnect(int str1, int str2, int*) {
    return IS_STONE(board[str1]) && IS_STONE(board[str2]) && same_string(str1, str2) ? 0 : WIN;
}

int connection_move_candidates(int, int, int, int[], int*) { return 0; }
int break_in_move_candidates(int, const signed char[], int, int[], int*) { return 0; }
int linked_vulnerabilities(int, int, int) { return 0; }
int cut_stone_capturable(int, int, int) { return 0; }

}  // namespace zavgo
