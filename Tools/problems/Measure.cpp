// Puts solved problems to the move generator's search of life and death

#include <iostream>
#include <sstream>

#include "Problems.h"
#include "Spare/Generator/Generator.h"
#include "boards/DrawnPosition.h"

namespace Problems {

using namespace zavgo;

int OnBoard(int point) { return point_at(point / kStride, point % kStride); }
// The reverse of OnBoard. NO_MOVE and points outside the first kRows rows become kNone, so a
// caller has to test for that before it hands the result to Only.
int InProblem(int pos) { return pos != NO_MOVE && row_of(pos) < kRows ? At(row_of(pos), column_of(pos)) : kNone; }

std::string Write(const Problem& problem) {
    std::string line = Write(problem.position) + (problem.result == kKo ? " ko" : " wins");
    for (const int point : Each(problem.moves)) {
        // The letters skip I, as is usual in Go, and lines are counted from the other end than
        // rows: row 0 is written as line kLines.
        line += std::string(" ") + "ABCDEFGHJKLMNOP"[point % kStride] + std::to_string(kLines - point / kStride);
    }
    return line;
}

std::vector<Problem> ReadProblems(std::istream& in) {
    std::vector<Problem> problems;
    for (std::string line; std::getline(in, line);) {
        const std::optional<Position> position = Read(line);
        if (!position) continue;
        std::istringstream words(line);
        std::string word;
        // The position takes up the first two words, so the third is the result. What follows are
        // the right moves.
        words >> word >> word >> word;
        Problem problem{*position, word == "ko" ? kKo : kWins, 0};
        while (words >> word) {
            const int point = InProblem(string_to_location(kLines, word.c_str()));
            if (point != kNone) problem.moves |= Only(point);
        }
        problems.push_back(problem);
    }
    return problems;
}

void Analyse() {
    // The order matters: strings come first, then their influence, and the groups are built from
    // both.
    reset_engine();
    make_worms();
    compute_worm_influence();
    make_dragons(1);
}

void SetUp(const Position& position) {
    zavgo_clear_board(kLines);
    for (const int point : Each(position.attackers)) add_stone(OnBoard(point), BLACK);
    for (const int point : Each(position.defenders)) add_stone(OnBoard(point), WHITE);
    Analyse();
}

Answer Ask(const Problem& problem) {
    SetUp(problem.position);
    const auto search = problem.position.attacker_moves ? owl_attack : owl_defend;
    int move = NO_MOVE, certain = 1;
    const int code = search(OnBoard(problem.position.key), &move, &certain, nullptr);
    // If the search fails, no move counts as right, whatever `move` holds. kNone must be ruled out
    // before Only makes a set of it.
    const bool right_move = code && InProblem(move) != kNone && problem.moves & Only(InProblem(move));
    // A success short of WIN counts as ko, so a problem marked ko is missed by a clear win as well
    // as by a failure.
    return {right_move, code && (code == WIN) == (problem.result == kWins), certain != 0};
}

// Works on the board as it stands, so Ask or SetUp must have been called for the same problem. The
// first cause that fits is returned, so the order of the tests matters.
const char* CauseOfMiss(const Problem& problem) {
    const bool attacks = problem.position.attacker_moves;
    const auto works = [&](int pos) {
        return (attacks ? owl_does_attack : owl_does_defend)(pos, OnBoard(problem.position.key), nullptr);
    };
    int move = NO_MOVE, certain = 1, best = 0;
    const int code = (attacks ? owl_attack : owl_defend)(OnBoard(problem.position.key), &move, &certain, nullptr);
    for (const int point : Each(problem.moves)) best = std::max(best, works(OnBoard(point)));
    if (!certain) return "cut off by the limit of nodes";
    if (code == WIN && problem.result == kKo) return "a wrong move counts as sure where there is only a ko";
    if (best == 0) return "the right move is refuted";
    if (code && best <= code) return "a wrong move counts as good";
    return "no pattern proposes the right move in time";
}

}  // namespace Problems
