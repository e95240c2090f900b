/*
 * Derives dragon sizes and stone strengths from the dragon tables and the lively stones; the
 * weakness queries answer 0.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void compute_dragon_genus(int, eyevalue* genus, int) { set_eyevalue(genus, 0, 0, 0, 0); }
float crude_dragon_weakness(int, const eyevalue*, int, float, float) { return 0; }
void compute_refined_dragon_weaknesses() {}
void compute_strategic_sizes() {
    // dragon2 is indexed by dragon number, dragon by board point, so origin translates between
    // them. The effective sizes must be set first.
    for (int d = 0; d < number_of_dragons; d++) dragon2[d].strategic_size = dragon[dragon2[d].origin].effective_size;
}

void set_strength_data(int color, signed char safe_stones[], float strength[]) {
    // Must come first, as it fills the map that the loop reads. Entries of strength below 21 stay
    // untouched.
    get_lively_stones(color, safe_stones);
    for (int pos = 21; pos < POINT_LIMIT; pos++) strength[pos] = safe_stones[pos] ? 100.0f : 0.0f;
}

int dragon_weak(int) { return 0; }
float dragon_weakness(int, int) { return 0; }
void show_dragons() {}

}  // namespace zavgo
