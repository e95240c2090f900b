#include "GameLogic/Counting/points/Points.h"

// Double ataris and pinched stones. Pinches are played out on the working board and stay there for the later stages.
// Double ataris are only marked: both sides have passed, so nobody loses stones by one that was never played.

// The last liberty of the larger group if the defender can save it there, otherwise CALC_NONE
static int AnswerDoubleAtari(CCalcPoints& engine, int p, int attacker, int stones, int liberty, int stones2,
                             int liberty2) {
    const int defender = engine.GetAntiColor(attacker);
    if (stones == 0 || engine.m_pBadukEngine->CheckDansuOnlyOne(liberty, defender)) return CALC_NONE;
    if (stones2 == 1 && engine.IsDirPoint(p, liberty)) {
        const CCalcSnapshot trial(&engine);
        int captured = CALC_NONE;
        engine.m_pBadukEngine->CalcAddStone(liberty, defender, false);
        engine.m_pBadukEngine->CalcAddStone(liberty2, attacker, false);
        engine.m_pBadukEngine->GetBackUpMaskNum(&captured);
        if (captured != CALC_NONE) {
            engine.m_pBadukEngine->m_nCurColor = defender;
            engine.SetStone(captured, defender);
            if (engine.m_pBadukEngine->CheckReAttack(captured) == 1) return CALC_NONE;  // recaptured at once
        }
    }
    int largest = 0;
    engine.m_pBadukEngine->CheckDansuByInputStoneReattackCheck(liberty, defender, nullptr, nullptr, &largest);
    return largest > 2 ? int{CALC_NONE} : liberty;
}

// Marks where a stone gives atari on two sides, and where that is answered.
void CCalcPoints::PreCheckYangDansu() {
    for (int p : Points()) {
        // A trial on a point with a stone would remove it: "a corner without an eye".
        if (OrgStoneAt(p) != NO_STONE || StoneAt(p) != NO_STONE || (!IsSidePoint(p) && GetRoundEmptyCount(p) == 0))
            continue;
        for (int attacker : {BLACK_STONE, WHITE_STONE}) {
            int stones = 0, liberty = CALC_NONE, stones2 = 0, liberty2 = CALC_NONE;
            // The rules engine still reads the given position. That must show the double atari, and then the working
            // board too.
            if (m_pBadukEngine->CheckDansuOnlyOne(p, attacker) ||
                !m_pBadukEngine->CheckYangDansuByInput(p, attacker, &stones, &liberty, &stones2, &liberty2))
                continue;
            const CCalcLend lend(this);
            if (!m_pBadukEngine->CheckYangDansuByInput(p, attacker, nullptr, nullptr, nullptr, nullptr)) continue;
            if ((stones == 1 && IsCornerPoint(liberty)) || (stones2 == 1 && IsCornerPoint(liberty2))) break;

            const CCalcSnapshot trial(this);
            m_pBadukEngine->CalcAddStone(p, attacker, false);
            const int answer = AnswerDoubleAtari(*this, p, attacker, stones, liberty, stones2, liberty2);
            if (answer == CALC_NONE) continue;
            m_PreYangDansuMap[p] = m_YangDansuInputMap[answer] = 1;
            m_PreYangDansuColorMap[p] = static_cast<uint8_t>(attacker);
            m_YangDansuPoint[p] = static_cast<uint16_t>(answer);
        }
    }
}

// An atari that makes an eye at the same time stays on the board when it cannot be answered. See
// "corner: the L group with two legs: alive".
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

// Whether the other colour gives atari at p, where this colour could have extended. `atari` is how many stones this
// colour would put in atari by playing there.
static int CanPinch(CCalcPoints& engine, int p, int colour, int* atari) {
    const int other = engine.GetAntiColor(colour);
    *atari = 0;
    if (engine.m_pBadukEngine->CheckDansuOnlyOne(p, other) ||
        !engine.m_pBadukEngine->CheckDansuInputStone(p, other, nullptr) ||
        engine.m_pBadukEngine->CheckSelfDeathPos(p, colour, nullptr))
        return 0;
    engine.m_pBadukEngine->CheckDansuInputStone(p, colour, atari);
    return 1;
}

// The other colour plays on p, and the pinched stone gets out at `answer`.
static void PlayPinch(CCalcPoints& engine, int p, int answer, int colour) {
    engine.m_CrossPointMap[p] = 1;
    engine.MarkFill(p, engine.GetAntiColor(colour));
    engine.m_pBadukEngine->CalcAddStoneReady(p, engine.GetAntiColor(colour));
    if (engine.m_pBadukEngine->CheckDansuOnlyOne(answer, colour)) {
        engine.m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    engine.m_CrossPointMap[answer] = engine.m_DansuDeleteMap[p] = 1;
    engine.m_pBadukEngine->CalcAddStone(answer, colour, false);
}

// Like PlayPinch, where this colour would put nothing in atari at p. If the answer puts the stone on p in atari, that
// stone is removed again.
static void PlayOpenPinch(CCalcPoints& engine, int p, int answer, int colour) {
    const int other = engine.GetAntiColor(colour);
    engine.m_CrossPointMap[p] = 1;
    engine.MarkFill(p, other);
    engine.m_pBadukEngine->CalcAddStoneReady(p, other);
    if (engine.m_pBadukEngine->CheckDansuOnlyOne(answer, colour)) {
        engine.m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    int liberty = CALC_NONE;
    const bool gives_atari = engine.m_pBadukEngine->CheckDansuPointByInput(answer, colour, &liberty, nullptr);
    engine.m_pBadukEngine->CalcAddStone(answer, colour, false);
    if (gives_atari) {
        engine.m_CrossPointMap[answer] = engine.m_DansuDeleteMap[p] = 1;
        engine.SetStone(p, NO_STONE);
        if (engine.m_pBadukEngine->CheckSelfCaptureAndGetInfo(liberty, other, nullptr, &liberty)) {
            engine.m_CrossPointMap[liberty] = 1;
            engine.m_pBadukEngine->CalcAddStone(liberty, colour, false);
        }
    } else if (!engine.m_DansuPointMap[answer] || engine.IsAllSameColorPoint(answer, colour) ||
               engine.m_DansuPointMap[engine.m_DansuPointFrom[answer]] ||
               engine.m_DansuPointColorMap[answer] == colour) {
        engine.m_CrossPointMap[answer] = 1;
    }
}

// A stone between two of the other colour can still get out at either side: the other colour plays at one, the stone
// answers at the other.
void CCalcPoints::PreCheckCrossPointByDansu() {
    const CCalcLend lend(this);
    for (int p : Points()) {
        const int colour = StoneAt(p);
        int near = CALC_NONE, far = CALC_NONE;
        if (colour == NO_COLOR || IsSidePoint(p) || !IsPreCheckCrossPointByDansu(p, colour, &near, &far)) continue;
        if (m_ReattackPointMap[near] == CAPTURE_POINT || m_ReattackPointMap[far] == CAPTURE_POINT) continue;
        int atari = 0;
        if (CanPinch(*this, near, colour, &atari) && atari <= 1) {
            if (atari == 1) {
                PlayPinch(*this, near, far, colour);
            } else {
                PlayOpenPinch(*this, near, far, colour);
            }
        } else if (CanPinch(*this, far, colour, &atari) && atari <= 1) {
            PlayPinch(*this, far, near, colour);
        }
    }
}
