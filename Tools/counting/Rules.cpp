#include "Rule.h"

#include <sys/mman.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <memory>
#include <random>
#include <set>
#include <thread>

#include "boards/CountedBoard.h"

static const char kHelp[] = R"(rules [--games | --fights N | --board FILE] [--draw] [PLACE...]
rules --undecided

Switches off one rule of the counting engine at a time and counts all kept positions. Prints how many are counted
wrongly without the rule, and the smallest of them. PLACE is a folder, a file, or a line of a file such as
races/RaceValues.cpp:141.

  --games     count the ends of the fingerprint's games instead
  --fights N  count N corners with random stones instead; look at the board to see which count is right
  --board FILE
              list only the rules that decide how the boards drawn in FILE are counted
  --draw      draw the smallest position, and beside it how it is counted without the rule
  --undecided list the functions whose rules change none of these counts, nor those of 10,000 such corners
)";

// How a position is counted without one of the rules. All processes share the memory for this.
enum Outcome : char { NOT_MET, TO_COUNT, COUNTING, SAME, WRONG, NO_END };

static std::vector<CountedPosition> positions;

static std::string CountMap(const CountedPosition& position) {
    static const auto calc = std::make_unique<CBadukCalcEngine>();
    static CBadukEngine board;
    SetBoard(board, StonesOf(position.map));
    return Count(*calc, board).map;
}

// Every game at its end, as the engine counts it now
static void ReadGames() {
    std::ifstream in(GAME_FILE);
    int lines = 0;
    CBadukEngine board;
    for (std::string moves; in >> lines >> moves;) {
        board.CalcInit(lines, 0, true);
        for (size_t i = 0; i + 1 < moves.size(); i += 2) {
            if (moves[i] != '-') board.CalcAddStone(moves[i] - 'a' + 1, moves[i + 1] - 'a' + 1, 1 + i / 2 % 2, true);
        }
        CountedPosition end{"game " + std::to_string(positions.size() + 1), ""};
        for (int colour : GetBoard(board).colours) end.map += ".XO"[colour];
        end.map = CountMap(end);
        positions.push_back(end);
    }
}

static bool IsStone(char mark) { return std::strchr("XxOo", mark) != nullptr; }

// Throws stones into a corner between a living white group and a living black one, and keeps the boards that the engine
// takes for finished.
static void ThrowFights(int number) {
    std::mt19937 random(5);
    const auto calc = std::make_unique<CBadukCalcEngine>();
    CBadukEngine board;
    for (int i = 1; i <= number; ++i) {
        const int columns = 4 + static_cast<int>(random() % 3);
        std::string walls;
        for (int row = 0; row < 4; ++row) walls += std::string(columns, '.') + "XX" + std::string(7 - columns, '.');
        SetBoard(board, walls + "OOOOXX......OX.......OX.......OX.......OX....");
        for (int stones = 4 * columns; stones > 0; --stones) {
            const int x = 1 + static_cast<int>(random() % columns), y = 1 + static_cast<int>(random() % 4);
            const int colour = 1 + static_cast<int>(random() % 2);
            if (board.CalcStone_Check(x, y, colour) == 0) board.CalcAddStone(x, y, colour, true);
        }
        const CountedPosition fight{"fight " + std::to_string(i), Count(*calc, board).map};
        int unsettled = 0;
        uint8_t marks[361];
        board.m_nInputCount = board.m_nBoardSize;
        if (calc->IsGyegaStatus(9, 0, &unsettled, marks, 0, false)) positions.push_back(fight);
    }
}

// Drawn boards, as the engine counts them now
static void ReadDrawn(const std::string& file) {
    std::ifstream in(file);
    positions = ReadPositions(in);
    if (positions.empty()) throw std::runtime_error("no board in " + file);
    for (CountedPosition& position : positions) position.map = CountMap(position);
}

static void ReadKept() {
    for (CountedPosition& position : AllPositions(COUNTED_POSITIONS)) {
        if (!position.open) positions.push_back(std::move(position));
    }
}

// Tries a rule in its own process, since without it a count may crash or never end. After that, no other position needs
// to be counted.
static void Try(Rule& rule, std::span<Outcome> outcomes) {
    if (std::ranges::count(outcomes, TO_COUNT) == 0) return;
    const pid_t process = fork();
    if (process < 0) throw std::runtime_error("cannot start another process");
    if (process > 0) {
        waitpid(process, nullptr, 0);
        std::ranges::replace(outcomes, COUNTING, NO_END);
        return;
    }
    rule.off = true;
    for (size_t i = 0; i < outcomes.size(); ++i) {
        if (outcomes[i] != TO_COUNT) continue;
        const itimerval limit{{}, {1, 0}};
        setitimer(ITIMER_VIRTUAL, &limit, nullptr);
        outcomes[i] = COUNTING;
        outcomes[i] = CountMap(positions[i]) == positions[i].map ? SAME : WRONG;
    }
    _exit(0);
}

static std::string PlaceOf(const Rule& rule) { return std::string(rule.file) + ":" + std::to_string(rule.line); }

static bool IsWanted(const Rule& rule, const std::vector<std::string>& places) {
    const std::string place = PlaceOf(rule);
    return places.empty() || std::ranges::any_of(places, [&](const std::string& wanted) {
               return place == wanted || (place.starts_with(wanted) && std::strchr("/:", place[wanted.size()]));
           });
}

static bool Decides(std::span<const Outcome> outcomes) {
    return std::ranges::any_of(outcomes, [](Outcome outcome) { return outcome == WRONG || outcome == NO_END; });
}

static void Draw(Rule& rule, const CountedPosition& position) {
    rule.off = true;
    const std::string without = CountMap(position);
    rule.off = false;
    const size_t lines = position.Lines();
    for (size_t row = 0; row < without.size(); row += lines) {
        std::string right, wrong;
        for (size_t i = row; i < row + lines; ++i) {
            right += {' ', position.map[i]};
            wrong += {' ', without[i] == position.map[i] ? '-' : without[i]};
        }
        std::printf("   %s    %s\n", right.c_str(), wrong.c_str());
    }
}

static void Print(Rule& rule, std::span<const Outcome> outcomes, bool draw) {
    const auto smallest = std::ranges::find(outcomes, WRONG);
    const bool ends = std::ranges::find(outcomes, NO_END) == outcomes.end();
    const CountedPosition* shown = smallest == outcomes.end() ? nullptr : &positions[smallest - outcomes.begin()];
    std::printf("%s\t%d\t%s\t%s\n", PlaceOf(rule).c_str(), static_cast<int>(std::ranges::count(outcomes, WRONG)),
                !ends   ? "(the count does not end)"
                : shown ? shown->name.c_str()
                        : "-",
                rule.text);
    if (draw && shown) Draw(rule, *shown);
}

static std::vector<Rule*> FindRules(const std::vector<std::string>& places) {
    std::vector<Rule*> rules;
    for (std::span<Rule> file : RuleFile::All()) {
        for (Rule& rule : file) {
            if (IsWanted(rule, places)) rules.push_back(&rule);
        }
    }
    std::ranges::stable_sort(rules, {}, [](const Rule* rule) { return std::string_view(rule->file); });
    return rules;
}

// A row of outcomes for each rule
static std::span<Outcome> TryAll(const std::vector<Rule*>& rules) {
    const size_t count = positions.size(), size = rules.size() * count;
    void* memory = mmap(nullptr, size + 1, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::runtime_error("no memory");
    const std::span outcomes(static_cast<Outcome*>(memory), size);
    for (size_t i = 0; i < count; ++i) {
        for (Rule* rule : rules) rule->met = false;
        if (CountMap(positions[i]) != positions[i].map) throw std::runtime_error("wrong count: " + positions[i].name);
        for (size_t r = 0; r < rules.size(); ++r) outcomes[r * count + i] = rules[r]->met ? TO_COUNT : NOT_MET;
    }
    const size_t workers = std::max(1u, std::thread::hardware_concurrency());
    std::vector<pid_t> started;
    for (size_t w = 0; w < workers; ++w) {
        started.push_back(fork());
        if (started.back() < 0) throw std::runtime_error("cannot start another process");
        if (started.back() > 0) continue;
        for (size_t r = w; r < rules.size(); r += workers) Try(*rules[r], outcomes.subspan(r * count, count));
        _exit(0);
    }
    for (pid_t process : started) waitpid(process, nullptr, 0);
    return outcomes;
}

static void PrintUndecided(const std::vector<Rule*>& rules, std::span<const Outcome> outcomes) {
    std::vector<std::pair<std::string_view, std::vector<std::string_view>>> files;
    std::set<std::pair<std::string_view, std::string_view>> needed;
    for (size_t r = 0; r < rules.size(); ++r) {
        if (Decides(outcomes.subspan(r * positions.size(), positions.size())))
            needed.emplace(rules[r]->file, rules[r]->function);
    }
    for (const Rule* rule : rules) {
        if (needed.contains({rule->file, rule->function})) continue;
        if (files.empty() || files.back().first != rule->file) files.push_back({rule->file, {}});
        auto& functions = files.back().second;
        if (std::ranges::find(functions, rule->function) == functions.end()) functions.push_back(rule->function);
    }
    for (const auto& [file, functions] : files) {
        std::printf("- `%s`: ", std::string(file).c_str());
        for (size_t i = 0; i < functions.size(); ++i) {
            std::printf("%s%s", i ? ", " : "", std::string(functions[i]).c_str());
        }
        std::puts("");
    }
}

int main(int argc, char** argv) try {
    bool games = false, draw = false, undecided = false;
    int fights = 0;
    std::string drawn;
    std::vector<std::string> places;
    for (int i = 1; i < argc; ++i) {
        const std::string word = argv[i];
        if (word == "--games") {
            games = true;
        } else if (word == "--fights" && i + 1 < argc) {
            fights = std::stoi(argv[++i]);
        } else if (word == "--board" && i + 1 < argc) {
            drawn = argv[++i];
        } else if (word == "--draw") {
            draw = true;
        } else if (word == "--undecided") {
            undecided = true;
        } else if (word.starts_with("--")) {
            std::fputs(kHelp, stderr);
            return word == "--help" ? 0 : 2;
        } else {
            places.push_back(word);
        }
    }
    if (fights > 0 || undecided) ThrowFights(undecided ? 10000 : fights);
    if (games || undecided) ReadGames();
    if (!drawn.empty()) ReadDrawn(drawn);
    if (positions.empty() || undecided) ReadKept();
    std::ranges::stable_sort(positions, {}, [](const CountedPosition& position) {
        return std::pair(position.map.size(), std::ranges::count_if(position.map, IsStone));
    });
    const std::vector<Rule*> rules = FindRules(places);
    const std::span<Outcome> outcomes = TryAll(rules);
    if (undecided) {
        PrintUndecided(rules, outcomes);
        return 0;
    }
    for (size_t r = 0; r < rules.size(); ++r) {
        const auto its = outcomes.subspan(r * positions.size(), positions.size());
        if (drawn.empty() || Decides(its)) Print(*rules[r], its, draw);
    }
} catch (const std::exception& error) {
    std::fprintf(stderr, "rules: %s\n", error.what());
    return 1;
}
