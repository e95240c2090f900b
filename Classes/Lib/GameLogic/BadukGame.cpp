/*
 * Builds positions from move lists by feeding them one by one to CalcAddStone, and manages what
 * surrounds a position: dead marks, the choice of board and its backup. The board operations go
 * through m_pBadukPan, so they act on a caller's board while one is locked.
 */
#include <algorithm>
#include <cstring>

#include "GameLogic/BadukEngine.h"

void CBadukEngine::GetCurMoveInfo(BDTURN* out, int* count) const {
    // The caller provides room for m_nRecordCount entries; BADUK_RECORD_MAX is enough.
    std::copy_n(m_Record, m_nRecordCount, out);
    *count = m_nRecordCount;
}

int CBadukEngine::GotoPlayStone(int n, bool keepRecording) {
    if (!m_bRecordMode) return 0;
    CalcInit(m_nLineSize - 2, m_nHandicap, false);
    // With keepRecording false, the replayed moves are not recorded a second time. Recording is on
    // again after the loop.
    m_bRecordMode = keepRecording;
    n = std::clamp(n, 0, m_nRecordCount);
    // The record counts x and y from 0, CalcAddStone from 1.
    for (int i = 0; i < n; ++i) CalcAddStone(m_Record[i].x + 1, m_Record[i].y + 1, m_Record[i].color, false);
    m_bRecordMode = true;
    m_nReplayPos = n;
    return n;
}

void CBadukEngine::GotoPlayStone(const void* list, int length) {
    const auto* move = static_cast<const uint8_t*>(list);
    // Continues from the current position without emptying the board. Colours 0 and 1 become 1 and
    // 2, and a rest of fewer than 4 bytes is ignored.
    for (; length >= 4; length -= 4, move += 4) CalcAddStone(move[1], move[2], move[0] + 1, false);
}

int CBadukEngine::InputData(int lines, int handicap, const uint8_t* list, int length) {
    if (!CalcInit(lines, handicap, true)) return 0;
    m_bLocked = false;
    m_nInputCount = 0;
    m_nLastInputColor = 0;
    const int first = m_nCoordMode == 0 ? 1 : 0;  // added so that x and y count from 1
    for (; length >= 4; length -= 4, list += 4) {
        // With m_nCoordMode 0 and m_nColorShift 1, the bytes 0, 3, 3, 0 put a black stone on
        // column 4, row 4.
        m_nLastInputColor = list[0] + (m_nColorShift == 1 ? 1 : 0);
        CalcAddStone(list[1] + first, list[2] + first, m_nLastInputColor, true);
        // Counts refused moves too.
        ++m_nInputCount;
    }
    // An empty list leaves the last colour at 0, so black is next, whatever the handicap.
    m_nNextColor = m_nLastInputColor == 1 ? 2 : 1;
    return 1;
}

int CBadukEngine::SetDeadStoneByHand(int index) {
    BADUK_INFO& pan = *m_pBadukPan;
    if (!IsEnablePoint(index) || !pan.m_Stone[index]) return 0;

    // The region of a dead stone reaches through empty points and stones of its colour up to the other side's stones.
    uint8_t seen[BADUK_GRID_MAX] = {};
    // The list is also the queue of the search. Since seen admits a point once and the border's
    // colour 3 stops the spread, 361 entries are enough.
    int16_t region[361];
    int count = 0;
    region[count++] = static_cast<int16_t>(index);
    seen[index] = 1;
    for (int i = 0; i < count; ++i) {
        // Flipping the mark lets a second call on the same region undo the first.
        pan.m_DeadFlag[region[i]] ^= 1;
        for (int q : Around(region[i])) {
            if (seen[q] || (pan.m_Stone[q] && pan.m_Color[q] != pan.m_Color[index])) continue;
            seen[q] = 1;
            region[count++] = static_cast<int16_t>(q);
        }
    }
    return 1;
}

void CBadukEngine::InitDeadStone() { std::memset(m_pBadukPan->m_DeadFlag, 0, sizeof m_pBadukPan->m_DeadFlag); }

void CBadukEngine::LockBadukPan(BADUK_INFO* board) {
    if (m_bLocked) return;
    m_bLocked = true;
    // Only the pointer is kept, so the board must exist until it is unlocked.
    m_pBadukPan = board;
}

void CBadukEngine::UnLockBadukPan() {
    if (!m_bLocked) return;
    m_bLocked = false;
    m_pBadukPan = m_BadukPan;
}

void CBadukEngine::BackupLockingBadukPan() { m_BadukPan[2] = *m_pBadukPan; }

// Writes to the board in use now, which need not be the one saved. The move record and the last
// stone are not part of it.
void CBadukEngine::RestoreLockingBadukPan() { *m_pBadukPan = m_BadukPan[2]; }

void Get_GamePlayInfoByLogic(S_BADUK_CALCHOUSE_INFO* info, const CBadukEngine* engine, uint8_t callerByte, int point,
                             int value, int count, int lines) {
    if (count < 0) count = engine->m_nRecordCount;
    // Keeps the copy within moves: 500 entries make 2000 bytes.
    count = std::min<int>(count, BADUK_RECORD_MAX);
    info->value = value;
    info->caller_byte = callerByte;
    info->move_bytes = static_cast<uint16_t>(4 * count);
    // Splits a padded index: on 19 lines, 88 gives column 88 % 21 = 4 and row 88 / 21 = 4, both
    // from 1.
    info->point_x = static_cast<int16_t>(point % (lines + 2));
    info->point_y = static_cast<int16_t>(point / (lines + 2));
    std::memcpy(info->moves, engine->m_Record, 4 * count);
}
