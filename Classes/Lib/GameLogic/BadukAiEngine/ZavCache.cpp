/*
 * Answers cache lookups with 0 and drops whatever is stored, so a result is computed anew each
 * time it is wanted. Work is done only by reading_cache_init, which calls hash_init, by the two
 * hotspot functions, which clear the caller's array, and by goal_to_hashvalue, which folds a set
 * of points into one hash.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void reading_cache_init(int) { hash_init(); }
void reading_cache_clear() {}
void reading_cache_delete() {}
// The result pointers are not written here or in the persistent lookups below, so a caller may
// read them only after a nonzero answer.
int tt_get(Transposition_table*, int, int, int, int, const Hash_data*, int*, int*, int*) { return 0; }
void tt_update(Transposition_table*, int, int, int, int, const Hash_data*, int, int, int) {}
void persistent_cache_init() {}
void persistent_cache_delete() {}
int lookup_persistent_result(persistent_cache*, int, int, int, int, int, const Hash_data*, int, int*, int*, int*, int*,
                             int*) {
    return 0;
}

void store_persistent_result(persistent_cache*, int, int, int, int, int, const Hash_data*, int, int, int, int, int, int,
                             int, const signed char[], int) {}
int search_persistent_reading_cache(int, int, int*, int*) { return 0; }
void store_persistent_reading_cache(int, int, int, int, int) {}
int search_persistent_breakin_cache(int, int, const Hash_data*, int, int*, int*) { return 0; }
void store_persistent_breakin_cache(int, int, const Hash_data*, int, int, int, int, const signed char[]) {}
int search_persistent_owl_cache(int, int, int, int, int*, int*, int*, int*) { return 0; }
void store_persistent_owl_cache(int, int, int, int, int, int, int, int, int, const signed char[], int) {}
int search_persistent_semeai_cache(int, int, int, int, int, const Hash_data*, int*, int*, int*, int*) { return 0; }

void store_persistent_semeai_cache(int, int, int, int, int, const Hash_data*, int, int, int, int, int,
                                   const signed char[], const signed char[]) {}
void prune_persistent_cache(persistent_cache*) {}
void purge_persistent_caches() {}
// The array must have room for POINT_LIMIT floats, since entries for points off the board are
// cleared too.
void reading_hotspots(float values[]) { std::fill_n(values, POINT_LIMIT, 0.0f); }
void owl_hotspots(float values[]) { std::fill_n(values, POINT_LIMIT, 0.0f); }
// XOR makes the hash independent of the order of the points, and an empty goal gives 0. Only zero
// or nonzero matters, so maps marked with 1 and with 2 on the same points hash alike.
Hash_data goal_to_hashvalue(const signed char goal[]) {
    Hash_data h = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Marks off the board are ignored, so two goals that differ only there get the same hash.
        if (ON_BOARD1(pos) && goal[pos]) h ^= goal_keys[pos];
    }
    return h;
}

void reading_cache_area(persistent_cache_entry*, const signed char[], int, int, int) {}
void breakin_cache_area(persistent_cache_entry*, const signed char[], int, int, int) {}
void connection_cache_area(persistent_cache_entry*, const signed char[], int, int, int) {}
void owl_cache_area(persistent_cache_entry*, const signed char[], int, int, int) {}
void semeai_cache_area(persistent_cache_entry*, const signed char[], int, int, int) {}

}  // namespace zavgo
