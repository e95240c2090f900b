/*
 * Checks the board pictures against the geometry that places the stones, and checks the program
 * that draws pictures from a table. The first part loads each board, looks for the most striking
 * line near each computed place and measures how far off it is. The second part writes small
 * tables into a folder of its own, runs ./make_pictures as a separate process and judges its exit
 * status, its output and the files it leaves. Both use relative paths, so the tests have to start
 * in the folder that holds assets and the program.
 */
#include <SDL_image.h>
#include <gtest/gtest.h>

#include <unistd.h>

#include <cmath>
#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

#include "GameLogic/BoardGeometry.h"

// A board's lines must run under the points where stones are put. The picture holds two pixels a unit and its centre
// stands 125 units above the window's.
class BoardPicture : public testing::TestWithParam<std::pair<std::string, int>> {
protected:
    void SetUp() override {
        const std::string file = "assets/game/" + GetParam().first + ".jpg";
        SDL_Surface* loaded = IMG_Load(file.c_str());
        ASSERT_NE(loaded, nullptr) << file;
        // Brightness reads three bytes a pixel, so whatever format the loader chose is converted
        // first. The size is checked because the conversion from units to pixels in the test holds
        // for 1440 by 1440 only.
        m_pPixels = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGB24, 0);
        SDL_FreeSurface(loaded);
        ASSERT_EQ(m_pPixels->w, 1440);
        ASSERT_EQ(m_pPixels->h, 1440);
    }
    // This also runs when SetUp has failed; SDL_FreeSurface accepts the null pointer that is left
    // then.
    void TearDown() override { SDL_FreeSurface(m_pPixels); }

    double Brightness(int x, int y) const {
        // Rows may be padded, so the step from one row to the next is the pitch and not three
        // times the width. The result runs from 0 to 765.
        const auto* pixel = static_cast<const uint8_t*>(m_pPixels->pixels) + y * m_pPixels->pitch + x * 3;
        return pixel[0] + pixel[1] + pixel[2];
    }
    // How far the line that stands out most lies from `place`; `along` goes from `from` to `to` on the other axis.
    int Offset(bool upright, int place, int from, int to) const {
        // Adds up the brightness along 25 parallel lines, from 12 pixels before the place to 12
        // after it. The sum furthest from the mean wins, so a line may be darker or lighter than
        // the wood. If entry 15 wins, the answer is 3. The place must lie at least 12 pixels
        // inside the picture.
        std::vector<double> sums;
        double mean = 0;
        for (int offset = -12; offset <= 12; ++offset) {
            double sum = 0;
            for (int along = from; along < to; ++along)
                sum += upright ? Brightness(place + offset, along) : Brightness(along, place + offset);
            sums.push_back(sum);
            mean += sum / 25;
        }
        int best = 0;
        for (int i = 1; i < 25; ++i)
            if (std::abs(sums[i] - mean) > std::abs(sums[best] - mean)) best = i;
        return best - 12;
    }

    SDL_Surface* m_pPixels = nullptr;
};

TEST_P(BoardPicture, LinesRunUnderTheStones) {
    const int lines = GetParam().second;
    // The first and the last point bound the stretch that Offset adds up, so the margin outside
    // the grid does not blur the result.
    int first_x, first_y, last_x, last_y;
    Get_Al_ViewPos_ByMultiLine(0, 0, first_x, first_y, kNormal, lines);
    Get_Al_ViewPos_ByMultiLine(lines - 1, lines - 1, last_x, last_y, kNormal, lines);
    for (int i = 0; i < lines; ++i) {
        int x, y;
        Get_Al_ViewPos_ByMultiLine(i, i, x, y, kNormal, lines);
        // Turns units from the window's centre into pixels: x = 0 gives column 720, and y = -125
        // gives row 720, the middle of the picture. The tolerance of 2 pixels is one unit.
        EXPECT_LE(std::abs(Offset(true, (x + 360) * 2, (first_y + 485) * 2, (last_y + 485) * 2)), 2) << "column " << i;
        EXPECT_LE(std::abs(Offset(false, (y + 485) * 2, (first_x + 360) * 2, (last_x + 360) * 2)), 2) << "row " << i;
    }
}

INSTANTIATE_TEST_SUITE_P(All, BoardPicture,
                         testing::Values(std::pair{"badukpan_1", 19}, std::pair{"badukpan_4", 19},
                                         std::pair{"theme/badukpan_theme_01", 19},
                                         std::pair{"theme/badukpan_theme_02", 19}, std::pair{"badukpan_line_9", 9},
                                         std::pair{"badukpan_line_11", 11}, std::pair{"badukpan_line_13", 13},
                                         std::pair{"badukpan_line_15", 15}, std::pair{"badukpan_line_17", 17},
                                         std::pair{"badukpan_line_19", 19}));

// The program that draws the pictures, on a small table of its own
class PictureTable : public testing::Test {
protected:
    // The folder is initialised before this body runs, although it is declared at the end of the
    // class. The process number in its name keeps test runs at the same time apart.
    PictureTable() {
        std::filesystem::create_directories(folder + "/Classes");
        Write("palette.tsv",
              "name\thex\tuse\nember\t#B4530A\t\nriver\t#2A6790\t\nslate\t#22303B\t\nmist\t#9DB0BC\t\nshell\t#"
              "F6F0E2\t\n");
    }
    ~PictureTable() override { std::filesystem::remove_all(folder); }
    void Write(const std::string& name, const std::string& content) { std::ofstream(folder + "/" + name) << content; }
    void WriteTable(const std::string& rows) { Write("pictures.tsv", "path\twidth\theight\tdrawing\tinks\n" + rows); }
    // Returns the status from pclose, which is 0 only if the program ended with 0, and all it
    // said, errors included. The character is kept as an int so that EOF differs from the byte
    // 255.
    std::pair<int, std::string> Run(const std::string& words) {
        FILE* pipe = popen(("./make_pictures " + folder + " " + words + " 2>&1").c_str(), "r");
        std::string said;
        for (int c; (c = std::fgetc(pipe)) != EOF;) said += static_cast<char>(c);
        return {pclose(pipe), said};
    }
    const std::string folder = std::filesystem::temp_directory_path() / ("pictures" + std::to_string(::getpid()));
};

TEST_F(PictureTable, OnlyChangedRowsAreDrawnAgain) {
    const std::string out = folder + "/out";
    // The steps share one output folder, so their order matters. {1..2} stands for two pictures,
    // which makes three in the first step. The second step repeats the table and draws nothing.
    // The third changes one height, 40 to 50, and drops two2.png, so one of the two remaining
    // pictures is drawn.
    const std::pair<const char*, const char*> steps[] = {
        {"a/one.webp\t80\t40\tbutton ember\t\na/two{1..2}.png\t80\t40\tbutton river\t\n", "3 of 3 drawn"},
        {"a/one.webp\t80\t40\tbutton ember\t\na/two{1..2}.png\t80\t40\tbutton river\t\n", "0 of 3 drawn"},
        {"a/one.webp\t80\t50\tbutton ember\t\na/two1.png\t80\t40\tbutton river\t\n", "1 of 2 drawn"},
    };
    for (const auto& [rows, said] : steps) {
        WriteTable(rows);
        const auto answer = Run("draw " + out);
        EXPECT_EQ(answer.first, 0);
        EXPECT_NE(answer.second.find(said), std::string::npos) << answer.second;
    }
    EXPECT_FALSE(std::filesystem::exists(out + "/a/two2.png")) << "no row names it any more";
    // An unchanged row is not enough to skip the drawing: the picture itself must still be there.
    std::filesystem::remove(out + "/a/one.webp");
    EXPECT_NE(Run("draw " + out).second.find("1 of 2 drawn"), std::string::npos);
}

TEST_F(PictureTable, SaysWhatIsWrongInOneLine) {
    // An empty last text marks a case that has to succeed; the others must fail and say these
    // words. A %d in the code is met by a numbered range such as b_{1..3}, but not by a table
    // without one.
    const struct {
        const char *row, *code, *task, *said;
    } cases[] = {
        {"a/one.webp\t80\t40\tbutton ember\twhite\n", "\"a/one.webp\"", "check", ""},
        {"a/one.webp\t80\t40\tbutton ember\t\n", "\"a/none.webp\"", "check",
         "Scene.cpp:1: error: no picture \"a/none.webp\""},
        {"a/b_{1..3}.webp\t80\t40\tbutton ember\t\n", "\"a/b_%d.webp\"", "check", ""},
        {"a/one.webp\t80\t40\tbutton ember\t\n", "\"a/b_%d.webp\"", "check", "no picture \"a/b_%d.webp\""},
        {"a/one.webp\t80\t40\tbuton ember\t\n", "", "draw", "asks for the drawing \"buton\""},
        {"a/one.webp\t80\t40\tbutton embr\t\n", "", "draw", "no colour \"embr\""},
        {"a/one.webp\t80\tbutton ember\t\n", "", "draw", "pictures.tsv:2: a row needs"},
        {"a/one.webp\t80\t40\tbutton ember\tember\n", "", "contrast", "a/one.webp: ember text has a contrast of"},
    };
    for (const auto& [row, code, task, said] : cases) {
        WriteTable(row);
        Write("Classes/Scene.cpp", code);
        // Only check and draw take a folder; contrast works on the table alone.
        const std::string where = std::string(task) == "check"  ? folder + "/Classes"
                                  : std::string(task) == "draw" ? folder + "/out"
                                                                : "";
        const auto [status, text] = Run(std::string(task) + " " + where);
        // Status and message are tied together: success is expected exactly when no message is.
        // The search below finds an empty text anywhere, so it decides nothing in those cases.
        EXPECT_EQ(status == 0, *said == 0) << row << code << text;
        EXPECT_NE(text.find(said), std::string::npos) << text;
    }
}
