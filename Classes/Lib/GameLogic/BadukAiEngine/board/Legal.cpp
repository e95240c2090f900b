/*
 * Judges moves by the colours and liberty counts around a point, and plays reading moves under the
 * ko-master scheme. is_legal serves reading and refuses suicide and the immediate retaking of a ko
 * whatever the rules of the game. is_allowed_move follows ko_rule and suicide_rule, and for
 * superko tries the move and compares hashes. komaster_trymove rests on is_ko and trymove_core,
 * and keeps its state in komaster, kom_pos and board_hash.
 */
#include <cstdio>

#include "BadukAiEngine/board/Board.h"

// Which moves are allowed: while reading, in the game, and in a ko that is being read.

namespace zavgo {

// pos must hold a stone, as its string number is used unchecked; callers rule out empty and border
// points first.
static bool in_atari(int pos) { return string_table[string_at[pos]].liberty_count == 1; }

int is_suicide(int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    if (neighbors_with(pos, EMPTY)) return 0;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        // Two cases save the stone: a friendly string with a liberty besides pos, or an enemy
        // string in atari, which is captured.
        if (board[next] != GRAY && in_atari(next) != (board[next] == color)) return 0;
    }
    return 1;
}

int is_illegal_ko_capture(int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    // The neighbours of a ko point belong to the side that has just captured there, so a left or
    // right one tells who may not retake. Both are tested because one may lie off the board.
    return pos == board_ko_pos && (board[pos - 1] == OTHER_COLOR(color) || board[pos + 1] == OTHER_COLOR(color));
}

int is_legal(int pos, int color) {
    if (pos == PASS_MOVE) return 1;
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    if (board[pos] != EMPTY || is_illegal_ko_capture(pos, color) || !reading_room()) return 0;
    return !is_suicide(pos, color);
}

// Whether the position after the move stood on the board before
static bool repeats_position(int pos, int color) {
    // The ko key is taken out on both sides of the comparison, so that only the stones count.
    const Hash_data before = board_hash ^ (board_ko_pos != NO_MOVE ? ko_keys[board_ko_pos] : 0);
    push_level();
    place_stone_incremental(pos, color);
    const Hash_data after = board_hash ^ (board_ko_pos != NO_MOVE ? ko_keys[board_ko_pos] : 0);
    popgo();
    // Catches a move that changes nothing, such as the suicide of a single stone.
    if (ko_rule == POSITIONAL_SUPERKO && before == after) return true;
    for (int i = move_history_pointer - 1; i >= 0; i--) {
        if (move_history_hash[i] != after) continue;
        if (ko_rule == POSITIONAL_SUPERKO || move_history_color[i] == OTHER_COLOR(color)) return true;
    }
    return false;
}

int is_allowed_move(int pos, int color) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    if (pos == PASS_MOVE) return 1;
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    if (board[pos] != EMPTY) return 0;
    if (ko_rule != NO_KO_RULE && is_illegal_ko_capture(pos, color)) return 0;
    // Under GROUP_SUICIDE_ALLOWED only a lone stone is refused: without a friendly neighbour,
    // nothing else would be removed with it.
    if (is_suicide(pos, color) &&
        (suicide_rule == SUICIDE_FORBIDDEN || (suicide_rule == GROUP_SUICIDE_ALLOWED && !has_neighbor(pos, color)))) {
        return 0;
    }
    if (ko_rule == SIMPLE_KO || ko_rule == NO_KO_RULE) return 1;
    return !repeats_position(pos, color);
}

int is_ko(int pos, int color, int* ko_pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(IS_STONE(color), "color == WHITE || color == BLACK", pos);
    if (neighbors_with(pos, EMPTY) | neighbors_with(pos, color)) return 0;
    int captured = 0, captured_pos = NO_MOVE;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] == GRAY || !in_atari(next)) continue;
        // A string of two or more stones ends the search at once, and so does a second single
        // stone. What remains is 0 or 1, which serves as the answer.
        captured += string_table[string_at[next]].stone_count;
        captured_pos = next;
        if (captured > 1) return 0;
    }
    if (captured == 1 && ko_pos) *ko_pos = captured_pos;
    return captured;
}

int is_ko_point(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    if (board[pos] == EMPTY) {
        // One neighbour on the board is enough to name the surrounding colour; is_ko then rejects
        // the point if another neighbour is empty or of the other colour.
        const int color = board[pos + delta[0]] != GRAY ? board[pos + delta[0]] : board[pos + delta[2]];
        return IS_STONE(color) && is_ko(pos, OTHER_COLOR(color), nullptr);
    }
    const int s = string_at[pos];
    return string_table[s].stone_count == 1 && string_table[s].liberty_count == 1 &&
           is_ko(string_liberty_list[s][0], OTHER_COLOR(board[pos]), nullptr);
}

int does_capture_something(int pos, int color) {
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == OTHER_COLOR(color) && in_atari(pos + delta[k])) return 1;
    }
    return 0;
}

int has_neighbor(int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", pos);
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == color) return 1;
    }
    return 0;
}

// --- the ko-master scheme
//
// While reading, a colour that retakes a ko at once, as if it had found a threat elsewhere, becomes master of that ko.
// The state limits who may take which ko afterwards, so that no search runs in circles.

static void set_komaster(int color, int pos) {
    // The old value is saved before it is overwritten, and its key in board_hash is exchanged for
    // the new one, so positions that differ only in their ko state hash differently.
    if (komaster != color) {
        save_int(&komaster);
        board_hash ^= komaster_keys[komaster] ^ komaster_keys[color];
        komaster = color;
    }
    if (kom_pos != pos) {
        save_int(&kom_pos);
        board_hash ^= kom_pos_keys[kom_pos] ^ kom_pos_keys[pos];
        kom_pos = pos;
    }
}

static bool diagonal(int pos1, int pos2) {
    const int distance = pos1 > pos2 ? pos1 - pos2 : pos2 - pos1;
    return distance == 19 || distance == 21;
}

// A gray state bars both colours from taking kos. Against an opposing master, only the ko at
// kom_pos is barred. A master, or either colour under WEAK_KO, may take only a stone diagonal to
// kom_pos; a retake at board_ko_pos under WEAK_KO also passes here and is left to trymove_core.
static bool ko_capture_allowed(int pos, int color, int captured) {
    if (komaster == GRAY_WHITE || komaster == GRAY_BLACK) return false;
    if (komaster == OTHER_COLOR(color)) return kom_pos != pos;
    if (komaster == color || (komaster == WEAK_KO && pos != board_ko_pos)) return diagonal(captured, kom_pos);
    return true;
}

// After a move that took no ko: the ko that a colour was master of may be gone.
static void review_komaster(int color) {
    const int gray = color == WHITE ? GRAY_WHITE : GRAY_BLACK, other = OTHER_COLOR(color);
    if (komaster == WEAK_KO) {
        set_komaster(EMPTY, NO_MOVE);
    } else if ((komaster == color || komaster == gray) &&
               (IS_STONE(board[kom_pos]) || (!is_ko(kom_pos, other, nullptr) && is_suicide(kom_pos, other)))) {
        set_komaster(EMPTY, NO_MOVE);
    }
}

// One of the stones that a forced recapture takes. It only serves to remember where the ko is: the move may capture
// more than a single stone.
static int capturable_neighbor(int pos, int color) {
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == OTHER_COLOR(color) && in_atari(pos + delta[k])) return pos + delta[k];
    }
    return NO_MOVE;
}

int komaster_trymove(int pos, int color, const char*, int, int* made_conditional_ko, int allow_conditional_ko) {
    const int other = OTHER_COLOR(color), previous_ko = board_ko_pos;
    *made_conditional_ko = 0;
    int captured = NO_MOVE;
    // Asked before the move, because the captured stone is gone afterwards; board_ko_pos is kept
    // above for the same reason.
    const bool ko_capture = is_ko(pos, color, &captured);
    if (ko_capture && !ko_capture_allowed(pos, color, captured)) return 0;

    if (!trymove_core(pos, color, 0)) {
        if (!allow_conditional_ko) return 0;
        if (!ko_capture && board[pos] == EMPTY) captured = capturable_neighbor(pos, color);
        // The second try differs only in ignoring the ko, so its success means that the move needs
        // a threat first. If nobody is master yet, the mover becomes it; otherwise the transitions
        // below apply.
        if (!trymove_core(pos, color, 1)) return 0;
        count_trial_move();
        *made_conditional_ko = 1;
        if (komaster == EMPTY || komaster == WEAK_KO) {
            set_komaster(color, captured);
            return 1;
        }
    } else {
        count_trial_move();
    }

    if (!ko_capture) {
        review_komaster(color);
    } else if (komaster == other) {
        // The mover took a ko other than the master's. If Black is master and White does this, the
        // state becomes GRAY_BLACK at the same point, and ko_capture_allowed then refuses further
        // ko captures.
        set_komaster(color == WHITE ? GRAY_BLACK : GRAY_WHITE, kom_pos);
    } else if (komaster == color) {
        set_komaster(color, captured);
    } else if (previous_ko != NO_MOVE) {
        // Reached when there is no master and another ko was open before the move: that earlier ko
        // is remembered. A first ko capture, with none open, leaves the state as it is.
        set_komaster(WEAK_KO, previous_ko);
    }
    return 1;
}

}  // namespace zavgo
