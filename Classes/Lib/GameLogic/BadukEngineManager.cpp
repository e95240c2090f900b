/*
 * Each query replays the given moves on m_BadukEngine, has m_CalcEngine judge the position
 * reached, and reads its answer from there. The queries share Run, which overwrites the result of
 * the run before, so an answer must be fetched before Run is called again. The life-and-death
 * methods at the end play nothing: they only write global variables, which outlast a query and do
 * not belong to one object.
 */
#include "GameLogic/BadukEngineManager.h"

#include <cstdlib>

// Plays the moves, then the trial stone (x, y and colour), and judges the position.
bool CBadukEngineManager::Run(int size, int handicap, const uint8_t* moves, int byteLength, int coordMode,
                              int colorShift, bool finalMode, const int (*trial)[3]) {
    // Both modes must be set before InputData, which reads the move list by them.
    m_BadukEngine.m_nCoordMode = coordMode;
    m_BadukEngine.m_nColorShift = colorShift;
    if (!m_BadukEngine.InputData(size, handicap, moves, byteLength)) return false;
    // The trial stone ignores both modes: its x and y count from 1 and its colour is 1 or 2. On an
    // occupied point it leaves the position as it was.
    if (trial) m_BadukEngine.CalcAddStone((*trial)[0], (*trial)[1], (*trial)[2], false);
    // Set on every run, so that m_CalcEngine reads the board just built by this object's own
    // engine.
    m_CalcEngine.m_pBadukEngine = &m_BadukEngine;
    m_CalcEngine.m_bCornerHouseCheck = 0;
    m_CalcEngine.SetBadukPanInfo(m_BadukEngine.m_pBadukPan);
    return m_CalcEngine.Process(size, finalMode) == 1;
}

int CBadukEngineManager::Engine_ProcessAll(int size, int handicap, const uint8_t* moves, int byteLength, uint8_t* map,
                                           int* out1, int* out2, int* out3, int* out4, bool finalMode, int coordMode,
                                           int colorShift, int countMode, bool transposed) {
    return map && Run(size, handicap, moves, byteLength, coordMode, colorShift, finalMode) &&
           m_CalcEngine.GetLastData(countMode, map, out1, out2, out3, out4, transposed);
}

bool CBadukEngineManager::Engine_IsGyegaStatusAll(int size, int handicap, const uint8_t* moves, int byteLength,
                                                  int scoreOffset, int coordMode, int colorShift, int limit,
                                                  bool transposed, int* count, uint8_t* map) {
    if (!Run(size, handicap, moves, byteLength, coordMode, colorShift, false)) return false;
    m_CalcEngine.SaveProcessData();
    return m_CalcEngine.IsGyegaStatus(size, limit, count, map, scoreOffset, transposed);
}

bool CBadukEngineManager::Engine_IsValidMoveAddStone(int size, int handicap, int scoreOffset, const uint8_t* moves,
                                                     int byteLength, int coordMode, int colorShift, int x, int y,
                                                     int colour) {
    uint8_t before[361], after[361];
    int count[4], changed[4];
    if (!Run(size, handicap, moves, byteLength, coordMode, colorShift, false)) return false;
    m_CalcEngine.GetLastData(0, before, &count[0], &count[1], &count[2], &count[3], false);
    // This must come before the second Run, which replaces the judgement of the position without
    // the trial stone.
    if (!m_CalcEngine.IsCheckCriticalBattle(scoreOffset)) return false;

    const int trial[3] = {x, y, colour};
    Run(size, handicap, moves, byteLength, coordMode, colorShift, false, &trial);
    m_CalcEngine.GetLastData(0, after, &changed[0], &changed[1], &changed[2], &changed[3], false);
    if (std::abs(count[0] - changed[0]) > 1 || std::abs(count[1] - changed[1]) > 1) return false;
    if (count[2] != changed[2] || count[3] != changed[3]) return false;
    int points = 0;
    // Counts the map bytes that differ. A single point going from 5 to 1 passes, provided the
    // scores above moved by one at most; a second changed point gives false.
    for (int i = 0; i < 361; ++i) points += before[i] != after[i];
    return points < 2;
}

int CBadukEngineManager::Engine_ChangeLifeAndDeath(int x, int y) {
    // Points are appended without a search for duplicates. Once 500 are stored, further ones are
    // refused until the reset.
    if (g_ChangePointCount >= 500) return 0;
    g_ChangePointArray[g_ChangePointCount][0] = x;
    g_ChangePointArray[g_ChangePointCount][1] = y;
    ++g_ChangePointCount;
    return 1;
}

int CBadukEngineManager::Engine_ChangeLifeAndDeathReset() {
    std::memset(g_ChangePointArray, 0, sizeof g_ChangePointArray);
    g_ChangePointCount = 0;
    return 1;
}

int CBadukEngineManager::Engine_ChangeLifeAndDeathEnable(bool on, int lines) {
    g_bHandOverFlag = on;
    // A size outside 9 to 19 falls back to 19: 13 stays 13, while 0 or 21 becomes 19.
    g_nHandOverLine = lines >= 9 && lines <= 19 ? lines : 19;
    return 1;
}
