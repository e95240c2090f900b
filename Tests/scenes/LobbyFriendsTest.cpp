/*
 * Plays the friends tab and the requests of other users, with the test in the role of the server.
 * Tell() delivers a message, Asked() and Sent() take what the client has sent, and IsSilent() then
 * checks that nothing else went out. OpenTab() therefore also takes the list request that opening
 * the tab causes, before it answers with a list. Questions from others are tested in the lobby and
 * on another screen, where they are refused or kept.
 */
#include "LobbyData.h"
#include "LobbyTest.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/FriendSearch.h"
#include "UI/Confirm.h"

namespace {

constexpr float kFirstRowY = 640 + 193, kRowHeight = 135;

class LobbyFriends : public LobbyScene {
protected:
    void SetUp() override {
        LobbyScene::SetUp();
        Config().login.friends_enabled = true;
        // The user can pay for exactly one game, so a test that sets the coins to 0 makes him too
        // poor.
        Config().own.coins = Config().limits.game_cost = 1;
    }
    void OpenTab(const std::vector<MYFRIEND_REGIST_INFO>& friends) {
        ComeBack();
        Press(CLobbyScene::kFriendTab);
        // A failed ASSERT leaves just this helper, not the test that called it.
        ASSERT_TRUE(Asked(MSG_FRIEND_LIST_REQ));
        TellFriends(friends);
    }
    void TellFriends(const std::vector<MYFRIEND_REGIST_INFO>& friends) {
        CCommMsg message(MSG_FRIEND_LIST_RES);
        // The rows follow a 32-bit count, which has to match the number pushed after it.
        message.Push(static_cast<int32_t>(friends.size()));
        for (const auto& user : friends) message.Push(user);
        Tell(message);
        Run(2);
    }
    static S_FRIEND_MATCH_INFO Game(int kind) {
        S_FRIEND_MATCH_INFO game{};
        game.kind = static_cast<int8_t>(kind);
        Put(game.user_id, "id-Wim");
        return game;
    }
    static FRIEND_REGIST Request(const char* from) {
        FRIEND_REGIST request{};
        Put(request.from_nickname, from);
        return request;
    }
};

// Claims no message, so whatever happens to a request here is done outside the screen.
struct OtherScreen : CScreen {
    bool OnMessage(int, MsgReader&) override { return false; }
};

}  // namespace

TEST_F(LobbyFriends, TheListIsRequestedInEveryLobbyAndWhenAGameIsOver) {
    OpenTab({FriendRow("Wim", 2, 44)});
    OpenTab({FriendRow("Wim", 2, 44)});  // back from a game
    Press(CFriendTable::kPlayButton);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 44);
    // The failed entry asks for the list at once, and the minute starts again from there: silence
    // after 50 seconds, a new request by 60.
    Tell(MSG_ROOM_ENTER_FAIL_RES);
    EXPECT_TRUE(Asked(MSG_FRIEND_LIST_REQ));
    Pause(50);
    EXPECT_TRUE(IsSilent());
    Pause(10);
    EXPECT_TRUE(Asked(MSG_FRIEND_LIST_REQ)) << "the tab is still open";
}

TEST_F(LobbyFriends, TheListIsRequestedOnceAMinute) {
    // The second row has no name and is dropped, which leaves two. The third name has twelve
    // characters, of which ten are shown before the dots.
    OpenTab({FriendRow("Wim"), FriendRow(""), FriendRow("Twelve_signs", 0)});
    EXPECT_TRUE(Reads("Wim(12k)") && Reads("Twelve_sig..."));
    EXPECT_EQ(Config().lobby.friends.size(), 2u) << "a row without a name is none";
    Press(CLobbyScene::kFriendLists + 4);
    EXPECT_TRUE(Reads("You have blocked nobody."));
    // Changing lists within the minute shows the rows already received and asks for nothing.
    Press(CLobbyScene::kFriendLists);
    EXPECT_TRUE(Reads("Wim(12k)") && IsSilent());
    Pause(60);
    Press(CLobbyScene::kFriendLists);
    EXPECT_TRUE(Asked(MSG_FRIEND_LIST_REQ));
    TellFriends({});
    EXPECT_TRUE(Reads("You have no friends yet."));
}

TEST_F(LobbyFriends, ALongListKeepsItsPlaceAndItsChoiceWhenItChanges) {
    std::vector<MYFRIEND_REGIST_INFO> friends;
    for (int i = 0; i < 30; ++i) friends.push_back(FriendRow("f" + std::to_string(i), 1, 100 + i));
    OpenTab(friends);
    // One step of the wheel moves 90 units, so 15 steps are 1350, or ten rows of 135. The tap
    // below hits the second visible row, which is f11.
    ScrollView::turnWheel({360, 640}, -15);  // ten rows
    Pause();
    Tap(300, kFirstRowY - kRowHeight);
    // Without f0 all the others move up by one row. The choice has to stay with f11 and not pass
    // to f12, which takes its place.
    friends.erase(friends.begin());
    TellFriends(friends);
    Press(CLobbyScene::kDeleteButton);
    Pause();
    // The list is replaced while the question is open, and f11 is no longer in it. The answer must
    // still carry the id of f11.
    TellFriends({FriendRow("f2")});  // the question is about a name, not about a row
    Press(static_cast<int>(Answer::RemoveFriend), CLobbyScene::kRemoveQuestion);
    EXPECT_EQ(Str(Sent<FRIEND_REGIST>(MSG_FRIEND_REGIST_REQ).user_id), "id-f11");

    TellFriends(friends);
    Pause();
    // Had the drag counted as a press of the play button, a request to enter a room would have
    // been sent.
    Drag(590, kFirstRowY, 400, 1);  // also when it begins on a button
    Drag(630, 400, 900, 10);
    EXPECT_TRUE(IsSilent());
    // The list now rests at its end, where f29 waits in room 100 + 29.
    Tap(590, 640 - 222);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 129) << "the last row";
}

TEST_F(LobbyFriends, OnlyAChosenFriendCanBeRemoved) {
    const auto lit = [] { return Get<Node>(CLobbyScene::kDeleteButton).opacity() == 255; };
    OpenTab({});
    EXPECT_FALSE(lit());
    TellFriends({FriendRow("Wim")});
    EXPECT_FALSE(lit());
    Tap(300, kFirstRowY);
    EXPECT_TRUE(lit());
    // The choice goes together with the friend, so the button is dimmed again.
    TellFriends({});
    EXPECT_FALSE(lit());
}

TEST_F(LobbyFriends, ANameIsCheckedBeforeItIsSent) {
    OpenTab({});
    // The limit is not a plain count of characters: twelve Korean syllables are refused and ten
    // pass, while twelve Latin characters pass as well.
    const std::pair<std::string, bool> names[] = {{"", false},
                                                  {"W", false},
                                                  {"Lina", false},
                                                  {"바둑두는고양이와강아지들", false},
                                                  {"바둑두는고양이와강아", true},
                                                  {"Twelve_signs", true}};
    for (const auto& [name, good] : names) {
        ComeBack();
        // The tab is still the open one, so each return to the lobby sends a list request that has
        // to be taken first.
        EXPECT_TRUE(Asked(MSG_FRIEND_LIST_REQ));
        Press(CLobbyScene::kBigButton);
        Pause();
        Get<TextField>(kNameField).setString(name);
        Press(CUI_Resist_Friend::kAdd, CLobbyScene::kAddFriend);
        Pause();
        ASSERT_EQ(Find(CUI_Resist_Friend::kAddNow, Find(CLobbyScene::kAddFriend)) != nullptr, good) << name;
        if (!good) {
            Events::get().key(EventKeyboard::KeyCode::kBack);  // the message box
            continue;
        }
        Events::get().key(EventKeyboard::KeyCode::kEnter);  // the user may press Enter again after typing
        // Input still goes to the running scene, which shows that the second Enter has put no box
        // in front of it.
        EXPECT_EQ(Director::get().inputRoot(), Director::get().running()) << "a message box";
        Press(CUI_Resist_Friend::kAddNow, CLobbyScene::kAddFriend);
        EXPECT_EQ(Str(Sent<FRIEND_REGIST>(MSG_FRIEND_REGIST_REQ).nickname), name);
    }
}

TEST_F(LobbyFriends, RequestsOnOtherScreensAreRefusedOrKeptForTheLobby) {
    Open<OtherScreen>();
    // Wim asks twice but gets one question: the loop below answers Wim and Ada, and then none is
    // left.
    for (const char* from : {"Wim", "Ada", "Wim"}) Tell(MSG_FRIEND_ASK_NTF, Request(from));
    Tell(MSG_FRIEND_MATCH_NTF, Game(1));
    const auto refusal = Sent<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NO);
    // The plus turns the small integer into an int, so that both pairs have the same type.
    EXPECT_EQ(std::pair(Str(refusal.friend_id), +refusal.kind), std::pair(std::string("id-Wim"), int{INVITATION_BUSY}));

    ComeBack();
    // The questions come in the order of arrival, the second after the first is answered.
    for (const auto& [name, answer] : {std::pair{"Wim", Answer::RefuseFriend}, {"Ada", Answer::AcceptFriend}}) {
        Pause();
        Press(static_cast<int>(answer), CLobbyScene::kFriendQuestion);
        const auto sent = Sent<FRIEND_REGIST>(MSG_FRIEND_ANSWER_REQ);
        EXPECT_EQ(Str(sent.from_nickname), name);
        EXPECT_EQ(sent.accept, answer == Answer::AcceptFriend);
    }
    Pause();
    EXPECT_FALSE(Find(CLobbyScene::kFriendQuestion));
}

TEST_F(LobbyFriends, ARequestFromSomebodyWhoIsAFriendByNowIsNotShown) {
    Config().lobby.friends = {FriendRow("Ada")};
    FRIEND_REGIST request = Request("Ada");
    // Request() fills in just the nickname, so the id is copied to make the request come from the
    // same user as the friend in the list.
    Put(request.user_id, Str(Config().lobby.friends[0].user_id));
    Config().lobby.friend_requests = {request, Request("Wim")};
    ComeBack();
    Pause();
    // Ada stands first in the queue, so seeing Wim proves that her request was passed over.
    EXPECT_TRUE(Reads("Wim" + Text(Txt::WantsToBeFriend)));
}

TEST_F(LobbyFriends, AGameRequestEndsMatchingAndNeedsCoins) {
    ComeBack();
    Press(CLobbyScene::kBigButton);
    ASSERT_TRUE(Asked(MSG_AUTO_MATCH_REGIST_REQ));
    Tell(MSG_FRIEND_MATCH_NTF, Game(1));
    // The game request takes the user out of the automatic matching that the button had started.
    EXPECT_TRUE(Asked(MSG_AUTO_MATCH_DELETE_REQ));
    EXPECT_TRUE(Find(CLobbyScene::kGameRequest));
    // The same message in the other direction withdraws the request and closes its popup.
    Tell(MSG_FRIEND_MATCH_NO, Game(0));
    EXPECT_TRUE(Until([] { return !Find(CLobbyScene::kGameRequest); }));

    Config().own.coins = 0;
    // Without coins the request is refused at once, and no popup opens.
    Tell(MSG_FRIEND_MATCH_NTF, Game(1));
    EXPECT_EQ(Str(Sent<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NO).friend_id), "id-Wim");
    EXPECT_FALSE(Find(CLobbyScene::kGameRequest));
}

TEST_F(LobbyFriends, APressJustAfterARequestAppearsDoesNotAnswerIt) {
    ComeBack();
    Tell(MSG_FRIEND_MATCH_NTF, Game(1));
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kGameRequest); }));
    // The popup has only just appeared, so this press was probably meant for what lay beneath. It
    // counts after a short wait.
    Press(CUI_FriendPlay::kRefuse, CLobbyScene::kGameRequest);
    EXPECT_TRUE(IsSilent());
    Pause(0.4);
    Press(CUI_FriendPlay::kRefuse, CLobbyScene::kGameRequest);
    EXPECT_TRUE(Asked(MSG_FRIEND_MATCH_NO));
}

TEST_F(LobbyFriends, LeavingTheLobbyWithAnOpenRequestAnswersBusy) {
    ComeBack();
    Tell(MSG_FRIEND_MATCH_NTF, Game(1));
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kGameRequest); }));
    Open<OtherScreen>();
    EXPECT_EQ(Sent<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NO).kind, INVITATION_BUSY);
}

TEST_F(LobbyFriends, ARefusalNamesTheOneWhoLacksTheCoins) {
    // The message is the same both times, and the user's own coins decide the text. A game costs
    // 1, so with 1 coin the friend must be the one who lacks them, and with 0 it is the user.
    for (const auto& [coins, text] : {std::pair{1, Txt::FriendHasTooFewCoins}, {0, Txt::TooFewCoins}}) {
        Config().own.coins = coins;
        ComeBack();
        Tell(MSG_FRIEND_MATCH_NTF, Game(-11));
        EXPECT_TRUE(Until([text] { return Reads(Text(text)); })) << coins << " coins";
    }
}
