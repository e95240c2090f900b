/*
 * Loads game records written as text and checks the names, ranks, komi, times and moves that come
 * out. Moves are compared as a short text such as "B16,4 W4,16", in which columns and rows count
 * from 1, so p is 16, and tt comes out as 0,0. The records range from regular ones to some that
 * break off in the middle.
 */
#include "GameLogic/KiboData.h"

#include <gtest/gtest.h>

#include <memory>

namespace {

CKiboData Load(const std::string& text) {
    CKiboData game;
    // No byte behind the text: reading past its end is seen by the address sanitizer.
    const auto exact = std::make_unique<char[]>(text.size());
    std::copy(text.begin(), text.end(), exact.get());
    game.LoadServerKibodata(exact.get(), static_cast<int>(text.size()));
    return game;
}

std::string Moves(const CKiboData& game) {
    std::string moves;
    for (const BDTURN& move : game.m_Moves) {
        moves += std::string(moves.empty() ? "" : " ") + "?BW"[move.color] + std::to_string(move.x) + ',' +
                 std::to_string(move.y);
    }
    return moves;
}

TEST(Kibo, RootAndMoves) {
    CKiboData game =
        Load("(;GM[1]SZ[19]PB[#N:Alpha]BR[9d]PW[Beta]WR[3d]KM[6.5]HA[0]TM[3600]RT[3]ZP[2.7];B[pd];W[dp];B[tt])");
    EXPECT_EQ(game.m_nBoardSize, 19);
    EXPECT_EQ(game.m_BlackName, "Alpha");
    EXPECT_EQ(game.m_WhiteName, "Beta");
    // Dan and professional ranks are 100 plus their number, while kyu ranks keep the bare number,
    // so 9d is 109 and 5k is 5.
    EXPECT_EQ(game.m_nBlackRank, 109);
    EXPECT_EQ(game.m_nWhiteRank, 103);
    EXPECT_EQ(game.m_nKomi, 65);
    // The time is written in seconds and kept in minutes: 3600 / 60 = 60.
    EXPECT_EQ(game.m_nMinutes, 60);
    EXPECT_EQ(game.m_nRT, 3);
    EXPECT_EQ(game.m_nZP, 2);
    EXPECT_EQ(Moves(game), "B16,4 W4,16 B0,0");

    game = {};
    const std::string next = "(;PB[Gamma];B[aa])";
    EXPECT_EQ(game.LoadServerKibodata(next.data(), static_cast<int>(next.size())), 1);
    EXPECT_EQ(game.m_BlackName, "Gamma");
    EXPECT_EQ(game.m_nWhiteRank, 0) << "left by the game before";
    EXPECT_EQ(Moves(game), "B1,1");
}

TEST(Kibo, ReadsMovesHoweverTheyAreWritten) {
    // A move in the root node is not taken, while stones placed by AB become moves. An escaped
    // bracket does not end a comment, and of several branches the first is followed. A point that
    // is complete still counts when the text ends before its bracket. After a backslash at the
    // very end there is no character left to skip.
    const struct {
        const char *what, *text, *moves;
    } cases[] = {
        {"clocks and marks beside the moves", "(;GM[1];B[pd]BL[1797.2]OB[3];W[dp]WL[12]CR[aa]TR[bb])", "B16,4 W4,16"},
        {"comments with moves and brackets in them", "(;GM[1];B[pd]C[or B[dd\\] ;W[cc\\]];W[dp])", "B16,4 W4,16"},
        {"the main line only", "(;GM[1];B[pd](;W[dp];B[dd])(;W[dd];B[dp]))", "B16,4 W4,16 B4,4"},
        {"stones set after the root", "(;HA[2];AB[pd][dp];W[dd])", "B16,4 B4,16 W4,4"},
        {"small letters, line breaks, blanks", "\xEF\xBB\xBF(\n;gm [1]\r\n;b[pd]\r\n;w\n[dp]\r\n)", "B16,4 W4,16"},
        {"empty values and points off the board", "(;GM[1];B[];W[zz];B[{a];W[a];B[ss])", "B19,19"},
        {"root only", "(;GM[1]SZ[19]B[pd])", ""},
        {"cut off", "(;GM[1];B[pd];W[dp", "B16,4 W4,16"},
        {"cut off in an escape", "(;GM[1];B[pd]C[a\\", "B16,4"},
        {"no record", "<html>[pd]</html>", ""},
    };
    for (const auto& c : cases) EXPECT_EQ(Moves(Load(c.text)), c.moves) << c.what;
}

TEST(Kibo, ReadsNamesKomiAndRanks) {
    const auto root = [](const std::string& properties) { return Load("(;" + properties + ";B[aa])"); };
    // The backslash is dropped and the character behind it kept; the blank at the end stays.
    EXPECT_EQ(root("PB[신 \\] 9\\\\단 ]").m_BlackName, "신 ] 9\\단 ");
    EXPECT_EQ(root("PW[" + std::string(5000, 'x') + "]").m_WhiteName.size(), 5000u);
    EXPECT_EQ(root(std::string(5000, 'P') + "[a]PB[b]").m_BlackName, "b");
    // With a decimal point the value comes out times ten, 0.5 as 5, while a whole number stays as
    // written, 6 as 6. An empty value and 1e99 give 0.
    const struct {
        const char* komi;
        int value;
    } komi[] = {{"6", 6}, {"0.5", 5}, {"-6.5", -65}, {"7.5", 75}, {"13.5", 135}, {"1e99", 0}, {"", 0}};
    for (const auto& c : komi) EXPECT_EQ(root(std::string("KM[") + c.komi + "]").m_nKomi, c.value) << c.komi;
    const struct {
        const char* rank;
        int code;
    } ranks[] = {{"5k", 5}, {"15k", 15}, {"1D", 101}, {"9p", 109}, {"?", 0}};
    for (const auto& c : ranks) EXPECT_EQ(root(std::string("BR[") + c.rank + "]").m_nBlackRank, c.code) << c.rank;
}

}  // namespace
