#pragma once

#include "UI/Popup.h"

// The board of an event for won games: thirty steps and what each one gives. The step reached blinks for a moment.
class CUI_WinEvent : public UI_PopupWindowBase {
public:
    static CUI_WinEvent* create(int step);  // 1 to 30
    static std::string Make_Msg(int cell);  // what step `cell` + 1 gives
    const char* className() const override { return "WinEvent"; }
};
