#include "State/Rank.h"

#include <algorithm>
#include <cstdlib>

int Rank_Index(int code) { return code < 101 ? code : code - 100; }

int Rank_Strength(int code) { return std::clamp(code < 19 ? 18 - code : code - 83, 0, 26); }

int Rank_ByStrength(int strength) { return strength < 18 ? 18 - std::max(strength, 0) : std::min(strength, 26) + 83; }

int GetSafeRankIndex(int code) {
    if (code >= 1 && code <= 18) return code;
    return code >= 101 && code <= 109 ? code - 80 : 0;
}

bool IsSameClassAdd(int own, int rank_a, int rank_b) {
    // One below 18 kyu stands for "no rank"
    const auto strength = [](int code) { return GetSafeRankIndex(code) ? Rank_Strength(code) : -1; };
    return std::abs(strength(own) - strength(rank_a)) < 3 || std::abs(strength(own) - strength(rank_b)) < 3;
}
