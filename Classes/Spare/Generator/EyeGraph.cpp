/*
 * Turns a text drawing of an eye space into a real position, has it evaluated and draws the result
 * back as text. EyeGraphBoard first collects everything in m_stones and in the list of playable
 * vertices, and only PutOnBoard touches the global board. The order in analyze_eyegraph matters:
 * the corners come before the supports, which must keep away from their vertices, and cut-off
 * white stones can only be found once all stones are on the board. Marks that share a cell's place
 * in the text and on the board let Redrawn reuse the parsed rows.
 */
#include "Spare/Generator/EyeGraph.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <string>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "Spare/Generator/Generator.h"

// Sets up an eye space that is given as text: in a board full of white stones, with a living black group behind each
// marginal point, and one more in a corner for liberties outside and ko threats.

namespace zavgo {

namespace {

bool IsOneOf(char c, const char* marks) { return std::strchr(marks, c) != nullptr; }
bool IsVertex(char c) { return IsOneOf(c, ".!<>*()@X$"); }
bool IsMarginal(char c) { return IsOneOf(c, "!$()@"); }

class EyeGraphBoard {
public:
    eyegraph graph = {};

    explicit EyeGraphBoard(const char* text) {
        for (; *text; text++) {
            // Blanks are dropped, so "%. . X" gives the row "..X" and columns are counted without
            // the spaces.
            if (*text == '%') m_rows.emplace_back();
            if (!IsOneOf(*text, "% \t\n")) m_rows.back() += *text;
        }
        for (const std::string& row : m_rows) {
            m_width = std::max(m_width, static_cast<int>(row.size()));
            // A row with '-' is the top edge if it is the first row, otherwise the bottom edge;
            // likewise '|' means the left edge only as the first character of its row.
            if (row.find('-') != row.npos) (&row == &m_rows[0] ? m_top_edge : m_bottom_edge) = true;
            if (row.find('|') != row.npos) (row[0] == '|' ? m_left_edge : m_right_edge) = true;
        }
        m_top = Start(m_top_edge, m_bottom_edge, Height());
        m_left = Start(m_left_edge, m_right_edge, m_width);
        for (int pos = 0; pos < BOARDSIZE; pos++) m_stones[pos] = ON_BOARD1(pos) ? WHITE : GRAY;
        ForCells([&](int row, int column, char c) {
            if (!IsVertex(c)) return;
            ZAV_ASSERT(ON_BOARD2(row, column), "ON_BOARD2(i, j)", NO_MOVE);
            Open(point_at(row, column), SHAPE_VERTEX);
            // Open has just emptied the point and listed it, so a vertex that starts with a black
            // stone can be played again once that stone is captured.
            if (IsOneOf(c, "X$")) m_stones[point_at(row, column)] = BLACK;
            if (IsMarginal(c)) m_margins.push_back(point_at(row, column));
        });
    }

    // The corner group has its two eyes in the third row of GROUP. The four empty points of its
    // first row hold up to four ko threats, and the row beyond the group holds up to five outer
    // liberties, one for each column. The sign of ko_threats names the ko master: 2 gives White
    // two threats, -2 gives them to Black.
    void AddCorners(int outer_liberties, int ko_threats) {
        const char* const GROUP[] = {"....X", "XXXXX", ".X.XO", "XXXXX"};
        const int last = board_size - 1;
        // The group normally stands at the bottom left. It moves to the top right when the eye
        // space takes the bottom edge without the right one, or the left edge alone among left,
        // top and bottom.
        const bool top_right = (m_bottom_edge && !m_right_edge) || (m_left_edge && !m_top_edge && !m_bottom_edge);
        const auto at = [&](int row, int column) {
            return top_right ? point_at(row, last - column) : point_at(last - row, column);
        };
        for (int row = 0; row < 4; row++) {
            for (int column = 0; column < 5; column++) {
                const char c = GROUP[row][column];
                m_stones[at(row, column)] = c == 'X' ? BLACK : c == 'O' ? WHITE : EMPTY;
            }
        }
        for (int k = 0; k < std::abs(ko_threats); k++) Open(at(0, k), KO_THREAT_VERTEX);
        for (int k = 0; k < outer_liberties; k++) Open(at(4, k), OUTER_LIBERTY);
        graph.ko_master = ko_threats > 0 ? WHITE : ko_threats < 0 ? BLACK : EMPTY;
        // The spare eye is a single corner point, with the reference stone next to it. It lies at
        // the top left unless the eye space itself is in that corner.
        const bool far = m_top_edge && m_left_edge;
        graph.spare = far ? point_at(last, last) : point_at(0, 0);
        graph.reference = far ? point_at(last - 1, last) : point_at(1, 0);
        Open(graph.spare, SPARE_VERTEX);
    }

    // Settles the last margin first and the remaining ones by recursion, going back to another
    // place when those cannot be fitted. Each margin has 4 directions, 4 sideways shifts and 4
    // distances, so 64 places to try.
    bool place_eyegraph_supports(size_t count) {
        if (count == 0) return true;
        const auto before = m_stones;
        for (int k = 0; k < 4; k++) {
            for (int aside = -3; aside <= 0; aside++) {
                for (int distance = 2; distance <= 5; distance++) {
                    if (AddSupport(m_margins[count - 1], k, aside, distance) && place_eyegraph_supports(count - 1)) {
                        return true;
                    }
                    // AddSupport leaves stones behind even when it fails, so the board is restored
                    // before the next attempt.
                    m_stones = before;
                }
            }
        }
        return false;
    }
    size_t Margins() const { return m_margins.size(); }

    // White stones that are cut off can be captured, so their points are played too.
    void PutOnBoard() {
        clear_board();
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (IS_STONE(m_stones[pos])) add_stone(pos, m_stones[pos]);
        }
        if (verbose) showboard(0);
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // Each cut-off stone becomes a vertex of its own, so a string of three adds three
            // towards the limit in analyze_eyegraph.
            if (board[pos] != WHITE || same_string(pos, graph.reference)) continue;
            graph.vertices.insert(graph.vertices.begin(), {pos, SHAPE_VERTEX});
        }
    }

    // Three rows with a width of 5 give 17 characters: 15 cells and 2 line breaks. Only cells of
    // the drawing can show a vital point, so one on an outer liberty does not appear.
    std::string Redrawn(const eyegraph_result& result) const {
        std::string text;
        ForCells([&](int row, int column, char c) {
            if (column == m_left && row != m_top) text += '\n';
            // A row off the board counts 1 and a column off the board 2, so a corner of the frame
            // gets 3, the '+'.
            const int outside = !ON_BOARD2(row, 0) + 2 * !ON_BOARD2(0, column);
            if (outside || !IsVertex(c)) {
                text += " -|+"[outside];
                return;
            }
            const int pos = point_at(row, column);
            // 1 is an attack point, 2 a defense point and 3 both; the value picks the mark from
            // the string, where the marginal points have marks of their own.
            const auto vital =
                std::ranges::count(result.attack_points, pos) + 2 * std::ranges::count(result.defense_points, pos);
            text += (IsMarginal(c) ? "!()@$" : ".<>*X")[board[pos] == BLACK ? 4 : vital];
        });
        return text;
    }

private:
    std::vector<std::string> m_rows = {""};
    bool m_top_edge = false, m_bottom_edge = false, m_left_edge = false, m_right_edge = false;
    int m_top, m_left, m_width = 0;  // of the text on the board
    std::array<int, BOARDSIZE> m_stones;
    std::vector<int> m_margins;

    int Height() const { return static_cast<int>(m_rows.size()); }
    // An edge drawn in the text must fall just off the board. On a board of 19, four rows with a
    // bottom edge start at 16, which puts the last of them at row 19, one past the end; without an
    // edge they start at 7, near the middle.
    static int Start(bool at_first_edge, bool at_last_edge, int length) {
        return at_first_edge ? -1 : at_last_edge ? board_size + 1 - length : (board_size - length) / 2;
    }
    template <class Visit>
    void ForCells(Visit visit) const {
        for (int row = 0; row < Height(); row++) {
            // Short rows are padded with blanks, so each row yields the full width.
            const std::string filled = m_rows[row] + std::string(m_width, ' ');
            for (int column = 0; column < m_width; column++) visit(m_top + row, m_left + column, filled[column]);
        }
    }
    void Open(int pos, eyegraph_kind kind) {
        m_stones[pos] = EMPTY;
        graph.vertices.push_back({pos, kind});
    }

    // A block of black stones with two eyes, and a line of stones from it to the margin. It touches no other vertex.
    bool AddSupport(int margin, int k, int aside, int distance) {
        const int side = (k + 1) % 4;
        const auto put = [&](int ahead, int sideways, int stone) {
            const int row = row_of(margin) + ahead * deltai[k] + sideways * deltai[side];
            const int column = column_of(margin) + ahead * deltaj[k] + sideways * deltaj[side];
            if (!ON_BOARD2(row, column) || m_stones[point_at(row, column)] != WHITE) return false;
            m_stones[point_at(row, column)] = stone;
            // Black next to another vertex would change the eye space there, so only the margin
            // itself may be touched.
            return std::ranges::none_of(graph.vertices, [&](const eyegraph_vertex& vertex) {
                return vertex.pos != margin && square_dist(vertex.pos, point_at(row, column)) == 1;
            });
        };
        bool fits = true;
        // The &= does not stop at the first failure, so the remaining stones are still put down.
        for (int ahead = 1; ahead < distance; ahead++) fits &= put(ahead, 0, BLACK);
        for (int row = 0; row < 4; row++) {
            for (int column = 0; column < 4; column++) {
                // The eyes are at (1, 1) and (2, 2) of the block, which touch only diagonally and
                // so stay separate. With aside from -3 to 0 the block always covers the column of
                // the line and joins it.
                fits &= put(distance + row, aside + column, row == column && (row == 1 || row == 2) ? EMPTY : BLACK);
            }
        }
        return fits;
    }
};

}  // namespace

// Returns 0, with value and analysis untouched, when the supports find no room.
int analyze_eyegraph(const char* graph, eyevalue* value, char* analysis, int outer_liberties, int ko_threats) {
    const int MOST_VERTICES = 17;
    ZAV_ASSERT(outer_liberties >= 0 && outer_liberties <= 5, "outer_liberties >= 0 && outer_liberties <= 5", NO_MOVE);
    ZAV_ASSERT(ko_threats >= -4 && ko_threats <= 4, "ko_threats >= -4 && ko_threats <= 4", NO_MOVE);
    EyeGraphBoard setup(graph);
    setup.AddCorners(outer_liberties, ko_threats);
    if (!setup.place_eyegraph_supports(setup.Margins())) return 0;
    setup.PutOnBoard();
    if (verbose) {
        gprintf("\nPlayable vertices:\n");
        for (const eyegraph_vertex& vertex : setup.graph.vertices) gprintf("%1m(%d) ", vertex.pos, vertex.kind);
        gprintf("\n\n");
    }
    const int count = static_cast<int>(setup.graph.vertices.size());
    // The result table triples with each vertex; 17 of them already take 2 * 3^17 = 258280326
    // bytes.
    if (count > MOST_VERTICES) gprintf("analyze_eyegraph: too large eyespace, %d vertices\n", count);
    ZAV_ASSERT(count <= MOST_VERTICES, "vertices.num <= 17", NO_MOVE);

    const eyegraph_result result = evaluate_eyespace(setup.graph);
    *value = result.value;
    if (verbose) {
        gprintf("Eyevalue: %s\n", eyevalue_to_string(value));
        for (const int pos : result.attack_points) gprintf("  vital attack point %1m\n", pos);
        for (const int pos : result.defense_points) gprintf("  vital defense point %1m\n", pos);
    }
    std::strcpy(analysis, setup.Redrawn(result).c_str());
    return 1;
}

}  // namespace zavgo
