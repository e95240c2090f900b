#pragma once

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// What the attack on a string and its defence have in common. Both collect moves in stages, the promising ones first,
// and try each stage before they collect the next.

namespace zavgo {

class StringSearch {
public:
    candidate_moves moves;

    // Tries what was added since the last call, best first. True when the search is over.
    bool Try(bool one_move_beyond_branch_depth) {
        order_moves(m_str, &moves, m_mover, m_killer);
        for (; moves.tried < moves.listed; moves.tried++) {
            TryMove(moves.point[moves.tried]);
            if (m_result == WIN) return true;
            if (one_move_beyond_branch_depth && stackp >= branch_depth) return true;
        }
        return false;
    }
    void Keep(int code, int pos) {
        if (code <= m_result) return;
        m_result = code;
        *m_move = pos;
    }
    int Result() const { return m_result; }

protected:
    const int m_str, m_mover;

    // *move holds a move to try early, and receives the best one.
    StringSearch(int str, int mover, int* move) : m_str(str), m_mover(mover), m_move(move), m_killer(*move) {
        reading_node_counter++;
    }
    ~StringSearch() = default;
    virtual void TryMove(int pos) = 0;

private:
    int* const m_move;
    const int m_killer;
    int m_result = 0;
};

// Returns the result that is remembered. If there is none, calls read(&found), and remembers what it returns. The hint
// is the move to try first.
template <class Read>
int read_or_recall(int routine, int str, int hint, int* move, Read read) {
    int result, unused, found = hint, stored_move;
    const int remaining = depth - stackp;
    const int hit = tt_get(&ttable, routine, str, NO_MOVE, remaining, nullptr, &result, &unused, &stored_move);
    if (hit) found = stored_move;
    if (hit < 2) {
        result = read(&found);
        if (!result) found = NO_MOVE;
        tt_update(&ttable, routine, str, NO_MOVE, remaining, nullptr, result, 0, found);
    }
    if (result && move) *move = found;
    return result;
}

}  // namespace zavgo
