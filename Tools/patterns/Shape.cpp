// What follows from a drawing: points to test, symmetries, the quick test of the stones next to the anchor

#include <algorithm>
#include <cstdlib>

#include "Patterns.h"

namespace Patterns {

// Turns and mirrors by the same eight symmetries as the generator, in the same order.
Place Transform(Place place, int symmetry) {
    const int kMatrix[8][4] = {{1, 0, 0, 1},   {0, 1, -1, 0}, {-1, 0, 0, -1}, {0, -1, 1, 0},
                               {0, -1, -1, 0}, {-1, 0, 0, 1}, {0, 1, 1, 0},   {1, 0, 0, -1}};
    const int* m = kMatrix[symmetry];
    return {m[0] * place.row + m[1] * place.column, m[2] * place.row + m[3] * place.column};
}

// The generator's grid_at
int GridIndex(Place from_origin) { return 37 * (from_origin.column + 18) + from_origin.row + 18; }

// The points that a matcher tests one by one, marks first. The quick test has covered empty points next to the anchor.
// Stones there are listed nevertheless, because the status of their groups counts, unless the pattern says otherwise.
std::vector<ListedPoint> ListedPoints(const Pattern& pattern) {
    std::vector<ListedPoint> marks, points;
    for (int row = 0; row < pattern.Height(); ++row) {
        for (int column = 0; column < pattern.Width(); ++column) {
            const Place place{row, column}, from_anchor = place - pattern.anchor;
            const char point = pattern.At(place);
            if (point == '~') continue;
            if (pattern.database->listed) {
                if (std::string_view(pattern.database->listed).find(point) == std::string_view::npos) continue;
            } else if (std::abs(from_anchor.row) <= 1 && std::abs(from_anchor.column) <= 1) {
                const bool unlisted = std::ranges::any_of(pattern.labels, [&](const auto& label) {
                    return label.second == place && pattern.unlisted.find(label.first) != std::string::npos;
                });
                if (point == '.' || unlisted) continue;
            }
            (point >= '5' && point <= '7' ? marks : points).push_back({from_anchor, point});
        }
    }
    marks.insert(marks.end(), points.begin(), points.end());
    return marks;
}

// The drawing with its edges under one symmetry, as text that does not depend on where it stands. With the functions it
// also tells what they ask of which point.
static std::string Appearance(const Pattern& pattern, int symmetry, bool with_functions) {
    std::vector<std::pair<Place, std::string>> points;
    const int height = pattern.Height(), width = pattern.Width();
    for (int row = -1; row <= height; ++row) {
        for (int column = -1; column <= width; ++column) {
            const unsigned beyond = (row < 0 ? kTop : 0) | (row == height ? kBottom : 0) | (column < 0 ? kLeft : 0) |
                                    (column == width ? kRight : 0);
            const Place place{row, column};
            std::string point(1, beyond ? '|' : pattern.At(place));
            if (beyond && !(beyond & pattern.edges)) continue;
            if (place == pattern.move && point == ".") point += 'M';  // no move is played on a stone
            points.push_back({Transform(place, symmetry), point});
        }
    }
    Place corner = points[0].first;
    for (const auto& [place, point] : points) {
        corner = {std::min(corner.row, place.row), std::min(corner.column, place.column)};
    }
    const auto tell = [&](Place place) {
        return std::to_string(place.row - corner.row) + "," + std::to_string(place.column - corner.column);
    };
    std::vector<std::string> lines;
    for (const auto& [place, point] : points) lines.push_back(tell(place) + point);
    if (with_functions) {
        for (const Code* code : {&pattern.condition, &pattern.action, &pattern.followup}) {
            for (Word& word : WordsOf(code->text)) {
                for (std::string& argument : word.arguments) {
                    const auto label = argument.size() == 1 ? pattern.labels.find(argument[0]) : pattern.labels.end();
                    if (label != pattern.labels.end()) argument = tell(Transform(label->second, symmetry));
                }
                std::sort(word.arguments.end() - InterchangeableArguments(word), word.arguments.end());
                for (const std::string& argument : word.arguments) word.name += " " + argument;
                if (!word.arguments.empty()) lines.push_back(word.name);
            }
        }
    }
    std::ranges::sort(lines);
    std::string text;
    for (const std::string& line : lines) text += line + "\n";
    return text;
}

std::string Shape(const Pattern& pattern) {
    std::string smallest = Appearance(pattern, 0, false);
    for (int t = 1; t < 8; ++t) smallest = std::min(smallest, Appearance(pattern, t, false));
    return smallest;
}

// The fewest symmetries that find the pattern wherever it lies
int Symmetries(const Pattern& pattern) {
    if (pattern.symmetries) return pattern.symmetries;
    std::string appearance[8];
    for (int t = 0; t < 8; ++t) appearance[t] = Appearance(pattern, t, true);
    const std::set<std::string> all(appearance, appearance + 8);
    const struct { int count, first, end; } kChoices[] = {{1, 0, 1}, {2, 0, 2}, {4, 0, 4}, {5, 2, 6}};
    for (const auto& choice : kChoices) {
        if (std::set<std::string>(appearance + choice.first, appearance + choice.end) == all) return choice.count;
    }
    return 8;
}

// Two bits for each point from one line above the anchor to two below and from one left to two right
Prefilter StonesNearAnchor(const Pattern& pattern) {
    Prefilter prefilter = {};
    for (int t = 0; t < 8; ++t) {
        for (int row = 0; row < pattern.Height(); ++row) {
            for (int column = 0; column < pattern.Width(); ++column) {
                const Place place = Transform(Place{row, column} - pattern.anchor, t);
                if (place.row < -1 || place.row > 2 || place.column < -1 || place.column > 2) continue;
                unsigned mask = 3, value = 0;
                switch (pattern.At({row, column})) {
                    case '~': mask = 0; break;
                    case 'O': value = 1; break;
                    case 'X': value = 2; break;
                    case 'x': mask = 1; break;
                    case 'o': mask = 2; break;
                    default: break;
                }
                const int shift = 30 - 8 * (place.row + 1) - 2 * (place.column + 1);
                prefilter.mask[t] |= mask << shift;
                prefilter.value[t] |= value << shift;
            }
        }
    }
    return prefilter;
}

}  // namespace Patterns
