#include <algorithm>
#include <vector>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/EyeSolver.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// The value of an eye space and the points that decide over it. Small spaces are played out, large ones are judged by
// their size. A half eye is a point of the space with one more point beyond it, through which the opponent may enter.

namespace zavgo {

struct eye_vertex {
    int pos;  // 0 for the point beyond a half eye
    bool marginal, stone;
};

// What is found out about a space: the vital points, and the best of them
struct eye_reading {
    eyevalue value;
    int attack_point, defense_point;
    std::vector<int> attacks, defenses;
};

class EyeSpace {
public:
    // whole_eye: a half eye that is to count as a whole one, or 0
    EyeSpace(int origin, const eye_data eye[], const half_eye_data heye[], int whole_eye) : m_eye(eye), m_heye(heye) {
        for (const int pos : points_on_board) {
            if (eye[pos].origin != origin) continue;
            m_vertices.push_back({pos, eye[pos].marginal != 0, board[pos] != EMPTY});
            if (heye[pos].type == HALF_EYE && pos != whole_eye) m_vertices.push_back({NO_MOVE, true, false});
        }
        m_color = eye[origin].color;
        m_known = static_cast<int>(m_vertices.size()) <= EYE_SHAPE_LIMIT &&
                  eye[origin].esize - eye[origin].msize <= EYE_INNER_LIMIT;
        if (m_known) SetShape();
    }

    // False for a space that is too large to be played out
    bool Read(eye_reading& reading) const {
        if (!m_known) return false;
        const eye_solution solution = solve_eye_shape(m_shape, m_stones);
        reading = {solution.value, NO_MOVE, NO_MOVE, {}, {}};
        if (eye_move_urgency(&solution.value) <= 0) return true;
        for (int i = 0; i < m_shape.size; i++) {
            if (m_vertices[i].stone) continue;
            if (solution.attacks >> i & 1) AddVitalPoint(i, true, reading.attacks);
            if (solution.defenses >> i & 1) AddVitalPoint(i, false, reading.defenses);
        }
        reading.attack_point = ChooseVitalPoint(reading.attacks, false);
        reading.defense_point = ChooseVitalPoint(reading.defenses, true);
        DEBUG_func(TRACE_EYES, "  vital points: %1m (attack) %1m (defense)\n", reading.attack_point,
                   reading.defense_point);
        return true;
    }

    // Marks where the opponent has to play first to fill a space of one eye from within.
    void MarkFillingPoints(const eyevalue& value, int filling_points[]) const {
        const auto is_marginal = [](const eye_vertex& v) { return v.marginal; };
        const auto is_empty = [](const eye_vertex& v) { return !v.stone; };
        if (min_eyes(&value) != 1 || max_eyes(&value) != 1 ||
            std::any_of(m_vertices.begin(), m_vertices.end(), is_marginal) ||
            std::count_if(m_vertices.begin(), m_vertices.end(), is_empty) < 2) {
            return;
        }
        const int NO_CHOICE = 3;
        int threats[EYE_SHAPE_LIMIT], least = 2;
        for (int i = 0; i < m_shape.size; i++) {
            threats[i] = NO_CHOICE;
            if (m_vertices[i].stone) continue;
            const eyevalue filled = solve_eye_shape(m_shape, m_stones | 1u << i).value;
            if (max_eyes(&filled) <= 1) threats[i] = max_eye_threat(&filled);
            least = std::min(least, threats[i]);
        }
        for (int i = 0; i < m_shape.size; i++) {
            if (threats[i] != least) continue;
            filling_points[m_vertices[i].pos] = 1;
            if (verbose) gprintf("Eyefilling point at %1m\n", m_vertices[i].pos);
        }
    }

private:
    const eye_data* m_eye;
    const half_eye_data* m_heye;
    int m_color;
    std::vector<eye_vertex> m_vertices;
    bool m_known;
    eye_shape m_shape = {};
    unsigned m_stones = 0;

    bool AreNeighbors(int i, int k) const {
        const int one = m_vertices[i].pos, other = m_vertices[k].pos;
        if (one == NO_MOVE || other == NO_MOVE) return one == NO_MOVE ? i == k + 1 : k == i + 1;
        return std::abs(one - other) == 1 || std::abs(one - other) == 20;
    }
    void SetShape() {
        m_shape.size = static_cast<int>(m_vertices.size());
        for (int i = 0; i < m_shape.size; i++) {
            const eye_vertex& v = m_vertices[i];
            int around = 4;  // stones next to the point
            for (int k = 0; k < m_shape.size; k++) {
                if (!AreNeighbors(i, k)) continue;
                m_shape.adjacent[i] |= 1 << k;
                around--;
            }
            for (int k = 0; k < 4 && v.pos != NO_MOVE; k++) around -= board[v.pos + delta[k]] == GRAY;
            if (around > v.marginal) m_shape.walled |= 1 << i;
            if (v.marginal) m_shape.open |= 1 << i;
            if (v.stone) m_stones |= 1u << i;
        }
    }

    void AddVitalPoint(int i, bool attack, std::vector<int>& points) const {
        if (m_vertices[i].pos != NO_MOVE) {
            points.push_back(m_vertices[i].pos);
            return;
        }
        const half_eye_data& half = m_heye[m_vertices[i - 1].pos];
        points.insert(points.end(), attack ? half.attack_point : half.defense_point,
                      attack ? half.attack_point + half.num_attacks : half.defense_point + half.num_defenses);
    }
    // The point with the most of the space around it, stones before empty points
    int ChooseVitalPoint(const std::vector<int>& points, bool by_owner) const {
        const int LEAST_SCORE = 2, UNSAFE = 5;
        int best = NO_MOVE, best_score = -10;
        for (int pos : points) {
            int score = 0;
            for (int k = 0; k < 8; k++) {
                const int next = pos + delta[k];
                if (!ON_BOARD1(next) || m_eye[next].color != m_color || m_eye[next].marginal) continue;
                score += k >= 4 ? 1 : board[next] == EMPTY ? 2 : 3;
            }
            if (score == 0) score = LEAST_SCORE;
            if (by_owner && safe_move(pos, m_color) != WIN) score = score == UNSAFE ? LEAST_SCORE : score - UNSAFE;
            if (score <= best_score) continue;
            best = pos;
            best_score = score;
        }
        return best;
    }
};

// --- half eyes of the space whose deciding points lie in the space itself, so that one move may decide both

struct half_eye_choice {
    int pos, attack, defense;
};

static int point_inside(const int points[], int count, int origin, const eye_data eye[]) {
    for (int i = 0; i < count; i++) {
        if (eye[points[i]].origin == origin) return points[i];
    }
    return NO_MOVE;
}

static half_eye_choice find_combination(int origin, const eye_data eye[], const half_eye_data heye[]) {
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin || heye[pos].type != HALF_EYE) continue;
        const half_eye_data& half = heye[pos];
        const int attack = point_inside(half.attack_point, half.num_attacks, origin, eye);
        const int defense = point_inside(half.defense_point, half.num_defenses, origin, eye);
        if (attack != NO_MOVE || defense != NO_MOVE) return {pos, attack, defense};
    }
    return {NO_MOVE, NO_MOVE, NO_MOVE};
}

static bool contains(const std::vector<int>& points, int pos) {
    return std::find(points.begin(), points.end(), pos) != points.end();
}

// The move that decides over the half eye may also be vital for the rest of the space. `whole` is the reading with a
// whole eye in place of the half eye.
static void read_combination(const half_eye_choice& half, const eye_reading& whole, eye_reading& reading) {
    eyevalue& value = reading.value;
    if (half.attack != NO_MOVE && min_eyes(&whole.value) < min_eyes(&value) && contains(whole.attacks, half.attack)) {
        value.attacker_twice = whole.value.attacker_twice;
        value.attacker_first = whole.value.attacker_first;
        reading.attack_point = whole.attack_point;
        reading.attacks = {half.attack};
    }
    if (half.defense != NO_MOVE && max_eyes(&whole.value) > max_eyes(&value) &&
        contains(whole.defenses, half.defense)) {
        value.defender_first = whole.value.defender_first;
        value.defender_twice = whole.value.defender_twice;
        reading.defense_point = whole.defense_point;
        reading.defenses = {half.defense};
    }
    if (min_eyes(&value) == max_eyes(&value)) return;
    if (reading.attack_point == NO_MOVE) reading.attack_point = half.attack != NO_MOVE ? half.attack : half.defense;
    if (reading.defense_point == NO_MOVE) reading.defense_point = half.defense;
}

// The only half eye that is closer to an eye than to none, 0 for none or several
static int almost_whole_eye(int origin, const eye_data eye[], const half_eye_data heye[]) {
    int found = NO_MOVE, count = 0;
    for (const int pos : points_on_board) {
        if (eye[pos].origin != origin || heye[pos].type != HALF_EYE || heye[pos].value >= 3.0f) continue;
        found = pos;
        count++;
    }
    return count == 1 ? found : NO_MOVE;
}

static void store_vital_points(int origin, int color, const eye_reading& reading) {
    vital_eye_points& vital = (color == WHITE ? white_vital_points : black_vital_points)[origin];
    vital = {};
    std::copy_n(reading.attacks.begin(), std::min<size_t>(3, reading.attacks.size()), vital.attack_points);
    std::copy_n(reading.defenses.begin(), std::min<size_t>(3, reading.defenses.size()), vital.defense_points);
}

int read_eye_space(int origin, eyevalue* value, int* attack_point, int* defense_point, const eye_data eye[],
                   const half_eye_data heye[], int add_moves, int eyefilling_points[]) {
    const EyeSpace space(origin, eye, heye, NO_MOVE);
    eye_reading reading, whole;
    if (!space.Read(reading)) return 0;
    if (eyefilling_points) space.MarkFillingPoints(reading.value, eyefilling_points);

    const half_eye_choice half = find_combination(origin, eye, heye);
    if (half.pos != NO_MOVE && EyeSpace(origin, eye, heye, half.pos).Read(whole))
        read_combination(half, whole, reading);
    const int almost_whole = almost_whole_eye(origin, eye, heye);
    if (almost_whole != NO_MOVE && EyeSpace(origin, eye, heye, almost_whole).Read(whole) &&
        max_eyes(&whole.value) > max_eyes(&reading.value)) {
        reading = whole;
    }

    *value = reading.value;
    if (attack_point) *attack_point = reading.attack_point;
    if (defense_point) *defense_point = reading.defense_point;
    if (add_moves) store_vital_points(origin, eye[origin].color, reading);
    return 1;
}

void compute_eyes(int pos, eyevalue* value, int* attack_point, int* defense_point, eye_data eye[], half_eye_data heye[],
                  int add_moves) {
    if (attack_point) *attack_point = NO_MOVE;
    if (defense_point) *defense_point = NO_MOVE;
    if (debug & TRACE_EYES) print_eye_space(pos, eye, heye);
    if (read_eye_space(pos, value, attack_point, defense_point, eye, heye, add_moves, nullptr)) return;
    const int room = eye[pos].esize - 2 * eye[pos].msize, eyes = room >= 4 ? 2 : room >= 1 ? 1 : 0;
    set_eyevalue(value, eyes, eyes, eyes, eyes);
}

}  // namespace zavgo
