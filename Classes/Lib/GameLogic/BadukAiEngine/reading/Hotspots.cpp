/*
 * Turns the reading and owl caches into maps of the board, in which a point gains value for the
 * share of past effort that was spent next to it. Both public functions clear the map, add up the
 * weights of the whole cache and then spread the share of each entry over nearby points. The
 * reading map weighs an entry by its cost, the owl map by its score, which also grows with every
 * reuse. Shares are laid over the stones that stand on the board now, so the caches and the board
 * have to belong together.
 */
#include <algorithm>
#include <numeric>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Where on the board reading has been expensive: the clean-up at the end of a game looks there first

namespace zavgo {

const int QUIET_TOTAL = 100;  // with less effort than this, nothing was expensive

static bool seals(int pos) { return IS_STONE(board[pos]) && countlib(pos) > 2; }

// A diagonal neighbour does not count when strong strings stand on both points between.
static bool cut_off(int pos, int k) { return seals(pos + deltai[k] * 20) && seals(pos + deltaj[k]); }

template <class Value>
static int total_of(const persistent_cache& cache, Value value) {
    return std::accumulate(cache.entries, cache.entries + cache.used, 0,
                           [&](int sum, const persistent_cache_entry& entry) { return sum + value(entry); });
}

// An empty point is credited at most once, however many stones of the string it touches, because
// the loop ends at the first contact. The direct steps come before the diagonal ones in delta, so
// a direct contact wins.
static void mark_around_string(int str, float share, float values[]) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY) continue;
        for (int k = 0; k < 8; k++) {
            const int next = pos + delta[k];
            if (!IS_STONE(board[next]) || !same_string(next, str)) continue;
            if (k < 4 || !cut_off(pos, k)) values[pos] += share;
            break;
        }
    }
}

void reading_hotspots(float values[]) {
    std::fill_n(values, POINT_LIMIT, 0.0f);
    const int total = total_of(reading_cache, [](const persistent_cache_entry& entry) { return entry.cost; });
    if (total <= QUIET_TOTAL) return;
    for (int i = 0; i < reading_cache.used; i++) {
        const persistent_cache_entry& entry = reading_cache.entries[i];
        // An entry of cost 100 in a total of 400 gets 0.25. The total is above QUIET_TOTAL here,
        // so it cannot be zero.
        const float share = static_cast<float>(entry.cost) / static_cast<float>(total);
        if (IS_STONE(board[entry.apos])) {
            mark_around_string(entry.apos, share, values);
            continue;
        }
        values[entry.apos] += share;
        for (int step : delta) {
            if (board[entry.apos + step] == EMPTY) values[entry.apos + step] += share;
        }
    }
}

static bool in_family(int pos, int dragon_pos) {
    return board[pos] == board[dragon_pos] &&
           (is_same_dragon(pos, dragon_pos) || are_neighbor_dragons(pos, dragon_pos));
}

// Looks for the first contact of an empty point with the dragon or a neighbor dragon of its color.
// Stones with five or more liberties count only for points on the edge.
static void mark_around_dragon(int dragon_pos, float share, const signed char area[], float values[]) {
    if (!IS_STONE(board[dragon_pos])) return;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY) continue;
        int k = 0;
        while (k < 8) {
            const int next = pos + delta[k];
            if (IS_STONE(board[next]) && in_family(next, dragon_pos) && (countlib(next) <= 4 || is_edge_vertex(pos)))
                break;
            k++;
        }
        if (k == 8) {
            // With a share of 0.2, a point out of contact that the entry recorded as empty loses
            // 0.1, so values can become negative.
            if (area[pos] == EMPTY) values[pos] -= share / 2;
        } else if (k >= 4) {
            if (!cut_off(pos, k)) values[pos] += share / 2;
        } else {
            values[pos] += is_same_dragon(pos + delta[k], dragon_pos) ? share : share / 2;
        }
    }
}

void owl_hotspots(float values[]) {
    std::fill_n(values, POINT_LIMIT, 0.0f);
    const int total = total_of(owl_cache, [](const persistent_cache_entry& entry) { return entry.score; });
    if (total <= QUIET_TOTAL) return;
    for (int i = 0; i < owl_cache.used; i++) {
        const persistent_cache_entry& entry = owl_cache.entries[i];
        const float share = static_cast<float>(entry.score) / static_cast<float>(total);
        DEBUG_func(TRACE_CACHES, "Owl hotspots: %d %1m %f\n", entry.routine, entry.apos, share);
        switch (entry.routine) {
            case ROUTINE_OWL_DOES_DEFEND:
            case ROUTINE_OWL_DOES_ATTACK:
            case ROUTINE_OWL_CONFIRM_SAFETY: mark_around_dragon(entry.bpos, share, entry.area, values); break;
            case ROUTINE_OWL_CONNECTION_DEFENDS:
                mark_around_dragon(entry.bpos, share, entry.area, values);
                // A point in contact with both dragons is credited twice.
                mark_around_dragon(entry.cpos, share, entry.area, values);
                break;
            case ROUTINE_OWL_SUBSTANTIAL:
                if (IS_STONE(board[entry.apos])) {
                    int libs[ALL_LIBERTIES];
                    const int count = findlib(entry.apos, ALL_LIBERTIES, libs);
                    for (int j = 0; j < count; j++) values[libs[j]] += share;
                }
                break;
            default: mark_around_dragon(entry.apos, share, entry.area, values); break;
        }
    }
}

}  // namespace zavgo
