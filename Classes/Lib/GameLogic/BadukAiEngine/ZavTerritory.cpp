/*
 * Reports a neutral balance for any influence record: no owner for a point, a score of 0 and no
 * gain from a move. The records themselves are neither read nor changed.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int whose_territory(const influence_data*, int) { return 0; }
int whose_moyo(const influence_data*, int) { return 0; }
int whose_moyo_restricted(const influence_data*, int) { return 0; }
int whose_area(const influence_data*, int) { return 0; }
float influence_territory(const influence_data*, int, int) { return 0; }
// Only the count is written, so regions must not be null and its other fields keep their old
// contents.
void influence_get_territory_segmentation(influence_data*, moyo_data* regions) { regions->number = 0; }
void influence_erase_territory(influence_data*, int, int) {}
float influence_delta_territory(const influence_data*, const influence_data*, int, int) { return 0; }
// 0 means a miss: both floats stay unset, and the caller must work out the gain itself, even after
// a store.
int retrieve_delta_territory_cache(int, int, float*, float*, const influence_data*, Hash_data) { return 0; }
void store_delta_territory_cache(int, int, float, float, const influence_data*, Hash_data) {}
float influence_score(const influence_data*, int) { return 0; }
float game_status(int) { return 0; }
void print_influence_record(influence_data*, const char*) {}

}  // namespace zavgo
