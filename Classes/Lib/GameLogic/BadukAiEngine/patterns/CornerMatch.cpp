/*
 * Looks at each corner along both of its sides and proposes the moves of the tree paths that match
 * the stones there. count_stones first turns the area into running totals, so that one lookup
 * tells how many stones a rectangle holds. corner_matchpat then picks a first stone, whose colour
 * decides how the colours below it are read, and walk goes down one stone per level.
 */
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"

// Corner sequences: a tree of the stones that a corner may hold, from the corner outward. A move is proposed where the
// stones of its path are the only ones around.

namespace zavgo {

// 400 exceeds the 361 points of a board with 19 lines, so a rectangle that reaches over the edge
// cannot equal a real count. The area of a database must fit in AREA_LINES, and its paths in
// LONGEST_PATH.
const int LONGEST_PATH = 37, AREA_LINES = 14, FAR_TOO_MANY = 400;

// One corner of the board, seen along one of its sides
struct corner_view {
    int trans, corner;
    int stones[AREA_LINES][AREA_LINES];  // in the rectangle between the corner and a point

    int point(int grid_index) const { return corner + transformation[grid_index][trans]; }
    int stones_up_to(int grid_index) const {
        return stones[grid_index % GRID_LINES - PATTERN_REACH][grid_index / GRID_LINES - PATTERN_REACH];
    }
};

struct corner_search {
    corner_callback callback;
    int color, first_color;
    corner_view view;
    int path[LONGEST_PATH];

    void walk(const corner_tree_node nodes[], int count, int depth);
};

static void count_stones(corner_view& view, const corner_db& db) {
    const int row_step = transformation[grid_at(1, 0)][view.trans];
    const int column_step = transformation[grid_at(0, 1)][view.trans];
    for (int row = 0; row < db.area_height; row++) {
        for (int column = 0; column < db.area_width; column++) {
            const bool exists = row < board_size && column < board_size;
            int count = exists ? IS_STONE(board[view.corner + row * row_step + column * column_step]) : FAR_TOO_MANY;
            if (row > 0) count += view.stones[row - 1][column];
            if (column > 0) count += view.stones[row][column - 1];
            // The part above and to the left is in both sums, so it is taken off once. Stones at
            // (0,1) and (1,0) give 0 + 1 + 1 - 0 = 2 at (1,1).
            if (row > 0 && column > 0) count -= view.stones[row - 1][column - 1];
            view.stones[row][column] = count;
        }
    }
}

void corner_search::walk(const corner_tree_node nodes[], int count, int depth) {
    for (const corner_tree_node* node = nodes; node != nodes + count; node++) {
        const int pos = view.point(node->node_point), stone = first_color ^ node->colour_flip;
        corner_pattern* p = node->node_pattern;
        // depth is the number of stones passed, so an equal count leaves no other stone in the
        // rectangle. A symmetric pattern is skipped in half of the views, where it would be
        // reported again.
        if (p && stone == color && view.stones_up_to(p->far_corner) == depth &&
            !(view.trans > 3 && p->diagonal_symmetric)) {
            ZAV_ASSERT(board[pos] == EMPTY, "board[move] == EMPTY", pos);
            callback(pos, color, p, view.trans, path, depth);
        } else if (node->child_count && view.stones_up_to(node->node_point) == node->stones_in_rect &&
                   board[pos] == stone) {
            // Branches share the array, so only its first depth entries are valid in a callback.
            path[depth] = pos;
            walk(node->children, node->child_count, depth + 1);
        }
    }
}

void corner_matchpat(corner_callback callback, int color, corner_db* db) {
    for (int trans = 0; trans < 8; trans++) {
        // both steps lead from the corner into the board
        const int inward = transformation[grid_at(1, 1)][trans];
        const int top = inward > 0 ? 0 : board_size - 1;
        // A row of the board array is 20 long, so 21 leads down and right, and -19 up and right.
        // With -19 on 19 lines the corner is row 18, column 0.
        const int left = inward == 21 || inward == -19 ? 0 : board_size - 1;
        corner_search search = {callback, color, EMPTY, {trans, point_at(top, left), {}}, {}};
        count_stones(search.view, *db);
        for (const corner_tree_node* top_node = db->top_nodes; top_node != db->top_nodes + db->top_count; top_node++) {
            const int pos = search.view.point(top_node->node_point);
            if (search.view.stones_up_to(top_node->node_point) != 1 || !IS_STONE(board[pos])) continue;
            search.first_color = board[pos];
            search.path[0] = pos;
            search.walk(top_node->children, top_node->child_count, 1);
        }
    }
}

}  // namespace zavgo
