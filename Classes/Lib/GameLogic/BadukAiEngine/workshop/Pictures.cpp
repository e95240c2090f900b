/*
 * Draws the board as text: with reading marks, with a letter for each dragon or worm, or with a
 * number on each point. The first kinds go through draw_board, which asks a function for the
 * character of each point between the start and the end of a drawing. Number maps are printed
 * straight to stderr, as their columns need a width of their own.
 */
#include <cstring>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/workshop/Workshop.h"

// The board with something drawn on it

namespace zavgo {

void draw_char(int row, int column, int c) { draw_color_char(row, column, c, EMPTY); }

template <class Character>
static void draw_board(Character character_at) {
    start_draw_board();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos)) draw_char(row_of(pos), column_of(pos), character_at(pos));
    }
    end_draw_board();
}

void draw_reading_shadow() {
    // The board value picks the character: 0 empty, 1 White, 2 Black. Points in the shadow take
    // the other string, so a white stone there is a small o.
    draw_board([](int pos) { return (zav_shadow[pos] ? ",ox" : ".OX")[int{board[pos]}]; });
}

void draw_search_area() {
    // Only empty points show the mask; stones look the same inside and outside it.
    draw_board([](int pos) { return (search_mask[pos] ? "*OX" : ".OX")[int{board[pos]}]; });
}

// A letter for each dragon (modes 1 and 2) or worm, capitals for Black's; after Z they begin again.
void show_labelled_board(int mode) {
    const int LETTERS = 26;
    int labels[BOARDSIZE] = {}, given[BLACK + 1] = {};
    draw_board([&](int pos) {
        const int color = board[pos];
        if (color == EMPTY) return 0;
        // The label is kept at the origin, so all stones of one dragon or worm find the same
        // letter. Letters are given in the order in which the scan first meets them, counted apart
        // for each colour.
        int& label = labels[mode <= 2 ? dragon[pos].origin : worm[pos].origin];
        if (!label) label = (color == BLACK ? 'A' : 'a') + given[color]++ % LETTERS;
        return label;
    });
}

static void print_spaced_letters(int width) {
    // Three blanks match the row number and its space in the lines below.
    std::fputs("   ", stderr);
    for (int column = 0; column < board_size; column++) {
        std::fprintf(stderr, "%*c ", width, location_to_string(point_at(0, column))[0]);
    }
    std::fputs("\n", stderr);
}

void print_numeric_map(const influence_data* q, const float map[], const char* format, int width, int show_stones,
                       int show_eps) {
    print_spaced_letters(width);
    for (int row = 0; row < board_size; row++) {
        std::fprintf(stderr, "%2d ", board_size - row);
        for (int column = 0; column < board_size; column++) {
            const int pos = point_at(row, column);
            char text[16];
            // Longer text is cut to 15 characters.
            std::snprintf(text, sizeof text, format, static_cast<double>(map[pos]));
            if (show_eps && map[pos] > 0.0f && map[pos] < 1.0f) std::strcpy(text, "eps");
            // Comes after the eps test, so a safe stone wins over it. q is read only if
            // show_stones is set.
            if (show_stones && q->safe[pos]) std::strcpy(text, board[pos] == WHITE ? "O" : "X");
            std::fprintf(stderr, "%*s ", width, text);
        }
        std::fprintf(stderr, "%2d \n", board_size - row);
    }
    print_spaced_letters(width);
}

}  // namespace zavgo
