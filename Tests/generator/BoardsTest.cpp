/*
 * Plays the same random games on several independent implementations of the rules and demands that
 * they agree on each attempted move and on the whole board after it. CBadukEngine decides what is
 * allowed; the others are wrapped as OtherBoard, which hides their coordinates and colour numbers
 * behind a place and a colour. Refused moves are sent to them too, so that wrongly accepted ones
 * show up.
 */
#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <random>

#include "BadukAiEngine/board/LightBoard.h"
#include "GameLogic/StoneSets.h"
#include "boards/DrawnPosition.h"
#include "boards/EngineBoard.h"
#include "books/Goban.h"

// Each purpose has a board of its own: the rules of the app's games, the generator's reading with its way back, random
// games, readings of a few points, and the books, which are packed before the generator is built. They play the same
// Go.

namespace {

// A place is counted row by row; Black is 1 and White 2.
struct OtherBoard {
    const char* name;
    std::function<bool(int place, int colour)> play;  // false and unchanged when that is not allowed
    std::function<int(int place)> at;
};

// The generator and the light board number the colours the other way round: 1 becomes 2, 2 becomes
// 1, and 0 stays empty.
int Exchanged(int colour) { return colour ? 3 - colour : 0; }

// Works on the generator's single global board, so a new call wipes the position of an earlier
// one. The first game must be over before the next is set up.
OtherBoard OfReading(int lines) {
    StartGenerator();
    zavgo::zavgo_clear_board(lines);
    const auto pos = [=](int place) { return zavgo::point_at(place / lines, place % lines); };
    const auto play = [=](int place, int colour) {
        if (!zavgo::is_allowed_move(pos(place), Exchanged(colour))) return false;
        zavgo::play_move(pos(place), Exchanged(colour));
        return true;
    };
    return {"of the generator", play, [=](int place) { return Exchanged(zavgo::board[pos(place)]); }};
}

// The board is shared by both functions and lives as long as the OtherBoard that holds them.
OtherBoard OfRandomGames(int lines) {
    const auto board = std::make_shared<zavgo::LightBoard>(lines);
    const auto pos = [=](int place) { return zavgo::point_at(place / lines, place % lines); };
    const auto play = [=](int place, int colour) {
        if (!board->IsLegal(pos(place), Exchanged(colour))) return false;
        board->Play(pos(place), Exchanged(colour));
        return true;
    };
    return {"of random games", play, [=](int place) { return Exchanged(board->At(pos(place))); }};
}

OtherBoard OfBooks() {
    const auto board = std::make_shared<books::Goban>();
    const auto play = [=](int place, int colour) {
        return board->Play(books::PointAt(place), static_cast<books::Stone>(colour)).has_value();
    };
    return {"of the books", play, [=](int place) { return board->At(books::PointAt(place)); }};
}

// Nine lines, each of ten bits
OtherBoard OfSets() {
    using Set = unsigned __int128;
    struct Position {
        Set stones[3] = {}, ko = 0;
    };
    // Place 10, the second point of the second row, becomes bit 11. The tenth bit of each row
    // stays free, so a shift by one from a row's end lands there and is masked away instead of
    // reaching the next row.
    const auto only = [](int place) { return Set{1} << (place / 9 * 10 + place % 9); };
    const auto beside = [=](Set set) {
        Set board = 0;
        for (int place = 0; place < 81; ++place) board |= only(place);
        return (set << 1 | set >> 1 | set << 10 | set >> 10) & board;
    };
    const auto now = std::make_shared<Position>();
    const auto at = [=](int place) { return only(place) & now->stones[1] ? 1 : only(place) & now->stones[2] ? 2 : 0; };
    const auto play = [=](int place, int colour) {
        const Set stone = only(place);
        if (at(place) || stone == now->ko) return false;
        // Works on a copy, so a move refused below as suicide leaves the real position untouched.
        Position next = *now;
        Set &own = next.stones[colour], &others = next.stones[3 - colour];
        own |= stone;
        // Sees `own` and `others` by reference. After the captured stones are removed, their
        // points count as liberties, which is why the suicide test has to come last.
        const auto has_liberty = [&](Set string) { return (beside(string) & ~own & ~others) != 0; };
        const Set taken = TakenBy(stone, others, beside, has_liberty);
        others &= ~taken;
        next.ko = StartsKo(stone, taken, others, beside) ? taken : 0;
        if (!has_liberty(Spread(stone, own, beside))) return false;
        *now = next;
        return true;
    };
    return {"of sets", play, at};
}

void PlayRandomGame(int lines, const std::vector<OtherBoard>& others, std::mt19937& random) {
    CBadukEngine rules;
    rules.CalcInit(lines, 0, true);
    int colour = 1, ko = -1, moves = 0;
    for (int trial = 0; trial < 5 * lines * lines && moves < 400; ++trial) {
        // After a capture, about half of the attempts go to a place just emptied; pure chance
        // would rarely test the ko ban.
        const int place = ko >= 0 && random() % 2 ? ko : random() % (lines * lines);
        const int x = place % lines + 1, y = place / lines + 1;
        const bool allowed = rules.CalcStone_Check(x, y, colour) == 0;
        const DrawnBoard before = GetBoard(rules);
        if (allowed) rules.CalcAddStone(x, y, colour, false);
        const DrawnBoard after = GetBoard(rules);
        for (const OtherBoard& other : others) {
            SCOPED_TRACE(std::string("the board ") + other.name + ", " + std::to_string(place) + " on\n" +
                         PrintBoard(before));
            ASSERT_EQ(other.play(place, colour), allowed);
            for (int i = 0; i < lines * lines; ++i) ASSERT_EQ(other.at(i), after.colours[i]) << i;
        }
        // After a refusal the same colour tries again, and `ko` is kept for another attempt.
        if (!allowed) continue;
        ++moves;
        ko = -1;
        for (int i = 0; i < lines * lines; ++i) {
            if (before.colours[i] && !after.colours[i]) ko = i;  // the ko, or one of several captured stones
        }
        colour = 3 - colour;
    }
}

}  // namespace

// The boards are built anew for each game. The sets hold nine lines and the books are used with
// nineteen, so each size has its own selection.
TEST(BoardsTest, AllPlayTheSameGo) {
    std::mt19937 random(19);
    for (int game = 0; game < 40; ++game) {
        ASSERT_NO_FATAL_FAILURE(PlayRandomGame(9, {OfReading(9), OfRandomGames(9), OfSets()}, random));
        ASSERT_NO_FATAL_FAILURE(PlayRandomGame(19, {OfReading(19), OfRandomGames(19), OfBooks()}, random));
    }
}
