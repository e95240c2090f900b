#pragma once

#include <random>

// A new account whose owner takes what he can: how many of his first ten rated games he wins
int PlayNewcomer(std::mt19937& random);
