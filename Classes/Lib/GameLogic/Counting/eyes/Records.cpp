#include "GameLogic/Counting/eyes/Eyes.h"

// Stage 1 leaves its findings point by point. Here they are gathered into the lists of the cluster in whose area they
// lie, and some into the lists of its neighbours. Stage 5 does this twice: the second run may place stones on the
// working board.

template <class List>
static bool HasPoint(const List& list, int p) {
    return AnyOf(list, [p](const auto& entry) { return entry.m_nPoint == p; });
}

static void RecordStones(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (engine.m_PreInputPointMap[p] && !HasPoint(Entries(cluster.m_nPreInputCount, cluster.m_PreInput), p))
        Append(cluster.m_nPreInputCount, cluster.m_PreInput,
               {p, engine.GetGroupIndexByStoneAreaExceptGroup(engine.m_PreInputPointFrom[p], c)});
    if (engine.OrgStoneAt(p) == NO_STONE && engine.IsPerfectSafelyPoint(p, cluster.m_nColor) &&
        engine.GetAllSameColorPointOnlyEnable(p, cluster.m_nColor))
        Append(cluster.m_nSafePointCount, cluster.m_SafePoint, p);
    if (engine.OrgStoneAt(p) == engine.GetAntiColor(cluster.m_nColor))
        Append(cluster.m_nInsideOtherStoneCount, cluster.m_InsideOtherStone, p);
    // Ataris that split a group can cost it an eye. White faces none in "corner: a zigzag of four: alive".
    if (!engine.m_DansuSplitMap[p]) return;
    if (!cluster.m_bInsideGroup && cluster.m_nStoneCount > 3) {
        Append(cluster.m_nSplitDansuCount, cluster.m_SplitDansu, p);
    } else if (const int t = engine.GetGroupIndexByStoneAreaExceptGroup(p, c); engine.IsEnableGroup(t)) {
        Append(engine.m_DolMuri[t].m_nSplitDansuCount, engine.m_DolMuri[t].m_SplitDansu, p);
    }
}

static void RecordSettledAtaris(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int colour = cluster.m_nColor;
    cluster.m_nRecaptureTwoCount += engine.m_RecaptureTwoMap[p];
    cluster.m_nAddInputCount += engine.m_AddInputMap[p];
    cluster.m_nDansuDeleteCount += engine.m_PreDansuMarkMap[p];
    cluster.m_nCrossPointMapCount += engine.m_CrossPointMap[p];
    cluster.m_nHoguReattackCount += engine.m_HoguReattackMap[p];
    if (engine.m_FillMarkMap[p]) {
        if (engine.m_FillColorMap[p] == colour) {
            Append(cluster.m_nAddStoneCount, cluster.m_AddStone, {p, engine.m_FillValueMap[p]});
        } else {
            cluster.m_nAddStoneCount = std::max(cluster.m_nAddStoneCount - 1, 0);
        }
    }
    if (engine.m_DansuDeleteMap[p] && !cluster.m_DeleteFromMap[p]) {
        if (cluster.m_nDeleteFromCount < CALC_LIST_MAX)
            cluster.m_DeleteFrom[cluster.m_nDeleteFromCount] = engine.m_DansuRemoveFrom[p];
        ++cluster.m_nDeleteFromCount;
        cluster.m_DeleteFromMap[p] = 1;
    }
    if (engine.m_ChasePointMap[p] && engine.m_ChaseColorMap[p] != colour && cluster.m_nYunDansuFillCount == 0 &&
        engine.IsEnablePoint(engine.m_ChaseInputPoint[p]))
        engine.IfFillYunDansuProcess(c, engine.m_ChaseInputPoint[p]);
    cluster.m_nChaseInputCount += engine.m_ChaseInputMap[p] && engine.m_ChaseInputColorMap[p] != colour;
    if (engine.m_ReattackPointMap[p] == RECAPTURE_POINT) {
        ++cluster.m_nInputStoneCount;
        cluster.m_nInputEmptyCount += engine.m_ReattackCountMap[p];
    }
}

static void AddLifeDansu(CCalcEyes& engine, int c, int p, int stones, int liberty, int by) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (AnyOf(Entries(cluster.m_nLifeDansuCount, cluster.m_LifeDansu),
              [p](const DANSU_POINT_INFO& atari) { return atari.m_nInputPoint == p; }))
        return;
    Append(cluster.m_nLifeDansuCount, cluster.m_LifeDansu, {p, stones, 0, liberty, 0, by});
}

static void RecordAtariPoints(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int colour = cluster.m_nColor, beside = engine.GetGroupIndexByStoneAreaExceptGroup(p, c);
    if ((engine.m_DansuEscapePointMap[p] || engine.m_DansuPointMap[p]) &&
        !HasPoint(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint), p)) {
        const int by = engine.m_DansuEscapePointColorMap[p] ? engine.m_DansuEscapePointColorMap[p]
                                                            : engine.m_DansuPointColorMap[p];
        Append(cluster.m_nAtariPointCount, cluster.m_AtariPoint,
               {p, by, engine.GetGroupIndexByStoneAreaExceptGroup(engine.m_DansuPointFrom[p], c)});
    }
    if (engine.m_MultiGroupDansuMap[p] && engine.IsEnableGroup(beside)) {
        const bool own = engine.m_MultiGroupColorMap[p] == colour;
        DOLMURI_INFO& owner = own ? cluster : engine.m_DolMuri[beside];
        const int target = own ? beside : c;
        if (!AnyOf(Entries(owner.m_nMultiPointCount, owner.m_MultiPoint),
                   [&](const POINT_GROUP_INFO& entry) { return entry.m_nPoint == p && entry.m_nGroup == target; }))
            Append(owner.m_nMultiPointCount, owner.m_MultiPoint, {p, target});
    }
    // Points where a stone would give atari. Those against c can cost it moves in a race. White faces none in
    // "a big eye beats as many liberties outside", and wins.
    if (!engine.m_AtariPointMap[p]) return;
    struct Atari {
        int given, stones, liberty, groups;
    };
    const Atari black = {engine.m_BlackAtariPointMap[p], engine.m_BlackAtariSizeMap[p],
                         engine.m_BlackAtariEscapePoint[p], engine.m_BlackAtariGroupCountMap[p]};
    const Atari white = {engine.m_WhiteAtariPointMap[p], engine.m_WhiteAtariSizeMap[p],
                         engine.m_WhiteAtariEscapePoint[p], engine.m_WhiteAtariGroupCountMap[p]};
    const Atari &mine = colour == BLACK_STONE ? black : white, &other = colour == BLACK_STONE ? white : black;
    // Black lives by the ataris that it can give in "White is dead on the right, Black on the left".
    if (mine.given) {
        engine.InsertDansuPointInfo(c, p, mine.stones, colour, mine.liberty, mine.groups);
    } else if (engine.IsEnableGroup(beside)) {
        AddLifeDansu(engine, c, p, other.stones, other.liberty, beside);
        engine.InsertDansuPointInfo(beside, p, other.stones, engine.GetAntiColor(colour), other.liberty, other.groups);
    }
}

// Plays an atari on the second line if the cluster lives anyway. A stone on any other point would fill its eye space:
// "corner: rectangular six with two outside liberties: alive".
static void PlayLineTwoAtari(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (engine.m_LineTwoDansuMap[p] != cluster.m_nColor || cluster.m_nHouseNum == 0 ||
        (cluster.m_nAbleEmptyCount2 <= 4 && cluster.m_nHousePointCount < 6) || engine.IsRoundOutSideFillPoint(c, p))
        return;
    const CCalcLend lend(&engine);
    engine.m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
    cluster.m_StoneMap[p] = 1;
    cluster.m_InputStoneMap[p] = 1;
}

static SELF_POINT_INFO NewSelfPoint(int p, int owner, int partner, int stones) {
    SELF_POINT_INFO self{};
    self.m_nPoint = p;
    self.m_nOwner = owner;
    self.m_nPartner = partner;
    self.m_nAtariSize = stones;
    return self;
}

// The cluster that meets c at p: one with a stone beside p, or a larger one with its area there
static int GetNeighbourGroup(CCalcEyes& engine, int c, int p) {
    for (int q : engine.Around(p)) {
        if (!engine.IsEnablePoint(q) || engine.m_DolMuri[c].m_AreaMap[q]) continue;
        if (const int k = engine.GetLinkGroupByStone(c, q); engine.IsEnableGroup(k)) return k;
        const int k = engine.GetGroupIndexByStoneArea(q);
        if (engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_nStoneCount > 5) return k;
    }
    return CALC_NONE;
}

static void RecordSelfAtaris(CCalcEyes& engine, int c, int p) {
    if (!engine.m_SelfDeadMap[p]) return;
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int stones = engine.m_SelfDeadCountMap[p];
    const bool own = cluster.m_nColor == BLACK_STONE ? engine.m_SelfDeadColor1Map[p] == BLACK_STONE
                                                     : engine.m_SelfDeadColor2Map[p] == WHITE_STONE;
    const bool edge = engine.IsSidePoint(p) || IsCornerPoint(p);
    if (edge && own && !HasPoint(Entries(cluster.m_nSideSelfPointCount, cluster.m_SideSelfPoint), p)) {
        Append(cluster.m_nSideSelfPointCount, cluster.m_SideSelfPoint, NewSelfPoint(p, c, c, stones));
        return;
    }
    if (!edge && own) return;
    const int t = GetNeighbourGroup(engine, c, p);
    if (!engine.IsEnableGroup(t) || stones < 3 || stones >= engine.m_DolMuri[t].m_nStoneCount / 2) return;
    DOLMURI_INFO& other = engine.m_DolMuri[t];
    if (edge) {
        if (!HasPoint(Entries(other.m_nSideSelfPointCount, other.m_SideSelfPoint), p))
            Append(other.m_nSideSelfPointCount, other.m_SideSelfPoint, NewSelfPoint(p, t, c, stones));
    } else if (!HasPoint(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo), p) &&
               Append(other.m_nSelfPointInfoCount, other.m_SelfPointInfo, NewSelfPoint(p, t, c, stones))) {
        other.m_SelfPointMap[p] = 1;
    }
}

static void AddNoDeadDansu(CCalcEyes& engine, int c, int attacker, int other, int p, int value, int second) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (!AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu),
               [p](const NO_DEAD_DANSU_INFO& atari) { return atari.m_nInputPoint == p || atari.m_nDansuPoint == p; }))
        Append(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu, {p, second, c, attacker, other, value});
}

// Tries a stone at p of the cluster diagonal to it, answered at `liberty`, and records whether the answer is in atari.
static void TryCrossing(CCalcEyes& engine, int c, int p, int liberty, int stones) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int across = engine.GetCrossPointGroupIndex(c, p);
    if (!engine.IsEnableGroup(across) || HasPoint(Entries(cluster.m_nCrossTrialCount, cluster.m_CrossTrial), p)) return;
    const int colour = engine.m_DolMuri[across].m_nColor;
    const CCalcSnapshot trial(&engine);
    if (engine.m_pBadukEngine->CheckSelfCapture(p, colour) ||
        engine.m_pBadukEngine->CheckSelfDeathPos(p, colour, nullptr))
        return;
    engine.m_pBadukEngine->CalcAddStone(p, colour, false);
    engine.m_pBadukEngine->CalcAddStone(liberty, engine.GetAntiColor(colour), false);
    const int in_atari = engine.m_pBadukEngine->CheckDansuAndGetInfo(liberty, nullptr, nullptr);
    Append(cluster.m_nCrossTrialCount, cluster.m_CrossTrial,
           {in_atari, p, across, engine.GetGroupIndexByRoundSameColor(p, colour), stones});
}

// False for an atari on the edge without a cluster beside it: nothing more is recorded about that point.
static bool RecordSafeAtaris(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const bool edge = engine.IsSidePoint(p) || IsCornerPoint(p);
    const int liberty = engine.m_OneStoneAtariEscapePoint[p], stones = engine.m_OneStoneAtariCountMap[p];
    const int beside = GetNeighbourGroup(engine, c, p);
    if (engine.m_DansuNoEscapeMap[p] && edge) {
        if (!engine.IsEnableGroup(beside)) return false;
        const bool mine = engine.m_DansuNoEscapeColorMap[p] == cluster.m_nColor;
        AddNoDeadDansu(engine, mine ? beside : c, mine ? c : beside, GetNeighbourGroup(engine, c, liberty), p, stones,
                       liberty);
    }
    if (engine.m_DansuInputMap[p] && engine.IsSecondLinePoint(p)) {
        const int across = engine.GetCrossPointGroupIndex(c, p);
        if (engine.IsEnableGroup(across) &&
            !HasPoint(Entries(cluster.m_nSecondLineCrossCount, cluster.m_SecondLineCross), p))
            Append(cluster.m_nSecondLineCrossCount, cluster.m_SecondLineCross, {p, c, across});
    }
    // Ataris on one stone can cost c an eye. White faces none in "one stone among six points does not kill".
    if (!engine.m_OneStoneAtariMap[p]) return true;
    if (engine.IsEnableGroup(beside)) {
        const bool mine = engine.m_OneStoneAtariColorMap[p] == cluster.m_nColor;
        engine.InsertNoDeadDansuPointInfo(mine ? c : beside, mine ? beside : c, GetNeighbourGroup(engine, c, liberty),
                                          p, stones, liberty, false);
    }
    if (engine.IsSecondLinePoint(p)) TryCrossing(engine, c, p, liberty, stones);
    return true;
}

// Findings in other areas are left to the clusters there: "false eyes and cuts kill the white group at the top".
void CCalcEyes::GetAddInputStoneCountProcess(int c, bool secondRun) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_nRecaptureTwoCount = cluster.m_nInsideOtherStoneCount = cluster.m_nSafePointCount = 0;
    for (int p : Marked(cluster.m_AreaMap)) {
        RecordStones(*this, c, p);
        RecordSettledAtaris(*this, c, p);
        RecordAtariPoints(*this, c, p);
        cluster.m_nLineTwoDansuCount += m_LineTwoDansuMap[p] == cluster.m_nColor;
        if (secondRun) PlayLineTwoAtari(*this, c, p);
        RecordSelfAtaris(*this, c, p);
        if (!RecordSafeAtaris(*this, c, p)) continue;
        cluster.m_nDansuDelete2Count += m_DansuDelete2Map[p];
        const int t = m_PaeDeadMap[p] ? GetPaeCheckOtherGroupIndex(c, p) : CALC_NONE;
        if (!IsEnableGroup(t)) continue;
        Append(cluster.m_nPaeCheckCount, cluster.m_PaeCheck, {p, t});
        cluster.m_PaeCheckListMap[p] = 1;
    }
}

// Lists an atari at p for c, and a threat for the cluster in whose area the last liberty lies.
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
        AddLifeDansu(*this, owner, p, stones, second, to);
        m_DolMuri[owner].m_nLifeValueCount += groups > 1;
    }
}

// If the atari is on a single stone and only ends a false eye, a record is removed instead.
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
    AddNoDeadDansu(*this, c, attacker, other, p, value, second);
}

// Whether one of the two clusters can cut at the other's only connection point, and there is no ko at this point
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
