/*
 * Solves an eye space by playing out its moves on the global board with trymove and popgo, and
 * counts the eyes by asking whether White lives with and without the spare eye. Evaluate asks this
 * for both sides to move and again after each first move, to find the vital points. Below it,
 * tactical_life_attack and tactical_life_defend call each other through ForMoves, and Remembered
 * stores their answers in one table for all these questions. The board must hold the position of
 * the graph on entry, and is back in that state at the end.
 */
#include <algorithm>
#include <cstdlib>
#include <memory>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/EyeGraph.h"

// Reads every move of an eye space. It has two eyes if White lives without the spare eye, and one if White needs it.

namespace zavgo {

namespace {

class EyeGraphReader {
public:
    explicit EyeGraphReader(const eyegraph& graph) : m_graph(graph) {
        size_t size = 2;
        // Each vertex is empty, white or black, which makes 3^n positions, doubled for the
        // presence of a ko. The zeros from calloc mean that nothing is known yet.
        for (size_t k = 0; k < graph.vertices.size(); k++) size *= 3;
        m_results.reset(static_cast<unsigned char*>(std::calloc(size, 1)));
        if (!m_results) gprintf("analyze_eyegraph: failed to allocate %d bytes\n", static_cast<int>(size));
        ZAV_ASSERT(m_results != nullptr, "tactical_life_results != __null", NO_MOVE);
    }

    eyegraph_result Evaluate() {
        // The value has four parts: the eyes if Black moves twice in a row, if Black moves first,
        // if White moves first, and if White moves twice.
        const int least = Eyes(BLACK), most = Eyes(WHITE);
        int fewest_of_all = least, most_of_all = most;
        eyegraph_result result = {};
        ForMoves(BLACK, "evaluate_eyespace-A", [&](int pos) {
            // With 1 eye if Black starts and 2 if White does, a Black move is vital when White, to
            // move after it, still gets only 1. Where both numbers agree there is nothing to gain,
            // and no point is listed.
            if (least != most && Eyes(WHITE) == least) result.attack_points.push_back(pos);
            fewest_of_all = std::min(fewest_of_all, Eyes(BLACK));
            return false;
        });
        ForMoves(WHITE, "evaluate_eyespace-B", [&](int pos) {
            if (least != most && Eyes(BLACK) == most) result.defense_points.push_back(pos);
            most_of_all = std::max(most_of_all, Eyes(WHITE));
            return false;
        });
        const auto count = [](int eyes) { return static_cast<unsigned char>(eyes); };
        result.value = {count(fewest_of_all), count(least), count(most), count(most_of_all)};
        return result;
    }

private:
    const eyegraph& m_graph;
    std::unique_ptr<unsigned char[], decltype(&std::free)> m_results{nullptr, std::free};
    std::vector<Hash_data> m_line;  // the stones before each move

    // White gets 0 eyes if the group dies even with the spare eye, 1 if it needs that eye, and 2
    // if it lives without it.
    int Eyes(int mover) { return !tactical_life(true, mover) ? 0 : tactical_life(false, mover) ? 2 : 1; }

    bool tactical_life(bool with_spare, int mover) {
        if (board[m_graph.reference] != WHITE) return false;
        // White fills the spare eye himself, so the eye space has to provide both eyes. As that
        // point is a vertex too, the table keeps the two cases apart.
        if (!with_spare && !trymove(m_graph.spare, WHITE, "tactical_life-A", NO_MOVE)) return false;
        const bool lives = mover == BLACK ? !tactical_life_attack() : tactical_life_defend();
        if (!with_spare) popgo();
        return lives;
    }

    // Two bits for each side to move: whether the result is known, and whether that side wins
    template <class Read>
    bool Remembered(int mover, Read read) {
        size_t index = 0;
        // The stones are read as digits in base 3: two vertices with the values 1 and 2 give 5,
        // and so entry 10 without a ko and 11 with one.
        for (const eyegraph_vertex& vertex : m_graph.vertices) index = 3 * index + board[vertex.pos];
        unsigned char& entry = m_results[2 * index + (board_ko_pos != NO_MOVE)];
        const int shift = mover == BLACK ? 0 : 2, KNOWN = 1, WINS = 2;
        // The right side is evaluated before entry is read for the update. This matters when White
        // passes: the nested reading then sets Black's bits in the same entry, and they must not
        // be lost.
        if (!(entry >> shift & KNOWN)) entry |= (read() ? KNOWN | WINS : KNOWN) << shift;
        return entry >> shift & WINS;
    }

    // Black has no pass here, so without a move that works the attack has failed.
    bool tactical_life_attack() {
        return Remembered(BLACK, [&] {
            return ForMoves(BLACK, "tactical_life_attack", [&](int) { return !tactical_life_defend(); });
        });
    }

    bool tactical_life_defend() {
        // Once the reference stone is captured White is dead. Otherwise White may also pass, which
        // wins if Black has no attack even then.
        return board[m_graph.reference] == WHITE && Remembered(WHITE, [&] {
                   return ForMoves(WHITE, "tactical_life_defend", [&](int) { return !tactical_life_attack(); }) ||
                          !tactical_life_attack();
               });
    }

    // Plays one move after the other, until the answer is yes.
    template <class Question>
    bool ForMoves(int color, const char* trace, Question question) {
        for (const int pos : eyegraph_order_moves(color)) {
            // Where Black's move would be suicide, White would be filling an eye of his own, which
            // is worth reading only if it captures.
            if (color == WHITE && is_suicide(pos, BLACK) && !does_capture_something(pos, WHITE)) continue;
            // A move that needs a ko threat puts two stones on the stack, and a failed one may
            // leave the threat alone there, so the moves are taken back down to this level.
            const int level = stackp;
            m_line.push_back(Stones());
            const bool yes = eyegraph_trymove(pos, color, trace) && question(pos);
            m_line.pop_back();
            while (stackp > level) popgo();
            if (yes) return true;
        }
        return false;
    }

    Hash_data Stones() const {
        Hash_data stones = 0;
        for (const eyegraph_vertex& vertex : m_graph.vertices) stones = 3 * stones + board[vertex.pos];
        return stones;
    }

    // A ko threat is a black stone in Black's own corner, whoever makes it. Black must not repeat a position.
    bool eyegraph_trymove(int pos, int color, const char* trace) {
        if (!trymove(pos, color, trace, NO_MOVE)) {
            const auto threat = std::ranges::find_if(m_graph.vertices, [](const eyegraph_vertex& vertex) {
                return vertex.kind == KO_THREAT_VERTEX && board[vertex.pos] == EMPTY;
            });
            // The threat point stays filled for the rest of the line, so two threats allow at most
            // two such retakes in it.
            if (color != m_graph.ko_master || is_suicide(pos, color) || threat == m_graph.vertices.end()) return false;
            if (!trymove(threat->pos, BLACK, trace, NO_MOVE) || !trymove(pos, color, trace, NO_MOVE)) return false;
        }
        return color == WHITE || std::ranges::count(m_line, Stones()) == 0;
    }

    // A high score is read first. A Black move with two empty points and one black stone beside it
    // gets 2 + 2 + 3 = 7; one with a single empty neighbour as its last liberty gets 2 - 3 = -1.
    static int Score(const eyegraph_vertex& vertex, int color) {
        int score = accuratelib(vertex.pos, color, 2, nullptr) == 1 ? -3 : 0;
        bool beside_safe_stones = false;
        for (int k = 0; k < 4; k++) {
            const int next = vertex.pos + delta[k];
            score += board[next] == EMPTY ? 2 : board[next] == BLACK ? 3 : 0;
            beside_safe_stones |= board[next] == BLACK && countlib(next) > 1;
        }
        return score + (vertex.kind == SHAPE_VERTEX && beside_safe_stones && is_suicide(vertex.pos, WHITE) ? 5 : 0);
    }

    std::vector<int> eyegraph_order_moves(int color) const {
        std::vector<int> moves;
        int scores[BOARDSIZE];
        bool has_outer_liberty = false;  // one is as good as the other
        for (const eyegraph_vertex& vertex : m_graph.vertices) {
            if (board[vertex.pos] != EMPTY || vertex.kind == KO_THREAT_VERTEX) continue;
            // White plays only in the eye space, never on his spare eye or outer liberties. Threat
            // points are left out for both sides, as they are filled only by eyegraph_trymove.
            if (color == WHITE ? vertex.kind != SHAPE_VERTEX : vertex.kind == OUTER_LIBERTY && has_outer_liberty)
                continue;
            has_outer_liberty |= vertex.kind == OUTER_LIBERTY;
            moves.push_back(vertex.pos);
            scores[vertex.pos] = Score(vertex, color);
        }
        // Equal scores keep the order of the vertices, so the reading is the same each time.
        std::ranges::stable_sort(moves, [&](int a, int b) { return scores[a] > scores[b]; });
        return moves;
    }
};

}  // namespace

eyegraph_result evaluate_eyespace(const eyegraph& graph) { return EyeGraphReader(graph).Evaluate(); }

}  // namespace zavgo
