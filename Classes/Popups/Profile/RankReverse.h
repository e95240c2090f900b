#pragma once

#include "State/Offers.h"
#include "UI/Popup.h"

// After a lost rated game: the offer to take the loss back for coins, gold or a coupon, and the box that switches the
// offer off.
class CUI_RankReverse : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kTakeBack = 10 };
    enum Button { kFirstPayment = 5, kNeverAgain = 8 };
    static CUI_RankReverse* create() { return Autoreleased(new CUI_RankReverse); }
    const char* className() const override { return "RankReverse"; }

    static bool IsWorthOffering();  // whether the user can pay one of the prices
    TAKE_BACK_PAYMENT choice() const { return m_nChoice; }

protected:
    void OnPress(int tag) override;

private:
    CUI_RankReverse();
    void MakeButton();
    void ToggleOffer();

    TAKE_BACK_PAYMENT m_nChoice = PAY_COINS;
};
