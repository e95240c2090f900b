#pragma once

#include "GameLogic/BoardGeometry.h"

// The points of the board of 19 lines

int Get_BadukAry(int x, int y);  // index on the padded grid, x and y from 1
void Get_Al_ViewPos(int col, int row, int& x, int& y, BoardLayout layout);
void Get_ViewPos_Al(float touchX, float touchY, int& col, int& row, BoardLayout layout);

// as game records write them, 'a' for 0
void Sgf2xy(int& x, int& y, const unsigned short* letters);  // an empty text changes nothing
void xy2Sgf(int x, int y, char* out);                        // three bytes

float Get_Baduk_Score(float a, float b, float c);  // the margin a - b - c
