/*
 * Plays short fixed games and drawn positions through the engine and checks exact results: ko and
 * suicide, replay of recorded and imported moves, dead stone marks, lent boards, and readings that
 * leave the board changed. Play takes the colour to move from the record count, so recording must
 * be on before it is called; tests that start with CalcInit switch it on themselves. Points come
 * in three forms: x and y from 1 for moves, x + y * (lines + 2) for the engine's arrays, and
 * columns and rows from 0 for GetBoard and Stones.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <vector>

#include "boards/EngineBoard.h"

namespace {

// Plays legal moves in turn, going on from the record: after nine moves 9 % 2 + 1 = 2, so white is
// next. Each move must pass the check first, so illegal moves have to be tried directly.
void Play(CBadukEngine& engine, std::initializer_list<std::pair<int, int>> points) {
    int colour = engine.m_nRecordCount % 2 + 1;
    for (auto [x, y] : points) {
        ASSERT_EQ(engine.CalcStone_Check(x, y, colour), 0) << x << ',' << y;
        ASSERT_EQ(engine.CalcAddStone(x, y, colour, true), 1);
        colour = 3 - colour;
    }
}

// Lists the black stones alone, from 0 and in the order of the engine's index array. On 19 lines
// index 88 gives 88 % 21 - 1 = 3 and 88 / 21 - 1 = 3.
std::vector<std::pair<int, int>> Stones(const CBadukEngine& engine) {
    std::vector<std::pair<int, int>> stones;
    for (int i = 0; i < engine.m_nBoardSize; ++i) {
        const int p = engine.m_IndexArray[i];
        if (engine.m_pBadukPan->m_Color[p] == 1) {
            stones.push_back({p % engine.m_nLineSize - 1, p / engine.m_nLineSize - 1});
        }
    }
    return stones;
}

TEST(Rules, KoIsOpenAgainAfterOneMoveElsewhere) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    // White's stone on 3,3 is surrounded on three sides, and black's last move on 4,3 takes it.
    // That move captures, so eight of the nine count as plain.
    Play(engine, {{3, 2}, {4, 2}, {2, 3}, {5, 3}, {3, 4}, {4, 4}, {10, 10}, {3, 3}, {4, 3}});
    EXPECT_EQ(engine.m_pBadukPan->m_nCapture1, 1);
    EXPECT_EQ(engine.m_pBadukPan->m_nPlainCount, 8);
    EXPECT_EQ(engine.m_nLastIndex, 3 + 3 * 21) << "a stone that captures is not marked as the last move";
    EXPECT_EQ(engine.CalcStone_Check(3, 3, 2), STONE_IN_KO);
    // One move by each side opens the ko, white retakes on 3,3, and now black is barred from 4,3.
    Play(engine, {{16, 16}, {16, 4}, {3, 3}});
    EXPECT_EQ(engine.CalcStone_Check(4, 3, 1), STONE_IN_KO);
}

TEST(Rules, SnapbackIsNoKo) {
    CBadukEngine engine;
    engine.CalcInit(9, 0, true);
    engine.SetRecordMode(true);
    Play(engine,
         {{3, 1}, {4, 1}, {3, 2}, {4, 2}, {2, 2}, {3, 3}, {1, 2}, {2, 3}, {5, 5}, {1, 3}, {7, 7}, {2, 1}, {1, 1}});
    // White's stone on 2,1 was thrown in and black took it from 1,1, which closes 2,1 as a ko
    // point.
    ASSERT_EQ(engine.GetPaeCount(), 1);
    // Black's five stones now have 2,1 as their last liberty. White may play there at once because
    // it takes five stones, not one.
    Play(engine, {{2, 1}});
    EXPECT_EQ(engine.m_pBadukPan->m_nCapture2, 5);
}

TEST(Rules, RefusedStonesChangeNothing) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    Play(engine, {{2, 1}, {10, 10}, {1, 2}});
    // A copy of the whole board structure, so the comparison below covers ko marks and counters as
    // well as stones.
    const BADUK_INFO before = *engine.m_pBadukPan;
    const struct {
        int x, y, colour, check;
    } cases[] = {{2, 1, 2, STONE_ON_STONE}, {3, 3, 3, STONE_NO_COLOR},  {3, 3, 0, STONE_NO_COLOR},
                 {0, 5, 2, STONE_ON_STONE}, {20, 5, 2, STONE_ON_STONE}, {25, 3, 2, STONE_ON_STONE},
                 {3, -9, 2, STONE_ON_STONE}};
    for (const auto& c : cases) {
        EXPECT_EQ(engine.CalcStone_Check(c.x, c.y, c.colour), c.check) << c.x << ',' << c.y;
        EXPECT_EQ(engine.CalcAddStone(c.x, c.y, c.colour, true), 0) << c.x << ',' << c.y;
    }
    // There is no board of 10 lines. The call has to fail before it clears anything.
    EXPECT_EQ(engine.CalcInit(10, 0, true), 0);
    EXPECT_EQ(std::memcmp(&before, engine.m_pBadukPan, sizeof before), 0);
    EXPECT_EQ(engine.m_nRecordCount, 3);
}

TEST(Rules, SuicideIsAMoveThatLeavesNoStone) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    Play(engine, {{2, 1}, {10, 10}, {1, 2}});
    EXPECT_EQ(engine.CalcStone_Check(1, 1, 2), STONE_SUICIDE);
    // The check reports suicide, yet the move is accepted and recorded. The corner stays empty and
    // the plain count stays at the three stones before.
    EXPECT_EQ(engine.CalcAddStone(1, 1, 2, true), 1);
    EXPECT_EQ(GetBoard(engine).At(0, 0), 0);
    EXPECT_EQ(engine.m_nRecordCount, 4);
    EXPECT_EQ(engine.m_pBadukPan->m_nPlainCount, 3);

    while (engine.m_nRecordCount < 500) engine.CalcAddStone(1, 1, 2, true);
    // The record is now full of suicides on 1,1, which can be repeated because the point stays
    // empty each time.
    EXPECT_EQ(engine.CalcAddStone(5, 5, 2, true), 1);
    EXPECT_EQ(GetBoard(engine).At(4, 4), 2) << "a move that the record has no room for is still played";
    EXPECT_EQ(engine.m_nRecordCount, 500);
}

TEST(Replay, ShowsEveryPositionOfTheGameAgain) {
    CBadukEngine engine;
    engine.CalcInit(9, 2, true);
    engine.SetRecordMode(true);
    // Entry n is the board after n moves, so entry 0 holds the two handicap stones.
    std::vector<BADUK_INFO> positions{*engine.m_pBadukPan};
    for (auto [x, y] :
         {std::pair{3, 2}, {4, 2}, {2, 3}, {5, 3}, {3, 4}, {4, 4}, {8, 8}, {3, 3}, {4, 3}, {9, 9}, {9, 8}, {3, 3}}) {
        Play(engine, {{x, y}});
        positions.push_back(*engine.m_pBadukPan);
    }
    const int moves = engine.m_nRecordCount;
    // Steps forward by one, back to the start, ahead to the ko capture, back again, and past the
    // end, where 20 is cut to the 12 moves there are. The ko marks are compared too, as moves 9
    // and 12 each leave a closed point.
    for (int n : {11, 12, 0, 9, 5, 20}) {
        const int shown = std::min(n, moves);
        ASSERT_EQ(engine.GotoPlayStone(n, false), shown);
        const BADUK_INFO& then = positions[shown];
        const BADUK_INFO& now = *engine.m_pBadukPan;
        EXPECT_EQ(std::memcmp(then.m_Color, now.m_Color, sizeof now.m_Color), 0) << n;
        EXPECT_EQ(std::memcmp(then.m_PaeMask, now.m_PaeMask, sizeof now.m_PaeMask), 0) << n;
        EXPECT_EQ(then.m_nCapture1, now.m_nCapture1) << n;
        EXPECT_EQ(then.m_nCapture2, now.m_nCapture2) << n;
        // Showing an earlier position must not shorten the record, or the later jumps would have
        // nothing to play.
        EXPECT_EQ(engine.m_nRecordCount, moves);
    }
    EXPECT_EQ(engine.GotoPlayStone(-1, false), 0);
    engine.SetRecordMode(false);
    // With recording switched off, the call shows no moves.
    EXPECT_EQ(engine.GotoPlayStone(5, false), 0);
}

TEST(Replay, HandicapStones) {
    using Points = std::vector<std::pair<int, int>>;  // from 0, in board order
    // Handicaps 0 and 1 place nothing. The corner stones stand 2 from the edge on 9 and 11 lines
    // and 3 from it on the larger boards, and 5, 7 and 9 include the centre.
    const struct {
        int lines, handicap;
        Points stones;
    } cases[] = {
        {19, 0, {}},
        {19, 1, {}},
        {9, 2, {{6, 2}, {2, 6}}},
        {11, 3, {{2, 2}, {8, 2}, {2, 8}}},
        {13, 4, {{3, 3}, {9, 3}, {3, 9}, {9, 9}}},
        {19, 5, {{3, 3}, {15, 3}, {9, 9}, {3, 15}, {15, 15}}},
        {19, 6, {{3, 3}, {15, 3}, {3, 9}, {15, 9}, {3, 15}, {15, 15}}},
        {19, 7, {{3, 3}, {15, 3}, {3, 9}, {9, 9}, {15, 9}, {3, 15}, {15, 15}}},
        {19, 8, {{3, 3}, {9, 3}, {15, 3}, {3, 9}, {15, 9}, {3, 15}, {9, 15}, {15, 15}}},
        {17, 9, {{3, 3}, {8, 3}, {13, 3}, {3, 8}, {8, 8}, {13, 8}, {3, 13}, {8, 13}, {13, 13}}},
    };
    CBadukEngine engine;
    for (const auto& c : cases) {
        // The engine is reused from case to case, so stones of the last size must be gone and the
        // index array rebuilt.
        engine.CalcInit(c.lines, c.handicap, true);
        EXPECT_EQ(Stones(engine), c.stones) << c.handicap << " on " << c.lines;
    }
}

TEST(Replay, MoveListsFromOutside) {
    // Four bytes a move: colour, x, y and a zero. Here colours and points count from 0, in the
    // next list both count from 1. Thirteen bytes hold three whole moves, and the odd byte is
    // ignored.
    const uint8_t from0[] = {0, 3, 3, 0, 1, 15, 15, 0, 0, 3, 15, 0, 9};  // three moves, and the start of a fourth
    const uint8_t from1[] = {1, 4, 4, 0, 2, 16, 16, 0, 1, 4, 16, 0};
    const uint8_t wild[] = {0, 4, 4, 0, 1, 200, 3, 0, 0, 25, 3, 0, 7, 5, 5, 0, 1, 0, 0, 0, 0, 16, 16, 0};

    CBadukEngine shifted, plain, server;
    // The two settings bring both lists to the same position: one raises the colours by 1, the
    // other takes points as counted from 1.
    shifted.m_nColorShift = 1;
    plain.m_nCoordMode = 1;
    EXPECT_EQ(shifted.InputData(19, 0, from0, sizeof from0), 1);
    EXPECT_EQ(plain.InputData(19, 0, from1, sizeof from1), 1);
    EXPECT_EQ(GetBoard(shifted).colours, GetBoard(plain).colours);
    EXPECT_EQ(Stones(plain), (std::vector<std::pair<int, int>>{{3, 3}, {3, 15}}));
    EXPECT_EQ(plain.m_nInputCount, 3);
    EXPECT_EQ(plain.m_nNextColor, 2);
    EXPECT_EQ(plain.m_nRecordCount, 0);

    EXPECT_EQ(plain.InputData(12, 0, from1, sizeof from1), 0);
    EXPECT_EQ(Stones(plain).size(), 2u) << "a size without a board leaves the old one";
    // Three bytes are less than one move, so the board is cleared and nothing is played: black is
    // next and there is no last point.
    EXPECT_EQ(plain.InputData(13, 0, from1, 3), 1);
    EXPECT_EQ(plain.m_nNextColor, 1);
    EXPECT_EQ(plain.m_nLastIndex, BADUK_NO_POINT);

    server.GameStartSet(0);
    // This way in takes colours from 0 but points from 1. Of six moves the first and last survive;
    // the others have a point off the board or the colour 7, and they don't enter the record
    // either.
    server.GotoPlayStone(wild, sizeof wild);
    EXPECT_EQ(Stones(server), (std::vector<std::pair<int, int>>{{3, 3}, {15, 15}})) << "only points of the board count";
    EXPECT_EQ(server.m_nRecordCount, 2);
}

TEST(Replay, SnapshotForTheCountingFront) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    Play(engine, {{4, 4}, {16, 16}, {4, 16}});
    S_BADUK_CALCHOUSE_INFO info{};
    // Index 45 is split by the line size of 21 into x = 45 % 21 = 3 and y = 45 / 21 = 2. With -1
    // as the length, the three recorded moves give 3 * 4 = 12 bytes.
    Get_GamePlayInfoByLogic(&info, &engine, 7, 45, -3, -1, 19);
    EXPECT_EQ(info.move_bytes, 12);
    EXPECT_EQ(std::memcmp(info.moves, engine.m_Record, 12), 0);
    EXPECT_EQ(std::make_tuple(info.point_x, info.point_y, info.value, info.caller_byte), std::make_tuple(3, 2, -3, 7));
    // A length beyond the record is cut to 2000 bytes, which is 500 moves of four bytes.
    Get_GamePlayInfoByLogic(&info, &engine, 0, 0, 0, 9999, 19);
    EXPECT_EQ(info.move_bytes, 2000);
}

TEST(DeadStones, MarkReachesThroughEmptyPointsAndFriends) {
    CBadukEngine engine;
    const DrawnBoard board = SetBoard(engine, R"(
        a . O . . . . . .
        X . O . . . . . .
        . . O . . X . . .
        O O O . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . . )");
    const int stone = 1 + 2 * 11;
    // An empty point can't be marked, so the call answers 0.
    EXPECT_EQ(engine.SetDeadStoneByHand(IndexOf(board, board.names.at('a'))), 0);
    EXPECT_EQ(engine.SetDeadStoneByHand(stone), 1);
    int marked = 0;
    for (uint8_t flag : engine.m_pBadukPan->m_DeadFlag) marked += flag;
    // The white wall closes off two columns of three points. All six are flagged, the empty ones
    // too, and the black stone outside the wall is not reached.
    EXPECT_EQ(marked, 6);
    EXPECT_TRUE(engine.m_pBadukPan->m_DeadFlag[stone]);
    // A second call on the same stone takes the marks off again.
    engine.SetDeadStoneByHand(stone);
    for (uint8_t flag : engine.m_pBadukPan->m_DeadFlag) EXPECT_EQ(flag, 0);
}

TEST(Boards, LentBoardTakesTheStonesAndComesBack) {
    CBadukEngine engine;
    engine.GameStartSet(0);
    Play(engine, {{4, 4}});
    BADUK_INFO lent = *engine.m_pBadukPan, second = lent;
    engine.LockBadukPan(&lent);
    // While one board is lent, lending another has no effect: the stones still go to the first,
    // and a single unlock brings back the engine's own.
    engine.LockBadukPan(&second);
    engine.CalcAddStone(5 + 5 * 21, 2, false);
    engine.CalcAddStoneReady(6 + 6 * 21, 2);
    EXPECT_EQ(GetBoard(engine).At(5, 5), 2);
    // Takes back the stone set by CalcAddStoneReady and leaves the one from CalcAddStone before
    // it.
    engine.CalcAddStoneReverse();
    EXPECT_EQ(GetBoard(engine).At(5, 5), 0);
    EXPECT_EQ(GetBoard(engine).At(4, 4), 2);
    engine.UnLockBadukPan();
    EXPECT_EQ(GetBoard(engine).At(4, 4), 0);
    EXPECT_EQ(lent.m_Color[5 + 5 * 21], 2);
    EXPECT_EQ(second.m_Color[5 + 5 * 21], 0);
}

TEST(Boards, CopiesAreIndependent) {
    auto first = std::make_unique<CBadukEngine>();
    first->GameStartSet(0);
    Play(*first, {{4, 4}});
    BADUK_INFO lent = *first->m_pBadukPan;
    first->LockBadukPan(&lent);
    // Both copies are made while a board is lent. They must hold boards of their own: a pointer
    // copied as it is would still lead to `lent`, or to an engine that is destroyed below.
    CBadukEngine copy(*first), assigned;
    assigned = *first;
    copy.CalcAddStone(5, 5, 2, false);
    assigned.CalcAddStone(6, 6, 2, false);
    EXPECT_EQ(lent.m_Color[5 + 5 * 21], 0);
    first->UnLockBadukPan();
    first.reset();
    EXPECT_EQ(GetBoard(copy).At(3, 3), 1);
    EXPECT_EQ(GetBoard(copy).At(5, 5), 0);
    EXPECT_EQ(GetBoard(assigned).At(5, 5), 2);
    // The recorded move was copied along with the board.
    EXPECT_EQ(assigned.GotoPlayStone(1, false), 1);
}

// Not covered by the random games: readings that change the board, and what they leave behind.

TEST(Readings, ShapeAroundTheLastLiberty) {
    // In all three drawings the liberty has white above and below it. What differs is the black
    // shape behind the stone at x, y: a straight row, a bend, and a meeting of three arms.
    const struct {
        const char* board;  // the group in atari is black, `a` its liberty
        int type, x, y;     // what the reading answers; the stone beside the liberty, from 1
    } cases[] = {
        {". . . . . . . . .  . O O O O . . . .  O X X X a . . . .  . O O O O . . . .", BADUK_NO_POINT, 4, 3},
        {". . O O . . . . .  . O X X O . . . .  . O O X a . . . .  . . . O O . . . .", 2, 4, 3},
        {". . . O O . . . .  . O O X O . . . .  O X X X a . . . .  . O O X O . . . .  . . . O . . . . .", 1, 4, 3},
    };
    for (const auto& c : cases) {
        // The drawings stop after the last row that matters, and the rest is filled with empty
        // points up to 9 * 9 = 81.
        std::string text = c.board;
        while (std::count_if(text.begin(), text.end(), [](char s) { return s != ' '; }) < 81) text += '.';
        CBadukEngine engine;
        const DrawnBoard board = SetBoard(engine, text);
        int count = 0, lib = 0, type = 0, point = 0;
        ASSERT_TRUE(engine.CheckDansu2(c.x + c.y * 11, &count, &lib, &type, &point)) << PrintBoard(board);
        EXPECT_EQ(lib, IndexOf(board, board.names.at('a')));
        EXPECT_EQ(type, c.type) << PrintBoard(board);
        EXPECT_EQ(point, c.x + c.y * 11);
    }
}

TEST(Readings, RecaptureLeavesTheAskedColourOnThePoint) {
    CBadukEngine engine;
    const DrawnBoard board = SetBoard(engine, R"(
        a O . . . . . . .
        O X X . . . . . .
        X . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . . )");
    const int a = IndexOf(board, board.names.at('a'));
    int lib = 0, count = 0, map[BADUK_GRID_MAX] = {};
    // The trial stone on `a` is white and joins its two neighbours to a group of three, whose last
    // liberty is 3,1. The map shows that white stone, but the board is left with black on `a`, so
    // a caller has to back it up first.
    ASSERT_TRUE(engine.CheckReAttackPointByRecv(a, 1, &lib, map, &count));
    EXPECT_EQ(lib, 3 + 1 * 11);
    EXPECT_EQ(count, 3);
    EXPECT_EQ(map[a], 2);
    EXPECT_EQ(GetBoard(engine).At(0, 0), 1);
}

TEST(Readings, EnclosedStoneInAtariIsTakenOffForTheTrial) {
    CBadukEngine engine;
    const DrawnBoard board = SetBoard(engine, R"(
        X X a O . . . . .
        O O O . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . . )");
    EXPECT_FALSE(engine.CheckDansuNotOne(2 + 1 * 11, 1)) << "it has an empty neighbour";
    EXPECT_EQ(GetBoard(engine).colours, board.colours);
    // The corner stone has no empty neighbour, so here the trial goes ahead. The answer is no
    // again, but this time the stone is gone from the board afterwards.
    EXPECT_FALSE(engine.CheckDansuNotOne(1 + 1 * 11, 2));
    EXPECT_EQ(GetBoard(engine).At(0, 0), 0);
    EXPECT_EQ(GetBoard(engine).At(2, 0), 0);
}

}  // namespace
