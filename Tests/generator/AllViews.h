#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <string>

#include "boards/DrawnPosition.h"

// A drawn position seen from all sides: turned, mirrored and with the colours exchanged

// Where a point of the drawing lies after one of eight symmetries
inline int Turned(const DrawnBoard& drawn, int place, int symmetry) {
    const int last = drawn.lines - 1;
    int x = place % drawn.lines, y = place / drawn.lines;
    if (symmetry & 1) x = last - x;
    if (symmetry & 2) y = last - y;
    if (symmetry & 4) std::swap(x, y);
    return y * drawn.lines + x;
}

inline int PlaceOf(const DrawnBoard& drawn, const char* name) {
    const int column = name[0] - 'A' - (name[0] > 'I');
    return (drawn.lines - std::atoi(name + 1)) * drawn.lines + column;
}

// Calls `ask` for each view, with a function that finds a point by its name: a letter on the board, or a place like C3.
inline void ForAllViews(const char* board, const std::function<void(const std::function<int(const char*)>&)>& ask) {
    const DrawnBoard drawn = ParseBoard(board);
    for (int view = 0; view < 16; view++) {
        DrawnBoard turned = drawn;
        for (size_t i = 0; i < drawn.colours.size(); i++) {
            const int colour = drawn.colours[i];
            turned.colours[Turned(drawn, static_cast<int>(i), view)] = colour && view & 8 ? 3 - colour : colour;
        }
        SetPosition(turned);
        zavgo::set_level(10);
        zavgo::set_depth_values(10, 0);
        zavgo::reading_cache_clear();
        SCOPED_TRACE("view " + std::to_string(view) + "\n" + PrintBoard(turned));
        ask([&](const char* name) {
            const bool letter = std::islower(name[0]);
            return PointOf(turned, Turned(drawn, letter ? drawn.names.at(name[0]) : PlaceOf(drawn, name), view));
        });
        ASSERT_EQ(zavgo::stackp, 0);
    }
}
