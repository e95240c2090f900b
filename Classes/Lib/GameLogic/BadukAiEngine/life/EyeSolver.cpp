#include "BadukAiEngine/life/EyeSolver.h"

#include <algorithm>
#include <array>
#include <bit>
#include <map>
#include <numeric>
#include <unordered_map>
#include <vector>

// What an eye space is worth is found by playing it out. The space stands in a solid wall of its owner that has one
// more liberty outside. A space is worth two eyes when the wall lives by it alone, and one when the wall needs a second
// eye elsewhere. The attacker has to force the wall's fall, so the wall lives if the moves go round in circles.

namespace zavgo {

namespace {

typedef unsigned point_set;
const int SETS = 1 << EYE_SHAPE_LIMIT, NONE = -1;

struct eye_position {
    point_set own, attackers;
    bool outside;  // the liberty outside is still there
    bool attacker_moves;
    int ko = NONE;  // point that may not be retaken at once
};

int first_of(point_set set) { return std::countr_zero(set); }

constexpr std::array<unsigned char, SETS> SIZES = [] {  // how many points a set holds
    std::array<unsigned char, SETS> sizes = {};
    for (int set = 1; set < SETS; set++) sizes[set] = static_cast<unsigned char>(sizes[set / 2] + set % 2);
    return sizes;
}();

// What is known of the positions of one shape
class Findings {
public:
    enum Finding : char { UNKNOWN, BEING_READ, TAKEN_FOR_SAFE, SAFE, FALLS };

    ~Findings() {
        for (Finding* finding : m_made) *finding = UNKNOWN;
    }
    Finding& Of(const eye_position& p, bool second_eye) {
        const int number =
            8 * (TERNARY[p.own] + 2 * TERNARY[p.attackers]) + 4 * p.outside + 2 * p.attacker_moves + second_eye;
        return p.ko == NONE ? m_plain[number] : m_with_ko[number * EYE_SHAPE_LIMIT + p.ko];
    }
    size_t Begin(Finding& finding) {
        finding = BEING_READ;
        m_made.push_back(&finding);
        return m_made.size();
    }
    // A position that is met again while it is being read counts as safe for the time being. If it falls after all,
    // everything that was found safe since then is forgotten.
    void End(Finding& finding, bool falls, size_t begun) {
        for (size_t i = begun; falls && finding == TAKEN_FOR_SAFE && i < m_made.size(); i++) {
            if (*m_made[i] == SAFE) *m_made[i] = UNKNOWN;
        }
        finding = falls ? FALLS : SAFE;
    }

private:
    static constexpr std::array<int, SETS> TERNARY = [] {  // a set as a number to the base 3
        std::array<int, SETS> numbers = {};
        for (int set = 1; set < SETS; set++) numbers[set] = 3 * numbers[set / 2] + set % 2;
        return numbers;
    }();
    static inline Finding m_plain[8 * (2 * TERNARY.back() + 1)];
    std::map<int, Finding> m_with_ko;
    std::vector<Finding*> m_made;
};

class ShapeSolver {
public:
    explicit ShapeSolver(const eye_shape& shape) : m_shape(shape), m_all((1u << shape.size) - 1) {
        m_beside[0] = 0;
        for (point_set set = 1; set <= m_all; set++) {
            m_beside[set] = m_beside[set & (set - 1)] | shape.adjacent[first_of(set)];
        }
    }

    eye_solution Solve(point_set stones) {
        const point_set attackers = WithoutDead(stones);
        const eye_position attack = {0, attackers, true, true}, defense = {0, attackers, true, false};
        const int least = Eyes(attack), most = least == 2 ? 2 : Eyes(defense);
        eye_solution solution = {};
        int fewest_of_all = least, most_of_all = most;
        for (int move = 0; move < m_shape.size; move++) {
            if (eye_position p = attack; Play(p, move) == PLAYED) {
                if (least != most && !Has(p, least + 1)) solution.attacks |= 1 << move;
                while (!Has({p.own, p.attackers, true, true}, fewest_of_all)) fewest_of_all--;
            }
            if (eye_position p = defense; Play(p, move) == PLAYED) {
                if (least != most && Has(p, most)) solution.defenses |= 1 << move;
                while (Has({p.own, p.attackers, true, false}, most_of_all + 1)) most_of_all++;
            }
        }
        auto count = [](int eyes) { return static_cast<unsigned char>(eyes); };
        solution.value = {count(fewest_of_all), count(least), count(most), count(most_of_all)};
        return solution;
    }

private:
    const eye_shape& m_shape;
    const point_set m_all;
    unsigned short m_beside[SETS];
    Findings m_findings;

    point_set EmptyPoints(const eye_position& p) const { return m_all & ~(p.own | p.attackers); }
    point_set Spread(point_set from, point_set within) const {
        for (point_set before = 0; from != before; from |= m_beside[from] & within) before = from;
        return from;
    }
    point_set Wall(const eye_position& p) const { return Spread(p.own & m_shape.walled, p.own); }
    point_set BesideWall(point_set wall) const { return m_shape.walled | m_beside[wall]; }
    bool HasLiberty(const eye_position& p, point_set wall) const {
        return p.outside || BesideWall(wall) & EmptyPoints(p);
    }
    // The stones that have a liberty, or help from beyond the space
    point_set WithRoom(point_set stones, point_set help, point_set empty) const {
        return Spread(stones & (help | m_beside[empty]), stones);
    }
    point_set WithoutDead(point_set attackers) const { return WithRoom(attackers, m_shape.open, m_all & ~attackers); }

    enum Outcome { ILLEGAL, PLAYED, WALL_FALLS };
    Outcome Play(eye_position& p, int move) const {
        const bool attacker = p.attacker_moves;
        const point_set stone = 1u << move;
        if (move == p.ko || (p.own | p.attackers) & stone) return ILLEGAL;
        point_set &mine = attacker ? p.attackers : p.own, &others = attacker ? p.own : p.attackers;
        const point_set my_help = attacker ? m_shape.open : m_shape.walled;
        const point_set other_help = attacker ? m_shape.walled : m_shape.open;
        mine |= stone;
        p.attacker_moves = !attacker;
        const point_set taken = m_beside[stone] & others ? others & ~WithRoom(others, other_help, EmptyPoints(p)) : 0;
        others &= ~taken;
        const bool alone = !(stone & my_help) && !(m_beside[stone] & ~others & ~taken);
        p.ko = alone && std::has_single_bit(taken) ? first_of(taken) : NONE;
        if (stone & WithRoom(mine, my_help, EmptyPoints(p))) return PLAYED;
        return attacker && !HasLiberty(p, Wall(p)) ? WALL_FALLS : ILLEGAL;
    }

    bool Has(const eye_position& p, int eyes) { return eyes == 0 || (eyes <= 2 && !Falls(p, eyes == 1)); }
    int Eyes(const eye_position& p) { return !Has(p, 1) ? 0 : Has(p, 2) ? 2 : 1; }

    // Rooms within the wall that the attacker can never fill
    int FinishedEyes(const eye_position& p, point_set wall) const {
        const point_set room = m_all & ~wall, liberties = BesideWall(wall);
        const point_set unfinished = room & (m_shape.open | p.own | (EmptyPoints(p) & ~liberties));
        int eyes = 0;
        for (point_set rest = room & ~Spread(unfinished, room); rest; rest &= ~Spread(rest & -rest, room)) eyes++;
        return eyes;
    }
    // Points that are neither wall nor within reach of the attacker's stones outside
    point_set PossibleEyes(const eye_position& p, point_set wall) const {
        const point_set outside = Spread(p.attackers & m_shape.open, p.attackers);
        return m_all & ~(wall | m_shape.open | m_beside[outside]);
    }

    bool Falls(const eye_position& p, bool second_eye) {
        Findings::Finding& finding = m_findings.Of(p, second_eye);
        if (finding == Findings::BEING_READ) finding = Findings::TAKEN_FOR_SAFE;
        if (finding != Findings::UNKNOWN) return finding == Findings::FALLS;
        const point_set wall = Wall(p), eyes = PossibleEyes(p, wall), first = eyes & -eyes;
        if (!(second_eye ? eyes : SIZES[eyes] > 2 || eyes & ~first & ~m_beside[first])) return true;
        if (!HasLiberty(p, wall) && (p.attacker_moves || !second_eye)) return true;
        if (FinishedEyes(p, wall) + second_eye >= 2) return false;
        const size_t begun = m_findings.Begin(finding);
        const bool falls = HasGoodMove(p, eyes, second_eye) == p.attacker_moves;
        m_findings.End(finding, falls, begun);
        return falls;
    }

    // Points with much eye space around them come first; then the liberty outside, or a pass.
    bool HasGoodMove(const eye_position& p, point_set eyes, bool second_eye) {
        const bool attacker = p.attacker_moves;
        point_set by_rank[MOST_RANK + 1] = {};
        for (point_set rest = EmptyPoints(p); rest; rest &= rest - 1) {
            const point_set point = rest & -rest, room = m_beside[point] & eyes;
            by_rank[room ? 2 * SIZES[room] + (point & eyes ? 0 : 3) : 0] |= point;
        }
        for (int rank = MOST_RANK; rank >= 0; rank--) {
            for (point_set rest = by_rank[rank]; rest; rest &= rest - 1) {
                eye_position next = p;
                const Outcome outcome = Play(next, first_of(rest));
                if (outcome == WALL_FALLS && !second_eye) return true;
                if (outcome == PLAYED && Falls(next, second_eye) == attacker) return true;
            }
        }
        if (attacker && p.outside && Falls({p.own, p.attackers, false, false}, second_eye)) return true;
        if (attacker && p.ko == NONE) return false;
        return Falls({p.own, p.attackers, p.outside, !attacker}, second_eye) == attacker;
    }
    static constexpr int MOST_RANK = 2 * 5 + 3;  // a half eye has a fifth neighbour
};

// A shape with its stones as one number: a bit for each pair of points, and three for each point
typedef unsigned __int128 shape_key;
struct key_hash {
    size_t operator()(shape_key key) const { return static_cast<size_t>(key ^ (key >> 64) * 0x9E3779B97F4A7C15u); }
};

shape_key key_of(const eye_shape& shape, point_set stones) {
    shape_key key = 1;
    for (int i = 0; i < shape.size; i++) key = key << i | (shape.adjacent[i] & ((1u << i) - 1));
    for (point_set set : {point_set{shape.walled}, point_set{shape.open}, stones}) key = key << shape.size | set;
    return key;
}

// The points in an order that mirrored and turned shapes share, as far as their surroundings tell them apart
std::array<int, EYE_SHAPE_LIMIT> order_of_points(const eye_shape& shape, point_set stones) {
    const int ROUNDS = 3;
    std::array<unsigned, EYE_SHAPE_LIMIT> look = {};
    for (int i = 0; i < shape.size; i++) {
        look[i] = 1 + (shape.walled >> i & 1) + 2 * (shape.open >> i & 1) + 4 * (stones >> i & 1);
    }
    for (int round = 0; round < ROUNDS; round++) {
        const auto before = look;
        for (int i = 0; i < shape.size; i++) {
            look[i] *= 31;
            for (int k = 0; k < shape.size; k++) look[i] += shape.adjacent[i] >> k & 1 ? before[k] * before[k] + 7 : 0;
        }
    }
    std::array<int, EYE_SHAPE_LIMIT> order;
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.begin() + shape.size, [&](int a, int b) { return look[a] < look[b]; });
    return order;
}

template <class Solve>
eye_solution remembered(const eye_shape& shape, point_set stones, Solve solve) {
    const size_t MOST_SHAPES = 100000;
    static std::unordered_map<shape_key, eye_solution, key_hash> solved;
    const shape_key key = key_of(shape, stones);
    if (const auto found = solved.find(key); found != solved.end()) return found->second;
    if (solved.size() == MOST_SHAPES) solved.clear();
    return solved[key] = solve();
}

eye_solution solve_in_order(const eye_shape& shape, point_set stones) {
    const auto order = order_of_points(shape, stones);
    auto reorder = [&](point_set set) {
        unsigned short result = 0;
        for (int i = 0; i < shape.size; i++) result |= (set >> order[i] & 1) << i;
        return result;
    };
    auto order_back = [&](point_set set) {
        unsigned short result = 0;
        for (int i = 0; i < shape.size; i++) result |= (set >> i & 1) << order[i];
        return result;
    };
    eye_shape ordered = {shape.size, {}, reorder(shape.walled), reorder(shape.open)};
    for (int i = 0; i < shape.size; i++) ordered.adjacent[i] = reorder(shape.adjacent[order[i]]);
    const eye_solution solution =
        remembered(ordered, reorder(stones), [&] { return ShapeSolver(ordered).Solve(reorder(stones)); });
    return {solution.value, order_back(solution.attacks), order_back(solution.defenses)};
}

}  // namespace

eye_solution solve_eye_shape(const eye_shape& shape, unsigned stones) {
    return remembered(shape, stones, [&] { return solve_in_order(shape, stones); });
}

}  // namespace zavgo
