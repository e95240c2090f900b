/*
 * Asks whether to view a player's details, and lays out those details in a second popup. That one
 * is filled in a single pass from the record: two tables of counts at the top, then lines of text
 * with rates and averages. The small lambdas in Make() fix the column and style of headings and
 * lines, so a new line needs just its text and height. The divisions guard against a player
 * without games.
 */
#include "Popups/Game/PlayerDetails.h"

#include <cstdio>

#include "Services/Texts.h"

static constexpr Rgb kHeading{255, 255, 0};

CUI_DetailPopup* CUI_DetailPopup::create() {
    auto* popup = Autoreleased(new CUI_DetailPopup);
    popup->Make();
    return popup;
}

void CUI_DetailPopup::Make() {
    MakeFrame({.title = Txt::DetailsTitle});
    Make_TextTTF(m_pContentLayer, {.text = Txt::AskPlayerDetails, .y = -40, .z = 2, .size = 28, .width = 550});
    AddButton({.look = kSecond, .text = Txt::No, .x = -150, .y = 190, .z = 3, .tag = kCancel});
    AddButton({.look = kMain, .text = Txt::View, .x = 150, .y = 190, .z = 3, .tag = kView});
}

CUI_DetailUserInfo* CUI_DetailUserInfo::create(const S_RES_USER_DETAILINFO& details, const std::string& name) {
    auto* popup = Autoreleased(new CUI_DetailUserInfo);
    popup->Make(details, name);
    return popup;
}

// The product is taken in 64 bits, because part * 100 would overflow an int from 21474837 on. The
// result is cut, not rounded: 2 of 3 gives 66. With nothing played it is 0.
static int Percent(int part, int whole) { return whole == 0 ? 0 : static_cast<int>(int64_t{part} * 100 / whole); }

void CUI_DetailUserInfo::MakeTable(float heading_y, float value_y, float left, float step,
                                   std::initializer_list<std::pair<Txt, int>> columns) {
    // x is the middle of a column and moves on by step, which is also the width of the texts. Six
    // columns from -250 with step 100 end at 250, so the table is centred; a further column needs
    // a new left and step.
    float x = left;
    for (const auto& [key, value] : columns) {
        Make_TextTTF(
            m_pContentLayer,
            {.text = key, .x = x, .y = heading_y, .z = 3, .size = NationCode() == ENGLISH ? 20 : 24, .width = step});
        Make_TextTTF(m_pContentLayer, {.text = std::to_string(value), .x = x, .y = value_y, .z = 3, .width = step});
        x += step;
    }
}

void CUI_DetailUserInfo::Make(const S_RES_USER_DETAILINFO& d, const std::string& name) {
    MakeFrame({.frame = 3, .title = Txt::DetailsTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_detailuserinfo_box.webp", .y = -144, .z = 2});
    Make_TextTTF(m_pContentLayer,
                 {.text = "- " + name + " -", .y = -345, .z = 3, .size = 28, .color = kHeading, .width = 500});

    const auto heading = [this](Txt key, float y, Rgb color) {
        Make_TextTTF(m_pContentLayer,
                     {.text = key, .x = 5, .y = y, .z = 3, .color = color, .align = Align::Left, .width = 600});
    };
    heading(Txt::DetailsByResult, -306, kBrass);
    MakeTable(-258, -204, -250, 100,
              {{Txt::DetailsPoints, d.by_points},
               {Txt::DetailsResign, d.by_giveup},
               {Txt::DetailsTime, d.by_time},
               {Txt::DetailsOffline, d.by_line},
               {Txt::DetailsDraw, d.draws},
               {Txt::DetailsVoid, d.voids}});
    heading(Txt::DetailsBySide, -132, kBrass);
    MakeTable(-87, -33, -200, 200,
              {{Txt::DetailsBlack, d.side_black},
               {Txt::DetailsWhite, d.side_white},
               {Txt::DetailsHandicap, d.side_handicap}});

    const auto line = [this](const std::string& text, float y) {
        Make_TextTTF(m_pContentLayer,
                     {.text = text, .x = 5, .y = y, .z = 3, .align = Align::Left, .width = 600, .height = 32});
    };
    // Builds a text such as "(3/4) 75" between the name of the side and the percent sign.
    const auto rate = [](Txt key, int won, int played) {
        return Text(key) + " (" + std::to_string(won) + "/" + std::to_string(played) + ") " +
               std::to_string(Percent(won, played)) + Text(Txt::Percent);
    };
    heading(Txt::DetailsWinRate, 35, kHeading);
    line(rate(Txt::DetailsAsBlack, d.black_wins, d.black_games), 65);
    line(rate(Txt::DetailsAsWhite, d.white_wins, d.white_games), 95);

    heading(Txt::DetailsManners, 165, kHeading);
    line(Text(Txt::DetailsFinished) + " " + std::to_string(Percent(d.finished, d.games)) + Text(Txt::Percent), 195);
    line(Text(Txt::DetailsLeftEarly) + " " + std::to_string(d.left_early), 230);

    char number[32];
    heading(Txt::DetailsMore, 300, kHeading);
    // The 0 is converted to double because the other branch is one, so it fits %.2f and prints
    // 0.00. 500 moves in 3 games print 166.67.
    std::snprintf(number, sizeof number, "%.2f",
                  d.games < 1 ? 0 : static_cast<double>(d.moves) / static_cast<double>(d.games));
    line(Text(Txt::DetailsMovesPerGame) + " " + number, 330);
    line(Text(Txt::DetailsBestStreak) + " " + std::to_string(d.best_streak) + Text(Txt::DetailsStreakWins) + ", " +
             Text(Txt::DetailsWorstStreak) + " " + std::to_string(d.worst_streak) + Text(Txt::DetailsStreakLosses),
         360);
    // mean_margin is kept in tenths: 75 prints 7.5. Dividing by 10.0 and not by 10 keeps the
    // decimal.
    std::snprintf(number, sizeof number, "%.1f", d.mean_margin / 10.0);
    line(Text(Txt::DetailsCounted) + " " + std::to_string(d.counted_games) + Text(Txt::DetailsInAll) + ", " +
             Text(Txt::DetailsMargin) + " " + number + Text(Txt::DetailsMarginUnit),
         390);
}
