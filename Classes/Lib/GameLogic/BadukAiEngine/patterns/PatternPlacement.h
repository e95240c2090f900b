#pragma once

#include "BadukAiEngine/Globals.h"

// What the two matchers share: a pattern, laid on the board at an anchor and under one of eight symmetries

namespace zavgo {

// One bit for each symmetry that the pattern is tried under
inline unsigned symmetries_of(const pattern* p) {
    return p->symmetry_count == 5 ? 0b00111100 : (1u << p->symmetry_count) - 1;
}

// Whether the listed points hold what the pattern says, and the status of their stones suits its class. touches_goal
// tells whether one of the stones lies in the goal, which may be null.
bool placement_fits(const pattern* p, int anchor, int trans, int color, const signed char* goal, bool* touches_goal);

// checksums of the patterns that the two large automata in the assets must have been made from
extern const unsigned short owl_defendpat_checksum, owl_attackpat_checksum;

}  // namespace zavgo
