#pragma once

#include "UI/Popup.h"

// The notices that lead a new player to the rank test, a game against the computer that decides the player's rank. They
// only report their buttons.

// Welcomes a new account and offers the help pages
class CUI_FirstPopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kHelp };
    static CUI_FirstPopup* create();
};

// Says that the user's rank is not certified yet
class CUI_Cert_Sys : public UI_PopupWindowBase {
public:
    enum Kind { kOffer, kAfterGame };
    enum Result { kClose = 3, kTest };
    static CUI_Cert_Sys* create(Kind kind);
};

// Offers to start the rank test
class CUI_Rank_Cert : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kStart };
    static CUI_Rank_Cert* create();
};
