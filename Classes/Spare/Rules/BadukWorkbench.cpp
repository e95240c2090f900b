/*
 * Adds readings, trials and forced edits to the board. A group reading leaves its result in two
 * masks, m_CheckMask and m_DansuMask, and many functions here only look at what the last reading
 * left, so they belong right after it, before another one runs. The backup masks are separate from
 * these: they are filled on request, and serve to compare groups or to pass over stones already
 * marked.
 */
#include "Spare/Rules/BadukWorkbench.h"

#include <algorithm>
#include <cstdlib>
#include <functional>

// Counts the entries that are exactly 1, so a mask must hold nothing but 0 and 1.
static int Count(const uint8_t* mask) { return static_cast<int>(std::count(mask, mask + BADUK_GRID_MAX, 1)); }

static void Join(uint8_t* mask, const uint8_t* more) {
    std::transform(mask, mask + BADUK_GRID_MAX, more, mask, std::bit_or());
}

static bool Meet(const uint8_t* a, const uint8_t* b) {
    // equal holds as long as no point is set in both masks, so its negation means that they share
    // at least one.
    return !std::equal(a, a + BADUK_GRID_MAX, b, [](int x, int y) { return !(x && y); });
}

// Stones

int CBadukWorkbench::IndexAt(int x, int y) const {
    // Coordinates start at 1, inside a border one point wide. With a line size of 21 they run from
    // 1 to 19, and (4, 4) is 4 + 4 * 21 = 88. Index 0 lies in the border and stands for a point
    // off the board.
    return std::min(x, y) >= 1 && std::max(x, y) <= m_nLineSize - 2 ? x + y * m_nLineSize : 0;
}

bool CBadukWorkbench::CheckBadukPan(int x, int y) const { return !m_pBadukPan->m_Stone[IndexAt(x, y)]; }

void CBadukWorkbench::HandicapInput(int x, int y, int colour) { CalcAddStoneByForce(IndexAt(x, y), colour); }

// Sets the stone without captures or readings, and ignores a point that is not enabled or a colour
// other than 1 and 2.
void CBadukWorkbench::CalcAddStoneByForce(int index, int colour) {
    if (!IsEnablePoint(index) || (colour != 1 && colour != 2)) return;
    m_pBadukPan->m_Stone[index] = 1;
    m_pBadukPan->m_Color[index] = static_cast<uint8_t>(colour);
}

int CBadukWorkbench::GetCurData(uint8_t* out) const {
    // Writes 361 bytes whatever the size of the board, column by column, so out must have room for
    // them. Points beyond a smaller board become 0.
    for (int x = 1; x <= 19; ++x)
        for (int y = 1; y <= 19; ++y) *out++ = IndexAt(x, y) ? m_pBadukPan->m_Color[IndexAt(x, y)] : 0;
    return 1;
}

// A second trial

void CBadukWorkbench::CalcAddStoneReady2(int index, int colour) {
    // Keeps a copy of the whole board for CalcAddStoneReverse2. There is only one, so a second
    // call before the reverse overwrites it.
    m_SecondTrial = *m_pBadukPan;
    CalcAddStone(index, colour, false);
}

void CBadukWorkbench::CalcAddStoneReverse2() { *m_pBadukPan = m_SecondTrial; }

// Points

bool CBadukWorkbench::IsSidePoint(int p) const {
    return IsEnablePoint(p) && std::ranges::any_of(Beside(p), [this](int q) { return !IsEnablePoint(q); });
}

bool CBadukWorkbench::IsDirectPointByPoint(int p, int q) const {
    // The border keeps the rows apart: with a line size of 21, row 1 ends at 40 and row 2 begins
    // at 43, so two points on the board that differ by 1 are true neighbours.
    return IsEnablePoint(p) && IsEnablePoint(q) && (std::abs(p - q) == 1 || std::abs(p - q) == m_nLineSize);
}

int CBadukWorkbench::GetEmptySideByOne(int p) const {
    if (!IsEnablePoint(p)) return BADUK_NO_POINT;
    const auto sides = Beside(p);
    const auto empty = [this](int q) { return !m_pBadukPan->m_Stone[q]; };
    // Two or more empty sides give BADUK_NO_POINT, just as none does.
    return std::ranges::count_if(sides, empty) == 1 ? *std::ranges::find_if(sides, empty) : int{BADUK_NO_POINT};
}

// Readings

bool CBadukWorkbench::IsOpponent(int p, int c) const {
    return IsEnablePoint(p) && m_pBadukPan->m_Stone[p] && m_pBadukPan->m_Color[p] != c;
}

bool CBadukWorkbench::CheckDansuStone(int p, int c, int* count, int* lib) {
    // The cheap tests come first, so an own or a marked stone starts no reading, and the masks,
    // count and lib stay as they were.
    return IsOpponent(p, c) && !m_BackupMask[p] && CheckDansu2(p, count, lib);
}

bool CBadukWorkbench::CheckCaptureStone(int p, int c) {
    return IsOpponent(p, c) && !m_BackupMask[p] && GetLeftDansuCount(p) == 0;
}

// CheckDansu2 must run first, since IsInnerStone looks at the masks that it leaves.
bool CBadukWorkbench::CheckDansu(int p) { return CheckDansu2(p, nullptr, nullptr) && IsInnerStone(p); }

bool CBadukWorkbench::CheckCaptureByOnlyInputAddInfo(int p, int c, int* count, int* lib) {
    if (!CheckCaptureByOnlyInput(p, c)) return false;
    // Both values come from the masks as the capture reading has just left them, so no other
    // reading may come in between.
    if (count) *count = GetCheckMaskedNum();
    if (lib) *lib = GetDansuMaskPosition();
    return true;
}

bool CBadukWorkbench::CheckReAttackPointByRecvByLocking(int p, int c, int* lib, int* map, int* count) {
    if (!IsEnablePoint(p)) return false;
    // The point is emptied first, so the trial stone of the other colour goes onto a free point
    // whatever stood there. The answer is held in a variable because the restoring has to come
    // after the reading.
    m_pBadukPan->m_Stone[p] = m_pBadukPan->m_Color[p] = 0;
    BackupLockingBadukPan();
    CalcAddStone(p, GetAntiColor(c), false);
    const bool answer = CheckReAttackPointByRecv(p, c, lib, map, count);
    RestoreLockingBadukPan();
    return answer;
}

int CBadukWorkbench::GetSingleStoneIndex() const {
    // Gives the first marked point, however many are marked.
    const auto* first = std::find(m_BackupCheckMask, m_BackupCheckMask + BADUK_GRID_MAX, 1);
    return first == m_BackupCheckMask + BADUK_GRID_MAX ? int{BADUK_NO_POINT}
                                                       : static_cast<int>(first - m_BackupCheckMask);
}

// The record

int CBadukWorkbench::GetLastStoneIndex() const {
    if (m_nReplayPos == 0) return BADUK_NO_POINT;
    // m_nReplayPos counts the moves replayed, so the last one is at one less. The coordinates of a
    // move start at 0 and those of the board at 1.
    const BDTURN& move = m_Record[m_nReplayPos - 1];
    return (move.y + 1) * 21 + move.x + 1;
}

// The group walked last

bool CBadukWorkbench::IsInnerStone(int p) const {
    // True for a point of the walked group that has no neighbour in m_DansuMask.
    return m_pBadukPan->m_CheckMask[p] &&
           std::ranges::none_of(Beside(p), [this](int q) { return m_pBadukPan->m_DansuMask[q]; });
}

int CBadukWorkbench::GetCheckMaskedNum() const { return Count(m_pBadukPan->m_CheckMask); }

int CBadukWorkbench::GetMaskedNum() const {
    return static_cast<int>(
        std::count_if(m_IndexArray, m_IndexArray + m_nBoardSize, [this](int p) { return IsInnerStone(p); }));
}

void CBadukWorkbench::RefairMaskStone(int c) {
    // CalcAddStoneByForce leaves both masks alone, so the stones set in this loop do not change
    // the test for later points.
    for (int p = 0; p < m_nAllSize; ++p)
        if (IsInnerStone(p)) CalcAddStoneByForce(p, c);
}

int CBadukWorkbench::GetDansuMaskedNum() const { return Count(m_pBadukPan->m_DansuMask); }

int CBadukWorkbench::GetDansuMaskPosition() const {
    int first = BADUK_NO_POINT;
    GetDansuMaskPositionArray(&first, 1);
    return first;
}

int CBadukWorkbench::GetDansuPosition() const { return GetDansuMaskedNum() > 0 ? GetDansuMaskPosition() : 255; }

bool CBadukWorkbench::IsCheckYangDansuRight(int c) {
    const BADUK_INFO walked = *m_pBadukPan;  // every reading walks another group
    bool right = true;
    // The loop goes by the copy, since each reading overwrites the masks on the board. It does not
    // return at the first hit, because the board must be put back at the end. A neighbouring group
    // for which CheckDansu2 holds makes the answer false only if it has two stones or more.
    for (int p = 0; p < m_nAllSize; ++p) {
        if (!walked.m_CheckMask[p]) continue;
        for (const int q : Beside(p)) {
            int stones = 0;
            if (IsOpponent(q, c) && CheckDansu2(q, &stones, nullptr) && stones >= 2) right = false;
        }
    }
    *m_pBadukPan = walked;
    return right;
}

// Adds to the points kept before, so groups pile up until ResetBackupCheckMask is called.
void CBadukWorkbench::BackupCheckMask() { Join(m_BackupCheckMask, m_pBadukPan->m_CheckMask); }

bool CBadukWorkbench::IsCheckBackupMask() const { return Meet(m_BackupCheckMask, m_pBadukPan->m_CheckMask); }

void CBadukWorkbench::ResetBackupCheckMask() { std::ranges::fill(m_BackupCheckMask, 0); }

// The marked stones

void CBadukWorkbench::ChangePointArray(int* map, int value) const {
    // map needs m_nAllSize entries; those without a mark keep their value.
    for (int p = 0; p < m_nAllSize; ++p)
        if (m_BackupMask[p]) map[p] = value;
}

void CBadukWorkbench::BackupDirMask(int d) {
    if (d >= 0 && d < std::ssize(m_BackupDirMask)) std::ranges::copy(m_BackupMask, m_BackupDirMask[d].begin());
}

bool CBadukWorkbench::IsMatchBackupPointArray(int d) const {
    if (d < 0 || d >= std::ssize(m_BackupDirMask)) return false;
    const Mask& own = m_BackupDirMask[d];
    // The mask of d itself is left out by its address, as otherwise any mask with a point in it
    // would meet itself. A mask stays until BackupDirMask overwrites it, so those of earlier calls
    // are compared too.
    return std::ranges::any_of(m_BackupDirMask,
                               [&own](const Mask& other) { return &other != &own && Meet(own.data(), other.data()); });
}

void CBadukWorkbench::RecoverBackupMask() {
    // Adds the masks of all directions to the marks already there instead of replacing them.
    for (const Mask& kept : m_BackupDirMask) Join(m_BackupMask, kept.data());
}
