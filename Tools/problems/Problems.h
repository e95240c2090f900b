#pragma once
// Problems of life and death: made from games, put to the move generator, and harvested for its patterns

#include <iosfwd>
#include <string>
#include <vector>

#include "Solver.h"
#include "games/GameFile.h"

namespace Problems {

// --- Compose.cpp

void Compose(const std::vector<games::Record>& games, int lines, std::ostream& problems);

// --- Draft.cpp

void DrawProblems(int wanted, unsigned seed, std::ostream& problems);

// --- Measure.cpp

struct Problem {
    Position position;
    Result result;
    Points moves;
};
std::string Write(const Problem& problem);  // the position, then "wins" or "ko", and the right moves
std::vector<Problem> ReadProblems(std::istream& in);

int OnBoard(int point);                // as the move generator numbers it
int InProblem(int pos);                // kNone if it lies outside the problem
void Analyse();                        // finds strings and groups, as far as the search needs them
void SetUp(const Position& position);  // puts it on the generator's board, and analyses it; Black attacks

struct Answer {
    bool right_move, right_result, certain;
};
Answer Ask(const Problem& problem);
const char* CauseOfMiss(const Problem& problem);  // why the generator has given a wrong answer

}  // namespace Problems
