#pragma once

// Rank codes: 1..18 kyu, 18 the weakest, 101..109 dan. Every other code means no rank.
constexpr int DanRank(int dan) { return 100 + dan; }
constexpr bool IsDan(int code) { return code >= DanRank(1); }
inline constexpr int RANK_NINE_DAN = DanRank(9);

// The number shown beside "kyu" or "dan"
int Rank_Index(int code);

// 0 (18 kyu) to 26 (9 dan), and back
int Rank_Strength(int code);
int Rank_ByStrength(int strength);

// Row of a rank in tables with 30 rows: 1..18 kyu, 21..29 dan, 0 without a rank
int GetSafeRankIndex(int code);

// Whether one of the two players is within two ranks of the user
bool IsSameClassAdd(int own, int rank_a, int rank_b);

// The levels of the solo game. Settings and saved games have these numbers, so a new level goes to the end, before
// SOLO_LEVELS, even if it is not the strongest.
enum SOLO_LEVEL { SOLO_EASY, SOLO_NORMAL, SOLO_HARD, SOLO_LEVELS };

// The rank of the server's computer players who are as strong as a level of the solo game
int Rank_OfSoloLevel(int level);
