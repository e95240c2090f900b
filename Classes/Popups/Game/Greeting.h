#pragma once

#include "UI/Popup.h"

// Four phrases of courtesy to choose from. Only the code of the phrase goes to the opponent.
class CUI_Greeting : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kSend };
    static CUI_Greeting* create(bool farewell);
    bool onTouchBegan(Touch*, Event*) override;
    const char* className() const override { return "Greeting"; }

    int code = 1;  // 1 to 4, farewells 101 to 104

private:
    void Make();
    bool m_bFarewell = false;
};

std::string GreetingText(int code);  // what the opponent reads; "" for an unknown code
