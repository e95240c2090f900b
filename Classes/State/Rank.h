#pragma once

// Rank codes: 1..18 kyu, 18 the weakest, 101..109 dan. Every other code means no rank.
inline constexpr int RANK_NINE_DAN = 109;

// The number shown beside "kyu" or "dan"
int Rank_Index(int code);

// 0 (18 kyu) to 26 (9 dan), and back
int Rank_Strength(int code);
int Rank_ByStrength(int strength);

// Row of tables with 30 classes: 1..18 kyu, 21..29 dan, 0 without a rank
int GetSafeRankIndex(int code);

// One of the two players is within two ranks of the own one
bool IsSameClassAdd(int own, int rank_a, int rank_b);
