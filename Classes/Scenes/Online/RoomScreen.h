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
struct RoomTags {
    int room_line, room_label, move_count, stars, time;
    int turn[2];                      // marks on the panels: black, white
    int record[2];                    // buttons over the panels
    int judge, judge_close;           // buttons: estimate, and back
    int marker, effect, estimate;     // on the board
    int preview;                      // on the board; 0 for spectators
    int coins, bar, notice;           // coins: first of four
    int exchange, details, watchers;  // popups
};

// A screen that follows a game on the server: the board with its players, clocks and records, the user's coins, the
// estimate and the running notices. It handles the room's messages and keeps all of that up to date. The screens for
// players and spectators add what the user can do there. Sides are 0 black, 1 white.
class CRoomScreen : public CScreen {
protected:
    CRoomScreen(const RoomTags& tags, bool watching) : m_Tags(tags), m_bWatching(watching) {}

    void Make_Room();  // what both screens show alike; called while the screen is built
    void Update(float seconds) override;
    bool OnMessage(int id, MsgReader& body) override;

    // Called when a message has been taken and clocks, turn and panels follow it
    virtual void OnGameStart(bool again) { (void)again; }         // again: a rematch
    virtual void OnGameContinue(bool entered) { (void)entered; }  // entered: a running game, whose moves come next
    virtual void OnMoves() {}                                     // the moves of a running game have come
    virtual void OnMove(const GAME_MOVE&) {}                      // before the stone is drawn
    virtual void OnPass(const GAME_PASS&) {}
    virtual void OnOvertime(const GAME_OVERTIME&) {}
    virtual void OnConnection(const CONNECTION_CHANGE&, bool lost) { (void)lost; }
    virtual void OnGameEnd(const BADUK_ENDGAME&) {}
    virtual void OnLeft() = 0;  // the server has confirmed that the user has left the room
    virtual void OnSecond() {}  // once a second, also when the clocks stand still
    void OnOwnRecord(const USER_RECORD& before) override;

    // Players and the text around the board
    const USER_RECORD& Player(int side) const { return m_GameInfo.players[side ^ m_nBlackIndex]; }
    const PLAYER_STATE& State(int side) const { return m_Clock.state[side]; }
    int Turn() const;  // side to move
    int Moves() const { return m_Engine.m_nRecordCount; }
    void Make_Clock(int own_side = -1);       // side whose last seconds are spoken, -1: both
    void RoomLabel(const std::string& text);  // stays until CountWatchers()
    void CountWatchers();
    static bool HasBanner();  // whether an advert is shown at the bottom
    static void ShowBanner(bool on);

    // An estimate of a running game has a price, so it is shown only when the server agrees.
    void callback_judge();
    void callback_judgeOK();
    void CloseEstimate();
    virtual bool ShowEstimate(CEstimate::Mode);  // of the board on screen; false: it cannot be counted

    CGiboInfo RecordOf(const BADUK_ENDGAME&) const;  // of the game that has just ended

    void callback_watch_list();
    void callback_exchange();
    void callback_detail_button(int side);

    const RoomTags m_Tags;
    const bool m_bWatching;
    GAME_START_INFO m_GameInfo{};  // as sent; the current states are in the clock
    CBadukEngine m_Engine;
    CBoardView* m_pBoard = nullptr;
    CPlayerPanel m_Panel[2];
    CGameClock m_Clock;
    CRecordCard m_Card;
    CCoinStrip m_Coins;
    CNoticeTicker m_Ticker;
    CEstimate m_Estimate;
    int m_nBlackIndex = 0;  // of black's record in m_GameInfo
    // Never both. Before the first game neither is set; after a game m_bGameOver is, until a rematch begins.
    bool m_bPlaying = false, m_bGameOver = false;
    int m_nEndKind = 0;            // END_KIND of the last game
    bool m_bJudgePending = false;  // an estimate was asked for
    bool m_bQuiet = false;         // something else is on screen, so stones make no sound

private:
    template <class RECORD, class SCREEN>
    bool Take(MsgReader& body, void (SCREEN::*take)(const RECORD&)) {
        RECORD record;
        if (body.Take(record)) (this->*take)(record);
        return true;
    }
    void StartGame(const GAME_START_INFO&);
    void ContinueGame(const GAME_CONTINUE&);
    void TakeMoves(MsgReader& body);
    void TakeMove(const GAME_MOVE&);
    void TakePass(const GAME_PASS&);
    void TakeOvertime(const GAME_OVERTIME&);
    void OnPlayerDisconnected(const CONNECTION_CHANGE&);
    void OnPlayerBack(const CONNECTION_CHANGE&);
    void EndGame(const BADUK_ENDGAME&);
    void TakeItem(const ITEM_USE&);
    void ShowDetails(const S_RES_USER_DETAILINFO&);

    int SideOf(const CONNECTION_CHANGE&) const;  // -1: no player
    bool ClocksRun() const;
    void TakeStates(const PLAYER_STATE (&states)[2]);
    void Make_UserInfo(int side);  // a player's panel
    void Make_RoomLine();
    void ShowTurn();
    void ShowMoves();
    void Log() const;  // tells scripts how the game stands
    void ShowJudgeButton(bool close);
    int m_nDetailSide = 0;  // whose details were asked for
};
