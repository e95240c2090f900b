#include "UI/Confirm.h"

#include <array>

#include "Services/Texts.h"

static constexpr int kBuyGold = 6;
static constexpr const char* kMain = "common/button/baduk_popup_btn_6_n.webp";
static constexpr const char* kOther = "common/button/baduk_popup_btn_7_n.webp";

struct ANSWER {
    const char* caption = nullptr;
    const char* picture = nullptr;
    int result = 0;
};
struct CONFIRM {
    const char* title;
    float y;  // of the buttons
    enum STYLE { kPlain, kRimmed } captions;
    ANSWER left, right;
};
using enum CONFIRM::STYLE;

// By kind. A row with one answer has it in the middle.
// clang-format off
static constexpr std::array<CONFIRM, 37> kConfirms = {{
    {"", 190, kPlain, {}, {}},
    {"list50", 200, kPlain, {"list35", kMain, 4}, {}},                            // 1 the login failed
    {"", 190, kRimmed, {"list180", kMain, 12}, {"list111", kOther, 3}},           // 2 quit
    {"list136", 200, kPlain, {"list111", kOther, 3}, {"list145", kMain, 31}},     // 3 gold to coins
    {"newlist2", 200, kPlain, {"list111", kOther, 3}, {"list145", kMain, 32}},    // 4 gold to stars
    {"list50", 200, kPlain, {"aiplay11", kMain, 34}, {"aiplay12", kOther, 3}},    // 5
    {"list101", 200, kRimmed, {"list146", kMain, 8}, {"list111", kOther, 3}},     // 6 buy gold
    {"list50", 200, kPlain, {"aiplay11", kMain, 35}, {"aiplay12", kOther, 3}},    // 7 give up
    {"list50", 200, kPlain, {"aiplay11", kMain, 37}, {"aiplay12", kOther, 3}},    // 8 book a match
    {"list50", 200, kPlain, {"aiplay11", kMain, 38}, {"aiplay12", kOther, 3}},    // 9
    {"list59", 200, kPlain, {"list35", kMain, 47}, {}},                           // 10 black has won
    {"list50", 200, kPlain, {"aiplay11", kMain, 39}, {"aiplay12", kOther, 40}},   // 11 white has won; play again
    {"list50", 200, kPlain, {"aiplay11", kMain, 41}, {"aiplay12", kOther, 42}},   // 12 go on with the saved game
    {"list50", 200, kPlain, {"aiplay11", kMain, 43}, {"aiplay12", kOther, 44}},   // 13 save the game to go on later
    {"list50", 200, kPlain, {"aiplay11", kMain, 45}, {"aiplay12", kOther, 42}},   // 14 save the record, then a new game
    {"list50", 200, kPlain, {"aiplay11", kMain, 46}, {"aiplay12", kOther, 3}},    // 15 save the record, then the lobby
    {"list50", 200, kPlain, {"aiplay11", kMain, 48}, {"aiplay12", kOther, 3}},    // 16 given up; again
    {"list50", 200, kPlain, {"aiplay11", kMain, 49}, {"aiplay12", kOther, 3}},    // 17 show the count
    {"list50", 190, kPlain, {"aiplay11", kMain, 50}, {"aiplay12", kOther, 3}},    // 18 new game for two
    {"list50", 190, kPlain, {"aiplay11", kMain, 51}, {"aiplay12", kOther, 3}},    // 19 leave the game for two
    {"list50", 190, kPlain, {"aiplay11", kMain, 52}, {"aiplay12", kOther, 53}},   // 20 leave and save
    {"list50", 190, kPlain, {"aiplay11", kMain, 54}, {"aiplay12", kOther, 3}},    // 21 reset the record
    {"list50", 190, kPlain, {"aiplay11", kMain, 55}, {"aiplay12", kOther, 3}},    // 22 reset the details
    {"", 190, kPlain, {}, {}},                                                    // 23
    {"", 190, kPlain, {}, {}},                                                    // 24
    {"list50", 190, kPlain, {"aiplay11", kMain, 30}, {"aiplay12", kOther, 3}},    // 25 buy a fame title
    {"list50", 190, kPlain, {"list298", kMain, 22}, {"list111", kOther, 3}},      // 26 remove a friend
    {"list50", 190, kPlain, {"list298", kMain, 23}, {"list111", kOther, 3}},      // 27 unblock a user
    {"list50", 190, kPlain, {"list301", kMain, 33}, {"list111", kOther, 3}},      // 28
    {"list288", 190, kPlain, {"list289", kMain, 16}, {"list111", kOther, 17}},    // 29 somebody wants to be a friend
    {"", 190, kRimmed, {"list193", kMain, 36}, {"list111", kOther, 3}},           // 30 withdraw the account
    {"", 190, kRimmed, {"list211", kMain, 11}, {"list111", kOther, 3}},           // 31 logged in elsewhere
    {"", 190, kRimmed, {"aiplay11", kMain, 29}, {"aiplay12", kOther, 3}},         // 32
    {"", 190, kRimmed, {"warning5_2", kMain, 56}, {"list111", kOther, 3}},        // 33 download the new version
    {"list50", 200, kPlain, {"list180", kOther, 4}, {"list280", kMain, 57}},      // 34 the games app is missing
    {"", 190, kRimmed, {"member_titletext1", kMain, 58}, {"list35", kOther, 3}},  // 35
    {"", 190, kRimmed, {"list35", kOther, 3}, {}},                                // 36
}};
// clang-format on

CUI_ConfirmPopup* CUI_ConfirmPopup::create(const ConfirmSpec& spec) {
    auto* popup = new CUI_ConfirmPopup;
    popup->autorelease();
    popup->Make(spec);
    return popup;
}

void CUI_ConfirmPopup::Make(const ConfirmSpec& spec) {
    m_nKind = spec.kind >= 1 && spec.kind < static_cast<int>(kConfirms.size()) ? spec.kind : 0;
    m_bBackKey = true;
    const CONFIRM& kind = kConfirms[m_nKind];
    MakeFrame({.title = Text(kind.title), .with_close = false});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70});

    std::string amount;
    if (m_nKind == 3 || m_nKind == 4)
        amount = Text("list135") + " " + std::to_string(spec.amount) + Text(m_nKind == 3 ? "list144" : "newlist12");
    Make_Lines(m_pContentLayer, -70, 290,
               {{.text = spec.warning, .z = 2, .size = 24, .color = kRed, .width = 550},
                {.text = amount, .z = 2, .size = 28, .width = 550},
                {.text = spec.text, .z = 2, .size = 28, .color = kYellow, .width = 550}});

    int side = kind.right.result ? -1 : 0;
    for (const ANSWER& answer : {kind.left, kind.right}) {
        if (!answer.result) continue;
        AddButton({.file = answer.picture,
                   .text = Text(answer.caption),
                   .x = side * 150.0f,
                   .y = kind.y,
                   .z = 3,
                   .tag = answer.result,
                   .size = kind.captions == kRimmed ? 28 : 24,
                   .outline_width = kind.captions == kRimmed});
        side = 1;
    }
}

void CUI_ConfirmPopup::OnPress(int tag) {
    if (m_nKind == kBuyGold)
        Set_ButtonState(m_pContentLayer, tag, ButtonState::Off);  // a second press would buy twice
    else
        closePopup();
    Report(tag);
}

CUI_ConfirmPopup* Show_Confirm(Node* owner, const ConfirmSpec& spec) {
    auto* popup = CUI_ConfirmPopup::create(spec);
    popup->showPopup(owner, {.tag = spec.tag, .on_result = spec.on_result});
    return popup;
}
