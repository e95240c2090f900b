// The best drawing for one pattern: it begins as a cutting from a position where the pattern would have helped, and is
// changed point by point and row by row for as long as that gains.

#include <algorithm>
#include <deque>
#include <future>
#include <random>
#include <stdexcept>

#include "Learning.h"

namespace Shapes {

namespace {

// Search begins with 12 * 8 = 96 cuttings. While none of them is possible it goes on, up to 400
// examples or 3200 cuttings.
const int kExamples = 12, kCuttingsAnExample = 8, kPositionsAnExample = 25, kMostTries = 400;
const size_t kAtOnce = 8;
const double kImpossible = -1e9, kGoodEnough = 1.5;
const double kTrialCost = 0.2, kTrialMargin = 0.15;  // a drawing that does worse in a few positions is not tried in all
// A plain drawing is worth more than one that gains a little with many exceptions.
const double kCostOfAPoint = 0.01, kCostOfAnException = 0.18;

// Try fills this in; until then the score stays kImpossible, by which callers see that nothing was
// found.
struct Candidate {
    Drawing drawing;
    double score = kImpossible, trial = kImpossible;  // in all positions, in a few
};

// Finds and rates drawings for one slot. It refers to the slot, the judge and the taken shapes, so
// these must outlive it and stay unchanged while it searches. The random numbers and the match
// buffer are its own, which lets several searchers share one judge.
class Searcher {
public:
    Searcher(const Slot& slot, const Judge& judge, const std::set<std::string>& taken, size_t seed)
        : m_slot(slot), m_judge(judge), m_taken(taken), m_lot(seed) {}

    Candidate Search() {
        Candidate fresh, old;
        for (int i = 0; i < kExamples || (fresh.score == kImpossible && i < kMostTries); i++) {
            const Match example = Example();
            for (int k = 0; k < kCuttingsAnExample; k++) Try(Cutting(example), fresh);
        }
        if (m_slot.is_drawn) Try(m_slot.drawing, old);
        // The old drawing becomes the beginning only if it is well ahead: against a fresh score of
        // 2 it needs more than 4, against 0.5 more than 1.5.
        const bool keeps_old = old.score > std::max(kGoodEnough, 2 * fresh.score);
        // When the improved drawing still scores less than the old one, the old one is returned
        // unchanged. On a tie the improved one wins, as max returns the first.
        return std::ranges::max(Improve(keeps_old ? old : fresh), old, {}, &Candidate::score);
    }

    // Rates both drawings by what the judge holds now. Nothing here draws a random number, so the
    // seed does not matter.
    Candidate BetterOfOldAnd(const Drawing& drawing) {
        Candidate best;
        if (m_slot.is_drawn) Try(m_slot.drawing, best);
        Try(drawing, best);
        return best;
    }

private:
    const Slot& m_slot;
    const Judge& m_judge;
    const std::set<std::string>& m_taken;
    std::mt19937 m_lot;
    std::vector<Match> m_matches;

    int Below(int limit) { return static_cast<int>(m_lot() % limit); }

    // Whether the drawing is large enough and shows the stones that its classes speak of
    bool MakesSense(const Drawing& drawing) const {
        const Effect& effect = m_slot.effect;
        // Answers on the first line are often played at once, but they are too small to overrule the rest of the board.
        if (effect.IsUrgent() && drawing.below == 0) return false;
        const size_t own = drawing.Chains(kOwn).size(), opp = drawing.Chains(kOpp).size();
        const bool links = effect.Gives(Option::kConnect) || m_slot.words.contains("weak_connect");
        const auto [first, last] = drawing.Corners();
        const int height = last.row - first.row + 1, width = last.column - first.column + 1;
        // A link needs two own chains and a cut two of the opponent's; defence or jumping out
        // needs one own, attack one of the opponent's. The rectangle must be at least 2 by 3: 2 by
        // 2 is too small, and so is a single row of any length.
        return own >= (links ? 2u : effect.Gives(Option::kDefence) || effect.jumps_out) && own + opp > 0 &&
               opp >= (effect.Gives(Option::kCut) ? 2u : effect.Gives(Option::kAttack)) &&
               std::min(height, width) >= 2 && height * width >= 6;
    }

    // An exact point costs 0.01. Any other costs 0.38 inside the rectangle, 0.20 on its rim and
    // 0.02 in its corners, so uncertainty is cheapest where it only rounds off the outline. A 3 by
    // 3 drawing costs 0.09 if exact and 0.28 with one inexact point in the middle of a side.
    static double Cost(const Drawing& drawing) {
        const auto [first, last] = drawing.Corners();
        double cost = 0;
        for (int row = first.row; row <= last.row; row++) {
            for (int column = first.column; column <= last.column; column++) {
                const uint8_t cell = drawing[{row, column}];
                const int rims =
                    (row == first.row || row == last.row) + (column == first.column || column == last.column);
                const bool is_exact = cell == kEmpty || cell == kOwn || cell == kOpp || (row == 0 && column == 0);
                cost += kCostOfAPoint + (is_exact ? 0 : kCostOfAnException * (2 - rims) + kCostOfAPoint);
            }
        }
        return cost;
    }

    // Replaces best and returns true only if the drawing passes every test and scores strictly
    // more, so equal drawings cannot take turns. The search through the remaining positions comes
    // after the quick tests and the trial, because most of the work can be spared there.
    bool Try(const Drawing& drawing, Candidate& best) {
        if (drawing == best.drawing || !MakesSense(drawing)) return false;
        Judge::Gains gains;
        // The gains add up over both calls, so after kRest they cover the trial positions too.
        const auto look = [&](Judge::Part part) {
            m_matches.clear();
            if (!m_judge.Find(m_slot, drawing, part, m_matches)) return false;
            m_judge.AddGains(m_slot, m_matches, gains);
            return true;
        };
        const double cost = Cost(drawing);
        if (!look(Judge::kTrial)) return false;
        const double trial = gains.sum - kTrialCost * cost;
        // The margin grows with the spread of the gains: with a best trial of 2 and squares of 4
        // it is 0.3, so 1.6 is dropped and 1.75 goes on. The || keeps kRest from being searched
        // for a dropped drawing.
        if (trial < best.trial - kTrialMargin * std::sqrt(gains.squares) || !look(Judge::kRest)) return false;
        const double score = gains.Reliable(m_slot) - cost;
        if (score <= best.score) return false;
        const Patterns::Pattern pattern = drawing.ToPattern();
        // Half of the eight views must coincide for a symmetric slot and none for another;
        // drawings with still more symmetry are refused in both cases.
        if (Patterns::Symmetries(pattern) != (m_slot.is_symmetric ? 4 : 8)) return false;
        if (m_taken.contains(Patterns::Shape(pattern))) return false;
        best = {drawing, score, trial};
        return true;
    }

    // --- beginnings

    int LinesToEdge(const Match& match, Place step) const {
        // The step is turned into a direction on the board by mapping both places. From row 3 of
        // 19 lines there are 3 lines towards row 0 and 15 the other way; on the edge itself the
        // answer is 0.
        const Place from = m_judge.OnBoard(match, {0, 0}), way = m_judge.OnBoard(match, step) - from;
        const int at = way.row ? from.row : from.column;
        return way.row + way.column < 0 ? at : m_judge.PositionOf(match.sample).lines - 1 - at;
    }

    bool HasEdges(const Match& match) const {
        const int below = LinesToEdge(match, {1, 0}), left = LinesToEdge(match, {0, -1});
        if (m_slot.edges == 0)
            return std::min({below, left, LinesToEdge(match, {-1, 0}), LinesToEdge(match, {0, 1})}) > 0;
        // At a side, three samples of four must lie one line nearer to the edge than kReach alone
        // would ask, so the farthest line is seldom used. As this hangs on the sample number,
        // asking again gives the same answer.
        return below < kReach - (m_slot.edges == 1 && match.sample % 4) && (m_slot.edges == 1 || left < kReach);
    }

    // Looks through random positions for the move with the highest gain that can be seen with the
    // edges the slot needs. If there is none, the first sample is returned, and Cutting checks the
    // edges again.
    Match Example() {
        const Effect& effect = m_slot.effect;
        Match best = {0, 0, 0};
        double best_gain = kImpossible;
        for (int i = 0; i < kPositionsAnExample; i++) {
            const auto [first, last] = m_judge.SamplesOf(Below(m_judge.Positions()));
            for (int sample = first; sample < last; sample++) {
                const Move& move = m_judge.MoveOf(sample);
                // Moves that are hardly ever chosen teach nothing about a bonus, but a penalty may
                // be learnt from them.
                if (!effect.IsPenalty() && move.chance < (effect.IsUrgent() ? 0.3f : 0.03f)) continue;
                Match match = {sample, static_cast<uint8_t>(Below(8)), 0};
                for (int k = 0; k < move.option_count; k++) match.options |= effect.Gives(move.options[k].kind) << k;
                const double gain = m_judge.Gain(m_slot, match);
                // Starts from a random view and turns on until the edges fit. Storing the gain
                // then ends the loop, because it no longer exceeds best_gain.
                for (int turns = 0; gain > best_gain && turns < 8; turns++, match.view = (match.view + 1) % 8) {
                    if (HasEdges(match)) best = match, best_gain = gain;
                }
            }
        }
        return best;
    }

    Drawing Cutting(const Match& example) {
        const int kExtents[] = {0, 1, 1, 1, 1, 2, 2, 2, 3, 4};
        const auto extent = [&](Place step) {
            // Four of the ten entries are 1, so small cuttings are the rule. Urgent patterns reach
            // one line further, but not beyond the board: 3 + 1 with 2 lines left gives 2.
            return std::min(kExtents[Below(std::size(kExtents))] + m_slot.effect.IsUrgent(),
                            LinesToEdge(example, step));
        };
        Drawing drawing;
        // This blank drawing equals the one in a Candidate that is still empty, and Try refuses
        // it.
        if (!HasEdges(example)) return drawing;
        // Must be set before first and last are worked out, since a drawing with an edge reaches
        // all the way to it.
        if (m_slot.edges > 0) drawing.below = LinesToEdge(example, {1, 0});
        if (m_slot.edges > 1) drawing.left = LinesToEdge(example, {0, -1});
        const Place first = {-extent({-1, 0}), m_slot.edges > 1 ? -drawing.left : -extent({0, -1})};
        const Place last = {m_slot.edges > 0 ? drawing.below : extent({1, 0}), extent({0, 1})};
        for (int row = first.row; row <= last.row; row++) {
            for (int column = first.column; column <= last.column; column++) {
                const Place p = m_judge.OnBoard(example, {row, column});
                if (row || column)
                    drawing[{row, column}] = m_judge.PositionOf(example.sample).fields[p.row][p.column].content;
            }
        }
        if (!m_slot.is_symmetric) return drawing;
        const bool diagonal = m_slot.edges == 0 && Below(3) == 0;
        Drawing both = drawing;
        for (int i = 0; i < kWidth * kWidth; i++) {
            const Place p = {i / kWidth - kReach, i % kWidth - kReach};
            // Contents are sets of bits, so empty on one side and own on the other become "own or
            // empty" on both. Own against opponent is widened to anything. Reading from drawing
            // and writing to both keeps finished points from affecting their mirror images.
            const uint8_t either = drawing[p] | drawing[Mirrored(p, diagonal)];
            both[p] = either == (kOwn | kOpp) ? uint8_t{kAnything} : either;
        }
        return both;
    }

    // --- changes

    static Place Mirrored(Place p, bool diagonal) {
        // The second form leaves the row alone, so the distance to an edge below does not change.
        return diagonal ? Place{p.column, p.row} : Place{p.row, -p.column};
    }

    struct Change {
        Place first, last;
        uint8_t content;
    };

    Drawing Changed(Drawing drawing, const Change& change) const {
        // Finds out along which axis the drawing is symmetric: if the left-right image does not
        // fit, it is the diagonal. This must be asked before the first point changes.
        const bool diagonal = m_slot.is_symmetric && std::ranges::any_of(drawing.Points(kAnything), [&](Place p) {
                                  return drawing[Mirrored(p, false)] != kAnything;
                              });
        for (int row = change.first.row; row <= change.last.row; row++) {
            for (int column = change.first.column; column <= change.last.column; column++) {
                // The middle is the move itself and keeps its content.
                if ((row == 0 && column == 0) || !drawing.CanHold({row, column})) continue;
                drawing[{row, column}] = change.content;
                if (m_slot.is_symmetric) drawing[Mirrored({row, column}, diagonal)] = change.content;
            }
        }
        return drawing;
    }

    std::vector<Change> Changes(const Drawing& drawing) {
        const uint8_t kOwnOrEmpty = kOwn | kEmpty, kOppOrEmpty = kOpp | kEmpty;
        const auto [a, b] = drawing.Corners();
        std::vector<Change> changes;
        // a row less or more on each side
        for (const int out : {0, 1}) {
            const Place first = {a.row - out, a.column - out}, last = {b.row + out, b.column + out};
            for (const auto& [from, to] : {std::pair<Place, Place>{{first.row, a.column}, {first.row, b.column}},
                                           {{last.row, a.column}, {last.row, b.column}},
                                           {{a.row, first.column}, {b.row, first.column}},
                                           {{a.row, last.column}, {b.row, last.column}}}) {
                // On the outermost rows kAnything takes a row away; just outside them the other
                // contents add one. This makes 2 * 4 * 4 = 32 changes.
                for (const uint8_t content : {uint8_t{kAnything}, uint8_t{kEmpty}, kOwnOrEmpty, kOppOrEmpty}) {
                    changes.push_back({from, to, content});
                }
            }
        }
        for (int row = a.row - 1; row <= b.row + 1; row++) {
            for (int column = a.column - 1; column <= b.column + 1; column++) {
                const Place p = {row, column};
                if (!drawing.CanHold(p)) continue;
                const bool is_inside = row >= a.row && row <= b.row && column >= a.column && column <= b.column;
                if (!is_inside && Below(2)) continue;
                for (const uint8_t content :
                     {uint8_t{kEmpty}, uint8_t{kOwn}, uint8_t{kOpp}, kOwnOrEmpty, kOppOrEmpty, uint8_t{kAnything}}) {
                    // Inside, the new content must overlap the old, so empty turns into own by way
                    // of "own or empty". Outside, only single stones are added, at about half of
                    // the points.
                    const bool is_related = content & drawing[p];
                    if (is_inside ? is_related : content == kOwn || content == kOpp) changes.push_back({p, p, content});
                }
            }
        }
        std::ranges::shuffle(changes, m_lot);
        return changes;
    }

    // The changes are listed once for each pass but applied to the best drawing so far, so gains
    // build on each other. A second pass follows only if the first gained; without a possible
    // beginning there is none.
    Candidate Improve(Candidate best) {
        const int kMostPasses = 2;
        bool has_gained = best.score != kImpossible;
        for (int pass = 0; pass < kMostPasses && std::exchange(has_gained, false); pass++) {
            for (const Change& change : Changes(best.drawing)) has_gained |= Try(Changed(best.drawing, change), best);
        }
        return best;
    }
};

// The drawing must be in place before this, as the matches entered into the judge come from it.
void Lay(Slot& slot, Judge& judge) {
    judge.Add(slot, judge.Matches(slot));
    slot.is_drawn = true;
}

}  // namespace

// Enters the drawings the plan already has, so that DrawOnce judges new ones beside them.
void LayOut(Plan& plan, Judge& judge) {
    for (Slot& slot : plan.slots) {
        if (slot.is_drawn) Lay(slot, judge);
    }
}

// Draws the slots in batches of up to kAtOnce. Searches of a batch run in parallel against an
// unchanged judge; their results are then checked and laid one by one. The plan's own set of taken
// shapes is copied, not changed.
void DrawOnce(Plan& plan, Judge& judge, unsigned seed, bool only_missing) {
    std::mt19937 random(seed);
    std::set<std::string> taken = plan.taken;
    std::vector<Slot*> order;
    for (Slot& slot : plan.slots) {
        if (!only_missing || !slot.is_drawn) order.push_back(&slot);
        if (slot.is_drawn) taken.insert(Patterns::Shape(slot.drawing.ToPattern()));
    }
    // Only a move that has a value can be made better or worse by its shape. So patterns that give a value are drawn
    // first.
    std::ranges::shuffle(order, random);
    // Being stable, the partition keeps the random order within both groups.
    std::ranges::stable_partition(order, [](const Slot* slot) {
        return slot->is_drawn || (slot->effect.shape == 0 && (slot->effect.territory || slot->effect.moyo));
    });
    for (std::deque<Slot*> waiting(order.begin(), order.end()); !waiting.empty();) {
        std::vector<std::pair<Slot*, std::future<Candidate>>> searches;
        for (; searches.size() < kAtOnce && !waiting.empty(); waiting.pop_front()) {
            Slot& slot = *searches.emplace_back(waiting.front(), std::future<Candidate>()).first;
            // The whole batch is taken out before the first search starts, so a slot is not judged
            // against its own old drawing, nor is its own shape forbidden to it.
            judge.Remove(slot);
            if (slot.is_drawn) taken.erase(Patterns::Shape(slot.drawing.ToPattern()));
        }
        for (auto& [slot, search] : searches) {
            // The seeds are drawn here, in this thread, so they do not depend on how the searches
            // are scheduled.
            search = std::async(std::launch::async, &Searcher::Search, Searcher(*slot, judge, taken, random()));
        }
        // All searches must have ended before the first Lay, which changes the judge and the taken
        // shapes they read.
        for (const auto& [slot, search] : searches) search.wait();
        for (auto& [slot, search] : searches) {
            // The searches knew nothing of each other, and two may have filled the same gap.
            const Candidate found = search.get();
            if (found.score == kImpossible) throw std::runtime_error("no drawing found for" + slot->heading);
            const Candidate now = Searcher(*slot, judge, taken, 0).BetterOfOldAnd(found.drawing);
            // A new slot is searched again if its drawing lost too much to those laid since: found
            // at 4, it must keep 2; found at 2, it must keep 0.5. A slot with an old drawing
            // accepts the better of the two.
            if (now.score == kImpossible ||
                (!slot->is_drawn && now.score < std::min(found.score / 2, found.score - kGoodEnough))) {
                // Its old drawing has left the judge and the taken shapes, so the next round must
                // not use it or erase it again.
                slot->is_drawn = false;
                waiting.push_front(slot);
                continue;
            }
            slot->drawing = now.drawing;
            taken.insert(Patterns::Shape(now.drawing.ToPattern()));
            Lay(*slot, judge);
        }
    }
}

}  // namespace Shapes
