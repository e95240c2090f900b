#include <set>

#include "AllViews.h"
#include "boards/Games.h"

using namespace zavgo;

// The move generator as its host sees it: a position goes in, a move comes out.

namespace {

int Choose(int color) { return genmove(color, nullptr, nullptr, nullptr, nullptr); }

// The move is one of those with these letters; without letters, a pass.
void ExpectMove(int color, std::string_view letters, const std::function<int(const char*)>& at) {
    const int move = Choose(color);
    const bool is_named =
        std::ranges::any_of(letters, [&](char letter) { return at(std::string(1, letter).c_str()) == move; });
    EXPECT_TRUE(letters.empty() ? move == PASS_MOVE : is_named) << "chose " << move << "; " << Drawing(color);
}

// An eye space in the corner, drawn row by row with / between the rows. Black stands all around it, and White, with two
// eyes, on the rest of the board.
std::string ShutIn(std::string_view space) {
    std::string text(81, 'O');
    text[78] = text[80] = '.';
    for (size_t i = 0, place = 0; i < space.size(); i++) {
        if (space[i] == '/') {
            place += 9 - place % 9;
            continue;
        }
        for (const int step : {-9, -8, 1, 8, 9, 10}) {
            const int next = static_cast<int>(place) + step;
            if (next >= 0 && next % 9 != 8 && text[next] == 'O') text[next] = 'X';
        }
        text[place++] = space[i];
    }
    return text;
}

void ForgetReadings() {
    persistent_cache_init();
    position_number++;
}

// Random moves: nearly every string is in a fight.
Game WildPosition(int lines, int moves) {
    StartGenerator();
    Game game(lines);
    while (game.Moves() < moves) game.Play(RandomMove(game.ToMove()));
    return game;
}

}  // namespace

TEST(GameTest, TheVitalPointOfAShutInGroupIsPlayed) {
    const struct {
        const char *space, *kills, *lives;
    } cases[] = {{".a.", "a", "a"},    {"a./.", "a", "a"},      {"ba./.", "a", "ab"}, {".a./X.", "a", "a"},
                 {".a./..", "a", "a"}, {".a./.b.", "ab", "ab"}, {"....", "", ""},     {"../..", "", ""}};
    for (const auto& c : cases) {
        ForAllViews(ShutIn(c.space).c_str(), [&](const auto& at) {
            const int outside = board[at("E5")];
            ExpectMove(outside, c.kills, at);
            ExpectMove(OTHER_COLOR(outside), c.lives, at);
        });
    }
}

TEST(GameTest, ARaceIsWonAndASekiLeftAlone) {
    const struct {
        const char *board, *black, *white;
    } cases[] = {{"O . O . O O O O O "
                  "O O O O O O O O O "
                  "f O g O h O i O j "
                  "X X X X X X X X X "
                  "O O O O O O O O O "
                  "a X b X c X d X e "
                  "X X X X X X X X X "
                  "X X X X X X X X X "
                  "X . X . X X X X X ",
                  "abcde", "fghij"},
                 {"O . O . O O O O O "
                  "O O O O O O O O O "
                  "X X X X X X X X X "
                  ". X X X X O O O . "
                  "O O O O O O O O O "
                  "X X X X X X X X X "
                  "X X X X X X X X X "
                  "X X X X X X X X X "
                  "X . X . X X X X X ",
                  "", ""}};
    for (const auto& c : cases) {
        ForAllViews(c.board, [&](const auto& at) {
            for (const int chosen_level : {0, 10}) {
                set_level(chosen_level);
                ExpectMove(board[at("A1")], c.black, at);
                ExpectMove(board[at("A9")], c.white, at);
            }
        });
    }
}

// Black's atari at C5 connects living stones, but not the group on the right. Each of the lettered moves kills that
// group.
TEST(GameTest, AGroupWithoutABaseIsKilled) {
    const DrawnBoard drawn = SetPosition(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . O . X . . . "
        ". X . . O O O O . "
        ". . . O X X X X a "
        ". . X X O O . . . "
        ". . X O X O b X . "
        ". . X O . c d e . "
        ". . . . . . . . . ");
    set_level(10);
    ExpectMove(WHITE, "abcde", [&](const char* letter) { return PointOf(drawn, *letter); });
    EXPECT_EQ(owl_does_attack(PointOf(drawn, 'd'), PointOf(drawn, 'a') - 1, nullptr), WIN);
}

// The group in the lower corner has a stone of White's in its eye space, and no liberty outside.
TEST(GameTest, APlacementThatThreatensSekiIsAnswered) {
    ForAllViews(
        ". O . O O O O X . "
        ". . O . O O X . . "
        "O X X O O X . X . "
        "O O X . O X X . . "
        "X O O O O X . . . "
        "X O X O O X X X . "
        "X X X X O O X . . "
        ". . X X X O O X X "
        ". O a O X X O O O ",
        [](const auto& at) { ExpectMove(board[at("A3")], "a", at); });
}

// Low levels do not look a second time at what a move kills.
TEST(GameTest, AMoveThatKillsInARaceCountsAsAKill) {
    const DrawnBoard drawn = SetPosition(
        ". . . . . . . . . "
        ". . . . . X . X O "
        ". . X . X . X . X "
        ". . . X . X O X . "
        ". . . . X O O O O "
        ". O O O O O X X O "
        ". X O X X O X . . "
        "X O X O X X O . . "
        ". a X . . O . . . ");
    set_level(2);
    Choose(BLACK);
    const int capture = PointOf(drawn, 'a');
    EXPECT_EQ(owl_attack_move_reason_known(capture, dragon[capture - 20].origin), WIN);
}

TEST(GameTest, RandomMovesAreBeatenWithLegalMoves) {
    const struct { int lines, level, color; } games[] = {{9, 0, BLACK}, {9, 5, WHITE}, {9, 10, BLACK}, {11, 0, WHITE}};
    StartGenerator();
    for (const auto& g : games) {
        std::srand(1);
        set_level(g.level);
        Game game(g.lines);
        while (!game.IsOver()) {
            const int color = game.ToMove(), move = color == g.color ? Choose(color) : RandomMove(color);
            ASSERT_TRUE(is_allowed_move(move, color)) << move << "; " << Drawing(color);
            game.Play(move);
        }
        EXPECT_GT(game.Lead() * (g.color == BLACK ? 1 : -1), g.lines * g.lines / 3) << game.Counted().Print();
    }
}

// How many different openings twenty seeds give: by the distances between their stones, which no mirror changes
static size_t OpeningsOfTwentySeeds(int lines, int moves) {
    StartGenerator();
    set_level(0);
    const unsigned seed = random_seed;
    std::set<std::multiset<int>> openings;
    for (random_seed = 1; random_seed <= 20; random_seed++) {
        for (Game game(lines); game.Moves() < moves;) game.Play(Choose(game.ToMove()));
        std::multiset<int> distances;
        for (int i = 0; i < moves * moves; i++) {
            distances.insert(square_dist(move_history_pos[i / moves], move_history_pos[i % moves]));
        }
        openings.insert(distances);
    }
    random_seed = seed;
    return openings.size();
}

TEST(GameTest, SeedsOpenASmallBoardInManyWays) { EXPECT_GE(OpeningsOfTwentySeeds(9, 4), 6u); }

TEST(GameTest, TwentyGamesOnTheFullBoardOpenInTwentyWays) { EXPECT_EQ(OpeningsOfTwentySeeds(19, 10), 20u); }

// A remembered result is not always what reading would find, so both times begin with empty caches.
TEST(GameTest, APositionAskedForTwiceGetsTheSameAnswer) {
    StartGenerator();
    set_level(2);
    for (Game game(9); game.Moves() < 40;) {
        ForgetReadings();
        const int move = Choose(game.ToMove());
        const std::vector<float> values(potential_moves, potential_moves + BOARDSIZE);
        ForgetReadings();
        ASSERT_EQ(Choose(game.ToMove()), move) << Drawing(game.ToMove());
        ASSERT_TRUE(std::ranges::equal(potential_moves, values)) << Drawing(game.ToMove());
        game.Play(move);
    }
}

// A whole move has no limit of its own. Only its single searches are limited.
TEST(GameTest, ABoardFullOfFightsIsNotReadForEver) {
    std::srand(1);
    set_level(6);
    const Game game = WildPosition(13, 90);
    const int move = Choose(game.ToMove());
    EXPECT_NE(move, PASS_MOVE);
    EXPECT_TRUE(is_allowed_move(move, game.ToMove()));
    EXPECT_LT(stats.nodes, 10000000) << "trial moves, about a microsecond each; " << Drawing(game.ToMove());
}
