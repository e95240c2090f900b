/*
 * Proposes opening moves by raising the minimum value of points, which the later review of moves
 * can then pick. A book hit ends the search; otherwise the centre of a small board and the empty
 * corners are suggested. Suggestions pass through set_fuseki_move, which folds equal points of a
 * symmetric board onto one side. It relies on the static mirror flags, so find_symmetries has to
 * run before anything is suggested.
 */
#include <algorithm>
#include <numeric>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/patterns/Matchers.h"

// The first moves: the opening book, empty corners, the centre of a small board

namespace zavgo {

const int BOOK_LIMIT = 30;  // moves, and stones

// --- symmetric boards: of several equal points, the one on the mover's side

static struct { bool left_right, top_bottom, diagonal; } mirror;

// Starts from full symmetry and clears a flag at the first pair of points that differ, so an empty
// board keeps all three. The diagonal flag compares a point with its reflection across the line
// row + column == last.
static void find_symmetries() {
    const int last = board_size - 1;
    mirror = {true, true, true};
    for (int row = 0; row <= last; row++) {
        for (int column = 0; column <= last; column++) {
            const int stone = board[point_at(row, column)];
            mirror.left_right &= stone == board[point_at(row, last - column)];
            mirror.top_bottom &= stone == board[point_at(last - row, column)];
            mirror.diagonal &= stone == board[point_at(last - column, last - row)];
        }
    }
}

static void set_fuseki_move(int pos, float value, int color) {
    if (board[pos] != EMPTY) return;
    const bool is_white = color == WHITE;
    const int last = board_size - 1;
    int row = row_of(pos), column = column_of(pos);
    // White is folded to the left and Black to the right. On 19 lines column 15 becomes 18 - 15 =
    // 3 for White and stays 15 for Black. Since the board is symmetric here, the new point is as
    // empty as the old one.
    if (mirror.left_right && is_white != (2 * column < last)) column = last - column;
    // White goes to the half with the higher rows, Black to the other. The middle row maps onto
    // itself.
    if (mirror.top_bottom && is_white != (2 * row >= board_size)) row = last - row;
    // After this step row + column is at most last for White and at least last for Black. Row 16,
    // column 3 on 19 lines has the sum 19, so White gets row 15, column 2.
    if (mirror.diagonal && is_white != (row + column <= last - 1)) {
        std::swap(row, column);
        row = last - row;
        column = last - column;
    }
    const int chosen = point_at(row, column);
    if (set_minimum_move_value(chosen, value)) {
        trace("Fuseki Player suggests %1m with value %d\n", chosen, static_cast<int>(value));
    }
}

// --- the book

static struct { int moves[BOARD_POINTS], weights[BOARD_POINTS], count, total; } book_hits;

// Gathers the matches while the matcher runs; the choice is made afterwards, when the total weight
// is known. Matches beyond the room of the arrays are ignored.
static void opening_book_callback(int move, fullboard_pattern* record, int trans) {
    if (book_hits.count == BOARD_POINTS) return;
    trace("Fuseki database move at %1m with relative weight %d, pattern %s+%d\n", move, record->weight,
          record->pattern_name, trans);
    book_hits.moves[book_hits.count] = move;
    book_hits.weights[book_hits.count++] = record->weight;
    book_hits.total += record->weight;
}

// The book knows positions on 19 lines.
static bool play_from_book(int color) {
    if (!fusekidb || board_size != MAX_LINES || movenum > BOOK_LIMIT || stones_on_board(WHITE | BLACK) > BOOK_LIMIT) {
        return false;
    }
    book_hits.count = book_hits.total = 0;
    fullboard_matchpat(opening_book_callback, color, fuseki19);
    // Has to come before the draw, which would otherwise divide by a total of 0.
    if (book_hits.count == 0) return false;
    // Draws a move in proportion to its weight. With weights 10 and 30 the total is 40; a rest of
    // 25 drops to 15 and then to -15, so the second move is taken.
    int rest = zg_rand() % book_hits.total, k = 0;
    while (k < book_hits.count && (rest -= book_hits.weights[k]) >= 0) k++;
    ZAV_ASSERT(k < book_hits.count, "k < num_fuseki_moves", NO_MOVE);
    set_fuseki_move(book_hits.moves[k], BOOK_VALUE, color);
    // The other book moves stay just below the chosen one, as a reserve if that one is refused.
    // Only minimum values are set, so the chosen move keeps its higher value.
    for (int i = 0; i < book_hits.count; i++) set_minimum_move_value(book_hits.moves[i], BOOK_VALUE - 1);
    return true;
}

// --- empty corners

static bool is_empty_square(int top, int left, int bottom, int right) {
    // Bounds are inclusive and cut to the board, so a square that reaches over the edge is judged
    // by the part on the board.
    for (int row = std::max(top, 0); row <= std::min(bottom, board_size - 1); row++) {
        for (int column = std::max(left, 0); column <= std::min(right, board_size - 1); column++) {
            if (board[point_at(row, column)] != EMPTY) return false;
        }
    }
    return true;
}

static int pick_corner_point(bool bottom, bool right) {
    static const int points[8][2] = {{3, 3}, {3, 4}, {4, 3}, {4, 4}, {5, 3}, {3, 5}, {5, 4}, {4, 5}};  // lines from 1
    static const int weights[3][8] = {
        {50, 18, 17, 15, 0, 0, 0, 0}, {30, 20, 20, 22, 2, 2, 2, 2}, {15, 15, 15, 35, 5, 5, 5, 5}};
    // Larger boards give more weight to points farther from the edge. The weights of a row add up
    // to 100.
    const int* const row_weights = weights[board_size < 12 ? 0 : board_size < 16 ? 1 : 2];
    int rest = zg_rand() % std::accumulate(row_weights, row_weights + 8, 0), k = 0;
    while ((rest -= row_weights[k]) >= 0) k++;
    // Points count lines from 1, indices from 0. With a rest of 50 on 19 lines, the weights 15,
    // 15, 15 and 35 lead to {4, 4}; at the top right that is row 3, column 15.
    const int row = points[k][0], column = points[k][1];
    return point_at(bottom ? board_size - row : row - 1, right ? board_size - column : column - 1);
}

static void suggest_corners(int color) {
    const bool has_begun = board_size == 9 && stones_on_board(color) > 0;
    // Scales with the board in whole numbers: 25 on 19 lines, 17 on 13. On 9 lines it is 11 and
    // falls to 5 once color has a stone.
    const float value = static_cast<float>(has_begun ? 5 : board_size * 25 / 19);
    const int last = board_size - 1, side = board_size > 17 ? 8 : board_size == 9 ? 5 : board_size / 2;
    const struct { bool bottom, right; } corners[] = {{false, true}, {true, false}, {true, true}, {false, false}};
    for (const auto& corner : corners) {
        // The square covers side lines from its corner: on 19 lines side is 8, so a bottom corner
        // covers rows 11 to 18.
        const int top = corner.bottom ? last - side + 1 : 0, left = corner.right ? last - side + 1 : 0;
        if (!is_empty_square(top, left, top + side - 1, left + side - 1)) continue;
        // On a symmetric board several empty corners can be folded into the same one; on an empty
        // board all four end in one corner.
        set_fuseki_move(pick_corner_point(corner.bottom, corner.right), value, color);
    }
}

void fuseki(int color) {
    if (disable_fuseki) return;
    find_symmetries();
    if (play_from_book(color)) return;
    const int middle = board_size / 2;
    // The centre needs a free square of five by five around it, rows and columns 2 to 6 on 9
    // lines. Its value of 45 is above that of the corners.
    if (board_size <= 11 && is_empty_square(middle - 2, middle - 2, middle + 2, middle + 2)) {
        set_fuseki_move(point_at(middle, middle), 45.0f, color);
    }
    if (board_size >= 9) suggest_corners(color);
}

}  // namespace zavgo
