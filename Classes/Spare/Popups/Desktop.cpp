/*
 * Builds four popups: log-in, language, consent and notifications. Each create function makes the
 * popup, fills in its frame, texts and buttons, and returns it. The language and consent popups
 * hold back the report of a press until a choice is made; the choice is kept in a member that the
 * on_change of their row sets and OnPress tests.
 */
#include "Spare/Popups/Desktop.h"

#include "Net/SocketMng.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/Rows.h"

CUI_Synchronize_PC* CUI_Synchronize_PC::create(bool with_texts) {
    auto* popup = Autoreleased(new CUI_Synchronize_PC);
    popup->Make({.title = Txt::DesktopAccountTitle,
                 .lead = with_texts ? Txt::DesktopLogInText : Txt::None,
                 .note = with_texts ? Txt::DesktopNewPlayer : Txt::None,
                 .leave = Txt::Quit});
    return popup;
}

// The request starts zeroed, and the two codes are narrowed to one byte each. The name goes into
// the configuration as soon as the request is sent, without waiting for an answer; the password is
// not stored here.
void CUI_Synchronize_PC::SendLogin(const std::string& name, const std::string& password) {
    SYNC_PC_REQ request{};
    Put(request.nickname, name);
    Put(request.password, password);
    request.device_code = static_cast<uint8_t>(Account().device_code);
    request.nation_code = static_cast<uint8_t>(NationCode());
    Send(MSG_SYNC_PC_REQ, request);
    Config().login.sync_name = name;
}

CUI_LanguageSelect_PC* CUI_LanguageSelect_PC::create() {
    // The order of the rows on screen. Both the label and on_change go through this table, so the
    // rows can be reordered here alone. Choosing row 0, for example, sets nation to 3.
    static constexpr int kNations[] = {3, 1, 2, 0};
    auto* popup = Autoreleased(new CUI_LanguageSelect_PC);
    popup->MakeFrame({.frame = 3, .title = Txt::DesktopLanguageTitle, .with_close = false});
    std::vector<ChoiceItem> rows;
    for (int i = 0; i < std::ssize(kNations); ++i) {
        const float y = -200 + 130 * static_cast<float>(i);
        Make_Sprite(popup->m_pContentLayer, {.file = "game/single/withplay_setting_1.webp", .y = y, .z = 2});
        // The four rows take the tags 5 to 8 and kOk is 9, so a fifth language would share its tag
        // with the OK button unless kOk is moved.
        rows.push_back({-150, y, kLanguage + i, Numbered(Txt::Language0, kNations[i])});
    }
    Make_ChoiceRow(popup->m_pContentLayer, {.items = rows,
                                            .on_change = [popup](int row) { popup->nation = kNations[row]; },
                                            .dx = 170,
                                            .align = Align::Center,
                                            .size = 36});
    popup->AddButton({.look = kMain, .text = Txt::DesktopLanguageOk, .y = 355, .z = 4, .tag = kOk, .size = 36});
    return popup;
}

void CUI_LanguageSelect_PC::OnPress(int tag) {
    // 0 is a valid nation, so -1 stands for no choice yet. Until there is one, a press gives only
    // a sound and a message.
    if (nation >= 0) return Report(tag);
    My_PlaySound(kClick);
    Alarm_msg(this, Txt::ChooseLanguageFirst, 1.5f);
}

CUI_ConsentPC* CUI_ConsentPC::create() {
    auto* popup = Autoreleased(new CUI_ConsentPC);
    popup->MakeFrame({.frame = 3, .title = Txt::ConsentTitle, .with_close = false});
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::ConsentText, .y = -120, .z = 3, .size = 32, .width = 600});
    // The tick box is a choice row with one item that can be cleared again. Index 0 means ticked,
    // and any other value counts as cleared.
    Make_ChoiceRow(popup->m_pContentLayer, {.items = {{-200, 200, kBox, Txt::ConsentBox}},
                                            .can_clear = true,
                                            .on_change = [popup](int box) { popup->m_bTicked = box == 0; },
                                            .dx = 280,
                                            .width = 450,
                                            .size = 28});
    popup->AddButton({.file = "popup/option/agree_bt_1.webp",
                      .text = Txt::ConsentAgree,
                      .y = 355,
                      .z = 4,
                      .tag = kAgree,
                      .size = 36});
    return popup;
}

void CUI_ConsentPC::OnPress(int tag) {
    // Tested at each press, so a box that was ticked and then cleared holds the button back again.
    if (m_bTicked) return Report(tag);
    My_PlaySound(kClick);
    Alarm_msg(this, Txt::TickBoxFirst, 1.5f);
}

CUI_NotifiSetup* CUI_NotifiSetup::create() {
    auto* popup = Autoreleased(new CUI_NotifiSetup);
    popup->m_nCloseTag = kClose;
    popup->MakeFrame({.title = Txt::NotificationsTitle});
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::NotificationsText, .y = -20, .z = 2, .size = 28, .width = 430});
    popup->AddButton(
        {.file = "popup/popup_bt_5_1.webp", .text = Txt::NotificationsOn, .y = 180, .z = 4, .tag = kSetUp});
    return popup;
}
