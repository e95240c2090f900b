#pragma once

#include <random>

// Plays the first ten rated games of a new account, whose owner plays like kTaker. Returns how many of them are won.
int PlayNewcomer(std::mt19937& random);
