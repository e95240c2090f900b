/*
 * Checks how the server handles invitations to a game, first among three people without computer
 * players, then for one person among four of them. A client sends an offer and the tests read the
 * notices that come back, whose kind tells whether it was sent, changed or turned down. Notices
 * wait in a queue for each client, so a test has to take the earlier ones before it can judge a
 * later one. Wait and Run let the server's time limits pass.
 */
#include "Server/Room.h"
#include "TestClient.h"

namespace {

S_FRIEND_MATCH_INFO Offer(const std::string& to, int handicap = 0) {
    S_FRIEND_MATCH_INFO offer{};
    offer.handicap = static_cast<uint8_t>(handicap);
    Put(offer.friend_nickname, to);
    return offer;
}

// Takes the next invitation notice out of the queue, so two calls in a row read two different
// notices.
int KindOf(TestClient& client) { return client.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF).kind; }

// Lets time pass. The clients ping, so that they stay connected.
void Wait(TestServer& server, std::initializer_list<TestClient*> clients, int seconds) {
    // Goes in steps of five seconds and rounds up: 7 seconds become 10. A client missing from the
    // list sends no pings meanwhile.
    for (int i = 0; i < seconds; i += 5) {
        for (TestClient* client : clients) client->Send(MSG_PING);
        server.Run(5);
    }
}

class Invitations : public testing::Test {
protected:
    void SetUp() override {
        for (const auto& [client, name] : {std::pair{&mira, "Mira"}, {&noa, "Noa"}, {&otto, "Otto"}}) {
            client->Join(std::string("device-") + name, name);
            client->OpenLobby();
        }
    }
    TestServer server{{.computer_players = 0}};
    TestClient mira{server}, noa{server}, otto{server};
};

// One person among computer players, who need an hour for a move
class Alone : public testing::Test {
protected:
    void SetUp() override {
        mira.Join("device-one", "Mira");
        mira.OpenLobby();
    }
    // The rank must match exactly, and players in a room are passed over. The name is empty if
    // nobody fits.
    std::string FreeComputerPlayer(int rank) {
        for (const auto& [number, user] : server.GetWorld().users)
            if (user->account->is_computer && !user->room && user->account->record.rank == rank)
                return user->account->Name();
        return {};
    }
    // Throws away notices of other kinds on the way. When the queue runs dry it returns an empty
    // notice, whose kind is 0.
    S_TOTAL_NOTICE_MSG Running(int kind) {
        while (mira.Has(MSG_RUNNING_NOTICE_NTF))
            if (const auto notice = mira.Await<S_TOTAL_NOTICE_MSG>(MSG_RUNNING_NOTICE_NTF); notice.kind == kind)
                return notice;
        return {};
    }
    // Two hours of main time keep a player who needs an hour for a move from losing at once on
    // time.
    TestServer server{{.computer_players = 4, .pace = 3600, .main_seconds = 7200}};
    TestClient mira{server};
};

}  // namespace

TEST_F(Invitations, EndForBothWhenNobodyAnswers) {
    mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    EXPECT_EQ(KindOf(noa), INVITATION_NEW);
    otto.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    EXPECT_EQ(KindOf(otto), INVITATION_BUSY);
    // The offer still stands after 50 seconds and is gone after 65, so the limit is between the
    // two.
    Wait(server, {&mira, &noa, &otto}, 50);
    EXPECT_FALSE(mira.Has(MSG_FRIEND_MATCH_NO));
    Wait(server, {&mira, &noa, &otto}, 15);
    EXPECT_TRUE(mira.Has(MSG_FRIEND_MATCH_NO) && noa.Has(MSG_FRIEND_MATCH_NO));
    noa.Send(MSG_FRIEND_MATCH_OK_REQ, Offer("Mira"));
    EXPECT_FALSE(noa.Has(MSG_AUTO_MATCH_NTF)) << "too late";
    // Noa was busy for Otto while Mira's offer was open. Its end must free her again.
    otto.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    EXPECT_EQ(KindOf(otto), INVITATION_SENT);
}

TEST_F(Invitations, BusyAppsMayBeAskedAgain) {
    for (int i = 0; i < 2; ++i) {  // "busy" comes from Noa's app and is no refusal, so Mira may ask again
        mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
        auto offer = noa.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF);
        offer.kind = INVITATION_BUSY;
        noa.Send(MSG_FRIEND_MATCH_NO, offer);
        // The server first confirms that the offer was passed on, and only then comes the answer
        // from Noa's app.
        EXPECT_EQ(KindOf(mira), INVITATION_SENT);
        EXPECT_EQ(KindOf(mira), INVITATION_BUSY);
        server.Run(2);
    }
}

TEST_F(Invitations, AFriendWhoCannotAnswerIsToldOnceAMinute) {
    AccountStore& accounts = server.GetWorld().accounts;
    // The friendship is entered on Noa's side, since she is the one who gets the notice.
    accounts.Change(*accounts.ByName("Noa")).friends.push_back(accounts.ByName("Mira")->Key());
    for (const bool told : {true, false}) {
        mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
        auto offer = noa.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF);
        offer.kind = INVITATION_BUSY;
        noa.Send(MSG_FRIEND_MATCH_NO, offer);
        server.Run(2);
        // The second offer follows two seconds after the first, well within the minute, so it
        // brings no further notice.
        EXPECT_EQ(noa.Has(MSG_SERVER_NOTICE_NTF), told);
        if (!told) continue;
        EXPECT_EQ(Str(noa.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text).substr(0, 5), "Mira ");
    }
}

TEST_F(Invitations, AStrangerWhoWasRefusedHasToWait) {
    mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    // Sends the offer back with its kind unchanged, which makes this a real refusal and not a
    // "busy".
    noa.Send(MSG_FRIEND_MATCH_NO, noa.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF));
    mira.Await(MSG_FRIEND_MATCH_NO);
    EXPECT_EQ(KindOf(mira), INVITATION_SENT);
    // Two seconds after the refusal it is too early to ask again; a good minute later the offer
    // goes through.
    for (const int answer : {int{INVITATION_TOO_OFTEN}, int{INVITATION_SENT}}) {
        server.Run(2);
        mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
        EXPECT_EQ(KindOf(mira), answer);
        Wait(server, {&mira, &noa, &otto}, 60);
    }
    noa.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    // Lets the server take in Noa's search before Otto's offer arrives.
    server.Step();
    otto.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    EXPECT_EQ(KindOf(otto), INVITATION_BUSY) << "she looks for a game";
}

TEST_F(Invitations, AStrangerWhoKeepsWithdrawingOffersIsStopped) {
    S_FRIEND_MATCH_INFO offer = Offer("Noa");
    offer.kind = INVITATION_BUSY;  // must not help: Mira withdraws her own offer, so nobody is busy
    std::vector<int> answers;
    // Three offers may be made and withdrawn. The fourth, about six seconds after the first, is
    // answered as if Noa were busy.
    for (int i = 0; i < 4; ++i) {
        mira.Send(MSG_FRIEND_MATCH_REQ, offer);
        answers.push_back(KindOf(mira));
        mira.Send(MSG_FRIEND_MATCH_NO, offer);
        server.Run(2);
    }
    EXPECT_EQ(answers, (std::vector<int>{INVITATION_SENT, INVITATION_SENT, INVITATION_SENT, INVITATION_BUSY}));
}

TEST_F(Invitations, EndWhenAPlayerIsMatchedElsewhere) {
    mira.Send(MSG_FRIEND_MATCH_REQ, Offer("Noa"));
    EXPECT_EQ(KindOf(mira), INVITATION_SENT);
    // No computer players are here, so Noa and Otto can only be matched with each other while
    // Mira's offer is still open.
    for (TestClient* client : {&noa, &otto}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    noa.TakeMatch();
    server.Run(1);
    EXPECT_TRUE(mira.Has(MSG_FRIEND_MATCH_NO));
}

TEST(ComputerFriends, ANewServerListsCompleteGames) {
    TestServer server{{.computer_players = 10, .pace = 3600}};
    World& world = server.GetWorld();
    std::vector<int> margins;
    for (const uint64_t number : world.professional) margins.push_back(world.games.Load(number)->margin);
    EXPECT_EQ(margins, (std::vector{195, 185, 0, 15}));  // in tenths of a point, as these games really ended
}

TEST_F(Alone, AComputerPlayerProposesFairTermsOnce) {
    const std::string master = FreeComputerPlayer(105);
    mira.Send(MSG_FRIEND_MATCH_REQ, Offer(master));
    EXPECT_EQ(KindOf(mira), INVITATION_SENT);
    server.Run(5);
    const auto proposal = mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF);
    // The plus signs turn small integers and enum values into int, so both tuples hold plain
    // numbers.
    EXPECT_EQ(std::tuple(+proposal.kind, +proposal.handicap, Str(proposal.first_seat)),
              std::tuple(+INVITATION_CHANGED, 9, "Mira"));
    // Mira answers with a handicap of 2 instead of the proposed 9. The computer player has made
    // its one proposal and now has to accept.
    mira.Send(MSG_FRIEND_MATCH_CHANGE_REQ, Offer(master, 2));
    server.Run(5);
    mira.TakeMatch();
    EXPECT_EQ(mira.Await<GAME_START_INFO>(MSG_GAME_START_NTF).handicap, 2);
}

TEST_F(Alone, AfterARealGameTheOpponentBecomesAFriendWhoSendsAGameAndInvites) {
    mira.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    server.Run(4);
    mira.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    World& world = server.GetWorld();
    Room& room = *world.rooms.at(mira.match.room.info.room_number);
    // The seats may be drawn either way, so the computer player is looked up.
    const Account& opponent = *room.seats[room.seats[0].account->is_computer ? 0 : 1].account;
    // Even with a full list, the opponent must still be able to become Mira's friend.
    world.accounts.Change(opponent).friends.resize(FRIENDS_MAX, 12345);  // the opponent's list of friends is full
    for (int i = 0; i < 57; ++i) ASSERT_TRUE(PlayMove(world, room, 1 + i % 19, 1 + i / 19 * 2));
    EndGame(world, room, 0, END_GIVEUP);
    server.Run(2);
    // Kept for later: it is sent back as the answer, and its nickname is compared with that of the
    // invitation.
    FRIEND_REGIST request = mira.Await<FRIEND_REGIST>(MSG_FRIEND_ASK_NTF);
    mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    request.accept = 1;
    mira.Send(MSG_FRIEND_ANSWER_REQ, request);
    EXPECT_EQ(mira.Await<int32_t>(MSG_FRIEND_LISTS_RES), 1);
    mira.Send(MSG_RECV_GIBO_REQ, int32_t{0});
    EXPECT_EQ(mira.Await<int32_t>(MSG_RECV_GIBO_RES), 1);
    GIBO_SEND game{};
    Put(game.friend_id, opponent.PublicId());
    mira.Send(MSG_GIBO_SEND_REQ, game);
    EXPECT_EQ(mira.Await<int32_t>(MSG_GIBO_SEND_FAIL_RES), RECORD_TAKES_NONE)
        << "a computer player would never look at it";

    server.Control("set Mira time_setting 2");  // 15 minutes
    Wait(server, {&mira}, 125);
    const auto offer = mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF);
    // The offer holds an index into FRIEND_MINUTES, not the minutes themselves. With Mira's
    // setting of 15 minutes, 30 are expected.
    EXPECT_EQ(FRIEND_MINUTES[offer.time_index], 30);
    EXPECT_EQ(std::tuple(+offer.kind, Str(offer.nickname)), std::tuple(+INVITATION_NEW, Str(request.from_nickname)));
    mira.Send(MSG_FRIEND_MATCH_NO, offer);
    Wait(server, {&mira}, 130);
    EXPECT_FALSE(mira.Has(MSG_FRIEND_MATCH_NTF)) << "once a visit";
}

TEST_F(Alone, TheTickerReportsTitleMatchesOfComputerPlayers) {
    Wait(server, {&mira}, 630);
    const auto match = mira.Await<TITLE_MATCH_INFO>(MSG_TITLE_MATCH_NTF);
    S_TOTAL_NOTICE_MSG game{};
    // Skips reports about other games. The empty notice from Running ends the loop if this match
    // was never reported.
    do game = Running(2);
    while (game.kind && game.room_number != match.room_number);
    // The ticker numbers titles from 1, the match from 0.
    EXPECT_EQ(game.title_2, match.title + 1);

    World& world = server.GetWorld();
    // The second player gets the title. Kind 6 then has to name that player and kind 7 the first
    // one.
    EndGame(world, *world.rooms.at(match.room_number), 0, END_GIVEUP);
    EXPECT_EQ(Str(mira.Await<FAME_TITLE_CHANGE>(MSG_FAME_TITLE_NTF).name), Str(match.name_2));
    EXPECT_EQ(Str(Running(6).text), Str(match.name_2));
    EXPECT_EQ(Str(Running(7).text), Str(match.name_1));
}

TEST_F(Alone, AChallengerWhoHasGoneHoldsNobodyUp) {
    TestClient noa(server);
    noa.Join("device-two", "Noa");
    for (const auto& [client, name] : {std::pair{&noa, "Noa"}, {&mira, "Mira"}}) {
        server.Control(std::string("set ") + name + " rank 109");
        // Noa queues before Mira, so the challenger who is about to vanish stands ahead of her.
        client->Send(MSG_TITLE_RESERVE_REQ, Option(0));
        EXPECT_EQ(client->Await<TITLE_QUEUE>(MSG_TITLE_RESERVE_RES).result, RESERVE_DONE);
    }
    noa.Hang();
    // Only Mira pings from here on. She must be called to a title match within 25 seconds,
    // although Noa never leaves the queue herself.
    Wait(server, {&mira}, 25);
    mira.TakeMatch();
    EXPECT_EQ(mira.match.room.info.room_type, ROOM_TITLE_MATCH);
}
