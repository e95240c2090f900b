/*
 * Reads descriptions of patterns line by line and builds the Pattern objects from them. ReadFile
 * loads the text and hands it to a Reader, which gathers properties, rows and code for one pattern
 * at a time. A pattern is worked out when the next one begins or the file ends: its edges come off
 * first, then anchor and move are found, then the letters, and last the letter given by move=,
 * which needs them. Errors do not stop the reading; they go to stderr and into one counter, by
 * which the reader also decides whether to keep a pattern.
 */
#include <algorithm>
#include <fstream>
#include <iostream>
#include <memory>
#include <sstream>

#include "Patterns.h"

namespace Patterns {

// Runs over all files read and is not set back here, so a step is judged by comparing the count
// before and after it.
static int faults = 0;

int FaultCount() { return faults; }

// A spot without a source gives the bare text, as for a file that cannot be opened; column 0
// leaves out the column and the mark.
void Fault(Spot spot, const std::string& text) {
    ++faults;
    if (!spot.source) {
        std::cerr << text << "\n";
        return;
    }
    std::cerr << spot.source->path << ":" << spot.line << ":";
    if (spot.column) std::cerr << spot.column << ":";
    std::cerr << " error: " << text << "\n";
    // The position is printed in any case, but a line outside the file cannot be quoted.
    if (spot.line < 1 || spot.line > static_cast<int>(spot.source->lines.size())) return;
    std::cerr << "    " << spot.source->lines[spot.line - 1] << "\n";
    // The quoted line is indented by four and columns count from 1, so the mark needs 4 + column -
    // 1 spaces: for column 5 it follows 8 spaces and stands below the fifth character.
    if (spot.column) std::cerr << std::string(3 + spot.column, ' ') << "^\n";
}

// name, listed points, assets, attributes, matched while reading, move may be the anchor
const std::vector<Database> kDatabases = {
    {"pat", nullptr, nullptr, nullptr, true, false, false},
    {"fusekipat", nullptr, nullptr, nullptr, true, false, false},
    {"endpat", nullptr, nullptr, nullptr, true, false, false},
    {"barrierspat", nullptr, nullptr, nullptr, false, true, true},
    {"influencepat", nullptr, nullptr, nullptr, false, true, false},
    {"defpat", nullptr, nullptr, nullptr, false, false, false},
    {"attpat", nullptr, nullptr, nullptr, false, false, false},
    {"conn", nullptr, nullptr, nullptr, false, false, true},
    {"handipat", nullptr, nullptr, nullptr, false, false, false},
    {"owl_defendpat", "Oo", "ai_04.dat", "ai_05.dat", true, true, false},
    {"owl_attackpat", "Xx", "ai_06.dat", "ai_07.dat", true, true, false},
    {"owl_vital_apat", "Xx7", nullptr, nullptr, false, true, false},
    {"aa_attackpat", "Xx", nullptr, nullptr, false, true, false},
    {"joseki", nullptr, nullptr, nullptr, true, false, false, true},
};

// Compares the text of the names, not their addresses, because one side is a string_view. The
// result points into kDatabases, so it need not be freed; null means that there is no such name.
const Database* FindDatabase(std::string_view name) {
    const auto found = std::ranges::find(kDatabases, name, &Database::name);
    return found == kDatabases.end() ? nullptr : &*found;
}

namespace {

// Spelled as in the files; AddProperty makes PC_OWN_NOT_DEAD of own_not_dead.
const std::set<std::string> kClasses = {"own_not_dead",     "opp_not_dead",
                                        "no_safety_check",  "safe_for_opponent",
                                        "block_own",        "connect",
                                        "weak_connect",     "cut",
                                        "block_opponent",   "owl_special",
                                        "territory",        "moyo",
                                        "strategic_attack", "strategic_defense",
                                        "invasion",         "threat",
                                        "joseki_standard",  "joseki_minor",
                                        "joseki_urgent",    "joseki_trick",
                                        "fuseki",           "joseki_less_urgent",
                                        "antisuji"};
// The prefix target_ has a meaning: AddProperty expects a single letter for these keys and a
// number for the others.
const std::set<std::string> kAttributes = {
    "min_move_value", "max_move_value", "min_territorial_value",  "max_territorial_value",
    "shape_value",    "followup_value", "reverse_followup_value", "target_string",
    "target_eye",     "target_empty"};

// & and M occur in the text alone; FindAnchorAndMove replaces them by a stone and an empty point.
const std::string kPoints = ".XOxo567M&~", kEdges = "|-+";

std::string Upper(std::string word) {
    for (char& c : word) c = static_cast<char>(toupper(c));
    return word;
}

// x and o are left out because they are points of a drawing themselves and could not be told from
// letters.
bool IsLabel(char c) { return c >= 'a' && c <= 'z' && c != 'x' && c != 'o'; }

// The number must reach to the end of the text: 1.5 passes, 1.5z and an empty text do not.
bool IsNumber(const std::string& text) {
    std::istringstream in(text);
    double number;
    return in >> number && in.eof();
}

struct Token {
    std::string text;
    Spot spot;
};

// A # begins a comment only where a word could begin; within a word, as in a#b, it is kept. A line
// that is blank or all comment gives no tokens, and Read passes over it.
std::vector<Token> Tokens(const Source& source, int line) {
    std::vector<Token> tokens;
    const std::string& text = source.lines[line - 1];
    for (size_t at = 0; at < text.size();) {
        if (isspace(static_cast<unsigned char>(text[at]))) {
            ++at;
            continue;
        }
        if (text[at] == '#') break;
        const size_t end = std::min(text.find_first_of(" \t", at), text.size());
        tokens.push_back({text.substr(at, end - at), {&source, line, static_cast<int>(at) + 1}});
        at = end;
    }
    return tokens;
}

// One drawing with its edges taken off
struct Drawing {
    std::vector<Token> rows;
    unsigned edges = 0;
};

// Takes off the frame around a drawing; false when it is no drawing
bool TakeOffEdges(Drawing& drawing) {
    // No row of points consists of these signs alone, so such a word can only be the frame above
    // or below.
    const auto is_edge = [](const Token& row) { return row.text.find_first_not_of("-+") == std::string::npos; };
    if (!drawing.rows.empty() && is_edge(drawing.rows.front())) {
        drawing.edges |= kTop;
        drawing.rows.erase(drawing.rows.begin());
    }
    if (!drawing.rows.empty() && is_edge(drawing.rows.back())) {
        drawing.edges |= kBottom;
        drawing.rows.pop_back();
    }
    if (drawing.rows.empty()) return false;
    if (drawing.rows[0].text.front() == '|') drawing.edges |= kLeft;
    if (drawing.rows[0].text.size() > 1 && drawing.rows[0].text.back() == '|') drawing.edges |= kRight;
    for (Token& row : drawing.rows) {
        // An edge is one flag for the whole drawing, so the first row decides and the others have
        // to agree with it.
        if ((row.text.front() == '|') != !!(drawing.edges & kLeft) ||
            (row.text.back() == '|') != !!(drawing.edges & kRight)) {
            Fault(row.spot, "the side edge (|) must be in every row or in none");
            return false;
        }
        if (drawing.edges & kLeft) {
            row.text.erase(0, 1);
            // Keeps the spot on the first character that is left. In "|.X.|" at column 1 the X has
            // index 1 after the cut, and 2 + 1 gives its column 3.
            ++row.spot.column;
        }
        if (drawing.edges & kRight) row.text.pop_back();
        // The first row has already lost its bars when the others are measured against it, so what
        // is compared is the width without edges.
        const size_t odd = row.text.find_first_of(kEdges);
        if (odd != std::string::npos || row.text.size() != drawing.rows[0].text.size()) {
            Spot spot = row.spot;
            if (odd != std::string::npos) spot.column += static_cast<int>(odd);
            Fault(spot,
                  odd != std::string::npos ? "an edge inside the drawing" : "this row is not as long as the first one");
            return false;
        }
    }
    return true;
}

// The short form of a corner: "corner=hg" makes an empty drawing up to that point, "O=dd,cf" draws into it.
void DrawByLetters(char what, const std::string& points, Spot spot, Drawing& drawing) {
    // A point takes two letters and a separator, hence steps of three; the last one needs no
    // separator.
    for (size_t at = 0; at < points.size(); at += 3) {
        const bool is_point =
            islower(static_cast<unsigned char>(points[at])) && islower(static_cast<unsigned char>(points[at + 1]));
        // Row 0 and column 0 belong to the edges, so a counts as 1: hg is column 8 and row 7.
        const size_t column = points[at] - 'a' + 1, row = points[at + 1] - 'a' + 1;  // the edges are drawn too
        if (is_point && what == 'c') {
            // For hg this makes eight rows of a bar and eight dots, and the first becomes a + with
            // eight dashes. It has to come before the stones of the same pattern: without rows,
            // the range test below turns them down.
            drawing.rows.assign(row + 1, {"|" + std::string(column, '.'), spot});
            drawing.rows[0].text = "+" + std::string(column, '-');
        } else if (is_point && row < drawing.rows.size() && column < drawing.rows[row].text.size()) {
            drawing.rows[row].text[column] = what;
        } else {
            Fault(spot, "expected points of two letters, column then row, within corner=");
        }
    }
}

class Reader {
public:
    explicit Reader(const Source& source) : m_source(source) {}

    std::vector<Pattern> Read() {
        for (int line = 1; line <= static_cast<int>(m_source.lines.size()); ++line) {
            const std::vector<Token> tokens = Tokens(m_source, line);
            if (tokens.empty()) continue;
            const std::string& word = tokens[0].text;
            if (word == "db") {
                BeginDatabase(tokens);
            } else if (word == "pattern") {
                // BeginPattern clears m_pattern, so the previous pattern must be finished and
                // stored first.
                EndPattern();
                BeginPattern(tokens);
            } else if (!m_open) {
                // After a faulty heading the lines that belong to it are passed over, so that one
                // mistake is not reported again for each of them.
                if (!m_skipping) Fault(tokens[0].spot, "expected \"db NAME\" or \"pattern NAME own|opp ...\"");
            } else if (word == "if" || word == "do" || word == "also") {
                BeginCode(tokens);
            } else if (m_code) {
                // the rest of an expression that goes over several lines
                m_code->text += std::string(line - m_code_line, '\n') + RestOfLine(tokens, 0);
                m_code_line = line;
            } else {
                // Rows must stand before the code, because once m_code is set, other lines are
                // taken as its continuation.
                AddRow(tokens);
            }
        }
        // No further heading closes the last pattern.
        EndPattern();
        return std::move(m_patterns);
    }

private:
    void BeginDatabase(const std::vector<Token>& tokens) {
        if (m_database || tokens.size() != 2) Fault(tokens[0].spot, "a file says \"db NAME\" once, at its top");
        m_database = tokens.size() > 1 ? FindDatabase(tokens[1].text) : nullptr;
        if (tokens.size() > 1 && !m_database) {
            std::string names;
            for (const Database& database : kDatabases) names += std::string(" ") + database.name;
            Fault(tokens[1].spot, "no such database; there are:" + names);
        }
    }

    void BeginPattern(const std::vector<Token>& tokens) {
        const bool corner = m_database && m_database->is_corner;
        // The number of words is tested before tokens[2] is looked at. A corner has no anchor, so
        // its heading needs no own or opp, and properties begin one word earlier.
        m_open = m_database && tokens.size() >= (corner ? 2 : 3) &&
                 (corner || tokens[2].text == "own" || tokens[2].text == "opp");
        m_skipping = !m_open;
        if (!m_open) {
            Fault(tokens[0].spot, m_database
                                      ? "expected \"pattern NAME own|opp ...\", own or opp telling whose the stone & is"
                                      : "expected \"db NAME\" before the first pattern");
            return;
        }
        m_pattern = {};
        m_pattern.name = tokens[1].text;
        m_pattern.spot = tokens[1].spot;
        m_pattern.database = m_database;
        m_pattern.own_anchor = !corner && tokens[2].text == "own";
        m_drawings[0] = m_drawings[1] = {};
        // If this were left set, the rows of the new drawing would be appended to a piece of code.
        m_code = nullptr;
        m_move_label = {};
        // Comes after the clearing above, because corner= already draws into m_drawings and move=
        // sets m_move_label.
        for (size_t i = corner ? 2 : 3; i < tokens.size(); ++i) AddProperty(tokens[i]);
    }

    void AddProperty(const Token& token) {
        const size_t equals = token.text.find('=');
        const std::string key = token.text.substr(0, equals);
        // A word without = names a class.
        if (equals == std::string::npos) {
            if (!kClasses.contains(key)) Fault(token.spot, "no such class or key");
            m_pattern.classes.push_back("PC_" + Upper(key));
            return;
        }
        const std::string value = token.text.substr(equals + 1);
        Spot spot = token.spot;
        // Faults in the value are marked behind the =, not at the key.
        spot.column += static_cast<int>(equals) + 1;
        if (key == "value" && IsNumber(value)) {
            m_pattern.value = value;
        } else if (key == "helper") {
            m_pattern.helper = value;
        } else if (key == "symmetries" && (value == "2" || value == "4" || value == "5" || value == "8")) {
            m_pattern.symmetries = value[0] - '0';
        } else if (key == "move" && value.size() == 1 && IsLabel(value[0])) {
            // The drawing has not been read yet, so the letter is only noted; EndPattern looks it
            // up.
            m_move_label = {value, spot};
        } else if (m_database->is_corner && (key == "corner" || key == "M" || key == "O" || key == "X")) {
            // The first letter of the key tells what to draw: c lays out the empty corner, while
            // M, O and X are put down as they are.
            DrawByLetters(key[0], value, spot, m_drawings[0]);
        } else if (key == "unlisted") {
            m_pattern.unlisted = value;
        } else if (kAttributes.contains(key) && m_database->attributes) {
            // min_move_value=20 becomes PA_MIN_MOVE_VALUE with the text 20. A target keeps the
            // value 0 and stores its letter instead.
            const bool points = key.starts_with("target_");
            if (points ? value.size() != 1 : !IsNumber(value)) {
                Fault(spot, points ? "expected a letter of the drawing" : "expected a number");
                return;
            }
            m_pattern.attributes.push_back(points ? Attribute{"PA_" + Upper(key), "0", value[0]}
                                                  : Attribute{"PA_" + Upper(key), value});
        } else {
            Fault(token.spot, "no such key here, or not with this value");
        }
    }

    // Cuts from the file's line instead of joining the words, so the spacing inside survives and a
    // comment at the end is dropped: "if a &&  b # note" from word 1 gives "a &&  b".
    static std::string RestOfLine(const std::vector<Token>& tokens, size_t from) {
        const std::string& line = tokens[0].spot.source->lines[tokens[0].spot.line - 1];
        const Token& last = tokens.back();
        const size_t begin = tokens[from].spot.column - 1;
        return line.substr(begin, last.spot.column - 1 + last.text.size() - begin);
    }

    void BeginCode(const std::vector<Token>& tokens) {
        const std::string& word = tokens[0].text;
        // The address of the field is kept, so that Read can append the lines that follow.
        m_code = word == "if" ? &m_pattern.condition : word == "do" ? &m_pattern.action : &m_pattern.followup;
        if (tokens.size() < 2 || *m_code) {
            Fault(tokens[0].spot, *m_code ? "there is one already" : "nothing follows");
            return;
        }
        *m_code = {RestOfLine(tokens, 1), tokens[1].spot};
        m_code_line = tokens[0].spot.line;
    }

    void AddRow(const std::vector<Token>& tokens) {
        // The second word is not examined here; ReadLabels does that when it compares the two
        // drawings.
        if (tokens.size() > 2 || tokens[0].text.find_first_not_of(kPoints + kEdges) != std::string::npos) {
            Fault(tokens[0].spot, "neither a row of the drawing (" + kPoints + " and the edges " + kEdges +
                                      ") nor \"if\", \"do\" or \"also\"");
            return;
        }
        const bool labelled = tokens.size() == 2;
        // The drawing with letters stands to the right of the plain one, on the same lines. The
        // first row settles whether there is one, and later rows must follow, since both are
        // matched row by row.
        if (!m_drawings[0].rows.empty() && labelled != !m_drawings[1].rows.empty()) {
            Fault(tokens[0].spot, "the drawing with the letters must have every row too");
            return;
        }
        m_drawings[0].rows.push_back(tokens[0]);
        if (labelled) m_drawings[1].rows.push_back(tokens[1]);
    }

    // Does nothing while no pattern is open, so it may be called before the first heading and
    // after a faulty one.
    void EndPattern() {
        if (!m_open) return;
        m_open = false;
        // Faults found from here on keep the pattern out of the result; those counted earlier, as
        // for its properties, do not.
        const int before = FaultCount();
        if (m_drawings[0].rows.empty()) {
            Fault(m_pattern.spot, "no drawing");
            return;
        }
        m_pattern.drawn = m_drawings[0].rows[0].spot;
        if (!TakeOffEdges(m_drawings[0])) return;
        m_pattern.edges = m_drawings[0].edges;
        for (const Token& row : m_drawings[0].rows) m_pattern.rows.push_back(row.text);
        // Sets the move to the M or, failing that, to the anchor. It has to run before the lookup
        // of move= below, which overrides that choice.
        FindAnchorAndMove();
        if (!m_drawings[1].rows.empty() && TakeOffEdges(m_drawings[1])) ReadLabels();
        if (!m_move_label.text.empty()) {
            const auto label = m_pattern.labels.find(m_move_label.text[0]);
            if (label == m_pattern.labels.end()) {
                Fault(m_move_label.spot, "no point has this letter");
            } else {
                m_pattern.move = label->second;
            }
        }
        if (FaultCount() == before) m_patterns.push_back(m_pattern);
    }

    void FindAnchorAndMove() {
        bool anchor = false, move = false;
        for (int row = 0; row < m_pattern.Height(); ++row) {
            for (int column = 0; column < m_pattern.Width(); ++column) {
                // A reference, since the mark is replaced in the pattern's own rows. m_drawings
                // keeps its & and M, which ReadLabels needs for its comparison.
                char& point = m_pattern.rows[row][column];
                if (point != '&' && point != 'M') continue;
                bool& found = point == '&' ? anchor : move;
                Spot spot = m_drawings[0].rows[row].spot;
                spot.column += column;
                if (found) Fault(spot, std::string("a second ") + point);
                found = true;
                (point == '&' ? m_pattern.anchor : m_pattern.move) = {row, column};
                // Must follow the assignment of the place, which still looks at the mark.
                // Afterwards the move is an empty point and the anchor a stone of the side named
                // in the heading.
                point = point == 'M' ? '.' : m_pattern.own_anchor ? 'O' : 'X';
            }
        }
        if (m_database->is_corner) {
            // Exactly these two edges are accepted, because points are counted from that corner.
            if (anchor || m_pattern.edges != (kTop | kLeft)) {
                Fault(m_pattern.drawn, "a corner is drawn with its edges above and to the left, and without a &");
            }
        } else if (!anchor) {
            Fault(m_pattern.drawn, "no anchor (&) in the drawing");
        }
        if (move) return;
        // Holds until EndPattern finds a letter from move=. With neither M nor letter the move
        // stays on the anchor, which is a fault unless the database allows it.
        m_pattern.move = m_pattern.anchor;
        if (m_move_label.text.empty() && !m_database->move_may_be_anchor) {
            Fault(m_pattern.drawn, "no move: draw an M, or name its letter with move=");
        }
    }

    // The drawing with the letters repeats the first one, so that a slip in either shows; a dot may stand for any
    // point.
    void ReadLabels() {
        const std::vector<Token>&plain = m_drawings[0].rows, &lettered = m_drawings[1].rows;
        // The rows are paired by index below, so their number must agree.
        if (m_drawings[0].edges != m_drawings[1].edges || plain.size() != lettered.size()) {
            Fault(m_drawings[1].rows[0].spot, "the two drawings have different edges or rows");
            return;
        }
        for (int row = 0; row < static_cast<int>(plain.size()); ++row) {
            for (int column = 0; column < static_cast<int>(lettered[row].text.size()); ++column) {
                const char point = lettered[row].text[column];
                Spot spot = lettered[row].spot;
                spot.column += column;
                // Tested before the plain row is read at this column.
                if (column >= static_cast<int>(plain[row].text.size())) {
                    Fault(spot, "the two drawings have rows of different length");
                    return;
                }
                if (IsLabel(point)) {
                    // try_emplace leaves the first place in the map when a letter comes twice, and
                    // its false result reveals the repetition.
                    if (!m_pattern.labels.try_emplace(point, Place{row, column}).second) {
                        Fault(spot, "this letter marks two points");
                    }
                } else if (point != plain[row].text[column] && point != '.') {
                    Fault(spot, "the two drawings differ here");
                }
            }
        }
    }

    // Spots in the finished patterns point to it, so it has to outlive them, not just the reader.
    const Source& m_source;
    const Database* m_database = nullptr;
    std::vector<Pattern> m_patterns;
    Pattern m_pattern;      // the one being read
    Drawing m_drawings[2];  // without and with letters
    // Empty text means that no move= was given.
    Token m_move_label;
    // Points into m_pattern, or is null until the first if, do or also of a pattern.
    Code* m_code = nullptr;  // where further lines go
    int m_code_line = 0;
    bool m_open = false, m_skipping = false;
};

}  // namespace

std::vector<Pattern> ReadFile(const std::string& path) {
    // Each source has its own allocation because spots hold plain pointers to it; these stay valid
    // when the vector grows and moves its elements.
    static std::vector<std::unique_ptr<Source>> sources;
    sources.push_back(std::make_unique<Source>(Source{path, {}}));
    Source& source = *sources.back();
    std::ifstream in(path);
    // Reading goes on with no lines, so the caller gets an empty list and can tell the failure by
    // the fault count.
    if (!in) Fault({}, path + ": cannot be read");
    for (std::string line; std::getline(in, line);) source.lines.push_back(line);
    return Reader(source).Read();
}

}  // namespace Patterns
