#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"

// The eye spaces of the position with their values, and the false eyes that are territory all the same

namespace zavgo {

static void value_eye_spaces(int color, eye_data eyes[]) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || eyes[pos].color != color || eyes[pos].origin != pos) continue;
        compute_eyes(pos, &eyes[pos].value, nullptr, nullptr, eyes, half_eye, 1);
        if (debug & TRACE_EYES) {
            gprintf("%s eyespace at %1m: %s\n", color == BLACK ? "Black" : "White", pos,
                    eyevalue_to_string(&eyes[pos].value));
        }
        propagate_eye(pos, eyes);
    }
}

// Walks through a dragon from string to string until it has found an eye. A whole eye counts as 2: 1 with either side
// to move.
struct eye_walk {
    int from;  // the false eye that the walk must not use
    const eye_data* eyes;
    signed char seen[BOARDSIZE], seen_eyes[BOARDSIZE];
    int found;

    void visit(int str) {
        int libs[ALL_LIBERTIES];
        const int count = findlib(str, ALL_LIBERTIES, libs);
        mark_string(str, seen, 1);
        for (int i = 0; i < count; i++) {
            const eye_data& eye = eyes[libs[i]];
            if (libs[i] == from || eye.color != board[str] || seen_eyes[eye.origin]) continue;
            seen_eyes[eye.origin] = 1;
            found += min_eyes(&eye.value) + max_eyes(&eye.value);
        }
        for (int i = 0; i < count; i++) {
            if (seen[libs[i]]) continue;
            seen[libs[i]] = 1;
            for (int k = 0; k < 4; k++) {
                const int next = libs[i] + delta[k];
                if (found > 1) return;
                if (board[next] == board[str] && !seen[next] && is_same_dragon(next, str)) visit(next);
            }
        }
    }
};

// A false eye is territory if each string around it has an eye elsewhere, because then it never has to be filled.
static bool is_territory(int pos) {
    const int color = white_eye[pos].color == WHITE ? WHITE : black_eye[pos].color == BLACK ? BLACK : EMPTY;
    if (half_eye[pos].type == 0 || color == EMPTY) return false;
    const eye_data* eyes = color == WHITE ? white_eye : black_eye;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (ON_BOARD1(next) && board[next] != color && eyes[next].color != color) return false;
    }
    for (int k = 0; k < 4; k++) {
        const int str = pos + delta[k];
        if (board[str] != color) continue;
        eye_walk walk = {pos, eyes, {}, {}, 0};
        walk.seen[pos] = 1;
        for (int step : delta) walk.seen[pos + step] = 1;
        walk.visit(str);
        if (walk.found < 2) return false;
    }
    return true;
}

void find_dragon_eyes() {
    find_half_and_false_eyes(BLACK, black_eye, half_eye, nullptr);
    find_half_and_false_eyes(WHITE, white_eye, half_eye, nullptr);
    value_eye_spaces(BLACK, black_eye);
    value_eye_spaces(WHITE, white_eye);
    for (int pos = 21; pos < POINT_LIMIT; pos++) false_eye_territory[pos] = ON_BOARD1(pos) && is_territory(pos);
}

}  // namespace zavgo
