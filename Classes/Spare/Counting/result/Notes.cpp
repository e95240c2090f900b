/*
 * Gathers extra findings about stones and clusters at set moments of a count. TakeNotes is the way
 * in: it clears the notes at the start, then runs the searches that belong to each later moment.
 * The order matters, because the capture numbers worked out before the recount subtract the atari
 * counts noted after the inside groups.
 */
#include <utility>

#include "Spare/Counting/BadukCalcStudy.h"

// Marks captures of single stones that give an atari from which there is no escape.
void CBadukCalcStudy::PreDansuStoneDeleteByPae() {
    const CCalcSnapshot given(this);
    for (int p : Points()) {
        if (StoneAt(p) == NO_STONE || m_FillMarkMap[p] || m_RecapturePointMap[p]) continue;
        const int defender = StoneAt(p);
        int stones = 0, capture = CALC_NONE, escape = CALC_NONE;
        {
            // The inner block ends the loan of the board before the capture is tried below;
            // continue ends it too.
            const CCalcLend lend(this);
            const CCalcSnapshot working(this);
            if (!m_pBadukEngine->CheckDansu2(p, &stones, &capture) || stones != 1) continue;
        }
        const CCalcSnapshot trial(this);
        // The order of the two tests matters: the first supplies the escape point that the second
        // plays on.
        if (m_pBadukEngine->CheckDansuByInputStone(capture, GetAntiColor(defender), &stones, &escape, nullptr,
                                                   nullptr) &&
            m_pBadukEngine->CheckDansuOnlyOne(escape, defender))
            m_NoEscapeMap[capture] = 1;
    }
}

// Whether a stone of c on p recaptures more than one stone. `other` is the other cluster beside p.
int CBadukCalcStudy::GetEmptyPointType(int c, int p, int* other) {
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    SetStone(p, ColorOf(c));
    // The engine's colour to move is switched for this one test and must be put back before either
    // return.
    const int playing = std::exchange(m_pBadukEngine->m_nCurColor, ColorOf(c));
    const bool several = m_pBadukEngine->CheckReAttack(p) == 1;
    m_pBadukEngine->m_nCurColor = playing;
    if (!several) return 0;
    *other = GetGroupIndexByCommonEmpty(c, p);
    return 1;
}

void CBadukCalcStudy::CheckAllEmptyPointType(int c) {
    // Clusters with five or more eye points keep the zeros from the start of the count.
    if (m_DolMuri[c].m_nEmptyCount > 4) return;
    ClusterNotes& notes = m_Notes[c];
    for (int p : Marked(m_DolMuri[c].m_AbleEmptyMap)) {
        if (!IsOnePointEmpty(p)) continue;
        int other = 0;
        notes.m_EmptyPointTypeMap[p] = static_cast<uint8_t>(GetEmptyPointType(c, p, &other));
        notes.m_EmptyPointGroupMap[p] = static_cast<uint8_t>(other);
    }
    notes.m_nEmptyPointTypeCount = CountMask(notes.m_EmptyPointTypeMap);
}

void CBadukCalcStudy::SearchAllEmptyPointType() {
    for (int c : Clusters()) CheckAllEmptyPointType(c);
}

// Marks the stones of c that are in atari in the given position.
void CBadukCalcStudy::CheckAllDansuPointType(int c) {
    const CCalcSnapshot given(this);
    for (int p : Stones(c)) m_Notes[c].m_DansuStoneMap[p] = static_cast<uint8_t>(IsDansuedPoint(p));
    m_Notes[c].m_nDansuStoneCount = CountMask(m_Notes[c].m_DansuStoneMap);
}

void CBadukCalcStudy::SearchAllDansuPointType() {
    for (int c : Clusters()) {
        if (m_DolMuri[c].m_nEmptyCount <= 4) CheckAllDansuPointType(c);
    }
}

void CBadukCalcStudy::FinalCalcCapturePoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int k : Links(c)) {
        // Without a link in both directions the entry stays zero.
        if (!LinkTo(k, c)) continue;
        // Self points of c towards k are subtracted only if c has no eye space. With 6 liberties,
        // 2 stones in atari and 1 such point the result is 3, but 4 if c has an eye point.
        const int unplayable = cluster.m_nEmptyCount == 0 ? LinkTo(c, k)->m_nSelfPointCount : 0;
        m_Notes[c].m_CapturePoint[GetLinkListIndex(c, k)] =
            cluster.m_nLibertyCount - m_Notes[c].m_nDansuStoneCount - unplayable;
    }
}

// Marks p unless a stone of the other colour stands beside it or a jump away.
void CBadukCalcStudy::SearchCandidatePoint(int c, int p) {
    const int other = GetAntiColor(ColorOf(c));
    // 2 * q - p is the point straight beyond q: 100 and 101 give 102.
    if (!AnyOf(Beside(p), [&](int q) { return OrgStoneAt(q) == other || OrgStoneAt(2 * q - p) == other; }))
        m_Notes[c].m_CandidateMap[p] = 1;
}

void CBadukCalcStudy::MakeCandidatePoint(int c) {
    for (int p : Marked(m_DolMuri[c].m_AreaMap)) {
        if (OrgStoneAt(p) == NO_STONE) SearchCandidatePoint(c, p);
    }
    // Set even if no point qualified, so it means that the search was made.
    m_Notes[c].m_bCandidate = 1;
}

// Marks where large dead clusters might still try to live.
void CBadukCalcStudy::MakeCandidateAll() {
    for (int c : Clusters()) {
        if (IsDead(c) && m_DolMuri[c].m_nStoneCount > 6 && m_DolMuri[c].m_nEmptyCount > 0) MakeCandidatePoint(c);
    }
}

void CBadukCalcStudy::TakeNotes(CalcMoment moment, int c) {
    switch (moment) {
        // The cast limits the clearing to the notes base; the rest of the object keeps its values.
        case CalcMoment::Start: std::memset(static_cast<BadukCalcNotes*>(this), 0, sizeof(BadukCalcNotes)); break;
        case CalcMoment::BeforeSettling: PreDansuStoneDeleteByPae(); break;
        case CalcMoment::AfterInsideGroups:
            SearchAllEmptyPointType();
            SearchAllDansuPointType();
            break;
        // The one moment that uses c.
        case CalcMoment::BeforeRecount: FinalCalcCapturePoint(c); break;
        case CalcMoment::End: MakeCandidateAll(); break;
    }
}
