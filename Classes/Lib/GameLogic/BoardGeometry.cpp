#include "GameLogic/BoardGeometry.h"

namespace {

// Distances from the left and the top edge of the design, rows on the normal layout. The touch areas reach half a pitch
// beyond the outer lines, so that each point has its crossing in the middle.
struct Geometry {
    int lines;
    float pitch;
    float column, row, compactRow;  // first line
    float touchX, touchEndX;        // both ends belong to the area
    float touchY, compactTouchY, touchHeight;
};

constexpr float kDesignWidth = 720, kDesignHeight = 1280;

constexpr Geometry kBoards[] = {
    {9, 70, 80, 235, 178, 45, 675, 200, 144, 630},
    {11, 64, 40, 195, 138, 7, 711, 162, 104, 704},
    {13, 55, 30, 185, 128, 2.5f, 717.5f, 157.5f, 100.5f, 715},
    {15, 47, 31, 186, 129, 7.5f, 712.5f, 162.5f, 105.5f, 705},
    {17, 41, 32, 188, 131, 11.5f, 708.5f, 167.5f, 110.5f, 697},
    {19, 37, 27, 182, 125, 8.5f, 711.5f, 163.5f, 107.5f, 703},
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
    y = static_cast<int>(row * board->pitch + (layout == kCompact ? board->compactRow : board->row) -
                         kDesignHeight / 2);
}

void Get_ViewPos_Al_ByMultiLine(float touchX, float touchY, int& col, int& row, BoardLayout layout, int lines) {
    const Geometry* board = Find(lines);
    if (!board) return;
    const float fromTop = kDesignHeight - touchY;
    const float top = layout == kCompact ? board->compactTouchY : board->touchY;
    if (touchX < board->touchX || touchX > board->touchEndX || fromTop < top || fromTop > top + board->touchHeight) {
        col = row = -1;
        return;
    }
    col = static_cast<int>((touchX - board->touchX) / board->pitch);
    row = static_cast<int>((fromTop - top) / board->pitch);
}
