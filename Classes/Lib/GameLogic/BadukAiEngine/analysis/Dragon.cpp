/*
 * Groups worms into dragons and fills the record of each one. make_dragons runs the whole chain:
 * every worm starts as its own dragon, the connection patterns merge them, number_dragons hands
 * out ids, and only then are lunches, eyes, ways out, weakness, a crude status and neighbours
 * worked out. Facts about a worm group sit in dragon[] by board point, the later findings in
 * dragon2[] by id. The same joining code also serves positions inside reading, where stackp > 0
 * and only a scratch table of origins is changed.
 */
#include <algorithm>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/patterns/Matchers.h"

// Strings that live or die together make a dragon. Patterns of connection join them; then every dragon gets its eyes,
// its neighbours, its ways out and a first guess at its status. What is known of a dragon is kept at its origin and
// copied to all its stones.

namespace zavgo {

static bool joining_is_over;  // the dragons have their numbers

// --- building

void initialize_dragon_data() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        const worm_data& w = worm[pos];
        if (starts_worm(pos)) DEBUG_func(TRACE_DRAGONS, "Initializing dragon from worm at %1m, size %d\n", pos, w.size);
        // The id of -1 means "not numbered yet"; number_dragons relies on it to open one record
        // per dragon.
        dragon[pos] = {w.color, -1, w.origin, w.size, w.effective_size, UNKNOWN, UNKNOWN};
        half_eye[pos].value = 10.0f;
        half_eye[pos].type = 0;
    }
    std::fill_n(next_worm, BOARDSIZE, NO_MOVE);
    std::fill_n(black_vital_points, BOARDSIZE, vital_eye_points{});
    std::fill_n(white_vital_points, BOARDSIZE, vital_eye_points{});
    num_cuts = number_of_dragons = 0;
}

static int new_dragon_origin[BOARDSIZE];  // while reading

// Inside reading the dragons of the real position must stay untouched, so the answer then comes
// from the scratch table that compute_new_dragons fills.
int current_dragon_origin(int pos) { return stackp > 0 ? new_dragon_origin[pos] : dragon[pos].origin; }

static void join_new_dragons(int d1, int d2) {
    const int survivor = new_dragon_origin[d1], absorbed = new_dragon_origin[d2];
    if (survivor == absorbed) return;
    ZAV_ASSERT(board[d1] == board[d2], "board[d1] == board[d2]", d1);
    ZAV_ASSERT(IS_STONE(board[d1]), "IS_STONE(board[d1])", d1);
    // Both origins are local copies. std::replace takes its values by reference, so passing an
    // array element could change the searched value halfway through.
    std::replace(new_dragon_origin, new_dragon_origin + BOARDSIZE, absorbed, survivor);
}

void join_dragons(int d1, int d2) {
    if (stackp > 0) {
        join_new_dragons(d1, d2);
        return;
    }
    int survivor = dragon[d1].origin, absorbed = dragon[d2].origin;
    if (survivor == absorbed) return;
    ZAV_ASSERT(board[d1] == board[d2], "board[d1] == board[d2]", d1);
    ZAV_ASSERT(!joining_is_over, "dragon2_initialized == 0", d1);
    ZAV_ASSERT(IS_STONE(board[d1]), "IS_STONE(board[d1])", d1);
    // The larger origin worm gives its origin to the joined dragon, and of two equal ones the
    // lower position wins. The comparison is between the origin worms, not the dragons: an origin
    // worm of 5 stones beats one of 4 whose dragon has 10. So the origin does not depend on the
    // order of the joins.
    const int lead = worm[survivor].size - worm[absorbed].size;
    if (lead < 0 || (lead == 0 && absorbed < survivor)) std::swap(survivor, absorbed);
    DEBUG_func(TRACE_DRAGONS, "joining dragon at %1m to dragon at %1m\n", absorbed, survivor);

    dragon[survivor].size += dragon[absorbed].size;
    dragon[survivor].effective_size += dragon[absorbed].effective_size;
    // The absorbed chain is hung on the end of the survivor's, so that walking next_worm from the
    // origin reaches every worm of the dragon.
    int last = survivor;
    while (next_worm[last] != NO_MOVE) last = next_worm[last];
    next_worm[last] = absorbed;
    // Relabelling at once keeps the table flat: dragon[pos].origin is the final origin, with no
    // chain of origins to follow.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && dragon[pos].origin == absorbed) dragon[pos].origin = survivor;
    }
}

void compute_new_dragons(int new_dragons[]) {
    ZAV_ASSERT(stackp > 0, "stackp > 0", NO_MOVE);
    int known_cutting_points[BOARDSIZE];
    // cutting_points belongs to the real position. It is set aside, emptied for this run and put
    // back, so that the caller finds it as it was.
    std::copy_n(cutting_points, BOARDSIZE, known_cutting_points);
    std::fill_n(cutting_points, BOARDSIZE, 0);
    for (int pos = 0; pos < BOARDSIZE; pos++) {
        // Each string on the current board starts as its own dragon; empty points have no origin.
        new_dragon_origin[pos] = IS_STONE(board[pos]) ? find_origin(pos) : NO_MOVE;
    }
    find_cuts();
    find_connections();
    std::copy_n(known_cutting_points, BOARDSIZE, cutting_points);
    std::copy_n(new_dragon_origin, POINT_LIMIT, new_dragons);
}

static void number_dragons() {
    static std::vector<dragon_data2> records;
    records.clear();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        // Whichever stone of a dragon comes first in the scan numbers it, through the entry at the
        // origin. Ids therefore follow the first stone met, not the order of the origins.
        dragon_data& d = dragon[dragon[pos].origin];
        if (d.id == -1) {
            d.id = static_cast<int>(records.size());
            dragon_data2 record = {};
            record.origin = d.origin;
            record.moyo_size = record.safety = -1;
            record.owl_threat_status = record.owl_status = UNCHECKED;
            record.owl_attack_certain = record.owl_defense_certain = 1;
            records.push_back(record);
        }
        dragon[pos].id = d.id;
    }
    // Taken only after the last push_back, which may move the records. The pointer holds until the
    // next call of this function.
    dragon2 = records.data();
    number_of_dragons = static_cast<int>(records.size());
    joining_is_over = true;
}

void copy_dragons_to_stones() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // An origin names itself, so its entry is copied onto itself and stays a valid source for
        // the stones after it.
        if (IS_STONE(board[pos])) dragon[pos] = dragon[dragon[pos].origin];
    }
}

// --- what a dragon can do

static void find_dragon_lunches() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        const int lunch = worm[str].lunch;
        // A lunch that cannot be defended is passed over; one that can still be saved is worth
        // recording.
        if (!starts_worm(str) || lunch == NO_MOVE || worm[lunch].defense_codes[0] == 0) continue;
        add_lunch(str, lunch);
        int& best = dragon2[dragon[str].id].lunch;
        const worm_data &candidate = worm[lunch], &known = worm[best];
        // A higher cutstone wins, then fewer liberties. Against a known lunch with cutstone 1 and
        // 3 liberties, a candidate with 1 and 3 loses, one with 1 and 2 wins, and one with 2 and 5
        // wins as well.
        if (best != NO_MOVE && (candidate.cutstone < known.cutstone ||
                                (candidate.cutstone == known.cutstone && candidate.liberties >= known.liberties))) {
            continue;
        }
        best = candidate.origin;
        if (verbose) {
            gprintf("at %1m setting %1m.lunch to %1m (cutstone=%d)\n", str, dragon[str].origin, best,
                    candidate.cutstone);
        }
    }
}

static void find_ways_out(int color) {
    signed char safe_stones[BOARDSIZE], open[BOARDSIZE];
    get_lively_stones(OTHER_COLOR(color), safe_stones);
    // One map per colour serves all its dragons. Without a goal it does not depend on which dragon
    // is running.
    compute_escape_influence(color, safe_stones, nullptr, nullptr, open);
    for (int i = 0; i < number_of_dragons; i++) {
        const int origin = dragon2[i].origin;
        if (board[origin] != color) continue;
        signed char goal[BOARDSIZE] = {};
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            goal[pos] = board[pos] == color && dragon[pos].origin == origin;
        }
        dragon2[i].escape_route = dragon_escape(goal, color, open);
    }
}

static int judge_by_moyo(const dragon_data2& d) { return d.moyo_territorial_value > 9.99 ? ALIVE : UNKNOWN; }

static int judge_by_escape(const dragon_data2& d, int eyes) {
    // With a count of 3, a route of 4 gives CRITICAL and one of 5 leaves the moyo to decide. Below
    // that, a route of 0 with a moyo size of 4 gives DEAD.
    if (eyes == 3) return d.escape_route >= 5 ? judge_by_moyo(d) : CRITICAL;
    return d.escape_route != 0 || d.moyo_size >= 5 ? judge_by_moyo(d) : DEAD;
}

// A first guess, without reading. Eyes are counted double: with the opponent and with the owner to move.
static int guess_status(const dragon_data2& d) {
    const worm_data& w = worm[d.origin];
    // One eye if the opponent moves first and two if the owner does make 3; two eyes in both cases
    // make 4.
    const int eyes = min_eyes(&d.genus) + max_eyes(&d.genus);
    if (eyes >= 4) return ALIVE;
    if (dragon[d.origin].size == w.size && w.attack_codes[0] && eyes <= 2 && !w.defense_codes[0]) return DEAD;
    if (d.lunch == NO_MOVE) return judge_by_escape(d, eyes);
    if (eyes == 3) return ALIVE;
    const worm_data& lunch = worm[d.lunch];
    // A lunch that can be saved makes the status depend on who moves first. With no eyes and a
    // route of 4, a lunch of 3 stones gives CRITICAL, while one of 2 stones goes on to the next
    // line.
    if (lunch.defense_codes[0] && d.escape_route <= 4 && (eyes == 2 || lunch.size > 2)) return CRITICAL;
    return lunch.cutstone > 1 ? judge_by_moyo(d) : judge_by_escape(d, eyes);
}

static void find_surrounded_dragons() {
    for (int i = 0; i < number_of_dragons; i++) {
        dragon_data2& d = dragon2[i];
        d.surround_status = compute_surroundings(d.origin, NO_MOVE, 0, &d.surround_size);
        if (d.surround_status == WEAKLY_SURROUNDED) {
            DEBUG_func(TRACE_DRAGONS, "weakly surrounded dragon found at %1m\n", d.origin);
            // Whole-number halving: 7 becomes 3 and 1 becomes 0. The crude status was guessed
            // before this cut, but is_obviously_strong sees the reduced route.
            d.escape_route /= 2;
        } else if (d.surround_status == SURROUNDED) {
            DEBUG_func(TRACE_DRAGONS, "surrounded dragon found at %1m\n", d.origin);
            d.escape_route = 0;
        }
    }
}

void make_dragons(int stop_before_owl) {
    joining_is_over = false;
    reset_surround_data();
    initialize_dragon_data();
    std::fill_n(cutting_points, BOARDSIZE, 0);
    find_cuts();
    find_connections();
    // No join may follow, since sizes, ids and records are fixed from here on; join_dragons
    // asserts it.
    number_dragons();
    ZAV_ASSERT(number_of_dragons > 0, "dragon2_initialized", NO_MOVE);

    make_domains(black_eye, white_eye, 0);
    find_dragon_lunches();
    find_dragon_eyes();
    std::fill_n(forced_backfilling_moves, BOARDSIZE, 0);
    for (int i = 0; i < number_of_dragons; i++) compute_dragon_genus(dragon2[i].origin, &dragon2[i].genus, NO_MOVE);
    find_ways_out(BLACK);
    find_ways_out(WHITE);
    compute_refined_dragon_weaknesses();
    for (int i = 0; i < number_of_dragons; i++) {
        dragon2[i].weakness_pre_owl = dragon2[i].weakness;
        dragon[dragon2[i].origin].crude_status = guess_status(dragon2[i]);
    }
    // The crude status was written at the origins only, so it has to be spread before other code
    // asks about single stones.
    copy_dragons_to_stones();
    find_neighbor_dragons();
    find_surrounded_dragons();
    if (!stop_before_owl) dragon_life_stage();
}

// --- questions

int is_same_dragon(int d1, int d2) {
    if (d1 == NO_MOVE || d2 == NO_MOVE) return d1 == d2;
    ZAV_ASSERT(ON_BOARD1(d1), "ON_BOARD1(d1)", d1);
    ZAV_ASSERT(ON_BOARD1(d2), "ON_BOARD1(d2)", d2);
    return dragon[d1].origin == dragon[d2].origin;
}

// A neighbour list has limited room and may leave a dragon out, which is why are_neighbor_dragons
// asks in both directions.
static bool names_as_neighbor(int dr, int other) {
    if (dragon[dr].id < 0) return false;
    const dragon_data2& d = dragon2[dragon[dr].id];
    return std::find(d.neighbors, d.neighbors + d.num_neighbors, dragon[other].id) != d.neighbors + d.num_neighbors;
}

int are_neighbor_dragons(int d1, int d2) { return names_as_neighbor(d1, d2) || names_as_neighbor(d2, d1); }

// The counts are set at the end of dragon_life_stage, so the answer is current only after that
// stage.
int lively_dragon_exists(int color) { return (color == WHITE ? lively_white_dragons : lively_black_dragons) > 0; }

void add_cut(int apos, int bpos, int move) {
    ZAV_ASSERT(board[apos] == board[bpos], "board[apos] == board[bpos]", apos);
    // A cut without a move, or one that finds the list full, is dropped silently. Duplicates are
    // kept.
    if (move == NO_MOVE || num_cuts == CUT_LIMIT) return;
    cut_list[num_cuts++] = {std::min(apos, bpos), std::max(apos, bpos), move};
}

}  // namespace zavgo
