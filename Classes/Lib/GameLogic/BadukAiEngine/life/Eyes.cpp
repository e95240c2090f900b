/*
 * Builds maps of eye space and does the arithmetic of eye values. make_domains decides once which
 * stones are lively, lets a DomainGrowth for each colour spread over the board, turns the two
 * domains into coloured, GRAY and marginal points and has these grouped by a flood fill. Black's
 * growth must run first, because it fills the false margins that White's only reads. In a finished
 * map the entry at a space's origin is the master copy: change it there, then call propagate_eye.
 * The questions about eye space at the end read the global maps black_eye and white_eye.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Divides the board into the points that each colour surrounds, and these into eye spaces. An eye value says how many
// eyes a space gives when one side or the other moves first, or twice.

namespace zavgo {

// --- domains: the points that a colour's lively stones surround

struct eye_domains {
    // Stones of both colours. It is filled before either growth, which treats a stone that is not
    // lively like a point that can be surrounded.
    signed char lively[BOARDSIZE];
    signed char black[BOARDSIZE], white[BOARDSIZE];  // 1 inside
    signed char false_margins[BOARDSIZE];            // empty points that look surrounded until the opponent plays there
};

// In an owl reading the answer comes from the group being read. Otherwise the stored worm data
// decides: a string that can be attacked still counts if it has a defence, but an inessential one
// does not.
static bool is_lively(int pos, int owl_call) {
    if (!IS_STONE(board[pos])) return false;
    if (owl_call) return owl_lively(pos);
    return !worm[pos].inessential && (!worm[pos].attack_codes[0] || worm[pos].defense_codes[0]);
}

// Whether a point is a false margin: beside it are a stone of color, an opponent's stone that can be captured and one
// that cannot, and the opponent cannot safely play there to connect the two.
static bool is_false_margin(int pos, int color, const signed char lively[]) {
    const int other = OTHER_COLOR(color);
    bool own_stone = false, dead_stone = false, strong_stone = false;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        own_stone |= board[next] == color;
        if (board[next] == other && !lively[next]) dead_stone = true;
    }
    // So far only the board and the lively marks were needed. Leaving here spares the reading
    // below.
    if (!own_stone || !dead_stone) return false;
    for (int k = 0; k < 4 && !strong_stone; k++) {
        const int next = pos + delta[k];
        if (board[next] != other || !lively[next]) continue;
        // The stored attack codes belong to the position with no moves on the stack. After trial
        // moves the string has to be read.
        strong_stone = !(stackp == 0 ? worm[next].attack_codes[0] : attack(next, nullptr));
    }
    if (!strong_stone || safe_move(pos, other)) return false;
    DEBUG_func(TRACE_EYES, "False margin for %C at %1m.\n", color, pos);
    return true;
}

// A domain grows from the points next to its stones into the open, held back by enemy stones and by the edge.
class DomainGrowth {
public:
    DomainGrowth(int color, signed char domain[], const signed char lively[])
        : m_color(color), m_domain(domain), m_lively(lively) {}

    // A lively stone weighs 1 or -1 by its colour. A point beside a lively own stone weighs 1.
    // Contact with the enemy, or failing that the edge, takes 1 off. So a point between lively
    // stones of both colours starts at 0, and an edge point far from any stone at -1.
    void Run(signed char false_margins[], bool find_false_margins) {
        for (const int pos : points_on_board) {
            if (m_lively[pos]) {
                if (board[pos] == m_color) m_domain[pos] = 1;
                m_weight[pos] = board[pos] == m_color ? 1 : -1;
                continue;
            }
            if (!Touches(pos, m_color)) {
                m_open[m_open_count++] = pos;
            } else {
                if (find_false_margins && board[pos] == EMPTY) {
                    // One run can serve both colours: a false margin of the other colour needs a
                    // lively stone of this colour beside it, so it reaches this branch.
                    false_margins[pos] =
                        is_false_margin(pos, m_color, m_lively) || is_false_margin(pos, OTHER_COLOR(m_color), m_lively);
                }
                // A false margin gets neither a place in the domain nor one in m_open, so Grow
                // cannot add it in this run.
                if (!false_margins[pos]) m_domain[pos] = m_weight[pos] = 1;
            }
            if (Touches(pos, OTHER_COLOR(m_color))) {
                m_contact[pos] = 1;
                m_weight[pos]--;
            } else if (is_edge_vertex(pos)) {
                m_weight[pos]--;
            }
        }
        Grow();
    }

private:
    int m_color;
    signed char* m_domain;
    const signed char* m_lively;
    signed char m_weight[BOARDSIZE] = {}, m_contact[BOARDSIZE] = {};
    int m_open[BOARD_POINTS], m_open_count = 0;  // points without a stone of the colour next to them

    bool Touches(int pos, int color) const {
        for (int k = 0; k < 4; k++) {
            if (board[pos + delta[k]] == color && m_lively[pos + delta[k]]) return true;
        }
        return false;
    }
    bool IsSurrounded(int pos) const {
        for (int k = 0; k < 4; k++) {
            // Looks at the four 2 by 2 squares around the point. The diagonal and the heavier of
            // the two points between must outweigh the contact. Without contact, a diagonal of 1
            // and a neighbour of 0 are enough. With contact both must weigh 1, since 1 + 0 is not
            // more than 1.
            const int one = pos + delta[k], other = pos + delta[(k + 1) % 4], diagonal = one + delta[(k + 1) % 4];
            if (!ON_BOARD1(diagonal)) continue;
            if (m_weight[diagonal] + std::max(m_weight[one], m_weight[other]) > m_contact[pos]) return true;
        }
        return false;
    }
    void Grow() {
        // Weights only rise here, so a point that qualifies once goes on qualifying, and the
        // result does not depend on the order of points. Each success shortens the list, which
        // ends the loop.
        for (bool grown = true; grown;) {
            grown = false;
            // Runs downwards because the last entry fills the gap of a removed one. That entry has
            // had its turn in this pass, so none is skipped.
            for (int i = m_open_count - 1; i >= 0; i--) {
                const int pos = m_open[i];
                if (!IsSurrounded(pos)) continue;
                m_domain[pos] = 1;
                m_weight[pos]++;
                m_open[i] = m_open[--m_open_count];
                grown = true;
            }
        }
    }
};

// A point between a lively black and a lively white stone is in both domains, unless it is a false
// margin. It has a neighbour that belongs to each colour alone, so both maps get it as marginal. A
// point in both domains without such neighbours becomes GRAY, and so does a point in neither.
static void classify_point(int pos, const eye_domains& domains, eye_data b_eye[], eye_data w_eye[]) {
    const bool black = domains.black[pos], white = domains.white[pos];
    bool next_to_black = false, next_to_white = false;  // to points that only this colour surrounds
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next)) continue;
        next_to_black |= domains.black[next] && !domains.white[next];
        next_to_white |= domains.white[next] && !domains.black[next];
    }
    auto set = [&](eye_data eye[], int color, bool own, bool others, bool next_to_own, bool next_to_other) {
        // A point that only the opponent surrounds keeps its cleared entry.
        if (!eye || (others && !own)) return;
        eye[pos].color = own && (!others || next_to_own) ? color : GRAY;
        eye[pos].marginal = eye[pos].color == color && (others || next_to_other);
    };
    set(b_eye, BLACK, black, white, next_to_black, next_to_white);
    set(w_eye, WHITE, white, black, next_to_white, next_to_black);
}

// Both domains are grown even if one map is null, since each map depends on the two together.
void make_domains(eye_data b_eye[], eye_data w_eye[], int owl_call) {
    eye_domains domains = {};
    if (b_eye) std::fill_n(b_eye, used_cells(), eye_data{});
    if (w_eye) std::fill_n(w_eye, used_cells(), eye_data{});
    for (const int pos : points_on_board) domains.lively[pos] = is_lively(pos, owl_call);
    DomainGrowth(BLACK, domains.black, domains.lively).Run(domains.false_margins, true);
    DomainGrowth(WHITE, domains.white, domains.lively).Run(domains.false_margins, false);
    for (const int pos : points_on_board) {
        // Lively stones are part of a domain but not of an eye space, so they get no colour here.
        if (!domains.lively[pos]) classify_point(pos, domains, b_eye, w_eye);
    }
    partition_eyespaces(b_eye, BLACK);
    partition_eyespaces(w_eye, WHITE);
}

// --- eye spaces

// Two marginal points do not hold a space together.
static void flood_eye_space(int origin, int pos, eye_data eye[]) {
    // Setting the origin also marks the point as visited, so it must come before the recursion.
    // The sizes gather in the origin's entry alone.
    eye[pos].origin = origin;
    eye[origin].esize++;
    eye[origin].msize += eye[pos].marginal;
    // In a row of inner, marginal, marginal, inner the fill stops in the middle and leaves two
    // spaces, each with esize 2 and msize 1.
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (ON_BOARD1(next) && eye[next].color == eye[pos].color && eye[next].origin == NO_MOVE &&
            !(eye[next].marginal && eye[pos].marginal)) {
            flood_eye_space(origin, next, eye);
        }
    }
}

void partition_eyespaces(eye_data eye[], int color) {
    if (!eye) return;
    for (const int pos : points_on_board) eye[pos].origin = NO_MOVE;
    for (const int pos : points_on_board) {
        if (eye[pos].color != color || eye[pos].origin != NO_MOVE) continue;
        // The first point met becomes the origin. Its counters restart at 0, so a map can be
        // partitioned again after its colours change.
        eye[pos].esize = eye[pos].msize = 0;
        flood_eye_space(pos, pos, eye);
    }
    for (const int pos : points_on_board) {
        eye_data& e = eye[pos];
        if (e.origin == NO_MOVE) continue;
        e.esize = eye[e.origin].esize;
        e.msize = eye[e.origin].msize;
        e.neighbor_count = e.marginal_neighbor_count = 0;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            // Only the origin is compared. Two adjacent marginal points of one space therefore
            // count as neighbours, although the fill does not step between them.
            if (!ON_BOARD1(next) || eye[next].origin != e.origin) continue;
            e.neighbor_count++;
            e.marginal_neighbor_count += eye[next].marginal;
        }
    }
}

// Copies what belongs to the space as a whole. The marginal flag and the neighbour counts belong
// to single points, so whoever changes them must keep them right.
void propagate_eye(int origin, eye_data eye[]) {
    const eye_data& source = eye[origin];
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin) continue;
        eye[pos].color = source.color;
        eye[pos].esize = source.esize;
        eye[pos].msize = source.msize;
        eye[pos].value = source.value;
    }
}

int find_eye_dragons(int origin, eye_data eye[], int eye_color, int dragons[], int max_dragons) {
    DEBUG_func(TRACE_EYE_DRAGONS, "find_eye_dragons: %1m %C\n", origin, eye_color);
    int found[BOARD_POINTS], count = 0;
    for (const int pos : points_on_board) {
        // A dragon is noted at the first of its stones that touches an inner point of the space.
        // Until then its other stones are tried too.
        if (board[pos] != eye_color || std::find(found, found + count, dragon[pos].origin) != found + count) continue;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (!ON_BOARD1(next) || eye[next].origin != origin || eye[next].marginal) continue;
            DEBUG_func(TRACE_EYE_DRAGONS, "  dragon: %1m %1m\n", pos, dragon[pos].origin);
            if (dragons && count < max_dragons) dragons[count] = dragon[pos].origin;
            // Kept even when dragons is full or null, so that no dragon is counted twice.
            found[count++] = dragon[pos].origin;
            break;
        }
    }
    return count;
}

// --- eye values

void set_eyevalue(eyevalue* e, int a, int b, int c, int d) {
    *e = {static_cast<unsigned char>(a), static_cast<unsigned char>(b), static_cast<unsigned char>(c),
          static_cast<unsigned char>(d)};
}

int min_eyes(const eyevalue* e) { return e->attacker_first; }
int max_eyes(const eyevalue* e) { return e->defender_first; }
int max_eye_threat(const eyevalue* e) { return e->defender_twice; }

// Two spaces played together: a move in one may be answered in the other.
void add_eyevalues(const eyevalue* e1, const eyevalue* e2, eyevalue* sum) {
    // All the values are read before sum is written, which is why sum may be one of the operands.
    const int a1 = e1->attacker_twice, b1 = e1->attacker_first, c1 = e1->defender_first, d1 = e1->defender_twice;
    const int a2 = e2->attacker_twice, b2 = e2->attacker_first, c2 = e2->defender_first, d2 = e2->defender_twice;
    // Example in field order: 0011 and 0011 give 0112. If one side takes the first space, the
    // other answers in the second, so b and c are both 1, and only two moves in a row make 0 or 2
    // eyes.
    const int a = std::min({a1 + c2, a2 + c1, std::max(a1 + b2, a2 + b1)});
    const int b = std::max(b1 + b2, std::min({a1 + d2, b1 + c2, a2 + d1, b2 + c1}));
    const int c = std::min(c1 + c2, std::max({a1 + d2, b1 + c2, a2 + d1, b2 + c1}));
    // Example: 0002 and 0011 meet the first condition, and d becomes max(min(1, 2), min(3, 1)) =
    // 1. The other formula would give 2.
    const bool chance = (c2 - b2 == 1 && d1 - c1 == 2) || (c1 - b1 == 1 && d2 - c2 == 2);
    const int d = chance ? std::max(std::min(c1 + d2, b2 + d1), std::min(c2 + d1, b1 + d2))
                         : std::max({d1 + b2, d2 + b1, std::min(d1 + c2, d2 + c1)});
    set_eyevalue(sum, a, b, c, d);
}

// Eyes beyond the second are worth nothing.
int eye_move_urgency(const eyevalue* e) {
    const int a = std::min<int>(e->attacker_twice, 2), b = std::min<int>(e->attacker_first, 2);
    const int c = std::min<int>(e->defender_first, 2), d = std::min<int>(e->defender_twice, 2);
    // With b equal to c it makes no difference who moves first. 1234 is cut to 1222 and gives 0,
    // while 0011 gives 2 and 0022 gives 4.
    return b == c ? 0 : c + d - a - b;
}

const char* eyevalue_to_string(const eyevalue* e) {
    static char text[30];
    const int a = e->attacker_twice, b = e->attacker_first, c = e->defender_first, d = e->defender_twice;
    // Counts above 9 need separators, as digits run together would be ambiguous. One trace line
    // cannot show two values, because the second call overwrites the first text.
    zg_snprintf(text, 29, std::max({a, b, c, d}) <= 9 ? "%d%d%d%d" : "[%d,%d,%d,%d]", a, b, c, d);
    return text;
}

// --- questions about a point, answered by the eye spaces of the dragon analysis

static bool in_white_eye(int pos) { return white_eye[pos].color == WHITE; }
static bool in_black_eye(int pos) { return black_eye[pos].color == BLACK; }

int is_eye_space(int pos) { return in_white_eye(pos) || in_black_eye(pos); }
int is_proper_eye_space(int pos) {
    return (in_white_eye(pos) && !white_eye[pos].marginal) || (in_black_eye(pos) && !black_eye[pos].marginal);
}
// The colour is not checked here. classify_point sets marginal only on points that it gives the
// owner's colour.
int is_marginal_eye_space(int pos) { return white_eye[pos].marginal || black_eye[pos].marginal; }
int max_eye_value(int pos) {
    // A point between the colours can lie in both maps, so the larger count is taken.
    return std::max(in_white_eye(pos) ? max_eyes(&white_eye[pos].value) : 0,
                    in_black_eye(pos) ? max_eyes(&black_eye[pos].value) : 0);
}
int is_halfeye(const half_eye_data heye[], int pos) { return heye[pos].type == HALF_EYE; }
int is_false_eye(const half_eye_data heye[], int pos) { return heye[pos].type == FALSE_EYE; }

}  // namespace zavgo
