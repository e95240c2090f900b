/*
 * Builds the popups through which a user gets to an account: the version notice, the choice
 * between accounts, the terms, the login, and the forms for a nickname and a password. Each
 * create() makes an autoreleased object and lets Make lay it out, and a button's tag is as a rule
 * the result that the owner hears. The login and password forms instead check what was typed and
 * send a request themselves. Both write to Config().login, from which Send_Synchronize takes the
 * nickname and password it sends. The nickname form leaves the request to its owner, but remembers
 * that one is due, so that it can be repeated on a new connection.
 */
#include "Popups/Account/Account.h"

#include "Engine/Director.h"
#include "Net/SocketMng.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"

static constexpr Rgb kHeading{255, 255, 125};
// These stay clear of the button tags, which are small numbers because they also serve as results.
enum { kMessage = 200, kFirstField = 10000, kSecondField = 20000 };  // tags on all of these popups

// ---- CUI_Ver_CheckPopup ----

CUI_Ver_CheckPopup* CUI_Ver_CheckPopup::create(Kind kind, const std::vector<Line>& lines) {
    auto* popup = Autoreleased(new CUI_Ver_CheckPopup);
    popup->Make(kind, lines);
    return popup;
}

void CUI_Ver_CheckPopup::Make(Kind kind, const std::vector<Line>& lines) {
    m_bLeavesBackKey = true;
    MakeFrame({.title = Txt::Notice});
    // The caller places the lines. Their y must leave the row at y = 150 free for the buttons.
    for (const Line& line : lines)
        Make_TextTTF(m_pContentLayer, {.text = line.text, .y = line.y, .z = 1, .size = line.size, .width = 600});
    // The buttons show how pressing the matter is. With kInstall and kNewerServer the store is the
    // only choice, kWarning also lets the user go on, and the default, which takes kOlderServer
    // and kLastWarning, offers quitting in its place.
    switch (kind) {
        case kInstall: AddButton({.look = kMain, .text = Txt::Install, .y = 150, .z = 4, .tag = kStore}); break;
        case kNewerServer:
            AddButton({.look = kMain, .text = Txt::VersionUpdate, .y = 150, .z = 4, .tag = kStore});
            break;
        case kWarning:
            AddButton({.look = kMain, .text = Txt::VersionUpdate, .x = -150, .y = 150, .z = 4, .tag = kStore});
            AddButton({.look = kSecond, .text = Txt::VersionLater, .x = 150, .y = 150, .z = 4, .tag = kGoOn});
            break;
        default:
            AddButton({.look = kMain, .text = Txt::VersionUpdate, .x = -150, .y = 150, .z = 4, .tag = kStore});
            AddButton({.look = kSecond, .text = Txt::VersionQuit, .x = 150, .y = 150, .z = 4, .tag = kGiveUp});
    }
}

// ---- CUI_Synchronize ----

CUI_Synchronize* CUI_Synchronize::create(Layout layout) {
    auto* popup = Autoreleased(new CUI_Synchronize);
    popup->Make(layout);
    return popup;
}

// Only the texts follow y; the button brings its own. The two must be moved together: the upper
// offer has its texts at -150 and its button at -30, the lower one has them at 90 and 210, so both
// are 120 apart.
void CUI_Synchronize::MakeOffer(float y, Txt heading, Txt note, const ButtonSpec& button) {
    Make_Lines(m_pContentLayer, y, 120,
               {{.text = heading, .z = 2, .size = ByNation(28, 24, 24, 24), .color = kHeading, .width = 600},
                {.text = note, .z = 2, .size = 20, .width = 600}});
    AddButton(button);
}

// Both layouts show two offers in the same places. The upper one reports kNewAccount (4) on the
// first offer and kKeepAccount (7) on a device that is logged in, so the owner can read the result
// without knowing the layout.
void CUI_Synchronize::Make(Layout layout) {
    const bool first = layout == kFirstOffer;
    m_bLeavesBackKey = true;
    MakeFrame({});
    MakeOffer(-150, Txt::NewAccountHeading, Txt::AccountChoiceNote,
              {.file = "popup/option/baduk_setting2_help_btn_n.webp",
               .text = first ? Txt::NewAccount : Txt::KeepAccount,
               .y = -30,
               .z = 4,
               .tag = first ? kNewAccount : kKeepAccount,
               .size = 28});
    MakeOffer(90, Txt::OldAccountHeading, Txt::OldAccountNote,
              {.file = "popup/option/baduk_setting2_pw_btn_n.webp",
               .text = first ? Txt::FirstOfferLogIn : Txt::OtherAccountLogIn,
               .y = 210,
               .z = 4,
               .tag = kOtherAccount,
               .size = first ? ByNation(28, 28, 20, 24) : 28});
    // The bar lies at z 1 behind the hint at z 2. The hint itself is shown in every language.
    if (NationCode() == KOREAN)
        Make_Sprite(m_pContentLayer, {.file = "popup/change_bg2.webp", .y = 420, .z = 1, .fixed = {660, 120}});
    Make_TextTTF(m_pContentLayer, {.text = Txt::PasswordHint, .y = 420, .z = 2, .width = 630});
}

// ---- CUI_ClausePopup ----

CUI_ClausePopup* CUI_ClausePopup::create() {
    auto* popup = Autoreleased(new CUI_ClausePopup);
    popup->Make();
    return popup;
}

void CUI_ClausePopup::Make() {
    const bool korean = NationCode() == KOREAN;
    m_bLeavesBackKey = true;
    MakeFrame({.frame = 3, .title = Txt::TermsTitle});
    const auto clause = [this](Txt heading, float heading_y, Txt text, float y, float height) {
        Make_TextTTF(m_pContentLayer, {.text = heading,
                                       .y = heading_y,
                                       .z = 3,
                                       .size = 28,
                                       .color = {255, 204, 0},
                                       .align = Align::Left,
                                       .width = 520});
        Make_TextTTF(m_pContentLayer,
                     {.text = text, .y = y, .z = 3, .size = 20, .align = Align::Left, .width = 520, .height = height});
    };
    // In Korean the terms get a height of 200, which leaves room for a second clause on personal
    // data. Otherwise there is one clause with a height of 400, and a picture at z 2 lies under
    // its text at z 3.
    clause(Txt::TermsHeading, -345, Txt::TermsText, korean ? -205 : -105, korean ? 200 : 400);
    if (korean)
        clause(Txt::PersonalDataHeading, -80, Txt::PersonalDataText, 40, 160);
    else
        Make_Sprite(m_pContentLayer, {.file = "common/notice_ad_default.webp", .y = 32, .z = 2, .scale = 0.8f});
    AddButton({.file = "popup/option/agree_bt_1.webp", .text = Txt::AgreeToTerms, .y = 240, .z = 4, .tag = kAgree});
    AddButton({.look = kSecond, .text = Txt::TermsPage, .x = -145, .y = 365, .z = 4, .tag = kTermsPage});
    AddButton({.look = kSecond, .text = Txt::PrivacyPage, .x = 145, .y = 365, .z = 4, .tag = kPrivacyPage});
}

// ---- CUI_Existing_Mobile ----

CUI_Existing_Mobile* CUI_Existing_Mobile::create() {
    auto* popup = Autoreleased(new CUI_Existing_Mobile);
    popup->Make();
    return popup;
}

void CUI_Existing_Mobile::Make() {
    // Without a close button, the user answers with one of the two buttons below.
    MakeFrame({.with_close = false});
    Make_TextTTF(m_pContentLayer, {.text = Txt::AskKeepLogin, .y = -30, .z = 3, .size = 28, .width = 580});
    AddButton({.look = kSecond, .text = Txt::AccountBack, .x = -150, .y = 190, .z = 4, .tag = kBack, .size = 28});
    AddButton({.look = kMain, .text = Txt::KeepLogin, .x = 150, .y = 190, .z = 4, .tag = kKeep, .size = 28});
}

// ---- CUI_Synchronize_Mobile ----

enum { kLoginButton = 5 };

CUI_Synchronize_Mobile* CUI_Synchronize_Mobile::create(Layout layout) {
    auto* popup = Autoreleased(new CUI_Synchronize_Mobile);
    // The layouts differ only in the lead and the note. The title and the text of the left button
    // keep the defaults from Texts.
    if (layout == kFirstOffer)
        popup->Make({.lead = Txt::LogInLead, .note = Txt::LogInNote});
    else
        popup->Make({.lead = Txt::OtherAccountLead, .note = Txt::OtherAccountNote});
    return popup;
}

// Protected, like SendLogin, so that a derived class can give the same form other texts and
// another way of sending, while the checks in Login still apply.
void CUI_Synchronize_Mobile::Make(const Texts& texts) {
    m_nEnterTag = kLoginButton;
    MakeFrame({.frame = 2, .title = texts.title, .with_close = false});
    Make_TextTTF(m_pContentLayer, {.text = texts.lead, .y = -220, .z = 3, .size = 28, .color = kYellow, .width = 600});
    Make_TextTTF(m_pContentLayer, {.text = texts.note, .y = 110, .z = 3, .size = 24, .color = kHeading, .width = 580});
    for (float y : {-115.f, -20.f})
        Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/id_input.webp", .y = y, .z = 2});
    // The order of the two Add calls matters. Login reads the fields by position, as Get(0) and
    // Get(1), so the nickname must be added first.
    m_Fields.Add(m_pContentLayer, {.tag = kFirstField,
                                   .x = -150,
                                   .y = -90,
                                   .width = 310,
                                   .height = 50,
                                   .size = 24,
                                   .placeholder = Text(Txt::LogInNickname)});
    m_Fields.Add(m_pContentLayer, {.tag = kSecondField,
                                   .x = -150,
                                   .y = 5,
                                   .width = 310,
                                   .height = 50,
                                   .size = 24,
                                   .placeholder = Text(Txt::LogInPassword),
                                   .secure = true});
    AddButton({.look = kSecond, .text = texts.leave, .x = -150, .y = 260, .z = 4, .tag = kBack, .size = 28});
    AddButton({.look = kMain, .text = Txt::LogIn, .x = 150, .y = 260, .z = 4, .tag = kLoginButton, .size = 28});
}

// The login button's tag stays inside the popup, because Login may turn the input down. Other
// tags, such as kBack, go to the owner.
void CUI_Synchronize_Mobile::OnPress(int tag) {
    if (tag == kLoginButton)
        Login();
    else
        Report(tag);
}

void CUI_Synchronize_Mobile::callback_check() {
    constexpr int kBox = 6;
    checked = !checked;
    // The old box has to go first, or each call would lay one more sprite on the last. As
    // `checked` starts out false, the first call shows the box switched on.
    Safe_RemoveChildTag(m_pContentLayer, {kBox});
    const char* box = checked ? "popup/option_checkbox_on.webp" : "popup/option_checkbox_off.webp";
    Make_Sprite(m_pContentLayer, {.file = box, .x = 160, .y = -25, .z = 4, .tag = kBox});
}

// Each failed check shows one message and returns before anything is stored or sent, so the form
// stays open. If both fields are empty, the message asks for the nickname.
void CUI_Synchronize_Mobile::Login() {
    const std::string name = m_Fields.Get(0), password = m_Fields.Get(1);
    if (name.empty() || password.empty()) {
        Show_Message(this, {.text = Text(name.empty() ? Txt::EnterNickname : Txt::EnterPassword), .tag = kMessage});
        return;
    }
    if (!string_check(password)) {  // an input method is still on, and the dots hide it
        Show_Message(this, {.text = Text(Txt::PasswordLettersOnly), .tag = kMessage});
        return;
    }
    SendLogin(name, password);
}

void CUI_Synchronize_Mobile::SendLogin(const std::string& name, const std::string& password) {
    // Send_Synchronize reads both values from Config().login, so they must be stored before it is
    // called. They outlast the popup, so the request can be made again without it.
    Config().login.sync_name = name;
    Config().login.sync_password = password;
    Send_Synchronize();
    closePopup();
}

void Send_Synchronize() {
    // The empty braces initialise the whole request, so that no field is sent with an undefined
    // value.
    SYNC_REQ request{};
    Put(request.nickname, Config().login.sync_name);
    Put(request.password, Config().login.sync_password);
    Put(request.user_id, Account().account_id);
    Send(MSG_SYNC_REQ, request);
}

// ---- CUI_Join_Popup ----

CUI_Join_Popup* CUI_Join_Popup::create() {
    auto* popup = Autoreleased(new CUI_Join_Popup);
    popup->Make();
    return popup;
}

void CUI_Join_Popup::Make() {
    // This popup uses the tags 1 for closing, 3 for joining, and 2 and 5 for the parts of m_Name.
    // A new button needs another one.
    m_nCloseTag = kClose;
    m_nEnterTag = kJoin;
    m_bLeavesBackKey = true;
    MakeFrame({.title = Txt::Join});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    // m_Name works with this popup's own m_Fields. The callback may capture `this`, because m_Name
    // is a member and does not outlive the popup.
    m_Name.Create(
        m_pContentLayer, m_Fields,
        {.field_tag = kFirstField, .button_tag = 2, .answer_tag = 5, .on_bad_name = [this](const std::string& text) {
             Show_Message(this, {.text = text, .tag = kMessage});
         }});
    Make_TextTTF(m_pContentLayer, {.text = Txt::NicknameRule, .z = 3, .width = 600});
    AddButton({.look = kMain, .text = Txt::Join, .y = 190, .z = 4, .tag = kJoin, .size = 28});
}

bool CUI_Join_Popup::OnMessage(int id, MsgReader& body) {
    if (id == MSG_NICKNAME_RES) m_bJoining = false;  // refused, so it must not be sent again on a new connection
    return m_Name.OnMessage(id, body);
}

void CUI_Join_Popup::OnPress(int tag) {
    if (tag != kJoin) return Report(tag);
    // A name that is ready is joined with at once. Otherwise WhenFree may take the callback and
    // join later, in which case nothing is shown. If it does not, the user is told what stands in
    // the way.
    if (!Name().empty()) return Join();
    if (m_Name.WhenFree([this] { Join(); })) return;
    Show_Message(this, {.text = m_Name.Hindrance(), .tag = kMessage});
}

void CUI_Join_Popup::Join() {
    // Set before the report, because the owner acts on the report. The flag then means that an
    // answer is still due, until a refusal or a reconnect clears it.
    m_bJoining = true;
    Report(kJoin);
}

void CUI_Join_Popup::OnReconnected() {
    // m_Name goes first, because the next line depends on the name it has after the reconnect.
    m_Name.OnReconnected();
    // The exchange comes first in the condition, so the flag is cleared even if there is no name.
    // With a name, Join sets it again and the owner gets a second kJoin; without one, the user has
    // to press the button again.
    if (std::exchange(m_bJoining, false) && !Name().empty()) Join();
}

// ---- CUI_Pass_Popup ----

enum { kPassButton = 2 };

CUI_Pass_Popup* CUI_Pass_Popup::create() {
    auto* popup = Autoreleased(new CUI_Pass_Popup);
    popup->Make();
    return popup;
}

void CUI_Pass_Popup::Make() {
    m_nCloseTag = 1;
    m_nEnterTag = kPassButton;
    MakeFrame({.title = Txt::PasswordTitle, .title_size = ByNation(36, 36, 24, 24)});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/id_input.webp", .y = -130, .z = 2});
    m_Fields.Add(m_pContentLayer, {.tag = kFirstField,
                                   .x = -160,
                                   .y = -100,
                                   .width = 350,
                                   .height = 60,
                                   .placeholder = Text(Txt::PasswordField),
                                   .secure = true});
    Make_TextTTF(m_pContentLayer, {.text = Txt::PasswordRule, .z = 3, .size = 28, .width = 580, .height = 140});
    AddButton({.look = kMain, .text = Txt::Ok, .y = 200, .z = 4, .tag = kPassButton, .size = 28});
}

// What is wrong with the password, Txt::None if nothing
static Txt PasswordFault(const std::string& password) {
    // Counts characters, not bytes: a Korean syllable takes three bytes in UTF-8 but counts as one
    // here.
    const int length = GetUtf8GlyphCount(password);
    // An empty field has its own text, so it is tested before the range.
    if (length < 1) return Txt::EnterPassword;
    if (length < PASSWORD_MIN || length > PASSWORD_MAX) return Txt::PasswordNotAccepted;
    return string_check(password) ? Txt::None : Txt::PasswordLettersOnly;
}

void CUI_Pass_Popup::OnPress(int tag) {
    if (tag != kPassButton) return;
    const std::string password = m_Fields.Get();
    // A fault ends the attempt here, with the popup still open and nothing sent.
    if (const Txt fault = PasswordFault(password); fault != Txt::None) {
        const bool letters = fault == Txt::PasswordLettersOnly;
        Director::get().messageBox(Text(fault), letters ? Text(Txt::PasswordBoxTitle) : "Error");
        return;
    }
    PASSWORD_REQ request{};
    Put(request.nickname, Str(Config().own.nickname));
    Put(request.password, password);
    Put(request.user_id, Account().account_id);
    Send(MSG_PASSWORD_REQ, request);
    // Send_Synchronize sends this value, so a later login uses the new password. It is stored
    // without waiting for the server's answer.
    Config().login.sync_password = password;
    closePopup();
}
