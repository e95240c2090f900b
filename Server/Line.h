#pragma once

#include <cstdint>
#include <deque>
#include <string>
#include <vector>

#include "Net/FrameCodec.h"
#include "Net/MessageIds.h"
#include "Server/Options.h"

struct User;

// The bytes of one message that is made of several records
class Body {
public:
    template <class T>
    Body& Add(const T& record) {
        static_assert(std::is_trivially_copyable_v<T>);
        return AddBytes(&record, sizeof(record));
    }
    Body& AddBytes(const void* bytes, size_t size) {
        const char* from = static_cast<const char*>(bytes);
        m_Bytes.insert(m_Bytes.end(), from, from + size);
        return *this;
    }
    const char* Data() const { return m_Bytes.data(); }
    size_t Size() const { return m_Bytes.size(); }

private:
    std::vector<char> m_Bytes;
};

// One client's connection. Messages are collected here and leave when the loop comes round, so that nothing is said
// before what it tells has been stored.
class Line {
public:
    Line(int socket, bool login_port, const Options& options);
    ~Line();
    Line(const Line&) = delete;
    Line& operator=(const Line&) = delete;

    void Send(int id, const void* body, size_t size);
    void Send(int id) { Send(id, nullptr, 0); }
    void Send(int id, const Body& body) { Send(id, body.Data(), body.Size()); }
    template <class T>
    void Send(int id, const T& record) {
        static_assert(std::is_trivially_copyable_v<T>);
        Send(id, &record, sizeof(record));
    }

    // All lines number their messages together. Until they have left, those since a mark can be taken back.
    static uint64_t Mark() { return s_Numbered; }
    void TakeBack(uint64_t mark);

    // Reads what has arrived. False when the other side is gone or has sent what no client sends.
    bool Read();
    bool Next(ReceivedMsg& message);
    bool Write();  // as much as the socket takes
    bool WantsToWrite() const { return m_Written < m_Bytes.size(); }

    const int socket;       // -1: nobody reads what is sent
    const bool login_port;  // a client that still asks where the game server is
    User* user = nullptr;   // once logged in
    bool admitted = false;  // has shown the tokens of the login server
    std::string device;     // who it says it is: the hash of the account id
    int nation = 0;
    double last_traffic = 0;  // either way: a client only pings when nothing else is said
    bool closing = false;   // the loop says goodbye when its messages are out

private:
    struct Waiting {
        uint64_t number;
        double due;
        std::vector<char> frame;
    };
    void Bundle(double now);
    void Append(std::vector<char> frame);

    inline static uint64_t s_Numbered = 0;
    const Options& m_Options;
    FrameBuffer m_In;
    std::deque<Waiting> m_Out;  // plain frames
    size_t m_OutBytes = 0;
    std::vector<char> m_Bytes;  // scrambled frames on their way out
    size_t m_Written = 0;
    uint16_t m_Sequence = 0;
    int m_Said;
    bool m_Broken = false;
};
