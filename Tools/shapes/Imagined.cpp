#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/reading/Reading.h"
#include "Surroundings.h"

using namespace zavgo;

namespace Shapes {

namespace {

const int kRingsTried[] = {6, 4, 3, 2, 1, 0}, kLendersAsked = 5;

float Size(const Move& move) {
    const float gain = move.option_count ? move.options[0].gain : 0;
    return std::max(move.claimed.territory + move.strategy + (move.claimed.followup + gain) / 2, move.least);
}

// Points are alike only on the same line, and at the same stage of the game.
uint64_t Likeness(int pos, int ring, const Surroundings::Keys& keys) {
    const int stage = std::min(8 * movenum / (board_size * board_size), 5);
    return uint64_t{keys[ring]} << 32 |
           static_cast<unsigned>(ring << 16 | stage << 8 | std::min(edge_distance(pos), 4));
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

// What was about the nearest string there is about the nearest string here, and so on.
void BorrowOptions(const Scene& there, const Move& lent, const Scene& here, Move& move) {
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
            if (!is_about_side(option) || std::max(first, second) >= std::min(from.size(), to.size())) continue;
            const uint16_t a = to[first]->string, b = to[second]->string;
            move.options[move.option_count++] = {option.kind, a, b, a, b, option.gain};
        }
    }
    std::ranges::sort(move.options, move.options + move.option_count, std::greater(), &Option::gain);
}

// Every string is a group, and lives unless it cannot be saved from capture.
Field StoneAt(int pos, int color) {
    Field field;
    field.content = board[pos] == color ? kOwn : kOpp;
    field.string = field.dragon = static_cast<uint16_t>(find_origin(pos));
    field.liberties = static_cast<uint8_t>(countlib(pos));
    field.can_be_captured = field.liberties <= 2 && attack(pos, nullptr);
    field.can_be_saved = field.can_be_captured && find_defense(pos, nullptr);
    field.status = field.can_be_saved ? CRITICAL : field.can_be_captured ? DEAD : ALIVE;
    return field;
}

}  // namespace

void Lender::Note(const Position& surveyed, const Surroundings& surroundings) {
    for (const Move& move : surveyed.moves) {
        const int pos = point_at(move.row, move.column);
        const Surroundings::Keys keys = surroundings.KeysOf(pos);
        for (const int ring : kRingsTried) m_points[Likeness(pos, ring, keys)].emplace_back(&surveyed, &move);
    }
}

Position Lender::Imagine(int color, int played, const Surroundings& surroundings) {
    Position position = {};
    position.lines = board_size;
    position.color = color;
    position.played = -1;
    reset_engine();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IS_STONE(board[pos])) position.fields[row_of(pos)][column_of(pos)] = StoneAt(pos, color);
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || !is_legal(pos, color)) continue;
        const Surroundings::Keys keys = surroundings.KeysOf(pos);
        auto alike = m_points.end();
        for (const int ring : kRingsTried) {
            if (alike == m_points.end()) alike = m_points.find(Likeness(pos, ring, keys));
        }
        if (alike == m_points.end()) continue;
        // A value far from the usual has a reason that is not here.
        std::pair<const Position*, const Move*> drawn[kLendersAsked];
        for (auto& lender : drawn) lender = alike->second[m_lot() % alike->second.size()];
        std::ranges::sort(drawn, {}, [](const auto& lender) { return Size(*lender.second); });
        const auto [there, lent] = drawn[kLendersAsked / 2];
        if (pos == played) position.played = static_cast<int>(position.moves.size());
        Move& move = position.moves.emplace_back(*lent);
        move.row = static_cast<int8_t>(row_of(pos));
        move.column = static_cast<int8_t>(column_of(pos));
        position.fields[move.row][move.column] = there->fields[lent->row][lent->column];
        BorrowOptions(*there, *lent, position, move);
    }
    return position;
}

void ThinOut(Position& position, std::minstd_rand& lot) {
    const float kLikely = 0.012f, kMostForOne = position.lines == kMostLines ? 14 : 3, kHasValue = 3;
    std::vector<Move> kept;
    int played = -1;
    for (int i = 0; i < std::ssize(position.moves); i++) {
        Move move = position.moves[i];
        const bool competes = std::max(move.least, move.plain.territory + move.strategy) > kHasValue;
        move.stands_for = static_cast<uint8_t>(std::clamp(kLikely / move.chance, 1.0f, competes ? 1 : kMostForOne));
        if (lot() % move.stands_for) continue;
        if (i == position.played && move.stands_for == 1) played = static_cast<int>(kept.size());
        kept.push_back(move);
    }
    position.played = played;
    position.moves = std::move(kept);
}

}  // namespace Shapes
