#include "BadukAiEngine/switched_off/Playout.h"

#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

namespace zavgo {

const int CLASS_COUNT = 1107, CONTEXTS = 256;
const int LONGEST_GAME = 600;

static unsigned short mc_class_map[65536];
static unsigned mc_pattern_values[MC_CLASSES][CONTEXTS];
static bool mc_patterns_are_there = false;

// A code holds two bits for each neighbour in the order of delta, and flags above them.
enum flag {
    BLACK_IN_ATARI = 16,  // two bits: stones that a move here captures or saves, at most 3
    WHITE_IN_ATARI = 18,
    SELF_ATARI = 19,  // + colour
    SUICIDE = 21      // + colour
};
static int atari_shift(int color) { return color == BLACK ? BLACK_IN_ATARI : WHITE_IN_ATARI; }

// --- classes of surroundings: equal under turning and mirroring

static int permuted(int code, const int from[8]) {
    int result = 0;
    for (int k = 0; k < 8; k++) result |= (code >> 2 * from[k] & 3) << 2 * k;
    return result;
}

static bool can_occur(int code) {
    int off_board = 0;
    for (int k = 0; k < 8; k++) off_board |= (code >> 2 * k & 3) == GRAY ? 1 << k : 0;
    const int NORTH_EDGE = 1 << 2 | 1 << 5 | 1 << 6, CORNER = NORTH_EDGE | 1 << 3 | 1 << 7;
    return off_board == 0 || off_board == NORTH_EDGE || off_board == CORNER;
}

static void build_class_map() {
    const int TURN[8] = {3, 0, 1, 2, 7, 4, 5, 6}, MIRROR[8] = {0, 3, 2, 1, 7, 6, 5, 4};
    int n = 1;
    for (int code = 0; code < 65536; code++) {
        if (mc_class_map[code] || !can_occur(code)) continue;
        int image = code;
        for (int t = 0; t < 4; t++) {
            mc_class_map[image] = mc_class_map[permuted(image, MIRROR)] = static_cast<unsigned short>(n);
            image = permuted(image, TURN);
        }
        n++;
    }
    ZAV_ASSERT(n == CLASS_COUNT + 1, "n == 1107 + 1", NO_MOVE);
}

bool has_mc_patterns() { return mc_patterns_are_there; }

void mc_init_patterns(const unsigned int* values) {
    mc_patterns_are_there = values != nullptr;
    if (!values) return;
    if (!mc_class_map[0]) build_class_map();
    std::copy_n(values, MC_CLASSES * CONTEXTS, &mc_pattern_values[0][0]);
}

// --- setting up

PlayoutBoard::PlayoutBoard(int color, const int settled[])
    : to_move(color), hash(board_hash), m_ko_pos(board_ko_pos), m_last_move(get_last_move()) {
    std::copy_n(board, BOARDSIZE, m_cells);
    std::copy_n(settled, BOARDSIZE, m_settled);
    std::fill_n(m_codes, BOARDSIZE, 0);
    std::fill_n(m_weights, 3, ColorWeights{});
    m_near = {};
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        m_head[pos] = IS_STONE(board[pos]) ? string_table[string_at[pos]].origin : NO_MOVE;
        m_next[pos] = next_in_string[pos];
        if (!ON_BOARD1(pos)) continue;
        for (int k = 0; k < 8; k++) m_codes[pos] |= m_cells[pos + delta[k]] << 2 * k;
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (m_cells[pos] != EMPTY) continue;
        RefreshFlags(pos);
        RefreshWeights(pos);
    }
}

// --- strings

int PlayoutBoard::Liberties(int str, int limit, int libs[]) const {
    int count = 0, pos = str;
    do {
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (m_cells[next] != EMPTY || std::find(libs, libs + count, next) != libs + count) continue;
            libs[count++] = next;
            if (count == limit) return count;
        }
        pos = m_next[pos];
    } while (pos != str);
    return count;
}

int PlayoutBoard::Stones(int str, int limit) const {
    int count = 0, pos = str;
    do {
        count++;
        pos = m_next[pos];
    } while (pos != str && count < limit);
    return count;
}

bool PlayoutBoard::IsKoCapture(int pos) const {
    const int other = OTHER_COLOR(to_move);
    return pos == m_ko_pos && (m_cells[pos - 1] == other || m_cells[pos + 1] == other);
}

bool PlayoutBoard::IsSuicide(int pos, int color) const {
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        int libs[2];
        if (m_cells[next] == EMPTY) return false;
        if (m_cells[next] != GRAY && (Liberties(next, 2, libs) == 1) != (m_cells[next] == color)) return false;
    }
    return true;
}

bool PlayoutBoard::IsSelfAtari(int pos, int color) const {
    int libs[8], count = 0;
    const auto add = [&](int lib) {
        if (lib != pos && std::find(libs, libs + count, lib) == libs + count) libs[count++] = lib;
        return count >= 2;
    };
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (m_cells[next] == EMPTY && add(next)) return false;
        if (!IS_STONE(m_cells[next])) continue;
        int near[3];
        const int near_count = Liberties(next, 3, near);
        if (m_cells[next] != color) {
            if (near_count == 1 && (Stones(next, 2) > 1 || add(next))) return false;  // captures make room
            continue;
        }
        for (int i = 0; i < near_count; i++) {
            if (add(near[i])) return false;
        }
    }
    return true;
}

bool PlayoutBoard::IsOwnEye(int pos) const {
    for (int k = 0; k < 4; k++) {
        if (m_cells[pos + delta[k]] != to_move && m_cells[pos + delta[k]] != GRAY) return false;
    }
    int threats = 0;
    for (int k = 4; k < 8; k++) {
        threats += m_cells[pos + delta[k]] == GRAY ? 1 : m_cells[pos + delta[k]] == OTHER_COLOR(to_move) ? 2 : 0;
    }
    return threats <= 3;
}

// --- weights

void PlayoutBoard::RefreshFlags(int pos) {
    int flags = 0, seen[4], count = 0, in_atari[3] = {};
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        int libs[2];
        if (!IS_STONE(m_cells[next]) || std::find(seen, seen + count, m_head[next]) != seen + count) continue;
        seen[count++] = m_head[next];
        if (Liberties(next, 2, libs) == 1) in_atari[static_cast<int>(m_cells[next])] += Stones(next, 3);
    }
    for (const int color : {WHITE, BLACK}) {
        flags |= std::min(in_atari[color], 3) << atari_shift(color);
        flags |= IsSelfAtari(pos, color) << (SELF_ATARI + color);
        flags |= IsSuicide(pos, color) << (SUICIDE + color);
    }
    m_codes[pos] = (m_codes[pos] & 0xffff) | flags;
}

unsigned PlayoutBoard::WeightOf(int pos, int color, int near_last) const {
    const int other = OTHER_COLOR(color), code = m_codes[pos];
    int seen = code & 0xffff;
    if (color == BLACK) {
        // as White would see it: 1 and 2 change places
        const int stones = (seen ^ seen >> 1) & 0x5555;
        seen ^= stones | stones << 1;
    }
    const int context = (code >> atari_shift(color) & 3) << 1 | (code >> atari_shift(other) & 3) << 3 |
                        (code >> (SELF_ATARI + other) & 1) << 5 | (code >> (SELF_ATARI + color) & 1) << 6 |
                        (code >> (SUICIDE + other) & 1) << 7;
    return mc_pattern_values[mc_class_map[seen]][context + near_last];
}

void PlayoutBoard::SetWeight(int color, int pos, unsigned weight) {
    ColorWeights& w = m_weights[color];
    const unsigned change = weight - w.of[pos];
    w.of[pos] = weight;
    w.buckets[pos & 15] += change;
    w.total += change;
}

void PlayoutBoard::RefreshWeights(int pos) {
    for (const int color : {WHITE, BLACK}) {
        const bool playable = m_cells[pos] == EMPTY && !(m_codes[pos] >> (SUICIDE + color) & 1);
        SetWeight(color, pos, playable ? WeightOf(pos, color, 0) : 0);
    }
}

int PlayoutBoard::ChooseMove() {
    if (moves_played > LONGEST_GAME) return PASS_MOVE;
    ColorWeights& w = m_weights[to_move];
    int changed[BOARDSIZE + 1], count = 0;
    unsigned saved[BOARDSIZE + 1];
    const auto change = [&](int pos, unsigned weight) {
        changed[count] = pos;
        saved[count++] = w.of[pos];
        SetWeight(to_move, pos, weight);
    };
    for (int i = 0; i < m_near.count; i++) {
        const int pos = m_near.points[i];
        if (m_cells[pos] == EMPTY && w.of[pos]) change(pos, WeightOf(pos, to_move, 1));
    }
    if (m_ko_pos != NO_MOVE && IsKoCapture(m_ko_pos)) change(m_ko_pos, 0);

    int chosen = PASS_MOVE;
    if (w.total > 0) {
        unsigned rest = static_cast<unsigned>(zg_drand() * w.total), bucket = 0;
        while (rest >= w.buckets[bucket]) rest -= w.buckets[bucket++];
        rest = static_cast<unsigned>(zg_drand() * w.buckets[bucket]);
        for (int pos = static_cast<int>(16 + bucket); pos < POINT_LIMIT; pos += 16) {
            if (rest < w.of[pos]) {
                chosen = pos;
                break;
            }
            rest -= w.of[pos];
        }
    }
    while (count-- > 0) SetWeight(to_move, changed[count], saved[count]);
    return chosen;
}

// --- moves

void PlayoutBoard::SetCell(int pos, int color) {
    if (IS_STONE(m_cells[pos])) hash ^= stone_key(pos, m_cells[pos]);
    if (IS_STONE(color)) hash ^= stone_key(pos, color);
    for (int k = 0; k < 8; k++) {
        // What lies at step k from here sees this point in the opposite direction.
        const int opposite = k < 4 ? (k + 2) % 4 : 4 + (k - 2) % 4;
        int& code = m_codes[pos + delta[k]];
        code = (code & ~(3 << 2 * opposite)) | color << 2 * opposite;
    }
    m_cells[pos] = static_cast<signed char>(color);
}

void PlayoutBoard::List(int pos) {
    if (m_near.listed[pos]) return;
    m_near.listed[pos] = true;
    m_near.points[m_near.count++] = pos;
}

void PlayoutBoard::ListLiberties(int str, int most) {
    int libs[3];
    const int count = Liberties(str, most + 1, libs);
    for (int i = 0; i < count && count <= most; i++) List(libs[i]);
}

// Takes a string off the board; how many stones
int PlayoutBoard::Capture(int str) {
    int stones[BOARD_POINTS], count = 0, pos = str;
    do {
        stones[count++] = pos;
        pos = m_next[pos];
    } while (pos != str);
    for (int i = 0; i < count; i++) {
        SetCell(stones[i], EMPTY);
        m_head[stones[i]] = NO_MOVE;
    }
    for (int i = 0; i < count; i++) {
        List(stones[i]);
        for (int k = 0; k < 8; k++) {
            const int next = stones[i] + delta[k];
            if (m_cells[next] == EMPTY) List(next);
            if (k < 4 && m_cells[next] == to_move) ListLiberties(next, 2);
        }
    }
    return count;
}

void PlayoutBoard::JoinStrings(int pos) {
    m_head[pos] = m_next[pos] = pos;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (m_cells[next] != to_move || m_head[next] == m_head[pos]) continue;
        const int head = m_head[next];
        int stone = pos;
        do {
            m_head[stone] = head;
            stone = m_next[stone];
        } while (stone != pos);
        std::swap(m_next[pos], m_next[next]);
    }
}

bool PlayoutBoard::Play(int pos) {
    if (pos != PASS_MOVE && (m_codes[pos] >> (SUICIDE + to_move) & 1 || IsKoCapture(pos))) return false;
    for (int i = 0; i < m_near.count; i++) m_near.listed[m_near.points[i]] = false;
    m_near.count = 0;
    if (m_ko_pos != NO_MOVE) hash ^= ko_keys[m_ko_pos];
    m_ko_pos = NO_MOVE;
    passes = pos == PASS_MOVE ? passes + 1 : 0;
    if (pos != PASS_MOVE) {
        const int other = OTHER_COLOR(to_move);
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            int libs[3];
            if (m_cells[next] == EMPTY) List(next);
            if (m_cells[next] != to_move || Liberties(next, 3, libs) != 2) continue;
            List(libs[libs[0] == pos]);  // its other liberty
        }
        SetCell(pos, to_move);
        JoinStrings(pos);
        int captured = 0, captured_pos = NO_MOVE;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            int libs[1];
            if (m_cells[next] != other) continue;
            if (Liberties(next, 1, libs) == 0) {
                captured += Capture(next);
                captured_pos = next;
            } else {
                ListLiberties(next, 2);
            }
        }
        int libs[2];
        if (captured == 1 && m_next[pos] == pos && Liberties(pos, 2, libs) == 1) {
            m_ko_pos = captured_pos;
            hash ^= ko_keys[m_ko_pos];
        }
        ListLiberties(pos, 2);
        for (int i = 0; i < m_near.count; i++) RefreshFlags(m_near.points[i]);
        List(pos);
        for (const int step : delta) {
            if (m_cells[pos + step] == EMPTY) List(pos + step);
        }
        for (int i = 0; i < m_near.count; i++) RefreshWeights(m_near.points[i]);
    }
    m_last_move = pos;
    moves_played++;
    to_move = OTHER_COLOR(to_move);
    return true;
}

// --- the end

float PlayoutBoard::Score() const {
    float score = komi;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (m_cells[pos] == GRAY) continue;
        int owner = m_settled[pos] != EMPTY ? m_settled[pos] : m_cells[pos];
        for (int k = 0; k < 4 && owner == EMPTY; k++) {
            if (IS_STONE(m_cells[pos + delta[k]])) owner = m_cells[pos + delta[k]];
        }
        score += owner == WHITE ? 1.0f : -1.0f;
    }
    return score;
}

float PlayoutBoard::FinishGame() {
    while (passes < 3) {
        const bool result = Play(ChooseMove());
        ZAV_ASSERT(result, "result", NO_MOVE);
    }
    return Score();
}

}  // namespace zavgo
