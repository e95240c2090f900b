/*
 * Chooses one view to stand for all sixteen views of a position, and converts points, colours,
 * marks and whole boards between views. PointShownAt leads from a place in a view back to the
 * point it shows. Turned and FindCommonOrientations both read the board through it and through
 * ColorInOrientation, so the view that wins the comparison is exactly the one that Turned builds.
 */
#include "GameLogic/Counting/BadukCalcOrientation.h"

#include <numeric>

// Mirrors first and swaps the axes last, so a crossed view with a single mirror is not its own
// inverse: on 9 lines, columns plus crossed shows 89 at 13, but 107 at 89. Padding stays padding.
int PointShownAt(int p, int lines, int orientation) {
    const int w = lines + 2;
    int x = p % w, y = p / w;
    if (orientation & ORIENTATION_COLUMNS) x = w - 1 - x;
    if (orientation & ORIENTATION_ROWS) y = w - 1 - y;
    return orientation & ORIENTATION_CROSSED ? y + x * w : x + y * w;
}

int ColorInOrientation(int colour, int orientation) {
    const bool is_stone = colour == BLACK_STONE || colour == WHITE_STONE;
    return is_stone && orientation & ORIENTATION_COLORS ? CBadukEngine::GetAntiColor(colour) : colour;
}

int MarkInOrientation(int mark, int orientation) {
    // The mark is the index, so the entries must keep the order of the mark codes.
    static const int exchanged[MARK_COUNT] = {MARK_NEUTRAL,        MARK_LIVE_WHITE, MARK_LIVE_BLACK,
                                              MARK_DEAD_WHITE,     MARK_DEAD_BLACK, MARK_WHITE_TERRITORY,
                                              MARK_BLACK_TERRITORY};
    return orientation & ORIENTATION_COLORS ? exchanged[mark] : mark;
}

CALC_POSITION Turned(const CALC_POSITION& position, int orientation) {
    CALC_POSITION turned{position.m_nLines, ColorInOrientation(position.m_nNextColor, orientation), {}};
    const BADUK_INFO& from = position.m_Board;
    BADUK_INFO& to = turned.m_Board;
    to.m_nPlainCount = from.m_nPlainCount;
    to.m_nCapture1 = orientation & ORIENTATION_COLORS ? from.m_nCapture2 : from.m_nCapture1;
    to.m_nCapture2 = orientation & ORIENTATION_COLORS ? from.m_nCapture1 : from.m_nCapture2;
    const int w = position.m_nLines + 2;
    for (int p = 0; p < w * w; ++p) {
        const int q = PointShownAt(p, position.m_nLines, orientation);
        to.m_Stone[p] = from.m_Stone[q];
        to.m_Color[p] = static_cast<uint8_t>(ColorInOrientation(from.m_Color[q], orientation));
        to.m_PaeMask[p] = from.m_PaeMask[q];
        to.m_PrePaeMask[p] = from.m_PrePaeMask[q];
    }
    return turned;
}

// All points, sorted by their distance from the star point of the first corner
static std::span<const int> PointsFromStar(int lines) {
    // Sorted again only when the size changes. The returned span looks into this array, so a call
    // with another size overwrites it.
    static int points[361], known = 0;
    const std::span<int> used = std::span(points).first(lines * lines);
    if (known == lines) return used;
    known = lines;
    const int w = lines + 2, star = lines < 13 ? 3 : 4;
    for (int i = 0; i < lines * lines; ++i) points[i] = (i / lines + 1) * w + i % lines + 1;
    const auto distance = [=](int p) {
        const int dx = p % w - star, dy = p / w - star;
        return dx * dx + dy * dy;
    };
    std::ranges::stable_sort(used, {}, distance);
    return used;
}

int FindCommonOrientations(const CALC_POSITION& position, int (&orientations)[ORIENTATION_COUNT]) {
    std::iota(std::begin(orientations), std::end(orientations), 0);
    int count = ORIENTATION_COUNT;
    // A greater value restarts the list and an equal one joins it: values 0, 2, 1, 2 leave the
    // second and fourth candidates. Writing in place works because kept never passes i.
    const auto keep_greatest = [&](auto value) {
        int greatest = -1, kept = 0;
        for (int i = 0; i < count; ++i) {
            const int orientation = orientations[i], its = value(orientation);
            if (its > greatest) kept = 0;
            if (its >= greatest) orientations[kept++] = orientation;
            greatest = std::max(greatest, its);
        }
        count = kept;
    };
    const auto compare_points = [&](auto value) {
        for (int p : PointsFromStar(position.m_nLines)) {
            if (count == 1) return;
            keep_greatest(
                [&](int orientation) { return value(PointShownAt(p, position.m_nLines, orientation), orientation); });
        }
    };
    const BADUK_INFO& board = position.m_Board;
    compare_points([&](int p, int orientation) { return ColorInOrientation(board.m_Color[p], orientation); });
    keep_greatest([&](int orientation) { return ColorInOrientation(position.m_nNextColor, orientation); });
    // Ko marks belong to no colour, so the orientation matters only for the point.
    compare_points([&](int p, int) { return board.m_PaeMask[p] + 2 * board.m_PrePaeMask[p]; });
    return count;
}
