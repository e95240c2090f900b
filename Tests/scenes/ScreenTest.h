#pragma once

#include <chrono>

#include "BoardText.h"
#include "Engine/Clock.h"
#include "GameLogic/BadukEngine.h"
#include "Net/SocketMng.h"
#include "Scenes/Screen.h"
#include "Services/Texts.h"
#include "engine/EngineTest.h"
#include "net/FakeServer.h"

inline const int g_Fast = setenv("KESTRUNE_SPEED", "20", 0);  // before anybody looks at the clock

// A screen of the app by itself, in English. It is played with the finger and read from what it draws; the test is the
// game server.
class ScreenTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Load_Language(3);
        Config().own = {};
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
        auto line = m_Game.Accept();
        ASSERT_TRUE(line && Until([&] { return m_Socket.ConnectOK(); }));
        m_Socket.SetLoggedIn();
        m_Line.emplace(std::move(*line));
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

    // On a busy machine the clock runs ahead of the frames: so many of them there are in any case.
    template <class CONDITION>
    static bool Until(CONDITION condition, double seconds = 20) {
        const double end = Clock::Now() + seconds;
        for (int frames = 0; Clock::Now() < end || frames < 10 * seconds; ++frames, Run(1))
            if (condition()) return true;
        return false;
    }

    static void Pause(double seconds = 1) {
        Until([] { return false; }, seconds);
    }

    // The screen handles it in one of the next frames.
    template <class... RECORDS>
    void Tell(int id, const RECORDS&... records) {
        m_Line->Send(id, records...);
    }
    void Tell(CCommMsg& message) { m_Line->Send(message); }
    // The next message of the screen, which must be of this kind
    template <class RECORD>
    RECORD Sent(int id) {
        RECORD record{};
        const auto message = Next(2000);
        EXPECT_TRUE(message && message->id == id && message->Reader().Take(record))
            << "message " << id << " has not come, but " << (message ? message->id : 0);
        return record;
    }
    bool Asked(int id) {  // the same without a body
        const auto message = Next(2000);
        return message && message->id == id;
    }
    bool IsSilent() { return !Next(100); }

    static Node* Find(int tag, Node* below = Director::get().running()) {
        if (below->tag() == tag && below->isShown()) return below;
        for (Node* child : below->children())
            if (Node* found = Find(tag, child)) return found;
        return nullptr;
    }
    static void Press(int tag, int popup = 0) {
        Node* node = popup ? Find(tag, Find(popup)) : Find(tag);
        ASSERT_TRUE(node) << "nothing with tag " << tag;
        const Vec2 at = node->toWorld({node->size().w / 2, node->size().h / 2});
        Tap(at.x, at.y);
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
    // Pings go out all the time and say nothing.
    std::optional<ReceivedMsg> Next(int milliseconds) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
        for (; std::chrono::steady_clock::now() < end; Run(1))
            if (auto message = m_Line->Next(5); message && message->id != MSG_PING) return message;
        return {};
    }

    static constexpr int kGamePort = 52031;
    // An address of its own for every process, so that tests can run side by side
    const std::string m_Address =
        "127.10." + std::to_string(getpid() / 250 % 250) + "." + std::to_string(getpid() % 250 + 1);
    FakeServer m_Login{m_Address, LOGIN_PORT}, m_Game{m_Address, kGamePort};
    std::optional<FakeLine> m_Line;
    CSocketMng& m_Socket = *CSocketMng::GetInst();
};
