#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// Shown below the board while the opponent is disconnected: the reason, and how long the opponent may stay away. The
// only button resigns the game. The owner closes the panel when the opponent is back.
class CUI_Disconnect : public UI_PopupWindowBase {
public:
    enum Result { kGiveUp = 14 };
    static CUI_Disconnect* create(const CONNECTION_CHANGE& lost);
    const char* className() const override { return "Disconnect"; }

    void SetTimes(int wait_seconds, int extra_seconds);  // the first runs out before the second begins

private:
    void Make(const CONNECTION_CHANGE& lost);
    Label *m_pWait = nullptr, *m_pExtra = nullptr;
};
