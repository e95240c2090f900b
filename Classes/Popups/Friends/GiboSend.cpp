#include "Popups/Friends/GiboSend.h"

#include "Services/Texts.h"
#include "State/ConfigInfo.h"

static void MakeRow(Node* row, int index) {
    const MYFRIEND_REGIST_INFO& user = Config().lobby.friends[index];
    const Size size = row->size();
    const float y = size.h / 2;
    Make_Sprite(row, {.file = "popup/reserve_list_bar.webp", .x = size.w / 2, .y = y, .origin = Origin::Parent});
    Make_TextTTF(row, {.text = RankText(user.rank),
                       .x = size.w / 2 - 244,
                       .y = y,
                       .z = 1,
                       .size = 28,
                       .color = user.rank < 101 ? Rgb{255, 255, 0} : Rgb{255, 127, 40},
                       .origin = Origin::Parent});
    Make_TextTTF(row,
                 {.text = Str(user.nickname), .x = size.w / 2, .y = y, .z = 1, .size = 28, .origin = Origin::Parent});
}

CUI_GiboSendPopup* CUI_GiboSendPopup::create() {
    auto* popup = new CUI_GiboSendPopup;
    popup->autorelease();
    popup->MakeFrame({.frame = 3, .title = Txt::SendRecordTitle});
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::ChooseRecipient, .y = -305, .z = 3, .width = 586});
    popup->m_pList =
        CScrollList::create(popup->m_pContentLayer, {.y = 20,
                                                     .width = 610,
                                                     .height = 520,
                                                     .row_height = 105,
                                                     .z = 3,
                                                     .count = static_cast<int>(Config().lobby.friends.size()),
                                                     .empty_text = Text(Txt::NoFriends),
                                                     .make_row = MakeRow,
                                                     .on_tap = [](int) {},
                                                     .highlight = "popup/reserve_list_select.webp"});
    popup->AddButton({.look = kMain, .text = Txt::Ok, .y = 350, .z = 4, .tag = kSend});
    return popup;
}

// The list may have got shorter since the popup was opened.
std::string CUI_GiboSendPopup::GetSendUser() const {
    const auto& friends = Config().lobby.friends;
    const int row = m_pList->selected;
    return row >= 0 && row < static_cast<int>(friends.size()) ? Str(friends[row].user_id) : std::string();
}
