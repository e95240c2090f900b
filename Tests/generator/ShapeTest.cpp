#include "AllViews.h"
#include "boards/Games.h"

using namespace zavgo;

// What the known shapes make of a choice

namespace {

int Choose(int color) { return genmove(color, nullptr, nullptr, nullptr, nullptr); }

}  // namespace

// White is to move. The point b is a good shape, but no more than that; a, where there is one, is the move.
TEST(ShapeTest, AShapeDoesNotOutweighWhatIsAtStake) {
    const struct {
        const char *name, *board;
    } cases[] = {
        {"a cutting stone is saved",
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . X . . . "
         ". . . . . . . . . "
         ". . . . a X . . . "
         ". . b X O X . . . "
         ". . . O X O O . . "
         ". . . O X . . . . "
         ". . . . . . . . . "},
        {"the same on a larger board",
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . O . . . . . X . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . . X . . . . . "
         ". . . . . . . . . . . . . "
         ". . . . . . a X . . . . . "
         ". . . . b X O X . . . . . "
         ". . . . . O X O O . . . . "
         ". . . . . O X . . . . . . "
         ". . . . . . . . . . . . . "},
        {"joining does not save two weak stones",
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . O . X X X O . "
         ". . . . X . . X b "
         ". . O X . X X O . "
         ". . . O X . . . . "
         ". . . O . . . . . "
         ". . . . . X . . . "
         ". . . . . . . . . "},
        {"nor two dead ones",
         ". . . . . . . . . "
         ". . . . . . . X . "
         ". . O . X X X O . "
         ". . . . X . . X b "
         ". . . X . X X O . "
         ". . O O X . . X . "
         ". . . . . . . . . "
         ". . . O . X . . . "
         ". . . . . . . . . "},
    };
    for (const auto& c : cases) {
        for (const int chosen_level : {2, 10}) {
            SCOPED_TRACE(std::string(c.name) + ", level " + std::to_string(chosen_level));
            const DrawnBoard drawn = SetPosition(c.board);
            persistent_cache_init();
            set_level(chosen_level);
            const int chosen = Choose(WHITE);
            EXPECT_NE(chosen, PASS_MOVE);
            EXPECT_NE(chosen, PointOf(drawn, 'b'));
            if (drawn.names.contains('a')) { EXPECT_EQ(chosen, PointOf(drawn, 'a')); }
        }
    }
}

// The corner is territory for as long as its wall has a liberty outside.
TEST(ShapeTest, ASmallCornerIsEnteredWhenItsWallIsShutIn) {
    for (const bool is_shut_in : {true, false}) {
        std::string text =
            ". O . O . O O O O "
            "O O O O O O O O O "
            "O O O O O O O O O "
            "O O O O O O O O O "
            "O O O O O O O O O "
            "X X X O O O O O O "
            ". . X X O O O O O "
            ". a . X O O O O O "
            ". . . X ? O O O O ";
        text[text.find('?')] = is_shut_in ? 'O' : '.';
        ForAllViews(text.c_str(), [&](const auto& at) {
            Choose(board[at("E5")]);
            EXPECT_EQ(zavgo::move[at("a")].min_territory == 7, is_shut_in);
        });
    }
}

// Black has taken the centre and copies every move. White winds a ladder around that stone.
TEST(ShapeTest, CopyingEveryMoveLosesTheCentre) {
    StartGenerator();
    set_level(0);
    const int lines = 19, centre = point_at(lines / 2, lines / 2);
    Game game(lines);
    game.Play(centre);
    const auto play_and_copy = [&](int pos) {
        game.Play(pos);
        if (board[centre] == BLACK && is_legal(2 * centre - pos, BLACK)) game.Play(2 * centre - pos);
    };
    for (const auto& [row, column] : {std::pair{3, 3}, {15, 3}, {9, 2}, {2, 5}, {16, 5}, {2, 9}}) {
        play_and_copy(point_at(row, column));
    }
    for (int moves = 0; moves < 12 && game.ToMove() == WHITE; moves++) play_and_copy(Choose(WHITE));
    EXPECT_TRUE(board[centre] == EMPTY || attack(centre, nullptr)) << Drawing(game.ToMove());
}

// Every match multiplies a move's value, so patterns that overlap too much would outweigh any reason.
TEST(ShapeTest, GoodShapesDoNotPileUp) {
    StartGenerator();
    set_level(0);
    for (Game game(9); !game.IsOver();) {
        const int chosen = Choose(game.ToMove());
        for (const move_data& m : zavgo::move) { ASSERT_LT(shape_factor(m), 2.5f) << Drawing(game.ToMove()); }
        game.Play(chosen);
    }
}
