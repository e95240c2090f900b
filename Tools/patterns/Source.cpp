// Writes the patterns as C++ sources for the move generator.

#include <zlib.h>

#include <sstream>

#include "Patterns.h"

namespace Patterns {

// --- the functions

std::string FunctionName(const Pattern& pattern) { return std::string(pattern.database->name) + "_" + pattern.name; }

// Function uses this text for both the declaration and the definition, and TableSource repeats it
// ahead of the tables, so a change of the parameters here reaches every place at once. A body may
// ignore some of the four, hence the [[maybe_unused]].
std::string FunctionDeclaration(const Pattern& pattern) {
    return "int " + FunctionName(pattern) +
           "([[maybe_unused]] int trans, [[maybe_unused]] int M, [[maybe_unused]] int own, [[maybe_unused]] int "
           "action)";
}

namespace {

// The compiler's messages about pasted code name the line of the description.
std::string Pasted(const Code& code) {
    std::ostringstream out;
    // A #line directive has to start a line of its own, so a line break comes first. The code then
    // begins on the line after it, which is the one that the directive numbers.
    out << "\n#line " << code.spot.line << " \"" << code.spot.source->path << "\"\n" << code.text;
    return out.str();
}

std::string Function(const Pattern& pattern) {
    std::ostringstream out;
    out << FunctionDeclaration(pattern) << ";\n"
        << FunctionDeclaration(pattern) << " {\n"
        << "    [[maybe_unused]] const int opp = OTHER_COLOR(own);\n";
    // The set gives a letter one constant even if both the condition and the action use it.
    // Letters that no part mentions get none.
    std::set<char> labels;
    for (const Code* code : {&pattern.condition, &pattern.action, &pattern.followup})
        labels.merge(LabelsIn(pattern, *code));
    // Each letter becomes a board point: the offset from the move to the label selects a row of
    // transformation, trans selects the symmetry, and M adds where the move is on the board.
    for (char label : labels) {
        out << "    const int " << label << " = M + transformation["
            << GridIndex(pattern.labels.at(label) - pattern.move) << "][trans];\n";
    }
    // With a condition alone the function simply returns it. Otherwise one function serves two
    // calls: PATTERN_CONSTRAINT gets the condition, and another value of action runs on to the
    // followup or the action below.
    const bool one_part = !pattern.action && !pattern.followup;
    if (pattern.condition) {
        out << (one_part ? "    return " : "    if (action == PATTERN_CONSTRAINT) return ") << Pasted(pattern.condition)
            << ";\n";
    }
    if (pattern.followup) out << "    return " << Pasted(pattern.followup) << ";\n";
    if (pattern.action) out << Pasted(pattern.action) << ";\n    return 0;\n";
    out << "}\n\n";
    return out.str();
}

}  // namespace

std::string FunctionsSource(const std::vector<Pattern>& patterns) {
    std::string text = "#include \"BadukAiEngine/patterns/PatternTerms.h\"\n\nnamespace zavgo {\n\n";
    for (const Pattern& pattern : patterns) {
        if (pattern.HasFunction()) text += Function(pattern);
    }
    return text + "}  // namespace zavgo\n";
}

// --- the tables

int CodeFlags(const Pattern& pattern) {
    // Bit 1 stands for a condition and bit 2 for an action or a followup, so a pattern with a
    // condition and an action gives 3.
    return (pattern.condition ? 1 : 0) + (pattern.action || pattern.followup ? 2 : 0);
}

// Returns the number of entries written, the PA_LIST_END among them: two attributes give 3.
// AddRecord adds this to its count to know where the next pattern's list begins. An attribute
// without a target gets offset 0.
int AddAttributes(std::ostream& out, const Pattern& pattern) {
    for (const Attribute& attribute : pattern.attributes) {
        const int target = attribute.target ? GridIndex(pattern.labels.at(attribute.target) - pattern.move) : 0;
        out << "{" << attribute.type << ", " << attribute.value << ", " << target << "}, ";
    }
    out << "{PA_LIST_END, 0, 0},\n";
    return static_cast<int>(pattern.attributes.size()) + 1;
}

namespace {

// The place in the string is the code: '.' is 0, 'X' is 1, 'O' is 2 and '7' is 7. Reordering the
// string changes the tables. A character that is not in it gives -1.
int PointCode(char point) {
    const std::string kCodes = ".XOxo567";
    return static_cast<int>(kCodes.find(point));
}

// The three texts grow together, one pattern at a time. The counts say how many points and
// attributes are already written, which is the offset that the next record needs.
struct Tables {
    std::ostringstream points, attributes, records;
    int point_count = 0, attribute_count = 0;
};

void AddRecord(Tables& tables, const Pattern& pattern) {
    const std::vector<ListedPoint> points = ListedPoints(pattern);
    for (const ListedPoint& point : points) {
        tables.points << "{" << GridIndex(point.place) << "," << PointCode(point.point) << "},";
    }
    tables.points << "\n";

    // The corners of the drawing as seen from the anchor. With 3 rows, 4 columns and the anchor at
    // row 1, column 2, top is (-1, -2) and bottom is (1, 1).
    const Place top = Place{0, 0} - pattern.anchor;
    const Place bottom = Place{pattern.Height() - 1, pattern.Width() - 1} - pattern.anchor;
    std::ostringstream& out = tables.records;
    out << "    {points + " << tables.point_count << ", " << points.size() << ", " << Symmetries(pattern) << ", \""
        << pattern.name << "\", " << top.row << ", " << top.column << ", " << bottom.row << ", " << bottom.column
        << ", " << pattern.Height() - 1 << ", " << pattern.Width() - 1 << ", " << pattern.edges << ", "
        << GridIndex(pattern.move - pattern.anchor) << ",\n     {";
    const Prefilter prefilter = StonesNearAnchor(pattern);
    // std::hex stays in force on a stream, so std::dec follows each number. Without it the later
    // counts and offsets would come out in hexadecimal.
    for (unsigned mask : prefilter.mask) out << std::hex << "0x" << mask << ", " << std::dec;
    out << "}, {";
    for (unsigned value : prefilter.value) out << std::hex << "0x" << value << ", " << std::dec;
    // Starting from 0u lets every class be added with " | ", and leaves a valid value for a
    // pattern without classes.
    out << "},\n     0u";
    for (const std::string& word : pattern.classes) out << " | " << word;
    out << ", " << pattern.value << ", ";
    if (pattern.database->attributes) {
        out << "attributes + " << tables.attribute_count;
        tables.attribute_count += AddAttributes(tables.attributes, pattern);
    } else {
        out << "nullptr";
    }
    out << ", " << CodeFlags(pattern) << ", " << (pattern.helper.empty() ? "nullptr" : pattern.helper) << ", "
        << (pattern.HasFunction() ? FunctionName(pattern) : "nullptr") << ", "
        << (pattern.own_anchor ? "ANCHOR_OWN" : "ANCHOR_OPPONENT") << ", " << CheckCost(pattern) << "},\n";
    // Raised only now, because the record above had to name the first of this pattern's points.
    tables.point_count += static_cast<int>(points.size());
}

// Jumps count from the state itself, so that they are small.
void AddAutomaton(std::ostream& out, const Automaton& automaton) {
    out << "const dfa_state states[] = {\n";
    for (size_t i = 0; i < automaton.states.size(); ++i) {
        out << "{{";
        // State 5 going on to state 9 writes 4. A next of 0 is kept as 0 instead of becoming a
        // jump back to the first state.
        for (int next : automaton.states[i].next) out << (next ? next - static_cast<int>(i) : 0) << ",";
        out << "}," << automaton.states[i].link << (i % 8 == 7 ? "},\n" : "},");
    }
    out << "};\nconst dfa_match_link links[] = {";
    for (const Automaton::Link& link : automaton.links) out << "{" << link.pattern << "," << link.next << "},";
    out << "};\n";
}

}  // namespace

// Taken over the very text that AddAutomaton writes, so a change in its formatting alters the
// number just as a change of the states does. The mask keeps 16 bits, to fit the unsigned short in
// TableSource.
unsigned Checksum(const Automaton& automaton) {
    std::ostringstream text;
    AddAutomaton(text, automaton);
    return crc32(0, reinterpret_cast<const Bytef*>(text.view().data()), text.view().size()) & 0xFFFF;
}

std::string TableSource(const Database& database, const std::vector<const Pattern*>& patterns,
                        const Automaton& automaton) {
    Tables tables;
    std::ostringstream out;
    const std::string name = database.name, space = name + "_tables";
    // The records are collected first while the declarations go straight to the output, since the
    // records name those functions. Points and attributes are written before the patterns for the
    // same reason.
    for (const Pattern* pattern : patterns) {
        AddRecord(tables, *pattern);
        if (pattern->HasFunction()) out << FunctionDeclaration(*pattern) << ";\n";
    }
    // The closing {0, 0} keeps the array from being empty when no pattern lists a point. The inner
    // unnamed namespace keeps these arrays private to the file they are compiled in.
    out << "namespace " << space << " {\nnamespace {\n"
        << "const pattern_point points[] = {\n"
        << tables.points.str() << "{0, 0}};\n";
    if (database.attributes) {
        out << "const pattern_attr_entry attributes[] = {\n" << tables.attributes.str() << "{PA_LIST_END, 0, 0}};\n";
    }
    out << "pattern patterns[] = {\n" << tables.records.str() << "    {}};\n";
    if (database.listed && !database.states_asset) AddAutomaton(out, automaton);
    out << "}\n}\n";
    if (database.listed) {
        out << "pattern_dfa dfa_" << name << " = {\"" << name << "\", ";
        if (database.states_asset) {
            // A const at namespace scope is visible only in its own file unless it is declared
            // extern, so the word is needed for other files to link to the checksum.
            out << "nullptr, nullptr};\nextern const unsigned short " << name << "_checksum = " << Checksum(automaton)
                << ";\n";
        } else {
            out << space << "::states, " << space << "::links};\n";
        }
    }
    out << "pattern_db " << name << "_db = {-1, 0, " << space << "::patterns, "
        << (database.listed ? "&dfa_" + name : "nullptr") << "};\n\n";
    return out.str();
}

}  // namespace Patterns
