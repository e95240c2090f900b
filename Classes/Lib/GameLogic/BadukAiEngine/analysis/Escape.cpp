/*
 * Measures how easily a group can run. compute_escape_influence grades each point for one colour
 * by the influence there, and dragon_escape sends a GroupRun out from the stones of the group and
 * adds up the grades of the points it reaches on its fourth step. The total is the escape route
 * that the dragon code compares with its limits.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// How open the board is for a group that has to run

namespace zavgo {

// A neutral point is no way out if the group's own stones surround it closely.
static bool is_enclosed(int pos, const signed char goal[]) {
    const int MOST_CONTACTS = 5;
    int contacts = 0;
    for (int k = 0; k < 8; k++) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next)) {
            contacts++;
        } else if (k < 4) {
            // A stone directly beside the point weighs 3, or 2 with the edge right behind it, a
            // diagonal one 2, and each neighbour off the board 1. Two direct stones make 6 and
            // enclose the point; one direct and one diagonal make 5 and do not.
            contacts += (ON_BOARD1(next + delta[k]) ? 3 : 2) * goal[next];
        } else {
            contacts += 2 * goal[next];
        }
    }
    return contacts > MOST_CONTACTS;
}

static int escape_grade(const influence_data* q, int pos, int color, const signed char goal[]) {
    const int owner = whose_moyo(q, pos);
    // The scale is 4 for the group's own moyo, 2 for its area outside any moyo, 1 for neutral
    // ground and 0 for the rest.
    if (owner == color) return 4;
    const int area = whose_area(q, pos);
    if (area != EMPTY) return owner == EMPTY && area == color ? 2 : 0;
    return !goal || (!goal[pos] && !is_enclosed(pos, goal));
}

void compute_escape_influence(int color, const signed char safe_stones[], const signed char goal[],
                              const float strength[], signed char escape_value[]) {
    static signed char known_board[BOARDSIZE], known_values[2][BOARDSIZE];
    static bool is_known[2];
    signed char* known = known_values[color - 1];
    if (!goal) {
        // The kept grades are recognised by the board alone, so calls without a goal must pass the
        // same safe stones and strengths for the same board. A goal changes the grades, so such
        // calls neither use nor fill the store.
        if (!std::equal(board, board + BOARDSIZE, known_board)) {
            std::copy_n(board, BOARDSIZE, known_board);
            is_known[0] = is_known[1] = false;
        }
        if (is_known[color - 1]) {
            std::copy_n(known, POINT_LIMIT, escape_value);
            return;
        }
    }

    static influence_data escape_influence;
    const int traces = debug;
    if (!(debug & TRACE_ESCAPE)) debug &= ~TRACE_INFLUENCE;
    escape_influence.is_territorial_influence = 0;
    // With no colour to move, do_compute_influence skips the removal of blocks.
    escape_influence.color_to_move = EMPTY;
    do_compute_influence(safe_stones, goal, strength, &escape_influence, -1, nullptr);
    debug = traces;
    for (const int pos : points_on_board) {
        escape_value[pos] = static_cast<signed char>(escape_grade(&escape_influence, pos, color, goal));
    }
    if (goal) return;
    std::copy_n(escape_value, POINT_LIMIT, known);
    is_known[color - 1] = true;
}

// A run through the empty points around a group. It goes over open ground only, so never along the first line, and a
// point where the group can be cut ends it.
class GroupRun {
public:
    GroupRun(int color) : m_color(color) {}

    void Enter(int pos) {
        m_entered[pos] = 1;
        // Each point enters at most once, so the list cannot outgrow the board.
        m_points[m_count++] = pos;
    }
    int Run(const signed char escape_value[]) {
        const int STEPS = 4;
        int result = 0, first = 0;
        for (int distance = 0; distance <= STEPS; distance++) {
            // Points up to here belong to the current distance; those added meanwhile wait for the
            // next round.
            const int end = m_count;
            for (; first < end; first++) {
                const int pos = m_points[first];
                if (cutting_points[pos] & m_color) continue;
                if (distance == STEPS) {
                    // Only the farthest points count. Three of them graded 4, 2 and 1 give 7, and
                    // a group that gets nowhere in four steps gives 0.
                    result += escape_value[pos];
                    continue;
                }
                for (int k = 0; k < 4; k++) Step(pos, k);
                for (int k = 0; k < 4 && distance == 0; k++) StepDiagonally(pos, k);
            }
        }
        return result;
    }

private:
    int m_color;
    signed char m_entered[BOARDSIZE] = {};
    int m_points[BOARD_POINTS], m_count = 0;

    bool IsOpen(int pos) const { return ON_BOARD1(pos) && board[pos] != OTHER_COLOR(m_color); }
    void Step(int pos, int k) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next) || m_entered[next]) return;
        bool open = board[next] == EMPTY;
        // The point just left is exempt from the test. Any other neighbour that is off the board
        // or hostile closes the point, while own stones are entered without it.
        for (int m = 0; m < 4 && open; m++) open = next + delta[m] == pos || IsOpen(next + delta[m]);
        if (open || board[next] == m_color) Enter(next);
    }
    // South and west lead to the south-west, and so on around.
    void StepDiagonally(int pos, int k) {
        const int one = delta[k], other = delta[(k + 1) % 4], next = pos + one + other;
        if (board[pos + one] != EMPTY || board[pos + other] != EMPTY || !ON_BOARD1(next) || m_entered[next]) return;
        // The near neighbours were just found empty, so only the two on the far side remain to be
        // tested.
        const bool open = board[next] == EMPTY && IsOpen(next + one) && IsOpen(next + other);
        if (open || board[next] == m_color) Enter(next);
    }
};

int dragon_escape(const signed char goal[], int color, const signed char escape_value[]) {
    ZAV_ASSERT(IS_STONE(color), "((color) == 1 || (color) == 2)", NO_MOVE);
    GroupRun run(color);
    for (const int pos : points_on_board) {
        if (goal[pos]) run.Enter(pos);
    }
    return run.Run(escape_value);
}

}  // namespace zavgo
