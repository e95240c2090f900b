/*
 * Keeps five caches of reading results and finds, stores, ages and drops their entries with one
 * common set of functions. A reader asks through its search function first and stores the result
 * after a miss; the entry then records the position, the trial moves that led to it and, through
 * the area function of the cache, the points it depends on. A lookup compares that area with the
 * current board. Pruning does the same between moves and removes what no longer holds. The used
 * entries fill the front of each array without gaps, in no fixed order.
 */
#include <algorithm>
#include <iterator>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Results of expensive readings that outlive a move. Each is kept with the part of the board that it depends on, and
// serves as long as nothing changes there.

namespace zavgo {

const int OUTSIDE = 3;  // a point whose content does not matter

// The numbers are the capacity, the deepest stackp at which results are still stored, and the
// factor that scores are multiplied by when pruning. Until persistent_cache_init allocates the
// entries, lookups find nothing and stores do nothing.
persistent_cache reading_cache = {100, 5, 1.0f, "reading cache", reading_cache_area, nullptr, 0, -1};
persistent_cache breakin_cache = {150, 1, 0.75f, "breakin cache", breakin_cache_area, nullptr, 0, -1};
// With a deepest level of 0, results are stored only while no trial move is on the board.
persistent_cache owl_cache = {150, 0, 1.0f, "owl cache", owl_cache_area, nullptr, 0, -1};
persistent_cache semeai_cache = {150, 0, 0.75f, "semeai cache", semeai_cache_area, nullptr, 0, -1};
persistent_cache connection_cache = {100, 5, 1.0f, "connection cache", connection_cache_area, nullptr, 0, -1};
persistent_cache* const persistent_caches[] = {&reading_cache, &breakin_cache, &connection_cache, &owl_cache,
                                               &semeai_cache};

void persistent_cache_init() {
    // Frees the arrays of an earlier call, so that initializing again does not leak. On the first
    // call the pointers are null, which delete[] accepts.
    persistent_cache_delete();
    for (persistent_cache* cache : persistent_caches) cache->entries = new persistent_cache_entry[cache->capacity];
}

void persistent_free(persistent_cache* cache) {
    delete[] cache->entries;
    cache->entries = nullptr;
    cache->used = 0;
    cache->pruned_at = -1;
}

void persistent_cache_delete() {
    for (persistent_cache* cache : persistent_caches) persistent_free(cache);
}

static void trace_entry(const char* format, const persistent_cache* cache, const persistent_cache_entry& entry) {
    if (!(debug & TRACE_CACHES)) return;
    gprintf(format, cache->name);
    print_persistent_cache_entry(entry);
}

static void trace_saved_cost(const persistent_cache_entry& entry) {
    if (entry.cost < EXPENSIVE_READING || !(debug & TRACE_READING_COST)) return;
    gprintf("%o%s %1m = %d", entry.routine == ROUTINE_ATTACK ? "attack" : "defend", entry.apos, entry.result);
    if (entry.result) gprintf("%o %1m", entry.move);
    gprintf("%o, cached (%d nodes) ", entry.cost);
    dump_stack();
}

static bool area_is_unchanged(const persistent_cache_entry& entry) {
    const auto matters = [&](int ko) { return ko != NO_MOVE && entry.area[ko] != OUTSIDE; };
    // A different ko matters only if the old or the new ko point lies inside the area.
    if (entry.ko_pos != board_ko_pos && (matters(entry.ko_pos) || matters(board_ko_pos))) return false;
    for (const int pos : points_on_board) {
        const int wanted = entry.area[pos];
        if (wanted == OUTSIDE) continue;
        if (board[pos] != (wanted & 3)) return false;
        // The low two bits hold the content of the point. Bit 4 asks for at least five liberties
        // and bit 8 for at least four, so a string that has dropped from five to four fails the
        // first and passes the second.
        if ((wanted & 4 && countlib(pos) < 5) || (wanted & 8 && countlib(pos) < 4)) return false;
    }
    return true;
}

// Returns 1 and fills in the results, or returns 0 and leaves them untouched. The pointers other
// than result may be null when the caller has no use for the value.
int lookup_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int node_limit, int* result, int* result2, int* move,
                             int* move2, int* certain) {
    persistent_cache_entry* end = cache->entries + cache->used;
    persistent_cache_entry* entry = std::find_if(cache->entries, end, [&](const persistent_cache_entry& e) {
        return e.apos == apos && e.routine == routine && e.bpos == bpos && e.cpos == cpos && e.target_color == color &&
               e.depth_left >= depth - stackp && (e.node_limit >= node_limit || e.result_certain) &&
               (!area_hash || e.area_hash == *area_hash) && area_is_unchanged(e);
    });
    if (entry == end) return 0;
    *result = entry->result;
    if (result2) *result2 = entry->result2;
    if (move) *move = entry->move;
    if (move2) *move2 = entry->move2;
    if (certain) *certain = entry->result_certain;
    // Every reuse adds the full cost again, so an entry of cost 200 that was found twice has a
    // score of 600 and is harder to displace.
    entry->score += entry->cost;
    trace_entry("%oRetrieved position from %s:\n", cache, *entry);
    if (cache == &reading_cache) trace_saved_cost(*entry);
    return 1;
}

// A full cache gives up its least valuable entry, if that is worth less than the new one.
static bool make_room(persistent_cache* cache, int cost) {
    if (cache->used < cache->capacity) return true;
    persistent_cache_entry* least = std::min_element(
        cache->entries, cache->entries + cache->used,
        [](const persistent_cache_entry& a, const persistent_cache_entry& b) { return a.score < b.score; });
    // On a tie the old entry stays: a least score of 300 turns away a new result of cost 300 and
    // gives way to one of 301.
    if (least->score >= cost) return false;
    *least = cache->entries[--cache->used];
    // The last entry has moved into the gap, so the slot at used is free for the caller.
    return true;
}

void store_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int result, int result2, int move, int move2, int certain,
                             int node_limit, int cost, const signed char goal[], int goal_color) {
    // make_room has to be tested last, since it may already throw out an entry.
    if (stackp > cache->deepest_level || !cache->entries || !make_room(cache, cost)) return;
    persistent_cache_entry& entry = cache->entries[cache->used++];
    // The slot may hold the remains of a removed entry. Clearing it also leaves NO_MOVE behind the
    // copied moves, which is where survives stops replaying.
    entry = {};
    entry.size = board_size;
    entry.movenum = movenum;
    entry.ko_pos = board_ko_pos;
    entry.routine = routine;
    entry.apos = apos;
    entry.bpos = bpos;
    entry.cpos = cpos;
    entry.target_color = color;
    if (area_hash) entry.area_hash = *area_hash;
    entry.result = result;
    entry.result2 = result2;
    entry.result_certain = certain;
    entry.depth_left = depth - stackp;
    entry.node_limit = node_limit;
    entry.move = move;
    entry.move2 = move2;
    entry.cost = entry.score = cost;
    const int levels = std::min<int>(stackp, std::size(entry.stack));
    std::copy_n(reading_moves, levels, entry.stack);
    std::copy_n(reading_colors, levels, entry.stack_colors);
    // Called while the trial moves are still on the board, so the area is taken from the position
    // in which the result was found.
    cache->area_function(&entry, goal, goal_color);
    trace_entry("%oEntered position in %s:\n", cache, entry);
    DEBUG_func(TRACE_CACHES, "%oCurrent size: %d\n", cache->used);
}

// Whether the result still holds. It may have been found after some trial moves: these are played again first.
static bool survives(const persistent_cache_entry& entry) {
    if (entry.size != board_size) return false;
    bool playable = true;
    // Replays up to the first NO_MOVE, or until a move is no longer legal; in that case the result
    // is given up.
    for (size_t i = 0; i < std::size(entry.stack) && entry.stack[i] != NO_MOVE && playable; i++) {
        playable = trymove(entry.stack[i], entry.stack_colors[i], "prune", NO_MOVE);
    }
    const bool unchanged = playable && area_is_unchanged(entry);
    while (stackp > 0) popgo();
    return unchanged;
}

void prune_persistent_cache(persistent_cache* cache) {
    // survives takes back moves until stackp is 0, which would also undo trial moves of the
    // caller.
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    // A second call in the same position does nothing, so scores are aged once per position.
    if (cache->pruned_at == position_number) return;
    cache->pruned_at = position_number;
    for (int i = 0; i < cache->used;) {
        persistent_cache_entry& entry = cache->entries[i];
        if (survives(entry)) {
            // The fraction is cut off: with a factor of 0.75, a score of 10 becomes 7 and then 5.
            entry.score = static_cast<int>(cache->aging * static_cast<float>(entry.score));
            i++;
        } else {
            // i stays where it is, because the entry moved here from the end has not been checked
            // yet.
            entry = cache->entries[--cache->used];
        }
    }
}

void purge_persistent_caches() {
    for (persistent_cache* cache : persistent_caches) prune_persistent_cache(cache);
}

// XOR makes the order of the points irrelevant. Any nonzero mark counts the same, and a goal
// without marks gives 0.
Hash_data goal_to_hashvalue(const signed char goal[]) {
    Hash_data hash = 0;
    for (const int pos : points_on_board) {
        if (goal[pos]) hash ^= goal_keys[pos];
    }
    return hash;
}

// --- the caches as their readers use them

int search_persistent_reading_cache(int routine, int str, int* result, int* move) {
    return lookup_persistent_result(&reading_cache, routine, str, 0, 0, 0, nullptr, -1, result, nullptr, move, nullptr,
                                    nullptr);
}

void store_persistent_reading_cache(int routine, int str, int result, int move, int nodes) {
    // Readings here carry no node limit: -1 is stored and -1 is asked for, so that test always
    // passes. The goal for the area is whatever zav_shadow holds at the time of the call.
    store_persistent_result(&reading_cache, routine, str, 0, 0, 0, nullptr, result, 0, move, 0, -1, -1, nodes,
                            zav_shadow, EMPTY);
}

int search_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int node_limit, int* result,
                                    int* move) {
    return lookup_persistent_result(&breakin_cache, routine, str, 0, 0, 0, area_hash, node_limit, result, nullptr, move,
                                    nullptr, nullptr);
}

void store_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int result, int move, int nodes,
                                    int node_limit, const signed char goal[]) {
    // Stored as not certain, so the result serves only requests whose node limit is no higher than
    // this one.
    store_persistent_result(&breakin_cache, routine, str, 0, 0, 0, area_hash, result, 0, move, 0, 0, node_limit, nodes,
                            goal, EMPTY);
}

int search_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int* result, int* move, int* move2,
                                int* certain) {
    return lookup_persistent_result(&owl_cache, routine, apos, bpos, cpos, 0, nullptr, owl_node_limit, result, nullptr,
                                    move, move2, certain);
}

void store_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int result, int move, int move2, int certain,
                                int tactical_nodes, const signed char goal[], int goal_color) {
    // The limit is read from owl_node_limit both here and in the search. If it is raised in
    // between, uncertain results stop serving while certain ones still do.
    store_persistent_result(&owl_cache, routine, apos, bpos, cpos, 0, nullptr, result, 0, move, move2, certain,
                            owl_node_limit, tactical_nodes, goal, goal_color);
}

int search_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int* result, int* result2, int* move, int* certain) {
    return lookup_persistent_result(&semeai_cache, routine, apos, bpos, cpos, color, area_hash, semeai_node_limit,
                                    result, result2, move, nullptr, certain);
}

void store_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int result, int result2, int move, int certain, int nodes, const signed char goal1[],
                                   const signed char goal2[]) {
    signed char goals[POINT_LIMIT];
    // Both goals are merged into marks of 0 and 1, so that the area is worked out for the two
    // sides together.
    for (int pos = 0; pos < POINT_LIMIT; pos++) goals[pos] = goal1[pos] || goal2[pos];
    store_persistent_result(&semeai_cache, routine, apos, bpos, cpos, color, area_hash, result, result2, move, 0,
                            certain, semeai_node_limit, nodes, goals, EMPTY);
}

}  // namespace zavgo
