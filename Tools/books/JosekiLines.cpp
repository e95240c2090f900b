// The lines of the joseki book: what professionals play in a corner move upon move, up to where they turn elsewhere

#include <map>
#include <ostream>
#include <set>

#include "Books.h"
#include "Joseki.h"

namespace books {

namespace {

constexpr int kLastLine = 8;  // of the book's corner
constexpr size_t kLeastMoves = 4, kMostMoves = 50, kMostContinuations = 9, kOpeningMoves = 40;
constexpr double kSettled = 0.5;  // of the games that get to a position leave it as it is
constexpr int kLeastLeft = 2;
constexpr int kLinesOfEachReply = 2, kTwins = 2;

const struct Kind {
    const char *first_move, *replies;
    size_t lines;
} kKinds[] = {{"33", "52 53 63 62 22", 186},
              {"23", "42 43 52 53", 175},
              {"22", "33 42 43 52 53", 15},
              {"43", "23 22", 33},
              {"42", "23 33 22 24 34", 66}};
const Line kFirstLine = ReadLine("33 52 25 31 22 82");

bool IsWithin(Point point, int last_line) { return std::max(point.column, point.row) <= last_line; }

// As the book has it: the first move that is not on the diagonal decides.
Line Normal(Line line) {
    const auto off = std::ranges::find_if(line, [](Point point) { return point != Swapped(point); });
    if (off == line.end()) return line;
    const bool is_three_four = off == line.begin() && std::min(off->column, off->row) == 2 && IsWithin(*off, 3);
    return (off->column < off->row) == is_three_four ? line : Mirrored(line);
}

struct Node {
    int reached = 0, left = 0;  // games
    std::map<int, Node> next;   // by the index of the move
};

// The first three stones of a corner may wait for each other; after that every move must follow at once.
void CountCorner(const games::Record& game, int view, Node& root) {
    Line line;
    size_t last = 0;
    bool left = false;
    for (size_t i = 0; i < game.moves.size() && line.size() < kMostMoves; ++i) {
        const Point move = Viewed(game.moves[i], view);
        const bool inside = IsWithin(move, kLastLine);
        if (line.size() >= 3 && !inside) {
            left = !IsWithin(move, kLastLine + 2);  // a wide extension still belongs to it
            break;
        }
        if (!inside) continue;
        if (!line.empty() && (i - last) % 2 == 0) {
            // After an approach that was ignored, it is as if the approach had been there first.
            if (line.size() != 2 || i > kOpeningMoves) return;
            std::swap(line[0], line[1]);
        }
        line.push_back(move);
        last = i;
    }
    Node* node = &root;
    for (const Point move : Normal(line)) ++(node = &node->next[IndexOf(move)])->reached;
    node->left += left;
}

// Nothing can be taken, and what is in atari could not run away.
bool IsQuiet(const Goban& board, Stone mover) {
    for (int index = 0; index < kLines * kLines; ++index) {
        if (board.At(PointAt(index)) == kEmpty) continue;
        const Goban::String string = board.StringAt(PointAt(index));
        if (string.liberties.size() > 1) continue;
        if (board.At(PointAt(index)) != mover) return false;
        Goban after = board;
        const Point way_out = string.liberties[0];
        if (after.Play(way_out, mover) && after.StringAt(way_out).liberties.size() > 2) return false;
    }
    return true;
}

struct End {
    Line line;
    int games;
    unsigned long long position;
};

unsigned long long NumberOf(const Goban& board) {
    unsigned long long numbers[2] = {};
    for (int index = 0; index < kLines * kLines; ++index) {
        const Point point = PointAt(index);
        numbers[0] ^= KeyOf(point, board.At(point));
        numbers[1] ^= KeyOf(Swapped(point), board.At(point));
    }
    return std::ranges::min(numbers);
}

void FindEnds(const Node& node, Line& line, const Goban& board, std::vector<End>& ends) {
    const Stone mover = MoverOf(line.size());
    const bool is_settled = node.left >= kLeastLeft && node.left >= kSettled * node.reached;
    if (line == kFirstLine || (line.size() >= kLeastMoves && is_settled && IsQuiet(board, mover))) {
        ends.push_back({line, node.left, NumberOf(board)});
        return;
    }
    for (const auto& [index, next] : node.next) {
        Goban after = board;
        if (next.reached < kLeastLeft || !after.Play(PointAt(index), mover)) continue;
        line.push_back(PointAt(index));
        FindEnds(next, line, after, ends);
        line.pop_back();
    }
}

// The lines of one first move, in the order of the book
class Chapter {
public:
    Chapter(const Kind& kind, const Node& root) : m_kind(kind), m_replies(ReadLine(kind.replies)) {
        Line line = ReadLine(kind.first_move);
        Goban board;
        board.Put(line[0], kBlack);
        std::vector<End> ends;
        FindEnds(root.next.at(IndexOf(line[0])), line, board, ends);
        std::ranges::stable_sort(ends, std::greater(), &End::games);
        for (const Point reply : m_replies) {
            int taken = 0;
            for (const End& end : ends) {
                if (end.line[1] != reply || taken == kLinesOfEachReply || !Take(end)) continue;
                // The screen mirrors no line whose first two moves are on the diagonal, so the book has to.
                const bool is_symmetric = Mirrored({line[0], reply}) == Line{line[0], reply};
                if (++taken <= kTwins && is_symmetric) Add({Mirrored(end.line), end.games - 1, end.position});
            }
        }
        for (const End& end : ends) Take(end);
        if (m_lines.size() < kind.lines) throw std::runtime_error(std::string("too few games with ") + kind.first_move);
        std::ranges::sort(m_lines, {}, [&](const Line& one) { return PlaceOf(one); });
    }

    const std::vector<Line>& Lines() const { return m_lines; }

private:
    bool Take(const End& end) {
        if (m_lines.size() == m_kind.lines || std::ranges::count(m_replies, end.line[1]) == 0) return false;
        for (size_t i = 1; i < end.line.size(); ++i) {
            const std::map<int, int>& known = m_games[Digits(end.line, i)];
            if (known.size() == kMostContinuations && !known.contains(IndexOf(end.line[i]))) return false;
        }
        if (!m_positions.insert(end.position).second) return false;
        Add(end);
        return true;
    }

    void Add(const End& end) {
        m_lines.push_back(end.line);
        for (size_t i = 1; i < end.line.size(); ++i) m_games[Digits(end.line, i)][IndexOf(end.line[i])] += end.games;
    }

    // At every branch the move that is played more often comes first.
    std::vector<int> PlaceOf(const Line& line) const {
        std::vector<int> place = {static_cast<int>(std::ranges::find(m_replies, line[1]) - m_replies.begin()),
                                  line != kFirstLine};
        for (size_t i = 2; i < line.size(); ++i) {
            place.insert(place.end(), {-m_games.at(Digits(line, i)).at(IndexOf(line[i])), IndexOf(line[i])});
        }
        return place;
    }

    const Kind& m_kind;
    const Line m_replies;
    std::vector<Line> m_lines;
    std::set<unsigned long long> m_positions;           // in which they end
    std::map<std::string, std::map<int, int>> m_games;  // after the moves so far, by the next one
};

}  // namespace

void CountJoseki(const Games& professionals, std::ostream& out) {
    Node root;
    for (const games::Record& game : professionals) {
        for (int view = 0; view < 4 && game.handicap.empty(); ++view) CountCorner(game, view, root);
    }
    out << "# The lines of the joseki book, as count_books (Tools/books/) counted them. A move is two digits, column "
           "then\n"
           "# row, from 0 in the upper left corner. Black begins.\n";
    for (const Kind& kind : kKinds) {
        out << '\n';
        const Chapter chapter(kind, root);
        for (const Line& line : chapter.Lines()) out << Digits(line, line.size()) << '\n';
    }
}

}  // namespace books
