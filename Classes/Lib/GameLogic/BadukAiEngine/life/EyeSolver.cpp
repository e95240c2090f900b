#include "BadukAiEngine/life/EyeSolver.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <vector>

// What an eye space is worth is found by playing it out. The space stands in a solid wall of its owner that has one
// more liberty outside. A space is worth two eyes when the wall lives by it alone, and one when the wall needs a second
// eye elsewhere. All positions of a shape are solved together, backwards from those where the wall falls: the attacker
// has to force it, so whatever goes round in circles lives.

namespace zavgo {

namespace {

typedef unsigned short point_set;

struct eye_position {
    point_set own, attackers;
    bool outside;  // the liberty outside is still there
    bool attacker_moves;
    int ko;  // point that may not be retaken at once, -1 for none
};

class ShapeSolver {
public:
    explicit ShapeSolver(const eye_shape& shape)
        : m_shape(shape), m_all(static_cast<point_set>((1 << shape.size) - 1)), m_sets(m_all + 1) {
        FillTables();
        const int positions = 4 * (2 * m_sets[m_all].ternary + 1);
        m_first_ko.assign(positions, NONE);
        m_last_step.assign(positions, NONE);
        m_moves.assign(positions, 0);
        m_falls_at_once.assign(positions, 0);
        for (int own = 0; own <= m_all; own++) {
            for (int attackers = m_all & ~own;; attackers = (attackers - 1) & ~own) {
                FindMovesOf(static_cast<point_set>(own), static_cast<point_set>(attackers));
                if (attackers == 0) break;
            }
        }
        for (size_t i = 0; i < m_ko_positions.size(); i++) FindMoves(m_ko_positions[i].position);
        FindCaptures(false, m_captured[false]);
        FindCaptures(true, m_captured[true]);
    }

    int Eyes(const eye_position& p) const {
        const int number = NumberOf(p);
        return !m_captured[false][number] ? 2 : !m_captured[true][number] ? 1 : 0;
    }
    // Attackers without any room in the space are as good as taken.
    point_set WithoutDead(point_set attackers) const {
        point_set alive = 0;
        for (point_set rest = attackers; rest;) {
            const point_set group = GroupOf(FirstOf(rest), attackers);
            if (HasRoom(group, m_shape.open, m_all & ~attackers)) alive |= group;
            rest &= ~group;
        }
        return alive;
    }

    enum Outcome { ILLEGAL, PLAYED, WALL_FALLS };
    // Moves are the points of the space, then the liberty outside, then a pass.
    Outcome Play(eye_position& p, int move) const {
        const int forbidden = p.ko;
        const bool attacker = p.attacker_moves;
        p.ko = NONE;
        p.attacker_moves = !attacker;
        if (move > m_shape.size) return PLAYED;
        if (move == m_shape.size) {
            const bool filled = attacker && p.outside;
            p.outside = false;
            return filled ? PLAYED : ILLEGAL;
        }
        const point_set stone = static_cast<point_set>(1 << move);
        if (move == forbidden || (p.own | p.attackers) & stone) return ILLEGAL;
        point_set &mine = attacker ? p.attackers : p.own, &others = attacker ? p.own : p.attackers;
        const point_set my_help = attacker ? m_shape.open : m_shape.walled;
        const point_set other_help = attacker ? m_shape.walled : m_shape.open;
        mine |= stone;

        point_set taken = 0;
        const point_set empty = EmptyPoints(p);
        for (point_set rest = m_shape.adjacent[move] & others; rest;) {
            const point_set group = GroupOf(FirstOf(rest), others);
            if (!HasRoom(group, other_help, empty)) taken |= group;
            rest &= ~group;
        }
        others &= ~taken;
        const point_set group = GroupOf(move, mine), liberties = m_sets[group].neighbors & EmptyPoints(p);
        if (taken && group == stone && !(group & my_help) && liberties == taken && !(taken & (taken - 1)))
            p.ko = FirstOf(taken);
        if (liberties || group & my_help) return PLAYED;
        return attacker && !WallHasLiberty(p) ? WALL_FALLS : ILLEGAL;
    }

private:
    static constexpr int NONE = -1;
    struct set_facts {
        int ternary;          // the set as a number to the base 3
        point_set neighbors;  // of any of its points
        point_set wall;       // points next to the wall when it has grown by these stones
        point_set groups[EYE_SHAPE_LIMIT];
    };
    struct step {
        int from, next;  // position before the move, another step to the same position
    };
    struct ko_position {
        eye_position position;
        int next;  // with the same stones
    };
    const eye_shape& m_shape;
    const point_set m_all;
    std::vector<set_facts> m_sets;
    // By position: numbers follow from the stones, and those with a ko come after all others
    std::vector<int> m_first_ko, m_last_step;
    std::vector<signed char> m_moves, m_falls_at_once;
    std::vector<ko_position> m_ko_positions;
    std::vector<step> m_steps;
    std::vector<eye_position> m_fallen;
    std::vector<char> m_captured[2];  // the wall alone, the wall with a second eye

    static int FirstOf(point_set set) { return __builtin_ctz(set); }
    point_set EmptyPoints(const eye_position& p) const { return m_all & ~(p.own | p.attackers); }
    point_set GroupOf(int point, point_set stones) const { return m_sets[stones].groups[point]; }
    bool HasRoom(point_set group, point_set help, point_set empty) const {
        return group & help || m_sets[group].neighbors & empty;
    }
    bool WallHasLiberty(const eye_position& p) const { return p.outside || m_sets[p.own].wall & EmptyPoints(p); }

    void FillTables() {
        for (int set = 1; set <= m_all; set++) {
            const int first = FirstOf(static_cast<point_set>(set)), rest = set & (set - 1);
            int power = 1;
            for (int i = 0; i < first; i++) power *= 3;
            m_sets[set].ternary = m_sets[rest].ternary + power;
            m_sets[set].neighbors = m_sets[rest].neighbors | m_shape.adjacent[first];
        }
        for (int set = 0; set <= m_all; set++) {
            m_sets[set].wall = m_shape.walled;
            for (int i = 0; i < m_shape.size; i++) {
                if (!(set >> i & 1)) continue;
                point_set group = 0, grown = static_cast<point_set>(1 << i);
                while (grown != group) {
                    group = grown;
                    grown |= m_sets[group].neighbors & set;
                }
                m_sets[set].groups[i] = group;
                if (group & m_shape.walled) m_sets[set].wall |= m_sets[group].neighbors;
            }
        }
    }

    int NumberOf(const eye_position& p) const {
        const int stones = m_sets[p.own].ternary + 2 * m_sets[p.attackers].ternary;
        const int number = 4 * stones + 2 * p.outside + p.attacker_moves;
        if (p.ko == NONE) return number;
        int i = m_first_ko[number];
        while (i != NONE && m_ko_positions[i].position.ko != p.ko) i = m_ko_positions[i].next;
        return i == NONE ? NONE : static_cast<int>(m_first_ko.size()) + i;
    }
    int AddKoPosition(eye_position p) {
        const int ko = p.ko;
        p.ko = NONE;
        int& first = m_first_ko[NumberOf(p)];
        p.ko = ko;
        m_ko_positions.push_back({p, first});
        first = static_cast<int>(m_ko_positions.size()) - 1;
        m_last_step.push_back(NONE);
        m_moves.push_back(0);
        m_falls_at_once.push_back(0);
        return static_cast<int>(m_first_ko.size()) + first;
    }

    bool StandsOnBoard(point_set own, point_set attackers) const {
        const point_set empty = m_all & ~(own | attackers);
        for (int i = 0; i < m_shape.size; i++) {
            if (own >> i & 1 && !HasRoom(GroupOf(i, own), m_shape.walled, empty)) return false;
            if (attackers >> i & 1 && !HasRoom(GroupOf(i, attackers), m_shape.open, empty)) return false;
        }
        return true;
    }
    void FindMovesOf(point_set own, point_set attackers) {
        if (!StandsOnBoard(own, attackers)) return;
        for (bool outside : {false, true}) {
            for (bool attacker_moves : {false, true}) FindMoves({own, attackers, outside, attacker_moves, NONE});
        }
    }
    void FindMoves(const eye_position p) {
        const int from = NumberOf(p);
        if (!WallHasLiberty(p)) m_fallen.push_back(p);
        for (int move = 0; move <= m_shape.size + 1; move++) {
            eye_position after = p;
            const Outcome outcome = Play(after, move);
            if (outcome == WALL_FALLS) m_falls_at_once[from] = 1;
            if (outcome != PLAYED) continue;
            int to = NumberOf(after);
            if (to == NONE) to = AddKoPosition(after);
            m_steps.push_back({from, m_last_step[to]});
            m_last_step[to] = static_cast<int>(m_steps.size()) - 1;
            m_moves[from]++;
        }
    }

    // The attacker needs one move that leads to a capture; the owner is lost when all of his do. With a second eye the
    // wall falls only when the attacker may enter that eye, its last liberty.
    void FindCaptures(bool second_eye, std::vector<char>& captured) const {
        captured.assign(m_moves.size(), 0);
        std::vector<signed char> moves_left = m_moves;
        std::vector<int> found;
        auto add = [&](int number) {
            if (captured[number]) return;
            captured[number] = 1;
            found.push_back(number);
        };
        auto attacker_moves = [&](int number) {
            const int plain = static_cast<int>(m_first_ko.size());
            return number < plain ? (number & 1) != 0 : m_ko_positions[number - plain].position.attacker_moves;
        };
        for (const eye_position& p : m_fallen) {
            if (p.attacker_moves || !second_eye) add(NumberOf(p));
        }
        for (size_t i = 0; i < m_falls_at_once.size() && !second_eye; i++) {
            if (m_falls_at_once[i]) add(static_cast<int>(i));
        }
        while (!found.empty()) {
            const int number = found.back();
            found.pop_back();
            for (int i = m_last_step[number]; i != NONE; i = m_steps[i].next) {
                const int before = m_steps[i].from;
                if (--moves_left[before] == 0 || attacker_moves(before)) add(before);
            }
        }
    }
};

// Every set of stones in one shape
std::vector<eye_solution> SolveShape(const eye_shape& shape) {
    const ShapeSolver solver(shape);
    std::vector<eye_solution> solutions(1 << shape.size);
    for (size_t stones = 0; stones < solutions.size(); stones++) {
        const point_set attackers = solver.WithoutDead(static_cast<point_set>(stones));
        int first[2], twice[2];
        point_set best_moves[2] = {};
        for (int attack : {0, 1}) {
            const eye_position start = {0, attackers, true, attack == 1, -1};
            first[attack] = twice[attack] = solver.Eyes(start);
            for (int move = 0; move < shape.size; move++) {
                eye_position p = start;
                if (solver.Play(p, move) != ShapeSolver::PLAYED) continue;
                if (solver.Eyes(p) == first[attack]) best_moves[attack] |= static_cast<point_set>(1 << move);
                p.ko = -1;
                p.attacker_moves = !p.attacker_moves;
                twice[attack] = attack ? std::min(twice[1], solver.Eyes(p)) : std::max(twice[0], solver.Eyes(p));
            }
        }
        auto count = [](int eyes) { return static_cast<unsigned char>(eyes); };
        solutions[stones] = {
            {count(twice[1]), count(first[1]), count(first[0]), count(twice[0])}, best_moves[1], best_moves[0]};
    }
    return solutions;
}

// The points in an order that mirrored and turned shapes share, as far as their surroundings tell them apart
std::vector<int> OrderOfPoints(const eye_shape& shape) {
    const int ROUNDS = 3;
    std::vector<unsigned> look(shape.size);
    for (int i = 0; i < shape.size; i++) look[i] = 1 + (shape.walled >> i & 1) + 2 * (shape.open >> i & 1);
    for (int round = 0; round < ROUNDS; round++) {
        const std::vector<unsigned> before = look;
        for (int i = 0; i < shape.size; i++) {
            look[i] *= 31;
            for (int k = 0; k < shape.size; k++) look[i] += shape.adjacent[i] >> k & 1 ? before[k] * before[k] + 7 : 0;
        }
    }
    std::vector<int> order(shape.size);
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(), [&](int a, int b) { return look[a] < look[b]; });
    return order;
}

}  // namespace

eye_solution solve_eye_shape(const eye_shape& shape, unsigned stones) {
    const size_t MOST_SHAPES = 5000;
    static std::map<std::vector<point_set>, std::vector<eye_solution>> solved;

    const std::vector<int> order = OrderOfPoints(shape);
    auto reorder = [&](unsigned set) {
        point_set result = 0;
        for (int i = 0; i < shape.size; i++) result |= static_cast<point_set>((set >> order[i] & 1) << i);
        return result;
    };
    auto order_back = [&](unsigned set) {
        point_set result = 0;
        for (int i = 0; i < shape.size; i++) result |= static_cast<point_set>((set >> i & 1) << order[i]);
        return result;
    };
    eye_shape ordered = {shape.size, {}, reorder(shape.walled), reorder(shape.open)};
    for (int i = 0; i < shape.size; i++) ordered.adjacent[i] = reorder(shape.adjacent[order[i]]);

    std::vector<point_set> key(ordered.adjacent, ordered.adjacent + shape.size);
    key.insert(key.end(), {ordered.walled, ordered.open});
    auto found = solved.find(key);
    if (found == solved.end()) {
        if (solved.size() == MOST_SHAPES) solved.clear();
        found = solved.emplace(key, SolveShape(ordered)).first;
    }
    eye_solution solution = found->second[reorder(stones)];
    solution.attacks = order_back(solution.attacks);
    solution.defenses = order_back(solution.defenses);
    return solution;
}

}  // namespace zavgo
