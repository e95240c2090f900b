#pragma once

#include <vector>

#include "UI/NameCheck.h"
#include "UI/NodeFactory.h"
#include "UI/Popup.h"

// The title screen's popups on the way to an account. Each tells its owner which button was pressed; the title screen
// decides what comes next.

// Says that the app's version does not fit the server, or soon will not.
class CUI_Ver_CheckPopup : public UI_PopupWindowBase {
public:
    enum Kind { kInstall, kNewerServer, kOlderServer, kWarning, kLastWarning };
    enum Result { kClose = 3, kStore, kGiveUp, kGoOn };
    struct Line {
        std::string text;
        float y;
        int size;
    };
    static CUI_Ver_CheckPopup* create(Kind kind, const std::vector<Line>& lines);

private:
    void Make(Kind kind, const std::vector<Line>& lines);
};

// Offers a new account, or an account from another device. A device that is logged in can keep its account instead of
// getting a new one.
class CUI_Synchronize : public UI_PopupWindowBase {
public:
    enum Layout { kFirstOffer, kLoggedIn };
    enum Result { kClose = 3, kNewAccount = 4, kOtherAccount = 5, kKeepAccount = 7 };
    static CUI_Synchronize* create(Layout layout);

private:
    void Make(Layout layout);
    void MakeOffer(float y, Txt heading, Txt note, const ButtonSpec& button);
};

class CUI_ClausePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kAgree, kTermsPage, kPrivacyPage };
    static CUI_ClausePopup* create();

private:
    void Make();
};

class CUI_Existing_Mobile : public UI_PopupWindowBase {
public:
    enum Result { kBack = 4, kKeep = 5 };
    static CUI_Existing_Mobile* create();

private:
    void Make();
};

// Logs this device in to an account by nickname and password. The server's answer goes to the title screen.
class CUI_Synchronize_Mobile : public UI_PopupWindowBase {
public:
    enum Layout { kFirstOffer, kLoggedIn };
    enum Result { kBack = 4 };
    static CUI_Synchronize_Mobile* create(Layout layout = kFirstOffer);
    void callback_check();  // toggles a check box, which first appears with this call
    bool checked = false;

protected:
    struct Texts {
        Txt title = Txt::None, lead, note, leave = Txt::AccountBack;
    };
    void Make(const Texts&);
    void OnPress(int tag) override;
    virtual void SendLogin(const std::string& name, const std::string& password);

private:
    void Login();
};

// Requests the account that is named in Config().login. Also called after its first password has been set.
void Send_Synchronize();

// The nickname of a new account
class CUI_Join_Popup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 1, kJoin = 3 };
    static CUI_Join_Popup* create();
    bool OnMessage(int id, MsgReader& body) override;
    void OnReconnected() override;
    std::string Name() const { return m_Name.Name(); }

protected:
    void OnPress(int tag) override;

private:
    void Make();
    void Join();
    CNameCheck m_Name;
    bool m_bJoining = false;
};

// The password by which an account can be reached from another device. The server's answer goes to the screen.
class CUI_Pass_Popup : public UI_PopupWindowBase {
public:
    static CUI_Pass_Popup* create();

protected:
    void OnPress(int tag) override;

private:
    void Make();
};
