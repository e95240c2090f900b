#pragma once

#include <array>
#include <random>

enum { kSoloLevels = 3 };

// Plays on 9 lines, between two levels of the app's solo game, or one level and kTaker. Returns by how many points
// Black has won.
double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random);

// Has a computer player of this rank take the app's rank test against an opponent of the same rank. Returns whether it
// is passed.
bool PassRankTest(int rank, std::mt19937& random);
