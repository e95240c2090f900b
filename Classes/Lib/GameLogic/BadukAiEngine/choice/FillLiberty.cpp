/*
 * Chooses a move for the time when only neutral points are left. LibertyFilling first maps which
 * colors reach the empty points, then takes the points between both sides in board order until one
 * yields a move. A tactically safe point is checked for wider damage, a legal but unsafe one is
 * handed to Backfilling for a preparatory move, and for an illegal one a capture or threat beside
 * it is sought. The move returned may therefore be a different point from the one examined.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// When nothing is worth playing: a neutral point that can be filled without harm, or what has to be played before it

namespace zavgo {

// pos must hold a stone; the callers test that first.
static bool is_small(int pos) { return worm[pos].inessential || dragon_record(pos).safety == INESSENTIAL; }

// --- is the filled point safe?

// The stone whose life the move may put at risk; 0 for none
static int stone_concerned(int pos, int color) {
    // The nearest relation decides: an own stone directly beside the move, then an own neighbor of
    // an adjacent opposing string, then a diagonal stone, and last a stone two steps away in a
    // straight line.
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == color) return pos + delta[k];
    }
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        // Only an opposing string for which the reading after the move gives 0 is used. The first
        // such string decides, even if chainlinks finds no own string beside it and the result is
        // NO_MOVE.
        if (board[next] != OTHER_COLOR(color) || play_attack_defend_n(color, 0, 1, pos, next)) continue;
        int adj[STRING_LIST_ROOM];
        return chainlinks(next, adj) ? adj[0] : NO_MOVE;
    }
    for (int k = 4; k < 8; k++) {
        if (board[pos + delta[k]] == color) return pos + delta[k];
    }
    for (int k = 0; k < 4; k++) {
        // Testing the point in between first keeps the step of two from leaving the board array.
        if (ON_BOARD1(pos + delta[k]) && board[pos + 2 * delta[k]] == color) return pos + 2 * delta[k];
    }
    return NO_MOVE;
}

// Must be called with no trial moves on the board. The move has to keep the concerned stone alive
// and cause no blunder at all. defense_point can be set only by the last test, so it is NO_MOVE
// when one of the earlier ones fails.
static bool confirm_fill_safety(int pos, int color, int* defense_point) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    *defense_point = NO_MOVE;
    const int own = stone_concerned(pos, color);
    if (own == NO_MOVE) return false;
    {
        const QuieterTrace quieter;
        if (!owl_does_defend(pos, own, nullptr)) return false;
    }
    return blunder_size(pos, color, defense_point, nullptr) == 0.0f;
}

// --- moves that have to come first

class Backfilling {
public:
    // forbidden belongs to the caller and must outlive this object. Points marked there are not
    // proposed, and nested searches share the same array.
    Backfilling(int pos, int color, signed char forbidden[]) : m_pos(pos), m_color(color), m_forbidden(forbidden) {}

    // A move that makes the point safe to play, 0 for none
    int Find() {
        DEBUG_func(TRACE_FILL_LIBERTY, "find_backfilling_move for %C %1m\n", m_color, m_pos);
        if (!LookAfterMove()) return NO_MOVE;
        int found = NO_MOVE;
        // The order is the priority: neighbors in atari, then the filled stone's own liberties,
        // then neighbors with 2, 3, 4 and finally any number of liberties, then the wider
        // surroundings. The range from 0 also takes in neighbors with more than 4. The first step
        // that returns true ends the search.
        if (CaptureNeighbor(1, 1, &found) || TryLiberties(m_libs, m_lib_count, &found) ||
            CaptureNeighbor(2, 2, &found) || CaptureNeighbor(3, 3, &found) || CaptureNeighbor(4, 4, &found) ||
            CaptureNeighbor(0, ALL_LIBERTIES, &found) || TryLiberties(m_far_libs, m_far_lib_count, &found) ||
            CaptureFarNeighbor(&found)) {
            return found;
        }
        // A capture seen on the way that was not played on a liberty of its string, kept as a last
        // resort.
        return m_saved;
    }

private:
    const int m_pos, m_color;
    signed char* const m_forbidden;
    int m_attack = NO_MOVE;  // how the filled stone would be captured
    int m_libs[ALL_LIBERTIES], m_lib_count = 0;
    int m_adj[STRING_LIST_ROOM], m_adj_count = 0;
    int m_far_libs[STRING_LIBERTY_SLOTS], m_far_lib_count = 0;
    int m_far_adj[STRING_LIST_ROOM], m_far_adj_count = 0;
    int m_saved = NO_MOVE;

    // Collects everything while the stone is on the board and then takes it back. False if the
    // move is impossible or the stone cannot be captured. The lists describe the position after
    // the move, so their users check the points again on the present board.
    bool LookAfterMove() {
        if (!trymove(m_pos, m_color, "find_backfilling_move", m_pos)) return false;
        const int code = attack(m_pos, &m_attack);
        if (code && m_attack != NO_MOVE) {
            m_lib_count = findlib(m_pos, ALL_LIBERTIES, m_libs);
            m_adj_count = chainlinks(m_pos, m_adj);
            find_superstring_liberties(m_pos, &m_far_lib_count, m_far_libs, 0);
            superstring_chainlinks(m_pos, &m_far_adj_count, m_far_adj, 4);
        }
        popgo();
        return code && m_attack != NO_MOVE;
    }

    // Where an adjacent string can be captured; 0 if it cannot, or if that point is forbidden
    int CaptureOf(int str) const {
        int capture = NO_MOVE;
        if (!IS_STONE(board[str]) || attack(str, &capture) != WIN || capture == NO_MOVE || m_forbidden[capture]) {
            return NO_MOVE;
        }
        return capture;
    }

    // m_saved is a side effect: it keeps the latest capture found, even if that lies away from the
    // string's liberties and is not accepted here. Find and TryLiberties fall back on it.
    bool CaptureNeighbor(int fewest, int most, int* found) {
        for (int i = 0; i < m_adj_count; i++) {
            const int liberties = IS_STONE(board[m_adj[i]]) ? countlib(m_adj[i]) : 0;
            if (liberties < fewest || liberties > most) continue;
            const int capture = CaptureOf(m_adj[i]);
            if (capture == NO_MOVE) continue;
            m_saved = capture;
            if (!liberty_of_string(capture, m_adj[i])) continue;
            *found = capture;
            return true;
        }
        return false;
    }

    // Unlike CaptureNeighbor this leaves m_saved alone, so a distant capture off the string's
    // liberties is simply passed over.
    bool CaptureFarNeighbor(int* found) const {
        for (int i = 0; i < m_far_adj_count; i++) {
            const int capture = CaptureOf(m_far_adj[i]);
            if (capture == NO_MOVE || !liberty_of_string(capture, m_far_adj[i])) continue;
            *found = capture;
            return true;
        }
        return false;
    }

    // The first liberty that can be played safely decides.
    bool TryLiberties(const int libs[], int count, int* found) {
        for (int i = 0; i < count; i++) {
            // A liberty of the filled stone can be occupied now, for instance where filling the
            // point captured a stone.
            if (board[libs[i]] != EMPTY || m_forbidden[libs[i]] || safe_move(libs[i], m_color) != WIN) continue;
            *found = PrepareWith(libs[i]);
            // True is returned even if both are NO_MOVE; Find then gives up without trying its
            // later steps.
            if (*found == NO_MOVE) *found = m_saved;
            return true;
        }
        return false;
    }

    // Tests whether a stone on lib makes the filling safe after the opponent has answered at the
    // capturing point. If lib is that very point, there is no answer to play.
    int PrepareWith(int lib) const {
        if (!trymove(lib, m_color, "find_backfilling_move", m_pos)) return NO_MOVE;
        const bool answered =
            board[m_attack] == EMPTY && trymove(m_attack, OTHER_COLOR(m_color), "find_backfilling_move", m_pos);
        int found = lib;
        if (board[m_pos] != EMPTY) {
            found = NO_MOVE;
        } else if (safe_move(m_pos, m_color) != WIN) {
            // Still not safe, so a further preparatory move is sought with both trial stones on
            // the board. Its result replaces lib.
            found = Backfilling(m_pos, m_color, m_forbidden).Find();
        }
        // The answer is taken back only if it was really played; one pop too many would remove a
        // move of the caller.
        if (answered) popgo();
        popgo();
        // A point found deeper in the line may have become empty through a capture there, so it
        // must also be empty now.
        return found != NO_MOVE && board[found] == EMPTY ? found : NO_MOVE;
    }
};

// --- neutral points

class LibertyFilling {
public:
    explicit LibertyFilling(int color) : m_color(color), m_other(OTHER_COLOR(color)) {}

    int Find() {
        MapReach();
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // The map is a cheap first filter; LiesBetweenGroups may need reading and is asked
            // only about points that both colors reach.
            if (board[pos] != EMPTY || m_reach[pos] != (WHITE | BLACK) || !LiesBetweenGroups(pos)) continue;
            DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Considering move at %1m.\n", pos);
            // A result short of WIN but above 0 does not count as tactically safe here, so such a
            // point goes to PrepareFilling.
            const int found = safe_move(pos, m_color) == WIN ? FillSafely(pos)
                              : is_legal(pos, m_color)       ? PrepareFilling(pos)
                                                             : MakeLegal(pos);
            if (found != NO_MOVE) return found;
        }
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: No move found.\n");
        return NO_MOVE;
    }

private:
    const int m_color, m_other;
    // Starts at 0 and only gains bits; WHITE | BLACK means that both sides reach the point.
    signed char m_reach[BOARDSIZE] = {};  // colour bits

    void Mark(int pos, int color) {
        if (ON_BOARD1(pos) && board[pos] == EMPTY) m_reach[pos] = static_cast<signed char>(m_reach[pos] | color);
    }

    void MapReach() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!IS_STONE(board[pos]) || is_small(pos)) continue;
            const int color = board[pos];
            for (int k = 0; k < 8; k++) {
                // A dragon that is not ALIVE opens its direct neighbors to the opponent, and a
                // DEAD one gives nothing to its own side. So a CRITICAL stone marks an empty point
                // directly beside it for both colors.
                if (k < 4 && dragon[pos].status != ALIVE) Mark(pos + delta[k], OTHER_COLOR(color));
                if (dragon[pos].status == DEAD) continue;
                Mark(pos + delta[k], color);
                // The reach of two steps holds only in a straight line and over an empty point.
                if (k < 4 && board[pos + delta[k]] == EMPTY) Mark(pos + 2 * delta[k], color);
            }
        }
    }

    bool LiesBetweenGroups(int pos) const {
        int sides = 0;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (IS_STONE(board[next]) && !is_small(next)) {
                // A stone of a dragon that is neither ALIVE nor UNKNOWN counts for the opponent. A
                // living white stone and a dead white stone beside the point thus give WHITE |
                // BLACK, and the point qualifies.
                const bool lives = dragon[next].status == ALIVE || dragon[next].status == UNKNOWN;
                sides |= lives ? board[next] : OTHER_COLOR(board[next]);
            } else if (board[next] == EMPTY) {
                sides |= SidesAt(next);
            }
        }
        return sides == (WHITE | BLACK);
    }

    static int SidesAt(int pos) {
        int sides = 0;
        for (const int color : {BLACK, WHITE}) {
            const bool touches = std::any_of(delta, delta + 4, [&](int step) {
                return board[pos + step] == color && dragon[pos + step].status != DEAD;
            });
            // An empty neighbor belongs to a color that touches it with a stone not DEAD, provided
            // the other side cannot play there with a full WIN. Both colors can hold it at once.
            if (touches && safe_move(pos, OTHER_COLOR(color)) != WIN) sides |= color;
        }
        return sides;
    }

    int FillSafely(int pos) const {
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Tactically safe.\n");
        int defense = NO_MOVE;
        if (confirm_fill_safety(pos, m_color, &defense)) {
            DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Safety confirmed.\n");
            return pos;
        }
        // The defending move replaces the filling for this turn. It is checked for legality only.
        if (defense != NO_MOVE && is_legal(defense, m_color)) {
            DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Safety not confirmed, but %1m defends.\n", defense);
            return defense;
        }
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Safety not confirmed, discarded.\n");
        trace("Warning: Blunder detected in fill_liberty().\n");
        return NO_MOVE;
    }

    int PrepareFilling(int pos) const {
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Legal but not safe, looking for backfilling move.\n");
        signed char forbidden[BOARDSIZE] = {};
        int defense = NO_MOVE;
        // Find skips forbidden points, so marking each proposal before testing it brings a new
        // point every round and lets the loop end. The loop stops at NO_MOVE because that is 0.
        while (const int first = Backfilling(pos, m_color, forbidden).Find()) {
            forbidden[first] = 1;
            DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Backfilling move at %1m.\n", first);
            if (!is_legal(first, m_color)) {
                DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Was illegal, discarded.\n");
            } else if (confirm_fill_safety(first, m_color, &defense)) {
                return first;
            } else {
                DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Safety not confirmed, discarded.\n");
            }
        }
        // No preparation worked. The point itself is still acceptable if it captures something and
        // passes the same safety check.
        if (!does_capture_something(pos, m_color)) return NO_MOVE;
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Not tactically safe, but captures stones.\n");
        if (confirm_fill_safety(pos, m_color, &defense)) return pos;
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Safety not confirmed, discarded.\n");
        return NO_MOVE;
    }

    // A move that captures one of the strings that make the point illegal
    int MakeLegal(int pos) const {
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Illegal, looking for back-capture.\n");
        // Runs over the opposing neighbors that can be captured and returns the first move the
        // given rule finds, so each pass below differs only in its rule.
        const auto first_found = [&](auto move_against) {
            for (int k = 0; k < 4; k++) {
                const int next = pos + delta[k];
                const int found = board[next] == m_other && worm[next].attack_codes[0] ? move_against(next) : NO_MOVE;
                if (found == NO_MOVE) continue;
                DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Found at %1m.\n", found);
                return found;
            }
            return NO_MOVE;
        };
        const auto legal = [&](int point) { return is_legal(point, m_color) ? point : NO_MOVE; };
        // Full captures are tried around the whole point before lesser ones, so a WIN at the last
        // neighbor comes before a ko at the first.
        int found = first_found(
            [&](int str) { return worm[str].attack_codes[0] == WIN ? legal(worm[str].attack_points[0]) : NO_MOVE; });
        if (found != NO_MOVE) return found;
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Nothing found, looking for ko back-capture.\n");
        found = first_found([&](int str) { return legal(worm[str].attack_points[0]); });
        if (found != NO_MOVE) return found;
        DEBUG_func(TRACE_FILL_LIBERTY, "Filllib: Nothing found, looking for threat to back-capture.\n");
        return first_found([&](int str) {
            int libs[ALL_LIBERTIES];
            // The threat is a move on one of the first two liberties found; with fewer than two
            // the string is passed over.
            if (findlib(str, ALL_LIBERTIES, libs) < 2) return static_cast<int>(NO_MOVE);
            const int first = legal(libs[0]);
            return first != NO_MOVE ? first : legal(libs[1]);
        });
    }
};

// Returns 1 with the point in move, or 0 with move set to NO_MOVE.
int fill_liberty(int* move, int color) {
    *move = LibertyFilling(color).Find();
    return *move != NO_MOVE;
}

}  // namespace zavgo
