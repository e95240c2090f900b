#pragma once

#include <cstdint>

#include "Opponent/ChooseMove.h"

// A game as it stands, for whose turn it is. Plain data: it travels to the thinker.
struct Question {
    int level = 0;         // 0 for 18 kyu to 26 for 9 dan
    bool hurried = false;  // the generator shall not read deeply, because nobody looks on
    bool passed = false;   // the other has just passed
    int handicap = 0;
    int colour = 1;
    int count = 0;
    BDTURN moves[BADUK_RECORD_MAX] = {};
};

struct Thought {
    Choice move{};
    float value = 0;      // what the best move is worth, in points
    float lead = 0;       // how many points he leads by at best, with komi; below 0: he is behind
    bool forced = false;  // there is nothing to think about
};

// Finds moves like a player of a given rank. From 9 kyu on the move generator reads ahead: the weaker the player, the
// less it reads and the more of its moves are overlooked. Weaker players do without it. A process has one generator.
bool StartGenerator(unsigned seed);  // false: its tables are missing
Thought Consider(const Question& question, std::mt19937& random);
