#include <algorithm>
#include <iterator>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/patterns/PatternPlacement.h"

// The databases that are asked thousands of times a move are compiled into automata. One walk over the board, outward
// from the anchor in a spiral, finds all their patterns at once.

namespace zavgo {

const int GRID_LINES = 37, FRAME = 19, DFA_LINES = 57;  // a frame wide enough that no walk leaves the array
const int LAST_POINT = GRID_LINES * GRID_LINES;

static int dfa_board[DFA_LINES * DFA_LINES + 8];  // 0 empty, 1 own, 2 the opponent's, 3 off the board
static int dfa_board_size = -1;

static int dfa_point(int row, int column) { return DFA_LINES * (row + FRAME) + column + FRAME; }

void build_spiral_order() {
    const int STEPS[4][2] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
    bool seen[GRID_LINES + 2][GRID_LINES + 2] = {};
    for (int i = 0; i < GRID_LINES + 2; i++) {
        seen[i][0] = seen[0][i] = seen[i][GRID_LINES + 1] = seen[GRID_LINES + 1][i] = true;
    }
    const int centre = GRID_LINES / 2 + 1;
    int queue[LAST_POINT][2] = {{centre, centre}}, end = 1;
    seen[centre][centre] = true;
    for (int k = 0; k < end; k++) {
        const int row = queue[k][0] - centre, column = queue[k][1] - centre;
        for (int t = 0; t < 8; t++) {
            const int* m = transformation2[t];
            spiral[k][t] = DFA_LINES * (m[0] * row + m[1] * column) + m[2] * row + m[3] * column;
        }
        for (auto [down, right] : STEPS) {
            const int next_row = queue[k][0] + down, next_column = queue[k][1] + right;
            if (seen[next_row][next_column]) continue;
            seen[next_row][next_column] = true;
            queue[end][0] = next_row;
            queue[end++][1] = next_column;
        }
    }
}

// An automaton from a file belongs to one set of patterns; its unused first link names it. With any other it would name
// patterns that do not fit.
static void refuse_strange_automaton(pattern_dfa& dfa, unsigned short checksum) {
    if (!dfa.state_table || (dfa.link_table && dfa.link_table[0].next_link == checksum)) return;
    gprintf("%s: this automaton belongs to other patterns, so none will be found\n", dfa.dfa_name);
    dfa.state_table = nullptr;
}

void dfa_match_init() {
    build_spiral_order();
    const struct {
        const pattern_db* db;
        const char* name;
    } DATABASES[] = {{&owl_vital_apat_db, "owl_vital_apat"},
                     {&owl_attackpat_db, "owl_attackpat"},
                     {&owl_defendpat_db, "owl_defendpat"},
                     {&pat_db, "pat"},
                     {&attpat_db, "attpat"},
                     {&defpat_db, "defpat"},
                     {&endpat_db, "endpat"},
                     {&conn_db, "conn"},
                     {&influencepat_db, "influencepat"},
                     {&barrierspat_db, "barrierspat"}};
    for (const auto& [db, name] : DATABASES) {
        if (db->automaton) DEBUG_func(TRACE_MATCHER, "%s --> using dfa\n", name);
    }
    refuse_strange_automaton(dfa_owl_defendpat, owl_defendpat_checksum);
    refuse_strange_automaton(dfa_owl_attackpat, owl_attackpat_checksum);
    dfa_board_size = -1;
}

void prepare_dfa_scan(int color) {
    if (dfa_board_size != board_size) {
        std::fill(std::begin(dfa_board), std::end(dfa_board), 3);
        dfa_board_size = board_size;
    }
    for (int row = 0; row < board_size; row++) {
        for (int column = 0; column < board_size; column++) {
            const int stone = board[point_at(row, column)];
            dfa_board[dfa_point(row, column)] = stone == EMPTY ? 0 : stone == color ? 1 : 2;
        }
    }
    prepare_plain_scan(color);
}

// The patterns that fit an anchor under one symmetry. Returns how many; those beyond the room are dropped.
static int walk(const pattern_dfa& dfa, int anchor, int trans, int found[], int room) {
    const int* start = dfa_board + dfa_point(anchor / 20 - 1, anchor % 20 - 1);
    int count = 0;
    const dfa_state* state = dfa.state_table + 1;
    for (int k = 0; k < LAST_POINT; k++) {
        for (int link = state->first_link; link != 0; link = dfa.link_table[link].next_link) {
            if (count == room) {
                DEBUG_func(TRACE_MATCHER, "%s: too many patterns at %1m, some are dropped\n", dfa.dfa_name, anchor);
                return count;
            }
            found[count++] = dfa.link_table[link].pattern_index;
        }
        const int step = state->step[start[spiral[k][trans]]];
        if (step == 0) break;
        state += step;
    }
    return count;
}

void scan_dfa_patterns(pattern_callback callback, int color, int anchor_color, pattern_db* db, void* data,
                       signed char* goal, int anchor_in_goal) {
    if (!db->automaton->state_table) return;
    for (int anchor = 21; anchor < POINT_LIMIT; anchor++) {
        if (board[anchor] != anchor_color || (anchor_in_goal && !goal[anchor])) continue;
        int found[DFA_MAX_MATCHED], end_of[8], count = 0;
        for (int t = 0; t < 8; t++) {
            count += walk(*db->automaton, anchor, t, found + count, DFA_MAX_MATCHED - count);
            end_of[t] = count;
        }
        for (int t = 0, k = 0; t < 8; t++) {
            for (; k < end_of[t]; k++) {
                pattern* p = db->pattern_table + found[k];
                if (!(symmetries_of(p) >> t & 1)) continue;
                bool touches_goal;
                if (placement_fits(p, anchor, t, color, goal, &touches_goal) &&
                    (!goal || anchor_in_goal || touches_goal)) {
                    callback(anchor, color, p, t, data);
                }
                DEBUG_func(TRACE_MATCHER, "end of pattern '%s', rotation %d at %1m\n---\n", p->pattern_name, t, anchor);
            }
        }
    }
}

}  // namespace zavgo
