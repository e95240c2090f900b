#pragma once

#include "Scenes/Offline/AIManager.h"
#include "Scenes/Offline/OfflineScreen.h"
#include "UI/PlayerPanel.h"

// One game against the computer, as Config().ai describes it or as it was saved; or the test that certifies the rank of
// a new account. The computer answers a moment after the user's stone, and no picture is drawn while it thinks. It
// never resigns: the game ends when the user resigns or passes. A pass is allowed once the game can be counted.
//
//   AIGameScene.cpp        setting up, the two turns
//   AIGameSceneEnd.cpp     count, resignation, the questions after them, saving
//   AIGameSceneScript.cpp  plays the user's stones for scripts, which cannot know the computer's moves
class CAIGameScene : public COfflineScreen {
public:
    static Scene* scene(const AIEntry& entry);
    const char* className() const override { return "AIGameScene"; }

    enum Tag {
        kTitle = 6,
        kPlace = 7,
        kTurnMark = 9,  // black, white
        kPass = 11,
        kGiveUp = 13,
        kJudge = 15,
        kJudgeClose = 17,
        kExit = 19,
        kGiveUpQuestion = 42,
        kResult = 44,
        kStateLabel = 45,
        kFirstMove = 46,  // and 47
        kMoveCount = 48,
        kClock = 62,
        kHelp = 71,
        kSaveQuestion = 78
    };

private:
    enum State { UsersTurn, ComputersTurn, ComputerMoved, Over };
    explicit CAIGameScene(const AIEntry& entry);

    // AIGameScene.cpp
    bool init() override;
    void Update(float seconds) override;
    bool ShowsNotices() const override { return m_nState != Over || m_bDone; }  // none covers the result
    void onTouchEnded(Touch*, Event*) override;
    void Make_RoomInfo();
    bool Make_Continue_RoomInfo();  // false: there is no saved game that can be played on
    void Make_UI();
    void Make_UserInfo();
    void Make_PassButton(bool on, Txt why_off = Txt::None);
    void AllowPass();
    bool IsPassDue() const;  // whether nothing is left to play
    void Sunsoo_Make();
    void callback_chakjum();
    void Auto_Play();
    void GiveTurn(State next);
    void ShowTurn();
    void Update_SooSoon();  // shows the number of moves and the captures
    int ComputerColor() const { return CBadukEngine::GetAntiColor(m_nUserColor); }
    int RankOf(int color) const;

    // AIGameSceneEnd.cpp
    void callback_judge_check() override;
    void callback_onerest();
    void OneRestResult();
    int CertifiedKyu() const { return m_Entry.type != 0 ? 1 : 9; }  // the rank that the test certifies
    void Certify();                                                 // tells the server that the test is passed
    void callback_giveup();
    void GiveUp();
    void EndGameState(int winner, END_KIND kind, float margin);
    void onBtnClickConfirmCallbackFnc(Answer) override;
    void callback_Regame();
    bool callback_savegame();
    void callback_exit();
    void callback_save_exit();
    void callback_ai_save();  // leaves only when the game could be saved
    bool Save_Gibo() const;
    std::string KeptName() const override;
    CUnfinishedGame Unfinished() const override;
    CGiboInfo Record() const;

    // AIGameSceneScript.cpp
    bool PlayByScript(int moves) override;
    bool MoveFinger();  // false: there is no stone to play

    const AIEntry m_Entry;
    CAIManager m_AI;
    CPlayerPanel m_Panel[2];  // black, white
    State m_nState = UsersTurn;
    int m_nUserColor = kBlackStone;
    CTimeDly m_ComputerDly;  // since it became the computer's turn
    bool m_bMayPass = false;
    struct {
        int winner = 0, kind = 0;
        float margin = 0;
    } m_Result;
};
