/*
 * Rates the points of a board by simple features, without playing anything out, and lists the
 * promising ones in order. Building a View does the groundwork once: it collects the groups with
 * their liberties, spreads influence from them, and then marks the empty regions that both colours
 * touch. MovesAtAGlance asks one View for the value of each candidate, while LeadAtAGlance needs
 * just its influence. A View copies the colours but refers to the board for the rest, so the board
 * must outlive it unchanged.
 */
#include "Opponent/Glance.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <functional>
#include <span>

namespace {

// The players are 1 and 2, so 3 - colour is the opponent. A border cell has the value 3, which is
// also 1 | 2: code that combines colours as bits must leave the border out.
enum { kEmpty = 0, kBorder = 3 };

struct Group {
    int size = 0;
    std::vector<int> liberties;
};

// The board as a player sees it at a glance: groups and their liberties, and who is strong where.
class View {
public:
    View(const CBadukEngine& board, int colour)
        : m_Board(board), m_Width(board.m_nLineSize), m_Own(colour), m_Other(3 - colour) {
        std::copy_n(board.m_pBadukPan->m_Color, BADUK_GRID_MAX, m_Colour.begin());
        // Empty and border cells keep -1, so a group number below 0 means that there is no stone.
        m_Group.fill(-1);
        for (int p : Points()) {
            if (m_Colour[p] == kEmpty) continue;
            ++m_Stones;
            if (m_Group[p] < 0) WalkGroup(p);
        }
        // This needs the finished groups, because it looks up how many liberties each stone has.
        SpreadInfluence();
        WalkRegions();
    }

    bool IsEmpty(int p) const { return m_Colour[p] == kEmpty; }
    bool IsOpen(int p) const { return m_Open[p]; }  // in a region that both sides touch
    double Value(int p) const;
    int Lead() const;

private:
    std::span<const int> Points() const { return {m_Board.m_IndexArray, static_cast<size_t>(m_Board.m_nBoardSize)}; }
    double Fullness() const { return static_cast<double>(m_Stones) / m_Board.m_nBoardSize; }
    void WalkGroup(int start);
    void SpreadInfluence();
    void WalkRegions();
    bool IsOwnEye(int p) const;
    double Fight(int p) const;
    double Opening(int p) const;
    double Frontier(int p) const;

    const CBadukEngine& m_Board;
    const int m_Width, m_Own, m_Other;
    // These offsets are computed from m_Width, so m_Width has to be declared before them: members
    // are initialised in the order of their declaration.
    const std::array<int, 4> m_Beside = {1, -1, m_Width, -m_Width};
    const std::array<int, 4> m_Diagonal = {m_Width + 1, m_Width - 1, -m_Width + 1, -m_Width - 1};
    int m_Stones = 0;
    std::array<uint8_t, BADUK_GRID_MAX> m_Colour;
    std::array<int, BADUK_GRID_MAX> m_Group;
    std::array<float, BADUK_GRID_MAX> m_Influence{};  // above 0: own
    std::array<bool, BADUK_GRID_MAX> m_Open{};
    std::vector<Group> m_Groups;
};

// Floods outwards from one stone. The list of stones is also the queue, and it is walked by index
// because push_back may move its contents.
void View::WalkGroup(int start) {
    const int id = static_cast<int>(m_Groups.size());
    Group group;
    std::vector<int> stones = {start};
    m_Group[start] = id;
    for (size_t next = 0; next < stones.size(); ++next) {
        for (int step : m_Beside) {
            const int p = stones[next] + step;
            if (m_Colour[p] == kEmpty) {
                // An empty point can touch several stones of the group but is one liberty, so it
                // is entered once.
                if (std::find(group.liberties.begin(), group.liberties.end(), p) == group.liberties.end())
                    group.liberties.push_back(p);
            } else if (m_Colour[p] == m_Colour[start] && m_Group[p] < 0) {
                m_Group[p] = id;
                stones.push_back(p);
            }
        }
    }
    group.size = static_cast<int>(stones.size());
    m_Groups.push_back(std::move(group));
}

// Every stone influences the points around it, except for stones in atari.
void View::SpreadInfluence() {
    // Influence moves one step in a round, so a stone is felt at most six steps away.
    static constexpr int kRounds = 6;
    std::array<float, BADUK_GRID_MAX> source{};
    for (int p = 0; p < BADUK_GRID_MAX; ++p)
        if (m_Group[p] >= 0 && m_Groups[m_Group[p]].liberties.size() > 1)
            source[p] = m_Colour[p] == m_Own ? 1.0F : -1.0F;
    m_Influence = source;
    for (int round = 0; round < kRounds; ++round) {
        // Starting from the source again keeps stones at 1 or -1. A stone in atari stays at 0 and,
        // being no empty point, lets no influence through.
        std::array<float, BADUK_GRID_MAX> next = source;
        for (int p : Points()) {
            if (m_Colour[p] != kEmpty) continue;
            float sum = 0;
            // Beyond the edge the point sees its own value, so the edge does not drain influence.
            // The factor is a little below a quarter, so influence fades with distance: a point
            // beside a single own stone gets 0.24 in the first round, and the next one out 0.24 *
            // 0.24, about 0.06, in the second.
            for (int step : m_Beside) sum += m_Colour[p + step] == kBorder ? m_Influence[p] : m_Influence[p + step];
            next[p] = sum * 0.24F;
        }
        m_Influence = next;
    }
}

// Floods each empty region once and collects the colours around it as bits: 1 and 2 together make
// 3, which means open. On an empty board nothing is touched, so no point is open there.
void View::WalkRegions() {
    std::array<bool, BADUK_GRID_MAX> seen{};
    for (int start : Points()) {
        if (m_Colour[start] != kEmpty || seen[start]) continue;
        std::vector<int> region = {start};
        seen[start] = true;
        int touched = 0;
        for (size_t next = 0; next < region.size(); ++next)
            for (int step : m_Beside) {
                const int p = region[next] + step;
                if (m_Colour[p] != kEmpty) {
                    // The border counts as 0, or its value 3 would make every region at the edge
                    // look open.
                    touched |= m_Colour[p] == kBorder ? 0 : m_Colour[p];
                } else if (!seen[p]) {
                    seen[p] = true;
                    region.push_back(p);
                }
            }
        for (int p : region) m_Open[p] = touched == 3;
    }
}

bool View::IsOwnEye(int p) const {
    for (int step : m_Beside)
        if (m_Colour[p + step] != m_Own && m_Colour[p + step] != kBorder) return false;
    int others = 0, borders = 0;
    for (int step : m_Diagonal) {
        others += m_Colour[p + step] == m_Other;
        borders += m_Colour[p + step] == kBorder;
    }
    // All border diagonals together count as one spoiled corner. In the middle an eye survives one
    // enemy diagonal; at the edge it survives none.
    return others + (borders > 0) < 2;
}

// Captures, rescues, ataris, cuts; and stones that would only be given away.
double View::Fight(int p) const {
    double value = 0;
    std::vector<int> seen;
    std::vector<int> liberties;  // of the group that the new stone belongs to
    const auto add = [&](int liberty) {
        // The point p is about to be filled, so it is no liberty of the new group.
        if (liberty != p && std::find(liberties.begin(), liberties.end(), liberty) == liberties.end())
            liberties.push_back(liberty);
    };
    int captured = 0, in_danger = 0, own_stones = 1;
    for (int step : m_Beside) {
        const int beside = p + step;
        if (m_Colour[beside] == kEmpty) add(beside);
        const int id = m_Group[beside];
        // A group that touches p with several stones is counted once.
        if (id < 0 || std::find(seen.begin(), seen.end(), id) != seen.end()) continue;
        seen.push_back(id);
        const Group& group = m_Groups[id];
        if (m_Colour[beside] == m_Own) {
            own_stones += group.size;
            // The last liberty of a group beside p can only be p itself. An own group is therefore
            // in danger until this move, and an enemy group in the same state is captured by it.
            if (group.liberties.size() == 1) in_danger += group.size;
            for (int liberty : group.liberties) add(liberty);
        } else if (group.liberties.size() == 1) {
            captured += group.size;
        } else if (group.liberties.size() == 2) {
            // The move takes one of two liberties and gives atari. A group of three stones adds 5
            // + 3 = 8; beyond eight stones the size adds no more.
            value += 5 + std::min(group.size, 8);
        } else if (group.liberties.size() == 3) {
            value += 2;
        }
    }
    // A quick estimate of the liberties afterwards: every captured stone counts as one, wherever
    // it lies in its group.
    const size_t room = liberties.size() + static_cast<size_t>(captured);
    // With a capture, room can be 1 only if one stone is taken and there is no other liberty,
    // which gives 8 + 4 = 12. Without one the move is self-atari, and costs more the more stones
    // it drags along: -34 for a single stone.
    if (room <= 1) return captured > 0 ? 8 + 4 * captured : -30 - 4 * own_stones;
    if (captured > 0) value += 14 + 6 * captured;
    // A rescue has its full value only if the group gets more than two liberties. Saving two
    // stones with room for three gives 12 + 12 = 24.
    if (in_danger > 0) value += room > 2 ? 12 + 6 * in_danger : 2;
    // Joining own stones and ending with two liberties invites the next atari.
    if (room == 2 && own_stones > 1 && captured == 0) value -= 6;
    int ties = 0;
    for (int step : m_Diagonal) ties += m_Colour[p + step] == m_Own;
    // At least two groups meet here and an own stone is diagonal to p, so the move probably
    // connects or cuts.
    if (seen.size() >= 2 && ties >= 1) value += 3;
    return value;
}

// Corners first, then the sides, while there is room.
double View::Opening(int p) const {
    const auto [nearer, farther] = LinesFromSides(m_Board, p);
    // Falls from 1 to 0 as the influence of either side grows to 1/12, so areas already taken do
    // not attract opening moves.
    const double calm = 1 - std::min(1.0, std::abs(m_Influence[p]) * 12.0);
    // The nearer line comes first, so this covers corner points from 3-3 to 4-5. The extra 3 for
    // 4-4 does not depend on calm.
    if (nearer >= 3 && nearer <= 4 && farther <= 5) return 26 * calm + (nearer == 4 && farther == 4 ? 3 : 0);
    if (nearer >= 3 && nearer <= 4) return 14 * calm;
    return nearer > 4 ? 5 * calm : -12;
}

// There is something to gain where the two sides meet, and nothing deep inside the area of either.
double View::Frontier(int p) const {
    const double own = m_Influence[p];
    double steepest = 0;
    for (int step : m_Beside)
        if (m_Colour[p + step] != kBorder) steepest = std::max<double>(steepest, std::abs(own - m_Influence[p + step]));
    // The first factor reaches 0 at an influence of about 0.29, and the slope counts fully from
    // 0.125. With influence 0.1 and slope 0.125 the result is 9 * 0.65 + 0.25 = 6.1.
    return 9 * (1 - std::min(1.0, std::abs(own) * 3.5)) * std::min(1.0, steepest * 8) + 2 * steepest;
}

double View::Value(int p) const {
    static constexpr double kOpening = 0.07, kMiddleGame = 0.17, kEndGame = 0.39;  // the occupied share of the board
    // Far below both limits in MovesAtAGlance, so own eyes are never offered.
    if (IsOwnEye(p)) return -100;
    double value = Fight(p) + Frontier(p);
    if (Fullness() < kMiddleGame) value += Opening(p) * (Fullness() < kOpening ? 1 : 0.5);
    if (LinesFromSides(m_Board, p).first == 1) value -= Fullness() < kEndGame ? 8 : 2;
    // Points near the last stone get a bonus: 6 right beside it, 1.5 at four steps, nothing from
    // five steps on.
    return value + 1.5 * std::max(0, 5 - FromLastStone(m_Board, p));
}

int View::Lead() const {
    static constexpr float kNobodys = 0.01F;
    int lead = 0;
    // A point counts 1, -1 or 0. Stones count like empty points, by their influence, so one in
    // atari counts for neither side.
    for (int p : Points()) lead += (m_Influence[p] > kNobodys) - (m_Influence[p] < -kNobodys);
    return lead;
}

}  // namespace

int LeadAtAGlance(const CBadukEngine& board, int colour) { return View(board, colour).Lead(); }

std::pair<int, int> LinesFromSides(const CBadukEngine& board, int p) {
    const int width = board.m_nLineSize, x = p % width, y = p / width;
    // The grid has a border around the board, so column 1 is already the first line. On a grid 21
    // wide, column 17 gives min(17, 3) = 3. The braces matter: this form of minmax returns values,
    // while the one with two arguments would return references to temporaries.
    return std::minmax({std::min(x, width - 1 - x), std::min(y, width - 1 - y)});
}

int FromLastStone(const CBadukEngine& board, int p) {
    if (board.m_nRecordCount == 0) return BADUK_NO_POINT;
    const int width = board.m_nLineSize;
    const BDTURN& last = board.m_Record[board.m_nRecordCount - 1];
    // The record counts from 0 and the grid from 1: last.x = 3 is column 4, hence the extra 1.
    return std::abs(p % width - last.x - 1) + std::abs(p / width - last.y - 1);
}

bool IsThrownAway(CBadukEngine& board, int colour, int p) {
    const auto [nearer, farther] = LinesFromSides(board, p);
    if (nearer > 1) return false;
    const int width = board.m_nLineSize;
    const auto& colours = board.m_pBadukPan->m_Color;
    const std::array beside = {p + 1, p - 1, p + width, p - width};
    const std::array around = {p + width + 1, p + width - 1, p - width + 1, p - width - 1};
    const auto is_own = [&](int q) { return colours[q] == colour; };
    // A neighbour of either colour with one liberty is captured or helped by the move. The colour
    // test comes first so that only stones are asked for their liberties.
    if (std::ranges::any_of(
            beside, [&](int q) { return (colours[q] == 1 || colours[q] == 2) && board.GetLeftDansuCount(q) == 1; }))
        return false;
    // The corner counts as thrown away even beside own stones; elsewhere on the first line, one
    // own stone among the eight points around is enough to keep the move.
    return farther == 1 || (std::ranges::none_of(beside, is_own) && std::ranges::none_of(around, is_own));
}

std::vector<int> MovesAtAGlance(const CBadukEngine& board, int colour, std::mt19937& random) {
    static constexpr double kWorthAMove = 7;  // the least value inside somebody's territory
    static constexpr double kHarmless = -5;
    const View view(board, colour);
    // IsThrownAway wants a board that is not const, so it gets a copy.
    CBadukEngine trial = board;
    std::uniform_real_distribution<double> mood(0, 1);
    std::vector<std::pair<double, int>> found;
    for (int i = 0; i < board.m_nBoardSize; ++i) {
        const int p = board.m_IndexArray[i];
        if (!view.IsEmpty(p) || IsThrownAway(trial, colour, p)) continue;
        const double value = view.Value(p);
        // The random part, below 1, is added after the limits are tested. It can reorder moves of
        // similar value but never decides whether a move is listed.
        if (value >= kWorthAMove || (view.IsOpen(p) && value > kHarmless)) found.emplace_back(value + mood(random), p);
    }
    std::ranges::sort(found, std::greater{});
    std::vector<int> moves;
    for (const auto& [value, p] : found) moves.push_back(p);
    return moves;
}
