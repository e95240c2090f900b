/*
 * Finds the half and false eyes of an eye map and marks false ones as marginal in it.
 * find_half_and_false_eyes picks the points with at most one neighbour in their space, and
 * evaluate_eye_point adds up their four corners. evaluate_corner settles a corner from the board
 * and the eye map where it can, and otherwise asks the reading code through empty_corner or
 * occupied_corner. The map changes during the pass, so a point found false can alter the verdict
 * on points visited later. obvious_false_eye is a quicker test that needs no map.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Whether a point is an eye is decided by its diagonals: what the opponent holds or can take there adds up, and from 4
// on the eye is false. Between 2 and 4 the next move decides.

namespace zavgo {

// What one diagonal adds, and where the opponent takes it and the owner keeps it
struct eye_corner {
    // From 0, kept by the owner, to 2, held by the opponent. Quarters are exact in a float, so
    // sums can be compared with 2 and 4 directly.
    float value;
    int attack_point, defense_point;
};
const eye_corner KEPT = {0.0f, NO_MOVE, NO_MOVE}, LOST = {2.0f, NO_MOVE, NO_MOVE};
// Example: a LOST and an UNSETTLED corner make 3, a half eye. LOST, HARDER_TO_TAKE and
// HARDER_TO_KEEP make 2 + 0.75 + 1.25 = 4, a false one.
const float UNSETTLED = 1.0f, HARDER_TO_TAKE = 0.75f, HARDER_TO_KEEP = 1.25f;

// The owner cannot play safely on this corner. But a capture next to it may leave the opponent in self-atari there.
static eye_corner secured_by_capture(int pos, int color) {
    for (int k = 4; k < 8; k++) {
        const int str = pos + delta[k];
        if (board[str] != OTHER_COLOR(color) || countlib(str) != 1) continue;
        const int capture = only_liberty(str);
        // A capture on pos itself is no help, since the caller has found that the owner cannot
        // play there.
        if (capture != pos && does_secure(color, capture, pos)) return {UNSETTLED, pos, capture};
    }
    return LOST;
}

static eye_corner empty_corner(int pos, int color) {
    const int attack = safe_move(pos, OTHER_COLOR(color));
    if (attack == 0) return KEPT;
    // The code is neither 0 nor WIN, so the opponent's success is not complete and the corner
    // counts less than 1. The owner's move is not read in this case.
    if (attack != WIN) return {HARDER_TO_TAKE, pos, pos};
    const int defense = safe_move(pos, color);
    if (defense == 0) return secured_by_capture(pos, color);
    return {defense == WIN ? UNSETTLED : HARDER_TO_KEEP, pos, pos};
}

// An enemy stone stands on the corner, so the opponent's move here is its rescue and the owner's
// move is its capture.
static eye_corner occupied_corner(int pos) {
    int capture = NO_MOVE, rescue = NO_MOVE, capture_code, rescue_code = 0;
    if (stackp == 0) {
        const worm_data& w = worm[pos];
        capture_code = w.attack_codes[0];
        capture = w.attack_points[0];
        rescue_code = w.defense_codes[0];
        rescue = w.defense_points[0];
    } else {
        capture_code = attack(pos, &capture);
        if (capture_code) rescue_code = find_defense(pos, &rescue);
    }
    // A rescue that succeeds without naming a move leaves the owner nothing to play for, just like
    // a stone that cannot be captured.
    if (capture_code == 0 || (rescue_code == WIN && rescue == NO_MOVE)) return LOST;
    if (rescue_code == 0) return KEPT;
    // Two codes of the same kind balance out. A sure capture against a doubtful rescue gives 0.75,
    // a doubtful capture against a sure rescue 1.25.
    const bool same = (capture_code == WIN) == (rescue_code == WIN);
    return {same ? UNSETTLED : capture_code == WIN ? HARDER_TO_TAKE : HARDER_TO_KEEP, rescue, capture};
}

// Whether a large enemy string reaches from the diagonal to the eye and splits the owner's strings around it
static bool splits_the_owner(int pos, int corner, int color) {
    const int LARGE = 3, MOST_LIBERTIES = 8;
    // The string must have the eye point itself as a liberty. Touching it only at the diagonal is
    // not enough.
    if (board[pos] != EMPTY || is_edge_vertex(pos) || countstones(corner) < LARGE || !neighbor_of_string(pos, corner))
        return false;
    int strings = 0;
    bool weak = false;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] != color) continue;
        bool known = false;
        // A string may touch the point on several sides but must count once.
        for (int m = 0; m < k; m++) known |= board[pos + delta[m]] == color && same_string(pos + delta[m], next);
        if (known) continue;
        strings++;
        weak |= countlib(next) <= MOST_LIBERTIES;
    }
    return strings >= 2 && weak;
}

static eye_corner evaluate_corner(int pos, int k, int color, const eye_data eye[]) {
    const int corner = pos + delta[k], row = row_of(pos) + deltai[k], column = column_of(pos) + deltaj[k];
    if (!ON_BOARD2(row, column)) {
        // Beyond one edge a corner counts 1. An eye on the edge has two of these, so a single lost
        // corner brings it to 4. In the corner of the board 0 + 1 + 1 gives the same start of 2.
        const bool beyond_both = !ON_BOARD2(row, 0) && !ON_BOARD2(0, column);
        return {beyond_both ? 0.0f : 1.0f, NO_MOVE, NO_MOVE};
    }
    // An inner point of the owner's eye space holds the corner without reading, unless it has a
    // second marginal neighbour or the opponent captures something by playing there.
    if (eye[corner].color == color && !eye[corner].marginal && eye[corner].marginal_neighbor_count <= 1 &&
        !(board[corner] == EMPTY && does_capture_something(corner, OTHER_COLOR(color)))) {
        return board[corner] == OTHER_COLOR(color) && splits_the_owner(pos, corner, color) ? LOST : KEPT;
    }
    if (board[corner] == EMPTY) return empty_corner(corner, color);
    if (board[corner] == color) return KEPT;
    return splits_the_owner(pos, corner, color) ? LOST : occupied_corner(corner);
}

// The points that decide over an eye, most useful first. Only those that are as useful as the first are counted.
class DecidingPoints {
public:
    void Add(int point, int priority) {
        int i = m_count++;
        // The strict comparison keeps points of equal priority in the order they were added.
        for (; i > 0 && m_priorities[i - 1] < priority; i--) {
            m_points[i] = m_points[i - 1];
            m_priorities[i] = m_priorities[i - 1];
        }
        m_points[i] = point;
        m_priorities[i] = priority;
    }
    int Write(int points[]) const {
        // All points are written, so the array needs room for one per corner. Priorities 3, 1, 3
        // are stored as 3, 3, 1 and the result is 2. Without points it is 0.
        std::copy_n(m_points, m_count, points);
        return static_cast<int>(std::count(m_priorities, m_priorities + m_count, m_priorities[0]));
    }

private:
    int m_points[4] = {}, m_priorities[4] = {}, m_count = 0;
};

static void evaluate_eye_point(int pos, int color, const eye_data eye[], half_eye_data& result) {
    DecidingPoints attacks, defenses;
    result.value = 0.0f;
    for (int k = 4; k < 8; k++) {
        const eye_corner corner = evaluate_corner(pos, k, color, eye);
        result.value += corner.value;
        // This also drops corners beyond the edge, whose value of 1 would otherwise pass for
        // UNSETTLED.
        if (corner.attack_point == NO_MOVE || corner.defense_point == NO_MOVE) continue;
        const bool unsettled = corner.value == UNSETTLED, easy_to_keep = corner.value < UNSETTLED;
        // Unsettled corners come first for both sides. After them the attack prefers corners below
        // 1 and the defence those above 1.
        attacks.Add(corner.attack_point, unsettled ? 3 : easy_to_keep ? 2 : 1);
        defenses.Add(corner.defense_point, unsettled ? 3 : easy_to_keep ? 1 : 2);
    }
    result.num_attacks = attacks.Write(result.attack_point);
    result.num_defenses = defenses.Write(result.defense_point);
}

// A false eye connects the space to the opponent.
static void make_marginal(int pos, eye_data eye[]) {
    DEBUG_func(TRACE_EYES, "false eye found at %1m\n", pos);
    // A point that is already marginal must not be added to msize again.
    if (eye[pos].color == GRAY || eye[pos].marginal) return;
    eye[pos].marginal = 1;
    eye[eye[pos].origin].msize++;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        // evaluate_corner reads this count when it judges later points.
        if (ON_BOARD1(next) && eye[next].origin == eye[pos].origin) eye[next].marginal_neighbor_count++;
    }
    propagate_eye(eye[pos].origin, eye);
}

void find_half_and_false_eyes(int color, eye_data eye[], half_eye_data heye[], const int find_mask[]) {
    for (const int pos : points_on_board) {
        if (eye[pos].color != color || eye[pos].marginal || eye[pos].neighbor_count > 1) continue;
        if (find_mask && find_mask[eye[pos].origin] < 2) continue;
        half_eye_data& result = heye[pos];
        evaluate_eye_point(pos, color, eye, result);
        // The type is written only for a false or a half eye. In other cases the entry keeps what
        // it held before the call.
        if (result.value >= 4.0f) {
            result.type = FALSE_EYE;
            const int other = OTHER_COLOR(color);
            // In a larger space, an empty point where the opponent may not play stays an inner
            // point, although its type says false.
            if (eye[pos].esize == 1 || board[pos] == other || is_legal(pos, other)) make_marginal(pos, eye);
        } else if (result.value > 2.0f && result.num_attacks > 0) {
            result.type = HALF_EYE;
        }
    }
}

int obvious_false_eye(int pos, int color) {
    int taken = 0;
    // Empty corners and stones that can be captured add nothing, so only an eye that is already
    // false is reported. On the edge 1 + 1 + 2 = 4 is enough. The loop stops once the sum passes
    // 3, which saves further reading.
    for (int k = 4; k < 8 && taken <= 3; k++) {
        const int row = row_of(pos) + deltai[k], column = column_of(pos) + deltaj[k], corner = pos + delta[k];
        if (!ON_BOARD2(row, column)) {
            taken += ON_BOARD2(row, 0) || ON_BOARD2(0, column);
        } else if (board[corner] == OTHER_COLOR(color) && !attack(corner, nullptr)) {
            taken += 2;
        }
    }
    return taken > 3;
}

}  // namespace zavgo
