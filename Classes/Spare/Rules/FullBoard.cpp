/*
 * Binds the shared board geometry to 19 lines and translates points to and from the two letters of
 * game records.
 */
#include "Spare/Rules/FullBoard.h"

int Get_BadukAry(int x, int y) { return Get_BadukAry_ByMultiLine(x, y, 19); }

void Get_Al_ViewPos(int col, int row, int& x, int& y, BoardLayout layout) {
    Get_Al_ViewPos_ByMultiLine(col, row, x, y, layout, 19);
}

void Get_ViewPos_Al(float touchX, float touchY, int& col, int& row, BoardLayout layout) {
    Get_ViewPos_Al_ByMultiLine(touchX, touchY, col, row, layout, 19);
}

void Sgf2xy(int& x, int& y, const unsigned short* letters) {
    if (letters[0] == 0) return;
    // Counts from 0, so the letters d and p give 3 and 15, while Get_BadukAry expects 4 and 16.
    x = letters[0] - 'a';
    y = letters[1] - 'a';
}

void xy2Sgf(int x, int y, char* out) {
    out[0] = static_cast<char>('a' + x);
    out[1] = static_cast<char>('a' + y);
    out[2] = '\0';
}

float Get_Baduk_Score(float a, float b, float c) { return a - b - c; }
