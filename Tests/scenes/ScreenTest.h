#pragma once

#include <chrono>
#include <stdexcept>
#include <thread>

#include "Engine/Clock.h"
#include "FreshState.h"
#include "GameLogic/BadukEngine.h"
#include "Net/SocketMng.h"
#include "Scenes/Screen.h"
#include "Services/Texts.h"
#include "boards/BoardText.h"
#include "engine/EngineTest.h"
#include "net/FakeServer.h"

// For a single screen of the app, in English. Tests touch it like a user and read what it draws, and play the game
// server. Time passes with the frames: real time only limits how long a test can hang.
class ScreenTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        ForgetAll();
        Load_Language(ENGLISH);
        Config().login.main_server = Config().login.sub_server = m_Address;
        m_Socket.CreateSocketThread();
        m_Socket.CheckConnectStatus(true, false);
        auto way = m_Login.Accept();
        ASSERT_TRUE(way);
        way->Send(MSG_VERSION_NTF, VERSION_NTF{{}, CLIENT_VERSION});
        ASSERT_EQ(way->NextId(), MSG_GAME_SERVER_REQ);
        GAME_SERVER_INFO info{};
        Put(info.address, m_Address);
        info.port = kGamePort;
        way->Send(MSG_GAME_SERVER_RES, info);
        auto connection = m_Game.Accept();
        ASSERT_TRUE(connection && Await([&] { return m_Socket.ConnectOK(); }));
        m_Socket.SetLoggedIn();
        m_Socket.TakeLostRequests();  // they are from the test before
        m_Connection.emplace(std::move(*connection));
    }
    void TearDown() override {
        Until([] { return !IsLeaving(); });  // a change of screens would go on in the next test
        m_Socket.Release(true);
        m_Socket.StopSocketThread();
        EngineTest::TearDown();
    }

    template <class SCREEN>
    SCREEN* Open() {
        auto* screen = new SCREEN;
        Director::get().replace(CScreen::SceneOf(screen, "test"));
        Run(2);
        return screen;
    }

    // Plays frames, without drawing them, until the condition holds.
    template <class CONDITION>
    static bool Until(CONDITION condition, double seconds = 20) {
        for (const double end = Clock::Now() + seconds; Clock::Now() < end; Director::get().frame(false))
            if (condition()) return true;
        return false;
    }
    // Waits for the socket thread; the clock stands meanwhile.
    template <class CONDITION>
    static bool Await(CONDITION condition) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(kHang);
        for (; !condition(); std::this_thread::sleep_for(std::chrono::microseconds(200)))
            if (std::chrono::steady_clock::now() > end) return false;
        return true;
    }

    static void Pause(double seconds = 1) {
        Until([] { return false; }, seconds);
    }

    // Sends the screen a message. When this returns, it is in the queue, from which the screen takes one a frame.
    template <class... RECORDS>
    void Tell(int id, const RECORDS&... records) {
        CCommMsg message(id);
        (message.Push(records), ...);
        Tell(message);
    }
    void Tell(CCommMsg& message) {
        const unsigned taken = m_Socket.FramesTaken();
        m_Connection->Send(message);
        EXPECT_TRUE(Await([&] { return m_Socket.FramesTaken() != taken; })) << "the connection is lost";
    }
    void HangUp() { m_Connection.reset(); }
    // The next message of the screen, which must be of this kind
    template <class RECORD>
    RECORD Sent(int id) {
        RECORD record{};
        const auto message = Next(40, kHang);
        EXPECT_TRUE(message && message->id == id && message->Reader().Take(record))
            << "message " << id << " has not come, but " << (message ? message->id : 0);
        return record;
    }
    bool Asked(int id) {  // whether the next message is of this kind, whatever it holds
        const auto message = Next(40, kHang);
        return message && message->id == id;
    }
    std::vector<int32_t> SentWords(int id) {  // the next message as numbers, however many
        std::vector<int32_t> words;
        const auto message = Next(40, kHang);
        EXPECT_EQ(message ? message->id : 0, id);
        if (MsgReader body = message ? message->Reader() : MsgReader(); body.Left()) body.Take(words, body.Left() / 4);
        return words;
    }
    bool IsSilent() { return !Next(2, 20); }
    int pings = 0;  // pings that have come between the messages: one in three seconds when nothing else is said

    static Node* Find(int tag, Node* below = Director::get().running()) {
        if (!below) return nullptr;
        if (below->tag() == tag && below->isShown()) return below;
        for (Node* child : below->children())
            if (Node* found = Find(tag, child)) return found;
        return nullptr;
    }
    // Finds a node that must be there. If it is missing, the exception ends only this test.
    template <class NODE = Node>
    static NODE& Get(int tag, Node* below = Director::get().running()) {
        auto* node = dynamic_cast<NODE*>(Find(tag, below));
        if (!node) throw std::runtime_error("nothing with tag " + std::to_string(tag));
        return *node;
    }
    static bool Reads(const std::string& text, const Node* below = Director::get().running()) {
        if (!below->visible()) return false;
        if (const auto* label = dynamic_cast<const Label*>(below); label && label->string() == text) return true;
        for (const Node* child : below->children())
            if (Reads(text, child)) return true;
        return false;
    }
    static void Press(int tag, int popup = 0) {
        Node* node = popup ? Find(tag, Find(popup)) : Find(tag);
        ASSERT_TRUE(node) << "nothing with tag " << tag;
        Tap(*node);
        Run(1);
    }

    // The stones as they are drawn: their node on the board has the tag 1000 and more.
    static std::string Stones(const Node* board, int lines) {
        DrawnBoard drawn{.lines = lines, .colours = std::vector<int>(lines * lines), .names = {}};
        for (const Node* stone : board->children()) {
            const int index = stone->tag() - 1000, x = index % (lines + 2), y = index / (lines + 2);
            if (index < 0 || index >= (lines + 2) * (lines + 2)) continue;
            drawn.colours.at((y - 1) * lines + x - 1) = stone->describe().find("black") != std::string::npos ? 1 : 2;
        }
        return PrintBoard(drawn);
    }

private:
    // What the screen sends within `seconds` of frames. After them, the message may need up to `milliseconds` to
    // arrive.
    std::optional<ReceivedMsg> Next(double seconds, int milliseconds) {
        std::optional<ReceivedMsg> message;
        const auto has_come = [&](int patience) {
            while ((message = m_Connection->Next(patience)) && message->id == MSG_PING) ++pings;
            return message.has_value();
        };
        if (!Until([&] { return has_come(0); }, seconds)) has_come(milliseconds);
        return message;
    }

    static constexpr int kGamePort = 52031;
    // An address of its own for every process, so that tests can run side by side
    const std::string m_Address =
        "127.10." + std::to_string(getpid() / 250 % 250) + "." + std::to_string(getpid() % 250 + 1);
    FakeServer m_Login{m_Address, LOGIN_PORT}, m_Game{m_Address, kGamePort};
    std::optional<FakeConnection> m_Connection;
    CSocketMng& m_Socket = *CSocketMng::GetInst();
};
