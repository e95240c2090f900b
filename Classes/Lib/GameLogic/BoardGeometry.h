#pragma once

// Where the points of a board lie on the screen. Columns and rows are counted from 0; screen positions are those of the
// node factories (from the window's centre, y down); touches come as the engine gives them (from the lower left
// corner).

enum BoardLayout { kNormal, kCompact };  // the compact board lies higher: replays and study boards

// The middle of the board, from the window's centre. The board's picture, stones and touch area lie around it.
inline constexpr float kBoardY[] = {-125, -182};

int Get_BadukAry_ByMultiLine(int x, int y, int lines);  // index on the padded grid, x and y from 1

// Screen position of a point. For a size without a board nothing is written.
void Get_Al_ViewPos_ByMultiLine(int col, int row, int& x, int& y, BoardLayout layout, int lines);

// The point under a touch, (-1, -1) outside the board. For a size without a board nothing is written.
void Get_ViewPos_Al_ByMultiLine(float touchX, float touchY, int& col, int& row, BoardLayout layout, int lines);
