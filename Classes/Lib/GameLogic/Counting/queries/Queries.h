#pragma once

#include <array>
#include <span>

#include "GameLogic/Counting/BadukCalcData.h"
#include "GameLogic/Counting/BadukCalcTables.h"

// Where in a run a derived engine may take notes (Spare/Counting)
enum class CalcMoment { Start, BeforeSettling, AfterInsideGroups, BeforeRecount, End };

// What every stage asks: the points of the board, what stands on them, clusters, shapes by themselves.
//
// In all folders, queries answer 1 for yes and 0 for no, or a number, a point or a cluster; CALC_NONE stands for no
// point and no cluster. Outputs may stay unwritten when the answer is no, so callers set them first.
class CCalcQueries : public BadukCalcSetup, public BadukCalcFindings {
public:
    CCalcQueries() : BadukCalcSetup(), BadukCalcFindings() {}
    virtual ~CCalcQueries() = default;
    virtual void TakeNotes(CalcMoment, int /*cluster*/ = CALC_NONE) {}

    // Points and marks. Any index may be passed: beyond the board everything is border.

    int IsEnablePoint(int p) const {  // on the board
        return static_cast<unsigned>(p) < CALC_POINT_MAX && ON_BOARD[p];
    }
    int IsEnableGroup(int c) const { return c >= 0 && c < m_nDolMuriCount; }
    static int GetAntiColor(int colour) { return colour == BLACK_STONE ? WHITE_STONE : BLACK_STONE; }
    int IsDirPoint(int a, int b) const { return b == a + 1 || b == a - 1 || b == a + m_nWidth || b == a - m_nWidth; }
    bool IsDiagonalPoint(int a, int b) const {
        return std::abs(b - a) == m_nWidth - 1 || std::abs(b - a) == m_nWidth + 1;
    }
    int IsSidePoint(int p) const { return ::IsSidePoint(p); }
    int Inward(int p) const {  // the step from a point of the first line to the second; 0 elsewhere and in the corners
        const int steps[] = {0, m_nWidth, 1, -m_nWidth, -1};
        return steps[IsSidePoint(p)];
    }
    int Perpendicular(int step) const { return std::abs(step) == 1 ? m_nWidth : 1; }  // the step across it

    // All points of the board, row by row. Every loop uses this order, because the first point found often counts.
    std::span<const int> Points() const { return {BADUK_PAN_INDEX_ARRAY2, static_cast<size_t>(m_nPointCount)}; }
    // The marked ones among them. The marks may change during the loop: each is read when its turn comes.
    MARKED_POINTS Marked(const uint8_t* mask) const { return {mask}; }
    std::array<int, 4> Around(int p) const { return {p + 1, p - 1, p + m_nWidth, p - m_nWidth}; }
    std::array<int, 4> Diagonals(int p) const {
        return {p - m_nWidth + 1, p - m_nWidth - 1, p + m_nWidth - 1, p + m_nWidth + 1};
    }
    std::array<int, 8> AllAround(int p) const {
        const int w = m_nWidth;
        return {p + 1, p - 1, p + w, p - w, p - w + 1, p - w - 1, p + w - 1, p + w + 1};
    }
    // The two points next to both of two diagonal neighbours: above or below p, then beside it
    std::array<int, 2> Between(int p, int q) const {
        const int above = q < p ? p - m_nWidth : p + m_nWidth;
        return {above, p + q - above};
    }
    // Whether the test holds for both diagonal neighbours on one side of p
    template <class Test>
    int IsDiagonalPair(int p, Test test) const {
        const auto [right_up, left_up, left_down, right_down] = Diagonals(p);
        return (test(right_up) || test(left_down)) && (test(left_up) || test(right_down));
    }

    // NO_STONE, a colour, or OFF_BOARD
    int StoneAt(int p) const { return StoneOn(*m_pBadukPan, p); }        // on the working board
    int OrgStoneAt(int p) const { return StoneOn(*m_pOrgBadukPan, p); }  // in the position given to the engine
    int StoneOn(const BADUK_INFO& board, int p) const {                  // the border holds OFF_BOARD
        return static_cast<unsigned>(p) < static_cast<unsigned>(m_nPanSize) ? board.m_Color[p] : OFF_BOARD;
    }

    // Writes a stone into the working board, or takes one off (NO_COLOR). It captures nothing.
    void SetStone(int p, int colour) {
        m_pBadukPan->m_Stone[p] = colour != NO_COLOR;
        m_pBadukPan->m_Color[p] = static_cast<uint8_t>(colour);
    }

    // Calls step(p) for every marked point p, row by row, again and again until a pass adds no mark. Returns how many
    // are marked.
    template <class Step>
    int GrowMask(const uint8_t* mask, Step step) {
        for (int before = CountMask(mask);;) {
            for (int p : Points()) {
                if (mask[p]) step(p);
            }
            const int now = CountMask(mask);
            if (now == before) return now;
            before = now;
        }
    }

    // Like GrowMask, but many times as fast, because it visits each point only once. So the step may look only at the
    // point and at marks that the flood does not change.
    template <class Step>
    int FloodMask(const uint8_t* mask, Step step) {
        BytePlane fresh;  // points that are still to be visited
        std::memcpy(fresh, ON_BOARD, sizeof fresh);
        int count = 0;
        for (int before = -1; count != before;) {
            before = count;
            for (int p = 0; (p = NextMarked(mask, p, fresh)) < CALC_POINT_MAX;) {
                fresh[p] = 0;
                ++count;
                step(p);
            }
        }
        return count;
    }

    // What stands around a point (PointQueries.cpp)
    int IsAllSameColorPoint(int p, int colour);
    int IsAllSameColorPoint(int p);  // any one colour
    int IsCheckHoGuPointOnly(int p, int colour);
    int GetRoundAntiColorCount(int p, int colour, bool withDiagonals);
    int GetRoundEmptyCount(int p);
    int IsOpenDiagonal(int p, int q);
    int GetRoundDirAntiColorCountExcept(int p, int colour, int except);
    int IsTwoColorPoint(int p);
    int IsRoundAllSameColor(int except, int p, int colour, bool withDiagonals);
    int IsRoundMakeOnePoint(int p, int colour);
    // stones of the colour around p; diagonal ones count by what stands between
    int GetRoundSameColorCount(int p, int colour, bool withDiagonals);
    int GetRoundEmptyCount(int p, int except, int colour);  // weighted

    // What a point is to the clusters around it (PointTests.cpp)
    int IsOkZipPointPreCheck(int colour, int p, int* kind);  // the colour comes first
    int IsJumpPoint(int a, int b);
    int CheckDeadPointSideBySide(int c);
    int CheckDeadPointSideBySideSub(int c, int p);
    int IsInsideOkZipByThisGroup(int c, int p);
    int IsPreCheckInsideDansuPointSide(int c, int p);
    int GetStoneAttachOutSideGroup(int p, int t, int c);  // 0 to 4; the point comes first
    int IsEmptyAnotherGroupAttach(int p, int t, int c);   // the point comes first
    int GetPointByTwoPointCross(int a, int b);            // point
    int IsPerfectSafelyPointSub(int p, int colour);
    int IsAllSameColorPointByThisGroup(int c, int p, int colour);
    int IsAllSameColorPointByThisGroupSub(int c, int p, int colour);
    int GetManyStoneColor(int p);                               // colour
    int GetStoneCountColor(int p, int colour);                  // 0 to 4
    int GetSideOurColorStoneByTotal(int c, int p, int colour);  // 0 to 8

    // Questions about a cluster, or about c facing t (ClusterQueries.cpp)
    void ClearCheckMask();                                      // clears m_CheckMask and sets m_nHouseMaskCluster to -1
    int GetLinkGroupByStone(int except, int p);                 // cluster of the stone at p; except is passed over
    int GetGroupIndexByStoneArea(int p);                        // first cluster whose area holds p
    int GetLinkListIndex(int c, int t);                         // position of t among c's links
    int IsInsideGroupByThisGroup(int c, int t);                 // t is a weak cluster inside c
    int GetMakingDansuPointCountByGroup(int c);                 // atari points of three or more stones
    int GetSelfDeadPointByTwoGroup(int c, int t, bool strong);  // self points of c facing t
    int GetSelfDeadMatchPointByTwoGroup(int c, int t);          // mutual self points
    int GetChocChocCountByTwoGroup(int c, int t);               // connection points of c facing t
    int GetSideChocChocPointCount(int c);                       // those on the first line
    int GetMultiDansuPointCountTargetGroup(int c, int t);
    int GetAttackYundansuPoint(int c);  // stones of the chase fills
    int GetPaeCountByTwoGroup(int c, int t);
    int GetSideSingleDansuSSangRipPointCountByTwoGroup(int c, int t);  // m_PreInput entries facing t
    int GetNoDeadDansuCountByGroup(int c, int attacker, bool check);
    int GetNoDeadDansuCountAbleDeadPointByOtherGroup(int c);
    int IsRegistOkZipPoint(int c, int p);
    int IsNonLinkableStoneGroupCount(int c);
    int IsPrevMakeHousePoint(int c, int a, int b);
    int IsEmptyListOnlyOne(int c);
    int IsEmptyDeadAttachTwoFace(int c);
    int IsNotSideAttachGroup(int c);  // no contact with the edge
    int GetOutBoundaryCount(int c);   // open points of the area
    int IsExpectablePaeOkzipPoint(int c, int t, int p);
    int IsOkZipPointIsTargetGroupsMatching(int a, int b, int p);
    int GetAbleEmptyListCountByThisGroup(int c);
    int IsOutBoundaryArea(int a, int p);
    int CountOkZipHeldBy(int c, int g);

    // Knight's-move links and reaches (KnightMoves.cpp)
    void GroupLinkHorceRunSub(int p, int colour);
    int IsEmptyHorceRunCheck(int c, int p, int ignored = 0);
    int IsAbleEmptyHorceRunCheck(int c, int p, int ignored = 0);
    int IsAbleEmptyDoubleHorceElepantRunCheck(int c, int p, int ignored = 0);
    int IsDeathStoneElepantRunCheck(int c, int p, int ignored = 0);
    int IsEmptyHorceRunPreCheck(int p, int colour);

    // Liberties of two clusters in a race (SharedLiberties.cpp). The first two functions also write
    // m_CheckMask[LIBERTY_OWNERS]; totalC and totalT may be null.
    void GetSelfRecommandPointByTwoGroup(int c, int t, int* shared, int* onlyC, int* onlyT, int* totalC, int* totalT);
    LIBERTY_COUNTS CompareLiberties(int c, int t);        // all 0 unless both clusters exist
    int IsDeadGroupLink(int c, int t, bool mirrorCheck);  // a count; t = NO_CLUSTER_BYTE for none
    int IsSameDeadGroupLink(int c, int t);

    // Shapes of eye spaces and of the stones inside them (Shapes.cpp)
    int GetShapeType2();  // shape codes
    int GetShapeType3(int* vital);
    int GetShapeType4(int* vital);
    int GetShapeType5(int* vital);
    int GetShapeType6(int* vital);
    int GetDeathShape2();
    int GetDeathShape3();
    int GetDeathShape4();
    int GetDeathShape5();
    int GetDeathShape6();
    int GetDeathShape8();
    int FirstPoint(const uint8_t* mask);
    int GetThreeShape(const uint8_t* mask, int* vital);
    int GetFourShape(const uint8_t* mask, int* vital);
    int GetCrossFive(const uint8_t* mask, int* vital);
    int GetBulkyFive(const uint8_t* mask, int* vital);
    int GetFlowerSix(const uint8_t* mask, int* vital, int* second);
    int GetCornerSix(const uint8_t* mask, int* vital);
    int GetRectangleSix(const uint8_t* mask, int* start);
};

// Lets the rules engine work on the working board until the end of the scope. Does nothing if it works on a lent board
// already.
class CCalcLend {
public:
    explicit CCalcLend(CCalcQueries* engine) : m_pRules(engine->m_pBadukEngine), m_bMine(!m_pRules->m_bLocked) {
        if (m_bMine) m_pRules->LockBadukPan(engine->m_pBadukPan);
    }
    ~CCalcLend() {
        if (m_bMine) m_pRules->UnLockBadukPan();
    }
    CCalcLend(const CCalcLend&) = delete;
    CCalcLend& operator=(const CCalcLend&) = delete;

private:
    CBadukEngine* m_pRules;
    bool m_bMine;
};

// Restores the board that the rules engine works on at the end of the scope.
class CCalcSnapshot {
public:
    explicit CCalcSnapshot(CCalcQueries* engine) : m_pBoard(engine->m_pBadukEngine->m_pBadukPan), m_Kept(*m_pBoard) {}
    ~CCalcSnapshot() { *m_pBoard = m_Kept; }
    CCalcSnapshot(const CCalcSnapshot&) = delete;
    CCalcSnapshot& operator=(const CCalcSnapshot&) = delete;

private:
    BADUK_INFO* m_pBoard;
    BADUK_INFO m_Kept;
};
