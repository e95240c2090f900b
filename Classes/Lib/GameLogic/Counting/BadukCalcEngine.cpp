#include "GameLogic/Counting/BadukCalcEngine.h"

#include <cstdlib>
#include <cstring>
#include <tuple>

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

// Judges the position once, as it lies.
static void Judge(CBadukCalcEngine& engine) {
    engine.CalcProcess1();
    engine.CalcProcess2();
    engine.CalcProcess3();
    engine.CalcProcess4();
    engine.CalcProcess5();
    engine.CalcProcess6();
    engine.CalcProcess7();
    engine.CalcProcess8();
    engine.CalcProcess9();
    engine.CalcProcess10();
    engine.m_bPaeBattle = static_cast<uint8_t>(engine.IsPaePointByBattle());
}

static void SetPosition(CBadukCalcEngine& engine, const CALC_POSITION& position) {
    *engine.m_pOrgBadukPan = engine.m_BadukPan = position.m_Board;
    engine.m_pBadukEngine->m_nNextColor = position.m_nNextColor;
}

// Whether Black's territory or prisoners at p lie beside White's, with no living stone between them.
static bool MeetsWithoutWall(CBadukCalcEngine& engine, int p) {
    const auto belongs = [&engine](int q, int colour) {
        return engine.m_ResultCode[q] == TerritoryMark(colour) || engine.m_ResultCode[q] == PrisonerMark(colour);
    };
    return belongs(p, BLACK_STONE) && AnyOf(engine.Around(p), [&](int q) { return belongs(q, WHITE_STONE); });
}

static void KeepVerdict(CBadukCalcEngine& engine, CALC_VERDICT& verdict, int orientation) {
    verdict = {};
    verdict.m_bPaeBattle = engine.m_bPaeBattle;
    verdict.m_nOpen = engine.IsGyegaStatusCount() +
                      CountIf(engine.Points(), [&engine](int p) { return MeetsWithoutWall(engine, p); });
    for (int p : engine.Points()) {
        const int mark = MarkInOrientation(engine.m_ResultCode[p], orientation), owner = OwnerOfMark(mark);
        verdict.m_Marks[PointShownAt(p, engine.m_nBoardSize, orientation)] = static_cast<uint8_t>(mark);
        verdict.m_nLead += (owner == BLACK_STONE) - (owner == WHITE_STONE);
    }
}

static int PointsAlike(const CBadukCalcEngine& engine, const CALC_VERDICT& a, const CALC_VERDICT& b) {
    return CountIf(engine.Points(), [&](int p) { return a.m_Marks[p] == b.m_Marks[p]; });
}

// Whether the game has ended: then the first two looks together leave few points open. A single look may leave more
// when it has misjudged a group.
static bool HasEnded(std::span<const CALC_VERDICT> seen) {
    static constexpr int open_at_end = 12;
    return seen[0].m_nOpen + seen[1].m_nOpen <= open_at_end;
}

static bool JudgesStonesAlike(const CBadukCalcEngine& engine, const CALC_VERDICT& a, const CALC_VERDICT& b) {
    return !AnyOf(engine.Points(), [&](int p) { return IsStoneMark(a.m_Marks[p]) && a.m_Marks[p] != b.m_Marks[p]; });
}

// Turns the verdict back and writes it into the result. A symmetrical position can be turned back in several ways.
// Where these disagree, an empty point is neutral and a stone lives.
static void WriteVerdict(CBadukCalcEngine& engine, const CALC_VERDICT& verdict, std::span<const int> orientations) {
    BytePlane written = {};
    for (int orientation : orientations) {
        for (int p : engine.Points()) {
            const int q = PointShownAt(p, engine.m_nBoardSize, orientation), stone = engine.OrgStoneAt(q);
            const int mark = MarkInOrientation(verdict.m_Marks[p], orientation);
            const bool agrees = !written[q] || engine.m_ResultCode[q] == mark;
            engine.SetResultCode(q, agrees ? mark : stone == NO_STONE ? MARK_NEUTRAL : LiveMark(stone));
            written[q] = 1;
        }
    }
    engine.m_bPaeBattle = verdict.m_bPaeBattle;
}

// The verdict that most looks share or come near to. When the game has ended, the likeliest verdict has a small lead
// and few open points, because players who are far behind do not play on to the end. Then verdicts that agree with it
// about all stones come first.
static const CALC_VERDICT& BestVerdict(const CBadukCalcEngine& engine, std::span<const CALC_VERDICT> seen) {
    static constexpr int weight_of_open = 5, open_when_countable = 1;
    const auto support = [&](const CALC_VERDICT& one) {
        int same = 0, alike = 0;
        for (const CALC_VERDICT& other : seen) {
            const int points = PointsAlike(engine, one, other);
            same += points == engine.m_nPointCount;
            alike += points;
        }
        return std::pair(same, alike);
    };
    if (!HasEnded(seen)) return *std::ranges::max_element(seen, {}, support);
    const CALC_VERDICT& likeliest = *std::ranges::min_element(
        seen, {}, [](const CALC_VERDICT& one) { return std::abs(one.m_nLead) + weight_of_open * one.m_nOpen; });
    return *std::ranges::max_element(seen, {}, [&](const CALC_VERDICT& one) {
        return std::tuple(JudgesStonesAlike(engine, one, likeliest), one.m_nOpen <= open_when_countable, support(one));
    });
}

// Looks at the position from two sides, and from a third one if the verdicts differ. If the game has ended and they
// differ about which stones live, it looks from five.
static void JudgeInCommonOrientation(CBadukCalcEngine& engine) {
    static constexpr int looks[] = {0, ORIENTATION_COLORS | ORIENTATION_COLUMNS | ORIENTATION_ROWS, ORIENTATION_CROSSED,
                                    ORIENTATION_COLUMNS | ORIENTATION_ROWS,
                                    ORIENTATION_CROSSED | ORIENTATION_COLUMNS | ORIENTATION_ROWS};
    const CALC_POSITION given{engine.m_nBoardSize, engine.m_pBadukEngine->m_nNextColor, *engine.m_pOrgBadukPan};
    int orientations[ORIENTATION_COUNT];
    const int count = FindCommonOrientations(given, orientations);
    const CALC_POSITION common = Turned(given, orientations[0]);

    CALC_VERDICT verdicts[std::size(looks)];
    size_t wanted = 2;
    for (size_t i = 0; i < wanted; ++i) {
        SetPosition(engine, Turned(common, looks[i]));
        Judge(engine);
        KeepVerdict(engine, verdicts[i], looks[i]);
        if (i == 0 || PointsAlike(engine, verdicts[0], verdicts[i]) == engine.m_nPointCount) continue;
        const bool clear = !HasEnded(verdicts) || JudgesStonesAlike(engine, verdicts[0], verdicts[i]);
        wanted = std::max(wanted, clear ? size_t{3} : std::size(looks));
    }
    SetPosition(engine, given);
    WriteVerdict(engine, BestVerdict(engine, std::span(verdicts).first(wanted)), std::span(orientations).first(count));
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
    if (m_bOneLook) {
        Judge(*this);
    } else {
        m_pBadukEngine->m_bBriefWalks = true;  // the stages look only at the maps of groups in atari
        JudgeInCommonOrientation(*this);
        m_pBadukEngine->m_bBriefWalks = false;
    }
    TurnMarkedGroups();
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
