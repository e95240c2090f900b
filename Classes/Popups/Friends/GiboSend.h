#pragma once

#include "UI/Popup.h"
#include "UI/ScrollList.h"

// Asks to which friend a game record goes.
class CUI_GiboSendPopup : public UI_PopupWindowBase {
public:
    enum Result { kSend = 9 };  // the owner closes it when a friend has been chosen
    static CUI_GiboSendPopup* create();
    std::string GetSendUser() const;  // the chosen friend's id, empty without one
    const char* className() const override { return "GiboSendPopup"; }

private:
    CScrollList* m_pList = nullptr;
    std::vector<std::string> m_Ids;  // of the friends as they were when it opened
};
