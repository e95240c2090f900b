#pragma once

#include <algorithm>
#include <span>

#include "BadukAiEngine/board/Board.h"

// For the plain reading of connections, which is switched off (SwitchedOff.h).
//
// Finds out how many moves a connection needs, and which moves of both sides matter for it. str1 and str2 have one
// colour; the other colour cuts. Answers are WIN or 0. Nothing links to a point that has become empty.

namespace zavgo {

// A list holds its length first, then its points, each once.
typedef int link_list[BOARD_POINTS + 1];

inline std::span<int> points_of(int list[]) { return {list + 1, static_cast<size_t>(list[0])}; }
inline void add_link_point(int list[], int pos) {
    if (std::ranges::count(points_of(list), pos) == 0) list[++list[0]] = pos;
}

// The answer to the question after the move; false if the move cannot be played
template <class Question>
bool holds_after(int pos, int color, Question question) {
    if (!trymove(pos, color, "link", NO_MOVE)) return false;
    const bool holds = question();
    popgo();
    return holds;
}

// Orders the list, and finds the first of its moves after which the question holds; NO_MOVE for none
void order_connection_move_list(int list[], int str, int color);
template <class Question>
int first_move_that(int list[], int str, int color, Question question) {
    order_connection_move_list(list, str, color);
    for (const int pos : points_of(list)) {
        if (holds_after(pos, color, question)) return pos;
    }
    return NO_MOVE;
}

int find_common_libs(int str1, int str2, int max_libs, int* libs);  // full count; writes up to max_libs

// --- links, with the connecting side to move

int single_stone_snapback(int str);                      // a stone in atari whose captor would be in atari
int one_move_link_point(int str1, int str2, int* move);  // a common liberty, or the capture of a string between
int one_move_link_exists(int str1, int str2);            // without ladders, but by way of a third string
int two_move_link(int str1, int str2);                   // by a threat to link, and another link after any answer
int three_move_link(int str1, int str2);                 // by two such threats

// --- moves, added to a list

// links through a third string that the opponent cannot cut off from str1; scratch has a byte for each cell
int self_atari_link_moves(int list[], int str1, int str2, signed char scratch[]);
int atari_rescue_moves(int list[], int str);  // WIN when it is in atari
// 1 if there is a common liberty, which is then the only move; otherwise 0, with the moves that may threaten a link
int link_points_one_move(int list[], int str1, int str2);
// like link_points_one_move, with points a step further off; open_only leaves out those without an empty neighbour
int cut_moves_deep_link(int list[], int str1, int str2, int open_only);
// WIN if the strings can be linked in this way; then the list gets the moves that may prevent it
int cut_moves_one_move_link(int list[], int str1, int str2);
int cut_moves_two_move_link(int list[], int str1, int str2);
int cut_moves_three_move_link(int list[], int str1, int str2);

// --- PlainConnect.cpp, beside what SwitchedOff.h declares of it

int plain_three_string_connect(int str1, int str2, int str3, int* move);
// Strings of one colour. WIN when the opponent can keep the three from all being connected, as by one move that
// threatens two links.
int non_transitivity(int str1, int str2, int str3, int* move);

}  // namespace zavgo
