#include "Spare/Counting/BadukCalcStudy.h"

// The plane of m_CheckMask in which stage 8 measures areas, and the most points that a small one has
static constexpr int kRevival = 1, kSmallArea = 7;

// Reverses the verdict on the clusters that the players have touched.
void CBadukCalcStudy::HandGameOverCheck() {
    for (int i = 0; i < g_ChangePointCount; ++i) {
        const int c = OwnerOf((g_ChangePointArray[i][1] + 1) * (g_nHandOverLine + 2) + g_ChangePointArray[i][0] + 1);
        if (IsEnableGroup(c)) m_DolMuri[c].m_bDead ^= 1;
    }
}

void CBadukCalcStudy::MakeFinalMap(int alive, int c) {
    const int owner = alive ? ColorOf(c) : GetAntiColor(ColorOf(c));
    for (int p : Marked(m_DolMuri[c].m_AreaMap)) {
        m_FinalColorMap[p] = static_cast<uint8_t>(owner);
        m_FinalGroupMap[p] = static_cast<uint8_t>(c);
        if (OrgStoneAt(p) == GetAntiColor(owner)) m_FinalDeadMap[p] = 1;
    }
}

int CBadukCalcStudy::GetSideTotalAreaColor(int p) {
    const int q = FirstOf(Beside(p), [this](int r) { return m_FinalColorMap[r]; });
    return q == CALC_NONE ? NO_COLOR : m_FinalColorMap[q];
}

int CBadukCalcStudy::IsRoundAllMyColor(int p, int colour, bool withDiagonals) {
    return AllOf(withDiagonals ? Ring(p) : Beside(p), [&](int q) { return m_FinalColorMap[q] == colour; });
}

// Grows the area of the colour around p until it is whole, or no longer small. Returns its size.
int CBadukCalcStudy::MinimumStoneToRevive(int p, int colour) {
    uint8_t* area = m_CheckMask[kRevival];
    ClearMask(area);
    area[p] = 1;
    int size = 0;
    while (size != CountMask(area) && (size = CountMask(area)) <= kSmallArea) {
        for (int q : Points()) {
            if (area[q]) CheckFourDirByTotalArea(q, colour);
        }
    }
    return size;
}

// Gives that area to the colour.
void CBadukCalcStudy::MinimumStoneConvert(int colour) {
    for (int p : Marked(m_CheckMask[kRevival])) {
        m_FinalColorMap[p] = static_cast<uint8_t>(colour);
        m_FinalDeadMap[p] = 0;
    }
}

// Whether living stones of at most one colour stand beside p.
int CBadukCalcStudy::IsRoundColorCheck(int p) {
    const auto touches = [&](int colour) {
        return AnyOf(Beside(p), [&](int q) {
            return OrgStoneAt(q) == colour && m_FinalColorMap[q] == colour && !m_FinalDeadMap[q];
        });
    };
    return !touches(BLACK_STONE) || !touches(WHITE_STONE);
}

// Empty points between both colours are neutral.
void CBadukCalcStudy::MakeFinalEmptyMap() {
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE || IsRoundColorCheck(p)) continue;
        m_FinalEmptyMap[p] = m_CheckMask[FLOOD_VISITED][p] = 1;
        SetResultCode(p, MARK_NEUTRAL);
    }
}

void CBadukCalcStudy::TransferReAttckNewtral() {
    for (int p : Marked(m_FinalColorMap)) {
        if (m_RecapturePointMap[p] == RECAPTURE_POINT) SetResultCode(p, TerritoryMark(m_FinalColorMap[p]));
    }
}

void CBadukCalcStudy::ReviveDeathStones() {
    ClearCheckMask();
    for (int p : Points()) {
        if (IsDeadMark(m_ResultCode[p]) && !m_CheckMask[FLOOD_VISITED][p]) ExpandReviveDeathStone(p, m_ResultCode[p]);
    }
}

// Whether none of the marked points touches a dead stone. `count` is their number, `last` the last one.
int CBadukCalcStudy::CheckTwoPointArray(const int* map, int* count, int* last) {
    List points;
    std::ranges::copy_if(Points(), std::back_inserter(points), [map](int p) { return map[p] != 0; });
    if (AnyOf(points, [this](int p) { return IsRoundDeadStone(p); })) return 0;
    *count = static_cast<int>(points.size());
    if (!points.empty()) *last = points.back();
    return 1;
}

// The territory that p would join, by the points beside it
int CBadukCalcStudy::GetRoundColorHouse(int p) {
    const auto count = [&](int code) { return CountIf(Beside(p), [&](int q) { return m_ResultCode[q] == code; }); };
    const int black = count(MARK_BLACK_TERRITORY), white = count(MARK_WHITE_TERRITORY);
    return black + white < 2 || (black && white) ? MARK_NEUTRAL : TerritoryMark(black ? BLACK_STONE : WHITE_STONE);
}

// The territory that p would join, by what lies up to two points away
int CBadukCalcStudy::GetRoundColorCalcHouse(int p) {
    for (int code : {MARK_BLACK_TERRITORY, MARK_WHITE_TERRITORY}) {
        if (CountIf(Beside(p), [&](int q) { return GetRoundColorCalcHouseSub(p, q - p, code); }) >=
            (IsOnEdge(p) ? 2 : 3))
            return code;
    }
    return MARK_NEUTRAL;
}

// Whether territory with this code, or a stone of its owner, lies one or two steps from p.
int CBadukCalcStudy::GetRoundColorCalcHouseSub(int p, int step, int code) {
    const auto votes = [&](int q) {
        return IsEnablePoint(q) &&
               (m_ResultCode[q] == code || (OrgStoneAt(q) != NO_STONE && TerritoryMark(OrgStoneAt(q)) == code));
    };
    return votes(p + step) || (IsEnablePoint(p + step) && votes(p + 2 * step));
}
