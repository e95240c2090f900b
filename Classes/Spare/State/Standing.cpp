/*
 * Computes a player's standing from rank codes, game records and membership grades. Rank codes are
 * not evenly spaced, so comparisons go through Rank_Strength(), shifted by one where 0 must mean
 * no rank. The promotion rules count wins and losses from two bit rows and turn them into the
 * number of results still needed.
 */
#include "Spare/State/Standing.h"

#include <algorithm>
#include <bit>
#include <cstdlib>

#include "State/Nation.h"
#include "State/Rank.h"
#include "State/Records.h"

static constexpr int kOneDan = 101, kFiveDan = 105, kManager = 100;

int GetArrayRankIndex(int code) { return GetSafeRankIndex(code) ? Rank_Strength(code) + 1 : 0; }

int Rank_Index_Viewer(int code) { return GetSafeRankIndex(code) ? Rank_Strength(code) : 0; }

// 31 becomes 101 and 33 becomes 103; values below 31 pass unchanged.
int GetConvertRank(int value) { return value < 31 ? value : value - 31 + kOneDan; }

// Ratings 1 to 100 give the rank of code 9, and anything lower counts as 1. A rating of 250 lies
// (250 - 1) / 100 = 2 steps higher.
int GetMobileRankByRating(int rating) { return Rank_ByStrength(Rank_Strength(9) + (std::max(rating, 1) - 1) / 100); }

bool IsDistanceGap(int a, int b) { return std::abs(GetArrayRankIndex(a) - GetArrayRankIndex(b)) > 1; }

bool IsSameClass(int own, int rank_a, int rank_b) {
    const int index = GetArrayRankIndex(own);
    return index == GetArrayRankIndex(rank_a) || index == GetArrayRankIndex(rank_b);
}

namespace {

struct Recent {
    static constexpr int kGames = 20;
    // Bits of `won` without their bit in `played` count neither as a win nor as a loss, and bits
    // from 20 up are ignored.
    Recent(int won, int played) : wins(Count(played & won)), losses(Count(played & ~won)) {}
    static int Count(int row) { return std::popcount(static_cast<unsigned>(row) & ((1u << kGames) - 1)); }

    // How many more results of one kind are needed, if there are `have`
    int Missing(int have, int needed, int window = kGames) const {
        // The left side comes down to the window minus the results of the other kind. If 9 wins in
        // 15 games are needed, 7 losses leave room for 8, which is out of reach; with 6 losses and
        // 5 wins, 4 are missing.
        if (window - wins - losses + have < needed) return NextLevel::kOutOfReach;
        return have >= needed ? int{NextLevel::kReached} : needed - have;
    }
    int wins, losses;
};

}  // namespace

NextLevel GetNextLevelCount(int code, int won, int played) {
    const Recent games(won, played);
    if (code < kOneDan) {
        // The way down counts as open from nine losses on, though it takes ten.
        const bool open = games.Missing(games.losses, 9, 15) != NextLevel::kOutOfReach;
        return {games.Missing(games.wins, 9, 15), open ? games.Missing(games.losses, 10, 16) : NextLevel::kOutOfReach};
    }
    if (code < kFiveDan) return {games.Missing(games.wins, 14, 15), games.Missing(games.losses, 13, 15)};
    return {code > 110 ? NextLevel::kOutOfReach : games.Missing(games.wins, 15), games.Missing(games.losses, 13)};
}

std::optional<NextLevel> GetNextLevelCountTwice(int code, int won, int played) {
    if (code < kFiveDan) return std::nullopt;
    const Recent games(won, played);
    // All 20 games must be won, so a single loss closes the way up.
    const bool may_rise = code < RANK_NINE_DAN && games.losses == 0;
    return NextLevel{may_rise ? Recent::kGames - games.wins : NextLevel::kOutOfReach, games.Missing(games.losses, 16)};
}

int g_GetWinPro(int wins, int losses, int draws) {
    // Counted in half games to stay with whole numbers: 3 wins, 1 loss and 2 draws make 10 halves,
    // and 200 * 3 / 10 = 60. The 64-bit type keeps the products from overflowing.
    const int64_t halves = 2 * (int64_t{wins} + losses) + draws;
    return halves > 0 ? static_cast<int>(int64_t{200} * wins / halves) : 0;
}

int GetMaxCoinPot(int level, int value) {
    static constexpr int kPots[] = {0, 10, 20, 40, 60};
    if (level < 0 || level >= std::ssize(kPots)) return 10;
    return kPots[level] + (value <= 90 ? 10 : 15);
}

// 58 gives 5 and 99 gives 25; 100 falls between the cases and gives 0.
int g_GetIcon(int value) { return value >= 58 && value <= 99 ? value / 2 - 24 : value > 100 ? 9 : 0; }

bool IsMemberType(int grade) { return (grade >= MEMBER_BASIC && grade <= MEMBER_GOLD) || IsManagerType(grade); }
bool IsManagerType(int grade) { return grade == kManager; }
int GetSafeNationCodeIndex(int code) { return code >= KOREAN && code <= ENGLISH ? code : KOREAN; }
int GetSafeDeviceCodeIndex(int code) { return code >= 0 && code <= 4 ? code : 0; }
