/*
 * Keeps the highest value that any pattern gives to each move of a fixed set of samples, and works
 * out in advance what a further proposal would gain. StandingOf turns the values of a sample into
 * a place for the right move, Worth turns the place into a score, and Merit judges a single
 * choice. Propose and Withdraw change the offers and then call Update, which renews values and
 * gains for the samples concerned. Gain can therefore just look up its answer, while GainOfAll
 * works on a copy of the values.
 */
#include "Ranking.h"

#include <algorithm>
#include <numeric>
#include <sstream>
#include <utility>

namespace Problems {

static const int kTried = 3;     // shape moves that the search tries at a node
static const int kFewRight = 2;  // if more moves are right, none of them is the vital point

Ranking::Ranking(std::vector<Sample> samples, float cost) : m_samples(std::move(samples)), m_cost(cost) {
    for (const Sample& sample : m_samples) {
        m_first.push_back(Choices());
        const auto right = std::ranges::count_if(sample.choices, &Choice::right);
        // A vital move in a group that does not look alive earns no merit if the search finds a
        // right move without it.
        const bool is_wanted = sample.database != kVital || sample.looks_alive || sample.without == 0;
        for (const Choice& choice : sample.choices) {
            m_choices.push_back(&choice);
            m_sample_of.push_back(static_cast<int>(m_first.size()) - 1);
            m_safety.push_back(choice.safe | choice.safe_for_opponent << 1);
            m_right.push_back(choice.right);
            // The merit is 1 for a right move that is wanted, -1 for a wrong one and 0 where
            // nothing is to be learnt. A sample with no right move, or with three or more, gives 0
            // throughout.
            m_merits.push_back(right == 0 || right > kFewRight ? 0 : !choice.right ? -1 : is_wanted);
        }
    }
    // One more entry as an end mark, so that m_first[sample + 1] is valid for the last sample too.
    m_first.push_back(Choices());
    m_values.resize(Choices());
    m_offers.resize(Choices());
    m_gains.fill(std::vector<float>(Choices()));
    std::vector<int> all(Choices());
    std::iota(all.begin(), all.end(), 0);
    Update(all);
}

// Among equal values the right move comes last.
Ranking::Standing Ranking::StandingOf(int sample, const int values[]) const {
    const int count = m_first[sample + 1] - m_first[sample];
    const uint8_t* right = &m_right[m_first[sample]];
    int best = 0, before = 0;
    for (int i = 0; i < count; ++i) best = std::max(best, right[i] ? values[i] : 0);
    // If no right move has a value, every wrong move with a value counts. Example: with the right
    // move at 40 and wrong ones at 50, 40 and 30, two come before it, so its place is 3 and two
    // are tried in vain.
    for (int i = 0; i < count; ++i) before += !right[i] && values[i] >= std::max(best, 1);
    return {best && before < kTried ? before + 1 : 0, std::min(before, kTried)};
}

// If the group only looks alive, even a wrong move is worth something, because it makes the search go on.
float Ranking::Worth(int sample, const int values[]) const {
    const float kByPlace[kTried + 1] = {0, 1, 0.85f, 0.75f}, kGoesOn = 0.5f;
    const Sample& s = m_samples[sample];
    const Standing standing = StandingOf(sample, values);
    float found = std::max(s.without, kByPlace[standing.place]);
    if (s.looks_alive && standing.tried && std::ranges::any_of(s.choices, &Choice::right)) {
        found = std::max(found, kGoesOn);
    }
    // With place 3 and two wrong moves before it, a sample of weight 1 is worth 0.75 - 2 * m_cost,
    // provided that `without` is not higher.
    return s.weight * (found - m_cost * standing.tried);
}

// A pattern should be right by itself, not only fill a gap that the others leave. So it earns a little for each right
// move, less if other patterns propose that too, and pays a little for each wrong one.
float Ranking::Merit(int choice) const {
    const float kMerit = 0.12f, others = m_offers[choice].size() + (m_choices[choice]->value > 0);
    // A right move that nobody else proposes earns 0.12, and with one other proposal 0.12 / 4 =
    // 0.03. A wrong one costs 0.03 in any case.
    return kMerit * m_merits[choice] / (m_merits[choice] > 0 ? (1 + others) * (1 + others) : 4);
}

int Ranking::PercentRight(const std::vector<int>& choices) const {
    const auto count = [&](float merit) {
        return std::ranges::count(choices, merit, [&](int c) { return m_merits[c]; });
    };
    // The 1 added below avoids a division by zero and holds back small numbers: 3 right and 0
    // wrong give 75, 9 right and 0 wrong give 90.
    return 100 * count(1) / (count(1) + count(-1) + 1);
}

void Ranking::Update(const std::vector<int>& choices) {
    for (const int choice : choices) {
        // A maximum cannot be taken back, so the value is built up again from the choice's own
        // value and the offers that remain. This must be done for all choices before the second
        // loop, since Worth looks at the whole sample.
        m_values[choice] = m_choices[choice]->value;
        for (const auto& [pattern, value] : m_offers[choice]) m_values[choice] = std::max(m_values[choice], value);
    }
    int done = -1;
    for (const int changed : choices) {
        const int sample = m_sample_of[changed];
        // Choices of one sample should stand together in the list; then the sample is worked out
        // once. A change to one choice shifts the gains of its neighbours, so all of them are
        // renewed.
        if (std::exchange(done, sample) == sample) continue;
        const int* values = &m_values[m_first[sample]];
        const float now = Worth(sample, values);
        for (int choice = m_first[sample]; choice < m_first[sample + 1]; ++choice) {
            const int value = m_values[choice];
            for (int step = 0; step < kSteps; ++step) {
                // Stands for a whole step by a value near its middle: a proposal of 37 falls into
                // step 3 and is judged as 34. A proposal below the present value changes nothing
                // but still gets its merit.
                m_values[choice] = std::max(value, step * kStep + kStep / 2 - 1);
                m_gains[step][choice] = Merit(choice) + (m_values[choice] == value ? 0 : Worth(sample, values) - now);
            }
            m_values[choice] = value;
        }
    }
}

void Ranking::Propose(int pattern, const std::vector<int>& choices, int value) {
    for (const int choice : choices) m_offers[choice].emplace_back(pattern, value);
    // m_proposed keeps one list for a pattern, so a pattern must be withdrawn before it proposes
    // again. Otherwise Withdraw would not find the earlier offers.
    Update(m_proposed[pattern] = choices);
}

void Ranking::Withdraw(int pattern) {
    const std::vector<int> choices = std::exchange(m_proposed[pattern], {});
    for (const int choice : choices)
        std::erase_if(m_offers[choice], [&](auto offer) { return offer.first == pattern; });
    Update(choices);
}

float Ranking::GainOfAll(const std::vector<int>& choices, int value) const {
    float gain = 0;
    std::vector<int> values;
    // Choices of one sample are judged together, because their gains do not add up. Two wrong
    // moves put before a right one in first place lower it from 1 to 0.75, while each alone would
    // cost 0.15.
    for (auto choice = choices.begin(); choice != choices.end();) {
        const int sample = m_sample_of[*choice], first = m_first[sample];
        values.assign(m_values.begin() + first, m_values.begin() + m_first[sample + 1]);
        for (; choice != choices.end() && m_sample_of[*choice] == sample; ++choice) {
            values[*choice - first] = std::max(values[*choice - first], value);
            gain += Merit(*choice);
        }
        gain += Worth(sample, values.data()) - Worth(sample, &m_values[first]);
    }
    return gain;
}

std::string Ranking::Report() const {
    int with_move = 0, first = 0, found = 0, in_vain = 0;
    const int samples = static_cast<int>(m_samples.size());
    for (int i = 0; i < samples; ++i) {
        const Standing standing = StandingOf(i, &m_values[m_first[i]]);
        if (std::ranges::none_of(m_samples[i].choices, &Choice::right)) {
            in_vain += standing.tried;
            continue;
        }
        ++with_move;
        first += standing.place == 1;
        // Also counts samples where the right move is found without these patterns, so this share
        // can be higher than that of the places 1 to 3.
        found += standing.place || m_samples[i].without > 0;
    }
    std::ostringstream text;
    text.precision(3);
    text << "of " << with_move << " right moves " << 100.0 * first / with_move << " % come first and "
         << 100.0 * found / with_move << " % are tried; " << 1.0 * in_vain / (samples - with_move)
         << " moves are tried where none helps";
    return text.str();
}

}  // namespace Problems
