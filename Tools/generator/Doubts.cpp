#include "Doubts.h"

#include "Analysis.h"
#include "TreeSearch.h"
#include "boards/Games.h"

using namespace zavgo;

static const int kGames = 6000, kBigLoss = 10, kLargeString = 6;

static double LeadAfter(int move, int color) {
    return SearchGame(OTHER_COLOR(color), kGames, move).lead * (color == BLACK ? 1 : -1);
}

// Says how much better another move is; nothing if the difference is small.
static std::string Rather(int better, int move, int color) {
    if (better == move) return "";
    const double loss = LeadAfter(better, color) - LeadAfter(move, color);
    return loss < kBigLoss ? "" : NameOf(better) + " is " + std::to_string(static_cast<int>(loss)) + " points better";
}

// Whether the move fills an own eye, after which the stones around it are dead or in atari.
static bool FillsLastEye(int move, int color) {
    if (move == PASS_MOVE || !IsSurroundedBy(move, color) || does_capture_something(move, color)) return false;
    int strings[4], count = 0;
    for (int k = 0; k < 4; k++) {
        if (board[move + delta[k]] == color) strings[count++] = find_origin(move + delta[k]);
    }
    const bool connects = std::count(strings, strings + count, strings[0]) < count;
    return is_self_atari(move, color) || (!connects && countlib(strings[0]) <= 2);
}

// Finds the move that would save a large string in atari, if the chosen move leaves it to be captured.
static int NeglectedRescue(int move, int color) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != color || find_origin(pos) != pos || countlib(pos) > 1 || countstones(pos) < kLargeString)
            continue;
        int rescue = NO_MOVE;
        if (find_defense(pos, &rescue) == WIN && (move == PASS_MOVE || !does_defend(move, pos))) return rescue;
    }
    return NO_MOVE;
}

std::string DoubtAbout(int move, int color) {
    const auto doubt = [](const char* what, const std::string& why) { return why.empty() ? why : what + why; };
    if (FillsLastEye(move, color)) return "it fills a last eye";
    if (const int rescue = NeglectedRescue(move, color))
        return doubt("it ignores an atari; ", Rather(rescue, move, color));
    return move == PASS_MOVE ? doubt("it passes; ", Rather(SearchGame(color, kGames).move, move, color)) : "";
}
