#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// Asks whether another player's detailed record is worth a coin
class CUI_DetailPopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kView = 7, kCancel = 8 };
    static CUI_DetailPopup* create();
    const char* className() const override { return "DetailPopup"; }

private:
    void Make();
};

// A player's games by result and by side, win rates, manners and streaks
class CUI_DetailUserInfo : public UI_PopupWindowBase {
public:
    static CUI_DetailUserInfo* create(const S_RES_USER_DETAILINFO& details, const std::string& name);
    const char* className() const override { return "DetailUserInfo"; }

private:
    void Make(const S_RES_USER_DETAILINFO& details, const std::string& name);
    void MakeTable(float heading_y, float value_y, float left, float step,
                   std::initializer_list<std::pair<Txt, int>> columns);
};
