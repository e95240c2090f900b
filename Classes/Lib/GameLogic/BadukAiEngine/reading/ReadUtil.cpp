/*
 * Answers tactical questions by playing trial moves, asking the reading functions about the result
 * and taking the moves back. The functions ending in _n take a list of moves followed by the
 * strings to ask about, and share the Sequence class, which undoes its moves when the function
 * returns. The others handle their own trymove and popgo, and each path restores the board before
 * leaving. Many answers are graded from 0 to WIN rather than plain yes or no, which is why results
 * are subtracted from WIN or compared.
 */
#include <algorithm>
#include <cstdarg>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Short questions about moves, and the functions by which patterns describe a local sequence

namespace zavgo {

// --- sequences: play some moves in turn, ask about the position after them, and take them back

class Sequence {
public:
    // Plays the next count arguments as moves, in turn. A 0 is a pass.
    Sequence(int color, int count, va_list& arguments) {
        // The list is taken by reference, so the caller goes on reading right behind the last
        // move.
        for (int i = 0; i < count; i++) {
            const int pos = va_arg(arguments, int);
            // A move that cannot be played even as a ko is left out and not counted, but the turn
            // still passes to the other color.
            if (pos != NO_MOVE && (trymove(pos, color, "sequence", NO_MOVE) || tryko(pos, color, "sequence")))
                m_played++;
            color = OTHER_COLOR(color);
        }
    }
    ~Sequence() {
        while (m_played-- > 0) popgo();
    }
    // A copy would take back the same moves a second time.
    Sequence(const Sequence&) = delete;

private:
    int m_played = 0;
};

int play_attack_defend_n(int color, int do_attack, int count, ...) {
    va_list arguments;
    va_start(arguments, count);
    // Needs a name: an unnamed object would be destroyed at the end of this line, and the
    // questions below would see the board without the moves.
    const Sequence played(color, count, arguments);
    const int str = va_arg(arguments, int);
    va_end(arguments);
    if (board[str] == EMPTY) return do_attack ? WIN : 0;
    if (do_attack) return attack(str, nullptr);
    const int defense = find_defense(str, nullptr);
    // No defense found can mean that the string is lost or that it needs none. A second reading
    // decides: 0 if the attack works, WIN if it does not.
    return defense ? defense : attack(str, nullptr) ? 0 : WIN;
}

int play_attack_defend2_n(int color, int do_attack, int count, ...) {
    va_list arguments;
    va_start(arguments, count);
    const Sequence played(color, count, arguments);
    const int str1 = va_arg(arguments, int), str2 = va_arg(arguments, int);
    va_end(arguments);
    // One captured string is enough to settle the question for both.
    if (board[str1] == EMPTY || board[str2] == EMPTY) return do_attack ? WIN : 0;
    return do_attack ? attack_either(str1, str2) : defend_both(str1, str2);
}

int play_connect_n(int color, int do_connect, int count, ...) {
    va_list arguments;
    va_start(arguments, count);
    const Sequence played(color, count, arguments);
    const int str1 = va_arg(arguments, int), str2 = va_arg(arguments, int);
    va_end(arguments);
    return do_connect ? string_connect(str1, str2, nullptr) : disconnect(str1, str2, nullptr);
}

int play_break_through_n(int color, int count, ...) {
    va_list arguments;
    va_start(arguments, count);
    const Sequence played(color, count, arguments);
    const int apos = va_arg(arguments, int), bpos = va_arg(arguments, int), cpos = va_arg(arguments, int);
    va_end(arguments);
    if (board[apos] == EMPTY || board[bpos] == EMPTY || board[cpos] == EMPTY) return 1;
    return break_through(apos, bpos, cpos);
}

int play_lib_n(int color, int count, ...) {
    va_list arguments;
    va_start(arguments, count);
    const Sequence played(color, count, arguments);
    const int str = va_arg(arguments, int);
    va_end(arguments);
    return board[str] == EMPTY ? 0 : countlib(str);
}

// --- what stands where

int somewhere(int color, int check_alive, int count, ...) {
    // The dragon data describes the position without trial moves, so the status can be asked for
    // only at stackp 0.
    ZAV_ASSERT(stackp == 0 || !check_alive, "stackp == 0 || !check_alive", NO_MOVE);
    int found = 0;
    va_list arguments;
    va_start(arguments, count);
    for (int i = 0; i < count && !found; i++) {
        const int pos = va_arg(arguments, int);
        found = board[pos] == color && (!check_alive || dragon[pos].status != DEAD);
    }
    va_end(arguments);
    return found;
}

// Starts at the row or column of bpos and walks along the nearer edge, away from apos. With both
// points in one row, apos in column 3 and bpos in column 7, it looks at columns 7, 8 and so on to
// the end of the board.
int visible_along_edge(int color, int apos, int bpos) {
    const int arow = row_of(apos), acolumn = column_of(apos), brow = row_of(bpos), bcolumn = column_of(bpos);
    ZAV_ASSERT((arow == brow) != (acolumn == bcolumn), "(ai == bi) ^ (aj == bj)", apos);
    int pos, along, inward;
    if (arow == brow) {
        const bool top = arow + 1 <= board_size / 2;
        pos = point_at(top ? 0 : board_size - 1, bcolumn);
        along = bcolumn > acolumn ? 1 : -1;
        inward = top ? 20 : -20;
    } else {
        const bool left = acolumn + 1 <= board_size / 2;
        pos = point_at(brow, left ? 0 : board_size - 1);
        along = brow > arow ? 20 : -20;
        inward = left ? 1 : -1;
    }
    for (; board[pos] != GRAY; pos += along) {
        // Searches the five lines nearest the edge from the inside out. The first stone met
        // settles the answer, whichever color it has.
        for (int line = std::min(4, board_size - 1); line >= 0; line--) {
            if (IS_STONE(board[pos + line * inward])) return board[pos + line * inward] == color;
        }
    }
    return 0;
}

int test_symmetry_after_move(int move, int color, int strict) {
    if (move != NO_MOVE && (board[move] != EMPTY || !trymove(move, color, "symmetry", NO_MOVE))) return 0;
    // A point and its image under a half turn add up to this sum. On a 9x9 board it is 210, so 21
    // in one corner faces 189 in the other; the center, 105, is its own image and is not tested.
    const int point_sum = 21 * (board_size + 1);
    bool symmetric = true;
    for (int pos = 21; pos < point_sum - pos && symmetric; pos++) {
        if (board[pos] == GRAY) continue;
        const int both = board[pos] + board[point_sum - pos];
        // Facing stones must differ in color. Without strict, two black stones also pass, but two
        // white ones do not.
        symmetric = both == EMPTY || both == WHITE + BLACK || (!strict && both == BLACK + BLACK);
    }
    if (move != NO_MOVE) popgo();
    return symmetric;
}

// --- what a move does

int does_attack(int move, int str) {
    const int color = board[str], other = OTHER_COLOR(color);
    int defense_point = NO_MOVE;
    const int before = attack(str, nullptr);
    // The string is already lost without this move, so the move gains nothing.
    if (before && !find_defense(str, &defense_point)) return 0;
    if (!trymove(move, other, "does_attack-A", str)) return 0;
    int result = board[str] == EMPTY ? WIN : WIN - find_defense(str, nullptr);
    // The owner may still answer with the defense that worked before the move, so the result is
    // held down to what the attack achieves against it.
    if (result && defense_point != NO_MOVE) {
        increase_depth_values();
        if (trymove(defense_point, color, "does_attack-B", str)) {
            if (board[str] != EMPTY) result = std::min(result, attack(str, nullptr));
            popgo();
        }
        decrease_depth_values();
    }
    popgo();
    // A result worse than attacking without this move counts as no attack.
    return result >= before ? result : 0;
}

int defend_against(int move, int color, int apos) {
    if (!trymove(move, color, "defend_against", NO_MOVE)) return 0;
    const int safe = safe_move(apos, OTHER_COLOR(color));
    popgo();
    // Any nonzero answer of safe_move, even a partial one, means that the opponent can still play
    // there.
    return !safe;
}

int attack_either(int astr, int bstr) {
    const int color = board[astr], other = OTHER_COLOR(color);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(board[astr])", astr);
    ZAV_ASSERT(color == board[bstr], "board[astr] == board[bstr]", bstr);
    if (same_string(astr, bstr)) return attack(astr, nullptr);
    // Tries the string with fewer liberties first; if that attack wins outright, the second
    // reading is spared.
    if (countlib(bstr) < countlib(astr)) std::swap(astr, bstr);
    const int one = attack(astr, nullptr), result = one == WIN ? WIN : std::max(one, attack(bstr, nullptr));
    if (result) return result;

    // a liberty that leaves the owner with two strings to save
    int least_defense = WIN, libs[2];
    for (int str : {astr, bstr}) {
        if (findlib(str, 2, libs) != 2) continue;
        for (int lib : libs) {
            // When both strings have two liberties, a shared one is tried only in the round of
            // astr.
            if ((str == bstr && liberty_of_string(lib, astr)) || !trymove(lib, other, "attack_either", str)) continue;
            least_defense = std::min(least_defense, defend_both(astr, bstr));
            popgo();
            if (least_defense == 0) return WIN;
        }
    }
    // Starting from WIN, least_defense stays there if no liberty could be tried, and the answer is
    // then 0.
    return WIN - least_defense;
}

int playing_into_snapback(int move, int color) {
    int libs[2];
    // Without captures the move has no liberty, and with them exactly one, so libs[0] is a point
    // where a stone is captured.
    if (approxlib(move, color, 1, nullptr) != 0 || accuratelib(move, color, 2, libs) != 1) return 0;
    for (int k = 0; k < 4; k++) {
        if (board[move + delta[k]] == color && adjacent_strings(move + delta[k], libs[0])) return 1;
    }
    return 0;
}

// Looks for a diagonal stone of the mover's color with enemy stones on both points between. The
// first such cut that works is used, even if a later one would gain more; value is not written
// when none does.
int double_atari(int move, int color, float* value, signed char safe_stones[]) {
    if (!ON_BOARD1(move)) return 0;
    const int other = OTHER_COLOR(color);
    for (int k = 4; k < 8; k++) {
        const int in_row = move + deltaj[k], in_column = move + 20 * deltai[k];
        if (board[move + delta[k]] != color || board[in_row] != other || board[in_column] != other ||
            (safe_stones && (!safe_stones[in_row] || !safe_stones[in_column])) ||
            !trymove(move, color, "double_atari", NO_MOVE)) {
            continue;
        }
        // The new stone must not be in atari itself. Then either one enemy string is already
        // captured, or the two cannot both be saved.
        const bool works = countlib(move) > 1 &&
                           (board[in_row] == EMPTY || board[in_column] == EMPTY || !defend_both(in_row, in_column));
        popgo();
        if (!works) continue;
        const int larger = worm[in_row].effective_size > worm[in_column].effective_size ? in_row : in_column;
        // For strings of effective size 2 and 5 the value is 10. The larger one also loses its
        // marks in safe_stones, so a later call with the same array does not count it again.
        if (value) *value = 2 * worm[larger].effective_size;
        if (value && safe_stones) mark_string(larger, safe_stones, 0);
        return 1;
    }
    return 0;
}

}  // namespace zavgo
