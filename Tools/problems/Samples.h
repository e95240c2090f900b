#pragma once
// Nodes of the search of life and death whose right moves are known, with all that a pattern could see there

#include <cstdint>
#include <iosfwd>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "Problems.h"

namespace Problems {

// The points around a move, row by row; the move is in the middle.
const int kReach = 3, kSide = 2 * kReach + 1, kCells = kSide * kSide, kMiddle = kCells / 2;

// --- Questions.cpp: what a harvested pattern may ask about a point a

enum About { kMove = 1, kEmpty = 2, kOwn = 4, kOpponent = 8, kStone = kOwn | kOpponent };
struct Question {
    const char *yes, *no;  // as it is written in a pattern; `no` is null if a ! before `yes` says it
    unsigned about;
    bool reads;  // asked only of the eight points around the move
    bool (*ask)(int move, int a, int own, int group);
    std::string Word() const { return std::string(yes).substr(0, std::string(yes).find('(')); }
};
extern const std::vector<Question> kQuestions;

// --- Samples.cpp

enum Database { kDefence, kAttack, kVital };
const int kAskedReach = 2, kAskedSide = 2 * kAskedReach + 1;

struct Choice {
    uint64_t own, opponent;  // a bit for each cell; outside the board both are set
    uint64_t group;
    uint64_t answers[kAskedSide * kAskedSide];  // a bit for each question
    int value;                                  // the highest from a pattern that is not drawn anew
    bool right, safe, safe_for_opponent;
};

struct Sample {
    Database database;
    float weight;
    float without;     // what the search makes of the node without any pattern, from 0 to 1
    bool looks_alive;  // the search would end here
    std::vector<Choice> choices;
};
void Save(const Sample& sample, std::ostream& out);
bool Load(Sample& sample, std::istream& in);

// What a pattern was good for: the kinds of its right moves, and the problems that they helped to solve
struct Use {
    std::map<std::string, int> kinds;
    std::set<std::string> problems;
};
using Uses = std::map<std::string, Use>;  // by name
Uses FindUses(const std::vector<Problem>& problems);

// The patterns with these names are about to be drawn anew, and do not count.
void SampleProblems(const std::vector<Problem>& problems, const std::set<std::string>& names, std::ostream& out);
void SampleGames(const std::vector<games::Record>& games, int lines, const std::set<std::string>& names,
                 std::ostream& out);

}  // namespace Problems
