#include "GameLogic/Counting/points/Points.h"

// A stone thrown in, captured, and its capturers captured at once: such sequences are found here, and some are played
// out on the working board, so that the later stages count the position as it will end.

// Marks where a thrown-in stone can be captured and its capturers recaptured. The board stays as it is.
void CCalcPoints::PreCheckInReattackProcess() {
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE || GetRoundEmptyCount(p) > 1) continue;
        for (int colour : {BLACK_STONE, WHITE_STONE}) {
            const int other = GetAntiColor(colour);
            const CCalcSnapshot trial(this);
            int stones = 0, capture = CALC_NONE, recapture = CALC_NONE;
            m_pBadukEngine->CalcAddStone(p, colour, false);
            if (!m_pBadukEngine->CheckDansu2(p, &stones, &capture) || stones != 1) continue;
            if (IsAllSameColorPoint(capture, colour) || IsCornerSidePoint(capture)) continue;
            m_pBadukEngine->CalcAddStone(capture, other, false);
            if (!m_pBadukEngine->CheckReAttackPointByRecv(capture, colour, &recapture, m_ReattackStoneMap, &stones) ||
                GetRoundDirAntiColorCountExcept(capture, other, recapture) == 0)
                continue;
            m_ReattackPointMap[recapture] = RECAPTURE_POINT;
            m_ReattackCountMap[recapture] = static_cast<uint8_t>(stones);
            m_ReattackPointMap[capture] = CAPTURE_POINT;
            m_ReattackColorMap[capture] = static_cast<uint8_t>(colour);
        }
    }
}

// Marks the group walked last in m_CheckMask[HANDLED_STONES]: its stones need no further look.
static void MarkWalkedGroup(CCalcPoints& engine) {
    for (int p : engine.Points()) engine.m_CheckMask[HANDLED_STONES][p] |= engine.m_pBadukPan->m_CheckMask[p];
}

// Two or more stones can be captured, but the capturing stone is then in atari.
static void PlayChainRecapture(CCalcPoints& engine, int p, int stones, int capture) {
    const int colour = engine.OrgStoneAt(p), other = engine.GetAntiColor(colour);
    // The owner connects first. Otherwise White would lose the upper right corner in
    // "9 lines, a chain in atari joins its friends at the last liberty".
    if (engine.IsJoinedToFriends(capture, colour, stones)) {
        engine.PlayFill(capture, colour);
        return;
    }
    int recapture = CALC_NONE;
    engine.m_pBadukEngine->CalcAddStoneReady(capture, other);
    if (!engine.m_pBadukEngine->CheckReAttackPointBySend(capture, colour, &recapture)) {
        engine.m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    MarkWalkedGroup(engine);
    engine.m_RecapturePointMap[capture] = CAPTURE_POINT;
    if (recapture == CALC_NONE) return;
    engine.m_pBadukEngine->CalcAddStone(recapture, colour, false);
    if (stones >= 3) engine.InputRoundEmptyStone(recapture, capture, other);
    engine.m_RecapturePointMap[recapture] = RECAPTURE_POINT;
}

// A single stone can be captured, but its capturers, two stones or more, are then in atari.
static void PlayStoneRecapture(CCalcPoints& engine, int p, int capture) {
    MarkWalkedGroup(engine);
    if (engine.IsAllSameColorPoint(capture, engine.StoneAt(p)) || IsCornerSidePoint(capture)) return;

    const int colour = engine.OrgStoneAt(p), other = engine.GetAntiColor(colour);
    engine.m_pBadukEngine->CalcAddStoneReady(capture, other);
    engine.m_FillMarkMap[capture] = 1;
    engine.m_FillColorMap[capture] = static_cast<uint8_t>(other);
    int recapture = CALC_NONE, stones = 0;
    // No snapback: "9 lines, two stones in atari inside a living group do not get away".
    if (!engine.m_pBadukEngine->CheckReAttackPointByRecv(capture, colour, &recapture, engine.m_ReattackStoneMap,
                                                         &stones)) {
        engine.m_pBadukEngine->CalcAddStoneReverse();
        return;
    }
    if (stones == 3 && engine.IsCheckDeadReattackShape(p, capture, engine.m_ReattackStoneMap)) return;

    engine.SetStone(capture, NO_STONE);
    engine.m_pBadukEngine->CalcAddStone(capture, other, false);
    engine.m_pBadukEngine->CalcAddStone(recapture, colour, false);
    engine.m_pBadukEngine->CalcAddStone(capture, colour, false);
    engine.m_RecapturePointMap[capture] = CAPTURE_POINT;
    engine.m_RecapturePointMap[recapture] = RECAPTURE_POINT;
    engine.m_ReattackStoneMap[capture] = 0;
    if (stones == 2) engine.m_RecaptureTwoMap[capture] = 1;
    if (stones == 3 && IsCornerPoint(capture) && IsCornerSidePoint(recapture)) {
        const int* entry = std::find(SIDE_CORNER_ABLE_ARRAY1, SIDE_CORNER_ABLE_ARRAY1 + 8, recapture);
        const auto index = entry - SIDE_CORNER_ABLE_ARRAY1;
        if (index < 8) engine.m_pBadukEngine->CalcAddStone(SIDE_CORNER_ABLE_ARRAY1[index ^ 1], colour, false);
    }
    engine.SetReAttackChiJungSu(engine.m_ReattackStoneMap, other);
}

void CCalcPoints::PreReattackProcess() {
    const CCalcLend lend(this);
    const auto in_atari = [this](int p, int* stones, int* liberty) {
        if (m_CheckMask[HANDLED_STONES][p]) return false;
        if (m_pBadukEngine->CheckDansu2(p, stones, liberty)) return true;
        if (OrgStoneAt(p) != NO_STONE) MarkHandledChain(p);
        return false;
    };
    for (int p : Points()) {
        int stones = 0, liberty = CALC_NONE;
        if (OrgStoneAt(p) != NO_STONE && in_atari(p, &stones, &liberty) && stones >= 2)
            PlayChainRecapture(*this, p, stones, liberty);
    }
    for (int p : Points()) {
        int stones = 0, liberty = CALC_NONE;
        if (OrgStoneAt(p) != NO_STONE && in_atari(p, &stones, &liberty) && stones == 1)
            PlayStoneRecapture(*this, p, liberty);
    }
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE) continue;
        const int thrower = IsCheckHoGuPointOnly(p, BLACK_STONE)   ? WHITE_STONE
                            : IsCheckHoGuPointOnly(p, WHITE_STONE) ? BLACK_STONE
                                                                   : NO_COLOR;
        if (thrower == NO_COLOR) continue;
        const CCalcSnapshot trial(this);
        m_pBadukEngine->CalcAddStone(p, thrower, false);
        int stones = 0, liberty = CALC_NONE;
        if (!in_atari(p, &stones, &liberty) || stones != 1) continue;
        MarkWalkedGroup(*this);
        if (IsAllSameColorPoint(liberty, thrower) || IsCornerSidePoint(liberty)) continue;
        m_pBadukEngine->CalcAddStone(liberty, GetAntiColor(thrower), false);
        if (m_pBadukEngine->CheckReAttackPointByRecv(liberty, thrower, nullptr, m_ReattackStoneMap, nullptr))
            m_HoguReattackMap[liberty] = 1;
    }
}

void CCalcPoints::MarkHandledChain(int p) {
    ClearMask(m_CheckMask[GROWN_AREA]);
    m_CheckMask[GROWN_AREA][p] = 1;
    CheckFourDirStoneMask2SelfCall(p, 0);
    for (int q : Points()) m_CheckMask[HANDLED_STONES][q] |= m_CheckMask[GROWN_AREA][q];
}

void CCalcPoints::InputRoundEmptyStone(int p, int except, int colour) {
    for (int q : Around(p)) {
        if (q == except || StoneAt(q) != NO_STONE) continue;
        m_pBadukEngine->CalcAddStone(q, colour, false);
        return;
    }
}

// Whether both points lie on the second line and all other stones of the map on the first
int CCalcPoints::IsCheckDeadReattackShape(int a, int b, int* map) {
    if (!IsSecondLinePoint(a) || !IsSecondLinePoint(b)) return 0;
    return !AnyOf(Points(), [&](int p) { return map[p] != 0 && p != a && p != b && !IsSidePoint(p); });
}

// Whether p is pinched between two stones of the other colour while its other two neighbours are empty. See
// "a strip of dead stones in the upper right, and White has the lower right corner" and
// "9 lines, a chain in atari joins its friends at the last liberty".
int CCalcPoints::IsPreCheckCrossPointByDansu(int p, int colour, int* near, int* far) {
    const int other = GetAntiColor(colour), w = m_nWidth;
    const std::array<int, 2> axes[] = {{1, w}, {w, 1}};
    for (const auto [across, along] : axes) {
        if (StoneAt(p + across) != other || StoneAt(p - across) != other) continue;
        if (StoneAt(p + along) != NO_STONE || StoneAt(p - along) != NO_STONE) continue;
        const int place = along == 1 ? p % w : p / w;
        const int towards_edge = place < w / 2 ? -along : along;
        *near = p + towards_edge;
        *far = p - towards_edge;
        return 1;
    }
    return 0;
}

// Plays at the vital point of the space that recaptured stones leave; the map marks those stones.
void CCalcPoints::SetReAttackChiJungSu(int* map, int colour) {
    int vital = CALC_NONE;
    ClearMask(m_ShapeMask[SHAPE_POINTS]);
    for (int p : Points()) {
        if (map[p] == 0) continue;
        m_ShapeMask[SHAPE_POINTS][p] = 1;
        vital = p;
    }
    int code = SHAPE_NONE;
    switch (CountMask(m_ShapeMask[SHAPE_POINTS])) {
        case 2: code = GetShapeType2(); break;
        case 3: code = GetShapeType3(&vital); break;
        case 4: code = GetShapeType4(&vital); break;
        case 5: code = GetShapeType5(&vital); break;
        case 6: code = GetShapeType6(&vital); break;
        default: return;
    }
    static const int with_vital_point[] = {
        SHAPE_TWO,        SHAPE_STRAIGHT_THREE,   SHAPE_BENT_THREE,         SHAPE_SQUARE_FOUR,
        SHAPE_T_FOUR,     SHAPE_CORNER_BENT_FOUR, SHAPE_CORNER_ZIGZAG_FOUR, SHAPE_CROSS_FIVE,
        SHAPE_BULKY_FIVE, SHAPE_CORNER_WIDE_SIX,  SHAPE_CORNER_HIGH_SIX,    SHAPE_FLOWER_SIX};
    if (!AnyOf(with_vital_point, [code](int c) { return c == code; }) || vital == CALC_NONE) return;
    if (code == SHAPE_TWO) {
        for (int p : Points()) {
            int kind = 0;
            if (map[p] == 0 || !IsOkZipPointPreCheck(GetAntiColor(colour), p, &kind)) continue;
            vital = p;
            break;
        }
    }
    const CCalcLend lend(this);
    m_pBadukEngine->CalcAddStone(vital, colour, false);
}
