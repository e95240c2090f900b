#pragma once
// Positions of recorded games as the move generator sees them without the learnt patterns, and what each point would
// be worth if a pattern spoke for it. Looking takes long; with these notes a drawing is tried in a millisecond.

#include <cstdint>
#include <functional>
#include <random>
#include <string>
#include <unordered_map>
#include <vector>

#include "games/GameFile.h"

namespace Shapes {

const int kMostLines = 19;

// What stands on a point, as bits, so that a drawing can allow several. Own is the side to move.
enum : uint8_t { kEmpty = 1, kOwn = 2, kOpp = 4, kAnything = 7 };

struct Field {
    uint8_t content = kEmpty;
    uint8_t status = 0, liberties = 0;  // of a stone's dragon; of its string
    bool is_weak = false, can_be_captured = false, can_be_saved = false;
    uint8_t moyo = kEmpty, area = kEmpty, territory = kEmpty;  // whose it is
    bool is_eye = false;
    uint16_t string = 0, dragon = 0;  // their origins
};

// A reason that a pattern could give a move, and what it would add
struct Option {
    enum Kind : uint8_t { kAttack, kDefence, kConnect, kCut } kind;
    uint16_t first, second;  // a dragon twice, or two strings
    uint16_t first_dragon, second_dragon;
    float gain;
};
const int kMostOptions = 8;

struct Move {
    int8_t row, column;
    bool is_safe, is_safe_for_opponent, is_forbidden;
    bool has_reason;
    uint8_t stands_for;  // how many points this one stands for; of the unlikely ones, only some are kept
    struct Points {
        float territory, followup;
    } plain, claimed;  // without a pattern; once a pattern has the influence asked
    float strategy, invasion_penalty, followup, reverse_followup, least, most;
    float best_shape, worst_shape;
    int8_t good_shapes, bad_shapes, option_count;
    Option options[kMostOptions];
    float chance;  // that a strong player moves here
};

struct Scene {
    int lines, color;
    // game: its line in the file of games, 0 for none; move_number: from 0; played: index among the moves, or -1
    int game, move_number, played;
    Field fields[kMostLines][kMostLines];

    bool IsImagined() const { return game == 0; }
};
struct Position : Scene {
    std::vector<Move> moves;
};

// --- Survey.cpp
struct SurveyOrder {
    std::string games, output;
    int lines, level, count, seed;
    bool is_thorough;  // whether to try all that a pattern could make of a point, or only what its shape could
    std::vector<std::string> silent;  // patterns left out
};
// Looks at random positions: the board is set as it was before that move. Long games give more positions.
void LookAtGames(const SurveyOrder& order, const std::function<void(const games::Record& game, size_t move)>& look);
void Survey(const SurveyOrder& order);
std::vector<Position> ReadSurvey(const std::string& path);  // reads up to the last complete position
void WriteSurvey(const std::string& path, const std::vector<Position>& positions);
void SetStones(const Scene& scene);  // puts them on the move generator's board
Field FieldAt(int pos, int own);     // as the analysis of the generator's board has it
float ScoreFor(int color);
// Does what genmove does between the analysis and the values, and returns the best move. It can be called again: what
// was read for the first answer is still known.
int Choose(int color);

// --- Imagined.cpp

// A survey is too small to tell hundreds of drawings from chance. So many more positions are taken without an analysis:
// each point borrows its values from a surveyed one with the same surroundings.
class Surroundings;
class Lender {
public:
    void Note(const Position& surveyed, const Surroundings& surroundings);  // both are about the generator's board
    Position Imagine(int color, int played, const Surroundings& surroundings);

private:
    struct Loan {
        const Position* position;
        const Move* move;
        float temperature;  // how large the moves of that position are
    };
    std::unordered_map<uint64_t, std::vector<Loan>> m_loans;
    std::unordered_map<int, std::vector<float>> m_temperatures;  // by the stage of the game
    std::minstd_rand m_lot;

    const Loan* Borrow(int pos, float chance, const Surroundings& surroundings);
};
void ThinOut(Position& position, std::minstd_rand& random);

// --- Chances.cpp

// Fills in Move::chance of the surveyed positions, which must come from these games, and returns as many imagined
// positions as are wanted. What the games teach is kept in a file beside them, and the next call goes on from there.
std::vector<Position> Rate(const std::string& games, int lines, const std::vector<Position*>& surveyed, int imagined,
                           Surroundings& surroundings);

}  // namespace Shapes
