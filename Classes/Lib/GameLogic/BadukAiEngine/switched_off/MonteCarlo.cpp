/*
 * Chooses a move by growing a tree of positions from random games and then weighing the result
 * against the ordinary valuation. Each game walks down from the root, following known children or
 * adding a new one, is finished at random, and passes its score back up through the nodes it
 * visited. Positions reached by different move orders share a node through the hash tables. All
 * nodes also share one ordering of moves, which starts from the valuation and changes as games are
 * played. The valuation must be ready before the search starts.
 */
#include <algorithm>
#include <bitset>
#include <cmath>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/switched_off/Playout.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// A tree of positions that grows where random games go well

namespace zavgo {

struct uct_arc {
    int move, node, next;  // next arc of the same parent, -1 ends
};

struct uct_node {
    int wins = 0, visits = 0;  // wins of the side that moved here
    float sum_scores = 0.0f, sum_squares = 0.0f;
    int first_arc = -1;
    std::bitset<BOARDSIZE> untried;
    Hash_data position = 0;
};

class UctSearch {
public:
    UctSearch(const PlayoutBoard& start, const int allowed_moves[], int budget)
        : m_start(start), m_budget(budget), m_hashtable{std::vector<int>(budget), std::vector<int>(budget)} {
        // Reserving the full budget means that neither vector has to move its elements, since
        // FindNode refuses to go beyond it.
        m_nodes.reserve(budget);
        m_arcs.reserve(budget);
        m_nodes.push_back(NewNode(start));
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // The restriction applies to the root alone; deeper nodes may try any empty point that
            // isn't settled.
            if (allowed_moves && !allowed_moves[pos]) m_nodes[0].untried.reset(pos);
            if (!ON_BOARD1(pos)) continue;
            m_order.push_back(pos);
            // The valuation gives each move a head start: 3.25 becomes a count of 32, and every
            // later call of CountGoodMove adds one.
            m_counts[pos] = static_cast<int>(10 * potential_moves[pos]);
        }
        std::stable_sort(m_order.begin(), m_order.end(), [&](int a, int b) { return m_counts[a] > m_counts[b]; });
        for (size_t i = 0; i < m_order.size(); i++) m_place[m_order[i]] = static_cast<int>(i);
    }

    // Grows the tree. The number of games is limited as well, because a position where every line has ended would never
    // use up the budget.
    void Run() {
        // A budget of 1000 stops at 990 arcs or 10000 games. With a budget of 10 or less no game
        // is played, and Result gives a pass.
        for (int i = 0; i < 10 * m_budget && UsedArcs() < m_budget - 10; i++) {
            PlayoutBoard game = m_start;
            Walk(0, game, 1.0f, 0.9f);
        }
    }

    int Result(float values[], int frequencies[]) const {
        int best = PASS_MOVE;
        float best_rate = 0.0f;
        for (int a = m_nodes[0].first_arc; a >= 0; a = m_arcs[a].next) {
            const uct_node& child = m_nodes[m_arcs[a].node];
            if (child.visits == 0) continue;
            const float rate = WinRate(child);
            frequencies[m_arcs[a].move] = child.visits;
            values[m_arcs[a].move] = rate;
            // Children that never won are skipped as well, so if no rate is above zero the answer
            // stays a pass.
            if (rate <= best_rate) continue;
            best = m_arcs[a].move;
            best_rate = rate;
        }
        return best;
    }

private:
    // Only a reference is held, so the board given to the constructor must outlive the search.
    const PlayoutBoard& m_start;
    const int m_budget;
    std::vector<uct_node> m_nodes;
    std::vector<uct_arc> m_arcs;
    std::vector<int> m_hashtable[2];  // by parity of the move number; 0 is free, since nothing leads to the root
    int m_counts[BOARDSIZE] = {};     // how often a move has been good anywhere
    std::vector<int> m_order;         // points by count
    // The inverse of m_order: m_order[m_place[pos]] is pos. Both have to change together.
    int m_place[BOARDSIZE] = {};

    int UsedArcs() const { return static_cast<int>(m_arcs.size()); }
    static float WinRate(const uct_node& node) {
        return static_cast<float>(node.wins) / static_cast<float>(node.visits);
    }

    static uct_node NewNode(const PlayoutBoard& game) {
        uct_node node;
        node.position = game.hash;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (game.IsEmpty(pos) && !game.IsSettled(pos)) node.untried.set(pos);
        }
        return node;
    }

    // The node of the position on the board, with an arc to it from the parent; -1 when the tree is full
    int FindNode(int parent, int move, const PlayoutBoard& game) {
        if (UsedArcs() == m_budget) return -1;
        std::vector<int>& table = m_hashtable[game.moves_played % 2];
        // Collisions move on to the next slot. The search for one ends because the root isn't in a
        // table, so at most budget - 1 of the budget slots are taken.
        size_t slot = game.hash % table.size();
        while (table[slot] != 0 && m_nodes[table[slot]].position != game.hash) slot = (slot + 1) % table.size();
        if (table[slot] == 0) {
            if (static_cast<int>(m_nodes.size()) == m_budget) return -1;
            table[slot] = static_cast<int>(m_nodes.size());
            m_nodes.push_back(NewNode(game));
        }
        // A known position still gets a new arc, as each parent keeps its own list. The new arc
        // becomes the head of that list.
        m_arcs.push_back({move, table[slot], m_nodes[parent].first_arc});
        m_nodes[parent].first_arc = UsedArcs() - 1;
        return table[slot];
    }

    void CountGoodMove(int move) {
        int place = m_place[move];
        // Keeps m_order sorted from high to low by moving the point forward past smaller counts.
        // With counts 5, 5, 5, raising the last to 6 shifts the other two back and puts it in
        // front.
        for (m_counts[move]++; place > 0 && m_counts[m_order[place - 1]] < m_counts[move]; place--) {
            m_order[place] = m_order[place - 1];
            m_place[m_order[place]] = place;
        }
        m_order[place] = move;
        m_place[move] = place;
    }

    struct Children {
        int most_promising = -1, best = -1;  // arcs
        float best_rate = 0.0f;
    };

    Children Compare(int node, const PlayoutBoard& game) const {
        Children result;
        float highest_bound = 0.0f;
        for (int a = m_nodes[node].first_arc; a >= 0; a = m_arcs[a].next) {
            const uct_node& child = m_nodes[m_arcs[a].node];
            if (child.visits == 0) continue;
            const float rate = WinRate(child);
            const float doubt =
                std::log(static_cast<float>(std::max(m_nodes[node].visits, 1))) / static_cast<float>(child.visits);
            // Few visits raise the bound, so neglected children get their turn. With 100 visits
            // here, a rate of 0.5 and moves_played at 9, a child with 10 visits reaches about 0.83
            // and one with 40 about 0.63.
            const float spread = std::max((1 - rate) * rate + std::sqrt(2 * doubt), 0.25f);
            const float bound = rate + std::sqrt(2 * doubt * spread / static_cast<float>(game.moves_played + 1));
            if (bound > highest_bound) {
                highest_bound = bound;
                result.most_promising = a;
            }
            if (rate > result.best_rate) {
                result.best_rate = rate;
                result.best = a;
            }
        }
        return result;
    }

    // Plays the first candidate that has not been tried here; false when there is none.
    bool TryNewMove(int node, PlayoutBoard& game, bool ask_policy, int* move) {
        const int policy_move = ask_policy ? game.ChooseMove() : PASS_MOVE;
        // The step k = -1 puts the policy's move ahead of the shared order.
        for (int k = -1; k < static_cast<int>(m_order.size()); k++) {
            const int pos = k < 0 ? policy_move : m_order[k];
            if (pos == PASS_MOVE || !m_nodes[node].untried.test(pos)) continue;
            // The point is struck off before it is played, so an own eye or an illegal move isn't
            // looked at again in this node.
            m_nodes[node].untried.reset(pos);
            if (!game.IsOwnEye(pos) && game.Play(pos)) {
                *move = pos;
                return true;
            }
        }
        return false;
    }

    // Plays one game from a node on, and returns its score.
    float Walk(int node, PlayoutBoard& game, float threshold, float next_threshold) {
        const int mover = game.to_move;
        int move = PASS_MOVE;
        float score;
        // A new node is judged by one random game before it gets children. The root is exempt, so
        // that the first game can already add one.
        if (game.passes >= 3 || game.moves_played > 399 || (node != 0 && m_nodes[node].visits == 0)) {
            score = game.FinishGame();
        } else {
            const Children children = Compare(node, game);
            int child = -1;
            const auto follow = [&](int arc) {
                move = m_arcs[arc].move;
                child = m_arcs[arc].node;
                // The board has to make the same move as the tree, or it would no longer match the
                // child node.
                game.Play(move);
            };
            // The threshold is never negative and best_rate is 0 while best is -1, so best is a
            // real arc here. At the root the threshold of 1.0 can't be exceeded.
            if (children.best_rate > threshold) {
                follow(children.best);
            } else if (TryNewMove(node, game, children.most_promising < 0, &move)) {
                child = FindNode(node, move, game);
            } else if (children.most_promising >= 0) {
                follow(children.most_promising);
            } else {
                game.Play(PASS_MOVE);
                child = FindNode(node, PASS_MOVE, game);
            }
            // Each threshold takes effect two moves later, when the same side is to move again. If
            // the best rate here is 0.55, that node follows its own best child once its rate is
            // above 0.55, without trying new moves. A child of -1 means that the tree is full, and
            // the game ends without a new node.
            score =
                child < 0 ? game.FinishGame() : Walk(child, game, next_threshold, std::min(children.best_rate, 0.8f));
        }
        uct_node& n = m_nodes[node];
        n.visits++;
        n.sum_scores += score;
        n.sum_squares += score * score;
        if ((score > 0.0f) != (mover == WHITE)) {
            n.wins++;
            if (move != PASS_MOVE) CountGoodMove(move);
        }
        return score;
    }
};

void uct_genmove(int color, int* move, int settled[], int allowed_moves[], int nodes, float move_values[],
                 int move_frequencies[]) {
    if (nodes < 1) return;
    const PlayoutBoard start(color, settled);
    UctSearch search(start, allowed_moves, nodes);
    search.Run();
    *move = search.Result(move_values, move_frequencies);
}

static void mark_settled_points(int settled[]) {
    for (int color : {BLACK, WHITE}) {
        // Cleared for each colour, so that points found for Black aren't also marked for White.
        int territory[BOARDSIZE] = {};
        unconditional_life(territory, color);
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (ON_BOARD1(pos) && territory[pos]) settled[pos] = color;
        }
    }
}

bool choose_by_random_games(int color, const int allowed_moves[], int* move) {
    if (!has_mc_patterns()) {
        trace("No weights for random games.\n");
        return false;
    }
    int allowed[BOARDSIZE] = {}, settled[BOARDSIZE] = {}, frequencies[BOARDSIZE] = {};
    float values[BOARDSIZE] = {};
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // The && reduces every entry to 0 or 1, which the count of ones below relies on.
        allowed[pos] = ON_BOARD1(pos) && (!allowed_moves || allowed_moves[pos]) && is_allowed_move(pos, color);
    }
    // With at most one move there is nothing to choose. The caller's move is left untouched.
    if (std::count(allowed, allowed + BOARDSIZE, 1) <= 1) return false;
    mark_settled_points(settled);
    int found = PASS_MOVE;
    uct_genmove(color, &found, settled, allowed, mc_games_per_level * std::max(1, get_level()), values, frequencies);

    // Among the moves that the search liked, the one that the valuation likes best
    *move = found;
    float best = 0.0f;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // If the found move had 400 visits, others need more than 200, or more than 40 with a rate
        // above 0.9. If even the found move wins less than a tenth of its games, visits no longer
        // matter and the valuation decides among all allowed moves.
        const bool liked = frequencies[pos] > frequencies[found] / 2 ||
                           (frequencies[pos] > frequencies[found] / 10 && values[pos] > 0.9f) || values[found] < 0.1f;
        // Only a valuation above 0 can replace the found move, and on a tie the earlier point
        // stays.
        if (!allowed[pos] || !liked || potential_moves[pos] <= best) continue;
        best = potential_moves[pos];
        *move = pos;
    }
    unconditionally_meaningless_move(*move, color, move);
    return true;
}

}  // namespace zavgo
