/*
 * Empties and prints the persistent caches, frees a transposition table, and wraps the general
 * lookup and store for connections. The two wrappers must pass the same fixed values for the
 * unused parts of the key, or stored results would not be found.
 */
#include <cstdlib>
#include <iterator>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "Spare/Generator/Generator.h"

// Emptying the caches and looking into them; the cache for connections, which the generator itself does not fill

namespace zavgo {

void clear_persistent_caches() {
    // Only the fill count is reset; the old entries stay in memory beyond it.
    for (persistent_cache* cache : persistent_caches) cache->used = 0;
}

void tt_free(Transposition_table* table) {
    // The bucket array must come from the malloc family. The table is zeroed afterwards, so
    // freeing it twice does no harm.
    std::free(table->bucket_array);
    *table = {};
}

int search_persistent_connection_cache(int routine, int str1, int str2, int* result, int* move) {
    return lookup_persistent_result(&connection_cache, routine, str1, str2, NO_MOVE, EMPTY, nullptr,
                                    connection_node_limit, result, nullptr, move, nullptr, nullptr);
}

void store_persistent_connection_cache(int routine, int str1, int str2, int result, int move, int tactical_nodes,
                                       const signed char goal[]) {
    store_persistent_result(&connection_cache, routine, str1, str2, NO_MOVE, EMPTY, nullptr, result, 0, move, NO_MOVE,
                            0, connection_node_limit, tactical_nodes, goal, EMPTY);
}

void print_persistent_cache(const persistent_cache* cache) {
    gprintf("Entire content of %s:\n", cache->name);
    for (int i = 0; i < cache->used; i++) print_persistent_cache_entry(cache->entries[i]);
}

}  // namespace zavgo
