/*
 * Holds the counting engine to drawn positions and to rules that must be true of other boards as
 * well: turning a board or exchanging its colours does the same to the result, and counting
 * changes neither the position nor the next count. A board is a string with one character a point;
 * CountMap strips it to its stones, sets them up in `rules` and counts them with `calc`. One
 * `calc` serves a whole test, so something left behind by one count can show in a later one.
 */
#include <gtest/gtest.h>

#include <cstring>
#include <memory>
#include <random>

#include "GameLogic/BadukEngineManager.h"
#include "boards/CountedBoard.h"

namespace {

// The board turned or mirrored in one of eight ways; from 8 on also with the colours exchanged
std::string Turned(const std::string& map, int lines, int way) {
    // Bit 1 mirrors the columns, bit 2 the rows, bit 4 swaps the two, and bit 8 exchanges the
    // colours. Way 5 on 9 lines sends the top left point to column 8 and then, by the swap, to row
    // 8: a quarter turn to the left.
    std::string turned(map.size(), '.');
    for (int y = 0; y < lines; ++y) {
        for (int x = 0; x < lines; ++x) {
            int u = way & 1 ? lines - 1 - x : x, v = way & 2 ? lines - 1 - y : y;
            if (way & 4) std::swap(u, v);
            char c = map[y * lines + x];
            // The letters are the partners of the marks in kResultMarks from its second place on,
            // so the two strings must keep the same order.
            if (way & 8) c = c == '.' ? c : "OXoxwb"[std::strchr(kResultMarks, c) - kResultMarks - 1];
            turned[v * lines + u] = c;
        }
    }
    return turned;
}

class Counting : public testing::Test {
protected:
    CountedBoard CountMap(const std::string& map) {
        SetBoard(rules, StonesOf(map));
        return Count(*calc, rules);
    }

    std::unique_ptr<CBadukCalcEngine> calc = std::make_unique<CBadukCalcEngine>();
    CBadukEngine rules;
};

}  // namespace

TEST_F(Counting, PositionsAreCountedAsDrawnHoweverTheyAreTurned) {
    const auto positions = AllPositions(COUNTED_POSITIONS);
    ASSERT_FALSE(positions.empty());
    for (const CountedPosition& position : positions) {
        if (position.open) continue;
        const int lines = position.Lines();
        for (int size = lines; size <= (position.grows ? 19 : lines); size += 2) {
            // On enlarged boards a step of 3 gives the ways 0, 3, 6, 9, 12 and 15, which still use
            // each of the four bits.
            for (int way = 0; way < 16 && !HasFailure(); way += size == lines ? 1 : 3) {
                const std::string expected = Turned(position.On(size), size, way);
                const CountedBoard result = CountMap(expected);
                EXPECT_EQ(result.Print(), (CountedBoard{size, expected, {}, {}}.Print()))
                    << position.name << ", way " << way;
            }
        }
    }
}

TEST_F(Counting, AGameCanBeCountedWhenNoMoveDecidesOverAGroup) {
    for (const bool finished : {true, false}) {
        std::ifstream in(finished ? COUNTED_POSITIONS "/finished.txt" : COUNTED_POSITIONS "/unfinished.txt");
        const auto positions = ReadPositions(in);
        ASSERT_FALSE(positions.empty());
        for (const CountedPosition& position : positions) {
            for (int way = 0; way < 16; ++way) {
                // Called for what it leaves behind: IsGyegaStatus is given no board and answers
                // for the position just counted.
                CountMap(Turned(position.map, position.Lines(), way));
                rules.m_nInputCount = rules.m_nBoardSize;
                int unsettled = 0;
                uint8_t map[361];
                EXPECT_EQ(calc->IsGyegaStatus(position.Lines(), 0, &unsettled, map, 0, false), finished)
                    << position.name << ", way " << way;
            }
        }
    }
}

// Two players at one board correct the count by touching a stone.
TEST_F(Counting, AMarkReversesTheVerdictOnAGroupAndASecondMarkRestoresIt) {
    std::ifstream in(COUNTED_POSITIONS "/games.txt");
    g_bHandOverFlag = true;
    for (const CountedPosition& position : ReadPositions(in)) {
        const int lines = position.Lines();
        const CountedBoard before = CountMap(position.map);
        g_nHandOverLine = lines;
        for (int i = 0; i < lines * lines; ++i) {
            const size_t stone = std::string("XOxo").find(before.map[i]);
            if (stone == std::string::npos) continue;
            // The body raises the counter itself: the first round counts with one mark on the
            // stone, the second with two on the same point.
            for (g_ChangePointCount = 0; g_ChangePointCount < 2;) {
                g_ChangePointArray[g_ChangePointCount][0] = i % lines;
                g_ChangePointArray[g_ChangePointCount++][1] = i / lines;
                const CountedBoard marked = CountMap(position.map);
                const bool twice = g_ChangePointCount == 2;
                // Both strings follow the order of "XOxo": a living X must become x after one mark
                // and be X again after two.
                EXPECT_EQ(marked.map[i], (twice ? "XOxo" : "xoXO")[stone]) << position.name << '\n' << marked.Print();
                EXPECT_EQ(marked.map == before.map, twice) << position.name;
            }
        }
    }
    // Later tests count without marks. The checks above do not end the test when they fail, so the
    // globals are still put back.
    g_ChangePointCount = 0;
    g_bHandOverFlag = false;
}

// Random boards full of fights, where the order of the stages matters, and symmetrical boards. The drawn boards are
// ends of games whose counts once differed from side to side by up to sixty points.
TEST_F(Counting, TheSameBoardHasTheSameCountFromEverySide) {
    std::vector<std::string> boards;
    for (const CountedPosition& position : AllPositions(COUNTED_POSITIONS)) {
        if (position.open) boards.push_back(StonesOf(position.map));
    }
    // A fixed seed and plain remainders give the same boards on other platforms too; the
    // distributions of the standard library could differ.
    std::mt19937 random(11);
    for (int round = 0; round < 24; ++round) {
        const int lines = 9 + 2 * (round % 6);
        rules.CalcInit(lines, 0, true);
        // These are attempts, not stones: a move the rules refuse is skipped, but the colour
        // changes all the same. On 9 lines round 0 makes 81 * 1 / 3 = 27 attempts.
        for (int i = lines * lines * (1 + round % 4) / 3, colour = 1; i > 0; --i, colour = 3 - colour) {
            const int x = 1 + static_cast<int>(random() % lines), y = 1 + static_cast<int>(random() % lines);
            if (rules.CalcStone_Check(x, y, colour) != 0) continue;
            rules.CalcAddStone(x, y, colour, true);
            // The first six rounds, one for each size, answer a stone with one of the other colour
            // at the opposite point if the rules allow it.
            const int u = lines + 1 - x, v = lines + 1 - y;
            if (round < 6 && rules.CalcStone_Check(u, v, 3 - colour) == 0) rules.CalcAddStone(u, v, 3 - colour, true);
        }
        std::string board;
        for (int colour : GetBoard(rules).colours) board += ".XO"[colour];
        boards.push_back(board);
    }
    for (const std::string& board : boards) {
        const int lines = ParseBoard(board).lines;
        const CountedBoard first = CountMap(board);
        for (int way = 1; way < 16 && !HasFailure(); ++way) {
            const CountedBoard turned = CountMap(Turned(board, lines, way));
            EXPECT_EQ(turned.map, Turned(first.map, lines, way)) << first.Print() << "way " << way << '\n'
                                                                 << turned.Print();
            // From way 8 on the colours are exchanged, so the score at index 0 of the first board
            // must turn up at index 1.
            EXPECT_EQ(turned.score[way / 8], first.score[0]) << first.Print() << "way " << way;
        }
    }
}

// A count combines several looks, which can hide that one of them has a rule for one colour only.
TEST_F(Counting, ALookHasTheSameRulesForBothColours) {
    calc->m_bOneLook = 1;
    for (const CountedPosition& position : AllPositions(COUNTED_POSITIONS)) {
        const int lines = position.Lines();
        const std::string board = StonesOf(position.map);
        const CountedBoard exchanged = CountMap(Turned(board, lines, 8));
        EXPECT_EQ(exchanged.map, Turned(CountMap(board).map, lines, 8)) << position.name << '\n' << exchanged.Print();
    }
}

// Boards with random stones. Whatever the position, every point gets a code, the position stays as it was, and nothing
// is left over that changes the next count.
TEST_F(Counting, AnyPositionIsCountedAndNothingIsLeftBehind) {
    std::mt19937 random(7);
    for (int round = 0; round < 60; ++round) {
        const int lines = 9 + 2 * (round % 6);
        rules.CalcInit(lines, 0, true);
        for (int i = static_cast<int>(random() % (lines * lines)); i > 0; --i) {
            const int x = 1 + static_cast<int>(random() % lines), y = 1 + static_cast<int>(random() % lines);
            const int colour = 1 + static_cast<int>(random() % 2);
            if (rules.CalcStone_Check(x, y, colour) == 0) rules.CalcAddStone(x, y, colour, true);
        }
        // A copy, while `after` below refers to the live board.
        const BADUK_INFO before = *rules.m_pBadukPan;
        const CountedBoard result = Count(*calc, rules, round % 2);
        const BADUK_INFO& after = *rules.m_pBadukPan;
        EXPECT_FALSE(rules.m_bLocked);
        EXPECT_EQ(std::memcmp(before.m_Stone, after.m_Stone, sizeof after.m_Stone), 0);
        EXPECT_EQ(std::memcmp(before.m_Color, after.m_Color, sizeof after.m_Color), 0);
        EXPECT_EQ(before.m_nCapture1 + before.m_nCapture2, after.m_nCapture1 + after.m_nCapture2);
        for (int i = 0; i < lines * lines; ++i) {
            // The engine's board has a border one point wide: on 9 lines a row takes 11 places,
            // and the first point is at 1 * 11 + 1 = 12.
            const int stone = before.m_Color[(i / lines + 1) * (lines + 2) + i % lines + 1];
            // An empty point may be neutral or either side's territory, but a stone can only be
            // alive or dead in its own colour.
            ASSERT_TRUE(std::strchr(stone == 0 ? ".bw" : stone == 1 ? "Xx" : "Oo", result.map[i])) << result.Print();
        }
        // An engine that has counted nothing yet must agree with the one that went through the
        // rounds before.
        const auto fresh = std::make_unique<CBadukCalcEngine>();
        EXPECT_EQ(Count(*fresh, rules, round % 2).map, result.map);
    }
}
