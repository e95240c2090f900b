/*
 * Holds the state that the screens share with the socket thread, guarded by m_Lock. m_State says
 * how far the connection has come, and m_Run goes up when one is begun or given up, so that late
 * results of an earlier attempt can be told apart and ignored. Outgoing requests are registered in
 * m_OpenRequests before they are sent; incoming messages leave through m_Queue. Sending happens
 * outside the lock, since it takes the lock itself.
 */
#include "Net/SocketMng.h"

#include <utility>

#include "State/ConfigInfo.h"

// What the screens ask of the connection. The thread that maintains it is in SocketThread.cpp.

CSocketMng* CSocketMng::GetInst() {
    static auto* manager = new CSocketMng;
    return manager;
}

void CSocketMng::CreateSocketThread() {
    // Must come first: assigning to a std::thread that is still joinable would end the program.
    StopSocketThread();
    m_Stop = false;
    m_Thread = std::thread(
        [this, main = Config().login.main_server, sub = Config().login.sub_server] { SocketThread(main, sub); });
}

void CSocketMng::StopSocketThread() {
    m_Stop = true;
    if (m_Thread.joinable()) m_Thread.join();
    // Only after the join, so that the thread cannot open a connection behind it.
    Release(false);
}

bool CSocketMng::ProcessPacket_Game(ReceivedMsg& msg) {
    std::lock_guard lock(m_Lock);
    if (m_Queue.empty()) return false;
    msg = std::move(m_Queue.front());
    m_Queue.pop_front();
    return true;
}

std::size_t CSocketMng::Waiting() const {
    std::lock_guard lock(m_Lock);
    return m_Queue.size();
}

bool CSocketMng::GameSv_SendUserMsg(CCommMsg* msg) {
    // Refused here: sending an empty message, or one that is too long for a server, would count as a broken connection.
    const std::size_t size = msg->Frame().size();
    if (size == 0 || size > CLIENT_FRAME_MAX) {
        msg->Destroy();
        return false;
    }
    unsigned run = 0;
    bool again = false;
    {
        std::lock_guard lock(m_Lock);
        run = m_Run;
        // Recorded before the sending, so that even an immediate answer finds it open, and while
        // the body is still plain: SendUserMsg() scrambles the frame in place.
        again = !m_OpenRequests.Begin(msg->Id(), msg->Frame().subspan(sizeof(FRAME_HEADER)));
    }
    if (again) {
        msg->Destroy();
        return false;
    }
    const bool sent = m_Game.SendUserMsg(*msg);
    msg->Destroy();
    if (sent) {
        m_Traffic = true;
    } else {
        // If the connection was begun anew during the send, `run` is out of date and this does
        // nothing.
        Connect_Error(run, kSendFailed);
    }
    return sent;
}

bool CSocketMng::KeepsWaiting() const {
    std::lock_guard lock(m_Lock);
    return m_OpenRequests.AreSlow();
}

std::vector<COpenRequests::Lost> CSocketMng::TakeLostRequests() {
    std::lock_guard lock(m_Lock);
    return m_OpenRequests.TakeLost();
}

bool CSocketMng::GameSv_SendLogOut() {
    if (!LoginOK() || !Send(MSG_LOGOUT_REQ, std::int32_t{Config().own.user_serial})) return false;
    std::lock_guard lock(m_Lock);
    m_LoggedOut = true;
    return true;
}

void CSocketMng::SendPing() {
    // The state can lag behind the socket, and a ping on a closed one would be recorded as a send
    // error.
    if (ConnectOK() && m_Game.IsEnableSocket()) Send(MSG_PING);
}

bool CSocketMng::ConnectOK() const { return Now().state > kGameConnect; }

bool CSocketMng::LoginOK() const {
    const int state = Now().state;
    return state == kReady || state == kLoggedIn;
}

bool CSocketMng::LoggedIn() const { return Now().state == kLoggedIn; }

int CSocketMng::Connections() const {
    std::lock_guard lock(m_Lock);
    return m_Connections;
}

int CSocketMng::Get_ConnectError() const {
    std::lock_guard lock(m_Lock);
    // Begin() leaves the old error in m_Error, so it is hidden while a new attempt runs.
    return m_State == kIdle ? m_Error : kNoError;
}

bool CSocketMng::LoginServerAnswered() const {
    std::lock_guard lock(m_Lock);
    return m_Answered;
}

GAME_SERVER_INFO CSocketMng::GameServer() const {
    std::lock_guard lock(m_Lock);
    return m_GameServer;
}

bool CSocketMng::CheckConnectStatus(bool autoReconnect, bool keepSaved) {
    std::lock_guard lock(m_Lock);
    if (!keepSaved) m_AutoReconnect = m_SavedReconnect = autoReconnect;
    m_ReconnectTimer.Start_Time();
    // An attempt that is still at kGameConnect or below is started over. After a logout nothing
    // begins, though the result is true.
    if (m_State > kGameConnect && m_Game.IsEnableSocket()) return false;
    if (!m_LoggedOut) Begin();
    return true;
}

void CSocketMng::Reconnect() {
    // Before the lock, because Release() takes it too. It clears m_AutoReconnect but keeps
    // m_SavedReconnect, from which the choice is restored.
    Release(false);
    std::lock_guard lock(m_Lock);
    m_AutoReconnect = m_SavedReconnect;
    Begin();
}

void CSocketMng::SetLoggedIn() {
    std::lock_guard lock(m_Lock);
    if (m_State == kReady || m_State == kGameConnected) m_State = kLoggedIn;
    m_OpenRequests.OnDisconnected();  // the server has ignored what a closing screen sent before the login
}

void CSocketMng::Release(bool clearSaved) {
    {
        std::lock_guard lock(m_Lock);
        // Done before the sockets close, so that a send that fails because of the closing carries
        // an old run and is ignored.
        GiveUp(clearSaved);
    }
    m_Login.CloseSocket();
    m_Game.CloseSocket();
}

void CSocketMng::Begin() {
    m_State = kConnect;
    m_Answered = false;
    m_OpenRequests.OnDisconnected();
    ++m_Run;
}

void CSocketMng::GiveUp(bool clearSaved) {
    m_State = kIdle;
    m_Error = kNoError;
    ++m_Run;
    m_LoggedOut = m_AutoReconnect = false;
    if (clearSaved) m_SavedReconnect = false;
    m_Queue.clear();
    m_OpenRequests.OnDisconnected();
}

void CSocketMng::Set_CallProcess_Start() {
    // Sending takes m_Lock, which is not recursive, so this must stay above the lock.
    Send_MatchCancel();
    std::lock_guard lock(m_Lock);
    m_Away = kLeaving;
}

void CSocketMng::Set_CallProcess_End() {
    SendPing();
    std::lock_guard lock(m_Lock);
    m_AutoReconnect = m_SavedReconnect;
    m_Away = kHere;
}

void CSocketMng::ADTimerCreate() {
    std::lock_guard lock(m_Lock);
    m_CoinTimerOn = true;
    m_CoinTimer.Start_Time();
}

void CSocketMng::ADCouponTimerCreate(int minutes) {
    std::lock_guard lock(m_Lock);
    Config().connection.coupon_minutes = minutes;
    m_CouponTimer.Start_Time();
}

CSocketMng::Step CSocketMng::Now() const {
    std::lock_guard lock(m_Lock);
    return {m_State, m_Run};
}

bool CSocketMng::Advance(const Step& from, int state) {
    std::lock_guard lock(m_Lock);
    // The state alone can come round again: from state 1 in run 7, Reconnect() leads back to state
    // 1 but in run 9, since GiveUp() and Begin() add one each.
    if (m_State != from.state || m_Run != from.run) return false;
    m_State = state;
    return true;
}

void CSocketMng::Connect_Error(unsigned run, int error) {
    std::lock_guard lock(m_Lock);
    // Only the run is compared, not the state: a second error in the same run replaces the first.
    if (m_Run != run) return;
    m_State = kIdle;
    m_Error = error;
    m_ReconnectTimer.Start_Time();
}

bool Send_MatchCancel(MessageId id) {
    const USER_RECORD& own = Config().own;
    AUTO_MATCH_DELETE cancel{};
    cancel.user_serial = own.user_serial;
    Put(cancel.nickname, Str(own.nickname));
    return Send(id, cancel);
}
