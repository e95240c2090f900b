/*
 * Small helpers in the form that patterns call: some answer a tactical question with 0 or 1,
 * others add a value to a move from the size of a string.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/patterns/PatternTerms.h"
#include "Spare/Generator/Generator.h"

namespace zavgo {

int seki_helper(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(str, adj);
    // Only the first attack code of each neighbour is looked at; without neighbours the answer is
    // 1.
    return std::none_of(adj, adj + count, [](int neighbor) { return worm[neighbor].attack_codes[0] != 0; });
}

int edge_double_sente_helper(int move, int apos, int bpos, int cpos) {
    const int color = board[cpos];
    ZAV_ASSERT(IS_STONE(color), "(color == BLACK || color == WHITE)", cpos);
    if (!trymove(move, color, "edge_double_sente_helper", NO_MOVE)) return 0;
    ZAV_ASSERT(countlib(move) == 2, "countlib(move) == 2", move);
    // The cut must be read while the hane is on the board, so the result is kept until popgo has
    // taken the move back.
    const int cuts = connect_and_cut_helper(move, apos, bpos);
    popgo();
    return cuts;
}

// An effective size of 3 adds 8 here, but 6 in the reverse case below.
void threaten_to_save_helper(int move, int str) { add_followup_value(move, 2 + 2 * worm[str].effective_size); }

void prevent_attack_threat_helper(int move, int str) { add_reverse_followup_value(move, 2 * worm[str].effective_size); }

int owl_threatens_attack(int move, int pos) { return owl_threat(move, pos); }

}  // namespace zavgo
