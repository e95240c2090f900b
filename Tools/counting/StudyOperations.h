#pragma once

#include <functional>
#include <string>

#include "Spare/Counting/BadukCalcStudy.h"

// The operations of a study by name, for the count tool and the tests.

struct StudyOperation {
    std::string name;
    // A letter for each number that it takes: c cluster, p point, k colour, b flag, i place in a list, s step, n any
    // other, _ a number that is not read. If it takes a map, it gets the map of the black stones.
    std::string kinds;
    bool step;  // whether it may change the findings or the working board
    std::function<std::vector<int>(CBadukCalcStudy&, std::span<const int>)> call;  // its answer, then its outputs
};

std::vector<StudyOperation> StudyOperations();

std::vector<int> Choices(const CBadukCalcStudy& study, char kind);  // the values that an argument of this kind can have

// "C3", with A1 at the lower left and no column I; CALC_NONE beyond the board
int PointNamed(const CBadukCalcEngine& engine, const std::string& name);

// "IsSidePointThisGroup C3 D4": a name and its arguments; a stone stands for its cluster. Throws if the question is
// wrong.
std::vector<int> Ask(CBadukCalcStudy& study, const std::string& question);
