#pragma once

#include "State/ConfigInfo.h"
#include "UI/Popup.h"

// The menu of all that can be played without the server. Joseki are offered in Korean only.
class CUI_SinglePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3, kComputer, kJoseki, kTwoPlayers };
    static CUI_SinglePopup* create();
    const char* className() const override { return "SinglePopup"; }

private:
    void Make();
};

// Sets up a game against the computer. It opens with the board and level of the last one, Black and no handicap.
class CUI_AIPopup : public UI_PopupWindowBase {
public:
    // kLines to kHandicap are the left arrows of their rows; the right arrows have the next tags.
    enum Tag { kClose = 3, kLines = 4, kLevel = 6, kColor = 8, kHandicap = 10, kStart = 18, kTypeTab = 19 };
    static CUI_AIPopup* create();
    const char* className() const override { return "AIPopup"; }

    // A row of tabs for the two types of computer, which the popup does not show by itself. The second can be chosen
    // when it has a rank.
    void Make_ToggleTab(int type, int second_rank = 0);

    AISetup setup;

protected:
    void OnPress(int tag) override;

private:
    void Make();
};

// Sets up a game of two people on one device. It opens with the board of the last one, no handicap and the first clock.
class CUI_TogetherPopup : public UI_PopupWindowBase {
public:
    // kLines and kHandicap are left arrows, as above. kClock and kClockBox are the first of three, one for each clock.
    enum Tag { kClose = 3, kLines = 4, kHandicap = 6, kClock = 11, kClockBox = 14, kStart = 17 };
    static CUI_TogetherPopup* create();
    const char* className() const override { return "TogetherPopup"; }

    void UpdateHandy(bool offered);  // false: the row says that there is no handicap

    PairSetup setup;

protected:
    void OnPress(int tag) override;

private:
    void Make();
    void Select_Timer(int clock);
    Keep<Node> m_pHandicap;
};
