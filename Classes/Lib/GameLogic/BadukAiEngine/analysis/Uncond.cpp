#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// Stones that live even if their owner never answers. The opponent plays every move that could hurt, all of them as
// trial moves. The stones that are still there cannot be captured.

namespace zavgo {

class SiegeByOpponent {
public:
    SiegeByOpponent(int color, int result[]) : m_color(color), m_other(OTHER_COLOR(color)), m_result(result) {
        std::fill_n(m_result, POINT_LIMIT, 0);
        for (int pos = 21; pos < POINT_LIMIT; pos++) m_seki[pos] = board[pos] == color && MayBeSeki(pos);
    }

    void Run() {
        const int start = stackp;
        if (CaptureAll()) {
            FillAround(false);
            CaptureFromAtari();
            TrySekis();
            FillAround(true);
            PlayIntoTwoPointEyes();
            MarkSurvivors();
        }
        TakeBack(start);
    }

private:
    int m_color, m_other;
    int* m_result;
    signed char m_seki[BOARDSIZE] = {};  // pairs of stones that may end up in seki

    static void TakeBack(int level) {
        while (stackp > level) popgo();
    }
    bool Play(int pos, int color) { return trymove(pos, color, "unconditional_life", NO_MOVE); }

    // Whether the string is a lone pair of stones with nothing of its colour around it
    static bool MayBeSeki(int pos) {
        if (countstones(pos) != 2) return false;
        for (int stone : {pos, next_in_string[pos]}) {
            for (int k = 0; k < 8; k++) {
                const int next = stone + delta[k];
                if (!ON_BOARD1(next) || (board[next] == board[pos] && !same_string(next, pos))) return false;
            }
        }
        return true;
    }
    void FillLiberties(int str) {
        int libs[ALL_LIBERTIES];
        const int count = findlib(str, ALL_LIBERTIES, libs);
        for (int i = 0; i < count && board[str] != EMPTY; i++) Play(libs[i], m_other);
    }

    // Whether the string is captured when all its liberties are filled. If it is not, the moves are undone.
    bool Capture(int str) {
        const int before = stackp;
        FillLiberties(str);
        if (board[str] == EMPTY) return true;
        int last;
        if (findlib(str, 1, &last) == 1 && tryko(last, m_other, "unconditional_life")) return true;
        TakeBack(before);
        return false;
    }
    // False when nothing is left
    bool CaptureAll() {
        bool captured = true, left = false;
        while (captured) {
            captured = left = false;
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                if (board[pos] != m_color || find_origin(pos) != pos || m_seki[pos]) continue;
                left = true;
                captured |= Capture(pos);
            }
        }
        return left;
    }
    void FillAround(bool sekis) {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != m_color || m_seki[pos] != sekis) continue;
            if (sekis || find_origin(pos) == pos) FillLiberties(pos);
        }
    }
    void CaptureFromAtari() {
        bool played = true;
        while (played) {
            played = false;
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                if (board[pos] == m_other && find_origin(pos) == pos && countlib(pos) == 1)
                    played |= Play(only_liberty(pos), m_other);
            }
        }
    }

    // If the opponent's stones on the two sides of a pair are one string, the pair lives. Then its owner adds a stone,
    // which is examined like all others.
    void TrySekis() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != m_color || !m_seki[pos] || find_origin(pos) != pos) continue;
            for (int k = 0; k < 4 && countstones(pos) == 2; k++) TrySeki(pos, delta[k], delta[(k + 1) % 4]);
        }
    }
    void TrySeki(int pos, int along, int side) {
        const int second = pos + along;
        if (board[second] != m_color || board[pos - along] != EMPTY || board[second + along] != EMPTY) return;
        for (int across : {side, -side}) {
            if (board[pos + across] != EMPTY || board[second - across] != EMPTY) continue;
            const int before = stackp, one = pos - across, other = second + across;
            if (board[one] == EMPTY) Play(one, m_other);
            if (board[other] == EMPTY) Play(other, m_other);
            const bool joined = board[one] == m_other && board[other] == m_other && same_string(one, other);
            TakeBack(before);
            if (!joined) continue;
            Play(pos - along, m_color);
            return;
        }
    }

    void PlayIntoTwoPointEyes() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != m_other || find_origin(pos) != pos || countlib(pos) != 2) continue;
            int libs[2];
            findlib(pos, 2, libs);
            const int distance = std::abs(libs[0] - libs[1]);
            if (distance != 1 && distance != 20) continue;
            auto room = [&](int i, int color) { return approxlib(libs[i], color, 4, nullptr); };
            const int owners = room(0, m_color) - room(1, m_color);
            const bool first = owners > 0 || (owners == 0 && room(0, m_other) >= room(1, m_other));
            Play(libs[first ? 0 : 1], m_other);
        }
    }

    void MarkSurvivors() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] == m_color && !m_seki[pos]) {
                m_result[pos] = 1;
                if (find_origin(pos) == pos) MarkLiberties(pos);
            } else if (board[pos] == m_other && countlib(pos) == 1) {
                m_result[pos] = 2;
                MarkLiberties(pos);
            }
        }
    }
    void MarkLiberties(int str) {
        int libs[ALL_LIBERTIES];
        const int count = findlib(str, ALL_LIBERTIES, libs);
        for (int i = 0; i < count; i++) m_result[libs[i]] = 2;
    }
};

void unconditional_life(int unconditional_territory[], int color) {
    SiegeByOpponent(color, unconditional_territory).Run();
}

// --- moves that gain nothing, because the point is already owned or comes with another move

static int* meaningless_moves(int color) { return color == WHITE ? meaningless_white_moves : meaningless_black_moves; }

// Called with the move on the board. If its stone is lost all the same, the move gains nothing, and 0 is noted. If the
// move secures other points as well, it is noted as the better move at each of them.
static void try_to_own_more(int pos, int color, int table[]) {
    int owned[BOARDSIZE];
    unconditional_life(owned, OTHER_COLOR(color));
    if (owned[pos]) {
        table[pos] = 0;
        return;
    }
    unconditional_life(owned, color);
    if (!owned[pos]) return;
    for (int p = 21; p < POINT_LIMIT; p++) {
        if (board[p] == EMPTY && table[p] == -1 && owned[p]) table[p] = pos;
    }
}

void find_unconditionally_meaningless_moves(int unconditional_territory[], int color) {
    ZAV_ASSERT(IS_STONE(color), "color == 2 || color == 1", NO_MOVE);
    int* table = meaningless_moves(color);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] == EMPTY) table[pos] = unconditional_territory[pos] ? 0 : -1;
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || table[pos] != -1 || !tryko(pos, color, "find_unconditionally_meaningless_moves"))
            continue;
        try_to_own_more(pos, color, table);
        popgo();
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY) continue;
        while (table[pos] > 0 && table[table[pos]] > 0) table[pos] = table[table[pos]];
    }
}

int unconditionally_meaningless_move(int pos, int color, int* replacement) {
    if (!IS_STONE(color) || meaningless_moves(color)[pos] == -1) return 0;
    if (replacement) *replacement = meaningless_moves(color)[pos];
    return 1;
}

void clear_unconditionally_meaningless_moves() {
    std::fill_n(meaningless_black_moves, BOARDSIZE, -1);
    std::fill_n(meaningless_white_moves, BOARDSIZE, -1);
}

}  // namespace zavgo
