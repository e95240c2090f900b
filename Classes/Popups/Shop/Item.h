#pragma once

#include "UI/Popup.h"

// One paid item: what it does, what it costs, and a button to use it, or one to the gold shop if the user has too
// little gold
class CUI_Item_Popup : public UI_PopupWindowBase {
public:
    enum Page { kBundle, kRank, kNickname, kRecord, kReset, kDetails };  // the bundle and the reset are not for sale
    enum Result {
        kClose = 1,
        kBuyBundle,
        kChangeRank,
        kChangeNickname,
        kResetRecord,
        kUseReset,
        kResetDetails,
        kGoldShop
    };
    static CUI_Item_Popup* create(Page page) { return Autoreleased(new CUI_Item_Popup(page)); }
    const char* className() const override { return "ItemPopup"; }

private:
    explicit CUI_Item_Popup(Page);
};
