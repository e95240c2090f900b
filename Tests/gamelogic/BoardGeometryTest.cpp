/*
 * Checks the two conversions between board points and places on the screen: from column and row to
 * a position measured from the middle, and from a touch back to the nearest point. The second test
 * feeds the result of the first conversion into the second, so both must agree on spacing and
 * offset.
 */
#include "GameLogic/BoardGeometry.h"

#include <gtest/gtest.h>

namespace {

TEST(Geometry, PointsLieWhereTheBoardPicturesHaveTheirLines) {
    // On 19 lines the points lie 37 apart: 666 from first to last over 18 steps. The compact
    // layout shifts the board by 57, so -458 becomes -515.
    const struct {
        int lines;
        BoardLayout layout;
        int col, row, x, y;
    } cases[] = {
        {19, kNormal, 0, 0, -333, -458}, {19, kCompact, 0, 0, -333, -515}, {19, kNormal, 18, 18, 333, 208},
        {17, kNormal, 16, 0, 328, -452}, {15, kCompact, 0, 14, -329, 147}, {13, kNormal, 6, 6, 0, -125},
        {11, kNormal, 5, 5, 0, -125},    {9, kNormal, 4, 4, 0, -125},      {9, kCompact, 4, 4, 0, -182},
    };
    for (const auto& c : cases) {
        int x = 0, y = 0;
        Get_Al_ViewPos_ByMultiLine(c.col, c.row, x, y, c.layout, c.lines);
        EXPECT_EQ(std::make_pair(x, y), std::make_pair(c.x, c.y)) << c.col << ',' << c.row << " on " << c.lines;
    }
    int x = 5, y = 6;
    Get_Al_ViewPos_ByMultiLine(0, 0, x, y, kNormal, 10);
    EXPECT_EQ(std::make_pair(x, y), std::make_pair(5, 6));
}

TEST(Geometry, ATouchFindsTheNearestPoint) {
    for (int lines = 9; lines <= 19; lines += 2)
        for (BoardLayout layout : {kNormal, kCompact})
            for (int i = 0; i < lines * lines; ++i) {
                int x = 0, y = 0, next = 0, unused = 0;
                Get_Al_ViewPos_ByMultiLine(i % lines, i / lines, x, y, layout, lines);
                Get_Al_ViewPos_ByMultiLine(i % lines + 1, i / lines, next, unused, layout, lines);
                // Half the spacing less 3, so 15.5 on 19 lines: a touch that far off must still
                // find its point.
                const float off = (next - x) / 2.0f - 3;
                for (const auto& [dx, dy] : {std::pair{0.0f, 0.0f}, {-off, -off}, {off, off}}) {
                    int col = 0, row = 0;
                    // Positions start in the middle and grow downwards, while touches are measured
                    // from the bottom left corner of a 720 by 1280 screen.
                    Get_ViewPos_Al_ByMultiLine(360 + x + dx, 640 - y + dy, col, row, layout, lines);
                    ASSERT_EQ(std::make_pair(col, row), std::make_pair(i % lines, i / lines))
                        << lines << " lines, " << dx << " to the right";
                }
            }
}

TEST(Geometry, EdgesOfTheTouchArea) {
    // The area reaches half a spacing beyond the outer lines: on 19 lines the first is at 360 -
    // 333 = 27, and 27 - 18.5 = 8.5 is the left limit.
    const struct {
        int lines;
        float fromLeft, fromTop;
        int col, row;
    } cases[] = {
        {19, 8.5f, 163.5f, 0, 0},  {19, 8.4f, 300, -1, -1}, {19, 711, 866, 18, 18}, {19, 711.5f, 163.5f, 19, 0},
        {19, 711.6f, 300, -1, -1}, {9, 45, 830, 0, 9},      {9, 45, 831, -1, -1},   {13, -1, 300, -1, -1},
    };
    for (const auto& c : cases) {
        int col = 5, row = 5;
        Get_ViewPos_Al_ByMultiLine(c.fromLeft, 1280 - c.fromTop, col, row, kNormal, c.lines);
        EXPECT_EQ(std::make_pair(col, row), std::make_pair(c.col, c.row)) << c.fromLeft << ',' << c.fromTop;
    }
    // An unknown board size leaves both values alone, unlike a touch outside the area, which sets
    // them to -1.
    int col = 5, row = 6;
    Get_ViewPos_Al_ByMultiLine(300, 700, col, row, kNormal, 10);
    EXPECT_EQ(std::make_pair(col, row), std::make_pair(5, 6));
}

}  // namespace
