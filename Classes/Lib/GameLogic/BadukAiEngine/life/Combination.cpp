/*
 * Adds move reasons for attacks that aim at several strings at once. combinations first looks for
 * single moves that attack two strings, then runs the deeper search of do_atari_atari for its own
 * side and for the opponent. atari_atari repeats that search with the moves already found
 * forbidden, until nothing as large is left, and check_defense_points strikes out answers that do
 * not stop the combination. The searches share aa_forbidden, aa_status and aa_values, which have
 * to be set up again for the other colour.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Combination.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// Combination attacks: the attacker threatens several strings. None of them is lost by itself, but in the end one of
// the threats works.

namespace zavgo {

// --- the best combination of a colour

// Keeps the defence points that really stop a combination of the given size.
static void check_defense_points(int color, signed char defense_moves[], int size, int save_verbose) {
    const int defender = OTHER_COLOR(color);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || !defense_moves[pos]) continue;
        const char* fault = nullptr;
        if (!trymove(pos, defender, "atari_atari", NO_MOVE)) {
            fault = "%1m deleted defense point, illegal\n";
        } else {
            // A useful defence must not be capturable itself, and with it on the board the
            // attacker must find nothing of this size. Smaller combinations do not count against
            // it, since size is passed as the minimum.
            if (attack(pos, nullptr)) {
                fault = "%1m deleted defense point, unsafe\n";
            } else if (do_atari_atari(color, nullptr, nullptr, nullptr, 0, save_verbose, size, nullptr)) {
                fault = "%1m deleted defense point, didn't work\n";
            }
            popgo();
        }
        if (!fault) continue;
        defense_moves[pos] = 0;
        if (save_verbose) gprintf(fault, pos);
    }
}

static int atari_atari(int color, int* attack_move, signed char defense_moves[], int save_verbose) {
    if (aa_depth < 2) return 0;
    std::fill_n(aa_forbidden, BOARDSIZE, 0);
    // The status has to come first, because compute_aa_values gives a value just to strings that
    // are ALIVE.
    compute_aa_status(color, nullptr);
    compute_aa_values(color);
    if (defense_moves) std::fill_n(defense_moves, BOARDSIZE, 0);

    int move = NO_MOVE, defense = NO_MOVE;
    int value = do_atari_atari(color, &move, &defense, defense_moves, 0, save_verbose, 0, nullptr);
    if (value == 0) return 0;

    // Forbid what was found and look for something at least as large, until nothing is left.
    signed char last_defenses[BOARDSIZE];
    for (;;) {
        // Each round forbids one more first move, so the loop comes to an end. If the searches
        // return 6, then 8, then 0, the result is 8 with the move of the second search.
        give(attack_move, move);
        aa_forbidden[move] = 1;
        if (defense_moves) {
            // Even a search that finds nothing leaves marks in the map, so the map of the last
            // success is saved before the next try.
            std::copy_n(defense_moves, BOARDSIZE, last_defenses);
            std::fill_n(defense_moves, BOARDSIZE, 0);
        }
        const int last_move = move;
        const int better = do_atari_atari(color, &move, &defense, defense_moves, 0, save_verbose, value, nullptr);
        if (better == 0) {
            if (!defense_moves) return value;
            std::copy_n(last_defenses, BOARDSIZE, defense_moves);
            // The last combination has to be possible again for the check below. If its first move
            // stayed forbidden, useless defence points would seem to stop it.
            aa_forbidden[last_move] = 0;
            break;
        }
        value = better;
    }
    check_defense_points(color, defense_moves, value, save_verbose);
    return value;
}

// --- reasons for moves

void add_my_atari_atari_move(int pos, int size) { add_move_reason(pos, MY_ATARI_ATARI_MOVE, size); }
void add_your_atari_atari_move(int pos, int size) { add_move_reason(pos, YOUR_ATARI_ATARI_MOVE, size); }

// Whether the opponent cannot save both strings, with the move on the board.
static bool attacks_both(int move, int a, int b) {
    const bool a_stands = IS_STONE(board[a]), b_stands = IS_STONE(board[b]);
    // A string that the move has captured no longer stands. If one of the two is gone, the other
    // counts as attacked when the new stone cannot be captured in return. If both are gone, the
    // result is false.
    if (a_stands && b_stands) return !defend_both(a, b);
    return a_stands != b_stands && !attack(move, nullptr);
}

static void find_double_threats(int color) {
    const int MOST = 10;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        int targets[MOST];
        if (board[pos] != EMPTY) continue;
        const int count = std::min(get_attack_threats(pos, MOST, targets), MOST);
        if (count < 2 || !trymove(pos, color, "combinations", NO_MOVE)) continue;
        signed char pairs[MOST][MOST] = {};
        for (int i = 0; i < count; i++) {
            // The pairs are judged with the stone on the board and kept, because the reasons are
            // changed after popgo has restored the position.
            for (int j = i + 1; j < count; j++) pairs[i][j] = attacks_both(pos, targets[i], targets[j]);
        }
        popgo();
        for (int i = 0; i < count; i++) {
            for (int j = i + 1; j < count; j++) {
                if (!pairs[i][j]) continue;
                if (verbose) {
                    gprintf("Double threat at %1m, either %1m or %1m attacked.\n", pos, targets[i], targets[j]);
                }
                add_either_move(pos, REASON_ATTACK, targets[i], REASON_ATTACK, targets[j]);
                // The combined reason takes the place of the two single threats. targets is a
                // copy, so a string that belongs to two pairs still gives both reasons.
                remove_attack_threat_move(pos, targets[i]);
                remove_attack_threat_move(pos, targets[j]);
            }
        }
    }
}

void combinations(int color) {
    find_double_threats(color);

    const QuieterTrace quieter;
    const int save_verbose = quieter.Saved(), other = OTHER_COLOR(color);
    if (save_verbose) gprintf("\nlooking for combination attacks ...\n");
    int move = NO_MOVE;
    if (const int size = atari_atari(color, &move, nullptr, save_verbose)) {
        if (save_verbose) gprintf("Combination attack for %C with size %d found at %1m\n", color, size, move);
        add_my_atari_atari_move(move, size);
    }
    // Left unset here: atari_atari clears it before it searches, and the map is not read when the
    // result is 0.
    signed char defense_moves[BOARDSIZE];
    if (const int size = atari_atari(other, &move, defense_moves, save_verbose)) {
        if (save_verbose) gprintf("Combination attack for %C with size %d found at %1m\n", other, size, move);
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || !defense_moves[pos]) continue;
            // Stopping the opponent is a move for color, so each defence point that is left
            // becomes a reason with the full size.
            add_your_atari_atari_move(pos, size);
            if (save_verbose) gprintf("- defense at %1m\n", pos);
        }
    }
}

}  // namespace zavgo
