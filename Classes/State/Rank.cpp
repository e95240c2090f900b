/*
 * Turns rank codes, which jump from 18 to 101, into gapless strengths for comparison and into
 * table rows.
 */
#include "State/Rank.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

static constexpr int kKyuRanks = 18, kStrongest = kKyuRanks + 8;  // as Rank_Strength counts

int Rank_Index(int code) { return IsDan(code) ? code - DanRank(0) : code; }

int Rank_Strength(int code) {
    // 1 kyu gives 17 and 1 dan 18. Code 0 would also give 18, so IsSameClassAdd rules out missing
    // ranks first.
    const int strength = code <= kKyuRanks ? kKyuRanks - code : kKyuRanks + code - DanRank(1);
    return std::clamp(strength, 0, kStrongest);
}

int Rank_ByStrength(int strength) {
    if (strength < kKyuRanks) return kKyuRanks - std::max(strength, 0);
    return DanRank(1) + std::min(strength, kStrongest) - kKyuRanks;
}

int GetSafeRankIndex(int code) {
    static constexpr int kDanRows = 20;
    // Rows 19 and 20 stay unused: 101 becomes row 21.
    if (code >= 1 && code <= kKyuRanks) return code;
    return IsDan(code) && code <= RANK_NINE_DAN ? kDanRows + Rank_Index(code) : 0;
}

bool IsSameClassAdd(int own, int rank_a, int rank_b) {
    // "No rank" counts as one rank below 18 kyu, which is 0.
    const auto strength = [](int code) { return GetSafeRankIndex(code) ? Rank_Strength(code) : -1; };
    // A user without a rank (-1) still matches 17 kyu (1), but not 16 kyu (2).
    return std::abs(strength(own) - strength(rank_a)) < 3 || std::abs(strength(own) - strength(rank_b)) < 3;
}

int Rank_OfSoloLevel(int level) {
    static constexpr int kRanks[] = {18, 10, RANK_NINE_DAN};
    static_assert(std::size(kRanks) == SOLO_LEVELS);
    // An unknown level counts as SOLO_EASY, 18 kyu.
    return kRanks[level >= 0 && level < SOLO_LEVELS ? level : SOLO_EASY];
}
