/*
 * Lets the user choose an amount of gold to exchange for coins or stars. The base class builds and
 * runs the popup from a Goods record, and the two derived classes just fill in the texts, rate,
 * tags and what happens at the highest amount. Plus and minus are handled inside; other presses
 * are reported, and the receiver reads amount(). Show_CoinExchange() links the coin popup, the
 * question for confirmation and the request to the server.
 */
#include "Popups/Shop/Exchange.h"

#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Confirm.h"

static constexpr int kAmount = 4;  // tag

// The argument is moved into m_Goods, so the body must read the member and not the parameter.
CExchangePopup::CExchangePopup(Goods goods) : m_Goods(std::move(goods)) {
    // The closing tag differs, 1 for coins and 3 for stars, so it comes from the record and is set
    // before the frame is built.
    m_nCloseTag = m_Goods.close;
    m_bBackKey = true;
    MakeFrame({.frame = 2, .title = m_Goods.title});
    // Without gold there is no amount to choose, so the plus, minus and exchange buttons are left
    // out. The button to the gold shop is there in both cases.
    if (Config().own.gold >= 1) {
        MakeChoice();
    } else {
        Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -75, .z = 1});
        Make_TextTTF(m_pContentLayer, {.text = m_Goods.without_gold, .y = -75, .z = 2, .size = 28, .width = 560});
    }
    AddButton({.file = "popup/exchange/exchange_btn1.webp",
               .text = Txt::ExchangeToGoldShop,
               .y = 270,
               .z = 3,
               .tag = m_Goods.gold_shop});
}

void CExchangePopup::MakeChoice() {
    Make_Sprite(m_pContentLayer, {.file = "popup/exchange/popup_textbox1.webp", .y = -190, .z = 1});
    Make_Sprite(m_pContentLayer, {.file = "popup/exchange/popup_textbox5.webp", .z = 1});
    const std::pair<Wording, float> lines[] = {
        {Text(Txt::Gold) + " " + std::to_string(Config().own.gold) + Text(Txt::GoldAvailable), -216},
        {Text(m_Goods.rate_before) + " " + std::to_string(m_Goods.rate) + Text(m_Goods.rate_after), -164},
        {m_Goods.hint, 135}};
    for (const auto& [text, y] : lines)
        Make_TextTTF(m_pContentLayer, {.text = text, .y = y, .z = 2, .size = 28, .width = 550});
    AddButton({.file = "title/class_down1.webp", .x = -220, .z = 3, .tag = m_Goods.minus});
    AddButton({.file = "title/class_up1.webp", .x = 40, .z = 3, .tag = m_Goods.plus});
    AddButton({.file = "popup/exchange/button_change1.webp",
               .text = Txt::ExchangeButton,
               .x = 200,
               .z = 3,
               .tag = m_Goods.exchange});
    // Draws the starting amount of 1; later calls come from OnPress().
    UpdateChangeGold();
}

void CExchangePopup::UpdateChangeGold() {
    // Takes away the old number by its tag first, or the new one would be drawn over it. The first
    // call finds none.
    m_pContentLayer->removeChild(kAmount);
    Make_TextTTF(m_pContentLayer,
                 {.text = std::to_string(m_nAmount) + (NationCode() == ENGLISH ? "" : Text(Txt::GoldUnit)),
                  .x = -90,
                  .z = 2,
                  .tag = kAmount,
                  .size = 32,
                  .color = kBrass});
}

void CExchangePopup::OnPress(int tag) {
    // Compares with the record and not with constants, since minus and plus are 5 and 6 for coins
    // but 7 and 8 for stars.
    if (tag != m_Goods.minus && tag != m_Goods.plus) return Report(tag);
    My_PlaySound(kClick);
    // Keeps the amount between 1 and the user's gold. With 5 gold, a plus at 5 stays at 5 for
    // coins but goes back to 1 for stars, where `wraps` is set. A minus at 1 stays at 1 in both.
    if (tag == m_Goods.minus)
        m_nAmount = std::max(m_nAmount - 1, 1);
    else if (m_nAmount < Config().own.gold)
        ++m_nAmount;
    else if (m_Goods.wraps)
        m_nAmount = 1;
    UpdateChangeGold();
}

// The rate and the user's gold are read when the popup is made, so the texts show the state at
// opening.
CUI_CoinChangePopup::CUI_CoinChangePopup()
    : CExchangePopup({.title = Txt::GoldToCoinsTitle,
                      .rate_before = Txt::OneGoldGivesCoins,
                      .rate_after = Txt::CoinsUnit,
                      .hint = Txt::ExchangeHint,
                      .rate = Config().shop.info.coins_per_gold,
                      .without_gold = Text(Txt::ExchangeYouHave) + std::to_string(Config().own.gold) + " " +
                                      Text(Txt::ExchangeWithoutGold),
                      .close = kClose,
                      .minus = kMinus,
                      .plus = kPlus,
                      .exchange = kExchange,
                      .gold_shop = kGoldShop,
                      .wraps = false}) {}

CUI_StarChangePopup::CUI_StarChangePopup()
    : CExchangePopup({.title = Txt::BuyStars,
                      .rate_before = Txt::OneGoldGivesStars,
                      .rate_after = Txt::StarsPerGoldUnit,
                      .hint = Txt::StarExchangeHint,
                      .rate = Config().shop.info.stars_per_gold,
                      .without_gold = Text(Txt::StarsWithoutGold),
                      .close = kClose,
                      .minus = kMinus,
                      .plus = kPlus,
                      .exchange = kExchange,
                      .gold_shop = kGoldShop,
                      .wraps = true}) {}

void Show_CoinExchange(Node* screen, int question_tag, std::function<void(UI_PopupWindowBase*)> on_gold_shop) {
    auto* popup = CUI_CoinChangePopup::create();
    const auto on_result = [=](int result) {
        // Read before closePopup(), because the popup may be gone by the time the question is
        // answered. The later callback holds this number and not the popup.
        const int gold = popup->amount();
        if (result == CUI_CoinChangePopup::kExchange) {
            popup->closePopup();
            Show_Confirm(
                screen,
                {.kind = Confirm::GoldToCoins, .amount = gold, .tag = question_tag, .on_result = [gold](Answer answer) {
                     // Any other answer ends the exchange with nothing sent.
                     if (answer == Answer::GoldToCoins) Send_Exchange(gold);
                 }});
        } else if (result == CUI_CoinChangePopup::kGoldShop) {
            // The popup is still open here and is handed over, so closing it is up to the
            // callback. A result that matches neither branch, such as kClose, needs no action
            // here.
            on_gold_shop(popup);
        }
    };
    popup->showPopup(screen, {.on_result = on_result});
}
