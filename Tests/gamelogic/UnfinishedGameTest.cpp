/*
 * Plays a short game, saves it for one account and checks that it comes back complete, while
 * shortened or altered data is refused. Saved() writes through CUnfinishedGame and returns the raw
 * bytes as Data; the tests then load that file again or write changed copies over it. The fixture
 * gives each test an empty folder, so no saved game is left over from another.
 */
#include "GameLogic/UnfinishedGame.h"

#include <gtest/gtest.h>

#include <functional>

#include "GameLogic/FileStore.h"
#include "WritableFolder.h"

namespace {

constexpr const char* kFile = "Record_AI_mia.sav";

// Mirrors the saved bytes: the info, then one BDTURN for each of the three moves that Saved()
// plays. Playing more moves there needs a longer array here.
struct Data {
    CGiboInfo info;
    BDTURN moves[3];
};

// Black takes a stone in the corner; the user has white, and the computer is to move.
Data Saved() {
    CUnfinishedGame game{.user_black = false, .users_turn = false, .engine = {}};
    game.info.lines = 13;
    game.info.handicap = 3;
    game.engine.CalcInit(13, 3, true);
    game.engine.SetRecordMode(true);
    game.engine.CalcAddStone(1, 1, 2, false);
    game.engine.CalcAddStone(2, 1, 1, false);
    game.engine.CalcAddStone(1, 2, 1, false);
    Data data{};
    EXPECT_TRUE(game.Save("mia"));
    EXPECT_EQ(vantix_fileread(kFile, &data, sizeof data, true), 1 + int{sizeof data}) << "with its check byte";
    return data;
}

using UnfinishedGame = WritableFolder;

}  // namespace

TEST_F(UnfinishedGame, ComesBackWithItsCapturesForItsOwnAccount) {
    const Data data = Saved();
    EXPECT_EQ(std::tuple(data.info.own_color, data.info.winner, data.info.move_count), std::tuple(1, 0, 3));
    CUnfinishedGame game;
    EXPECT_FALSE(game.Load("tom"));
    ASSERT_TRUE(game.Load("mia"));
    EXPECT_FALSE(game.user_black || game.users_turn);
    EXPECT_EQ(game.engine.m_pBadukPan->m_nCapture1, 1);
    EXPECT_EQ(game.engine.m_nRecordCount, 3);
}

TEST_F(UnfinishedGame, DataThatNoGameCanHaveIsRefused) {
    const Data whole = Saved();
    const auto loads = [](const Data& data, int length = sizeof(Data)) {
        vantix_filesave(kFile, &data, length, true);
        return CUnfinishedGame().Load("mia");
    };
    // The unchanged bytes must load through the same helper, or the refusals below would say
    // nothing about the damage.
    ASSERT_TRUE(loads(whole));
    for (const int length : {0, 100, 628, 639}) EXPECT_FALSE(loads(whole, length)) << length;

    // Each entry spoils one thing in a fresh copy. A count of 1 << 30 records of two or more bytes
    // overflows a 32-bit length, and the last entry puts a stone on an occupied point.
    const std::function<void(Data&)> damages[] = {
        [](Data& data) { data.info.lines = 0; },          [](Data& data) { data.info.lines = 12; },
        [](Data& data) { data.info.handicap = 10; },      [](Data& data) { data.info.own_color = 2; },
        [](Data& data) { data.info.move_count = -1; },    [](Data& data) { data.info.move_count = 1 << 30; },
        [](Data& data) { data.moves[1].x = 13; },         [](Data& data) { data.moves[1].color = 3; },
        [](Data& data) { data.moves[2] = data.moves[1]; }};
    for (const auto& damage : damages) {
        Data data = whole;
        damage(data);
        EXPECT_FALSE(loads(data)) << "damage " << &damage - damages;
    }
}
