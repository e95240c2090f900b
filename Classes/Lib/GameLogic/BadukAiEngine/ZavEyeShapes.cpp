/*
 * Estimates the eyes of a space from its size alone, with no regard to its shape or to stones
 * inside it.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void compute_eyes(int pos, eyevalue* value, int* attack_point, int* defense_point, eye_data eye[], half_eye_data[],
                  int) {
    // Each marginal point costs two: esize 6 with msize 1 leaves 4 and gives two eyes, 3 with 1
    // leaves 1 and gives one, 2 with 1 leaves none.
    const int n = eye[pos].esize - 2 * eye[pos].msize;
    const int eyes = n >= 4 ? 2 : n >= 1 ? 1 : 0;
    // Four equal counts mean that no move changes the result, which is why both points become
    // NO_MOVE.
    set_eyevalue(value, eyes, eyes, eyes, eyes);
    if (attack_point) *attack_point = NO_MOVE;
    if (defense_point) *defense_point = NO_MOVE;
}

void compute_eyes_pessimistic(int pos, eyevalue* value, int* pessimistic_min, int* attack_point, int* defense_point,
                              eye_data eye[], half_eye_data[], int[]) {
    compute_eyes(pos, value, attack_point, defense_point, eye, nullptr, 0);
    *pessimistic_min = min_eyes(value);
}

void find_half_and_false_eyes(int, eye_data[], half_eye_data[], const int[]) {}
int obvious_false_eye(int, int) { return 0; }

}  // namespace zavgo
