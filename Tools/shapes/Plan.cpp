/*
 * Turns a written plan of patterns into slots and fills those that learnt pattern files already
 * draw. ReadPlan reads families and slots line by line, strikes out names that the other pattern
 * files use, and then lets TakeOver match learnt patterns with open slots. Both sides are compared
 * as sets of lower-case words, from which EffectOf also derives the numbers. DrawOnly cuts such a
 * filled plan down to chosen patterns, so it has to come after ReadPlan.
 */
#include <algorithm>
#include <bit>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "Learning.h"

namespace Shapes {

namespace {

// The same as in choice/Shapes.cpp; Tests/generator/LearntShapesTest.cpp compares the two.
Effect EffectOf(const std::set<std::string>& words) {
    const auto has = [&](const char* word) { return words.contains(word); };
    const auto number = [&](const std::string& key) {
        // The set is sorted, so the first word not less than "key=" begins with it if any does:
        // "shape_value=5" gives 5, a missing key gives 0.
        const auto word = words.lower_bound(key + "=");
        return word != words.end() && word->starts_with(key + "=") ? std::stof(word->substr(key.size() + 1)) : 0.0f;
    };
    Effect effect;
    effect.own_not_dead = has("own_not_dead");
    effect.opp_not_dead = has("opp_not_dead");
    effect.no_safety_check = has("no_safety_check");
    effect.safe_for_opponent = has("safe_for_opponent");
    effect.jumps_far = has("helper=jump_out_far_helper");
    effect.jumps_out = has("helper=jump_out_helper") || effect.jumps_far;
    effect.territory = has("territory") || has("joseki_standard") || has("joseki_less_urgent");
    effect.moyo = has("moyo");
    effect.options = has("strategic_attack") << Option::kAttack | has("connect") << Option::kConnect |
                     (has("strategic_defense") || has("weak_connect")) << Option::kDefence | has("cut") << Option::kCut;
    // With joseki_standard the least value is 35, whatever min_move_value says.
    effect.least = has("joseki_standard") ? 35 : number("min_move_value");
    effect.least_a_line = (has("joseki_less_urgent") ? 24.0f : has("joseki_minor") ? 16.0f : 0.0f) / kMostLines;
    // A word that sets least_a_line switches the shape value off. Otherwise shape_value=-15 is
    // raised to -10, and weak_connect alone gives 1.
    effect.shape = effect.least_a_line > 0 ? 0 : std::max(number("shape_value"), has("weak_connect") ? 1.0f : -10.0f);
    effect.followup = number("followup_value");
    effect.reverse_followup = number("reverse_followup_value");
    return effect;
}

std::set<std::string> WordsOf(const Patterns::Pattern& pattern) {
    const auto as_written = [](std::string constant) {
        for (char& c : constant) c = static_cast<char>(tolower(c));
        // Cuts off everything up to the first underscore. Without one, find gives npos, npos + 1
        // wraps to 0 and the whole word stays.
        return constant.substr(constant.find('_') + 1);
    };
    std::set<std::string> words;
    for (const std::string& word : pattern.classes) words.insert(as_written(word));
    for (const Patterns::Attribute& key : pattern.attributes) words.insert(as_written(key.type) + "=" + key.value);
    if (!pattern.helper.empty()) words.insert("helper=" + pattern.helper);
    return words;
}

void ReadCounts(std::istream& words, std::map<std::string, int>& counts) {
    for (std::string word; words >> word;) {
        counts[word.substr(0, word.find('='))] = std::stoi(word.substr(word.find('=') + 1));
    }
}

// The argument which is either a number of nameless copies or a list of names with commas. Both go
// to the family read last, so plan.families must not be empty.
void ReadSlots(const std::string& which, std::istream& words, Plan& plan) {
    Slot slot;
    slot.family = static_cast<int>(plan.families.size()) - 1;
    std::string word;
    words >> word;
    // The first word is used up here: anything but corner and side means no edges, and it is not
    // kept among the slot's words.
    slot.edges = word == "corner" ? 2 : word == "side" ? 1 : 0;
    while (words >> word) {
        if (word == "symmetric") {
            slot.is_symmetric = true;
        } else if (word.starts_with("turn=")) {
            slot.view = word.back() - '0';
        } else {
            slot.words.insert(word);
            slot.heading += " " + word;
        }
    }
    slot.effect = EffectOf(slot.words);
    if (isdigit(static_cast<unsigned char>(which[0]))) {
        plan.slots.insert(plan.slots.end(), std::stoul(which), slot);
        return;
    }
    for (std::istringstream names(which); std::getline(names, slot.name, ',');) plan.slots.push_back(slot);
}

// Skips to the heading of the family and collects words up to "=". If the file or the heading is
// missing, the stream has failed and the list comes back empty.
std::vector<std::string> NamesOf(const std::string& family, const std::string& folder) {
    std::ifstream in(folder + "/names.txt");
    std::string line;
    while (std::getline(in, line) && line != "pat " + family) continue;
    std::vector<std::string> names;
    for (std::string name; in >> name && name != "=";) names.push_back(name);
    return names;
}

void TakeOver(const Patterns::Pattern& pattern, Plan& plan) {
    const std::set<std::string> words = WordsOf(pattern);
    const bool is_symmetric = Patterns::Symmetries(pattern) < 8;
    // Drawn slots are passed over, so that equal slots are filled by different patterns. Words
    // must agree as text: "=5" and "=5.0" do not match.
    const auto slot = std::ranges::find_if(plan.slots, [&](const Slot& s) {
        return !s.is_drawn && s.words == words && s.edges == std::popcount(pattern.edges) &&
               s.is_symmetric == is_symmetric && std::ranges::count(plan.families[s.family].names, pattern.name);
    });
    if (slot == plan.slots.end()) return;
    slot->drawing = Drawing::FromPattern(pattern);
    slot->drawn_as = pattern.name;
    slot->is_drawn = true;
}

}  // namespace

Effect EffectOf(const Patterns::Pattern& pattern) { return EffectOf(WordsOf(pattern)); }

// A pattern that acts through its shape value alone, be it positive or negative.
bool IsHint(const Patterns::Pattern& pattern) {
    const Effect effect = EffectOf(pattern);
    return effect.shape != 0 && !effect.territory && !effect.moyo && !effect.options && !effect.IsUrgent() &&
           !pattern.action;
}

bool IsJoint(const Patterns::Pattern& pattern) { return EffectOf(pattern).IsJoint() && !pattern.action; }

std::set<std::string> FilesOf(const std::string& folder, bool learnt) {
    // The set sorts the paths. A directory is listed in no fixed order, and the order of reading
    // decides which pattern takes which of several equal slots.
    std::set<std::string> files;
    for (const auto& file : std::filesystem::directory_iterator(folder + "/pat")) {
        if (file.path().filename().string().starts_with("learnt_") == learnt) files.insert(file.path());
    }
    return files;
}

std::vector<Patterns::Pattern> ReadPatterns(const std::string& folder, bool learnt) {
    std::vector<Patterns::Pattern> patterns;
    for (const std::string& file : FilesOf(folder, learnt)) {
        std::ranges::move(Patterns::ReadFile(file), std::back_inserter(patterns));
    }
    return patterns;
}

Plan ReadPlan(const std::string& path, const std::string& folder) {
    std::ifstream in(path);
    if (!in) throw std::runtime_error("cannot read " + path);
    Plan plan;
    for (std::string line; std::getline(in, line);) {
        std::istringstream words(line);
        std::string word;
        if (!(words >> word) || word[0] == '#') continue;
        if (word == "family") plan.families.emplace_back();
        // A family line has just added its entry, so this catches other lines that come too early.
        if (plan.families.empty()) throw std::runtime_error(path + " does not begin with a family");
        Family& family = plan.families.back();
        if (word == "family") {
            words >> family.name >> family.file >> family.own_anchors;
            family.names = NamesOf(family.name, folder);
        } else if (word == "conditions") {
            family.has_conditions = true;
        } else if (word == "actions") {
            ReadCounts(words, family.actions);
        } else if (word == "conditioned") {
            while (words >> word) family.conditioned_names.push_back(word);
        } else {
            ReadSlots(word, words, plan);
        }
    }
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, false)) {
        // Shapes and names used outside the learnt files are not free. This has to wait until the
        // families are complete.
        plan.taken.insert(Patterns::Shape(pattern));
        for (Family& family : plan.families) std::erase(family.names, pattern.name);
    }
    for (int i = 0; i < std::ssize(plan.families); i++) {
        // With 10 names, 4 of them used, the plan must describe exactly 6 slots for the family.
        if (std::ranges::count(plan.slots, i, &Slot::family) == std::ssize(plan.families[i].names)) continue;
        throw std::runtime_error(plan.families[i].name + " has not as many free names as the plan has patterns");
    }
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, true)) TakeOver(pattern, plan);
    return plan;
}

// Keeps the learnt patterns that is_meant accepts and reserves the shapes of the others. Anchors
// and conditioned names are gathered again from the kept patterns, while actions stay empty.
void DrawOnly(const Choice& is_meant, Plan& plan, const std::string& folder) {
    for (Family& family : plan.families) {
        family.own_anchors = 0;
        family.actions.clear();
        family.conditioned_names.clear();
    }
    std::set<std::string> names;
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, true)) {
        if (!is_meant(pattern)) {
            plan.taken.insert(Patterns::Shape(pattern));
            continue;
        }
        names.insert(pattern.name);
        Family& family = *std::ranges::find_if(
            plan.families, [&](const Family& f) { return std::ranges::count(f.names, pattern.name) > 0; });
        family.own_anchors += pattern.own_anchor;
        if (pattern.condition) family.conditioned_names.push_back(pattern.name);
    }
    // A slot stays if TakeOver filled it from a kept pattern; it then goes by that pattern's name.
    std::erase_if(plan.slots, [&](const Slot& slot) { return !names.contains(slot.drawn_as); });
    for (Slot& slot : plan.slots) slot.name = slot.drawn_as;
}

}  // namespace Shapes
