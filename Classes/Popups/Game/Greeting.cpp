/*
 * Lets the user pick one of four phrases and turns the picked code back into text. create() sets
 * the farewell flag and the starting code before Make() builds the rows, since Make() chooses its
 * texts by that flag. A touch updates the public code, which the owner can read, and
 * GreetingText() maps such a code to its phrase.
 */
#include "Popups/Game/Greeting.h"

#include <cmath>

#include "Services/Sounds.h"
#include "Services/Texts.h"

static constexpr int kPhrases = 4, kFarewells = 100, kHighlight = 1001;
static constexpr float kFirstY = -130, kRowHeight = 60;  // of the rows' middles

CUI_Greeting* CUI_Greeting::create(bool farewell) {
    auto* popup = Autoreleased(new CUI_Greeting);
    popup->m_bFarewell = farewell;
    // The first phrase is preset, 1 or 101, so code is valid even if no row is touched.
    if (farewell) popup->code += kFarewells;
    popup->Make();
    return popup;
}

void CUI_Greeting::Make() {
    MakeFrame({.title = Txt::GreetingButton});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -40});
    for (int i = 0; i < kPhrases; ++i) {
        const Txt phrase = Numbered(m_bFarewell ? Txt::FarewellChoice1 : Txt::GreetingChoice1, i + 1);
        Make_TextTTF(m_pContentLayer, {.text = phrase,
                                       .y = kFirstY + kRowHeight * static_cast<float>(i),
                                       .z = 3,
                                       .size = ByNation(44, 44, 36, 36),
                                       .width = 560,
                                       .valign = VAlign::Center,
                                       .height = 56});
    }
    AddButton({.look = kMain, .text = Txt::Ok, .x = -150, .y = 200, .z = 4, .tag = kSend});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 200, .z = 4, .tag = kClose});
}

bool CUI_Greeting::onTouchBegan(Touch* touch, Event*) {
    const Vec2 at = ToLayout(touch->location());
    // Rows reach 30 to either side of their middles: y = -100 gives ceil(0.5 - 0.5) = 0, y = -99
    // already gives row 1, and y = -160 gives -1, which is outside.
    const int row = static_cast<int>(std::ceil((at.y - kFirstY) / kRowHeight - 0.5f));
    if (std::abs(at.x) >= 283 || row < 0 || row >= kPhrases) return true;
    code = row + 1 + (m_bFarewell ? kFarewells : 0);
    Safe_RemoveChildTag(m_pContentLayer, {kHighlight});
    DrawNode* highlight = DrawNode::create();
    const Vec2 centre = ToEngine(0, kFirstY + kRowHeight * static_cast<float>(row));
    highlight->fillRect({centre.x - 286, centre.y - 28}, {centre.x + 286, centre.y + 28}, {153, 153, 76, 204});
    // Depth 2 keeps the bar under the phrases, which are at 3.
    m_pContentLayer->add(highlight, 2, kHighlight);
    My_PlaySound(kClick);
    return true;
}

std::string GreetingText(int code) {
    const bool farewell = code > kFarewells;
    const int phrase = farewell ? code - kFarewells : code;
    // 104 is the fourth farewell; 100 counts as a greeting and is out of range, so it gives an
    // empty string.
    if (phrase < 1 || phrase > kPhrases) return {};
    return Text(Numbered(farewell ? Txt::Farewell1 : Txt::Greeting1, phrase));
}
