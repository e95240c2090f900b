/*
 * Gives the engine's planes and counted arrays as lists of points or clusters, or as pointers to
 * single records. Point lists mostly pass through Those, which filters and keeps the input order;
 * cluster lists drawn from records pass through Named. Lists are fresh copies, while record
 * pointers lead into m_DolMuri. Play is the one method here that puts a stone down.
 */
#include "Spare/Counting/StudyBase.h"

using List = CCalcStudyBase::List;

template <class Test>
static List Those(std::span<const int> all, Test test) {
    List found;
    std::copy_if(all.begin(), all.end(), std::back_inserter(found), test);
    return found;
}

// The span only views the records, so the pointer leads into the cluster's own array and sees
// later changes there. Of several records with the value, the first is given.
template <class Record>
static const Record* RecordWith(std::span<const Record> records, int Record::*member, int value) {
    const auto found = std::ranges::find(records, value, member);
    return found == records.end() ? nullptr : &*found;
}

List CCalcStudyBase::OnBoard(std::span<const int> points) const {
    return Those(points, [this](int p) { return IsEnablePoint(p); });
}

List CCalcStudyBase::Beside(int p) const { return OnBoard(Around(p)); }

List CCalcStudyBase::Across(int p) const { return OnBoard(Diagonals(p)); }

List CCalcStudyBase::Ring(int p) const { return OnBoard(AllAround(p)); }

List CCalcStudyBase::Marked(const uint8_t* plane) const {
    return Those(Points(), [plane](int p) { return plane[p] != 0; });
}

// Takes only the value 1, where Marked takes anything but zero.
List CCalcStudyBase::MarkedOne(const int* plane) const {
    return Those(Points(), [plane](int p) { return plane[p] == 1; });
}

List CCalcStudyBase::EyePoints(int c) const {
    return Those(Points(), [&](int p) { return m_DolMuri[c].m_AbleEmptyMap[p] == 1; });
}

List CCalcStudyBase::SelfAtaris(int c) const {
    return Those(Points(), [&](int p) { return m_DolMuri[c].m_SelfPointTypeMap[p] == SELF_POINT; });
}

// Points run row by row, so with m_nWidth 19 the top gives 19, the left side 1 and the right side
// -1. NO_SIDE gives 0, a step that stays in place.
int CCalcStudyBase::InwardOf(int side) const {
    const int step = IsLevelSide(side) ? m_nWidth : 1;
    return side == NO_SIDE ? 0 : side == TOP_SIDE || side == LEFT_SIDE ? step : -step;
}

int CCalcStudyBase::CountStones(const List& points, int colour) const {
    return CountIf(points, [&](int p) { return StoneAt(p) == colour; });
}

// The lend must be a named local: it then lasts until the engine call has returned, where a
// temporary would end before it.
void CCalcStudyBase::Play(int p, int colour) {
    const CCalcLend lend(this);
    m_pBadukEngine->CalcAddStone(p, colour, false);
}

List CCalcStudyBase::Clusters() const {
    List all(m_nDolMuriCount);
    std::iota(all.begin(), all.end(), 0);
    return all;
}

// Drops indices without a cluster, so that callers may use each result to index m_DolMuri. Order
// and duplicates stay as in the records.
template <class Records, class Member>
List CCalcStudyBase::Named(const Records& records, Member member) const {
    List named;
    for (const auto& record : records) {
        if (IsEnableGroup(record.*member)) named.push_back(record.*member);
    }
    return named;
}

List CCalcStudyBase::Links(int c) const {
    return Named(Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup), &LINK_GROUP_INFO::m_nGroupIndex);
}

List CCalcStudyBase::CrossLinks(int c) const {
    return Named(Entries(m_DolMuri[c].m_nCrossLinkCount, m_DolMuri[c].m_CrossLink), &CROSS_LINK_INFO::m_nGroup);
}

List CCalcStudyBase::Insiders(int c) const {
    return Named(Entries(m_DolMuri[c].m_nInsideGroupCount, m_DolMuri[c].m_InsideGroup), &INSIDE_GROUP_INFO::m_nGroup);
}

List CCalcStudyBase::Rivals(int c) const { return Named(Races(c), &HOUSE_BATTLE_INFO::m_nTarget); }

const LINK_GROUP_INFO* CCalcStudyBase::LinkTo(int c, int t) {
    const int link = GetLinkListIndex(c, t);
    return link == CALC_NONE ? nullptr : &m_DolMuri[c].m_LinkGroup[link];
}

const SELF_POINT_INFO* CCalcStudyBase::SelfPointAt(int c, int p) const {
    return RecordWith(SelfPoints(c), &SELF_POINT_INFO::m_nPoint, p);
}

const HOUSE_BATTLE_INFO* CCalcStudyBase::RaceWith(int c, int t) const {
    return RecordWith(Races(c), &HOUSE_BATTLE_INFO::m_nTarget, t);
}
