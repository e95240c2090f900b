/*
 * Gives tests a server that they drive by hand over real sockets. FakeServer listens and hands out
 * a FakeConnection for each client it accepts; that object owns its descriptor, numbers and
 * scrambles the frames it sends, and cuts what it receives into messages. Waiting has a time
 * limit, so a client that stays silent shows up as an empty result and not as a hanging test.
 */
#pragma once

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <optional>
#include <string>
#include <utility>

#include "Net/CommMsg.h"
#include "State/Records.h"

// The other end of the connection, played step by step by a test

inline constexpr int kHang = 20000;  // milliseconds after which something that must come is missing

inline bool IsReadable(int descriptor, int milliseconds = kHang) {
    pollfd wait{descriptor, POLLIN, 0};
    // A connection that was closed counts as readable too; the recv that follows then returns 0
    // and tells the end from data.
    return poll(&wait, 1, milliseconds) > 0;
}

class FakeConnection {
public:
    explicit FakeConnection(int descriptor) : m_Descriptor(descriptor) {}
    // The source is left with -1, so the descriptor has one owner and is closed once.
    FakeConnection(FakeConnection&& other) : m_Descriptor(std::exchange(other.m_Descriptor, -1)) {}
    ~FakeConnection() { Close(); }

    void Close() {
        if (m_Descriptor >= 0) close(std::exchange(m_Descriptor, -1));
    }

    void SendBytes(std::span<const char> bytes) {
        while (!bytes.empty()) {
            // send may take only a part of the bytes, hence the loop. MSG_NOSIGNAL turns a
            // connection closed by the client into an error, where the signal would end the whole
            // test program.
            const ssize_t n = send(m_Descriptor, bytes.data(), bytes.size(), MSG_NOSIGNAL);
            if (n <= 0) return;
            bytes = bytes.subspan(n);
        }
    }
    template <class... RECORDS>
    void Send(int id, const RECORDS&... records) {
        CCommMsg msg(id);
        (msg.Push(records), ...);
        Send(msg);
    }
    void Send(CCommMsg& msg) {
        // The frame is scrambled in place, so a message can be sent once and not again. Counting
        // up first gives the first frame the number 1.
        FrameCodec::Scramble(msg.Frame(), ++m_Sent);
        SendBytes(msg.Frame());
    }

    // The client's next message; nothing if the connection ends or stays quiet. Frames are numbered from 1 on every
    // connection.
    std::optional<ReceivedMsg> Next(int milliseconds = kHang) {
        for (std::span<char> frame;;) {
            // Frames already in the buffer come first, since one recv may bring several. The time
            // limit applies to each wait for more bytes, not to the whole message.
            const auto result = m_Received.Next(frame);
            if (result == FrameBuffer::kFrame) {
                FRAME_HEADER header;
                std::memcpy(&header, frame.data(), sizeof(header));
                // The header is compared before Open, and a number that was left out or repeated
                // fails the test.
                EXPECT_EQ(header.sequence, ++m_Taken);
                return FrameCodec::Open(frame);
            }
            if (result != FrameBuffer::kNothing || !IsReadable(m_Descriptor, milliseconds)) return {};
            const auto space = m_Received.Space();
            const ssize_t n = recv(m_Descriptor, space.data(), space.size(), 0);
            if (n <= 0) return {};
            m_Received.Received(n);
        }
    }
    // The next message that is no ping
    int NextId() {
        auto msg = Next();
        while (msg && msg->id == MSG_PING) msg = Next();
        return msg ? msg->id : -1;
    }
    bool HasEnded() {
        // Whatever still arrives is thrown away until recv reports the end. Each arrival starts a
        // new wait, and false means that the line went quiet while still open.
        for (char bytes[1000]; IsReadable(m_Descriptor);) {
            if (recv(m_Descriptor, bytes, sizeof(bytes), 0) <= 0) return true;
        }
        return false;
    }

private:
    int m_Descriptor;
    std::uint16_t m_Sent = 0, m_Taken = 0;
    FrameBuffer m_Received{CLIENT_FRAME_MAX};
};

class FakeServer {
public:
    FakeServer(const std::string& address, int port) : m_Descriptor(socket(AF_INET, SOCK_STREAM, 0)) {
        const int on = 1;
        // Lets a new server take the port at once, although connections of the test before may
        // still linger there in the system.
        setsockopt(m_Descriptor, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_port = htons(port);
        inet_pton(AF_INET, address.c_str(), &place.sin_addr);
        if (bind(m_Descriptor, reinterpret_cast<sockaddr*>(&place), sizeof(place)) != 0 ||
            listen(m_Descriptor, 8) != 0) {
            // A constructor cannot use the ASSERT_ macros, which return, so the failure is
            // recorded and the later Accept finds nothing.
            ADD_FAILURE() << "cannot listen on " << address << " port " << port;
        }
    }
    ~FakeServer() { close(m_Descriptor); }

    std::optional<FakeConnection> Accept(int milliseconds = kHang) {
        // Waiting here first keeps accept from blocking without limit. The system completes
        // connects in the backlog by itself, so a client may already count as connected before
        // this call.
        if (!IsReadable(m_Descriptor, milliseconds)) return {};
        return FakeConnection(accept(m_Descriptor, nullptr, nullptr));
    }

private:
    int m_Descriptor;
};
