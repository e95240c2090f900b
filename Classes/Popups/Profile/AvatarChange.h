#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// The user's two avatars side by side, the one in use on the left, and what can be done with them
class CUI_CheckAvatarChange : public UI_PopupWindowBase {
public:
    enum Kind { kNoPerson, kAnimalShown, kPersonShown };
    enum Result { kClose = 3, kMake = 6, kUsePerson = 7, kUseAnimal = 8, kEdit = 9 };
    static CUI_CheckAvatarChange* create(Kind kind) { return Autoreleased(new CUI_CheckAvatarChange(kind)); }
    const char* className() const override { return "CheckAvatarChange"; }

private:
    explicit CUI_CheckAvatarChange(Kind);
};

// The editor of the person avatar: a page for each of its eight parts, then a summary. Pages slide in, and ignore
// choices until they have stopped. It always begins with the plainest face, not with the user's own.
class CUI_AvatarChange : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kDone = 42 };
    enum Button { kFirstCell = 25, kBack = 39, kNext = 40, kStartAgain = 41 };
    enum { kStandingPage = 400 };  // tag of the page, once it has slid in
    static CUI_AvatarChange* create(bool first) { return Autoreleased(new CUI_AvatarChange(first)); }
    const char* className() const override { return "AvatarChange"; }

    const S_AVATAR_INFO& GetAvatarInfo() const { return m_Avatar; }

protected:
    void OnPress(int tag) override;

private:
    static constexpr S_AVATAR_INFO kPlainest = {10, 0, 0, 0, 0, 0, 0, 0};

    explicit CUI_AvatarChange(bool first);
    void TurnTo(int step);
    void MakeNewPopup(bool from_right);
    void MakeChoices();
    void Make_Result();

    bool m_bFirst;  // the user has no person avatar yet
    int m_nStep = 0;
    S_AVATAR_INFO m_Avatar = kPlainest;
};
