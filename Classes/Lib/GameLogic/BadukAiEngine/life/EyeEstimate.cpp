/*
 * Adds up the features of one eye space and turns them into a lower bound on its eyes, an eye
 * value and, where asked, points for attack and defense. compute_eyes_pessimistic leads:
 * read_eye_space plays the space out, and guess_eyes supplies the value only when that returns 0.
 * The sums are needed either way, since margins, interior stones and an inset also correct a value
 * that was read. If no attack point is found and the bound still differs from max_eyes,
 * choose_entrance looks for one. A point belongs to the space when its origin in the eye array is
 * the given point.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// A cautious judgement of an eye space, for the search of life and death: how many eyes it has at least

namespace zavgo {

// What the points of a space add up to
struct space_count {
    // Half eyes are counted among the margins too, and stones_inside leaves out stones on either
    // kind of point.
    int size, margins, half_eyes, margins_together, stones_inside;
    int bulk;  // how compact the space is; the more, the fewer eyes
    bool has_inset;
};

// Whether the string is in atari and separates this space from another one
static bool is_inset(int pos, int origin, const eye_data eye[]) {
    if (countlib(pos) != 1 || !attack(pos, nullptr)) return false;
    bool other_space = false;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next)) continue;
        if (eye[next].color != eye[origin].color) return false;
        other_space |= eye[next].origin != origin;
    }
    return other_space;
}

static space_count count_space(int origin, const eye_data eye[], const half_eye_data heye[]) {
    const int BULK_BY_NEIGHBORS[] = {-1, -1, 1, 4, 12}, BULK_OF_EDGE = 2, BULK_OF_STRING = 4;
    space_count count = {};
    signed char seen[BOARDSIZE] = {};
    count.size = eye[origin].esize;
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin) continue;
        const bool half_eye = heye[pos].type == HALF_EYE, margin = eye[pos].marginal || half_eye;
        count.half_eyes += half_eye;
        count.margins += margin;
        count.margins_together += margin && eye[pos].marginal_neighbor_count > 0;
        count.stones_inside += !margin && board[pos] != EMPTY;
        // A compact block outweighs a long row: four points with 2 neighbors, four with 3 and one
        // with 4 give 4 + 16 + 12 = 32, while nine points in a row give 7 - 2 = 5.
        count.bulk += BULK_BY_NEIGHBORS[eye[pos].neighbor_count];
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (board[next] == GRAY) count.bulk += BULK_OF_EDGE;
            if (board[next] != eye[origin].color) continue;
            // Asked before the check for seen strings, because is_inset looks only at the points
            // around this one stone and another stone of the same string may give a different
            // answer.
            count.has_inset |= is_inset(next, origin, eye);
            if (seen[next]) continue;
            mark_string(next, seen, 1);
            count.bulk += BULK_OF_STRING;
        }
    }
    return count;
}

// For spaces that are too large to be played out. Returns the least number of eyes.
static int guess_eyes(const space_count& count, eyevalue* value) {
    // A margin costs two points of room, a half eye only one because it is also added back, and
    // either costs one more beside a marginal point. Nine points with one marginal point and one
    // half eye, apart from each other, leave 9 + 1 - 0 - 4 = 6.
    const int room = count.size + count.half_eyes - count.margins_together - 2 * count.margins;
    auto set_eyes = [&](int eyes) { set_eyevalue(value, eyes, eyes, eyes, eyes); };
    if (room <= 0) {
        const int chance = count.size - count.margins > 2;
        set_eyevalue(value, 0, 0, chance, chance);
        return 0;
    }
    if (room < 4) {
        set_eyes(1);
        return count.margins ? 0 : 1;
    }
    set_eyes(2);
    const int least = count.margins ? 1 : 2, LARGE = 14;
    if (room < (count.margins ? 10 : 8)) return least;

    // With 12 points and no margins the threshold is 4 * 3 + 48 - 8 = 52 and the first guess is 4
    // eyes. A bulk of 60 takes off 8 / 12 = 0, and 4 is returned as 64 > 60. A bulk of 70 takes
    // off 18 / 12 = 1, so the value says 3 but only 2 are returned.
    const int threshold = (room - 8) * (room - 9) + 4 * count.size - 8;
    int eyes = 2 + (room - 8 - (count.margins ? 2 : 0)) / 2;
    DEBUG_func(TRACE_EYES, "size: %d(%d), threshold: %d, bulk score: %d\n", count.size, room, threshold, count.bulk);
    if (room <= LARGE && count.bulk > threshold) eyes = std::max(2, eyes - (count.bulk - threshold) / count.size);
    set_eyes(eyes);
    return room > LARGE || count.size + threshold > count.bulk ? eyes : least;
}

// Where the space is entered most easily
static void choose_entrance(int origin, const eye_data eye[], const half_eye_data heye[], int* attack_point,
                            int* defense_point) {
    // An empty marginal point with one neighbor scores 90 on the edge and beats a half eye at 75,
    // but falls behind it at 50 if playing there is self-atari.
    const int OF_NEIGHBOR = 100, OF_HALF_EYE = 75, SELF_ATARI = 50, ON_EDGE = 10;
    const int other = OTHER_COLOR(eye[origin].color);
    int best = 0, best_attack = NO_MOVE, best_defense = NO_MOVE;
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin) continue;
        int score = 0, attack = pos, defense = pos;
        if (eye[pos].marginal && board[pos] == EMPTY) {
            score = OF_NEIGHBOR * eye[pos].neighbor_count - (is_self_atari(pos, other) ? SELF_ATARI : 0) -
                    (is_edge_vertex(pos) ? ON_EDGE : 0);
        } else if (heye[pos].type == HALF_EYE) {
            score = OF_HALF_EYE;
            attack = heye[pos].attack_point[0];
            defense = heye[pos].defense_point[0];
        }
        // The first of equal points is kept, and a score of 0 or less is never chosen.
        if (score <= best) continue;
        best = score;
        best_attack = attack;
        best_defense = defense;
    }
    if (best == 0) return;
    *attack_point = best_attack;
    if (defense_point) *defense_point = best_defense;
}

void compute_eyes_pessimistic(int pos, eyevalue* value, int* pessimistic_min, int* attack_point, int* defense_point,
                              eye_data eye[], half_eye_data heye[], int eyefilling_points[]) {
    const space_count count = count_space(pos, eye, heye);
    if (attack_point) *attack_point = NO_MOVE;
    if (defense_point) *defense_point = NO_MOVE;
    if (debug & TRACE_EYES) print_eye_space(pos, eye, heye);
    int least;
    // When this returns 0 it has written neither the value nor the points, so the NO_MOVE set
    // above still stands.
    const bool known = read_eye_space(pos, value, attack_point, defense_point, eye, heye, 0, eyefilling_points);
    if (known) {
        least = min_eyes(value) - count.margins;
        // A single empty point that can be taken in a ko is not counted on as an eye.
        if (count.size == 1 && board[pos] == EMPTY && is_ko(pos, OTHER_COLOR(eye[pos].color), nullptr)) least = 0;
    } else {
        least = guess_eyes(count, value);
    }
    if (debug & TRACE_EYES) {
        gprintf(known ? "  graph matching - %s, pessimistic_min=%d\n" : "  guess_eye - %s, pessimistic_min=%d\n",
                eyevalue_to_string(value), least);
    }

    auto revise = [&](int revised, const char* text) {
        least = revised;
        DEBUG_func(TRACE_EYES, text);
    };
    // The order matters: one eye less two margins gives -1, then 0, then 1 with two interior
    // stones, and an inset overrules them all.
    if (least < 0) revise(0, "  pessimistic min revised to 0\n");
    if (count.stones_inside >= 2 && least <= 0) revise(1, "  pessimistic min revised to 1 (interior stones)\n");
    if (count.has_inset) revise(0, "  pessimistic min revised to 0 (contains inset)\n");
    *pessimistic_min = least;

    if (attack_point && *attack_point == NO_MOVE && least != max_eyes(value)) {
        choose_entrance(pos, eye, heye, attack_point, defense_point);
    }
}

void print_eye_space(int origin, const eye_data eye[], const half_eye_data heye[]) {
    const eye_data& space = eye[origin];
    gprintf("Eyespace at %1m: color=%C, esize=%d, msize=%d\n", origin, space.color, space.esize, space.msize);
    // The bounds start inside out so that the first point sets all four.
    int top = board_size, left = board_size, bottom = 0, right = 0;
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin) continue;
        top = std::min(top, row_of(pos));
        bottom = std::max(bottom, row_of(pos));
        left = std::min(left, column_of(pos));
        right = std::max(right, column_of(pos));
        const bool half = heye[pos].type == HALF_EYE;
        if (board[pos] == EMPTY) {
            gprintf(eye[pos].marginal ? "%1m (!)" : half ? "%1m (H)" : "%1m", pos);
        } else {
            gprintf(eye[pos].marginal ? "%1m (X!)" : half ? "%1m (XH)" : "%1m (X)", pos);
        }
        if (half && !eye[pos].marginal && heye[pos].value != 3.0f)
            gprintf("%o (topological eye value = %f)", heye[pos].value);
        gprintf("%o\n");
    }
    gprintf("%o\n");
    for (int row = top; row <= bottom; row++) {
        for (int column = left; column <= right; column++) {
            const int pos = point_at(row, column);
            const bool half = heye[pos].type == HALF_EYE;
            const char mark = eye[pos].origin != origin ? ' '
                              : board[pos] != EMPTY     ? (half ? 'H' : 'X')
                              : eye[pos].marginal       ? '!'
                              : half                    ? 'h'
                                                        : '.';
            gprintf("%o%c", mark);
        }
        gprintf("%o\n");
    }
}

}  // namespace zavgo
