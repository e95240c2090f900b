#pragma once

#include "UI/Popup.h"

// Reports the opponent of the game just finished for one of four reasons. The owner sends the report.
class CUI_Singo_Popup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kReport };
    static CUI_Singo_Popup* create();
    const char* className() const override { return "ReportPopup"; }

    int reason = -1;  // 0 to 3, -1: none chosen

private:
    void Make();
};
