#pragma once

#include "Scenes/Online/RoomScreen.h"

// The screen on which the user plays against another one. A touch on the board shows the stone it would play, the
// button under the board sends it, and the stone stands when the server has sent it to both players. After the game the
// screen stays until the user leaves or both want another game.
class CGameScene : public CRoomScreen {
public:
    static Scene* scene();
    const char* className() const override { return "GameScene"; }

    enum Tag {
        kPlaceButton = 8,
        kPass = 14,
        kGiveUp = 16,
        kJudge = 18,
        kJudgeClose = 20,
        kGreeting = 22,  // the greeting; later in the game the list of watchers; after it the exit
        kFarewell = 24,
        kBubble = 92,  // black's; white's has 94
        kPreview = 41,
        kFirstMove = 52,
        kStateText = 55,
        kFirstMoveNotice = 73,
        kOvertime = 79,
        kHelp = 83,
        // popups
        kGiveUpQuestion = 48,
        kDisconnect = 49,
        kReport = 101,
        kResult = 118
    };

protected:
    CGameScene();
    bool init() override;

    // GameScene.cpp: layout, touches, the watch over the connection, leaving
    void Update(float seconds) override;
    void ShowSilence(bool slow);
    // Until the game begins notices wait: one may say why it does not, and the next screen shows it.
    bool ShowsNotices() const override { return m_bPlaying || m_bGameOver; }
    void ShowServerNotice(const std::string& text) override;
    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    void Make_RowButton(int tag, Txt key, void (CGameScene::*press)(), bool on = true, Txt why_off = Txt::None);
    void Make_GameButtons();
    void Make_EndButtons();
    void WaitForOpponent();
    void callback_exit();
    bool Ad_Flag() const;  // a full-size advert is due
    void OnLeft() override;
    bool OnMatch() override;
    void SettleGame();  // before the screen goes: leaves the lobby what it must know of the game

    // GameSceneRoom.cpp: what the server tells of the room
    bool OnMessage(int id, MsgReader& body) override;
    void OnGameStart(bool again) override;
    void OnGameContinue(bool entered) override;
    void OnMoves() override;
    void OnMove(const GAME_MOVE&) override;
    void OnPass(const GAME_PASS&) override;
    void OnOvertime(const GAME_OVERTIME&) override;
    void OnLine(const LINE_STATE&, bool lost) override;
    void OnSecond() override;
    void SetOwnSide();
    void SetMyTurn(bool mine);  // the button under the board shows it
    void Chat_Display(const S_ROOM_CHAT_INFO&);

    // GameSceneScript.cpp
    bool PlayByScript(int moves) override;
    void MoveFinger();
    CTimeDly m_FingerDly;

    // GameScenePlay.cpp: placing a stone, passing, giving up, greeting
    bool IsOwnArea(int x, int y) const;  // as the count sees it
    void callback_chakjum();
    void PressAgain();
    void callback_onerest();
    Txt GiveUpWarning() const;  // what giving up costs at this moment
    void callback_giveup();
    void AskGiveUp(Txt question, Txt warning);
    void callback_greeting();
    void callback_greeting2();
    void OpenGreetings(bool farewell);
    void OneRestActive();  // the pass button: it works on the own turn, once the game can be counted or somebody passed
    void Gega_Check();     // can it be counted?
    void Make_WatchButton();  // in place of the greeting button

    // GameSceneEnd.cpp: the result and what follows it
    void OnGameEnd(const BADUK_ENDGAME&) override;
    bool SaveRecord(const BADUK_ENDGAME&);
    void KeepGame() const;  // saves the moves so far, in case the game ends without this screen
    void onBtnClickResultCallbackFnc(int result);
    void onBtnClickSingoCallbackFnc(int result);
    void OnRematch(const REMATCH&);
    void ShowLuckyPoints();
    void Auth_Popup();
    void OnOwnRecord(const USER_RECORD& before) override;

    int m_nMyColor = 0;      // the user's side
    int m_nMySeat = 0;       // the server's number for that side
    bool m_bMyTurn = false;  // a stone may be placed
    int m_nMoveCounter = 0;  // moves and passes since the first pass
    bool m_bPassSeen = false, m_bPassRequested = false;
    bool m_bCountable = false;
    bool m_bWatchButtonShown = false;
    int m_nGreetingCount = 0;
    int m_nWaitSeconds = 0, m_nExtraSeconds = 0;  // of the opponent's lost line: the first runs down before the second

    bool m_bTellsReturn = false;  // the first notice adds that the interrupted screen comes back
    bool m_bAlone = false;        // the opponent has not come yet
    bool m_bExiting = false;
    bool m_bSlow = false;          // the label says that the server is silent
    bool m_bNoRecord = false;      // the game does not count
    bool m_bResultOption = false;  // the user has not lost
    bool m_bLostNothing = false;   // the game has left rank and points as they were
    bool m_bRematchOffer = false;
    int m_nLuckyPoints = 0, m_nCertUser = 0;
    bool m_bLuckyPending = false, m_bLuckyAllowed = false;
};
