// The make-up of a family: how many of its patterns have which trait, against how many are meant to

#include <algorithm>
#include <bit>
#include <cctype>

#include "Patterns.h"

namespace Patterns {

namespace {

// TraitsOf copies to_be_named into all, so a trait of the second set is found in the first as
// well.
struct Traits {
    std::set<std::string> all;
    std::set<std::string> to_be_named;  // a make-up that is silent about these does not want them
};

std::string AsDrawn(std::string constant) {  // PC_OWN_NOT_DEAD is own_not_dead
    // Without an underscore, find gives npos, and npos + 1 is 0, so nothing is erased.
    constant.erase(0, constant.find('_') + 1);
    for (char& c : constant) c = static_cast<char>(tolower(c));
    return constant;
}

const char* Placing(unsigned edges) {
    const char* const kByEdges[] = {"open", "side", "corner", "whole_side", "whole_board"};
    // The number of edge bits set is the index, so there may be at most four: none is open, two is
    // corner, four is whole_board.
    return kByEdges[std::popcount(edges)];
}

Traits TraitsOf(const Pattern& pattern) {
    Traits traits;
    for (const std::string& word : pattern.classes) traits.to_be_named.insert(AsDrawn(word));
    for (const Attribute& attribute : pattern.attributes) {
        // An attribute yields two traits. Its type alone has to be named, while the type with its
        // value can be counted but is not demanded.
        traits.to_be_named.insert(AsDrawn(attribute.type));
        traits.all.insert(AsDrawn(attribute.type) + "=" + attribute.value);
    }
    if (!pattern.helper.empty()) traits.to_be_named.insert("helper=" + pattern.helper);
    traits.all.insert(traits.to_be_named.begin(), traits.to_be_named.end());
    traits.all.insert({pattern.own_anchor ? "own" : "opp", Placing(pattern.edges), "value=" + pattern.value,
                       "symmetries=" + std::to_string(Symmetries(pattern))});
    if (pattern.database->is_corner) traits.all.insert({"fuseki", "no_safety_check"});
    if (pattern.classes.empty()) traits.all.insert("no_class");
    if (pattern.condition) traits.all.insert("if");
    if (pattern.action || pattern.followup) traits.all.insert("do");
    for (const Word& word : WordsOf(pattern.action.text)) traits.all.insert(word.name + "()");
    return traits;
}

// "value=35..80" is had by every value from 35 to 80.
bool Has(const Traits& traits, const std::string& trait) {
    const size_t dots = trait.find("..");
    if (dots == std::string::npos) return traits.all.contains(trait);
    // For "value=35..80" the key is "value=", with 35 and 80 as inclusive limits. What a pattern
    // has after the same key must be a number too, since stod throws on other text.
    const std::string key = trait.substr(0, trait.find('=') + 1);
    const double least = std::stod(trait.substr(key.size(), dots - key.size()));
    const double most = std::stod(trait.substr(dots + 2));
    return std::ranges::any_of(traits.all, [&](const std::string& had) {
        if (!had.starts_with(key)) return false;
        const double value = std::stod(had.substr(key.size()));
        return value >= least && value <= most;
    });
}

}  // namespace

std::vector<Total> CountTraits(const std::vector<const Pattern*>& patterns, std::vector<Total> totals, bool is_whole) {
    std::vector<Traits> traits;
    for (const Pattern* pattern : patterns) traits.push_back(TraitsOf(*pattern));
    for (const Traits& had : traits) {
        for (const std::string& trait : had.to_be_named) {
            // The search in totals keeps a trait shared by several patterns from being added
            // twice. Only the exact name counts as naming it.
            if (is_whole && std::ranges::count(totals, trait, &Total::trait) == 0) totals.push_back({trait, 0});
        }
    }
    // Counting comes after the additions, so they get their number too. A pattern adds at most one
    // to a total, even if several of its traits fall within a range.
    for (Total& total : totals) {
        total.drawn = std::ranges::count_if(traits, [&](const Traits& had) { return Has(had, total.trait); });
    }
    return totals;
}

}  // namespace Patterns
