/*
 * Each picture gives draw_board a function that picks one character per point from a string
 * indexed by the board value: empty, White, Black.
 */
#include <cstring>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

// The board with something drawn on it

namespace zavgo {

void draw_char(int row, int column, int c) { draw_color_char(row, column, c, EMPTY); }

void draw_reading_shadow() {
    draw_board([](int pos) { return (zav_shadow[pos] ? ",ox" : ".OX")[int{board[pos]}]; });
}

void draw_search_area() {
    draw_board([](int pos) { return (search_mask[pos] ? "*OX" : ".OX")[int{board[pos]}]; });
}

}  // namespace zavgo
