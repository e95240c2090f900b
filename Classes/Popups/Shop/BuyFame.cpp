/*
 * Lists the fame titles, one to a row, with either the holder's name or a price in stars and a
 * button. The constructor draws everything once from the rankings and the user's stars, so later
 * changes to them do not appear in an open popup. Presses are not handled here: the tag,
 * kFirstTitle plus the title's index, tells the receiver which title is wanted.
 */
#include "Popups/Shop/BuyFame.h"

#include "State/ConfigInfo.h"
#include "UI/Crest.h"

static constexpr Rgb kInk{20, 20, 20};

CUI_BuyFamePopup::CUI_BuyFamePopup() {
    m_bBackKey = true;
    MakeFrame({.frame = 3, .title = Txt::FameTitle});
    const std::vector<S_TITLENAME_INFO> titles = Rankers().fame_titles.Get();
    // A list that is too short, or empty, leaves just the frame. The loop below indexes the list
    // up to FAME_TITLES and relies on this check.
    if (titles.size() < FAME_TITLES) return;
    Make_TextTTF(m_pContentLayer, {.text = Text(Txt::StarsYouHave) + " " + Counted(Config().own.stars, Txt::StarsUnit),
                                   .y = -310,
                                   .z = 3,
                                   .size = 28,
                                   .color = kYellow});
    for (int title = 0; title < FAME_TITLES; ++title) MakeRow(title, Str(titles[title].name));
}

void CUI_BuyFamePopup::MakeRow(int title, const std::string& holder) {
    const float y = -220 + 66.0f * title;
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_table_box.webp", .x = -85, .y = y, .z = 2, .fixed = {450, 60}});
    // Titles count from 0 here, but crests and names from 1.
    Make_Crest(m_pContentLayer, title + 1, CrestSize::Small, {.x = -262, .y = y, .z = 3});
    const auto write = [&](const Wording& text, float x, float width, int size) {
        Make_TextTTF(m_pContentLayer, {.text = text,
                                       .x = x,
                                       .y = y,
                                       .z = 3,
                                       .size = size,
                                       .color = kInk,
                                       .width = width,
                                       .valign = VAlign::Center,
                                       .height = size * 1.5f});
    };
    write(Numbered(Txt::FameName1, title + 1), -153, 130, 20);
    // A title with a holder is not for sale, so its row ends here, without price or button.
    if (!holder.empty()) return write(holder, 25, 215, 28);
    Make_Sprite(m_pContentLayer, {.file = "game/game_top_star_icon.webp", .x = -15, .y = y, .z = 3});
    write(std::to_string(FAME_PRICE), 45, 80, 32);
    // Title 3 gets tag 103. Having exactly FAME_PRICE stars is enough to keep the button on.
    AddButton({.file = "popup/popup_buy_bt_1.webp",
               .text = Txt::BuyTitle,
               .x = 230,
               .y = y,
               .z = 4,
               .tag = kFirstTitle + title,
               .color = kInk,
               .state = Config().own.stars < FAME_PRICE ? ButtonState::Asleep : ButtonState::On});
}
