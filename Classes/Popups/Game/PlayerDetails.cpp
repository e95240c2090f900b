#include "Popups/Game/PlayerDetails.h"

#include <cstdio>

#include "Services/Texts.h"

static constexpr Rgb kHeading{255, 255, 0};

CUI_DetailPopup* CUI_DetailPopup::create() {
    auto* popup = new CUI_DetailPopup;
    popup->autorelease();
    popup->Make();
    return popup;
}

void CUI_DetailPopup::Make() {
    MakeFrame({.title = Text("detailuserinfo")});
    Make_TextTTF(m_pContentLayer, {.text = Text("detailpopup1"), .y = -40, .z = 2, .size = 28, .width = 550});
    AddButton({.file = "common/button/baduk_popup_btn_7_n.webp",
               .text = Text("aiplay12"),
               .x = -150,
               .y = 190,
               .z = 3,
               .tag = kCancel});
    AddButton({.file = "common/button/baduk_popup_btn_6_n.webp",
               .text = Text("unity_ad7"),
               .x = 150,
               .y = 190,
               .z = 3,
               .tag = kView});
}

CUI_DetailUserInfo* CUI_DetailUserInfo::create(const S_RES_USER_DETAILINFO& details, const std::string& name) {
    auto* popup = new CUI_DetailUserInfo;
    popup->autorelease();
    popup->Make(details, name);
    return popup;
}

static int Percent(int part, int whole) { return whole == 0 ? 0 : static_cast<int>(int64_t{part} * 100 / whole); }

void CUI_DetailUserInfo::MakeTable(float heading_y, float value_y, float left, float step,
                                   std::initializer_list<std::pair<const char*, int>> columns) {
    float x = left;
    for (const auto& [key, value] : columns) {
        Make_TextTTF(
            m_pContentLayer,
            {.text = Text(key), .x = x, .y = heading_y, .z = 3, .size = NationCode() == 3 ? 20 : 24, .width = step});
        Make_TextTTF(m_pContentLayer, {.text = std::to_string(value), .x = x, .y = value_y, .z = 3, .width = step});
        x += step;
    }
}

void CUI_DetailUserInfo::Make(const S_RES_USER_DETAILINFO& d, const std::string& name) {
    MakeFrame({.frame = 3, .title = Text("detailuserinfo")});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_detailuserinfo_box.webp", .y = -144, .z = 2});
    Make_TextTTF(m_pContentLayer,
                 {.text = "- " + name + " -", .y = -345, .z = 3, .size = 28, .color = kHeading, .width = 500});

    const auto heading = [this](const char* key, float y, Rgb color) {
        Make_TextTTF(m_pContentLayer,
                     {.text = Text(key), .x = 5, .y = y, .z = 3, .color = color, .align = Align::Left, .width = 600});
    };
    heading("detailuserinfo1", -306, kBrass);
    MakeTable(-258, -204, -250, 100,
              {{"detailuserinfo2", d.by_points},
               {"detailuserinfo3", d.by_giveup},
               {"detailuserinfo4", d.by_time},
               {"detailuserinfo5", d.by_line},
               {"detailuserinfo6", d.draws},
               {"detailuserinfo7", d.voids}});
    heading("detailuserinfo8", -132, kBrass);
    MakeTable(
        -87, -33, -200, 200,
        {{"detailuserinfo9", d.side_black}, {"detailuserinfo10", d.side_white}, {"detailuserinfo11", d.side_handicap}});

    const auto line = [this](const std::string& text, float y) {
        Make_TextTTF(m_pContentLayer,
                     {.text = text, .x = 5, .y = y, .z = 3, .align = Align::Left, .width = 600, .height = 32});
    };
    const auto rate = [](const char* key, int won, int played) {
        return Text(key) + " (" + std::to_string(won) + "/" + std::to_string(played) + ") " +
               std::to_string(Percent(won, played)) + Text("list319");
    };
    heading("detailuserinfo12", 35, kHeading);
    line(rate("detailuserinfo13", d.black_wins, d.black_games), 65);
    line(rate("detailuserinfo14", d.white_wins, d.white_games), 95);

    heading("detailuserinfo15", 165, kHeading);
    line(Text("detailuserinfo16") + " " + std::to_string(Percent(d.finished, d.games)) + Text("list319"), 195);
    line(Text("detailuserinfo17") + " " + std::to_string(d.left_early), 230);

    char number[32];
    heading("detailuserinfo19", 300, kHeading);
    std::snprintf(number, sizeof number, "%.2f",
                  d.games < 1 ? 0 : static_cast<double>(d.moves) / static_cast<double>(d.games));
    line(Text("detailuserinfo20") + " " + number, 330);
    line(Text("detailuserinfo21") + " " + std::to_string(d.best_streak) + " " + Text("detailuserinfo21_1") + ", " +
             Text("detailuserinfo21_2") + " " + std::to_string(d.worst_streak) + Text("detailuserinfo21_3"),
         360);
    std::snprintf(number, sizeof number, "%.1f", d.mean_margin / 10.0);
    line(Text("detailuserinfo22") + " " + std::to_string(d.counted_games) + " " + Text("detailuserinfo22_1") + ", " +
             Text("detailuserinfo22_2") + " " + number + Text("detailuserinfo22_3"),
         390);
}
