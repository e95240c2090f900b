/*
 * Compares the opponent's combinations after a move with those before it, and reports by how much
 * they grew. atari_atari_blunder_size runs the search for both positions and, on request, keeps
 * the points where an extra stone would prevent the loss. mark_safe_stones prepares the map of
 * stones that count as safe after the move. The searches read the shared tables aa_status,
 * aa_values and aa_forbidden, so these are computed again whenever the view changes from one
 * position to the other.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Combination.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Finds out whether a move gives the opponent a combination that was not there before.

namespace zavgo {

// Plays a move and lets all readings look one step deeper, until this object goes out of scope.
class DeeperWithMove {
public:
    DeeperWithMove(int move, int color, bool ignore_ko)
        : m_played(ignore_ko ? tryko(move, color, "atari_atari") : trymove(move, color, "atari_atari", NO_MOVE)) {
        // The depth is raised just when the stone was really placed, so the destructor can undo
        // both steps in reverse order or neither.
        if (m_played) increase_depth_values();
    }
    ~DeeperWithMove() {
        if (!m_played) return;
        decrease_depth_values();
        popgo();
    }
    // A copy would take the same move back twice.
    DeeperWithMove(const DeeperWithMove&) = delete;
    DeeperWithMove& operator=(const DeeperWithMove&) = delete;
    bool WasPlayed() const { return m_played; }

private:
    bool m_played;
};

// The size of the opponent's largest combination after the move. Marks the points that may stop it.
static int size_after_move(int color, int move, signed char defense_moves[], int* last_first_move) {
    const DeeperWithMove played(move, color, true);
    if (!played.WasPlayed()) return 0;
    const int other = OTHER_COLOR(color);
    int first = NO_MOVE, defense = NO_MOVE;
    const int size = do_atari_atari(other, &first, &defense, defense_moves, 0, 0, 0, nullptr);
    if (size == 0 || defense == NO_MOVE) return 0;
    // Each round forbids the first move just found and looks for another combination at least as
    // large. The marks in defense_moves add up over the rounds. The loop ends when a search finds
    // nothing or names no defence.
    for (int last = size; last >= size && defense != NO_MOVE;) {
        aa_forbidden[first] = 1;
        *last_first_move = first;
        defense = NO_MOVE;
        last = do_atari_atari(other, &first, &defense, defense_moves, 0, 0, last, nullptr);
    }
    return size;
}

// Whether a stone at pos makes the move safe: with it, the opponent's combination after the move is smaller.
static bool prevents_blunder(int pos, int color, int move, int size) {
    const DeeperWithMove defended(pos, color, false);
    if (!defended.WasPlayed() || attack(pos, nullptr)) return false;
    const DeeperWithMove played(move, color, true);
    // With size as the minimum, the search returns 0 or at least size, so the test holds when
    // nothing of that size is left.
    return played.WasPlayed() &&
           do_atari_atari(OTHER_COLOR(color), nullptr, nullptr, nullptr, 0, 0, size, nullptr) < size;
}

int atari_atari_blunder_size(int color, int move, signed char defense_points[], const signed char safe_stones[]) {
    if (aa_depth < 2) return 0;
    const int other = OTHER_COLOR(color);
    std::fill_n(aa_forbidden, BOARDSIZE, 0);
    compute_aa_status(other, safe_stones);
    compute_aa_values(other);
    signed char defense_moves[BOARDSIZE] = {};
    int last_first_move = NO_MOVE;
    const int after = size_after_move(color, move, defense_moves, &last_first_move);
    if (after == 0) return 0;

    // The caller's map describes the position after the move, so the status before it comes from
    // the analysis. A size of 12 after and 5 before gives a blunder of 7.
    compute_aa_status(other, nullptr);
    compute_aa_values(other);
    // The last combination may be tried again here, while the other first moves found stay
    // forbidden.
    aa_forbidden[last_first_move] = 0;
    const int before = do_atari_atari(other, nullptr, nullptr, nullptr, 0, 0, 0, nullptr);
    // This return and the earlier ones leave defense_points unwritten, so the caller must not rely
    // on its contents then.
    if (after <= before || !defense_points) return std::max(after - before, 0);

    // The search for the position before the move has replaced the shared tables, and
    // prevents_blunder needs those for the position after it.
    compute_aa_status(other, safe_stones);
    compute_aa_values(other);
    std::copy_n(defense_moves, BOARDSIZE, defense_points);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // The move itself keeps its mark untested, since prevents_blunder plays both points and
        // they must differ.
        if (ON_BOARD1(pos) && defense_points[pos] && pos != move && !prevents_blunder(pos, color, move, after)) {
            defense_points[pos] = 0;
        }
    }
    return after - before;
}

void mark_safe_stones(int color, int move, const signed char saved_dragons[], const signed char saved_worms[],
                      signed char safe_stones[]) {
    std::fill_n(safe_stones, BOARDSIZE, 0);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        const bool attackable = worm[pos].attack_codes[0] != 0, defendable = worm[pos].defense_codes[0] != 0;
        const int status = dragon[pos].status;
        // Stones of a dead dragon keep the 0 from above, even if their string cannot be captured
        // directly.
        if (status == DEAD) continue;
        if (board[pos] != color) {
            safe_stones[pos] = !attackable || defendable;
        } else if (!attackable || (defendable && saved_worms[pos])) {
            // 2 stands for stones whose dragon is marked in saved_dragons, even a CRITICAL one.
            // Otherwise a CRITICAL dragon gives 0 and another one 1. compute_aa_status makes no
            // difference between 1 and 2.
            safe_stones[pos] = saved_dragons[pos] ? 2 : status != CRITICAL;
        }
    }
    // The parameter hides the global array, hence zavgo::move. The new stone counts as safe just
    // when safe_move returns a full WIN.
    if (move != NO_MOVE) safe_stones[move] = zavgo::move[move].safety && safe_move(move, color) == WIN;
}

}  // namespace zavgo
