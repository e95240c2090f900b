#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void owl_analyze_semeai_after_move(int, int, int, int, int* resulta, int* resultb, int* semeai_move, int, int* certain,
                                   int) {
    *resulta = WIN;
    *resultb = 0;
    if (semeai_move) *semeai_move = NO_MOVE;
    if (certain) *certain = 1;
}

}  // namespace zavgo
