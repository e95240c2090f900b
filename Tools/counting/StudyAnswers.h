#pragma once

#include <iosfwd>
#include <string>
#include <vector>

// What every operation of a study answers on a few boards. Each line has the operation's name and one number for each
// board: a hash of the answers to an even sample of arguments, and of what a step leaves behind.

struct StudyAnswers {
    std::vector<std::string> boards;  // drawn as text, one line for each row
    std::vector<std::string> lines;

    std::string Print() const;  // in the form that ReadStudyAnswers reads
};

StudyAnswers ReadStudyAnswers(std::istream& in);
std::vector<std::string> AskAll(const std::vector<std::string>& boards);  // StudyAnswers::lines for these boards
