/*
 * Chooses a move by playing random games and growing a tree of the moves that did well in them.
 * Each game walks down from the root by urgency, goes on with quick random moves until both sides
 * pass, is counted in points, and then updates the averages along its path. After the last game
 * the most visited child of the root gives the move and the lead, and the summed ownership of the
 * points tells whether anything is left to play. SearchGame first replays the generator's recorded
 * game on a light board, and SearchTree searches from there.
 */
#include "TreeSearch.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "BadukAiEngine/Globals.h"
#include "Opponent/RandomGame.h"

namespace {

const int kEmpty = RandomBoard::kEmpty, kBlack = RandomBoard::kBlack;

// An average of rewards from 0 to 1 for the colour that made the move
struct Average {
    float sum = 0, count = 0;

    void Add(float value, float times = 1) {
        sum += value * times;
        count += times;
    }
    float Value() const { return sum / count; }
};

struct Node {
    int move = 0, visits = 0;
    Average first, later;  // games that began with the move, and games in which it came at any time
    double lead = 0;       // sum over the visits
    std::vector<Node> children;

    // Mixes the two averages. The plentiful but rough `later` counts for much at first and fades
    // as games gather: with equal counts n its share is 1 / (2 + n / 2500), about 0.5 for 10 games
    // and 0.33 for 2500. Expand gives both averages a positive count, so nothing here divides by
    // zero.
    float Urgency() const {
        const float kEquivalence = 2500;
        const float share = later.count / (later.count + first.count + later.count * first.count / kEquivalence);
        return share * later.Value() + (1 - share) * first.Value();
    }
};

class Search {
public:
    // The board is kept by reference and must outlive the search. minstd_rand turns a seed of 0
    // into 1, so without the shift seeds 0 and 1 would play the same games.
    Search(const RandomBoard& board, int color, unsigned seed) : m_Board(board), m_Color(color), m_Random(seed + 1) {
        Expand(m_Root, board, color);
    }

    // Needs at least one game: each game visits one child of the root, so the best child then has
    // visits to divide by.
    SearchResult Run(int games) {
        for (int game = 1; game <= games; game++) {
            const int lead = PlayGame();
            // A plain mean for the first 200 games; after that each game weighs 1/200, so that the
            // expectation follows the tree as its play improves.
            m_Expected += (lead - m_Expected) / std::min(game, 200);
        }
        const Node& best = *std::ranges::max_element(m_Root.children, {}, &Node::visits);
        m_Result.lead = best.lead / best.visits;
        for (double& black : m_Result.black) black /= games;
        // IsSettled reads the ownership as averages, so the division by the number of games has to
        // come first.
        m_Result.move = IsSettled() ? 0 : best.move;
        return m_Result;
    }

private:
    static void Expand(Node& node, const RandomBoard& board, int color) {
        // Ten imaginary games, half of them won, keep one early result from deciding a move's
        // fate.
        const Average kUnknown = {5, 10};
        for (int i = 0; i < board.EmptyCount(); i++) {
            const int pos = board.Empty(i);
            if (!board.IsLegal(pos, color) || board.IsEye(pos, color)) continue;
            node.children.push_back({pos, 0, kUnknown, kUnknown, 0, {}});
        }
        // A pass is added in any case, so an expanded node has at least one child, and an empty
        // list means a leaf. It starts at 0.3, below the 0.5 of the other moves, to be tried late.
        node.children.push_back({0, 0, {3, 10}, {0.3f, 1}, 0, {}});
    }

    // Whether every point has an owner, and no empty point lies between the two colours
    bool IsSettled() const {
        const double* black = m_Result.black;
        for (int pos = 21; pos < 400; pos++) {
            if (m_Board.At(pos) == RandomBoard::kEdge) continue;
            // An average of 0.6 needs a clear majority: 90 games against 10 give 0.8 and pass, 75
            // against 25 give 0.5 and do not.
            if (std::abs(black[pos]) < 0.6) return false;
            // A stone that stays its owner's needs no look at its neighbours. Empty points and
            // stones that end as the other side's go on to the test for a border still open.
            if (m_Board.At(pos) == (black[pos] > 0 ? kBlack : 3 - kBlack)) continue;
            for (int k = 0; k < 4; k++) {
                if (black[pos] * black[pos + RandomBoard::kSteps[k]] < 0) return false;
            }
        }
        return true;
    }

    int PlayGame() {
        const int kVisitsToExpand = 6;
        RandomBoard board = m_Board;
        std::vector<Node*> path = {&m_Root};
        m_Moves.clear();
        int color = m_Color, passes = 0;
        const auto play = [&](int move) {
            board.Play(move, color);
            m_Moves.push_back(move);
            passes = move ? 0 : passes + 1;
            color = 3 - color;
        };
        while (!path.back()->children.empty()) {
            Node& node = *std::ranges::max_element(path.back()->children, {}, &Node::Urgency);
            path.push_back(&node);
            play(node.move);
            // A leaf is expanded when it is reached after six visits, and the same game goes on
            // into its new children. The colour has already changed in `play`, so they are moves
            // of the side to play next. After two passes a node stays a leaf, which ends the walk.
            if (node.visits == kVisitsToExpand && passes < 2) Expand(node, board, color);
        }
        // Passes in the tree do not end the random game: two fresh ones are needed, so that the
        // board is played out before it is counted. The limit of three moves a point, 243 on 9
        // lines, stops endless captures.
        passes = 0;
        const size_t longest = 3 * board.Lines() * board.Lines();
        while (passes < 2 && m_Moves.size() < longest) play(QuickMove(board, color, m_Random));
        const int lead = Count(board);
        Learn(path, lead);
        return lead;
    }

    int Count(const RandomBoard& board) {
        int lead = 0;
        for (int pos = 21; pos < 20 * (board.Lines() + 1); pos++) {
            const int owner = board.Owner(pos) % 3, black = owner == kEmpty ? 0 : owner == kBlack ? 1 : -1;
            m_Result.black[pos] += black;
            lead += black;
        }
        return lead;
    }

    // A game counts as good for Black if it ends better for Black than the last ones did.
    void Learn(const std::vector<Node*>& path, int lead) {
        // A lead as expected gives 0.5. On 9 lines the scale is 5.4 points, so a game 5 points
        // better than expected gives about 0.86 for Black and 0.14 for White.
        const float black = 0.5f + 0.5f * std::tanh((lead - m_Expected) / (0.6f * m_Board.Lines()));
        int first_at[RandomBoard::kCells];
        std::fill_n(first_at, RandomBoard::kCells, -1);
        // Going backwards, `first_at` holds for each point the earliest move there from this ply
        // on, because earlier moves overwrite later ones. Moves beyond the path only fill this
        // table.
        for (int ply = static_cast<int>(m_Moves.size()) - 1; ply >= 0; ply--) {
            // Passes are not entered, so the `later` average of a pass keeps its starting value.
            if (m_Moves[ply]) first_at[m_Moves[ply]] = ply;
            if (ply + 1 >= static_cast<int>(path.size())) continue;
            // Even plies are moves of the side to play at the root; the reward is seen from the
            // side that made the move.
            const float reward = (ply % 2 == 0) == (m_Color == kBlack) ? black : 1 - black;
            Node& played = *path[ply + 1];
            played.visits++;
            played.lead += lead;
            played.first.Add(reward);
            for (Node& child : path[ply]->children) {
                // An even distance means that the same colour took the point first. Seen from ply
                // 2, a first move there at ply 6 counts for the child, and one at ply 5 is the
                // opponent's and does not.
                if (first_at[child.move] >= 0 && (first_at[child.move] - ply) % 2 == 0) child.later.Add(reward);
            }
        }
    }

    const RandomBoard& m_Board;
    const int m_Color;
    std::minstd_rand m_Random;
    Node m_Root;
    std::vector<int> m_Moves;
    float m_Expected = 0;
    SearchResult m_Result;
};

}  // namespace

SearchResult SearchTree(const RandomBoard& board, int color, int games, unsigned seed) {
    return Search(board, color, seed).Run(games);
}

SearchResult SearchGame(int color, int games, std::optional<int> after) {
    using namespace zavgo;
    RandomBoard light(board_size);
    for (int i = 0; i < move_history_pointer; i++) light.Play(move_history_pos[i], move_history_color[i]);
    if (after) light.Play(*after, OTHER_COLOR(color));
    // The same seed and move number repeat the same games. `after` does not change the seed, so
    // different moves tried at one position are searched with the same one.
    return SearchTree(light, color, games, random_seed * 1000 + move_history_pointer);
}
