#pragma once

#include <array>
#include <random>

enum { kSoloLevels = 3 };

// A game on 9 lines between two levels of the app's own computer, or one and kTaker. By how many points Black has won.
double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random);
