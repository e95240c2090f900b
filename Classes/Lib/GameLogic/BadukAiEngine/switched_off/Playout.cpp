/*
 * Plays random games to their end on a light copy of the real board, drawing moves by weights from
 * a table. mc_init_patterns must have loaded the table before a PlayoutBoard is built, because the
 * constructor already weighs the empty points. After that Play and ChooseMove alternate: Play
 * changes the board and lists in m_near the points whose situation may differ, refreshes their
 * flags and then their weights, and ChooseMove draws from the weights kept per colour. FinishGame
 * runs this loop until three passes in a row, and Score counts the result.
 */
#include "BadukAiEngine/switched_off/Playout.h"

#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

namespace zavgo {

// Classes are numbered from 1 to 1107. Number 0 is left for surroundings that cannot occur.
const int CLASS_COUNT = 1107, CONTEXTS = 256;
// After more moves than this ChooseMove only passes, so a game with endless recaptures still ends.
const int LONGEST_GAME = 600;

// Eight neighbours of two bits each make a 16-bit code, hence 65536 entries. A 0 means that no
// class is given yet, which build_class_map relies on.
static unsigned short mc_class_map[65536];
static unsigned mc_pattern_values[MC_CLASSES][CONTEXTS];
static bool mc_patterns_are_there = false;

// Flags of an empty point
enum flag {
    BLACK_IN_ATARI = 0,  // two bits: stones that a move here captures or saves, at most 3
    WHITE_IN_ATARI = 2,
    SELF_ATARI = 3,  // + colour
    SUICIDE = 5      // + colour
};
static int atari_shift(int color) { return color == BLACK ? BLACK_IN_ATARI : WHITE_IN_ATARI; }

// --- surroundings, as two bits for each neighbour in the order of delta; one class for all that are turned or mirrored

static int permuted(int code, const int from[8]) {
    // Place k of the result takes the two bits found at place from[k] of the code.
    int result = 0;
    for (int k = 0; k < 8; k++) result |= (code >> 2 * from[k] & 3) << 2 * k;
    return result;
}

// Accepts the board edge in one position only, and the corner likewise. The other positions are
// turned or mirrored images of these and get their class from build_class_map, so testing them
// here would be needless.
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
        // Four turns, each with its mirror image, give up to eight codes that share the number n.
        // Symmetrical codes meet themselves again and are written twice with the same number.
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

// A null only clears the flag and leaves the old table in place. The class map does not depend on
// the values, so it is built once; code 0, all neighbours empty, is the first to get a class, and
// its entry shows whether that was done.
void mc_init_patterns(const unsigned int* values) {
    mc_patterns_are_there = values != nullptr;
    if (!values) return;
    if (!mc_class_map[0]) build_class_map();
    std::copy_n(values, MC_CLASSES * CONTEXTS, &mc_pattern_values[0][0]);
}

// --- setting up

PlayoutBoard::PlayoutBoard(int color, const int settled[]) : LightBoard(board_size), to_move(color), hash(board_hash) {
    std::copy_n(settled, BOARDSIZE, m_settled);
    for (const int pos : points_on_board) {
        if (IS_STONE(board[pos])) Put(pos, board[pos]);
    }
    Leave(get_last_move());
    // The real board knows the ko point but not the stone that took there, so stones next to the
    // point are tried as the captor, as if each had just taken one stone.
    for (int k = 0; k < 4 && board_ko_pos != NO_MOVE; k++) {
        const int captor = board_ko_pos + delta[k];
        if (IS_STONE(board[captor])) SetKo(captor, board[captor], 1);
    }
    // This waits until all stones and the ko are in place, since flags look at whole strings.
    // Weights are computed from the flags and come second.
    for (const int pos : points_on_board) {
        if (!IsEmpty(pos)) continue;
        RefreshFlags(pos);
        RefreshWeights(pos);
    }
}

// Counts the different liberties that a stone of this colour on pos would have and stops at two.
// The answer is also true when there would be none, so suicide counts as self-atari.
bool PlayoutBoard::IsSelfAtari(int pos, int color) const {
    int libs[8], count = 0;
    // Leaves out pos itself, which will be filled, and points already counted. True means that two
    // liberties are found.
    const auto add = [&](int lib) {
        if (lib != pos && std::find(libs, libs + count, lib) == libs + count) libs[count++] = lib;
        return count >= 2;
    };
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (IsEmpty(next) && add(next)) return false;
        if (!IS_STONE(At(next))) continue;
        // Three are enough to ask for: if one of them is pos, two others remain.
        int near[3];
        const int near_count = Liberties(next, 3, near);
        // An enemy string whose one liberty is pos would be captured. More than one stone settles
        // the matter at once; a single stone adds its own point as a liberty.
        if (At(next) != color) {
            if (near_count == 1 && (Stones(next) > 1 || add(next))) return false;  // captures make room
            continue;
        }
        for (int i = 0; i < near_count; i++) {
            if (add(near[i])) return false;
        }
    }
    return true;
}

// All four direct neighbours must be own stones or off the board. For the diagonals an enemy stone
// counts 2 and a point off the board 1, with 3 as the limit. In the middle one enemy gives 2 and
// passes, two give 4 and fail; on the edge 2 are off the board, so one enemy already makes 4.
bool PlayoutBoard::IsOwnEye(int pos) const {
    for (int k = 0; k < 4; k++) {
        if (At(pos + delta[k]) != to_move && At(pos + delta[k]) != GRAY) return false;
    }
    int threats = 0;
    for (int k = 4; k < 8; k++) {
        threats += At(pos + delta[k]) == GRAY ? 1 : At(pos + delta[k]) == OTHER_COLOR(to_move) ? 2 : 0;
    }
    return threats <= 3;
}

// --- weights

void PlayoutBoard::RefreshFlags(int pos) {
    int flags = 0, seen[4], count = 0, in_atari[3] = {};
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        // A string that touches pos on several sides is counted once, or its stones would be added
        // repeatedly.
        if (!IS_STONE(At(next)) || std::find(seen, seen + count, StringOf(next)) != seen + count) continue;
        seen[count++] = StringOf(next);
        if (InAtari(next)) in_atari[At(next)] += Stones(next);
    }
    for (const int color : {WHITE, BLACK}) {
        // The count is capped at 3 to fit its two bits; five stones in atari are stored as 3.
        flags |= std::min(in_atari[color], 3) << atari_shift(color);
        flags |= IsSelfAtari(pos, color) << (SELF_ATARI + color);
        flags |= IsSuicide(pos, color) << (SUICIDE + color);
    }
    m_flags[pos] = flags;
}

// Looks up the table as if color were White, so that one table serves both. The context fills
// eight bits: bit 0 near_last, 1-2 own stones in atari, 3-4 enemy stones in atari, 5 and 6
// self-atari for the enemy and for color, 7 suicide for the enemy. It therefore stays below 256.
unsigned PlayoutBoard::WeightOf(int pos, int color, int near_last) const {
    const int other = OTHER_COLOR(color), flags = m_flags[pos];
    unsigned seen = Neighborhood(pos);
    if (color == BLACK) {
        // as White would see it: 1 and 2 change places
        const unsigned stones = (seen ^ seen >> 1) & 0x5555;
        // The mask has a bit for each pair whose two bits differ, that is 1 or 2. Flipping both
        // bits of such a pair turns 01 into 10 and back, while 00 and 11 stay.
        seen ^= stones | stones << 1;
    }
    const int context = (flags >> atari_shift(color) & 3) << 1 | (flags >> atari_shift(other) & 3) << 3 |
                        (flags >> (SELF_ATARI + other) & 1) << 5 | (flags >> (SELF_ATARI + color) & 1) << 6 |
                        (flags >> (SUICIDE + other) & 1) << 7;
    return mc_pattern_values[mc_class_map[seen]][context + near_last];
}

// Weights must be changed through here, so that the bucket and the total stay the exact sums of
// the points. A lower weight makes the unsigned change wrap round, and adding it wraps back: from
// 50 to 20 the sums drop by 30.
void PlayoutBoard::SetWeight(int color, int pos, unsigned weight) {
    ColorWeights& w = m_weights[color];
    const unsigned change = weight - w.of[pos];
    w.of[pos] = weight;
    w.buckets[pos & 15] += change;
    w.total += change;
}

void PlayoutBoard::RefreshWeights(int pos) {
    for (const int color : {WHITE, BLACK}) {
        // Weight 0 keeps stones and suicides out of the draw. Ko is left to ChooseMove, as it
        // lasts for one turn.
        const bool playable = IsEmpty(pos) && !(m_flags[pos] >> (SUICIDE + color) & 1);
        SetWeight(color, pos, playable ? WeightOf(pos, color, 0) : 0);
    }
}

int PlayoutBoard::ChooseMove() {
    if (moves_played > LONGEST_GAME) return PASS_MOVE;
    ColorWeights& w = m_weights[to_move];
    // One entry more than there are points, because the ko point can be changed a second time
    // after the loop over m_near.
    int changed[BOARDSIZE + 1], count = 0;
    unsigned saved[BOARDSIZE + 1];
    const auto change = [&](int pos, unsigned weight) {
        changed[count] = pos;
        saved[count++] = w.of[pos];
        SetWeight(to_move, pos, weight);
    };
    for (int i = 0; i < m_near.count; i++) {
        const int pos = m_near.points[i];
        // The bonus for being near the last move holds for this draw only. A weight of 0 is
        // skipped, so a barred point stays barred.
        if (IsEmpty(pos) && w.of[pos]) change(pos, WeightOf(pos, to_move, 1));
    }
    if (Ko() != NO_MOVE && IsKo(Ko(), to_move)) change(Ko(), 0);

    int chosen = PASS_MOVE;
    if (w.total > 0) {
        // Draws in two steps to avoid a walk over the whole board: first a bucket in proportion to
        // its sum, then a point within it. Bucket 5 holds the points 21, 37, 53 and so on, in
        // steps of 16.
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

void PlayoutBoard::List(int pos) {
    if (m_near.listed[pos]) return;
    m_near.listed[pos] = true;
    m_near.points[m_near.count++] = pos;
}

// Lists the liberties of a string that has no more than most of them; with more, nothing is
// listed. most may be 2 at the highest, since libs holds three.
void PlayoutBoard::ListLiberties(int str, int most) {
    int libs[3];
    const int count = Liberties(str, most + 1, libs);
    for (int i = 0; i < count && count <= most; i++) List(libs[i]);
}

// Captures the string, and returns how many stones it had.
int PlayoutBoard::TakeString(int str) {
    // The colour is read before Capture empties the points.
    const int color = At(str), count = Capture(str);
    int stone = str;
    do {
        hash ^= stone_key(stone, color);
        List(stone);
        for (int k = 0; k < 8; k++) {
            const int next = stone + delta[k];
            if (IsEmpty(next)) List(next);
            // Own strings beside the taken stones gain liberties. If they have only one or two
            // even now, the atari and self-atari flags there may have changed.
            if (k < 4 && At(next) == to_move) ListLiberties(next, 2);
        }
        stone = NextStone(stone);
    } while (stone != str);
    return count;
}

// Tests suicide and ko only, so pos must be a pass or an empty point. A refused move changes
// nothing. After a pass m_near is empty, and the next draw gives no bonus for nearness.
bool PlayoutBoard::Play(int pos) {
    if (pos != PASS_MOVE && (m_flags[pos] >> (SUICIDE + to_move) & 1 || IsKo(pos, to_move))) return false;
    // Clearing by the list is cheaper than clearing the whole array, but has to come before the
    // count is reset.
    for (int i = 0; i < m_near.count; i++) m_near.listed[m_near.points[i]] = false;
    m_near.count = 0;
    if (Ko() != NO_MOVE) hash ^= ko_keys[Ko()];
    Leave(pos);
    passes = pos == PASS_MOVE ? passes + 1 : 0;
    if (pos != PASS_MOVE) {
        // Must run before Put, while the own strings around pos are still separate. One with two
        // liberties loses pos, so the other point needs new flags. The index is 1 if pos is the
        // first of the two, otherwise 0.
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            int libs[3];
            if (IsEmpty(next)) List(next);
            if (At(next) != to_move || Liberties(next, 3, libs) != 2) continue;
            List(libs[libs[0] == pos]);  // its other liberty
        }
        Put(pos, to_move);
        hash ^= stone_key(pos, to_move);
        int captured = 0;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (IsTaken(next, to_move)) {
                captured += TakeString(next);
            } else if (At(next) == OTHER_COLOR(to_move)) {
                ListLiberties(next, 2);
            }
        }
        SetKo(pos, to_move, captured);
        if (Ko() != NO_MOVE) hash ^= ko_keys[Ko()];
        ListLiberties(pos, 2);
        // Flags are renewed for the points listed so far. Then pos and the eight around it join
        // for the weights alone, because their surroundings changed. All flags must be ready
        // before the first weight is computed.
        for (int i = 0; i < m_near.count; i++) RefreshFlags(m_near.points[i]);
        List(pos);
        for (const int step : delta) {
            if (IsEmpty(pos + step)) List(pos + step);
        }
        for (int i = 0; i < m_near.count; i++) RefreshWeights(m_near.points[i]);
    }
    moves_played++;
    to_move = OTHER_COLOR(to_move);
    return true;
}

// --- the end

float PlayoutBoard::Score() const {
    // Each point counts 1 for its owner, taken from m_settled, else from the stone on it, else
    // from a neighbouring stone. With 45 points for White, 36 for Black and a komi of 6.5 the
    // score is 15.5.
    float score = komi;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (At(pos) == GRAY) continue;
        int owner = m_settled[pos] != EMPTY ? m_settled[pos] : At(pos);
        for (int k = 0; k < 4 && owner == EMPTY; k++) {
            if (IS_STONE(At(pos + delta[k]))) owner = At(pos + delta[k]);
        }
        score += owner == WHITE ? 1.0f : -1.0f;
    }
    return score;
}

float PlayoutBoard::FinishGame() {
    while (passes < 3) {
        // A drawn move has a weight above 0, which rules out suicide and ko, so Play must accept
        // it.
        const bool result = Play(ChooseMove());
        ZAV_ASSERT(result, "result", NO_MOVE);
    }
    return Score();
}

}  // namespace zavgo
