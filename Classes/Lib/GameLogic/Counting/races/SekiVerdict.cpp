#include "GameLogic/Counting/races/Races.h"

// The verdict about two clusters whose liberties allow a seki: both live, one of them dies, or nothing is settled yet.

int CCalcRaces::CheckProcessBigVerdict(int c, int t, SEKI_COUNT_INFO* s) {
    if (!PassesVerdictGates(c, t)) return SEKI_NEXT_LINK;
    if (s->m_nHouseC != s->m_nHouseT) {
        SettleUnequalEyes(c, t, *s);
        return SEKI_NEXT_LINK;
    }
    if (s->m_nHouseC == 0) {
        SettleEyelessPair(c, t, s);
        return SEKI_NEXT_LINK;
    }
    return SettleOneEyedPair(c, t) ? SEKI_END : SEKI_NEXT_LINK;
}

int CCalcRaces::PassesVerdictGates(int c, int t) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    int size = 0;
    if (IsPerfactHouseByOne(c, &size) || IsPerfactHouseByOne(t, &size)) return 0;
    for (const DOLMURI_INFO* x : {&cluster, &target}) {
        if (x->m_nHouseNum == 1 && x->m_nVSHouseNum >= 2 && x->m_nSmallHouseNum == 0) return 0;
    }
    if (std::abs(cluster.m_nLibertyCount - target.m_nLibertyCount) > 2 &&
        (cluster.m_nChaseInputCount > 0 || target.m_nChaseInputCount > 0))
        return 0;
    if ((!cluster.m_bDead && IsDeadGroupLink(c, t, true) > 0) || (!target.m_bDead && IsDeadGroupLink(t, c, true) > 0))
        return 0;
    return !IsThisGroupDeadByOkzipHwal(c, t) && !IsThisGroupDeadByOkzipHwal(t, c);
}

// Points where exactly one of the two has a self point
int CCalcRaces::CountOwnSelfPoints(int c, int t) {
    return CountIf(Points(), [&](int p) { return m_DolMuri[c].m_SelfPointMap[p] != m_DolMuri[t].m_SelfPointMap[p]; });
}

// Both links count as many self points, and all of c's are t's.
int CCalcRaces::SharesAllSelfPoints(int c, int t) {
    const LINK_GROUP_INFO &there = m_DolMuri[c].m_LinkGroup[GetLinkListIndex(c, t)],
                          &back = m_DolMuri[t].m_LinkGroup[GetLinkListIndex(t, c)];
    const uint8_t *own = m_DolMuri[c].m_SelfPointTypeMap, *its = m_DolMuri[t].m_SelfPointTypeMap;
    return there.m_nSelfPointCount == back.m_nSelfPointCount && CountCommonSelfPoints(c, t) > 0 &&
           !AnyOf(Points(), [&](int p) { return own[p] == SELF_POINT && its[p] != SELF_POINT; });
}

// Where only c cannot approach, the cluster behind that point decides; else the shape of the one inside. The loser, or
// none
int CCalcRaces::FindLoserBySelfPoint(int c, int t) {
    const auto points = Points();
    const auto point = std::find_if(points.begin(), points.end(), [&](int p) {
        return m_DolMuri[c].m_SelfPointMap[p] && !m_DolMuri[t].m_SelfPointMap[p];
    });
    if (point == points.end()) return CALC_NONE;
    const auto meets_living = [&](int x, int y) {
        const int k = m_DolMuri[x].m_LinkGroup[GetLinkListIndex(x, y)].m_LinkSelfPointGroupMap[*point];
        return IsEnableGroup(k) && m_DolMuri[k].m_nHouseNum >= 2;
    };
    if (meets_living(c, t)) return c;
    if (meets_living(t, c)) return t;
    if (!m_DolMuri[c].m_bInsideGroup && !m_DolMuri[t].m_bInsideGroup) return CALC_NONE;
    const int shape = m_DolMuri[m_DolMuri[c].m_bInsideGroup ? c : t].m_nHouseShape;
    return IsDeadShapeType(shape) ? t : c;
}

// Seki unless a self point tells who loses
void CCalcRaces::SettleBySelfPoint(int c, int t) {
    const int loser = FindLoserBySelfPoint(c, t);
    if (loser == CALC_NONE) {
        FinalProcessBig(c, t, false);
    } else {
        ProcessOneHouseDeadProcessByForce(loser, loser == c ? t : c);
    }
}

void CCalcRaces::SettleUnequalEyes(int c, int t, const SEKI_COUNT_INFO& s) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int eyeless = s.m_nHouseT > s.m_nHouseC ? c : t, other = eyeless == c ? t : c;
    if (cluster.m_nLinkCount == 1 && HasDeadLink(t, c)) return;
    if (SharesAllSelfPoints(c, t)) {
        ProcessOneHouseDeadProcessByForce(eyeless, other);
        return;
    }
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const bool held =
            AnyOf(Entries(m_DolMuri[x].m_nLinkCount, m_DolMuri[x].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
                const int k = link.m_nGroupIndex;
                return k != y && IsEnableGroup(k) && !HasBigPair(m_DolMuri[x], k) && !m_DolMuri[k].m_bDead &&
                       !m_DolMuri[k].m_bShapeSelfMatch &&
                       AnyOf(Points(), [&](int p) { return link.m_LinkSelfPointTypeMap[p] == SELF_POINT; });
            });
        if (!held) continue;
        ProcessOneHouseDeadProcessByForce(x, y);
        return;
    }
    const int free_liberties = m_DolMuri[other].m_nLibertyCount -
                               m_DolMuri[other].m_LinkGroup[GetLinkListIndex(other, eyeless)].m_nSelfPointCount;
    const bool balanced = CountOwnSelfPoints(c, t) == free_liberties;
    if (eyeless == t || (balanced && FindLoserBySelfPoint(c, t) == CALC_NONE)) {
        SettleBySelfPoint(c, t);
        return;
    }
    SEKI_COUNT_INFO back{};
    GetSelfRecommandPointByTwoGroup(t, c, &back.m_nShared, &back.m_nOnlyT, &back.m_nOnlyC, nullptr, nullptr);
    const bool mutual_ko = GetPaeCountByTwoGroup(c, t) + GetPaeCountByTwoGroup(t, c) >= 3 && back.m_nShared == 0;
    const bool close = back.m_nShared >= 1 && back.m_nShared >= std::abs(back.m_nOnlyC - back.m_nOnlyT) &&
                       GetSelfDeadPointByExceptTargetGroup(c, t) >= 1;
    if (CanOutlastEye(c, t, s.m_nShared, s.m_nOnlyC, s.m_nOnlyT) || mutual_ko || close) {
        FinalProcessBig(c, t, false);
    } else {
        ProcessOneHouseDeadProcessByForce(c, t);
    }
}

// The cluster that x, which is c or t, has bound itself to leaves no room for a second seki.
int CCalcRaces::HasThirdOpponent(int c, int t, int x) {
    const int y = x == c ? t : c, third = m_DolMuri[x].m_nBattleTarget;
    if (m_DolMuri[x].m_nBattleRole != ROLE_SEKI || !IsEnableGroup(third) || third == y) return 0;
    if (m_DolMuri[y].m_nHouseNum == 0 && m_DolMuri[third].m_nHouseNum == 0) return 1;
    for (int k : {c, third}) {
        int shared = 0, only_t = 0, only_k = 0;
        GetSelfRecommandPointByTwoGroup(t, k, &shared, &only_t, &only_k, nullptr, nullptr);
        if (shared == 0 || only_t == 0 || only_k == 0 || std::abs(only_t - only_k) > shared) return 1;
    }
    return 0;
}

void CCalcRaces::SettleEyelessPair(int c, int t, SEKI_COUNT_INFO* s) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    const auto compare = [&] {
        GetSelfRecommandPointByTwoGroup(c, t, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC, &s->m_nTotalT);
    };
    if (target.m_nPaeCheckCount > 0 && cluster.m_nPaeCheckCount == target.m_nPaeCheckCount) {
        const OKZIP_INFO &own = cluster.m_OkZip[0], &its = target.m_OkZip[0];
        const bool matched = cluster.m_nOkZipCount == 1 && target.m_nOkZipCount == 1 && own.m_Target[0] == t &&
                             its.m_Target[0] == c && own.m_nKind >= OKZIP_OUTSIDE && its.m_nKind >= OKZIP_OUTSIDE &&
                             own.m_nKind + its.m_nKind <= OKZIP_OUTSIDE + OKZIP_INSIDE;
        if (!matched) return;
    }
    if (HasThirdOpponent(c, t, c) || HasThirdOpponent(c, t, t)) return;
    if (IsThisGroupIfLive(c, false) && IsThisGroupIfLive(t, false)) compare();
    if (s->m_nShared >= 2) {
        const int own = GetSideBySideOkZipCount(c, t), its = GetSideBySideOkZipCount(t, c);
        if (cluster.m_nOkZipSingleCount == own && target.m_nOkZipSingleCount == its) FinalProcessBig(c, t, true);
        if (cluster.m_nOkZipCount == own && target.m_nOkZipCount == its) FinalProcessBig(c, t, true);
        return;
    }
    if (cluster.m_nLinkCount == 1 && HasDeadLink(t, c)) return;
    if (CountOwnSelfPoints(c, t) == 0) {
        if (IsSekiByLinks(c, t, s)) FinalProcessBig(c, t, true);
        return;
    }
    const auto strong = [this](int x, int y) { return GetSelfDeadPointByTwoGroup(x, y, true) > 0; };
    if (!IsLinkedSingle(c, t) && !IsLinkedSingle(t, c) && s->m_nShared + s->m_nOnlyC + s->m_nOnlyT == 0 &&
        !(strong(c, t) && strong(t, c))) {
        const int own = IsThisGroupIfLive(c, true), its = IsThisGroupIfLive(t, true);
        if (own != its) {
            ProcessOneHouseDeadProcessByForce(own ? t : c, own ? c : t);
            return;
        }
    }
    if (s->m_nShared + s->m_nOnlyC + s->m_nOnlyT == 0 && cluster.m_nStoneCount >= 3 && target.m_nStoneCount >= 3) {
        compare();
        if (s->m_nShared == 1) return;
    }
    const int apart = std::abs(s->m_nOnlyC - s->m_nOnlyT);
    if (s->m_nShared == 0 || s->m_nShared < apart) return;
    if (apart < s->m_nShared) {
        FinalProcessBig(c, t, true);
    } else {
        SettleBySelfPoint(c, t);
    }
}

// Both have the same self points: nobody can approach.
int CCalcRaces::IsSekiByLinks(int c, int t, SEKI_COUNT_INFO* s) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (!SharesAllSelfPoints(c, t))
        return HasSameRoundPoints(c, t) || cluster.m_nHouseShapeValue == SHAPE_OPEN_FLOWER ||
               std::abs(s->m_nOnlyC - s->m_nOnlyT) < s->m_nShared;
    GetSelfRecommandPointByTwoGroup(c, t, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC, &s->m_nTotalT);
    if (s->m_nOnlyC == 0 && s->m_nOnlyT == 0) return 1;
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const auto races = Entries(m_DolMuri[x].m_nRaceResult, m_DolMuri[x].m_HouseBattle);
        const auto race =
            std::find_if(races.begin(), races.end(), [y](const HOUSE_BATTLE_INFO& r) { return r.m_nTarget == y; });
        if (race == races.end() || race->m_nRestSu > 1) return 1;
    }
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        if (AnyOf(Entries(m_DolMuri[x].m_nRaceResult, m_DolMuri[x].m_HouseBattle), [&](const HOUSE_BATTLE_INFO& race) {
                return race.m_nTarget != y && IsEnableGroup(race.m_nTarget) &&
                       GetSelfDeadMatchPointByTwoGroup(x, race.m_nTarget) == 0;
            }))
            return 0;
    }
    return 1;
}

// All liberties that c shares with t are t's with c.
int CCalcRaces::HasSameRoundPoints(int c, int t) {
    const uint8_t *there = m_DolMuri[c].m_LinkGroup[GetLinkListIndex(c, t)].m_RoundPointMap,
                  *back = m_DolMuri[t].m_LinkGroup[GetLinkListIndex(t, c)].m_RoundPointMap;
    return m_DolMuri[c].m_nRoundEmptyCount == m_DolMuri[t].m_nRoundEmptyCount && CountMask(there) > 0 &&
           !AnyOf(Points(), [&](int p) { return there[p] && !back[p]; });
}

// One eye each. 1: nothing else about c needs a test.
int CCalcRaces::SettleOneEyedPair(int c, int t) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    if (SharesAllSelfPoints(c, t)) {
        if (IsSekiByEyeSpace(c, t)) FinalProcessBig(c, t, true);
        return 0;
    }
    int shared = 0, only_c = 0, only_t = 0;
    GetSelfRecommandPointByTwoGroup(t, c, &shared, &only_t, &only_c, nullptr, nullptr);
    shared += IsMatchChocChocCountByTwoGroup(c, t);
    if (shared == 0) {
        SettleWithoutShared(c, t);
        return 0;
    }
    const int own = cluster.m_nAbleEmptyCount2, its = target.m_nAbleEmptyCount2;
    if (shared != 1 && cluster.m_nDansuDelete2Count == 0 && target.m_nDansuDelete2Count == 0 && only_c == only_t) {
        const int larger = own < its ? t : c;
        if (own != its && IsCornerSquare(larger)) {
            if (shared == 2 && m_DolMuri[larger].m_nDeadEmptyCount == 0) return 0;
            FinalProcessBig(c, t, true);
            return 1;
        }
        if (std::abs(own - its) < 3) {
            FinalProcessBig(c, t, true);
            return 1;
        }
    }
    const int ahead = cluster.m_nLibertyCount - target.m_nLibertyCount;
    const int marks = cluster.m_nDansuDelete2Count - target.m_nDansuDelete2Count;
    if (ahead == 0) {
        if (CanBeSekiAtEqualLiberties(c, t)) FinalProcessBig(c, t, true);
    } else if (ahead > 0) {
        const int distance = GetOkZipCountByTargetGroup(t, c) - GetOkZipCountByTargetGroup(c, t) -
                             IfFillMatchPointDansuOkzipCount(c, t) + IfFillMatchPointDansuOkzipCount(t, c) + ahead +
                             2 * marks;
        if (cluster.m_nDansuDelete2Count < 1 && distance <= shared) {
            FinalProcessBig(c, t, true);
        } else {
            ProcessOneHouseDeadProcessByForce(t, c);
        }
    } else {
        SettleBehind(c, t, shared);
    }
    return 0;
}

// t has more liberties than c.
void CCalcRaces::SettleBehind(int c, int t, int shared) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    const int kos = GetPaeCountByTwoGroup(c, t) + GetPaeCountByTwoGroup(t, c);
    const int behind = target.m_nLibertyCount - cluster.m_nLibertyCount;
    const int marks = target.m_nDansuDelete2Count - cluster.m_nDansuDelete2Count;
    const int small = cluster.m_nSmallHouseNum - target.m_nSmallHouseNum;
    bool lost = false;
    if (small != 0) {
        lost = behind - kos + 2 * marks + (small < 0 ? -2 : 2) > shared;
    } else {
        const int edge = GetSideChocChocPointCount(t) - GetSideChocChocPointCount(c);
        lost = std::abs(behind - edge + 2 * marks) - kos > shared;
    }
    if (lost) {
        ProcessOneHouseDeadProcessByForce(c, t);
        return;
    }
    if (small == 0) {
        const auto unsettled = [](const DOLMURI_INFO& x) {
            return x.m_nAbleEmptyCount2 + x.m_nDansuDelete2Count - x.m_nDeadEmptyCount > 2 || x.m_nSmallHouseNum != 0;
        };
        const auto has_open_space = [](const DOLMURI_INFO& x) {
            const int corner =
                CountIf(Entries(x.m_nDansuPointCount, x.m_DansuPoint),
                        [](const DANSU_POINT_INFO& atari) { return IsCornerSidePoint(atari.m_nInputPoint) != 0; });
            return x.m_nHouseSpaceCount - corner >= 4 && x.m_nHouseSpaceOutCount == 0;
        };
        if (cluster.m_nAbleEmptyCount2 - target.m_nAbleEmptyCount2 != marks &&
            (unsettled(cluster) || unsettled(target)))
            return;
        if (has_open_space(cluster) || has_open_space(target)) return;
    }
    FinalProcessBig(c, t, true);
}

int CCalcRaces::CanBeSekiAtEqualLiberties(int c, int t) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    if (cluster.m_nAbleEmptyCount2 + cluster.m_nDansuDelete2Count !=
        target.m_nAbleEmptyCount2 + target.m_nDansuDelete2Count) {
        for (int x : {c, t}) {
            const DOLMURI_INFO& side = m_DolMuri[x];
            if ((side.m_nAbleEmptyCount2 > 3 && !IsInsideEmptyTypeReattackShape(x)) ||
                side.m_nAbleEmptyCount2 - side.m_nDeadEmptyCount + side.m_nDansuDelete2Count > 2 ||
                side.m_nSmallHouseNum != 0)
                return 0;
        }
    }
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const auto ataris = Entries(m_DolMuri[y].m_nDansuPointCount, m_DolMuri[y].m_DansuPoint);
        if (AnyOf(Entries(m_DolMuri[x].m_nCrossEmptyCount, m_DolMuri[x].m_CrossEmpty),
                  [&](const CROSS_EMPTY_INFO& link) {
                      return AnyOf(ataris, [&](const DANSU_POINT_INFO& atari) {
                          const int a = atari.m_nInputPoint, b = atari.m_nDansuPoint;
                          return atari.m_nGroup == x && ((link.m_nPoint1 == a && link.m_nPoint2 == b) ||
                                                         (link.m_nPoint1 == b && link.m_nPoint2 == a));
                      });
                  }))
            return 0;
    }
    return 1;
}

// Both cannot approach at the same points; their eye spaces must be worth about the same.
int CCalcRaces::IsSekiByEyeSpace(int c, int t) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    const auto worth = [](const DOLMURI_INFO& x) {
        const int points = x.m_nAbleEmptyCount2;
        return x.m_nAddStoneCount +
               (points <= 1 ? points : REST_SU_COUNT[std::min(points - 1, 6)] - x.m_nDeadEmptyCount);
    };
    const int own = worth(cluster), its = worth(target);
    if (std::abs(own - its) > 2) return 0;
    if ((cluster.m_nDeadEmptyCount > 2 || target.m_nDeadEmptyCount > 2) &&
        std::abs(cluster.m_nDeadEmptyCount - target.m_nDeadEmptyCount) > 1)
        return 0;
    if ((cluster.m_nDansuDelete2Count == 0) != (target.m_nDansuDelete2Count == 0)) return 0;
    const auto closed = [this](const DOLMURI_INFO& x) {
        return !AnyOf(Entries(x.m_nSelfPointInfoCount, x.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
            const auto points = Entries(self.m_nCapturePointCount, self.m_CapturePoint);
            return (!points.empty() && IsCornerSidePoint(points[0])) ||
                   AnyOf(points, [&](int p) { return IsEnablePoint(p) && x.m_AbleEmptyMap[p]; });
        });
    };
    if (cluster.m_nAbleEmptyCount2 >= 4 && closed(cluster) && target.m_nAbleEmptyCount2 < 3) return 0;
    if (target.m_nAbleEmptyCount2 >= 4 && closed(target) && cluster.m_nAbleEmptyCount2 < 3) return 0;
    return std::abs(std::abs(own - CountEdgeOkZip(c, t)) - std::abs(its - CountEdgeOkZip(t, c))) <= 2;
}

// No shared liberty: false eyes, kos or contacts of the same number hold both.
void CCalcRaces::SettleWithoutShared(int c, int t) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    const auto inner_false_eyes = [this](int x, int y) {
        return CountIf(Entries(m_DolMuri[x].m_nOkZipCount, m_DolMuri[x].m_OkZip), [y](const OKZIP_INFO& eye) {
            return (eye.m_nKind == OKZIP_INSIDE || eye.m_nKind == OKZIP_MIXED) &&
                   AnyOf(eye.m_Target, [y](int k) { return k == y; });
        });
    };
    const int own = inner_false_eyes(c, t), its = inner_false_eyes(t, c);
    const int outside = GetOutSideOkZipByTwoGroup(c, t);
    if ((own >= 1 && own == its) || (outside >= 1 && outside == GetOutSideOkZipByTwoGroup(t, c))) {
        FinalProcessBig(c, t, true);
        return;
    }
    if (cluster.m_nPaeCheckCount > 0 && target.m_nPaeCheckCount > 0 && cluster.m_nBothLibertyCount < 3 &&
        target.m_nBothLibertyCount < 3) {
        const int kos = GetPaeCountByTwoGroup(c, t) - GetPaeCountByTwoGroup(t, c);
        if (kos == 0) {
            FinalProcessBig(c, t, true);
        } else {
            ProcessOneHouseDeadProcessByForce(kos > 0 ? c : t, kos > 0 ? t : c);
        }
        return;
    }
    const int there = m_DolMuri[c].m_LinkGroup[GetLinkListIndex(c, t)].m_nRoundPointCount;
    const int back = m_DolMuri[t].m_LinkGroup[GetLinkListIndex(t, c)].m_nRoundPointCount;
    bool seki = false;
    if (HasSameRoundPoints(c, t)) {
        seki = cluster.m_nRoundEmptyCount != 1 || (there == back && there >= 2);
    } else if (cluster.m_nOkZipSingleCount == 1 && target.m_nOkZipSingleCount == 1) {
        seki = true;
    } else {
        const int distance = cluster.m_nLibertyCount - target.m_nLibertyCount +
                             2 * (cluster.m_nDansuDelete2Count - target.m_nDansuDelete2Count);
        seki = distance == 0 && there >= 2 && there == back &&
               std::abs(cluster.m_nRoundEmptyCount - target.m_nRoundEmptyCount) <= there;
    }
    if (seki) FinalProcessBig(c, t, false);
}
