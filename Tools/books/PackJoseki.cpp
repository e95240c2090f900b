// Turns the lines of the joseki book and their comments into the table that the app is built with:
//   make_joseki_book <lines> <comments> <source to write>
//   make_joseki_book <lines> <comments>                     prints every move with its comment, to read them over
// A move without a written comment gets one from its shape. A move that an earlier line has too is not commented again.

#include <iostream>
#include <map>
#include <set>

#include "GameLogic/MasterJungsukManager.h"
#include "Shapes.h"

using namespace books;

namespace {

constexpr size_t kRowBytes = 70;  // of Korean that fit one of the two rows of the screen's box

// Skips empty rows and those that begin with #, so both input files may carry remarks.
std::vector<std::string> ReadRows(const std::string& path) {
    std::ifstream in(path);
    if (!in) throw std::runtime_error("cannot read " + path);
    std::vector<std::string> rows;
    for (std::string row; std::getline(in, row);) {
        if (!row.empty() && row[0] != '#') rows.push_back(row);
    }
    return rows;
}

// Without a line break `find` gives the largest number, which `min` turns into the length of the
// text. The second count includes the line break itself: 40 bytes, a break and 30 bytes count as
// 40 and 31.
bool Fits(const std::string& text) {
    const size_t first_row = std::min(text.find('\n'), text.size());
    return text.size() <= SGF_TEXT_BYTES && std::ranges::count(text, '\n') <= 1 && first_row <= kRowBytes &&
           text.size() - first_row <= kRowBytes;
}

// Takes the written comments first, then the lines one by one. Problems with comments are
// collected in m_faults, so one run reports them together, whereas a bad line throws at once.
class Packer {
public:
    explicit Packer(const std::vector<std::string>& comments) {
        for (const std::string& row : comments) {
            const size_t tab = row.find('\t');
            // The moves stand before the first tab, spelled as Digits writes them. Further tabs
            // become line breaks: "A", tab, "B" is a comment of two rows. Without a tab the whole
            // row is taken here and reported below.
            std::string text = row.substr(tab + 1);
            std::ranges::replace(text, '\t', '\n');
            if (tab == std::string::npos || !m_written.emplace(row.substr(0, tab), text).second) {
                m_faults += "no comment, or a second one: " + row + "\n";
            }
        }
    }

    void Add(const Line& line) {
        // The table stores the place of the first move in this list, so 33 is stored as 2. Another
        // order would change what the stored numbers mean.
        const Line kinds = ReadLine("22 23 33 42 43");
        const auto kind = std::ranges::find(kinds, line.at(0));
        if (kind == kinds.end() || line.size() > JUNGSUK_MOVE_MAX) {
            throw std::runtime_error("not a line of the book: " + Digits(line, line.size()));
        }
        BoardAfter(line, line.size());
        m_table += {static_cast<char>(kind - kinds.begin()), static_cast<char>(line.size())};
        std::string comments;
        for (size_t i = 0; i < line.size(); ++i) {
            // The moves of a line are all stored, even those it shares with an earlier line; just
            // the comment is left out for these.
            m_table += static_cast<char>(line[i].row * JUNGSUK_CODE_ROW + line[i].column);
            if (!m_known.insert(Digits(line, i + 1)).second) continue;
            std::string text = Comment(line, i);
            m_listing += Digits(line, i + 1) + "\t" + text + "\n";
            // Pads with zeros, so that each comment takes the same space. A longer text would be
            // cut, but Comment has then noted a fault and main writes nothing.
            text.resize(SGF_TEXT_BYTES);
            comments += static_cast<char>(i) + text;
        }
        // Each comment is one byte for the move's index and SGF_TEXT_BYTES of text, so the length
        // divided by that gives their number.
        m_table += static_cast<char>(comments.size() / (1 + SGF_TEXT_BYTES)) + comments;
        ++m_count;
    }

    // Call it after the last Add: until then, comments on lines still to come would be reported as
    // unused.
    std::string Faults() const {
        std::string faults = m_faults;
        for (const auto& [moves, text] : m_written) {
            if (!m_known.contains(moves)) faults += "a comment on a line that is not in the book: " + moves + "\n";
        }
        return faults;
    }

    const std::string& Listing() const { return m_listing; }

    // The header begins with the number of lines, low byte first: 300 is stored as 44 and 1.
    void Write(std::ostream& out) const {
        std::string header(JUNGSUK_HEADER_BYTES, '\0');
        header[0] = static_cast<char>(m_count & 0xFF);
        header[1] = static_cast<char>(m_count >> 8);
        out << "#include \"GameLogic/MasterJungsukManager.h\"\n\nstatic const char kTable[] =\n\"" << std::oct;
        size_t written = 0;
        // An octal escape has at most three digits and each is followed by a backslash or a quote,
        // so no byte can run into the next. The plus prints the byte as a number, not as a
        // character.
        for (const unsigned char byte : header + m_table) out << '\\' << +byte << (++written % 32 ? "" : "\"\n\"");
        // The table contains zeros, so its length is given outright, less the one that ends the
        // literal.
        out << "\";\n\nconstinit const std::string_view MASTER_JUNGSUK_DATA(kTable, sizeof kTable - 1);\n";
    }

private:
    // A comment written for these moves wins, then one for their mirror image, and last the one
    // made from the shape.
    std::string Comment(const Line& line, size_t move) {
        auto written = m_written.find(Digits(line, move + 1));
        if (written == m_written.end()) written = m_written.find(Digits(Mirrored(line), move + 1));
        const std::string text = written != m_written.end() ? written->second : CommentOn(line, move);
        if (!Fits(text)) m_faults += "the comment is too long: " + Digits(line, move + 1) + "\n";
        return text;
    }

    std::map<std::string, std::string> m_written;  // comments, by the moves up to the one that each is about
    // Every beginning of the lines added so far, each spelled by Digits.
    std::set<std::string> m_known;
    std::string m_table, m_listing, m_faults;
    int m_count = 0;
};

}  // namespace

int main(int count, char** arguments) try {
    if (count != 3 && count != 4) throw std::runtime_error("make_joseki_book <lines> <comments> [<source to write>]");
    Packer packer(ReadRows(arguments[2]));
    for (const std::string& row : ReadRows(arguments[1])) packer.Add(ReadLine(row));
    // Comes before any output, so a book with faults gives neither a listing nor a source.
    if (!packer.Faults().empty()) throw std::runtime_error(packer.Faults());
    if (count == 3) {
        std::cout << packer.Listing();
        return 0;
    }
    std::ofstream out(arguments[3]);
    packer.Write(out);
    return out.flush() ? 0 : 1;
} catch (const std::exception& fault) {
    std::cerr << fault.what() << "\n";
    return 1;
}
