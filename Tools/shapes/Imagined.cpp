/*
 * Makes up the move values of a position by borrowing them from surveyed positions with similar
 * surroundings. Lender::Note files each surveyed move under one key per ring; Imagine asks Borrow
 * for a loan for each legal point, refits its reasons to the strings at hand and scales it to a
 * temperature drawn for the stage. Both read the engine's globals, so the engine must stand at the
 * position concerned. ThinOut then drops some unlikely moves at random and lets those kept stand
 * for them.
 */
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/reading/Reading.h"
#include "Surroundings.h"

using namespace zavgo;

namespace Shapes {

namespace {

// Widest ring first, so Borrow turns to a narrower likeness only when the wider one has no match.
const int kRingsTried[] = {6, 4, 3, 2, 1, 0}, kLendersAsked = 3;

float Size(const Move& move) {
    const float gain = move.option_count ? move.options[0].gain : 0;
    // Territory 10, strategy 2, followup 4 and gain 2 make 10 + 2 + 3 = 15, or least if that is
    // larger.
    return std::max(move.claimed.territory + move.strategy + (move.claimed.followup + gain) / 2, move.least);
}

// On 19 lines, move 45 is still in stage 0 (360 / 361) and move 46 in stage 1.
int Stage() { return std::min(8 * movenum / (board_size * board_size), 5); }

// Points are alike only if they are on the same line, at the same stage of the game, and about as likely to be played.
uint64_t Likeness(int pos, float chance, int ring, const Surroundings::Keys& keys) {
    const float kSteps[] = {0.001f, 0.005f, 0.02f, 0.06f, 0.15f, 0.4f};
    const auto step = static_cast<int>(std::ranges::lower_bound(kSteps, chance) - kSteps);
    // Each part has its own byte: ring 2, chance 0.01 (step 2), stage 1 and edge distance 3 give
    // 0x02020103. Including the ring keeps equal keys of different rings apart.
    const int kind = ring << 24 | step << 16 | Stage() << 8 | std::min(edge_distance(pos), 4);
    return uint64_t{keys[ring]} << 32 | static_cast<unsigned>(kind);
}

// The size of a large move that is not among the very largest
float Temperature(const Position& position) {
    std::vector<float> sizes;
    for (const Move& move : position.moves) sizes.push_back(Size(move));
    std::ranges::sort(sizes, std::greater());
    // With 45 moves this is the fifth largest. The floor of 1 matters because Borrow and Imagine
    // divide by the result.
    return std::max(sizes[sizes.size() / 10], 1.0f);
}

void Scale(Move& move, float factor) {
    for (float* value : {&move.plain.territory, &move.plain.followup, &move.claimed.territory, &move.claimed.followup,
                         &move.strategy, &move.invasion_penalty}) {
        *value *= factor;
    }
    for (int i = 0; i < move.option_count; i++) move.options[i].gain *= factor;
}

std::vector<float> ChancesOf(const std::vector<int>& points, const Surroundings& surroundings) {
    std::vector<float> chances;
    for (const int pos : points) chances.push_back(surroundings.Score(pos));
    if (!chances.empty()) ToChances(chances);
    return chances;
}

// One stone of each string of a side, the nearest first
std::vector<const Field*> StringsAround(const Scene& scene, const Move& move, uint8_t side) {
    const int kReach = 4;
    std::multimap<int, const Field*> stones;
    for (int row = std::max(move.row - kReach, 0); row <= std::min(move.row + kReach, scene.lines - 1); row++) {
        for (int column = std::max(move.column - kReach, 0); column <= std::min(move.column + kReach, scene.lines - 1);
             column++) {
            if (scene.fields[row][column].content != side) continue;
            stones.emplace(square_dist(point_at(row, column), point_at(move.row, move.column)),
                           &scene.fields[row][column]);
        }
    }
    std::vector<const Field*> strings;
    for (const auto& [far, stone] : stones) {
        if (std::ranges::count(strings, stone->string, &Field::string) == 0) strings.push_back(stone);
    }
    return strings;
}

// Takes over the reasons for a move: one about the nearest string there becomes one about the nearest string here, and
// so on.
void BorrowOptions(const Scene& there, const Move& lent, const Scene& here, Move& move) {
    // Imagine passes a copy of the lent move, whose options still name strings of the other
    // position.
    move.option_count = 0;
    for (const uint8_t side : {kOwn, kOpp}) {
        const auto is_about_side = [&](const Option& option) {
            return (option.kind == Option::kDefence || option.kind == Option::kConnect) == (side == kOwn);
        };
        if (std::none_of(lent.options, lent.options + lent.option_count, is_about_side)) continue;
        const std::vector<const Field*> from = StringsAround(there, lent, side), to = StringsAround(here, move, side);
        for (int i = 0; i < lent.option_count; i++) {
            const Option& option = lent.options[i];
            const auto origin = option.kind >= Option::kConnect ? &Field::string : &Field::dragon;
            const size_t first = std::ranges::find(from, option.first, origin) - from.begin();
            const size_t second = std::ranges::find(from, option.second, origin) - from.begin();
            // The rank in the nearest-first list carries over: with 3 strings there and 2 here, an
            // option about the third has index 2 and is dropped. One whose string was not found
            // has index from.size() and is dropped too.
            if (!is_about_side(option) || std::max(first, second) >= std::min(from.size(), to.size())) continue;
            const uint16_t a = to[first]->string, b = to[second]->string;
            move.options[move.option_count++] = {option.kind, a, b, a, b, option.gain};
        }
    }
    // Options were gathered by side, so the largest gain must be brought to the front, where Size
    // looks for it.
    std::ranges::sort(move.options, move.options + move.option_count, std::greater(), &Option::gain);
}

// Every string counts as a group of its own: alive if it cannot be captured, critical if it can be saved, otherwise
// dead.
Field StoneAt(int pos, int color) {
    Field field;
    field.content = board[pos] == color ? kOwn : kOpp;
    field.string = field.dragon = static_cast<uint16_t>(find_origin(pos));
    field.liberties = static_cast<uint8_t>(countlib(pos));
    // Reading is tried only up to two liberties; a string with more counts as alive.
    field.can_be_captured = field.liberties <= 2 && attack(pos, nullptr);
    field.can_be_saved = field.can_be_captured && find_defense(pos, nullptr);
    field.status = field.can_be_saved ? CRITICAL : field.can_be_captured ? DEAD : ALIVE;
    return field;
}

}  // namespace

// Loans point into surveyed, so it must stay in place and unchanged for as long as the Lender is
// used.
void Lender::Note(const Position& surveyed, const Surroundings& surroundings) {
    const float temperature = Temperature(surveyed);
    m_temperatures[Stage()].push_back(temperature);
    std::vector<int> points;
    for (const Move& move : surveyed.moves) points.push_back(point_at(move.row, move.column));
    const std::vector<float> chances = ChancesOf(points, surroundings);
    for (size_t i = 0; i < points.size(); i++) {
        const Surroundings::Keys keys = surroundings.KeysOf(points[i]);
        for (const int ring : kRingsTried) {
            m_loans[Likeness(points[i], chances[i], ring, keys)].push_back(
                {&surveyed, &surveyed.moves[i], temperature});
        }
    }
}

// Returns the middle one of a few: an unusual value has a reason that this position does not share.
const Lender::Loan* Lender::Borrow(int pos, float chance, const Surroundings& surroundings) {
    const Surroundings::Keys keys = surroundings.KeysOf(pos);
    for (const int ring : kRingsTried) {
        const auto alike = m_loans.find(Likeness(pos, chance, ring, keys));
        if (alike == m_loans.end()) continue;
        const Loan* drawn[kLendersAsked];
        // The same loan may be drawn twice. Sizes are compared relative to each lender's
        // temperature: of 0.4, 0.5 and 3, the loan with 0.5 is taken.
        for (const Loan*& loan : drawn) loan = &alike->second[m_lot() % alike->second.size()];
        std::ranges::sort(drawn, {}, [](const Loan* loan) { return Size(*loan->move) / loan->temperature; });
        return drawn[kLendersAsked / 2];
    }
    return nullptr;
}

Position Lender::Imagine(int color, int played, const Surroundings& surroundings) {
    Position position = {};
    position.lines = board_size;
    position.color = color;
    position.played = -1;
    const std::vector<float>& temperatures = m_temperatures[Stage()];
    // With nothing surveyed at this stage there is no scale to borrow by, and the position is
    // returned without moves.
    if (temperatures.empty()) return position;
    const float temperature = temperatures[m_lot() % temperatures.size()];
    reset_engine();
    std::vector<int> points;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // All stones must be entered before the second loop, since BorrowOptions ranks the strings
        // it finds in position.fields.
        if (IS_STONE(board[pos])) position.fields[row_of(pos)][column_of(pos)] = StoneAt(pos, color);
        if (board[pos] == EMPTY && is_legal(pos, color)) points.push_back(pos);
    }
    const std::vector<float> chances = ChancesOf(points, surroundings);
    for (size_t i = 0; i < points.size(); i++) {
        const Loan* const loan = Borrow(points[i], chances[i], surroundings);
        if (!loan) continue;
        // Points without a loan are left out, so this index counts moves, not points; played stays
        // -1 if its own point found no loan.
        if (points[i] == played) position.played = static_cast<int>(position.moves.size());
        Move& move = position.moves.emplace_back(*loan->move);
        move.row = static_cast<int8_t>(row_of(points[i]));
        move.column = static_cast<int8_t>(column_of(points[i]));
        position.fields[move.row][move.column] = loan->position->fields[loan->move->row][loan->move->column];
        BorrowOptions(*loan->position, *loan->move, position, move);
        // Scaling follows BorrowOptions, which rewrites the gains from the lender's values.
        // Temperatures of 12 here and 4 there give 3, held to 2.
        Scale(move, std::clamp(temperature / loan->temperature, 0.3f, 2.0f));
    }
    return position;
}

void ThinOut(Position& position, std::minstd_rand& random) {
    const float kLikely = 0.012f, kMostForOne = position.lines == kMostLines ? 14 : 3, kHasValue = 3;
    std::vector<Move> kept;
    int played = -1;
    for (int i = 0; i < std::ssize(position.moves); i++) {
        Move move = position.moves[i];
        const bool competes = std::max(move.least, move.plain.territory + move.strategy) > kHasValue;
        // A move kept once in n times counts for n: chance 0.005 gives 2.4, cut to 2, while 0.0007
        // gives about 17, held to 14 or 3. Moves that compete get 1 and always stay, as any number
        // modulo 1 is 0.
        move.stands_for = static_cast<uint8_t>(std::clamp(kLikely / move.chance, 1.0f, competes ? 1 : kMostForOne));
        if (random() % move.stands_for) continue;
        // A move that stands for others is not recorded as the played one, even if it is kept.
        if (i == position.played && move.stands_for == 1) played = static_cast<int>(kept.size());
        kept.push_back(move);
    }
    position.played = played;
    position.moves = std::move(kept);
}

}  // namespace Shapes
