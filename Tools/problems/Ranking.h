#pragma once

#include <array>
#include <map>

#include "Samples.h"

namespace Problems {

// The order in which the patterns put the moves of every sample, and what that is worth to the search. Choices are
// numbered across all samples.
class Ranking {
public:
    Ranking(std::vector<Sample> samples, float cost);

    int Choices() const { return static_cast<int>(m_choices.size()); }
    const Choice& ChoiceAt(int choice) const { return *m_choices[choice]; }
    bool IsAllowed(int choice, bool may_be_taken, bool for_both) const {
        return (may_be_taken || m_safety[choice] & 1) && (!for_both || m_safety[choice] & 2);
    }

    void Propose(int pattern, const std::vector<int>& choices, int value);
    void Withdraw(int pattern);

    // What would be gained by proposing a choice with this value. Gain rounds the value. GainOfAll is exact, and takes
    // several choices, in rising order.
    float Gain(int choice, int value) const { return m_gains[value / kStep][choice]; }
    float GainOfAll(const std::vector<int>& choices, int value) const;
    int PercentRight(const std::vector<int>& choices) const;  // leaves out samples without a right move, or with many
    std::string Report() const;

private:
    static const int kStep = 10, kSteps = 100 / kStep + 1;
    struct Standing {
        int place = 0;  // of the first right move, from 1; 0 when it is not among those that are tried
        int tried = 0;
    };
    const std::vector<Sample> m_samples;
    const float m_cost;
    std::vector<const Choice*> m_choices;
    std::vector<int> m_first, m_sample_of;  // first choice of a sample; sample of a choice
    std::vector<uint8_t> m_safety, m_right;
    std::vector<float> m_merits;
    std::vector<int> m_values;                               // of the choices
    std::vector<std::vector<std::pair<int, int>>> m_offers;  // for each choice: patterns with their values
    std::map<int, std::vector<int>> m_proposed;              // choices by pattern
    std::array<std::vector<float>, kSteps> m_gains;

    Standing StandingOf(int sample, const int values[]) const;
    float Worth(int sample, const int values[]) const;
    float Merit(int choice) const;
    void Update(const std::vector<int>& choices);
};

}  // namespace Problems
