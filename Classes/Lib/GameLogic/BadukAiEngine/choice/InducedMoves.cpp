/*
 * Derives further reasons from those a move already has. For each reason at an empty point,
 * FromReason picks the follow-up: strings joined or cut around a captured or saved one, weak
 * neighbours pressed, own neighbours strengthened, or more strings joined near a cutting point.
 * Effects on strings are proved by reading with the move on the board, and the move is taken back
 * before a reason is added. New connections and strategical reasons go on to try_owl_upgrade,
 * which requires a board without trial moves.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/reading/Reading.h"

// A move that captures or saves a string may also join, cut or press the strings around it.

namespace zavgo {

// Handles one point for one colour and holds nothing else, so an object can be made afresh for
// each reason.
class InducedMoves {
public:
    InducedMoves(int pos, int color) : m_pos(pos), m_color(color) {}

    void FromReason(const move_reason& r) {
        if (r.type == ATTACK_MOVE && IsAtStake(r.what)) FromTactics(r.what, true);
        // A defence induces reasons only if the stone played is itself marked as safe; an attack
        // is not tested for this.
        if (r.type == DEFENSE_MOVE && IsAtStake(r.what) && zavgo::move[m_pos].safety) {
            FromTactics(r.what, false);
            PressWeakNeighbors(r.what);
        }
        if (r.type == OWL_ATTACK_MOVE) StrengthenNeighbors(r.what);
        // cutting_points holds colours as bits, so a point can be a cutting point for both sides.
        if (r.type == CONNECTION_MOVE && cutting_points[m_pos] & m_color) {
            JoinFurtherStrings(conn_worm1[r.what], conn_worm2[r.what]);
        }
    }

private:
    const int m_pos, m_color;

    // A string that cannot be defended is lost without this move, so taking it changes nothing
    // around it.
    static bool IsAtStake(int str) { return worm[str].defense_codes[0] && dragon_record(str).safety != INESSENTIAL; }

    void Connect(int w1, int w2) {
        const int a = worm[w1].origin, b = worm[w2].origin;
        if (a == b) return;
        add_connection_move(m_pos, a, b);
        // For a connection try_owl_upgrade expects the index of the pair and not a point, so the
        // pair is looked up once it has been added.
        const int connection = find_connection(a, b);
        if (connection >= 0) try_owl_upgrade(m_color, m_pos, CONNECTION_MOVE, connection);
    }

    // Whether the answer to a question is no after the move; false if the move cannot be played
    template <class Question>
    bool FailsAfterMove(Question question) const {
        if (!trymove(m_pos, m_color, "induce_secondary_move_reasons", NO_MOVE)) return false;
        // The question is a reading of the current board, so it has to be answered before popgo.
        const bool fails = !question();
        popgo();
        return fails;
    }

    // When a string is captured or saved, strings around it are joined or cut off.
    void FromTactics(int str, bool attacks) {
        int adj[STRING_LIST_ROOM];
        const int count = extended_chainlinks(str, adj, 1);
        for (int i = 0; i < count; i++) {
            for (int j = i + 1; j < count; j++) {
                const int a = adj[i], b = adj[j];
                // Pairs must share a colour. In an attack, pairs in the colour of the attacked
                // string are skipped, which leaves the mover's own; cuts therefore arise only from
                // a defence.
                if (board[a] != board[b] || (attacks && board[a] == board[str])) continue;
                if (board[a] == m_color) {
                    // Two readings show that the move matters: the opponent can separate the
                    // strings now and no longer can after it. For cuts the test is the reverse,
                    // with string_connect.
                    if (!disconnect(a, b, nullptr) || !FailsAfterMove([&] { return disconnect(a, b, nullptr) != 0; })) {
                        continue;
                    }
                    DEBUG_func(TRACE_REASONS,
                               attacks ? "Connection move at %1m induced for %1m/%1m due to attack of %1m\n"
                                       : "Connection move at %1m induced for %1m/%1m due to defense of %1m\n",
                               m_pos, a, b, str);
                    Connect(a, b);
                } else if (string_connect(a, b, nullptr) &&
                           FailsAfterMove([&] { return string_connect(a, b, nullptr) != 0; })) {
                    DEBUG_func(TRACE_REASONS, "Cut move at %1m induced for %1m/%1m due to defense of %1m\n", m_pos, a,
                               b, str);
                    add_cut_move(m_pos, a, b);
                }
            }
        }
    }

    void PressWeakNeighbors(int str) {
        int adj[STRING_LIST_ROOM], groups[STRING_LIST_ROOM], group_count = 0, large = 0;
        const int count = extended_chainlinks(str, adj, 0);
        for (int i = 0; i < count; i++) {
            const int dr = dragon[adj[i]].origin;
            // Several strings around str can belong to one dragon, which is listed once. Dead
            // dragons are left out.
            if (dragon[dr].status == DEAD || std::find(groups, groups + group_count, dr) != groups + group_count)
                continue;
            groups[group_count++] = dr;
            large += dragon[dr].size > 1;
        }
        // A small string between small groups exerts no pressure. Two stones next to dragons of
        // size 5 and 1 give large = 1 and nothing is added, while a string of four stones passes.
        if (worm[str].size <= 3 && large < 2) return;
        for (int i = 0; i < group_count; i++) {
            if (!dragon_weak(groups[i])) continue;
            add_strategical_attack_move(m_pos, groups[i]);
            DEBUG_func(TRACE_REASONS, "Strategical attack move at %1m induced for %1m due to defense of %1m\n", m_pos,
                       groups[i], str);
            try_owl_upgrade(m_color, m_pos, STRATEGICAL_ATTACK_MOVE, groups[i]);
        }
    }

    void StrengthenNeighbors(int dr) {
        any_neighbor_dragon(dr, m_color, [&](int own) {
            // A dragon with a string under attack there, or one in a race, needs more than a
            // strategical defence. The callback returns false in either case, so the walk goes on
            // to the next neighbour.
            if (worm[own].attack_codes[0] || dragon_record(own).semeais) return false;
            add_strategical_defense_move(m_pos, own);
            DEBUG_func(TRACE_REASONS, "Strategic defense at %1m induced for %1m due to owl attack on %1m\n", m_pos, own,
                       dr);
            try_owl_upgrade(m_color, m_pos, STRATEGICAL_DEFENSE_MOVE, own);
            return false;
        });
    }

    // A connection at one cutting point may also join the strings at another one near it.
    void JoinFurtherStrings(int w1, int w2) {
        for (int q = 21; q < POINT_LIMIT; q++) {
            // The move's own point passes these tests too, so strings that touch it directly are
            // also examined.
            if (board[q] != EMPTY || !(cutting_points[q] & m_color) || square_dist(m_pos, q) > 5) continue;
            for (const int step : delta) {
                const int near = q + step;
                // Strings that are already part of the given connection have nothing to gain.
                if (board[near] != m_color || same_string(near, w1) || same_string(near, w2)) continue;
                // Both readings are made separately because the string may be joined to w1, to w2
                // or to both, and a reason is added for each.
                const bool joins1 = FailsAfterMove([&] { return disconnect(near, w1, nullptr) != 0; });
                const bool joins2 = FailsAfterMove([&] { return disconnect(near, w2, nullptr) != 0; });
                if (joins1) Connect(near, w1);
                if (joins2) Connect(near, w2);
                if (!joins1 && !joins2) continue;
                DEBUG_func(TRACE_REASONS, "Connection at %1m induced for %1m/%1m due to connection at %1m/%1m\n", m_pos,
                           near, joins1 ? w1 : w2, w1, w2);
            }
        }
    }
};

// Expects the direct reasons to be in place, because it builds on them, and ends by listing them
// all if worms or traces are to be printed.
void induce_secondary_move_reasons(int color) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY) continue;
        for (const move_reason& r : reasons_of(pos)) InducedMoves(pos, color).FromReason(r);
    }
    if (printworms || verbose) list_move_reasons(stderr, NO_MOVE);
    trace("\nMove valuation:\n");
}

}  // namespace zavgo
