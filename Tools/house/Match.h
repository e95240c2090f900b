#pragma once

#include <functional>

#include "Server/House.h"

// Games without a server: between players of the house, and against two who have just been told the rules

enum { kTaker = -1, kRandom = -2 };  // beside the levels of the house, 0 (18 kyu) to 26 (9 dan)

struct Match {
    Room room;
    double black_by = 0;  // with komi; by a point at least for whom the other has resigned
    bool resigned = false;
    int forced = 0;
    std::array<double, 2> seconds{};  // of a processor
};

Match PlayMatch(const std::array<int, 2>& levels, int handicap, std::mt19937& random,
                const std::function<void(const Room&)>& after_move = {});

// Of one of the two, while there is something to play; a pass when he finds nothing
Choice BeginnersMove(CBadukEngine& board, int colour, int kind, std::mt19937& random);
bool IsEarly(const CBadukEngine& board);  // no beginner thinks of the end yet
