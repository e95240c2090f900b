#pragma once

#include "UI/Popup.h"

// The popups around adverts that the user watches for a reward. Each shows the numbers as they were when it opened, and
// only reports its buttons.

// Asks which reward the user wants. The wheel is offered in Korean only.
class CUI_SelectADPopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kCoins = 4, kCoupon = 5, kWheel = 6, kFullView = 7, kAgreedAlready = 8 };
    static CUI_SelectADPopup* create() { return Autoreleased(new CUI_SelectADPopup); }
    const char* className() const override { return "SelectAD"; }

private:
    CUI_SelectADPopup();
};

// One reward and its terms
class CUI_GameReWardAD : public UI_PopupWindowBase {
public:
    enum Kind { kCoin, kDaily, kTimer, kCoinRow, kStampCard, kWheelBoard };
    enum Result {
        kBack = 3,  // the back key, and the close button of kDaily
        kWatchCoin = 5,
        kNo = 6,
        kWatchDaily = 7,
        kWatchTimer = 8,
        kClose = 9,
        kWatchEvenCoin = 10,
        kWatchOddCoin = 11,
        kWatchStamp = 12,
        kSpin = 13
    };
    static CUI_GameReWardAD* create(Kind kind) { return Autoreleased(new CUI_GameReWardAD(kind)); }
    const char* className() const override { return "RewardAD"; }

private:
    explicit CUI_GameReWardAD(Kind kind);
    void MakeHead(int frame, Txt title, Result close);
    void MakeQuestion(Txt text, Txt note, Result watch, Result close);
    void MakeCoinRow();
    void MakeStampCard();
    void MakeWheelBoard();
};

// Asks whether an advert may be shown after a game that the user has watched.
class CUI_OpeningADPopup : public UI_PopupWindowBase {
public:
    enum Result { kAgree = 5, kCancel = 6 };
    static CUI_OpeningADPopup* create() { return Autoreleased(new CUI_OpeningADPopup); }
    const char* className() const override { return "OpeningAD"; }

private:
    CUI_OpeningADPopup();
};

// Asks for a review of the app in the store.
class CUI_ReviewPopup : public UI_PopupWindowBase {
public:
    enum Result { kReview = 5, kLater = 6 };
    static CUI_ReviewPopup* create() { return Autoreleased(new CUI_ReviewPopup); }
    const char* className() const override { return "Review"; }

private:
    CUI_ReviewPopup();
};
