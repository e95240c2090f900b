#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Three stones of one colour hold a line against a stone between the outer two:
//
//     a F c        F is the opponent's stone, d and e are empty.
//     d b e
//
// Can he break through, capturing or cutting?

namespace zavgo {

const int CUTS_OFF = 2;  // he gets through with one stone more

static bool lose_one(int str1, int str2) {
    return board[str1] == EMPTY || board[str2] == EMPTY || !defend_both(str1, str2);
}

// After his move at d, the owner answers at e. Which of the outer strings is then left to save?
static bool answer_fails(int apos, int bpos, int cpos, int epos, int color, int other) {
    int weak = NO_MOVE;
    if (trymove(epos, color, "break_through-E", NO_MOVE)) {
        weak = attack(bpos, nullptr) ? bpos : attack(apos, nullptr) ? apos : NO_MOVE;
        popgo();
    }
    if (weak == NO_MOVE) return false;
    int defense = NO_MOVE;
    if (!find_defense(weak, &defense) || defense == NO_MOVE || !trymove(defense, color, "break_through-F", NO_MOVE)) {
        return true;
    }
    bool fails = false;
    if (trymove(epos, other, "break_through-G", NO_MOVE)) {
        fails = lose_one(bpos, cpos);
        popgo();
    }
    popgo();
    return fails;
}

// He has played d, and the stone there can be taken at x. Returns 0 when that holds the line, CUTS_OFF when he gets the
// other side for it, and WIN when the question is open.
static int after_capture_threat(int bpos, int cpos, int dpos, int epos, int x, int color, int other) {
    if (trymove(epos, color, "break_through-B", NO_MOVE)) {
        const bool holds = board[dpos] == EMPTY || !find_defense(dpos, nullptr);
        popgo();
        if (holds) return 0;
    }
    if (x == epos || !trymove(x, color, "break_through-C", NO_MOVE)) return 0;
    int result = 0;
    if (trymove(epos, other, "break_through-D", NO_MOVE)) {
        if (!attack(epos, nullptr)) result = lose_one(bpos, cpos) ? WIN : CUTS_OFF;
        popgo();
    }
    popgo();
    return result;
}

static int push_through(int apos, int bpos, int cpos, int dpos, int epos, int fpos, int color, int other) {
    if (!trymove(dpos, other, "break_through-A", fpos)) return 0;
    int result = 0;
    if (!attack(fpos, nullptr)) {
        int x = NO_MOVE;
        result = attack(dpos, &x) ? after_capture_threat(bpos, cpos, dpos, epos, x, color, other) : WIN;
        if (result == WIN && !lose_one(apos, bpos) && !answer_fails(apos, bpos, cpos, epos, color, other)) {
            result = CUTS_OFF;
        }
    }
    popgo();
    return result;
}

// He saves his stone first and threatens both sides.
static int extend_first(int apos, int cpos, int dpos, int epos, int color, int other) {
    int result = 0;
    if (trymove(dpos, color, "break_through-H", NO_MOVE)) {
        if (safe_move(epos, other)) result = board[cpos] == EMPTY || attack(cpos, nullptr) ? WIN : CUTS_OFF;
        popgo();
    }
    if (result && trymove(epos, color, "break_through-I", NO_MOVE)) {
        if (!safe_move(dpos, other)) {
            result = 0;
        } else if (board[apos] != EMPTY && !attack(apos, nullptr)) {
            result = CUTS_OFF;
        }
        popgo();
    }
    return result;
}

int break_through(int apos, int bpos, int cpos) {
    const int color = board[apos], other = OTHER_COLOR(color);
    const int fpos = (apos + cpos) / 2, dpos = bpos + apos - fpos, epos = bpos + cpos - fpos;
    ZAV_ASSERT(IS_STONE(color) && color == board[bpos] && color == board[cpos], "color == board[bpos]", bpos);
    ZAV_ASSERT(board[dpos] == EMPTY && board[epos] == EMPTY, "board[dpos] == EMPTY", bpos);
    if (board[fpos] == EMPTY) return 0;
    ZAV_ASSERT(board[fpos] == other, "board[Fpos] == other", fpos);

    const int one_side = push_through(apos, bpos, cpos, dpos, epos, fpos, color, other);
    if (one_side == WIN) return WIN;
    const int other_side = push_through(cpos, bpos, apos, epos, dpos, fpos, color, other);
    if (other_side == WIN) return WIN;
    const int otherwise = one_side ? one_side : other_side;

    int save = NO_MOVE;
    if (!attack(fpos, nullptr) || !find_defense(fpos, &save) || !trymove(save, other, "break_through-J", fpos)) {
        return otherwise;
    }
    const int result = extend_first(apos, cpos, dpos, epos, color, other);
    popgo();
    return result ? result : otherwise;
}

}  // namespace zavgo
