/*
 * Gathers pattern matches around a group and hands them out one at a time as moves, best value
 * first. owl_collect_pattern_moves must come first and fills the list; owl_next_pattern_move
 * builds a heap of pointers into it on its first call and tests a match when it reaches the top;
 * owl_release_pattern_list frees both arrays. The remaining functions answer questions about the
 * group, mostly from current_owl_data, which collecting and fetching set to the group at hand. The
 * answers about lunches depend on the tables filled by owl_scan_lunches.
 */
#include <algorithm>
#include <functional>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Shape moves for the searches of life and death. All matches of a node are collected at once; whether a move is safe
// and its constraint holds is found out only when it is the next to be tried.

namespace zavgo {

// A constraint with a check_cost below this is evaluated before the trial move and its reading, a
// dearer one after them.
const float CHEAP_CONSTRAINT = 0.45f;

// --- whether a match is a move to play

int owl_pattern_move_ok(int move, int color, pattern* p, int trans) {
    // The cache holds 0 for a point not yet tried, 1 for an unsafe move and 2 for a safe one. It
    // is kept by point without the colour, so it is good for one colour between two clearings.
    signed char& known = current_owl_data->safe_move_cache[move];
    const bool sacrifice = p->zav_class & PC_NO_SAFETY_CHECK;
    if (!sacrifice && known == 1) return 0;

    auto constraint_holds = [&] { return p->generated_fn(trans, move, color, PATTERN_CONSTRAINT) != 0; };
    bool undecided = p->code_flags & FN_CONSTRAINT;
    if (undecided && p->check_cost < CHEAP_CONSTRAINT) {
        if (!constraint_holds()) return 0;
        undecided = false;
    }
    if (!sacrifice && known == 0) {
        // Unsafe is the assumption until the trial proves otherwise, so a move that cannot be
        // played stays at 1. A stone that can be captured only by ko is accepted as safe, since
        // attack then returns something other than WIN.
        known = 1;
        if (trymove(move, color, p->pattern_name, NO_MOVE)) {
            if (attack(move, nullptr) != WIN) known = 2;
            popgo();
        }
    }
    // A sacrifice may also retake a ko: the search knows what that costs.
    if (sacrifice ? is_suicide(move, color) : known == 1 || !is_legal(move, color)) return 0;
    if (p->zav_class & PC_SAFE_FOR_OPPONENT && !safe_move(move, OTHER_COLOR(color))) return 0;
    // A dear constraint is left to the end, when the move has passed the other tests and the trial
    // stone is off the board again.
    return !undecided || constraint_holds();
}

// --- the matches, by value

static bool is_better(const owl_pattern_match* a, const owl_pattern_match* b) {
    if (a->value != b->value) return a->value > b->value;
    // Equal values are settled by pattern and then by point, so the order does not hang on where
    // matches happen to lie in the heap. std::less gives a consistent order even for pointers into
    // different arrays.
    if (a->pattern != b->pattern) return std::less<>()(a->pattern, b->pattern);
    return a->move < b->move;
}

// The children of k are at 2k + 1 and 2k + 2, and the heaps below k must already be in order.
// Better children move up into the gap until the sifted match fits.
static void sift_down(matched_patterns_list_data* list, int k) {
    owl_pattern_match** heap = list->pattern_heap;
    owl_pattern_match* sifted = heap[k];
    for (int child = 2 * k + 1; child < list->heap_size; child = 2 * k + 1) {
        if (child + 1 < list->heap_size && is_better(heap[child + 1], heap[child])) child++;
        if (is_better(sifted, heap[child])) break;
        heap[k] = heap[child];
        k = child;
    }
    heap[k] = sifted;
}

// The heap must not be empty. Only the pointer goes: the match itself stays in pattern_list, so
// references to it remain good.
static void drop_top(matched_patterns_list_data* list) {
    list->pattern_heap[0] = list->pattern_heap[--list->heap_size];
    if (list->heap_size > 1) sift_down(list, 0);
}

// What a pattern aims at: strings, eye spaces or empty points, at most four of each
class Targets {
public:
    double sum = 0.0;
    int count = 0;

    // A target already known adds nothing, so the first pattern that names it sets its value. A
    // fifth target of the same kind is dropped without a trace in sum or count.
    void Add(int kind, int target, float value) {
        int* known = m_targets[kind];
        for (int i = 0; i < MOST; i++) {
            if (known[i] == target) return;
            if (known[i] != NO_MOVE) continue;
            known[i] = target;
            sum += value;
            count++;
            return;
        }
    }

private:
    static const int MOST = 4;
    // One row for each kind of target; an unused slot reads as NO_MOVE.
    int m_targets[3][MOST] = {};
};

// Adds up the values of a chain over its distinct targets. A pattern's value counts once for each
// new target it brings, so one pattern with two targets can be enough for a combination.
int owl_value_pattern_combination(matched_patterns_list_data* list, int point) {
    int index = list->first_pattern_at[point];
    ZAV_ASSERT(index != -1, "pattern_index != -1", point);
    Targets targets;
    for (; index != -1; index = list->pattern_list[index].next_in_chain) {
        const owl_pattern_match& match = list->pattern_list[index];
        // owl_next_pattern_move clears the pattern of a match that failed, which takes it out of
        // the sum while the chain stays linked.
        if (!match.pattern || !match.pattern->attr_list) continue;
        for (const pattern_attr_entry* attr = match.pattern->attr_list; attr->attr_type != PA_LIST_END; attr++) {
            int target = match.move + transformation[attr->attr_point][match.transform];
            switch (attr->attr_type) {
                case PA_TARGET_STRING:
                    ZAV_ASSERT(IS_STONE(board[target]), "IS_STONE(board[target])", target);
                    // Reduced to the origin, two patterns that aim at different stones of one
                    // string share a single target.
                    target = find_origin(target);
                    break;
                case PA_TARGET_EYE: target = current_owl_data->eyes[target].origin; break;
                case PA_TARGET_EMPTY: ZAV_ASSERT(board[target] == EMPTY, "board[target] == EMPTY", target); break;
                default: ZAV_ASSERT(false, "0", target);
            }
            // The row is the distance from PA_TARGET_STRING, so the three target types have to be
            // consecutive constants.
            targets.Add(attr->attr_type - PA_TARGET_STRING, target, match.pattern->pattern_value);
        }
    }
    if (targets.count < 2) return 0;
    // Three targets worth 40, 35 and 30 make 105, which is weighted to 89.25 and rounded to 89.
    // Two worth 45 and 40 make 85 and are capped at 75.
    const double weight = targets.count == 2 ? 1.0 : targets.count == 3 ? 0.85 : 0.75;
    const int most = targets.count == 2 ? 75 : targets.count == 3 ? 90 : 99;
    return std::min(most, static_cast<int>(targets.sum * weight + 0.5));
}

// Patterns that work together form a chain for each point, of which only the first is in the heap.
static void build_heap(matched_patterns_list_data* list) {
    std::fill_n(list->first_pattern_at, BOARDSIZE, -1);
    // With no matches pattern_heap stays null and heap_size 0, so the caller's loop ends at once.
    if (list->count == 0) return;
    // The heap points into pattern_list, so no match may be stored from here on: growing the list
    // would move it and leave the pointers dangling. Each match enters at most once, so count
    // places are enough.
    list->pattern_heap = new owl_pattern_match*[list->count];
    for (int i = 0; i < list->count; i++) {
        owl_pattern_match& match = list->pattern_list[i];
        if (match.pattern->zav_class & PC_WEAK_CONNECT) {
            // New matches go in front, so a chain runs from the last match stored to the first.
            match.next_in_chain = list->first_pattern_at[match.move];
            list->first_pattern_at[match.move] = i;
        } else {
            list->pattern_heap[list->heap_size++] = &match;
        }
    }
    for (const int pos : points_on_board) {
        if (list->first_pattern_at[pos] == -1) continue;
        owl_pattern_match* head = &list->pattern_list[list->first_pattern_at[pos]];
        head->value = owl_value_pattern_combination(list, pos);
        list->pattern_heap[list->heap_size++] = head;
    }
    // Starts at the last entry that has a child and works back to the top, so that both heaps
    // below k are ready when it is sifted.
    for (int k = list->heap_size / 2 - 1; k >= 0; k--) sift_down(list, k);
}

// Called by the matcher for each match found. Nothing is tested here; the match is stored with its
// move point worked out from the anchor and the transformation.
void owl_store_pattern_match(int anchor, int, pattern* p, int trans, void* data) {
    auto* list = static_cast<matched_patterns_list_data*>(data);
    if (list->count == list->list_size) {
        const int GROWTH = 100;
        owl_pattern_match* longer = new owl_pattern_match[list->list_size + GROWTH];
        std::copy_n(list->pattern_list, list->count, longer);
        delete[] list->pattern_list;
        list->pattern_list = longer;
        list->list_size += GROWTH;
    }
    list->pattern_list[list->count++] = {
        anchor + transformation[p->move_index][trans], static_cast<int>(p->pattern_value), trans, anchor, p, -1};
}

void owl_collect_pattern_moves(matched_patterns_list_data* list, owl_move moves[], int color, owl_data* owl,
                               pattern_db* db) {
    const UncountedMoves uncounted;
    const int ROOM = 200;
    current_owl_data = owl;
    std::fill_n(moves, OWL_MOVES, NO_OWL_MOVE);
    // Results from an earlier position must not be reused, as the same move may have become safe
    // or unsafe since.
    std::fill_n(owl->safe_move_cache, BOARDSIZE, 0);
    // Releasing a list leaves initialized set, so a list that is to be filled again has to be
    // reset by its owner first.
    ZAV_ASSERT(!list->initialized, "!list->initialized", NO_MOVE);
    list->initialized = 1;
    list->count = list->used = list->heap_size = 0;
    list->list_size = ROOM;
    list->pattern_list = new owl_pattern_match[ROOM];
    // A null heap is the sign for owl_next_pattern_move to build it.
    list->pattern_heap = nullptr;
    matchpat_goal_anchor(owl_store_pattern_match, color, db, list, owl->goal, db->default_anchor_in_goal);
}

// --- the next move

// Strings of the group that the pattern covers: the move may cut them apart.
static void list_cuts(const owl_pattern_match& match, const owl_data* owl, owl_move& move) {
    DEBUG_func(TRACE_CUT_LISTS, "Generating cut list for move at %1m.\n", match.move);
    const pattern* p = match.pattern;
    const int MOST = 5;
    int count = 0;
    for (int k = 0; k < p->point_count && count < MOST; k++) {
        const int pos = match.anchor + transformation[p->patn[k].grid_index][match.transform];
        if (board[pos] != owl->color || !owl->goal[pos]) continue;
        const int origin = find_origin(pos);
        if (std::count(move.cuts, move.cuts + count, origin) == 0) move.cuts[count++] = origin;
    }
    // A single string cannot be cut apart, so the list is emptied again.
    if (count == 1) move.cuts[0] = NO_MOVE;
    if (count >= 2) {
        DEBUG_func(TRACE_CUT_LISTS, "Move provokes %d cuts, among them %1m and %1m.\n", count, move.cuts[0],
                   move.cuts[1]);
    }
}

// Sets same_dragon to 0 for a cut, 3 for a strategic attack and 2 for the rest. A pattern with
// both of the first two classes counts as a cut.
static void set_connection(const owl_pattern_match& match, owl_move& move) {
    const unsigned classes = match.pattern->zav_class;
    if (classes & PC_CUT) {
        move.same_dragon = 0;
    } else if (classes & PC_STRATEGIC_ATTACK) {
        move.same_dragon = 3;
        // This points into the pattern list, so it must not be used after
        // owl_release_pattern_list.
        move.pattern_data = &match;
    } else {
        move.same_dragon = 2;
    }
}

// A pattern that leaves open whether its move connects asks the other patterns of the same point.
static void ask_other_patterns(const matched_patterns_list_data* list, int color, owl_move& move) {
    // The value 1 stands if no other pattern settles the question.
    move.same_dragon = 1;
    // The match being described has already left the heap, so it does not find itself. The walk
    // follows the array, which is not fully sorted, and takes the first valid match rather than
    // the best.
    for (int i = 0; i < list->heap_size; i++) {
        const owl_pattern_match& match = *list->pattern_heap[i];
        if (match.move != move.pos || !match.pattern) continue;
        const unsigned classes = match.pattern->zav_class;
        // Such a pattern leaves the connection open as well and cannot answer.
        if (classes & PC_OWL_SPECIAL && !(classes & PC_CUT)) continue;
        if (!owl_pattern_move_ok(match.move, color, match.pattern, match.transform)) continue;
        if (verbose) gprintf("Additionally pattern %s found at %1m\n", match.pattern->pattern_name, move.pos);
        set_connection(match, move);
        return;
    }
}

static owl_move describe(const matched_patterns_list_data* list, const owl_pattern_match& match, int color,
                         const owl_data* owl) {
    owl_move move = NO_OWL_MOVE;
    move.pos = match.move;
    move.value = match.value;
    move.name = "Pattern combination";
    // The last match of a chain may have had its pattern cleared, which leaves only point, value
    // and the general name to report.
    if (!match.pattern) return move;
    const unsigned classes = match.pattern->zav_class;
    move.escape = (classes & PC_MOYO) != 0;
    if (!(classes & PC_WEAK_CONNECT)) {
        move.name = match.pattern->pattern_name;
        if (verbose) gprintf("Pattern %s found at %1m with value %d\n", move.name, move.pos, move.value);
        if (classes & PC_CONNECT) list_cuts(match, owl, move);
        if ((classes & (PC_CUT | PC_STRATEGIC_ATTACK | PC_OWL_SPECIAL)) == PC_OWL_SPECIAL) {
            ask_other_patterns(list, color, move);
            return move;
        }
    }
    set_connection(match, move);
    return move;
}

// Puts the next valid move worth at least cutoff into moves and returns 1, or returns 0 if there
// is none. Earlier entries of moves must be kept between calls, as they prevent the same point
// from being offered twice.
int owl_next_pattern_move(matched_patterns_list_data* list, int color, owl_move moves[], int cutoff, owl_data* owl) {
    const UncountedMoves uncounted;
    current_owl_data = owl;
    if (!list->pattern_heap) build_heap(list);
    while (list->heap_size > 0) {
        owl_pattern_match& top = *list->pattern_heap[0];
        // The heap is left as it is, so a later call with a lower cutoff can go on from here.
        if (top.value < cutoff) return 0;
        list->used++;
        ZAV_ASSERT(ON_BOARD1(top.move), "ON_BOARD1(move)", top.move);
        // Looks for the slot that already holds this point or else the first free one, known by a
        // value below 1.
        int k = 0;
        while (k < OWL_MOVES && moves[k].pos != top.move && moves[k].value >= 1) k++;
        ZAV_ASSERT(k < OWL_MOVES, "k < 3", top.move);
        if (moves[k].pos == top.move) {
            drop_top(list);
            continue;
        }
        owl_pattern_match* next = top.next_in_chain == -1 ? nullptr : &list->pattern_list[top.next_in_chain];
        if (!top.pattern || owl_pattern_move_ok(top.move, color, top.pattern, top.transform)) {
            if (next) {
                // every pattern of a chain has to hold
                next->value = top.value;
                // The next match of the chain takes over the top with the same value and is tested
                // in the following round. The move is returned once the end of the chain is
                // reached.
                list->pattern_heap[0] = next;
                continue;
            }
            // Dropped before describe is called, so that ask_other_patterns searches the other
            // matches only.
            drop_top(list);
            moves[k] = describe(list, top, color, owl);
            return 1;
        }
        if (!(top.pattern->zav_class & PC_WEAK_CONNECT)) {
            drop_top(list);
            continue;
        }
        // A failed match takes its targets out of the combination, which is valued again over the
        // whole chain. If targets worth 40, 35 and 30 lose the last, the value goes from 89 to 75;
        // with one target left it is 0.
        top.pattern = nullptr;
        if (next) list->pattern_heap[0] = next;
        list->pattern_heap[0]->value = owl_value_pattern_combination(list, top.move);
        // The new value may no longer be the best, so the chain has to find its place again before
        // another match is tested.
        sift_down(list, 0);
    }
    return 0;
}

static void trace_unused(int color, matched_patterns_list_data* list) {
    const UncountedMoves uncounted;
    // owl_lively reads the lunch tables without checking that they are current, so they are
    // brought up to date before constraints run.
    if (!current_owl_data->lunches_are_current) owl_scan_lunches(current_owl_data);
    bool first = true;
    for (int i = 0; i < list->heap_size; i++) {
        const owl_pattern_match& match = *list->pattern_heap[i];
        if (!match.pattern || !owl_pattern_move_ok(match.move, color, match.pattern, match.transform)) continue;
        if (first) {
            gprintf("Remaining valid (but unused) patterns at stack: ");
            dump_stack();
            first = false;
        }
        gprintf("Pattern %s found at %1m with value %d\n", match.pattern->pattern_name, match.move,
                static_cast<int>(match.pattern->pattern_value));
    }
}

void owl_release_pattern_list(int color, matched_patterns_list_data* list) {
    if (list->initialized && list->count >= 0) {
        if (allpats && verbose) trace_unused(color, list);
        delete[] list->pattern_list;
        delete[] list->pattern_heap;
    }
    // The negative count turns a second release into a no-op, so the arrays are not deleted twice.
    list->count = -1;
}

// --- what the constraints of patterns ask about the group under search

int owl_escape_value(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    const signed char* goal = current_owl_data->goal;
    const bool beside_goal = std::any_of(delta, delta + 8, [&](int step) { return goal[pos + step] != 0; });
    // Stones of the group and the empty points next or diagonal to them give -10, whatever
    // escape_values holds there.
    if (goal[pos] || (board[pos] == EMPTY && beside_goal)) return -10;
    return current_owl_data->escape_values[pos];
}

int owl_goal_dragon(int pos) { return current_owl_data->goal[pos] != 0; }

// The eye space of the group's colour that a point lies in, by its first point, or null
static const eye_data* own_eye_space(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    const eye_data* eyes = current_owl_data->eyes;
    const int origin = eyes[pos].origin;
    // The values of an eye space are kept at its origin, so the result points there and not at
    // pos. A space of the other colour gives null, which the callers turn into 0 eyes.
    return origin != NO_MOVE && eyes[origin].color == current_owl_data->color ? &eyes[origin] : nullptr;
}

int owl_mineye(int pos) {
    const eye_data* eye = own_eye_space(pos);
    return eye ? min_eyes(&eye->value) : 0;
}
int owl_maxeye(int pos) {
    const eye_data* eye = own_eye_space(pos);
    return eye ? max_eyes(&eye->value) : 0;
}
int owl_eyespace(int pos) { return owl_maxeye(pos) > 0; }
int owl_big_eyespace(int pos) { return owl_maxeye(pos) > 1; }

// Reads the entry of the point itself, not that of the origin, because being marginal is a matter
// of the single point.
int owl_proper_eye(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    const eye_data& eye = current_owl_data->eyes[pos];
    return eye.color == current_owl_data->color && !eye.marginal;
}

// The size without the marginal points, taken from the origin's entry. The colour of the eye space
// is not checked.
int owl_eye_size(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    const eye_data& eye = current_owl_data->eyes[current_owl_data->eyes[pos].origin];
    return eye.esize - eye.msize;
}

// The place of a string among the lunches of a group, -1 for none
static int lunch_index(const owl_data* owl, int origin) {
    // The lunches are stored without gaps, so the first NO_MOVE ends the list. The scan stores
    // origins, and the argument has to be one too.
    for (int i = 0; i < OWL_LUNCHES && owl->lunch[i] != NO_MOVE; i++) {
        if (owl->lunch[i] == origin) return i;
    }
    return -1;
}
static bool is_lost_lunch(const owl_data* owl, int origin) {
    const int i = lunch_index(owl, origin);
    return i != -1 && owl->lunch_defense_point[i] == NO_MOVE;
}

int owl_lunch(int str) {
    if (!current_owl_data->lunches_are_current) owl_scan_lunches(current_owl_data);  // not done for a group that runs
    ZAV_ASSERT(ON_BOARD1(str), "ON_BOARD1(str)", str);
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    return lunch_index(current_owl_data, find_origin(str)) != -1;
}

int owl_strong_dragon(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(IS_STONE(board[pos]), "IS_STONE(board[pos])", pos);
    // The colour has to agree as well, so the status of a dragon entry is not applied to a stone
    // of a different colour on that point.
    return !current_owl_data->goal[pos] && dragon[pos].color == board[pos] && dragon[pos].crude_status == ALIVE;
}

// In a race, a stone of the opposing group is lively while its string cannot be put in atari, even if it is a lunch.
static bool is_lively_in_race(int str) {
    const int liberties = countlib(str);
    // One liberty means atari already, and three or more mean that one move cannot give atari.
    // With exactly two, both ways of giving atari must be self-atari for the other side.
    if (liberties != 2) return liberties > 2;
    int libs[2];
    findlib(str, 2, libs);
    return is_self_atari(libs[0], OTHER_COLOR(board[str])) && is_self_atari(libs[1], OTHER_COLOR(board[str]));
}

int owl_lively(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    if (board[pos] == EMPTY) return 0;
    const int str = find_origin(pos);
    if (opponent_owl_data) {
        // The order matters: a stone of the opposing group is first ruled out if that group's goal
        // counts as eye space, then accepted if it is lively in the race, and only after that can
        // being a lost lunch count against it.
        if (opponent_owl_data->goal[str] && opponent_goal_in_eyespace) return 0;
        if (opponent_owl_data->goal[str] && is_lively_in_race(str)) return 1;
        if (is_lost_lunch(opponent_owl_data, str)) return 0;
    }
    return !current_owl_data->inessential[str] && !is_lost_lunch(current_owl_data, str);
}

}  // namespace zavgo
