/*
 * Picks a move for one colour on a 19 by 19 board from hand-set scores, without reading ahead.
 * MovesAtAGlance builds a View, whose constructor does the whole analysis of groups, influence and
 * regions once; the scoring afterwards only reads it. The points worth playing come out sorted,
 * and FirstSeen walks down that list, overlooking moves by chance according to the level.
 * ChooseMove joins the two steps, which draw from the same random generator. EndsAtari stands
 * apart and asks the engine directly.
 */
#include "Server/ChooseMove.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

namespace {

// A point is x + y * kWidth with x and y from 1 to 19, so (4, 4) is 4 + 4 * 21 = 88. The ring of
// border points around the board lets the code look at all four neighbours without range checks.
enum { kEmpty = 0, kBorder = 3, kLines = 19, kWidth = kLines + 2 };

struct Group {
    int size = 0;
    std::vector<int> liberties;
};

// The board as a player sees it at a glance: groups and their liberties, and who is strong where.
class View {
public:
    // The colour must be 1 or 2, as the opponent is found by 3 - colour. All groups must be walked
    // before SpreadInfluence, which needs their liberties.
    View(const CBadukEngine& board, int colour) : m_Own(colour), m_Other(3 - colour) {
        std::copy_n(board.m_pBadukPan->m_Color, BADUK_GRID_MAX, m_Colour.begin());
        m_Last = board.m_nLastIndex;
        m_Stones = 0;
        m_Group.fill(-1);
        for (int y = 1; y <= kLines; ++y)
            for (int x = 1; x <= kLines; ++x) {
                const int p = x + y * kWidth;
                if (m_Colour[p] == kEmpty) continue;
                ++m_Stones;
                if (m_Group[p] < 0) WalkGroup(p);
            }
        SpreadInfluence();
        WalkRegions();
    }

    int Stones() const { return m_Stones; }
    bool IsEmpty(int p) const { return m_Colour[p] == kEmpty; }
    bool IsOpen(int p) const { return m_Open[p]; }  // in a region that both sides touch
    double Value(int p) const;

private:
    static constexpr std::array<int, 4> kBeside = {1, -1, kWidth, -kWidth};
    static constexpr std::array<int, 4> kDiagonal = {kWidth + 1, kWidth - 1, -kWidth + 1, -kWidth - 1};

    void WalkGroup(int start);
    void SpreadInfluence();
    void WalkRegions();
    bool IsOwnEye(int p) const;
    double Fight(int p) const;
    double Opening(int p) const;
    double Frontier(int p) const;

    int m_Own, m_Other;
    int m_Last, m_Stones;
    std::array<uint8_t, BADUK_GRID_MAX> m_Colour;
    // Index into m_Groups; -1 for empty points and the border
    std::array<int, BADUK_GRID_MAX> m_Group;
    std::array<float, BADUK_GRID_MAX> m_Influence{};  // above 0: own
    std::array<bool, BADUK_GRID_MAX> m_Open{};
    std::vector<Group> m_Groups;
};

void View::WalkGroup(int start) {
    const int id = static_cast<int>(m_Groups.size());
    Group group;
    std::vector<int> stones = {start};
    m_Group[start] = id;
    // The list of stones is also the queue of the walk. A stone gets its id when it is queued, so
    // none is queued twice, and border points match neither branch.
    for (size_t next = 0; next < stones.size(); ++next) {
        for (int step : kBeside) {
            const int p = stones[next] + step;
            if (m_Colour[p] == kEmpty) {
                // Each liberty is listed once even if several stones share it, because the size of
                // this list is used as the liberty count.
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

// Every stone warms the points around it; those in atari do not count.
void View::SpreadInfluence() {
    static constexpr int kRounds = 6;
    std::array<float, BADUK_GRID_MAX> source{};
    for (int p = 0; p < BADUK_GRID_MAX; ++p)
        if (m_Group[p] >= 0 && m_Groups[m_Group[p]].liberties.size() > 1)
            source[p] = m_Colour[p] == m_Own ? 1.0F : -1.0F;
    m_Influence = source;
    for (int round = 0; round < kRounds; ++round) {
        // Each round starts from the sources again, so stones keep their 1, -1 or 0 and only empty
        // points change. Beside a lone stone in the open a point gets 0.24 in the first round, and
        // the next one straight on gets 0.24 * 0.24 = 0.058 in the second. Six rounds carry it six
        // steps at most.
        std::array<float, BADUK_GRID_MAX> next = source;
        for (int y = 1; y <= kLines; ++y)
            for (int x = 1; x <= kLines; ++x) {
                const int p = x + y * kWidth;
                if (m_Colour[p] != kEmpty) continue;
                float sum = 0;
                // At the side the point's own value stands in for the missing neighbour; counting
                // 0 there would make influence fade faster along the edge.
                for (int step : kBeside) sum += m_Colour[p + step] == kBorder ? m_Influence[p] : m_Influence[p + step];
                next[p] = sum * 0.24F;
            }
        m_Influence = next;
    }
}

void View::WalkRegions() {
    std::array<bool, BADUK_GRID_MAX> seen{};
    for (int start = 0; start < BADUK_GRID_MAX; ++start) {
        if (m_Colour[start] != kEmpty || seen[start]) continue;
        std::vector<int> region = {start};
        seen[start] = true;
        int touched = 0;
        for (size_t next = 0; next < region.size(); ++next)
            for (int step : kBeside) {
                const int p = region[next] + step;
                if (m_Colour[p] != kEmpty) {
                    // The colours 1 and 2 serve as bits, so 3 means that both sides touch the
                    // region. The border also has the value 3 and must be masked out, or every
                    // region at the side would look open.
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
    for (int step : kBeside)
        if (m_Colour[p + step] != m_Own && m_Colour[p + step] != kBorder) return false;
    int others = 0, borders = 0;
    for (int step : kDiagonal) {
        others += m_Colour[p + step] == m_Other;
        borders += m_Colour[p + step] == kBorder;
    }
    // In the middle the opponent may hold one diagonal point; at the side or in the corner none,
    // since the border counts as one, however many diagonals it covers.
    return others + (borders > 0) < 2;
}

// Captures, rescues, ataris, cuts; and stones that would only be given away.
double View::Fight(int p) const {
    double value = 0;
    std::vector<int> seen;
    std::vector<int> liberties;  // of the stone once it stands
    const auto add = [&](int liberty) {
        if (liberty != p && std::find(liberties.begin(), liberties.end(), liberty) == liberties.end())
            liberties.push_back(liberty);
    };
    int captured = 0, in_danger = 0, own_stones = 1;
    for (int step : kBeside) {
        const int beside = p + step;
        if (m_Colour[beside] == kEmpty) add(beside);
        const int id = m_Group[beside];
        // A group that touches the point on two sides counts once.
        if (id < 0 || std::find(seen.begin(), seen.end(), id) != seen.end()) continue;
        seen.push_back(id);
        const Group& group = m_Groups[id];
        if (m_Colour[beside] == m_Own) {
            own_stones += group.size;
            if (group.liberties.size() == 1) in_danger += group.size;
            for (int liberty : group.liberties) add(liberty);
        } else if (group.liberties.size() == 1) {
            // The group's single liberty must be this point, so the move captures it. With two
            // liberties the move gives atari: three stones are worth 5 + 3 = 8.
            captured += group.size;
        } else if (group.liberties.size() == 2) {
            value += 5 + std::min(group.size, 8);
        } else if (group.liberties.size() == 3) {
            value += 2;
        }
    }
    const size_t room = liberties.size() + static_cast<size_t>(captured);
    // Replaces whatever was added so far. With a capture this is reached only when one stone is
    // taken and no other liberty remains: 8 + 4 = 12. Without one, a lone stone left with at most
    // one liberty gets -30 - 4 = -34.
    if (room <= 1) return captured > 0 ? 8 + 4 * captured : -30 - 4 * own_stones;
    if (captured > 0) value += 14 + 6 * captured;
    // A rescue counts fully only if more than two liberties result: two stones saved give 12 + 12
    // = 24. With just two liberties and no capture, the next line turns the 2 into -4.
    if (in_danger > 0) value += room > 2 ? 12 + 6 * in_danger : 2;
    if (room == 2 && own_stones > 1 && captured == 0) value -= 6;
    int ties = 0;
    for (int step : kDiagonal) ties += m_Colour[p + step] == m_Own;
    if (seen.size() >= 2 && ties >= 1) value += 3;
    return value;
}

// Corners first, then the sides, while there is room.
double View::Opening(int p) const {
    const int x = p % kWidth, y = p / kWidth;
    const int from_side = std::min({x, y, kLines + 1 - x, kLines + 1 - y});
    const int from_other = std::max(std::min(x, kLines + 1 - x), std::min(y, kLines + 1 - y));
    // Falls from 1 without influence to 0 at 1/12 of a stone's strength, so the bonus goes to
    // points that neither side has claimed yet.
    const double calm = 1 - std::min(1.0, std::abs(m_Influence[p]) * 12.0);
    // The fourth point on both axes scores 26 + 3 = 29 when calm. The first and second lines get
    // -12 whatever the influence.
    if (from_side >= 3 && from_side <= 4 && from_other <= 5)
        return 26 * calm + (from_side == 4 && from_other == 4 ? 3 : 0);
    if (from_side >= 3 && from_side <= 4) return 14 * calm;
    return from_side > 4 ? 5 * calm : -12;
}

// Where the two sides meet there is something to gain; deep inside either there is not.
double View::Frontier(int p) const {
    const double own = m_Influence[p];
    double steepest = 0;
    for (int step : kBeside)
        if (m_Colour[p + step] != kBorder) steepest = std::max<double>(steepest, std::abs(own - m_Influence[p + step]));
    // The main term vanishes once the influence reaches about 0.29 for either side, and the slope
    // counts fully from 0.125. A balanced point whose steepest neighbour differs by 0.2 gets 9 +
    // 0.4 = 9.4.
    return 9 * (1 - std::min(1.0, std::abs(own) * 3.5)) * std::min(1.0, steepest * 8) + 2 * steepest;
}

double View::Value(int p) const {
    // Comes before all other scores, so no bonus can lift an own eye over the limits in
    // MovesAtAGlance.
    if (IsOwnEye(p)) return -100;
    double value = Fight(p) + Frontier(p);
    // The opening counts fully up to 23 stones, half up to 59, and then not at all.
    if (m_Stones < 60) value += Opening(p) * (m_Stones < 24 ? 1 : 0.5);
    const int x = p % kWidth, y = p / kWidth;
    const int from_side = std::min({x, y, kLines + 1 - x, kLines + 1 - y});
    if (from_side == 1) value -= m_Stones < 140 ? 8 : 2;
    if (m_Last > 0 && m_Last < BADUK_GRID_MAX) {
        const int distance = std::abs(x - m_Last % kWidth) + std::abs(y - m_Last / kWidth);
        // Favours an answer near the last move: 6 points right beside it, 1.5 at distance 4.
        if (distance <= 4) value += 1.5 * (5 - distance);
    }
    return value;
}

}  // namespace

// How many of the moves somebody sees: one in a hundred at 18 kyu, all at 9 dan. Every rank wins about two of three
// games against the one below; `build/ladder` tells.
static double SeenAt(int level) { return std::pow(0.01, std::pow(1 - level / 26.0, 0.8)); }

Choice FirstSeen(const CBadukEngine& board, std::vector<Choice> moves, int colour, int level, std::mt19937& random) {
    static constexpr int kNear = 3;
    CBadukEngine trial = board;
    std::erase_if(moves, [&](Choice move) { return trial.CalcStone_Check(move.x, move.y, colour) != 0; });
    if (moves.empty()) return {};
    // The level must not exceed 26, or SeenAt takes a power of a negative number and yields NaN.
    // At 26 nothing is missed and the first legal move is played.
    const double missed = 1 - SeenAt(level);
    // Goes round the list until a move is seen, so a pass is returned only when no move is legal.
    // This ends because SeenAt is above 0.
    for (size_t i = 0;; i = (i + 1) % moves.size()) {
        const int distance =
            std::abs(moves[i].x - board.m_nLastIndex % kWidth) + std::abs(moves[i].y - board.m_nLastIndex / kWidth);
        // Near the last stone a move must be missed three times over: at level 0 the chance to see
        // it rises from 1% to about 3%.
        if (!std::bernoulli_distribution(distance <= kNear ? std::pow(missed, 3) : missed)(random)) return moves[i];
    }
}

std::vector<Choice> MovesAtAGlance(const CBadukEngine& board, int colour, std::mt19937& random) {
    static constexpr double kWorthAMove = 7;  // inside somebody's territory
    static constexpr double kHarmless = -5;
    const View view(board, colour);
    std::uniform_real_distribution<double> mood(0, 1);
    std::vector<std::pair<double, int>> found;
    for (int y = 1; y <= kLines; ++y)
        for (int x = 1; x <= kLines; ++x) {
            const int p = x + y * kWidth;
            if (!view.IsEmpty(p)) continue;
            const double value = view.Value(p);
            // Before both colours are on the board no region is open, so only the higher limit
            // applies: on an empty board the third and fourth lines pass with 14 or more, and the
            // centre fails with 5. The random part is added after the test, so it reorders close
            // values but admits no move.
            if (value >= kWorthAMove || (view.IsOpen(p) && value > kHarmless))
                found.emplace_back(value + mood(random), p);
        }
    // Sorting through reverse iterators puts the highest value first.
    std::sort(found.rbegin(), found.rend());
    std::vector<Choice> moves;
    for (const auto& [value, p] : found) moves.push_back({p % kWidth, p / kWidth});
    return moves;
}

Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random) {
    return FirstSeen(board, MovesAtAGlance(board, colour, random), colour, level, random);
}

bool EndsAtari(const CBadukEngine& board, Choice move, int colour) {
    CBadukEngine trial = board;
    if (trial.CalcStone_Check(move.x, move.y, colour) != 0) return false;
    const int p = move.x + move.y * kWidth;
    // The neighbour's colour is not compared with the player's, so one test covers both a capture
    // and an escape.
    for (int beside : {p + 1, p - 1, p + kWidth, p - kWidth})
        if (trial.m_pBadukPan->m_Color[beside] != kEmpty && trial.GetLeftDansuCount(beside) == 1) return true;
    return false;
}
