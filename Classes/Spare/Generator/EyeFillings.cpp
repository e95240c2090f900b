/*
 * Runs through the subsets of an eye space's points, filling each with black stones, and asks the
 * owl code about the white group around them. test_eyeshape rebuilds the board for each filling,
 * analyses it with examine_position and passes it to check_filling. There the verdict of
 * owl_attack and owl_defend is compared with single moves tried by owl_does_attack and
 * owl_does_defend. Contradictions are printed with the board; nothing is returned, and the global
 * board is overwritten.
 */
#include <algorithm>
#include <utility>
#include <vector>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "Spare/Generator/Generator.h"

// Checks the search of life and death against itself: on one eye space of White's, filled with black stones in every
// way

namespace zavgo {

static void report(const char* format, int pos, int other = NO_MOVE) {
    gprintf(format, pos, other);
    showboard(0);
}

// White all around the space, and Black around White's liberties. Returns a white stone.
static int surround(const std::vector<int>& space) {
    const auto is_free = [&](int pos) { return board[pos] == EMPTY && std::ranges::count(space, pos) == 0; };
    int target = NO_MOVE;
    clear_board();
    for (const int pos : space) {
        for (const int step : delta) {
            if (is_free(pos + step)) add_stone(target = pos + step, WHITE);
        }
    }
    // Liberties of the target's string are passed over, so Black encloses White without taking the
    // outside liberties.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!is_free(pos) || liberty_of_string(pos, target)) continue;
        const auto is_liberty = [&](int step) {
            return board[pos + step] == EMPTY && liberty_of_string(pos + step, target);
        };
        if (std::ranges::any_of(delta, is_liberty)) add_stone(pos, BLACK);
    }
    return target;
}

static bool may_play(int pos, int color) { return board[pos] == EMPTY && is_legal(pos, color); }

static void check_vital_points(int target, int attack_point, int defense_point) {
    if (!may_play(attack_point, BLACK)) {
        report("Bad attack point %1m:\n", attack_point);
    } else if (!owl_does_attack(attack_point, target, nullptr)) {
        report("Attack point %1m failed:\n", attack_point);
    }
    if (!may_play(defense_point, WHITE)) {
        report("Bad defense point %1m:\n", defense_point);
    } else if (!owl_does_defend(defense_point, target, nullptr)) {
        report("Defense point %1m failed:\n", defense_point);
    }
}

static void check_filling(const std::vector<int>& space, int target) {
    int attack_point = NO_MOVE, defense_point = NO_MOVE;
    const bool dies = owl_attack(target, &attack_point, nullptr, nullptr);
    // A group that dies but can be defended depends on who moves first, so only the two proposed
    // points are tested. For the others no single move should change the verdict, and the loop
    // below tries them all.
    if (dies && owl_defend(target, &defense_point, nullptr, nullptr)) {
        check_vital_points(target, attack_point, defense_point);
        return;
    }
    const bool almost_filled = std::ranges::count(space, EMPTY, [](int pos) { return board[pos]; }) == 1;
    for (const int pos : space) {
        if (may_play(pos, dies ? WHITE : BLACK) && (dies ? owl_does_defend : owl_does_attack)(pos, target, nullptr)) {
            report(dies ? "%1m dead, but %1m defends:\n" : "%1m alive, but %1m attacks:\n", target, pos);
            gprintf("\n");
        }
        if (!dies && almost_filled && board[pos] == EMPTY && !owl_does_defend(pos, target, nullptr)) {
            report("%1m alive, but almost filled with nakade:\n", target);
        }
    }
}

void test_eyeshape(int eyesize, const int eye_vertices[]) {
    const int TOO_LARGE = 31;
    const std::vector<int> space(eye_vertices, eye_vertices + eyesize);
    for (const int pos : space) ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(eye_vertices[k])", pos);
    if (space.empty()) return;
    const int target = surround(space);
    reset_engine();
    if (verbose) showboard(0);
    // The reading would print its own traces, so verbose is zero until the end; talk keeps the old
    // value for the display of each filling.
    const int talk = std::exchange(verbose, 0);
    // Bit k of filling stands for space[k]: with three points there are 8 fillings, and number 5,
    // binary 101, plays the first and the third. From 31 points on, 1 << eyesize would not fit an
    // int, so none is tried.
    for (int filling = 0; eyesize < TOO_LARGE && filling < 1 << eyesize; filling++) {
        surround(space);
        bool legal = true;
        for (int k = 0; k < eyesize && legal; k++) {
            if (!(filling >> k & 1)) continue;
            legal = is_legal(space[k], BLACK);
            if (legal) play_move(space[k], BLACK);
        }
        if (!legal || board[target] != WHITE) continue;
        if (talk > 1) showboard(0);
        examine_position(STAGE_GROUPS_UNREAD, 0);
        check_filling(space, target);
    }
    verbose = talk;
}

}  // namespace zavgo
