#include "Server/Room.h"
#include "TestClient.h"

namespace {

// Two players in a game, and two more in the lobby. All of them have loaded the lobby's lists, as every app does.
class Flood : public TwoPlayers {
protected:
    void SetUp() override {
        for (const auto& [client, name] : {std::pair{&one, "Mira"}, {&two, "Noa"}, {&otto, "Otto"}, {&pia, "Pia"}}) {
            client->Join(std::string("device-") + name, name);
            client->OpenLobby();
        }
        StartMatch();
        server.Run(1);
    }

    // How many messages the victim gets in ten seconds, after 300 attacks at once
    int Heard(TestClient& victim, const std::function<void()>& attack) {
        const size_t before = victim.Waiting();
        for (int i = 0; i < 300; ++i) attack();
        server.Run(10);
        return static_cast<int>(victim.Waiting() - before);
    }

    TestClient otto{server}, pia{server};
};

FRIEND_REGIST About(const TestClient& other, int kind) {
    FRIEND_REGIST request{};
    request.kind = kind;
    Put(request.nickname, Str(other.record.nickname));
    Put(request.user_id, "u" + std::to_string(other.record.user_key));
    return request;
}

S_FRIEND_MATCH_INFO OfferTo(const TestClient& other) {
    S_FRIEND_MATCH_INFO offer{};
    Put(offer.friend_nickname, Str(other.record.nickname));
    return offer;
}

GIBO_SEND RecordFor(const TestClient& other) {
    GIBO_SEND game{};
    Put(game.friend_id, "u" + std::to_string(other.record.user_key));
    return game;
}

}  // namespace

// Each of these attacks once filled the victim's connection, and the opponent's moves came too late or never.
TEST_F(Flood, OthersCannotFloodAPlayerWithMessages) {
    static constexpr int kMost = 50;  // five a second
    S_ROOM_CHAT_INFO greeting{};
    greeting.code = CHAT_GREETING;
    const struct {
        const char* name;
        TestClient& victim;
        std::function<void()> attack;
    } attacks[] = {
        {"greetings", *black, [&] { white->Send(MSG_ROOM_CHAT, greeting); }},
        {"friendships ended that never were", *black, [&] { otto.Send(MSG_FRIEND_REGIST_REQ, About(*black, 2)); }},
        {"friends blocked and unblocked", *black,
         [&] {
             for (int kind : {1, 2}) otto.Send(MSG_FRIEND_BLOCK_REQ, About(*black, kind));
         }},
        {"matches taken back", *black,
         [&] {
             otto.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
             otto.Send(MSG_AUTO_MATCH_DELETE_REQ, AUTO_MATCH_DELETE{});
         }},
        {"a spectator who comes and goes", *black,
         [&] {
             otto.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{black->match.room.info.room_number, 0});
             otto.Send(MSG_ROOM_READY_REQ, int32_t{black->match.room.info.room_number});
             otto.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
         }},
        {"games that are offered and taken back", pia,
         [&] {
             otto.Send(MSG_FRIEND_MATCH_REQ, OfferTo(pia));
             otto.Send(MSG_FRIEND_MATCH_NO, OfferTo(pia));
         }},
        {"game records", pia, [&] { otto.Send(MSG_GIBO_SEND_REQ, RecordFor(pia)); }},
    };
    AccountStore& accounts = server.GetWorld().accounts;
    accounts.Change(*accounts.ByName("Pia")).friends.push_back(accounts.ByName("Otto")->Key());
    accounts.Change(*accounts.ByName("Otto")).record.coins = 1000;
    for (const auto& [name, victim, attack] : attacks) EXPECT_LT(Heard(victim, attack), kMost) << name;
    Play(*black, 4, 4);
}

// All absences count together, so that they come to an end.
TEST_F(Flood, APlayerWhoKeepsLeavingLosesTheGame) {
    const int32_t room = black->match.room.info.room_number;
    const auto come = [&](bool stays) {
        white->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        white->Send(MSG_ROOM_ENTER_REQ, ROOM_USER{room, 0});
        if (stays) white->Send(MSG_ROOM_READY_REQ, room);
    };
    EXPECT_LT(Heard(*black, [&] { come(false); }), 10) << "the player never came back";
    EXPECT_LT(Heard(*black, [&] { come(true); }), 200);
    EXPECT_EQ(black->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_CONNECTION);
}

// The oldest request makes room for the newest, and its sender may ask again. So even a crowd that keeps asking cannot
// fill the memory.
TEST_F(Flood, NoMoreFriendRequestsWaitThanTheListHolds) {
    World& world = server.GetWorld();
    const User& pias = *world.FindUser(pia.record.user_serial);
    for (int i = 0; i < 3 * FRIENDS_MAX; ++i) world.accounts.Add(NewAccount("Asker" + std::to_string(i), ENGLISH));
    for (int round = 0; round < 3; ++round)
        for (const Account* asker : world.accounts.StartingWith("Asker", 3 * FRIENDS_MAX))
            AskToBeFriend(world, *asker, *pias.account);
    EXPECT_EQ(pias.untold_requests, pias.account->asked_by);
}
