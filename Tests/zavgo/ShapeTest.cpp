#include <cmath>

#include "AllViews.h"
#include "Games.h"

using namespace zavgo;

// What the known shapes make of a choice

namespace {

int Choose(int color) { return genmove(color, nullptr, nullptr, nullptr, nullptr); }

}  // namespace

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
            EXPECT_EQ(zavgo::move[at("a")].min_territory, is_shut_in ? 7 : 0);
        });
    }
}

// Black has taken the centre and copies every move. White winds a ladder around that stone.
TEST(ShapeTest, WhoeverCopiesEveryMoveLosesTheCentre) {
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
        for (const move_data& m : zavgo::move) {
            const int more = std::max(m.positive_shape_count - 1, 0) - std::max(m.negative_shape_count - 1, 0);
            const double factor =
                std::pow(1.05, m.max_positive_shape - m.max_negative_shape + static_cast<float>(more));
            ASSERT_LT(factor, 2.5) << Drawing(game.ToMove());
        }
        game.Play(chosen);
    }
}
