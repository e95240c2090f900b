/*
 * Two searches that call each other read out whether a group can be killed or saved. Each call of
 * do_owl_attack or do_owl_defend builds one node, whose Read tries the cheap exits first (a stored
 * result, a limit, a look at the eyes) and then offers moves to Try. Try plays a move, pushes a
 * record for the new position and lets Answer run the other side's search; Judge then turns the
 * opponent's code into the mover's own, and Conclude stores it in the transposition table. Board
 * and owl stack are shared by the whole recursion, so each move and push is undone before the next
 * candidate.
 */
#include <algorithm>
#include <numeric>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// Reads out whether a group lives. The two sides answer each other; at each node a look at the group's eyes comes
// first, then moves from several sources, the most promising first.

namespace zavgo {

static int prisoners(int color) { return color == BLACK ? black_captured : white_captured; }

// One node of either search
class OwlNode {
protected:
    const bool m_attacks;
    const int m_mover;
    int m_str;  // origin of the string that stands for the group
    // The push and pop functions get the address of this pointer, so between them it names the
    // record of the position after the move. Don't keep a copy of it across Try.
    owl_data* m_owl;
    const int m_escape;  // how often the group has moved to run
    int m_tried_count = 0;
    eyevalue m_probable_eyes = {};
    // The -1 stays when AssessLife is not called, as for a group that has run three times.
    // VitalMovesAreFutile then holds from the third move on.
    int m_eyemin = -1, m_eyemax = -1;
    // The filler has value -1, below the lowest cutoff of 1, so TryVitalMoves stops at a slot that
    // was not filled.
    owl_move m_vital_moves[OWL_MOVES] = {NO_OWL_MOVE, NO_OWL_MOVE, NO_OWL_MOVE};

    // The goal is hashed once, here, because IsKnown and Conclude must use the same key. m_shapes
    // needs m_mover, which is declared and therefore initialized before it.
    OwlNode(bool attacks, int str, int* move, int* worm_index, owl_data* owl, int escape)
        : m_attacks(attacks),
          m_mover(attacks ? OTHER_COLOR(owl->color) : owl->color),
          m_str(find_origin(str)),
          m_owl(owl),
          m_escape(escape),
          m_move(move),
          m_worm_index(worm_index),
          m_goal_hash(goal_to_hashvalue(owl->goal)),
          m_shapes(m_mover) {}
    virtual ~OwlNode() = default;

    // The other side's best result after a move that is on the board, and the worm it is about
    virtual int Answer(const owl_move& move, bool ko_capture, int* worm_index) = 0;
    virtual int Replacement(int pos) { return pos; }

    // --- results

    bool IsKnown(int* result) {
        int code = 0, worm_index = 0, move = NO_MOVE;
        // The goal's hash is part of the key, so the same string with a different goal has its own
        // entry. Any return value other than 2 means that the position has to be read.
        if (tt_get(&ttable, Routine(), m_str, NO_MOVE, depth - stackp, &m_goal_hash, &code, &worm_index, &move) != 2) {
            return false;
        }
        if (code) give(m_move, move);
        // The index points into owl_goal_worms and means nothing unless that list is recorded;
        // GOAL_WORMS stands for no worm.
        if (code == PartialResult()) give(m_worm_index, goal_worms_recorded ? worm_index : GOAL_WORMS);
        const bool dies = m_attacks ? code == WIN : code != WIN && code != LOSS;
        if (verbose) gprintf("%oVariation %d: %s (cached)\n", m_variation, dies ? "DEAD" : "ALIVE");
        *result = code;
        return true;
    }
    // The outputs are written only on some success: with code 0 the caller's move keeps its old
    // value, so callers that look at it must initialize it.
    int Conclude(int code, int move, int worm_index = 0) {
        tt_update(&ttable, Routine(), m_str, NO_MOVE, depth - stackp, &m_goal_hash, code, worm_index, move);
        if (code) give(m_move, move);
        if (code == PartialResult()) give(m_worm_index, worm_index);
        return code;
    }
    int ConcludeAlive(const char* reason) {
        if (verbose) gprintf("%oVariation %d: ALIVE (%s)\n", m_variation, reason);
        return Conclude(m_attacks ? 0 : WIN, NO_MOVE);
    }
    int ConcludeBest() { return Conclude(m_best_code, m_best_move, m_best_code == PartialResult() ? m_best_worm : 0); }

    // --- limits: where the search ends, the group counts as alive

    const char* Limit() const {
        if (stackp > owl_reading_depth) return "maximum reading depth reached";
        if (owl_search_nodes < owl_node_limit && !owl_stack_is_full()) return nullptr;
        // Running out of nodes or of stack makes the answer a guess, and this tells the caller so.
        // The depth limit above leaves the flag alone.
        owl_result_certain = 0;
        return "owl node limit reached";
    }
    // Called after IsKnown and Limit, so positions answered by them cost no node. The cache of
    // safe moves is emptied because it belongs to one position.
    void CountNode() {
        owl_search_nodes++;
        owl_node_counter++;
        current_owl_data = m_owl;
        std::fill_n(m_owl->safe_move_cache, BOARDSIZE, 0);
    }
    // Besides its verdict, this fills the vital moves and the eye counts, so it has to run before
    // TryVitalMoves and the choice of a cutoff.
    bool AssessLife(const char** reason) {
        return owl_assess_life(m_owl, nullptr, m_vital_moves, reason, m_attacks, &m_probable_eyes, &m_eyemin, &m_eyemax,
                               nullptr);
    }

    // --- moves; each of these is true when a move wins, and then Conclude has been called

    bool TryShapeMoves(pattern_db* db) {
        // Moves are fetched one at a time, and the next is asked for only when the last one did
        // not win. MayTry comes first so that no slot past the end is filled.
        m_shapes.Collect(m_owl, db);
        for (int k = 0; MayTry(k) && m_shapes.FindNext(m_owl); k++) {
            if (Try(m_shapes.moves[k])) return true;
        }
        return false;
    }
    bool TryVitalMoves(int cutoff) {
        // The loop ends at the first value below the cutoff, so it relies on the moves being
        // sorted by falling value. A second call with a lower cutoff starts again at 0, and
        // m_tried skips what has been read.
        for (int k = 0; MayTry(k) && m_vital_moves[k].value >= cutoff; k++) {
            if (Try(m_vital_moves[k])) return true;
        }
        return false;
    }
    bool TrySingleMove(int pos, const char* name) {
        owl_move move = NO_OWL_MOVE;
        move.pos = pos;
        move.value = 25;
        move.name = name;
        move.same_dragon = 1;
        // NO_MOVE is accepted and counts as no success, so callers can pass on the result of a
        // reading unchecked.
        return pos != NO_MOVE && Try(move);
    }
    // Deep in the search, the remaining sources of moves are skipped once a move has been tried.
    bool HasTriedEnough() const { return m_tried_count > 0 && stackp > owl_branch_depth; }
    bool VitalMovesAreFutile() const { return m_eyemax < 2 && stackp > 2; }

    int m_best_code = 0, m_best_move = NO_MOVE, m_best_worm = GOAL_WORMS;

private:
    int* const m_move;
    int* const m_worm_index;
    const Hash_data m_goal_hash;
    // Taken at construction, since the moves read below this node raise count_variations before
    // the messages are printed.
    const int m_variation = count_variations - 1;
    signed char m_tried[BOARDSIZE] = {};
    OwlShapeMoves m_shapes;

    int Routine() const { return m_attacks ? ROUTINE_OWL_ATTACK : ROUTINE_OWL_DEFEND; }
    int PartialResult() const { return m_attacks ? GAIN : LOSS; }

    // Beyond owl_branch_depth each source may offer only its first move, which keeps the tree
    // narrow.
    static bool MayTry(int k) { return k < OWL_MOVES && (k == 0 || stackp <= owl_branch_depth); }

    bool Try(const owl_move& candidate) {
        owl_move move = candidate;
        // The replacement comes before the look at m_tried, so two candidates that lead to the
        // same capture are read once.
        move.pos = Replacement(move.pos);
        ZAV_ASSERT(ON_BOARD1(move.pos), "ON_BOARD1(mpos)", move.pos);
        if (m_tried[move.pos]) return false;
        const int captured_before = prisoners(m_owl->color);
        int ko_capture = 0;
        // The last argument admits a conditional ko capture only while nothing has been achieved.
        // Judge relies on this when it keeps KO_B without comparing.
        if (!komaster_trymove(move.pos, m_mover, move.name, m_str, &ko_capture, m_best_code == 0)) return false;
        if (verbose) {
            gprintf("Trying %C %1m. Escape = %d. Current stack: ", m_mover, move.pos, m_escape);
            dump_stack();
        }
        m_tried[move.pos] = 1;
        owl_push_record(&m_owl);
        int worm_index = GOAL_WORMS;
        int answer = Answer(move, ko_capture, &worm_index);
        if (m_attacks && !ko_capture && experimental_owl_ext) {
            // The moves of the answer have been undone by now, so the difference in prisoners is
            // what this move itself captured. It must be taken before the pop and popgo.
            answer = CountLostWorms(answer, worm_index, prisoners(m_owl->color) - captured_before);
        }
        owl_pop_record(&m_owl);
        popgo();
        return Judge(move.pos, answer, ko_capture, worm_index);
    }

    bool Judge(int pos, int answer, bool ko_capture, int worm_index) {
        if (ko_capture) {
            // An attacker's ko capture that achieves something is not counted as tried, so the
            // attack goes on to its other sources and may still ask the defender.
            if (answer == WIN || !m_attacks) m_tried_count++;
            if (answer != WIN) Keep(KO_B, pos);
            return false;
        }
        m_tried_count++;
        if (!m_attacks && answer == GAIN) m_best_worm = worm_index;
        if (answer == 0) {
            Conclude(WIN, pos);
            return true;
        }
        // The opponent's result is mirrored: the more the answer achieves, the less the move is
        // worth. Of equal results the first is kept, which came from the more promising source.
        if (WIN - answer > m_best_code) Keep(WIN - answer, pos);
        return false;
    }
    void Keep(int code, int pos) {
        m_best_code = code;
        m_best_move = pos;
    }

    // --- groups that live but lose a part

    static int WormSize(int index) { return index < GOAL_WORMS ? worm[owl_goal_worms[index]].size : 0; }

    // For the attacker only; answer is the defender's code. If the move captures 4 stones and the
    // defender then lives, WIN becomes LOSS here, and Judge keeps the move as a partial success.
    // With 2 stones captured the answer stays as it is.
    int CountLostWorms(int answer, int worm_index, int captured) {
        if (answer == LOSS && WormSize(worm_index) > WormSize(m_best_worm)) m_best_worm = worm_index;
        if (captured < 3 || !goal_worms_recorded) return answer;
        const int lost = LargestGoalWorm([&](int str) { return board[str] != m_owl->color; });
        // An answer of 0 is left alone, because killing the whole group beats taking a part of it.
        if (m_best_code < GAIN && answer != 0) {
            m_best_worm = lost;
            return LOSS;
        }
        if (m_best_code == GAIN && WormSize(lost) > WormSize(m_best_worm)) m_best_worm = lost;
        return answer;
    }

protected:
    template <class Test>
    static int LargestGoalWorm(Test test) {
        // Returns GOAL_WORMS if no worm passes the test. Sizes come from worm[], not from the
        // board, so a worm that has just been captured still has its size.
        int largest = GOAL_WORMS;
        for (int i = 0; i < GOAL_WORMS && owl_goal_worms[i] != NO_MOVE; i++) {
            if (test(owl_goal_worms[i]) && WormSize(i) > WormSize(largest)) largest = i;
        }
        return largest;
    }
};

// --- the search with the group's opponent to move

class OwlAttack : public OwlNode {
public:
    OwlAttack(int str, int* move, int* worm_index, owl_data* owl, int escape)
        : OwlNode(true, str, move, worm_index, owl, escape) {}

    int Read() {
        int result = 0;
        if (IsKnown(&result)) return result;
        if (const char* limit = Limit()) return ConcludeAlive(limit);
        CountNode();
        const char* reason = "";
        if (AssessLife(&reason)) return TakeWorm(reason);
        // Vital moves are tried in two passes around the shape moves. At stackp 1 those worth 45
        // or more come first, then patterns, then the rest down to 1. At stackp 3 with m_eyemax 1
        // both cutoffs are 99.
        const int cutoff = VitalMovesAreFutile() ? 99 : stackp == 0 ? 70 : 45;
        const int low_cutoff = VitalMovesAreFutile() || stackp > owl_distrust_depth ? cutoff : 1;
        if (TryVitalMoves(cutoff)) return WIN;
        if (!HasTriedEnough() && TryShapeMoves(&owl_attackpat_db)) return WIN;
        if (!HasTriedEnough() && TryVitalMoves(low_cutoff)) return WIN;

        int capture = NO_MOVE;
        const int code = AttackTactically(&capture);
        // A capture that works only with conditions goes first if two eyes are likely; otherwise
        // it waits until the defender has been asked. If it was read here, m_tried stops the
        // second attempt below.
        if ((code == WIN || (code && min_eyes(&m_probable_eyes) >= 2)) && TrySingleMove(capture, "tactical attack")) {
            return WIN;
        }
        if (m_tried_count == 0 && AskDefender()) return WIN;
        if (code && TrySingleMove(capture, "tactical attack")) return WIN;
        return ConcludeBest();
    }

private:
    int Answer(const owl_move& move, bool, int* worm_index) override {
        owl_extend_boundary(move.pos, m_owl);
        int str = m_str;
        // The move may have captured the string that stood for the group. Another goal stone then
        // takes its place; if none is left, the defender has failed and 0 is returned.
        for (int pos = 21; board[str] != m_owl->color; pos++) {
            if (pos == POINT_LIMIT) return 0;
            if (board[pos] == m_owl->color && m_owl->goal[pos] == 1) str = pos;
        }
        return do_owl_defend(find_origin(str), nullptr, worm_index, m_owl, m_escape);
    }

    int AttackTactically(int* move) const {
        const UncountedMoves uncounted;
        return attack(m_str, move);
    }

    // The point where the group would defend is often the one to attack. True if that wins or if there is no defence.
    bool AskDefender() {
        int pos = NO_MOVE;
        // This reads the same position with the same record, without a move or a push. It cannot
        // go round in circles, because OwlDefense plays a move before it calls do_owl_attack.
        if (!do_owl_defend(m_str, &pos, nullptr, m_owl, m_escape)) {
            if (verbose) gprintf("%oVariation %d: DEAD (no defense)\n", count_variations - 1);
            Conclude(WIN, NO_MOVE);
            return true;
        }
        // The group lives without a move, so there is no point to borrow.
        if (pos == NO_MOVE) return false;
        const int backfill = Backfill(pos);
        return backfill != NO_MOVE ? TrySingleMove(backfill, "defense move (backfill)")
                                   : TrySingleMove(pos, "defense move");
    }
    // The move that has to come first if a string beside pos needs more liberties before pos can be occupied; or 0
    int Backfill(int pos) const {
        const UncountedMoves uncounted;
        if (!is_suicide(pos, m_mover) && !send_two_return_one(pos, m_mover)) return NO_MOVE;
        for (int k = 0; k < 4; k++) {
            int defense = NO_MOVE;
            if (board[pos + delta[k]] == m_mover && find_defense(pos + delta[k], &defense)) return defense;
        }
        return NO_MOVE;
    }

    // The group lives, but it may have to give up a worm.
    int TakeWorm(const char* reason) {
        if (!experimental_owl_ext || !goal_worms_recorded) return ConcludeAlive(reason);
        const int index = LargestGoalWorm([&](int str) { return board[str] == m_owl->color && countlib(str) <= 1; });
        // Worms of fewer than 3 stones are ignored, the same threshold as in CountLostWorms. A
        // worm of 4 stones in atari gives GAIN with its last liberty as the move.
        if (index == GOAL_WORMS || worm[owl_goal_worms[index]].size < 3) return ConcludeAlive(reason);
        int lib = NO_MOVE;
        findlib(owl_goal_worms[index], 1, &lib);
        return Conclude(GAIN, lib, index);
    }
};

// Returns WIN if the group dies, 0 if it lives, or a code between for ko or a lost part. move and
// worm_index may be null; str must be a stone.
int do_owl_attack(int str, int* move, int* worm_index, owl_data* owl, int escape) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    return OwlAttack(str, move, worm_index, owl, escape).Read();
}

// --- the search with the group's owner to move

class OwlDefense : public OwlNode {
public:
    OwlDefense(int str, int* move, int* worm_index, owl_data* owl, int escape)
        : OwlNode(false, str, move, worm_index, owl, escape) {}

    int Read() {
        int result = 0;
        if (IsKnown(&result)) return result;
        if (owl_has_escaped(m_owl)) return ConcludeAlive("escaped");
        if (const char* limit = Limit()) return ConcludeAlive(limit);
        CountNode();
        if (m_escape < 3) {
            const char* reason = "";
            if (AssessLife(&reason)) return ConcludeAlive(reason);
        } else {
            // a group that runs needs no eyes, so it keeps what the node above knows of them
            std::copy_n(m_owl->parent->eyes, used_cells(), m_owl->eyes);
            // m_vital_moves is still filler on this path, so the moves come from the shape
            // patterns and the tactical defense.
            std::copy_n(m_owl->parent->half_eyes, used_cells(), m_owl->half_eyes);
        }
        const int cutoff = Cutoff();
        const int low_cutoff = VitalMovesAreFutile() || stackp > owl_distrust_depth ? cutoff : 1;
        if (TryVitalMoves(cutoff)) return WIN;
        if (!HasTriedEnough() && TryShapeMoves(&owl_defendpat_db)) return WIN;
        if (!HasTriedEnough() && TryVitalMoves(low_cutoff)) return WIN;
        if (TrySingleMove(TacticalDefense(), "tactical_defense")) return WIN;
        // Without a move to try, a group still lives with two eyes.
        if (m_best_code == 0 && m_tried_count == 0 && min_eyes(&m_probable_eyes) >= 2) {
            return Conclude(WIN, NO_MOVE);
        }
        return ConcludeBest();
    }

private:
    int Answer(const owl_move& move, bool ko_capture, int* worm_index) override {
        // The new stone and what it connects join the goal before the attacker answers, so the
        // attacker has to kill the enlarged group.
        owl_add_to_goal(move.pos, move.same_dragon, move.lunch, m_owl, 0, move.pattern_data);
        return do_owl_attack(m_str, nullptr, ko_capture ? nullptr : worm_index, m_owl, m_escape + (move.escape != 0));
    }

    int Cutoff() const {
        if (VitalMovesAreFutile()) return 99;
        if (stackp == 0) return 70;
        // The closer the group is to two eyes, the more vital moves go before the patterns: 2 + 2
        // gives 25, 1 + 2 gives 35, 1 + 1 gives 45.
        const int eyes = m_eyemin + min_eyes(&m_probable_eyes);
        return eyes > 3 ? 25 : eyes == 3 ? 35 : 45;
    }

    // A move that would fill an own eye is replaced by the capture of a string diagonal to it, if there is one.
    int Replacement(int pos) override {
        // One neighbor that is neither the edge nor an own stone shows that the point is no own
        // eye, and the move stays.
        for (int k = 0; k < 4; k++) {
            if (board[pos + delta[k]] != GRAY && board[pos + delta[k]] != m_mover) return pos;
        }
        for (int k = 4; k < 8; k++) {
            const int corner = pos + delta[k];
            if (board[corner] != OTHER_COLOR(m_mover) || countlib(corner) != 1) continue;
            // The fill is needed if it helps an own string in atari that does not touch the string
            // to be captured, since the capture would not relieve it.
            const bool needed = std::any_of(delta, delta + 4, [&](int step) {
                return board[pos + step] == m_mover && countlib(pos + step) == 1 &&
                       !adjacent_strings(pos + step, corner);
            });
            if (needed) continue;
            int capture = NO_MOVE;
            findlib(corner, 1, &capture);
            if (verbose) gprintf("Changing eyefilling move at %1m to capture at %1m.\n", pos, capture);
            return capture;
        }
        return pos;
    }

    // A small group may be saved by saving its string.
    int TacticalDefense() const {
        if (std::accumulate(m_owl->goal, m_owl->goal + POINT_LIMIT, 0) > 4) return NO_MOVE;
        const UncountedMoves uncounted;
        int defense = NO_MOVE;
        // A string that cannot be captured needs no saving, and a defense without a point gives
        // nothing to play.
        if (!attack(m_str, nullptr) || !find_defense(m_str, &defense) || defense == NO_MOVE) return NO_MOVE;
        // The defending stone must end up with two liberties or capture something, or it could be
        // taken at once.
        if (approxlib(defense, m_mover, 2, nullptr) < 2 && !does_capture_something(defense, m_mover)) return NO_MOVE;
        if (verbose) gprintf("Found tactical defense for %1m at %1m.\n", m_str, defense);
        return defense;
    }
};

int do_owl_defend(int str, int* move, int* worm_index, owl_data* owl, int escape) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    return OwlDefense(str, move, worm_index, owl, escape).Read();
}

}  // namespace zavgo
