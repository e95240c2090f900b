// A pattern begins as the surroundings of a right move that no pattern proposes, and is changed point by point for as
// long as that helps. The best of several such beginnings is kept. Later rounds draw each pattern again, with all the
// others in place.

#include "Harvest.h"

#include <algorithm>
#include <array>
#include <bit>
#include <iostream>
#include <numeric>
#include <random>
#include <utility>

#include "Ranking.h"

namespace Problems {

namespace {

constexpr uint64_t Bit(int cell) { return uint64_t{1} << cell; }
int Distance(int cell) { return std::max(std::abs(cell / kSide - kReach), std::abs(cell % kSide - kReach)); }

// A choice as a drawing would see it under one symmetry
struct View {
    uint64_t own, opponent, group;
    int choice, symmetry;

    uint64_t Faults(const Rule& rule) const {
        return (own & rule.not_own) | (opponent & rule.not_opponent) | (~(own ^ opponent) & rule.not_empty);
    }
    int Holds(int cell) const { return (own >> cell & 1) | (opponent >> cell & 1) << 1; }  // 3: no board
    int LinesTo(int step) const {
        int lines = 0;
        while (lines < kReach && Holds(kMiddle + (lines + 1) * step) != 3) ++lines;
        return lines == kReach ? kNoEdge : lines;
    }
};

class Harvester {
public:
    Harvester(std::vector<Sample> samples, std::set<std::string> shapes, float cost)
        : m_defends(samples[0].database == kDefence),
          m_test_cost(cost / 10),
          m_ranking(std::move(samples), cost),
          m_shapes(std::move(shapes)) {
        for (int cell = 0; cell < kCells; ++cell) {
            for (int t = 0; t < 8; ++t) {
                const int there = m_turned[t][cell] = Turned(cell, t), margin = kReach - kAskedReach;
                m_asked[t][cell] = (there / kSide - margin) * kAskedSide + there % kSide - margin;
            }
        }
        for (int i = 0; i < m_ranking.Choices() * 8; ++i) AddView(i / 8, i % 8);
    }

    // The search begins with the old rule, if there is one, and then tries new beginnings.
    void Redraw(const Frame& frame, int number, std::optional<Rule>& rule) {
        const int kBeginnings = 10, kMostBeginnings = 200;
        m_frame = &frame;
        m_ranking.Withdraw(number);
        if (rule && frame.words.empty()) m_shapes.erase(ShapeOf(*rule));
        float best = rule ? Settle(*rule) : 0;
        for (int i = 0; i < kBeginnings || (!rule && i < kMostBeginnings); ++i) {
            std::optional<Rule> other = i == 0 && rule ? rule : Begin();
            if (!other || !Improve(*other)) continue;
            const float gain = Settle(*other);
            if ((rule && gain <= best) || (frame.words.empty() && m_shapes.contains(ShapeOf(*other)))) continue;
            best = gain;
            rule = other;
        }
        if (rule && frame.words.empty()) m_shapes.insert(ShapeOf(*rule));
        if (rule) m_ranking.Propose(number, Matches(*rule), rule->value);
    }
    const Ranking& Ranked() const { return m_ranking; }

private:
    const bool m_defends;
    const float m_test_cost;  // of the readings that a move needs once it fits the drawing
    Ranking m_ranking;
    std::set<std::string> m_shapes;
    std::vector<View> m_views[kNoEdge + 1][kNoEdge + 1];  // by the edges of a drawing
    int m_turned[8][kCells], m_asked[8][kCells];
    std::mt19937 m_random;
    const Frame* m_frame = nullptr;

    void AddView(int number, int symmetry) {
        const Choice& choice = m_ranking.ChoiceAt(number);
        View view = {0, 0, 0, number, symmetry};
        for (int cell = 0; cell < kCells; ++cell) {
            const int there = m_turned[symmetry][cell];
            view.own |= (choice.own >> there & 1) << cell;
            view.opponent |= (choice.opponent >> there & 1) << cell;
            view.group |= (choice.group >> there & 1) << cell;
        }
        const int below = view.LinesTo(kSide), left = view.LinesTo(-1);
        m_views[kNoEdge][kNoEdge].push_back(view);
        if (below != kNoEdge) m_views[below][kNoEdge].push_back(view);
        if (below != kNoEdge && left != kNoEdge) m_views[below][left].push_back(view);
    }

    // --- where a rule fits

    bool Answer(const View& view, int cell, int question) const {
        return m_ranking.ChoiceAt(view.choice).answers[m_asked[view.symmetry][cell]] >> question & 1;
    }

    // Calls `visit` for each view that fits the rule, or if `nearly` also for those that fit in all cells but one: with
    // the view, that cell as a bit, and whether the move passes the rule's tests.
    template <class Visit>
    void ForViews(const Rule& rule, bool nearly, Visit visit) const {
        const bool may_be_taken = HasClass("PC_NO_SAFETY_CHECK"), for_both = HasClass("PC_SAFE_FOR_OPPONENT");
        const uint64_t listed = rule.Drawn() & ~(m_defends ? rule.not_own : rule.not_opponent);
        for (const View& view : m_views[rule.below][rule.left]) {
            const uint64_t faults = view.Faults(rule);
            if ((nearly ? faults & (faults - 1) : faults) || !(view.group & listed)) continue;
            const auto holds = [&](const Rule::Condition& c) { return Answer(view, c.cell, c.question) == c.answer; };
            const bool allowed = m_ranking.IsAllowed(view.choice, may_be_taken, for_both);
            visit(view, faults, allowed && std::ranges::all_of(rule.conditions, holds));
        }
    }

    std::vector<int> Matches(const Rule& rule, int* tested = nullptr) const {
        std::vector<int> choices;
        ForViews(rule, false, [&](const View& view, uint64_t, bool passes) {
            if (tested) ++*tested;
            if (passes && (choices.empty() || choices.back() != view.choice)) choices.push_back(view.choice);
        });
        return choices;
    }

    // --- what makes a drawing

    bool HasClass(const char* name) const { return std::ranges::count(m_frame->pattern->classes, name) != 0; }

    // The search counts a defender's move, with all that it joins, as part of the group, unless the pattern's class
    // says otherwise. So an own stone has to be near the move, with no opponent in between.
    bool HoldsOnToTheGroup(const Rule& rule) const {
        if (!m_defends || HasClass("PC_OWL_SPECIAL") || HasClass("PC_CUT")) return true;
        for (int cell = 0; cell < kCells; ++cell) {
            if (rule.At(cell) != 'O' || Distance(cell) > 2) continue;
            const int down = cell / kSide - kReach, right = cell % kSide - kReach;
            const int between = kMiddle + down / 2 * kSide + right / 2;
            if (between == kMiddle || rule.not_opponent & Bit(between)) return true;
        }
        return false;
    }

    // Whether the drawing has a stone of the group, a stone for the anchor, and enough points that all hang together
    bool IsShape(const Rule& rule) const {
        const uint64_t own = rule.not_empty & rule.not_opponent, opponent = rule.not_empty & rule.not_own;
        if (!(m_defends ? own : opponent) || !(m_frame->pattern->own_anchor ? own : opponent)) return false;
        const uint64_t kFirstColumn = 0x40810204081, drawn = rule.Drawn() | Bit(kMiddle);
        uint64_t reached = Bit(kMiddle);
        for (int step = 0; step < kSide; ++step) {
            const uint64_t wide = reached | (reached << 1 & ~kFirstColumn) | (reached & ~kFirstColumn) >> 1;
            reached =
                (step ? wide | reached << kSide | reached >> kSide : wide | wide << kSide | wide >> kSide) & drawn;
        }
        return reached == drawn && std::popcount(rule.Drawn()) >= 4 && HoldsOnToTheGroup(rule);
    }

    // The drawn own stones that are connected with the move
    static uint64_t Joined(const Rule& rule) {
        uint64_t joined = Bit(kMiddle);
        for (int step = 0; step < kSide; ++step) {
            for (int cell = 0; cell < kCells; ++cell) {
                const bool above = cell >= kSide && joined & Bit(cell - kSide);
                const bool below = cell + kSide < kCells && joined & Bit(cell + kSide);
                const bool left = cell % kSide && joined & Bit(cell - 1);
                const bool right = (cell + 1) % kSide && joined & Bit(cell + 1);
                if (rule.At(cell) == 'O' && (above || below || left || right)) joined |= Bit(cell);
            }
        }
        return joined;
    }

    // Whether the question is if the opponent can capture a string after the move. The answer is no for a string that
    // the move joins, because a condition is only asked about safe moves.
    bool AsksForLoss(const Question& question) const {
        return !HasClass("PC_NO_SAFETY_CHECK") && question.yes == std::string("play_attack_defend_n(own, 1, 1, M, a)");
    }

    // How much a point must gain to be drawn. Points next to the move cost nothing, because they make the shape. A
    // stone of the problem's wall costs more, because it is no part of the shape.
    float Price(int cell, char point) const {
        const float kByDistance[] = {0, -0.1f, 0.8f, 2};
        const bool of_the_wall = point == (m_defends ? 'X' : 'O');
        return point == '~' ? 0 : kByDistance[Distance(cell)] + (of_the_wall ? 0.4f : 0);
    }

    // --- the search for it

    std::optional<Rule> Begin() {
        const int kAttempts = 4000, edges = std::popcount(m_frame->pattern->edges);
        Rule rule;
        rule.value = m_frame->least_value + m_random() % (m_frame->most_value - m_frame->least_value + 1);
        const std::vector<View>& all = m_views[kNoEdge][kNoEdge];
        for (int attempt = 0; attempt < kAttempts; ++attempt) {
            const View& view = all[m_random() % all.size()];
            if (m_ranking.Gain(view.choice, rule.value) * 3000 <= m_random() % 1000) continue;
            rule.below = edges > 0 ? view.LinesTo(kSide) : kNoEdge;
            rule.left = edges > 1 ? view.LinesTo(-1) : kNoEdge;
            if ((rule.below != kNoEdge) + (rule.left != kNoEdge) != edges) continue;
            for (int cell = 0; cell < kCells; ++cell) {
                const bool near = Distance(cell) == 1 || (Distance(cell) == 2 && m_random() % 4 == 0);
                rule.Set(cell, near ? ".OX~"[view.Holds(cell)] : '~');
            }
            if (IsShape(rule)) return rule;
        }
        return {};
    }

    // False if one of the frame's words has no useful question
    bool Improve(Rule& rule) {
        const int kMostSteps = 12;
        for (int pass = 0; pass < 2; ++pass) {
            for (int step = 0; step < kMostSteps && ChangePoint(rule);) ++step;
            for (size_t word = 0; word < m_frame->words.size(); ++word) {
                if (!ChooseCondition(rule, word)) return false;
            }
            if (pass == 0) Settle(rule);
        }
        return true;
    }

    bool ChangePoint(Rule& rule) const {
        std::array<float, 4> gains[kCells] = {};  // by what the cell holds, if all other cells fit
        float fitting = 0;
        int last = kNone;
        ForViews(rule, true, [&](const View& view, uint64_t faults, bool passes) {
            const bool is_new = passes && (faults || std::exchange(last, view.choice) != view.choice);
            const float gain = (is_new ? m_ranking.Gain(view.choice, rule.value) : 0) - m_test_cost;
            if (faults) {
                gains[std::countr_zero(faults)][view.Holds(std::countr_zero(faults))] += gain;
                return;
            }
            fitting += gain;
            for (int cell = 0; cell < kCells; ++cell) gains[cell][view.Holds(cell)] += gain;
        });
        Rule best = rule;
        float most = 0.01f;
        for (int cell = 0; cell < kCells; ++cell) {
            const bool beyond = cell / kSide - kReach > rule.below || kReach - cell % kSide > rule.left;
            if (cell == kMiddle || beyond || std::ranges::count(rule.conditions, cell, &Rule::Condition::cell))
                continue;
            const auto [empty, own, opponent, outside] = gains[cell];
            const std::pair<char, float> options[] = {{'.', empty},
                                                      {'O', own},
                                                      {'X', opponent},
                                                      {'o', own + empty},
                                                      {'x', opponent + empty},
                                                      {'~', empty + own + opponent + outside}};
            for (const auto& [point, gain] : options) {
                const float more = gain - fitting - Price(cell, point) + Price(cell, rule.At(cell));
                if (more <= most || point == rule.At(cell)) continue;
                Rule changed = rule;
                changed.Set(cell, point);
                if (!IsShape(changed)) continue;
                best = changed;
                most = more;
            }
        }
        rule = best;
        return most > 0.01f;
    }

    // Adds the best question with one of the frame's words. Its answer has to be yes in some cases and no in others.
    bool ChooseCondition(Rule& rule, size_t word) const {
        if (word < rule.conditions.size()) rule.conditions.erase(rule.conditions.begin() + word);
        struct Option {
            int cell, question;
            bool must_fail;
            float gain[2] = {};
            int count[2] = {};
        };
        std::vector<Option> options;
        for (int question = 0; question < int(kQuestions.size()); ++question) {
            const Question& q = kQuestions[question];
            if (q.Word() != m_frame->words[word]) continue;
            for (int cell = 0; cell < kCells; ++cell) {
                const char point = cell == kMiddle ? 'M' : rule.At(cell);
                const unsigned is = point == 'M' ? kMove : point == '.' ? kEmpty : point == 'O' ? kOwn : kOpponent;
                const bool plain = point != '~' && point != 'o' && point != 'x';
                if (plain && q.about & is && Distance(cell) <= (q.reads ? 1 : kAskedReach)) {
                    options.push_back({cell, question, AsksForLoss(q) && Joined(rule) & Bit(cell)});
                }
            }
        }
        ForViews(rule, false, [&](const View& view, uint64_t, bool passes) {
            if (!passes) return;
            for (Option& option : options) {
                const bool answer = Answer(view, option.cell, option.question);
                option.gain[answer] += m_ranking.Gain(view.choice, rule.value);
                ++option.count[answer];
            }
        });
        std::optional<Rule::Condition> best;
        float most = 0;
        for (const Option& option : options) {
            for (const bool answer : {true, false}) {
                const bool tells = option.count[answer] && option.count[!answer] * 30 > option.count[answer];
                if (!tells || (answer && option.must_fail) || (best && option.gain[answer] <= most)) continue;
                best = {option.cell, option.question, answer};
                most = option.gain[answer];
            }
        }
        if (best) rule.conditions.insert(rule.conditions.begin() + word, *best);
        return best.has_value();
    }

    // Gives the rule its best value, and returns what the rule gains with it.
    float Settle(Rule& rule) const {
        int tested = 0;
        const std::vector<int> choices = Matches(rule, &tested);
        const int deserved = m_ranking.PercentRight(choices);
        const float kPerPoint = 0.02f;
        float best = -1e9f, price = m_test_cost * tested;
        for (int value = m_frame->least_value; value <= m_frame->most_value; ++value) {
            if (value % 5 && value != m_frame->least_value && value != m_frame->most_value) continue;
            const float gain = m_ranking.GainOfAll(choices, value) - kPerPoint * std::abs(value - deserved);
            if (gain <= best) continue;
            best = gain;
            rule.value = value;
        }
        for (int cell = 0; cell < kCells; ++cell) price += Price(cell, rule.At(cell));
        return best - price;
    }
};

}  // namespace

std::vector<std::optional<Rule>> Harvest(std::vector<Sample> samples, const std::vector<Frame>& frames,
                                         std::set<std::string> shapes, float cost, int rounds) {
    Harvester harvester(std::move(samples), std::move(shapes), cost);
    std::vector<std::optional<Rule>> rules(frames.size());
    std::vector<int> order(frames.size());
    std::iota(order.begin(), order.end(), 0);
    std::mt19937 random;
    std::cerr << "before: " << harvester.Ranked().Report() << "\n";
    for (int round = 1; round <= rounds; ++round) {
        std::ranges::shuffle(order, random);
        for (const int i : order) harvester.Redraw(frames[i], i, rules[i]);
        std::cerr << "round " << round << ": " << harvester.Ranked().Report() << "\n";
    }
    return rules;
}

}  // namespace Problems
