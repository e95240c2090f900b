#pragma once

#include "UI/Popup.h"

// Asks how much gold to spend, from 1 to all the user has. Without gold it only leads to the gold shop.
class CExchangePopup : public UI_PopupWindowBase {
public:
    int amount() const { return m_nAmount; }

protected:
    struct Goods {
        Txt title, rate_before, rate_after, hint;
        int rate;  // what one gold gives
        std::string without_gold;
        int close, minus, plus, exchange, gold_shop;  // tags
        bool wraps;                                   // the highest amount is followed by 1
    };
    explicit CExchangePopup(Goods);
    void OnPress(int tag) override;

private:
    void MakeChoice();
    void UpdateChangeGold();

    Goods m_Goods;
    int m_nAmount = 1;
};

class CUI_CoinChangePopup : public CExchangePopup {
public:
    enum Tag { kClose = 1, kMinus = 5, kPlus, kExchange, kGoldShop };
    static CUI_CoinChangePopup* create() { return Autoreleased(new CUI_CoinChangePopup); }
    const char* className() const override { return "CoinChangePopup"; }

private:
    CUI_CoinChangePopup();
};

class CUI_StarChangePopup : public CExchangePopup {
public:
    enum Tag { kClose = 3, kMinus = 7, kPlus, kExchange, kGoldShop };
    static CUI_StarChangePopup* create() { return Autoreleased(new CUI_StarChangePopup); }
    const char* className() const override { return "StarChangePopup"; }

private:
    CUI_StarChangePopup();
};

// What a screen's coin button does: asks for the amount, then for confirmation (`question_tag`), and sends the request.
void Show_CoinExchange(Node* screen, int question_tag, std::function<void(UI_PopupWindowBase*)> on_gold_shop);
