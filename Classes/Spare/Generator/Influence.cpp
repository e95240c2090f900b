/*
 * Turns influence_data into plain arrays for a display, and reduces the different opinions about a
 * point to one signed region code. The data in q is only read; the region code also depends on the
 * stones now on the board, so both should belong to the same position.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

// Influence for display

namespace zavgo {

int influence_considered_lively(const influence_data* q, int pos) {
    ZAV_ASSERT(IS_STONE(board[pos]), "IS_STONE(board[pos])", pos);
    // Only the strength of the stone's own colour counts, and the point must be marked safe as
    // well.
    return q->safe[pos] && (board[pos] == WHITE ? q->white_strength : q->black_strength)[pos] > 0.0f;
}

static int region_code(const influence_data* q, int pos) {
    if (!ON_BOARD1(pos)) return 0;
    int code = 4;
    // The claims run from strongest to weakest and the first one with an owner decides. An empty
    // point outside any territory but in Black's moyo passes 4 and 3 and gives -2.
    for (const int owner : {int{board[pos]}, whose_territory(q, pos), whose_moyo(q, pos), whose_area(q, pos)}) {
        if (owner != EMPTY) return owner == WHITE ? code : -code;
        code--;
    }
    return 0;
}

// The caller's arrays are indexed by board point and need POINT_LIMIT entries; those below 21 are
// left as they were.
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

}  // namespace zavgo
