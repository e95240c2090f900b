#include "GameLogic/Counting/eyes/Eyes.h"

namespace {

// A small cluster that touches just two clusters of the other colour, a and b in the order of its links. If it cannot
// live, those two are connected by capturing it. Each rule tells what to do next. Where a rule compares the numbers of
// a and b, it asks which of them is larger (the table begins with the smallest cluster).
class JointCheck {
public:
    enum Answer { APART, JOIN, BY_SHAPE };  // BY_SHAPE: only the shape of the small cluster can still tell

    JointCheck(CCalcEyes& engine, int small)
        : m_Engine(engine),
          m_nSmall(small),
          m_nA(engine.m_DolMuri[small].m_LinkGroup[0].m_nGroupIndex),
          m_nB(engine.m_DolMuri[small].m_LinkGroup[1].m_nGroupIndex),
          m_Small(engine.m_DolMuri[small]),
          m_A(engine.m_DolMuri[m_nA]),
          m_B(engine.m_DolMuri[m_nB]) {}

    // Up to four points without an eye cannot live. More are mostly left to their shape, unless the cluster is chased.
    Answer Check() {
        const int size = m_Small.m_nStoneCount + m_Small.m_nAreaEmptyCount;
        if (size > 4 || m_Small.m_nHouseNum > 0) {
            const bool chased = m_Small.m_nLibertyCount <= 3 && m_Small.m_nDansuPointCount >= 2;
            if (size >= 8) return BY_SHAPE;
            if (!chased && (size >= 6 || m_Small.m_nHouseNum > 0 || m_Small.m_nCrossLinkNum > 1)) return BY_SHAPE;
        }
        const bool on_edge = AnyOf(m_Engine.Points(),
                                   [this](int p) { return m_Small.m_AreaMap[p] != 0 && m_Engine.IsSidePoint(p) != 0; });
        return on_edge || m_Small.m_nLibertyCount <= m_Small.m_nSelfPointInfoCount ? OnTheEdge() : Inside();
    }

    // Whether a and b join because the small cluster has four or more stones in no known shape
    bool JoinsByShape() {
        const auto open = [this](const DOLMURI_INFO& cluster) {
            return cluster.m_nHouseNum == 0 && cluster.m_nSelfPointInfoCount == 0 && cluster.m_nInsideGroupCount == 0 &&
                   cluster.m_nLifeDansuCount == 0 && AnyOf(m_Engine.Points(), [&](int p) {
                       return cluster.m_StoneMap[p] != 0 && m_Engine.IsSidePoint(p) != 0;
                   });
        };
        return m_Small.m_nHouseNum == 0 && m_Small.m_nStoneCount >= 4 &&
               m_Small.m_nStoneCount + m_Small.m_nAreaEmptyCount <= 7 && open(m_A) && open(m_B) &&
               m_Engine.GetStoneShapeByThisGroup(m_nSmall) == SHAPE_NONE && !m_Engine.GetStoneShapeIsLinable(m_nSmall);
    }

    int First() const { return m_nA; }
    int Second() const { return m_nB; }

private:
    // Away from the edge, a and b must be linked diagonally, and the small cluster must be captured before they are.
    Answer Inside() {
        if (!AreMutual() || !AreWeak()) return BY_SHAPE;
        const int liberties = m_Small.m_nLibertyCount;
        if (liberties < m_A.m_nLibertyCount && liberties < m_B.m_nLibertyCount) return JOIN;
        if (m_nA < m_nB) return BY_SHAPE;
        if (liberties >= m_A.m_nBothLibertyCount || liberties >= m_B.m_nBothLibertyCount) return BY_SHAPE;
        // Left to the shape if both would put three or more of their own stones in atari by approaching, or if one of
        // them can be put in atari.
        const auto pressed = [this](int t) { return HasSelfPoint(t, m_nSmall, 3) && !HasSelfPoint(m_nSmall, t, 3); };
        const auto exposed = [](const DOLMURI_INFO& cluster) {
            return cluster.m_nNoDeadDansuCount > 1 ||
                   (cluster.m_nNoDeadDansuCount == 1 && cluster.m_NoDeadDansu[0].m_nValue > 4);
        };
        return (pressed(m_nA) && pressed(m_nB)) || exposed(m_A) || exposed(m_B) ? BY_SHAPE : JOIN;
    }

    Answer OnTheEdge() {
        const int liberties = m_Small.m_nLibertyCount, stones = m_Small.m_nStoneCount;
        const int self_points = m_Small.m_nSelfPointInfoCount;
        const int shared_a = CountShared(m_A), shared_b = CountShared(m_B);
        // One or two stones without room
        if (stones <= 2 && AreWeak() && shared_a == 0 && shared_b == 0 && CountTouchedEmpties() <= 3 &&
            liberties <= m_A.m_nLibertyCount && liberties <= m_B.m_nLibertyCount && m_A.m_nInputStoneCount == 0 &&
            m_B.m_nInputStoneCount == 0) {
            return JOIN;
        }
        if (AreMutual() && AreWeak() && m_Small.m_nCrossLinkCount == 0) return JOIN;

        if (self_points == 0 && (liberties > stones || liberties + stones > 6)) return BY_SHAPE;
        // Too many liberties or stones to be captured, unless it stands in atari wherever it plays
        if ((self_points > 0 && std::abs(liberties - self_points) >= stones) || stones > 5 ||
            m_Engine.GetStoneShapeByThisGroup(m_nSmall) != SHAPE_NONE) {
            return self_points == 2 && m_Small.m_nCrossLinkCount == 0 && m_A.m_nSelfPointInfoCount == 0 &&
                           m_B.m_nSelfPointInfoCount == 0
                       ? JOIN
                       : BY_SHAPE;
        }

        // A cluster with an eye needs no join, and the small cluster must be captured before a and b are.
        if (m_A.m_nHouseNum > 0 || m_B.m_nHouseNum > 0) return APART;
        const bool faster = liberties < m_A.m_nLibertyCount && liberties < m_B.m_nLibertyCount;
        const bool one_sided = shared_a + shared_b == self_points && (shared_a == 0 || shared_b == 0);
        if (self_points == 0 ? !faster : one_sided && (self_points > 1 || !faster)) return APART;
        if (!AreMutual() || !AreWeak()) return BY_SHAPE;
        // Neither of the two can approach it without standing in atari.
        if (HasSelfPoint(m_nA, m_nSmall, 0) && HasSelfPoint(m_nB, m_nSmall, 0)) return APART;
        const bool between = HasSelfPoint(m_nSmall, m_nA, 0) && HasSelfPoint(m_nSmall, m_nB, 0);
        return self_points > 0 && between && stones < (m_nA > m_nB ? 3 : 2) ? APART : JOIN;
    }

    bool AreWeak() { return !m_Engine.IsPerfectSafeHouse(m_nA) && !m_Engine.IsPerfectSafeHouse(m_nB); }
    bool AreMutual() const { return IsCrossLinked(m_A, m_nB) && IsCrossLinked(m_B, m_nA); }
    static bool IsCrossLinked(const DOLMURI_INFO& cluster, int t) {
        return AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink),
                     [t](const CROSS_LINK_INFO& link) { return link.m_nGroup == t; });
    }

    // Whether c has a self point facing t where it would put at least `size` of its stones in atari
    bool HasSelfPoint(int c, int t, int size) const {
        const DOLMURI_INFO& cluster = m_Engine.m_DolMuri[c];
        return AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo),
                     [&](const SELF_POINT_INFO& self) { return self.m_nPartner == t && self.m_nAtariSize >= size; });
    }

    int CountShared(const DOLMURI_INFO& cluster) const {
        return CountIf(m_Engine.Points(), [&](int p) {
            return m_Small.m_SelfPointTypeMap[p] == SELF_POINT && cluster.m_SelfPointTypeMap[p] == SELF_POINT;
        });
    }

    int CountTouchedEmpties() const {
        return CountIf(m_Engine.Points(), [&](int p) {
            return (m_Small.m_EmptyMap[p] || m_A.m_EmptyMap[p] || m_B.m_EmptyMap[p]) &&
                   m_Engine.IsTouchGroupByStone(m_nSmall, p);
        });
    }

    CCalcEyes& m_Engine;
    int m_nSmall, m_nA, m_nB;
    const DOLMURI_INFO &m_Small, &m_A, &m_B;
};

}  // namespace

void CCalcEyes::MakeJointGroupAll() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        // Only a cluster that stands between two others can join them:
        // "two stones among six points, only one of them in the way".
        if (m_DolMuri[c].m_nLinkCount != 2) continue;
        JointCheck check(*this, c);
        const auto answer = check.Check();
        if (answer == JointCheck::JOIN) {
            const auto [lower, higher] = std::minmax({check.First(), check.Second()});
            MakeJointGroup(lower, higher, c);
        } else if (answer == JointCheck::BY_SHAPE && check.JoinsByShape()) {
            MakeJointGroup(check.First(), check.Second(), c);
        }
    }
}

// The record of the absorbed cluster stays in the table, empty.
void CCalcEyes::MakeJointGroup(int absorbed, int surviving, int small) {
    DOLMURI_INFO &from = m_DolMuri[absorbed], &to = m_DolMuri[surviving], &inside = m_DolMuri[small];
    for (int p : Points()) {
        if (m_DolMuriIndexMap[p] == absorbed) m_DolMuriIndexMap[p] = static_cast<uint8_t>(surviving);
        if (!from.m_AreaMap[p]) continue;
        m_MapInfo2[MAP_GROUP][p] = static_cast<uint8_t>(surviving);
        m_MapInfo2[MAP_AREA][p] = to.m_AreaMap[p] = 1;
        m_MapInfo2[MAP_STONE][p] = to.m_StoneMap[p] = from.m_StoneMap[p];
        m_MapInfo2[MAP_EMPTY][p] = to.m_EmptyMap[p] = from.m_EmptyMap[p];
        m_MapInfo2[MAP_INSIDE_STONE][p] = to.m_InsideStoneMap[p] = from.m_InsideStoneMap[p];
        m_MapInfo2[MAP_ABLE][p] = to.m_AbleEmptyMap[p] = from.m_AbleEmptyMap[p];
        m_MapInfo2[MAP_ABLE2][p] = to.m_AbleEmptyMap2[p] = from.m_AbleEmptyMap2[p];
    }
    to.m_nStoneCount += from.m_nStoneCount;
    std::memset(&from, 0, sizeof from);

    inside.m_bInsideGroup = inside.m_bJointInsideGroup = 1;
    for (int p : Points()) to.m_InsideGroupMap[p] |= inside.m_StoneMap[p];
    if (!HasInsideGroup(to, small)) Append(to.m_nInsideGroupCount, to.m_InsideGroup, {small});
    ++to.m_nInsideGroupNum;
    DeleteAllLinkGroupInfo(absorbed);
    SearchAllLinkGroup(surviving);
}

int CCalcEyes::GetStoneShapeByThisGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    std::memset(m_ShapeMask, 0, sizeof m_ShapeMask);
    for (int p : Points()) m_ShapeMask[SHAPE_POINTS][p] = cluster.m_StoneMap[p] && !m_DansuDeleteMap[p];
    const int stones = CountMask(m_ShapeMask[SHAPE_POINTS]);
    if (stones != 4 && stones != 5) return SHAPE_NONE;
    int vital = 0;
    const int shape = stones == 4 ? GetShapeType4(&vital) : GetShapeType5(&vital);
    if (IsLump(shape)) return SHAPE_NONE;
    if (shape != SHAPE_NONE) return shape;

    // Four scattered stones on the edge count as no shape if a stone of the position links them firmly to another
    // cluster.
    const bool linked =
        stones == 4 && AnyOf(Points(), [&](int p) { return cluster.m_StoneMap[p] && IsSidePoint(p); }) &&
        AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink), [&](const CROSS_LINK_INFO& link) {
            return link.m_nOtherStone != 0 && !link.m_bOneEmpty && OrgStoneAt(link.m_nOwnStone) != NO_STONE &&
                   OrgStoneAt(link.m_nOtherStone) != NO_STONE;
        });
    return linked ? SHAPE_NONE : SHAPE_ONE_EYE;
}

// Whether four stones of c stand in a row
int CCalcEyes::GetStoneShapeIsLinable(int c) {
    const uint8_t* stones = m_DolMuri[c].m_StoneMap;
    return AnyOf(Points(), [&](int p) {
        for (int step : {1, m_nWidth}) {
            int length = 0;
            while (length < 4 && IsEnablePoint(p + length * step) && stones[p + length * step]) ++length;
            if (length == 4) return true;
        }
        return false;
    });
}

int CCalcEyes::IsTouchGroupByStone(int c, int p) {
    return AnyOf(AllAround(p), [&](int q) { return m_DolMuri[c].m_StoneMap[q] != 0; });
}
