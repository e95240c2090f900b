/*
 * Replays short games written as letter pairs and asks whether they are ready for counting. The
 * moves are recorded, since the verdict also depends on the position a few moves back, as the last
 * case shows.
 */
#include "GameLogic/Count.h"

#include <gtest/gtest.h>

#include <string_view>

// `moves` has two letters a move, its column and its row, on a board of 9 lines.
static CBadukEngine Played(std::string_view moves) {
    CBadukEngine game;
    game.CalcInit(9, 0, true);
    game.SetRecordMode(true);
    // A move takes two letters, so i % 4 is 0 on Black's turns: "eafa" is Black at 5,1 and White
    // at 6,1.
    for (size_t i = 0; i < moves.size(); i += 2)
        game.CalcAddStone(moves[i] - 'a' + 1, moves[i + 1] - 'a' + 1, i % 4 == 0 ? 1 : 2, true);
    return game;
}

TEST(Count, AGameIsOverWithItsLastBorderAndNotInAFight) {
    static constexpr std::string_view kBorder = "eafaebfbecfcedfdeefeefffegfgehfheifi";
    static constexpr std::string_view kFight =
        "cgdhdcbcgghhgegfgdfcedebdbfbbbcccbfdegefgchdhfffbhbfcebdbabecfcddfdgfeheghfhhgfgchehbidihi";
    EXPECT_TRUE(Is_Countable(Played(kBorder), 1, 1));
    EXPECT_FALSE(Is_Countable(Played(kBorder.substr(0, 34)), 1, 1)) << "a gap";
    EXPECT_FALSE(Is_Countable(Played(kFight.substr(0, 32)), 1, 1)) << "the count gives all to Black";
    EXPECT_FALSE(Is_Countable(Played(kFight), 1, 1)) << "three moves ago it gave all to White";
}
