/*
 * Sets the safety flag of each board point: occupied points get false, and an empty one is judged
 * by the reasons recorded for it. examine_move_safety creates a MoveSafety per empty point, and
 * IsSafe walks the reasons until one settles the matter or until the stone is both strategically
 * sound and tactically stable. The two flags for this persist from one reason to the next, so an
 * early reason can supply what a later one lacks. The reasons and the dragon data must be filled
 * in before.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Whether a stone played for its reasons can stay: by tactics, and as part of a group that lives

namespace zavgo {

class MoveSafety {
public:
    MoveSafety(int pos, int color) : m_pos(pos), m_color(color), m_tactical(is_known_safe_move(pos)) {}

    bool IsSafe() {
        for (const move_reason& r : reasons_of(m_pos)) {
            if (MakesSafe(r)) return true;
            // Once m_strategic is set, this test is repeated after later reasons too. Its result
            // can change, because CatchIsEnough may still set m_tactical.
            if (m_strategic && StaysOnBoard()) return true;
        }
        return false;
    }

private:
    const int m_pos, m_color;
    bool m_tactical, m_strategic = false;

    bool StaysOnBoard() const { return m_tactical || safe_move(m_pos, m_color); }

    // Whether the reason settles the question; it may also set m_strategic
    bool MakesSafe(const move_reason& r) {
        if (is_one_of(r.type, {SEMEAI_MOVE, MY_ATARI_ATARI_MOVE, YOUR_ATARI_ATARI_MOVE, EITHER_MOVE})) return true;
        if (is_one_of(r.type, {EXPAND_TERRITORY_MOVE, EXPAND_MOYO_MOVE, INVASION_MOVE})) m_strategic = true;
        if (is_defense(r.type) &&
            (dragon[r.what].status == ALIVE || (IsConnected(r.what) && owl_does_defend(m_pos, r.what, nullptr)))) {
            m_strategic = true;
        }
        if (r.type == CONNECTION_MOVE) return JoinsSafely(conn_worm1[r.what], conn_worm2[r.what]);
        if (is_owl_defense(r.type)) return IsConnectedToGroup(r.what);
        // For a loss, what is an index into either_data, and target1 is the dragon that is
        // defended.
        if (r.type == OWL_DEFENSE_MOVE_LOSS) return IsConnectedToGroup(either_data[r.what].target1);
        if (is_attack(r.type)) return CatchIsEnough(r.what, worm[r.what].effective_size, true);
        if (is_owl_attack(r.type)) return CatchIsEnough(r.what, dragon[r.what].effective_size, false);
        if (r.type == OWL_ATTACK_MOVE_GAIN) {
            const int caught = either_data[r.what].target2;
            return CatchIsEnough(caught, worm[caught].effective_size, false);
        }
        return false;
    }

    // The result is negated: zero from play_connect_n counts as connected.
    bool IsConnected(int str) const { return !play_connect_n(m_color, 0, 1, m_pos, str, m_pos); }

    bool IsConnectedToGroup(int dr) const {
        for (int w = dragon[dr].origin; w != NO_MOVE; w = next_worm[w]) {
            if (IsConnected(w)) return true;
        }
        return false;
    }

    // One living side is enough. The crude status counts only while the owl status is UNCHECKED,
    // so a dragon with another owl status is not rescued by a crude ALIVE.
    bool JoinsSafely(int w1, int w2) const {
        const int d1 = dragon[w1].origin, d2 = dragon[w2].origin;
        if (d1 == d2) return false;
        const auto looks_alive = [](int dr) {
            const int owl_status = dragon_record(dr).owl_status;
            return owl_status == ALIVE || (owl_status == UNCHECKED && dragon[dr].crude_status == ALIVE);
        };
        return looks_alive(d1) || looks_alive(d2) || owl_connection_defends(m_pos, d1, d2);
    }

    // A capture makes the stones around it safe if the victim is large, or if they are a single group that lives.
    bool CatchIsEnough(int victim, float size, bool tactical) {
        // The fraction is cut off, so 7.9 is not enough but 8.0 is.
        if (static_cast<int>(size) > 7) return true;
        int groups = 0, own = NO_MOVE;
        if (tactical) {
            int adj[STRING_LIST_ROOM], ids[STRING_LIST_ROOM];
            const int count = chainlinks(victim, adj);
            for (int i = 0; i < count; i++) {
                // Several strings can belong to one dragon, so groups are counted by distinct
                // dragon id.
                if (std::find(ids, ids + groups, dragon[adj[i]].id) != ids + groups) continue;
                ids[groups++] = dragon[adj[i]].id;
                own = adj[i];
            }
        } else {
            any_neighbor_dragon(victim, m_color, [&](int neighbor) {
                groups++;
                own = neighbor;
                // Setting both flags makes IsSafe succeed right after this reason, even if two
                // neighboring groups make this method return false. The callback returns false so
                // that the walk goes on to the other neighbors.
                if (dragon[neighbor].status == ALIVE) m_tactical = m_strategic = true;
                return false;
            });
        }
        if (groups > 1) return false;
        // A stone of our own directly beside the move replaces the group found above. The loop
        // runs downward, so the lowest direction wins.
        for (int k = 3; k >= 0; k--) {
            if (board[m_pos + delta[k]] == m_color) own = m_pos + delta[k];
        }
        return own == NO_MOVE || dragon[own].status == ALIVE || owl_does_defend(m_pos, own, nullptr);
    }
};

void examine_move_safety(int color) {
    const QuieterTrace quieter;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        start_timer(3);
        zavgo::move[pos].safety = board[pos] == EMPTY && MoveSafety(pos, color).IsSafe();
        if (showtime) time_report(3, "    examine_move_safety: ", pos, 1.0);
    }
}

}  // namespace zavgo
