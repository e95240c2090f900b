/*
 * Connects the host's calls to the generator's global state. Start-up stores the host's table
 * pointers in globals, seeds the random numbers and prepares caches, board and pattern matchers.
 * After that, a game is replayed by setting the board size and then passing in each move, which
 * also presses that colour's clock.
 */
#include "MyZavGoEngine.h"

#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

namespace zavgo {

void init_zavgo(float memory, unsigned int seed, ZAVGO_INIT_POINTER* tables) {
    montezav_classic_values = tables->montezav_classic_table;
    second_classic_values = tables->second_classic_table;
    uniform_values = tables->uniform_table;
    mc_pattern_databases[0] = {"montezav_classic", montezav_classic_values};
    mc_pattern_databases[1] = {"second_classic", second_classic_values};
    mc_pattern_databases[2] = {"uniform", uniform_values};
    dfa_owl_defendpat.state_table = state_owl_defendpat = tables->owl_defendpat_states;
    dfa_owl_defendpat.link_table = idx_owl_defendpat = tables->owl_defendpat_links;
    dfa_owl_attackpat.state_table = state_owl_attackpat = tables->owl_attackpat_states;
    dfa_owl_attackpat.link_table = idx_owl_attackpat = tables->owl_attackpat_links;

    // The fixed seed makes whatever reading_cache_init draws the same in every run; the host's
    // seed takes over only afterwards.
    random_seed = KEY_SEED;
    zg_srand(random_seed);
    // The cap keeps the byte count within an int: 2047 x 1048576 is 2146435072, just below 2^31.
    reading_cache_init(static_cast<int>(std::min(memory, 2047.0f) * 1048576));
    random_seed = seed;
    zg_srand(random_seed);

    persistent_cache_init();
    clear_board();
    transformation_init();
    dfa_match_init();
    mc_init_patterns(montezav_classic_values);
    clear_approxlib_cache();
    clear_accuratelib_cache();
}

void uninit_zavgo() {
    reading_cache_delete();
    persistent_cache_delete();
}

void zavgo_clear_board(int size) {
    board_size = size;
    clear_board();
    init_timers();
}

void zavgo_play_move(int pos, int color) {
    play_move(pos, color);
    clock_push_button(color);
}

}  // namespace zavgo
