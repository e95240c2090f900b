#pragma once

#include "BadukAiEngine/Globals.h"

// Shared by the files that compute influence

namespace zavgo {

// One colour's tables in an influence record
struct colour_influence {
    float *influence, *strength, *attenuation, *permeability;
};
colour_influence influence_of(influence_data* q, int color);

// With cosmic_zavgo, frameworks count for more early in a game.
inline float cosmic_importance;  // 0 to 1
inline float cosmic_blend(float plain, float cosmic) {
    return cosmic_zavgo ? cosmic * cosmic_importance + plain * (1.0f - cosmic_importance) : plain;
}

bool influence_is_shown(int move);  // traces are wanted for this move
void match_influence_patterns(influence_data* q);

}  // namespace zavgo
