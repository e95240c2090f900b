#include "GameLogic/Counting/BadukCalcEngine.h"

#include <cstring>

void CBadukCalcEngine::ResetAll() {
    std::memset(static_cast<BadukCalcFindings*>(this), 0, sizeof(BadukCalcFindings));
    m_nHouseMaskCluster = -1;
    TakeNotes(CalcMoment::Start);
}

int CBadukCalcEngine::SetBadukPanInfo(BADUK_INFO* board) {
    m_pOrgBadukPan = board;
    m_BadukPan = *board;
    m_pBadukPan = &m_BadukPan;
    return 1;
}

void CBadukCalcEngine::ProcessReady(int size) {
    SelectCalcTables(size);
    m_nSideCount = 4 * size - 4;
    m_nInsideCount = 4 * size - 16;
    m_nInsideSideCount = 8 * size - 20;
    m_nPointCount = size * size;
    m_nWidth = size + 2;
    m_nPanSize = m_nWidth * m_nWidth;
}

int CBadukCalcEngine::Process(int size, bool finalMode) {
    if (size < 9 || size > 19) return -1;
    if (size % 2 == 0) return -2;
    m_nBoardSize = size;
    ProcessReady(size);
    m_bFinalRequest = finalMode;
    const int moves = m_pBadukEngine->m_pBadukPan->m_nPlainCount;
    const bool early = size > 14 ? moves <= m_nPointCount / 3 : moves < m_nPointCount / 5;
    m_bCalcMode = finalMode && early;

    CalcProcess1();
    CalcProcess2();
    CalcProcess3();
    CalcProcess4();
    CalcProcess5();
    CalcProcess6();
    CalcProcess7();
    CalcProcess8();
    CalcProcess9();
    CalcProcess10();
    return 1;
}

void CBadukCalcEngine::CalcProcess1() {
    ResetAll();
    for (int p : Points()) {
        if (const int colour = StoneAt(p)) {
            m_RoundStoneCountMap[p] = static_cast<uint8_t>(GetRoundSameColorCount(p, colour, true));
        }
    }
    PreCheckInReattackProcess();
    PreReattackProcess();
    PreCheckDansuInfoMake();
    PreCheckDansuInfoMakeAll();
    PreCheckDoublePointAfter();
    PreSelfDeadPosInfoMake(0);
    TakeNotes(CalcMoment::BeforeSettling);
    PreDansuStoneDelete(RUN_CHAINS);
    PreDansuStoneDelete(RUN_STONES);
    PreCheckYangDansu();
    DansuAndMakeOnePoint();
    PreDansuStoneDelete(RUN_LAST);
    PreCheckCrossPointByDansu();
    for (int p : Points()) {
        if (const int colour = StoneAt(p)) GroupLinkHorceRunSub(p, colour);
    }
    PreSelfDeadPosInfoMake(1);
    CheckAllSideOnePointByShape();
    CheckAllPowerMaskNew();
}
