// Turns the text of the opening book into the table that the move generator is built with:
//   make_opening_book <book> <source to write>
// The table holds no positions, only their hashes, so the generator's own keys are linked in.

#include <iostream>
#include <map>

#include "BadukAiEngine/board/Board.h"
#include "Goban.h"

using namespace books;

namespace {

struct Position {
    Goban board;
    Stone mover;
};

// Reads the first two letters and ignores the rest, so it serves both for a bare move and for one
// with its weight attached.
Point ReadPoint(const std::string& word) {
    std::vector<Point> points;
    if (!games::ReadPoints(word.substr(0, 2), kLines, points) || points.empty()) {
        throw std::runtime_error("no point: " + word);
    }
    return points[0];
}

// Works on a copy, so the caller's position stays as it was.
Position After(Position position, Point move) {
    if (!position.board.Play(move, position.mover)) throw std::runtime_error("not allowed: " + Letters(move));
    return {position.board, Other(position.mover)};
}

// The first two fields of a record. The mover's stones count as white.
std::string HashAndStones(const Position& position) {
    zavgo::Hash_data hash = 0;
    int stones = 0;
    for (int index = 0; index < kLines * kLines; ++index) {
        const Point point = PointAt(index);
        const int pos = zavgo::point_at(point.row, point.column);
        // Has to come before the test for empty points, because the ko point is empty itself.
        if (point == position.board.Ko()) hash ^= zavgo::ko_keys[pos];
        if (position.board.At(point) == kEmpty) continue;
        // Colours are relative to the mover, so one record serves a position and the same one with
        // colours and turn exchanged.
        hash ^= (position.board.At(point) == position.mover ? zavgo::white_stone_keys : zavgo::black_stone_keys)[pos];
        ++stones;
    }
    return std::to_string(hash) + "u, " + std::to_string(stones);
}

// Follows the indented text with m_path, a stack in which the position at depth n is element n.
// Each line cuts the stack back to its parent and puts its own position on top; the records are
// then written for that top.
class Packer {
public:
    explicit Packer(std::ostream& out) : m_out(out) {}

    void Read(const std::string& line) {
        std::istringstream words(line);
        std::string word;
        if (!(words >> word) || word[0] == '#') return;
        if (word == "group") {
            words >> word;
            BeginGroup(word);
            if (words >> word) throw std::runtime_error("one word too many: " + word);
            return;
        }
        const size_t depth = line.find_first_not_of(' ');
        // A line may go at most one level deeper than the one before. An empty path means that no
        // group has begun.
        if (m_path.empty() || depth > m_path.size()) throw std::runtime_error("no position leads here");
        // At depth 3 the positions of depths 0 to 2 stay and the new one becomes the fourth. A
        // line at depth 0 is the group's first position itself: its first word is no move, and the
        // position must be kept.
        m_path.resize(std::max<size_t>(depth, 1));
        if (depth > 0) m_path.push_back(After(m_path.back(), ReadPoint(word)));
        while (words >> word) AddRecord(ReadPoint(word), std::atoi(word.c_str() + 2));
    }

private:
    // White moves first when there are handicap stones, as in Openings.cpp. The path starts
    // afresh, so no line can continue the group before.
    void BeginGroup(const std::string& letters) {
        std::vector<Point> stones;
        if (!games::ReadPoints(letters, kLines, stones)) throw std::runtime_error("no stones: " + letters);
        m_path = {{WithHandicap(stones), stones.empty() ? kBlack : kWhite}};
        m_group = stones.size();
        m_number = 0;
    }

    void AddRecord(Point move, int weight) {
        // Also catches a missing or unreadable number, for which atoi gives 0.
        if (weight <= 0) throw std::runtime_error("no weight: " + Letters(move));
        // Called for its check alone: it throws if the move is not allowed here.
        After(m_path.back(), move);
        // Points are given as row and column from the centre: on 19 lines pd, column 15 and row 3,
        // becomes -6, 6. The first record of the group without handicap is named F-H0-1.
        m_out << "    {" << HashAndStones(m_path.back()) << ", \"F-H" << m_group << "-" << ++m_number << "\", grid_at("
              << move.row - kLines / 2 << ", " << move.column - kLines / 2 << "), " << weight << "},\n";
    }

    std::ostream& m_out;
    std::vector<Position> m_path;  // from the group's first position to that of the last line
    size_t m_group = 0;
    int m_number = 0;
};

}  // namespace

int main(int count, char** arguments) {
    std::ifstream in(count == 3 ? arguments[1] : "");
    if (!in) {
        std::cerr << "make_opening_book <book> <source to write>\n";
        return 2;
    }
    // The keys must be set up before the first line is read, since HashAndStones takes them from
    // the generator's tables.
    zavgo::zg_srand(zavgo::KEY_SEED);
    zavgo::hash_init();
    // Gathered in memory, so a fault in the book ends the run before the output file is opened and
    // an earlier one stays intact.
    std::ostringstream records;
    Packer packer(records);
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        try {
            packer.Read(line);
        } catch (const std::exception& fault) {
            std::cerr << arguments[1] << ":" << number << ": error: " << fault.what() << "\n";
            return 1;
        }
    }
    std::ofstream out(arguments[2]);
    // The empty record at the end closes the table.
    out << "#include \"BadukAiEngine/patterns/Matchers.h\"\n\nnamespace zavgo {\n\nfullboard_pattern fuseki19[] = {\n"
        << records.str() << "    {}};\n\n}  // namespace zavgo\n";
    // Flushing here lets a failed write, or a file that could not be opened, show in the exit
    // code.
    return out.flush() ? 0 : 1;
}
