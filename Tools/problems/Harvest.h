#pragma once
// Finds the drawings that propose the most right moves among samples

#include <optional>

#include "Samples.h"
#include "patterns/Patterns.h"

namespace Problems {

const int kNoEdge = kReach + 1;

int Turned(int cell, int symmetry);

// A drawing of the cells around a move, by what each must not hold, with questions about some of them
struct Rule {
    uint64_t not_own = 0, not_opponent = 0, not_empty = 0;
    int below = kNoEdge, left = kNoEdge;  // lines between the move and the edges
    int value = 0;
    struct Condition {
        int cell, question;
        bool answer;
    };
    std::vector<Condition> conditions;

    uint64_t Drawn() const { return not_own | not_opponent | not_empty; }
    char At(int cell) const;  // the sign that the drawing has there
    void Set(int cell, char point);
};

// What stays of a pattern that is drawn anew
struct Frame {
    const Patterns::Pattern* pattern;
    std::vector<std::string> words;  // of its condition
    int least_value, most_value;
};

// --- Harvest.cpp

// Returns one rule for each frame, or nothing for a frame where none was found. `cost` is what a move tried in vain
// costs, when a right one brings 1. `shapes` are those that other patterns without a condition already have.
std::vector<std::optional<Rule>> Harvest(std::vector<Sample> samples, const std::vector<Frame>& frames,
                                         std::set<std::string> shapes, float cost, int rounds);

// --- Drawing.cpp

std::string ShapeOf(const Rule& rule);  // as Patterns::Shape tells it
std::string Draw(const Frame& frame, const Rule& rule);

}  // namespace Problems
