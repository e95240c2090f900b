#pragma once

#include "BadukAiEngine/Globals.h"

// Shared by the files that compute influence

namespace zavgo {

// One colour's tables in an influence record
struct colour_influence {
    float *influence, *strength, *attenuation, *permeability;
};
colour_influence influence_of(influence_data* q, int color);

bool influence_is_shown(int move);  // traces are wanted for this move
void match_influence_patterns(influence_data* q);

}  // namespace zavgo
