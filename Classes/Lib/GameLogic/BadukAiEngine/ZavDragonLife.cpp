/*
 * Settles life and death from the worm tactics: a stone is DEAD when its worm can be attacked and
 * not defended, otherwise ALIVE. The ids and dragon2 records must exist before this runs.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void dragon_life_stage() {
    lively_white_dragons = lively_black_dragons = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        const int status = worm[pos].attack_codes[0] != 0 && worm[pos].defense_codes[0] == 0 ? DEAD : ALIVE;
        dragon[pos].status = status;
        // The rest runs once per dragon, so the lively counters count dragons, not stones.
        if (dragon[pos].origin != pos) continue;
        dragon2[dragon[pos].id].safety = status;
        if (status == ALIVE) ++(board[pos] == WHITE ? lively_white_dragons : lively_black_dragons);
    }
}

}  // namespace zavgo
