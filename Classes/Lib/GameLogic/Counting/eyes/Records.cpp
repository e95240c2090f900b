#include "GameLogic/Counting/eyes/Eyes.h"

// Stage 1 leaves its findings point by point. Here they are gathered into the lists of the cluster in whose area they
// lie, and some into those of its neighbours. Stage 5 does it twice: the second run may place stones on the working
// board.

void CCalcEyes::GetAddInputStoneCountProcess(int c, bool secondRun) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_nRecaptureTwoCount = cluster.m_nInsideOtherStoneCount = cluster.m_nSafePointCount = 0;
    for (int p : Points()) {
        if (cluster.m_AreaMap[p] != 1) continue;
        RecordStones(c, p);
        RecordSettledAtaris(c, p);
        RecordAtariPoints(c, p);
        cluster.m_nLineTwoDansuCount += m_LineTwoDansuMap[p] == cluster.m_nColor;
        if (secondRun) PlayLineTwoAtari(c, p);
        RecordSelfAtaris(c, p);
        if (!RecordSafeAtaris(c, p)) continue;
        cluster.m_nDansuDelete2Count += m_DansuDelete2Map[p];
        const int t = m_PaeDeadMap[p] ? GetPaeCheckOtherGroupIndex(c, p) : CALC_NONE;
        if (!IsEnableGroup(t)) continue;
        Append(cluster.m_nPaeCheckCount, cluster.m_PaeCheck, {p, t});
        cluster.m_PaeCheckListMap[p] = 1;
    }
}

template <class List>
static bool HasPoint(const List& list, int p) {
    return AnyOf(list, [p](const auto& entry) { return entry.m_nPoint == p; });
}

void CCalcEyes::RecordStones(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (m_PreInputPointMap[p] && !HasPoint(Entries(cluster.m_nPreInputCount, cluster.m_PreInput), p))
        Append(cluster.m_nPreInputCount, cluster.m_PreInput,
               {p, GetGroupIndexByStoneAreaExceptGroup(m_PreInputPointFrom[p], c)});
    if (OrgStoneAt(p) == NO_STONE && IsPerfectSafelyPoint(p, cluster.m_nColor) &&
        GetAllSameColorPointOnlyEnable(p, cluster.m_nColor))
        Append(cluster.m_nSafePointCount, cluster.m_SafePoint, p);
    if (OrgStoneAt(p) == GetAntiColor(cluster.m_nColor))
        Append(cluster.m_nInsideOtherStoneCount, cluster.m_InsideOtherStone, p);
    if (!m_DansuSplitMap[p]) return;
    if (!cluster.m_bInsideGroup && cluster.m_nStoneCount > 3) {
        Append(cluster.m_nSplitDansuCount, cluster.m_SplitDansu, p);
    } else if (const int t = GetGroupIndexByStoneAreaExceptGroup(p, c); IsEnableGroup(t)) {
        Append(m_DolMuri[t].m_nSplitDansuCount, m_DolMuri[t].m_SplitDansu, p);
    }
}

void CCalcEyes::RecordSettledAtaris(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor;
    cluster.m_nRecaptureTwoCount += m_RecaptureTwoMap[p];
    cluster.m_nAddInputCount += m_AddInputMap[p];
    cluster.m_nDansuDeleteCount += m_PreDansuMarkMap[p];
    cluster.m_nCrossPointMapCount += m_CrossPointMap[p];
    cluster.m_nHoguReattackCount += m_HoguReattackMap[p];
    if (m_FillMarkMap[p]) {
        if (m_FillColorMap[p] == colour) {
            Append(cluster.m_nAddStoneCount, cluster.m_AddStone, {p, m_FillValueMap[p]});
        } else {
            cluster.m_nAddStoneCount = std::max(cluster.m_nAddStoneCount - 1, 0);
        }
    }
    if (m_DansuDeleteMap[p] && !cluster.m_DeleteFromMap[p]) {
        if (cluster.m_nDeleteFromCount < CALC_LIST_MAX)
            cluster.m_DeleteFrom[cluster.m_nDeleteFromCount] = m_DansuRemoveFrom[p];
        ++cluster.m_nDeleteFromCount;
        cluster.m_DeleteFromMap[p] = 1;
    }
    if (m_ChasePointMap[p] && m_ChaseColorMap[p] != colour && cluster.m_nYunDansuFillCount == 0 &&
        IsEnablePoint(m_ChaseInputPoint[p]))
        IfFillYunDansuProcess(c, m_ChaseInputPoint[p]);
    cluster.m_nChaseInputCount += m_ChaseInputMap[p] && m_ChaseInputColorMap[p] != colour;
    if (m_ReattackPointMap[p] == RECAPTURE_POINT) {
        ++cluster.m_nInputStoneCount;
        cluster.m_nInputEmptyCount += m_ReattackCountMap[p];
    }
}

void CCalcEyes::RecordAtariPoints(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor, beside = GetGroupIndexByStoneAreaExceptGroup(p, c);
    if ((m_DansuEscapePointMap[p] || m_DansuPointMap[p]) &&
        !HasPoint(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint), p)) {
        const int by = m_DansuEscapePointColorMap[p] ? m_DansuEscapePointColorMap[p] : m_DansuPointColorMap[p];
        Append(cluster.m_nAtariPointCount, cluster.m_AtariPoint,
               {p, by, GetGroupIndexByStoneAreaExceptGroup(m_DansuPointFrom[p], c)});
    }
    if (m_MultiGroupDansuMap[p] && IsEnableGroup(beside)) {
        const bool own = m_MultiGroupColorMap[p] == colour;
        DOLMURI_INFO& owner = own ? cluster : m_DolMuri[beside];
        const int target = own ? beside : c;
        if (!AnyOf(Entries(owner.m_nMultiPointCount, owner.m_MultiPoint),
                   [&](const POINT_GROUP_INFO& entry) { return entry.m_nPoint == p && entry.m_nGroup == target; }))
            Append(owner.m_nMultiPointCount, owner.m_MultiPoint, {p, target});
    }
    if (!m_AtariPointMap[p]) return;
    struct Atari {
        int given, stones, liberty, groups;
    };
    const Atari black = {m_BlackAtariPointMap[p], m_BlackAtariSizeMap[p], m_BlackAtariEscapePoint[p],
                         m_BlackAtariGroupCountMap[p]};
    const Atari white = {m_WhiteAtariPointMap[p], m_WhiteAtariSizeMap[p], m_WhiteAtariEscapePoint[p],
                         m_WhiteAtariGroupCountMap[p]};
    const Atari &mine = colour == BLACK_STONE ? black : white, &other = colour == BLACK_STONE ? white : black;
    if (mine.given) {
        InsertDansuPointInfo(c, p, mine.stones, colour, mine.liberty, mine.groups);
    } else if (IsEnableGroup(beside)) {
        AddLifeDansu(c, p, other.stones, other.liberty, beside);
        InsertDansuPointInfo(beside, p, other.stones, GetAntiColor(colour), other.liberty, other.groups);
    }
}

void CCalcEyes::AddLifeDansu(int c, int p, int stones, int liberty, int by) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (AnyOf(Entries(cluster.m_nLifeDansuCount, cluster.m_LifeDansu),
              [p](const DANSU_POINT_INFO& atari) { return atari.m_nInputPoint == p; }))
        return;
    Append(cluster.m_nLifeDansuCount, cluster.m_LifeDansu, {p, stones, 0, liberty, 0, by});
}

// An atari on the second line is played where the cluster lives anyway.
void CCalcEyes::PlayLineTwoAtari(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (m_LineTwoDansuMap[p] != cluster.m_nColor || cluster.m_nHouseNum == 0 ||
        (cluster.m_nAbleEmptyCount2 <= 4 && cluster.m_nHousePointCount < 6) || IsRoundOutSideFillPoint(c, p))
        return;
    const CCalcLend lend(this);
    m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
    cluster.m_StoneMap[p] = 1;
    cluster.m_InputStoneMap[p] = 1;
}

// The cluster that meets c at p: one with a stone beside p, or a larger one with its area there
int CCalcEyes::GetNeighbourGroup(int c, int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || m_DolMuri[c].m_AreaMap[q]) continue;
        if (const int k = GetLinkGroupByStone(c, q); IsEnableGroup(k)) return k;
        const int k = GetGroupIndexByStoneArea(q);
        if (IsEnableGroup(k) && m_DolMuri[k].m_nStoneCount > 5) return k;
    }
    return CALC_NONE;
}

static SELF_POINT_INFO NewSelfPoint(int p, int owner, int partner, int stones) {
    SELF_POINT_INFO self{};
    self.m_nPoint = p;
    self.m_nOwner = owner;
    self.m_nPartner = partner;
    self.m_nAtariSize = stones;
    return self;
}

void CCalcEyes::RecordSelfAtaris(int c, int p) {
    if (!m_SelfDeadMap[p]) return;
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int stones = m_SelfDeadCountMap[p];
    const bool own =
        cluster.m_nColor == BLACK_STONE ? m_SelfDeadColor1Map[p] == BLACK_STONE : m_SelfDeadColor2Map[p] == WHITE_STONE;
    const bool edge = IsSidePoint(p) || IsCornerPoint(p);
    if (edge && own && !HasPoint(Entries(cluster.m_nSideSelfPointCount, cluster.m_SideSelfPoint), p)) {
        Append(cluster.m_nSideSelfPointCount, cluster.m_SideSelfPoint, NewSelfPoint(p, c, c, stones));
        return;
    }
    if (!edge && own) return;
    const int t = GetNeighbourGroup(c, p);
    if (!IsEnableGroup(t) || stones < 3 || stones >= m_DolMuri[t].m_nStoneCount / 2) return;
    DOLMURI_INFO& other = m_DolMuri[t];
    if (edge) {
        if (!HasPoint(Entries(other.m_nSideSelfPointCount, other.m_SideSelfPoint), p))
            Append(other.m_nSideSelfPointCount, other.m_SideSelfPoint, NewSelfPoint(p, t, c, stones));
    } else if (!HasPoint(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo), p) &&
               Append(other.m_nSelfPointInfoCount, other.m_SelfPointInfo, NewSelfPoint(p, t, c, stones))) {
        other.m_SelfPointMap[p] = 1;
    }
}

// False for an atari on the edge without a cluster beside it: nothing more is recorded about that point.
bool CCalcEyes::RecordSafeAtaris(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const bool edge = IsSidePoint(p) || IsCornerPoint(p);
    const int liberty = m_OneStoneAtariEscapePoint[p], stones = m_OneStoneAtariCountMap[p];
    const int beside = GetNeighbourGroup(c, p);
    if (m_DansuNoEscapeMap[p] && edge) {
        if (!IsEnableGroup(beside)) return false;
        const bool mine = m_DansuNoEscapeColorMap[p] == cluster.m_nColor;
        AddNoDeadDansu(mine ? beside : c, mine ? c : beside, GetNeighbourGroup(c, liberty), p, stones, liberty);
    }
    if (m_DansuInputMap[p] && IsSecondLinePoint(p)) {
        const int across = GetCrossPointGroupIndex(c, p);
        if (IsEnableGroup(across) && !HasPoint(Entries(cluster.m_nSecondLineCrossCount, cluster.m_SecondLineCross), p))
            Append(cluster.m_nSecondLineCrossCount, cluster.m_SecondLineCross, {p, c, across});
    }
    if (!m_OneStoneAtariMap[p]) return true;
    if (IsEnableGroup(beside)) {
        const bool mine = m_OneStoneAtariColorMap[p] == cluster.m_nColor;
        InsertNoDeadDansuPointInfo(mine ? c : beside, mine ? beside : c, GetNeighbourGroup(c, liberty), p, stones,
                                   liberty, false);
    }
    if (IsSecondLinePoint(p)) TryCrossing(c, p, liberty, stones);
    return true;
}

// A cluster diagonal to p plays there, and is answered at the liberty it leaves.
void CCalcEyes::TryCrossing(int c, int p, int liberty, int stones) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int across = GetCrossPointGroupIndex(c, p);
    if (!IsEnableGroup(across) || HasPoint(Entries(cluster.m_nCrossTrialCount, cluster.m_CrossTrial), p)) return;
    const int colour = m_DolMuri[across].m_nColor;
    const CCalcSnapshot trial(this);
    if (m_pBadukEngine->CheckSelfCapture(p, colour) || m_pBadukEngine->CheckSelfDeathPos(p, colour, nullptr)) return;
    m_pBadukEngine->CalcAddStone(p, colour, false);
    m_pBadukEngine->CalcAddStone(liberty, GetAntiColor(colour), false);
    const int in_atari = m_pBadukEngine->CheckDansuAndGetInfo(liberty, nullptr, nullptr);
    Append(cluster.m_nCrossTrialCount, cluster.m_CrossTrial,
           {in_atari, p, across, GetGroupIndexByRoundSameColor(p, colour), stones});
}

void CCalcEyes::InsertDansuPointInfo(int c, int p, int stones, int colour, int second, int groups) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (AnyOf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint),
              [&](const DANSU_POINT_INFO& atari) { return atari.m_nInputPoint == p && atari.m_nDansuPoint == second; }))
        return;
    const bool on_board = IsEnablePoint(second);
    const int beside = on_board ? GetGroupIndexByStoneAreaExceptGroup(second, c) : int{CALC_NONE};
    Append(cluster.m_nDansuPointCount, cluster.m_DansuPoint, {p, stones, colour, second, groups, beside});

    const int owner = on_board ? GetGroupIndexByStoneArea(second) : int{CALC_NONE};
    if (!IsEnableGroup(owner) || stones <= 1) return;
    const int to = GetGroupIndexByStoneAreaExceptGroup(second, owner);
    if (GetGroupIndexByStoneAreaExceptGroup(p, c) != to &&
        m_DolMuri[owner].m_nStoneCount - m_DolMuri[owner].m_nAddStoneCount > 3) {
        AddLifeDansu(owner, p, stones, second, to);
        m_DolMuri[owner].m_nLifeValueCount += groups > 1;
    }
}

// An atari on a single stone that only ends a false eye takes a record away instead.
void CCalcEyes::InsertNoDeadDansuPointInfo(int c, int attacker, int other, int p, int value, int second, bool keep) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const bool at_false_eye = AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip), [&](const OKZIP_INFO& eye) {
        return eye.m_Target[0] == attacker && eye.m_nPoint == second;
    });
    if (value == 1 && !keep && at_false_eye && !IsOkZipPointIsTargetGroupsMatching(c, attacker, second)) {
        for (int i = 0; i < cluster.m_nNoDeadDansuCount; ++i) {
            NO_DEAD_DANSU_INFO* record = cluster.m_NoDeadDansu + i;
            if (record->m_nOwner != c || record->m_nAttacker != attacker) continue;
            std::copy(record + 1, cluster.m_NoDeadDansu + cluster.m_nNoDeadDansuCount, record);
            --cluster.m_nNoDeadDansuCount;
            return;
        }
    }
    AddNoDeadDansu(c, attacker, other, p, value, second);
}

void CCalcEyes::AddNoDeadDansu(int c, int attacker, int other, int p, int value, int second) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (!AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu),
               [p](const NO_DEAD_DANSU_INFO& atari) { return atari.m_nInputPoint == p || atari.m_nDansuPoint == p; }))
        Append(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu, {p, second, c, attacker, other, value});
}

// A connection point of one cluster is also its opponent's, and no ko decides it.
int CCalcEyes::IsMatchChocChocCountByTwoGroup(int a, int b) {
    const auto is_ko = [](const DOLMURI_INFO& cluster, int p) {
        return HasPoint(Entries(cluster.m_nPaeCheckCount, cluster.m_PaeCheck), p);
    };
    for (const auto& pair : {std::array{a, b}, std::array{b, a}}) {
        const DOLMURI_INFO *one = &m_DolMuri[pair[0]], *two = &m_DolMuri[pair[1]];
        const auto joints = Entries(two->m_nChocChocCount, two->m_ChocChoc);
        if (joints.size() > 1) return 0;
        if (AnyOf(Entries(one->m_nChocChocByOtherCount, one->m_ChocChocByOther), [&](const POINT_GROUP_INFO& joint) {
                const int p = joint.m_nPoint;
                return HasPoint(joints, p) && !is_ko(*one, p) && !is_ko(*two, p);
            }))
            return 1;
    }
    return 0;
}

int CCalcEyes::IsAttachPoint(int a, int b) { return IsDirPoint(a, b) && IsEnablePoint(b); }

int CCalcEyes::IsMultiStoneGroupAndIsHoguPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nStoneGroupCount < 2) return 0;
    int count = 0;
    for (const STONE_GROUP_INFO& group : Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup)) {
        count += IsCheckHoGuPointOnly(group.m_nCrossPoint1, cluster.m_nColor);
        count += IsCheckHoGuPointOnly(group.m_nCrossPoint2, cluster.m_nColor);
    }
    return count;
}
