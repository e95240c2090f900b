/*
 * Checks the rules for ranks, ratings and win counts against tables of arguments and expected
 * answers; the tests set up nothing and share nothing. A run of games travels as two bit masks,
 * played and won, with one bit for a game. Ranks go from 18 down to 1 and then on from 101 to 109,
 * so several tables probe that jump and the values outside it.
 */
#include "Spare/State/Standing.h"

#include <gtest/gtest.h>

namespace {

constexpr int kFar = NextLevel::kOutOfReach, kThere = NextLevel::kReached;
// Sets one low bit for each game: Row(3) is 0b111. The count must stay below 31 to keep within
// int.
int Row(int games) { return (1 << games) - 1; }

TEST(Standing, CountsTheGamesToTheNextRank) {
    const struct {
        int rank, wins, losses;
        NextLevel once;
        std::optional<NextLevel> twice;
    } cases[] = {
        {5, 0, 0, {9, 10}, {}},
        {5, 9, 0, {kThere, kFar}, {}},
        {5, 6, 6, {3, 4}, {}},
        {5, 2, 7, {kFar, 3}, {}},
        {5, 0, 10, {kFar, kThere}, {}},
        {104, 2, 1, {12, 12}, {}},
        {104, 3, 2, {kFar, kFar}, {}},
        {105, 4, 0, {11, 13}, {{16, 16}}},
        {105, 15, 0, {kThere, kFar}, {{5, kFar}}},
        {108, 0, 16, {kFar, kThere}, {{kFar, kThere}}},
        {109, 1, 0, {14, 13}, {{kFar, 16}}},
        {111, 0, 0, {kFar, 13}, {{kFar, 16}}},
    };
    for (const auto& [rank, wins, losses, once, twice] : cases) {
        // Adds wins that must not count, and games beyond the twentieth.
        const int played = Row(wins + losses) | ~Row(20), won = Row(wins) | ~Row(wins + losses);
        // Wins take the lowest bits and losses the next ones. At rank 5 it takes 9 wins to rise
        // and 10 losses to fall, so 6 of each leave 3 and 4.
        EXPECT_EQ(GetNextLevelCount(rank, won, played), once) << rank << " " << wins << " " << losses;
        EXPECT_EQ(GetNextLevelCountTwice(rank, won, played), twice) << rank << " " << wins << " " << losses;
    }
}

TEST(Standing, RanksRunOnAcrossTheGapBetweenKyuAndDan) {
    const int ratings[][2] = {{-5, 9}, {100, 9}, {101, 8}, {900, 1}, {901, 101}, {1700, 108}, {1701, 109}, {9999, 109}};
    for (const auto& [rating, rank] : ratings) EXPECT_EQ(GetMobileRankByRating(rating), rank) << rating;
    // The index rises from 19 - 18 = 1 to 109 - 82 = 27. An unknown rank gives 0 twice, and rank
    // 18 also has the viewer index 0.
    const int indices[][3] = {{18, 1, 0},    {17, 2, 1}, {1, 18, 17}, {101, 19, 18},
                              {109, 27, 26}, {19, 0, 0}, {110, 0, 0}};
    for (const auto& [rank, index, viewer] : indices)
        EXPECT_EQ(std::pair(GetArrayRankIndex(rank), Rank_Index_Viewer(rank)), std::pair(index, viewer)) << rank;
    EXPECT_FALSE(IsDistanceGap(1, GetConvertRank(31)));
    EXPECT_TRUE(IsDistanceGap(GetConvertRank(2), 101));
    EXPECT_TRUE(IsSameClass(3, 101, 3));
    EXPECT_FALSE(IsSameClass(3, 2, 4));
}

TEST(Standing, OutOfRangeValuesGiveSensibleAnswers) {
    // In double, 0.29 * 100 is just below 29 and would be cut to 28. Two billion of each need a
    // sum wider than int.
    const std::pair<int, int> cases[] = {{g_GetWinPro(0, 0, 0), 0},
                                         {g_GetWinPro(29, 71, 0), 29},
                                         {g_GetWinPro(1, 0, 2), 50},
                                         {g_GetWinPro(2'000'000'000, 2'000'000'000, 0), 50},
                                         {GetMaxCoinPot(-1, 100), 10},
                                         {GetMaxCoinPot(5, 100), 10},
                                         {GetMaxCoinPot(4, 90), 70},
                                         {GetMaxCoinPot(0, 91), 15},
                                         {g_GetIcon(57), 0},
                                         {g_GetIcon(99), 25},
                                         {g_GetIcon(100), 0},
                                         {IsMemberType(5), false},
                                         {IsMemberType(100), true},
                                         {GetSafeNationCodeIndex(4), 0},
                                         {GetSafeDeviceCodeIndex(4), 4},
                                         {GetSafeDeviceCodeIndex(-1), 0}};
    for (const auto& test : cases) EXPECT_EQ(test.first, test.second) << "case " << &test - cases;
}

}  // namespace
