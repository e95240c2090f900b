// Walks through solved problems as the search would, and notes every node on the way. Games add what problems lack:
// groups in the open, where the right move is the one that was played or that the search finds.

#include "Samples.h"

#include <algorithm>
#include <iostream>
#include <map>
#include <random>

#include "BadukAiEngine/life/OwlQuery.h"
#include "Kinds.h"
#include "boards/Generator.h"
#include "games/Replay.h"

namespace Problems {

using namespace zavgo;

namespace {

// Written as raw bytes, like the choices after it, so samples can be read only by a program with
// the same layout of Header and Choice.
struct Header {
    Database database;
    float weight, without;
    bool looks_alive;
    size_t choices;
};

}  // namespace

void Save(const Sample& sample, std::ostream& out) {
    const Header header = {sample.database, sample.weight, sample.without, sample.looks_alive, sample.choices.size()};
    out.write(reinterpret_cast<const char*>(&header), sizeof header);
    out.write(reinterpret_cast<const char*>(sample.choices.data()), sizeof(Choice) * header.choices);
}

bool Load(Sample& sample, std::istream& in) {
    Header header;
    // A sample cannot have more choices than the board has points. A larger count means that the
    // data are no samples, and it is refused before memory is taken for it.
    if (!in.read(reinterpret_cast<char*>(&header), sizeof header) || header.choices > BOARD_POINTS) return false;
    sample = {header.database, header.weight, header.without, header.looks_alive, std::vector<Choice>(header.choices)};
    // Returns false as well if the stream ends within the choices; the sample is then filled only
    // in part and must not be used.
    return bool(in.read(reinterpret_cast<char*>(sample.choices.data()), sizeof(Choice) * header.choices));
}

namespace {

using Moves = std::vector<int>;

bool Contains(const Moves& moves, int pos) { return std::ranges::count(moves, pos) != 0; }
bool Share(const Moves& some, const Moves& others) { return std::ranges::find_first_of(some, others) != some.end(); }

// A node of the search, on the move generator's board
class Node {
public:
    bool looks_alive = false;
    Moves early, shapes, late;  // shape moves, with the vital moves that the search tries before and after them

    Node(owl_data* owl, int mover, const std::set<std::string>& names) : m_owl(owl), m_mover(mover), m_names(names) {
        // The level is global, so it is changed just for the assessment and put back before the
        // shape moves are collected.
        const int level = get_level(), kWithoutVitalPatterns = 7;
        owl_move vital[OWL_MOVES];
        const char* reason;
        int most = 0;
        set_level(kWithoutVitalPatterns);
        looks_alive = owl_assess_life(owl, nullptr, vital, &reason, Attacks(), &m_eyes, nullptr, &most, nullptr);
        set_level(level);
        for (const owl_move& move : vital) {
            // The first entry without a value ends the list. Beyond two moves deep, a group that
            // can get fewer than two eyes gives no vital moves at all. A vital move needs 70 to
            // come early at the root, but 45 deeper down, so one of value 50 is late at first and
            // early later.
            if (move.value < 1 || (most < 2 && stackp > 2)) break;
            (move.value >= (stackp ? 45 : 70) ? early : late).push_back(move.pos);
        }
        OwlShapeMoves found(mover);
        found.Collect(owl, Attacks() ? &owl_attackpat_db : &owl_defendpat_db);
        for (int k = 0; k < OWL_MOVES && found.FindNext(owl); ++k) shapes.push_back(found.moves[k].pos);
    }

    Moves InOrder() const {
        Moves all;
        for (const Moves* source : {&early, &shapes, &late}) {
            // The test looks at the list while it grows, so a move is kept once, at its earliest
            // place, even if one source names it twice.
            std::ranges::copy_if(*source, std::back_inserter(all), [&](int pos) { return !Contains(all, pos); });
        }
        return all;
    }

    void Note(Moves points, const Moves& right, float weight, std::ostream& out) {
        const float kEarly = 0.9f, kLate = 0.5f;
        std::erase_if(points, [&](int pos) { return is_suicide(pos, m_mover); });
        std::vector<Choice> choices;
        // A description does not depend on the database, so it is made once and shared by the
        // samples below, which differ in their values.
        for (const int pos : points) choices.push_back(Describe(pos, Contains(right, pos)));
        const auto note = [&](Database database, pattern_db* db, float without, bool alive) {
            FindValues(db);
            for (size_t i = 0; i < points.size(); ++i) choices[i].value = m_values[points[i]];
            Save({database, weight, without, alive, choices}, out);
        };
        // What the search achieves if the patterns propose nothing: 0.9 if a right move is among
        // the early vital moves, 0.5 if it is among the late ones, otherwise 0.
        const float without = Share(early, right) ? kEarly : Share(late, right) ? kLate : 0;
        if (!Attacks()) return note(kDefence, &owl_defendpat_db, without, false);
        // No sample for the attack patterns if the group looks alive and there is no right move.
        // It may still give one for the vital patterns.
        if (!looks_alive || !right.empty()) note(kAttack, &owl_attackpat_db, without, false);
        if (max_eyes(&m_eyes) < 2) return;
        // If the group does not look alive and the search already has a right move, a vital
        // pattern has nothing to add. The 1 tells Ranking so, which then gives right moves no
        // merit.
        note(kVital, &owl_vital_apat_db, !looks_alive && Share(InOrder(), right) ? 1 : 0, looks_alive);
    }

    // Notes which patterns propose a right move.
    void Credit(const Moves& right, const std::string& problem, Uses& uses) {
        // A set, so that a pattern which finds the same move from several anchors or turned around
        // is counted once for this node.
        std::set<std::pair<std::string, int>> proposals;
        const auto found = [](int anchor, int color, pattern* p, int trans, void* data) {
            const int move = anchor + transformation[p->move_index][trans];
            if (!owl_pattern_move_ok(move, color, p, trans)) return;
            static_cast<decltype(proposals)*>(data)->emplace(p->pattern_name, move);
        };
        // For the defender just the defence patterns are matched; for the attacker both the attack
        // patterns and the vital ones.
        for (pattern_db* db : {Attacks() ? &owl_attackpat_db : &owl_defendpat_db, &owl_vital_apat_db}) {
            if (Attacks() || db == &owl_defendpat_db)
                matchpat_goal_anchor(found, m_mover, db, &proposals, m_owl->goal, 0);
        }
        for (const auto& [name, move] : proposals) {
            if (!Contains(right, move)) continue;
            ++uses[name].kinds[KindOf(Describe(move, true), !Attacks())];
            uses[name].problems.insert(problem);
        }
    }

private:
    owl_data* const m_owl;
    const int m_mover;
    const std::set<std::string>& m_names;
    eyevalue m_eyes = {};
    int m_values[BOARDSIZE] = {};

    bool Attacks() const { return m_mover != m_owl->color; }

    void FindValues(pattern_db* db) {
        // Note calls this once for each database, so values of the one before must not remain.
        std::ranges::fill(m_values, 0);
        const auto found = [](int anchor, int color, pattern* p, int trans, void* data) {
            Node& node = *static_cast<Node*>(data);
            const int move = anchor + transformation[p->move_index][trans], value = int(p->pattern_value);
            if (value <= node.m_values[move] || p->zav_class & PC_WEAK_CONNECT) return;
            // Patterns listed in m_names are passed over, so the values show what the other
            // patterns propose without them.
            if (node.m_names.contains(p->pattern_name) || !owl_pattern_move_ok(move, color, p, trans)) return;
            node.m_values[move] = value;
        };
        matchpat_goal_anchor(found, m_mover, db, this, m_owl->goal, 0);
    }

    uint64_t Answers(int move, int pos, bool near) const {
        const unsigned is = pos == move             ? kMove
                            : board[pos] == EMPTY   ? kEmpty
                            : board[pos] == m_mover ? kOwn
                                                    : kOpponent;
        uint64_t answers = 0;
        for (size_t i = 0; i < kQuestions.size(); ++i) {
            const Question& question = kQuestions[i];
            // A question that does not suit the point, or that needs reading too far from the
            // move, leaves its bit at 0, just like the answer no.
            if (!(question.about & is) || (question.reads && !near)) continue;
            answers |= uint64_t{question.ask(move, pos, m_mover, m_owl->color)} << i;
        }
        return answers;
    }

    Choice Describe(int move, bool right) const {
        Choice choice = {};
        choice.right = right;
        choice.safe_for_opponent = safe_move(move, OTHER_COLOR(m_mover));
        // If the move is not legal, `safe` stays false. A stone that can be taken only by ko
        // counts as safe. The move must be taken back before the questions below, which are asked
        // on the board as it was.
        if (trymove(move, m_mover, nullptr, NO_MOVE)) {
            choice.safe = attack(move, nullptr) != WIN;
            popgo();
        }
        for (int cell = 0; cell < kCells; ++cell) {
            // Cells run row by row from the upper left corner, so cell 0 lies kReach rows above
            // the move and kReach columns to its left.
            const int down = cell / kSide - kReach, right_by = cell % kSide - kReach;
            const int row = row_of(move) + down, column = column_of(move) + right_by;
            const int pos = ON_BOARD2(row, column) ? point_at(row, column) : NO_MOVE;
            choice.own |= uint64_t{(board[pos] & m_mover) != 0} << cell;
            choice.opponent |= uint64_t{(board[pos] & OTHER_COLOR(m_mover)) != 0} << cell;
            choice.group |= uint64_t{board[pos] == m_owl->color && m_owl->goal[pos]} << cell;
            const int distance = std::max(std::abs(down), std::abs(right_by));
            // Points off the board get no answers, nor do those beyond the smaller square of
            // kAskedReach.
            if (pos == NO_MOVE || distance > kAskedReach) continue;
            choice.answers[(down + kAskedReach) * kAskedSide + right_by + kAskedReach] =
                Answers(move, pos, distance < 2);
        }
        return choice;
    }
};

Moves AllOnBoard(Points points) {
    Moves moves = Each(points);
    std::ranges::transform(moves, moves.begin(), OnBoard);
    return moves;
}

int Search(owl_data* owl, int mover, int str, int* move) {
    // The count of nodes is global, so without this a search would start with the nodes of the one
    // before.
    owl_search_nodes = 0;
    return (mover == owl->color ? do_owl_defend : do_owl_attack)(str, move, nullptr, owl, 0);
}

// Plays a move as the search does, calls `visit`, and takes the move back.
template <class Visit>
void After(int move, int mover, owl_data* owl, Visit visit) {
    int retakes = 0;
    // If the move cannot be played, nothing is visited and nothing has to be taken back.
    if (!komaster_trymove(move, mover, nullptr, NO_MOVE, &retakes, 1)) return;
    // Takes the address of `owl` and may change it, so `visit` gets the pointer as it is
    // afterwards.
    owl_push_record(&owl);
    // A stone of the defender joins the group that is to live; a stone of the attacker can only
    // move its boundary.
    if (mover == owl->color) {
        owl_add_to_goal(move, 2, NO_MOVE, owl, 0, nullptr);
    } else {
        owl_extend_boundary(move, owl);
    }
    visit(owl);
    owl_pop_record(&owl);
    popgo();
}

class Walker {
public:
    // With `uses` the walk credits patterns and does not touch `out`, which may then be null.
    // Without `uses`, `out` is needed.
    Walker(const std::set<std::string>& names, std::ostream* out, Uses* uses = nullptr)
        : m_names(names), m_out(out), m_uses(uses) {}

    void Walk(const Position& position) {
        SetUp(position);
        m_problem = Write(position);
        // The positions seen belong to one problem, so the same position is walked again if
        // another problem leads to it.
        m_seen.clear();
        Visit(position, set_up_query_with_eyes(OnBoard(position.key)));
    }

private:
    // A copy, because FindUses passes a temporary, while the nodes keep a reference to it.
    const std::set<std::string> m_names;
    std::ostream* const m_out;  // for samples, or none
    Uses* const m_uses;
    std::string m_problem;
    Solver m_solver;
    // Starts from the default seed, so the same problems give the same samples in each run.
    std::mt19937 m_random;
    std::set<Hash_data> m_seen;

    bool Chance(int percent) { return int(m_random() % 100) < percent; }

    void Visit(const Position& position, owl_data* owl) {
        // kLostNodes: percent of the nodes without a right move that are noted
        const int kDeepest = 10, kMostNodes = 20000, kLostNodes = 30;
        // Ends when the group has been taken, or when the position was seen before. The hash alone
        // does not tell who is to move, so the parity of the depth is added.
        if (board[OnBoard(position.key)] != WHITE || !m_seen.insert(board_hash + stackp % 2).second) return;
        // The board and `position` must show the same stones, because the solver judges the one
        // and the search the other. If the solver gives up, the whole branch is dropped.
        const std::optional<Solution> solution = m_solver.Solve(position, kMostNodes);
        if (!solution) return;
        const int mover = position.attacker_moves ? BLACK : WHITE;
        const Moves points = AllOnBoard(position.Empty()), right = AllOnBoard(solution->moves);
        int chosen = NO_MOVE;
        const int code = Search(owl, mover, OnBoard(position.key), &chosen);
        const Result found = code == WIN ? kWins : code ? kKo : kLoses;
        // The search misreads if it gets another result than the solver, or if it succeeds with a
        // move that is not right.
        const bool misread = found != solution->result || (code && chosen != NO_MOVE && !Contains(right, chosen));
        Node node(owl, mover, m_names);
        if (m_uses) {
            if (solution->needs_move) node.Credit(right, m_problem, *m_uses);
        } else if (solution->needs_move) {
            node.Note(points, right, stackp < 2 ? 1.5f : 1, *m_out);
        } else if (right.empty() ? Chance(kLostNodes) : misread || (mover == WHITE && !node.looks_alive)) {
            // About 30 of 100 nodes without a right move are noted, so each weighs 100 / 30 = 3.3
            // to stand for the others. Nodes where no move is needed weigh little.
            node.Note(points, right, right.empty() ? 100.0f / kLostNodes : 0.5f, *m_out);
        }
        const bool lives = mover == BLACK ? solution->result == kLoses : solution->result == kWins;
        // Nothing is left to learn below a group that looks alive and is.
        if (stackp == kDeepest || (node.looks_alive && lives)) return;
        Moves moves = MovesToFollow(node.InOrder(), points, right);
        // The search's own mistake is followed first. If the move is in the list already, m_seen
        // ends the second visit.
        if (misread && Contains(points, chosen)) moves.insert(moves.begin(), chosen);
        for (const int move : moves) {
            Position next = position;
            // InProblem is sure to find the move, since the list holds nothing but empty points of
            // the position. Play and After must both accept it, which keeps position and board the
            // same.
            if (next.Play(InProblem(move))) After(move, mover, owl, [&](owl_data* after) { Visit(next, after); });
        }
    }

    // One right move, and some wrong ones that the search has to refute: fewer the deeper it is
    Moves MovesToFollow(Moves order, Moves points, const Moves& right) {
        // The search may name moves outside the problem, which the solver does not know.
        std::erase_if(order, [&](int pos) { return !Contains(points, pos); });
        std::ranges::shuffle(points, m_random);
        const size_t proposed = order.size();
        std::ranges::copy_if(points, std::back_inserter(order), [&](int pos) { return !Contains(order, pos); });
        Moves moves;
        // The order now holds every empty point, so a right move is sure to be found. It is the
        // one that the search would try first.
        if (!right.empty()) moves.push_back(*std::ranges::find_first_of(order, right));
        // Goes through the proposed moves and one point drawn at random. Example: 4 moves deep,
        // with no right move and three proposals, the first is followed for certain, the other two
        // and the random point with a chance of 30 percent each.
        for (size_t i = 0; i < std::min(order.size(), proposed + 1); ++i) {
            const int first = right.empty() ? 100 : stackp == 0 ? 100 : 25;
            const int later = stackp == 0 ? 50 : !right.empty() ? 0 : stackp < 3 ? 70 : stackp < 6 ? 30 : 0;
            if (!Contains(right, order[i]) && Chance(i == 0 && proposed ? first : later)) moves.push_back(order[i]);
        }
        return moves;
    }
};

// Empty points that a pattern of this group could name
Moves PointsAround(const owl_data* owl) {
    Moves points;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        bool near = false;
        for (int stone = 21; stone < POINT_LIMIT && board[pos] == EMPTY && !near; stone++) {
            // The distance is squared, so 5 reaches as far as a knight's move (1 + 4), but not to
            // two steps diagonally (4 + 4). Occupied points have no chance, because the inner loop
            // does not start for them.
            near = owl->goal[stone] && square_dist(pos, stone) <= 5;
        }
        if (near) points.push_back(pos);
    }
    return points;
}

// Follows one line of the search in a game. Only the search itself can tell what is right there. But most of its time
// goes into nodes where no move is right, and there the patterns should propose nothing.
void FollowSearch(owl_data* owl, int mover, int str, std::mt19937& random, const std::set<std::string>& names,
                  std::ostream& out) {
    const int kDeepest = 9;
    const float kWon = 0.4f, kLost = 3;
    // Ends when the group has been taken or has escaped, or at nine moves deep.
    if (board[str] != owl->color || stackp == kDeepest || owl_has_escaped(owl)) return;
    int move = NO_MOVE;
    const bool wins = Search(owl, mover, str, &move);
    // The side to move has succeeded without a move, so there is nothing for a pattern to find.
    if (wins && move == NO_MOVE) return;
    Node node(owl, mover, names);
    const Moves tried = node.InOrder();
    // Any success counts as won here, even by ko. Won nodes are noted half of the time with little
    // weight, lost ones each time with much.
    if (!wins || random() % 2) node.Note(PointsAround(owl), wins ? Moves{move} : Moves{}, wins ? kWon : kLost, out);
    if (!wins && (tried.empty() || node.looks_alive)) return;
    // The winner plays the move that the search has found, the loser one of its own proposals at
    // random. The test above makes sure that there is one.
    After(wins ? move : tried[random() % tried.size()], mover, owl,
          [&](owl_data* after) { FollowSearch(after, OTHER_COLOR(mover), str, random, names, out); });
}

}  // namespace

void SampleProblems(const std::vector<Problem>& problems, const std::set<std::string>& names, std::ostream& out) {
    Walker walker(names, &out);
    for (const Problem& problem : problems) walker.Walk(problem.position);
}

Uses FindUses(const std::vector<Problem>& problems) {
    Uses uses;
    Walker walker({}, nullptr, &uses);
    for (const Problem& problem : problems) walker.Walk(problem.position);
    return uses;
}

void SampleGames(const std::vector<games::Record>& games, int lines, const std::set<std::string>& names,
                 std::ostream& out) {
    const float kWeight = 0.5f, kWeak = 0.6f;
    std::mt19937 random;
    for (const games::Record& game : games) {
        // The mean of two draws favours the middle of the game. It stays below the number of
        // moves, so game.moves[number] exists: with 200 moves it is at most 199. The game must
        // have at least one move.
        const size_t number = (random() % game.moves.size() + random() % game.moves.size()) / 2;
        if (number + game.handicap.size() == 0) continue;  // there are no groups to analyse
        if (!games::SetPosition(game, lines, number)) continue;
        Analyse();
        const int played = games::PointOf(game.moves[number]), mover = games::ColorOf(game, number);
        for (int i = 0; i < number_of_dragons; ++i) {
            const dragon_data2& d = dragon2[i];
            // Small groups and those that can easily run away are left out.
            if (dragon[d.origin].size < 3 || d.escape_route > 10) continue;
            owl_data* owl = set_up_query_with_eyes(d.origin);
            Node node(owl, mover, names);
            const Moves points = PointsAround(owl);
            if (node.looks_alive && mover != owl->color) {
                // There is no right move against a group that looks alive. Note then writes at
                // most a sample for the vital patterns, and only if the group can get two eyes.
                node.Note(points, {}, 1, out);
            } else if (!node.looks_alive && d.weakness_pre_owl > kWeak && Contains(points, played)) {
                // Counts the move played as right if it lies near a weak group, whether it attacks
                // or defends. It may have been meant for something else, and it weighs half as
                // much as the samples above.
                node.Note(points, {played}, kWeight, out);
            }
            // Begins with the attacker, whoever was to move in the game. The moves are all taken
            // back, so the next group meets the same board.
            if (!node.looks_alive) FollowSearch(owl, OTHER_COLOR(owl->color), d.origin, random, names, out);
        }
    }
}

}  // namespace Problems
