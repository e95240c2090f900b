/*
 * Runs the patterns of conn_db over the board in two passes, one that marks points in
 * cutting_points and one that joins strings into dragons. Their callbacks split the database by
 * PC_CUT and hand their share to connection_pattern_handler, which puts a match through its tests
 * before it marks or joins anything. Joins take effect at once, so later matches see the larger
 * dragons.
 */
#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Which strings form one group. Cuts are marked first, so that the connections know where they would not hold.

namespace zavgo {

void find_cuts() {
    matchpat_goal_anchor(cut_pattern_callback, MATCH_OWN_ANCHORS, &conn_db, nullptr, nullptr,
                         conn_db.default_anchor_in_goal);
}

void find_connections() {
    matchpat_goal_anchor(connection_pattern_callback, MATCH_OWN_ANCHORS, &conn_db, nullptr, nullptr,
                         conn_db.default_anchor_in_goal);
}

void cut_pattern_callback(int anchor, int color, pattern* p, int trans, void*) {
    if (p->zav_class & PC_CUT) connection_pattern_handler(anchor, color, p, trans);
}

void connection_pattern_callback(int anchor, int color, pattern* p, int trans, void*) {
    if (!(p->zav_class & PC_CUT)) connection_pattern_handler(anchor, color, p, trans);
}

static int listed_point(const pattern* p, int k, int anchor, int trans) {
    return anchor + transformation[p->patn[k].grid_index][trans];
}

// Asks for the origins as they are now, so stones that an earlier match has joined count as one
// dragon. Origins A, A, B give true at the third stone, A, A gives false.
static bool has_two_dragons(const pattern* p, int anchor, int trans) {
    int first = NO_MOVE;
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OWN) continue;
        const int origin = current_dragon_origin(listed_point(p, k, anchor, trans));
        if (first == NO_MOVE) {
            first = origin;
        } else if (origin != first) {
            return origin != NO_MOVE;
        }
    }
    return false;
}

// A move does not cut if one of the cutting stones can then be captured.
static bool cutting_stones_hold(const pattern* p, int anchor, int trans, int move) {
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OPPONENT) continue;
        const int pos = listed_point(p, k, anchor, trans);
        // Only a full WIN against the stone undoes the cut, and only if the cutting move does not
        // itself save it.
        if (attack(pos, nullptr) == WIN && (move == NO_MOVE || !does_defend(move, pos))) return false;
    }
    return true;
}

static void join_listed_stones(const pattern* p, int anchor, int trans, int color) {
    int joined = NO_MOVE;
    for (int k = 0; k < p->point_count; k++) {
        const int pos = listed_point(p, k, anchor, trans);
        if (p->patn[k].point_code != PT_OWN || board[pos] != color) continue;
        // One result other than 0 is enough to leave a stone out, so a capture that depends on a
        // ko counts here.
        if (!(p->zav_class & PC_NO_SAFETY_CHECK) && attack(pos, nullptr) != 0) continue;
        const int origin = current_dragon_origin(pos);
        if (joined != NO_MOVE && joined != origin) {
            if (verbose || debug & TRACE_DRAGONS) {
                gprintf("Pattern %s joins %C dragons %1m, %1m\n", p->pattern_name, color, joined, origin);
            }
            join_dragons(origin, joined);
        }
        // Asked again, because the join may have changed the origin. With A, B and C, B is joined
        // to A, then C to both.
        joined = current_dragon_origin(pos);
    }
}

void connection_pattern_handler(int anchor, int color, pattern* p, int trans) {
    const int move = anchor + transformation[p->move_index][trans];
    const bool cuts = p->zav_class & PC_CUT, connects = p->zav_class & PC_CONNECT;
    // color is the side being cut, so the move has to be safe for its opponent.
    if (cuts && !safe_move(move, OTHER_COLOR(color))) return;
    if (connects && !has_two_dragons(p, anchor, trans)) return;
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    if (p->named_helper && !p->named_helper(p, trans, move, color)) return;
    if (cuts && !(p->zav_class & PC_NO_SAFETY_CHECK) && !cutting_stones_hold(p, anchor, trans, move)) return;

    DEBUG_func(TRACE_DRAGONS, "%s pattern %s+%d found at %1m\n", cuts ? "Cutting" : "Connecting", p->pattern_name,
               trans, anchor);
    // Reached only when no test has refused the match, and also by patterns that neither cut nor
    // connect.
    if (p->code_flags & FN_ACTION) p->generated_fn(trans, move, color, PATTERN_ACTION);
    if (connects) join_listed_stones(p, anchor, trans, color);
    if (!cuts) return;
    DEBUG_func(TRACE_DRAGONS, "cutting point %1m\n", move);
    // The colours are bits, so a point can be marked for both sides.
    cutting_points[move] |= color;
    // The marked points have to lead the list, since the loop ends at the first other one. Of
    // mark, mark, own, mark only two are inhibited.
    for (int k = 0; k < p->point_count && p->patn[k].point_code == PT_MARK; k++) {
        const int pos = listed_point(p, k, anchor, trans);
        DEBUG_func(TRACE_DRAGONS, "inhibiting connection at %1m\n", pos);
        cutting_points[pos] |= color;
    }
}

}  // namespace zavgo
