#include <algorithm>
#include <cstdio>
#include <map>
#include <tuple>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/patterns/PatternPlacement.h"
#include "BadukAiEngine/patterns/PatternSieve.h"

// Finds the shapes of a database on the board: every pattern, on every stone of its anchor's colour, turned and
// mirrored

namespace zavgo {

// (row, column) becomes (m0 row + m1 column, m2 row + m3 column)
const int transformation2[8][4] = {{1, 0, 0, 1},   {0, 1, -1, 0}, {-1, 0, 0, -1}, {0, -1, 1, 0},
                                   {0, -1, -1, 0}, {-1, 0, 0, 1}, {0, 1, 1, 0},   {1, 0, 0, -1}};

// By colour and point code: a mask for the value on the board, and what must be left of it
const int point_code_mask[3][8] = {{}, {3, 3, 3, 1, 2, 3, 3, 3}, {3, 3, 3, 2, 1, 3, 3, 3}};
const int point_code_value[3][8] = {{}, {0, 2, 1, 0, 0, 0, 0, 0}, {0, 1, 2, 0, 0, 0, 0, 0}};

void transformation_init() {
    for (int g = 0; g < GRID_POINTS; g++) {
        const int row = g % GRID_LINES - PATTERN_REACH, column = g / GRID_LINES - PATTERN_REACH;
        for (int t = 0; t < 8; t++) {
            const int* m = transformation2[t];
            transformation[g][t] = 20 * (m[0] * row + m[1] * column) + m[2] * row + m[3] * column;
        }
    }
}

void prepare_plain_scan(int color) {
    ZAV_ASSERT(color != EMPTY, "color != 0", NO_MOVE);
    const int other = OTHER_COLOR(color);
    std::fill_n(&class_reject_mask[0][0], 4 * 3, 0);
    class_reject_mask[DEAD][color] = class_reject_mask[CRITICAL][color] = PC_OWN_NOT_DEAD;
    class_reject_mask[DEAD][other] = PC_OPP_NOT_DEAD;
    class_reject_mask[ALIVE][color] = PC_OWN_NOT_ALIVE;
    class_reject_mask[ALIVE][other] = PC_OPP_NOT_ALIVE;
}

bool placement_fits(const pattern* p, int anchor, int trans, int color, const signed char* goal, bool* touches_goal) {
    const unsigned STATUS_CLASSES = PC_OWN_NOT_DEAD | PC_OWN_NOT_ALIVE | PC_OPP_NOT_DEAD | PC_OPP_NOT_ALIVE;
    *touches_goal = false;
    for (int k = 0; k < p->point_count; k++) {
        const int pos = anchor + transformation[p->patn[k].grid_index][trans], code = p->patn[k].point_code;
        ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
        if ((board[pos] & point_code_mask[color][code]) != point_code_value[color][code]) return false;
        if (board[pos] == EMPTY) continue;
        if (goal && goal[pos]) *touches_goal = true;
        if (p->zav_class & STATUS_CLASSES) {
            ZAV_ASSERT(dragon[pos].status < 4, "dragon[pos].status < 4", pos);
            if (p->zav_class & class_reject_mask[dragon[pos].status][board[pos]]) return false;
        }
    }
    return true;
}

// The rectangle of a pattern that lies on an edge is stretched over the whole board: then it fits only at that edge.
static void stretch_to_board(pattern_db* db) {
    const int reach = board_size - 1;
    for (pattern* p = db->pattern_table; p->patn; p++) {
        if (p->edge_bits & EDGE_TOP) p->row_max = p->row_min + p->row_span;
        if (p->edge_bits & EDGE_BOTTOM) p->row_min = p->row_max - p->row_span;
        if (p->edge_bits & EDGE_LEFT) p->col_max = p->col_min + p->col_span;
        if (p->edge_bits & EDGE_RIGHT) p->col_min = p->col_max - p->col_span;
        if (p->edge_bits & EDGE_TOP) p->row_max = std::max(p->row_max, p->row_min + reach);
        if (p->edge_bits & EDGE_BOTTOM) p->row_min = std::min(p->row_min, p->row_max - reach);
        if (p->edge_bits & EDGE_LEFT) p->col_max = std::max(p->col_max, p->col_min + reach);
        if (p->edge_bits & EDGE_RIGHT) p->col_min = std::min(p->col_min, p->col_max - reach);
    }
    db->adjusted_size = board_size;
}

// Two bits for each point from one line above to two below and from one left to two right: 0 empty, 1 own, 2 the
// opponent's, 3 off the board
static unsigned window_around(int anchor, int color) {
    const int top = anchor / 20 - 2, left = anchor % 20 - 2;
    unsigned window = 0;
    for (int row = top; row < top + 4; row++) {
        for (int column = left; column < left + 4; column++) {
            unsigned value = 3;
            if (row >= 0 && row < board_size && column >= 0 && column < board_size) {
                const int stone = board[point_at(row, column)];
                value = stone == EMPTY ? 0 : stone == color ? 1 : 2;
            }
            window = window << 2 | value;
        }
    }
    return window;
}

// Made when a database first meets a board of this size
static const PatternSieve& sieve_of(pattern_db* db, int anchor_kind) {
    static std::map<std::tuple<const pattern*, int, int>, PatternSieve> sieves;
    return sieves.try_emplace({db->pattern_table, anchor_kind, board_size}, db->pattern_table, anchor_kind)
        .first->second;
}

// The trace also tells of patterns that reach beyond the board. False for those.
static bool trace_range(const pattern* p, int anchor, int trans) {
    const auto [row1, column1, row2, column2] = range_of(p, trans);
    DEBUG_func(TRACE_MATCHER, "---\nconsidering pattern '%s', rotation %d at %1m. Range %d,%d -> %d,%d\n",
               p->pattern_name, trans, anchor, row1, column1, row2, column2);
    const int row = row_of(anchor), column = column_of(anchor);
    return ON_BOARD2(row + row1, column + column1) && ON_BOARD2(row + row2, column + column2);
}

static void scan_plain_patterns(pattern_callback callback, int color, int anchor_color, pattern_db* db, void* data,
                                signed char* goal, int anchor_in_goal) {
    const PatternSieve& sieve = sieve_of(db, anchor_color ^ color);
    const bool traced = debug & TRACE_MATCHER;
    for (const int anchor : points_on_board) {
        if (board[anchor] != anchor_color || (anchor_in_goal && !goal[anchor])) continue;
        sieve.Sift(window_around(anchor, color), row_of(anchor), column_of(anchor), !traced, [&](pattern* p, int t) {
            if (traced && !trace_range(p, anchor, t)) return;
            bool touches_goal;
            if (placement_fits(p, anchor, t, color, goal, &touches_goal) && (!goal || touches_goal)) {
                callback(anchor, color, p, t, data);
            }
            if (!traced) return;
            DEBUG_func(TRACE_MATCHER, "end of pattern '%s', rotation %d at %1m\n---\n", p->pattern_name, t, anchor);
        });
    }
}

void matchpat_goal_anchor(pattern_callback callback, int color, pattern_db* db, void* data, signed char* goal,
                          int anchor_in_goal) {
    if (db->adjusted_size != board_size) stretch_to_board(db);
    const auto prepare = db->automaton ? prepare_dfa_scan : prepare_plain_scan;
    const auto scan = [&](int matched, int anchors) {
        (db->automaton ? scan_dfa_patterns : scan_plain_patterns)(callback, matched, anchors, db, data, goal,
                                                                  anchor_in_goal);
    };
    if (color == MATCH_OWN_ANCHORS || color == MATCH_OTHER_ANCHORS) {
        for (int matched : {WHITE, BLACK}) {
            prepare(matched);
            scan(matched, color == MATCH_OWN_ANCHORS ? matched : OTHER_COLOR(matched));
        }
    } else {
        prepare(color);
        scan(color, WHITE);
        scan(color, BLACK);
    }
}

}  // namespace zavgo
