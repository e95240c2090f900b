#pragma once

#include "State/Offers.h"
#include "UI/Popup.h"

// The main time that the user prefers in games. It can be changed once a day. The server's answer goes to the lobby.
class CUI_TimeSetupPopup : public UI_PopupWindowBase {
public:
    enum Tag { kCancel = 3, kChoice = 5, kSave = kChoice + std::size(MAIN_MINUTES) };
    static CUI_TimeSetupPopup* create();

protected:
    void OnPress(int tag) override;

private:
    void Make();
    int m_nChoice = 0;
};
