#include "GameLogic/Counting/result/Result.h"

// An empty point inside living territory may have to be filled once all neutral points are taken, because the other
// side could capture there. So every neutral point gets a stone for a while, of the colour that would most likely play
// there, and then the points of each living cluster are tested.

// The colour that fills p, one of two neutral points across a cut. The other colour fills q.
static int GetCutPointColor(CCalcResult& engine, int p, int q) {
    if (engine.m_AtariPointMap[p]) return engine.m_AtariColorMap[p];
    if (engine.m_AtariPointMap[q]) return engine.GetAntiColor(engine.m_AtariColorMap[q]);
    if (engine.GetStoneCountColor(q, WHITE_STONE) < engine.GetStoneCountColor(p, BLACK_STONE)) return BLACK_STONE;
    if (engine.GetStoneCountColor(p, WHITE_STONE) < engine.GetStoneCountColor(q, BLACK_STONE)) return WHITE_STONE;
    const int near_p = engine.GetAXCrossNewtralPoint(p), near_q = engine.GetAXCrossNewtralPoint(q);
    if (near_q < near_p) return engine.GetManyStoneColor(p);
    if (near_p < near_q) return engine.GetAntiColor(engine.GetManyStoneColor(q));
    int colour = BLACK_STONE;
    engine.IsDoubleXCrossNewtralPoint(p, &colour);
    return colour;
}

// Fills every neutral point for a while. White then has to connect in
// "three liberties lose against four with a loose stone".
static void FillAllNewtralPoints(CCalcResult& engine) {
    ClearMask(engine.m_NewtralFillMap);
    for (int p : engine.Marked(engine.m_NewtralMap)) engine.SetStone(p, NO_STONE);
    for (int p : engine.Marked(engine.m_NewtralMap)) {
        if (engine.m_NewtralFillMap[p]) continue;
        const int colour = engine.IsCheckHoGuPointOnly(p, BLACK_STONE)   ? BLACK_STONE
                           : engine.IsCheckHoGuPointOnly(p, WHITE_STONE) ? WHITE_STONE
                                                                         : NO_COLOR;
        if (colour == NO_COLOR) continue;
        engine.m_NewtralHoguMap[p] = 1;
        engine.FillNewtralPoint(p, colour);
    }

    // Of two neutral points across a cut, each side fills one: "White fills a point on the left edge in the end"
    for (int p : engine.Points()) {
        int q = 0;
        if (!engine.m_NewtralMap[p] || engine.m_NewtralFillMap[p] || engine.m_NewtralHoguMap[p] ||
            engine.OrgStoneAt(p) != NO_STONE)
            continue;
        if (!engine.IsXCrossNewtralPoint(p, &q) || !engine.m_NewtralMap[q] || engine.m_NewtralHoguMap[q]) continue;
        const int colour =
            engine.m_NewtralFillMap[q] ? engine.GetAntiColor(engine.StoneAt(q)) : GetCutPointColor(engine, p, q);
        engine.FillNewtralPoint(p, colour);
        if (!engine.m_NewtralFillMap[q]) engine.FillNewtralPoint(q, engine.GetAntiColor(colour));
    }

    for (int p : engine.Points()) {
        int q = 0, colour = 0;
        if (!engine.m_NewtralMap[p] || engine.m_NewtralFillMap[p]) continue;
        if (engine.IsAcrossNewtralPoint(p, &q)) {
            colour = engine.GetSideRoundColor(p);
            if (!engine.m_NewtralFillMap[q]) engine.FillNewtralPoint(q, engine.GetAntiColor(colour));
        } else if (!engine.IsCrossOverOtherCheckPoint(p, &colour)) {
            // The side that has more around the point plays there: "three points that their owners fill in the end".
            colour = engine.GetSideRoundColor(p);
        }
        engine.FillNewtralPoint(p, colour);
    }
}

// Points that their owners have to fill are neutral: "three liberties lose against four with a loose stone".
void CCalcResult::SearchAllOkZip() {
    const auto search = [this] {
        m_nOkZipFound = 0;
        for (int c = 0; c < m_nDolMuriCount; ++c) {
            if (!m_DolMuri[c].m_bDead) CheckAllOkZipInfo(c);
        }
        return m_nOkZipFound > 0;
    };

    // First with a single neutral point filled
    ClearMask(m_OkZipCheckedMap);
    for (int p : Points()) {
        if (m_NewtralFillMap[p]) continue;
        if (m_NewtralCopyMap[p]) {
            FillNewtralPoint(p, IsSidePoint(p) ? GetSideRoundColor2(p, IsSidePoint(p)) : GetSideRoundColor(p));
            break;
        }
        if (m_NewtralMap[p]) SetStone(p, NO_STONE);
    }
    search();

    FillAllNewtralPoints(*this);
    for (int pass = 0; pass < 3 && search(); ++pass) {}
    for (int p : Points()) {
        if (m_NewtralMap[p] || m_FinalOkZipMap[p]) SetStone(p, NO_STONE);
        if (m_FinalOkZipMap[p] && OrgStoneAt(p) == NO_STONE && !m_RecapturePointMap[p]) SetResultCode(p, MARK_NEUTRAL);
    }
}

void CCalcResult::FillNewtralPoint(int p, int colour) {
    m_NewtralFillMap[p] = 1;
    m_NewtralCopyMap[p] = 0;
    SetStone(p, colour);
}

// Finds the points of a living cluster where the other side could capture. They are filled, which may bring up more.
// See "an eye and a false eye".
void CCalcResult::CheckAllOkZipInfo(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (m_PaeDeadMap[p]) SetStone(p, NO_STONE);
        // No need to fill where dead stones connect in vain: "stones in atari that must connect first lose the race".
        if (!cluster.m_AreaMap[p] || OrgStoneAt(p) != NO_STONE || m_CrossPointMap[p] || m_VainJoinMap[p] ||
            !GetRoundSameColorCount(p, cluster.m_nColor, true))
            continue;
        const int held = StoneAt(p);
        int captured[CALC_POINT_MAX] = {};
        if (!m_pBadukEngine->CheckCaptureInputStone(p, other, captured)) {
            SetStone(p, held);
            m_OkZipCheckedMap[p] = 1;
            continue;
        }
        int last = 0;
        bool lost = false;
        for (int q : Points()) {
            if (!captured[q]) continue;
            last = q;
            lost |= IsRoundDeadStone(q) != 0;
        }
        const int attacker = lost ? int{CALC_NONE} : GetLinkGroupByStone(c, GetRoundSideStoneIndex(last, other));
        if (lost || (attacker != CALC_NONE && m_DolMuri[attacker].m_bDead)) continue;
        m_FinalOkZipMap[p] = 1;
        ++m_nOkZipFound;
        SetStone(p, cluster.m_nColor);
    }
}

// Whether no living stone touches p. The loose one in "three liberties lose against four with a loose stone" can be
// taken.
int CCalcResult::IsRoundDeadStone(int p) {
    return !AnyOf(Around(p),
                  [this](int q) { return IsEnablePoint(q) && StoneAt(q) != NO_STONE && !m_DeadStoneFlag[q]; });
}

// Colours: who would play at p

int CCalcResult::GetSideRoundColor(int p) {
    int votes[4] = {};
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        if (OrgStoneAt(q) != NO_STONE) {
            votes[StoneAt(q)] += 2;
        } else {
            ++votes[m_FinalColorMap[q]];
        }
    }
    return votes[WHITE_STONE] > votes[BLACK_STONE] ? WHITE_STONE : BLACK_STONE;
}

int CCalcResult::GetSideRoundColor2(int p, int edge) {
    const int along = IsLevelSide(edge) ? 1 : m_nWidth;
    int votes[4] = {};
    for (int q : {p + along, p - along}) ++votes[StoneAt(q) ? StoneAt(q) : m_FinalColorMap[q]];
    return votes[BLACK_STONE] == votes[WHITE_STONE]  ? GetSideRoundColor(p)
           : votes[WHITE_STONE] > votes[BLACK_STONE] ? WHITE_STONE
                                                     : BLACK_STONE;
}

int CCalcResult::GetRoundColorByStone(int p) {
    const int black = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == BLACK_STONE; });
    const int white = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == WHITE_STONE; });
    return black < white ? WHITE_STONE : BLACK_STONE;
}

// Neutral points around a neutral point

// Finds a neutral point diagonal to p, with stones on both points between
int CCalcResult::IsXCrossNewtralPoint(int p, int* diagonal) {
    for (int q : Diagonals(p)) {
        if (OrgStoneAt(q) != NO_STONE || !m_NewtralCopyMap[q]) continue;
        const auto [above, beside] = Between(p, q);
        if (OrgStoneAt(above) == NO_STONE || OrgStoneAt(beside) == NO_STONE) continue;
        *diagonal = q;
        return 1;
    }
    return 0;
}

int CCalcResult::IsDoubleXCrossNewtralPoint(int p, int* colour) {
    int unused = 0;
    if (!IsXCrossNewtralPoint(p, &unused)) return 0;
    *colour = GetRoundColorByStone(p);
    return 1;
}

int CCalcResult::GetAXCrossNewtralPoint(int p) {
    const int w = m_nWidth;
    int count = 0;
    for (int step :
         {2, -2, 2 * w, -2 * w, -w + 1, -w - 1, w - 1, w + 1, -2 * w + 2, -2 * w - 2, 2 * w - 2, 2 * w + 2}) {
        if (!IsEnablePoint(p + step)) break;
        count += OrgStoneAt(p + step) == NO_STONE && m_NewtralCopyMap[p + step];
    }
    return count;
}

// Finds the neutral point that the other side gets if one side fills p: two steps away, with room beside the way or on
// it. There is none in "corner: the L group with two legs, no outside liberties: alive", so p is filled alone.
int CCalcResult::IsAcrossNewtralPoint(int p, int* neutral) {
    const auto leads = [&](int step) {
        return IsEnablePoint(p + step) && !m_NewtralMap[p + step] && IsEnablePoint(p + 2 * step) &&
               m_NewtralMap[p + 2 * step];
    };
    for (int q : Around(p)) {
        const int across = Perpendicular(q - p);
        const auto is_room = [this](int r) { return StoneAt(r) == NO_STONE && !m_NewtralMap[r]; };
        // Without room beside the way, both points may go to the same side:
        // "black stones at the bottom are dead, though they have room".
        if (!leads(q - p) || !(is_room(q - across) || is_room(q + across))) continue;
        *neutral = 2 * q - p;
        return 1;
    }
    for (int q : Diagonals(p)) {
        if (!leads(q - p) || StoneAt(q) != NO_STONE) continue;
        *neutral = 2 * q - p;
        return 1;
    }
    return 0;
}

// Whether two stones separate p from an empty point diagonal to it: the side that plays there leaves p to the other.
// See "three liberties lose against four with a loose stone".
int CCalcResult::IsCrossOverOtherCheckPoint(int p, int* colour) {
    if (IsCheckHoGuPointOnlyByReal(p, BLACK_STONE) || IsCheckHoGuPointOnlyByReal(p, WHITE_STONE)) return 0;
    for (int q : Diagonals(p)) {
        const auto [above, beside] = Between(p, q);
        if (OrgStoneAt(q) != NO_STONE || OrgStoneAt(above) == NO_STONE || OrgStoneAt(beside) == NO_STONE) continue;
        const int beyond = 2 * q - p;
        const int candidate = GetAntiColor(GetSideRoundColor(q));
        if (m_SelfDeadMap[p] && m_SelfDeadColorMap[p] == candidate) continue;
        if (IsEnablePoint(beyond) && OrgStoneAt(beyond) != candidate) continue;
        *colour = candidate;
        return 1;
    }
    return 0;
}
