/*
 * Checks a marker for a chosen board point, which accepts a touch on that point only while it is
 * shown.
 */
#include "Spare/UI/ControlSelectPoint.h"

#include <gtest/gtest.h>

namespace {

TEST(SelectPoint, KeepsTheTouchedPointWhileItIsShown) {
    Layer* screen = Layer::create();
    CControlSelectPoint marker;
    marker.Create(screen, 5, 77);
    const Vec2 onFourth = {360.0f - 222, 640.0f + 347};  // column and row 3
    EXPECT_FALSE(marker.TouchStart(onFourth));

    // The second call moves the marker instead of adding another, so a single child is left.
    marker.Point_On(9, 9);
    marker.Point_On(3, 3);
    ASSERT_TRUE(screen->child(77));
    ASSERT_EQ(screen->child(77)->children().size(), 1u);
    EXPECT_EQ(screen->child(77)->child(1)->pos(), onFourth);
    EXPECT_TRUE(marker.TouchStart(onFourth));
    // A refused touch must leave the kept column and row alone.
    EXPECT_FALSE(marker.TouchStart({360, 5}));
    EXPECT_EQ(marker.column(), 3);
    EXPECT_EQ(marker.row(), 3);

    marker.Point_Off();
    EXPECT_TRUE(screen->child(77)->children().empty());
}

}  // namespace
