/*
 * Runs one step of the work on problems and patterns, chosen by the first word of the command
 * line. Problems and samples come in on standard input and results go to standard output, while
 * reports and errors go to standard error, so that steps can be chained through files. Harvesting
 * turns a pattern file into frames, has them drawn anew from the samples of the same database, and
 * prints the old heading with the new drawings. Explaining is the exception: it writes back into
 * the files it is given.
 */
#include <algorithm>
#include <fstream>
#include <iostream>
#include <map>

#include "Harvest.h"
#include "Kinds.h"
#include "boards/DrawnPosition.h"

using namespace Problems;

namespace {

const char kHelp[] =
    "problems compose GAMES LINES learning|measuring > PROBLEMS\n"
    "problems draw COUNT SEED > PROBLEMS\n"
    "problems measure LEVEL < PROBLEMS > MISSED\n"
    "problems sample DRAWINGS... < PROBLEMS > SAMPLES\n"
    "problems sample-games GAMES LINES DRAWINGS... > SAMPLES\n"
    "problems harvest DRAWINGS COST ROUNDS [keep-values] < SAMPLES > NEW_DRAWINGS\n"
    "problems explain DRAWINGS... < PROBLEMS\n"
    "See Tools/problems/README.md.\n";

using Words = std::vector<std::string>;

void Measure(int level) {
    // Replaces the level that Run sets for all commands.
    zavgo::set_level(level);
    struct {
        int problems = 0, moves = 0, results = 0, cut_off = 0;
    } counts[2];
    std::map<std::string, std::vector<std::string>> missed;
    for (const Problem& problem : ReadProblems(std::cin)) {
        const Answer answer = Ask(problem);
        // The flag serves as index: 0 counts the problems to live, 1 those to kill, as the report
        // below reads them.
        auto& count = counts[problem.position.attacker_moves];
        ++count.problems;
        count.moves += answer.right_move;
        // A right result counts only together with the right move, so this share is at most that
        // of the moves.
        count.results += answer.right_move && answer.right_result;
        count.cut_off += !answer.certain;
        if (!answer.right_move) missed[CauseOfMiss(problem)].push_back(Write(problem));
    }
    for (const auto& [cause, lines] : missed) {
        std::cout << "# " << cause << ": " << lines.size() << "\n";
        for (const std::string& line : lines) std::cout << line << "\n";
    }
    for (const bool kill : {false, true}) {
        const auto& count = counts[kill];
        // Without problems of this sort the percentages would divide by zero.
        if (count.problems == 0) continue;
        std::fprintf(stderr,
                     "to %s: %d problems, the right move in %.1f %%, with the right result in %.1f %%; %d cut off\n",
                     kill ? "kill" : "live", count.problems, 100.0 * count.moves / count.problems,
                     100.0 * count.results / count.problems, count.cut_off);
    }
}

// The surroundings of the move as far as they are drawn
Choice ChoiceOf(const Patterns::Pattern& pattern) {
    using namespace Patterns;
    Choice choice = {};
    // A drawing does not tell this, and with false Kind would answer "throw-in" for nearly all
    // drawings.
    choice.safe = true;
    for (int cell = 0; cell < kCells; ++cell) {
        // The middle cell falls on the move itself. With a side of 7 and a reach of 3, cell 17 is
        // in row 2 and column 3, so it is the point just above the move.
        const int row = pattern.move.row + cell / kSide - kReach, column = pattern.move.column + cell % kSide - kReach;
        // Only a side with a drawn edge ends the board. Past any other side the points are
        // unknown, and count as empty below.
        const bool outside =
            (pattern.edges & kTop && row < 0) || (pattern.edges & kBottom && row >= pattern.Height()) ||
            (pattern.edges & kLeft && column < 0) || (pattern.edges & kRight && column >= pattern.Width());
        const bool drawn = row >= 0 && row < pattern.Height() && column >= 0 && column < pattern.Width();
        const char point = outside || !drawn ? '~' : pattern.At({row, column});
        // Both bits together mean off the board, as Surroundings reads them. Signs other than O
        // and X set neither bit.
        choice.own |= uint64_t{outside || point == 'O'} << cell;
        choice.opponent |= uint64_t{outside || point == 'X'} << cell;
    }
    return choice;
}

std::string InWords(const Patterns::Pattern& pattern, const Use& use) {
    // A pattern without a recorded use is named from its drawing alone; otherwise the kind seen
    // most often is taken.
    if (use.kinds.empty()) return KindOf(ChoiceOf(pattern), pattern.database->listed[0] == 'O');
    const std::string kind = std::ranges::max_element(use.kinds, {}, [](const auto& k) { return k.second; })->first;
    const size_t count = use.problems.size();
    return kind + ", right in " + (count == 1 ? "one" : std::to_string(count)) + " of the drawn problems";
}

std::set<std::string> NamesIn(Words::const_iterator file, Words::const_iterator end) {
    std::set<std::string> names;
    for (; file != end; ++file) {
        for (const Patterns::Pattern& pattern : Patterns::ReadFile(*file)) names.insert(pattern.name);
    }
    return names;
}

// D804 and D805a are of one family.
int FamilyOf(const std::string& name) { return std::stoi(name.substr(name.find_first_of("0123456789"))) / 100; }

// Values stay within those that the family has.
std::vector<Frame> FramesOf(const std::vector<Patterns::Pattern>& patterns, bool keep_values) {
    std::vector<Frame> frames;
    for (const Patterns::Pattern& pattern : patterns) {
        // The frame points into `patterns`, which must stay in place as long as the frames are
        // used. Both limits begin at the pattern's own value, and with `keep_values` they stay
        // there.
        Frame frame = {&pattern, {}, std::stoi(pattern.value), std::stoi(pattern.value)};
        for (const Patterns::Word& word : Patterns::WordsOf(pattern.condition.text)) {
            // For each word kept here the search must find a useful question, or it gives up that
            // drawing.
            if (!word.arguments.empty()) frame.words.push_back(word.name);
        }
        // If D804 has the value 60 and D805a has 75, both are of family 8 and each may get a value
        // from 60 to 75.
        for (const Patterns::Pattern& other : patterns) {
            if (keep_values || FamilyOf(other.name) != FamilyOf(pattern.name)) continue;
            frame.least_value = std::min(frame.least_value, std::stoi(other.value));
            frame.most_value = std::max(frame.most_value, std::stoi(other.value));
        }
        frames.push_back(frame);
    }
    return frames;
}

std::set<std::string> ShapesBeside(const std::filesystem::path& path) {
    std::set<std::string> shapes;
    // A bare file name has an empty parent path, which cannot be listed; the absolute path has the
    // real directory.
    for (const auto& file : std::filesystem::directory_iterator(std::filesystem::absolute(path).parent_path())) {
        // The harvested file is left out, because its own shapes are about to be replaced.
        if (file.path().extension() != ".pat" || file.path().filename() == path.filename()) continue;
        for (const Patterns::Pattern& pattern : Patterns::ReadFile(file.path())) {
            if (!pattern.condition) shapes.insert(Patterns::Shape(pattern));
        }
    }
    return shapes;
}

int HarvestFile(const std::string& path, float cost, int rounds, bool keep_values) {
    const std::vector<Patterns::Pattern> patterns = Patterns::ReadFile(path);
    if (patterns.empty() || Patterns::FaultCount()) return 1;
    const std::string name = patterns[0].database->name;
    const Database database = name == "owl_defendpat" ? kDefence : name == "owl_attackpat" ? kAttack : kVital;
    std::vector<Sample> samples;
    for (Sample sample; Load(sample, std::cin);) {
        if (sample.database == database && !sample.choices.empty()) samples.push_back(sample);
    }
    // Harvester looks at the first sample to learn the database, so there has to be one.
    if (samples.empty()) throw std::runtime_error("no samples for " + name);
    const std::vector<Frame> frames = FramesOf(patterns, keep_values);
    const auto rules = Harvest(std::move(samples), frames, ShapesBeside(path), cost, rounds);
    // The heading is kept up to and including the line that names the database; what follows it is
    // replaced by the new drawings.
    for (const std::string& line : patterns[0].spot.source->lines) {
        std::cout << line << "\n";
        if (line.starts_with("db ")) break;
    }
    for (size_t i = 0; i < frames.size(); ++i) {
        if (!rules[i]) std::cerr << "nothing found for " << patterns[i].name << "\n";
        if (rules[i]) std::cout << "\n" << Draw(frames[i], *rules[i]);
    }
    // The drawings that were found are printed in either case, but the exit code is 1 if one is
    // lacking.
    return !std::ranges::all_of(rules, [](const auto& rule) { return rule.has_value(); });
}

// Writes a line above each drawing: what kind of move it is, and in how many of the problems it was right
void Explain(const std::string& path, Uses& uses) {
    const std::vector<Patterns::Pattern> patterns = Patterns::ReadFile(path);
    if (patterns.empty() || Patterns::FaultCount()) throw std::runtime_error("no drawings in " + path);
    auto pattern = patterns.begin();
    bool in_heading = true;
    // Opening empties the file, so it has to come after reading and the check for faults. The
    // lines written below come from memory.
    std::ofstream file(path);
    for (const std::string& line : patterns[0].spot.source->lines) {
        // Drops the explanations of an earlier run, so they do not pile up. Any other line that
        // starts with # after the heading goes too.
        if (!in_heading && line.starts_with("#")) continue;
        if (line.starts_with("pattern ")) {
            // A name without uses gets an empty entry here, which makes InWords fall back on the
            // drawing.
            file << "# " << InWords(*pattern, uses[pattern->name]) << "\n";
            ++pattern;
        }
        file << line << "\n";
        in_heading &= !line.starts_with("db ");
    }
}

int Run(const Words& words) {
    const std::string what = words.empty() ? "" : words[0];
    StartGenerator();
    zavgo::set_level(10);
    if (what == "compose" && words.size() == 4) {
        // Any word but "measuring" means learning.
        const games::Use use = words[3] == "measuring" ? games::Use::Measuring : games::Use::Learning;
        Compose(games::Read(words[1], std::stoi(words[2]), use), std::stoi(words[2]), std::cout);
    } else if (what == "draw" && words.size() == 3) {
        DrawProblems(std::stoi(words[1]), std::stoul(words[2]), std::cout);
    } else if (what == "measure" && words.size() == 2) {
        Measure(std::stoi(words[1]));
    } else if (what == "sample") {
        SampleProblems(ReadProblems(std::cin), NamesIn(words.begin() + 1, words.end()), std::cout);
    } else if (what == "sample-games" && words.size() >= 3) {
        const int lines = std::stoi(words[2]);
        SampleGames(games::Read(words[1], lines, games::Use::Learning), lines, NamesIn(words.begin() + 3, words.end()),
                    std::cout);
    } else if (what == "explain" && words.size() >= 2) {
        // The input can be read only once, so the uses are gathered before the loop and shared by
        // all files.
        Uses uses = FindUses(ReadProblems(std::cin));
        for (auto path = words.begin() + 1; path != words.end(); ++path) Explain(*path, uses);
    } else if (what == "harvest" && words.size() >= 4) {
        return HarvestFile(words[1], std::stof(words[2]), std::stoi(words[3]), words.back() == "keep-values");
    } else {
        std::cerr << kHelp;
        return 2;
    }
    return 0;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        return Run(Words(arguments + 1, arguments + count));
    } catch (const std::exception& error) {
        // A number that std::stoi or std::stof cannot read ends here too, with exit code 1; a
        // wrong command gives 2.
        std::cerr << "problems: " << error.what() << "\n";
        return 1;
    }
}
