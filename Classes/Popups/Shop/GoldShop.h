#pragma once

#include "UI/Popup.h"

// Three packages of gold for real money. The server's options decide which three. It stays open when one is pressed.
class CUI_ShopPopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kFirstOfSetA = 11, kFirstOfSetB = 15 };
    enum Form { kPackages, kDesktopNote };  // the note only points to the phone's app
    static CUI_ShopPopup* create(Form form = kPackages) { return Autoreleased(new CUI_ShopPopup(form)); }
    const char* className() const override { return "ShopPopup"; }

private:
    explicit CUI_ShopPopup(Form);
    void MakePackages();
    void MakeGoldNum(int amount, float y);
    void MakeKoreanNotes();
    void Make_OtherObject_PC();
};
