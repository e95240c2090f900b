// How likely a strong player is to play each point. The one move played in a position says little, and there are few
// surveyed positions. So the rates of all surroundings are first learnt from whole files of games, where no analysis is
// needed, and then weighed against the values that the generator gives.

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>
#include <random>

#include "Surroundings.h"
#include "games/Replay.h"

using namespace zavgo;

namespace Shapes {

namespace {

// Learns from every position only once, so that none is learnt by heart.
void LearnFrom(const std::vector<games::Record>& records, int lines, Surroundings& surroundings) {
    // The rate falls evenly over the games, from 0.08 through 0.05 halfway to nearly 0.02, so late
    // games refine what early ones taught.
    const float kFirstRate = 0.08f, kLastRate = 0.02f;
    std::vector<size_t> order(records.size());
    std::iota(order.begin(), order.end(), 0);
    // The fixed seed gives the same order on each run; shuffling keeps the order of the file from
    // deciding which games weigh most.
    std::shuffle(order.begin(), order.end(), std::mt19937(1));
    for (size_t i = 0; i < order.size(); i++) {
        const games::Record& game = records[order[i]];
        const float rate = std::lerp(kFirstRate, kLastRate, static_cast<float>(i) / static_cast<float>(order.size()));
        if (game.moves.empty() || !games::SetPosition(game, lines, 0)) continue;
        for (int number = 0; number < std::ssize(game.moves); number++) {
            const int played = games::PointOf(game.moves[number]), color = games::ColorOf(game, number);
            // Later moves build on this one, so the rest of the game is dropped.
            if (!is_legal(played, color)) break;
            // Look comes first and play_move last: the move is learnt from the board as it stood
            // before it.
            surroundings.Look(color);
            surroundings.Learn(played, rate);
            play_move(played, color);
        }
    }
}

// --- the scores together with what the generator knows of a move

const int kSigns = 7;
using Signs = std::array<float, kSigns>;

Signs SignsOf(const Move& move) {
    // The logarithm tames large values, and negative ones count as 0.
    const auto size = [](float value) { return std::log1p(std::max(value, 0.0f)); };
    return {move.chance,
            size(move.claimed.territory + move.strategy),
            size(move.has_reason ? move.plain.territory + move.strategy : 0),
            size(move.claimed.followup + move.followup + move.reverse_followup),
            size(move.option_count ? move.options[0].gain : 0),
            move.is_safe ? 1.0f : 0.0f,
            size(move.claimed.territory + move.strategy - 15)};
}

std::vector<float> ChancesIn(const Position& position, const Signs& weights) {
    std::vector<float> scores;
    for (const Move& move : position.moves) {
        scores.push_back(std::inner_product(weights.begin(), weights.end(), SignsOf(move).begin(), 0.0f));
    }
    ToChances(scores);
    return scores;
}

Signs WeighAgainstValues(const std::vector<Position*>& positions) {
    // Starts from the score of the surroundings alone; the other six weights begin at 0.
    Signs weights = {1};
    for (const float rate : {0.01f, 0.005f, 0.002f, 0.0005f}) {
        for (const Position* position : positions) {
            // Without the index of the played move there is nothing to learn from.
            if (position->played < 0) continue;
            const std::vector<float> chances = ChancesIn(*position, weights);
            for (int i = 0; i < std::ssize(chances); i++) {
                const Signs signs = SignsOf(position->moves[i]);
                // Raises the signs of the played move and lowers those of the others by their
                // chance. At rate 0.01, a chance of 0.3 and a sign of 2, the played move adds
                // 0.014 and another takes off 0.006.
                for (int k = 0; k < kSigns; k++) weights[k] += rate * ((i == position->played) - chances[i]) * signs[k];
            }
        }
    }
    return weights;
}

void Score(Position& position, const Surroundings& surroundings) {
    for (Move& move : position.moves) {
        // This is still a raw score, taken from the latest Look; ScoresToChances replaces it.
        move.chance = surroundings.Score(point_at(move.row, move.column));
        move.stands_for = 1;
    }
}

void ScoresToChances(Position& position, const Signs& weights) {
    // All chances are worked out before any is written, since SignsOf reads the same field as a
    // score. A second call would take chances for scores.
    const std::vector<float> chances = ChancesIn(position, weights);
    for (size_t i = 0; i < chances.size(); i++) position.moves[i].chance = chances[i];
}

}  // namespace

std::vector<Position> Rate(const std::string& file, int lines, const std::vector<Position*>& surveyed, int imagined,
                           Surroundings& surroundings) {
    const std::vector<games::Record> records = games::Read(file, lines, games::Use::Learning);
    // Saved rates are used as they are, so a change to the learning takes effect only once the
    // .rates file is gone.
    if (!surroundings.Load(file + ".rates")) {
        LearnFrom(records, lines, surroundings);
        surroundings.Save(file + ".rates");
    }
    Lender lender;
    for (Position* position : surveyed) {
        // A survey belongs to one file of games: its records are found by their line there.
        const auto game = std::ranges::find(records, position->game, &games::Record::line);
        if (game == records.end() || position->move_number >= std::ssize(game->moves)) {
            throw std::runtime_error("the survey was not made of " + file);
        }
        games::SetPosition(*game, lines, position->move_number);
        surroundings.Look(position->color);
        Score(*position, surroundings);
        lender.Note(*position, surroundings);
    }
    // The weights are fitted while the moves still hold raw scores, which is why the chances are
    // written in a separate loop.
    const Signs weights = WeighAgainstValues(surveyed);
    for (Position* position : surveyed) ScoresToChances(*position, weights);

    std::vector<Position> positions;
    // The default seed makes the choice repeatable. If anything was surveyed, `records` cannot be
    // empty here, so the remainder below is defined.
    for (std::minstd_rand random; !surveyed.empty() && std::ssize(positions) < imagined;) {
        const games::Record& game = records[random() % records.size()];
        // Drawn from the whole range, 361 numbers on 19 lines, and rejected past the end of the
        // game. So a game of 200 moves is taken twice as often as one of 100, and its moves are
        // equally likely.
        const size_t number = random() % (lines * lines);
        if (number >= game.moves.size() || !games::SetPosition(game, lines, number)) continue;
        const int color = games::ColorOf(game, number);
        surroundings.Look(color);
        Position position = lender.Imagine(color, games::PointOf(game.moves[number]), surroundings);
        if (position.moves.empty()) continue;
        Score(position, surroundings);
        ScoresToChances(position, weights);
        ThinOut(position, random);
        positions.push_back(std::move(position));
    }
    return positions;
}

}  // namespace Shapes
