#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <mutex>
#include <string>
#include <thread>

#include "Net/CommMsg.h"
#include "Net/GlobalGameMsg.h"
#include "Net/MessageIds.h"
#include "Net/MySocket.h"
#include "State/Records.h"
#include "State/TimeDly.h"

// The connections to the login server and to the game server, and the one thread that keeps them up: it asks the login
// server where the game server is, connects there, pings, connects anew after a break, and puts what arrives into a
// queue. The screens take one message a frame from it and send at any time.
class CSocketMng {
public:
    enum State {
        kIdle = 0,
        kConnect = 1,
        kVersion = 2,
        kAddress = 3,
        kGameConnect = 4,
        kReady = 5,
        kGameConnected = 6,
        kLoggedIn = 8
    };
    enum Error {
        kNoError = 0,
        kNoSocket = 1,
        kNoLoginServer = 2,  // neither address answers
        kClientTooOld = 3,
        kServerTooOld = 4,
        kRefused = 5,
        kAnswerFailed = 6,
        kNoGameServer = 7,
        kSendFailed = 12
    };

    static CSocketMng* GetInst();

    void CreateSocketThread();  // once; the login server's addresses must be known. Nothing connects before
    void StopSocketThread();    // CheckConnectStatus(true, false). Ends the thread: for the end of the program

    // The oldest waiting message; false when there is none
    bool ProcessPacket_Game(ReceivedMsg& msg);

    bool GameSv_SendUserMsg(CCommMsg* msg);  // the message is gone afterwards, sent or not
    bool GameSv_SendLogOut();                // from now on a broken connection is not built again
    void SendPing();

    bool ConnectOK() const;               // the game server is there
    bool LoginOK() const;                 // it can be talked to: ready for the login, or logged in
    int Get_ConnectError() const;         // why nothing is connected: an Error
    bool LoginServerAnswered() const;     // the login server has told its version since the program started
    GAME_SERVER_INFO GameServer() const;  // the login message returns its tokens

    // Starts the connection unless it stands; true when it had to be started. With keepSaved the wish to reconnect by
    // itself stays as it is.
    bool CheckConnectStatus(bool autoReconnect, bool keepSaved);
    void Reconnect();               // begins at the login server again, whatever stands
    void SetLoggedIn();             // the server has taken the login
    void Release(bool clearSaved);  // gives everything up, waiting messages too

    void Set_CallProcess_Start();  // the app went to the background: the server is told why, and after
    void Set_CallProcess_End();    // Config().line.away_seconds the connection ends. And it came back

    void ADTimerCreate();
    void ADCouponTimerCreate(int minutes);
};

// Builds a message from whole records and sends it to the game server: Send(MSG_ROOM_ENTER_REQ, ROOM_USER{5, serial})
template <class... RECORDS>
bool Send(MessageId id, const RECORDS&... records) {
    CCommMsg msg(id);
    (msg.Push(records), ...);
    return CSocketMng::GetInst()->GameSv_SendUserMsg(&msg);
}
