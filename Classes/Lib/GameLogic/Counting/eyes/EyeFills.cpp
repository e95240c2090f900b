#include "GameLogic/Counting/eyes/Eyes.h"

// If one more stone turns a small eye space into eyes, the cluster gets that stone, so that the later steps find
// finished eyes.

static void FillEyeSpace(CCalcEyes& engine, int c, int p, int* count) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const CCalcLend lend(&engine);
    engine.m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
    cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
    engine.m_HouseFillMap[p] = 1;
    ++*count;
}

// Plays where one stone makes two eyes.
void CCalcEyes::MakeAllDoublePointHouseSub(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int before = -1, found = 0; found != before;) {  // an eye found at one point helps the others
        before = found;
        for (int p : Marked(cluster.m_EmptyMap)) {
            if (StoneAt(p) == NO_STONE) GetAllSameColorPointHouse(c, p);
        }
        found = CountMask(cluster.m_OnePointHouseMap);
    }
    for (int p : Points()) {
        if (StoneAt(p) == NO_STONE && cluster.m_EmptyMap[p] && GetAllSameColorPointHouse(c, p) >= 2)
            FillEyeSpace(*this, c, p, &cluster.m_nDoubleHouseFillCount);
    }
}

// How many neighbours of p become eyes when it is filled
int CCalcEyes::GetAllSameColorPointHouse(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (AnyOf(Diagonals(p), [this](int q) { return StoneAt(q) == NO_STONE; })) return 0;
    const auto is_eye = [&](int q) {
        return StoneAt(q) == NO_STONE && GetAllSameColorPointHouseSub(c, q, cluster.m_nColor, p);
    };
    for (int q : Around(p)) {  // one such eye is a friendly neighbour of the next
        if (is_eye(q)) cluster.m_OnePointHouseMap[q] = 1;
    }
    return CountIf(Around(p), is_eye);
}

// Whether p would be an eye with a stone on `except`. Enough of the other points around it must belong to the cluster.
int CCalcEyes::GetAllSameColorPointHouseSub(int c, int p, int colour, int except) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto is_friendly = [&](int q) {
        if (!IsEnablePoint(q) || q == except || m_FillMarkMap[q]) return false;
        if (OrgStoneAt(q) != NO_STONE) return OrgStoneAt(q) == colour;
        if (cluster.m_AbleEmptyMap[q] == 1 || cluster.m_OnePointHouseMap[q]) return true;
        if (IsOkZipPointOnly(c, q)) return false;
        int partner = CALC_NONE;
        return IsSidePoint(q) ? IsCheckHoGuPoint(q, cluster.m_nColor, c, &partner) == HOGU_WATCHED
                              : IsCheckHoGuPointOnly(q, cluster.m_nColor) == 1;
    };
    const int friendly = CountIf(AllAround(p), is_friendly);
    if (IsCornerPoint(p)) return friendly >= 2;
    if (IsSidePoint(p)) return friendly >= 4;
    return friendly >= 6 &&
           !AnyOf(Around(p), [&](int q) { return q != except && (OrgStoneAt(q) != colour || m_FillMarkMap[q]); });
}

// Plays on the first line where this makes an eye of each of the three points around.
void CCalcEyes::MakeAllThreePointHouseSub(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int i = 0; i < m_nSideCount; ++i) {
        const int p = BADUK_PAN_SIDE_INDEX_ARRAY[i];
        if (IsSidePoint(p) && StoneAt(p) == NO_STONE && cluster.m_EmptyMap[p] && IsThreePointEmptyEdgeSide(c, p) &&
            CheckEnableThreePointEmptyEdgeSide(c, p))
            FillEyeSpace(*this, c, p, &cluster.m_nThreeHouseFillCount);
    }
}

// Whether the neighbours of p are all empty, so that a stone on p fills no eye: "9 lines, dead in two places"
int CCalcEyes::IsThreePointEmptyEdgeSide(int c, int p) {
    return !AnyOf(Around(p), [&](int q) {
        return IsEnablePoint(q) && (OrgStoneAt(q) != NO_STONE || !m_DolMuri[c].m_EmptyMap[q]);
    });
}

// Whether own stones enclose p and the three empty points around it. They do not in
// "black stones at the bottom are dead, though they have room".
int CCalcEyes::CheckEnableThreePointEmptyEdgeSide(int c, int p) {
    const int inward = Inward(p), along = Perpendicular(inward), colour = m_DolMuri[c].m_nColor;
    for (int step : {-2 * along + inward, -along + inward, along + inward, 2 * along + inward, 2 * inward}) {
        if (OrgStoneAt(p + step) != colour) return 0;
    }
    const int a = OrgStoneAt(p - along + 2 * inward), b = OrgStoneAt(p + along + 2 * inward);
    return a == colour || b == colour || (a == NO_STONE && b == NO_STONE);
}

// Whether the empty point q does not endanger an eye at p
static int IsSafeForEye(CCalcEyes& engine, int c, int q, int p, int colour) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (cluster.m_AbleEmptyMap[q]) return 1;
    if (engine.m_PreDansuMarkMap[q] ||
        AnyOf(Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc), [&](const POINT_GROUP_INFO& joint) {
            return joint.m_nPoint == q || engine.IsAttachPoint(q, joint.m_nPoint);
        }))
        return 0;
    if (!IsCornerPoint(p) && !IsCornerSidePoint(p) && !engine.m_PreYangDansuMap[p] &&
        engine.m_RoundPower[q].m_nOwner != colour)
        return 0;
    if (engine.IsCheckHoGuPointOnly(q, cluster.m_nColor)) return 1;
    if (engine.GetRoundAntiColorCount(q, cluster.m_nColor, false) == 0 &&
        (!engine.m_OneStoneAtariMap[q] || engine.m_OneStoneAtariColorMap[q] != colour))
        return 1;
    const bool own_self_atari = cluster.m_nColor == BLACK_STONE ? engine.m_SelfDeadColor1Map[q] == BLACK_STONE
                                                                : engine.m_SelfDeadColor2Map[q] == WHITE_STONE;
    return engine.m_SelfDeadMap[q] && !own_self_atari;
}

// Whether p is a true eye once a stone of the colour stands at `except`
int CCalcEyes::CheckAllSameColorPointMakeHouseSub(int c, int p, int colour, int except) {
    const int other = GetAntiColor(colour);
    const auto hurts = [&](int q) { return q != except && OrgStoneAt(q) == other; };
    if (AnyOf(Around(p), hurts) || (IsSidePoint(p) && AnyOf(Diagonals(p), hurts))) return 0;
    const int friendly = CountIf(AllAround(p), [&](int q) {
        if (!IsEnablePoint(q)) return false;
        if (q == except) return true;
        return OrgStoneAt(q) != NO_STONE ? OrgStoneAt(q) == colour : IsSafeForEye(*this, c, q, p, colour) != 0;
    });
    return friendly >= (IsCornerPoint(p) ? 3 : IsSidePoint(p) ? 5 : 7);
}

// Whether own stones stand around p and none of the other side touches it. One touches the corner in
// "false eyes and cuts kill the white group at the top".
int CCalcEyes::GetAllSameColorPointOnlyEnable(int p, int colour) {
    const int other = GetAntiColor(colour), needed = IsCornerPoint(p) ? 1 : IsSidePoint(p) ? 3 : 4;
    return !AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == other; }) &&
           CountIf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; }) >= needed;
}
