#include <utility>

#include "Spare/Counting/StepStudy.h"

// Plays a stone on the first line beneath each run of five or more on the second.
void CCalcStepStudy::CheckStraitStoneByLineTwo() {
    for (int side : {TOP_SIDE, LEFT_SIDE, BOTTOM_SIDE, RIGHT_SIDE}) {
        const int corner = CORNER_CHECK_POINT[side == BOTTOM_SIDE  ? BOTTOM_LEFT - 1
                                              : side == RIGHT_SIDE ? TOP_RIGHT - 1
                                                                   : 0];
        CheckStraitStoneByLineTwoSub(side, corner + InwardOf(side), AlongOf(side));
    }
}

void CCalcStepStudy::CheckStraitStoneByLineTwoSub(int side, int p, int step) {
    for (int first = 0, last = 0; first < m_nBoardSize; first = ++last) {
        const int colour = OrgStoneAt(p + first * step);
        while (last + 1 < m_nBoardSize && OrgStoneAt(p + (last + 1) * step) == colour) ++last;
        if (colour == NO_STONE || colour == OFF_BOARD || last - first + 1 < 5) continue;
        const int beneath = OrgStoneAt(p + last * step - InwardOf(side));
        if (beneath == NO_STONE || beneath == colour) FillStraitStoneByLineTwo(side, p, step, first, last, colour);
    }
}

// The run extends from `first` to `last` steps from p.
void CCalcStepStudy::FillStraitStoneByLineTwo(int side, int p, int step, int first, int last, int colour) {
    for (const auto& [end, toward] : {std::pair(first, 1), std::pair(last, -1)}) {
        for (int walked = 0; walked <= (last - first) / 2; ++walked) {
            const int q = p + (end + toward * walked) * step - InwardOf(side);
            if (StoneAt(q) == colour) break;
            if (StoneAt(q) != NO_STONE) continue;
            Play(q, colour);
            m_LineTwoStraightMap[q] = 1;
            return;
        }
    }
}

// Connects in the corner where the other side could start a ko.
void CCalcStepStudy::SetCornerSideEdgePaeInput() {
    for (int i = 0; i < 8; ++i) {
        const int corner = CORNER_EDGE_ARRAY1[i], colour = StoneAt(CORNER_EDGE_ARRAY3[i]);
        if (colour == NO_STONE || CountStones({corner, CORNER_EDGE_ARRAY2[i]}, NO_STONE) < 2 ||
            CountStones({CORNER_EDGE_ARRAY4[i], CORNER_EDGE_ARRAY5[i]}, GetAntiColor(colour)) < 2)
            continue;
        Play(corner, colour);
        m_AddInputMap[corner] = 1;
    }
}

// Connects every ko.
void CCalcStepStudy::PreFillPaeStonePosition() {
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE) continue;
        const List beside = Beside(p);
        int own = 0, other = 0;
        GetRoundBlackWhiteStoneByPae(p, &own, &other, static_cast<int>(beside.size()), IsCornerPoint(p) ? 1 : 3);
        if (own == 0) continue;
        m_PaeStoneMap[p] = static_cast<uint8_t>(StoneAt(beside[0]));
        Play(p, m_PaeStoneMap[p]);
    }
}

// Whether a stone thrown in at p is captured and can be recaptured there, without a ko.
int CCalcStepStudy::IsThrowIn(int p, int colour) {
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    IntPlane taken = {};
    int stones = 0, capture = CALC_NONE, back = CALC_NONE;
    Play(p, colour);
    if (!m_pBadukEngine->CheckDansu2(p, &stones, &capture) || stones != 1) return 0;
    Play(capture, GetAntiColor(colour));
    return m_pBadukEngine->CheckReAttackPointByRecv(capture, colour, &back, taken, &stones) && back == p &&
           !AnyIn(Marked(m_PaeStoneMap), taken);
}

void CCalcStepStudy::PreReattackProcessByInput() {
    for (int p : std::span(BADUK_PAN_INSIDE_INDEX_ARRAY).first(m_nInsideCount)) {
        for (int colour : {BLACK_STONE, WHITE_STONE}) {
            if (StoneAt(p) == NO_STONE && !m_RecapturePointMap[p] && IsThrowIn(p, colour)) Play(p, colour);
        }
    }
}

// Plays the snapbacks that stage 1 has found.
void CCalcStepStudy::ReInputInReAttackPoint() {
    for (int p : Points()) {
        if (m_ReattackPointMap[p] != RECAPTURE_POINT || StoneAt(p) != NO_STONE) continue;
        const int capture =
            FirstOf(Beside(p), [this](int q) { return m_ReattackPointMap[q] && m_ReattackStoneMap[q]; });
        if (capture != CALC_NONE) Play(p, GetAntiColor(m_ReattackStoneMap[capture]));
    }
}

// Where only one side would put two or three of its stones in atari, the other side plays.
void CCalcStepStudy::PreCheckSelfDeathPos(int p) {
    const auto is_self_atari = [&](int colour) {
        const int stones = GetSelfPointTypeByOtherStone(p, colour);
        return stones == 2 || stones == 3;
    };
    if (StoneAt(p) != NO_STONE || is_self_atari(BLACK_STONE) == is_self_atari(WHITE_STONE)) return;
    m_SelfDeathFillMap[p] = 1;
    m_SelfDeathFillColorMap[p] = is_self_atari(BLACK_STONE) ? WHITE_STONE : BLACK_STONE;
    Play(p, m_SelfDeathFillColorMap[p]);
}

void CCalcStepStudy::PreSearchSelfDeathPos() {
    for (int p : std::span(BADUK_PAN_INSIDE_SIDE_INDEX_ARRAY).first(m_nInsideSideCount)) PreCheckSelfDeathPos(p);
}

// Removes the stones of PreCheckSelfDeathPos from a cluster again.
void CCalcStepStudy::CheckAllDeleteAddStoneInsideGroup(int c) {
    for (int p : Stones(c)) {
        if (!m_SelfDeathFillMap[p]) continue;
        m_DolMuri[c].m_StoneMap[p] = 0;
        SetStone(p, NO_STONE);
    }
}

void CCalcStepStudy::SearchAllDeleteAddStoneInsideGroup() {
    for (int c : Clusters()) {
        if (!IsNoInsideGroup(c)) CheckAllDeleteAddStoneInsideGroup(c);
    }
}

// Closes jumps on the first line that would cost the other side seven stones or more.
void CCalcStepStudy::PreSelfDeathPosByOtherStone() {
    for (int p : Points()) {
        int colour = NO_COLOR;
        if (StoneAt(p) == NO_STONE && IsCheckOneLineJumpOK(p, &colour) &&
            GetSelfPointTypeByOtherStone(p, GetAntiColor(colour)) > 6)
            Play(p, colour);
    }
}

// Takes off the group that was walked last in the given position.
void CCalcStepStudy::DeleteAllCheckMaskStone() {
    for (int p : Marked(m_pOrgBadukPan->m_CheckMask)) {
        m_MaskDeleteMap[p] = m_CheckMask[HANDLED_STONES][p] = 1;
        m_MaskDeleteColorMap[p] = m_pOrgBadukPan->m_Color[p];
        SetStone(p, NO_STONE);
    }
}

// Plays for the other side where c could make an eye in two ways.
void CCalcStepStudy::MakeDoubleCheckMakeHousePoint(int c) {
    for (const MAKE_HOUSE_INFO& eye : MakeEyes(c)) {
        if (std::ranges::count(MakeEyes(c), eye.m_nMakePoint, &MAKE_HOUSE_INFO::m_nMakePoint) < 2) continue;
        if (StoneAt(eye.m_nMakePoint) == NO_STONE) Play(eye.m_nMakePoint, GetAntiColor(ColorOf(c)));
        return;
    }
}

// Whether a stone on q makes p a second eye of c. If so, both stay.
int CCalcStepStudy::IsIfInputStoneBeSaved(int c, int p, int q, int colour) {
    if (!IsClosePointByAddInputPoint(q)) return 0;
    uint8_t& eye = m_DolMuri[c].m_AbleEmptyMap[p];
    const uint8_t was_eye = std::exchange(eye, 1);
    const int was_stone = StoneAt(q);
    SetStone(q, colour);
    if (GetPerfectHouseNum(c, false) >= 2) return 1;
    SetStone(q, was_stone);
    eye = was_eye;
    return 0;
}

void CCalcStepStudy::ReverseAllOutSideOkZip() {
    for (int p : Marked(m_Stage6FillMap)) SetStone(p, NO_STONE);
}

// White fills the neutral points around p.
void CCalcStepStudy::CheckSideNewtralPoint(int p) {
    for (int q : Ring(p)) {
        if (m_NewtralMap[q]) FillNewtralPoint(q, WHITE_STONE);
    }
}
