#include "Popups/Account/Account.h"

#include "Engine/Director.h"
#include "Net/SocketMng.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"

static constexpr Rgb kHeading{255, 255, 125};
static constexpr const char* kMainButton = "common/button/baduk_popup_btn_6_n.webp";
static constexpr const char* kOtherButton = "common/button/baduk_popup_btn_7_n.webp";

static ButtonSpec WithCaption(const char* file, const char* key, float x, float y, int tag, int size = 28) {
    return {.file = file, .text = Text(key), .x = x, .y = y, .z = 4, .tag = tag, .size = size};
}

template <class POPUP>
static POPUP* NewPopup() {
    auto* popup = new POPUP;
    popup->autorelease();
    return popup;
}

// ---- CUI_Ver_CheckPopup ----

CUI_Ver_CheckPopup* CUI_Ver_CheckPopup::create(Kind kind, const std::vector<Line>& lines) {
    auto* popup = NewPopup<CUI_Ver_CheckPopup>();
    popup->Make(kind, lines);
    return popup;
}

void CUI_Ver_CheckPopup::Make(Kind kind, const std::vector<Line>& lines) {
    MakeFrame({.title = Text("list50")});
    for (const Line& line : lines)
        Make_TextTTF(m_pContentLayer, {.text = line.text, .y = line.y, .z = 1, .size = line.size, .width = 600});
    switch (kind) {
        case kNewerServer: AddButton(WithCaption(kMainButton, "warning1", 0, 150, kStore, 24)); break;
        case kWarning:
            AddButton(WithCaption(kMainButton, "warning1", -150, 150, kStore, 24));
            AddButton(WithCaption(kOtherButton, "warning2", 150, 150, kGoOn, 24));
            break;
        default:
            AddButton(WithCaption(kMainButton, "warning1", -150, 150, kStore, 24));
            AddButton(WithCaption(kOtherButton, "warning3", 150, 150, kGiveUp, 24));
    }
}

// ---- CUI_Synchronize ----

CUI_Synchronize* CUI_Synchronize::create(Layout layout) {
    auto* popup = NewPopup<CUI_Synchronize>();
    popup->Make(layout);
    return popup;
}

void CUI_Synchronize::MakeOffer(float y, const char* heading, const ButtonSpec& button) {
    Make_Lines(m_pContentLayer, y, 120,
               {{.text = Text(heading), .z = 2, .size = ByNation(28, 24, 24, 24), .color = kHeading, .width = 600},
                {.text = Text("synchonize21"), .z = 2, .size = 20, .width = 600}});
    AddButton(button);
}

void CUI_Synchronize::Make(Layout layout) {
    const bool first = layout == kFirstOffer;
    MakeFrame({});
    MakeOffer(-150, "synchonize18",
              WithCaption("popup/option/baduk_setting2_help_btn_n.webp", first ? "synchonize1" : "synchonize3", 0, -30,
                          first ? kNewAccount : kKeepAccount));
    MakeOffer(90, "synchonize19",
              WithCaption("popup/option/baduk_setting2_pw_btn_n.webp", first ? "synchonize2" : "synchonize2_1", 0, 210,
                          kOtherAccount, first ? ByNation(28, 28, 20, 24) : 28));
    if (NationCode() == 0)
        Make_Sprite(m_pContentLayer, {.file = "popup/change_bg2.webp", .y = 420, .z = 1, .fixed = {660, 120}});
    Make_TextTTF(m_pContentLayer, {.text = Text("list346"), .y = 420, .z = 2, .width = 630});
}

// ---- CUI_ClausePopup ----

CUI_ClausePopup* CUI_ClausePopup::create() {
    auto* popup = NewPopup<CUI_ClausePopup>();
    popup->Make();
    return popup;
}

void CUI_ClausePopup::Make() {
    const bool korean = NationCode() == 0;
    MakeFrame({.frame = 3, .title = Text("list200")});
    const auto clause = [this](const char* heading, float heading_y, const char* text, float y, float height) {
        Make_TextTTF(m_pContentLayer, {.text = Text(heading),
                                       .y = heading_y,
                                       .z = 3,
                                       .size = 28,
                                       .color = {255, 204, 0},
                                       .align = Align::Left,
                                       .width = 520});
        Make_TextTTF(
            m_pContentLayer,
            {.text = Text(text), .y = y, .z = 3, .size = 20, .align = Align::Left, .width = 520, .height = height});
    };
    clause("clause1", -345, "clause1_1", korean ? -205 : -105, korean ? 200 : 400);
    if (korean) clause("clause2", -80, "clause2_1", 40, 160);
    AddButton(WithCaption("popup/option/agree_bt_1.webp", "list199", 0, 240, kAgree, 24));
    AddButton(WithCaption(kOtherButton, "list246", -145, 365, kTermsPage, 24));
    AddButton(WithCaption(kOtherButton, "list246_1", 145, 365, kPrivacyPage, 24));
}

// ---- CUI_Existing_Mobile ----

CUI_Existing_Mobile* CUI_Existing_Mobile::create() {
    auto* popup = NewPopup<CUI_Existing_Mobile>();
    popup->Make();
    return popup;
}

void CUI_Existing_Mobile::Make() {
    MakeFrame({.with_close = false});
    Make_TextTTF(m_pContentLayer, {.text = Text("existing1"), .y = -30, .z = 3, .size = 28, .width = 580});
    AddButton(WithCaption(kOtherButton, "newaccount7", -150, 190, kBack));
    AddButton(WithCaption(kMainButton, "existing2", 150, 190, kKeep));
}

// ---- CUI_Synchronize_Mobile ----

enum { kLoginButton = 5 };

CUI_Synchronize_Mobile* CUI_Synchronize_Mobile::create() {
    auto* popup = NewPopup<CUI_Synchronize_Mobile>();
    popup->Make();
    return popup;
}

void CUI_Synchronize_Mobile::Make() {
    m_nEnterTag = kLoginButton;
    MakeFrame({.frame = 2, .with_close = false});
    Make_TextTTF(m_pContentLayer,
                 {.text = Text("synchonize4"), .y = -210, .z = 3, .size = 20, .color = kYellow, .width = 600});
    Make_TextTTF(m_pContentLayer,
                 {.text = Text("synchonize7"), .y = 110, .z = 3, .size = 24, .color = kHeading, .width = 580});
    for (float y : {-115.f, -20.f})
        Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/id_input.webp", .y = y, .z = 2});
    m_Fields.Add(m_pContentLayer, {.tag = 10000,
                                   .x = -150,
                                   .y = -90,
                                   .width = 310,
                                   .height = 50,
                                   .size = 24,
                                   .placeholder = Text("synchonize5")});
    m_Fields.Add(m_pContentLayer, {.tag = 20000,
                                   .x = -150,
                                   .y = 5,
                                   .width = 310,
                                   .height = 50,
                                   .size = 24,
                                   .placeholder = Text("synchonize6"),
                                   .secure = true});
    AddButton(WithCaption(kOtherButton, "newaccount7", -150, 260, kBack));
    AddButton(WithCaption(kMainButton, "list10_2", 150, 260, kLoginButton));
}

void CUI_Synchronize_Mobile::OnPress(int tag) {
    if (tag == kLoginButton)
        Login();
    else
        Report(tag);
}

void CUI_Synchronize_Mobile::Login() {
    const std::string name = m_Fields.Get(0), password = m_Fields.Get(1);
    if (name.empty() || password.empty()) {
        Show_Message(this, {.text = Text(name.empty() ? "list92" : "list92_1"), .tag = 200});
        return;
    }
    Config().login.sync_name = name;
    Config().login.sync_password = password;
    Send_Synchronize();
    closePopup();
}

void Send_Synchronize() {
    SYNC_REQ request{};
    Put(request.nickname, Config().login.sync_name);
    Put(request.password, Config().login.sync_password);
    Put(request.user_id, Account().account_id);
    Send(MSG_SYNC_REQ, request);
}

// ---- CUI_Join_Popup ----

CUI_Join_Popup* CUI_Join_Popup::create() {
    auto* popup = NewPopup<CUI_Join_Popup>();
    popup->Make();
    return popup;
}

void CUI_Join_Popup::Make() {
    m_nCloseTag = kClose;
    MakeFrame({.title = Text("list10")});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    m_Name.Create(
        m_pContentLayer, m_Fields,
        {.field_tag = 10000, .button_tag = 2, .answer_tag = 5, .on_bad_name = [this](const std::string& text) {
             Show_Message(this, {.text = text, .tag = 200});
         }});
    Make_TextTTF(m_pContentLayer, {.text = Text("list16"), .z = 3, .width = 600});
    AddButton(WithCaption(kMainButton, "list10", 0, 190, kJoin));
}

bool CUI_Join_Popup::OnMessage(int id, MsgReader& body) { return m_Name.OnMessage(id, body); }

void CUI_Join_Popup::OnPress(int tag) {
    if (tag == kJoin && Name().empty())
        Show_Message(this, {.text = Text("list133"), .tag = 200});
    else
        Report(tag);
}

// ---- CUI_Pass_Popup ----

enum { kPassButton = 2 };

CUI_Pass_Popup* CUI_Pass_Popup::create() {
    auto* popup = NewPopup<CUI_Pass_Popup>();
    popup->Make();
    return popup;
}

void CUI_Pass_Popup::Make() {
    m_nCloseTag = 1;
    m_nEnterTag = kPassButton;
    MakeFrame({.title = Text("list177_1"), .title_size = ByNation(36, 36, 24, 24)});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/id_input.webp", .y = -130, .z = 2});
    m_Fields.Add(m_pContentLayer, {.tag = 10000,
                                   .x = -160,
                                   .y = -100,
                                   .width = 350,
                                   .height = 60,
                                   .placeholder = Text("list17_1"),
                                   .secure = true});
    Make_TextTTF(m_pContentLayer, {.text = Text("list177_2"), .z = 3, .size = 28, .width = 580, .height = 140});
    AddButton(WithCaption(kMainButton, "list35", 0, 200, kPassButton));
}

// 4 to 12 letters and digits: the key of what is wrong with it, or null
static const char* PasswordFault(const std::string& password) {
    const int length = GetUtf8GlyphCount(password);
    if (length < 1) return "list92_1";
    if (length < 4 || length > 12) return "list91_1";
    return string_check(password) ? nullptr : "password2";
}

void CUI_Pass_Popup::OnPress(int tag) {
    if (tag != kPassButton) return;
    const std::string password = m_Fields.Get();
    if (const char* fault = PasswordFault(password)) {
        const bool letters = std::string(fault) == "password2";
        Director::get().messageBox(Text(fault), letters ? Text("password1") : "Error");
        return;
    }
    PASSWORD_REQ request{};
    Put(request.nickname, Str(Config().own.nickname));
    Put(request.password, password);
    Put(request.user_id, Account().account_id);
    Send(MSG_PASSWORD_REQ, request);
    Config().login.sync_password = password;
    closePopup();
}
