#pragma once

#include "UI/Popup.h"

// The ten fame titles with their holders, and a button to buy each vacant one. It is empty until the rankings have
// come.
class CUI_BuyFamePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kFirstTitle = 100 };
    static CUI_BuyFamePopup* create() { return Autoreleased(new CUI_BuyFamePopup); }
    const char* className() const override { return "BuyFamePopup"; }

private:
    CUI_BuyFamePopup();
    void MakeRow(int title, const std::string& holder);
};
