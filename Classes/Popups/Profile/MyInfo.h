#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// The user's profile: name, results and possessions, with buttons for all that can be changed. It shows the user's
// record, and follows its changes.
class CUI_MyInfo : public UI_PopupWindowBase {
public:
    enum Result {
        kClose = 3,
        kRank = 18,
        kNickname = 20,
        kResetRecord = 22,
        kResetDetails = 26,
        kRankTest = 27,
        kCoupon = 29,
        kFameTitle = 31,
        kStars = 33,
        kFlag = 35,
        kLuckyChance = 37,
        kDetails = 38,
        kMakeAvatar = 40,
        kChangeAvatar = 41
    };
    static CUI_MyInfo* create() { return Autoreleased(new CUI_MyInfo); }
    const char* className() const override { return "MyInfo"; }

private:
    CUI_MyInfo();
    void Make();
    void MakeCard();
    void MakeResults();
    void MakeManner();
    void MakeMoney();
    void MakeSmallButtons();
    void MakeItemButtons();

    USER_RECORD m_Shown{};
};
