#include "GameLogic/Counting/points/Points.h"

// Double ataris and pinched stones. Pinches are played out on the working board and stay there for the later stages.
// Double ataris are only marked: both sides have passed, so nobody loses stones by one that was never played.

void CCalcPoints::PreCheckYangDansu() {
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE || StoneAt(p) != NO_STONE || (!IsSidePoint(p) && GetRoundEmptyCount(p) == 0))
            continue;
        for (int attacker : {BLACK_STONE, WHITE_STONE}) {
            int stones = 0, liberty = CALC_NONE, stones2 = 0, liberty2 = CALC_NONE;
            // Nothing is lent yet: the given position must show the double atari, then the working board too.
            if (m_pBadukEngine->CheckDansuOnlyOne(p, attacker) ||
                !m_pBadukEngine->CheckYangDansuByInput(p, attacker, &stones, &liberty, &stones2, &liberty2))
                continue;
            const CCalcLend lend(this);
            if (!m_pBadukEngine->CheckYangDansuByInput(p, attacker, nullptr, nullptr, nullptr, nullptr)) continue;
            if ((stones == 1 && IsCornerPoint(liberty)) || (stones2 == 1 && IsCornerPoint(liberty2))) break;

            const CCalcSnapshot trial(this);
            m_pBadukEngine->CalcAddStone(p, attacker, false);
            const int answer = AnswerDoubleAtari(p, attacker, stones, liberty, stones2, liberty2);
            if (answer == CALC_NONE) continue;
            m_PreYangDansuMap[p] = m_YangDansuInputMap[answer] = 1;
            m_PreYangDansuColorMap[p] = static_cast<uint8_t>(attacker);
            m_YangDansuPoint[p] = static_cast<uint16_t>(answer);
        }
    }
}

// Where the defender saves the larger group, if that works: its last liberty
int CCalcPoints::AnswerDoubleAtari(int p, int attacker, int stones, int liberty, int stones2, int liberty2) {
    const int defender = GetAntiColor(attacker);
    if (stones == 0 || m_pBadukEngine->CheckDansuOnlyOne(liberty, defender)) return CALC_NONE;
    if (stones2 == 1 && IsDirPoint(p, liberty)) {
        const CCalcSnapshot trial(this);
        int captured = CALC_NONE;
        m_pBadukEngine->CalcAddStone(liberty, defender, false);
        m_pBadukEngine->CalcAddStone(liberty2, attacker, false);
        m_pBadukEngine->GetBackUpMaskNum(&captured);
        if (captured != CALC_NONE) {
            m_pBadukEngine->m_nCurColor = defender;
            SetStone(captured, defender);
            if (m_pBadukEngine->CheckReAttack(captured) == 1) return CALC_NONE;  // taken back at once
        }
    }
    int largest = 0;
    m_pBadukEngine->CheckDansuByInputStoneReattackCheck(liberty, defender, nullptr, nullptr, &largest);
    return largest > 2 ? int{CALC_NONE} : liberty;
}

// An atari that makes an eye at the same time stays on the board when it cannot be answered.
void CCalcPoints::DansuAndMakeOnePoint() {
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || IsCornerPoint(p) || GetRoundEmptyCount(p) != 2) continue;
        for (int attacker : {WHITE_STONE, BLACK_STONE}) {
            const int defender = GetAntiColor(attacker);
            int count = 0, joint = 0, liberty = CALC_NONE;
            if (!IsSafeStone(p, attacker) || IsSSangLipPoint(p, defender, &count, &joint)) continue;
            if (m_pBadukEngine->CheckDansuByInputStoneAddStone(p, attacker, nullptr, &liberty, nullptr, nullptr) == 0)
                continue;
            const bool makes_eye = IsRoundMakeOnePoint(p, attacker);
            if (makes_eye) m_pBadukEngine->CalcAddStoneReady(p, attacker);
            if (!m_pBadukEngine->CheckSelfCapture(liberty, defender)) {
                m_DansuMakeOnePointMap[p] = 1;
                if (makes_eye) m_pBadukEngine->CalcAddStoneReverse();
            }
            if (makes_eye) break;
        }
    }
}

// A stone between two others can still get out at either side: the other colour plays one of them, the stone answers at
// the other.
void CCalcPoints::PreCheckCrossPointByDansu() {
    const CCalcLend lend(this);
    for (int p : Points()) {
        const int colour = StoneAt(p);
        int near = CALC_NONE, far = CALC_NONE;
        if (colour == NO_COLOR || IsSidePoint(p) || !IsPreCheckCrossPointByDansu(p, colour, &near, &far)) continue;
        if (m_ReattackPointMap[near] == CAPTURE_POINT || m_ReattackPointMap[far] == CAPTURE_POINT) continue;
        int atari = 0;
        if (CanPinch(near, colour, &atari) && atari <= 1) {
            if (atari == 1) {
                PlayPinch(near, far, colour);
            } else {
                PlayOpenPinch(near, far, colour);
            }
        } else if (CanPinch(far, colour, &atari) && atari <= 1) {
            PlayPinch(far, near, colour);
        }
    }
}

// The other colour gives atari at p, where this colour could have extended. atari is what such a stone would threaten.
int CCalcPoints::CanPinch(int p, int colour, int* atari) {
    const int other = GetAntiColor(colour);
    *atari = 0;
    if (m_pBadukEngine->CheckDansuOnlyOne(p, other) || !m_pBadukEngine->CheckDansuInputStone(p, other, nullptr) ||
        m_pBadukEngine->CheckSelfDeathPos(p, colour, nullptr))
        return 0;
    m_pBadukEngine->CheckDansuInputStone(p, colour, atari);
    return 1;
}

void CCalcPoints::PlayPinch(int p, int answer, int colour) {
    m_CrossPointMap[p] = 1;
    MarkFill(p, GetAntiColor(colour));
    m_pBadukEngine->CalcAddStoneReady(p, GetAntiColor(colour));
    if (m_pBadukEngine->CheckDansuOnlyOne(answer, colour)) {
        m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    m_CrossPointMap[answer] = m_DansuDeleteMap[p] = 1;
    m_pBadukEngine->CalcAddStone(answer, colour, false);
}

void CCalcPoints::PlayOpenPinch(int p, int answer, int colour) {
    const int other = GetAntiColor(colour);
    m_CrossPointMap[p] = 1;
    MarkFill(p, other);
    m_pBadukEngine->CalcAddStoneReady(p, other);
    if (m_pBadukEngine->CheckDansuOnlyOne(answer, colour)) {
        m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    int liberty = CALC_NONE;
    const bool gives_atari = m_pBadukEngine->CheckDansuPointByInput(answer, colour, &liberty, nullptr);
    m_pBadukEngine->CalcAddStone(answer, colour, false);
    if (gives_atari) {
        m_CrossPointMap[answer] = m_DansuDeleteMap[p] = 1;
        SetStone(p, NO_STONE);
        if (m_pBadukEngine->CheckSelfCaptureAndGetInfo(liberty, other, nullptr, &liberty)) {
            m_CrossPointMap[liberty] = 1;
            m_pBadukEngine->CalcAddStone(liberty, colour, false);
        }
    } else if (!m_DansuPointMap[answer] || IsAllSameColorPoint(answer, colour) ||
               m_DansuPointMap[m_DansuPointFrom[answer]] || m_DansuPointColorMap[answer] == colour) {
        m_CrossPointMap[answer] = 1;
    }
}
