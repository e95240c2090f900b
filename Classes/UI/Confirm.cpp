#include "UI/Confirm.h"

#include <array>

#include "Services/Texts.h"

static constexpr const char* kBlue = "common/button/baduk_popup_btn_6_n.webp";
static constexpr const char* kGrey = "common/button/baduk_popup_btn_7_n.webp";

struct ANSWER {
    const char* caption = nullptr;
    const char* picture = nullptr;
    int result = 0;
};
struct CONFIRM {
    const char* title = "list50";
    ANSWER left, right;
};

// By kind. A row with one answer has it in the middle.
static const std::array<CONFIRM, 37> kConfirms = {{
    {"list50", {}, {}},
    {"list50", {"list35", kBlue, 4}, {}},                          // 1 the login failed
    {"list50", {"list180", kBlue, 12}, {"list111", kGrey, 3}},           // 2 quit
    {"list136", {"list111", kGrey, 3}, {"list145", kBlue, 31}},    // 3 gold to coins
    {"newlist2", {"list111", kGrey, 3}, {"list145", kBlue, 32}},   // 4 gold to stars
    {"list50", {"aiplay11", kBlue, 34}, {"aiplay12", kGrey, 3}},   // 5
    {"list101", {"list146", kBlue, 8}, {"list111", kGrey, 3}},     // 6 buy gold
    {"list50", {"aiplay11", kBlue, 35}, {"aiplay12", kGrey, 3}},   // 7 give up
    {"list50", {"aiplay11", kBlue, 37}, {"aiplay12", kGrey, 3}},   // 8 book a match
    {"list50", {"aiplay11", kBlue, 38}, {"aiplay12", kGrey, 3}},   // 9
    {"list59", {"list35", kBlue, 47}, {}},                         // 10 black has won
    {"list50", {"aiplay11", kBlue, 39}, {"aiplay12", kGrey, 40}},  // 11 white has won; play again
    {"list50", {"aiplay11", kBlue, 41}, {"aiplay12", kGrey, 42}},  // 12 go on with the saved game
    {"list50", {"aiplay11", kBlue, 43}, {"aiplay12", kGrey, 44}},  // 13 save the game to go on later
    {"list50", {"aiplay11", kBlue, 45}, {"aiplay12", kGrey, 42}},  // 14 save the record, then a new game
    {"list50", {"aiplay11", kBlue, 46}, {"aiplay12", kGrey, 3}},   // 15 save the record, then the lobby
    {"list50", {"aiplay11", kBlue, 48}, {"aiplay12", kGrey, 3}},   // 16 given up; again
    {"list50", {"aiplay11", kBlue, 49}, {"aiplay12", kGrey, 3}},   // 17 show the count
    {"list50", {"aiplay11", kBlue, 50}, {"aiplay12", kGrey, 3}},   // 18 new game for two
    {"list50", {"aiplay11", kBlue, 51}, {"aiplay12", kGrey, 3}},   // 19 leave the game for two
    {"list50", {"aiplay11", kBlue, 52}, {"aiplay12", kGrey, 53}},  // 20 leave and save
    {"list50", {"aiplay11", kBlue, 54}, {"aiplay12", kGrey, 3}},   // 21 reset the record
    {"list50", {"aiplay11", kBlue, 55}, {"aiplay12", kGrey, 3}},   // 22 reset the details
    {"list50", {}, {}},                                                  // 23
    {"list50", {}, {}},                                                  // 24
    {"list50", {"aiplay11", kBlue, 30}, {"aiplay12", kGrey, 3}},   // 25 buy a fame title
    {"list50", {"list298", kBlue, 22}, {"list111", kGrey, 3}},     // 26 remove a friend
    {"list50", {"list298", kBlue, 23}, {"list111", kGrey, 3}},     // 27 unblock a user
    {"list50", {"list301", kBlue, 33}, {"list111", kGrey, 3}},     // 28
    {"list288", {"list289", kBlue, 16}, {"list111", kGrey, 17}},   // 29 somebody wants to be a friend
    {"list50", {"list193", kBlue, 36}, {"list111", kGrey, 3}},           // 30 withdraw the account
    {"list50", {"list211", kBlue, 11}, {"list111", kGrey, 3}},           // 31 logged in elsewhere
    {"list50", {"aiplay11", kBlue, 29}, {"aiplay12", kGrey, 3}},         // 32
    {"list50", {"warning5_2", kBlue, 56}, {"list111", kGrey, 3}},        // 33 download the new version
    {"list50", {"list180", kGrey, 4}, {"list280", kBlue, 57}},     // 34 the games app is missing
    {"list50", {"member_titletext1", kBlue, 58}, {"list35", kGrey, 3}},  // 35
    {"list50", {"list35", kGrey, 3}, {}},                                // 36
}};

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
                   .y = 200,
                   .z = 3,
                   .tag = answer.result,
                   .size = 28,
                   .outline = {0, 0, 0},
                   .outline_width = 1});
        side = 1;
    }
}

void CUI_ConfirmPopup::OnPress(int tag) {
    if (m_nKind != 6) closePopup();
    Report(tag);
}

CUI_ConfirmPopup* Show_Confirm(Node* owner, const ConfirmSpec& spec) {
    auto* popup = CUI_ConfirmPopup::create(spec);
    popup->showPopup(owner, {.tag = spec.tag, .on_result = spec.on_result});
    return popup;
}
