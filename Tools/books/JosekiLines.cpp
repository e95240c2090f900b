// Finds the lines of the joseki book: what professionals play in a corner, until most of them go on elsewhere.

#include <map>
#include <numeric>
#include <ostream>
#include <queue>
#include <tuple>
#include <unordered_map>

#include "Books.h"
#include "Joseki.h"

namespace books {

namespace {

constexpr int kLastLine = 8;  // of the book's corner
constexpr size_t kLeastMoves = 4, kMostMoves = 50, kMostAnswers = 9, kOpeningMoves = 40;
constexpr int kFewGames = 5;     // fewer games do not show what is usual
constexpr int kManyGames = 100;  // games that make a move well known
constexpr double kMost = 0.6;    // share of the games that reach a position

const struct Kind {
    const char *first_move, *replies;
    size_t lines;
} kKinds[] = {{"33", "52 53 63 62 22", 186},
              {"23", "42 43 52 53", 175},
              {"22", "33 42 43 52 53", 15},
              {"43", "23 22", 33},
              {"42", "23 22 24 34", 66}};
const Line kFirstLine = ReadLine("33 52 25 31 22 82");

bool IsWithin(Point point, int last_line) { return std::max(point.column, point.row) <= last_line; }

// Mirrors the line if the book has it the other way round. The first move that is not on the diagonal decides.
Line Normal(Line line) {
    const auto off = std::ranges::find_if(line, [](Point point) { return point != Swapped(point); });
    if (off == line.end()) return line;
    const bool is_three_four = off == line.begin() && std::min(off->column, off->row) == 2 && IsWithin(*off, 3);
    return (off->column < off->row) == is_three_four ? line : Mirrored(line);
}

// How games go on from a position, in whatever order its stones were played
struct Fate {
    int left = 0, settled = 0;   // games that go on elsewhere; these and those that extend from the corner
    int run_out = 0;             // games that fight on beyond the book's corner
    std::map<int, int> answers;  // games, by the index of the move

    bool AreMost(int games) const {
        const int reached = std::accumulate(answers.begin(), answers.end(), settled + run_out,
                                            [](int sum, const auto& answer) { return sum + answer.second; });
        return games >= kMost * reached;
    }
    std::vector<Point> UsualFirst() const {
        std::vector<std::pair<int, int>> moves;
        for (const auto& [index, games] : answers)
            if (games >= kFewGames) moves.emplace_back(-games, index);
        std::ranges::sort(moves);
        std::vector<Point> points;
        for (const auto& [games, index] : moves) points.push_back(PointAt(index));
        return points;
    }
};

// All games in which a corner ever looked like this, for either colour and with any moves elsewhere on the way
struct Visits {
    int games = 0, stayed = 0;  // stayed: the next move is in the corner too
};

struct Counts {
    std::unordered_map<unsigned long long, Fate> fates;     // by the number of the position
    std::unordered_map<unsigned long long, Visits> visits;  // by NumberInAnyView
    std::unordered_map<std::string, int> played;            // games, by their first moves in the corner
};

unsigned long long NumberOf(const Goban& board, Stone mover) {
    unsigned long long number = mover;
    for (int index = 0; index < kLines * kLines; ++index) number ^= KeyOf(PointAt(index), board.At(PointAt(index)));
    return number;
}

// The same number for a corner, its mirror image, and both with the colours exchanged
unsigned long long NumberInAnyView(const Goban& board, Stone mover) {
    unsigned long long number = 0, mirrored = 0;
    for (int column = 0; column <= kLastLine; ++column)
        for (int row = 0; row <= kLastLine; ++row) {
            const Point point = {column, row};
            const Stone stone = board.At(point);
            if (stone == kEmpty) continue;
            const bool is_movers = stone == mover;
            number ^= KeyOf(point, is_movers);
            mirrored ^= KeyOf(Swapped(point), is_movers);
        }
    return std::min(number, mirrored);
}

void CountVisits(const games::Record& game, int view, Counts& counts) {
    Goban board;
    size_t stones = 0;
    for (size_t i = 0; i + 1 < game.moves.size() && stones < kMostMoves; ++i) {
        const Point move = Viewed(game.moves[i], view);
        if (!board.Play(move, MoverOf(game, i))) return;
        if (!IsWithin(move, kLastLine) || ++stones < kLeastMoves) continue;
        Visits& visits = counts.visits[NumberInAnyView(board, MoverOf(game, i + 1))];
        ++visits.games;
        visits.stayed += IsWithin(Viewed(game.moves[i + 1], view), kLastLine);
    }
}

// Whether the move is within two lines of a stone of its own colour. An extension is further away.
bool IsJoinedTo(const Line& line, Point move) {
    for (size_t i = line.size() % 2; i < line.size(); i += 2)
        if (std::max(std::abs(line[i].column - move.column), std::abs(line[i].row - move.row)) <= 2) return true;
    return false;
}

// Players may move elsewhere between the first three moves in a corner. After these, a move elsewhere ends the line.
void CountCorner(const games::Record& game, int view, Counts& counts) {
    Line line;
    size_t last = 0;
    bool left = false, settled = false, run_out = false;
    for (size_t i = 0; i < game.moves.size() && line.size() < kMostMoves; ++i) {
        const Point move = Viewed(game.moves[i], view);
        const bool inside = IsWithin(move, kLastLine);
        if (line.size() >= 3 && !inside) {
            run_out = IsJoinedTo(line, move);
            settled = !run_out;
            left = !IsWithin(move, kLastLine + 2);  // a wide extension still belongs to the corner
            break;
        }
        if (!inside) continue;
        if (!line.empty() && (i - last) % 2 == 0) {
            // One player has moved here twice in a row. If that was after an ignored approach, the approach counts as
            // the first move.
            if (line.size() != 2 || i > kOpeningMoves) return;
            std::swap(line[0], line[1]);
        }
        line.push_back(move);
        last = i;
    }
    line = Normal(line);
    Goban board;
    for (size_t i = 0; i < line.size(); ++i) {
        ++counts.fates[NumberOf(board, MoverOf(i))].answers[IndexOf(line[i])];
        ++counts.played[Digits(line, i + 1)];
        if (!board.Play(line[i], MoverOf(i))) return;
    }
    Fate& fate = counts.fates[NumberOf(board, MoverOf(line.size()))];
    fate.left += left;
    fate.settled += settled;
    fate.run_out += run_out;
}

Goban BoardAfter(const Line& line) {
    Goban board;
    for (size_t i = 0; i < line.size(); ++i) board.Play(line[i], MoverOf(i));
    return board;
}

// The lines with one first move. Each leaves an earlier line with a rarer answer, and goes on with the usual ones.
class Chapter {
public:
    Chapter(const Kind& kind, const Counts& counts) : m_kind(kind), m_counts(counts) {
        for (const Point reply : ReadLine(kind.replies)) Take({ReadLine(kind.first_move)[0], reply});
        while (m_lines.size() < kind.lines) {
            if (m_branches.empty()) throw std::runtime_error(std::string("too few games with ") + kind.first_move);
            const Line branch = ReadLine(std::get<std::string>(m_branches.top()));
            m_branches.pop();
            Take(branch);
        }
    }

    // In the order of the book
    std::vector<Line> Lines() const {
        std::vector<Line> lines = m_lines;
        std::ranges::sort(lines, {}, [&](const Line& line) { return PlaceOf(line); });
        return lines;
    }

private:
    void Take(const Line& branch) {
        const Line line = ToItsEnd(branch);
        if (line.empty()) return;
        // The screen does not mirror lines whose first two moves are on the diagonal, so the book has to hold both
        // images.
        const bool has_twin = Mirrored({line[0], line[1]}) == Line{line[0], line[1]};
        if (m_lines.size() + has_twin >= m_kind.lines) return;
        size_t& answers = m_answers.try_emplace(Digits(branch, branch.size() - 1), 1).first->second;
        if (answers == kMostAnswers) return;
        ++answers;
        m_lines.push_back(line);
        if (has_twin) m_lines.push_back(Mirrored(line));
        for (size_t i = branch.size(); i < line.size(); ++i) AddBranches(line, i);
    }

    const Fate& FateOf(const Line& line) const {
        return m_counts.fates.at(NumberOf(BoardAfter(line), MoverOf(line.size())));
    }

    bool MostStay(const Line& line) const {
        const auto visits = m_counts.visits.find(NumberInAnyView(BoardAfter(line), MoverOf(line.size())));
        return visits != m_counts.visits.end() && 2 * visits->second.stayed > visits->second.games;
    }

    // Follows the usual answers until most games go on elsewhere. If they never do, a well-known move or a reply from
    // the list gets the most usual line after which they do, and any other move gets no line.
    Line ToItsEnd(const Line& branch) const {
        const Line line = FindEnd(branch, false);
        const bool is_known = branch.size() == 2 || Played(branch) >= kManyGames;
        return line.empty() && is_known ? FindEnd(branch, true) : line;
    }

    Line FindEnd(const Line& line, bool by_any_way) const {
        const Fate& fate = FateOf(line);
        const bool may_end = line.size() >= kLeastMoves && !MostStay(line);
        if (may_end && fate.AreMost(fate.left)) return line;
        for (const Point answer : fate.UsualFirst()) {
            if (line.size() == kMostMoves) break;
            Line longer = line;
            longer.push_back(answer);
            longer = FindEnd(longer, by_any_way);
            if (!longer.empty()) return longer;
            if (!by_any_way) break;
        }
        return may_end && fate.AreMost(fate.settled) ? line : Line();
    }

    void AddBranches(const Line& line, size_t move) {
        const Goban board = BoardAfter(Line(line.begin(), line.begin() + move));
        Line branch(line.begin(), line.begin() + move + 1);
        const int usual = Played(branch);
        for (const auto& [index, count] : m_counts.fates.at(NumberOf(board, MoverOf(move))).answers) {
            branch[move] = PointAt(index);
            const int games = Played(branch);
            if (games && branch[move] != line[move])
                m_branches.emplace(games >= kFewGames && games > usual, games, Digits(branch, move + 1));
        }
    }

    int Played(const Line& line) const {
        const auto played = m_counts.played.find(Digits(line, line.size()));
        return played == m_counts.played.end() ? 0 : played->second;
    }

    // At every branch the move that is played more often comes first.
    std::vector<int> PlaceOf(const Line& line) const {
        const Line replies = ReadLine(m_kind.replies);
        std::vector<int> place = {static_cast<int>(std::ranges::find(replies, line[1]) - replies.begin()),
                                  line != kFirstLine};
        for (size_t i = 2; i < line.size(); ++i) {
            place.insert(place.end(), {-Played(Normal({line.begin(), line.begin() + i + 1})), IndexOf(line[i])});
        }
        return place;
    }

    const Kind& m_kind;
    const Counts& m_counts;
    std::vector<Line> m_lines;
    std::map<std::string, size_t> m_answers;  // answers in the book, by the moves before them, if there are several
    std::priority_queue<std::tuple<bool, int, std::string>> m_branches;  // more usual than the line; games; moves
};

}  // namespace

void CountJoseki(const Games& professionals, std::ostream& out) {
    Counts counts;
    for (const games::Record& game : professionals) {
        for (int view = 0; view < 4 && game.handicap.empty(); ++view) {
            CountCorner(game, view, counts);
            CountVisits(game, view, counts);
        }
    }
    out << "# The lines of the joseki book, as count_books (Tools/books/) counted them. A move is two digits, column "
           "then\n"
           "# row, from 0 in the upper left corner. Black begins.\n";
    for (const Kind& kind : kKinds) {
        out << '\n';
        const Chapter chapter(kind, counts);
        for (const Line& line : chapter.Lines()) out << Digits(line, line.size()) << '\n';
    }
}

}  // namespace books
