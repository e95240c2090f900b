#pragma once

#include "GameLogic/BadukEngine.h"
#include "GameLogic/RecodeManager.h"
#include "Scenes/Screen.h"
#include "UI/BoardView.h"
#include "UI/Estimate.h"
#include "UI/ReplayBar.h"

// Replays a saved game, beginning with its last move: step by step, automatically, or with the slider. From any
// position the user may try moves, which never change the record. The game is the current record of its set: the lobby
// has chosen it there.
class CGiboView : public CScreen {
public:
    static Scene* scene();
    bool init() override;
    const char* className() const override { return "GiboView"; }

    enum Tag {
        kBoard = 2,
        kTry = 3,
        kReturn = 5,
        kJudge = 7,
        kJudgeClose = 9,
        kExit = 11,
        kControls = 14,  // the first of seven
        kMarks = 24,
        kSummary = 25,
        kSend = 27,
        kNames = 29,  // black, white
        kPicker = 31,
        kGameRequest = 35,
        kMessage = 200
    };

protected:
    void Update(float seconds) override;
    bool OnMessage(int id, MsgReader& body) override;
    void OnOwnRecord(const USER_RECORD& before) override;
    void OnInterrupted() override;
    bool OutlivesMatch() const override { return true; }
    bool onTouchBegan(Touch*, Event*) override { return true; }
    void onTouchEnded(Touch*, Event*) override;

private:
    void TakeRecord();
    void Make_View();
    void Make_Players();
    void Make_RowButton(int tag, Txt key, float x, void (CGiboView::*press)(), bool on = true);
    void Make_TryButtons();
    void callback_put();   // try moves
    void callback_real();  // back to the record
    void callback_judge();
    void callback_judgeOK();
    void callback_exit();

    // GiboViewSend.cpp
    void callback_sendgibo();
    void SendRecord(const std::string& friend_id);
    bool m_bSending = false;  // a record was sent, and the server has not answered yet

    CKestruneOneRecodeData m_Record;
    CBadukEngine m_Engine, m_TryBackup;
    int m_nTryBackupPos = 0;
    bool m_bTryMode = false;
    CBoardView* m_pBoard = nullptr;
    CReplayBar m_Replay;
    CEstimate m_Estimate;
};
