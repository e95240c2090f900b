/*
 * Finds late moves that matter once the outside liberties of a living string are filled. endgame
 * builds one EndgameString for each string that qualifies, of either color, and runs two searches
 * on it. The first lets the opponent fill, gathers attacks and a capture inside an eye, and keeps
 * what still works after the owner has filled instead. The second plays fillings and forced
 * answers in turn and picks an answer to play early. Trial stones go through TrialLine, and
 * results leave as move reasons with a minimum territorial value and as marks in
 * forced_backfilling_moves.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Small moves at the end of a game. Once the neutral points around a string are filled, it may need a move of defence,
// or a stone in its own territory.

namespace zavgo {

// Trial moves that are taken back together
class TrialLine {
public:
    // Takes back just the moves that Play counted, with one depth decrease for each if m_deeper is
    // set. The searches return from the middle of a line and rely on this. Lines must be nested by
    // scope, since popgo takes back the latest move whoever made it.
    ~TrialLine() {
        for (; m_count > 0; m_count--) {
            popgo();
            if (m_deeper) decrease_depth_values();
        }
    }
    explicit TrialLine(bool deeper = false) : m_deeper(deeper) {}
    // A copy would hold the same count and take the same moves back twice.
    TrialLine(const TrialLine&) = delete;
    TrialLine& operator=(const TrialLine&) = delete;

    bool Play(int pos, int color) {
        if (!trymove(pos, color, "endgame", NO_MOVE)) return false;
        m_count++;
        if (m_deeper) increase_depth_values();
        return true;
    }

private:
    const bool m_deeper;
    int m_count = 0;
};

struct PointList {
    int points[ALL_LIBERTIES], count = 0;

    // There is no bounds check here. Classify puts a liberty into one list at most and asks
    // findlib for no more than ALL_LIBERTIES of them, which is the size of the array.
    void Add(int pos) { points[count++] = pos; }
    bool Has(int pos) const { return std::find(points, points + count, pos) != points + count; }
    const int* begin() const { return points; }
    const int* end() const { return points + count; }
};

// The liberties of a string outside its proper eyes
struct EndgameLiberties {
    PointList essential;    // next to the opponent, and to another string of the owner
    PointList inessential;  // next to the opponent only
    PointList false_eyes;   // not next to the opponent

    // False when something next to them is not settled yet
    bool Classify(int str) {
        // The lists are cleared because FindBackfilling classifies the same object again after
        // each pair of trial moves.
        essential.count = inessential.count = false_eyes.count = 0;
        int libs[ALL_LIBERTIES];
        const int count = findlib(str, ALL_LIBERTIES, libs);
        for (int i = 0; i < count; i++) {
            if (is_proper_eye_space(libs[i])) continue;
            bool is_shared = false, is_contested = false;
            for (int k = 0; k < 4; k++) {
                const int next = libs[i] + delta[k];
                if (!IS_STONE(board[next])) continue;
                // One capturable or not clearly living neighbor, of either color, ends the
                // classification. The lists are then only partly filled, so callers must not use
                // them after false.
                if (worm[next].attack_codes[0] || dragon[next].status != ALIVE) return false;
                if (board[next] != board[str]) {
                    is_contested = true;
                } else if (!same_string(next, str)) {
                    is_shared = true;
                }
            }
            // A liberty next to an opposing stone and a second string of the owner is essential;
            // without that second string it is inessential. With no opposing stone it is kept only
            // as a false eye that does not count as territory, and otherwise left out.
            if (is_contested) {
                (is_shared ? essential : inessential).Add(libs[i]);
            } else if (half_eye[libs[i]].type == FALSE_EYE && !false_eye_territory[libs[i]]) {
                false_eyes.Add(libs[i]);
            }
        }
        return true;
    }
};

class EndgameString {
public:
    // color is the player for whom moves are sought, m_own the owner of the string. The two differ
    // when the string is the opponent's.
    EndgameString(int str, int color)
        : m_str(str), m_color(color), m_own(board[str]), m_other(OTHER_COLOR(board[str])) {}

    void FindShortageOfLiberties();
    void FindBackfilling();

private:
    struct Attack {
        int move, defense;  // defense: the owner's forced answer inside an eye, 0 for none
    };

    const int m_str, m_color, m_own, m_other;
    EndgameLiberties m_liberties;
    Attack m_attacks[ALL_LIBERTIES];
    int m_attack_count = 0;
    int m_capture = NO_MOVE;  // inside an eye

    bool FillInessential(TrialLine& line, int color, bool safely) const;
    void FindAttacks();
    bool IsOnlyDefense(int move, int defense) const;
    void FindCapture();
    bool ForcesFilling(const Attack& attack) const;
    void AddMoves(int capture_worth) const;
    void AddMove(int pos, int worth) const {
        add_expand_territory_move(pos);
        set_minimum_territorial_value(pos, static_cast<float>(worth));
        trace("  endgame move with territorial value %d.0 found at %1m\n", worth, pos);
    }
};

// Stops at the first filling that fails or that removes the string itself. Stones played so far
// stay on the board until the caller's line ends, also after false.
bool EndgameString::FillInessential(TrialLine& line, int color, bool safely) const {
    for (const int lib : m_liberties.inessential) {
        if ((safely && !safe_move(lib, color)) || !line.Play(lib, color) || board[m_str] == EMPTY) return false;
    }
    return true;
}

// Whether the answer inside the eye is the only way to save the string
bool EndgameString::IsOnlyDefense(int move, int defense) const {
    // Runs with the opponent's stone already on move. Defence on another essential liberty, on a
    // false eye, or by capturing a neighbor in atari means that the owner is not forced to play
    // inside the eye.
    for (const int lib : m_liberties.essential) {
        if (lib != move && lib != defense && board[lib] == EMPTY && does_defend(lib, m_str)) return false;
    }
    for (const int lib : m_liberties.false_eyes) {
        if (board[lib] == EMPTY && does_defend(lib, m_str)) return false;
    }
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks2(m_str, adj, 1);
    for (int i = 0; i < count; i++) {
        const int lib = only_liberty(adj[i]);
        if (lib != defense && !is_proper_eye_space(lib) && does_defend(lib, m_str)) return false;
    }
    return true;
}

// Expects the inessential liberties to be filled by the opponent. With one liberty left, the first
// essential point is recorded without an answer; otherwise an attack counts only if it forces an
// answer inside a proper eye.
void EndgameString::FindAttacks() {
    if (countlib(m_str) <= 1) {
        if (m_liberties.essential.count) m_attacks[m_attack_count++] = {m_liberties.essential.points[0], NO_MOVE};
        return;
    }
    for (const int lib : m_liberties.essential) {
        if (!safe_move(lib, m_own) || !safe_move(lib, m_other)) continue;
        TrialLine line;
        int defense = NO_MOVE;
        // The order of the tests matters: the stone must be on the board before the string is
        // read, and find_defense must have set the answer before it is examined.
        if (!line.Play(lib, m_other) || !attack(m_str, nullptr) || !find_defense(m_str, &defense) ||
            defense == NO_MOVE || !is_proper_eye_space(defense) || !IsOnlyDefense(lib, defense)) {
            continue;
        }
        m_attacks[m_attack_count++] = {lib, defense};
    }
}

void EndgameString::FindCapture() {
    int capture = NO_MOVE;
    if (!attack(m_str, &capture) || capture == NO_MOVE || !is_proper_eye_space(capture)) return;
    // If the owner can defend on an essential liberty, the capture inside the eye is no real
    // danger and is not recorded.
    for (const int lib : m_liberties.essential) {
        if (does_defend(lib, m_str)) return;
    }
    if (m_own != m_color || does_defend(capture, m_str)) m_capture = capture;
}

// Runs after the trial stones are gone, so move safety is judged on the real board. An attack
// without an answer comes from the one-liberty case and must be the sole attack.
bool EndgameString::ForcesFilling(const Attack& attack) const {
    if (!safe_move(attack.move, m_other)) return false;
    if (attack.defense == NO_MOVE) {
        ZAV_ASSERT(m_attack_count == 1, "num_attacks == 1", m_str);
        return true;
    }
    // The attack is dropped if the answer lies beside an inessential liberty, or beside an empty
    // point outside the eyes where the opponent can play safely.
    for (int k = 0; k < 4; k++) {
        const int next = attack.defense + delta[k];
        if (board[next] != EMPTY) continue;
        if ((!is_proper_eye_space(next) && safe_move(next, m_other)) || m_liberties.inessential.Has(next)) return false;
    }
    return true;
}

// Adds the moves that still work after the owner has filled the neutral points.
void EndgameString::AddMoves(int capture_worth) const {
    TrialLine line;
    if (!FillInessential(line, m_own, false)) return;
    if (countlib(m_str) <= 1) {
        if (m_liberties.essential.count && m_attack_count && m_attacks[0].move == m_liberties.essential.points[0]) {
            AddMove(m_attacks[0].move, 1);
        }
    } else {
        for (int i = 0; i < m_attack_count; i++) {
            // A line for each attack, so that it is taken back before the next one is tried. The
            // owner's fillings stay on the board.
            TrialLine attack_line;
            if (attack_line.Play(m_attacks[i].move, m_other) && attack(m_str, nullptr)) AddMove(m_attacks[i].move, 1);
        }
    }
    // The worth is tested first. It is 0 when there is no capture, so does_attack is not asked
    // about NO_MOVE.
    if (capture_worth >= 1 && does_attack(m_capture, m_str)) AddMove(m_capture, capture_worth);
}

void EndgameString::FindShortageOfLiberties() {
    if (!m_liberties.Classify(m_str)) return;
    {
        // The block ends this line before the attacks are checked again; ForcesFilling and the
        // liberty count of the capture need the real board.
        TrialLine line;
        if (!FillInessential(line, m_other, true)) return;
        FindAttacks();
        FindCapture();
    }
    ZAV_ASSERT(stackp == 0, "stackp == 0", m_str);
    int kept = 0;
    for (int i = 0; i < m_attack_count; i++) {
        if (ForcesFilling(m_attacks[i])) m_attacks[kept++] = m_attacks[i];
    }
    m_attack_count = kept;
    // An opposing stone on the capture point with 4 liberties gives a worth of 2; with 2 liberties
    // it gives 0 and the capture is not proposed.
    const int capture_worth = m_capture == NO_MOVE ? 0 : accuratelib(m_capture, m_other, ALL_LIBERTIES, nullptr) - 2;
    if (m_attack_count || capture_worth >= 1) AddMoves(capture_worth);
}

void EndgameString::FindBackfilling() {
    int fillings[BOARD_POINTS], count = 0;
    {
        TrialLine line(true);
        // Each round needs a fresh classification, since a filling and its answer have changed the
        // board. A round without a forced answer leaves found false and ends the search.
        for (bool found = true; found && m_liberties.Classify(m_str);) {
            found = false;
            for (const int lib : m_liberties.inessential) {
                if (!safe_move(lib, m_other) || !line.Play(lib, m_other)) continue;
                if (board[m_str] == EMPTY) break;
                int defense = NO_MOVE;
                // A filling that does not endanger the string stays on the board, and the next
                // liberty is tried on top of it.
                if (!attack(m_str, nullptr)) continue;
                const int code = find_defense(m_str, &defense);
                ZAV_ASSERT(code != WIN || defense != NO_MOVE, "!(acode != 0 && dcode == WIN && dpos == NO_MOVE)",
                           m_str);
                if (!code || defense == NO_MOVE) continue;
                // worm still describes the real position, so this keeps out points that became
                // empty only through captures in the trial line. The mark in
                // forced_backfilling_moves is set for those too.
                if (worm[defense].color == EMPTY && count < BOARD_POINTS) fillings[count++] = defense;
                forced_backfilling_moves[defense] = 1;
                line.Play(defense, m_own);
                found = true;
                break;
            }
        }
    }
    // The latest answer is tried first, and the first one that is safe on the real board ends the
    // search. For a string of the opponent it is traced but not added as a move.
    while (count-- > 0) {
        if (!safe_move(fillings[count], m_own)) continue;
        trace("  backfilling dame found at %1m for string %1m\n", fillings[count], m_str);
        if (m_own == m_color) {
            add_expand_territory_move(fillings[count]);
            set_minimum_territorial_value(fillings[count], 0.1f);
        }
        return;
    }
}

void endgame(int color) {
    trace("\nEndgame move generator tries to look for additional moves...\n");
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || worm[pos].origin != pos || dragon[pos].status != ALIVE || worm[pos].invincible ||
            worm[pos].inessential || worm[pos].attack_codes[0]) {
            continue;
        }
        EndgameString string(pos, color);
        string.FindShortageOfLiberties();
        string.FindBackfilling();
    }
}

}  // namespace zavgo
