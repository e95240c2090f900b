#include "GameLogic/Counting/points/Points.h"

// Stones in atari are lost or already safe. Before clusters are built they are settled on the working board: captured,
// defended, or left as they are. PreDansuStoneDelete lists them and takes the most urgent first.

static constexpr int kMostAtaris = 5;  // that are read after a connection

void CCalcPoints::PreDansuStoneDelete(int run) {
    ListStonesInAtari(run);
    std::stable_sort(m_DeadStone, m_DeadStone + m_nDeadStoneCount,
                     [](const DEAD_READY_INFO& a, const DEAD_READY_INFO& b) { return DeadStoneCompare(&a, &b) < 0; });
    const CCalcLend lend(this);
    for (int i = 0; i < m_nDeadStoneCount; ++i) {
        const DEAD_READY_INFO record = m_DeadStone[i];
        const int p = record.m_nCapturePoint;
        if (m_ChaseInputMap[p] && m_ChaseInputColorMap[p] != record.m_nColor) continue;
        if (record.m_nStones == 1) {
            SettleStone(record, run);
        } else {
            SettleChain(record);
        }
    }
}

// The first run takes captures of two or more stones, the later runs single stones.
void CCalcPoints::ListStonesInAtari(int run) {
    ClearCheckMask();
    m_nDeadStoneCount = 0;
    const CCalcLend lend(this);
    for (int p : Points()) {
        const int colour = StoneAt(p);
        if (colour == NO_COLOR || m_FillMarkMap[p] || m_CheckMask[HANDLED_STONES][p] || m_RecapturePointMap[p])
            continue;
        DEAD_READY_INFO record{};
        record.m_nColor = GetAntiColor(colour);
        record.m_nLibertyType = record.m_nLibertyStone = CALC_NONE;
        record.m_nWidth = m_nWidth;
        int stones = 0;
        if (!m_pBadukEngine->CheckDansu2(p, &stones, &record.m_nCapturePoint, &record.m_nLibertyType,
                                         &record.m_nLibertyStone)) {
            MarkHandledChain(p);
            continue;
        }
        m_pBadukEngine->CheckCaptureCountInputStone(record.m_nCapturePoint, record.m_nColor, &record.m_nStones,
                                                    &record.m_nGroups, &record.m_nStone);
        if (run == RUN_CHAINS) {
            if (record.m_nGroups < 2 && record.m_nStones < 2) continue;
            if (record.m_nStones == 2 && record.m_nGroups == 1) {
                int pair[2] = {0, 0};
                m_pBadukEngine->GetTwoPointIndexByBackup(pair);
                record.m_nStone = pair[0];
                record.m_nStone2 = pair[1];
            }
        } else {
            if (stones != 1 || AnyOf(Around(p), [this](int q) { return m_DansuDeleteMap[q] != 0; })) continue;
            if (record.m_nGroups >= 2 && record.m_nGroups == record.m_nStones) continue;
            record.m_nNeighbourCount = GetRoundSameColorStoneCount(p, record.m_nColor, true);
            m_DansuRunMap[record.m_nCapturePoint] = 1;
        }
        record.m_nEmptyDiagonals =
            CountIf(Diagonals(record.m_nStone), [this](int q) { return StoneAt(q) == NO_STONE; });
        const bool listed = AnyOf(std::span(m_DeadStone, m_nDeadStoneCount), [&](const DEAD_READY_INFO& other) {
            return other.m_nCapturePoint == record.m_nCapturePoint && other.m_nColor == record.m_nColor &&
                   other.m_nStones == record.m_nStones;
        });
        if (!listed) m_DeadStone[m_nDeadStoneCount++] = record;
    }
}

int CCalcPoints::DeadStoneCompare(const void* a, const void* b) {
    const auto &x = *static_cast<const DEAD_READY_INFO*>(a), &y = *static_cast<const DEAD_READY_INFO*>(b);
    if (x.m_nGroups != y.m_nGroups) return y.m_nGroups - x.m_nGroups;
    for (const auto is_corner_point : {IsCornerSideSidePoint, IsCornerSidePoint}) {
        const int first = is_corner_point(x.m_nCapturePoint) >= 1, second = is_corner_point(y.m_nCapturePoint) >= 1;
        if (first != second) return second - first;
    }
    if (x.m_nStones != y.m_nStones) return y.m_nStones - x.m_nStones;
    const auto is_inner = [&x](int p) { return !IsCornerPoint(p) && !::IsSidePoint(p, x.m_nWidth); };
    if (is_inner(x.m_nStone) && is_inner(y.m_nStone) && x.m_nNeighbourCount != y.m_nNeighbourCount)
        return x.m_nNeighbourCount - y.m_nNeighbourCount;
    return x.m_nEmptyDiagonals - y.m_nEmptyDiagonals;
}

void CCalcPoints::PlayFill(int p, int colour) {
    m_pBadukEngine->CalcAddStone(p, colour, false);
    MarkFill(p, colour);
}

void CCalcPoints::MarkFill(int p, int colour) {
    m_FillMarkMap[p] = 1;
    m_FillColorMap[p] = static_cast<uint8_t>(colour);
}

void CCalcPoints::MarkSettled(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, colour = record.m_nColor;
    MarkFill(p, colour);
    m_DansuDeleteMap[p] = 1;
    m_DansuDeleteColorMap[p] = static_cast<uint8_t>(colour);
}

// The capture was played: what it took, and from where
void CCalcPoints::MarkCaptured(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint;
    m_PreDansuStoneMap[p] = 1;
    m_DansuRemoveFrom[p] = static_cast<uint16_t>(record.m_nStone);
    m_AtariAnswerMap[record.m_nStone] = 1;
    m_AtariAnswerColorMap[record.m_nStone] = static_cast<uint8_t>(record.m_nColor);
}

// A stone at p gets away: it has three liberties then.
bool CCalcPoints::IsFree(int p, int colour) {
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(p, colour, false);
    return m_pBadukEngine->GetLeftDansuCount(p) >= 3;
}

// Does a stone at p tie the stones in atari there to others that have liberties of their own? Nobody leaves such a move
// undone when it matters. It does not matter when all are lost together then: that is noted at p.
bool CCalcPoints::IsJoinedToFriends(int p, int colour, int stones) {
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(p, colour, false);
    if (m_pBadukEngine->GetLeftDansuCount(p) < 2 || CountMask(m_pBadukPan->m_CheckMask) <= stones + 1) return false;
    m_VainJoinMap[p] = IsCaughtByAtaris(p, kMostAtaris);
    return !m_VainJoinMap[p];
}

// The chain at p has two liberties, and so many ataris in a row take it.
bool CCalcPoints::IsCaughtByAtaris(int p, int ataris) {
    CBadukEngine& rules = *m_pBadukEngine;
    if (ataris == 0 || rules.GetLeftDansuCount(p) != 2) return false;
    const int colour = StoneAt(p);
    int liberties[2] = {};
    rules.GetDansuMaskPositionArray(liberties, 2);
    return AnyOf(std::array{0, 1}, [&](int i) {
        const CCalcSnapshot trial(this);
        rules.CalcAddStone(liberties[i], GetAntiColor(colour), false);
        if (rules.GetLeftDansuCount(p) != 1 || CanCaptureNeighbour(p)) return false;
        rules.CalcAddStone(liberties[1 - i], colour, false);
        return rules.GetLeftDansuCount(p) == 1 || IsCaughtByAtaris(p, ataris - 1);
    });
}

// Stones that touch the chain at p are in atari.
bool CCalcPoints::CanCaptureNeighbour(int p) {
    BytePlane chain;
    m_pBadukEngine->GetLeftDansuCount(p);
    std::memcpy(chain, m_pBadukPan->m_CheckMask, sizeof chain);
    const int other = GetAntiColor(StoneAt(p));
    const auto in_atari = [&](int q) { return StoneAt(q) == other && m_pBadukEngine->GetLeftDansuCount(q) == 1; };
    return AnyOf(Points(), [&](int stone) { return chain[stone] && AnyOf(Around(stone), in_atari); });
}

// Groups of two or more stones, or several at once
void CCalcPoints::SettleChain(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = GetAntiColor(attacker);
    const int stones = record.m_nStones, inner = record.m_nLibertyStone, beyond = 2 * inner - p;
    if (IsJoinedToFriends(p, defender, stones)) {
        PlayFill(p, defender);
        return;
    }
    if (record.m_nGroups > 1 || IsPerfectSameColorPoint(p, defender)) {
        PlayFill(p, attacker);
        if (stones > 2) m_PreDansuMarkMap[p] = 1;
        m_pBadukEngine->GetBackUpMaskArrayByAdd(m_CapturedStoneMap);
    } else if (stones == 2) {
        SettlePair(record);
    } else if (stones == 3) {
        int point = GetRoundSideStoneIndexByDouble(inner, defender);
        if (point == CALC_NONE) point = inner;
        if (IsEnablePoint(point)) {
            PlayFill(p, attacker);
            PlayFill(point, defender);
            m_PreDansuMarkMap[point] = m_DansuDelete2Map[point] = 1;
        } else {
            PlayFill(p, record.m_nLibertyType == FLANKED_TWICE ? defender : attacker);
        }
        m_PreDansuMarkMap[p] = 1;
    } else {
        PlayFill(p, attacker);
        m_PreDansuMarkMap[p] = 1;
        if (record.m_nLibertyType == FLANKED_TWICE) {
            if (!IsEnablePoint(inner)) return;
            PlayFill(inner, defender);
            if (IsEnablePoint(beyond)) PlayFill(beyond, attacker);
        } else {
            if (stones > 5) m_pBadukEngine->GetBackUpMaskArrayByAdd(m_CapturedStoneMap);
            m_FillValueMap[p] = static_cast<uint8_t>(std::min(stones, 255));
        }
    }
}

void CCalcPoints::SettlePair(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = GetAntiColor(attacker);
    const int inner = record.m_nLibertyStone, beyond = 2 * inner - p;
    const int a = record.m_nStone, b = record.m_nStone2;
    if (m_YangDansuInputMap[p]) {
        const bool captures = m_pBadukEngine->CheckCaptureCountInputStone(p, defender, nullptr, nullptr, nullptr);
        m_pBadukEngine->CalcAddStone(p, captures ? attacker : defender, false);
        return;
    }
    if (IsAllSameColorPoint(p, defender) || (record.m_nLibertyType == FLANKED_ONCE && IsFree(p, defender))) {
        m_pBadukEngine->CalcAddStone(p, defender, false);
        return;
    }
    m_pBadukEngine->CalcAddStoneAndReverse(p, attacker);
    MarkFill(p, attacker);
    if (record.m_nLibertyType == FLANKED_TWICE) {
        if (!IsEnablePoint(inner)) return;
        PlayFill(inner, defender);
        if (IsEnablePoint(beyond)) PlayFill(beyond, attacker);
        return;
    }
    m_PreOkZipFillMap[p] = 1;
    if (a == 0 || b == 0) return;
    bool attacker_played = false;
    for (const auto [stone, other] : {std::array{a, b}, std::array{b, a}}) {
        int kind = 0;
        if (!IsOkZipPointPreCheck(attacker, stone, &kind)) continue;
        m_pBadukEngine->CalcAddStone(stone, defender, false);
        if (kind != FALSE_BY_DIAGONALS) continue;
        m_pBadukEngine->CalcAddStone(other, attacker, false);
        attacker_played = true;
    }
    if (attacker_played) return;
    if (IsDirPoint(p, a) && !IsDirPoint(p, b)) {
        m_pBadukEngine->CalcAddStone(b, attacker, false);
    } else if (!IsDirPoint(p, a)) {
        m_pBadukEngine->CalcAddStone(a, attacker, false);
    }
}
