#include <cstdio>
#include <cstring>
#include <random>

#include "BadukAiEngine/choice/Choice.h"
#include "Learning.h"
#include "games/Replay.h"

using namespace zavgo;

namespace Shapes {

namespace {

struct Tally {
    int matches = 0, joints = 0;
};

// What the generator says of its patterns while it looks at a position, line by line
void Listen(std::FILE* trace, std::map<std::string, Tally>& tallies) {
    Tally* speaker = nullptr;
    char line[512], name[64];
    for (std::rewind(trace); std::fgets(line, sizeof line, trace);) {
        if (std::sscanf(line, "pattern '%63[^']'+%*d matched", name) == 1) {
            speaker = &tallies[name];
            speaker->matches++;
        } else if (speaker && (std::strstr(line, "...cuts") || std::strstr(line, "...connects"))) {
            speaker->joints++;
        }
    }
}

}  // namespace

std::vector<std::string> FindIdle(const SurveyOrder& order, const std::string& folder) {
    const int kLeastMatches = 8, kOneIn = 20;
    const std::vector<games::Record> records = games::Read(order.games, order.lines, games::Use::Learning);
    if (records.empty()) throw std::runtime_error("no games in " + order.games);
    std::map<std::string, Tally> tallies;
    std::mt19937 lot(order.seed);
    set_level(order.level);
    for (int done = 0; done < order.count;) {
        const games::Record& game = records[lot() % records.size()];
        const size_t number = lot() % (order.lines * order.lines);
        if (number >= game.moves.size() || !games::SetPosition(game, order.lines, number)) continue;
        const int color = games::ColorOf(game, number);
        reset_engine();
        examine_position(ALL_STAGES, 0);
        std::FILE* const trace = std::tmpfile();
        if (!trace) throw std::runtime_error("no room for a trace");
        std::FILE* const told = std::exchange(stderr, trace);
        verbose = 1;
        shapes(color);
        verbose = 0;
        stderr = told;
        Listen(trace, tallies);
        std::fclose(trace);
        done++;
    }
    std::vector<std::string> idle;
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, true)) {
        const Tally& tally = tallies[pattern.name];
        if (IsJoint(pattern) && tally.matches >= kLeastMatches && tally.joints * kOneIn < tally.matches) {
            idle.push_back(pattern.name);
        }
    }
    return idle;
}

}  // namespace Shapes
