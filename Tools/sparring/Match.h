#pragma once

#include <functional>

#include "Server/ComputerPlayers.h"

// Games without a server, between computer players, or against two kinds of beginners who have just been told the rules

enum { kTaker = -1, kRandom = -2 };  // beginners, below the levels of the computer players: 0 (18 kyu) to 26 (9 dan)

struct Match {
    Room room;
    double black_by = 0;  // points with komi; a player who resigns loses by at least one
    bool resigned = false;
    int forced = 0;
    std::array<double, 2> seconds{};  // of processor time
};

Match PlayMatch(const std::array<int, 2>& levels, int handicap, std::mt19937& random,
                const std::function<void(const Room&)>& after_move = {});

// A beginner's move, kTaker's or kRandom's; a pass if there is no point left to play
Choice BeginnersMove(CBadukEngine& board, int colour, int kind, std::mt19937& random);
bool IsEarly(const CBadukEngine& board);  // whether it is too early for a beginner to think of the end
