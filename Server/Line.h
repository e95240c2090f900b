#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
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

// A message to many lines, kept once for all of them
using SharedFrame = std::shared_ptr<const std::vector<char>>;
SharedFrame MakeFrame(const Options& options, int id, const void* body, size_t size);

// One client's connection. Messages are collected here and leave when the loop comes round, so that nothing is said
// before what it tells has been stored.
class Line {
public:
    Line(int socket, bool login_port, const Options& options);
    ~Line();
    Line(const Line&) = delete;
    Line& operator=(const Line&) = delete;

    void Send(int id, const void* body, size_t size);
    void Send(int id, SharedFrame frame);
    void Send(int id) { Send(id, nullptr, 0); }
    void Send(int id, const Body& body) { Send(id, body.Data(), body.Size()); }
    template <class T>
    void Send(int id, const T& record) {
        static_assert(std::is_trivially_copyable_v<T>);
        Send(id, &record, sizeof(record));
    }

    // The messages of all lines are numbered together. TakeBack removes those since a mark that have not left yet.
    static uint64_t Mark() { return s_Numbered; }
    int Said() const { return m_Said; }
    void TakeBack(uint64_t mark);

    // Reads what has arrived, but only when every message read before has been taken. False: the other side is gone.
    bool Read();
    const ReceivedMsg* Peek();  // the next whole message; what no client sends closes the line
    ReceivedMsg Take();         // takes the one that Peek shows
    void PutBack(ReceivedMsg message) { m_Next = std::move(message); }

    bool Write();  // as much as the socket takes
    bool WantsToWrite() const { return m_Written < m_Bytes.size(); }
    size_t Unread() const;  // bytes that wait for the other side to read
    bool IsBehind() const;  // there are so many that its next requests have to wait

    // Nothing waits here but changes of the lists and the like, for which nobody waits
    bool HasOnlyNews() const { return !m_Urgent && !m_Out.empty(); }

    const int socket;       // -1: nobody reads what is sent
    const bool login_port;  // a client that still asks where the game server is
    uint32_t address = 0;   // where it comes from
    User* user = nullptr;   // once logged in
    uint32_t token = 0;     // what it got at the login port, to show at the game port
    bool admitted = false;  // it has shown such a token
    std::string device;     // hash of the account id that it has tried to log in with
    int nation = 0;         // LANGUAGE of the client
    bool closing = false;   // the loop says goodbye when its messages are out
    bool hung_up = false;   // the other end has closed it, and was there until then
    bool again = false;     // the message that is being handled comes again, a little later

    // Is anybody there? A client pings when neither side has said anything for three seconds, but in a busy house there
    // is always something to tell. So the line keeps quiet to make it ping: it holds back news from who has not spoken
    // for long or is asked for, and everything from who seems to have come back on another line (`doubted`).
    double heard_at, said_at;
    bool asked_for = false, doubted = false;
    bool KeepsQuiet() const;
    bool OwesWord(double now) const;  // even on a slow line, its ping should have come

    // An app pings every second while its player's clock shows 0:00, and never so often at any other time.
    double pinged_at = 0;
    int quick_pings = 0;  // how many of the last pings came so soon

    // The loop shares its time out by these.
    double served_until = 0;  // real time: the more the line has been served lately, the farther ahead
    double rests_until = 0;   // it has sent a costly message: no other is handled till then
    double hushed_until = 0;  // it has sent a message that others have heard of: none is handled till then
    bool has_joined = false;  // an account has been made for it

private:
    struct Waiting {
        uint64_t number;
        double due;
        SharedFrame frame;
    };
    void Prepare(double now);
    void Bundle(double now);
    void Append(std::vector<char> frame);

    inline static uint64_t s_Numbered = 0;
    const Options& m_Options;
    FrameBuffer m_In;
    std::optional<ReceivedMsg> m_Next;
    std::deque<Waiting> m_Out;  // messages, as plain frames
    size_t m_OutBytes = 0;
    bool m_Urgent = false;      // somebody waits for one of them
    std::vector<char> m_Bytes;  // scrambled frames on their way out
    size_t m_Written = 0;
    uint16_t m_Sequence = 0;
    int m_Said;
    bool m_Broken = false;
};
