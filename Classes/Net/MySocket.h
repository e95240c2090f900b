#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>

#include "Net/CommMsg.h"
#include "Net/FrameCodec.h"

// One connection to a server. One thread connects and reads; any thread may send and close. Connect() works on a
// descriptor of its own, which becomes the connection only if no thread has called CloseSocket() meanwhile.
class CMySocket {
public:
    enum class ConnectResult { kConnected, kNoSocket, kFailed };
    enum CloseReason {
        kReleased = 0,
        kSendFailed = 7,
        kDamaged = 11,
        kNotScrambled = 12,
        kServerClosed = 15,
        kTooLong = 255
    };

    ConnectResult Connect(const char* address, int port);  // dotted numbers; gives up after five seconds
    bool IsEnableSocket() const;
    void CloseSocket(int reason = kReleased);
    int LastCloseReason() const { return m_Reason; }

    // Stamps, scrambles and sends the whole message. A failure closes the connection. A message that is
    // too long for a server is refused, and the connection stays.
    bool SendUserMsg(CCommMsg& msg);

    // For the thread that reads: takes in what has arrived, then gives the frames one by one.
    bool RecvUpdateBySocket();                 // true: something has arrived
    bool CheckPacket(std::span<char>& frame);  // valid until the next RecvUpdateBySocket
    static void Wait(const CMySocket& a, const CMySocket& b, int milliseconds);  // until a or b has received something

private:
    struct Connection;  // an open descriptor: it closes when the last thread that uses it lets go
    std::shared_ptr<Connection> Current() const;
    void Drop(const std::shared_ptr<Connection>& connection, int reason, const char* why);

    mutable std::mutex m_Lock;  // for m_Connection and m_Closed; never held while waiting
    std::shared_ptr<Connection> m_Connection;
    std::uint64_t m_Closed = 0;  // how often the socket was closed: a connect that began before that is given up
    std::atomic<int> m_Reason{kReleased};

    std::shared_ptr<Connection> m_Reading;  // the connection that m_Received belongs to
    FrameBuffer m_Received{SERVER_BODY_MAX};
};
