/*
 * Copies influence data out for display, and tunes the influence parameters for a style that
 * values frameworks. The two halves share no state. For the style, blend_influence_parameters
 * first sets cosmic_importance from the move number, and cosmic_blend then uses it to mix a plain
 * and a cosmic value for each parameter.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/workshop/Workshop.h"

// Influence for display, and the style that believes in frameworks

namespace zavgo {

int influence_considered_lively(const influence_data* q, int pos) {
    ZAV_ASSERT(IS_STONE(board[pos]), "IS_STONE(board[pos])", pos);
    return q->safe[pos] && (board[pos] == WHITE ? q->white_strength : q->black_strength)[pos] > 0.0f;
}

static int region_code(const influence_data* q, int pos) {
    // The border must be turned away here, since its board value is not EMPTY and would pass for
    // an owner.
    if (!ON_BOARD1(pos)) return 0;
    int code = 4;
    // Goes from the strongest claim to the weakest: 4 for a stone, 3 territory, 2 moyo, 1 area,
    // negative for Black. An empty point in no territory but in Black's moyo gives -2.
    for (const int owner : {int{board[pos]}, whose_territory(q, pos), whose_moyo(q, pos), whose_area(q, pos)}) {
        if (owner != EMPTY) return owner == WHITE ? code : -code;
        code--;
    }
    return 0;
}

// Every array must reach up to POINT_LIMIT. Entries below 21 are not written.
void get_influence(const influence_data* q, float white_influence[], float black_influence[], float white_strength[],
                   float black_strength[], float white_attenuation[], float black_attenuation[],
                   float white_permeability[], float black_permeability[], float territory_value[],
                   int influence_regions[], int non_territory[]) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        white_influence[pos] = q->white_influence[pos];
        black_influence[pos] = q->black_influence[pos];
        white_strength[pos] = q->white_strength[pos];
        black_strength[pos] = q->black_strength[pos];
        white_attenuation[pos] = q->white_attenuation[pos];
        black_attenuation[pos] = q->black_attenuation[pos];
        white_permeability[pos] = q->white_permeability[pos];
        black_permeability[pos] = q->black_permeability[pos];
        territory_value[pos] = q->territory_value[pos];
        influence_regions[pos] = region_code(q, pos);
        non_territory[pos] = q->non_territory[pos];
    }
}

// The style fades as the game goes on. It rests for two moves in every four, so that each colour takes territory too.
static float importance_of_frameworks() {
    const float LAST_MOVE = 150.0f, progress = static_cast<float>(movenum) / LAST_MOVE;
    // The test of bit 2 lets moves 4 and 5 through, stops 6 and 7, and so on. At move 60 the
    // result is 1 - 0.4 * 0.4 = 0.84; from 150 it is 0.
    if (board_size != MAX_LINES || movenum < 3 || movenum & 2) return 0.0f;
    return std::max(0.0f, 1.0f - progress * progress);
}

void blend_influence_parameters() {
    const float CENTRE_DISCOUNT = 0.75f;  // less influence makes a point territory
    // Must be set first, as every cosmic_blend below reads it. With 0.84 the moyo ratio becomes 15
    // * 0.84 + 5 * 0.16 = 13.4.
    cosmic_importance = importance_of_frameworks();
    moyo_ratio = restricted_moyo_ratio = cosmic_blend(5.0f, 15.0f);
    moyo_minimum = restricted_moyo_minimum = 5.0f;
    moyo_cap = restricted_moyo_cap = 30.0f;
    for (int i = 1; i <= territory_min_influence.count; i++) {
        // Scales the values in place, so they must be set afresh before another call, or the
        // discounts multiply. The entries in use start at 1.
        territory_min_influence.values[i] *= cosmic_blend(1.0f, CENTRE_DISCOUNT);
    }
}

}  // namespace zavgo
