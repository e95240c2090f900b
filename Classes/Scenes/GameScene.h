#pragma once

#include "Scenes/RoomScreen.h"

// The screen on which the user plays against another one. A touch on the board shows the stone it would play, the button
// under the board sends it, and the stone stands when the server has sent it to both players. After the game the screen
// stays until the user leaves or both want another game.
class CGameScene : public CRoomScreen {
public:
    static Scene* scene();
    bool init() override;
    const char* className() const override { return "GameScene"; }

protected:
    // GameScene.cpp: layout, touches, the watch over the connection, leaving
    void Update(float seconds) override;
    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    void Make_UI();
    void Make_Button(int tag, const char* key, float x, void (CGameScene::*press)(), bool on = true);  // bottom row
    void Make_GameButtons();
    void Make_EndButtons(bool farewell);
    void callback_exit();
    bool ShowsAdvert() const;  // [= Ad_Flag] a full-size one when the user leaves
    void OnLeft() override;

    // GameSceneRoom.cpp: what the server tells of the game
    bool OnMessage(int id, MsgReader& body) override;
    void OnGameStart() override;
    void OnGameContinue() override;
    void OnMoves() override;
    void OnMove(const GAME_MOVE&) override;
    void OnPass(const GAME_PASS&) override;
    void OnOvertime(const GAME_OVERTIME&) override;
    void OnLine(const LINE_STATE&, bool lost) override;
    void OnSecond() override;
    void SetOwnSide();
    void Chat_Display(const S_ROOM_CHAT_INFO&);

    // GameScenePlay.cpp: placing a stone, passing, asking for the end
    void callback_chakjum();
    void callback_onerest();
    void callback_giveup();
    void OneRestActive();  // the pass button: it works on the own turn, once the game can be counted
    void Gega_Check();     // can it?
    bool IsCountable(int open_points);
    bool ChangesNothing() const;  // the chosen stone, in a counted game
    void ShowHelp(int tag);
    bool CloseHelp();      // false: none was shown

    // GameSceneEnd.cpp: result, rematch, what follows
    void OnGameEnd(const BADUK_ENDGAME&) override;
    void SaveRecord(const BADUK_ENDGAME&);
    void onBtnClickResultCallbackFnc(int result, int outcome);
    void OnRematch(const REMATCH&);
    void NextNotice();     // after the result: lucky points, then Auth_Popup
    void Auth_Popup();
    void OnOwnRecord(const USER_RECORD& before) override;

    // GameScenePopups.cpp: greetings, report, opponent away
    void callback_greeting();
    void Make_WatchButton();  // it takes the place of the greeting button

    bool m_bMyTurn = false;           // the user may place a stone
    int m_nMyColor = 0, m_nMySeat = 0;
    bool m_bEntered = false;          // the room knows that this screen stands
    bool m_bExiting = false;
    bool m_bNoRecord = false;         // the game does not count
    bool m_bRematch = false, m_bRematchOffer = false;
    bool m_bResultOption = false;     // not lost
    bool m_bCountable = false;
    bool m_bPassSeen = false, m_bPassRequested = false;
    int m_nMoveCounter = 0;           // moves and passes since the first pass
    int m_nHelp = 0;                  // tag of the help on screen
    int m_nGreetingCount = 0;
    bool m_bWatchButtonShown = false;
    int m_nDisconnectTime1 = 0, m_nDisconnectTime2 = 0;  // of the opponent's lost line: the second runs first
    bool m_bDisconnectShown = false;
    int m_nLuckyPoints = 0;
    bool m_bLuckyPending = false, m_bLuckyAllowed = false;
    int m_nCertUser = -1;             // whom the rank certification notice is for
    CTimeDly m_RecvDly;               // since the last message
};
