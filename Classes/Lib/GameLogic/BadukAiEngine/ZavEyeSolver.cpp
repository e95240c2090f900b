#include "ZavEyeSolver.h"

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
    int ko;        // point that may not be retaken at once, -1 for none
    bool outside;  // the liberty outside is still there
    bool attacker_moves;
};

class ShapeSolver {
public:
    ShapeSolver(const eye_shape& shape, bool second_eye)
        : m_shape(shape), m_second_eye(second_eye), m_all(static_cast<point_set>((1 << shape.size) - 1)) {
        m_neighbors.assign(m_all + 1, 0);
        m_ternary.assign(m_all + 1, 0);
        for (int set = 1; set <= m_all; set++) {
            const int rest = set & (set - 1);
            int first = 0, power = 1;
            for (; !(set >> first & 1); first++) power *= 3;
            m_neighbors[set] = m_neighbors[rest] | shape.adjacent[first];
            m_ternary[set] = m_ternary[rest] + power;
        }
        m_numbers.assign(4 * (shape.size + 1) * (2 * m_ternary[m_all] + 1), -1);
        for (int stones = 0; stones <= m_all; stones++) {
            const point_set attackers = static_cast<point_set>(stones);
            if (WithoutDead(attackers) != attackers) continue;
            NumberOf({0, attackers, -1, true, true});
            NumberOf({0, attackers, -1, true, false});
        }
        for (size_t i = 0; i < m_positions.size(); i++) FindMoves(static_cast<int>(i));
        FindCaptures();
    }

    // Attackers without any room in the space are as good as taken.
    point_set WithoutDead(point_set attackers) const {
        point_set alive = 0;
        for (point_set rest = attackers; rest;) {
            const point_set group = GroupOf(rest, attackers);
            if (group & m_shape.open || m_neighbors[group] & m_all & ~attackers) alive |= group;
            rest &= ~group;
        }
        return alive;
    }

    // Moves are the points of the space, then the liberty outside, then a pass. False for an illegal move
    bool Play(eye_position& p, int move) const {
        const int forbidden = p.ko;
        const bool attacker = p.attacker_moves;
        p.ko = -1;
        p.attacker_moves = !attacker;
        if (move > m_shape.size) return true;
        if (move == m_shape.size) {
            const bool filled = attacker && p.outside;
            p.outside = false;
            return filled;
        }
        const point_set stone = static_cast<point_set>(1 << move);
        if (move == forbidden || (p.own | p.attackers) & stone) return false;
        point_set &mine = attacker ? p.attackers : p.own, &others = attacker ? p.own : p.attackers;
        const point_set my_help = attacker ? m_shape.open : m_shape.walled;
        const point_set other_help = attacker ? m_shape.walled : m_shape.open;
        mine |= stone;

        point_set taken = 0;
        const point_set empty = EmptyPoints(p);
        for (point_set rest = m_neighbors[stone] & others; rest;) {
            const point_set group = GroupOf(rest, others);
            if (!(group & other_help) && !(m_neighbors[group] & empty)) taken |= group;
            rest &= ~group;
        }
        others &= ~taken;
        const point_set group = GroupOf(stone, mine), liberties = m_neighbors[group] & EmptyPoints(p);
        if (group == stone && !(group & my_help) && liberties == taken && !(taken & (taken - 1))) p.ko = FirstOf(taken);
        if (liberties) return true;
        if (attacker) return group & m_shape.open || HasFallen(p);
        return group & m_shape.walled && (m_second_eye || WallHasLiberty(p));
    }

    bool IsCaptured(const eye_position& p) const { return HasFallen(p) || m_captured[m_numbers[IndexOf(p)]]; }

private:
    const eye_shape& m_shape;
    const bool m_second_eye;
    const point_set m_all;
    std::vector<point_set> m_neighbors;  // of every set
    std::vector<int> m_ternary;          // sets as numbers to the base 3
    std::vector<int> m_numbers;          // by the index of a position, -1 for positions that do not occur
    std::vector<eye_position> m_positions;
    std::vector<int> m_moves_left;  // by position: moves that do not lead to a capture
    struct Step {
        int from, next;  // position before the move, another step to the same position
    };
    std::vector<Step> m_steps;
    std::vector<int> m_last_step;  // by the position reached
    std::vector<char> m_captured;

    static int FirstOf(point_set set) { return set ? __builtin_ctz(set) : -1; }
    point_set EmptyPoints(const eye_position& p) const { return m_all & ~(p.own | p.attackers); }
    // The group of the first of some stones
    point_set GroupOf(point_set some, point_set stones) const {
        point_set group = 0, grown = some & -some;
        while (grown != group) {
            group = grown;
            grown |= m_neighbors[group] & stones;
        }
        return group;
    }
    bool WallHasLiberty(const eye_position& p) const {
        if (p.outside) return true;
        point_set wall = p.own & m_shape.walled, grown = wall;
        while ((grown |= m_neighbors[wall] & p.own) != wall) wall = grown;
        return (m_shape.walled | m_neighbors[wall]) & EmptyPoints(p);
    }
    // The last liberty is taken, or is a second eye that the attacker may enter now.
    bool HasFallen(const eye_position& p) const { return (!m_second_eye || p.attacker_moves) && !WallHasLiberty(p); }

    int IndexOf(const eye_position& p) const {
        const int stones = m_ternary[p.own] + 2 * m_ternary[p.attackers];
        return 4 * (stones * (m_shape.size + 1) + p.ko + 1) + 2 * p.outside + p.attacker_moves;
    }
    int NumberOf(const eye_position& p) {
        int& number = m_numbers[IndexOf(p)];
        if (number == -1) {
            number = static_cast<int>(m_positions.size());
            m_positions.push_back(p);
            m_last_step.push_back(-1);
        }
        return number;
    }
    void FindMoves(int from) {
        const eye_position p = m_positions[from];
        m_moves_left.push_back(0);
        if (HasFallen(p)) return;
        for (int move = 0; move <= m_shape.size + 1; move++) {
            eye_position after = p;
            if (!Play(after, move)) continue;
            const int to = NumberOf(after);
            m_steps.push_back({from, m_last_step[to]});
            m_last_step[to] = static_cast<int>(m_steps.size()) - 1;
            m_moves_left[from]++;
        }
    }
    // The attacker needs one move that leads to a capture; the owner is lost when all of his do.
    void FindCaptures() {
        m_captured.assign(m_positions.size(), 0);
        std::vector<int> found;
        for (size_t i = 0; i < m_positions.size(); i++) {
            if (HasFallen(m_positions[i])) found.push_back(static_cast<int>(i));
        }
        for (int position : found) m_captured[position] = 1;
        while (!found.empty()) {
            const int position = found.back();
            found.pop_back();
            for (int step = m_last_step[position]; step != -1; step = m_steps[step].next) {
                const int before = m_steps[step].from;
                if (m_captured[before] || (--m_moves_left[before] > 0 && !m_positions[before].attacker_moves)) continue;
                m_captured[before] = 1;
                found.push_back(before);
            }
        }
    }
};

// Every set of stones in one shape
std::vector<eye_solution> SolveShape(const eye_shape& shape) {
    const ShapeSolver alone(shape, false), supported(shape, true);
    auto eyes = [&](const eye_position& p) { return !alone.IsCaptured(p) ? 2 : !supported.IsCaptured(p) ? 1 : 0; };
    std::vector<eye_solution> solutions(1 << shape.size);
    for (size_t stones = 0; stones < solutions.size(); stones++) {
        const point_set attackers = alone.WithoutDead(static_cast<point_set>(stones));
        int first[2], twice[2];
        point_set best_moves[2] = {};
        for (int attack : {0, 1}) {
            const eye_position start = {0, attackers, -1, true, attack == 1};
            first[attack] = twice[attack] = eyes(start);
            for (int move = 0; move < shape.size; move++) {
                eye_position p = start;
                if (!alone.Play(p, move)) continue;
                if (eyes(p) == first[attack]) best_moves[attack] |= 1 << move;
                p.ko = -1;
                p.attacker_moves = !p.attacker_moves;
                twice[attack] = attack ? std::min(twice[1], eyes(p)) : std::max(twice[0], eyes(p));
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
    const size_t MOST_SHAPES = 20000;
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
