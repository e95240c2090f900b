#pragma once

#include "GameLogic/BadukEngine.h"
#include "Scenes/Screen.h"
#include "UI/BoardView.h"
#include "UI/CoinStrip.h"
#include "UI/Estimate.h"
#include "UI/GameClock.h"
#include "UI/NoticeTicker.h"
#include "UI/PlayerPanel.h"
#include "UI/RecordCard.h"

// The tags of what both screens of a room show
struct ROOM_TAGS {
    int room_line, room_label, move_count, stars, time;
    int turn[2];                        // marks on the panels: black, white
    int record[2];                      // buttons over the panels
    int judge, judge_close;             // estimate, and back
    int marker, effect;                 // on the board
    int marks;                          // estimate, and the result of a finished game
    int coins, bar, notice;             // coins: first of four
    int exchange, details, watchers;    // popups
};

// A screen that follows a game of the server: the board with its players, clocks and records, the user's coins, the
// estimate and the running notices. It takes the messages of the room and keeps all of that right; the player's screen
// and the spectator's add what one can do there. Sides are 0 black, 1 white.
class CRoomScreen : public CScreen {
protected:
    CRoomScreen(const ROOM_TAGS& tags, bool watching) : m_Tags(tags), m_bWatching(watching) {}

    void Make_Room();  // what both screens show alike; called while the screen is built
    void Update(float seconds) override;
    bool OnMessage(int id, MsgReader& body) override;

    // Called when a message has been taken and board, clocks and panels follow it
    virtual void OnGameStart() {}
    virtual void OnGameContinue() {}  // after a lost line, own or another's; in a game entered the moves follow
    virtual void OnMoves() {}         // the moves of a game that was entered
    virtual void OnMove(const GAME_MOVE&) {}
    virtual void OnPass(const GAME_PASS&) {}
    virtual void OnOvertime(const GAME_OVERTIME&) {}
    virtual void OnLine(const LINE_STATE&, bool lost) { (void)lost; }
    virtual void OnGameEnd(const BADUK_ENDGAME&) {}
    virtual void OnLeft() = 0;        // the server has let the user go
    virtual void OnSecond() {}        // the clock's tick

    // The room
    const USER_RECORD& Player(int side) const { return m_GameInfo.players[side ^ m_nBlackIndex]; }
    const PLAYER_STATE& State(int side) const { return m_Clock.state[side]; }
    int SideOf(int user_serial) const;          // -1: no player
    int Turn() const;                           // side to move
    int Moves() const { return m_Engine.m_nRecordCount; }
    void Make_UserInfo(int side);               // the panel anew
    void ShowTurn();                            // the mark on the panel of the side to move
    void RoomLabel(const std::string& text);    // stays until the spectators are counted anew
    void Update_SooSoon();                      // the number of moves

    // Estimate. A running game's must be paid: it is shown when the server agrees.
    void callback_judge();
    void callback_judgeOK();
    virtual bool ShowEstimate(CEstimate::Mode mode);   // of the board on screen
    void JudgeButtons(bool open);

    // Popups
    void callback_watch_list();
    void callback_exchange();
    void callback_detail_button(int side);

    const ROOM_TAGS m_Tags;
    const bool m_bWatching;
    GAME_START_INFO m_GameInfo{};
    CBadukEngine m_Engine;
    CBoardView* m_pBoard = nullptr;
    CPlayerPanel m_Panel[2];
    CGameClock m_Clock;
    CRecordCard m_Card;
    CCoinStrip m_Coins;
    CNoticeTicker m_Ticker;
    CEstimate m_Estimate;
    int m_nBlackIndex = 0;         // of black's record in m_GameInfo
    bool m_bPlaying = false;       // a game runs
    bool m_bGameOver = false;      // it has ended on this screen
    bool m_bJudgePending = false;  // an estimate was asked for
    int m_nDetailSide = 0;         // whose details were asked for
};
