/*
 * Tries moves that already have a reason on further targets and records what else they achieve.
 * The string pass plays a tactical, connecting or cutting move and reads the strings that are
 * still critical. The owl pass turns strategical, connection and eye moves into attacks on or
 * defences of critical dragons, and the semeai pass tests potential reasons by reading. Results go
 * back into the move reasons, so what one step finds can qualify a point for a later step. The
 * string and owl passes skip a target whose reason is known before the costly reading starts.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// A move that has a reason may do more than that: it is tried on every string, group and race that is still open.

namespace zavgo {

static bool is_tactical_or_joint(int type) {
    return is_attack(type) || is_defense(type) || type == CONNECTION_MOVE || type == CUT_MOVE;
}

template <class Condition>
static bool any_reason(int pos, Condition condition) {
    for (const move_reason& r : reasons_of(pos)) {
        if (condition(r.type)) return true;
    }
    return false;
}

// --- moves that save or capture a string in passing; the move to be tried is on the board

static void trace_extra(const char* format, int w, int pos, int code, bool* line_begun) {
    if (!verbose) return;
    // The points tried are traced in one running line, so the first find for a move has to end
    // that line before its own report is printed.
    if (!*line_begun) gprintf("%o\n");
    *line_begun = true;
    gprintf(format, w, pos, code);
}

// The code of the defence, 0 for none
static int extra_defense(int w, int color) {
    // worm still holds what was read before the move, so this is the opponent's old result. The
    // move helps if the opponent now gets less. The gain is counted in reverse: if remaining ends
    // as 0, the code returned is WIN.
    const int known = worm[w].attack_codes[0];
    int remaining = attack(w, nullptr);
    if (remaining >= known) return 0;
    // The attack point that worked before is played out as well, and the better of the two results
    // counts for the opponent. If the string leaves the board at once, there is no defence to read
    // and the attack scores WIN.
    if (trymove(worm[w].attack_points[0], OTHER_COLOR(color), "find_more_attack_and_defense_moves", w)) {
        const int after = board[w] == EMPTY ? WIN : WIN - find_defense(w, nullptr);
        popgo();
        remaining = std::max(remaining, after);
        if (remaining >= known) return 0;
    }
    return WIN - remaining;
}

// The code of the attack, 0 for none
static int extra_attack(int w, int color) {
    const int known = worm[w].defense_codes[0];
    int remaining = find_defense(w, nullptr);
    // Two ways for the move to gain nothing: the string's owner defends as well as before, or the
    // attack now reads worse than the recorded one.
    if (remaining >= known || attack(w, nullptr) < worm[w].attack_codes[0]) return 0;
    // The owner answers at the old defence point. What the attacker still gets is subtracted from
    // WIN, so an attack that reads WIN leaves this defence at 0 and cannot raise remaining.
    if (trymove(worm[w].defense_points[0], OTHER_COLOR(color), "find_more_attack_and_defense_moves", w)) {
        const int after = WIN - attack(w, nullptr);
        popgo();
        remaining = std::max(remaining, after);
        if (remaining >= known) return 0;
    }
    return WIN - remaining;
}

// Reads while the move is on the board, but adds reasons after it has been taken back; codes
// carries the results from one loop to the other. A move that cannot be played adds nothing.
static void try_on_critical_worms(int pos, int color, const int worms[], int count) {
    bool line_begun = false;
    int codes[STRING_LIST_ROOM];
    trace("%1m ", pos);
    if (!trymove(pos, color, "find_more_attack_and_defense_moves", NO_MOVE)) return;
    for (int i = 0; i < count; i++) {
        const int w = worms[i];
        // Stays 0 if the reason is known already, or if the move itself captured the string: its
        // point is then empty and matches neither colour.
        codes[i] = 0;
        if (board[w] == color && !defense_move_reason_known(pos, w)) codes[i] = extra_defense(w, color);
        if (board[w] == OTHER_COLOR(color) && !attack_move_reason_known(pos, w)) codes[i] = extra_attack(w, color);
    }
    popgo();
    for (int i = 0; i < count; i++) {
        if (codes[i] == 0) continue;
        // With the move undone, the board shows again whose string it is, and that decides between
        // defence and attack.
        if (board[worms[i]] == color) {
            trace_extra("%ofound extra point of defense of %1m at %1m code %d\n", worms[i], pos, codes[i], &line_begun);
            add_defense_move(pos, worms[i], codes[i]);
        } else {
            trace_extra("%ofound extra point of attack of %1m at %1m code %d\n", worms[i], pos, codes[i], &line_begun);
            add_attack_move(pos, worms[i], codes[i]);
        }
    }
}

void find_more_attack_and_defense_moves(int color) {
    trace("\nLooking for additional attack and defense moves. Trying moves ...\n");
    int critical[STRING_LIST_ROOM], count = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // A string is entered once, by its origin. Both codes must be set, because extra_defense
        // and extra_attack look for a result below the known one, and nothing is below 0.
        if (IS_STONE(board[pos]) && worm[pos].origin == pos && worm[pos].attack_codes[0] &&
            worm[pos].defense_codes[0]) {
            critical[count++] = pos;
        }
    }
    // Deepens the reading for the whole pass. It has to stay paired with the decrease at the end,
    // since do_genmove checks that depth has its old value again.
    increase_depth_values();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || !any_reason(pos, is_tactical_or_joint) || send_two_return_one(pos, color)) continue;
        try_on_critical_worms(pos, color, critical, count);
    }
    trace("\n");
    decrease_depth_values();
}

// --- moves that settle a whole group

static void try_owl_attack(int pos, int dr, int saved_verbose, const char* format) {
    if (owl_attack_move_reason_known(pos, dr)) return;
    int kworm = NO_MOVE;
    const int result = owl_does_attack(pos, dr, &kworm);
    // A result below the dragon's known code is dropped, as a better attack exists elsewhere. An
    // equal one is kept.
    if (result == 0 || result < dragon_record(dr).owl_attack_code) return;
    add_owl_attack_move(pos, dr, kworm, result);
    if (saved_verbose) gprintf(format, pos, dr, result_to_string(result));
}

// Works like try_owl_attack with one more case: LOSS saves the dragon at the price of the string
// kworm, so it is recorded as a loss move that names the string and not as a full defence.
static void try_owl_defense(int pos, int dr, int saved_verbose, const char* format) {
    if (owl_defense_move_reason_known(pos, dr)) return;
    int kworm = NO_MOVE;
    const int result = owl_does_defend(pos, dr, &kworm);
    if (result == 0 || result < dragon_record(dr).owl_defense_code) return;
    if (result == LOSS) {
        if (kworm != NO_MOVE) add_loss_move(pos, dr, kworm);
    } else {
        add_owl_defense_move(pos, dr, result);
    }
    if (saved_verbose) gprintf(format, pos, dr, result_to_string(result));
}

// The meaning of target depends on kind: a point of the dragon for attacks, defences and eye
// moves, but an index into conn_worm1 and conn_worm2 for a connection. Other kinds are ignored.
// Must be called with no trial moves on the board.
void try_owl_upgrade(int color, int pos, int kind, int target) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    const bool names_group = kind == STRATEGICAL_ATTACK_MOVE || kind == STRATEGICAL_DEFENSE_MOVE || is_attack(kind) ||
                             is_defense(kind) || kind == EYE_VITAL_POINT_MOVE;
    int groups[2] = {};
    if (names_group) {
        groups[0] = dragon[target].origin;
    } else if (kind == CONNECTION_MOVE) {
        groups[0] = dragon[conn_worm1[target]].origin;
        groups[1] = dragon[conn_worm2[target]].origin;
        // Both strings may belong to one dragon already, which should be read once.
        if (groups[1] == groups[0]) groups[1] = NO_MOVE;
    } else {
        return;
    }
    if (send_two_return_one(pos, color) || playing_into_snapback(pos, color)) return;
    const QuieterTrace quieter;
    for (const int dr : groups) {
        if (dr == NO_MOVE || dragon_record(dr).safety == INESSENTIAL || dragon_record(dr).owl_status != CRITICAL)
            continue;
        // A vital eye point attacks the opponent's dragon but defends one's own. A connection
        // counts as a defence, so of its two dragons those of color are tried.
        const bool attacks =
            is_attack(kind) || kind == STRATEGICAL_ATTACK_MOVE || (kind == EYE_VITAL_POINT_MOVE && board[dr] != color);
        if (attacks && board[dr] != color) {
            try_owl_attack(pos, dr, quieter.Saved(), "Move at %1m upgraded to owl attack on %1m (%s).\n");
        } else if (!attacks && board[dr] == color) {
            try_owl_defense(pos, dr, quieter.Saved(), "Move at %1m upgraded to owl defense for %1m (%s).\n");
        }
    }
}

static void try_vital_points(int color, int origin, eye_data eye[], int eye_color, const int points[]) {
    int dr = NO_MOVE;
    // Lets an eye through once, at its origin, and only if it has a vital point and a dragon that
    // owns it. One dragon is asked for, and it stands for the eye.
    if (eye[origin].color != eye_color || eye[origin].origin != origin || points[0] == NO_MOVE ||
        find_eye_dragons(origin, eye, eye_color, &dr, 1) == 0) {
        return;
    }
    for (int i = 0; i < 3 && points[i] != NO_MOVE; i++) {
        if (board[points[i]] == EMPTY) try_owl_upgrade(color, points[i], EYE_VITAL_POINT_MOVE, dr);
    }
}

static bool settles_neighbor_of(int pos, int dr) {
    for (const move_reason& r : reasons_of(pos)) {
        if ((is_owl_attack(r.type) || is_owl_defense(r.type)) && are_neighbor_dragons(r.what, dr)) return true;
    }
    return false;
}

// Three passes whose order matters: existing reasons are upgraded first, then vital eye points are
// tried, and last come moves that settle a neighbour of a critical dragon. The last pass reads the
// owl reasons the first two have just added.
void find_more_owl_attack_and_defense_moves(int color) {
    if (get_level() < 6) return;
    trace("\nTrying to upgrade strategical attack and defense moves.\n");
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY) continue;
        for (const move_reason& r : reasons_of(pos)) try_owl_upgrade(color, pos, r.type, r.what);
    }
    trace("\nTrying vital eye moves as owl attacks.\n");
    const int other = OTHER_COLOR(color);
    eye_data *const own_eye = color == WHITE ? white_eye : black_eye, *const other_eye =
                                                                          color == WHITE ? black_eye : white_eye;
    const vital_eye_points* const own_vital = color == WHITE ? white_vital_points : black_vital_points;
    const vital_eye_points* const other_vital = color == WHITE ? black_vital_points : white_vital_points;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        // One's own eyes are tried at the points that defend them, the opponent's at the points
        // that attack them.
        try_vital_points(color, pos, own_eye, color, own_vital[pos].defense_points);
        try_vital_points(color, pos, other_eye, other, other_vital[pos].attack_points);
    }
    const QuieterTrace quieter;
    for (int dr = 21; dr < POINT_LIMIT; dr++) {
        if (!starts_dragon(dr) || dragon_record(dr).owl_status != CRITICAL) continue;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != EMPTY || !settles_neighbor_of(pos, dr)) continue;
            if (board[dr] == color) {
                try_owl_defense(pos, dr, quieter.Saved(), "Move at %1m also owl defends %1m (%s).\n");
            } else {
                try_owl_attack(pos, dr, quieter.Saved(), "Move at %1m also owl attacks %1m (%s).\n");
            }
        }
    }
}

// --- other ways to win a race

void find_more_semeai_moves(int color) {
    const QuieterTrace quieter;
    const auto is_potential = [](int type) {
        return type == POTENTIAL_SEMEAI_ATTACK || type == POTENTIAL_SEMEAI_DEFENSE;
    };
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // A potential reason does not count by itself: the point needs another reason before a
        // race is read there.
        if (board[pos] != EMPTY || !any_reason(pos, [&](int type) { return !is_potential(type); })) continue;
        for (const move_reason& r : reasons_of(pos)) {
            if (!is_potential(r.type)) continue;
            const int dr1 = semeai_target1[r.what], dr2 = semeai_target2[r.what];
            ZAV_ASSERT(IS_STONE(board[dr1]), "IS_STONE(board[dr1])", pos);
            const bool defends = r.type == POTENTIAL_SEMEAI_DEFENSE;
            int result_a = 0, result_b = 0, certain = 0;
            // The two dragons are swapped for a defence, because dr1 is the dragon the reason is
            // about: the one to save in a defence, the one to capture in an attack.
            owl_analyze_semeai_after_move(pos, color, defends ? dr2 : dr1, defends ? dr1 : dr2, &result_a, &result_b,
                                          nullptr, 1, &certain, 0);
            const dragon_data2& d = dragon_record(dr1);
            const int was_certain = defends ? d.semeai_defense_certain : d.semeai_attack_certain;
            // Both results must be 0 after the move. An uncertain reading may not replace a
            // certain one: with was_certain 1 and certain 0 the move is discarded.
            if (result_a == 0 && result_b == 0 && (!was_certain || certain)) {
                add_semeai_move(pos, dr1);
                DEBUG_func(TRACE_SEMEAI, "Potential semeai move at %1m for dragon at %1m is real\n", pos, dr1);
            } else {
                DEBUG_func(TRACE_REASONS, "Potential semeai move at %1m for %1m discarded\n", pos, dr1);
            }
        }
    }
}

}  // namespace zavgo
