#include <SDL_image.h>
#include <gtest/gtest.h>

#include <cmath>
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
        m_pPixels = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGB24, 0);
        SDL_FreeSurface(loaded);
        ASSERT_EQ(m_pPixels->w, 1440);
        ASSERT_EQ(m_pPixels->h, 1440);
    }
    void TearDown() override { SDL_FreeSurface(m_pPixels); }

    double Brightness(int x, int y) const {
        const auto* pixel = static_cast<const uint8_t*>(m_pPixels->pixels) + y * m_pPixels->pitch + x * 3;
        return pixel[0] + pixel[1] + pixel[2];
    }
    // How far the line that stands out most lies from `place`; `along` goes from `from` to `to` on the other axis.
    int Offset(bool upright, int place, int from, int to) const {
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
    int first_x, first_y, last_x, last_y;
    Get_Al_ViewPos_ByMultiLine(0, 0, first_x, first_y, kNormal, lines);
    Get_Al_ViewPos_ByMultiLine(lines - 1, lines - 1, last_x, last_y, kNormal, lines);
    for (int i = 0; i < lines; ++i) {
        int x, y;
        Get_Al_ViewPos_ByMultiLine(i, i, x, y, kNormal, lines);
        EXPECT_LE(std::abs(Offset(true, (x + 360) * 2, (first_y + 485) * 2, (last_y + 485) * 2)), 2) << "column " << i;
        EXPECT_LE(std::abs(Offset(false, (y + 485) * 2, (first_x + 360) * 2, (last_x + 360) * 2)), 2) << "row " << i;
    }
}

INSTANTIATE_TEST_SUITE_P(All, BoardPicture,
                         testing::Values(std::pair{"badukpan_1", 19}, std::pair{"badukpan_4", 19},
                                         std::pair{"theme/badukpan_theme_01", 19}, std::pair{"theme/badukpan_theme_02", 19},
                                         std::pair{"badukpan_line_9", 9}, std::pair{"badukpan_line_11", 11},
                                         std::pair{"badukpan_line_13", 13}, std::pair{"badukpan_line_15", 15},
                                         std::pair{"badukpan_line_17", 17}, std::pair{"badukpan_line_19", 19}));
