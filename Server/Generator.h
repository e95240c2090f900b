#pragma once

#include <cstdint>

#include "Opponent/ChooseMove.h"

// A game so far, for the player whose turn it is. Plain data, because it is sent to another process.
struct Question {
    int level = 0;         // 0 for 18 kyu to 26 for 9 dan
    bool hurried = false;  // the generator reads less deeply, because nobody watches
    bool passed = false;   // the opponent has just passed
    int handicap = 0;
    int colour = 1;
    int count = 0;
    BDTURN moves[BADUK_RECORD_MAX] = {};
};

struct Thought {
    Choice move{};
    float value = 0;      // what the best move is worth, in points
    float lead = 0;       // points that the player leads by at best, with komi; below 0 when behind
    bool forced = false;  // there is nothing to think about
};

// Finds moves like a player of a given rank. For players of 9 kyu and stronger, the move generator reads ahead: the
// weaker the player, the less it reads and the more of its moves are overlooked. Weaker players go by a quick look at
// the board. A process has one generator.
bool StartGenerator(unsigned seed);  // false: its tables are missing
Thought Consider(const Question& question, std::mt19937& random);
Thought QuickLook(const CBadukEngine& board, int colour, int level, std::mt19937& random);  // without the generator
