/*
 * Shows the points won and, in brackets below, the limit for one chance. Both lines are put
 * together once, in Make(), with the limit read from Config() at that moment.
 */
#include "Popups/Game/LuckyPoint.h"

#include "Services/Texts.h"
#include "State/ConfigInfo.h"

CUI_Lucky_Point* CUI_Lucky_Point::create(int points) {
    auto* popup = Autoreleased(new CUI_Lucky_Point);
    popup->Make(points);
    return popup;
}

void CUI_Lucky_Point::Make(int points) {
    m_nCloseTag = 1;
    MakeFrame({.title = Txt::Notice});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70});
    const std::string won = Text(Txt::LuckyEarnedBefore) + " " + std::to_string(points) + Text(Txt::LuckyEarnedAfter);
    const std::string limit = "(" + Text(Txt::LuckyEarnedBefore) + " " + std::to_string(Config().limits.lucky_limit) +
                              Text(Txt::LuckyPerChance) + ")";
    Make_TextTTF(m_pContentLayer, {.text = won, .y = -116, .z = 1, .size = 22, .width = 560});
    Make_TextTTF(m_pContentLayer, {.text = limit, .y = -55, .z = 1, .size = 20, .color = kMist, .width = 560});
    // Ok carries the tag that was stored as m_nCloseTag, so the two cannot drift apart if the
    // number changes.
    AddButton({.look = kMain, .text = Txt::Ok, .y = 190, .z = 3, .tag = m_nCloseTag});
}
