#include <algorithm>
#include <array>
#include <cstdlib>
#include <iterator>
#include <map>
#include <unordered_map>
#include <vector>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/patterns/PatternPlacement.h"

// The databases that are asked thousands of times a move are compiled into automata. One walk over the board, outward
// from the anchor in a spiral, finds all their patterns at once.

namespace zavgo {

const int FRAME = 19, DFA_LINES = 57;  // a frame wide enough that no walk leaves the array

static int dfa_board[DFA_LINES * DFA_LINES + 8];  // 0 empty, 1 own, 2 the opponent's, 3 off the board
static int dfa_board_size = -1;

static int dfa_point(int row, int column) { return DFA_LINES * (row + FRAME) + column + FRAME; }

// Tools/patterns/Automaton.cpp unrolls the patterns in the same order.
void build_spiral_order() {
    const int STEPS[4][2] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
    bool seen[GRID_LINES + 2][GRID_LINES + 2] = {};
    for (int i = 0; i < GRID_LINES + 2; i++) {
        seen[i][0] = seen[0][i] = seen[i][GRID_LINES + 1] = seen[GRID_LINES + 1][i] = true;
    }
    const int centre = GRID_LINES / 2 + 1;
    int queue[GRID_POINTS][2] = {{centre, centre}}, end = 1;
    seen[centre][centre] = true;
    for (int k = 0; k < end; k++) {
        const int row = queue[k][0] - centre, column = queue[k][1] - centre;
        for (int t = 0; t < 8; t++) {
            const int* m = transformation2[t];
            spiral[k][t] = DFA_LINES * (m[0] * row + m[1] * column) + m[2] * row + m[3] * column;
        }
        for (const auto& [down, right] : STEPS) {
            const int next_row = queue[k][0] + down, next_column = queue[k][1] + right;
            if (seen[next_row][next_column]) continue;
            seen[next_row][next_column] = true;
            queue[end][0] = next_row;
            queue[end++][1] = next_column;
        }
    }
}

// An automaton from a file belongs to one set of patterns, whose checksum is in its unused first link. With another
// set, it would report patterns that do not fit.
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

namespace {

// An automaton in a form that is fast to walk. Each step names the next state, and tells whether patterns are complete
// there. The states are in the order in which a walk may meet them, so that the next one is often close by in memory.
// State 0 leads nowhere.
struct Automaton {
    static constexpr unsigned NAMES_PATTERNS = 1u << 31;

    std::vector<std::array<unsigned, 4>> steps{2};
    std::vector<unsigned short> links{0, 0};  // the first of each state
    int reach = 0;  // the furthest that a listed point of any pattern lies from its anchor, in steps along the lines

    explicit Automaton(const pattern_db& db) {
        std::unordered_map<const dfa_state*, unsigned> known;
        Enter(db.automaton->state_table + 1, 1, known);
        for (const pattern* p = db.pattern_table; p->patn; p++) {
            for (int k = 0; k < p->point_count; k++) {
                const int grid = p->patn[k].grid_index, centre = PATTERN_REACH;
                reach = std::max(reach, std::abs(grid % GRID_LINES - centre) + std::abs(grid / GRID_LINES - centre));
            }
        }
    }

private:
    void Enter(const dfa_state* state, unsigned number, std::unordered_map<const dfa_state*, unsigned>& known) {
        known[state] = number;
        for (int code = 0; code < 4; code++) {
            if (state->step[code] == 0) continue;
            const dfa_state* next = state + state->step[code];
            const auto [found, is_new] = known.try_emplace(next, static_cast<unsigned>(steps.size()));
            const unsigned next_number = found->second;
            steps[number][code] = next_number | (next->first_link ? NAMES_PATTERNS : 0);
            if (!is_new) continue;
            steps.push_back({});
            links.push_back(next->first_link);
            Enter(next, next_number, known);
        }
    }
};

// Made when a database is first scanned
const Automaton& automaton_of(const pattern_db* db) {
    static std::map<const pattern*, Automaton> automata;
    return automata.try_emplace(db->pattern_table, *db).first->second;
}

// The chains of patterns that the walk of each symmetry has passed
struct Walks {
    unsigned short chains[8][DFA_MAX_MATCHED + 1];
    int counts[8] = {};
};

// All eight go step by step together, so that the processor waits for their states at the same time.
void walk(const Automaton& automaton, int anchor, Walks& walks) {
    const int* start = dfa_board + dfa_point(row_of(anchor), column_of(anchor));
    unsigned states[8] = {1, 1, 1, 1, 1, 1, 1, 1};
    for (int k = 0; k < GRID_POINTS; k++) {
        unsigned going = 0;
        for (int t = 0; t < 8; t++) going |= states[t] = automaton.steps[states[t]][start[spiral[k][t]]];
        if (going == 0) return;
        if (!(going & Automaton::NAMES_PATTERNS)) continue;
        for (int t = 0; t < 8; t++) {
            if (!(states[t] & Automaton::NAMES_PATTERNS)) continue;
            states[t] ^= Automaton::NAMES_PATTERNS;
            if (walks.counts[t] <= DFA_MAX_MATCHED) { walks.chains[t][walks.counts[t]++] = automaton.links[states[t]]; }
        }
    }
}

// One bit for each point, row by row, from which a stone of the goal lies within the given number of steps
using Rows = std::array<unsigned, FRAME + 2>;  // the board's first row is the second
Rows near_goal(const signed char goal[], int steps) {
    Rows near = {};
    for (int row = 0; row < board_size; row++) {
        for (int column = 0; column < board_size; column++) {
            const int pos = point_at(row, column);
            near[row + 1] |= static_cast<unsigned>((goal[pos] != 0) & (board[pos] != EMPTY)) << column;
        }
    }
    for (; steps > 0; steps--) {
        const Rows last = near;
        for (int i = 1; i <= FRAME; i++) near[i] |= last[i - 1] | last[i + 1] | last[i] << 1 | last[i] >> 1;
    }
    return near;
}

}  // namespace

void scan_dfa_patterns(pattern_callback callback, int color, int anchor_color, pattern_db* db, void* data,
                       signed char* goal, int anchor_in_goal) {
    const pattern_dfa& dfa = *db->automaton;
    if (!dfa.state_table) return;
    const bool must_touch = goal && !anchor_in_goal;
    const Automaton& automaton = automaton_of(db);
    const Rows near = must_touch ? near_goal(goal, automaton.reach) : Rows{};
    const auto report = [&](int anchor, pattern* p, int t) {
        if (!(symmetries_of(p) >> t & 1)) return;
        bool touches_goal;
        if (placement_fits(p, anchor, t, color, goal, &touches_goal) && (!must_touch || touches_goal)) {
            callback(anchor, color, p, t, data);
        }
        if (!(debug & TRACE_MATCHER)) return;
        DEBUG_func(TRACE_MATCHER, "end of pattern '%s', rotation %d at %1m\n---\n", p->pattern_name, t, anchor);
    };
    for (const int anchor : points_on_board) {
        if (board[anchor] != anchor_color || (anchor_in_goal && !goal[anchor])) continue;
        if (must_touch && !(near[row_of(anchor) + 1] >> column_of(anchor) & 1) && !(debug & TRACE_MATCHER)) continue;
        Walks walks;
        walk(automaton, anchor, walks);
        int found = 0;
        for (int t = 0; t < 8; t++) {
            for (int i = 0; i < walks.counts[t]; i++) {
                for (int link = walks.chains[t][i]; link != 0; link = dfa.link_table[link].next_link) {
                    if (++found > DFA_MAX_MATCHED) break;
                    report(anchor, db->pattern_table + dfa.link_table[link].pattern_index, t);
                }
            }
        }
        if (found <= DFA_MAX_MATCHED) continue;
        DEBUG_func(TRACE_MATCHER, "%s: too many patterns at %1m, some are dropped\n", dfa.dfa_name, anchor);
    }
}

}  // namespace zavgo
