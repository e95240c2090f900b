/*
 * Checks lobby functions by calling them directly on a running lobby: requests to the server,
 * panels, rewards, animations, sounds and the measured layout. A test sets the global
 * configuration, makes the call, lets time pass where something is animated or delayed, and then
 * looks at the requests sent, the texts shown or the nodes. Switches that would disturb later
 * calls are put back by the test itself.
 */
#include "scenes/LobbyTest.h"
#include "Popups/Game/PlayerDetails.h"
#include "Services/Sounds.h"
#include "Spare/Screens/Lobby.h"
#include "Spare/Screens/Unbound.h"
#include "Spare/Services/PlainNotice.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

namespace {

using Lobby = CLobbyScene;

class LobbyUnbound : public LobbyScene {
protected:
    void SetUp() override {
        LobbyScene::SetUp();
        // These values are set before ComeBack, so that the lobby returns with them. The pointer
        // is taken last, from the scene that is running by then.
        Config().own.animal_avatar = 1;
        Config().adverts.install = {};
        ComeBack();
        Pause();
        lobby = static_cast<Lobby*>(Director::get().running()->children().back());
    }
    Lobby* lobby = nullptr;
};

TEST_F(LobbyUnbound, TeamGamesAreRequestedAndCancelledUnlessTheyAreClosed) {
    for (const int id : {MSG_TEAM_MATCH_REGIST_REQ, MSG_TEAM_MATCH_DELETE_REQ}) {
        callback_teammatchsend(lobby);
        EXPECT_TRUE(Asked(id));
    }
    // Neither call from here on may send a request: the first is held back by the shutdown
    // warning, the second by the closed team games. The silence at the end covers both.
    Config().connection.shutdown_warning = true;
    callback_teammatchsend(lobby);
    Config().connection.shutdown_warning = false;
    Config().login.team_games_closed = true;
    callback_teammatchsend(lobby);
    Config().login.team_games_closed = false;
    EXPECT_TRUE(Reads(Text(Txt::TeamGamesClosed)) && IsSilent());
}

TEST_F(LobbyUnbound, ClosingAPanelRemovesAllItsNodesAndNoOthers) {
    const std::pair<Panel, std::vector<int>> cases[] = {
        {Panel::Alert, {127, 129}}, {Panel::Question, {135}}, {Panel::ComputerSetup, {159, 160}}};
    const auto before = lobby->children();
    for (const auto& [panel, tags] : cases) {
        // Empty nodes are enough, because a panel is closed by its tags. Alert, for example, takes
        // away both 127 and 129.
        for (const int tag : tags) lobby->add(Node::create(), 0, tag);
        ClosePanel(lobby, panel);
        EXPECT_EQ(lobby->children(), before) << tags[0];
    }
}

TEST_F(LobbyUnbound, AFriendsRequestIsAnsweredOnce) {
    Put(Config().lobby.friend_requests.emplace_back().from_nickname, "Wim");
    callback_friend_agree(lobby, true);
    const auto answer = Sent<FRIEND_REGIST>(MSG_FRIEND_ANSWER_REQ);
    EXPECT_TRUE(answer.accept && Str(answer.from_nickname) == "Wim");
    // The first answer used up the only request, so neither a refusal nor an invitation finds one
    // to answer.
    callback_friend_agree(lobby, false);
    callback_friend_invitate_ok(lobby);
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyUnbound, WithdrawingTellsTheServerAndEndsTheApp) {
    callback_gamewithdrawal_ok(lobby);
    // Closing begins at once, but as an action on the scene's last child, which is why it can
    // still be stopped here.
    EXPECT_TRUE(IsAppClosing());
    Director::get().running()->children().back()->stopActions();  // the tests go on
    EXPECT_TRUE(Asked(MSG_WITHDRAW_REQ));
}

TEST_F(LobbyUnbound, AnInstalledAppIsRewardedOnce) {
    CTimeDly since_back;
    for (int turn = 0; turn < 2; ++turn) {
        // The app is not found in the first turn and found in the second. Both turns must end in
        // kIdle, but only the second earns the item.
        Config().adverts.install = {.step = InstallCheck::kBack, .found = turn == 1};
        GameInstallCheck(since_back);
        Pause(11);
        GameInstallCheck(since_back);
        EXPECT_EQ(Config().adverts.install.step, InstallCheck::kIdle);
    }
    EXPECT_EQ(Sent<ITEM_USE>(MSG_ITEM_USE_REQ).item, ITEM_INSTALL);
    // Finding the app is not enough by itself: the step is kIdle now, so no second reward is
    // requested.
    Config().adverts.install.found = true;
    GameInstallCheck(since_back);
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyUnbound, AGainIsAddedWhenItsAnimationArrives) {
    // For coins the amount only decides whether anything happens: 3 shows "+1" and turns 5 into 6,
    // and 0 does nothing. Gold is added in full, 5 + 3 = 8.
    const struct {
        Gain kind;
        int amount;
        const char* shown;
        int coins, gold;
    } cases[] = {{Gain::Coin, 3, "+1", 6, 5},
                 {Gain::CoinSpent, 1, "-1", 4, 5},
                 {Gain::Coin, 0, nullptr, 5, 5},
                 {Gain::Gold, 3, "+3", 5, 8}};
    USER_RECORD& own = Config().own;
    for (const auto& [kind, amount, shown, coins, gold] : cases) {
        own.coins = own.gold = 5;
        Make_CoinAnimation(lobby, kind, amount);
        // The text is already visible at this moment, but the balance must not have changed. After
        // the longer pause it is the other way round.
        Pause(0.3);
        EXPECT_TRUE(own.coins == 5 && own.gold == 5 && (!shown || Reads(shown)));
        Pause();
        EXPECT_TRUE(own.coins == coins && own.gold == gold && (!shown || !Reads(shown)))
            << own.coins << " " << own.gold;
        // Gold is the last row, so its text can't linger into a row that expects none.
        EXPECT_EQ(Reads(Text(Txt::EventGold)), kind == Gain::Gold);
    }
}

TEST_F(LobbyUnbound, TwoStonesFallOneAfterTheOther) {
    const auto plays = [](Sound sound) {
        return CSoundPlayer::GetInst().IsPlaying(CSoundPlayer::kEffects, SoundFileName(sound));
    };
    // A channel that is switched off refuses its sounds, and then neither stone would be heard.
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kEffects, true);
    // The index decides the order: 1 begins with kStoneB and 99 with kStoneA.
    for (const auto& [index, first, second] : {std::tuple{1, kStoneB, kStoneA}, {99, kStoneA, kStoneB}}) {
        My_StopSoundAll();
        AL_SoundPlay(lobby, index);
        // Right after the call only the first stone may be heard; the second has up to a second to
        // follow.
        EXPECT_TRUE(plays(first) && !plays(second));
        EXPECT_TRUE(Until([&] { return plays(second); }, 1));
    }
}

TEST_F(LobbyUnbound, TheRankTestBeginsAtOnceButNotUnderAPopup) {
    Show_Message(lobby, {.tag = Lobby::kMessage});
    callback_aldeaguk(lobby, 0);
    // Waits out the whole second, so that a delayed start of the test would be noticed too.
    EXPECT_FALSE(Until(IsLeaving, 1));
    Close_Popup(lobby, Lobby::kMessage);
    callback_aldeaguk(lobby, 0);
    EXPECT_TRUE(Until(IsLeaving, 1));
}

TEST_F(LobbyUnbound, OpeningTheJosekiStudyEndsTheSearchForAMatch) {
    // This puts the lobby into the state of searching, which the request to delete the match at
    // the end has to undo.
    lobby->m_Match.Make_MatchButton(true);
    callback_single_Jungsuck(lobby);
    EXPECT_TRUE(Until(IsLeaving, 1));
    EXPECT_TRUE(Asked(MSG_AUTO_MATCH_DELETE_REQ));
}

TEST_F(LobbyUnbound, TheLuckyChanceIsAskedForOnlyByYes) {
    for (const bool yes : {false, true}) {
        Show_Message(lobby, {.tag = Lobby::kLuckyChance});
        // Either answer closes the popup, but only yes may send a request.
        yes ? callback_lucky_ok(lobby) : callback_lucky_close(lobby);
        EXPECT_FALSE(Find_Popup(lobby, Lobby::kLuckyChance));
        EXPECT_TRUE(yes ? Asked(MSG_LUCKY_CHANCE_REQ) : IsSilent());
    }
}

TEST_F(LobbyUnbound, DailyOffersFollowTheServerAndTheNoticeIsRequestedUntilItArrives) {
    Config().server.daily_reward = 0;
    // With the daily reward at 0, offers 0 and 1 are refused while 2 still stands.
    EXPECT_TRUE(!CheckTodayFirst(0) && !CheckTodayFirst(1) && CheckTodayFirst(2));
    CPlainNotice notice;
    notice.send_notice();
    EXPECT_TRUE(Asked(MSG_NOTICE_REQ));
    // An empty text also counts as a notice that has arrived, so it isn't requested again.
    notice.text = "";
    notice.send_notice();
    EXPECT_TRUE(IsSilent());
}

TEST_F(LobbyUnbound, AShutdownCanBeCalledOffBeforeItIsShown) {
    // The order matters: 1 comes last and has to clear the flag that 7 has just set.
    for (const auto& [value, closing] : {std::pair{0, true}, {7, true}, {1, false}}) {
        Tell(MSG_SHUTDOWN_NTF, int32_t{value});
        EXPECT_EQ(Config().connection.server_closing, closing) << value;
    }
}

TEST_F(LobbyUnbound, ItsPartsStandWhereTheMeasuresSay) {
    for (const int tag : {Lobby::kWatchTab, Lobby::kRankTab, Lobby::kRecordTab, Lobby::kFriendTab, Lobby::kBigButton,
                          Lobby::kMyInfo, Lobby::kSinglePlay, Lobby::kDisplay, Lobby::kSettings}) {
        const Node* node = Find(tag);
        const auto place = Get_Position(Measured::kLobby, tag);
        ASSERT_TRUE(node && place) << tag;
        // Measured places use other coordinates than the nodes and are converted first. A place
        // may lie anywhere on its part, not just at the centre.
        EXPECT_TRUE(node->hit(ToEngine(place->x, place->y))) << tag;
    }
    // A place belongs to an owner and a tag together, so a lobby tag gives nothing under kItem.
    EXPECT_FALSE(Get_Position(Measured::kItem, Lobby::kMatchTab));
    for (const auto& [nation, tab, other] : {std::tuple{KOREAN, 40, 32}, {ENGLISH, 32, 28}}) {
        SetNationCode(nation);
        EXPECT_EQ(Get_FontSize(Measured::kLobby, Lobby::kMatchTab), tab);
        EXPECT_EQ(Get_FontSize(Measured::kLobby, 5), other);
    }
}

TEST_F(LobbyUnbound, TheOptionToConfirmStonesIsStoredAndHasOneCheckbox) {
    constexpr int kBox = 110;
    const std::size_t before = lobby->children().size();
    const bool was = Stored::ConfirmStones.Get();
    // The option is switched twice and so ends as it began. The second call must replace the first
    // checkbox, as the count stays at one more than before.
    for (const bool on : {!was, was}) {
        callback_chaksutype(lobby, kBox);
        EXPECT_EQ(Stored::ConfirmStones.Get(), on);
        EXPECT_EQ(lobby->child(kBox)->describe().ends_with("_on.webp"), on);
        EXPECT_EQ(lobby->children().size(), before + 1);
    }
}

TEST(Manners, TheFirstFaultCounts) {
    // With 10 counted games, 10 in the first measure gives grade 1 whatever follows. With 9 there,
    // 7 in the second gives 2; with 6 there, 3 games left early give 3 and 2 give 0. The last row
    // has values at which 32-bit arithmetic could overflow.
    const int cases[][6] = {// games, counted, the two measures, left early: grade
                            {0, 0, 0, 0, 0, 0},
                            {30, 10, 10, 7, 7, 1},
                            {30, 10, 9, 7, 7, 2},
                            {30, 10, 9, 6, 3, 3},
                            {30, 10, 9, 6, 2, 0},
                            {10, 10, 9, 6, 3, 3},
                            {INT32_MAX, -1, INT32_MAX, 0, 0, 1}};
    for (const auto& [games, counted, first, second, left, grade] : cases) {
        S_RES_USER_DETAILINFO details{};
        details.games = games;
        details.counted_games = counted;
        details.manner_108 = first;
        details.manner_96 = second;
        details.left_early = left;
        EXPECT_EQ(MannerInfo(details), grade) << games << " " << first << " " << second << " " << left;
    }
}

}  // namespace
