// Problems from games: a group on the edge is cut out and walled in, and then changed a little, stone by stone, until
// hardly more than one move decides over it.

#include <algorithm>
#include <iostream>
#include <random>
#include <set>

#include "Problems.h"
#include "boards/DrawnPosition.h"
#include "games/Replay.h"

namespace Problems {

using namespace zavgo;

namespace {

// Positions are sampled from each game record and read from the global board in views that bring a
// corner or a side to the first row. In a view the defender's stones are split into groups, a
// suitable group gets a closed ring of attackers around its room, and the result is changed at
// random while the solver judges it. What passes the tests of difficulty and uniqueness goes to
// the stream at once. One composer serves all games, so its solver and random numbers carry on
// from game to game.
const int kFewestStones = 5, kMostStones = 20, kFewestEmpty = 8, kMostEmpty = 17, kMostGaps = 9;
const int kMostIntruders = 3;
const long kMostNodes = 6000, kFewestNodes = 200;
const Points kFirstLine = (1 << kLines) - 1, kTwoLines = kFirstLine | kFirstLine << kStride;

// The upper rows of the board under one symmetry, from a column on
Position View(int symmetry, int first_column, int defender) {
    // The first column is added before mirroring, so a view from column 3 starts three lines from
    // whichever end the symmetry puts first. Columns past the board get no stones.
    Position view;
    for (int row = 0; row < kRows; ++row) {
        for (int column = 0; column < kLines && column + first_column < board_size; ++column) {
            int r = row, c = column + first_column;
            if (symmetry & 1) r = board_size - 1 - r;
            if (symmetry & 2) c = board_size - 1 - c;
            const int stone = board[symmetry & 4 ? point_at(c, r) : point_at(r, c)];
            if (stone != EMPTY) (stone == defender ? view.defenders : view.attackers) |= Only(At(row, column));
        }
    }
    return view;
}

// The group of the stone at this point: defenders that touch, also diagonally, or are one jump apart with no attacker
// between them
Points GroupAt(int point, const Position& view) {
    // The group grows until a pass adds nothing. An empty point beside it carries the link one
    // step further, an attacker's stone does not.
    Points group = Only(point);
    for (Points before = 0; group != before;) {
        before = group;
        group |= (Around(group) | Beside(Beside(group) & ~view.attackers)) & view.defenders;
    }
    return group;
}

// The difference has the bits from first to last set: for 2 and 4 it is 32 - 4 = 28, which is bits
// 2, 3 and 4.
Points Columns(int first, int last) {
    Points set = 0;
    for (int row = 0; row < kRows; ++row) set |= Points((2 << last) - (1 << first)) << At(row, 0);
    return set;
}

// The group with the room that it can reach: further along the edge than towards the centre
std::optional<Position> WallIn(Points group, const Position& view, bool corner, int last_column) {
    const Points empty = kBoard & ~(view.attackers | view.defenders);
    const Points first = kFirstLine | (corner ? Columns(0, 0) : 0), low = kTwoLines | (corner ? Columns(0, 1) : 0);
    Points inside = group | (Beside(group) & empty);
    // The second step away from the group is granted only on the two lowest lines and, in a
    // corner, in the two columns at the side.
    inside |= Beside(inside) & empty & low;
    for (const int point : Each(Beside(inside) & view.attackers)) {
        // A short string of attackers with few liberties may be caught, so it joins the problem
        // with its liberties and does not become wall.
        const Points string = Spread(Only(point), view.attackers), liberties = Beside(string) & empty;
        if (Count(string) <= 3 && Count(liberties) <= 2) inside |= string | liberties;
    }
    inside |= Beside(inside) & empty & first & Around(Around(group));
    // Whatever the far corner of the view cannot reach without crossing the inside becomes inside
    // too, so that no enclosed pocket is left out.
    inside = kBoard & ~Spread(Only(At(kRows - 1, last_column)), kBoard & ~inside);
    if (corner && Around(Around(group)) & Beside(Around(Only(0)))) inside |= Spread(inside, empty & Around(Only(0)));
    // The inside must stay two lines away from the last row and the last column, and on a side
    // from the first column too. The ring then fits in, with one more line of points behind it.
    const Points allowed = Columns(corner ? 0 : 2, last_column - 2) & (Only(At(kRows - 2, 0)) - 1);
    const Points wall = Around(inside) & ~inside;
    // Each point of the ring without an attacker counts as a gap, even if a defender of another
    // group stands there.
    if (inside & ~allowed || !(inside & kFirstLine) || Count(wall & ~view.attackers) > kMostGaps) return {};
    return Position{view.defenders & inside, (view.attackers & inside) | wall, inside};
}

std::vector<Points> StringsBySize(Points stones) {
    std::vector<Points> strings;
    // The expression stones & -stones is the lowest point, from which one string spreads. Strings
    // of equal size keep this order, as the sort is stable.
    for (; stones; stones &= ~strings.back()) strings.push_back(Spread(stones & -stones, stones));
    std::ranges::stable_sort(strings, std::greater(), Count);
    return strings;
}

class Composer {
public:
    explicit Composer(std::ostream& out) : m_out(out) {}

    void LookAtBoard() {
        const int kAlongTheSide = 3;
        for (int symmetry = 0; symmetry < 8; ++symmetry) {
            for (const int defender : {BLACK, WHITE}) {
                // Swapping rows and columns only reflects a corner about its diagonal, so
                // symmetries 0 to 3 show all four corners.
                if (symmetry < 4) LookAt(View(symmetry, 0, defender), true);
                // Symmetries 0, 1, 4 and 5 bring each of the four sides to the first row once.
                if (board_size > kLines && !(symmetry & 2)) LookAt(View(symmetry, kAlongTheSide, defender), false);
            }
        }
    }
    void EndGame() { m_used.clear(); }

private:
    std::ostream& m_out;
    Solver m_solver;
    // This starts from the default seed, so each run draws the same sequence.
    std::mt19937 m_random;
    std::set<Points> m_used;  // groups of this game that have been taken

    void LookAt(const Position& view, bool corner) {
        for (Points rest = view.defenders; rest;) {
            const Points group = GroupAt(First(rest), view);
            rest &= ~group;
            if (Count(group) < kFewestStones || Count(group) > kMostStones) continue;
            const auto position = WallIn(group, view, corner, std::min(kLines, board_size) - 1);
            // The insertion comes last, so a group is marked as taken only when it is about to be
            // varied. One that is still too open can come back at a later move.
            if (!position || Count(position->Empty()) > kMostEmpty + 3 || !m_used.insert(group).second) continue;
            Vary(*position);
        }
    }

    int AnyOf(Points set) { return set ? Each(set)[m_random() % Count(set)] : kNone; }

    // Changes a position until the group's fate depends on a move: a living group gets into trouble, a dead one gets
    // help, and one whose fate is open already is changed either way.
    void Vary(Position position) {
        // The count of finds goes up by one for each successful Offer, which may itself write two
        // problems, one for each side to move.
        const int kChanges = 24, kMostProblems = 2;
        for (int change = 0, found = 0; change < kChanges && found < kMostProblems; ++change) {
            Tidy(position);
            const std::vector<Points> strings = StringsBySize(position.defenders);
            // The number of stones is tested first because there is no strings[0] when no defender
            // is left.
            if (Count(position.defenders) < kFewestStones || Count(strings[0]) < 3) return;
            position.key = First(strings[0]);
            const bool wide = Count(position.Empty()) > kMostEmpty;
            // A room of more than 17 empty points is not searched but taken as alive, and so the
            // attacker plays into it below.
            const Fate fate = wide ? kAlive : FateOf(position);
            if (fate == kOpen) found += Offer(position, strings);
            const bool trouble = fate == kOpen ? m_random() % 2 : fate == kAlive;
            const Points stones = trouble ? position.defenders : position.attackers & position.inside;
            const bool crowded = Count(position.attackers & position.inside) > kMostIntruders;
            // An open position first gets a move by the side that is not to be favoured. If
            // trouble is wanted, the defender plays, and then the attacker plays or a defending
            // stone goes.
            for (int changes = fate == kOpen ? 2 : 1; changes > 0; --changes) {
                Position next = position;
                next.attacker_moves = changes == 1 ? trouble : !trouble;
                // A stone is taken away three times in four, and without a draw of luck once more
                // than three attackers stand inside.
                if (changes == 1 && stones && !wide && (m_random() % 4 || crowded)) {
                    const Points stone = Only(AnyOf(stones));
                    position.defenders &= ~stone;
                    position.attackers &= ~stone;
                } else if (next.Play(AnyOf(position.Empty() & Around(position.defenders)))) {
                    position = next;
                }
            }
        }
    }

    // Points far from the group become wall.
    static void Tidy(Position& position) {
        const Points near = Beside(Beside(position.defenders) & ~position.Wall()) | Beside(position.defenders);
        // An empty point at the wall is filled only if it is neither near the defenders nor beside
        // an empty point that is.
        const Points far = position.Empty() & Beside(position.Wall()) & ~near & ~Beside(near & position.Empty());
        position.attackers |= far;
        position.ko = kNone;
    }

    enum Fate { kAlive, kOpen, kDead };
    Fate FateOf(Position position) {
        position.attacker_moves = true;
        const auto attack = m_solver.Outcome(position, kMostNodes);
        // Outcomes are those of the side to move, so a loss here means that the group lives. A
        // search that runs out of nodes counts as alive too.
        if (!attack || attack == kLoses) return kAlive;
        position.attacker_moves = false;
        return m_solver.Outcome(position, kMostNodes) == kLoses ? kDead : kOpen;
    }

    bool Offer(Position position, const std::vector<Points>& strings) {
        if (Count(position.Empty()) < kFewestEmpty) return false;
        bool found = false;
        for (const bool attacker : {true, false}) {
            position.attacker_moves = attacker;
            // Results remembered from judging the fate would let a hard problem pass for an easy
            // one.
            m_solver.Forget();
            if (m_solver.Outcome(position, kFewestNodes)) continue;  // too easy
            const auto solution = m_solver.Solve(position, 3 * kMostNodes);
            if (!solution || !solution->needs_move || Count(solution->moves) > 1) continue;
            if (!IsAboutTheWholeGroup(position, strings, *solution)) continue;
            m_out << Write(Problem{position, solution->result, solution->moves}) << std::endl;
            found = true;
        }
        return found;
    }

    // Whether every other string of two stones or more dies when the key string does
    bool IsAboutTheWholeGroup(Position position, const std::vector<Points>& strings, const Solution& solution) {
        // The strings are compared after the attacker's solving move or, if the defender is to
        // move, after he has passed.
        position.Play(position.attacker_moves ? First(solution.moves) : kNone);
        const auto whole = m_solver.Outcome(position, kMostNodes);
        for (size_t i = 1; i < strings.size() && Count(strings[i]) >= 2; ++i) {
            position.key = First(strings[i]);
            const auto part = m_solver.Outcome(position, kMostNodes);
            // An unfinished search rejects the problem. The comparison turns with the side to
            // move, so that no other string may fare better than the key string.
            if (!whole || !part || (position.attacker_moves ? part < whole : part > whole)) return false;
        }
        return true;
    }
};

}  // namespace

void Compose(const std::vector<games::Record>& games, int lines, std::ostream& problems) {
    Composer composer(problems);
    for (const games::Record& game : games) {
        // On 19 lines a game of 100 moves is looked at after 38 and after 76 moves.
        for (size_t move = 2 * lines; move < game.moves.size(); move += 2 * lines) {
            if (games::SetPosition(game, lines, move)) composer.LookAtBoard();
        }
        composer.EndGame();
    }
}

}  // namespace Problems
