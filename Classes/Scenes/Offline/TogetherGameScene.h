#pragma once

#include <vector>

#include "Scenes/Offline/OfflineScreen.h"
#include "UI/GameClock.h"

// A game of two people on one device, as Config().together describes it. Black reads from below, White from above, and
// each has a place button. Nobody can pass or resign, and time that has run out is only shown: the game ends with the
// count, which the players may then correct by marking stones.
//
//   TogetherGameScene.cpp     setting up, clocks, stones
//   TogetherGameSceneEnd.cpp  count, marks, record, leaving
class CTogetherGameScene : public COfflineScreen {
public:
    static Scene* scene(bool continue_saved = false);
    const char* className() const override { return "TogetherGameScene"; }

    enum Tag {
        kRain = 1,  // to 4
        kBlackPlace = 13,
        kWhitePlace = 15,
        kCount = 21,
        kJudge = 23,
        kJudgeClose = 25,
        kExit = 27,
        kRematch = 31,
        kBlackPeriods = 35,
        kBlackTime = 37,
        kWhitePeriods = 40,
        kWhiteTime = 42,
        kWhiteCaptures = 43,
        kBlackCaptures = 44,
        kRematchQuestion = 53,
        kQuestion = 55,
        kMark = 90,
        kCountAgain = 92
    };

private:
    explicit CTogetherGameScene(bool continue_saved);

    // TogetherGameScene.cpp
    bool init() override;
    bool Continue(PLAYER_STATE (&clocks)[2]);  // false: there is no saved game that can be played on
    void Update(float seconds) override;
    void onTouchEnded(Touch*, Event*) override;
    void Make_UI();
    void Make_UserInfo(int color, ClockSpec& clock);  // a player's panel; the clock gets its labels
    void callback_chakjum(int color);
    void SetTurn(int color);
    void ShowSecond(int side, int seconds);  // on the place button
    void ResetCaption(int side);

    // TogetherGameSceneEnd.cpp
    void Gega_Check();
    void callback_judge_check() override;
    void callback_gega();
    void OneRestResult();
    void callback_manual_gega_input();
    void ShowVerdict();
    void Manual_Gega(Vec2 touch);
    void callback_manual_gega();
    void Make_CountButton(int tag, Txt text, void (CTogetherGameScene::*press)());  // replaces the previous button
    void callback_rematch();
    void PlayAgain();
    void callback_save_exit();
    void onBtnClickConfirmCallbackFnc(Answer) override;
    CGiboInfo Record() const;
    bool Save_Gibo() const;
    std::string KeptName() const override { return Account().PairGameName(); }
    CUnfinishedGame Unfinished() const override;  // in TogetherGameScene.cpp

    const bool m_bContinues;
    CGameClock m_Clock;
    bool m_bClock = false;
    int m_nTurnColor = kBlackStone;
    bool m_bCounted = false;
    bool m_bMarking = false;
    std::vector<MARKED_STONE> m_Marks;
};
