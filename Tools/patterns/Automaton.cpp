// Many patterns as one automaton, which reads the board outward from the anchor in a spiral

#include <algorithm>
#include <bit>
#include <utility>

#include "Patterns.h"

namespace Patterns {

namespace {

const int kReach = 18;                                                       // lines from the anchor
enum { kEmpty = 1, kOwn = 2, kOpponent = 4, kOutside = 8, kAnything = 15 };  // what a point may hold

// In the order of the generator's build_spiral_order
std::vector<Place> SpiralOrder() {
    const Place kSteps[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
    std::vector<Place> order{{0, 0}};
    std::set<Place> seen{{0, 0}};
    for (size_t k = 0; k < order.size(); ++k) {
        for (Place step : kSteps) {
            const Place next{order[k].row + step.row, order[k].column + step.column};
            if (std::abs(next.row) > kReach || std::abs(next.column) > kReach || !seen.insert(next).second) continue;
            order.push_back(next);
        }
    }
    return order;
}

int Allowed(const Pattern& pattern, Place from_anchor) {
    const Place place{from_anchor.row + pattern.anchor.row, from_anchor.column + pattern.anchor.column};
    // an edge is tested at one point just beyond it, in line with the anchor
    const bool in_column = from_anchor.column == 0, in_row = from_anchor.row == 0;
    if ((pattern.edges & kTop && in_column && place.row == -1) ||
        (pattern.edges & kBottom && in_column && place.row == pattern.Height()) ||
        (pattern.edges & kLeft && in_row && place.column == -1) ||
        (pattern.edges & kRight && in_row && place.column == pattern.Width())) {
        return kOutside;
    }
    const bool is_asked = std::ranges::any_of(pattern.labels, [&](const auto& label) { return label.second == place; });
    switch (pattern.At(place)) {
        case '~': return is_asked ? kEmpty | kOwn | kOpponent : kAnything;  // a point with a letter must exist
        case 'O': return kOwn;
        case 'X': return kOpponent;
        case 'o': return kOwn | kEmpty;
        case 'x': return kOpponent | kEmpty;
        default: return kEmpty;
    }
}

// What a pattern allows at each point of the spiral, up to the last point that matters
std::vector<int> Unrolled(const Pattern& pattern, const std::vector<Place>& order) {
    std::vector<int> allowed;
    size_t length = 0;
    for (size_t k = 0; k < order.size(); ++k) {
        allowed.push_back(Allowed(pattern, order[k]));
        if (allowed.back() != kAnything) length = k + 1;
    }
    allowed.resize(length);
    return allowed;
}

// Chains of patterns that end in the same way share their links.
class Links {
public:
    explicit Links(Automaton& automaton) : m_automaton(automaton) { m_automaton.links = {{}}; }
    int Chain(const std::vector<int>& patterns) {
        int next = 0;
        for (auto pattern = patterns.rbegin(); pattern != patterns.rend(); ++pattern) {
            const auto [known, is_new] = m_known.try_emplace({*pattern, next}, m_automaton.links.size());
            if (is_new) m_automaton.links.push_back({*pattern, next});
            next = known->second;
        }
        return next;
    }

private:
    Automaton& m_automaton;
    std::map<std::pair<int, int>, int> m_known;
};

}  // namespace

double Burden(const Pattern& pattern) {
    static const std::vector<Place> order = SpiralOrder();
    double burden = 0, fits = 1, step = 0;
    for (const unsigned allowed : Unrolled(pattern, order)) {
        fits *= allowed == kOutside ? 0.2 : std::popcount(allowed & ~kOutside) / 3.0;
        ++step;
        burden += fits * step * step;
    }
    return burden;
}

// A state is the set of patterns that still fit after k points. The states of one step follow each other, so that jumps
// between them are short.
Automaton BuildAutomaton(const std::vector<const Pattern*>& patterns) {
    static const std::vector<Place> order = SpiralOrder();
    std::vector<std::vector<int>> allowed;
    for (const Pattern* pattern : patterns) allowed.push_back(Unrolled(*pattern, order));

    Automaton automaton;
    Links links(automaton);
    automaton.states.resize(2);  // the first is unused
    std::vector<int> all(patterns.size());
    for (size_t i = 0; i < all.size(); ++i) all[i] = static_cast<int>(i);
    std::map<std::vector<int>, int> level{{all, 1}};
    for (size_t k = 0; !level.empty(); ++k) {
        std::map<std::vector<int>, int> next_level;
        for (const auto& [fitting, state] : level) {
            std::vector<int> complete, open;
            for (int i : fitting) (allowed[i].size() == k ? complete : open).push_back(i);
            automaton.states[state].link = links.Chain(complete);
            for (int code = 0; code < 4; ++code) {
                std::vector<int> left;
                for (int i : open) {
                    if (allowed[i][k] >> code & 1) left.push_back(i);
                }
                if (left.empty()) continue;
                const auto [known, is_new] = next_level.try_emplace(left, automaton.states.size());
                if (is_new) automaton.states.emplace_back();
                automaton.states[state].next[code] = known->second;
            }
        }
        level = std::move(next_level);
    }
    return automaton;
}

}  // namespace Patterns
