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

// A message to many connections, kept once for all of them
using SharedFrame = std::shared_ptr<const std::vector<char>>;
SharedFrame MakeFrame(const Options& options, int id, const void* body, size_t size);

// One client's connection. Messages are collected here and sent at the end of the loop's turn, so that no client hears
// of a change before it is stored.
class Connection {
public:
    Connection(int socket, bool login_port, const Options& options);
    ~Connection();
    Connection(const Connection&) = delete;
    Connection& operator=(const Connection&) = delete;

    void Send(int id, const void* body, size_t size);
    void Send(int id, SharedFrame frame);
    void Send(int id) { Send(id, nullptr, 0); }
    void Send(int id, const Body& body) { Send(id, body.Data(), body.Size()); }
    template <class T>
    void Send(int id, const T& record) {
        static_assert(std::is_trivially_copyable_v<T>);
        Send(id, &record, sizeof(record));
    }

    // The messages of all connections are numbered together. Withdraw withdraws those since a mark that have not been
    // sent yet.
    static uint64_t Mark() { return s_Numbered; }
    int Said() const { return m_Said; }
    void Withdraw(uint64_t mark);

    // Reads what has arrived, but only once all messages read before have been taken. False if the client is gone.
    bool Read();
    const ReceivedMsg* Peek();  // the next whole message; closes the connection if no client would send that
    ReceivedMsg Take();         // takes the message that Peek shows
    void PutBack(ReceivedMsg message) { m_Next = std::move(message); }

    bool Write();  // as much as the socket takes
    bool WantsToWrite() const { return m_Written < m_Bytes.size(); }
    size_t Unread() const;  // bytes that wait for the other side to read
    bool IsBehind() const;  // whether the client reads so slowly that its next requests have to wait

    // Whether all messages that wait here are of the kind that can wait, such as changes of the lists
    bool HasOnlyNews() const { return !m_Urgent && !m_Out.empty(); }

    const int socket;       // -1: nobody reads what is sent
    const bool login_port;  // a client that still asks where the game server is
    uint32_t address = 0;   // IPv4 address of the client
    User* user = nullptr;   // once logged in
    uint32_t token = 0;     // given out at the login port, to be shown at the game port
    bool admitted = false;  // the client has shown such a token
    std::string device;     // hash of the account id that the client has tried to log in with
    int nation = 0;         // LANGUAGE of the client
    bool closing = false;   // the loop closes the connection after its last messages
    bool hung_up = false;   // the client has closed the connection, so it was there until then
    bool again = false;     // the message that is being handled has to be handled again a little later

    // Whether the client is still there. An app pings after three seconds without a message in either direction, but on
    // a busy server there is always something to send. So the connection holds messages back to make the app ping:
    // those that can wait if the client has been silent for long or a sign of life is needed (`asked_for`), and all of
    // them if its user seems to have returned on another connection (`doubted`).
    double heard_at, said_at;
    bool asked_for = false, doubted = false;
    bool KeepsQuiet() const;
    bool OwesWord(double now) const;  // whether a ping should have arrived by now, even on a slow connection

    // An app pings every second while its player's clock shows 0:00, and never so often at any other time.
    double pinged_at = 0;
    int quick_pings = 0;  // how many pings in a row have come that fast

    // The loop uses these to share its time between the clients.
    double served_until = 0;  // in real time; later for a client that has been served more lately
    double rests_until = 0;   // after a costly message: no other costly message is handled before this
    double hushed_until = 0;  // after a message that others hear of, or that must wait: no other is handled before this
    bool has_joined = false;  // an account was created on this connection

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
    bool m_Urgent = false;      // one of these messages cannot wait
    std::vector<char> m_Bytes;  // scrambled frames on their way out
    size_t m_Written = 0;
    uint16_t m_Sequence = 0;
    int m_Said;
    bool m_Broken = false;
};
