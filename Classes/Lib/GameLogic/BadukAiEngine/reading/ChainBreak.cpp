/*
 * Neighbouring strings are picked by their number of liberties, and points around them go into the
 * shared candidate_moves list. Estimates from approxlib, not trial moves, decide whether a point
 * could hold a neighbour. Neighbours with three and with four liberties share ChainBreaker, which
 * gathers points from all of them before it proposes any. Several routines also help friendly
 * strings beside a neighbour, since capturing those would give it new liberties. Some proposals
 * depend on stackp, the number of trial moves on the board, and get fewer as it grows.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// A string short of liberties may live by attacking the strings around it. These moves do that; none is played here.

namespace zavgo {

// Proposes to capture the strings in atari around the given one.
static void add_liberties_in_atari(int str, int color, candidate_moves* moves, const char* reason) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) add_unless_self_atari(moves, only_liberty(adj[i]), color, 0, reason);
}

// Against a neighbour with two liberties, proposes only a liberty after which it could not escape at the other.
void break_chain2_efficient_candidates(int str, int adj, candidate_moves* moves) {
    ZAV_ASSERT(countlib(adj) == 2, "countlib(adj) == 2", str);
    const int color = board[str], other = OTHER_COLOR(color);
    int libs[2], in_atari[STRING_LIST_ROOM];
    const int atari_count = chainlinks2(adj, in_atari, 1);
    // Capturing any one of these friendly strings would free adj, so with two or more of them
    // nothing is proposed.
    if (atari_count > 1) return;
    // A single friendly string in atari is helped first, by capturing around it or by extending
    // it. This needs str to have more than two liberties; with fewer, the code goes on to press
    // adj directly.
    if (atari_count == 1 && countlib(str) > 2) {
        break_chain_moves(in_atari[0], moves);
        add_unless_self_atari(moves, only_liberty(in_atari[0]), color, 0, "break_chain2_efficient-A");
        return;
    }
    findlib(adj, 2, libs);
    for (int i = 0; i < 2; i++) {
        // The point tested and the point proposed are opposite ones: if the way out at libs[0]
        // reaches at most two liberties, libs[1] is proposed, and the other way round. Both may
        // qualify.
        if (approxlib(libs[i], other, 3, nullptr) <= 2) {
            add_unless_self_atari(moves, libs[1 - i], color, 0, "break_chain2_efficient-B");
        }
    }

    // If the neighbour could only turn along the edge, the liberty away from the edge holds it.
    const int distance = std::abs(libs[0] - libs[1]);
    // Rows are 20 apart, so a distance of 19 or 21 means that the liberties touch diagonally. For
    // 145 and 166, corner1 is 146 and corner2 is 165, the two other points of the same square.
    if (distance != 19 && distance != 21) return;
    const int corner1 = std::max(libs[0], libs[1]) - 20, corner2 = std::min(libs[0], libs[1]) + 20;
    auto leans_on_edge = [&](int stone, int edge) {
        return board[stone] == other && same_string(stone, adj) && is_edge_vertex(edge);
    };
    // One of the two corners must hold a stone of adj while the corner opposite lies on the edge.
    if (!leans_on_edge(corner1, corner2) && !leans_on_edge(corner2, corner1)) return;
    for (int i = 0; i < 2; i++) {
        if (is_edge_vertex(libs[i])) add_unless_self_atari(moves, libs[1 - i], color, 1, "break_chain2_efficient-C");
    }
}

// Saves the strings in atari next to an opponent's string. Returns how many there are.
static int defend_secondary_chain1_candidates(int opponent, candidate_moves* moves, int need) {
    const int color = OTHER_COLOR(board[opponent]);
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(opponent, adj, 1);
    for (int i = 0; i < count; i++) {
        const int lib = only_liberty(adj[i]);
        // Contact with the opponent's string is credited on top of the liberties, because the
        // stone also takes one from it. With need at 2, one liberty plus contact is enough.
        if (approxlib(lib, color, need, nullptr) + neighbor_of_string(lib, opponent) >= need) {
            add_candidate_move(moves, lib, 0, "defend_secondary_chain1-A");
        }
        add_liberties_in_atari(adj[i], color, moves, "defend_secondary_chain1-B");
    }
    // This counts strings in atari, not moves added, so the caller learns of them even if no move
    // qualified.
    return count;
}

// Strengthens the strings with two liberties that share one with an opponent's string.
static void defend_secondary_chain2_candidates(int opponent, candidate_moves* moves) {
    const int other = board[opponent], color = OTHER_COLOR(other);
    int adj[STRING_LIST_ROOM], around[STRING_LIST_ROOM], libs[2];
    const int count = chainlinks2(opponent, adj, 2);
    for (int i = 0; i < count; i++) {
        if (!have_common_lib(opponent, adj[i], nullptr)) continue;
        findlib(adj[i], 2, libs);
        for (int lib : libs) {
            if (approxlib(lib, color, 2, nullptr) + neighbor_of_string(lib, opponent) > 1) {
                add_candidate_move(moves, lib, 0, "defend_secondary_chain2-A");
            }
        }
        add_liberties_in_atari(adj[i], color, moves, "defend_secondary_chain2-B");
        const int around_count = chainlinks2(adj[i], around, 2);
        for (int j = 0; j < around_count; j++) {
            // From here on libs holds the liberties of around[j], so those of adj[i] have to be
            // dealt with before this loop.
            findlib(around[j], 2, libs);
            for (int k = 0; k < 2; k++) {
                if (approxlib(libs[1 - k], other, 3, nullptr) <= 2) {
                    add_unless_self_atari(moves, libs[k], color, 0, "defend_secondary_chain2-C");
                }
            }
        }
    }
}

// All moves that may help against the neighbours with two liberties, including those that have to come first
void break_chain2_candidates(int str, candidate_moves* moves, int safe_only, int aggressive) {
    const int color = board[str], other = OTHER_COLOR(color);
    int adj[STRING_LIST_ROOM], in_atari[STRING_LIST_ROOM], libs[2], next[3];
    const int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) {
        // Deep in the search, a neighbour is passed over if a friendly string beside it is in
        // atari.
        if (stackp > backfill_depth && chainlinks2(adj[i], in_atari, 1) > 0) continue;
        findlib(adj[i], 2, libs);
        bool unsafe[2];
        for (int k = 0; k < 2; k++) {
            unsafe[k] = is_self_atari(libs[k], color);
            // A self-atari is still proposed in a ko, or, with safe_only off, where an opponent's
            // stone would get at most four liberties.
            if (!unsafe[k] || is_ko(libs[k], color, nullptr) ||
                (!safe_only && approxlib(libs[k], other, 5, nullptr) <= 4)) {
                add_candidate_move(moves, libs[k], 0, "break_chain2-A");
            }
        }
        // The last condition adds moves while it is being tested, so it must stay behind the
        // others. Friendly strings with two liberties are looked at only if it found none in
        // atari.
        if ((stackp <= break_chain_depth || (aggressive && stackp <= backfill_depth)) &&
            approxlib(libs[0], other, 4, nullptr) <= 3 && approxlib(libs[1], other, 4, nullptr) <= 3 &&
            defend_secondary_chain1_candidates(adj[i], moves, 2) == 0) {
            defend_secondary_chain2_candidates(adj[i], moves);
        }
        // The rest prepares an attack that cannot start yet, so it is reached only if both
        // liberties are self-atari now. Past backfill2_depth the neighbour must also share a
        // liberty with str.
        if (!unsafe[0] || !unsafe[1] || (stackp > backfill2_depth && !have_common_lib(str, adj[i], nullptr))) continue;
        for (int lib : libs) {
            // An opponent's stone at lib would have exactly the two liberties in next, and each of
            // them is proposed.
            if (approxlib(lib, other, 3, next) != 2) continue;
            for (int k = 0; k < 2; k++) add_unless_self_atari(moves, next[k], color, 0, "break_chain2-B");
        }
        // A preparing move leaves the opponent a turn, so neither liberty may give him more than
        // two liberties.
        if (approxlib(libs[0], other, 3, nullptr) > 2 || approxlib(libs[1], other, 3, nullptr) > 2) continue;
        for (int lib : libs) {
            // next[0] is the only liberty our stone at lib would have. If a stone there gets at
            // least three liberties, playing it first gives the one at lib support.
            if (approxlib(lib, color, 1, next) == 1 && approxlib(next[0], color, 3, nullptr) >= 3) {
                add_candidate_move(moves, next[0], 0, "break_chain2-C");
            }
        }
    }
}

// Collects the points that keep strings with three or four liberties from escaping: the one liberty where a string
// could get away, or all of them if there is none.
class ChainBreaker {
public:
    ChainBreaker(candidate_moves* moves, int aggressive) : m_moves(moves), m_aggressive(aggressive) {}

    // With liberties at 3, a point is a way out if the string would have four there. The cap given
    // to approxlib is one above the limit, so that it can tell "more" from "just as many".
    void Hold(int str, int liberties) {
        int libs[4], way_out = NO_MOVE, ways_out = 0;
        findlib(str, liberties, libs);
        for (int i = 0; i < liberties; i++) {
            if (approxlib(libs[i], board[str], liberties + 1, nullptr) <= liberties) continue;
            way_out = libs[i];
            ways_out++;
        }
        // One move cannot close two ways out, so such a string contributes nothing.
        if (ways_out > 1) return;
        // If the way out was already taken for an earlier string, a string with three liberties is
        // done. One with four goes on and adds all its liberties.
        if (ways_out == 1 && (!m_taken[way_out] || liberties == 3)) {
            Take(way_out);
            return;
        }
        for (int i = 0; i < liberties; i++) Take(libs[i]);
        // Passing liberties as need means that friendly strings in atari get a move only if it
        // reaches as many liberties as str has, contact included.
        if (ReadsDeeply(backfill2_depth)) { defend_secondary_chain1_candidates(str, m_moves, liberties); }
    }

    // Past the depth limit, our stone must have at least two liberties at the point. The score of
    // -2 places these moves behind those proposed with 0 until order_moves adds its rating.
    void Propose(int color, const char* reason) const {
        for (int i = 0; i < m_count; i++) {
            if (ReadsDeeply(break_chain_depth) || approxlib(m_points[i], color, 2, nullptr) >= 2) {
                add_candidate_move(m_moves, m_points[i], -2, reason);
            }
        }
    }

private:
    candidate_moves* m_moves;
    int m_aggressive;
    bool m_taken[BOARDSIZE] = {};
    int m_points[BOARD_POINTS], m_count = 0;

    bool ReadsDeeply(int limit) const { return stackp <= limit || (m_aggressive && stackp <= backfill_depth); }

    // Points are taken once, so m_points cannot outgrow BOARD_POINTS however many strings share a
    // liberty.
    void Take(int pos) {
        if (m_taken[pos]) return;
        m_taken[pos] = true;
        m_points[m_count++] = pos;
    }
};

void break_chain3_candidates(const int adj[], int k, candidate_moves* moves, int aggressive, const char* label) {
    // The colour is read from adj[0] below, so an empty list must end here, and the strings have
    // to be of one colour.
    if (k == 0) return;
    ChainBreaker breaker(moves, aggressive);
    for (int i = 0; i < k; i++) breaker.Hold(adj[i], 3);
    breaker.Propose(OTHER_COLOR(board[adj[0]]), label);
}

void break_chain4_candidates(int str, candidate_moves* moves, int aggressive) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(str, adj, 4);
    ChainBreaker breaker(moves, aggressive);
    for (int i = 0; i < count; i++) breaker.Hold(adj[i], 4);
    breaker.Propose(board[str], "break_chain4");
}

// Points that take a liberty from two neighbours at once
void double_atari_chain2_candidates(int str, candidate_moves* moves, int with_three) {
    const int color = board[str];
    int adj[STRING_LIST_ROOM], libs[3], met[BOARDSIZE] = {};
    int count = chainlinks2(str, adj, 2);
    for (int i = 0; i < count; i++) {
        findlib(adj[i], 2, libs);
        for (int k = 0; k < 2; k++) {
            // met counts the neighbours with two liberties that share a point. Testing for exactly
            // 2 proposes it once, even if a third neighbour shares it.
            if (++met[libs[k]] == 2) add_unless_self_atari(moves, libs[k], color, 1, "double_atari_chain2-A");
        }
    }
    if (!with_three) return;
    count = chainlinks2(str, adj, 3);
    for (int i = 0; i < count; i++) {
        findlib(adj[i], 3, libs);
        for (int lib : libs) {
            // A value of 1 marks a liberty of exactly one neighbour with two liberties. Raising it
            // to 2 prevents a second proposal, while a point shared only by neighbours with three
            // liberties stays at 0 and is left out.
            if (met[lib] != 1) continue;
            met[lib] = 2;
            add_unless_self_atari(moves, lib, color, -3, "double_atari_chain2-B");
        }
    }
}

// Attacks the strings around the superstring, except those next to the string itself.
void superstring_break_chain_candidates(int str, candidate_moves* moves) {
    int adj[STRING_LIST_ROOM], with_three[STRING_LIST_ROOM], count, three_count = 0;
    proper_superstring_chainlinks(str, &count, adj, 4);
    for (int i = 0; i < count; i++) {
        // Strings with four or more liberties match no case. Those with three are gathered first,
        // because break_chain3_candidates weighs them together.
        switch (countlib(adj[i])) {
            case 1: add_candidate_move(moves, only_liberty(adj[i]), 0, "superstring_break_chain"); break;
            case 2: break_chain2_efficient_candidates(str, adj[i], moves); break;
            case 3: with_three[three_count++] = adj[i]; break;
        }
    }
    break_chain3_candidates(with_three, three_count, moves, 0, "superstring_break_chain-3");
}

// If an opponent's string shares two liberties with this one, attacks it from outside.
void special_rescue5_candidates(int str, const int libs[], candidate_moves* moves) {
    const int color = board[str], liberties = countlib(str);
    ZAV_ASSERT(liberties == 2 || liberties == 3, "liberties == 2 || liberties == 3", str);
    int near_libs[4], adj[STRING_LIST_ROOM];
    for (int i = 0; i < liberties; i++) {
        for (int k = 0; k < 4; k++) {
            const int near = libs[i] + delta[k];
            if (board[near] != OTHER_COLOR(color)) continue;
            const int near_count = countlib(near);
            // liberties is at most 3, so a string that passes has at most four, which is the room
            // in near_libs. The test therefore has to come before findlib.
            if (near_count > liberties + 1 || count_common_libs(near, str) < 2) continue;
            findlib(near, near_count, near_libs);
            for (int j = 0; j < near_count; j++) {
                // A liberty shared with str is left out, since filling it would cost str a liberty
                // too.
                if (!liberty_of_string(near_libs[j], str)) {
                    add_unless_self_atari(moves, near_libs[j], color, 0, "special_rescue5-A");
                }
            }
            // Friendly strings in atari beside near are helped only if near has no more liberties
            // than str.
            if (near_count > liberties) continue;
            const int count = chainlinks2(near, adj, 1);
            for (int j = 0; j < count; j++) {
                break_chain_moves(adj[j], moves);
                add_unless_self_atari(moves, only_liberty(adj[j]), color, 0, "special_rescue5-B");
            }
            // near belongs to the opponent, so the roles turn round: this finds points where he
            // would take a liberty from two of our strings that have two each, and self-atari is
            // judged for his colour.
            double_atari_chain2_candidates(near, moves, 0);
        }
    }
}

}  // namespace zavgo
