/*
 * Two popups work together to settle on one nickname and tell the server about it.
 * CUI_Resist_Friend takes a typed name; Ask() checks it, keeps it in m_Nickname and replaces the
 * form with a question, whose confirm button makes OnPress() send the friend request or the block.
 * Search() opens CUI_Register_Search beside the form. That popup sends the typed text, lists the
 * users in the answer and hands the chosen nickname back to the form's field.
 */
#include "Popups/Friends/FriendSearch.h"

#include "Net/SocketMng.h"
#include "Popups/Friends/UserList.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

// The first three run on into CUI_Resist_Friend::Button, so apart from kNameField the form's tags
// lie between kInputBox at 4 and kSearch at 12. kMessage and kResults stay clear of that span.
enum { kInputBox = 4, kHint = 5, kNote = 6, kMessage = 200, kResults = 1000 };
static constexpr int kFriendPlacesItem = 6;

static void Make_NameField(Node* content, CTextFields& fields, float x, float y) {
    Make_Sprite(content, {.file = "popup/myinfo/id_input.webp", .x = x, .y = y, .z = 2, .tag = kInputBox});
    fields.Add(content, {.tag = kNameField,
                         .x = x - 165,
                         .y = y + 30,
                         .width = 330,
                         .height = 60,
                         .size = 30,
                         .placeholder = Text(Txt::NicknameField)});
}

// What is wrong with a typed name
static Txt NameFault(const std::string& name) {
    const int characters = GetUtf8GlyphCount(name);
    if (characters < 1) return Txt::FriendNameEmpty;
    // A long name is refused only when it passes both limits. Twelve Latin letters take 12 bytes
    // and pass, ten Hangul syllables take 30 bytes and pass, eleven take 33 bytes and fail.
    return characters < NICKNAME_MIN || (characters > 10 && name.size() > 30) ? Txt::FriendNameLength : Txt::None;
}

// ---- adding and blocking ----

CUI_Resist_Friend* CUI_Resist_Friend::create() {
    auto* popup = Autoreleased(new CUI_Resist_Friend);
    Node* content = popup->m_pContentLayer;
    popup->MakeFrame({.frame = 2, .title = Txt::AcceptFriend});
    Make_TextTTF(content, {.text = Txt::EnterPlayerName, .y = -100, .z = 3, .tag = kHint});
    Make_NameField(content, popup->m_Fields, 0, -35);
    Make_TextTTF(content, {.text = Text(Txt::FriendLimitBefore) + " " + std::to_string(FRIENDS_MAX) +
                                   Text(Txt::FriendLimitAfter) + Text(Txt::FriendSearchNote),
                           .y = 42,
                           .z = 3,
                           .tag = kNote,
                           .size = 20,
                           .color = kMist});
    const struct {
        int tag;
        const char* file;
        Txt text;
        float y;
    } buttons[] = {{kSearch, "popup/option/baduk_setting2_pw_btn_n.webp", Txt::SearchUser, -200},
                   {kAdd, "popup/option/baduk_kakao_login_n.webp", Txt::AddFriend, 140},
                   {kBlock, "popup/option/block_btn_n.webp", Txt::BlockUser, 260}};
    for (const auto& [tag, file, text, y] : buttons)
        popup->AddButton({.file = file, .text = text, .y = y, .z = 4, .tag = tag, .size = 28});
    popup->m_nEnterTag = kAdd;
    return popup;
}

// The three returns take the buttons of the form; what falls through is the answer to the
// question, sent with the name that Ask() stored. Any tag but kBlockNow ends there as a friend
// request, so a new button needs its own branch above.
void CUI_Resist_Friend::OnPress(int tag) {
    My_PlaySound(kClick);
    m_Fields.Blur();
    if (tag == kSearch) return Search();
    if (tag == kMorePlaces) return OfferPlaces();
    if (tag == kAdd || tag == kBlock) return Ask(tag == kBlock);
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    Put(request.nickname, m_Nickname);
    Send(tag == kBlockNow ? MSG_FRIEND_BLOCK_REQ : MSG_FRIEND_REGIST_REQ, request);
    closePopup();
}

void CUI_Resist_Friend::Ask(bool block) {
    const std::string name = m_Fields.Get();
    Txt fault = NameFault(name);
    if (fault == Txt::None && name == Str(Config().own.nickname)) fault = Txt::CannotAddYourself;
    if (fault != Txt::None) return Director::get().messageBox(Text(fault), "Error");

    // Cut to what the request can hold beside its closing zero, so that the question names the
    // player just as the message will.
    m_Nickname = CutText(name, sizeof(FRIEND_REGIST::nickname) - 1);
    m_Fields.Clear();
    m_nEnterTag = 0;  // the Enter key must not answer the question
    // Has to come before the new buttons are added, because kAddNow and kBlockNow, 9 and 10, also
    // lie between these two tags.
    Remove_Tags(m_pContentLayer, kInputBox, kSearch);
    MakeFrame({.title = block ? Txt::BlockUser : Txt::AddFriend});
    Make_Lines(
        m_pContentLayer, -60, 250,
        {{.text = m_Nickname + Text(block ? Txt::WillBeBlocked : Txt::WillGetRequest),
          .z = 3,
          .size = 28,
          .width = 586},
         {.text = "\n" + Text(block ? Txt::BlockNote : Txt::FriendRequestNote), .z = 3, .size = 20, .width = 586}});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = -150, .y = 190, .z = 4, .tag = m_nCloseTag});
    // The tag carries the choice between adding and blocking over to OnPress(), which has no other
    // record of it.
    AddButton({.look = kMain, .text = Txt::Confirm, .x = 150, .y = 190, .z = 4, .tag = block ? kBlockNow : kAddNow});
    Action_Inout(m_pContentLayer, 0.8f, 1, 0.3f);
}

void CUI_Resist_Friend::Search() {
    // A tag derived from this popup's own lets a second press find the search that is already open
    // instead of stacking another.
    const int search_tag = tag() + 1;
    if (Find_Popup(parent(), search_tag)) return;
    CUI_Register_Search* search = CUI_Register_Search::create();
    // Only a chosen user changes the field; any other result leaves the typed name alone.
    search->showPopup(parent(), {.tag = search_tag, .on_result = [self = Keep(this), search](int result) {
                                     if (result == CUI_Register_Search::kChosen)
                                         self->m_Fields.Set(0, search->nickname);
                                 }});
}

void CUI_Resist_Friend::OfferPlaces() {
    const int price = Config().shop.info.friend_slot_price;
    if (Config().own.gold < price) return Show_Message(this, {.text = Txt::FriendPlacesNeedGold, .tag = kMessage});
    const std::string number = " " + std::to_string(price);
    // The word order depends on the language. With a price of 500, Chinese and English put the
    // number between the question and the gold text; the others put it between the price label and
    // the question.
    const bool price_last = NationCode() == CHINESE || NationCode() == ENGLISH;
    Show_Confirm(this, {.kind = Confirm::BuyFriendPlaces,
                        .text = price_last ? Text(Txt::AskFriendPlaces) + number + " " + Text(Txt::AskFriendPlacesGold)
                                           : Text(Txt::Price) + number + Text(Txt::AskFriendPlaces),
                        .on_result = [](Answer answer) {
                            if (answer == Answer::BuyFriendPlaces)
                                Send(MSG_FRIEND_SLOT_REQ, ITEM_USE{kFriendPlacesItem, 0});
                        }});
}

// ---- searching ----

CUI_Register_Search* CUI_Register_Search::create() {
    auto* popup = Autoreleased(new CUI_Register_Search);
    popup->MakeFrame({.frame = 3, .title = Txt::SearchTitle});
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::SearchHint, .y = -305, .z = 3, .tag = kNote, .width = 586});
    Make_NameField(popup->m_pContentLayer, popup->m_Fields, -100, -223);
    popup->AddButton({.file = "popup/myinfo/baduk_popup_btn_2_n.webp",
                      .text = Txt::Search,
                      .x = 190,
                      .y = -223,
                      .z = 1,
                      .tag = kSearch});
    popup->AddButton({.look = kMain, .text = Txt::Ok, .y = 350, .z = 4, .tag = kChosen});
    popup->m_nEnterTag = kSearch;
    return popup;
}

void CUI_Register_Search::OnPress(int tag) {
    // The nickname is copied before the report, since the callback set in
    // CUI_Resist_Friend::Search() reads it from this popup.
    if (tag == kChosen && Get_SearchIndex() >= 0) {
        nickname = Str(m_Found[Get_SearchIndex()].nickname);
        closePopup();
        return Report(tag);
    }
    My_PlaySound(kClick);
    // OK without a chosen row always yields a fault here, so that press never gets as far as
    // sending a search.
    const Txt fault = tag == kChosen ? Txt::ChoosePlayerFirst : NameFault(m_Fields.Get());
    if (fault != Txt::None) return Alarm_msg(this, fault, 1.5f);
    NICKNAME_REQ request{};
    Put(request.nickname, m_Fields.Get());
    Send(MSG_USER_SEARCH_REQ, request);
}

bool CUI_Register_Search::OnMessage(int id, MsgReader& body) {
    if (id == MSG_USER_SEARCH_NONE_RES) Alarm_msg(this, Txt::SearchFoundNobody, 1);
    if (id != MSG_USER_SEARCH_RES) return id == MSG_USER_SEARCH_NONE_RES;
    int32_t count = 0;
    std::vector<S_SEARCH_USER_INFO> found;
    // The old list stays unless the count and that many records can be read and the count is above
    // zero. The message counts as handled either way.
    if (body.Take(count) && body.Take(found, count) && count > 0) UpdateSeachUser(std::move(found));
    return true;
}

void CUI_Register_Search::UpdateSeachUser(std::vector<S_SEARCH_USER_INFO> found) {
    m_Found = std::move(found);
    std::vector<ListedUser> users;
    for (const S_SEARCH_USER_INFO& user : m_Found) users.push_back({Str(user.nickname), user.rank});
    // The old list goes first because the new one takes the same tag. Rows keep the order of
    // m_Found, which lets OnPress() use the selected row as an index into it.
    Safe_RemoveChildTag(m_pContentLayer, {kResults});
    m_pList = Make_UserList(m_pContentLayer, {.y = 55, .height = 450, .tag = kResults}, std::move(users));
}

void CUI_Register_Search::DeleteSeachUser() {
    m_Fields.Clear();
    Safe_RemoveChildTag(m_pContentLayer, {kInputBox, kSearch});
}

int CUI_Register_Search::Get_SearchIndex() const { return m_pList ? m_pList->selected : -1; }
