/*
 * Drives the watching screen through its buttons, then reads back the texts shown and the requests
 * sent. The fixture opens the screen and sees its ready request before a test begins.
 */
#include "Spare/Screens/Watch.h"
#include "UI/Confirm.h"
#include "scenes/RoomTest.h"

namespace {

using enum CWatchScene::Tag;

class SpareWatch : public RoomTest {
protected:
    void SetUp() override {
        RoomTest::SetUp();
        screen = Open<CWatchScene>();
        Pause();
        EXPECT_TRUE(Asked(MSG_ROOM_READY_REQ));
    }
    CWatchScene* screen = nullptr;
};

TEST_F(SpareWatch, TheUsualButtonAlsoCancelsAMatchForPromotion) {
    Config().own.rank = RANK_NINE_DAN;
    callback_rankmatch_booking(screen);
    Pause();
    EXPECT_TRUE(Reads(Text(Txt::AskBookNineDan)));
    Press(static_cast<int>(Answer::BookRankMatch));
    EXPECT_EQ(Sent<AUTO_MATCH_REGIST>(MSG_RANK_MATCH_REGIST_REQ).user_serial, 9);
    Pause();
    // The button follows the state: with a promotion match booked it cancels at once, and the next
    // press leads to an ordinary match.
    Press(kBook);
    EXPECT_EQ(Sent<AUTO_MATCH_DELETE>(MSG_RANK_MATCH_DELETE_REQ).user_serial, 9);
    Press(kBook);
    Pause();
    Press(static_cast<int>(Answer::BookMatch));
    EXPECT_TRUE(Asked(MSG_AUTO_MATCH_REGIST_REQ));
}

TEST_F(SpareWatch, ListsItsSpectatorsOnTheScreenItself) {
    enum { kSheet = 86, kClose = 3 };
    std::vector<S_ROOM_VIEWER_INFO> viewers(2);
    Put(viewers[1].nickname, "Wim");
    viewers[1].rank = 12;
    // The second list must take the place of the first, since one press on close has to leave no
    // sheet.
    Make_Wacher_List(screen, {});
    Make_Wacher_List(screen, viewers);
    Run(1);
    EXPECT_TRUE(Reads(Text(Txt::Spectators) + " : 2") && Reads("Wim") && Reads(RankText(12)));
    Press(kClose, kSheet);
    EXPECT_FALSE(Find(kSheet));
}

}  // namespace
