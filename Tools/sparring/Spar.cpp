// Lets two computer players play each other, and prints their games, to see whether they make sense.

#include <cstdio>

#include "Match.h"
#include "boards/BoardText.h"

// Plays games one after the other in this process and prints them for reading. PlayMatch calls
// ShowNowAndThen after each stone, and PlayGame adds the last position, a line with the result and
// the moves as letters. The generator has to be started before the first game.
static const char kHelp[] =
    "spar LEVEL LEVEL GAMES\n"
    "\n"
    "Plays games between two computer players and prints them. A LEVEL is a number from 0 (18 kyu) to 26 (9 dan),\n"
    "or a newcomer: -1 captures whatever is in atari, -2 plays at random.\n";

static void Show(const Room& room) {
    DrawnBoard drawn;
    drawn.lines = 19;
    for (int i = 0; i < room.board.m_nBoardSize; ++i)
        drawn.colours.push_back(room.board.m_pBadukPan->m_Color[room.board.m_IndexArray[i]]);
    std::printf("after %zu moves\n%s", room.moves.size(), PrintBoard(drawn).c_str());
}

static void ShowNowAndThen(const Room& room) {
    static constexpr size_t kShownEvery = 100;
    // Passes do not call this, so no position comes up twice here.
    if (room.moves.size() % kShownEvery == 0) Show(room);
}

static void PlayGame(const std::array<int, 2>& levels, std::mt19937& random) {
    const Match match = PlayMatch(levels, 0, random, ShowNowAndThen);
    const Room& room = match.room;
    Show(room);
    // When a player resigns, PlayMatch leaves the turn with them.
    const char* end = !match.resigned ? "counted" : room.turn == 0 ? "Black resigns" : "White resigns";
    std::printf("Black %d, White %d: %s, Black by %.1f; %zu moves, %d forced, %.1f s\n", levels[0], levels[1], end,
                match.black_by, room.moves.size(), match.forced, match.seconds[0] + match.seconds[1]);
    // Two letters for each move, column and row from 0 as in the record: 3 and 15 become "dp".
    for (const BDTURN& move : room.moves) std::printf("%c%c", 'a' + move.x, 'a' + move.y);
    std::printf("\n");
    std::fflush(stdout);
}

int main(int count, char** words) {
    if (count != 4) return std::fputs(kHelp, stderr), 2;
    std::mt19937 random(std::random_device{}());
    if (!StartGenerator(random())) return std::fputs("The generator's tables are missing\n", stderr), 1;
    std::array<int, 2> levels = {std::atoi(words[1]), std::atoi(words[2])};
    // The players change colours after every game, so the LEVEL given first has Black in the
    // first, third and fifth.
    for (int game = std::atoi(words[3]); game > 0; --game, std::swap(levels[0], levels[1])) PlayGame(levels, random);
}
