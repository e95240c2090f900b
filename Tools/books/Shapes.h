#pragma once

#include "Joseki.h"

// Tells what kind of move a joseki move is.

namespace books {

// clang-format off
enum class Shape {
    // what it does to strings
    TakesKo, Captures, ConnectsAtari, Escapes, DoubleAtari, CutsWithAtari, Atari, Cuts, Connects,
    // touching the opponent
    Wedges, PushesThrough, Bumps, Blocks, Turns, Pushes, Crawls, Hane, LowHane, TwoStepHane, BlocksWithMouth, Kicks,
    Clamps, AttachesInCorner, AttachesBelow, AttachesAbove, Attaches,
    // touching an own stone
    Descends, DrawsBack, Stretches, StandsBeside,
    // touching nothing
    TigersMouth, Peeps, InvadesCorner, TakesCorner, Diagonal, Slides, Presses, Knight, JumpsOut, Jumps, JumpsLow,
    ShoulderHit, ExtendsOne, ExtendsTwo, ExtendsHigh, ExtendsWide, LargeKnight, ApproachesAgain, ClosePincer,
    WidePincer, HighPincer, Checks, JumpsFar, Undermines, Caps, Loose,
    Count
};
// clang-format on

Goban BoardAfter(const Line& line, size_t moves);  // throws when one of them is not allowed
Shape ShapeOf(const Line& line, size_t move);

inline int HeightOf(Point point) { return std::min(point.column, point.row); }  // 0 on the first line

}  // namespace books
