#pragma once

#include "GameLogic/GameRecord.h"
#include "Opponent/ChooseMove.h"

// The only way from the screens to the move generator. It stores no game: every question contains all moves, and is
// answered before the call returns. There is one generator in the process, so most of the state is static. Colours are
// 1 black, 2 white; x and y count from 0.
class CAIManager {
public:
    enum { kPass = 0, kNoColor = -1, kBestMoves = 10 };

    CAIManager() { m_Level = kTopLevel; }

    // Starts the generator unless it runs; memory in megabytes, -1 for the usual size. When one of its tables is
    // missing or broken it stays off, and the computer passes.
    static void Init(int memory);
    static void DeInit();
    static bool Runs() { return s_bInitialized; }

    static void SetLevel(int level);  // SOLO_LEVEL, scaled for a board of m_PlayLine lines
    static int GetLevel() { return m_Level; }
    static void SetRank(int rank);  // in place of the rank that belongs to the level

    // Returns the generator's number of the point played; or kPass, with x and y -1; or kNoColor, with nothing written.
    // `best` gets the best moves if the generator was asked. Both pointers may be null.
    int GetNextMove(const BDTURN* moves, int bytes, int lines, int handicap, int& x, int& y, int color,
                    int* best_count = nullptr, int* best = nullptr);

    static void SetPlayMove(int point, int color);  // on the generator's own board

    static inline int m_PlayLine = 19;
    float m_fBlackScore = 0, m_fWhiteScore = 0;  // at the last generated move

private:
    static constexpr int kTopLevel = 10;
    static inline int m_Level = kTopLevel;
    static inline int m_Strength = kStrongestLevel;  // 0 (18 kyu) to 26 (9 dan)
    static inline bool s_bInitialized = false;
};
