/*
 * Drives a server through test clients and checks what players meet outside the board: user lists,
 * friends, invitations, the search for an opponent, games sent by friends, purchases and prices. A
 * test sends a request, awaits the message that answers it, and uses Has to show that something
 * was not sent. Where the order of two events matters, the server is stepped or a message awaited
 * between them. Control commands and direct changes to the World set up states that would take
 * long to reach by play.
 */
#include "Engine/Clock.h"
#include "Server/GameRecords.h"
#include "Server/Profile.h"
#include "TestClient.h"

namespace {

// Reads a list that follows one or more int32 counts; the last of the heads counts says how many
// records are taken. Friend lists start with the number of friends and the number of blocked
// players, so heads = 2 reads blocked players, but only if there are no friends, whose rows would
// come first. A body of 0, 1 and a row gives skipped = 0, count = 1 and that row.
template <class Record>
std::vector<Record> Records(const ReceivedMsg& message, size_t heads = 1) {
    MsgReader body = message.Reader();
    int32_t count = 0, skipped = 0;
    std::vector<Record> records;
    for (size_t i = 1; i < heads; ++i) EXPECT_TRUE(body.Take(skipped));
    EXPECT_TRUE(body.Take(count));
    EXPECT_TRUE(body.Take(records, count));
    return records;
}

class Lobby : public testing::Test {
protected:
    void SetUp() override {
        mira.Join("device-one", "Mira");
        noa.Join("device-two", "Noa");
    }
    // The server is declared before the clients because they are built with it and must be
    // destroyed before it.
    TestServer server{{.computer_players = 0}};
    TestClient mira{server}, noa{server};
};

}  // namespace

// A player who logs in while the lists are loading is reported, but only after the lists are complete.
TEST_F(Lobby, KeepsChangesBackWhileAClientLoadsItsLists) {
    server.Run(1);  // sends the changes from before
    mira.Send(MSG_USER_LIST_REQ, LIST_REQ{0, LIST_PAGE});
    EXPECT_EQ(Records<SMALLUSERINFO>(mira.Await(MSG_USER_LIST_RES)).size(), 2u);
    TestClient otto(server);
    otto.Join("device-three", "Otto");
    EXPECT_FALSE(mira.Has(MSG_USER_CHANGE_NTF));
    // This request marks the end of loading: Otto's arrival, held back until now, is sent after
    // it.
    mira.Send(MSG_LAST_GAME_REQ);
    const auto missed = Records<USER_CHANGE>(mira.Await(MSG_USER_CHANGE_NTF));
    // An assertion that ends the test, since missed[0] must not be read from an empty list.
    ASSERT_FALSE(missed.empty());
    EXPECT_EQ(missed[0].operation, CHANGE_INSERT);
    EXPECT_EQ(missed[0].user.user_number, otto.record.user_serial);
    // Mira's lists are complete by now, so Otto's departure reaches her without another request.
    otto.Hang();
    const auto gone = Records<USER_CHANGE>(mira.Await(MSG_USER_CHANGE_NTF));
    ASSERT_EQ(gone.size(), 1u);
    EXPECT_EQ(gone[0].operation, CHANGE_DELETE);
}

TEST_F(Lobby, FriendsAreMadeAndPlayOnTheOffersTerms) {
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    Put(request.nickname, "Noa");
    mira.Send(MSG_FRIEND_REGIST_REQ, request);
    EXPECT_EQ(mira.Await<FRIEND_RESULT>(MSG_FRIEND_REGIST_RES).result, FRIEND_ASKED);
    FRIEND_REGIST asked = noa.Await<FRIEND_REGIST>(MSG_FRIEND_ASK_NTF);
    EXPECT_EQ(Str(asked.from_nickname), "Mira");
    // The answer is the question itself, sent back with accept set.
    asked.accept = 1;
    noa.Send(MSG_FRIEND_ANSWER_REQ, asked);
    const auto friends = Records<MYFRIEND_REGIST_INFO>(mira.Await(MSG_FRIEND_LISTS_RES), 1);
    noa.Await(MSG_FRIEND_LISTS_RES);

    S_FRIEND_MATCH_INFO offer{};
    offer.color = COLOR_BLACK;
    offer.handicap = 3;
    Put(offer.friend_nickname, "Noa");
    mira.Send(MSG_FRIEND_MATCH_REQ, offer);
    S_FRIEND_MATCH_INFO received = noa.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF);
    EXPECT_EQ(received.kind, INVITATION_NEW);
    // Both sides get the same message, and only its kind tells the sender's copy from the new
    // offer.
    EXPECT_EQ(mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF).kind, INVITATION_SENT);
    // Noa's reply claims 9 stones, so a server that trusted the reply would start the game with 9
    // instead of the 3 that Mira offered.
    received.handicap = 9;
    noa.Send(MSG_FRIEND_MATCH_OK_REQ, received);
    // The game starts only after both players have taken the match.
    for (TestClient* client : {&mira, &noa}) client->TakeMatch();
    const GAME_START_INFO start = mira.Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    EXPECT_EQ(start.handicap, 3) << "the offer counts, not what comes back";
    EXPECT_EQ(Str(start.players[0].nickname), "Mira");
    EXPECT_EQ(start.states[1].turn, 1) << "white begins a handicap game";
    EXPECT_EQ(mira.match.room.info.rated, 0);
}

TEST_F(Lobby, TheSearchEndsWhenTheLastCoinIsSpent) {
    mira.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    // Lets the server enter Mira in the search while she still has coins; otherwise the command
    // below could come first and the test would show a refused request, not a search that ends.
    server.Step();
    server.Control("set Mira coins 0");
    noa.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    // The end of a search comes under the same message number as the request, with the reason in
    // user_serial.
    EXPECT_EQ(mira.Await<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ).user_serial, MATCH_TOO_FEW_COINS);
    EXPECT_FALSE(noa.Has(MSG_AUTO_MATCH_NTF));
}

// On a slow connection, the cancellation crosses the message about the match.
TEST_F(Lobby, CancellingTheSearchAlsoCancelsAMatchThatWasJustFound) {
    for (TestClient* client : {&mira, &noa}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    noa.TakeMatch();
    // Mira cancels before she has read the message about the match. Noa has already taken it, so
    // the room exists and has to be closed for both.
    mira.Send(MSG_AUTO_MATCH_DELETE_REQ, AUTO_MATCH_DELETE{});
    mira.TakeMatch();
    for (TestClient* client : {&mira, &noa}) client->Await(MSG_ROOM_LEAVE_RES);
    EXPECT_TRUE(server.GetWorld().rooms.empty());
}

TEST_F(Lobby, PlayersWhoMissAMatchAreSuspended) {
    const auto miss = [&] {  // returns how many seconds pass until Mira is paired with Noa
        // Measures on the server's Clock. The loop below gives up after 1000 seconds, so a pairing
        // that never comes fails at the Await instead of hanging the test.
        const double since = Clock::Now();
        for (TestClient* client : {&mira, &noa}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        while (!mira.Has(MSG_AUTO_MATCH_NTF) && Clock::Now() - since < 1000) noa.Has(0);
        mira.Await(MSG_AUTO_MATCH_NTF);
        // Mira leaves instead of taking the match, which closes the room for Noa as well. Both are
        // then free to search again, so miss() can be called twice.
        mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        noa.Await(MSG_ROOM_LEAVE_RES);
        return Clock::Now() - since;
    };
    EXPECT_LT(miss(), 10);
    // The first missed match has its effect here: the same two players are paired only after 290
    // to 310 seconds.
    EXPECT_NEAR(miss(), 300, 10);
}

// The coin is spent after the pairing, before both screens are ready.
TEST_F(Lobby, AMatchIsCancelledIfAPlayerCannotPayForIt) {
    for (TestClient* client : {&mira, &noa}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    // Mira's message proves that the pairing is done, and Noa has yet to take the match. Emptying
    // her purse between the two makes the payment fail, not the search.
    mira.TakeMatch();
    server.Control("set Noa coins 0");
    noa.TakeMatch();
    EXPECT_EQ(noa.Await<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ).user_serial, MATCH_TOO_FEW_COINS);
    mira.Await(MSG_ROOM_LEAVE_RES);
    EXPECT_NE(Str(mira.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text).find("has not begun"), std::string::npos);
    // Only the player who could not pay is told that her search is over for lack of coins; Mira
    // gets the notice and no such message.
    EXPECT_FALSE(mira.Has(MSG_GAME_START_NTF) || mira.Has(MSG_AUTO_MATCH_REGIST_REQ));
}

// Sends a friend request and returns it as the other player received it, with accept already set.
// Nothing is answered yet: the caller sends the result as MSG_FRIEND_ANSWER_REQ from the second
// client, or drops it to leave the request open. The name must be the second client's nickname, or
// the message awaited here goes elsewhere.
static FRIEND_REGIST Ask(TestClient& from, TestClient& to, const std::string& name) {
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    Put(request.nickname, name);
    from.Send(MSG_FRIEND_REGIST_REQ, request);
    request = to.Await<FRIEND_REGIST>(MSG_FRIEND_ASK_NTF);
    request.accept = 1;
    return request;
}

TEST_F(Lobby, OnlyOneOfTwoInvitationsThatCrossCounts) {
    noa.Send(MSG_FRIEND_ANSWER_REQ, Ask(mira, noa, "Noa"));
    noa.Await(MSG_FRIEND_LISTS_RES);
    S_FRIEND_MATCH_INFO offer{};
    Put(offer.friend_nickname, "Noa");
    mira.Send(MSG_FRIEND_MATCH_REQ, offer);
    // Makes sure that Mira's offer is handled first, so that Noa's is the one that comes too late.
    server.Step();
    Put(offer.friend_nickname, "Mira");
    noa.Send(MSG_FRIEND_MATCH_REQ, offer);
    // This is Mira's offer. Had Noa's own offer counted too, a second message of this kind would
    // follow for her.
    EXPECT_EQ(noa.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF).kind, INVITATION_NEW);
    server.Run(1);
    EXPECT_FALSE(noa.Has(MSG_FRIEND_MATCH_NTF)) << "she hears that Mira is busy";
}

// Noa has accepted an offer by Mira, who then does not sit down.
TEST_F(Lobby, AStrangerWhoDidNotComeOffersNoGamesForAWhile) {
    S_FRIEND_MATCH_INFO offer{};
    Put(offer.friend_nickname, "Noa");
    const auto ask = [&] {
        // Returns how the server answers Mira's offer, so that the same offer can be compared
        // before and after the missed game.
        server.Run(1);
        mira.Send(MSG_FRIEND_MATCH_REQ, offer);
        return int{mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF).kind};
    };
    EXPECT_EQ(ask(), INVITATION_SENT);
    noa.Send(MSG_FRIEND_MATCH_OK_REQ, offer);
    // Only Noa takes the match. Mira never does, so the room is closed again and Noa is told why.
    noa.TakeMatch();
    noa.Await(MSG_ROOM_LEAVE_RES);
    EXPECT_NE(Str(noa.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text).find("has not begun"), std::string::npos);
    // The missed game counts against Mira, who made the offer, and her next one is refused.
    EXPECT_EQ(ask(), INVITATION_TOO_OFTEN);
}

TEST_F(Lobby, OneAnswerIsEnoughWhenTwoPlayersAskEachOtherToBeFriends) {
    const FRIEND_REGIST from_mira = Ask(mira, noa, "Noa");
    // The result is dropped on purpose: Mira never answers Noa's request, and only Noa's answer
    // below may settle both.
    Ask(noa, mira, "Mira");
    NICKNAME_REQ rename{};
    Put(rename.nickname, "Mirabel");  // the request is still open
    mira.Send(MSG_NICKNAME_REQ, rename);
    EXPECT_EQ(mira.Await<int32_t>(MSG_NICKNAME_RES), PLAIN_YES);
    // The answer still carries the nickname Mira, which no longer exists, so the server has to
    // find the asker by something other than her current name.
    noa.Send(MSG_FRIEND_ANSWER_REQ, from_mira);
    EXPECT_EQ(Records<MYFRIEND_REGIST_INFO>(mira.Await(MSG_FRIEND_LISTS_RES), 1).size(), 1u);
    // Noa's question was already taken in Ask. If her request were still open, loading the lists
    // would bring the question again.
    mira.Send(MSG_FRIEND_LISTS_REQ);
    mira.Await(MSG_FRIEND_LISTS_RES);
    EXPECT_FALSE(mira.Has(MSG_FRIEND_ASK_NTF)) << "the other request is still open";
}

TEST_F(Lobby, AFriendWhoseAccountEndsLeavesTheList) {
    noa.Send(MSG_FRIEND_ANSWER_REQ, Ask(mira, noa, "Noa"));
    EXPECT_EQ(Records<MYFRIEND_REGIST_INFO>(mira.Await(MSG_FRIEND_LISTS_RES)).size(), 1u);
    // Mira does not ask for her lists here: the server must send them by itself when Noa's account
    // ends, now without a row.
    noa.Send(MSG_WITHDRAW_REQ);
    EXPECT_TRUE(Records<MYFRIEND_REGIST_INFO>(mira.Await(MSG_FRIEND_LISTS_RES)).empty());
}

// If you block players, they cannot see whether you are online, not even in their own list of blocked players.
TEST_F(Lobby, ABlockedPlayerCannotSeeWhetherYouAreOnline) {
    FRIEND_REGIST block{};
    block.kind = BY_NICKNAME;
    Put(block.nickname, "Mira");
    // Asks for the lists anew and returns the state in the first blocked row, or -1 if there is
    // none. Mira has no friends in this test, so the blocked rows come first.
    const auto state = [&] {
        mira.Send(MSG_FRIEND_LISTS_REQ);
        const auto rows = Records<MYFRIEND_REGIST_INFO>(mira.Await(MSG_FRIEND_LISTS_RES), 2);
        return rows.empty() ? -1 : rows[0].state;
    };
    FRIEND_REGIST other = block;
    Put(other.nickname, "Noa");
    mira.Send(MSG_FRIEND_BLOCK_REQ, other);
    mira.Await(MSG_FRIEND_LISTS_RES);
    // So far only Mira has blocked Noa, which hides nothing from Mira. Noa's own block below
    // changes the state to offline although she is still connected.
    EXPECT_EQ(state(), FRIEND_ONLINE);
    noa.Send(MSG_FRIEND_BLOCK_REQ, block);
    noa.Await(MSG_FRIEND_LISTS_RES);
    EXPECT_EQ(state(), FRIEND_OFFLINE);
    S_FRIEND_MATCH_INFO offer{};
    Put(offer.friend_nickname, "Noa");
    // The first round runs while Noa is connected, the second after she has hung up. The answer
    // must be the same, or it would give away whether she is there.
    for (const bool there : {true, false}) {
        mira.Send(MSG_FRIEND_MATCH_REQ, offer);
        EXPECT_EQ(mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF).kind, INVITATION_BLOCKED) << there;
        noa.Hang();
        server.Run(1);
    }
}

// The answer may be on its way when the app is closed.
TEST_F(Lobby, AGameSentByAFriendIsKeptUntilItHasArrived) {
    World& world = server.GetWorld();
    world.Atomically([&] { DeliverGame(world, *world.accounts.ByName("Mira"), {}); });
    // Each request gets a number back: 1 while a game is waiting, 0 when there is none.
    const auto ask = [&] {
        mira.Send(MSG_RECV_GIBO_REQ, int32_t{0});
        return mira.Await<int32_t>(MSG_RECV_GIBO_RES);
    };
    EXPECT_EQ(ask(), 1);
    // The connection ends right after the answer, without a further request to show that it
    // arrived, so the game must be offered again after the return.
    mira.Hang();
    server.Run(1);
    mira.Return("device-one");
    EXPECT_EQ(ask(), 1);
    // Mira stays connected this time, and her next request confirms the previous answer. If the
    // old game were still kept beside the new one, one of the two checks below would fail.
    world.Atomically([&] { DeliverGame(world, *world.accounts.ByName("Mira"), {}); });
    EXPECT_EQ(ask(), 1) << "the new one";
    EXPECT_EQ(ask(), 0);
}

// The notice would cover the board, so it waits for the lobby.
TEST_F(Lobby, AGameSentByAFriendIsAnnouncedOnce) {
    World& world = server.GetWorld();
    const auto send = [&] { world.Atomically([&] { DeliverGame(world, *world.accounts.ByName("Mira"), {}); }); };
    for (TestClient* client : {&mira, &noa}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    for (TestClient* client : {&mira, &noa}) client->TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    // Delivered while Mira is playing, so no notice may come until she has left the room and
    // opened the lobby.
    send();
    EXPECT_FALSE(mira.Has(MSG_SERVER_NOTICE_NTF));
    noa.Send(MSG_GIVEUP_REQ, noa.Request());
    mira.Await(MSG_GAME_END_NTF);
    mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    mira.OpenLobby();
    EXPECT_NE(Str(mira.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text).find("has sent you a game"),
              std::string::npos);
    send();
    EXPECT_FALSE(mira.Has(MSG_SERVER_NOTICE_NTF)) << "Mira has not looked at the first one";
    // Asking for the games counts as looking at them, so the next delivery is announced again.
    for (int i = 0; i < 2; ++i) {
        mira.Send(MSG_RECV_GIBO_REQ, int32_t{0});
        mira.Await(MSG_RECV_GIBO_RES);
    }
    send();
    EXPECT_TRUE(mira.Has(MSG_SERVER_NOTICE_NTF));
}

TEST_F(Lobby, TheGameTimeCanOnlyBeSetToAnotherValidValue) {
    // The setting is 2 after the first request. The second asks for the value it already has and
    // the third for an invalid one, so both are refused, and every reply still reports 2.
    for (const auto& [value, answer] : {std::pair{2, PLAIN_YES}, {2, PLAIN_NO}, {99, PLAIN_NO}}) {
        mira.Send(MSG_TIME_SETUP_REQ, OptionRequest(value));
        const auto result = mira.Await<OPTION_MSG>(MSG_TIME_SETUP_RES);
        // The unary plus turns each operand into a plain integer, so the two pairs compare by
        // number.
        EXPECT_EQ(std::pair(+result.result, +result.value), std::pair(+answer, 2));
    }
}

TEST_F(Lobby, PurchasesAreCreditedOnce) {
    PURCHASE_REPORT report{};
    Put(report.order_id, "order-1");
    Put(report.product_id, "gamegold_5000");
    // The same order is reported twice, as happens when a reply is lost. Both reports get a yes,
    // but the gold stays at 20 the second time.
    for (int i = 0; i < 2; ++i) {
        mira.Send(MSG_PURCHASE_REQ, report);
        EXPECT_EQ(mira.Await<PURCHASE_RESULT>(MSG_PURCHASE_RES).result, PLAIN_YES);
        EXPECT_EQ(mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF).gold, 20);
    }
    noa.Send(MSG_PURCHASE_REQ, report);
    EXPECT_EQ(noa.Await<PURCHASE_RESULT>(MSG_PURCHASE_RES).result, PLAIN_NO) << "somebody else's receipt";
    // A fresh order number, so that the refusal can only come from the product.
    Put(report.order_id, "order-2");
    Put(report.product_id, "gamegold_0");
    mira.Send(MSG_PURCHASE_REQ, report);
    EXPECT_EQ(mira.Await<PURCHASE_RESULT>(MSG_PURCHASE_RES).result, PLAIN_NO);
}

// What each request takes and gives, from 10 gold, 20 coins, 5 counting coins and no stars
TEST_F(Lobby, GoodsChangeByTheirPrices) {
    // Each row holds a request's body as int32 values, then the goods expected afterwards. Three
    // gold for coins gives 10 - 3 = 7 gold and 20 + 3 * 10 = 50 coins; INT32_MAX gold times ten
    // would not fit into an int32 and must change nothing. The rank is what Mira holds before the
    // request, the lowest unless the row names one.
    const struct {
        const char* name;
        int id;
        std::vector<int32_t> body;
        int gold, coins, stars, rank = kLowestRank;
    } cases[] = {
        {"coins for gold", MSG_COIN_CHANGE_REQ, {3}, 7, 50, 0},
        {"coins for more gold than there is", MSG_COIN_CHANGE_REQ, {11}, 10, 20, 0},
        {"coins for negative gold", MSG_COIN_CHANGE_REQ, {-3}, 10, 20, 0},
        {"coins for an overflow", MSG_COIN_CHANGE_REQ, {INT32_MAX}, 10, 20, 0},
        {"stars for gold", MSG_STAR_CHANGE_REQ, {0, 2}, 8, 20, 20, RANK_NINE_DAN},
        {"a rank too far away", MSG_RANK_CHANGE_REQ, {12}, 10, 20, 0},
        {"a rank", MSG_RANK_CHANGE_REQ, {13}, 0, 20, 0},
        {"details to zero", MSG_DETAIL_RESET_REQ, {}, 5, 20, 0},
        {"a theme", MSG_THEME_BUY_REQ, {OptionValue(1)}, 10, 20 - THEME_PRICE, 0},
        {"a theme that does not exist", MSG_THEME_BUY_REQ, {OptionValue(9)}, 10, 20, 0},
        {"a membership without the gold", MSG_MEMBER_JOIN_REQ, {0, 0, 2, 0}, 10, 20, 0},
        {"a title without the rank", MSG_FAME_TITLE_REQ, {0}, 10, 20, 0},
    };
    server.Control("set Mira finished 3");
    // Takes the record that this command causes, so that the counting in the loop starts even.
    mira.Await(MSG_USER_RECORD_NTF);
    for (const auto& one : cases) {
        server.Control("set Mira gold 10");
        server.Control("set Mira coins 20");
        server.Control("set Mira stars 0");
        server.Control("set Mira rank " + std::to_string(one.rank));
        // Each of the four commands sends a record. All must be taken here, or the Await after the
        // request would read an old one.
        for (int i = 0; i < 4; ++i) mira.Await(MSG_USER_RECORD_NTF);
        mira.Send(one.id, one.body.data(), one.body.size() * sizeof(int32_t));
        // A refused request is also followed by a record, with the goods unchanged.
        const USER_RECORD record = mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF);
        EXPECT_EQ(record.gold, one.gold) << one.name;
        EXPECT_EQ(record.coins, one.coins) << one.name;
        EXPECT_EQ(record.stars, one.stars) << one.name;
    }
}

TEST(FriendList, FriendsSeeEachOtherComePlayAndGo) {
    TestServer server({.computer_players = 0});
    TestClient mira(server), noa(server), otto(server);
    mira.Join("device-one", "Mira");
    noa.Join("device-two", "Noa");
    otto.Join("device-three", "Otto");
    World& world = server.GetWorld();
    const Account &one = *world.accounts.ByName("Mira"), &other = *world.accounts.ByName("Noa");
    // Writes the friendship straight into both accounts, since each one keeps its own set of keys,
    // and so skips the request and answer.
    world.accounts.Change(one).friends = {other.Key()};
    world.accounts.Change(other).friends = {one.Key()};
    mira.OpenLobby();
    // Waits for a list that Mira has not asked for, checks the state of her one friend, and makes
    // sure that a change is not reported twice. A failed ASSERT_TRUE leaves only this lambda, and
    // the test goes on.
    const auto expect = [&](int state) {
        server.Run(6);
        int32_t friends = 0, blocked = 0;
        MYFRIEND_REGIST_INFO row{};
        const ReceivedMsg lists = mira.Await(MSG_FRIEND_LISTS_RES);
        MsgReader body = lists.Reader();
        ASSERT_TRUE(body.Take(friends) && body.Take(blocked) && body.Take(row));
        EXPECT_EQ(row.state, state);
        EXPECT_FALSE(mira.Has(MSG_FRIEND_LISTS_RES)) << "once is enough";
    };
    noa.Hang();
    expect(FRIEND_OFFLINE);
    noa.Return("device-two");
    expect(FRIEND_ONLINE);
    // Otto is needed only as Noa's opponent, so that Mira can watch from the lobby.
    for (TestClient* client : {&noa, &otto}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    for (TestClient* client : {&noa, &otto}) client->TakeMatch();
    expect(FRIEND_PLAYS);
}
