#pragma once

#include "UI/Popup.h"

struct ConfirmSpec {
    int kind = 0;  // row of the table in Confirm.cpp: title, buttons and their results
    std::string text{}, warning{};
    int amount = 0;  // of coins or stars, kinds 3 and 4
    int tag = 0;
    std::function<void(int result)> on_result{};
};

// The question box of all screens. It closes itself on every button but that of the purchase question (kind 6, OK),
// which stays until the purchase has ended. The back key answers 3.
class CUI_ConfirmPopup : public UI_PopupWindowBase {
public:
    static CUI_ConfirmPopup* create(const ConfirmSpec&);
    const char* className() const override { return "ConfirmPopup"; }

protected:
    void OnPress(int tag) override;

private:
    void Make(const ConfirmSpec&);
    int m_nKind = 0;
};

CUI_ConfirmPopup* Show_Confirm(Node* owner, const ConfirmSpec&);
