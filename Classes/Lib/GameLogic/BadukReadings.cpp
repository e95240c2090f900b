#include <algorithm>
#include <cstring>
#include <utility>

#include "GameLogic/BadukEngine.h"

namespace {

// A stone that is on the board only while something is read.
class TrialStone {
public:
    TrialStone(BADUK_INFO& pan, int p, int colour) : m_Pan(pan), m_Point(p) {
        pan.m_Stone[p] = 1;
        pan.m_Color[p] = static_cast<uint8_t>(colour);
    }
    ~TrialStone() {
        m_Pan.m_Stone[m_Point] = 0;
        m_Pan.m_Color[m_Point] = 0;
    }
    TrialStone(const TrialStone&) = delete;
    TrialStone& operator=(const TrialStone&) = delete;

private:
    BADUK_INFO& m_Pan;
    int m_Point;
};

void Tell(int* out, int value) {
    if (out) *out = value;
}

void Mark(uint8_t* mask, const uint8_t* more) {
    for (int i = 0; i < BADUK_GRID_MAX; ++i) mask[i] |= more[i];
}

// Calls found with every marked point in board order. The border is never marked.
template <class Found>
int ForEachMarked(const uint8_t* mask, Found found) {
    int count = 0;
    for (int i = 0; i < BADUK_GRID_MAX; ++i) {
        if (!mask[i]) continue;
        ++count;
        found(i);
    }
    return count;
}

int CountMarked(const uint8_t* mask) { return static_cast<int>(std::count(mask, mask + BADUK_GRID_MAX, 1)); }

template <class Map>
int CopyMarked(const uint8_t* mask, Map* map) {
    return ForEachMarked(mask, [map](int p) { map[p] = 1; });
}

}  // namespace

int CBadukEngine::GetPaeCount() const { return CountMarked(m_pBadukPan->m_PaeMask); }

int CBadukEngine::GetPrePaeCount() const { return CountMarked(m_pBadukPan->m_PrePaeMask); }

void CBadukEngine::ResetDansuMask() { std::memset(m_pBadukPan->m_DansuMask, 0, sizeof m_pBadukPan->m_DansuMask); }

void CBadukEngine::GetDansuMaskPositionArray(int* out, int max) const {
    ForEachMarked(m_pBadukPan->m_DansuMask, [&](int p) {
        if (max-- > 0) *out++ = p;
    });
}

void CBadukEngine::GetTwoPointIndexByBackup(int* out) const {
    int free = 2;
    ForEachMarked(m_BackupMask, [&](int p) {
        if (free-- > 0) *out++ = p;
    });
}

int CBadukEngine::GetBackUpMaskNum(int* last) const {
    return ForEachMarked(m_BackupMask, [last](int p) { *last = p; });
}

int CBadukEngine::GetBackUpMaskArray(int* map) const { return CopyMarked(m_BackupMask, map); }

int CBadukEngine::GetBackUpMaskArrayByAdd(uint8_t* map) const { return CopyMarked(m_BackupMask, map); }

int CBadukEngine::GetBackUpMaskCheck(int* map) const { return CopyMarked(m_BackupCheckMask, map); }

// The group standing on p

int CBadukEngine::GetLeftDansuCount(int p) { return IsEnablePoint(p) ? Walk(p).liberties : 0; }

bool CBadukEngine::CheckDansuAndGetInfo(int p, int* count, int* lib) { return CheckDansu2(p, count, lib); }

bool CBadukEngine::CheckDansu2(int p, int* count, int* lib, int* type, int* typePoint) {
    if (!IsEnablePoint(p)) return false;
    const Group group = Walk(p, 1);
    if (group.liberties != 1) return false;
    Tell(count, group.stones);
    Tell(lib, group.liberty);
    if (type && group.stones > 1) *type = GetLastPositionType(group.liberty, typePoint);
    return true;
}

// The shape of the group walked last at its only liberty. Takes the stone that touches the liberty, and looks at the
// two points beside it that are not in line with the liberty: 1 if both belong to the group, 2 if one does,
// BADUK_NO_POINT if neither does.
int CBadukEngine::GetLastPositionType(int lib, int* point) const {
    const uint8_t* group = m_pBadukPan->m_CheckMask;
    for (int stone : Around(lib)) {
        if (!group[stone]) continue;
        Tell(point, stone);
        const int across = std::abs(stone - lib) == 1 ? m_nLineSize : 1;
        const int beside = group[stone - across] + group[stone + across];
        return beside == 2 ? 1 : beside == 1 ? 2 : int{BADUK_NO_POINT};
    }
    return BADUK_NO_POINT;
}

// The group of a trial stone

bool CBadukEngine::CheckSelfCapture(int p, int c) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return Walk(p, 0).liberties == 0;
}

bool CBadukEngine::CheckCaptureByOnlyInput(int p, int c) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return SelfCapturedCheck(p);
}

bool CBadukEngine::CheckSelfDeathPos(int p, int c, int* count) {
    return CheckSelfCaptureAndGetInfo(p, c, count, nullptr);
}

bool CBadukEngine::CheckSelfCaptureAndGetInfo(int p, int c, int* count, int* lib) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return CheckDansu2(p, count, lib);
}

bool CBadukEngine::CheckDansuByOne(int p, int c, int* count, int* lib) {
    return CheckSelfCaptureAndGetInfo(p, c, count, lib);
}

bool CBadukEngine::CheckDansuOnlyOne(int p, int c) { return CheckSelfCaptureOrDansu(p, c); }

bool CBadukEngine::CheckSelfCaptureOrDansu(int p, int c) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return Walk(p, 1).liberties < 2;
}

bool CBadukEngine::CheckDansu2EmptyPos(int p, int c, int* count) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    const Group group = Walk(p, 2);
    if (group.liberties != 2) return false;
    Tell(count, group.stones);
    return true;
}

bool CBadukEngine::CheckSelfCaptureOrDansuByAddStone(int p, int c, int q, int c2) {
    return CheckDansuCountByAddStone(p, c, q, c2) == 1;
}

int CBadukEngine::CheckDansuCountByAddStone(int p, int c, int q, int c2) {
    if (!IsEnablePoint(p)) return 0;
    const TrialStone stone(*m_pBadukPan, p, c);
    if (!IsEnablePoint(q)) return Walk(p).liberties;
    const TrialStone second(*m_pBadukPan, q, c2);
    return Walk(p).liberties;
}

bool CBadukEngine::CheckDansuNotOne(int p, int c) {
    int lib = 0;
    if (!IsEnablePoint(p) || !IsEnclosed(p) || !CheckDansu2(p, nullptr, &lib)) return false;
    TakeStone(p);
    return CheckSelfCaptureAndGetInfo(lib, c, nullptr, nullptr);
}

// The other side's groups around a trial stone

// Looks for the other side's groups in atari beside the stone of colour c on p, and returns how many there are. Groups
// with the same liberty as the first one are not counted again, since one stone saves them together.
int CBadukEngine::CheckRoundDansu(int p, int c, int* sum, int* lib, int* largest, int* groups) {
    std::memset(m_BackupCheckMask, 0, sizeof m_BackupCheckMask);
    int answer = 0, found = 0, total = 0, most = 0, firstLib = 0;
    for (int q : Around(p)) {
        if (!IsOtherStone(q, c) || m_BackupCheckMask[q]) continue;
        int stones = 0, liberty = 0;
        if (!CheckDansu2(q, &stones, &liberty)) continue;
        Mark(m_BackupCheckMask, m_pBadukPan->m_CheckMask);
        if (found++ == 0) firstLib = liberty;
        if (found == 1 || liberty != firstLib) ++answer;
        total += stones;
        most = std::max(most, stones);
        Tell(lib, liberty);
    }
    std::memcpy(m_BackupMask, m_BackupCheckMask, sizeof m_BackupMask);
    Tell(largest, most);
    if (found > 0) {
        Tell(sum, total);
        Tell(groups, found);
    }
    return answer;
}

bool CBadukEngine::CheckDansuPointByInput(int p, int c, int* lib, int* count) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    for (int q : Around(p)) {
        if (IsOtherStone(q, c) && CheckDansu2(q, count, lib)) return true;
    }
    return false;
}

bool CBadukEngine::CheckDansuByInputStone(int p, int c, int* sum, int* lib, int* largest, int* groups) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return CheckRoundDansu(p, c, sum, lib, largest, groups) > 0;
}

bool CBadukEngine::CheckDansuByInputStoneReattackCheck(int p, int c, int* sum, int* lib, int* largest, int) {
    return CheckDansuByInputStone(p, c, sum, lib, largest, nullptr);
}

bool CBadukEngine::CheckDansuInputStone(int p, int c, int* sum) {
    Tell(sum, 0);
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, c);
    return !SelfCapturedCheck(p) && CheckRoundDansu(p, c, sum, nullptr, nullptr, nullptr) > 0;
}

// Puts the other side in atari with a stone on p, and looks how its group gets out: 0 nothing is in atari; 6 it is only
// a single stone; 4 there is no way out; 2 the group is in atari again; 3 it puts a group of colour c in atari; 1 it
// gets away.
int CBadukEngine::CheckDansuByInputStoneAddStone(int p, int c, int* sum, int* lib, int* result, int* diff) {
    Tell(sum, 0);
    if (!IsEnablePoint(p)) return 0;
    const int other = GetAntiColor(c);
    const TrialStone stone(*m_pBadukPan, p, c);
    int total = 0, out = 0;
    const int answer = CheckRoundDansu(p, c, &total, &out, nullptr, nullptr);
    Tell(result, answer);
    if (answer == 0) return 0;
    Tell(sum, total);
    Tell(lib, out);
    if (total == 1) return 6;

    if (CheckSelfCapture(out, other)) return 4;
    int escaped = 0;
    if (CheckSelfCaptureAndGetInfo(out, other, &escaped, nullptr)) {
        Tell(diff, escaped - total);
        return 2;
    }
    const TrialStone escape(*m_pBadukPan, out, other);
    return CheckRoundDansu(out, other, nullptr, nullptr, nullptr, nullptr) > 0 ? 3 : 1;
}

// A double atari counts only where stones cut each other crosswise: the stone on p and the group's stone q next to it
// must have, on the same side, a stone of the group's colour beside p and one of colour c beside q.
bool CBadukEngine::CheckYangDansuByInput(int p, int c, int* count1, int* lib1, int* count2, int* lib2) {
    std::pair<int, int> first, second;  // stones and liberty of the largest two
    int groups = 0;
    if (IsEnablePoint(p)) {
        const BADUK_INFO& pan = *m_pBadukPan;
        const TrialStone stone(*m_pBadukPan, p, c);
        for (int q : Around(p)) {
            if (!IsOtherStone(q, c)) continue;
            const int across = std::abs(q - p) == 1 ? m_nLineSize : 1;
            const auto cuts = [&](int side) {
                return pan.m_Stone[p + side] && pan.m_Color[p + side] != c && pan.m_Color[q + side] == c;
            };
            std::pair<int, int> next;
            if (!(cuts(-across) || cuts(across)) || !CheckDansu2(q, &next.first, &next.second)) continue;
            ++groups;
            if (next > first) std::swap(next, first);
            second = std::max(next, second);
        }
    }
    Tell(count1, first.first);
    Tell(lib1, first.second);
    Tell(count2, second.first);
    Tell(lib2, second.second);
    return groups >= 2;
}

bool CBadukEngine::CheckCaptureInputStone(int p, int c, int* map) {
    if (!CheckCaptureCountInputStone(p, c, nullptr, nullptr, nullptr)) return false;
    ForEachMarked(m_BackupMask, [map, c](int q) { map[q] = c; });
    return true;
}

bool CBadukEngine::CheckCaptureCountInputStone(int p, int c, int* stones, int* groups, int* last) {
    std::memset(m_BackupMask, 0, sizeof m_BackupMask);
    int found = 0;
    if (IsEnablePoint(p)) {
        const TrialStone stone(*m_pBadukPan, p, c);
        for (int q : Around(p)) {
            if (!IsOtherStone(q, c) || m_BackupMask[q] || Walk(q, 0).liberties > 0) continue;
            Mark(m_BackupMask, m_pBadukPan->m_CheckMask);
            ++found;
        }
    }
    Tell(groups, found);
    if (found == 0) return false;
    const int total = ForEachMarked(m_BackupMask, [last](int q) { Tell(last, q); });
    Tell(stones, total);
    return true;
}

// Recaptures

bool CBadukEngine::CheckReAttackPointByRecv(int p, int c, int* lib, int* map, int* count) {
    if (!IsEnablePoint(p)) return false;
    const int other = GetAntiColor(c);
    PutStone(p, other);
    const Group group = Walk(p, 1);
    PutStone(p, c);
    if (group.liberties != 1 || group.stones < 2) return false;
    Tell(lib, group.liberty);
    Tell(count, group.stones);
    ForEachMarked(m_pBadukPan->m_CheckMask, [map, other](int q) { map[q] = other; });
    return true;
}

bool CBadukEngine::CheckReAttackPointBySend(int p, int c, int* lib, int*) {
    if (!IsEnablePoint(p)) return false;
    const TrialStone stone(*m_pBadukPan, p, GetAntiColor(c));
    const Group group = Walk(p, 1);
    if (group.liberties != 1) return false;
    if (group.stones == 1) Tell(lib, group.liberty);
    return true;
}
