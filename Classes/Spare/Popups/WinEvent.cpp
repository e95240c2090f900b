/*
 * Draws the board of the event, six rows of five cells, and puts into words what a cell gives.
 * Gift is the one source of the numbers for both create and Make_Msg, so the board and the message
 * agree. Cells count from 0 and steps from 1, so step n is cell n - 1.
 */
#include "Spare/Popups/WinEvent.h"

static constexpr int kColumns = 5, kCells = 30, kFrameTag = 10;

// What a cell gives: its number, and whether that is coins
static std::pair<int, bool> Gift(int cell) {
    // A row of the board: what its first four cells give, and its last one
    static constexpr struct {
        int plain, last;
        bool last_is_coins;
    } kRows[] = {{10, 30, false}, {20, 10, true}, {20, 50, false}, {30, 20, true}, {30, 100, false}, {30, 30, true}};
    // Only cells 0 to 29 have a row, so the range must be checked before the call. Cell 9 is the
    // last of row 1 and gives 10 coins; cell 8, in the same row, gives 20 that are not coins.
    const auto& row = kRows[cell / kColumns];
    const bool last = cell % kColumns == kColumns - 1;
    return {last ? row.last : row.plain, last && row.last_is_coins};
}

std::string CUI_WinEvent::Make_Msg(int cell) {
    if (cell < 0 || cell >= kCells) return {};
    const auto [number, coins] = Gift(cell);
    return coins ? Text(Txt::Coins) + " " + std::to_string(number) + Text(Txt::MoneyUnit)
                 : Text(Txt::WinEventWin) + "\n" + std::to_string(number);
}

static void Make_Blinker(Node* content, int cell) {
    // The y of this frame falls from row to row, while that of the texts in create grows, hence
    // the negative height. Cell 7 is column 2 of row 1: its corner is at 300, 694 and the opposite
    // one at 418, 597. The 118 and 97 must match the spacing in create.
    constexpr Vec2 kCell{118, -97};
    const Vec2 corner{64 + kCell.x * static_cast<float>(cell % kColumns),
                      791 + kCell.y * static_cast<float>(cell / kColumns)};
    DrawNode* frame = DrawNode::create();
    frame->rect(corner, corner + kCell, {255, 0, 0}, 2);
    // The frame removes itself after blinking, so nobody has to keep track of it.
    frame->run(Sequence({Blink(2, 4), RemoveSelf()}));
    content->add(frame, 1, kFrameTag);
}

CUI_WinEvent* CUI_WinEvent::create(int step) {
    auto* popup = Autoreleased(new CUI_WinEvent);
    Node* content = popup->m_pContentLayer;
    popup->MakeFrame({.frame = 4, .title = Txt::WinEventTitle, .with_close = false});
    // The frame is made without a close button of its own, so the one added here carries the close
    // tag.
    popup->m_nCloseTag = 1;
    popup->AddButton({.file = "popup/button_x1.webp", .x = 310, .y = -425, .z = 4, .tag = popup->m_nCloseTag});
    const TextSpec lines[] = {{.text = Txt::WinEventLead, .y = -330, .z = 1},
                              {.text = Txt::WinEventRule, .y = -285, .z = 1, .size = 20},
                              {.text = Txt::WinEventLastField, .y = -255, .z = 1, .size = 20},
                              {.text = Txt::WinEventStart, .x = -236, .y = -190, .z = 1, .size = 32},
                              {.text = Txt::WinEventStep, .x = 80, .y = -190, .z = 1, .size = 20}};
    for (const TextSpec& line : lines) Make_TextTTF(content, line);
    for (int cell = 0; cell < kCells; ++cell) {
        const auto [number, coins] = Gift(cell);
        const float x = 118.0f * static_cast<float>(cell % kColumns) - 237,
                    y = 97.0f * static_cast<float>(cell / kColumns) - 102;
        if (coins)
            Make_Sprite(content, {.file = "popup/icon_coin_big.webp", .x = x, .y = y - 18, .z = 1, .scale = 0.45f});
        else
            Make_TextTTF(
                content,
                {.text = Txt::WinEventWin, .x = x, .y = y - 22, .z = 1, .size = 18, .color = kMist, .width = 100});
        Make_TextTTF(content, {.text = std::to_string(number),
                               .x = x,
                               .y = y + 18,
                               .z = 1,
                               .size = 32,
                               .color = cell < step ? kBrass : kWhite});
    }
    // Outside 1 to 30 no cell blinks. The numbers above still follow step: at 0 all are white,
    // beyond 30 all are brass.
    if (step >= 1 && step <= kCells) Make_Blinker(content, step - 1);
    return popup;
}
