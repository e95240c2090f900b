#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// Stands below the board while the opponent's line is lost: why he is away and how long he may be. The only thing to do
// is to give up; the owner takes the panel away when he is back.
class CUI_Disconnect : public UI_PopupWindowBase {
public:
    enum Result { kGiveUp = 14 };
    static CUI_Disconnect* create(const LINE_STATE& lost);
    const char* className() const override { return "Disconnect"; }

    void SetTimes(int wait_seconds, int extra_seconds);  // the first runs down before the second

private:
    void Make(const LINE_STATE& lost);
    Label *m_pWait = nullptr, *m_pExtra = nullptr;
};
