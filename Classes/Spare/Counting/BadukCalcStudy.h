#pragma once

#include "Spare/Counting/StepStudy.h"

struct OUTPUT_DATA_INFO {
    uint8_t m_ResultMap[361];  // as GetLastData gives it, not transposed
};

struct OUTPUT_GAME_INFO {
    int m_nInputCount, m_nLastInputColor;
    int m_nLastIndex, m_nLastX, m_nLastY;
    int m_nGroupCount, m_nUnsettledCount, m_nHandicap, m_nPaeCount;
};

struct OUTPUT_GROUP_INFO2 {  // a cluster in short
    uint8_t m_nColor, m_bDead;
    uint8_t m_nDeadLinkCount;  // dead clusters of the other colour that it touches
    BytePlane m_StoneMap;
    int16_t m_nStoneCount, m_nLibertyCount, m_nAreaEmptyCount, m_nEmptyCount, m_nLinkCount, m_nHouseNum;
};

// A counting engine that can be looked into: it judges like one look of the plain engine, takes notes on the way, and
// answers questions afterwards.
class CBadukCalcStudy : public CCalcStepStudy {
public:
    // What is noted during a run (result/Notes.cpp)
    void PreDansuStoneDeleteByPae();
    int GetEmptyPointType(int c, int p, int* other);
    void CheckAllEmptyPointType(int c);
    void SearchAllEmptyPointType();
    void CheckAllDansuPointType(int c);
    void SearchAllDansuPointType();
    void FinalCalcCapturePoint(int c);
    void SearchCandidatePoint(int c, int p);
    void MakeCandidatePoint(int c);
    void MakeCandidateAll();
    void TakeNotes(CalcMoment moment, int c) override;

    // Scores, summaries and corrections of a result (result/Scores.cpp)
    int GetDataPosition(int x, int y);
    bool IsOnMap(int x, int y);
    int CountCode(int code);
    int GetAllEmptyArea();
    void GetScoreByInternational(int* black, int* white, int* stoneLead);
    void GetScoreByChina(int* black, int* white, int* neutral);
    int GetLastGroupInfo(OUTPUT_GAME_INFO* game, OUTPUT_GROUP_INFO2* groups);
    int GetFindColorInfo(int mark, int code);
    int GetChangeColorInfo(int mark, int code);
    void ReplaceResult(int x, int y, OUTPUT_DATA_INFO* data);
    void ReplaceResultSelfCall(int x, int y, int mark, OUTPUT_DATA_INFO* data);
    void ReverseProcess(const int* clusters, int count);
    int GetFinalDiffCountByRound(int p);
    void GetFinalDiffCountByRoundSub(int p);
    int GetFinalDiffCountByRoundSubCount();

    // The final map, piece by piece (result/FinalMap.cpp)
    void HandGameOverCheck();
    void MakeFinalMap(int alive, int c);
    int GetSideTotalAreaColor(int p);
    int IsRoundAllMyColor(int p, int colour, bool withDiagonals);
    int MinimumStoneToRevive(int p, int colour);
    void MinimumStoneConvert(int colour);
    int IsRoundColorCheck(int p);
    void MakeFinalEmptyMap();
    void TransferReAttckNewtral();
    void ReviveDeathStones();
    int CheckTwoPointArray(const int* map, int* count, int* last);
    int GetRoundColorHouse(int p);
    int GetRoundColorCalcHouse(int p);
    int GetRoundColorCalcHouseSub(int p, int step, int code);
};
