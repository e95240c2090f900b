/*
 * Offers four reasons for a report and keeps the chosen one in the public field reason, for the
 * owner to read. The choice row drives the report button: it can be pressed only while a reason is
 * chosen.
 */
#include "Popups/Game/ReportPopup.h"

#include "Services/Texts.h"
#include "UI/Rows.h"

CUI_Singo_Popup* CUI_Singo_Popup::create() {
    auto* popup = Autoreleased(new CUI_Singo_Popup);
    popup->Make();
    return popup;
}

void CUI_Singo_Popup::Make() {
    // The position in this array is the value that ends up in reason, so reordering it changes
    // what a number means: 2 is ReportLostOnPurpose.
    static constexpr Txt kReasons[] = {Txt::ReportLeft, Txt::ReportDelayed, Txt::ReportLostOnPurpose,
                                       Txt::ReportNickname};
    MakeFrame({.frame = 2, .title = Txt::ReportTitle});
    std::vector<ChoiceItem> reasons;
    // The numbers 5 to 8 keep clear of kClose (3) and kReport (4).
    for (int i = 0; i < 4; ++i)
        reasons.push_back({-240, -200 + 80.f * static_cast<float>(i), 5 + i, Text(kReasons[i])});
    Make_ChoiceRow(m_pContentLayer, {.items = reasons,
                                     .can_clear = true,
                                     .on_change =
                                         [this](int index) {
                                             reason = index;
                                             // The choice can be cleared again; then index is
                                             // negative and the button goes off.
                                             const ButtonState state = index < 0 ? ButtonState::Off : ButtonState::On;
                                             Set_ButtonState(m_pContentLayer, kReport, state);
                                         },
                                     .dx = 300,
                                     .width = 500});
    Make_TextTTF(m_pContentLayer,
                 {.text = Txt::ReportNote, .y = 140, .z = 1, .size = 20, .color = kMist, .width = 600});
    // Starts off to match reason = -1.
    AddButton({.look = kMain,
               .text = Txt::SendReport,
               .x = -150,
               .y = 285,
               .z = 4,
               .tag = kReport,
               .state = ButtonState::Off});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 285, .z = 4, .tag = kClose});
}
