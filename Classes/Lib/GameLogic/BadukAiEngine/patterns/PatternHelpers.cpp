/*
 * Answers the longer questions of patterns, mostly by playing out a short sequence and reading the
 * result, and carries out some of their actions. Trial moves go on the one stack of moves that the
 * reading functions use too; each Trial takes its move back at the end of its scope, so several in
 * a row come off last first. Helpers that record a value, a reason or a count do so after their
 * own trials are undone. Some of them return 0 or nothing and work only through what they record.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/patterns/PatternTerms.h"
#include "BadukAiEngine/reading/Reading.h"

// Questions and actions of patterns that are too long for a line of their description

namespace zavgo {

// A trial move that is undone when this object goes out of scope
class Trial {
public:
    Trial(int pos, int color, const char* name) : m_played(trymove(pos, color, name, NO_MOVE)) {}
    ~Trial() {
        // A move that trymove refused has put nothing on the stack; a popgo for it would take back
        // an earlier move.
        if (m_played) popgo();
    }
    // A copy would take the same move back a second time.
    Trial(const Trial&) = delete;
    Trial& operator=(const Trial&) = delete;
    explicit operator bool() const { return m_played; }

private:
    const int m_played;
};

// --- connections

int disconnect_helper(int apos, int bpos) {
    const int color = board[apos];
    ZAV_ASSERT(color == board[bpos] && IS_STONE(color), "color == board[bpos] && IS_STONE(color)", apos);
    int move = NO_MOVE;
    if (!disconnect(apos, bpos, &move)) return 0;
    // Cuts are recorded on the real board only, not when the question comes up in the middle of
    // reading.
    if (stackp == 0) add_cut(apos, bpos, move);
    return 1;
}

// Whether all liberties of `inner`, a string that besieges str, are enclosed by the two. A capture of str that reading
// finds would not last then.
static bool lies_inside(int inner, int str) {
    // There is room for two liberties and the walk below covers all that were counted, so inner
    // may not have more than two.
    int libs[2];
    const int count = findlib(inner, 2, libs);
    return std::all_of(libs, libs + count, [&](int lib) {
        // Each liberty of inner must touch str as well. Around it may lie only the edge, stones of
        // the two strings, or an empty point that is itself a liberty of inner; anything else is a
        // way out.
        return liberty_of_string(lib, str) && std::all_of(delta, delta + 4, [&](int step) {
                   const int next = lib + step;
                   if (board[next] == EMPTY) return liberty_of_string(next, inner) != 0;
                   return !ON_BOARD1(next) || same_string(next, str) || same_string(next, inner);
               });
    });
}

int distrust_tactics_helper(int str) {
    const int liberties = countlib(str);
    // Three liberties or more give 1 at once, one or none gives 0. Only with exactly two are the
    // besieging strings looked at.
    if (liberties != 2) return liberties > 2;
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks3(str, adj, 2);
    return std::any_of(adj, adj + count, [&](int other) { return countstones(other) >= 3 && lies_inside(other, str); });
}

// Leaves b alone if it already shares a dragon with a or c. Otherwise b joins the one with the
// larger effective_size, and a wins a tie: 6 against 6 joins b to a.
void amalgamate_most_valuable_helper(int a, int b, int c) {
    const int middle = current_dragon_origin(b);
    if (middle == current_dragon_origin(a) || middle == current_dragon_origin(c)) return;
    join_dragons(b, dragon[a].effective_size >= dragon[c].effective_size ? a : c);
}

// --- influence

// The stone beside pos that touches a string of the other colour
static int stone_between(int pos, int str) {
    const int other = OTHER_COLOR(board[str]);
    const int* step = std::find_if(delta, delta + 4,
                                   [&](int d) { return board[pos + d] == other && neighbor_of_string(pos + d, str); });
    // Has to come before the return, because without a match step points past the end of delta.
    ZAV_ASSERT(step != delta + 4, "epos != 0", pos);
    return pos + *step;
}

// A string that left the board during the trial moves counts as fallen, and is sorted out before
// defend_both is asked.
static int one_of_both_falls(int astr, int bstr) {
    return !IS_STONE(board[astr]) || !IS_STONE(board[bstr]) || !defend_both(astr, bstr);
}

// Plays the cut at bpos, the extension of apos and then cpos. It succeeds if the other side cannot
// keep both the cutting stone and the stone found beside cpos. A move that cannot be played gives
// 0.
int connect_and_cut_helper(int apos, int bpos, int cpos) {
    int libs[2];
    const int liberties = findlib(apos, 2, libs), color = board[apos];
    ZAV_ASSERT(liberties == 2, "liberties == 2", apos);
    const int epos = stone_between(cpos, apos);
    const Trial cut(bpos, OTHER_COLOR(color), "connect_and_cut_helper-A");
    if (!cut) return 0;
    // The liberties were read before the cut, so bpos is still among them: both {bpos, x} and {x,
    // bpos} make the extension go to x.
    const Trial extend(libs[0] == bpos ? libs[1] : libs[0], color, "connect_and_cut_helper-B");
    if (!extend) return 0;
    const Trial capture(cpos, color, "connect_and_cut_helper-C");
    return capture && one_of_both_falls(bpos, epos);
}

int connect_and_cut_helper2(int apos, int bpos, int cpos, int color) {
    ZAV_ASSERT(IS_STONE(color), "((color) == 1 || (color) == 2)", apos);
    const Trial push(apos, color, "connect_and_cut_helper2-A");
    if (!push) return 0;
    // Has to wait for the push, since stone_between takes its colour from the stone at apos.
    const int epos = stone_between(cpos, apos);
    const Trial block(bpos, OTHER_COLOR(color), "connect_and_cut_helper2-B");
    int defence = NO_MOVE;
    // Success without a named move gives 0 too, because the next step needs a point to extend to.
    if (!block || !find_defense(apos, &defence) || defence == NO_MOVE) return 0;
    const Trial extend(defence, color, "connect_and_cut_helper2-C");
    if (!extend) return 0;
    const Trial capture(cpos, color, "connect_and_cut_helper2-D");
    return capture && one_of_both_falls(bpos, epos);
}

// One liberty alone does not settle it: attack must confirm the capture, and any code other than 0
// will do.
int adjacent_to_stone_in_atari(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    return std::any_of(adj, adj + count, [](int other) { return attack(other, nullptr) != 0; });
}

// Stricter than the question above: a neighbour that is lost whatever its owner plays does not
// count.
int adjacent_to_defendable_stone_in_atari(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    return std::any_of(adj, adj + count,
                       [](int other) { return attack(other, nullptr) && find_defense(other, nullptr); });
}

// --- moves

int defend_against_atari_helper(int move, int str) {
    int libs[2], adj[STRING_LIST_ROOM];
    const int liberties = findlib(str, 2, libs), other = OTHER_COLOR(board[str]);
    ZAV_ASSERT(liberties == 2, "countlib(str) == 2", str);
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        // A neighbour in atari that can still be saved, but not by this move, makes the answer 0.
        if (worm[adj[i]].defense_codes[0] != 0 && !does_defend(move, adj[i])) return 0;
    }
    // The atari is a threat only if the other side can safely play on at least one of the two
    // liberties.
    if (!safe_move(libs[0], other) && !safe_move(libs[1], other)) return 0;
    add_reverse_followup_value(move, 2 * worm[str].effective_size);
    return 1;
}

// Returns 0 on every path and works through the value it sets. The colour of cpos plays apos, the
// other side answers at bpos; if cpos can then be captured but also saved, the saving move becomes
// worth at least 0.1.
int backfill_helper(int apos, int bpos, int cpos) {
    int defence = NO_MOVE;
    {
        const int color = board[cpos];
        const Trial first(apos, color, "backfill_helper");
        if (!first) return 0;
        const Trial answer(bpos, OTHER_COLOR(color), "backfill_helper");
        if (!answer || !attack(cpos, nullptr) || !find_defense(cpos, &defence) || defence == NO_MOVE) return 0;
    }
    if (verbose) gprintf("%o...setting min move value of %1m to 0.1\n", defence);
    set_minimum_move_value(defence, 0.1f);
    return 0;
}

// Lets the side against str play the move. If str can then be captured but also saved, the saving
// move is recorded as the replacement.
void backfill_replace(int move, int str) {
    const int color = board[str];
    int defence = NO_MOVE;
    {
        const Trial atari(move, OTHER_COLOR(color), "backfill_replace");
        if (!atari || !attack(str, nullptr) || !find_defense(str, &defence)) return;
        ZAV_ASSERT(defence != NO_MOVE, "!(acode != 0 && dcode == WIN && dpos == NO_MOVE)", str);
    }
    add_replacement_move(move, defence, color);
}

void test_attack_either_move(int move, int color, int worma, int wormb) {
    const int other = OTHER_COLOR(color);
    ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(move)", move);
    ZAV_ASSERT(board[move] == EMPTY, "board[move] == EMPTY", move);
    ZAV_ASSERT(board[worma] == other && board[wormb] == other,
               "board[worma] == OTHER_COLOR(color) && board[wormb] == OTHER_COLOR(color)", move);
    // If the two cannot both be held even now, the move gains nothing new.
    if (!defend_both(worma, wormb)) return;
    {
        const Trial played(move, color, "test_attack_either_move");
        // After the move each string must still stand and be savable alone, yet not both together.
        // One that falls by itself is no matter of either-or.
        if (!played || board[worma] != other || board[wormb] != other || !find_defense(worma, nullptr) ||
            !find_defense(wormb, nullptr) || defend_both(worma, wormb)) {
            return;
        }
    }
    add_either_move(move, REASON_ATTACK, worma, REASON_ATTACK, wormb);
}

// Black can copy White for a whole game; the centre ends that.
int break_mirror_helper(int move, int color) {
    // With 19 lines the sum is 420: corner 21 mirrors 399, while the centre, 210, mirrors itself.
    // An even board has no such point.
    const int mirrored = 21 * (board_size + 1);  // a point and its mirror image add up to this
    if (komi > 0 || color != WHITE || board_size % 2 == 0 || 2 * move != mirrored ||
        stones_on_board(WHITE | BLACK) <= 10) {
        return 0;
    }
    // Half the board is enough, since each point is compared with its image. The loop starts at
    // the first point and stops short of the centre.
    for (int pos = 21; pos < move; pos++) {
        if (!ON_BOARD1(pos)) continue;
        const int here = board[pos], there = board[mirrored - pos];
        if (here == EMPTY ? there != EMPTY : there != OTHER_COLOR(here)) return 0;
    }
    return 1;
}

// --- ko and the corner

int finish_ko_helper(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1), color = board[str];
    return std::any_of(adj, adj + count, [&](int other) {
        // Only a single stone counts, and only if taking it would be a ko for the side of str.
        return countstones(other) == 1 && is_ko(only_liberty(other), color, nullptr);
    });
}

int squeeze_ko_helper(int str) {
    int libs[2];
    const int liberties = findlib(str, 2, libs), other = OTHER_COLOR(board[str]);
    ZAV_ASSERT(liberties == 2, "liberties == 2", str);
    return is_ko(libs[0], other, nullptr) || is_ko(libs[1], other, nullptr);
}

// Four stones on the first line, bent around the corner
int bent_four_helper(int str) {
    const int FOUR = 4, SOUTH_WEST = 19, NORTH_EAST = -19;
    if (!IS_STONE(board[str]) || countstones(str) != FOUR) return 0;
    int stones[FOUR];
    findstones(str, FOUR, stones);
    // Two diagonals cover four edges: south-west leaves the board from the bottom line and the
    // left column, north-east from the top line and the right column.
    const bool on_edge = std::all_of(
        stones, stones + FOUR, [](int pos) { return !ON_BOARD1(pos + SOUTH_WEST) || !ON_BOARD1(pos + NORTH_EAST); });
    return on_edge && std::any_of(stones, stones + FOUR, [&](int pos) {
               const bool corner =
                   (!ON_BOARD1(pos - 20) || !ON_BOARD1(pos + 20)) && (!ON_BOARD1(pos - 1) || !ON_BOARD1(pos + 1));
               // The corner stone needs both its neighbours. A straight row of four that ends in
               // the corner has one and fails.
               return corner &&
                      std::count_if(delta, delta + 4, [&](int d) { return board[pos + d] == board[str]; }) == 2;
           });
}

// --- helpers that a pattern names itself

int jump_out_helper(pattern*, int, int move, int color) {
    return area(color, move) != color && white_eye[move].color != color;
}

// The point must lie in neither side's area, whereas jump_out_helper also accepts one in the
// opponent's.
int jump_out_far_helper(pattern* p, int trans, int move, int color) {
    return jump_out_helper(p, trans, move, color) && area(color, move) != OTHER_COLOR(color);
}

int high_handicap_helper(pattern*, int, int, int color) {
    return !doing_scoring && stones_on_board(OTHER_COLOR(color)) == 0;
}

int reinforce_helper(pattern*, int, int move, int color) {
    return !doing_scoring && !lively_dragon_exists(OTHER_COLOR(color)) && safe_move(move, color);
}

int thrash_around_helper(pattern*, int, int, int color) {
    const int points = board_size * board_size;
    return !doing_scoring && !disable_fuseki && color == WHITE && !lively_dragon_exists(WHITE) &&
           (stones_on_board(WHITE | BLACK) <= 2 * points / 5 || stones_on_board(WHITE) <= points / 5);
}

// a point of the pattern, seen from the move
static int beside(int move, int trans, int row, int column) {
    // Row 0, column 1 is move + 1 under symmetry 0 and move + 20 under symmetry 1.
    return move + transformation[grid_at(row, column)][trans];
}

// The stone east of the move has two liberties; a stone thrown in between takes one from its whole string.
static int throw_in_works(int move, int color, int target, int upper, int lower) {
    // The points above and below the target may hold no stone, so that is tested before attack is
    // asked.
    const auto can_be_captured = [](int pos) { return IS_STONE(board[pos]) && attack(pos, nullptr); };
    int libs[2] = {};
    findlib(target, 2, libs);
    // Must be found before the throw-in, while move itself is still a liberty of the target.
    const int other_liberty = libs[0] == move ? libs[1] : libs[0];
    const Trial throw_in(move, color, "throw_in_atari_helper-A");
    if (!throw_in || can_be_captured(upper) || can_be_captured(lower)) return 0;
    if (other_liberty == NO_MOVE) return 1;
    const Trial answer(other_liberty, OTHER_COLOR(color), "throw_in_atari_helper-B");
    // If the other liberty cannot be filled, the throw-in works; if it can, the target must still
    // fall afterwards.
    return !answer || can_be_captured(target);
}

int throw_in_atari_helper(pattern*, int trans, int move, int color) {
    const int target = beside(move, trans, 0, 1);
    ZAV_ASSERT(IS_STONE(board[target]), "IS_STONE(board[str])", target);
    const int works = throw_in_works(move, color, target, beside(move, trans, -1, 1), beside(move, trans, 1, 1));
    // Added whether the throw-in works or not: an effective size of 3 gives 6.
    add_followup_value(move, 2 * worm[target].effective_size);
    return works;
}

// Always 0, so that its pattern finds no connection. It only counts in how many places a stone that could be captured
// would cut if it were saved.
int cutstone2_helper(pattern*, int trans, int move, int) {
    const int stone = beside(move, trans, -1, -1), north = beside(move, trans, -1, 0),
              west = beside(move, trans, 0, -1);
    // The records of worms describe the real board, so nothing is counted during reading.
    if (stackp > 0 || worm[stone].defense_codes[0] == 0) return 0;
    {
        const auto is_open = [](int pos) { return board[pos] == EMPTY || attack(pos, nullptr); };
        const int color = board[stone];
        const Trial saved(worm[stone].defense_points[0], color, "cutstone2_helper");
        // With the stone saved, the cut counts if north or west is empty or can be captured, or if
        // its side can safely play the move itself.
        if (!saved || !(is_open(north) || is_open(west) || safe_move(move, color))) return 0;
    }
    const int origin = worm[stone].origin;
    // Counted at the origin and spread from there, after the trial is undone. Each match adds one.
    worm[origin].cutstone2++;
    propagate_worm(origin);
    return 0;
}

int free_handicap_remaining_stones() {
    // Zero is a valid answer; a negative count fails the assertion.
    ZAV_ASSERT(remaining_handicap_stones >= 0, "remaining_handicap_stones >= 0", NO_MOVE);
    return remaining_handicap_stones;
}

int free_handicap_total_stones() {
    ZAV_ASSERT(total_handicap_stones >= 0, "total_handicap_stones >= 0", NO_MOVE);
    return total_handicap_stones;
}

}  // namespace zavgo
