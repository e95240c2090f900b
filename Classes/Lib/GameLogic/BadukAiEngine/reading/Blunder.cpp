/*
 * Estimates in points what a move costs the side that plays it. blunder_size clears the defence
 * point, builds a checker and runs Size, which first judges the dragons beside the move while its
 * point is still empty. Only if a neighbouring string is short of liberties does it play the move
 * and reread the strings on the board. Then it takes the move back and looks for combinations. The
 * checks add to one running loss, and a later check may overwrite the defence point left by an
 * earlier one.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

namespace zavgo {

// What a move loses elsewhere: by filling its own eyes, by leaving a string short of liberties, or by allowing a
// combination. Points are counted once. Stones that are lost are removed from the caller's map of safe stones.
class BlunderCheck {
public:
    BlunderCheck(int move, int color, int* defense_point, signed char safe_stones[])
        : m_move(move), m_color(color), m_other(OTHER_COLOR(color)), m_defense(defense_point), m_safe(safe_stones) {
        // CheckDragons treats five liberties as plenty, and CheckDoubleThreat uses the list when
        // there are exactly two.
        m_liberties = accuratelib(move, color, 5, m_libs);
        Tell("Checking safety of a %s move at %1m\n", color_to_string(color), move);
    }

    float Size() {
        const bool trouble = CheckDragons();
        // Without trouble, or if the move cannot be played, the tactical checks are skipped, but
        // CheckCombinations still runs.
        if (trouble && trymove(m_move, m_color, "blunder_size", NO_MOVE)) {
            // The trial move uses up one level of the stack. Raising the depths makes up for it,
            // and they must be lowered again before popgo.
            increase_depth_values();
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                // Looking only at worm origins visits each string once. The new stone is left out,
                // as it was not there before the move.
                if (!IS_STONE(board[pos]) || pos == m_move || worm[pos].origin != pos) continue;
                if (board[pos] == m_color) {
                    CheckOwnString(pos);
                } else {
                    CheckPrisoner(pos);
                }
            }
            if (m_liberties == 2) CheckDoubleThreat();
            decrease_depth_values();
            popgo();
        }
        CheckCombinations();
        return m_loss;
    }

private:
    int m_move, m_color, m_other;
    // May be null, so test it before writing.
    int* m_defense;
    // May be null. Nonzero marks a stone as safe, and with 2 MayDie rules out danger to its dragon
    // without any reading.
    signed char* m_safe;
    int m_liberties, m_libs[5];
    float m_loss = 0.0f;
    QuieterTrace m_quieter;

    template <class... Arguments>
    void Tell(const char* format, Arguments... arguments) const {
        if (m_quieter.Saved()) gprintf(format, arguments...);
    }

    void Lose(int str, float points) {
        m_loss += points;
        if (!m_safe) return;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (IS_STONE(board[pos]) && worm[pos].origin == worm[str].origin) m_safe[pos] = 0;
        }
    }

    // --- life and death of the dragons beside the move

    bool FillsEyeSpace() const {
        return (white_eye[m_move].color == WHITE && !white_eye[m_move].marginal) ||
               (black_eye[m_move].color == BLACK && !black_eye[m_move].marginal);
    }
    // A dragon is read only if it has something to lose: it is marked safe or has status ALIVE.
    // One that is neither is not charged to this move.
    bool MayDie(int pos) const {
        const int safety = dragon2[dragon[pos].id].safety;
        if (safety == STRONGLY_ALIVE || safety == INVINCIBLE || (m_safe && m_safe[pos] == 2)) return false;
        return (m_safe && m_safe[pos]) || dragon[pos].status == ALIVE;
    }
    // One opposing neighbour against which the dragon at pos survives is enough.
    bool WinsRace(int pos) const {
        const dragon_data2& d = dragon2[dragon[pos].id];
        for (int i = 0; i < d.num_neighbors; i++) {
            const int rival = dragon2[d.neighbors[i]].origin;
            if (board[rival] != m_other) continue;
            int rival_lives = 0, dies = 0;
            owl_analyze_semeai_after_move(m_move, m_color, rival, pos, &rival_lives, &dies, nullptr, 1, nullptr, 0);
            if (dies == 0) return true;
        }
        return false;
    }

    // True when a string beside the move is short of liberties.
    bool CheckDragons() {
        bool trouble = false;
        int examined[4], examined_count = 0;
        for (int k = 0; k < 4; k++) {
            const int pos = m_move + delta[k];
            if (board[pos] != m_color || dragon[pos].id < 0) continue;
            // The move gained its neighbour no liberties. For example, 3 after the move against 3
            // before is trouble, 4 against 3 is not, and 5 never is.
            if (m_liberties < 5 && m_liberties <= worm[pos].liberties) {
                trouble = true;
            } else if (min_eyes(&dragon2[dragon[pos].id].genus) > 2 || !FillsEyeSpace()) {
                continue;
            }
            const int origin = dragon[pos].origin;
            // Several neighbours may belong to one dragon, which must be charged only once.
            if (std::count(examined, examined + examined_count, origin) || !MayDie(pos)) continue;
            examined[examined_count++] = origin;
            CheckDragon(pos);
        }
        return trouble;
    }

    void CheckDragon(int pos) {
        int lost_worm = NO_MOVE;
        int safety = owl_confirm_safety(m_move, pos, m_defense, &lost_worm);
        // Winning a race outweighs a bad answer from the eye reading.
        if (safety != WIN && WinsRace(pos)) safety = WIN;
        // Results other than a lost dragon (0) or a lost string (LOSS), such as those that depend
        // on ko, cost nothing here.
        if (safety != LOSS && safety != 0) return;
        Tell("Dragon at %1m becomes attackable.\n", pos);
        if (safety == 0) {
            // The whole dragon goes at twice its effective size, so 7 costs 14 points, and its
            // safe marks are cleared.
            m_loss += 2 * dragon[pos].effective_size;
            for (int p = 21; p < POINT_LIMIT && m_safe; p++) {
                if (IS_STONE(board[p]) && is_same_dragon(p, pos)) m_safe[p] = 0;
            }
        } else if (lost_worm != m_move) {
            if (IS_STONE(board[lost_worm])) Lose(lost_worm, 2 * worm[lost_worm].effective_size);
        } else {
            // The lost string is the one the move would join. The point itself is still empty, so
            // the loss is charged through the own strings beside it.
            for (int k = 0; k < 4; k++) {
                const int next = m_move + delta[k];
                if (board[next] == m_color) Lose(next, 2 * worm[next].effective_size);
            }
        }
    }

    // --- tactics, with the move on the board and the depths raised

    // Takes the move back while it asks the question.
    template <class Question>
    auto WithoutMove(Question question) {
        // The question must undo its own moves, so that the trial move returns to the same
        // position.
        popgo();
        const auto answer = question();
        trymove(m_move, m_color, "blunder_size", NO_MOVE);
        return answer;
    }

    void CheckOwnString(int str) {
        // Only strings that were safe before can be lost. With a map this also skips strings that
        // CheckDragon has already charged.
        if (m_safe ? !m_safe[str] : worm[str].attack_codes[0] != 0) return;
        if (!attack(str, nullptr)) return;
        if (m_defense) {
            int after = NO_MOVE;
            find_defense(str, &after);
            *m_defense = WithoutMove([&] {
                // The defence found with the move on the board is kept only if it also works
                // without the move. Otherwise the defence is read again from the earlier position.
                if (after != NO_MOVE && is_legal(after, m_color) && !play_attack_defend_n(m_color, 1, 1, after, str)) {
                    return after;
                }
                int before = NO_MOVE;
                find_defense(str, &before);
                return before;
            });
        }
        Tell("After %1m Worm at %1m becomes attackable.\n", m_move, str);
        Lose(str, worm[str].effective_size);
    }

    // The move may save an opponent's string that was lost.
    void CheckPrisoner(int str) {
        // Concerns strings that could be captured without a defence and that have one now.
        if (worm[str].attack_codes[0] == 0 || worm[str].defense_codes[0] != 0 || !find_defense(str, nullptr)) return;
        // These readings play the move themselves, so it comes off the board and the depths return
        // to normal.
        decrease_depth_values();
        const char how = WithoutMove([&] {
            // 'A' means the move does not kill the string by life and death either, 'B' that the
            // string wins a race. Otherwise it stays dead and nothing is lost.
            return owl_does_attack(m_move, str, nullptr) != WIN ? 'A' : WinsItsRace(str) ? 'B' : '\0';
        });
        increase_depth_values();
        if (!how) return;
        Tell("After %1m worm at %1m becomes defendable - %c.\n", m_move, str, how);
        m_loss += 2 * worm[str].effective_size;
        int after = NO_MOVE;
        if (!m_defense) return;
        if (!attack(str, &after)) {
            Tell("No attack found (unexpectedly) on %1m after move at %1m.\n", str, m_move);
            return;
        }
        *m_defense = WithoutMove([&] {
            if (is_legal(after, m_color) && !play_attack_defend_n(m_color, 0, 1, after, str)) return after;
            int before = NO_MOVE;
            attack(str, &before);
            return before;
        });
    }
    bool WinsItsRace(int str) const {
        if (dragon[str].status == ALIVE) return false;
        int adj[STRING_LIST_ROOM];
        const int count = extended_chainlinks(str, adj, 0);
        for (int i = 0; i < count; i++) {
            int lives = 0, rival_dies = 0;
            owl_analyze_semeai_after_move(m_move, m_color, str, adj[i], &lives, &rival_dies, nullptr, 1, nullptr, 1);
            // Living against a single neighbour is enough.
            if (lives) return true;
        }
        return false;
    }

    // Needs the move on the board with exactly two liberties. The first liberty where the opponent
    // has a double threat is charged and ends the search.
    void CheckDoubleThreat() {
        for (int i = 0; i < 2; i++) {
            float value = 0.0f;
            if (!double_atari(m_libs[i], m_other, &value, m_safe)) continue;
            Tell("Double threat appears at %1m.\n", m_libs[i]);
            // Occupying the point is proposed only if that stone would be safe. Otherwise an
            // earlier proposal stands.
            if (m_defense && safe_move(m_libs[i], m_color) == WIN) *m_defense = m_libs[i];
            m_loss += value;
            return;
        }
    }

    void CheckCombinations() {
        signed char defense_moves[BOARDSIZE] = {};
        // Runs with the move off the board. The map no longer marks the stones charged through it
        // above.
        const int size = atari_atari_blunder_size(m_color, m_move, defense_moves, m_safe);
        if (size == 0) return;
        Tell("Combination attack appears.\n");
        if (m_defense) {
            *m_defense = NO_MOVE;
            // Of the marked defences the one with the lowest index is taken, and it replaces any
            // earlier proposal.
            for (int pos = 21; pos < POINT_LIMIT && *m_defense == NO_MOVE; pos++) {
                if (ON_BOARD1(pos) && defense_moves[pos]) *m_defense = pos;
            }
        }
        m_loss += static_cast<float>(size);
    }
};

// Call it before the move is played. Both pointers may be null, and 0 means that no loss was
// found.
float blunder_size(int move, int color, int* defense_point, signed char safe_stones[]) {
    if (defense_point) *defense_point = NO_MOVE;
    return BlunderCheck(move, color, defense_point, safe_stones).Size();
}

}  // namespace zavgo
