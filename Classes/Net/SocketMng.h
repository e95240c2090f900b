#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "Net/CommMsg.h"
#include "Net/GlobalGameMsg.h"
#include "Net/MessageIds.h"
#include "Net/MySocket.h"
#include "Net/OpenRequests.h"
#include "State/Records.h"
#include "State/TimeDly.h"

// The connections to the login server and to the game server, and the one thread that keeps them up: it asks the login
// server where the game server is, connects there, pings, connects anew after a break, and puts what arrives into a
// queue. The screens take messages from it, a few a frame, and send at any time.
class CSocketMng {
public:
    enum State {
        kIdle = 0,           // there is no connection; after a failure Get_ConnectError() says why
        kConnect = 1,        // to the login server
        kVersion = 2,        // waits for the login server's version
        kAddress = 3,        // waits for the address of the game server
        kGameConnect = 4,    // to the game server
        kGameConnected = 6,  // for a moment, until the thread's next turn
        kReady = 5,          // for the login
        kLoggedIn = 8
    };
    enum Error {
        kNoError = 0,
        kNoSocket = 1,       // the system could not open a socket
        kNoLoginServer = 2,  // neither address answers
        kClientTooOld = 3,
        kServerTooOld = 4,
        kRefused = 5,       // the login server names no game server
        kAnswerFailed = 6,  // the login server could not be asked for a game server
        kNoGameServer = 7,  // the game server does not answer
        kSendFailed = 12
    };

    static CSocketMng* GetInst();

    // Call it once, when the addresses of the login server are known. Nothing connects before
    // CheckConnectStatus(true, false).
    void CreateSocketThread();
    void StopSocketThread();  // for the end of the program

    // The oldest waiting message; false when there is none
    bool ProcessPacket_Game(ReceivedMsg& msg);
    std::size_t Waiting() const;

    // Empties the message, whether it could be sent or not. A request that costs something is not sent while the same
    // request still waits for its answer.
    bool GameSv_SendUserMsg(CCommMsg* msg);
    // Whether the answer to a request that costs something is late, so that the app should show that it is waiting
    bool KeepsWaiting() const;
    std::vector<COpenRequests::Lost> TakeLostRequests();  // left unanswered by a lost connection
    bool GameSv_SendLogOut();                             // after this, a broken connection is not renewed
    void SendPing();

    bool ConnectOK() const;                                 // whether there is a connection to the game server
    bool LoginOK() const;                                   // whether the login can be sent, or has been accepted
    bool LoggedIn() const;                                  // whether the login has been accepted on this connection
    int Connections() const;                                // how often the app has tried to connect to the game server
    unsigned FramesTaken() const { return m_FramesTaken; }  // received from the game server so far, handled or waiting
    int Get_ConnectError() const;                           // why nothing is connected: an Error
    bool LoginServerAnswered() const;  // whether it has sent its version. If that does not fit, see Get_ConnectError()
    GAME_SERVER_INFO GameServer() const;  // the login message returns its tokens

    // Starts the connection if there is none, and returns true then. With `keepSaved`, `autoReconnect` is ignored and
    // the earlier choice stays.
    bool CheckConnectStatus(bool autoReconnect, bool keepSaved);
    void Reconnect();               // closes the connections and starts again at the login server
    void SetLoggedIn();             // the server has accepted the login
    void Release(bool clearSaved);  // closes the connections and drops waiting messages

    // The app went to the background: tells the server why, and closes the connection after
    // Config().connection.away_seconds.
    void Set_CallProcess_Start();
    void Set_CallProcess_End();  // the app came back

    // These start to count down Config().connection.coin_minutes and coupon_minutes
    void ADTimerCreate();
    void ADCouponTimerCreate(int minutes);

private:
    // The state at one moment. What follows from it happens only if the state has not changed meanwhile.
    struct Step {
        int state;
        unsigned run;
    };
    enum Away { kHere, kLeaving, kGone };

    Step Now() const;
    bool Advance(const Step& from, int state);
    void Connect_Error(unsigned run, int error);
    void Begin();                  // at the login server; m_Lock is held
    void GiveUp(bool clearSaved);  // m_Lock is held

    // The socket thread
    void SocketThread(const std::string& main_server, const std::string& sub_server);
    bool Update_Recv_Master();
    bool Update_Recv_Game();
    void ProcessPacket_Master(const ReceivedMsg& msg, unsigned run);
    void CheckVersion(int version, unsigned run);
    void AddPacket(ReceivedMsg msg, unsigned run);
    bool QueueIsFull() const;
    bool Connect_Process(const std::string& main_server, const std::string& sub_server);
    void ConnectLoginServer(const Step& step, const std::string& main_server, const std::string& sub_server);
    void ConnectGameServer(const Step& step);
    void CheckGameServer(const Step& step);
    void Ping_Process();
    void Check_Call_Process();
    void ADTimerUpdate();

    CMySocket m_Login, m_Game;
    CGlobalGameMsg m_Global;
    std::thread m_Thread;
    std::atomic<bool> m_Stop{false};
    std::atomic<bool> m_Traffic{false};  // something was sent or received on m_Game since the thread's last turn
    std::atomic<unsigned> m_FramesTaken{0};
    CTimeDly m_PingTimer, m_CheckTimer, m_LoginTimer;  // for the socket thread only
    int m_Pings = 0;                                   // sent since the last bytes from the game server

    mutable std::mutex m_Lock;  // for all members below; never held while waiting or sending
    int m_State = kIdle, m_Error = kNoError;
    unsigned m_Run = 0;  // counts how often the connection was started or given up
    int m_Connections = 0;
    bool m_Answered = false, m_LoggedOut = false;
    bool m_AutoReconnect = false, m_SavedReconnect = false;
    CTimeDly m_ReconnectTimer;
    GAME_SERVER_INFO m_GameServer{};
    std::deque<ReceivedMsg> m_Queue;
    COpenRequests m_OpenRequests;
    Away m_Away = kHere;
    CTimeDly m_AwayTimer, m_CoinTimer, m_CouponTimer;
    bool m_CoinTimerOn = false;
    std::time_t m_WallTime = Clock::WallTime();  // when the coin and coupon timers were last looked at
};

// Takes the user out of the queue for a rated game; harmless if they are not in it
bool Send_MatchCancel(MessageId id = MSG_AUTO_MATCH_DELETE_REQ);

// Builds a message from whole records and sends it to the game server: Send(MSG_ROOM_ENTER_REQ, ROOM_USER{5, serial})
template <class... RECORDS>
bool Send(MessageId id, const RECORDS&... records) {
    CCommMsg msg(id);
    (msg.Push(records), ...);
    return CSocketMng::GetInst()->GameSv_SendUserMsg(&msg);
}
