#pragma once

#include <optional>

// Rules about a player's standing that the server applies or once applied, for showing or checking them in the app.
// Ranks are the codes of Rank.h.

int GetArrayRankIndex(int code);                    // 1 (18 kyu) to 27 (9 dan), 0 without a rank
int Rank_Index_Viewer(int code);                    // 1 (17 kyu) to 26, otherwise 0
int GetConvertRank(int value);                      // from a scale in which 1 dan is 31
int GetMobileRankByRating(int rating);              // a rank every 100 points, from 9 kyu on
bool IsDistanceGap(int a, int b);                   // more than one rank apart
bool IsSameClass(int own, int rank_a, int rank_b);  // one of the two ranks is the user's

// Wins to the next rank and losses to the one below, within a window of recent games. Bit i of `played`: game i counts;
// of `won`: it was won.
struct NextLevel {
    enum { kOutOfReach = 254, kReached = 255 };
    int up, down;
    bool operator==(const NextLevel&) const = default;
};
NextLevel GetNextLevelCount(int code, int won, int played);
std::optional<NextLevel> GetNextLevelCountTwice(int code, int won, int played);  // two ranks at once, from 5 dan on

int g_GetWinPro(int wins, int losses, int draws);  // percent; a draw is half a game, and not won
int GetMaxCoinPot(int level, int value);
int g_GetIcon(int value);

bool IsMemberType(int grade);  // a manager is one, too
bool IsManagerType(int grade);
int GetSafeNationCodeIndex(int code);  // 0 for an unknown one
int GetSafeDeviceCodeIndex(int code);
