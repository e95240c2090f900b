/*
 * Keeps a Go board and applies the rules: placing, capturing, ko and suicide. The board is a
 * square with a border of one point on each side, stored row by row in one array. CalcInit sets it
 * up and must succeed before stones are placed. A move sets m_nCurColor, puts its stone, lets
 * CheckRoundDol take enemy groups and only then looks for suicide. Captures and suicide are both
 * read by Walk, which leaves its marks in the masks of the current board.
 */
#include "GameLogic/BadukEngine.h"

#include <algorithm>
#include <cstring>

CBadukEngine::CBadukEngine() : BadukEngineData() { CalcInit(19, 0, true); }

CBadukEngine::CBadukEngine(const CBadukEngine& other) : BadukEngineData(other) {
    // The copied pointer would still lead into the other object's boards, so it is set to this
    // one's own.
    m_pBadukPan = m_BadukPan;
    m_bLocked = false;
}

CBadukEngine& CBadukEngine::operator=(const CBadukEngine& other) {
    BadukEngineData::operator=(other);
    m_pBadukPan = m_BadukPan;
    m_bLocked = false;
    return *this;
}

int CBadukEngine::CalcInit(int lines, int handicap, bool clearRecord) {
    // Allows odd sizes from 9 to 19. Any other returns 0 and leaves the engine as it was.
    if (lines < 9 || lines > 19 || lines % 2 == 0) return 0;

    m_nHandicap = handicap;
    // The border adds two: 19 lines give rows of 21 and 441 points in all.
    m_nLineSize = lines + 2;
    m_nAllSize = m_nLineSize * m_nLineSize;
    m_nBoardSize = lines * lines;
    m_pBadukPan = m_BadukPan;
    BADUK_INFO& pan = *m_pBadukPan;
    pan = {};
    std::memset(m_BackupMask, 0, sizeof m_BackupMask);
    std::fill(std::begin(m_IndexArray), std::end(m_IndexArray), 0);
    int count = 0;
    for (int i = 0; i < m_nAllSize; ++i) {
        if (IsEnablePoint(i)) {
            m_IndexArray[count++] = i;
        } else {
            // The border counts as stones of colour 3. It is thus never a liberty, nor part of a
            // group of colour 1 or 2, and the neighbours of a playable point need no range check.
            pan.m_Stone[i] = 1;
            pan.m_Color[i] = 3;
        }
    }

    m_nReplayPos = 0;
    // Without clearRecord the recorded moves, the record mode and m_nLastIndex outlive the new
    // board.
    if (clearRecord) {
        m_bRecordMode = false;
        m_nRecordCount = 0;
        std::fill(std::begin(m_Record), std::end(m_Record), BDTURN{});
        m_nLastIndex = BADUK_NO_POINT;
    }
    if (handicap >= 2 && handicap <= 9) PlaceFixedHandicap(lines, handicap);
    return 1;
}

void CBadukEngine::GameStartSet(int handicap) {
    CalcInit(19, handicap, true);
    m_nCurColor = 1;
    m_bRecordMode = true;
}

void CBadukEngine::PlaceFixedHandicap(int lines, int handicap) {
    const int near = lines <= 11 ? 2 : 3;
    const int far = lines - near - 1;
    const int centre = lines / 2;
    const int points[9][2] = {{near, far},   {far, near},    {near, near},  {far, far},      {near, centre},
                              {far, centre}, {centre, near}, {centre, far}, {centre, centre}};
    // Adds 1 to both coordinates for the border: {3, 15} on 19 lines becomes 16 * 21 + 4 = 340.
    // These stones do not enter the record.
    const auto put = [this](const int(&point)[2]) { PutStone((point[1] + 1) * m_nLineSize + point[0] + 1, 1); };
    // 5 and 7 are the even patterns of 4 and 6 with the centre added. 9 needs no special case, as
    // the centre is last in the list.
    if (handicap == 5 || handicap == 7) {
        put(points[8]);
        --handicap;
    }
    for (int i = 0; i < handicap; ++i) put(points[i]);
}

bool CBadukEngine::IsEnablePoint(int index) const {
    if (index < m_nLineSize || index >= m_nAllSize - m_nLineSize) return false;
    const int column = index % m_nLineSize;
    return column != 0 && column != m_nLineSize - 1;
}

bool CBadukEngine::IsOtherStone(int p, int colour) const {
    return m_pBadukPan->m_Stone[p] && m_pBadukPan->m_Color[p] != 3 && m_pBadukPan->m_Color[p] != colour;
}

bool CBadukEngine::IsEnclosed(int p) const {
    for (int q : Around(p)) {
        if (!m_pBadukPan->m_Stone[q]) return false;
    }
    return true;
}

void CBadukEngine::PutStone(int p, int colour) {
    m_pBadukPan->m_Stone[p] = 1;
    m_pBadukPan->m_Color[p] = static_cast<uint8_t>(colour);
}

void CBadukEngine::TakeStone(int p) {
    m_pBadukPan->m_Stone[p] = 0;
    m_pBadukPan->m_Color[p] = 0;
}

// Marks the group of the stone on p and its liberties. All readings are built on this, so it does nothing else.
CBadukEngine::Group CBadukEngine::Walk(int p, int most) {
    BADUK_INFO& pan = *m_pBadukPan;
    std::memset(pan.m_CheckMask, 0, sizeof pan.m_CheckMask);
    std::memset(pan.m_DansuMask, 0, sizeof pan.m_DansuMask);
    Group group{0, 0, BADUK_NO_POINT};
    if (!pan.m_Stone[p]) return group;

    // Without brief walks the limit is lifted and the whole group is read.
    if (!m_bBriefWalks) most = BADUK_GRID_MAX;
    const uint8_t colour = pan.m_Color[p];
    int16_t stones[361];
    stones[group.stones++] = static_cast<int16_t>(p);
    pan.m_CheckMask[p] = 1;
    for (int i = 0; i < group.stones; ++i) {
        for (int q : Around(stones[i])) {
            if (!pan.m_Stone[q]) {
                // A liberty shared by several stones counts once.
                if (pan.m_DansuMask[q]) continue;
                pan.m_DansuMask[q] = 1;
                ++group.liberties;
                group.liberty = std::min(group.liberty, q);
                if (group.liberties > most) return group;
            } else if (pan.m_Color[q] == colour && !pan.m_CheckMask[q]) {
                pan.m_CheckMask[q] = 1;
                stones[group.stones++] = static_cast<int16_t>(q);
            }
        }
    }
    return group;
}

// Captures the groups that the stone just put on p leaves without a liberty. Their stones are marked in m_BackupMask,
// and the point of a stone that was captured alone becomes a ko point.
int CBadukEngine::CheckRoundDol(int p) {
    BADUK_INFO& pan = *m_pBadukPan;
    std::memset(m_BackupMask, 0, sizeof m_BackupMask);
    // m_nCurColor must already be the colour of the stone on p, as it selects the counter and
    // tells whose stones are enemies.
    int& captured = m_nCurColor == 1 ? pan.m_nCapture1 : pan.m_nCapture2;
    int groups = 0;
    for (int q : Around(p)) {
        if (!IsOtherStone(q, m_nCurColor)) continue;
        const Group group = Walk(q, 0);
        if (group.liberties > 0) continue;
        ++groups;
        captured += group.stones;
        if (group.stones == 1) pan.m_PaeMask[q] = 1;
        // The marks come from the Walk just above and must be used before another one clears them.
        // Since the stones go at once, a group that touches p twice is not found again on the next
        // side.
        for (int i = 0; i < m_nAllSize; ++i) {
            if (!pan.m_CheckMask[i]) continue;
            m_BackupMask[i] = 1;
            TakeStone(i);
        }
    }
    return groups;
}

// Returns 1 when the point is playable and empty and the colour is 1 or 2. Ko is not tested here;
// CalcStone_Check answers that beforehand.
int CBadukEngine::CalcAddStone(int index, int colour, bool markLast) {
    BADUK_INFO& pan = *m_pBadukPan;
    if (!IsEnablePoint(index) || pan.m_Stone[index] || (colour != 1 && colour != 2)) return 0;

    m_nCurColor = colour;
    // Ko marks last for one move: the old ones are kept aside, and CheckRoundDol sets new ones.
    std::memcpy(pan.m_PrePaeMask, pan.m_PaeMask, sizeof pan.m_PaeMask);
    std::memset(pan.m_PaeMask, 0, sizeof pan.m_PaeMask);
    PutStone(index, colour);
    // x and y count from 0 here, unlike the arguments of the overload below. On 19 lines index 340
    // gives 3 and 15.
    const int x = index % m_nLineSize - 1;
    const int y = index / m_nLineSize - 1;
    // Captures come first, because a stone without liberties may gain one by taking.
    if (CheckRoundDol(index) == 0) {
        if (SelfCapturedCheck(index)) {
            TakeStone(index);
        } else {
            // The counting engine uses both values. A stone that captures is neither a plain stone nor the last move.
            ++pan.m_nPlainCount;
            if (markLast) {
                m_nLastIndex = index;
                m_nLastX = x;
                m_nLastY = y;
            }
        }
    }
    // With a full record the move is still played, but not stored.
    if (m_bRecordMode && m_nRecordCount < BADUK_RECORD_MAX) {
        m_Record[m_nRecordCount++] = {static_cast<uint8_t>(colour), static_cast<uint8_t>(x), static_cast<uint8_t>(y),
                                      0};
    }
    return 1;
}

int CBadukEngine::CalcAddStone(int x, int y, int colour, bool markLast) {
    // An x beyond the board would land in another row.
    if (x < 1 || x > m_nLineSize - 2 || y < 1 || y > m_nLineSize - 2) return 0;
    return CalcAddStone(x + y * m_nLineSize, colour, markLast);
}

// Tries the move on the board and takes it back, together with m_nCurColor, before it answers.
int CBadukEngine::CalcStone_Check(int x, int y, int colour) {
    if (colour != 1 && colour != 2) return STONE_NO_COLOR;
    if (x < 1 || x > m_nLineSize - 2 || y < 1 || y > m_nLineSize - 2) return STONE_ON_STONE;
    const int index = x + y * m_nLineSize;
    if (m_pBadukPan->m_Stone[index]) return STONE_ON_STONE;

    const int before = m_nCurColor;
    BackupLockingBadukPan();
    m_nCurColor = colour;
    PutStone(index, colour);
    int answer = STONE_ALLOWED;
    // The ko test has to run before CheckRoundDol removes the stones it counts. Retaking on a ko
    // point is barred only if exactly one stone would fall; taking two or more is allowed.
    if (m_pBadukPan->m_PaeMask[index] && CheckReAttack(index) == 2) {
        answer = STONE_IN_KO;
    } else if (CheckRoundDol(index) == 0 && SelfCapturedCheck(index)) {
        answer = STONE_SUICIDE;
    }
    RestoreLockingBadukPan();
    m_nCurColor = before;
    return answer;
}

bool CBadukEngine::SelfCapturedCheck(int p) {
    // The cheap look at the neighbours spares most calls the walk. Enemy groups without liberties
    // must be off the board by now, or a capture would pass for suicide.
    return IsEnablePoint(p) && m_pBadukPan->m_Stone[p] && IsEnclosed(p) && Walk(p, 0).liberties == 0;
}

// Counts what a stone on p would take, without removing it: 2 for exactly one stone, 1 for more, 0
// for none. A group that touches p twice is added twice, which does no harm, as it has more than
// one stone anyway.
int CBadukEngine::CheckReAttack(int p) {
    if (!IsEnablePoint(p)) return 0;
    int stones = 0;
    for (int q : Around(p)) {
        if (!IsOtherStone(q, m_nCurColor)) continue;
        const Group group = Walk(q, 0);
        if (group.liberties == 0) stones += group.stones;
    }
    return stones == 1 ? 2 : stones > 1;
}

void CBadukEngine::CalcAddStoneReady(int index, int colour) {
    // There is one slot for the saved board, so a second call before CalcAddStoneReverse replaces
    // it. Only the board comes back; m_nCurColor keeps the colour of the trial.
    m_BadukPan[1] = *m_pBadukPan;
    CalcAddStone(index, colour, false);
}

void CBadukEngine::CalcAddStoneReverse() { *m_pBadukPan = m_BadukPan[1]; }

// Returns the number of groups captured. The stone stays even if it has no liberty, and the caller
// decides what becomes of it.
int CBadukEngine::CalcAddStoneExceptSelfDead(int index, int colour) {
    if (!IsEnablePoint(index)) return 0;
    m_nCurColor = colour;
    std::memset(m_pBadukPan->m_PaeMask, 0, sizeof m_pBadukPan->m_PaeMask);
    PutStone(index, colour);
    return CheckRoundDol(index);
}

void CBadukEngine::CalcAddStoneAndReverse(int index, int colour) {
    if (!IsEnablePoint(index) || m_pBadukPan->m_Stone[index]) return;
    // The stone remains only if it captured something. Otherwise it is lifted again, but the ko
    // marks are cleared in both cases.
    if (CalcAddStoneExceptSelfDead(index, colour) > 0) {
        m_nLastIndex = index;
    } else {
        TakeStone(index);
    }
}
