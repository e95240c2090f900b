// Corner sequences as a tree: the stones of each drawing from the corner outward, then its move. Drawings that begin
// alike share their beginning.

#include <algorithm>
#include <memory>
#include <sstream>

#include "Patterns.h"

namespace Patterns {

namespace {

// A step of a sequence: a stone, the move that ends a drawing, or both at once, when one drawing's
// move is a stone in a longer one. A node can therefore have a pattern and children too.
struct Node {
    Place place;
    bool other_colour = false;  // than the first stone's
    int stones_before = 0;      // stones in the rectangle between the corner and this stone, which counts too
    const Pattern* pattern = nullptr;
    std::vector<std::unique_ptr<Node>> children;
};

// The stones from the corner outward. Each lies outside the rectangles between the corner and the stones before it.
std::vector<Place> StonesOf(const Pattern& pattern) {
    // A stone inside the rectangle of another has neither a larger row nor a larger column, so its
    // sum is smaller and it comes first. Equal sums keep the order of reading, by rows, so that
    // drawings that begin alike list their stones alike and share nodes.
    std::vector<Place> stones;
    for (int row = 0; row < pattern.Height(); ++row) {
        for (int column = 0; column < pattern.Width(); ++column) {
            const char point = pattern.At({row, column});
            if (point == 'O' || point == 'X') stones.push_back({row, column});
        }
    }
    std::ranges::stable_sort(stones, {}, [](Place place) { return place.row + place.column; });
    return stones;
}

// Finds or adds a child. Stones may go through a node that already ends a pattern. A pattern's own
// move may not, or it would replace the pattern there; it then gets a second node at the same
// place.
Node& ChildAt(Node& parent, Place place, bool other_colour, bool may_have_pattern) {
    for (const std::unique_ptr<Node>& child : parent.children) {
        if (child->place == place && child->other_colour == other_colour && (may_have_pattern || !child->pattern)) {
            return *child;
        }
    }
    parent.children.push_back(std::make_unique<Node>(Node{place, other_colour, 0, nullptr, {}}));
    return *parent.children.back();
}

void Insert(Node& root, const Pattern& pattern) {
    const std::vector<Place> stones = StonesOf(pattern);
    if (stones.empty()) {
        // A fault is only noted, so the remaining drawings are still checked in the same run.
        Fault(pattern.drawn, pattern.name + ": a corner sequence begins with a stone");
        return;
    }
    const char first = pattern.At(stones[0]);
    Node* node = &root;
    for (size_t i = 0; i < stones.size(); ++i) {
        // Colours are kept relative to the first stone, so a sequence and its twin with colours
        // exchanged follow the same path.
        node = &ChildAt(*node, stones[i], pattern.At(stones[i]) != first, true);
        // Stones further on in the order cannot lie in this rectangle, so counting up to this one
        // is enough. After (2,3), (3,2) and (3,3) the counts are 1, 1 and 3. A shared node gets
        // the same number again, because its path holds the same stones.
        node->stones_before = static_cast<int>(std::count_if(stones.begin(), stones.begin() + i + 1, [&](Place stone) {
            return stone.row <= stones[i].row && stone.column <= stones[i].column;
        }));
    }
    // The move belongs to O, so it has the other colour exactly when the first stone is an X.
    ChildAt(*node, pattern.move, first != 'O', false).pattern = &pattern;
}

// Writes the nodes below a node and returns the name of their array.
std::string AddChildren(std::ostream& out, const Node& node, const std::vector<const Pattern*>& patterns, int& arrays) {
    if (node.children.empty()) return "nullptr";
    std::vector<std::string> below;
    // The arrays below are written first, since an array must be declared before another can point
    // to it. The number is taken afterwards: for a root with one child and one grandchild, nodes0
    // holds the grandchild and nodes1 the child.
    for (const std::unique_ptr<Node>& child : node.children)
        below.push_back(AddChildren(out, *child, patterns, arrays));
    const std::string name = "nodes" + std::to_string(arrays++);
    out << "const corner_tree_node " << name << "[] = {";
    for (size_t i = 0; i < below.size(); ++i) {
        const Node& child = *node.children[i];
        out << "{" << GridIndex(child.place) << ", " << (child.other_colour ? 3 : 0) << ", " << child.stones_before
            << ", " << child.children.size() << ", " << below[i] << ", ";
        if (child.pattern) {
            // The position in the list serves as index into the written `patterns` array, so
            // CornerSource must write its records in the order of this same list.
            out << "patterns + " << std::ranges::find(patterns, child.pattern) - patterns.begin() << "}, ";
        } else {
            out << "nullptr}, ";
        }
    }
    out << "};\n";
    return name;
}

// Whether mirroring at the diagonal through the corner gives the same drawing with the same move.
// A move at (3,3) can pass, one at (2,3) cannot.
bool IsDiagonallySymmetric(const Pattern& pattern) {
    for (int row = 0; row < pattern.Height(); ++row) {
        for (int column = 0; column < pattern.Width(); ++column) {
            if (pattern.At({row, column}) != pattern.At({column, row})) return false;
        }
    }
    return pattern.Height() == pattern.Width() && pattern.move.row == pattern.move.column;
}

}  // namespace

std::string CornerSource(const Database& database, const std::vector<const Pattern*>& patterns) {
    const int kAreaLines = 14;
    Node root;
    // Each pattern adds to three texts in one pass, because its declaration, record and attributes
    // end up in separate places of the source.
    std::ostringstream out, records, attributes;
    int attribute_count = 0;
    for (const Pattern* pattern : patterns) {
        if (pattern->Height() > kAreaLines || pattern->Width() > kAreaLines) {
            Fault(pattern->drawn, pattern->name + ": a corner has at most 14 lines");
        }
        Insert(root, *pattern);
        if (pattern->HasFunction()) out << FunctionDeclaration(*pattern) << ";\n";
        records << "    {" << GridIndex({pattern->Height() - 1, pattern->Width() - 1}) << ", "
                << IsDiagonallySymmetric(*pattern) << ", PC_NO_SAFETY_CHECK | PC_FUSEKI";
        for (const std::string& word : pattern->classes) records << " | " << word;
        // Attributes of all patterns share one array, and each record points to where its own
        // begin. If the first pattern adds two, the second record gets `attributes + 2`.
        records << ", \"" << pattern->name << "\", attributes + " << attribute_count << ", " << CodeFlags(*pattern)
                << ", " << (pattern->HasFunction() ? FunctionName(*pattern) : "nullptr") << "},\n";
        attribute_count += AddAttributes(attributes, *pattern);
    }
    // The closing entries also keep both arrays from being empty when there are no patterns, which
    // C++ does not allow.
    out << "namespace " << database.name << "_tables {\nnamespace {\nconst pattern_attr_entry attributes[] = {\n"
        << attributes.str() << "{PA_LIST_END, 0, 0}};\ncorner_pattern patterns[] = {\n"
        << records.str() << "    {}};\n";
    int arrays = 0;
    // The nodes point into `patterns`, so they are written after it and inside the same namespace.
    const std::string top = AddChildren(out, root, patterns, arrays);
    // Without patterns the top is nullptr, which must not get the namespace in front.
    out << "}\n}\ncorner_db " << database.name << "_db = {" << kAreaLines << ", " << kAreaLines << ", "
        << root.children.size() << ", " << (patterns.empty() ? "" : std::string(database.name) + "_tables::") << top
        << "};\n\n";
    return out.str();
}

}  // namespace Patterns
