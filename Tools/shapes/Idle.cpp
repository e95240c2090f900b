/*
 * Finds joint patterns that match often in game positions yet rarely cut or connect. Each position
 * is examined first; then stderr is swapped for a temporary file while shapes runs verbosely, so
 * that its messages can be read back. Listen adds them up by pattern name across all positions,
 * and the totals are judged at the end.
 */
#include <cstdio>
#include <cstring>

#include "BadukAiEngine/choice/Choice.h"
#include "Learning.h"
#include "games/Replay.h"

using namespace zavgo;

namespace Shapes {

namespace {

struct Tally {
    int matches = 0, joints = 0;
};

// Reads what the generator has printed about its patterns while it looked at a position.
void Listen(std::FILE* trace, std::map<std::string, Tally>& tallies) {
    // Lines about cuts and connections carry no name, so they count for the pattern announced
    // last. Later insertions into the map leave this pointer valid.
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
    std::map<std::string, Tally> tallies;
    LookAtGames(order, [&](const games::Record& game, size_t number) {
        reset_engine();
        examine_position(ALL_STAGES, 0);
        std::FILE* const trace = std::tmpfile();
        if (!trace) throw std::runtime_error("no room for a trace");
        std::FILE* const told = std::exchange(stderr, trace);
        verbose = 1;
        shapes(games::ColorOf(game, number));
        verbose = 0;
        stderr = told;
        Listen(trace, tallies);
        std::fclose(trace);
    });
    std::vector<std::string> idle;
    for (const Patterns::Pattern& pattern : ReadPatterns(folder, true)) {
        const Tally& tally = tallies[pattern.name];
        // Fewer than one joint line in 20 matches: 40 matches allow one, 20 allow none.
        if (IsJoint(pattern) && tally.matches >= kLeastMatches && tally.joints * kOneIn < tally.matches) {
            idle.push_back(pattern.name);
        }
    }
    return idle;
}

}  // namespace Shapes
