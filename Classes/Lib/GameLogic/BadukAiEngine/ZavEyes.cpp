/*
 * Does arithmetic on eye values, four counts running from attacker_twice to defender_twice, and
 * gives fixed answers about eye space. make_domains blanks whichever domain arrays it is given,
 * and the eye-space tests return 0 without reading the board. add_eyevalues stores its result
 * through set_eyevalue, as owl_assess_life does for its own.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void make_domains(eye_data b_eye[], eye_data w_eye[], int) {
    if (b_eye) std::fill_n(b_eye, BOARDSIZE, eye_data{});
    if (w_eye) std::fill_n(w_eye, BOARDSIZE, eye_data{});
}

void partition_eyespaces(eye_data[], int) {}
void propagate_eye(int, eye_data[]) {}
int find_eye_dragons(int, eye_data[], int, int[], int) { return 0; }
void set_eyevalue(eyevalue* e, int a, int b, int c, int d) {
    *e = {static_cast<unsigned char>(a), static_cast<unsigned char>(b), static_cast<unsigned char>(c),
          static_cast<unsigned char>(d)};
}

int min_eye_threat(const eyevalue* e) { return e->attacker_twice; }
int min_eyes(const eyevalue* e) { return e->attacker_first; }
int max_eyes(const eyevalue* e) { return e->defender_first; }
int max_eye_threat(const eyevalue* e) { return e->defender_twice; }
void add_eyevalues(const eyevalue* e1, const eyevalue* e2, eyevalue* sum) {
    // The inputs are copied before sum is written, so sum may be e1 or e2 itself. Adding 0011 to
    // 0011 gives 0112.
    const int a1 = e1->attacker_twice, b1 = e1->attacker_first, c1 = e1->defender_first, d1 = e1->defender_twice;
    const int a2 = e2->attacker_twice, b2 = e2->attacker_first, c2 = e2->defender_first, d2 = e2->defender_twice;
    const int a = std::min({a1 + c2, a2 + c1, std::max(a1 + b2, a2 + b1)});
    const int b = std::max(b1 + b2, std::min({a1 + d2, b1 + c2, a2 + d1, b2 + c1}));
    const int c = std::min(c1 + c2, std::max({a1 + d2, b1 + c2, a2 + d1, b2 + c1}));
    // With e1 0002 and e2 0011 the first test holds, since 1 - 0 is 1 and 2 - 0 is 2, and d
    // becomes 1; the other branch would give 2.
    const bool chance = (c2 - b2 == 1 && d1 - c1 == 2) || (c1 - b1 == 1 && d2 - c2 == 2);
    const int d = chance ? std::max(std::min(c1 + d2, b2 + d1), std::min(c2 + d1, b1 + d2))
                         : std::max({d1 + b2, d2 + b1, std::min(d1 + c2, d2 + c1)});
    set_eyevalue(sum, a, b, c, d);
}

int eye_move_urgency(const eyevalue* e) {
    // Eyes beyond two do not count: 2233 is capped to 2222, where b equals c and the urgency is 0,
    // while 0011 gives 2.
    const int a = std::min<int>(e->attacker_twice, 2), b = std::min<int>(e->attacker_first, 2);
    const int c = std::min<int>(e->defender_first, 2), d = std::min<int>(e->defender_twice, 2);
    return b == c ? 0 : c + d - a - b;
}

const char* eyevalue_to_string(const eyevalue* e) {
    // One buffer serves all calls, so the next call overwrites the text; copy it before formatting
    // a second value.
    static char text[30];
    zg_snprintf(text, 29, "%d%d%d%d", e->attacker_twice, e->attacker_first, e->defender_first, e->defender_twice);
    return text;
}

int is_eye_space(int) { return 0; }
int is_proper_eye_space(int) { return 0; }
int is_marginal_eye_space(int) { return 0; }
int max_eye_value(int) { return 0; }
int is_halfeye(const half_eye_data[], int) { return 0; }
int is_false_eye(const half_eye_data[], int) { return 0; }

}  // namespace zavgo
