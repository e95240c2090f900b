#pragma once

#include "Popups/Account/Account.h"

// Popups for a first start without a phone's sign-in. No screen opens them; the gallery does.

// The log-in form, with Quit in place of Back. It stays open after sending.
class CUI_Synchronize_PC : public CUI_Synchronize_Mobile {
public:
    enum Result { kQuit = 4 };
    static CUI_Synchronize_PC* create(bool with_texts = true);

protected:
    void SendLogin(const std::string& name, const std::string& password) override;
};

class CUI_LanguageSelect_PC : public UI_PopupWindowBase {
public:
    enum Tag { kLanguage = 5, kOk = 9 };
    static CUI_LanguageSelect_PC* create();
    int nation = -1;  // chosen

protected:
    void OnPress(int tag) override;
};

class CUI_ConsentPC : public UI_PopupWindowBase {
public:
    enum Tag { kBox = 5, kAgree };
    static CUI_ConsentPC* create();

protected:
    void OnPress(int tag) override;

private:
    bool m_bTicked = false;
};

// Offers to switch notifications on. This platform has none to set up.
class CUI_NotifiSetup : public UI_PopupWindowBase {
public:
    enum Tag { kClose = 1, kSetUp };
    static CUI_NotifiSetup* create();
};
