#include "GameLogic/Counting/points/Points.h"

// Stones in atari are lost or already safe. Before clusters are built they are settled on the working board: captured,
// defended, or left as they are. PreDansuStoneDelete lists them and takes the most urgent first.

static constexpr int kMostAtaris = 5;  // how many ataris in a row are read after a connection

// The first run takes captures of two or more stones, the later runs single stones. See
// "stones in atari that must connect first lose the race".
static void ListStonesInAtari(CCalcPoints& engine, int run) {
    engine.ClearCheckMask();
    engine.m_nDeadStoneCount = 0;
    const CCalcLend lend(&engine);
    for (int p : engine.Points()) {
        const int colour = engine.StoneAt(p);
        if (colour == NO_COLOR || engine.m_FillMarkMap[p] || engine.m_CheckMask[HANDLED_STONES][p] ||
            engine.m_RecapturePointMap[p])
            continue;
        DEAD_READY_INFO record{};
        record.m_nColor = engine.GetAntiColor(colour);
        record.m_nLibertyType = record.m_nLibertyStone = CALC_NONE;
        record.m_nWidth = engine.m_nWidth;
        int stones = 0;
        if (!engine.m_pBadukEngine->CheckDansu2(p, &stones, &record.m_nCapturePoint, &record.m_nLibertyType,
                                                &record.m_nLibertyStone)) {
            engine.MarkHandledChain(p);
            continue;
        }
        engine.m_pBadukEngine->CheckCaptureCountInputStone(record.m_nCapturePoint, record.m_nColor, &record.m_nStones,
                                                           &record.m_nGroups, &record.m_nStone);
        if (run == RUN_CHAINS) {
            if (record.m_nGroups < 2 && record.m_nStones < 2) continue;
            if (record.m_nStones == 2 && record.m_nGroups == 1) {
                int pair[2] = {0, 0};
                engine.m_pBadukEngine->GetTwoPointIndexByBackup(pair);
                record.m_nStone = pair[0];
                record.m_nStone2 = pair[1];
            }
        } else {
            if (stones != 1 || AnyOf(engine.Around(p), [&engine](int q) { return engine.m_DansuDeleteMap[q] != 0; }))
                continue;
            if (record.m_nGroups >= 2 && record.m_nGroups == record.m_nStones) continue;
            record.m_nNeighbourCount = engine.GetRoundSameColorStoneCount(p, record.m_nColor, true);
            engine.m_DansuRunMap[record.m_nCapturePoint] = 1;
        }
        record.m_nEmptyDiagonals =
            CountIf(engine.Diagonals(record.m_nStone), [&engine](int q) { return engine.StoneAt(q) == NO_STONE; });
        const bool listed =
            AnyOf(std::span(engine.m_DeadStone, engine.m_nDeadStoneCount), [&](const DEAD_READY_INFO& other) {
                return other.m_nCapturePoint == record.m_nCapturePoint && other.m_nColor == record.m_nColor &&
                       other.m_nStones == record.m_nStones;
            });
        if (!listed) engine.m_DeadStone[engine.m_nDeadStoneCount++] = record;
    }
}

// Whether a stone at p gets away, with three liberties or more
static bool IsFree(CCalcPoints& engine, int p, int colour) {
    const CCalcSnapshot trial(&engine);
    engine.m_pBadukEngine->CalcAddStone(p, colour, false);
    return engine.m_pBadukEngine->GetLeftDansuCount(p) >= 3;
}

// Settles two stones that would be captured together.
static void SettlePair(CCalcPoints& engine, const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = engine.GetAntiColor(attacker);
    const int inner = record.m_nLibertyStone, beyond = 2 * inner - p;
    const int a = record.m_nStone, b = record.m_nStone2;
    if (engine.m_YangDansuInputMap[p]) {
        const bool captures =
            engine.m_pBadukEngine->CheckCaptureCountInputStone(p, defender, nullptr, nullptr, nullptr);
        engine.m_pBadukEngine->CalcAddStone(p, captures ? attacker : defender, false);
        return;
    }
    if (engine.IsAllSameColorPoint(p, defender) ||
        (record.m_nLibertyType == FLANKED_ONCE && IsFree(engine, p, defender))) {
        engine.m_pBadukEngine->CalcAddStone(p, defender, false);
        return;
    }
    engine.m_pBadukEngine->CalcAddStoneAndReverse(p, attacker);
    engine.MarkFill(p, attacker);
    if (record.m_nLibertyType == FLANKED_TWICE) {
        if (!engine.IsEnablePoint(inner)) return;
        engine.PlayFill(inner, defender);
        if (engine.IsEnablePoint(beyond)) engine.PlayFill(beyond, attacker);
        return;
    }
    engine.m_PreOkZipFillMap[p] = 1;
    if (a == 0 || b == 0) return;
    bool attacker_played = false;
    for (const auto [stone, other] : {std::array{a, b}, std::array{b, a}}) {
        int kind = 0;
        if (!engine.IsOkZipPointPreCheck(attacker, stone, &kind)) continue;
        engine.m_pBadukEngine->CalcAddStone(stone, defender, false);
        if (kind != FALSE_BY_DIAGONALS) continue;
        engine.m_pBadukEngine->CalcAddStone(other, attacker, false);
        attacker_played = true;
    }
    if (attacker_played) return;
    if (engine.IsDirPoint(p, a) && !engine.IsDirPoint(p, b)) {
        engine.m_pBadukEngine->CalcAddStone(b, attacker, false);
    } else if (!engine.IsDirPoint(p, a)) {
        engine.m_pBadukEngine->CalcAddStone(a, attacker, false);
    }
}

// Settles a group of two or more stones, or several groups at once.
static void SettleChain(CCalcPoints& engine, const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = engine.GetAntiColor(attacker);
    const int stones = record.m_nStones, inner = record.m_nLibertyStone, beyond = 2 * inner - p;
    if (engine.IsJoinedToFriends(p, defender, stones)) {
        engine.PlayFill(p, defender);
        return;
    }
    if (record.m_nGroups > 1 || engine.IsPerfectSameColorPoint(p, defender)) {
        engine.PlayFill(p, attacker);
        if (stones > 2) engine.m_PreDansuMarkMap[p] = 1;
        engine.m_pBadukEngine->GetBackUpMaskArrayByAdd(engine.m_CapturedStoneMap);
    } else if (stones == 2) {
        SettlePair(engine, record);
    } else if (stones == 3) {
        int point = engine.GetRoundSideStoneIndexByDouble(inner, defender);
        if (point == CALC_NONE) point = inner;
        if (engine.IsEnablePoint(point)) {
            engine.PlayFill(p, attacker);
            engine.PlayFill(point, defender);
            engine.m_PreDansuMarkMap[point] = engine.m_DansuDelete2Map[point] = 1;
        } else {
            engine.PlayFill(p, record.m_nLibertyType == FLANKED_TWICE ? defender : attacker);
        }
        engine.m_PreDansuMarkMap[p] = 1;
    } else {
        engine.PlayFill(p, attacker);
        engine.m_PreDansuMarkMap[p] = 1;
        if (record.m_nLibertyType == FLANKED_TWICE) {
            if (!engine.IsEnablePoint(inner)) return;
            engine.PlayFill(inner, defender);
            if (engine.IsEnablePoint(beyond)) engine.PlayFill(beyond, attacker);
        } else {
            if (stones > 5) engine.m_pBadukEngine->GetBackUpMaskArrayByAdd(engine.m_CapturedStoneMap);
            engine.m_FillValueMap[p] = static_cast<uint8_t>(std::min(stones, 255));
        }
    }
}

void CCalcPoints::PreDansuStoneDelete(int run) {
    ListStonesInAtari(*this, run);
    std::stable_sort(m_DeadStone, m_DeadStone + m_nDeadStoneCount,
                     [](const DEAD_READY_INFO& a, const DEAD_READY_INFO& b) { return DeadStoneCompare(&a, &b) < 0; });
    const CCalcLend lend(this);
    for (int i = 0; i < m_nDeadStoneCount; ++i) {
        const DEAD_READY_INFO record = m_DeadStone[i];
        const int p = record.m_nCapturePoint;
        if (m_ChaseInputMap[p] && m_ChaseInputColorMap[p] != record.m_nColor) continue;
        // Only chains may join their friends: "9 lines, two stones in atari inside a living group do not get away".
        if (record.m_nStones == 1) {
            SettleStone(record, run);
        } else {
            SettleChain(*this, record);
        }
    }
}

// Captures of several groups come first, then those near a corner, then the largest.
int CCalcPoints::DeadStoneCompare(const void* a, const void* b) {
    const auto &x = *static_cast<const DEAD_READY_INFO*>(a), &y = *static_cast<const DEAD_READY_INFO*>(b);
    if (x.m_nGroups != y.m_nGroups) return y.m_nGroups - x.m_nGroups;
    for (const auto is_corner_point : {IsCornerSideSidePoint, IsCornerSidePoint}) {
        const int first = is_corner_point(x.m_nCapturePoint) >= 1, second = is_corner_point(y.m_nCapturePoint) >= 1;
        if (first != second) return second - first;
    }
    if (x.m_nStones != y.m_nStones) return y.m_nStones - x.m_nStones;
    const auto is_inner = [](int p) { return !IsCornerPoint(p) && !::IsSidePoint(p); };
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

// Marks a capture that was played, at its point and at the captured stone.
void CCalcPoints::MarkCaptured(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint;
    m_PreDansuStoneMap[p] = 1;
    m_DansuRemoveFrom[p] = static_cast<uint16_t>(record.m_nStone);
    m_AtariAnswerMap[record.m_nStone] = 1;
    m_AtariAnswerColorMap[record.m_nStone] = static_cast<uint8_t>(record.m_nColor);
}

// Whether stones that touch the chain at p are in atari
static bool CanCaptureNeighbour(CCalcPoints& engine, int p) {
    BytePlane chain;
    engine.m_pBadukEngine->GetLeftDansuCount(p);
    std::memcpy(chain, engine.m_pBadukPan->m_CheckMask, sizeof chain);
    const int other = engine.GetAntiColor(engine.StoneAt(p));
    const auto in_atari = [&](int q) {
        return engine.StoneAt(q) == other && engine.m_pBadukEngine->GetLeftDansuCount(q) == 1;
    };
    return AnyOf(engine.Points(), [&](int stone) { return chain[stone] && AnyOf(engine.Around(stone), in_atari); });
}

// Whether the chain at p has two liberties and is captured by at most `ataris` ataris in a row
static bool IsCaughtByAtaris(CCalcPoints& engine, int p, int ataris) {
    CBadukEngine& rules = *engine.m_pBadukEngine;
    if (ataris == 0 || rules.GetLeftDansuCount(p) != 2) return false;
    const int colour = engine.StoneAt(p);
    int liberties[2] = {};
    rules.GetDansuMaskPositionArray(liberties, 2);
    return AnyOf(std::array{0, 1}, [&](int i) {
        const CCalcSnapshot trial(&engine);
        rules.CalcAddStone(liberties[i], engine.GetAntiColor(colour), false);
        // The other side cannot play into an eye: "9 lines, a chain in atari joins its friends at the last liberty".
        if (rules.GetLeftDansuCount(p) != 1 || CanCaptureNeighbour(engine, p)) return false;
        rules.CalcAddStone(liberties[1 - i], colour, false);
        return rules.GetLeftDansuCount(p) == 1 || IsCaughtByAtaris(engine, p, ataris - 1);
    });
}

// Whether a stone at p connects the stones in atari there to others that have liberties of their own. Players do not
// forget such a move when it matters. It does not matter if all these stones are lost together afterwards:
// m_VainJoinMap notes that. See "9 lines, a chain in atari joins its friends at the last liberty".
bool CCalcPoints::IsJoinedToFriends(int p, int colour, int stones) {
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(p, colour, false);
    if (m_pBadukEngine->GetLeftDansuCount(p) < 2 || CountMask(m_pBadukPan->m_CheckMask) <= stones + 1) return false;
    m_VainJoinMap[p] = IsCaughtByAtaris(*this, p, kMostAtaris);
    return !m_VainJoinMap[p];
}
