/*
 * Checks the book of corner openings, both the one in MASTER_JUNGSUK_DATA and small tables built
 * here byte by byte. Moves and Digits translate between paths and short texts, Record and Table
 * write the binary form that LoadFromSimpleData reads, and After walks the book along a path and
 * returns the moves offered next. That walk leaves the book at the end of the path, and
 * GoToChildNode goes on from there, so the order of these calls matters.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/MasterJungsukManager.h"

namespace {

using Path = std::vector<tag_MYNODE_ELEM>;

// "33 52": column and row of each move, black first
Path Moves(const std::string& text) {
    // The colour follows from the number of moves already there: 1 for an even number, 2 for an
    // odd one. A coordinate has one digit, so 9 is the highest.
    Path path;
    for (size_t at = 0; at < text.size(); at += 3)
        path.push_back({uint8_t(text[at] - '0'), uint8_t(text[at + 1] - '0'), uint8_t(1 + path.size() % 2)});
    return path;
}

template <class MOVES>
std::string Digits(const MOVES& moves) {
    std::string text;
    for (const auto& move : moves) text += (text.empty() ? "" : " ") + std::to_string(move.x) + std::to_string(move.y);
    return text;
}

std::vector<tag_MYSGF_ELEM> After(CMasterJungsukManager& book, const Path& path) {
    std::vector<tag_MYSGF_ELEM> list(SGF_LIST_MAX);
    int count = 0;
    book.GetNodeData(static_cast<int>(path.size()), path.data(), &count, list.data());
    list.resize(count);
    return list;
}

std::string Record(const std::string& moves, const std::vector<std::string>& comments = {}) {
    // A record is its kind, the number of moves, a byte y * 21 + x for each move, the number of
    // comments, and for each comment the index of its move and 128 bytes of text filled up with
    // zeros. "33 52" gives 3 * 21 + 3 = 66 and 2 * 21 + 5 = 47. A comment must not be longer than
    // 128, or the length of the padding would wrap around.
    std::string bytes = {JUNGSUK_4_4, static_cast<char>(Moves(moves).size())};
    for (const tag_MYNODE_ELEM& move : Moves(moves)) bytes += static_cast<char>(move.y * 21 + move.x);
    bytes += static_cast<char>(comments.size());
    for (size_t i = 0; i < comments.size(); ++i)
        bytes += char(i) + comments[i] + std::string(128 - comments[i].size(), 0);
    return bytes;
}

std::string Table(const std::vector<std::string>& records) {
    // The number of records takes two bytes, the low one first: 481 is written as 225 and 1. Six
    // zeros complete the header.
    std::string bytes = {static_cast<char>(records.size()), static_cast<char>(records.size() >> 8), 0, 0, 0, 0, 0, 0};
    for (const std::string& record : records) bytes += record;
    return bytes;
}

class JosekiBook : public testing::Test {
protected:
    void SetUp() override { ASSERT_TRUE(m_Book.LoadFromSimpleData(MASTER_JUNGSUK_DATA)); }

    // Every way to the end of a line that the screen offers, mirror images included
    void FindLines(const Path& path, std::vector<Path>& lines) {
        const auto list = After(m_Book, path);
        if (list.empty()) lines.push_back(path);
        for (const tag_MYSGF_ELEM& move : list) {
            EXPECT_FALSE(move.Comment().empty()) << Digits(path);
            Path longer = path;
            longer.push_back({move.x, move.y, move.color});
            FindLines(longer, lines);
        }
    }

    CMasterJungsukManager m_Book;
};

}  // namespace

TEST_F(JosekiBook, HasItsLinesFirstMovesAndReplies) {
    std::vector<int> kinds(5);
    for (const JUNGSUK_RECORD& record : m_Book.m_Records) ++kinds.at(record.kind);
    EXPECT_EQ(kinds, (std::vector{15, 175, 186, 66, 33}));
    EXPECT_EQ(m_Book.m_Records[0].codes, (std::vector{66, 47, 107, 24, 44, 50}));
    EXPECT_EQ(Digits(After(m_Book, {})), "33 23 22 43 42");
    // The second five replies are the first five with column and row exchanged. 22 is its own
    // mirror image and so comes twice, which is why FindLines can reach a line more than once.
    EXPECT_EQ(Digits(After(m_Book, Moves("33"))), "52 53 63 62 22 25 35 36 26 22");
    EXPECT_EQ(Digits(After(m_Book, Moves("23"))), "42 43 52 53");
}

TEST_F(JosekiBook, OnlyLinesThatBeginOnTheDiagonalMayBeMirrored) {
    // The path is record 0 of the book, 33 52 25 31 22 82, mirrored, so its last move is offered
    // as 28.
    EXPECT_EQ(Digits(After(m_Book, Moves("33 25 52 13 22"))).substr(0, 2), "28");
    EXPECT_FALSE(m_Book.GoToChildNode(8, 2, 2)) << "a mirrored line stays mirrored";
    EXPECT_FALSE(m_Book.GoToChildNode(2, 8, 1)) << "the wrong colour";
    EXPECT_TRUE(m_Book.GoToChildNode(2, 8, 2));
    EXPECT_EQ(Digits(After(m_Book, Moves("33 52 25 31 22"))).substr(0, 2), "82") << "and is forgotten afterwards";
    EXPECT_EQ(Digits(After(m_Book, Moves("33 22"))), "32 23") << "either block may be played";
    After(m_Book, Moves("23"));
    EXPECT_FALSE(m_Book.GoToChildNode(2, 4, 2));
}

TEST_F(JosekiBook, GoesOnAlikeWhicheverSideOfAnInvaderIsBlocked) {
    for (const std::string rest : {"", " 23", " 23 34", " 23 24 14"}) {
        Path one = Moves("33 22 32" + rest), other = one;
        // The first two moves lie on the diagonal and are their own mirror images, so the exchange
        // starts at the third.
        for (size_t i = 2; i < other.size(); ++i) std::swap(other[i].x, other[i].y);
        std::set<std::pair<int, int>> answers, mirrored;
        for (const tag_MYSGF_ELEM& move : After(m_Book, one)) answers.emplace(move.x, move.y);
        for (const tag_MYSGF_ELEM& move : After(m_Book, other)) mirrored.emplace(move.y, move.x);
        EXPECT_FALSE(answers.empty());
        EXPECT_EQ(answers, mirrored) << rest;
    }
}

TEST_F(JosekiBook, EveryLineIsLegal) {
    std::vector<Path> lines;
    FindLines({}, lines);
    std::set<std::string> different;
    const auto engine = std::make_unique<CBadukEngine>();
    for (const Path& line : lines) {
        if (!different.insert(Digits(line)).second) continue;
        EXPECT_GE(line.size(), 4u);
        engine->CalcInit(19, 0, true);
        for (const tag_MYNODE_ELEM& move : line) {
            // The book counts points from 0, the engine from 1.
            ASSERT_GE(engine->CalcStone_Check(move.x + 1, move.y + 1, move.color), 0) << Digits(line);
            engine->CalcAddStone(move.x + 1, move.y + 1, move.color, false);
        }
    }
    // A record adds a second, mirrored line when its first move is on the diagonal and its second
    // is not.
    const auto mirrored = std::ranges::count_if(m_Book.m_Records, [](const JUNGSUK_RECORD& record) {
        const auto is_diagonal = [](int code) { return code % JUNGSUK_CODE_ROW == code / JUNGSUK_CODE_ROW; };
        return is_diagonal(record.codes[0]) && !is_diagonal(record.codes[1]);
    });
    EXPECT_EQ(different.size(), m_Book.m_Records.size() + mirrored);
}

TEST(JosekiTable, AMoveKeepsItsFirstCommentWhichMayFillItsField) {
    const std::string full(128, 'a');
    CMasterJungsukManager book;
    EXPECT_TRUE(After(book, {}).empty());
    // The first record creates 33 and 52, the second only 25. So x gives way to the long text, 52
    // stays without a comment although y belongs to it, and z is kept.
    ASSERT_TRUE(book.LoadFromSimpleData(Table({Record("33 52", {full}), Record("33 52 25", {"x", "y", "z"})})));
    EXPECT_EQ(After(book, {}).at(0).Comment(), full);
    EXPECT_EQ(After(book, Moves("33")).at(0).Comment(), "");
    EXPECT_EQ(After(book, Moves("33 52")).at(0).Comment(), "z");
}

TEST(JosekiTable, WhatIsCutShortOrExceedsALimitIsRefused) {
    const std::string good = Record("33 52", {"x"});
    std::string long_line = "33";
    std::vector<std::string> wide;
    // One line gets 51 moves. The other table has 21 replies to 33, which make 42 with their
    // mirror images, more than the 40 allowed below.
    for (int i = 0; i < 50; ++i) long_line += " 11";
    for (int i = 0; i < 21; ++i) wide.push_back(Record("33 " + std::to_string(50 + i)));
    const std::string whole = Table({good, good});
    for (const std::string& table :
         {whole.substr(0, whole.size() - 1), Table({good, Record(long_line)}),
          Table({good, Record("33", std::vector<std::string>(51))}), Table(std::vector(481, good)), Table(wide)}) {
        CMasterJungsukManager book;
        EXPECT_FALSE(book.LoadFromSimpleData(table));
        EXPECT_EQ(Digits(After(book, {})), "33") << "what came before the fault";
        EXPECT_LE(After(book, Moves("33")).size(), 40u);
    }
}
