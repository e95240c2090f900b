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

    ClearMask(m_ChangeMap);
    if (g_bHandOverFlag) {
        for (const auto& [x, y] : std::span(g_ChangePointArray).first(g_ChangePointCount)) {
            const int p = (y + 1) * (g_nHandOverLine + 2) + x + 1;
            if (IsEnablePoint(p)) ++m_ChangeMap[p];
        }
    }
    if (m_bAsItLies) {
        Judge();
    } else {
        JudgeInCommonLie();
    }
    TurnMarkedGroups();
    return 1;
}

// One look at the position as it lies
void CBadukCalcEngine::Judge() {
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
    m_bPaeBattle = static_cast<uint8_t>(IsPaePointByBattle());
}

// Looks at the position from two sides, and from more when the verdicts differ: a third one decides, or at the end of a
// game the most frequent of seven.
void CBadukCalcEngine::JudgeInCommonLie() {
    static constexpr int looks[] = {0,
                                    LIE_COLORS | LIE_COLUMNS | LIE_ROWS,
                                    LIE_CROSSED,
                                    LIE_COLORS | LIE_COLUMNS,
                                    LIE_COLUMNS | LIE_ROWS,
                                    LIE_COLORS | LIE_CROSSED,
                                    LIE_CROSSED | LIE_COLUMNS | LIE_ROWS};
    const CALC_POSITION given{m_nBoardSize, m_pBadukEngine->m_nNextColor, *m_pOrgBadukPan};
    int lies[LIE_COUNT];
    const int lie_count = FindCommonLies(given, lies);
    const CALC_POSITION common = Turned(given, lies[0]);

    CALC_VERDICT verdicts[std::size(looks)] = {};
    const CALC_VERDICT* best = verdicts;
    int most = 3, unsettled = m_nPointCount;
    for (int look = 0; look < most && best->m_nAlike <= most / 2; ++look) {
        SetPosition(Turned(common, looks[look]));
        Judge();
        unsettled = std::min(unsettled, IsGyegaStatusCount());
        CALC_VERDICT& verdict = verdicts[look];
        verdict.m_nAlike = 1;
        verdict.m_bPaeBattle = m_bPaeBattle;
        for (int p : Points()) {
            verdict.m_Marks[PointShownAt(p, m_nBoardSize, looks[look])] =
                static_cast<uint8_t>(MarkInLie(m_ResultCode[p], looks[look]));
        }
        for (CALC_VERDICT& other : std::span(verdicts).first(look)) {
            const int same = CountIf(Points(), [&](int p) { return verdict.m_Marks[p] == other.m_Marks[p]; });
            for (CALC_VERDICT* one : {&verdict, &other}) {
                one->m_nAlike += same == m_nPointCount;
                one->m_nInCommon += same;
            }
        }
        best = std::ranges::max_element(verdicts, verdicts + look + 1, {}, [](const CALC_VERDICT& one) {
            return std::pair(one.m_nAlike, one.m_nInCommon);
        });
        if (look == 1 && best->m_nAlike == 1 && unsettled <= 4) most = static_cast<int>(std::size(looks));
    }
    SetPosition(given);
    WriteVerdict(*best, std::span(lies).first(lie_count));
}

void CBadukCalcEngine::SetPosition(const CALC_POSITION& position) {
    *m_pOrgBadukPan = m_BadukPan = position.m_Board;
    m_pBadukEngine->m_nNextColor = position.m_nNextColor;
}

// A symmetrical position shows itself in several lies. Where the verdict is not symmetrical, nobody has the point, and
// the stone lives.
void CBadukCalcEngine::WriteVerdict(const CALC_VERDICT& verdict, std::span<const int> lies) {
    BytePlane written = {};
    for (int lie : lies) {
        for (int p : Points()) {
            const int q = PointShownAt(p, m_nBoardSize, lie), stone = OrgStoneAt(q);
            const int mark = MarkInLie(verdict.m_Marks[p], lie);
            const bool agrees = !written[q] || m_ResultCode[q] == mark;
            SetResultCode(q, agrees ? mark : stone == NO_STONE ? MARK_NEUTRAL : LiveMark(stone));
            written[q] = 1;
        }
    }
    m_bPaeBattle = verdict.m_bPaeBattle;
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
