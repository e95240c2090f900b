/*
 * Settles a string's fate by playing a candidate, asking the attacker for the best answer and
 * taking the move back. The liberty count picks one of four routines, and each asks
 * find_easy_defense for a quick answer before it lists anything. Candidates then gather in the
 * moves list of a Defense object and are tried batch by batch; a later, costlier batch is listed
 * only if the earlier ones did not settle the matter. The board is shared by all these steps, so
 * every move played must be undone before the next is considered. Limits on stackp make the deeper
 * parts of the reading narrower.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/reading/StringSearch.h"

// Can the owner of a string, moving first, save it? Moves are collected in stages, the cheap ones first, and each is
// answered by attack_search.

namespace zavgo {

// The mover is the string's own colour, taken from board[str], so the string has to stand on the
// board when the object is made.
class Defense : public StringSearch {
public:
    Defense(int str, int* move) : StringSearch(str, board[str], move) {}

private:
    // Plays one candidate and turns the attacker's best answer into the defender's result. An
    // attack of 0 becomes WIN, an attack of WIN becomes 0, and codes in between are mirrored.
    void TryMove(int pos) override {
        int conditional;
        // Taking a ko conditionally is considered only while stackp is at most ko_depth and
        // nothing above 0 has been found. If the move cannot be played, nothing was put on the
        // board, so this path must not call popgo.
        if (!komaster_trymove(pos, m_mover, moves.reason[moves.tried], m_str, &conditional,
                              stackp <= ko_depth && Result() == 0)) {
            return;
        }
        // The attacker's move is of no interest here, hence the null pointer; the code alone
        // decides.
        const int attack = attack_search(m_str, nullptr);
        popgo();
        // A conditional ko move that survives counts as KO_B even if the attack fails outright,
        // because it rests on the ko. If the attack still gets WIN, the move earns 0 either way.
        Keep(conditional && attack != WIN ? KO_B : WIN - attack, pos);
    }
};

// Looks at the neighbouring strings that have exactly two liberties and adds the moves against
// each of them in turn.
static void break_chain2_efficiently(int str, candidate_moves* moves) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) break_chain2_efficient_candidates(str, adj[i], moves);
}

// Moves against strings with two liberties come after all others.
static void break_chain2_late(int str, candidate_moves* moves, int safe_only, int aggressive) {
    // Remembers where the new entries begin, so that only they get the low score of -2. With 5
    // moves listed before and 8 after, entries 5 to 7 are changed; if nothing was added, the range
    // is empty.
    const int before = moves->listed;
    break_chain2_candidates(str, moves, safe_only, aggressive);
    std::fill(moves->score + before, moves->score + moves->listed, -2);
}

// Unlike the two-liberty case, the neighbours with three liberties are handed over together in one
// call.
static void break_chain3(int str, candidate_moves* moves, int aggressive) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 3);
    break_chain3_candidates(adj, count, moves, aggressive, "break_chain3");
}

static void rescue_at_liberties(int str, int n, const int libs[], candidate_moves* moves) {
    // Beyond the normal reading depth this adds nothing, so callers need no check of their own.
    if (stackp > depth) return;
    for (int i = 0; i < n; i++) special_rescue_candidates(str, libs[i], moves);
    bamboo_rescue_candidates(str, n, libs, moves);
}

// The moves that every defence tries first
static void add_first_moves(int str, int n, const int libs[], candidate_moves* moves) {
    // The two-liberty defence passes n = 0 and a null list, because it has already listed its
    // liberties with a filter; this loop then does nothing.
    for (int i = 0; i < n; i++) add_candidate_move(moves, libs[i], 0, "liberty");
    break_chain_moves(str, moves);
    break_chain2_efficiently(str, moves);
}

// --- one liberty

static int defend_one_liberty(int str, int* move) {
    const int color = board[str], other = OTHER_COLOR(color);
    const int lib = only_liberty(str);
    int libs[6];
    Defense search(str, move);
    // The single liberty is passed as a list of one. A defence found here ends the search before
    // any candidate is listed.
    if (find_easy_defense(str, 1, &lib, move)) return WIN;
    add_candidate_move(&search.moves, lib, 0, "liberty");
    break_chain_moves(str, &search.moves);
    set_up_snapback_moves(str, lib, &search.moves);
    if (search.Try(false)) return search.Result();

    // A ko is easier to fight with another stone next to it.
    if (stackp > backfill_depth || countstones(str) > 1 || !is_ko(lib, other, nullptr)) return search.Result();
    // Collects the liberties that a friendly stone on the ko point would have. Six means too much
    // room, and the loop below is then skipped; with five or fewer each is a possible place for
    // the supporting stone.
    const int room = approxlib(lib, color, 6, libs);
    for (int i = 0; i < room && room <= 5 && search.Result() != WIN; i++) {
        // A point where the opponent would put himself in atari is passed over, unless it is the
        // only one there is.
        if ((room > 1 && is_self_atari(libs[i], other)) || !trymove(libs[i], color, "defend1-C", str)) continue;
        const int attack = attack_search(str, nullptr);
        popgo();
        // These moves are played without the conditional ko option, so the attacker's code is
        // simply mirrored and KO_B needs no special case.
        search.Keep(WIN - attack, libs[i]);
    }
    return search.Result();
}

// --- two liberties

// A liberty that the opponent cannot enter links the string to the friendly stones beyond it. These may need help
// instead.
static void special_rescue2(int str, const int libs[2], candidate_moves* moves) {
    // Searches the neighbours of each liberty that would be suicide for the opponent. A friendly
    // stone there that belongs to another string gets the usual help: its liberties, captures
    // around it and edge moves.
    const int color = board[str];
    int friend_libs[4];
    for (int i = 0; i < 2; i++) {
        if (!is_suicide(libs[i], OTHER_COLOR(color))) continue;
        for (int k = 0; k < 4; k++) {
            const int next = libs[i] + delta[k];
            if (board[next] != color || same_string(next, str)) continue;
            // findlib may report more liberties than it was asked to store, so the count is cut to
            // the size of friend_libs.
            const int count = std::min(findlib(next, 4, friend_libs), 4);
            for (int j = 0; j < count; j++) add_unless_self_atari(moves, friend_libs[j], color, 0, "special_rescue2");
            break_chain_moves(next, moves);
            break_chain2_efficiently(next, moves);
            edge_clamp_candidates(next, moves);
        }
    }
}

// Points that the opponent has to take before filling the liberty
static void backfill(int lib, int color, candidate_moves* moves) {
    const int other = OTHER_COLOR(color);
    int libs[6];
    // Here the opponent cannot fill the liberty without landing in atari. The points that would
    // give the defender liberties from there are listed, if they touch a friendly stone.
    if (is_self_atari(lib, other)) {
        const int count = approxlib(lib, color, 6, libs);
        for (int i = 0; i < count; i++) {
            if (has_neighbor(libs[i], color)) add_unless_self_atari(moves, libs[i], color, 0, "backfill-A");
        }
    }
    // Next come the points that would give an opponent's stone on lib its liberties. Asking for
    // three is enough to tell two from more: with two both are listed, with three none.
    const int count = approxlib(lib, other, 3, libs);
    for (int i = 0; i < count && count <= 2; i++) add_unless_self_atari(moves, libs[i], color, 0, "backfill-B");
}

// Two liberties side by side: an opponent string of two liberties beside them is attacked from outside.
static void special_rescue4(const int libs[2], int color, candidate_moves* moves) {
    // Neighbouring points differ by 1 along a row and by 20 between rows. For liberties 105 and
    // 106 the distance is 1, so aside is 20 and the points looked at are 125 and 85, then 126 and
    // 86.
    const int distance = std::abs(libs[0] - libs[1]);
    if (distance != 1 && distance != 20) return;
    const int aside = distance == 20 ? -1 : 20;
    for (int i = 0; i < 2; i++) {
        for (int stone : {libs[i] + aside, libs[i] - aside}) {
            if (board[stone] != OTHER_COLOR(color)) continue;
            int outer[2];
            // The string must have exactly two liberties. Those it shares with the defended string
            // are left out, as they were dealt with earlier; what remains is the attack from
            // outside.
            if (findlib(stone, 2, outer) == 2) {
                for (int pos : outer) {
                    if (pos != libs[0] && pos != libs[1])
                        add_unless_self_atari(moves, pos, color, 0, "special_rescue4");
                }
            }
            // One opponent stone per liberty is enough, even if its string did not have two
            // liberties.
            break;
        }
    }
}

static int defend_two_liberties(int str, int* move) {
    const int color = board[str];
    int libs[2];
    Defense search(str, move);
    candidate_moves* moves = &search.moves;
    findlib(str, 2, libs);
    if (find_easy_defense(str, 2, libs, move)) return WIN;

    for (int lib : libs) {
        // A larger string does not extend into self-atari; a single stone may, since little is
        // lost by it.
        if (countstones(str) == 1 || !is_self_atari(lib, color)) add_candidate_move(moves, lib, 0, "liberty");
    }
    add_first_moves(str, 0, nullptr, moves);
    propose_edge_candidates(str, libs, 2, moves, color);
    edge_clamp_candidates(str, moves);
    rescue_at_liberties(str, 2, libs, moves);
    if (stackp <= backfill_depth) special_rescue2(str, libs, moves);
    if (search.Try(false)) return search.Result();

    for (int lib : libs) backfill(lib, color, moves);
    special_rescue4(libs, color, moves);
    if (search.Try(false)) return search.Result();

    // Has to be read before the next calls add to the list. If nothing at all has been listed so
    // far, the chain-breaking below is allowed deeper and tries strings of four liberties too.
    const int aggressive = moves->listed == 0;
    if (stackp <= superstring_depth) {
        superstring_break_chain_candidates(str, moves);
        superstring_candidates(str, moves, 3, 0);
        squeeze_candidates(str, moves);
    }
    break_chain2_late(str, moves, stackp > backfill_depth, aggressive);
    if (stackp <= backfill_depth) special_rescue5_candidates(str, libs, moves);
    if (stackp <= break_chain_depth || (aggressive && stackp <= backfill_depth)) break_chain3(str, moves, aggressive);
    if (aggressive && stackp <= backfill_depth) break_chain4_candidates(str, moves, aggressive);
    // This was the last batch, so the return value does not matter; Result() holds the best code
    // found, which may be a ko.
    search.Try(false);
    return search.Result();
}

// --- three and four liberties

// Turns around an opponent's stone that has no more liberties than the new stone.
static void hane_rescue(int str, const int libs[3], candidate_moves* moves) {
    // The new stone goes diagonally from a stone of the string and directly beside the opponent's
    // stone next to it.
    const int color = board[str];
    for (int i = 0; i < 3; i++) {
        for (int k = 0; k < 4; k++) {
            const int stone = libs[i] + delta[k];
            if (board[stone] != color || !same_string(stone, str)) continue;
            for (int aside : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
                const int hane = libs[i] + aside;
                if (board[hane] != EMPTY || board[stone + aside] != OTHER_COLOR(color)) continue;
                const int libs_there = countlib(stone + aside);
                // Counting can stop at libs_there, since only reaching it matters. Against an
                // opponent with 3 liberties the hane needs at least 3; an opponent with 4 is not
                // considered.
                if (libs_there <= 3 && accuratelib(hane, color, libs_there, nullptr) >= libs_there) {
                    add_candidate_move(moves, hane, 0, "hane_rescue");
                }
            }
        }
    }
}

// Along the edge towards a friend behind an opponent's stone on the second line
static void edge_rescue(int str, const int libs[3], candidate_moves* moves) {
    // With a liberty at 25 on the first line and the string at 45, an opponent at 46 and a friend
    // at 47 make 26 the candidate, provided 26 and 27 are empty.
    const int color = board[str], other = OTHER_COLOR(color);
    for (int i = 0; i < 3; i++) {
        for (int k = 0; k < 4; k++) {
            const int lib = libs[i], stone = lib - delta[k];
            if (board[lib + delta[k]] != GRAY || board[stone] != color || !same_string(stone, str)) continue;
            for (int aside : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
                // The nearer point is tested before the one two steps away, which keeps the
                // farther index within the board's border.
                if (board[stone + aside] == other && board[stone + 2 * aside] == color && board[lib + aside] == EMPTY &&
                    board[lib + 2 * aside] == EMPTY && approxlib(lib, other, 4, nullptr) <= 3) {
                    add_candidate_move(moves, lib + aside, 0, "special_rescue3");
                }
            }
        }
    }
}

// Around an opponent's stone on the second line, from above it or from behind
static void second_line_rescue(int str, int n, const int libs[], candidate_moves* moves) {
    // Here up points away from the edge. With a liberty at 25 and the string at 45, the opponent
    // is at 46 and the point above it is 66.
    const int color = board[str], other = OTHER_COLOR(color);
    for (int i = 0; i < n; i++) {
        for (int k = 0; k < 4; k++) {
            const int lib = libs[i], up = delta[k], stone = lib + up;
            if (board[lib - up] != GRAY || board[stone] != color || !same_string(stone, str)) continue;
            for (int aside : {delta[(k + 1) % 4], -delta[(k + 1) % 4]}) {
                const int opponent = stone + aside, above = opponent + up;
                if (board[opponent] != other || board[lib + aside] != EMPTY || board[above] != EMPTY) continue;
                // A friend stands at 67 in that example and 27 and 47 are empty, so both 66 and 47
                // are listed. The continue keeps the weaker case below from adding 66 again.
                if (board[lib + 2 * aside] == EMPTY && board[opponent + aside] == EMPTY &&
                    board[above + aside] == color) {
                    add_candidate_move(moves, above, 0, "special_rescue6-A");
                    add_candidate_move(moves, opponent + aside, 0, "special_rescue6-B");
                    continue;
                }
                const int over = stone + up;
                // Without that friend, turning above the opponent is worth trying if his stone is
                // short of liberties and the point above the string is empty or held by an
                // opponent with fewer than five.
                if (countlib(opponent) <= 3 && (board[over] == EMPTY || (board[over] == other && countlib(over) < 5))) {
                    add_unless_self_atari(moves, above, color, 0, "special_rescue6-C");
                }
            }
        }
    }
}

static int defend_three_liberties(int str, int* move) {
    const int color = board[str];
    int libs[3];
    Defense search(str, move);
    candidate_moves* moves = &search.moves;
    findlib(str, 3, libs);
    if (find_easy_defense(str, 3, libs, move)) return WIN;

    add_first_moves(str, 3, libs, moves);
    propose_edge_candidates(str, libs, 3, moves, color);
    edge_clamp_candidates(str, moves);
    if (stackp <= backfill2_depth) hane_rescue(str, libs, moves);
    if (search.Try(true)) return search.Result();

    // Superstring moves are costly, so they need level 8 or more and a shallow position. The flag
    // serves both of the remaining batches.
    const bool superstrings = get_level() >= 8 && stackp <= backfill2_depth;
    if (stackp <= backfill_depth) edge_rescue(str, libs, moves);
    rescue_at_liberties(str, 3, libs, moves);
    if (superstrings) superstring_break_chain_candidates(str, moves);
    if (stackp <= break_chain_depth) break_chain2_late(str, moves, stackp > backfill_depth, 0);
    if (stackp <= backfill_depth) {
        special_rescue5_candidates(str, libs, moves);
        second_line_rescue(str, 3, libs, moves);
    }
    if (search.Try(true)) return search.Result();

    if (superstrings) {
        superstring_candidates(str, moves, 3, 0);
        squeeze_candidates(str, moves);
    }
    if (stackp <= break_chain_depth) break_chain3(str, moves, 0);
    search.Try(true);
    return search.Result();
}

static int defend_four_liberties(int str, int* move) {
    int libs[4];
    Defense search(str, move);
    candidate_moves* moves = &search.moves;
    findlib(str, 4, libs);
    if (find_easy_defense(str, 4, libs, move)) return WIN;

    add_first_moves(str, 4, libs, moves);
    // Close to the root the chain-breaking moves already belong to the first batch; deeper down
    // only liberties and the quick captures are tried before the rescues.
    if (stackp <= backfill_depth) {
        break_chain2_late(str, moves, 0, 0);
        break_chain3(str, moves, 0);
        break_chain4_candidates(str, moves, 0);
        if (stackp <= superstring_depth) superstring_candidates(str, moves, 4, 0);
        squeeze_candidates(str, moves);
    }
    if (search.Try(true)) return search.Result();

    rescue_at_liberties(str, 4, libs, moves);
    search.Try(true);
    return search.Result();
}

// --- all together

int defense_search(int str, int* move) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    str = find_origin(str);
    const int liberties = countlib(str);
    // Such strings count as saved without any reading. With three liberties and stackp at depth +
    // 1, the answer is WIN and NO_MOVE; strings with one or two liberties are always read further.
    if (liberties > 4 || (liberties == 4 && stackp > fourlib_depth) || (liberties == 3 && stackp > depth)) {
        if (move) *move = NO_MOVE;
        return WIN;
    }

    // For three or four liberties *move is also an input, so a caller that passes a pointer must
    // have set it beforehand.
    const int hint = liberties > 2 && move ? *move : NO_MOVE;
    return read_or_recall(ROUTINE_FIND_DEFENSE, str, hint, move, [&](int* found) {
        switch (liberties) {
            case 1: return defend_one_liberty(str, found);
            case 2: return defend_two_liberties(str, found);
            case 3: return defend_three_liberties(str, found);
            case 4: return defend_four_liberties(str, found);
            default: return 0;  // drawn without liberties
        }
    });
}

}  // namespace zavgo
