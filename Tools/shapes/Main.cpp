/*
 * Runs the learning of patterns as separate tasks from the command line, which pass their results
 * on through files. Surveys note positions, rating adds chances to them, and drawing reads them
 * into a Judge, improves the plan's patterns round by round and writes them out. The words of the
 * command line are passed on whole, with the task as word 0, so each function picks its arguments
 * by fixed indices that have to agree with the help text and with the counts that main checks.
 * Errors are thrown and end up in main.
 */
#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>

#include "Learning.h"
#include "Surroundings.h"
#include "boards/DrawnPosition.h"

using namespace Shapes;

// The order of the words here is the order of the indices below: in `survey`, PATTERNS is words[1]
// and SURVEY is words[7].
static const char kHelp[] =
    "learn_shapes survey PATTERNS GAMES LINES LEVEL COUNT SEED SURVEY [NAMES]\n"
    "    looks at COUNT positions of the games without the learnt patterns, or without those that the file NAMES\n"
    "    lists, and writes SURVEY\n"
    "learn_shapes look PATTERNS GAMES LINES LEVEL COUNT SEED SURVEY\n"
    "    does the same in a fraction of the time for hints, the patterns that only call a move's shape good or bad:\n"
    "    only these are left out, and only what they could change is noted\n"
    "learn_shapes idle PATTERNS GAMES LINES LEVEL COUNT SEED > NAMES\n"
    "    finds learnt patterns that are meant to cut or to connect and hardly ever do\n"
    "learn_shapes weigh PATTERNS GAMES LINES LEVEL COUNT SEED NOTES\n"
    "    notes what every learnt pattern does in COUNT positions, and which move would be chosen without it\n"
    "learn_shapes describe PATTERNS NOTES...\n"
    "    writes these notes above the patterns, and lists the parts of their conditions that decide nothing\n"
    "learn_shapes rate GAMES_ON_19 COUNT GAMES_ON_9 COUNT IMAGINED SURVEY...\n"
    "    adds to the surveys how likely a strong player is to play each point, and writes IMAGINED, a\n"
    "    survey of COUNT more positions with borrowed values; keeps in GAMES.rates what it has learnt from the games\n"
    "learn_shapes draw PATTERNS PLAN ROUNDS SEED HELD_BACK SURVEY...\n"
    "    draws the patterns that PATTERNS/pat/learnt_*.pat lack, and improves all of them ROUNDS times;\n"
    "    HELD_BACK surveyed positions are not learnt from, but used to measure the result\n"
    "learn_shapes hint PATTERNS PLAN ROUNDS SEED HELD_BACK LOOK...\n"
    "    draws only the hints, for positions noted by look\n"
    "learn_shapes redraw PATTERNS PLAN ROUNDS SEED HELD_BACK NAMES SURVEY...\n"
    "    draws only the patterns that the file NAMES lists, for positions surveyed without them\n"
    "\n"
    "PATTERNS is the folder with names.txt, PLAN is Tools/shapes/plan.txt.\n";

using Words = std::vector<std::string>;

// The names are separated by white space. They are read at once and kept in the returned function,
// so a missing file is reported before any long work begins.
static Choice NamedIn(const std::string& path) {
    std::ifstream in(path);
    if (!in) throw std::runtime_error("cannot read " + path);
    return [names = std::set<std::string>(std::istream_iterator<std::string>(in), {})](const auto& pattern) {
        return names.contains(pattern.name);
    };
}

// Serves the tasks that look at games, which share words 1 to 6. `idle` has no seventh word, so
// its output stays empty. A word that is not a number makes std::stoi throw.
static SurveyOrder OrderOf(const Words& words) {
    SurveyOrder order;
    order.games = words[2];
    order.output = words.size() > 7 ? words[7] : "";
    order.lines = std::stoi(words[3]);
    order.level = std::stoi(words[4]);
    order.count = std::stoi(words[5]);
    order.seed = std::stoi(words[6]);
    order.is_thorough = words[0] != "look";
    return order;
}

static void MakeSurvey(const Words& words) {
    SurveyOrder order = OrderOf(words);
    // The silent patterns are the learnt ones that the survey does without: the hints for `look`,
    // those listed if there is a file of names, and otherwise all.
    const Choice is_silent = !order.is_thorough ? IsHint
                             : words.size() > 8 ? NamedIn(words[8])
                                                : [](const Patterns::Pattern&) { return true; };
    for (const Patterns::Pattern& pattern : ReadPatterns(words[1], true)) {
        if (is_silent(pattern)) order.silent.push_back(pattern.name);
    }
    Survey(order);
}

static void PrintIdle(const Words& words) {
    for (const std::string& name : FindIdle(OrderOf(words), words[1])) std::printf("%s\n", name.c_str());
}

static void WeighPatterns(const Words& words) { Weigh(OrderOf(words), words[1]); }

static void DescribePatterns(const Words& words) { Describe(words[1], {words.begin() + 2, words.end()}); }

static void RateSurveys(const Words& words) {
    std::map<std::string, std::vector<Position>> surveys;
    // Keyed by file name, so a survey that is given twice is used and written back once.
    for (size_t i = 6; i < words.size(); i++) surveys[words[i]] = ReadSurvey(words[i]);
    Surroundings surroundings;
    std::vector<Position> imagined;
    // There are few games on the small board, so learning goes on there from what the large board has taught.
    for (const auto& [lines, word] : {std::pair{19, 1}, {9, 3}}) {
        std::vector<Position*> surveyed;
        for (auto& [file, positions] : surveys) {
            for (Position& position : positions) {
                // Rate gets pointers into the surveys and changes the positions in place, so these
                // vectors must not grow until it is done.
                if (position.lines == lines && !position.moves.empty()) surveyed.push_back(&position);
            }
        }
        std::ranges::move(Rate(words[word], lines, surveyed, std::stoi(words[word + 1]), surroundings),
                          std::back_inserter(imagined));
    }
    // Files are written only after both boards are rated, so an error in the rating leaves the
    // surveys as they were.
    WriteSurvey(words[5], imagined);
    for (const auto& [file, positions] : surveys) WriteSurvey(file, positions);
}

// Puts the positions into a random order, so that the first few are typical of all.
static Judge JudgeOf(const Words& files, int held_back, bool only_looked) {
    std::vector<Position> positions;
    for (const std::string& file : files) std::ranges::move(ReadSurvey(file), std::back_inserter(positions));
    // The generator has its default seed, so the same files give the same order and the same held
    // back positions in each run.
    std::minstd_rand random;
    std::ranges::shuffle(positions, random);
    if (only_looked) return Judge(std::move(positions), held_back, Judge::kMovesPlayed);
    // Moves the surveyed positions behind the imagined ones, so that those held back at the end
    // are all surveyed. At least one more must be left to learn from.
    const auto surveyed = std::ranges::stable_partition(positions, &Position::IsImagined);
    if (std::ssize(surveyed) <= held_back) throw std::runtime_error("the surveys are too small");
    // Mixes the two kinds again, without touching the end. With 300 imagined, 500 surveyed and 100
    // held back, the first 700 are shuffled.
    std::shuffle(positions.begin(), positions.end() - held_back, random);
    // Only positions to learn from are thinned out; those held back keep all their moves for
    // measuring.
    std::for_each(positions.begin(), positions.end() - held_back, [&](Position& position) {
        if (!position.IsImagined()) ThinOut(position, random);
    });
    return Judge(std::move(positions), held_back, Judge::kGoodMoves);
}

static double PlayRate(const Slot& slot, const Judge& judge) {
    Judge::Gains gains;
    judge.AddGains(slot, judge.Matches(slot), gains);
    // The share of the matched points that were played, without the held back positions. The 1.0
    // avoids dividing by zero for a pattern that matches nowhere.
    return gains.played / std::max(gains.points, 1.0);
}

// Draws everything, only the hints, or only the patterns that are named.
static void Draw(const Words& words) {
    const bool only_hints = words[0] == "hint", only_named = words[0] == "redraw";
    Plan plan = ReadPlan(words[2], words[1]);
    if (only_hints) DrawOnly(IsHint, plan, words[1]);
    if (only_named) DrawOnly(NamedIn(words[6]), plan, words[1]);
    // `redraw` has the file of names as word 6, so its surveys start one word later.
    Judge judge = JudgeOf({words.begin() + 6 + only_named, words.end()}, std::stoi(words[5]), only_hints);
    // The surveys were made without these patterns, so they are drawn afresh instead of being laid
    // out with their old drawings.
    if (only_named) std::ranges::for_each(plan.slots, [](Slot& slot) { slot.is_drawn = false; });
    LayOut(plan, judge);
    judge.Report("at first");
    // ROUNDS = 2 makes three passes: round 0 only fills in what is missing, and two more improve
    // everything. Each pass has its own seed: with SEED 3 they are 300, 301 and 302.
    for (int round = 0; round <= std::stoi(words[3]); round++) {
        DrawOnce(plan, judge, static_cast<unsigned>(100 * std::stoi(words[4]) + round), round == 0);
        judge.Report(("round " + std::to_string(round)).c_str());
    }
    AddConditions(plan, judge);
    judge.Report("with conditions");
    AddActions(plan, judge);
    // Comes after the conditions and actions, so that the rates belong to the patterns as they are
    // written.
    for (Slot& slot : plan.slots) slot.play_rate = PlayRate(slot, judge);
    WritePatterns(plan, words[1]);
}

// The try covers the whole function, so an exception from any task is printed and gives 1. A wrong
// command line gives 2.
int main(int count, char** arguments) try {
    const Words words(arguments + 1, arguments + count);
    const std::string task = words.empty() ? "" : words[0];
    // Chooses by task and number of words, so the functions can read their required words
    // unchecked. `redraw` needs one more than `draw` because of its file of names.
    const auto run = (task == "survey" || task == "look") && words.size() >= 8 ? MakeSurvey
                     : task == "weigh" && words.size() == 8                    ? WeighPatterns
                     : task == "describe" && words.size() >= 3                 ? DescribePatterns
                     : task == "idle" && words.size() == 7                     ? PrintIdle
                     : task == "redraw" && words.size() >= 8                   ? Draw
                     : task == "rate" && words.size() >= 7                     ? RateSurveys
                     : (task == "draw" || task == "hint") && words.size() >= 7 ? Draw
                                                                               : nullptr;
    if (!run) {
        std::fputs(kHelp, stderr);
        return 2;
    }
    // Done only once the command line is known to be usable, and before any task runs.
    StartGenerator();
    run(words);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
