/*
 * Shows the main time now in force, offers the entries of MAIN_MINUTES in two columns and sends
 * the chosen one to the server. Make() finds the starting index, and the row's callback keeps
 * m_nChoice up to date. OnPress() sends that index, closes the popup and reports the tag, without
 * waiting for an answer.
 */
#include "Popups/Setup/TimeSetup.h"

#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"
#include "UI/Rows.h"

CUI_TimeSetupPopup* CUI_TimeSetupPopup::create() {
    auto* popup = Autoreleased(new CUI_TimeSetupPopup);
    popup->Make();
    return popup;
}

void CUI_TimeSetupPopup::Make() {
    // Rounds up, so an odd count puts the extra choice in the first column: five choices make
    // columns of three and two.
    constexpr int kCount = std::size(MAIN_MINUTES), kRows = (kCount + 1) / 2;
    static_assert(Numbered(Txt::GameTimeChoice0, kCount - 1) != Txt::None, "a choice has no row in texts.tsv");
    // A setting past the end of the list falls back to 0, because the value is used as an index
    // into MAIN_MINUTES just below.
    m_nChoice = Config().own.time_setting < kCount ? Config().own.time_setting : 0;
    // The popup reads this date but does not set it. On the same day the save button is off and
    // the note about once a day turns yellow.
    const bool may_change = Stored::TimeSetupDate.Get() != getTodayDateAndYear();

    MakeFrame({.frame = 3, .title = Txt::GameTimeTitle, .with_close = false});
    Make_TextTTF(m_pContentLayer, {.text = Fill(Txt::GameTimeCurrent, MAIN_MINUTES[m_nChoice]),
                                   .y = -300,
                                   .z = 1,
                                   .size = 28,
                                   .color = {255, 255, 100},
                                   .align = Align::Left,
                                   .width = 580});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/popup_text_area.webp", .y = -134, .z = 2, .fixed = {603, 233}});
    std::vector<ChoiceItem> choices;
    // The first half stands at x 74, the rest at -184, and 198 units of height are shared among
    // the rows. With six choices a row takes 66, so choice 4 lands at x -184, y -134.
    for (int i = 0; i < kCount; ++i)
        choices.push_back({i < kRows ? 74.f : -184.f, -200 + 198.f / kRows * static_cast<float>(i % kRows), kChoice + i,
                           Numbered(Txt::GameTimeChoice0, i)});
    Make_ChoiceRow(m_pContentLayer, {.items = choices,
                                     .chosen = m_nChoice,
                                     .on_change = [this](int choice) { m_nChoice = choice; },
                                     .on = "popup/new_circle_2.webp",
                                     .off = "popup/new_circle_1.webp",
                                     .dx = 130,
                                     .width = 160,
                                     .size = 28});
    Make_TextTTF(m_pContentLayer, {.text = Txt::GameTimeExplanation, .y = 80, .z = 1, .width = 590});
    Make_TextTTF(
        m_pContentLayer,
        {.text = Txt::GameTimeOnceADay, .y = 220, .z = 1, .color = may_change ? kWhite : kYellow, .width = 580});
    AddButton({.look = kMain,
               .text = Txt::GameTimeSave,
               .x = -150,
               .y = 355,
               .z = 4,
               .tag = kSave,
               .state = may_change ? ButtonState::On : ButtonState::Off});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 355, .z = 4, .tag = kCancel});
}

void CUI_TimeSetupPopup::OnPress(int tag) {
    // What goes out is the position in the list, not the minutes, so the order of MAIN_MINUTES
    // must match what the server expects.
    Send(MSG_TIME_SETUP_REQ, OptionRequest(m_nChoice));
    closePopup();
    Report(tag);
}
