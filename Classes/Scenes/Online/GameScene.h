#pragma once

#include "Scenes/Online/RoomScreen.h"

// The screen for a game against another player on the server. A touch on the board previews a stone, the button under
// the board sends it, and it is placed when the server sends it back to both players. After the game the screen stays
// until the user leaves or both players want a rematch.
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
        kGreeting = 22,  // greetings; later in the game the spectators; after it the exit
        kFarewell = 24,
        kBubble = 92,  // black's; white's is 94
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

    // GameScene.cpp: layout, touches, a silent server, leaving
    void Update(float seconds) override;
    void ShowSilence(bool slow);
    // Before the game begins, notices are left for the next screen: one of them may say why there is no game.
    bool ShowsNotices() const override { return m_bPlaying || m_bGameOver; }
    void ShowServerNotice(const std::string& text) override;
    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    void Make_RowButton(int tag, Txt key, void (CGameScene::*press)(), bool on = true, Txt why_off = Txt::None);
    void Make_GameButtons();
    void Make_EndButtons();
    void WaitForOpponent();
    void callback_exit();
    bool Ad_Flag() const;  // whether a full-size advert is due
    void OnLeft() override;
    bool OnMatch() override;
    void SettleGame();  // before leaving: passes on what the lobby must know about the game

    // GameSceneRoom.cpp: messages from the server
    bool OnMessage(int id, MsgReader& body) override;
    void OnGameStart(bool again) override;
    void OnGameContinue(bool entered) override;
    void OnMoves() override;
    void OnMove(const GAME_MOVE&) override;
    void OnPass(const GAME_PASS&) override;
    void OnOvertime(const GAME_OVERTIME&) override;
    void OnConnection(const CONNECTION_CHANGE&, bool lost) override;
    void OnSecond() override;
    void SetOwnSide();
    void SetMyTurn(bool mine);  // and switches the button under the board
    void Chat_Display(const S_ROOM_CHAT_INFO&);

    // GameSceneScript.cpp
    bool PlayByScript(int moves) override;
    void MoveFinger();
    CTimeDly m_FingerDly;

    // GameScenePlay.cpp: placing a stone, passing, giving up, greeting
    bool IsOwnArea(int x, int y) const;  // whether the count gives this point to the user
    void callback_chakjum();
    void PressAgain();
    void callback_onerest();
    Txt GiveUpWarning() const;  // what resigning costs right now
    void callback_giveup();
    void AskGiveUp(Node* owner, Txt question, Txt warning);
    void GiveUp();
    static std::string RoomToken();
    void callback_greeting();
    void callback_greeting2();
    void OpenGreetings(bool farewell);
    void OneRestActive();  // enables the pass button on the user's turn, after a pass or once the game can be counted
    void Gega_Check();     // notices when the game can be counted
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
    bool m_bMyTurn = false;  // the user may place a stone
    int m_nMoveCounter = 0;  // moves and passes since the first pass
    bool m_bPassSeen = false, m_bPassRequested = false;
    bool m_bCountable = false;
    bool m_bWatchButtonShown = false;
    int m_nGreetingCount = 0;
    int m_nWaitSeconds = 0, m_nExtraSeconds = 0;  // that the opponent may stay away: one after the other

    bool m_bTellsReturn = false;   // the first notice adds that the interrupted screen comes back
    bool m_bAlone = false;         // the opponent has not come yet
    bool m_bExiting = false;       // the user has asked to leave; a game can still begin before the server answers
    bool m_bSlow = false;          // the label says that the server does not answer
    bool m_bNoRecord = false;      // the game does not count
    bool m_bResultOption = false;  // the user has not lost
    bool m_bLostNothing = false;   // the game has cost neither rank nor points
    bool m_bRematchOffer = false;
    int m_nLuckyPoints = 0, m_nCertUser = 0;
    bool m_bLuckyPending = false, m_bLuckyAllowed = false;
};
