#pragma once

#include <span>
#include <vector>

// One place in the counting engine that decides something. MarkRules.cpp marks it in the copy of the engine that
// `rules` runs.
struct Rule {
    const char* file;
    int line;
    const char* text;
    const char* function;
    bool off = false, met = false;
};

// The rules of one source
struct RuleFile {
    explicit RuleFile(std::span<Rule> rules) { All().push_back(rules); }
    static std::vector<std::span<Rule>>& All() {
        static std::vector<std::span<Rule>> all;
        return all;
    }
};

// What a rule says, or nothing while it is off: a condition never holds, a number adds nothing
template <class Value>
Value Says(Rule& rule, Value value) {
    if (!value) return value;
    rule.met = true;
    return rule.off ? Value{} : value;
}
