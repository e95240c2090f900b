/*
 * Checks the way of the texts from the table to the app. Some tests load a language and compare
 * what the app returns with the table or with the price constants. Others write a small faulty
 * table into a temporary folder, run ./make_texts on it and expect a failure that names the fault.
 * The program is found by relative path, so the working folder matters.
 */
#include <gtest/gtest.h>

#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>
#include <vector>

#include "Services/Texts.h"
#include "State/Offers.h"

namespace fs = std::filesystem;

namespace {

// The tests read cells by position: 0 is the key, 1 the name, and 5 to 8 are the four languages.
constexpr const char* kHead = "key\tname\tsize\tspace\tbytes\tkor\tchn\tjpn\teng\twhere\n";

struct Answer {
    int status;
    std::string said;
};

// Standard error is merged into the output, since the tests search one text for the message. The
// status is that of pclose, 0 only for a run that ended with 0.
Answer MakeTexts(const std::string& words) {
    FILE* pipe = popen(("./make_texts " + words + " 2>&1").c_str(), "r");
    std::string said;
    for (int c; (c = std::fgetc(pipe)) != EOF;) said += static_cast<char>(c);
    return {pclose(pipe), said};
}

class TextTable : public testing::Test {
protected:
    TextTable() { fs::create_directories(folder); }
    ~TextTable() override { fs::remove_all(folder); }
    std::string Write(const std::string& name, const std::string& content) {
        std::ofstream(folder / name) << content;
        return (folder / name).string();
    }
    const fs::path folder = fs::temp_directory_path() / ("texts" + std::to_string(::getpid()));
};

}  // namespace

// Blanks at the edges, line breaks and signs of XML have to survive the way from the table to the screen.
TEST(Texts, EveryTextArrivesAsTheTableHasIt) {
    // The table is read here without the help of make_texts, so that a mistake in the program
    // cannot hide itself. A lone "-" means an empty text, \n a line break and \s a blank: "\sOK"
    // becomes " OK".
    std::ifstream in(TEXT_TABLE);
    std::vector<std::vector<std::string>> rows;
    std::string line;
    std::getline(in, line);
    while (std::getline(in, line)) {
        std::istringstream cells(line);
        rows.emplace_back();
        for (std::string cell; std::getline(cells, cell, '\t');) {
            if (cell == "-") cell.clear();
            for (size_t at; (at = cell.find("\\n")) != cell.npos;) cell.replace(at, 2, 1, '\n');
            for (size_t at; (at = cell.find("\\s")) != cell.npos;) cell.replace(at, 2, 1, ' ');
            rows.back().push_back(cell);
        }
    }
    // An unreadable table would leave no rows, and the loops below would pass without comparing
    // anything.
    ASSERT_GT(rows.size(), 1000u);
    // A cell such as "=Match" borrows the text of the row named Match, in the same language. This
    // has to happen before the comparison, as the app returns the borrowed text.
    for (auto& row : rows)
        for (size_t i = 5; i < 9; ++i)
            for (const auto& other : rows)
                if (row[i] == "=" + other[1]) row[i] = other[i];
    // Languages 0 to 3 match cells 5 to 8, hence row[5 + nation].
    for (int nation = 0; nation < 4; ++nation) {
        Load_Language(nation);
        for (const auto& row : rows) {
            if (row[5 + nation].find('{') != std::string::npos) continue;  // a number stands in its place
            EXPECT_EQ(Get_DataText(row[0]), row[5 + nation]) << row[0] << " of " << nation;
        }
    }
}

TEST(Texts, PricesAreThoseOfTheServer) {
    Load_Language(ENGLISH);
    EXPECT_EQ(Text(Txt::ThemePrice), "It costs " + std::to_string(THEME_PRICE) + " coins.");
    // The expected text is built from the constant, including the singular: a price of 1 reads "(1
    // coin)".
    EXPECT_EQ(Text(Txt::DetailsPrice),
              "(" + std::to_string(DETAILS_PRICE) + (DETAILS_PRICE == 1 ? " coin)" : " coins)"));
    Load_Language(KOREAN);
    EXPECT_EQ(Text(Txt::TakeBackForGold), "골드 " + std::to_string(TAKE_BACK_PRICE[PAY_GOLD]) + "개 사용");
}

TEST_F(TextTable, StopsTheBuildWithTheKeyOfAFaultyText) {
    // Each table breaks one rule, and the message must name the key and mostly the language. With
    // a limit of 7 bytes, for example, the Korean word passes with two letters of three bytes
    // each, while "Emperors" fails with 8.
    const struct {
        const char *rows, *said;
    } cases[] = {
        {"list1\tMatch\t24\t100\t-\t대국\t\t対局\tMatch\tx\n", "\"list1\" has no text in chn"},
        {"list1\tMatch\t24\t100\t-\t대국\t对局\tMatch\tx\n", "\"list1\" has 9 cells"},
        {"list1\tMatch\t24\t-\t-\ta\tb\tc\t=Mtach\tx\n", "\"list1\" in eng has \"=Mtach\""},
        {"list1\tMatch\t24\t-\t-\t{THEME_PRISE}\tb\tc\td\tx\n", "\"list1\" in kor has \"{THEME_PRISE}\""},
        {"list1\tMatch\t24\t-\t-\t%d분\t%d分\t分\t%d min\tx\n", "\"list1\" in jpn takes"},
        {"list1\tMatch\t24\t-\t-\t%s %d\t%d %s\t%s %d\t%s %d\tx\n", "\"list1\" in chn takes"},
        {"list1\tMatch\t24\t-\t7\t왕관\t王冠\t王冠\tEmperors\tx\n", "\"list1\" in eng has 8 bytes"},
        {"list1\tMatch\t24\t100\t-\t대국\t对局\tコンピュータと対局\tMatch\tx\n", "\"list1\" in jpn does not fit"},
        {"list1\tMatch\t24\t100x2\t-\t대국\t对局\t対局\tOne two three four five six\tx\n",
         "\"list1\" in eng does not fit"},
        {"list1\tMatch\t24\t-\t-\ta\tb\tc\td\tx\nlist1\tMatch\t24\t-\t-\ta\tb\tc\td\tx\n", "\"list1\" is there twice"},
    };
    for (const auto& [rows, said] : cases) {
        const std::string table = Write("table.tsv", std::string(kHead) + rows);
        // TEXT_FONT has to be a string literal, because it is joined to the blanks around it
        // before anything is added.
        const Answer answer = MakeTexts(table + " " TEXT_FONT " " + (folder / "xml").string());
        EXPECT_NE(answer.status, 0) << said;
        EXPECT_NE(answer.said.find(said), std::string::npos) << answer.said;
        // A faulty table must not leave even the output folder behind.
        EXPECT_FALSE(fs::exists(folder / "xml")) << said;
    }
}

TEST_F(TextTable, RefusesNamesThatWouldFindTheWrongText) {
    const struct {
        const char *first, *second, *said;
    } cases[] = {{"Rain", "Rain", "the name Rain is there twice"}, {"Animal1", "Animal3", "before Animal3 have a gap"}};
    for (const auto& [first, second, said] : cases) {
        const std::string rest = "\t24\t-\t-\ta\tb\tc\td\tx\n";
        // The inner brackets make a std::string first; kHead + "one\t" alone would try to add two
        // pointers.
        const std::string table = Write("table.tsv", kHead + ("one\t" + (first + rest)) + "two\t" + second + rest);
        const Answer answer = MakeTexts("--names " + table + " " + (folder / "Names.h").string());
        EXPECT_NE(answer.status, 0) << said;
        EXPECT_NE(answer.said.find(said), std::string::npos) << answer.said;
    }
}

TEST(Texts, ANumberFindsOnlyTextsOfItsFamily) {
    EXPECT_STREQ(TextKey(Numbered(Txt::Animal1, 12)), "animal_12");
    EXPECT_STREQ(TextKey(Numbered(Txt::EndKind9, 0)), "resulttype_0");
    // The animals run from 1 to 12, so the numbers on both sides of that range give None, and so
    // does a huge one. The line above shows that a family may start at 0 and be named by another
    // of its members.
    for (int number : {-1, 0, 13, 14, 1 << 30}) EXPECT_EQ(Numbered(Txt::Animal1, number), Txt::None) << number;
}
