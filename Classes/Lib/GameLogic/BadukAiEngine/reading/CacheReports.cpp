/*
 * Prints the reading counters and single cache entries, and changes neither.
 * print_persistent_cache_entry lists the fields of one entry, gets the name of its routine from
 * routine_id_to_string and ends with the picture from draw_area. That picture uses the current
 * board_size, so the entry must come from a board of that size.
 */
#include <iterator>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// What the caches remember and how often that helped, written out as a trace

namespace zavgo {

void showstats() {
    gprintf("Nodes:                    %d\n", stats.nodes);
    gprintf("Read results entered:     %d\n", stats.results_entered);
    // Trusted hits are counted here as well: with 100 hits and 40 trusted, the other 60 were not
    // read deeply enough and gave only a move.
    gprintf("Read result hits:         %d\n", stats.result_hits);
    gprintf("Trusted read result hits: %d\n", stats.trusted_hits);
}

// The names are indexed by routine number and must keep that order. A routine added without a name
// would leave a null pointer in the table.
const char* routine_id_to_string(int routine) {
    // clang-format off
    static const char* const names[NUM_ROUTINES] = {
        "owl_attack", "owl_defend", "semeai", "find_defense", "attack", "connect", "disconnect", "break_in",
        "block_off", "owl_threaten_attack", "owl_threatend_defense", "owl_does_defend", "owl_does_attack",
        "owl_connection_defends", "owl_substantial", "owl_confirm_safety", "analyze_semeai"};
    // clang-format on
    return routine >= 0 && routine < NUM_ROUTINES ? names[routine] : "ERROR";
}

// Capitals for stones whose strings must keep their liberties, ? for what does not matter
static void draw_area(const persistent_cache_entry& entry) {
    start_draw_board();
    for (int row = 0; row < board_size; row++) {
        std::fprintf(stderr, "\n%2d", board_size - row);
        char gap = ' ';
        for (int column = 0; column < board_size; column++) {
            const int pos = point_at(row, column), image = entry.area[pos];
            // The mask takes off the added 4 or 8: 6 is above GRAY and leaves 2, a capital X,
            // while a plain 2 gives x.
            std::fprintf(stderr, "%c%c", pos == entry.apos ? '[' : gap, (image > GRAY ? ".OX?" : ".ox?")[image & GRAY]);
            // The closing bracket takes the place of the next gap, which in the last column is the
            // one before the row number.
            gap = pos == entry.apos ? ']' : ' ';
        }
        std::fprintf(stderr, "%c%d", gap, board_size - row);
    }
    end_draw_board();
}

void print_persistent_cache_entry(const persistent_cache_entry& entry) {
    // In gprintf, %o takes no argument, unlike in printf.
    gprintf("%omovenum         = %d\n", entry.movenum);
    gprintf("%oscore\t     = %d\n", entry.score);
    gprintf("%ocost\t     = %d\n", entry.cost);
    gprintf("%oroutine         = %s\n", routine_id_to_string(entry.routine));
    gprintf("%oapos            = %1m\n", entry.apos);
    if (entry.bpos != NO_MOVE) gprintf("%obpos          = %1m\n", entry.bpos);
    if (entry.cpos != NO_MOVE) gprintf("%ocpos            = %1m\n", entry.cpos);
    gprintf("%oresult          = %s\n", result_to_string(entry.result));
    if (entry.result2) gprintf("%oresult2         = %s\n", result_to_string(entry.result2));
    // A value of -1 marks a field that is not in use, as NO_MOVE does for points.
    if (entry.result_certain != -1) gprintf("%oresult_certain  = %d\n", entry.result_certain);
    if (entry.node_limit != -1) gprintf("%onode_limit      = %d\n", entry.node_limit);
    if (entry.move != NO_MOVE) gprintf("%omove            = %1m\n", entry.move);
    if (entry.move2 != NO_MOVE) gprintf("%omove2           = %1m\n", entry.move2);
    for (int i = 0; i < std::ssize(entry.stack) && entry.stack[i] != NO_MOVE; i++) {
        gprintf("%ostack[%d]      = %C %1m\n", i, entry.stack_colors[i], entry.stack[i]);
    }
    draw_area(entry);
}

}  // namespace zavgo
