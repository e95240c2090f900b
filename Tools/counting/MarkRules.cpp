#include <algorithm>
#include <array>
#include <cctype>
#include <cstdio>
#include <cstring>
#include <fstream>
#include <iterator>
#include <regex>
#include <string>
#include <vector>

// mark_rules SOURCE NAME COPY writes a copy of a source in which each rule can be switched off (Rule.h). Rules are:
//
// - the condition of an `if`, a `return`, a named bool or a question mark; if it lists alternatives with ||, each of
// them
// - what += and -= add, unless an `if` stands right before
//
// Guards, which only keep an index in its range, are not rules. The program understands only the C++ that the counting
// engine uses, and prints what it leaves out.

namespace {

struct Marks {
    std::string name, text;  // the text without comments and quotations
    struct Insertion {
        size_t at;
        std::string text;
    };
    std::vector<Insertion> insertions;
    std::string table;  // what goes into kRules
    int count = 0;

    void Read();
    bool IsYesOrNo(size_t begin, size_t end) const;
    void Condition(size_t begin, size_t end, bool whole);
    void Groups(size_t begin, size_t end);
    void Add(size_t begin, size_t end);
    std::string FunctionAt(size_t at) const;
};

// Replaces comments and quotations with blanks.
std::string WithoutProse(std::string text) {
    static const std::regex prose(R"(//[^\n]*|"(\\.|[^"\\\n])*"|'(\\.|[^'\\\n])+')");
    const std::string source = text;
    for (std::sregex_iterator it(source.begin(), source.end(), prose), end; it != end; ++it) {
        std::fill_n(text.begin() + it->position(), it->length(), ' ');
    }
    return text;
}

bool IsWord(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }

// Where the word first stands outside of brackets, or `end`
size_t Find(const std::string& text, size_t begin, size_t end, const std::string& word) {
    int depth = 0;
    for (size_t i = begin; i < end; ++i) {
        if (depth == 0 && text.compare(i, word.size(), word) == 0) return i;
        depth += (std::strchr("([{", text[i]) != nullptr) - (std::strchr(")]}", text[i]) != nullptr);
        if (depth < 0) return end;
    }
    return end;
}

// The function at this place: the name before a bracket in the last line that is not indented, or, in a class, that is
// indented by four
std::string Marks::FunctionAt(size_t at) const {
    static const std::regex function(R"(\n[A-Za-z][^\n=;]*?(\w+)\()"),
        method(R"(\n    [A-Za-z][^\n=;]*?(\w+)\([^\n]*\{)"), type(R"(\n(struct|class) )");
    const auto last = [&](const std::regex& wanted) {
        std::pair<size_t, std::string> found;
        for (std::sregex_iterator it(text.begin(), text.begin() + at, wanted), end; it != end; ++it) {
            found = {it->position(), it->str(1)};
        }
        return found;
    };
    const auto [place, name] = last(function);
    return last(type).first > place ? last(method).second : name;
}

void Marks::Add(size_t begin, size_t end) {
    static const std::regex guard(
        R"(!IsEnable(Group|Point)\([^()]*\)|[^&|?]* == (CALC_NONE|\w+\.end\(\))|false|-?\d+)");
    while (begin < end && std::isspace(static_cast<unsigned char>(text[begin]))) ++begin;
    while (begin < end && std::isspace(static_cast<unsigned char>(text[end - 1]))) --end;
    const std::string rule = std::regex_replace(text.substr(begin, end - begin), std::regex(R"(\s+)"), " ");
    if (rule.empty() || std::regex_match(rule, guard)) return;
    insertions.push_back({begin, "Says(kRules[" + std::to_string(count++) + "], "});
    insertions.push_back({end, ")"});
    table += "    {\"" + name + "\", " + std::to_string(1 + std::count(text.begin(), text.begin() + begin, '\n')) +
             ", \"" + rule + "\", \"" + FunctionAt(begin) + "\"},\n";
}

// Finds alternatives in brackets, but not in those of a call.
void Marks::Groups(size_t begin, size_t end) {
    for (size_t open = Find(text, begin, end, "("); open < end; open = Find(text, open, end, "(")) {
        const size_t close = Find(text, open + 1, end, ")");
        const size_t before = text.find_last_not_of(" \n", open - 1);
        if (!IsWord(text[before]) && !std::strchr(")]>", text[before])) Condition(open + 1, close, false);
        open = close + 1;
    }
}

// `whole`: the condition is a rule even if it has no alternatives.
void Marks::Condition(size_t begin, size_t end, bool whole) {
    if (const size_t value = Find(text, begin, end, " = "); value != end) begin = value + 3;
    if (const size_t question = Find(text, begin, end, "?"); question != end) {
        const size_t colon = Find(text, question, end, " : ");
        Condition(begin, question, true);
        Condition(question + 1, colon, false);
        Condition(std::min(colon + 3, end), end, false);
        return;
    }
    whole |= Find(text, begin, end, "||") != end;
    for (size_t next; begin < end; begin = next + 2) {
        next = Find(text, begin, end, "||");
        if (whole) Add(begin, next);
        Groups(begin, next);
    }
}

bool Marks::IsYesOrNo(size_t begin, size_t end) const {
    return text[begin] == '!' ||
           std::ranges::any_of(std::array{" && ", " == ", " != ", " < ", " > ", " <= ", " >= "},
                               [&](const char* sign) { return Find(text, begin, end, sign) != end; });
}

// Whether an `if (...)` stands right before. Then `value += 3;` is no rule of its own, because the condition is one.
bool FollowsIf(const std::string& text, size_t at) {
    int depth = 0;
    while (at-- > 0) {
        depth += (text[at] == ']') - (text[at] == '[');
        if (depth == 0 && std::strchr(";{})", text[at])) break;
    }
    if (text[at] != ')') return false;
    for (depth = 1; depth > 0;) {
        --at;
        depth += (text[at] == ')') - (text[at] == '(');
    }
    return at >= 3 && text.compare(at - 3, 3, "if ") == 0;
}

void Marks::Read() {
    static const std::regex start(R"(\bif \(|\breturn |\bbool \w+ = | [+-]= )");
    static const std::regex declares(R"((const )?[\w:]+[*&]? [*&]?\w+ = [^]*)");
    for (std::sregex_iterator it(text.begin(), text.end(), start), none; it != none; ++it) {
        const std::string word = it->str();
        size_t begin = it->position() + it->length(), end = Find(text, begin, text.size(), word == "if (" ? ")" : ";");
        if (end == text.size()) continue;  // the step of a loop
        if (word.starts_with("bool") && Find(text, begin, end, ",") != end) continue;
        if (word == "if (") {
            if (const size_t first = Find(text, begin, end, ";"); first != end) begin = first + 1;
            if (std::regex_match(text.substr(begin, end - begin), declares)) {
                std::fprintf(stderr, "%s: not marked: %s\n", name.c_str(), text.substr(begin, end - begin).c_str());
                continue;
            }
        }
        if (word[0] == ' ' && FollowsIf(text, it->position())) continue;
        Condition(begin, end, word != "return " || IsYesOrNo(begin, end));
    }
}

}  // namespace

int main(int argc, char** argv) {
    if (argc != 4) return 2;
    std::ifstream in(argv[1]);
    const std::string source{std::istreambuf_iterator<char>(in), {}};
    Marks marks;
    marks.name = argv[2];
    marks.text = WithoutProse(source);
    marks.Read();
    std::ranges::stable_sort(marks.insertions, {}, &Marks::Insertion::at);

    std::ofstream copy(argv[3]);
    if (marks.count > 0) {
        copy << "#include \"counting/Rule.h\"\nstatic Rule kRules[] = {\n"
             << marks.table << "};\nstatic const RuleFile known(kRules);\n";
    }
    copy << "#line 1 \"" << argv[1] << "\"\n";
    size_t done = 0;
    for (const auto& [at, text] : marks.insertions) {
        copy << source.substr(done, at - done) << text;
        done = at;
    }
    copy << source.substr(done);
    return copy.good() ? 0 : 1;
}
