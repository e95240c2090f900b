#pragma once

#include "UI/Popup.h"

// A field for a coupon code. It sends the code and shows the server's answer by itself, and stays until it is closed.
class CUI_CouponPopup : public UI_PopupWindowBase {
public:
    enum Button { kClose = 3, kRedeem = 4, kField = 10000 };
    static CUI_CouponPopup* create() { return Autoreleased(new CUI_CouponPopup); }
    const char* className() const override { return "CouponPopup"; }

    bool OnMessage(int id, MsgReader& body) override;

protected:
    void OnPress(int tag) override;

private:
    CUI_CouponPopup();
};

// Asks whether to try the lucky chance, once the user has enough lucky points.
class CUI_Lucky_Chance : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kTry = 4 };
    static CUI_Lucky_Chance* create() { return Autoreleased(new CUI_Lucky_Chance); }
    const char* className() const override { return "LuckyChance"; }

private:
    CUI_Lucky_Chance();
};
