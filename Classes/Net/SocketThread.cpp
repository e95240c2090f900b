#include <algorithm>
#include <atomic>
#include <cstdio>
#include <utility>

#include "Engine/Clock.h"
#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"

// The thread that keeps the connection up. It waits for the servers and for the clock, never for a screen.

namespace {

constexpr double kIdleWait = 0.1;        // seconds without a message until timers are looked at again
constexpr double kReconnectPause = 3;    // seconds
constexpr double kPingPause = 3;         // seconds without a message
constexpr int kPingsMost = 3;            // pings in a row without an answer, after which the connection counts as dead
constexpr double kLoginPatience = 10;    // seconds for each answer of the login server
constexpr double kAdvertMinute = 61;     // seconds: a little longer than the server's own minute, which must be over
constexpr std::size_t kQueueMost = 500;  // messages; above it the thread stops reading, so that none is lost

// Takes `passed` from the minutes, unless another thread sets them at the same time
void CountDown(std::atomic<int>& minutes, std::time_t passed = 1) {
    int now = minutes;
    minutes.compare_exchange_strong(now, static_cast<int>(std::max<std::time_t>(now - passed, 0)));
}

}  // namespace

void CSocketMng::SocketThread(const std::string& main_server, const std::string& sub_server) {
    while (!m_Stop) {
        const double begin = Clock::Now();
        bool busy = Update_Recv_Master();
        busy |= Update_Recv_Game();
        busy |= Connect_Process(main_server, sub_server);
        Ping_Process();
        Check_Call_Process();
        ADTimerUpdate();
        if (!busy)
            CMySocket::Wait(m_Login, QueueIsFull() ? m_Login : m_Game,
                            static_cast<int>(Clock::RealMilliseconds(kIdleWait)));
        Clock::Reached(begin);
    }
}

bool CSocketMng::Update_Recv_Master() {
    const unsigned run = Now().run;
    if (!m_Login.RecvUpdateBySocket()) return false;
    std::span<char> frame;
    while (m_Login.CheckPacket(frame)) {
        const auto msg = FrameCodec::Open(frame);
        if (!msg) continue;
        if (msg->id == MSG_BUNDLE) {
            FrameCodec::OpenBundle(*msg, [&](const ReceivedMsg& inner) { ProcessPacket_Master(inner, run); });
        } else {
            ProcessPacket_Master(*msg, run);
        }
    }
    return true;
}

bool CSocketMng::Update_Recv_Game() {
    const unsigned run = Now().run;
    if (QueueIsFull() || !m_Game.RecvUpdateBySocket()) return false;
    m_Pings = 0;
    std::span<char> frame;
    for (; m_Game.CheckPacket(frame); ++m_FramesTaken) {
        m_Traffic = true;
        auto msg = FrameCodec::Open(frame);
        if (!msg) continue;
        if (msg->id == MSG_BUNDLE) {
            FrameCodec::OpenBundle(*msg, [&](ReceivedMsg inner) { AddPacket(std::move(inner), run); });
        } else {
            AddPacket(std::move(*msg), run);
        }
    }
    return true;
}

void CSocketMng::ProcessPacket_Master(const ReceivedMsg& msg, unsigned run) {
    MsgReader body = msg.Reader();
    if (msg.id == MSG_VERSION_NTF) {
        VERSION_NTF answer;
        if (body.Take(answer)) CheckVersion(answer.version, run);
    } else if (msg.id == MSG_GAME_SERVER_FAIL_RES) {
        Connect_Error(run, kRefused);
    } else if (msg.id == MSG_GAME_SERVER_RES) {
        GAME_SERVER_INFO server;
        if (!body.Take(server) || !Advance({kAddress, run}, kGameConnect)) return;
        std::lock_guard lock(m_Lock);
        m_GameServer = server;
    }
}

void CSocketMng::CheckVersion(int version, unsigned run) {
    {
        // One lock for both: a screen that sees m_Answered must also see whether the version was refused.
        std::lock_guard lock(m_Lock);
        if (m_Run != run) return;
        m_Answered = true;
        if (version != CLIENT_VERSION) {
            m_AutoReconnect = m_SavedReconnect = false;
            m_State = kIdle;
            m_Error = version > CLIENT_VERSION ? kClientTooOld : kServerTooOld;
        }
        if (m_State != kVersion) return;
    }
    CCommMsg ask(MSG_GAME_SERVER_REQ);
    ask.Push(std::int64_t{0});
    m_LoginTimer.Start_Time();
    if (m_Login.SendUserMsg(ask)) {
        Advance({kVersion, run}, kAddress);
    } else {
        Connect_Error(run, kAnswerFailed);
    }
}

bool CSocketMng::QueueIsFull() const { return Waiting() > kQueueMost; }

// m_Global has already updated the lists. So one waiting message of each kind is enough to tell the screens of changes.
void CSocketMng::AddPacket(ReceivedMsg msg, unsigned run) {
    if (msg.id == MSG_IGNORED_163 || m_Global.PacketProcess(msg)) return;
    const bool of_lists = msg.id == MSG_USER_CHANGE_NTF || msg.id == MSG_ROOM_CHANGE_NTF || msg.id == MSG_ROOM_MINI_NTF;
    std::lock_guard lock(m_Lock);
    m_OpenRequests.Answer(msg.id);
    if (m_Run != run || (of_lists && std::ranges::count(m_Queue, msg.id, &ReceivedMsg::id) > 0)) return;
    m_Queue.push_back(std::move(msg));
}

bool CSocketMng::Connect_Process(const std::string& main_server, const std::string& sub_server) {
    const Step step = Now();
    switch (step.state) {
        case kIdle: {
            std::lock_guard lock(m_Lock);
            if (!m_AutoReconnect || m_ReconnectTimer.Get_DuringTime() < kReconnectPause) return false;
            if (m_State == kIdle) Begin();
            return true;
        }
        case kConnect: ConnectLoginServer(step, main_server, sub_server); return true;
        case kVersion:
        case kAddress:
            if (m_Login.IsEnableSocket() && !m_LoginTimer.Check_Time_Over(kLoginPatience)) return false;
            m_Login.CloseSocket();
            Connect_Error(step.run, kNoLoginServer);  // it has closed the connection, or does not answer
            return false;
        case kGameConnect: ConnectGameServer(step); return true;
        case kGameConnected: Advance(step, kReady); return true;
        case kReady:
        case kLoggedIn: CheckGameServer(step); return false;
        default: return false;
    }
}

void CSocketMng::ConnectLoginServer(const Step& step, const std::string& main_server, const std::string& sub_server) {
    using Result = CMySocket::ConnectResult;
    Result result = m_Login.Connect(main_server.c_str(), LOGIN_PORT);
    if (result == Result::kFailed) result = m_Login.Connect(sub_server.c_str(), LOGIN_PORT);
    if (result != Result::kConnected) {
        Connect_Error(step.run, result == Result::kNoSocket ? kNoSocket : kNoLoginServer);
    } else if (!Advance(step, kVersion)) {
        m_Login.CloseSocket();
    }
    m_LoginTimer.Start_Time();
}

void CSocketMng::ConnectGameServer(const Step& step) {
    GAME_SERVER_INFO server;
    {
        std::lock_guard lock(m_Lock);
        server = m_GameServer;
        m_LoggedOut = false;
        ++m_Connections;
    }
    m_Login.CloseSocket();
    if (m_Game.Connect(Str(server.address).c_str(), server.port) != CMySocket::ConnectResult::kConnected) {
        Connect_Error(step.run, kNoGameServer);
    } else if (!Advance(step, kGameConnected)) {
        m_Game.CloseSocket();
    }
    m_Traffic = true;  // so that the first ping also comes after a pause
    m_Pings = 0;
}

// Once a second: renews a broken connection, unless the user has logged out.
void CSocketMng::CheckGameServer(const Step& step) {
    if (!m_CheckTimer.Check_Time(1)) return;
    const bool broken = !m_Game.IsEnableSocket();
    std::lock_guard lock(m_Lock);
    m_ReconnectTimer.Start_Time();
    if (broken && !m_LoggedOut && m_Run == step.run) Begin();
}

void CSocketMng::Ping_Process() {
    if (!ConnectOK()) return;
    if (m_Traffic.exchange(false)) {
        m_PingTimer.Start_Time();
    } else if (m_PingTimer.Check_Time_Over(kPingPause)) {
        m_PingTimer.Start_Time();
        if (m_Pings++ < kPingsMost || QueueIsFull()) {
            SendPing();
        } else {
            std::fprintf(stderr, "The connection is lost: the server does not answer\n");
            m_Game.CloseSocket();
        }
    }
}

void CSocketMng::Check_Call_Process() {
    const auto away = [this] {
        std::lock_guard lock(m_Lock);
        return m_Away;
    };
    if (away() == kLeaving) {
        Send(MSG_AWAY_REQ, Config().connection.away_notice.load());
        std::lock_guard lock(m_Lock);
        m_AwayTimer.Start_Time();
        if (m_Away == kLeaving) m_Away = kGone;
    } else if (away() == kGone) {
        {
            std::lock_guard lock(m_Lock);
            if (m_Away != kGone || !m_AwayTimer.Check_Time_Over(Config().connection.away_seconds)) return;
            m_Away = kHere;
            GiveUp(false);
        }
        m_Login.CloseSocket();
        m_Game.CloseSocket();
    }
}

void CSocketMng::ADTimerUpdate() {
    SocketState& shared = Config().connection;
    std::lock_guard lock(m_Lock);
    // This thread comes here many times a second. After a gap the computer was asleep, and the missed minutes count.
    const std::time_t now = Clock::WallTime(), missed = (now - std::exchange(m_WallTime, now)) / 60;
    if (missed > 0) {
        CountDown(shared.coin_minutes, missed);
        CountDown(shared.coupon_minutes, missed);
    }
    if ((m_CoinTimerOn || shared.coin_minutes > 0) && m_CoinTimer.Check_Time_Over(kAdvertMinute)) {
        m_CoinTimer.Start_Time();
        CountDown(shared.coin_minutes);
        if (shared.coin_minutes == 0) m_CoinTimerOn = false;
    }
    if (shared.coupon_advert && shared.coupon_minutes > 0 && m_CouponTimer.Check_Time_Over(kAdvertMinute)) {
        m_CouponTimer.Start_Time();
        CountDown(shared.coupon_minutes);
    }
}
