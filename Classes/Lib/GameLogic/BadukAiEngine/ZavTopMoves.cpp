/*
 * Gives every strategy weight the neutral factor 1.0, whatever the arguments of choose_strategy,
 * and keeps no list of top moves.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void choose_strategy(int, float, float) {
    territorial_weight = strategical_weight = attack_dragon_weight = invasion_malus_weight = 1.0f;
    followup_weight = minimum_value_weight = maximum_value_weight = 1.0f;
}

void record_top_move(int, float) {}
void remove_top_move(int) {}
void redistribute_points() {}
int adjacent_to_nondead_stone(int, int) { return 1; }

}  // namespace zavgo
