/*
 * Lists the user's friends and tells the owner the id of the selected one. create() fills the rows
 * and m_Ids in one loop, and GetSendUser() looks up the id by row.
 */
#include "Popups/Friends/GiboSend.h"

#include "Popups/Friends/UserList.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"

CUI_GiboSendPopup* CUI_GiboSendPopup::create() {
    auto* popup = Autoreleased(new CUI_GiboSendPopup);
    popup->MakeFrame({.frame = 3, .title = Txt::SendRecordTitle});
    Make_TextTTF(popup->m_pContentLayer,
                 {.text = Fill(Txt::ChooseRecipient, RECORD_PRICE), .y = -305, .z = 3, .width = 586});
    std::vector<ListedUser> users;
    for (const MYFRIEND_REGIST_INFO& user : Config().lobby.friends) {
        users.push_back({Str(user.nickname), user.rank});
        // Must stay in step with users: the list knows only row numbers, so a friend missing from
        // one of the two would shift the recipient.
        popup->m_Ids.push_back(Str(user.user_id));
    }
    popup->m_pList = Make_UserList(popup->m_pContentLayer, {.y = 20, .height = 520, .empty_text = Text(Txt::NoFriends)},
                                   std::move(users));
    popup->AddButton({.look = kMain, .text = Txt::Ok, .y = 350, .z = 4, .tag = kSend});
    return popup;
}

std::string CUI_GiboSendPopup::GetSendUser() const { return m_pList->selected < 0 ? "" : m_Ids[m_pList->selected]; }
