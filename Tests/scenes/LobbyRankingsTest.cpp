/*
 * Tests the rankings tab: who may challenge for or buy a title, how rankings are stored, and how
 * title matches are announced. SetUp() gives the first of ten titles to Wim and leaves nine
 * vacant, so that the first two buttons cover both cases. Rankers() holds what the messages bring
 * and outlives the screen on which they arrive. Title matches also depend on the room list and on
 * the popups that are open.
 */
#include "LobbyData.h"
#include "LobbyTest.h"
#include "Popups/Friends/TitleMatch.h"

namespace {

constexpr int kHeld = CRankListView::kFirstButton, kVacant = kHeld + 1;

class LobbyRankings : public LobbyScene {
protected:
    void SetUp() override {
        LobbyScene::SetUp();
        std::vector<S_TITLENAME_INFO> titles(10);
        titles[0] = Ranker<S_TITLENAME_INFO>("Wim");
        Rankers().fame_titles.Set(titles);
        Config().lobby.tab = CLobbyScene::kRanks;
    }
};

}  // namespace

TEST_F(LobbyRankings, OnlyANineDanMayChallengeAndOnlyWithStarsAndNoTitleBuyATitle) {
    // The first row meets all conditions, and the others each break one: a star too few, a title
    // already held, a lower rank.
    const struct {
        uint8_t rank, title;
        int stars;
        bool challenges, buys;
    } cases[] = {{109, 0, FAME_PRICE, true, true},
                 {109, 0, FAME_PRICE - 1, true, false},
                 {109, 3, FAME_PRICE, true, false},
                 {108, 0, FAME_PRICE, false, false}};
    for (const auto& one : cases) {
        Config().own.rank = one.rank;
        Config().own.fame_title = one.title;
        Config().own.stars = one.stars;
        ComeBack();
        EXPECT_EQ(Find(kHeld) != nullptr, one.challenges) << +one.rank;
        // The plus prints the small integers as numbers and not as characters.
        EXPECT_EQ(Find(kVacant) != nullptr, one.buys) << +one.rank << ", " << +one.title << ", " << one.stars;
    }
}

TEST_F(LobbyRankings, VacantPlacesAreLeftOutButVacantTitlesAreNot) {
    Config().adverts.coupon_asked = false;
    ComeBack();
    // The first place is empty and the second is taken, so one of two rows is kept. Both places
    // for stars are empty, which leaves none.
    const S_MULTIRANKER_INFO win_rate[] = {{}, Ranker<S_MULTIRANKER_INFO>("Ada")};
    const S_GAMERANKER_INFO stars[2] = {};
    const S_TITLENAME_INFO titles[10] = {};
    for (const bool first : {true, false}) {
        // The count of 2 covers the first two arrays. The titles are ten in any case, also when
        // the count is 0.
        Tell(MSG_RANKING_RES, int32_t{2}, win_rate, stars, titles);
        EXPECT_TRUE(Asked(MSG_LEVEL_RANKING_REQ));
        // The coupon is asked for after the first answer and not again after the second.
        EXPECT_TRUE(first ? Asked(MSG_AD_COUPON_REQ) : IsSilent());
    }
    EXPECT_EQ(Rankers().win_rate.Get().size(), 1u);
    EXPECT_EQ(Rankers().star_points.Get().size(), 0u);

    // Both neighbours of the valid range 0 to 9 come first and must be ignored. The last index is
    // valid.
    for (const int index : {-1, 10, 9}) Tell(MSG_FAME_TITLE_NTF, FAME_TITLE_CHANGE{1, index, "Bea"});
    EXPECT_TRUE(Until([] { return Reads("Bea"); }));
    EXPECT_EQ(Str(Rankers().fame_titles.Get().at(9).name), "Bea");
}

// The rankings are requested again after a game, and the answer may find any screen open.
TEST_F(LobbyRankings, AreReceivedOnEveryScreen) {
    Open<CScreen>();
    const S_TITLENAME_INFO titles[10] = {};
    Tell(MSG_RANKING_RES, int32_t{0}, titles);
    EXPECT_TRUE(Asked(MSG_LEVEL_RANKING_REQ));
    LEVEL_RANKING levels{};
    Put(levels.rows[0].name, "Ada");
    Tell(MSG_LEVEL_RANKING_RES, levels);
    Tell(MSG_FAME_TITLE_NTF, FAME_TITLE_CHANGE{1, 9, "Bea"});
    Pause();
    EXPECT_EQ(Rankers().level_rank.Get().size(), 1u);
    EXPECT_EQ(Str(Rankers().fame_titles.Get().at(9).name), "Bea");
}

TEST_F(LobbyRankings, TheLastAnnouncedMatchIsOfferedOnceNoOtherPopupIsOpen) {
    ComeBack();
    Tell(MSG_TITLE_QUEUE_RES, TITLE_QUEUE{});
    Pause();
    TITLE_MATCH_INFO match{};
    // Both matches arrive while the queue popup is open, and the later one replaces the earlier.
    for (const int room : {5, 6}) {
        match.room_number = room;
        Tell(MSG_TITLE_MATCH_NTF, match);
    }
    Pause();
    EXPECT_FALSE(Find(CLobbyScene::kTitleMatch));
    Press(3, CLobbyScene::kTitleQueue);
    Pause();
    Press(CUI_TitleMatchPopup::kWatch, CLobbyScene::kTitleMatch);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_ENTER_REQ).room_number, 6);
    EXPECT_FALSE(Find(CLobbyScene::kTitleMatch));
}

TEST_F(LobbyRankings, TheAnnouncementOfAMatchClosesWithItsRoom) {
    ComeBack();
    ROOM_MOD_INFO room{};
    room.room_number = 5;
    TITLE_MATCH_INFO match{};
    match.room_number = 5;
    Tell(MSG_TITLE_MATCH_NTF, match);
    Pause();
    // The match was announced before its room was in the list, so a room not yet known must not
    // close the popup. Deleting the room does.
    RoomList().Insert_Room(room);
    Pause();
    EXPECT_TRUE(Find(CLobbyScene::kTitleMatch));
    RoomList().Delete_Room(room);
    Pause();
    EXPECT_FALSE(Find(CLobbyScene::kTitleMatch));
}

TEST_F(LobbyRankings, AHolderCannotChallengeHimself) {
    // Wim holds the first title, so the user becomes its holder by taking his nickname.
    Put(Config().own.nickname, "Wim");
    ComeBack();
    Tell(MSG_TITLE_QUEUE_RES, TITLE_QUEUE{});
    Pause();
    Press(CUI_vsRequestPopup::kReserve, CLobbyScene::kTitleQueue);
    EXPECT_TRUE(IsSilent());
}
