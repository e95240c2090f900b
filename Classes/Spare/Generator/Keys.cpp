/*
 * Keys are combined by exclusive or, so the order of the stones does not matter and entering the
 * same item twice removes it.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

// Keys of positions other than the one on the board, and the seed of the random numbers

namespace zavgo {

void hashdata_invert_stone(Hash_data* h, int pos, int color) {
    if (IS_STONE(color)) *h ^= stone_key(pos, color);
}

// Computes the key in all eight orientations and keeps the smallest. A turned position yields the
// same eight keys in another order, hence the same minimum.
void hashdata_calc_orientation_invariant(Hash_data* h, const signed char cells[], int ko_pos) {
    for (int rot = 0; rot < SYMMETRIES; rot++) {
        Hash_data turned;
        hashdata_clear(&turned);
        if (ko_pos != NO_MOVE) hashdata_invert_ko(&turned, rotate1(ko_pos, rot));
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (ON_BOARD1(pos)) hashdata_invert_stone(&turned, rotate1(pos, rot), cells[pos]);
        }
        *h = rot == 0 ? turned : std::min(*h, turned);
    }
}

const char* hashdata_to_string(const Hash_data* h) {
    // Sixteen hexadecimal digits and the final null; the next call overwrites them.
    static char text[17];
    std::snprintf(text, sizeof text, "%016llx", *h);
    return text;
}

void set_random_seed(unsigned int seed) {
    random_seed = seed;
    reuse_random_seed();
}

void update_random_seed() {
    reuse_random_seed();
    // The number drawn becomes the new seed, raised to 1 if it is smaller.
    set_random_seed(static_cast<unsigned int>(std::max(zg_rand(), 1)));
}

}  // namespace zavgo
