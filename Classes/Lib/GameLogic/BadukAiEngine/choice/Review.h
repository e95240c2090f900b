#pragma once

#include "BadukAiEngine/choice/Reasons.h"

// The steps of the review of a choice

namespace zavgo {

// --- FurtherMoves.cpp: further moves for what the analysis found

void find_more_attack_and_defense_moves(int color);
void find_more_owl_attack_and_defense_moves(int color);
void find_more_semeai_moves(int color);
// Whether the move, with a reason of this kind for the target, settles a whole group; if so, adds that reason
void try_owl_upgrade(int color, int pos, int kind, int target);

// --- MoveSafety.cpp

void examine_move_safety(int color);

// --- InducedMoves.cpp: connections, cuts and pressure that come with other reasons

void induce_secondary_move_reasons(int color);

// --- KoThreats.cpp

// Called when the best move would retake a ko too early. Raises the value of the moves that are good enough as threats.
void reevaluate_ko_threats(int ko_move, int color);

}  // namespace zavgo
