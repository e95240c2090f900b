/*
 * Plays the server's part towards the lobby screen and checks what the screen sends and shows in
 * return. A test sets the global state (Config, UserList, RoomList), opens the scene, then
 * alternates between Tell, which hands the screen a server message, and Sent, Asked or IsSilent,
 * which look at what it has sent. Tests of the entry sequence replace the scene themselves and
 * leave some of that state unset, while the others call ComeBack, which marks the lists as loaded
 * and the entry questions as done. State must be set before the scene opens wherever a test wants
 * the screen built from it.
 */
#include "Scenes/Lobby/LobbyScene.h"

#include "LobbyTest.h"
#include "Popups/Setup/SinglePlay.h"
#include "UI/Messages.h"

namespace {

enum { kFirstRow = 8, kRows = 5, kPopupButton = 3, kThirdTitle = 30 };

// Takes plain ints and narrows them to the widths of the record, so a rank above 255 would wrap.
// Whatever is not passed stays zero, names included; a test that needs a name puts it in
// afterwards.
ROOM_MOD_INFO Room(int number, int rank_1, int rank_2, int title = 0, int kind = 0) {
    ROOM_MOD_INFO room{};
    room.room_number = static_cast<uint16_t>(number);
    room.rank_1 = static_cast<uint8_t>(rank_1);
    room.rank_2 = static_cast<uint8_t>(rank_2);
    room.title_1 = static_cast<uint8_t>(title);
    room.room_kind = static_cast<uint8_t>(kind);
    return room;
}

}  // namespace

TEST_F(LobbyScene, AsksForItsListsPageByPageAndGoesBackToAnUnfinishedGame) {
    Director::get().replace(CLobbyScene::scene({}));
    ASSERT_TRUE(Until([] { return Reads("1/6"); }));
    EXPECT_EQ(Sent<LIST_REQ>(MSG_ROOM_LIST_REQ).after, 0);
    EXPECT_EQ(Sent<LIST_REQ>(MSG_USER_LIST_REQ).after, 0);

    // A page is a count, the records and a closing word, where 0 means that more follow. The next
    // request has to carry 900, the number of the last record, not the count.
    Tell(MSG_USER_LIST_RES, int32_t{2}, SMALLUSERINFO{5, 18, 0, {}}, SMALLUSERINFO{900, 18, 0, {}}, int32_t{0});
    ASSERT_TRUE(Until([] { return UserList().getAllUserCnt() == 2; }));
    EXPECT_EQ(Sent<LIST_REQ>(MSG_USER_LIST_REQ).after, 900);
    Tell(MSG_USER_LIST_RES, int32_t{0}, int32_t{0});  // an empty page has no last record to go on from
    // The empty page closes with 0 as well, yet it has to complete the list; asking on from it
    // would never end.
    ASSERT_TRUE(Until([] { return UserList().active.load(); }));
    ROOM_MOD_INFO room = Room(12, 5, 5);
    Put(room.name_2, "Lina");
    Tell(MSG_ROOM_LIST_RES, int32_t{1}, room, int32_t{0});
    ASSERT_TRUE(Until([] { return RoomList().Find_Room(12).has_value(); }));
    EXPECT_EQ(Sent<LIST_REQ>(MSG_ROOM_LIST_REQ).after, 12);
    // The closing 1 marks this as the last page, so the list becomes active without another
    // request.
    Tell(MSG_ROOM_LIST_RES, int32_t{1}, Room(13, 5, 5), int32_t{1});
    ASSERT_TRUE(Until([] { return RoomList().active.load(); }));
    Run(3);
    EXPECT_TRUE(Asked(MSG_RANKING_REQ));
    EXPECT_TRUE(Asked(MSG_LAST_GAME_REQ));
    EXPECT_FALSE(Find(CLobbyScene::kMatchTab)) << "the answer may lead away";

    // The answer names room 12, which the list already holds. The lobby then shows its tabs and
    // asks to enter that room without a press.
    LAST_GAME_RES game{};
    game.found = 1;
    game.room_number = 12;
    Tell(MSG_USER_CHANGE_NTF, int32_t{0});  // users come and go meanwhile
    Tell(MSG_LAST_GAME_RES, game);
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kMatchTab) != nullptr; }));
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 12);
}

TEST_F(LobbyScene, TellsASpectatorWhoWasDisconnectedThatTheGameIsOver) {
    Config().login.watched_room = 12;
    // With both lists marked complete, the scene gets to its question about the last game without
    // a page being sent. The empty answer has found = 0, so watched_room alone leads to the
    // message.
    UserList().active = RoomList().active = true;
    Director::get().replace(CLobbyScene::scene({}));
    ASSERT_TRUE(Until([this] { return Asked(MSG_LAST_GAME_REQ); }));
    Tell(MSG_LAST_GAME_RES, LAST_GAME_RES{});
    EXPECT_TRUE(Until([] { return Reads(Text(Txt::TheGameIsOver)); }));
}

TEST_F(LobbyScene, ShowsTheRanksAroundThatOfTheUser) {
    UserList().List_Clear();
    // All four users hold rank 4, the second row when the own rank is 5. Users 2 and 3 make "2
    // playing"; user 4 plays too but is hidden and must not be counted.
    for (const auto& [number, flags] :
         {std::pair<int, int>{1, USER_WAITS}, {2, USER_PLAYS}, {3, USER_PLAYS}, {4, USER_HIDDEN | USER_PLAYS}})
        UserList().Insert_User({static_cast<uint16_t>(number), 4, static_cast<uint8_t>(flags), {}});
    // Ranks 1 to 18 are kyu, where a smaller number is stronger, and 101 to 109 are dan, so 1 is
    // followed upwards by 101. The own rank stays in the middle row: for rank 1 with 101 as the
    // highest, the row above reads "1d" and the top row has no rank left.
    const struct {
        int rank, highest, lowest;
        const char* rows[kRows];  // no text: no such rank
    } cases[] = {
        {5, 109, 18, {"3k", "4k", "5k", "6k", "7k"}},           {101, 109, 101, {"3d", "2d", "1d", nullptr, nullptr}},
        {1, 101, 18, {nullptr, "1d", "1k", "2k", "3k"}},        {109, 109, 18, {nullptr, nullptr, "9d", "8d", "7d"}},
        {18, 109, 18, {"16k", "17k", "18k", nullptr, nullptr}},
    };
    for (const auto& one : cases) {
        Config().own.rank = static_cast<uint8_t>(one.rank);
        Config().limits.reference_rank = static_cast<uint8_t>(one.highest);
        Config().server.lowest_rank = static_cast<uint8_t>(one.lowest);
        ComeBack();
        for (int i = 0; i < kRows; ++i) {
            // The row is searched below the match panel and not in the whole scene, because row
            // tags are small numbers that other nodes may use as well.
            const Node* row = Find(kFirstRow + i, Find(CLobbyScene::kMatchPanel));
            EXPECT_TRUE(Reads(one.rows[i] ? one.rows[i] : "–", row)) << "rank " << one.rank << ", row " << i;
        }
        if (one.rank == 5) {
            EXPECT_TRUE(Reads("1 waiting, 2 playing", Find(kFirstRow + 1, Find(CLobbyScene::kMatchPanel))));
        }
    }
}

TEST_F(LobbyScene, TheGaugeCountsTheGamesToTheNextRank) {
    // The expected pieces are up + points and down - points, each kept within 0 to 10. With 3
    // points, down 5 and up 4, that makes 4 + 3 = 7 and 5 - 3 = 2; with -2 points and up 1 the sum
    // of -1 becomes 0.
    const struct {
        int points, down, up, ups, downs;
    } cases[] = {{0, 5, 5, 5, 5}, {3, 5, 4, 7, 2}, {-2, 5, 1, 0, 7}, {300, 5, 5, 10, 0}, {-300, 5, 5, 0, 10}};
    for (const auto& one : cases) {
        Config().own.rank_points = one.points;
        // Index 5 is the own rank given by the fixture; limits set for another rank would not
        // reach the gauge.
        Config().rank_class[5].down = static_cast<uint8_t>(one.down);
        Config().rank_class[5].up = static_cast<uint8_t>(one.up);
        ComeBack();
        int ups = 0, downs = 0;
        for (const Node* piece : Get(CLobbyScene::kRankGauge).children()) {
            // Each comparison adds 0 or 1, so pieces are counted by the picture named in their
            // description.
            ups += piece->describe().find("dan_up") != std::string::npos;
            downs += piece->describe().find("dan_down") != std::string::npos;
        }
        EXPECT_EQ(ups, one.ups) << one.points << " points";
        EXPECT_EQ(downs, one.downs) << one.points << " points";
    }
}

TEST_F(LobbyScene, TheServerHearsOfEveryChangeOfTheRanksToPlay) {
    ComeBack();
    const auto choose = [](float x) {
        const Vec2 tab = ToEngine(x, -310);
        Tap(tab.x, tab.y);
        Run(1);
    };
    choose(0);
    EXPECT_EQ(Sent<int32_t>(MSG_MATCH_TYPE), 1);
    choose(223);
    EXPECT_EQ(Sent<int32_t>(MSG_MATCH_TYPE), 2);
    // The late answer names type 1 although 2 has been chosen since. If the screen took it for the
    // current choice, the next tap on the first tab would look like no change and the server would
    // stay at 2.
    Tell(MSG_MATCH_TYPE, int32_t{1});  // the first answer, on a slow connection
    Run(2);
    choose(0);
    EXPECT_EQ(Sent<int32_t>(MSG_MATCH_TYPE), 1);
}

TEST_F(LobbyScene, TheChosenGameIsWatchedOrItsEndExplained) {
    RoomList().List_Clear();
    for (const ROOM_MOD_INFO& room :
         {Room(3, 109, 105), Room(5, 109, 108, kThirdTitle), Room(7, 3, 3, 0, ROOM_MASTERS), Room(9, 3, 3)})
        RoomList().Insert_Room(room);
    ComeBack();
    Pause();
    Press(CLobbyScene::kWatchTab);
    Press(CLobbyScene::kBigButton);
    EXPECT_TRUE(IsSilent()) << "nothing is chosen yet";

    const auto watch = [](float y) {  // rows: the special game, the title holder's, the strong one
        Tap(360, 640 - y);
        Run(1);
        Press(CLobbyScene::kBigButton);
    };
    watch(-60);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 5);
    // Only the number matters for the deletion, as the ranks given here are zero. Room 3 then
    // moves up into the row that room 5 had, which is why the same tap at -60 asks for 3 later.
    RoomList().Delete_Room(Room(5, 0, 0));
    Tell(MSG_ROOM_ENTER_FAIL_RES, int32_t{0});
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kMessage) != nullptr; }));
    Pause();
    Press(kPopupButton, CLobbyScene::kMessage);
    Pause();
    watch(-60);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 3) << "the closed room has left the list";
    Tell(MSG_ROOM_ENTER_RES, ROOM_ENTER_INFO{});
    EXPECT_TRUE(Until([] { return Director::get().running()->name() == "watch"; }));
}

TEST_F(LobbyScene, OnTheWayIntoARoomNothingElseBegins) {
    RoomList().List_Clear();
    for (const ROOM_MOD_INFO& room : {Room(3, 109, 109), Room(5, 109, 108)}) RoomList().Insert_Room(room);
    Config().own.coins = 20;
    ComeBack();
    Press(CLobbyScene::kWatchTab);
    // The first pass asks for room 3. The second chooses the next row and presses again while that
    // request is unanswered, and must send nothing.
    for (const float y : {-195, -60}) {
        Tap(360, 640 - y);
        Run(1);
        Press(CLobbyScene::kBigButton);
    }
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 3);
    Press(CLobbyScene::kMatchTab);
    Press(CLobbyScene::kBigButton);
    EXPECT_TRUE(IsSilent()) << "the screen of the first room would hear of another one";
}

TEST_F(LobbyScene, APressOnTheOpenListShowsTheGamesThatRunNow) {
    RoomList().List_Clear();
    ComeBack();
    Press(CLobbyScene::kWatchTab);
    RoomList().Insert_Room(Room(345, 109, 109));
    Run(2);
    // Two frames are not enough for the new room to appear: an open list is not rebuilt at each
    // insertion.
    EXPECT_FALSE(Reads("345"));
    Press(CLobbyScene::kWatchKinds);
    EXPECT_TRUE(Reads("345"));
    RoomList().Insert_Room(Room(346, 109, 109));
    // The limit of 50 lies within the minute after the last rebuild, so the room must still be
    // missing here; the longer wait that follows reaches the next one.
    EXPECT_FALSE(Until([] { return Reads("346"); }, 50));
    EXPECT_TRUE(Until([] { return Reads("346"); })) << "a list that stays open follows once a minute";
}

TEST_F(LobbyScene, TheBackKeyAsksToQuitOnlyWhenNothingElseIsOpen) {
    // The pauses on both sides let a popup finish opening before the key and closing after it, so
    // that one key press counts for one layer.
    const auto back = [] {
        Pause();
        Events::get().key(EventKeyboard::KeyCode::kBack);
        Pause();
    };
    ComeBack();
    Tell(MSG_ROOM_ENTER_FAIL_RES);
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kMessage) != nullptr; }));
    back();
    EXPECT_FALSE(Find(CLobbyScene::kMessage) || Find(CLobbyScene::kQuitQuestion));
    Press(CLobbyScene::kSinglePlay);
    Pause();
    Press(CUI_SinglePopup::kTwoPlayers);
    // The first key closes what the two-player button opened, the second the popup below it. Only
    // the third finds the bare scene and may ask.
    back();
    back();
    EXPECT_TRUE(TopLayer(Director::get().running()) == Director::get().running());
    EXPECT_FALSE(Find(CLobbyScene::kQuitQuestion));
    back();
    EXPECT_TRUE(Find(CLobbyScene::kQuitQuestion));
}

TEST_F(LobbyScene, AsksForTheNoticeOnceADayAndRemindsAMember) {
    // Sets what ComeBack would set except the day of the notice, so the notice is the one question
    // left.
    Config().login.unfinished_asked = true;
    UserList().active = RoomList().active = true;
    Config().own.member_grade = MEMBER_BRONZE;
    Config().own.member_days = 2;
    Director::get().replace(CLobbyScene::scene({}));
    ASSERT_TRUE(Asked(MSG_NOTICE_REQ));
    NOTICE_TEXT notice{};
    Put(notice.text, "Closed on Monday");
    Tell(MSG_NOTICE_RES, notice);
    const std::string reminder = Text(Txt::MemberEndsIn) + " 2" + Text(Txt::MemberEndsInDays);
    EXPECT_TRUE(Until([&] { return Reads("Closed on Monday") && Reads(reminder); }));
    EXPECT_EQ(Stored::NoticeLength.Get(), 16);
    Press(kPopupButton, CLobbyScene::kNotice);

    Director::get().replace(CLobbyScene::scene({}));
    EXPECT_TRUE(IsSilent());

    // The change is made on a copy, so the screen learns of the new day from the message and not
    // from the global record.
    USER_RECORD tomorrow = Config().own;
    ++tomorrow.join_days;
    tomorrow.member_days = 1;
    // The stored date has to differ too, or the notice would still count as fetched.
    Stored::NoticeDate.Set("yesterday");
    Tell(MSG_USER_RECORD_NTF, tomorrow);
    Tell(MSG_SERVER_OPTION_NTF, SERVER_OPTION{});
    EXPECT_TRUE(Asked(MSG_NOTICE_REQ));
    for (const bool first : {true, false}) {
        Tell(MSG_NOTICE_RES, NOTICE_TEXT{});  // a day without a notice
        EXPECT_EQ(Until([] { return Reads(Text(Txt::MemberEndsToday)); }, 2), first);
        // Gives the reminder time to fade. The second pass expects no reminder, and a leftover of
        // the first would be read as a new one.
        Pause(4);
    }
}

TEST_F(LobbyScene, ATapOnTheTickerWatchesItsGame) {
    Load_Language(KOREAN);
    Config().server.advert_timer = 1;  // for the button below the bar
    ComeBack();
    S_TOTAL_NOTICE_MSG notice{};
    notice.kind = TICKER_DAN_GAME;
    notice.room_number = 44;
    Tell(MSG_RUNNING_NOTICE_NTF, notice);
    Pause();
    // The ticker lies over this button and takes the tap, so the request names the ticker's room
    // 44.
    Press(CLobbyScene::kFreeCoin);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 44);

    S_FRIEND_MATCH_INFO request{};
    request.kind = 1;
    Config().own.account_type = ACCOUNT_FREE_GAMES;
    Tell(MSG_FRIEND_MATCH_NTF, request);
    EXPECT_TRUE(Asked(MSG_FRIEND_MATCH_NO)) << "she is on her way into the room";
}
