// Conditions for the drawn patterns. Every question that can be put to the points of a drawing is asked where the
// pattern matters most; those that save it from its worst matches become its condition.

#include <algorithm>
#include <bitset>
#include <cmath>
#include <optional>
#include <sstream>
#include <stdexcept>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "Learning.h"

using namespace zavgo;

namespace Shapes {

namespace {

// kLookedAt is also the width of Verdicts, so an index into a candidate's matches always fits a
// bit.
const size_t kLookedAt = 512, kRead = 28;  // matches of a pattern: in all, and for questions that take reading

// A match, with the points that a question names
struct Case {
    // Held by reference, so the position has to outlive the case.
    const Position& position;
    int own, opp, M;
    // In the order of the roles: p[0] stands for %0, p[1] for %1, and for %* it holds the whole
    // list.
    std::vector<int> p;

    const Field& At(size_t i) const { return position.fields[row_of(p[i])][column_of(p[i])]; }
    bool HoldsLiving(uint8_t side) const {
        // One stone of this side that is not dead is enough; empty points in the list do no harm.
        for (size_t i = 0; i < p.size(); i++) {
            if (At(i).content == side && At(i).status != DEAD) return true;
        }
        return false;
    }
};

// Roles of the points: O, X and S are a stone (own, the opponent's, either). F and T are the same as O and S, but no
// stone that the move joins, because that shares the move's fate. c is an empty point beside the move, P the move or
// any empty point, o and x are all points that may hold such a stone. A question with an opposite is tried both ways.
struct Question {
    // `topic` keeps related questions out of the same condition. `text` is what gets written into
    // a pattern and what PartsOf recognises later, so it must say the same as `ask`. `opposite` is
    // its negation, or null if that is not to be tried.
    const char *topic, *roles, *text, *opposite;
    // Set if `ask` calls the engine, which needs the position on its own board; the others look
    // only at the recorded fields.
    bool reads;
    bool (*ask)(const Case&);
};

#define ASK(answer) []([[maybe_unused]] const Case& c) -> bool { return answer; }
// SIDE(moyo, own, kOwn) becomes the question "moyo(own, %0) == own" with the opposite "moyo(own,
// %0) != own", answered by comparing the field `moyo` with kOwn.
#define SIDE(word, side, bit) \
    { #word, "P", #word "(own, %0) == " #side, #word "(own, %0) != " #side, false, ASK(c.At(0).word == bit) }
// A new entry needs a text that no other entry matches, because PartsOf takes the first that fits.
// Where several offers gain equally, the earlier one wins in GiveCondition.
const Question kQuestions[] = {
    SIDE(moyo, own, kOwn),
    SIDE(moyo, opp, kOpp),
    SIDE(area, own, kOwn),
    SIDE(area, opp, kOpp),
    SIDE(territory, own, kOwn),
    SIDE(territory, opp, kOpp),
    {"dragon_weak", "S", "dragon_weak(%0)", "!dragon_weak(%0)", false, ASK(c.At(0).is_weak)},
    {"dragon", "S", "dragon[%0].status == ALIVE", nullptr, false, ASK(c.At(0).status == ALIVE)},
    {"dragon", "S", "dragon[%0].status != DEAD", nullptr, false, ASK(c.At(0).status != DEAD)},
    {"countlib", "S", "countlib(%0) > 1", nullptr, false, ASK(c.At(0).liberties > 1)},
    {"countlib", "S", "countlib(%0) > 2", "countlib(%0) <= 2", false, ASK(c.At(0).liberties > 2)},
    {"countlib", "S", "countlib(%0) > 3", "countlib(%0) <= 3", false, ASK(c.At(0).liberties > 3)},
    {"countlib", "S", "countlib(%0) <= 4", nullptr, false, ASK(c.At(0).liberties <= 4)},
    {"attack_code", "S", "!attack_code(%0)", nullptr, false, ASK(!c.At(0).can_be_captured)},
    {"defence_code", "S", "!defence_code(%0)", nullptr, false, ASK(!c.At(0).can_be_saved)},
    {"somewhere", "o", "somewhere(own, 1, %*)", "!somewhere(own, 1, %*)", false, ASK(c.HoldsLiving(kOwn))},
    {"somewhere", "x", "somewhere(opp, 1, %*)", "!somewhere(opp, 1, %*)", false, ASK(c.HoldsLiving(kOpp))},
    {"is_same_dragon", "OO", "!is_same_dragon(%0, %1)", nullptr, false, ASK(c.At(0).dragon != c.At(1).dragon)},
    {"is_same_dragon", "XX", "!is_same_dragon(%0, %1)", nullptr, false, ASK(c.At(0).dragon != c.At(1).dragon)},
    {"is_proper_eye_space", "P", "!is_proper_eye_space(%0)", nullptr, false, ASK(!c.At(0).is_eye)},
    {"safe_move", "", "safe_move(M, opp)", nullptr, true, ASK(safe_move(c.M, c.opp))},
    {"safe_move", "c", "safe_move(%0, opp)", "!safe_move(%0, opp)", true, ASK(safe_move(c.p[0], c.opp))},
    {"accuratelib", "", "accuratelib(M, opp, 8, 0) > 2", "accuratelib(M, opp, 8, 0) <= 2", true,
     ASK(accuratelib(c.M, c.opp, 8, nullptr) > 2)},
    {"accuratelib", "", "accuratelib(M, own, 8, 0) > 3", "accuratelib(M, own, 8, 0) <= 3", true,
     ASK(accuratelib(c.M, c.own, 8, nullptr) > 3)},
    {"does_attack", "X", "does_attack(M, %0)", "!does_attack(M, %0)", true, ASK(does_attack(c.M, c.p[0]))},
    {"defend_against", "c", "defend_against(M, own, %0)", "!defend_against(M, own, %0)", true,
     ASK(defend_against(c.M, c.own, c.p[0]))},
    // an answer beside the move is captured; it does not capture the move; the move threatens; it parries a threat
    {"attack_after", "c", "play_attack_defend_n(own, 1, 2, M, %0, %0)", "!play_attack_defend_n(own, 1, 2, M, %0, %0)",
     true, ASK(play_attack_defend_n(c.own, 1, 2, c.M, c.p[0], c.p[0]))},
    {"attack_after", "c", "!play_attack_defend_n(own, 1, 2, M, %0, M)", "play_attack_defend_n(own, 1, 2, M, %0, M)",
     true, ASK(!play_attack_defend_n(c.own, 1, 2, c.M, c.p[0], c.M))},
    {"attack_after", "T", "play_attack_defend_n(own, 1, 1, M, %0)", "!play_attack_defend_n(own, 1, 1, M, %0)", true,
     ASK(play_attack_defend_n(c.own, 1, 1, c.M, c.p[0]))},
    {"attack_after", "O", "play_attack_defend_n(opp, 1, 1, M, %0)", "!play_attack_defend_n(opp, 1, 1, M, %0)", true,
     ASK(play_attack_defend_n(c.opp, 1, 1, c.M, c.p[0]))},
    {"save_after", "c", "play_attack_defend_n(own, 0, 2, M, %0, M)", nullptr, true,
     ASK(play_attack_defend_n(c.own, 0, 2, c.M, c.p[0], c.M))},
    {"save_after", "T", "play_attack_defend_n(own, 0, 1, M, %0)", "!play_attack_defend_n(own, 0, 1, M, %0)", true,
     ASK(play_attack_defend_n(c.own, 0, 1, c.M, c.p[0]))},
    {"save_after", "O", "!play_attack_defend_n(opp, 0, 1, M, %0)", nullptr, true,
     ASK(!play_attack_defend_n(c.opp, 0, 1, c.M, c.p[0]))},
    {"capture_either", "F", "!play_attack_defend2_n(own, 1, 1, M, M, %0)", nullptr, true,
     ASK(!play_attack_defend2_n(c.own, 1, 1, c.M, c.M, c.p[0]))},
    {"capture_either", "cX", "play_attack_defend2_n(own, 1, 2, M, %0, %0, %1)",
     "!play_attack_defend2_n(own, 1, 2, M, %0, %0, %1)", true,
     ASK(play_attack_defend2_n(c.own, 1, 2, c.M, c.p[0], c.p[0], c.p[1]))},
    {"save_both", "cF", "play_attack_defend2_n(own, 0, 2, M, %0, M, %1)", nullptr, true,
     ASK(play_attack_defend2_n(c.own, 0, 2, c.M, c.p[0], c.M, c.p[1]))},
    {"cut_apart", "F", "!play_connect_n(own, 0, 1, M, M, %0)", nullptr, true,
     ASK(!play_connect_n(c.own, 0, 1, c.M, c.M, c.p[0]))},
    {"connection", "OO", "!play_connect_n(opp, 1, 1, M, %0, %1)", nullptr, true,
     ASK(!play_connect_n(c.opp, 1, 1, c.M, c.p[0], c.p[1]))},
};
#undef SIDE
#undef ASK

// The points of a drawing that may fill one role, relative to the move. The limits keep the number
// of tests small, as each point, or pair of points for two roles, becomes a test of its own.
std::vector<Place> PointsFor(char role, const Drawing& drawing) {
    const auto nearest = [](std::vector<Place> points, size_t most) {
        points.resize(std::min(points.size(), most));
        return points;
    };
    std::vector<Place> points;
    if (role == 'O' || role == 'S') points = nearest(drawing.Chains(kOwn), 2);
    if (role == 'F' || role == 'T') {
        points = drawing.Chains(kOwn);
        std::erase_if(points, [](Place p) { return std::abs(p.row) + std::abs(p.column) == 1; });
        points = nearest(points, 2);
    }
    // S and T take up to two chains of each side, so the opponent's are appended to those found
    // above.
    if (role == 'X' || role == 'S' || role == 'T') {
        std::ranges::copy(nearest(drawing.Chains(kOpp), 2), std::back_inserter(points));
    }
    // The move itself is added after the cut, so this role has at least one point.
    if (role == 'P') (points = nearest(drawing.Points(kEmpty), 8)).push_back({0, 0});
    if (role == 'c') {
        points = drawing.Points(kEmpty);
        // Only the four direct neighbours of the move remain; diagonal ones have a distance of 2.
        std::erase_if(points, [](Place p) { return std::abs(p.row) + std::abs(p.column) > 1; });
    }
    if (role == 'o' || role == 'x') {
        const auto [first, last] = drawing.Corners();
        points = drawing.Points(role == 'o' ? kOwn | kEmpty : kOpp | kEmpty);
        // If the drawing has no such points, any point will do, still within the corners of the
        // drawing and at most six.
        if (points.empty()) points = drawing.Points(kAnything);
        std::erase_if(points, [&, a = first, b = last](Place p) {
            return p.row < a.row || p.row > b.row || p.column < a.column || p.column > b.column;
        });
        points = nearest(points, 6);
    }
    return points;
}

// Every way to give points to the roles, found by fixing the first role and casting the rest
// recursively. No roles give one empty casting, so a question about the move alone is still asked
// once; a role without points gives none, and the question falls away.
std::vector<std::vector<Place>> Castings(std::string_view roles, const Drawing& drawing) {
    if (roles.empty()) return {{}};
    const std::vector<Place> firsts = PointsFor(roles[0], drawing);
    // These roles take all their points together, so there is one casting, or none if the list is
    // empty.
    if (roles == "o" || roles == "x") return {firsts.empty() ? 0u : 1u, firsts};
    std::vector<std::vector<Place>> castings;
    for (const Place first : firsts) {
        for (std::vector<Place> rest : Castings(roles.substr(1), drawing)) {
            // For two equal roles only the ordered pair is kept. Chains a < b would give four
            // pairs, of which (a, b) stays: no chain is compared with itself, and no pair is asked
            // twice.
            if (roles.size() == 2 && roles[0] == roles[1] && rest[0] <= first) continue;
            rest.insert(rest.begin(), first);
            castings.push_back(rest);
        }
    }
    return castings;
}

using Verdicts = std::bitset<kLookedAt>;

// A question about certain points of a pattern
struct Test {
    const Question* question;
    std::vector<Place> points;
    // Bit i belongs to match i of the candidate. An answer counts only where `asked` is set.
    Verdicts asked, answers;
};

// A pattern with the matches where it gains or loses most
struct Candidate {
    // Points into the plan, whose slots must not move while candidates exist.
    Slot* slot;
    std::vector<Match> matches;
    // What the pattern gains from each match, and how likely its move is there, both in the order
    // of `matches`.
    std::vector<double> gains, chances;
    std::vector<Test> tests;
    // All that the parts chosen so far refuse.
    Verdicts refused;
    std::set<std::string> topics;

    // The gain if the condition refuses these matches too. A pattern should keep most of its good moves.
    double Gain(const Verdicts& more) const {
        // Subtracts the root of the summed squares, so that a few lucky matches do not carry a
        // condition. A single match of -0.5 gives 0.5 - 0.5 = 0, two of them give 1 - 0.71 = 0.29.
        const double kCaution = 1;
        double sum = 0, squares = 0, lost = 0, all = 0;
        for (size_t i = 0; i < matches.size(); i++) {
            // A good move weighs as much as its chance; for a penalty each match counts the same.
            const double good = slot->effect.IsPenalty() ? 1 : chances[i];
            all += good;
            if (more[i] || refused[i]) lost += good;
            // A match that is already refused brings nothing more, though it still counts as lost
            // above.
            if (more[i] && !refused[i]) sum -= gains[i], squares += gains[i] * gains[i];
        }
        // Up to 30% of the good moves may be lost for free; beyond that, each further tenth costs
        // 0.3. Losing half costs 0.6. The small addend prevents a division by zero.
        return sum - kCaution * std::sqrt(squares) - std::max(lost / (all + 1e-6) - 0.3, 0.0) * 3;
    }
};

// Measures the matches of one pattern and sets up its tests, still without answers. The judge is
// changed on the way and restored before the return.
Candidate Prepare(Slot& slot, Judge& judge) {
    const std::vector<Match> all = judge.Matches(slot);
    // The pattern is taken out first, so that each gain is measured against a judge without it,
    // and put back with the same matches afterwards.
    judge.Remove(slot);
    std::vector<std::pair<double, Match>> ranked;
    for (const Match& match : all) {
        // Imagined positions are not put to the questions, so their matches cannot be refused and
        // stay with the pattern.
        if (!judge.PositionOf(match.sample).IsImagined()) ranked.emplace_back(judge.Gain(slot, match), match);
    }
    judge.Add(slot, all);
    // Ranked by size, whatever the sign: a condition is judged by the bad matches it refuses and
    // by the good ones it would cost.
    std::ranges::stable_sort(ranked, std::greater(), [](const auto& entry) { return std::abs(entry.first); });
    ranked.resize(std::min(ranked.size(), kLookedAt));

    Candidate candidate = {&slot, {}, {}, {}, {}, {}, {}};
    for (const auto& [gain, match] : ranked) {
        candidate.matches.push_back(match);
        candidate.gains.push_back(gain);
        candidate.chances.push_back(judge.MoveOf(match.sample).chance);
    }
    for (const Question& question : kQuestions) {
        for (const std::vector<Place>& points : Castings(question.roles, slot.drawing)) {
            candidate.tests.push_back({&question, points, {}, {}});
        }
    }
    return candidate;
}

// Fills in the answers of all candidates together, one position after another, so that the
// engine's board is set up at most once for each position.
void AskAll(std::vector<Candidate>& candidates, const Judge& judge) {
    std::map<const Position*, std::vector<std::pair<Candidate*, size_t>>> by_position;
    for (Candidate& candidate : candidates) {
        for (size_t i = 0; i < candidate.matches.size(); i++) {
            by_position[&judge.PositionOf(candidate.matches[i].sample)].emplace_back(&candidate, i);
        }
    }
    for (const auto& [position, cases] : by_position) {
        // The stones are needed only for reading, which is limited to the first kRead matches of a
        // candidate.
        if (std::ranges::any_of(cases, [](const auto& entry) { return entry.second < kRead; })) SetStones(*position);
        for (const auto& [candidate, i] : cases) {
            // Turns a point of the drawing into a point of the board, as this match is turned or
            // mirrored.
            const auto point = [&, match = candidate->matches[i]](Place drawn) {
                const Place place = judge.OnBoard(match, drawn);
                return point_at(place.row, place.column);
            };
            Case c = {*position, position->color, OTHER_COLOR(position->color), point({0, 0}), {}};
            for (Test& test : candidate->tests) {
                // Left unasked, such a match can be refused neither by the question nor by its
                // opposite.
                if (test.question->reads && i >= kRead) continue;
                c.p.clear();
                std::ranges::transform(test.points, std::back_inserter(c.p), point);
                test.asked[i] = true;
                test.answers[i] = test.question->ask(c);
            }
        }
    }
}

struct Offer {
    const Test* test;
    bool is_opposite;
    double gain = 0;

    // With answers yes, no, yes for three matches and a fourth unasked, the question refuses the
    // second and its opposite the first and third; the fourth is kept either way.
    Verdicts Refuses() const { return test->asked & (is_opposite ? test->answers : ~test->answers); }
};

void Take(const Offer& offer, Candidate& candidate) {
    const Question& question = *offer.test->question;
    candidate.refused |= offer.Refuses();
    candidate.topics.insert(question.topic);
    std::vector<Phrase>& condition = candidate.slot->condition;
    // Parts that take no reading go to the front, so that a condition evaluated from left to right
    // can fail cheaply before it reads.
    condition.insert(question.reads ? condition.end() : condition.begin(),
                     {offer.is_opposite ? question.opposite : question.text, offer.test->points});
}

// Gives the pattern a condition of as many parts as are worth it. Most patterns get none.
void GiveCondition(Candidate& candidate) {
    // Each part taken adds a new topic, so the number of topics is the number of parts.
    const size_t kMostParts = 3;
    const double kWorthAPart = 0.1;
    std::vector<Offer> offers;
    for (const Test& test : candidate.tests) {
        offers.push_back({&test, false});
        if (test.question->opposite) offers.push_back({&test, true});
    }
    while (candidate.topics.size() < kMostParts) {
        // Worked out anew in each round, because the part just taken has already refused some of
        // the same matches. A used topic gets 0, which is below the threshold.
        for (Offer& offer : offers)
            offer.gain = candidate.topics.contains(offer.test->question->topic) ? 0 : candidate.Gain(offer.Refuses());
        const auto best = std::ranges::max_element(offers, {}, &Offer::gain);
        if (best == offers.end() || best->gain <= kWorthAPart) return;
        Take(*best, candidate);
    }
}

}  // namespace

// --- conditions as they are written

namespace {

// Runs of blanks and line breaks shrink to one space first, so the layout in the pattern file does
// not matter. Every " && " then cuts, even one within brackets.
std::vector<std::string> SplitAtAnd(const std::string& condition) {
    std::string plain;
    std::istringstream words(condition);
    for (std::string word; words >> word;) plain += (plain.empty() ? "" : " ") + word;
    std::vector<std::string> parts;
    for (size_t at = 0, end = 0; end != std::string::npos; at = end + 4) {
        end = plain.find(" && ", at);
        parts.push_back(plain.substr(at, end - at));
    }
    return parts;
}

// The letters that stand for the question's points, if the written part is this question
std::optional<std::string> LettersIn(std::string_view written, std::string_view question) {
    // Letter i stands for point %i. "countlib(a) > 2" against "countlib(%0) > 2" gives "a".
    std::string letters;
    const auto take = [&](size_t count) { written.remove_prefix(std::min(count, written.size())); };
    for (size_t i = 0; i < question.size(); i++) {
        if (question[i] != '%') {
            if (!written.starts_with(question[i])) return {};
            take(1);
        } else if (question[++i] == '*') {  // their number, and all of them
            // The count is one character and is skipped unchecked: from "2, a, b)" it leaves ", a,
            // b)", and the loop collects "ab" up to the bracket.
            for (take(1); written.starts_with(", "); take(1)) {
                take(2);
                letters += written.front();
            }
        } else {
            const size_t point = question[i] - '0';
            // A point that occurs twice must have the same letter both times. So "M, a, M" does
            // not pass for "M, %0, %0".
            if (written.empty() || (point < letters.size() && letters[point] != written.front())) return {};
            if (point == letters.size()) letters += written.front();
            take(1);
        }
    }
    // Anything left over means that the written part is longer than the question.
    return written.empty() ? std::optional(letters) : std::nullopt;
}

}  // namespace

// The way back from text to code: each part of a written condition becomes a function of the move,
// the colour to play and the view, which asks the same question as the learning does.
std::vector<ConditionPart> PartsOf(const Patterns::Pattern& pattern) {
    if (!pattern.condition) return {};
    std::vector<ConditionPart> parts;
    for (const std::string& written : SplitAtAnd(pattern.condition.text)) {
        const auto add = [&](const Question& question, const char* text, bool wanted) {
            const std::optional<std::string> letters = text ? LettersIn(written, text) : std::nullopt;
            if (!letters) return false;
            std::vector<int> grid;
            for (const char letter : *letters) {
                const Place place = letter == 'M' ? pattern.move : pattern.labels.at(letter);
                // Kept relative to the move, so that the function can turn it for any view.
                grid.push_back(Patterns::GridIndex(place - pattern.move));
            }
            // `question` may be captured by reference because kQuestions lives as long as the
            // program; the grid is local and has to be copied.
            parts.push_back({written, [&question, wanted, grid](int M, int own, int view) {
                                 Position position = {};
                                 Case c = {position, own, OTHER_COLOR(own), M, {}};
                                 for (const int index : grid) {
                                     const int pos = M + transformation[index][view];
                                     // Only the fields of the named points are filled in. A
                                     // question that looked at any other field would find it zero.
                                     position.fields[row_of(pos)][column_of(pos)] = FieldAt(pos, own);
                                     c.p.push_back(pos);
                                 }
                                 return question.ask(c) == wanted;
                             }});
            return true;
        };
        // Stops at the first question that fits, so each written part adds exactly one entry. A
        // part that is in neither form of a question is an error, so patterns with conditions from
        // elsewhere do not get through.
        if (std::ranges::none_of(kQuestions, [&](const Question& question) {
                return add(question, question.text, true) || add(question, question.opposite, false);
            })) {
            throw std::runtime_error(pattern.name + " has an unknown condition: " + written);
        }
    }
    return parts;
}

// Works in stages: every candidate is prepared, the questions are asked for all of them at once,
// conditions are chosen, and only then does the judge learn of them. So each pattern is measured
// against the others as they were without their new conditions.
void AddConditions(Plan& plan, Judge& judge) {
    std::vector<Candidate> candidates;
    for (Slot& slot : plan.slots) {
        const Family& family = plan.families[slot.family];
        // A question about one side would make a symmetric drawing a lopsided pattern.
        if (!family.has_conditions || slot.is_symmetric || slot.effect.jumps_out) continue;
        candidates.push_back(Prepare(slot, judge));
    }
    // Keeps pointers to the candidates while it works, so the list must be complete before.
    AskAll(candidates, judge);
    for (Candidate& candidate : candidates) GiveCondition(candidate);
    for (const Candidate& candidate : candidates) {
        // Takes all matches, not just those looked at. What was never asked about stays, even if
        // the written condition would refuse it on the board.
        std::vector<Match> matches = judge.Matches(*candidate.slot);
        for (size_t i = 0; i < candidate.matches.size(); i++) {
            const Match& refused = candidate.matches[i];
            if (!candidate.refused[i]) continue;
            // Sample and view together identify a match, as one drawing may fit the same move in
            // several views.
            std::erase_if(matches,
                          [&](const Match& m) { return m.sample == refused.sample && m.view == refused.view; });
        }
        // The judge has to drop the old matches before it gets the reduced list.
        judge.Remove(*candidate.slot);
        judge.Add(*candidate.slot, matches);
    }
}

}  // namespace Shapes
