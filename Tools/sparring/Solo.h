#pragma once

#include <array>
#include <functional>
#include <random>

#include "GameLogic/BadukEngine.h"

// A new game of the app against the computer
CBadukEngine SoloBoard(int lines);
bool IsSoloOver(const CBadukEngine& board);  // whether *Pass* lights up
double SoloLead(const CBadukEngine& board);  // Black's lead, by the count

// Lets two levels of the app's solo game play on, or beginners like kTaker, until `is_over` says so or both pass.
void PlayOn(CBadukEngine& board, const std::array<int, 2>& levels, std::mt19937& random,
            const std::function<bool()>& is_over);

// Plays on 9 lines. Returns by how many points Black has won.
double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random);

// Has a computer player of this rank take the app's rank test against an opponent of the same rank. Returns whether it
// is passed.
bool PassRankTest(int rank, std::mt19937& random);
