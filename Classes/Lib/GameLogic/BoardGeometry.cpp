#include "GameLogic/BoardGeometry.h"

namespace {

// Distances from the left edge of the design, and upwards from the middle of the board. The touch areas reach half a
// pitch beyond the outer lines, so that each crossing is in the middle of the area that belongs to it.
struct Geometry {
    int lines;
    float pitch;
    float column, row;        // first line
    float touchX, touchEndX;  // both ends belong to the area
    float touchTop[2];        // by BoardLayout
    float touchHeight;
};

constexpr float kDesignWidth = 720, kDesignHeight = 1280;

constexpr Geometry kBoards[] = {
    {9, 70, 80, 280, 45, 675, 315, 314, 630},
    {11, 64, 40, 320, 7, 711, 353, 354, 704},
    {13, 55, 30, 330, 2.5f, 717.5f, 357.5f, 357.5f, 715},
    {15, 47, 31, 329, 7.5f, 712.5f, 352.5f, 352.5f, 705},
    {17, 41, 32, 327, 11.5f, 708.5f, 347.5f, 347.5f, 697},
    {19, 37, 27, 333, 8.5f, 711.5f, 351.5f, 350.5f, 703},
};

const Geometry* Find(int lines) {
    for (const Geometry& board : kBoards) {
        if (board.lines == lines) return &board;
    }
    return nullptr;
}

}  // namespace

int Get_BadukAry_ByMultiLine(int x, int y, int lines) { return x + (lines + 2) * y; }

void Get_Al_ViewPos_ByMultiLine(int col, int row, int& x, int& y, BoardLayout layout, int lines) {
    const Geometry* board = Find(lines);
    if (!board) return;
    x = static_cast<int>(col * board->pitch + board->column - kDesignWidth / 2);
    y = static_cast<int>(row * board->pitch - board->row + kBoardY[layout]);
}

void Get_ViewPos_Al_ByMultiLine(float touchX, float touchY, int& col, int& row, BoardLayout layout, int lines) {
    const Geometry* board = Find(lines);
    if (!board) return;
    const float fromTop = kDesignHeight - touchY;
    const float top = kDesignHeight / 2 + kBoardY[layout] - board->touchTop[layout];
    if (touchX < board->touchX || touchX > board->touchEndX || fromTop < top || fromTop > top + board->touchHeight) {
        col = row = -1;
        return;
    }
    col = static_cast<int>((touchX - board->touchX) / board->pitch);
    row = static_cast<int>((fromTop - top) / board->pitch);
}
