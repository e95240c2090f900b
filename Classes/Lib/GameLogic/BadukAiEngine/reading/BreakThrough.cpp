#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Three stones of one colour hold a line against a stone between the outer two:
//
//     a F c        F is the opponent's stone, d and e are empty.
//     d b e
//
// Can the opponent break through, by capturing or by cutting?

namespace zavgo {

const int CUTS_OFF = 2;  // the opponent gets through, but captures nothing

static bool lose_one(int str1, int str2) {
    return board[str1] == EMPTY || board[str2] == EMPTY || !defend_both(str1, str2);
}

// The opponent has played d. If the owner's answer at e would leave b or a in danger, the owner has to save that string
// instead, and the opponent plays e. Whether the owner loses a string by it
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

// The opponent has played d, and the stone there can be captured at x. Returns 0 if that holds the line, CUTS_OFF if
// the opponent gets through on the other side in exchange, and WIN if push_through has to look further.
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

// The opponent has saved the stone at F first, which threatens both sides.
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
