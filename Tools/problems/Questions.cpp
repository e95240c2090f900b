/*
 * Lists the questions that can be asked about a point near a move, each as a function together
 * with its own source text. Node::Answers runs the functions and keeps the reply to question i as
 * bit i. Saved samples hold these bits but not the texts, so they must be made anew when the order
 * of the table changes.
 */
#include "BadukAiEngine/patterns/PatternTerms.h"
#include "Samples.h"

namespace Problems {

using namespace zavgo;

// The text of a question is also its code. `owner`, the owner of the group, becomes own or opp when the pattern is
// written.
#define QUESTION(about, reads, no, ...)                                                       \
    {                                                                                         \
#__VA_ARGS__, no, about, reads, []([[maybe_unused]] int M, [[maybe_unused]] int a, int own, \
                                        [[maybe_unused]] int owner) {                     \
         [[maybe_unused]] const int opp = OTHER_COLOR(own);                               \
         return (__VA_ARGS__) != 0;                                                       \
     } \
    }
#define LOOKS(about, ...) QUESTION(about, false, nullptr, __VA_ARGS__)
// Node::Answers puts these to the move itself and its eight neighbours, and leaves the bit at 0
// for points farther away.
#define READS(about, ...) QUESTION(about, true, nullptr, __VA_ARGS__)
// Also writes down the opposite as text: countlib(a), == 1, > 1 asks "countlib(a) == 1" and has
// "countlib(a) > 1" as its `no`. The two must cover every value that can occur. A stone on the
// board has at least one liberty, so > 1 will do there, but == 2 needs != 2.
#define COUNTS(about, word, yes, no) QUESTION(about, false, #word " " #no, word yes)

// The replies have to fit into a uint64_t, so there may be at most 64 questions.
const std::vector<Question> kQuestions = {
    COUNTS(kStone, countlib(a), == 1, > 1),
    COUNTS(kStone, countlib(a), == 2, != 2),
    COUNTS(kStone, countlib(a), == 3, != 3),
    COUNTS(kStone, countlib(a), <= 2, > 2),
    COUNTS(kStone, countlib(a), <= 3, > 3),
    COUNTS(kStone, countlib(a), <= 4, > 4),
    COUNTS(kStone, countstones(a), == 1, > 1),
    COUNTS(kStone, countstones(a), <= 2, > 2),
    COUNTS(kStone, vital_chain(a), > 0, == 0),
    COUNTS(kStone, vital_chain(a), > 1, <= 1),
    COUNTS(kMove | kEmpty, accuratelib(a, own, 8, 0), > 1, <= 1),
    COUNTS(kMove | kEmpty, accuratelib(a, own, 8, 0), > 2, <= 2),
    COUNTS(kMove | kEmpty, accuratelib(a, opp, 8, 0), > 1, <= 1),
    COUNTS(kMove | kEmpty, accuratelib(a, opp, 8, 0), > 2, <= 2),
    COUNTS(kEmpty, owl_topological_eye(a, owner), == 3, != 3),
    COUNTS(kEmpty, owl_topological_eye(a, owner), <= 2, > 2),
    COUNTS(kEmpty, owl_topological_eye(a, owner), <= 3, > 3),
    LOOKS(kStone, owl_goal_dragon(a)),
    LOOKS(kMove | kEmpty, owl_proper_eye(a)),
    LOOKS(kMove | kEmpty, owl_eyespace(a)),
    LOOKS(kMove | kEmpty, owl_big_eyespace(a)),
    LOOKS(kMove | kEmpty, owl_maxeye(a)),
    LOOKS(kMove | kStone, is_ko_point(a)),
    LOOKS(kStone, attack_code(a)),
    READS(kStone, defence_code(a)),
    READS(kMove | kEmpty, obvious_false_eye(a, owner)),
    READS(kMove | kEmpty, safe_move(a, own)),
    READS(kMove | kEmpty, safe_move(a, opp)),
    READS(kOpponent, does_attack(M, a)),
    READS(kOwn, does_defend(M, a)),
    READS(kMove | kStone, play_attack_defend_n(own, 1, 1, M, a)),
    READS(kMove | kStone, play_attack_defend_n(opp, 1, 1, M, a)),
    READS(kOpponent, play_attack_defend_n(own, 0, 1, M, a)),
    READS(kEmpty, play_attack_defend_n(own, 1, 2, M, a, a)),
    READS(kEmpty, play_attack_defend_n(own, 1, 2, M, a, M)),
    READS(kEmpty, play_attack_defend_n(opp, 1, 2, M, a, a)),
    READS(kEmpty, play_attack_defend_n(opp, 1, 2, M, a, M)),
};

}  // namespace Problems
