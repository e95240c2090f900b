#pragma once

#include <iosfwd>
#include <string>
#include <vector>

// What every operation of a study answers on a few boards, a line an operation: its name, and for each board one number
// for all answers to an even sample of arguments, and for what a step leaves behind.

struct StudyAnswers {
    std::vector<std::string> boards;  // drawn, a row a line
    std::vector<std::string> lines;

    std::string Print() const;  // as it is read
};

StudyAnswers ReadStudyAnswers(std::istream& in);
std::vector<std::string> AskAll(const std::vector<std::string>& boards);  // the lines
