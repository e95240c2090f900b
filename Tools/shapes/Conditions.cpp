// Conditions for the drawn patterns. Every question that can be put to the points of a drawing is asked where the
// pattern matters most; a family's share of each word goes to the patterns that it saves from the worst matches.

#include <algorithm>
#include <bitset>
#include <cmath>
#include <stdexcept>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"
#include "Learning.h"

using namespace zavgo;

namespace Shapes {

namespace {

const size_t kLookedAt = 512, kRead = 28;  // matches of a pattern

// A match, with the points that a question names
struct Case {
    const Position& position;
    int own, opp, M;
    std::vector<int> p;

    const Field& At(size_t i) const { return position.fields[row_of(p[i])][column_of(p[i])]; }
    bool HoldsLiving(uint8_t side) const {
        for (size_t i = 0; i < p.size(); i++) {
            if (At(i).content == side && At(i).status != DEAD) return true;
        }
        return false;
    }
};

// Roles: O, X and S are a stone (own, the opponent's, either), F and T the same as O and S, but none that the move
// joins, whose fate is the move's own; c is an empty point beside the move, P the move or any empty point, o and x all
// points that may hold such a stone. A question with an opposite is tried both ways.
struct Question {
    const char *word, *roles, *text, *opposite;
    bool reads;
    bool (*ask)(const Case&);
};

#define ASK(answer) []([[maybe_unused]] const Case& c) -> bool { return answer; }
#define SIDE(word, side, bit) \
    { #word, "P", #word "(own, %0) == " #side, #word "(own, %0) != " #side, false, ASK(c.At(0).word == bit) }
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
    {"doing_scoring", "", "!doing_scoring", nullptr, false, ASK(true)},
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

// What a question asks, whatever it is given: its first word, and what is to be done after trial moves
std::string GistOf(std::string_view text) {
    const size_t from = text.find_first_not_of("! \n"), to = std::min(text.find_first_of("([ ", from), text.size());
    std::string gist(text.substr(from, to - from));
    if (gist.starts_with("play_")) gist += text[text.find(", ", to) + 2];
    return gist;
}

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
    if (role == 'X' || role == 'S' || role == 'T') {
        std::ranges::copy(nearest(drawing.Chains(kOpp), 2), std::back_inserter(points));
    }
    if (role == 'P') (points = nearest(drawing.Points(kEmpty), 8)).push_back({0, 0});
    if (role == 'c') {
        points = drawing.Points(kEmpty);
        std::erase_if(points, [](Place p) { return std::abs(p.row) + std::abs(p.column) > 1; });
    }
    if (role == 'o' || role == 'x') {
        const auto [first, last] = drawing.Corners();
        points = drawing.Points(role == 'o' ? kOwn | kEmpty : kOpp | kEmpty);
        if (points.empty()) points = drawing.Points(kAnything);
        std::erase_if(points, [&, a = first, b = last](Place p) {
            return p.row < a.row || p.row > b.row || p.column < a.column || p.column > b.column;
        });
        points = nearest(points, 6);
    }
    return points;
}

std::vector<std::vector<Place>> Castings(std::string_view roles, const Drawing& drawing) {
    if (roles.empty()) return {{}};
    const std::vector<Place> firsts = PointsFor(roles[0], drawing);
    if (roles == "o" || roles == "x") return {firsts.empty() ? 0u : 1u, firsts};
    std::vector<std::vector<Place>> castings;
    for (const Place first : firsts) {
        for (std::vector<Place> rest : Castings(roles.substr(1), drawing)) {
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
    Verdicts asked, answers;
};

// A pattern with the matches where it gains or loses most
struct Candidate {
    Slot* slot;
    std::vector<Match> matches;
    std::vector<double> gains, chances;
    std::vector<Test> tests;
    Verdicts refused;
    std::set<std::string> words;

    // Of refusing these matches too. A pattern keeps most of its good moves, and a test should refuse something.
    double Gain(const Verdicts& more) const {
        const double kCaution = 1, kRefusesSomething = 0.01;
        double sum = 0, squares = 0, lost = 0, all = 0;
        for (size_t i = 0; i < matches.size(); i++) {
            const double good = slot->effect.IsPenalty() ? 1 : chances[i];
            all += good;
            if (more[i] || refused[i]) lost += good;
            if (more[i] && !refused[i]) sum -= gains[i], squares += gains[i] * gains[i];
        }
        return sum - kCaution * std::sqrt(squares) + ((more & ~refused).any() ? kRefusesSomething : 0) -
               std::max(lost / (all + 1e-6) - 0.3, 0.0) * 3;
    }
};

Candidate Prepare(Slot& slot, const Family& family, Judge& judge) {
    const std::vector<Match> all = judge.Matches(slot);
    judge.Remove(slot);
    std::vector<std::pair<double, Match>> ranked;
    for (const Match& match : all) {
        if (!judge.PositionOf(match.sample).IsImagined()) ranked.emplace_back(judge.Gain(slot, match), match);
    }
    judge.Add(slot, all);
    std::ranges::stable_sort(ranked, std::greater(), [](const auto& entry) { return std::abs(entry.first); });
    ranked.resize(std::min(ranked.size(), kLookedAt));

    Candidate candidate = {&slot, {}, {}, {}, {}, {}, {}};
    for (const auto& [gain, match] : ranked) {
        candidate.matches.push_back(match);
        candidate.gains.push_back(gain);
        candidate.chances.push_back(judge.MoveOf(match.sample).chance);
    }
    for (const Question& question : kQuestions) {
        if (!family.words.contains(question.word)) continue;
        for (const std::vector<Place>& points : Castings(question.roles, slot.drawing)) {
            candidate.tests.push_back({&question, points, {}, {}});
        }
    }
    return candidate;
}

void AskAll(std::vector<Candidate>& candidates, const Judge& judge) {
    std::map<const Position*, std::vector<std::pair<Candidate*, size_t>>> by_position;
    for (Candidate& candidate : candidates) {
        for (size_t i = 0; i < candidate.matches.size(); i++) {
            by_position[&judge.PositionOf(candidate.matches[i].sample)].emplace_back(&candidate, i);
        }
    }
    for (const auto& [position, cases] : by_position) {
        if (std::ranges::any_of(cases, [](const auto& entry) { return entry.second < kRead; })) SetStones(*position);
        for (const auto& [candidate, i] : cases) {
            const auto point = [&, match = candidate->matches[i]](Place drawn) {
                const Place place = judge.OnBoard(match, drawn);
                return point_at(place.row, place.column);
            };
            Case c = {*position, position->color, OTHER_COLOR(position->color), point({0, 0}), {}};
            for (Test& test : candidate->tests) {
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
    double gain;
    Candidate* candidate;
    const Test* test;
    bool is_opposite;

    Verdicts Refuses() const { return test->asked & (is_opposite ? test->answers : ~test->answers); }
};

void Take(const Offer& offer) {
    const Question& question = *offer.test->question;
    Candidate& candidate = *offer.candidate;
    candidate.refused |= offer.Refuses();
    candidate.words.insert(question.word);
    std::vector<Phrase>& condition = candidate.slot->condition;
    condition.insert(question.reads ? condition.end() : condition.begin(),
                     {offer.is_opposite ? question.opposite : question.text, offer.test->points});
}

void Distribute(Family family, const std::vector<Candidate*>& candidates) {
    std::vector<Offer> offers;
    for (Candidate* candidate : candidates) {
        for (const Test& test : candidate->tests) {
            offers.push_back({0, candidate, &test, false});
            if (test.question->opposite) offers.push_back({0, candidate, &test, true});
        }
    }
    int words_left = 0;
    for (const auto& [word, count] : family.words) words_left += count;
    for (const Candidate* changed = nullptr; words_left > 0; words_left--) {
        // When all that are left need one, the pattern that allows the fewest questions chooses first.
        std::vector<Candidate*> bare;
        std::ranges::copy_if(candidates, std::back_inserter(bare), [](const Candidate* c) { return c->words.empty(); });
        std::ranges::stable_sort(bare, {}, [](const Candidate* c) { return c->tests.size(); });
        const Candidate* chooser = !bare.empty() && std::ssize(bare) <= family.conditions ? bare[0] : nullptr;
        Offer* best = nullptr;
        for (Offer& offer : offers) {
            const Candidate& candidate = *offer.candidate;
            const std::string word = offer.test->question->word;
            if (!changed || changed == &candidate) offer.gain = candidate.Gain(offer.Refuses());
            const bool has_room = candidate.words.empty()
                                      ? family.conditions > 0
                                      : words_left > family.conditions && candidate.words.size() < 3;
            if (!has_room || family.words[word] == 0 || candidate.words.contains(word)) continue;
            if ((!chooser || chooser == &candidate) && (!best || offer.gain > best->gain)) best = &offer;
        }
        if (!best) return;
        family.conditions -= best->candidate->words.empty();
        family.words[best->test->question->word]--;
        Take(*best);
        changed = best->candidate;
    }
}

}  // namespace

std::map<std::string, int> CountWords(const std::string& condition) {
    std::map<std::string, int> words;
    for (size_t at = 0; at < condition.size();) {
        const size_t end = std::min(condition.find("&&", at), condition.size());
        const std::string gist = GistOf(std::string_view(condition).substr(at, end - at));
        const auto* question =
            std::ranges::find(kQuestions, gist, [](const Question& known) { return GistOf(known.text); });
        if (question == std::end(kQuestions)) throw std::runtime_error("no question is like " + gist);
        words[question->word]++;
        at = end + 2;
    }
    return words;
}

void AddConditions(Plan& plan, Judge& judge) {
    std::vector<Candidate> candidates;
    for (Slot& slot : plan.slots) {
        const Family& family = plan.families[slot.family];
        // A question about one side would make a symmetric drawing a lopsided pattern.
        if (family.conditions == 0 || slot.is_symmetric || slot.effect.jumps_out) continue;
        candidates.push_back(Prepare(slot, family, judge));
    }
    AskAll(candidates, judge);
    for (int family = 0; family < std::ssize(plan.families); family++) {
        std::vector<Candidate*> members;
        for (Candidate& candidate : candidates) {
            if (candidate.slot->family == family) members.push_back(&candidate);
        }
        Distribute(plan.families[family], members);
    }
    for (const Candidate& candidate : candidates) {
        std::vector<Match> matches = judge.Matches(*candidate.slot);
        for (size_t i = 0; i < candidate.matches.size(); i++) {
            const Match& refused = candidate.matches[i];
            if (!candidate.refused[i]) continue;
            std::erase_if(matches,
                          [&](const Match& m) { return m.sample == refused.sample && m.view == refused.view; });
        }
        judge.Remove(*candidate.slot);
        judge.Add(*candidate.slot, matches);
    }
}

}  // namespace Shapes
