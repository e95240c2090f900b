#pragma once

#include "UI/NameCheck.h"
#include "UI/Popup.h"

// Changes the user's rank, by at most five steps and within the limits that came with the login.
class CUI_RankChangePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kChange = 8 };
    enum Button { kStronger = 6, kWeaker = 7 };
    static CUI_RankChangePopup* create() { return Autoreleased(new CUI_RankChangePopup); }
    const char* className() const override { return "RankChangePopup"; }

    int Get_Rank() const { return m_nChosen; }  // as a strength, see Rank_Strength()

protected:
    void OnPress(int tag) override;

private:
    CUI_RankChangePopup();
    void UpdateRank();

    int m_nOwn, m_nChosen;
    int m_nStep = 0;
};

// Changes the nickname. Only a name that the server has found free is reported.
class CUI_NickChangePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kChange = 4 };
    enum Button { kCheck = 5, kField = 100 };
    static CUI_NickChangePopup* create() { return Autoreleased(new CUI_NickChangePopup); }
    const char* className() const override { return "NickChangePopup"; }

    bool OnMessage(int id, MsgReader& body) override { return m_Name.OnMessage(id, body); }
    std::string Name() const { return m_Name.Name(); }

protected:
    void OnPress(int tag) override;

private:
    CUI_NickChangePopup();
    CNameCheck m_Name;
};

// Changes the flag beside the user's name.
class CUI_Change_Flag : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kChange = 7 };
    enum Button { kLeft = 5, kRight = 6 };
    static CUI_Change_Flag* create(int flag) { return Autoreleased(new CUI_Change_Flag(flag)); }
    const char* className() const override { return "ChangeFlag"; }

    int Get_Nation() const { return m_nFlag; }

protected:
    void OnPress(int tag) override;

private:
    explicit CUI_Change_Flag(int flag);
    void ShowFlag();

    int m_nFlag;
};
