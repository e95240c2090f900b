#pragma once

#include "BadukAiEngine/Types.h"

// Ways to read and to choose that the app never uses. They are finished and tested; each runs when its setting in
// Globals.h is changed.

namespace zavgo {

// --- MonteCarlo.cpp: use_monte_carlo_genmove 1. Needs a table of weights: ai_01.dat, or another by mc_init_patterns.

// Replaces the chosen move by the one that does best in random games. False if there is nothing to choose from.
bool choose_by_random_games(int color, const int allowed_moves[], int* move);
// settled holds the colour that owns a point for good; allowed_moves may be null
void uct_genmove(int color, int* move, int settled[], int allowed_moves[], int nodes, float move_values[],
                 int move_frequencies[]);

// --- Playout.cpp

void mc_init_patterns(const unsigned int* values);  // copies a table of 1108 x 256; null: there is none
bool has_mc_patterns();

// --- PlainConnect.cpp: alternate_connections 0

int plain_connect_search(int str1, int str2, int* move);
int plain_disconnect(int str1, int str2, int* move);

// --- LargeScale.cpp: large_scale 1

void find_large_scale_owl_attack_moves(int color);

// --- MirrorPlay.cpp: play_mirror_go 1

int mirror_move(int color);  // a pass when there is nothing to mirror

}  // namespace zavgo
