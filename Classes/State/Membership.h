#pragma once

// The terms of a membership, which the app shows and the server applies. Levels: 0 none, 1 to 4. If you change a price,
// raise CLIENT_VERSION (Records.h): an older app goes on showing the old one.

inline constexpr int kMemberDays = 30;                      // of one purchase
inline constexpr int kMemberPrice[] = {0, 6, 12, 30, 50};   // gold, by level
inline constexpr int kGradeCoins[] = {20, 25, 30, 40, 60};  // free coins a day, by level

// How many days of the higher level `to` the user gets for the remaining `days` of the level `from`
constexpr int UpgradeMemberShip(int days, int from, int to) {
    constexpr int kDaysForOne[5][5] = {{}, {0, 0, 2, 5, 10}, {0, 0, 0, 3, 4}, {0, 0, 0, 0, 2}, {}};  // [from][to]
    if (from < 1 || to <= from || to > 4) return 0;
    return static_cast<int>((10LL * days / kDaysForOne[from][to] + 6) / 10);
}
