#pragma once

// What makes a move of the tactical search promising. Only tune_move_ordering changes these.

namespace zavgo {

// Scores by how often something is found around the move. A count beyond the end of a table gets its last score, and
// sometimes a little more.
inline int defend_lib_score[6] = {-5, -4, 0, 3, 5, 50};
inline int defend_not_adjacent_lib_score[5] = {0, 0, 2, 3, 5};
inline int defend_capture_score[6] = {0, 6, 9, 13, 18, 24};
inline int defend_atari_score[6] = {0, 2, 4, 6, 7, 8};
inline int defend_save_score[6] = {0, 3, 6, 8, 10, 12};
inline int defend_open_score[5] = {0, 1, 2, 3, 4};
inline int attack_own_lib_score[5] = {10, -4, 2, 3, 4};
inline int attack_string_lib_score[6] = {-5, 2, 3, 7, 10, 19};
inline int attack_capture_score[6] = {-4, 4, 10, 15, 20, 25};
inline int attack_save_score[6] = {0, 10, 13, 18, 21, 24};
inline int attack_open_score[5] = {0, 0, 2, 4, 4};
inline int defend_not_edge_score = 5;
inline int attack_not_edge_score = 1;
inline int attack_ko_score = -15;
inline int cannot_defend_penalty = -20;
inline int safe_atari_score = 8;

}  // namespace zavgo
