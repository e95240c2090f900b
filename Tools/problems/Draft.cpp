// Problems like those of the old books: a small room in the corner or on the side behind a thin wall of stones, with a
// stone missing here or an attacker's stone there, and a way out along the first line.

#include <iostream>
#include <random>
#include <set>

#include "Problems.h"

namespace Problems {

namespace {

// Random drafts are made and thrown away until enough of them turn out to be problems. A draft
// starts from a room at the edge, puts a border of defenders around it, disturbs a few points and
// closes everything in with attackers. Cheap tests of size and liberties come before the solver,
// which then asks for a win that takes some searching and has a single first move. The seed fixes
// the sequence of drafts.
const int kRightEnd = kLines - 3, kFewestStones = 3, kMostEmpty = 14;
const long kMostNodes = 15000, kFewestNodes = 300;

const Points kAllowed = [] {
    Points allowed = 0;
    for (int row = 0; row < kRows - 1; ++row) allowed |= Points{(1 << kRightEnd) - 1} << At(row, 0);
    return allowed;
}();

class Drafter {
public:
    explicit Drafter(unsigned seed) : m_random(seed) {}

    Position Draft() {
        const bool corner = Chance(70);
        const Points room = Room(corner);
        Points border = Beside(room) & ~room;
        // About a third of the diagonal points are filled; the others leave the border with
        // cutting points.
        border |= PartOf(Around(room) & ~room & ~border, 35);
        Position position;
        position.inside = room | border;
        position.inside |= PartOf(AlongTheEdge(border, corner) & ~position.inside, 65);
        position.inside |= PartOf(Beside(border) & ~position.inside, 8);
        position.defenders = border;
        if (Chance(40)) WeakenFence(position);
        for (int change = Any(1, 4); change > 0; --change) Change(position, room, border);
        // The wall comes last, because the steps before it may still enlarge the inside that it
        // has to surround.
        position.attackers |= Around(position.inside) & ~position.inside;
        position.attacker_moves = Chance(50);
        return position;
    }

private:
    std::mt19937 m_random;

    // Both ends can occur: for 1 and 4 the remainder is 0 to 3 and the result 1 to 4. The first
    // must not exceed the second.
    int Any(int least, int most) { return least + static_cast<int>(m_random() % (most - least + 1)); }

    bool Chance(int percent) { return Any(1, 100) <= percent; }
    Points PartOf(Points set, int percent) {
        Points part = 0;
        for (const int point : Each(set)) part |= Chance(percent) ? Only(point) : 0;
        return part;
    }

    // Rows that grow shorter away from the edge
    Points Room(bool corner) {
        Points room = 0;
        int first = corner ? 0 : Any(3, 5), length = corner ? Any(2, 6) : Any(3, 7);
        // The size is checked before a row is added, so the last row may take the room past nine
        // points.
        for (int row = 0; row < 4 && length > 0 && Count(room) < 9; ++row) {
            for (int column = first; column < first + length; ++column) room |= Only(At(row, column));
            if (!Chance(70)) break;
            // A row never sticks out beyond the one before. On a side, columns 3 to 7 with shorter
            // = 2 and left = 1 are followed by columns 4 to 6. In a corner all rows start at the
            // edge.
            const int shorter = Any(0, 2), left = corner ? 0 : Any(0, shorter);
            first += left;
            length -= shorter;
        }
        return room;
    }

    // The next points along the first line, and in a corner along the other edge too
    static Points AlongTheEdge(Points border, bool corner) {
        const Points top = (1 << kRightEnd) - 1;
        Points left = 0;
        for (int row = 0; row < kRows - 2; ++row) left |= Only(At(row, 0));
        return (Beside(border & top) & top) | (corner ? Beside(border & left) & left : 0);
    }

    // Makes a few stones of the fence such that they can be caught: around them lie empty points and stones of the
    // defender.
    void WeakenFence(Position& position) {
        const Points near = Beside(position.defenders) & ~position.inside & kAllowed;
        if (!near) return;
        Points fence = AnyOf(near);
        for (int more = Any(0, 3); more > 0; --more) {
            // With no suitable point AnyOf gives the empty set, and a stone already in the fence
            // may be drawn again, so the fence ends up with one to four stones.
            fence |= AnyOf(Beside(fence) & ~position.inside & Around(position.defenders) & kAllowed);
        }
        const Points beyond = Beside(fence) & ~position.inside & ~fence;
        // The position has not been touched yet, so giving up here leaves it whole.
        if (beyond & ~kAllowed) return;
        position.attackers |= fence;
        position.defenders |= PartOf(beyond, 40);
        position.inside |= fence | beyond;
    }

    // Unlike a point number, the result is a set, and an empty one simply changes nothing in the
    // callers.
    Points AnyOf(Points set) { return set ? Only(Each(set)[m_random() % Count(set)]) : 0; }

    void Change(Position& position, Points room, Points border) {
        // Kinds 0 to 2 open the border and 3 puts an attacker into it. In the room 4 clears a
        // point, 5 and 6 add a defender, 7 and 8 an attacker. Kind 9 puts an attacker elsewhere
        // inside.
        const int kind = Any(0, 9);
        const Points point = AnyOf(kind < 4 ? border : kind < 9 ? room : position.inside & ~room & ~border);
        position.defenders &= ~point;
        position.attackers &= ~point;
        if (kind == 3 || kind > 6) position.attackers |= point;
        if (kind == 5 || kind == 6) position.defenders |= point;
    }
};

bool HasLiberties(const Position& position) {
    for (const bool defender : {true, false}) {
        const Points stones = defender ? position.defenders : position.attackers & position.inside;
        // Attackers inside may also live by touching the wall, while defenders need an empty
        // point.
        const Points room = position.Empty() | (defender ? 0 : position.Wall());
        for (Points rest = stones; rest;) {
            const Points string = Spread(rest & -rest, stones);
            if (!(Beside(string) & room)) return false;
            rest &= ~string;
        }
    }
    const Points wall = position.attackers & ~position.inside, beyond = kBoard & ~position.inside & ~wall;
    for (Points rest = wall; rest;) {  // nobody may take a part of the wall
        // The string spreads through attackers on both sides of the border of the inside, but its
        // liberty must lie beyond the wall, where the problem does not reach.
        const Points string = Spread(rest & -rest, position.attackers);
        if (!(Beside(string) & beyond)) return false;
        rest &= ~string;
    }
    return true;
}

Points LargestString(Points stones) {
    Points largest = 0;
    while (stones) {
        const Points string = Spread(stones & -stones, stones);
        // Of equal strings the first found stays. Without stones the result is empty, which the
        // caller rejects by its size.
        if (Count(string) > Count(largest)) largest = string;
        stones &= ~string;
    }
    return largest;
}

}  // namespace

void DrawProblems(int wanted, unsigned seed, std::ostream& problems) {
    Drafter drafter(seed);
    Solver solver;
    std::set<std::string> known;
    // Nothing limits the number of drafts; the loop ends only when the wanted number has been
    // written.
    while (wanted > 0) {
        Position position = drafter.Draft();
        const Points largest = LargestString(position.defenders);
        if (Count(largest) < kFewestStones || Count(position.Empty()) > kMostEmpty || !HasLiberties(position)) continue;
        position.key = First(largest);
        // Otherwise results from earlier drafts could make this one look too easy in the count of
        // nodes below.
        solver.Forget();
        const auto outcome = solver.Outcome(position, kMostNodes);
        // Dropped are drafts that stay unsolved, those that the side to move loses, and those
        // solved in fewer than 300 nodes.
        if (!outcome || outcome == kLoses || solver.Nodes() < kFewestNodes) continue;
        const auto solution = solver.Solve(position, 4 * kMostNodes);
        if (!solution || !solution->needs_move || Count(solution->moves) > 1) continue;
        if (!known.insert(Write(position)).second) continue;
        problems << Write(Problem{position, solution->result, solution->moves}) << std::endl;
        --wanted;
    }
}

}  // namespace Problems
