/*
 * Tests that ten accounts acting together cannot spoil the server for one player. The fixture
 * brings all eleven clients into the lobby, and Run then plays second by second: the others act,
 * Mira reacts, and the server works through what they have sent. The tests differ in what they
 * hand to Run: leaving every match, or asking her for games and friendship again and again. The
 * last one fills the queue for new accounts instead.
 */
#include <functional>
#include <list>

#include "Server/Room.h"
#include "TestClient.h"

namespace {

// Mira wants to play in peace, and one person with ten accounts tries to prevent it.
class ManyAccounts : public testing::Test {
protected:
    void SetUp() override {
        mira.Join("device-one", "Mira");
        mira.OpenLobby();
        for (char name = 'a'; name < 'a' + 10; ++name) {
            TestClient& client = others.emplace_back(server);
            client.Join(std::string("device-") + name, std::string("Other ") + name);
            client.OpenLobby();
        }
    }

    // The others send before Mira in each second, so she does not win by being first. The pings
    // keep all clients from being taken for dead, however long the test lasts.
    void Run(int seconds, const std::function<void(TestClient&)>& other, const std::function<void()>& hers) {
        for (int second = 0; second < seconds; ++second) {
            for (TestClient& client : others) {
                client.Send(MSG_PING);
                other(client);
            }
            mira.Send(MSG_PING);
            hers();
            server.Run(1);
        }
    }

    // Either seat may hold the computer player, as it is not settled which one Mira gets. A room
    // whose game has not begun does not count.
    bool PlaysAComputer() {
        const Room* room = server.GetWorld().FindUser(mira.record.user_serial)->room;
        return room && room->stage == kPlaying &&
               (room->seats[0].account->is_computer || room->seats[1].account->is_computer);
    }

    // Declared before the clients, which are made with a reference to it and have to be destroyed
    // first.
    TestServer server{{.computer_players = 4, .pace = 3600, .main_seconds = 7200}};
    TestClient mira{server};
    std::list<TestClient> others;
};

}  // namespace

TEST_F(ManyAccounts, DoNotKeepHerFromPlaying) {
    for (const bool begin : {false, true}) {  // they leave before the game, or give it up at once
        // Await removes the message that Count has found, so one match is left once. The account
        // then registers again immediately, and is a possible opponent for Mira's next attempt.
        const auto leave = [&](TestClient& client) {
            if (begin && client.Count(MSG_AUTO_MATCH_NTF) > 0) client.TakeMatch();
            const int when = begin ? MSG_GAME_START_NTF : MSG_AUTO_MATCH_NTF;
            if (client.Count(when) == 0) return;
            client.Await(when);
            client.Send(MSG_GIVEUP_REQ, client.Request());
            client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
            client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        };
        for (TestClient& client : others) client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        mira.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        // Mira does what a patient player would: she takes each match and registers again when it
        // has come to nothing. Within 30 seconds this must lead her to a computer player and not
        // to the same people again.
        Run(30, leave, [&] {
            if (mira.Count(MSG_AUTO_MATCH_NTF) > 0) mira.TakeMatch();
            const int over = begin ? MSG_GAME_END_NTF : MSG_ROOM_LEAVE_RES;
            if (mira.Count(over) == 0) return;
            mira.Await(over);
            mira.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        });
        EXPECT_TRUE(PlaysAComputer()) << begin;
        // The game has to end here, or Mira would still be playing when the second round registers
        // her.
        mira.Send(MSG_GIVEUP_REQ, mira.Request());
        mira.Await(MSG_GAME_END_NTF);
    }
}

TEST_F(ManyAccounts, DoNotKeepHerLobbyCoveredWithRequests) {
    S_FRIEND_MATCH_INFO offer{};
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    for (auto* name : {&offer.friend_nickname, &request.nickname}) Put(*name, "Mira");
    int offers = 0, requests = 0;
    const auto ask = [&](TestClient& client) {
        client.Send(MSG_FRIEND_MATCH_REQ, offer);
        client.Send(MSG_FRIEND_REGIST_REQ, request);
    };
    // In 600 seconds, ten accounts send 6000 offers and as many friend requests. Mira answers
    // whatever reaches her, so an unanswered message cannot be what holds the next ones back. At
    // most five offers may get through, and one friend request from each account.
    Run(600, ask, [&] {
        for (; mira.Count(MSG_FRIEND_MATCH_NTF) > 0; ++offers)
            mira.Send(MSG_FRIEND_MATCH_NO, mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF));
        for (; mira.Count(MSG_FRIEND_ASK_NTF) > 0; ++requests)
            mira.Send(MSG_FRIEND_ANSWER_REQ, mira.Await<FRIEND_REGIST>(MSG_FRIEND_ASK_NTF));
    });
    EXPECT_GT(offers, 0);
    EXPECT_LE(offers, 5) << "in ten minutes";
    EXPECT_EQ(requests, 10) << "one of each";
}

// Accounts are made one by one, and here many are asked for at once.
TEST_F(ManyAccounts, DoNotHoldUpPurchasesByAskingForMoreAccounts) {
    NICKNAME_REQ join{};
    for (int i = 0; i < 60; ++i) {
        const std::string name = "Guest" + std::to_string(i);
        TestClient& client = others.emplace_back(server);
        ASSERT_TRUE(client.Connect());
        ASSERT_EQ(client.Login(name), LOGIN_NO_ACCOUNT);
        Put(join.nickname, name);
        client.Send(MSG_JOIN_REQ, join);
    }
    server.GetWorld().FindUser(mira.record.user_serial)->connection->served_until = 1e12;  // all others come before her
    PURCHASE_REPORT report{};
    Put(report.order_id, "order-1");
    Put(report.product_id, "gamegold_3000");
    mira.Send(MSG_PURCHASE_REQ, report);
    server.Run(1);
    EXPECT_EQ(mira.Count(MSG_PURCHASE_RES), 1);
    // Shows that accounts were still waiting to be made when the purchase was answered. With an
    // empty queue, the test would prove nothing.
    EXPECT_EQ(others.back().Count(MSG_NICKNAME_RES), 0) << "they do wait";
}
