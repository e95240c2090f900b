/*
 * Decides whether a shut-in group lives by a best-first search that keeps two numbers for a
 * position: how much is still missing to prove that the side to move wins, and that it loses.
 * Outcome sets the node budget and asks Wins with the ko threats on one side and then on the
 * other, which tells a plain win from a ko; Solve builds on it and tries each move through After.
 * Wins lets Meet settle or estimate the position, and Deepen expands the most promising child
 * until the question is decided or the budget is spent. The line of positions, the stack of
 * children and the table of results are shared members, so one Solver runs one search at a time.
 */
#include "Solver.h"

#include <algorithm>
#include <sstream>

namespace Problems {

std::vector<int> Each(Points set) {
    std::vector<int> points;
    for (; set; set &= set - 1) points.push_back(First(set));
    return points;
}

// On suicide the stone already stands when false comes back, so callers play on a copy that they
// can drop.
bool Position::Play(int point) {
    const bool attacker = attacker_moves;
    attacker_moves = !attacker;
    ko = kNone;
    if (point == kNone) return true;
    Points &mine = attacker ? attackers : defenders, &others = attacker ? defenders : attackers;
    const Points stone = Only(point);
    mine |= stone;
    const Points room = Empty() | ~inside;  // liberties for an attacker; a defender has none in the wall
    // For a defender's move the string itself is tested too: a stone outside lies in `room`, so
    // whatever is joined to the wall has a liberty.
    const Points taken = TakenBy(stone, others, Beside, [&](Points string) {
        return (attacker ? Beside(string) & Empty() : (string | Beside(string)) & room) != 0;
    });
    others &= ~taken;
    if (StartsKo(stone, taken, others, Beside)) ko = First(taken);
    // The taken stones are gone by now, so a capture gives the new stone its liberty.
    if (Beside(stone) & Empty()) return true;
    const Points string = Spread(stone, mine);
    return Beside(string) & Empty() || (attacker && string & ~inside);
}

// --- as text

std::string Write(const Position& position) {
    const Points shown = position.inside | position.attackers;
    std::string line = position.attacker_moves ? "X " : "O ";
    // Ends at the last row that holds anything. The ko is not written, so a position read back has
    // none.
    for (int row = 0; row < kRows && shown >> At(row, 0); ++row) {
        if (row) line += '/';
        for (int column = 0; column < kLines; ++column) {
            const Points point = Only(At(row, column));
            line += At(row, column) == position.key ? 'K'
                    : point & position.defenders    ? 'O'
                    : point & position.attackers    ? (point & position.inside ? 'X' : '#')
                    : point & position.inside       ? '.'
                                                    : '-';
        }
        line.erase(line.find_last_not_of('-') + 1);
    }
    return line;
}

std::optional<Position> Read(const std::string& line) {
    std::string mover, rows;
    std::istringstream(line) >> mover >> rows;
    Position position;
    position.attacker_moves = mover == "X";
    int row = 0, column = 0;
    for (const char c : rows) {
        if (c == '/') {
            ++row;
            column = 0;
            continue;
        }
        // A sixteenth character would fall into the unused column that keeps the rows apart
        // (kStride is 16, kLines 15).
        if (row >= kRows || column >= kLines) return {};
        const int point = At(row, column++);
        if (c == 'K') position.key = point;
        if (c == 'K' || c == 'O') position.defenders |= Only(point);
        if (c == 'X' || c == '#') position.attackers |= Only(point);
        if (c != '-' && c != '#') position.inside |= Only(point);
    }
    if (position.key == kNone || (mover != "X" && mover != "O")) return {};
    return position;
}

// --- where the reading ends

namespace {

const int kThreats = 2;  // ko threats of the side that is to win the kos
const uint32_t kNever = 1 << 28;
const size_t kLongestLine = 70;

// Points that may yet become eyes: the wall does not touch them, and holds one of their diagonals at most, none at the
// edge.
Points PossibleEyes(const Position& position, Points group, Points wall) {
    // The eighth row is no edge, because the board goes on below it.
    static const Points kEdge = [] {
        Points edge = (1 << kLines) - 1;
        for (int row = 0; row < kRows; ++row) edge |= Only(At(row, 0)) | Only(At(row, kLines - 1));
        return edge;
    }();
    // The four diagonal neighbours. A shift past the side lands in the unused column, which
    // `inside` masks out.
    const Points a = wall << (kStride - 1), b = wall << (kStride + 1);
    const Points c = wall >> (kStride - 1), d = wall >> (kStride + 1);
    const Points once = a | b | c | d, twice = (a & b) | (c & d) | ((a | b) & (c | d));
    return position.inside & ~(group | wall | Beside(wall) | twice | (once & kEdge));
}

// Of three points two are never adjacent, so three suffice; two must lie apart, since an adjacent
// pair makes one eye.
bool HasRoomForTwo(Points eyes) { return Count(eyes) > 2 || (Count(eyes) == 2 && !(Beside(eyes) & eyes)); }

// Whether the group cannot be taken even if its owner never moves again. Then each of its strings keeps two rooms whose
// empty points are all its liberties.
bool IsSafeForGood(const Position& position, Points wall) {
    const Points open = position.inside & ~position.defenders & ~wall;
    // A room that the wall can enter is left out from the start; rooms may hold attackers that can
    // still be taken.
    Points closed = open & ~Spread(Beside(wall) & open, open), stones = position.defenders;
    while (Count(closed) >= 2 && stones & Only(position.key)) {
        Points weak = 0;
        for (Points rest = stones; rest;) {
            const Points string = Spread(rest & -rest, stones), liberties = Beside(string);
            int rooms = 0;
            for (Points next = liberties & closed; next && rooms < 2;) {
                const Points room = Spread(next & -next, closed);
                // An empty point that is no liberty of this string spoils the room for it, though
                // perhaps not for another string.
                rooms += !(room & position.Empty() & ~liberties);
                next &= ~room;
            }
            if (rooms < 2) weak |= string;
            rest &= ~string;
        }
        if (!weak) return true;
        stones &= ~weak;
        // Once a string is given up, the rooms it bordered are no longer closed. That may weaken
        // other strings, hence another round.
        closed &= ~Spread(Beside(weak) & closed, closed);
    }
    return false;
}

uint64_t Mix(uint64_t key, Points set) {
    for (const uint64_t half : {uint64_t(set), uint64_t(set >> 64)}) {
        const Points product = Points{key ^ half} * 0x9E3779B97F4A7C15u;
        key = (uint64_t(product) ^ uint64_t(product >> 64)) + 0x632BE59BD9B4E019u;
    }
    return key;
}

}  // namespace

// --- the reading: always continues where the least is missing to decide the question

// A group lives if a position is repeated on the way.
Solver::Node Solver::Meet(const Position& position, int threats) const {
    const bool attacker = position.attacker_moves;
    // The fields do not overlap: the mover takes bit 0, threats from -2 to 2 become 0 to 4 from
    // bit 1, the ko goes from bit 8, the key stone from bit 24. The age fills the upper half, so
    // after Forget old entries no longer match.
    const Points rest = Points(position.key) << 24 | (position.ko + 1) << 8 | (threats + kThreats) << 1 | attacker;
    const uint64_t key =
        Mix(Mix(Mix(Mix(0, rest | Points{m_age} << 64), position.defenders), position.attackers), position.inside);
    const auto with = [&](uint32_t to_kill, uint32_t to_live) {
        return Node{position, threats, key, attacker ? Doubt{to_kill, to_live} : Doubt{to_live, to_kill}};
    };
    if (!(position.defenders & Only(position.key))) return with(0, kNever);
    // A line that grows to kLongestLine counts as life too, which bounds the recursion.
    if (m_line.size() == kLongestLine || std::ranges::count(m_line, key)) return with(kNever, 0);
    if (const Known& known = m_known[key % m_known.size()]; known.key == key) {
        return {position, threats, key, known.doubt};
    }
    const Points wall = position.Wall();
    const Points eyes = PossibleEyes(position, Spread(Only(position.key), position.defenders), wall);
    if (!HasRoomForTwo(eyes)) return with(0, kNever);
    if (IsSafeForGood(position, wall)) return with(kNever, 0);
    const Points room = eyes & ~position.defenders, open = position.Empty() & ~eyes;
    // Counts points with no room point to the left or above: a row of three or a square of four
    // gives 1.
    const int rooms = Count(room & ~(room << 1 | room << kStride));  // roughly
    // Both start from 1, because 0 would mean proven. Three empty points in a row, none beside
    // open ground, give 1 + 3 + 1 = 5 to kill and 1 + 0 + 6 + 1 = 8 to live.
    return with(1 + Count(room) + rooms,
                1 + Count(room & Beside(open)) + 3 * std::max(3 - rooms, 0) + Count(Beside(room) & room) / 2);
}

void Solver::AddChildren(const Node& node) {
    const bool attacker = node.position.attacker_moves;
    const auto add = [&](int point, int threats) {
        Position next = node.position;
        if (next.Play(point)) m_children.push_back(Meet(next, threats));
    };
    for (Points rest = node.position.Empty(); rest; rest &= rest - 1) {
        // Retaking the ko at once costs one of the mover's threats; without one the point is left
        // out.
        if (First(rest) != node.position.ko) {
            add(First(rest), node.threats);
        } else if (attacker ? node.threats > 0 : node.threats < 0) {
            add(First(rest), node.threats + (attacker ? -1 : 1));
        }
    }
    // The defender may always pass, the attacker only while a ko is pending. A pass clears the ko,
    // so the passing comes to an end.
    if (!attacker || node.position.ko != kNone) add(kNone, node.threats);
}

Solver::Doubt Solver::Deepen(Node node, Doubt limit) {
    ++m_nodes;
    // Must come before AddChildren, so that Meet sees a return to this very position as a
    // repetition.
    m_line.push_back(node.key);
    const size_t first = m_children.size();
    AddChildren(node);
    for (;;) {
        size_t best = first;
        uint32_t second = kNever, hardest = 0, open = 0;
        node.doubt.to_win = kNever;
        for (size_t i = first; i < m_children.size(); ++i) {
            const Doubt child = m_children[i].doubt;
            // Uses to_win before the next line lowers it. Children with to_lose 5, 3, 4 leave the
            // best at 3 and the second at 4.
            second = std::min(second, std::max(child.to_lose, node.doubt.to_win));
            if (child.to_lose < node.doubt.to_win) node.doubt.to_win = m_children[best = i].doubt.to_lose;
            hardest = std::max(hardest, child.to_win);
            open += child.to_win != 0;
        }
        // The answers to different moves have much in common, so that a sum would be far too high.
        node.doubt.to_lose = open ? std::min(hardest + open - 1, kNever) : 0;
        if (node.doubt.to_win >= limit.to_win || node.doubt.to_lose >= limit.to_lose || m_nodes > m_most_nodes) break;
        // The sides swap for the child. With a limit of 20 and 4 open moves it gets 17, as 17 + 4
        // - 1 = 20. The leeway over the second best, 8 for a second of 4, keeps the search from
        // hopping between moves.
        const Doubt child_limit = {limit.to_lose == kNever ? kNever : limit.to_lose - open + 1,
                                   std::min(limit.to_win, second + second / 2 + 2)};
        // Deeper calls append to m_children and may move it, so the node is passed as a copy and
        // found again by index.
        const Doubt doubt = Deepen(m_children[best], child_limit);
        m_children[best].doubt = doubt;
    }
    m_children.resize(first);
    m_line.pop_back();
    // Unfinished numbers are stored as well, so a later visit resumes from them.
    m_known[node.key % m_known.size()] = {node.key, node.doubt};
    return node.doubt;
}

// False can also mean that the nodes ran out, so callers compare m_nodes with the budget before
// they trust the answer.
bool Solver::Wins(const Position& position, int threats) {
    const Node node = Meet(position, threats);
    const bool open = node.doubt.to_win && node.doubt.to_lose;
    return (open ? Deepen(node, {kNever, kNever}) : node.doubt).to_win == 0;
}

Result Solver::After(Position position, int point) {
    const int mine = position.attacker_moves ? kThreats : -kThreats;
    // Must be noted before Play clears the ko. A move that retakes needs a threat, so it reaches
    // kKo at best.
    const bool retakes = point != kNone && point == position.ko;
    if (!position.Play(point) || Wins(position, mine)) return kLoses;
    return retakes || Wins(position, -mine) ? kKo : kWins;
}

std::optional<Result> Solver::Outcome(const Position& position, long most_nodes) {
    m_nodes = 0;
    m_most_nodes = most_nodes;
    const int mine = position.attacker_moves ? kThreats : -kThreats;
    const Result result = !Wins(position, mine) ? kLoses : Wins(position, -mine) ? kWins : kKo;
    if (m_nodes > most_nodes) return {};
    return result;
}

std::optional<Solution> Solver::Solve(const Position& position, long most_nodes) {
    // Also resets the count; the calls of After below draw on the same budget.
    const std::optional<Result> result = Outcome(position, most_nodes);
    if (!result) return {};
    if (result == kLoses) return Solution{};
    Solution solution = {*result, 0, After(position, kNone) < *result};
    for (const int point : Each(position.Empty())) {
        if (After(position, point) >= *result) solution.moves |= Only(point);
    }
    // A reading cut short may have made a bad move look good, so the whole solution is dropped.
    if (m_nodes > most_nodes) return {};
    return solution;
}

}  // namespace Problems
