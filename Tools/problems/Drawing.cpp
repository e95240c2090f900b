// A rule as the text of a pattern

#include <algorithm>
#include <cctype>
#include <regex>

#include "Harvest.h"

namespace Problems {

// Rules are kept as three bit sets of what each cell must not hold, and are turned here into the
// text that a pattern generator reads. A rule is laid out under a symmetry, cropped to the cells
// that matter, and tried in its possible views and anchors for the least burden. The heading, the
// drawing and the conditions are then joined, with letters linking each condition to its cell. The
// position of a character in this string is the sum of its bans: X is 5, neither own nor empty.
static const std::string kPointByBans = "~xo.?XO";  // by what a cell must not hold: own 1, opponent 2, empty 4

char Rule::At(int cell) const {
    // The sum must stay below 7, since a cell with all three bans has no character.
    return kPointByBans[(not_own >> cell & 1) | (not_opponent >> cell & 1) << 1 | (not_empty >> cell & 1) << 2];
}

void Rule::Set(int cell, char point) {
    // This reverses At: for 'O' the index is 6, binary 110, so the own ban is cleared and the
    // other two are set. The character must be one of the seven, because a failed search would set
    // all three bans.
    uint64_t bans = kPointByBans.find(point);
    for (uint64_t* cells : {&not_own, &not_opponent, &not_empty}) {
        *cells = (*cells & ~(uint64_t{1} << cell)) | (bans & 1) << cell;
        bans >>= 1;
    }
}

// The middle cell is the origin of the transformation and therefore stays where it is.
int Turned(int cell, int symmetry) {
    const Patterns::Place place = Patterns::Transform({cell / kSide - kReach, cell % kSide - kReach}, symmetry);
    return (place.row + kReach) * kSide + place.column + kReach;
}

static bool IsSymmetric(const Rule& rule) {
    // Symmetry 0 is left out because it changes nothing and would make any rule symmetric. Only
    // the points are compared, not edges or conditions.
    for (int symmetry = 1; symmetry < 8; ++symmetry) {
        int cell = 0;
        while (cell < kCells && rule.At(cell) == rule.At(Turned(cell, symmetry))) ++cell;
        if (cell == kCells) return true;
    }
    return false;
}

// The search tries a rule in all eight views. For a symmetric drawing the generator only does so if it is told to.
static std::string Heading(const Frame& frame, const Rule& rule) {
    std::string text = "pattern " + frame.pattern->name + (frame.pattern->own_anchor ? " own" : " opp");
    for (std::string word : frame.pattern->classes) {
        std::ranges::transform(word, word.begin(), tolower);
        // The part up to the first underscore is dropped. Without an underscore npos + 1 is 0, and
        // the whole word stays.
        text += " " + word.substr(word.find('_') + 1);
    }
    return text + " value=" + std::to_string(rule.value) + (IsSymmetric(rule) ? " symmetries=8\n" : "\n");
}

static std::string Asked(const Rule::Condition& condition, char label, bool defends) {
    // A negative answer uses the question's own wording for it if there is one, or else negates
    // the positive one.
    const Question& question = kQuestions[condition.question];
    const std::string text = condition.answer ? question.yes
                             : question.no    ? question.no
                                              : "!" + std::string(question.yes);
    // The word boundaries confine the replacement to an "a" that stands alone, so the same letter
    // inside names is kept.
    return std::regex_replace(std::regex_replace(text, std::regex("\\ba\\b"), std::string(1, label)),
                              std::regex("owner"), defends ? "own" : "opp");
}

// The rule under one symmetry, without an anchor. Letters are given in reading order.
static Patterns::Pattern Laid(const Rule& rule, int symmetry, std::map<int, char>& labels) {
    using namespace Patterns;
    const auto place_of = [&](int cell) { return Transform({cell / kSide - kReach, cell % kSide - kReach}, symmetry); };
    const std::map<Place, unsigned> kEdges = {{{-1, 0}, kTop}, {{1, 0}, kBottom}, {{0, -1}, kLeft}, {{0, 1}, kRight}};
    Pattern pattern;
    // The move is always part of the drawing, even if nothing else is.
    std::map<Place, int> cells = {{{0, 0}, kMiddle}};
    for (const auto& [lines, step] : {std::pair{rule.below, kSide}, {rule.left, -1}}) {
        if (lines == kNoEdge) continue;
        // The step towards the edge is turned like any cell, so an edge below may become one at a
        // side or at the top.
        pattern.edges |= kEdges.at(place_of(kMiddle + step));
        // The last line before the edge is drawn even if its points do not matter, because the
        // edge must directly adjoin the drawing.
        cells[place_of(kMiddle + lines * step)] = kMiddle + lines * step;
    }
    for (int cell = 0; cell < kCells; ++cell) {
        if (rule.At(cell) != '~') cells[place_of(cell)] = cell;
    }
    // The map is ordered by rows first, so its ends give the first and last row, but the columns
    // have to be searched for.
    const auto [left, right] =
        std::ranges::minmax_element(cells, {}, [](const auto& cell) { return cell.first.column; });
    const Place first = {cells.begin()->first.row, left->first.column};
    pattern.rows.assign(cells.rbegin()->first.row - first.row + 1,
                        std::string(right->first.column - first.column + 1, '~'));
    pattern.move = Place{0, 0} - first;
    labels = {{kMiddle, 'M'}};
    for (const auto& [place, cell] : cells) {
        pattern.rows[place.row - first.row][place.column - first.column] = cell == kMiddle ? '.' : rule.At(cell);
        if (cell == kMiddle || !std::ranges::count(rule.conditions, cell, &Rule::Condition::cell)) continue;
        const char label = static_cast<char>('a' + pattern.labels.size());
        // The caller's map leads from cell to letter for the conditions, the pattern's from letter
        // to place for the drawing.
        pattern.labels[labels[cell] = label] = place - first;
    }
    return pattern;
}

std::string ShapeOf(const Rule& rule) {
    std::map<int, char> labels;
    return Patterns::Shape(Laid(rule, 0, labels));
}

// Draws the rule in the view and with the anchor that make the automaton smallest. An edge is always at the bottom.
static Patterns::Pattern BestLaid(const Rule& rule, char anchor, std::map<int, char>& best_labels) {
    std::optional<Patterns::Pattern> best;
    for (int symmetry = 0; symmetry < 8; ++symmetry) {
        std::map<int, char> labels;
        Patterns::Pattern pattern = Laid(rule, symmetry, labels);
        // Patterns without an edge may be tried in all eight views.
        if (pattern.edges && !(pattern.edges & Patterns::kBottom)) continue;
        for (int point = 0; point < pattern.Height() * pattern.Width(); ++point) {
            pattern.anchor = {point / pattern.Width(), point % pattern.Width()};
            // Only a point that must hold exactly the anchor's stone qualifies. Of equal burdens
            // the first stays.
            if (pattern.At(pattern.anchor) != anchor || (best && Burden(*best) <= Burden(pattern))) continue;
            best = pattern;
            // Letters follow the reading order of a view, so they must be kept together with the
            // pattern they belong to.
            best_labels = labels;
        }
    }
    // This throws if no cell of the rule demands the anchor's stone.
    return best.value();
}

static std::string Rows(Patterns::Pattern pattern) {
    std::vector<std::string>& plain = pattern.rows;
    plain[pattern.move.row][pattern.move.column] = 'M';
    plain[pattern.anchor.row][pattern.anchor.column] = '&';
    // The copy is made after M and & are set, so both drawings show them unless a letter covers
    // the anchor in the second.
    std::vector<std::string> lettered = plain;
    for (const auto& [label, place] : pattern.labels) lettered[place.row][place.column] = label;
    std::string text;
    const auto add = [&](const std::string& one, const std::string& other, const char* side) {
        const char *left = pattern.edges & Patterns::kLeft ? side : "",
                   *right = pattern.edges & Patterns::kRight ? side : "";
        text += "  " + (left + one + right) + (pattern.labels.empty() ? "" : "    " + (left + other + right)) + "\n";
    };
    for (size_t row = 0; row < plain.size(); ++row) add(plain[row], lettered[row], "|");
    const std::string edge(pattern.Width(), '-');
    // Any pattern with edges has one at the bottom by now, and the plus signs mark its corners.
    if (pattern.edges) add(edge, edge, "+");
    return text;
}

std::string Draw(const Frame& frame, const Rule& rule) {
    std::map<int, char> labels;
    std::string text = Heading(frame, rule) + Rows(BestLaid(rule, frame.pattern->own_anchor ? 'O' : 'X', labels));
    std::vector<Rule::Condition> conditions = rule.conditions;  // the quick ones first
    // Conditions are joined by &&, so one that needs no reading can fail before a costly one is
    // tried. Otherwise their order is kept.
    std::stable_partition(conditions.begin(), conditions.end(),
                          [](const auto& c) { return !kQuestions[c.question].reads; });
    const bool defends = frame.pattern->database->listed[0] == 'O';
    for (const Rule::Condition& condition : conditions) {
        text += (&condition == &conditions[0] ? "  if " : " && ") + Asked(condition, labels[condition.cell], defends);
    }
    // Heading and rows end their own lines, so a line break is due only after conditions.
    return text + (conditions.empty() ? "" : "\n");
}

}  // namespace Problems
