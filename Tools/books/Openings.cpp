// Builds the opening book: beginning with the first position of each group, it always adds the most played move that is
// not in the book yet.

#include <map>
#include <ostream>
#include <queue>
#include <set>
#include <unordered_map>

#include "Books.h"

namespace books {

namespace {

// `handicap` picks the games to count and `stones` sets up the first position, so the two must
// agree: "pddp" is two points for handicap 2. `records` is how many moves the group may put into
// the book, over all its positions together.
const struct Group {
    int handicap;
    const char* stones;
    int records;
} kGroups[] = {{0, "-", 18055},
               {2, "pddp", 1957},
               {3, "pddppp", 1426},
               {4, "ddpddppp", 1057},
               {5, "ddpdjjdppp", 991},
               {6, "ddpddjpjdppp", 873},
               {7, "ddpddjjjpjdppp", 312},
               {8, "ddjdpddjpjdpjppp", 118},
               {9, "ddjdpddjjjpjdpjppp", 166}};

// In turn: how many stones may have been placed, handicap included, before a move that is still
// counted; how many moves a position keeps; and the bounds between which the printed weights lie.
constexpr int kMostStones = 26, kMostMoves = 17, kLeastWeight = 2, kMostWeight = 3977;

struct Choice {
    Point move;
    int count;
};

// More varied than what professionals play, so that the computer player sometimes surprises
const std::vector<Choice> kFirstMoves = {{{15, 3}, kMostWeight}, {{15, 2}, 1136}, {{14, 3}, 201}, {{9, 9}, 158},
                                         {{16, 4}, 137},         {{16, 2}, 101},  {{14, 4}, 46}};

// A position as the mover sees it, in the view that gives it the smallest number
struct Normal {
    // The same for all mirrored and turned forms of a position, and for the position with both the
    // colours and the mover swapped.
    unsigned long long number = 0;
    std::vector<int> views;  // several when it is symmetric
    int stones = 0;

    // Keys are combined by exclusive or, so a position gets one number whatever order its stones
    // were played in. One pass over the board builds the numbers of all views together.
    Normal(const Goban& board, Stone mover) {
        std::array<unsigned long long, kViews> numbers = {};
        for (int index = 0; index < kLines * kLines; ++index) {
            const Point point = PointAt(index);
            const Stone stone = board.At(point);
            // The ko point is empty but goes into the number, because a position where a move is
            // forbidden by ko must not share its counts with one where it is allowed.
            if (stone == kEmpty && point != board.Ko()) continue;
            stones += stone != kEmpty;
            const int what = stone == kEmpty ? 0 : stone == mover ? 1 : 2;
            for (int view = 0; view < kViews; ++view) numbers[view] ^= KeyOf(Viewed(point, view), what);
        }
        number = std::ranges::min(numbers);
        for (int view = 0; view < kViews; ++view) {
            if (numbers[view] == number) views.push_back(view);
        }
    }

    // Moves that symmetry makes equal get one index and are counted together: on the empty board
    // the four 4-4 points are a single move. Taking the least index over the views makes the
    // choice definite.
    int IndexOfMove(Point move) const {
        int least = kLines * kLines;
        for (const int view : views) least = std::min(least, IndexOf(Viewed(move, view)));
        return least;
    }
    // Undoes IndexOfMove by trying the points in turn. The index must be on the board, or the
    // search would not end. The point found may be a mirror image of the one played in a game, but
    // it is an equal move in this position.
    Point MoveAt(int index) const {
        int at = 0;
        while (IndexOf(Viewed(PointAt(at), views[0])) != index) ++at;
        return PointAt(at);
    }
};

using Counts = std::unordered_map<unsigned long long, std::map<int, int>>;  // how often a move is played, by position

// Without handicap the first 27 moves of a game count, with nine stones the first 18.
Counts CountMoves(const Games& games, size_t handicap) {
    Counts counts;
    for (const games::Record& game : games) {
        if (game.handicap.size() != handicap) continue;
        Goban board = WithHandicap(game.handicap);
        for (size_t i = 0; i < game.moves.size() && i + handicap <= kMostStones; ++i) {
            // Taken before the move is played, since the move is counted for the position it was
            // chosen in.
            const Normal normal(board, MoverOf(game, i));
            // After a move that the board refuses, the later ones would be counted for wrong
            // positions, so the rest of the game is dropped.
            if (!board.Play(game.moves[i], MoverOf(game, i))) break;
            ++counts[normal.number][normal.IndexOfMove(game.moves[i])];
        }
    }
    return counts;
}

// Positions form a tree in m_positions, and m_offers holds at most one offer for each: its most
// played move not yet in the book. The top of the queue is therefore the best move over the whole
// tree.
class Book {
public:
    // Each turn of the loop puts one move into the book. It ends early when no position has a
    // counted move left.
    Book(const Group& group, const Games& games) : m_counts(CountMoves(games, group.handicap)) {
        std::vector<Point> stones;
        games::ReadPoints(group.stones, kLines, stones);
        Add({WithHandicap(stones), stones.empty() ? kBlack : kWhite, 0});
        for (int records = 0; records < group.records && !m_offers.empty(); ++records) TakeBestOffer();
    }

    // Writes a position, then everything below it before its next sibling. PackOpenings.cpp finds
    // the parent of a line by that order and the indentation.
    void Print(std::ostream& out, size_t index = 0, const std::string& reached_by = "--") const {
        const Position& position = m_positions[index];
        if (position.taken == 0) return;
        out << std::string(position.depth, ' ') << reached_by;
        // The first choice has the greatest count, so if it is too large all are scaled by it.
        // With 7954 at the top the scale is 0.5: a count of 3 becomes 2, and a count of 1 rounds
        // to 1 and is raised to 2.
        const double scale = std::min(1.0, 1.0 * kMostWeight / position.choices[0].count);
        for (size_t i = 0; i < position.taken; ++i) {
            const auto& [move, count] = position.choices[i];
            out << ' ' << Letters(move) << std::max(kLeastWeight, static_cast<int>(count * scale + 0.5));
        }
        out << '\n';
        for (const auto& [move, next] : position.next) Print(out, next, Letters(move));
    }

private:
    struct Position {
        Goban board;
        Stone mover;
        int depth;
        std::vector<Choice> choices = {};  // the most played first
        size_t taken = 0;                  // how many of them are in the book
        // Indices into m_positions, which may move its elements as it grows. A position is listed
        // under the one that first led to it.
        std::vector<std::pair<Point, size_t>> next = {};
    };
    using Offer = std::tuple<int, int, int>;  // how often the move is played, then -depth and -index: earlier ones win

    // False if another order of moves has already led to this position.
    bool Add(Position position) {
        const Normal normal(position.board, position.mover);
        if (!m_known.insert(normal.number).second) return false;
        for (const auto& [index, count] : m_counts[normal.number]) {
            position.choices.push_back({normal.MoveAt(index), count});
        }
        // The choices arrive in order of their index, and a stable sort keeps that order among
        // equal counts, so the same games give the same book.
        std::ranges::stable_sort(position.choices, std::greater(), &Choice::count);
        if (position.choices.size() > kMostMoves) position.choices.resize(kMostMoves);
        if (normal.stones == 0) position.choices = kFirstMoves;
        m_positions.push_back(std::move(position));
        OfferNextOf(m_positions.size() - 1);
        return true;
    }

    void OfferNextOf(size_t index) {
        const Position& position = m_positions[index];
        if (position.taken == position.choices.size()) return;
        m_offers.push({position.choices[position.taken].count, -position.depth, -static_cast<int>(index)});
    }

    void TakeBestOffer() {
        // The offers hold the index negated, so that of equal offers the queue prefers the older
        // position.
        const size_t index = -std::get<2>(m_offers.top());
        m_offers.pop();
        Position& position = m_positions[index];
        const Point move = position.choices[position.taken++].move;
        // Must follow the increase of `taken`, or the same move would be offered again.
        OfferNextOf(index);
        Position after = {position.board, Other(position.mover), position.depth + 1};
        after.board.Play(move, position.mover);
        // Add may move the elements of m_positions, after which `position` is no longer valid;
        // hence the fresh look-up by index.
        if (Add(std::move(after))) m_positions[index].next.emplace_back(move, m_positions.size() - 1);
    }

    Counts m_counts;
    std::set<unsigned long long> m_known;
    std::vector<Position> m_positions;
    std::priority_queue<Offer> m_offers;
};

}  // namespace

void CountOpenings(const Games& games, std::ostream& out) {
    out << R"(# The opening book, counted by count_books (Tools/books/). A group begins with its handicap stones. Each line is a
# position. Its first word is the move that leads there from the nearest line above that is indented one space less.
# The other words are the moves played in this position, each with its weight. A point is two letters, column then row.
)";
    for (const Group& group : kGroups) {
        out << "group " << group.stones << '\n';
        Book(group, games).Print(out);
    }
}

}  // namespace books
