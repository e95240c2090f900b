/*
 * Measures how much nearer a pattern brings the choice of moves to those with high merit. The
 * constructor flattens the moves of all positions into samples and sets up bit planes, which Find
 * combines to match a drawing against many samples at once. Give turns matches into reasons,
 * WorthOf turns reasons into a weight in the draw, and Outcome scores a position's totals, so that
 * a gain is a difference between two outcomes. Add and Remove change which patterns are laid out
 * and refresh the cached worths and totals. Matches have to stay in sample order, since AddGains
 * walks them position by position.
 */
#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdio>

#include "BadukAiEngine/Constants.h"
#include "BadukAiEngine/choice/Choice.h"
#include "Learning.h"

namespace Shapes {

namespace {

// No content bit is set in it, so the test with & on the board never fits it, and its plane marks
// just the points off the board.
const uint8_t kBeyond = 0;                          // as a content: off the board
// Contents are masks of three bits, hence 8 of them. A block covers 256 * 64 = 16384 samples.
const int kContents = 8, kBits = 64, kBlock = 256;  // words that are searched at once
// A drawing is first tried in a sixth of the positions, and dropped if it fits more than one move in twenty.
const size_t kTrialShare = 6, kMostMatchesOneIn = 20;

// The choice is treated as a draw, with the fourth powers of the values as weights. So a pattern also gains if it
// brings a good move nearer to the top.
double WeightOf(double value) { return value * value * value * value; }
// Passing takes part in each draw, with weight 0.6^4 = 0.1296. This also keeps the total weight
// above zero when no move has a value.
const double kPassWeight = WeightOf(0.6), kPassMerit = -0.2;

// The merit of choosing a move. A rare move is far better than one that nobody would play.
float MeritOf(float chance, bool was_played) {
    // The logarithm separates the moves at the low end: a chance of 0 gives about -0.20, less than
    // passing. A played move with a chance of 0.25 gets 0.35 - 0.035 + 0.2 = 0.515.
    return 0.7f * std::sqrt(chance) + 0.025f * std::log(chance + 0.0003f) + (was_played ? 0.2f : 0.0f);
}

const float kTrustInOne = 0.3f;  // weight of the move that was played, against how likely each move was

// These count whether the move is chosen or not: patterns should propose good moves, and every proposed move costs
// time.
const float kThoughtOf = 0.6f, kWorthAThought = 0.005f;
// A small gain if the family did not propose the move yet and it is often played. It decides between drawings that gain
// nothing else.
const float kNewToFamily = 0.02f, kOftenPlayed = 0.06f;
// Shape is only a hint: it should not double a value, nor make a move worth more than the board.
const float kMostShape = 11, kTooMuchShape = 0.02f, kBeyondTheBoard = 0.3f;
const double kCaution = 1;  // how many standard deviations are taken off a gain

}  // namespace

// The last held_back positions are the ones not learnt from, so the caller decides by the order
// which they are. Samples point into m_positions, which must therefore not grow or be reordered
// afterwards.
Judge::Judge(std::vector<Position> positions, int held_back, Goal goal)
    : m_positions(std::move(positions)),
      m_totals(m_positions.size()),
      m_learnt_on(static_cast<int>(m_positions.size()) - held_back),
      m_goal(goal) {
    for (int i = 0; i < std::ssize(m_positions); i++) {
        // The samples of position i are m_first[i] up to, but without, m_first[i + 1]. The entry
        // added after the loop closes the last position.
        m_first.push_back(Samples());
        for (const Move& move : m_positions[i].moves) {
            // `played` is an index into the position's moves. A negative one fits no move, so no
            // sample gets the bonus.
            const bool was_played = Samples() - m_first.back() == m_positions[i].played;
            // With a chance of 0.2, the played move gets 0.7 * 0.2 + 0.3 = 0.44 and another one
            // 0.14.
            const float merit = goal == kMovesPlayed ? std::lerp(move.chance, was_played, kTrustInOne)
                                                     : MeritOf(move.chance, was_played);
            m_samples.push_back({&move, i, merit, {}, {}});
        }
    }
    m_first.push_back(Samples());
    m_hits.resize(m_samples.size());
    // Rounded to whole blocks with room to spare, so Find needs no special case at the end: 20000
    // samples take 512 words. The bits past the last sample stay 0 in each plane and can't match.
    const size_t words = (m_samples.size() / kBits / kBlock + 1) * kBlock;
    m_planes.assign(kWidth * kWidth * kContents, std::vector<uint64_t>(words));
    for (int sample = 0; sample < Samples(); sample++) {
        // No pattern is laid out yet, so this gives the worth that the move has by itself. Sum
        // needs it below.
        Revalue(sample);
        const Position& position = PositionOf(sample);
        for (int cell = 0; cell < kWidth * kWidth; cell++) {
            const Place p = OnBoard({sample, 0, 0}, {cell / kWidth - kReach, cell % kWidth - kReach});
            const bool is_inside = std::min(p.row, p.column) >= 0 && std::max(p.row, p.column) < position.lines;
            for (int content = 0; content < kContents; content++) {
                // On the board a point fits a mask that contains its content, so an empty point
                // also fits "empty or own". Off the board it fits kBeyond alone, not even
                // kAnything.
                const bool fits = is_inside ? position.fields[p.row][p.column].content & content : content == kBeyond;
                m_planes[cell * kContents + content][sample / kBits] |= uint64_t{fits} << sample % kBits;
            }
        }
    }
    for (int i = 0; i < std::ssize(m_positions); i++) Sum(i);
}

// --- matching

Place Judge::OnBoard(const Match& match, Place drawn) const {
    // The drawing is turned, not the board: the step from the move is transformed by the view and
    // then added to the move's place.
    const Place step = Patterns::Transform(drawn, match.view);
    return {MoveOf(match.sample).row + step.row, MoveOf(match.sample).column + step.column};
}

const uint64_t* Judge::Plane(Place place, uint8_t content) const {
    // The index has to agree with the one that the constructor uses. The place must lie within
    // kReach of the move, since nothing is checked here.
    return m_planes[((place.row + kReach) * kWidth + place.column + kReach) * kContents + content].data();
}

// Whether the pattern's classes allow the match. `stones` are the points that may hold a stone, in the view of the
// match.
bool Judge::Accept(const Effect& effect, const std::vector<Place>& stones, Match& match) const {
    const Move& move = MoveOf(match.sample);
    // An unsafe move is turned down unless the pattern waives the check. Safety for the opponent
    // is asked only by patterns that want it.
    if ((!move.is_safe && !effect.no_safety_check) || (effect.safe_for_opponent && !move.is_safe_for_opponent)) {
        return false;
    }
    const auto& fields = PositionOf(match.sample).fields;
    // The area is that of the move's own point. jumps_far only sharpens jumps_out and has no
    // effect without it.
    if (effect.jumps_out) {
        const uint8_t area = fields[move.row][move.column].area;
        if (area == kOwn || (effect.jumps_far && area == kOpp)) return false;
    }
    // Nothing depends on the stones then, and match.options stays 0 as Find has set it.
    if (!effect.own_not_dead && !effect.opp_not_dead && !effect.options) return true;
    unsigned firsts = 0, seconds = 0;
    for (const Place stone : stones) {
        const Field& field = fields[move.row + stone.row][move.column + stone.column];
        // A point drawn as "empty or own" is among the stones too, but may be empty here.
        if (field.content == kEmpty) continue;
        // Own stones that can be captured are loose: they break own_not_dead, and below they can't
        // be an end of an option.
        const bool is_dead = field.status == zavgo::DEAD, is_loose = field.content == kOwn && field.can_be_captured;
        if (field.content == kOpp ? effect.opp_not_dead && is_dead
                                  : effect.own_not_dead && (is_dead || is_loose || field.status == zavgo::CRITICAL)) {
            return false;
        }
        // Bit i of firsts and seconds says that one of the drawn stones belongs to that end of
        // option i. Cuts and connections are compared by string or dragon according to the
        // option's kind.
        for (int i = 0; effect.options && !is_loose && i < move.option_count; i++) {
            const Option& option = move.options[i];
            if (!effect.Gives(option.kind)) continue;
            const uint16_t origin = option.kind >= Option::kConnect ? field.string : field.dragon;
            firsts |= (option.first == origin) << i;
            seconds |= (option.second == origin) << i;
        }
    }
    // An option counts only if both its ends are among the stones. With firsts 0b101 and seconds
    // 0b100, only option 2 is brought about.
    match.options = static_cast<uint8_t>(firsts & seconds);
    return true;
}

std::vector<Match> Judge::Matches(const Slot& slot) const {
    std::vector<Match> matches;
    Find(slot, slot.drawing, kAll, matches);
    return matches;
}

bool Judge::Find(const Slot& slot, const Drawing& drawing, Part part, std::vector<Match>& matches) const {
    // A symmetric drawing would match twice at the same place in eight views, and its shape would
    // be counted twice.
    const int views = slot.is_symmetric ? 4 : 8;
    std::vector<const uint64_t*> planes[8];
    std::vector<Place> stones[8];
    // Notes in each view the plane that a drawn point asks for. The stones are kept as well,
    // already turned, because Accept looks at their strings and dragons.
    const auto demand = [&](Place place, uint8_t content) {
        for (int view = 0; view < views; view++) {
            const Place turned = Patterns::Transform(place, view);
            planes[view].push_back(Plane(turned, content));
            if (content != kEmpty && content != kBeyond && content != kAnything) stones[view].push_back(turned);
        }
    };
    const auto demand_all = [&](std::initializer_list<int> contents) {
        for (const int content : contents) {
            for (const Place p : drawing.Points(static_cast<uint8_t>(content))) demand(p, drawing[p]);
        }
    };
    demand_all({kOwn, kOpp});  // the rarest first
    // Two points fix the distance of an edge exactly. With below = 2, the point three rows down
    // must be off the board and the one two rows down still on it.
    for (const auto& [lines, step] : {std::pair{drawing.below, Place{1, 0}}, {drawing.left, {0, -1}}}) {
        if (lines == kNoEdge) continue;
        demand({step.row * (lines + 1), step.column * (lines + 1)}, kBeyond);
        demand({step.row * lines, step.column * lines}, kAnything);
    }
    demand_all({kEmpty, kEmpty | kOwn, kEmpty | kOpp});

    // Rounded up to whole blocks, so a few samples that are held back may be among the matches.
    // AddGains and Gain leave them out.
    const size_t learnt_on = (m_first[m_learnt_on] / kBits / kBlock + 1) * kBlock;
    // 13 blocks give a trial of 2, and kRest goes on at the third, so the two parts neither
    // overlap nor leave a gap. With fewer than 6 blocks the trial is empty and kRest does
    // everything.
    const size_t trial = learnt_on / kBlock / kTrialShare * kBlock;
    const size_t end = part == kTrial ? trial : part == kRest ? learnt_on : m_planes[0].size();
    const size_t at_once = std::min<size_t>(planes[0].size(), 4);
    for (size_t block = part == kRest ? trial : 0; block < end; block += kBlock) {
        uint64_t fitting[8][kBlock], any[kBlock] = {};
        for (int view = 0; view < views; view++) {
            // A drawing with fewer than four demands repeats its last plane, which changes nothing
            // in the result of &.
            const auto plane = [&](size_t k) { return planes[view][std::min(k, at_once - 1)] + block; };
            const uint64_t *a = plane(0), *b = plane(1), *c = plane(2), *d = plane(3);
            for (int i = 0; i < kBlock; i++) fitting[view][i] = a[i] & b[i] & c[i] & d[i];
            int alive[kBlock], count = 0;
            // Each index is written, but count moves on only if the word has a bit left, so the
            // next index overwrites a dead one.
            for (int i = 0; i < kBlock; i++) alive[count] = i, count += fitting[view][i] != 0;
            for (size_t k = at_once; k < planes[view].size() && count; k++) {
                const uint64_t* next = planes[view][k] + block;
                const int before = std::exchange(count, 0);
                for (int j = 0; j < before; j++) {
                    // The list is shortened in place. That works because count never gets ahead of
                    // j.
                    const int i = alive[count] = alive[j];
                    count += (fitting[view][i] &= next[i]) != 0;
                }
            }
            // Words that dropped out of the list are 0 in `fitting`, so the test of single bits
            // below may read them all the same.
            for (int j = 0; j < count; j++) any[alive[j]] |= fitting[view][alive[j]];
        }
        // Goes by sample first and by view second. So the matches come out in the order of the
        // samples, with the views of one sample side by side, as AddGains needs them.
        for (int i = 0; i < kBlock; i++) {
            for (uint64_t bits = any[i]; bits; bits &= bits - 1) {
                const int bit = std::countr_zero(bits);
                for (uint8_t view = 0; view < views; view++) {
                    Match match = {static_cast<int>(block + i) * kBits + bit, view, 0};
                    if (fitting[view][i] >> bit & 1 && Accept(slot.effect, stones[view], match))
                        matches.push_back(match);
                }
            }
        }
        // The limit belongs to the whole part, so a drawing that is too common stops early: 512
        // words allow 32768 / 20 = 1638 matches. A sample counts once for each view that fits, and
        // matches that were in the vector before count too. After false the list is incomplete.
        if (part != kAll && matches.size() > end * kBits / kMostMatchesOneIn) return false;
    }
    return true;
}

// --- values

void Judge::Give(const Slot& slot, uint8_t options, int lines, Reasons& reasons) const {
    // Adds one match to what is known about a move. Flags and extremes don't change if a match is
    // repeated, but the numbers of good and bad shapes grow with each view that fits.
    const Effect& effect = slot.effect;
    const bool joins = options && effect.Gives(Option::kConnect);
    reasons.is_claimed |= effect.territory || effect.moyo || joins;
    reasons.is_at_home |= effect.territory || effect.Gives(Option::kDefence) || joins;
    reasons.options |= options;
    // A pattern that is to cut or connect proposes the move only if it brings about an option. The
    // families are bits of 16, one for each number.
    if (options || !(effect.Gives(Option::kConnect) || effect.Gives(Option::kCut)))
        reasons.families |= 1 << slot.family;
    reasons.good_shapes += effect.shape > 0;
    reasons.bad_shapes += effect.shape < 0;
    reasons.best_shape = std::max(reasons.best_shape, effect.shape);
    // Kept as a positive size: a shape of -8 is noted as 8.
    reasons.worst_shape = std::max(reasons.worst_shape, -effect.shape);
    reasons.followup = std::max(reasons.followup, effect.followup);
    reasons.reverse_followup = std::max(reasons.reverse_followup, effect.reverse_followup);
    reasons.least = std::max({reasons.least, effect.least, effect.least_a_line * static_cast<float>(lines)});
}

Judge::Worth Judge::WorthOf(const Sample& sample, const Reasons& reasons, int lines) const {
    const Move& move = *sample.move;
    // A forbidden move has no weight, whatever the patterns say, and gains or loses nothing extra.
    if (move.is_forbidden) return {};
    Worth worth;
    const Move::Points points = reasons.is_claimed ? move.claimed : move.plain;
    float total = points.territory + move.strategy - (reasons.is_at_home ? 0 : move.invasion_penalty);
    // A group counts once; the options are sorted by their gains.
    uint16_t counted[2 * kMostOptions], *end = counted;
    // Goes from the lowest bit up, so the better option comes first. If option 0 joins dragons A
    // and B and option 1 joins B and C, only the gain of option 0 is added.
    for (unsigned bits = reasons.options; bits; bits &= bits - 1) {
        const Option& option = move.options[std::countr_zero(bits)];
        if (std::count(counted, end, option.first_dragon) + std::count(counted, end, option.second_dragon)) continue;
        total += option.gain;
        *end++ = option.first_dragon;
        *end++ = option.second_dragon;
    }
    float value = 0;
    // Threats and shape only raise or lower a value that is there. Without one, only a least value
    // can give the move any weight.
    if (total > 0) {
        const float followup = std::max(points.followup, 0.0f) + std::max(move.followup, reasons.followup);
        const float reverse = std::max(move.reverse_followup, reasons.reverse_followup);
        const float plain = total + zavgo::value_of_threats(total, followup, reverse);
        const float shape = zavgo::sum_of_shapes(
            std::max(move.best_shape, reasons.best_shape), std::max(move.worst_shape, reasons.worst_shape),
            move.good_shapes + reasons.good_shapes, move.bad_shapes + reasons.bad_shapes);
        const float board = static_cast<float>(lines * lines);
        value = shape == 0 ? plain : zavgo::shaped_value(plain, points.territory, zavgo::shape_factor(shape));
        // A shape of 13 costs 0.02 * (13 - 11) = 0.04.
        worth.extra -= kTooMuchShape * std::max(shape - kMostShape, 0.0f);
        // Charged only if shape lifted the value over the number of points, 361 on 19 lines. A
        // move that was worth more before is left alone.
        if (value > board && plain <= board) worth.extra -= kBeyondTheBoard;
    }
    // A claim for a move that had no territory before earns by its chance: 0.1 gives 0.6 * (0.1 -
    // 0.005) = 0.057. If it had some, the claim only costs its 0.003.
    if (reasons.is_claimed)
        worth.extra += kThoughtOf * ((move.plain.territory != 0 ? 0 : move.chance) - kWorthAThought);
    // The least values are applied after `most` and so prevail over it. reasons.least starts at 0,
    // which keeps negative values out; the fourth power would make them positive.
    worth.weight = WeightOf(std::max({std::min(value, move.most), move.least, reasons.least}));
    return worth;
}

// --- gains

// What a pattern gains at a move, apart from the effect on the choice
double Judge::GainOf(const Slot& slot, const Sample& sample, const Reasons& reasons, const Worth& worth) const {
    // Adding a family that is already noted leaves the bits as they are. For a new one, a chance
    // of 0.16 gives 0.02 * 0.1 = 0.002, and one below 0.06 costs a little.
    const bool is_new = reasons.families != sample.reasons.families && !slot.effect.IsPenalty();
    return worth.extra - sample.worth.extra + (is_new ? kNewToFamily * (sample.move->chance - kOftenPlayed) : 0);
}

void Judge::AddGains(const Slot& slot, const std::vector<Match>& matches, Gains& gains) const {
    // Each round of this loop takes all matches of one position. Moves in the same position
    // compete in one draw, so their changes have to be judged together.
    for (auto match = matches.begin(); match != matches.end();) {
        const int position = m_samples[match->sample].position, lines = m_positions[position].lines;
        // The held back positions are the last ones and the matches are sorted, so nothing to
        // learn from can follow.
        if (IsHeldBack(position)) return;
        const Totals& before = m_totals[position];
        Totals after = before;
        double gain = 0;
        while (match != matches.end() && match->sample < m_first[position + 1]) {
            const int index = match->sample;
            const Sample& sample = m_samples[index];
            Reasons reasons = sample.reasons;
            uint8_t options = 0;
            // The views of one sample are merged before it is valued, since they are all reasons
            // for the same move.
            for (; match != matches.end() && match->sample == index; ++match) {
                Give(slot, match->options, lines, reasons);
                options |= match->options;
            }
            const Worth worth = WorthOf(sample, reasons, lines);
            const double more = worth.weight - sample.worth.weight, times = sample.move->stands_for;
            // `after` gathers the changes of the whole position. The move itself is counted there
            // once, even if it stands for several points.
            after = after.With(more, sample.merit);
            // The other points that this one stands for are treated as if they were in other positions.
            if (times > 1) gain += (times - 1) * (Outcome(before.With(more, sample.merit)) - Outcome(before));
            gain += times * GainOf(slot, sample, reasons, worth);
            gains.played += times * sample.move->chance;
            gains.points += times;
            gains.joined += options ? times : 0;
        }
        // The square is taken for each position, not for each match, since it is the positions
        // that are treated as independent.
        gain += Outcome(after) - Outcome(before);
        gains.sum += gain;
        gains.squares += gain * gain;
    }
}

// The gain, less what makes it doubtful. A pattern's move must be played often enough. A pattern that sets a value of
// its own overrules all others, so it must often be right. Reading whether a move cuts or connects takes long, so the
// answer should not be no too often.
double Judge::Gains::Reliable(const Slot& slot) const {
    const double kTimesPlayed = 8, kTimesSeen = 200, kUrgentRate = 0.3, kTooRare = 4, kJoinRate = 0.4,
                 kCostOfReading = 0.1;
    // A pattern whose moves were played 2 times out of the 8 wanted loses 4 * (1 - 2 / 8) = 3. A
    // penalty is meant for moves that are not played, so there the matched points are counted,
    // against 200.
    double doubt =
        kTooRare * std::max(1 - (slot.effect.IsPenalty() ? points / kTimesSeen : played / kTimesPlayed), 0.0);
    // With 100 points, an urgent pattern needs 30 that were played; with 20 it loses 10. A joint
    // one needs 40 that join, and with 25 it loses 0.1 * 15 = 1.5.
    if (slot.effect.IsUrgent()) doubt += std::max(kUrgentRate * points - played, 0.0);
    if (slot.effect.IsJoint()) doubt += kCostOfReading * std::max(kJoinRate * points - joined, 0.0);
    return sum - kCaution * std::sqrt(squares) - doubt;
}

// The gain of one match by itself, as if the pattern matched nowhere else in the position. Such
// gains need not add up to what AddGains finds.
double Judge::Gain(const Slot& slot, const Match& match) const {
    const Sample& sample = m_samples[match.sample];
    if (IsHeldBack(sample.position)) return 0;
    const int lines = PositionOf(match.sample).lines;
    Reasons reasons = sample.reasons;
    Give(slot, match.options, lines, reasons);
    const Worth worth = WorthOf(sample, reasons, lines);
    const Totals& before = m_totals[sample.position];
    const Totals after = before.With(worth.weight - sample.worth.weight, sample.merit);
    return sample.move->stands_for * (Outcome(after) - Outcome(before) + GainOf(slot, sample, reasons, worth));
}

double Judge::GainOfRefusing(const Match& match, Place other, bool hands_over) const {
    const double kLostChance = 3, kHasValue = 0.002;
    const Sample& own = m_samples[match.sample];
    // The other point is given as in the drawing, so it is turned with the match before it is
    // looked up.
    const Place place = OnBoard(match, other);
    const auto first = m_samples.begin() + m_first[own.position], last = m_samples.begin() + m_first[own.position + 1];
    const auto refused = std::find_if(first, last, [&](const Sample& sample) {
        return Place{sample.move->row, sample.move->column} == place;
    });
    // The point is not among the moves of the position, so forbidding it changes nothing.
    if (refused == last) return 0;
    const Totals& before = m_totals[own.position];
    // If the value is handed over, the match's own move rises to the weight of the refused one but
    // never falls: with 16 refused and 1 of its own, 15 are added.
    const double lost = refused->worth.weight, handed = hands_over ? std::max(lost - own.worth.weight, 0.0) : 0;
    const Totals after = before.With(-lost, refused->merit).With(handed, own.merit);
    // Refusing costs three times the move's chance and earns 0.002 if the move had a value. Apart
    // from the draw, it pays only for chances below about 0.0007.
    return refused->move->stands_for *
           (Outcome(after) - Outcome(before) - kLostChance * refused->move->chance + (lost > 0 ? kHasValue : 0));
}

// --- the patterns that are laid out

void Judge::Revalue(int index) {
    Sample& sample = m_samples[index];
    const int lines = PositionOf(index).lines;
    // The reasons are built anew from the hits, since a maximum or a flag can't be taken back when
    // a pattern is removed. The totals of the position are out of date until Sum is called.
    sample.reasons = {};
    for (const Hit& hit : m_hits[index]) Give(*hit.slot, hit.options, lines, sample.reasons);
    sample.worth = WorthOf(sample, sample.reasons, lines);
}

void Judge::Sum(int position) {
    // Starts from the pass and adds up all moves again, so that no rounding errors pile up over
    // many changes.
    Totals& totals = m_totals[position] = {kPassWeight, m_goal == kMovesPlayed ? 0 : kPassWeight * kPassMerit};
    for (int i = m_first[position]; i < m_first[position + 1]; i++) {
        totals.weight += m_samples[i].worth.weight;
        totals.merit += m_samples[i].worth.weight * m_samples[i].merit;
    }
}

// Even a poor place among the best moves is better than none.
double Judge::Outcome(const Totals& totals) const {
    // The root makes the first steps count most: from 0 to 0.1 the outcome rises by about 0.27,
    // from 0.4 to 0.5 by only about 0.07. The 0.002 keeps it from being too steep at 0.
    return m_goal == kMovesPlayed ? std::sqrt(std::max(totals.Expected(), 0.0) + 0.002) : totals.Expected();
}

void Judge::Recount(const std::vector<Match>& matches) {
    std::set<int> positions;
    // All samples are revalued before any position is summed, and the set makes sure that each
    // position is summed once.
    for (const Match& match : matches) {
        Revalue(match.sample);
        positions.insert(m_samples[match.sample].position);
    }
    for (const int position : positions) Sum(position);
}

// The slot is kept by its address, so it must not move or change its effect while it is laid out.
// To lay it out with other matches, remove it first, or its old hits remain.
void Judge::Add(const Slot& slot, const std::vector<Match>& matches) {
    for (const Match& match : matches) m_hits[match.sample].push_back({&slot, match.options});
    Recount(m_matches[&slot] = matches);
}

void Judge::Remove(const Slot& slot) {
    // The list is moved out, as Recount still needs it after the hits are gone. A slot that is not
    // laid out has an empty one, and nothing happens.
    const std::vector<Match> matches = std::exchange(m_matches[&slot], {});
    for (const Match& match : matches) {
        std::erase_if(m_hits[match.sample], [&](const Hit& hit) { return hit.slot == &slot; });
    }
    Recount(matches);
}

void Judge::Report(const char* title) const {
    struct Tally {
        double positions = 0, guessed = 0, near = 0, chance = 0, merit = 0, claimed = 0;
    };
    std::map<std::pair<int, bool>, Tally> tallies;
    for (int i = 0; i < std::ssize(m_positions); i++) {
        const auto first = m_samples.begin() + m_first[i], last = m_samples.begin() + m_first[i + 1];
        if (first == last) continue;
        const auto best = std::ranges::max_element(first, last, {}, [](const Sample& s) { return s.worth.weight; });
        Tally& tally = tallies[{m_positions[i].lines, IsHeldBack(i)}];
        tally.positions++;
        // Among equal weights the first move counts as the best. A position without a played move
        // can't be guessed, but still counts among the positions.
        tally.guessed += best - first == m_positions[i].played;
        if (const int played = m_positions[i].played; played >= 0) {
            const double weight = first[played].worth.weight;
            // Only moves with a strictly greater weight are counted, so ties speak for the played
            // move.
            tally.near += std::count_if(first, last, [&](const Sample& s) { return s.worth.weight > weight; }) < 5;
        }
        tally.chance += best->move->chance;
        tally.merit += best->merit;
        tally.claimed +=
            static_cast<double>(std::count_if(first, last, [](const Sample& s) { return s.worth.weight > 0; }));
    }
    for (const auto& [kind, t] : tallies) {
        std::printf(
            "%s, %2d lines, %s: guessed %.1f %%, among five %.1f %%, expected %.1f %%, merit %.3f, %.0f moves with a "
            "value\n",
            title, kind.first, kind.second ? "held back" : "learnt on", 100 * t.guessed / t.positions,
            100 * t.near / t.positions, 100 * t.chance / t.positions, t.merit / t.positions, t.claimed / t.positions);
    }
    // Shows each report at once, even when the output goes to a file.
    std::fflush(stdout);
}

}  // namespace Shapes
