#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>

#include "Net/CommMsg.h"
#include "Net/FrameCodec.h"

// One connection to a server. One thread connects and reads; any thread sends and closes. Connecting happens on a
// descriptor of its own that only becomes the connection when nobody has closed the socket meanwhile.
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

    ConnectResult Connect(const char* address, int port);  // gives up after five seconds
    bool IsEnableSocket() const;                           // connected, as far as anybody knows
    void CloseSocket(int reason = kReleased);
    int CloseCause() const { return m_Reason; }

    // Stamps, scrambles and sends the whole frame. A failure closes the connection; a message that is longer than a
    // server takes is refused without touching it.
    bool SendUserMsg(CCommMsg& msg);

    // For the thread that reads: takes in what has arrived, then gives the frames one by one.
    int Descriptor() const;  // to wait for; -1 without a connection
    void RecvUpdateBySocket();
    bool CheckPacket(std::span<char>& frame);  // valid until the next RecvUpdateBySocket

private:
    struct Line;  // an open descriptor: it closes when the last thread that uses it lets go
    std::shared_ptr<Line> Current() const;
    void Drop(const std::shared_ptr<Line>& line, int reason);

    mutable std::mutex m_Lock;  // over m_Line and m_Closed only, never while waiting
    std::shared_ptr<Line> m_Line;
    std::uint64_t m_Closed = 0;  // times CloseSocket was called: an older connect must not come back to life
    std::atomic<int> m_Reason{kReleased};

    std::shared_ptr<Line> m_Reading;  // the connection the bytes of m_Received came from
    FrameBuffer m_Received{SERVER_BODY_MAX};
};
