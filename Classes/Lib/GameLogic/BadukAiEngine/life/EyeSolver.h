#pragma once

#include "BadukAiEngine/Types.h"

namespace zavgo {

// The largest eye space that is played out: its points, and those of them that are not marginal
const int EYE_SHAPE_LIMIT = 10, EYE_INNER_LIMIT = 8;

// An eye space as a graph. A set of its points is a number with one bit for each.
struct eye_shape {
    int size;
    unsigned short adjacent[EYE_SHAPE_LIMIT];
    unsigned short walled;  // points next to a stone of the owner's wall
    unsigned short open;    // points next to a stone of the attacker that cannot be taken
};

struct eye_solution {
    eyevalue value;
    unsigned short attacks, defenses;  // first moves that reach the best result; none where no move matters
};

// Solves a space that has some of the attacker's stones in it.
eye_solution solve_eye_shape(const eye_shape& shape, unsigned stones);

}  // namespace zavgo
