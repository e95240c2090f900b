#pragma once

#include "GameLogic/Counting/BadukCalcEngine.h"

// Counts a game: who owns which point, and whether the game can be ended. Every count plays the moves again from an
// empty board. An object of this class takes 2 MB, so it must be on the heap. It belongs to the main thread.
//
// A map has 361 bytes whatever the size of the board, with the point in column x and row y (both from 0) at x * 19 + y,
// or at y * 19 + x when transposed: 0 neutral, 1 living black stone, 2 living white stone, 3 dead black stone, 4 dead
// white stone, 5 black's territory, 6 white's. Moves are 4 bytes each: colour, x, y, 0.
class CBadukEngineManager {
public:
    CBadukCalcEngine m_CalcEngine;
    CBadukEngine m_BadukEngine;

    // Counts a position and writes the map, the scores of black and white (a dead stone counts two, for itself and for
    // its point) and the prisoners that black and white have taken. finalMode: the game is still going on and is
    // estimated. 0 without a map or for a board of another size than 9, 11 ... 19: then nothing is written.
    // With countMode COUNT_AREA the scores are areas, which add up to the board.
    int Engine_ProcessAll(int size, int handicap, const uint8_t* moves, int byteLength, uint8_t* map, int* out1,
                          int* out2, int* out3, int* out4, bool finalMode, int coordMode, int colorShift, int countMode,
                          bool transposed);

    // Whether the game can be counted now. count is the number of unsettled points, and map shows them. Stones whose
    // life depends on who moves first count among them. A count of 255 means that it is too early, 254 that a ko
    // decides the game. Up to limit unsettled points are accepted. scoreOffset is the whole part of the komi.
    bool Engine_IsGyegaStatusAll(int size, int handicap, const uint8_t* moves, int byteLength, int scoreOffset,
                                 int coordMode, int colorShift, int limit, bool transposed, int* count, uint8_t* map);

    // Whether one more stone would change the map at one point at most, and no score by more than one. False while an
    // open ko decides the game. x and y are counted from 1.
    bool Engine_IsValidMoveAddStone(int size, int handicap, int scoreOffset, const uint8_t* moves, int byteLength,
                                    int coordMode, int colorShift, int x, int y, int colour);

    // Stones whose life the players have changed by hand
    int Engine_ChangeLifeAndDeath(int x, int y);
    int Engine_ChangeLifeAndDeathReset();
    int Engine_ChangeLifeAndDeathEnable(bool on, int lines);  // the changes count only while this is on

private:
    bool Run(int size, int handicap, const uint8_t* moves, int byteLength, int coordMode, int colorShift,
             bool finalMode, const int (*trial)[3] = nullptr);
};
