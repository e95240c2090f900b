/*
 * Tests the lists of game records: own games, games on the server, received games and bookmarks.
 * Three of them are backed by sets of files that SetUp() opens and TearDown() releases, while the
 * server's list comes page by page in messages. Save() fills a set without the server, TapRow()
 * chooses a game, and the big button replays it. A chosen or received game is then found in the
 * m_Current of its set, which the tests read to see which row was hit.
 */
#include <filesystem>

#include "LobbyData.h"
#include "LobbyTest.h"
#include "Scenes/Lobby/ServerRecords.h"

namespace {

constexpr float kFirstRowY = 640 + 172, kRowHeight = 186;
// The four lists have consecutive tags. Then the numbering starts afresh, as kAgree is the tag of
// a button inside the question popups.
enum { kOwn = CLobbyScene::kRecordLists, kOfServer, kReceived, kBookmarks, kAgree = 4 };

class LobbyRecords : public LobbyScene {
protected:
    void SetUp() override {
        LobbyScene::SetUp();
        g_RecodeManager.Init("lina");
        g_FRecodeManager.Init("lina_f");
        g_BookMarkRecodeManager.Init("marks");
        Config().lobby.pro_records = {ServerGame("Pro")};
        Config().lobby.tab = CLobbyScene::kRecords;
    }
    void TearDown() override {
        LobbyScene::TearDown();
        for (CKestruneRecodeManager* set : {&g_RecodeManager, &g_FRecodeManager}) set->Release();
        g_BookMarkRecodeManager.Release();
    }
    // Games against "w0", "w1" …
    static void Save(CKestruneRecodeManager& set, int games, int lines = 19) {
        CBadukEngine engine;
        engine.CalcInit(lines, 0, true);
        // The board stays empty, so a game is known by its white name. A higher number means a
        // later game.
        for (int i = 0; i < games; ++i) {
            CGiboInfo info{};
            info.lines = static_cast<int16_t>(lines);
            info.own_color = 1;
            Put(info.white_name, "w" + std::to_string(i));
            set.Save_File(&info, &engine);
        }
    }
    static void TapRow(int row) {
        // The y axis points up, so lower rows have smaller values: row 2 is at 812 - 372 = 440.
        Tap(200, kFirstRowY - kRowHeight * static_cast<float>(row));
        Run(1);
    }
    static bool Replays() {
        // The name alone is not enough, as the change of screens has to be finished too.
        return Until([] { return Director::get().running()->name() == "replay" && !IsLeaving(); }, 3);
    }
    void TellPage(int page, int entries) {
        CCommMsg message(MSG_GOLD_GIBO_LIST_RES);
        message.Push(int32_t{page});
        message.Push(int32_t{entries});
        // The number tells the page and the place: the last of 30 entries on page 1 is 129.
        for (int i = 0; i < entries; ++i) message.Push(GoldEntry(100 * page + i, "Lina"));
        Tell(message);
        Run(2);
    }
};

}  // namespace

TEST_F(LobbyRecords, TheRowPressedIsReplayedAndFoundAgain) {
    Save(g_RecodeManager, 52);
    ComeBack();
    Press(CLobbyScene::kBigButton);
    EXPECT_FALSE(Replays()) << "nothing is chosen";
    // The newest game is on top. Of 52 games w0 and w1 have been dropped, so the third row at the
    // end of the list is w2.
    ScrollView::turnWheel({360, 640}, -1000);
    Pause(2);
    TapRow(2);
    Press(CLobbyScene::kBigButton);
    ASSERT_TRUE(Replays());
    EXPECT_EQ(Str(g_RecodeManager.m_Current.info.white_name), "w2") << "the oldest of the fifty that are kept";

    ComeBack({.restore_records = true});
    // With the old scroll position restored, the row above w2 is w3. From the top of the list it
    // would be w50.
    TapRow(1);
    EXPECT_EQ(Str(g_RecodeManager.m_Current.info.white_name), "w3");
}

TEST_F(LobbyRecords, AGameThatCannotBeReadIsNotChosen) {
    Save(g_RecodeManager, 2);
    ComeBack();
    // File 0 is the older game, in the lower row. The tap on row 0 chooses a good game, and the
    // failed one on row 1 has to undo that choice, or the button would replay the wrong game.
    std::filesystem::remove(Path(g_RecodeManager.GetReturnFileNamePlus(0)));
    TapRow(0);
    TapRow(1);
    Press(CLobbyScene::kBigButton);
    EXPECT_FALSE(Replays());
}

TEST_F(LobbyRecords, ReceivedGamesAreAskedForOnceAMinuteAndKept) {
    ComeBack();
    Press(kReceived);
    ASSERT_TRUE(Asked(MSG_RECV_GIBO_REQ));
    Press(kReceived);
    EXPECT_TRUE(IsSilent()) << "two answers would bring the games twice";
    Press(kOwn);
    GIBOLIST_SET_2 no_komi = ServerGame("Ada");
    no_komi.komi = 0;
    // The tens hold the way the game ended and the last digit the winner, here Black.
    no_komi.result_code = 10 * END_GIVEUP + 1;
    for (int times = 0; times < 2; ++times) {  // twice, as if the app had been closed before it could ask again
        Tell(MSG_RECV_GIBO_RES, int32_t{2}, ServerGame("Bea"), no_komi);
        // The new request doubles as a receipt: it goes out once the games are stored. The second
        // delivery of the same two must not add files, so the total stays 2.
        EXPECT_TRUE(Asked(MSG_RECV_GIBO_REQ)) << "the server would never forget them";
    }
    EXPECT_EQ(g_FRecodeManager.Get_TotalFileNum(), 2);
    EXPECT_TRUE(Reads("No games yet.")) << "the open list stays";

    Press(kReceived);
    EXPECT_TRUE(Reads("Black won by 6.5 pts") && Reads("Black won by resignation"));
    TapRow(0);
    const CKestruneOneRecodeData& game = g_FRecodeManager.m_Current;
    EXPECT_EQ(game.info.margin, 6);
    ASSERT_EQ(game.moves.size(), 2u);
    EXPECT_EQ(std::tuple(game.moves[0].color, game.moves[0].x, game.moves[0].y), std::tuple(1, 3, 3));
    // A row of the board has 21 cells, two more than the 19 lines. Cell 352 is column 16 of row
    // 16, and 2 is White.
    EXPECT_EQ(game.info.board[16 + 21 * 16], 2);
    Pause(60);
    Press(kReceived);
    EXPECT_TRUE(Asked(MSG_RECV_GIBO_REQ));

    // Games can no longer be stored, so no receipt may follow, not even when the minute is over.
    g_FRecodeManager.Release();  // as when the disk is full
    Tell(MSG_RECV_GIBO_RES, int32_t{1}, ServerGame("Cleo"));
    Pause(60);
    Press(kReceived);
    EXPECT_TRUE(IsSilent()) << "the server would forget what could not be kept";
}

TEST_F(LobbyRecords, BookmarksAreFullBoardsAndFiftyAtMost) {
    // A small board is refused, the fiftieth bookmark is accepted and the fifty-first is not.
    const struct { int lines, before, after; } cases[] = {{13, 0, 0}, {19, 49, 50}, {19, 50, 50}};
    Config().lobby.sub_tab = CMyGiboListView::kReceived;
    for (const auto& one : cases) {
        g_FRecodeManager.Delete_FileAll();
        g_BookMarkRecodeManager.Delete_FileAll();
        Save(g_FRecodeManager, 1, one.lines);
        Save(g_BookMarkRecodeManager, one.before);
        ComeBack();
        Press(CMyGiboListView::kBookmarkButton, CMyGiboListView::kList);
        Pause();
        // The question need not appear when the bookmark is refused, so the number of files
        // decides.
        if (Find(CMyGiboListView::kBookmarkQuestion)) Press(kAgree, CMyGiboListView::kBookmarkQuestion);
        EXPECT_EQ(g_BookMarkRecodeManager.Get_TotalFileNum(), one.after) << one.lines << " lines, " << one.before;
    }
}

TEST_F(LobbyRecords, DeletingTakesTheChosenBookmarkOrAllOwnGames) {
    Save(g_RecodeManager, 3);
    Save(g_BookMarkRecodeManager, 8);
    ComeBack();
    const auto remove = [] {
        Press(CLobbyScene::kDeleteButton);
        Pause();
        Press(kAgree, CLobbyScene::kDeleteQuestion);
        Pause();
    };
    Press(kBookmarks);
    // Two rows are 372 units, a little over four steps of the wheel. Of w7 to w0 the first visible
    // one is then w5.
    ScrollView::turnWheel({360, 640}, -2 * kRowHeight / 90);
    Pause();
    TapRow(0);
    remove();
    TapRow(0);
    EXPECT_EQ(g_BookMarkRecodeManager.Get_TotalFileNum(), 7);
    EXPECT_EQ(Str(g_BookMarkRecodeManager.m_Current.info.white_name), "w4") << "has moved up to the place of w5";
    // Among the own games nothing is chosen, so all three go. The bookmarks are a separate set and
    // keep their seven.
    Press(kOwn);
    remove();
    EXPECT_TRUE(Reads("No games yet."));
    EXPECT_EQ(g_BookMarkRecodeManager.Get_TotalFileNum(), 7);
}

TEST_F(LobbyRecords, AButtonWithNothingToActOnIsDimmed) {
    const auto lit = [] {
        const auto is_lit = [](int tag) { return Get<Node>(tag).opacity() == 255; };
        // The first value is for the replay button, the second for the delete button.
        return std::pair(is_lit(CLobbyScene::kBigButton), is_lit(CLobbyScene::kDeleteButton));
    };
    ComeBack();
    EXPECT_EQ(lit(), std::pair(false, false));
    Press(CLobbyScene::kDeleteButton);
    Pause();
    EXPECT_FALSE(Find(CLobbyScene::kDeleteQuestion)) << "there is nothing to delete";

    Save(g_RecodeManager, 1);
    Save(g_BookMarkRecodeManager, 1);
    ComeBack();
    EXPECT_EQ(lit(), std::pair(false, true)) << "all can be deleted, but none is chosen";
    Press(kBookmarks);
    // Unlike the own games, bookmarks are deleted one at a time, so both buttons wait for a
    // choice.
    EXPECT_EQ(lit(), std::pair(false, false));
    TapRow(0);
    EXPECT_EQ(lit(), std::pair(true, true));
}

TEST_F(LobbyRecords, AGoldMembersGamesComePageByPage) {
    ComeBack();
    USER_RECORD member = Config().own;
    member.member_grade = MEMBER_GOLD;
    for (const char* nickname : {"Lin", "Lina"}) {  // the user becomes a gold member, and then changes the nickname
        Put(member.nickname, nickname);
        Tell(MSG_USER_RECORD_NTF, member);
        // Both changes, of the grade and of the nickname, start the list again at page 1.
        EXPECT_EQ(Sent<int32_t>(MSG_GOLD_GIBO_LIST_REQ), 1);
    }
    TellPage(1, 30);
    Press(kOfServer);
    Press(CLobbyScene::kBigButton);
    EXPECT_TRUE(Reads(Text(Txt::SelectRecordFirst)));
    EXPECT_TRUE(IsSilent());
    // Reaching the end asks for the next page. Page 1 had 30 entries, so more may follow, while
    // the 4 of page 2 end the list.
    ScrollView::turnWheel({360, 640}, -1000);
    EXPECT_EQ(Sent<int32_t>(MSG_GOLD_GIBO_LIST_REQ), 2);
    Pause();
    TellPage(2, 4);
    // Page 2 is added below, so the third visible row is still the last of page 1, number 129.
    TapRow(2);
    Press(CLobbyScene::kBigButton);
    EXPECT_EQ(Sent<GOLD_GIBO_REQ>(MSG_GOLD_GIBO_REQ).number, 129) << "the list has kept its place";
    ScrollView::turnWheel({360, 640}, -1000);
    EXPECT_TRUE(IsSilent()) << "a short page is the last";

    const char sgf[] = "(;SZ[19];B[dd])";
    // The length includes the closing zero: 15 characters make 16 bytes.
    Tell(MSG_GOLD_GIBO_RES, GOLD_GIBO_HEAD{{}, sizeof sgf}, sgf);
    ASSERT_TRUE(Replays());
    const CKestruneOneRecodeData& game = g_RecodeManager.m_Current;
    // The text holds one move and no result, and the head is empty but for the length, so the
    // margin has to come from elsewhere than this message.
    EXPECT_EQ(std::tuple(game.moves.size(), +game.info.own_color, +game.info.margin), std::tuple(1u, 1, 12.5f));
}
