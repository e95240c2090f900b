#include "GameLogic/Counting/result/Result.h"

// Stage 9: neutral points, and territory that lies open to them.

// Masks of dead stones that are looked at together
enum { FLOOD = 0, VISITED = 4, COUNTED_LIBERTY = 6 };

// Dead stones that could not connect at p still take liberties from those around them.
static void RestoreVainJoin(CCalcResult& engine, int p) {
    for (int stone : engine.Around(p)) {
        if (!engine.IsEnablePoint(stone) || !engine.m_DeadStoneFlag[stone] ||
            engine.m_pBadukEngine->GetLeftDansuCount(stone) != 1)
            continue;
        for (int q : engine.Marked(engine.m_pOrgBadukPan->m_CheckMask)) engine.SetStone(q, engine.OrgStoneAt(q));
    }
}

void CCalcResult::CalcProcess9() {
    for (int p : Points()) {
        if (m_Stage6FillMap[p]) SetStone(p, NO_STONE);
        // Otherwise a point that White has to fill would be territory:
        // "stones in atari that must connect first lose the race".
        if (m_VainJoinMap[p]) RestoreVainJoin(*this, p);
    }
    CheckAllNewtralInfo();
    TransferAllNewtralPoint();
    SearchAllOkZip();
    CheckAllNewtralInfo();
    TransferBigHouseNewtral();
    TransferPaeStoneNewtral();
    ClearCheckMask();
    for (int p : Points()) {
        const int code = m_ResultCode[p];
        if (IsDeadMark(code) && !m_CheckMask[VISITED][p]) ExpandReviveDeathStone(p, code);
    }
}

void CCalcResult::CheckAllNewtralInfo() {
    for (uint8_t* mask : {m_NewtralFillMap, m_NewtralHoguMap, m_FinalOkZipMap, m_OkZipCheckedMap}) ClearMask(mask);
    m_nOkZipFound = 0;
    for (int p : Points()) m_NewtralMap[p] = m_NewtralCopyMap[p] = m_ResultCode[p] == MARK_NEUTRAL;
}

// Territory that lies open to a neutral point is neutral as well.
void CCalcResult::TransferAllNewtralPoint() {
    BytePlane open = {};
    for (int p : Points()) open[p] = OrgStoneAt(p) == NO_STONE && IsSideNewtralPoint(p, false);
    for (int p : Marked(open)) {
        m_NewtralMap[p] = 1;
        SetResultCode(p, MARK_NEUTRAL);
    }
}

// Does p lie open to a neutral point? See "corner: the L group with two legs: alive".
int CCalcResult::IsSideNewtralPoint(int p, bool withDiagonals) {
    const auto is_neutral = [this](int q) { return IsEnablePoint(q) && m_NewtralMap[q]; };
    return AnyOf(Around(p), [&](int q) { return is_neutral(q) && !m_FinalOkZipMap[q]; }) ||
           (withDiagonals && AnyOf(Diagonals(p), is_neutral));
}

// In a seki nobody has territory and all stones live. A dead cluster beside it ends the seki.
void CCalcResult::TransferBigHouseNewtral() {
    ClearMask(m_BigNewtralMap);
    const auto is_there = [this](const DOLMURI_INFO& cluster) {
        return AnyOf(Points(), [&](int p) { return cluster.m_StoneMap[p] && StoneAt(p) != NO_STONE; });
    };
    for (DOLMURI_INFO& cluster : std::span(m_DolMuri).first(m_nDolMuriCount)) {
        if (!cluster.m_bDead || !is_there(cluster)) continue;
        cluster.m_nBattleStatus = NOT_IN_SEKI;
        for (const LINK_GROUP_INFO& link : Entries(cluster.m_nLinkCount, cluster.m_LinkGroup)) {
            if (!IsEnableGroup(link.m_nGroupIndex)) continue;
            int& status = m_DolMuri[link.m_nGroupIndex].m_nBattleStatus;
            if (status == IN_SEKI) status = NOT_IN_SEKI;
        }
    }
    for (const DOLMURI_INFO& cluster : std::span(m_DolMuri).first(m_nDolMuriCount)) {
        // Outside a seki the map stays as it is: "corner: the L group: dead".
        if (cluster.m_nBattleStatus != IN_SEKI || !is_there(cluster)) continue;
        for (int p : Marked(cluster.m_AreaMap)) m_BigNewtralMap[p] = 1;
    }
    for (int p : Points()) {
        const int code = m_ResultCode[p];
        if (m_BigNewtralMap[p] && IsScoringMark(code))
            SetResultCode(p, IsDeadMark(code) ? LiveMark(ColorOfDead(code)) : MARK_NEUTRAL);
    }
}

// A single dead stone in a ko comes back to life, others do not: "corner: the L group: dead".
void CCalcResult::TransferPaeStoneNewtral() {
    for (int p : Points()) {
        const int colour = ColorOfDead(m_ResultCode[p]);
        if ((colour != BLACK_STONE && colour != WHITE_STONE) || !IsOneDeathPaeStone(p, colour)) continue;
        SetResultCode(p, LiveMark(colour));
        NewtralSidePoint(p);
    }
}

// Whether the dead stone at p stands in a ko. It does not while other dead stones lie beside it:
// "two false eyes do not make one".
int CCalcResult::IsOneDeathPaeStone(int p, int colour) {
    const auto is_dead = [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE && m_FinalDeadMap[q]; };
    int around = 0, liberty = CALC_NONE;
    for (int q : Around(p)) {
        if (is_dead(q)) return 0;
        around += OrgStoneAt(q) == GetAntiColor(colour);
        if (OrgStoneAt(q) == NO_STONE) liberty = q;
    }
    if (liberty == CALC_NONE) return 0;
    int behind = 0;
    for (int q : Around(liberty)) {
        if (q == p) continue;
        if (is_dead(q)) return 0;
        behind += OrgStoneAt(q) == colour;
    }
    if (IsCornerPoint(p)) return around == 1 && behind == 2;
    if (IsCornerSidePoint(p)) return around == 2 && behind == 1;
    return IsSidePoint(p) ? around == 2 && behind == 2 : around == 3 && behind == 3;
}

void CCalcResult::NewtralSidePoint(int p) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == NO_STONE) SetResultCode(q, MARK_NEUTRAL);
    }
}

// Dead stones that have a neutral liberty of their own come back to life.
void CCalcResult::ExpandReviveDeathStone(int p, int code) {
    ClearMask(m_CheckMask[FLOOD]);
    m_CheckMask[FLOOD][p] = 1;
    int c = GetLinkGroupByStone(CALC_NONE, p);
    if (c == CALC_NONE) return;
    if (m_DolMuri[c].m_bSekiRetest && m_DolMuri[c].m_nBattleStatus > NOT_IN_SEKI) c = CALC_NONE;
    FloodMask(m_CheckMask[FLOOD], [&](int q) { CheckReviveDeathStone(q, code); });
    if (GetCheckReviveNewtralPoint(c) > 0) ReviveCheckFlagStone(c);
}

// Adds what hangs together with the dead stones at p, their tiger's mouths included.
void CCalcResult::CheckReviveDeathStone(int p, int code) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        if (m_ResultCode[q] == code || (OrgStoneAt(q) == NO_STONE && IsCheckHoGuPointOnly(q, ColorOfDead(code)))) {
            m_CheckMask[FLOOD][q] = m_CheckMask[VISITED][q] = 1;
        }
    }
}

// Counts the neutral liberties of the stones themselves, not of the side that captures them:
// "no eyes, two liberties against three".
int CCalcResult::GetCheckReviveNewtralPoint(int c) {
    int count = 0;
    for (int p : Points()) {
        int liberty = 0;
        if (!m_CheckMask[FLOOD][p] || GetRoundCheckNewtral(p, &liberty) == 0) continue;
        const auto is_friend = [&](int q) {
            if (!IsEnablePoint(q) || m_CheckMask[FLOOD][q] || OrgStoneAt(q) != m_DolMuri[c].m_nColor) return false;
            const int other = GetLinkGroupByStone(c, q);
            return other != CALC_NONE && !m_DolMuri[other].m_bDead;
        };
        if (c != CALC_NONE && !AnyOf(Around(liberty), is_friend)) continue;
        if (AnyOf(Around(liberty), [this](int q) { return m_CheckMask[COUNTED_LIBERTY][q] != 0; })) continue;
        const bool self_point =
            c != CALC_NONE && AnyOf(Entries(m_DolMuri[c].m_nSelfPointInfoCount, m_DolMuri[c].m_SelfPointInfo),
                                    [&](const SELF_POINT_INFO& self) { return self.m_nPoint == liberty; });
        if (!self_point) ++count;
    }
    return count;
}

// Counts the neutral liberties of the stone at p. One in the other side's territory is not neutral:
// "an eye against none".
int CCalcResult::GetRoundCheckNewtral(int p, int* out) {
    const CCalcLend lend(this);
    const int other = GetAntiColor(StoneAt(p));
    int count = 0;
    for (int q : Around(p)) {
        int unused = 0;
        if (!IsEnablePoint(q) || m_ResultCode[q] != MARK_NEUTRAL || m_CheckMask[COUNTED_LIBERTY][q] ||
            IsSSangLipPointByAll(q, other, &unused, &unused))
            continue;
        m_CheckMask[COUNTED_LIBERTY][q] = 1;
        *out = q;
        ++count;
    }
    return count;
}

void CCalcResult::ReviveCheckFlagStone(int c) {
    for (int p : Points()) {
        if (c == CALC_NONE) {
            const int code = m_ResultCode[p];
            if (m_CheckMask[FLOOD][p] && IsDeadMark(code)) SetResultCode(p, LiveMark(ColorOfDead(code)));
            continue;
        }
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        if (cluster.m_StoneMap[p] && OrgStoneAt(p) != NO_STONE) SetResultCode(p, LiveMark(cluster.m_nColor));
        if (cluster.m_StoneMap[p] || cluster.m_EmptyMap[p]) NewtralCheckAllPoint(p, c);
        if (cluster.m_AbleEmptyMap[p] == 1 && OrgStoneAt(p) == NO_STONE)
            SetResultCode(p, TerritoryMark(cluster.m_nColor));
    }
}

void CCalcResult::NewtralCheckAllPoint(int p, int c) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == NO_STONE && !m_DolMuri[c].m_AbleEmptyMap[q]) SetResultCode(q, MARK_NEUTRAL);
    }
}
