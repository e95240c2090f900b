#pragma once

#include <algorithm>

#include "BadukAiEngine/Globals.h"

// What the files of the combination attacks share. The attacker looks for a combination; the defender's strings are the
// targets.

namespace zavgo {

inline int aa_status[BOARDSIZE];             // of the defender's stones, UNKNOWN for every other point
inline int aa_values[BOARDSIZE];             // of the defender's safe strings, at their origins
inline signed char aa_forbidden[BOARDSIZE];  // first moves that the search must not begin with

const int MOST_TARGETS = 4;

struct aa_attack_move {
    int move;
    int targets[MOST_TARGETS];  // origins, 0 ends
};

// The attacks of a node, as the pattern matcher finds them
struct AttackMoves {
    aa_attack_move moves[BOARD_POINTS];
    int count = 0;
    int minsize;
    int conditional_threat[BOARDSIZE] = {};  // first target of a move that needs a second target to count

    aa_attack_move* Find(int move) {
        aa_attack_move* end = moves + count;
        aa_attack_move* found = std::find_if(moves, end, [&](const aa_attack_move& m) { return m.move == move; });
        return found == end ? nullptr : found;
    }
    bool Has(int move, int str) {
        const aa_attack_move* m = Find(move);
        return m && std::count(m->targets, m->targets + MOST_TARGETS, str) > 0;
    }
    void Add(int move, int str) {
        aa_attack_move* m = Find(move);
        if (!m) {
            if (count == BOARD_POINTS) return;
            m = &moves[count++];
            *m = {move, {}};
        }
        for (int& target : m->targets) {
            if (target == str) return;
            if (target != NO_MOVE) continue;
            target = str;
            return;
        }
    }
};

// --- CombinationMoves.cpp

// color is the attacker's. Without a map of safe stones, the status comes from the analysis.
void compute_aa_status(int color, const signed char safe_stones[]);
void compute_aa_values(int color);
int get_aa_value(int str);  // strings may have grown together during the search
bool is_target(int str);
void find_attack_moves(AttackMoves& attacks, int color, signed char goal[]);

}  // namespace zavgo
