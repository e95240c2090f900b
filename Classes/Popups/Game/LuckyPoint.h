#pragma once

#include "UI/Popup.h"

// Tells the user how many lucky points the game has brought.
class CUI_Lucky_Point : public UI_PopupWindowBase {
public:
    static CUI_Lucky_Point* create(int points);
    const char* className() const override { return "LuckyPoint"; }

private:
    void Make(int points);
};
