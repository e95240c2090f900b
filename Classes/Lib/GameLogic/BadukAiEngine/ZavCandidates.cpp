/*
 * Leaves the candidate list exactly as the caller passed it: add_candidate_move adds nothing, the
 * generators propose nothing and order_moves neither sorts nor scores. A search that starts from
 * an empty list therefore still has an empty one after calling them.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void add_candidate_move(candidate_moves*, int, int, const char*) {}
void order_moves(int, candidate_moves*, int, int) {}
void break_chain_moves(int, candidate_moves*) {}
void set_up_snapback_moves(int, int, candidate_moves*) {}
// The answer 0 means that no defense was found; the move pointer stays unwritten, so its target
// holds whatever the caller put there.
int find_easy_defense(int, int, const int[], int*) { return 0; }
void propose_edge_candidates(int, const int[], int, candidate_moves*, int) {}
void edge_clamp_candidates(int, candidate_moves*) {}
void special_rescue_candidates(int, int, candidate_moves*) {}
void bamboo_rescue_candidates(int, int, const int[], candidate_moves*) {}
void superstring_candidates(int, candidate_moves*, int, int) {}
void squeeze_candidates(int, candidate_moves*) {}
void break_chain2_efficient_candidates(int, int, candidate_moves*) {}
void break_chain2_candidates(int, candidate_moves*, int, int) {}
void break_chain3_candidates(const int[], int, candidate_moves*, int, const char*) {}
void break_chain4_candidates(int, candidate_moves*, int) {}
void superstring_break_chain_candidates(int, candidate_moves*) {}
void special_rescue5_candidates(int, const int[], candidate_moves*) {}
void double_atari_chain2_candidates(int, candidate_moves*, int) {}
void edge_block_candidates(int, int, candidate_moves*) {}
void find_cap_candidates(int, candidate_moves*) {}
void edge_closing_backfill_candidates(int, int, candidate_moves*) {}

}  // namespace zavgo
