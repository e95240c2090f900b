// Lets two players of the house meet, and prints their games: are they Go, and is the stronger one stronger?

#include <cstdio>
#include <ctime>

#include "BoardText.h"
#include "Server/House.h"

// The board is printed when the game reaches this many moves, and again at its end.
static constexpr size_t kShownEvery = 100;

static void Show(const Room& room) {
    DrawnBoard drawn;
    drawn.lines = 19;
    // m_IndexArray leads from the plain number of a point to its place in the bordered colour
    // array.
    for (int i = 0; i < room.board.m_nBoardSize; ++i)
        drawn.colours.push_back(room.board.m_pBadukPan->m_Color[room.board.m_IndexArray[i]]);
    std::printf("after %zu moves\n%s", room.moves.size(), PrintBoard(drawn).c_str());
}

// The turn changes after every stone or pass but not after a resignation, so it tells at the end
// who resigned. Passes are counted in a row and not recorded, so the list of moves holds stones
// alone.
static void PlayGame(const std::array<int, 2>& levels, std::mt19937& random) {
    Room room;
    room.board.GameStartSet(0);
    const std::clock_t start = std::clock();
    int forced = 0;
    Deed deed{};
    for (; room.passes < 2 && room.moves.size() < BADUK_RECORD_MAX; room.turn = 1 - room.turn) {
        Question question{.level = levels[room.turn], .colour = room.turn + 1};
        // The question is built anew each turn from all the stones so far.
        for (const BDTURN& move : room.moves) question.moves[question.count++] = move;
        const Thought thought = Consider(question, random);
        forced += thought.forced;
        if (deed = Decide(room, thought); deed == Deed::Resign) break;
        room.passes = deed == Deed::Pass ? room.passes + 1 : 0;
        if (deed == Deed::Pass) continue;
        const auto [x, y] = thought.move;
        room.board.CalcAddStone(x, y, question.colour, true);
        room.moves.push_back(
            {static_cast<uint8_t>(question.colour), static_cast<uint8_t>(x - 1), static_cast<uint8_t>(y - 1), 0});
        if (room.moves.size() == kShownEvery) Show(room);
    }
    Show(room);
    const Count count = CountBoard(room.board);
    const char* end = deed != Deed::Resign ? "counted" : room.turn == 0 ? "Black resigns" : "White resigns";
    // The count is printed as it stands even after a resignation, so Black may resign and still
    // show points ahead.
    std::printf("Black %d, White %d: %s, Black by %.1f; %zu moves, %d forced, %.1f s\n", levels[0], levels[1], end,
                count.black - count.white - 6.5, room.moves.size(), forced,
                static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC);
    // Two letters a move, column then row from 0: x = 3 and y = 15 give "dp".
    for (const BDTURN& move : room.moves) std::printf("%c%c", 'a' + move.x, 'a' + move.y);
    std::printf("\n");
    // Shows each game as soon as it ends, even when the output goes to a file.
    std::fflush(stdout);
}

int main(int count, char** words) {
    if (count != 4) return std::fputs("spar LEVEL LEVEL GAMES: levels from 0 (18 kyu) to 26 (9 dan)\n", stderr), 2;
    std::mt19937 random(std::random_device{}());
    if (!StartGenerator(random())) return std::fputs("The generator's tables are missing\n", stderr), 1;
    std::array<int, 2> levels = {std::atoi(words[1]), std::atoi(words[2])};
    // The levels swap after each game, so the first one given plays Black in games 1, 3, 5 and so
    // on.
    for (int game = std::atoi(words[3]); game > 0; --game, std::swap(levels[0], levels[1])) PlayGame(levels, random);
}
