#pragma once

#include "BadukAiEngine/life/OwlQuery.h"

// What the files of the race reading share. In a race A is the group to move and B its opponent; when the side to move
// changes, the two swap and every result x becomes WIN - x.

namespace zavgo {

struct RaceResult {
    int survival = 0;  // of A
    int capture = 0;   // of B

    RaceResult FromOtherSide() const { return {WIN - capture, WIN - survival}; }
    bool IsNothing() const { return survival == 0 && capture == 0; }
    bool IsDecided() const { return survival == WIN && capture == WIN; }
};

// The strings that decide the race. Capturing an important one ends it.
struct RaceWorm {
    int origin, color;
    bool important;
    bool Stands() const { return board[origin] == color; }
};
inline RaceWorm race_worms[SEMEAI_WORMS];
inline int race_worm_count;
inline int race_small_side;  // colour of a group much smaller than the other, 0 for none

// By index into race_worms: whether the next move may save or lose the string
typedef bool CriticalWorms[SEMEAI_WORMS];

struct RaceSides {
    int apos, bpos;
    owl_data *a, *b;
    RaceSides Swapped() const { return {bpos, apos, b, a}; }
};

const int RACE_MOVES = 6;

// --- RaceSearch.cpp

// One node, with A to move. passed: the colours that have passed on the way here; phase: 0 once only liberties count
RaceResult search_race(const RaceSides& sides, int* move, int passed, int phase);

// --- Race.cpp

// Reads the race after a move of A's, whose colour is color. False if the move cannot be played.
bool try_race_move(RaceSides sides, const owl_move& move, int color, bool ko_allowed, int passed, int phase,
                   int* answer, RaceResult* result);

void trace_race(const RaceSides& sides);

// --- RaceMoves.cpp

bool touches_goal(int pos, const owl_data* owl);
// Whether A can fill the point without losing liberties.
bool is_safe_to_fill(int pos, const owl_data* owl);
// Where A has to play first to fill the point: the point itself if nothing is in the way, 0 if it cannot be filled
int race_backfill_move(int bpos, int pos);
int value_race_move(int move, const RaceSides& sides, int base_value, const CriticalWorms& critical);
// Moves that only fill the group's own eyes get value 0.
void drop_own_eye_fillers(const owl_data* owl, owl_move moves[]);

}  // namespace zavgo
