#include "GameLogic/Counting/points/Points.h"

// A lone stone on the first line, pinched by two stones on the second, is lost when its side cannot use the point
// beside it. The throw-in and its capture are played out on the working board.

void CCalcPoints::CheckAllSideOnePointByShape() {
    for (int i = 0; i < m_nSideCount; ++i) {
        const int p = BADUK_PAN_SIDE_INDEX_ARRAY[i], own = OrgStoneAt(p), other = GetAntiColor(own);
        int throw_in = CALC_NONE, liberty = CALC_NONE;
        if (own == NO_STONE || IsCornerPoint(p) || !IsOnePointShapeCorrect(p, &throw_in)) continue;
        if (!IsEnablePoint(throw_in) || IsCornerSidePoint(throw_in)) continue;

        // No board is lent here: the readings are about the given position.
        if (m_pBadukEngine->CheckSelfCaptureAndGetInfo(throw_in, own, nullptr, &liberty)) {
            const CCalcLend lend(this);
            PlayFill(throw_in, own);
            PlayFill(liberty, other);
            continue;
        }
        if (!m_pBadukEngine->CheckDansu2EmptyPos(throw_in, own, nullptr)) continue;
        int liberties[4] = {-1, -1, -1, -1};
        m_pBadukEngine->GetDansuMaskPositionArray(liberties, 4);
        const int a = liberties[0], b = liberties[1];
        if (!IsDirPoint(p, a) || !IsDirPoint(p, b)) continue;
        if (m_pBadukEngine->CheckSelfCaptureAndGetInfo(a, other, nullptr, nullptr) ||
            m_pBadukEngine->CheckSelfCaptureAndGetInfo(b, other, nullptr, nullptr))
            continue;
        const CCalcLend lend(this);
        PlayFill(throw_in, own);
        PlayFill(a, other);
        PlayFill(b, other);
    }
}

// Whether two opponents on the second line pinch the stone at p, and its side cannot use the point beside it, `throwIn`
int CCalcPoints::IsOnePointShapeCorrect(int p, int* throwIn) {
    const int inward = Inward(p), along = Perpendicular(inward);
    const int own = OrgStoneAt(p), other = GetAntiColor(own);
    if (inward == 0) return 0;
    const auto first = [&](int n) { return OrgStoneAt(p + n * along); };            // on the first line
    const auto second = [&](int n) { return OrgStoneAt(p + n * along + inward); };  // on the second
    if (second(-1) != other || second(1) != other) return 0;
    const int left = along == 1 ? -1 : 1;  // the side that is tried first
    for (int side : {left, -left}) {
        // A trial on a throw-in point with a stone would remove it:
        // "9 lines, three stones hold an eye in place and are taken with it".
        if (first(side) != NO_STONE || second(2 * side) != own) continue;
        bool lost = false;
        if (first(-side) != NO_STONE) {
            lost = first(-side) == other && second(0) == NO_STONE;
        } else if (second(0) == other) {
            lost = first(2 * side) == NO_STONE;
        } else if (second(0) == NO_STONE) {
            lost = first(2 * side) == NO_STONE || first(2 * side) == other;
        }
        if (!lost) continue;
        *throwIn = p + side * along;
        return 1;
    }
    return 0;
}
