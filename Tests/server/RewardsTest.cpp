/*
 * Tests the gifts a player gets for nothing, and the reminders that go with them, with answers
 * lost and days passing in between. Unheard sends a request and goes through ComeBack, which
 * restarts the server and logs in again, so a test sees what was stored and not what was answered.
 * Days pass by moving the stored days back. The last two tests use the TwoPlayers fixture instead,
 * as they need a game.
 */
#include "Engine/Clock.h"
#include "State/Rewards.h"
#include "TestClient.h"

namespace {

class Rewards : public testing::Test {
protected:
    void SetUp() override { mira.Join("device-one", "Mira"); }

    Account& Stored() {
        AccountStore& accounts = server.GetWorld().accounts;
        return accounts.Change(*accounts.ByName("Mira"));
    }
    void ComeBack(int days_later = 0) {
        mira.Hang();
        server.Restart();
        // Done after the restart and before the login, so that the login already finds a new day.
        Stored().last_day -= days_later;
        Stored().offer_day -= days_later;
        mira.Return("device-one");
    }
    void Unheard(int id, int step = 0) {  // the connection breaks before the answer
        mira.Send(id, OptionRequest(step));
        server.Step();
        ComeBack();
    }
    std::string Notice() {
        mira.Send(MSG_NOTICE_REQ);
        return Str(mira.Await<NOTICE_TEXT>(MSG_NOTICE_RES).text);
    }
    int UseTheme(int theme) {
        mira.Send(MSG_THEME_USE_REQ, OptionRequest(theme));
        return mira.Await<OPTION_MSG>(MSG_THEME_USE_RES).result;
    }

    TestFolder folder;
    TestServer server{{.data = folder.path, .computer_players = 0}};
    TestClient mira{server};
};

}  // namespace

TEST_F(Rewards, TheFreeCoinComesOnceAnHourDespiteNewLogins) {
    Unheard(MSG_AD_TIMER_REQ);
    Unheard(MSG_AD_TIMER_REQ);
    EXPECT_EQ(mira.record.coins + 0, 21);
    EXPECT_EQ(mira.options.advert_minutes + 0, 60);
    // An hour in seconds, so the third request is due without any waiting.
    Stored().advert_time -= 3600;
    Unheard(MSG_AD_TIMER_REQ);
    EXPECT_EQ(mira.record.coins + 0, 22);
}

TEST_F(Rewards, TheDailyOfferAndItsNoticeStayUntilTheyAreAnswered) {
    for (const int answer : {MSG_AD_COIN_REQ, MSG_AD_CLOSED_REQ}) {
        ComeBack(1);
        EXPECT_TRUE(mira.options.daily_reward && !Notice().empty());
        Unheard(answer);
        EXPECT_TRUE(!mira.options.daily_reward && Notice().empty());
        EXPECT_FALSE(Notice().empty()) << "whoever asks by himself gets it all the same";
    }
}

TEST_F(Rewards, ADrawnPrizeWaitsOvernightAndIsGivenOnce) {
    constexpr int kGold = 3;
    Unheard(MSG_ROULETTE_REQ, WHEEL_STOPPED);
    EXPECT_EQ(mira.record.roulette_state, 0) << "nothing was drawn";
    Unheard(MSG_ROULETTE_REQ, WHEEL_ADVERT_WATCHED);
    EXPECT_GT(mira.record.roulette_state, 0);
    // Replaces the drawn prize with a known one, so that the gold can be checked below.
    server.Control("set Mira roulette_state " + std::to_string(kGold));
    ComeBack(1);
    // The waiting prize is neither drawn anew nor paid twice: the first stop gives it, and the
    // three steps after that change nothing.
    for (const int step : {WHEEL_ADVERT_WATCHED, WHEEL_STOPPED, WHEEL_STOPPED, WHEEL_ADVERT_WATCHED, WHEEL_STOPPED})
        Unheard(MSG_ROULETTE_REQ, step);
    // 10 gold from the start and one from the prize. The state of -1 means that the wheel is used
    // up until the next day, when it is 0 again.
    EXPECT_EQ(std::pair(mira.record.gold + 0, mira.record.roulette_state + 0), std::pair(11, -1));
    ComeBack(1);
    EXPECT_EQ(mira.record.roulette_state, 0);
}

TEST_F(Rewards, AThemeThatIsNotOwnedComesOffWhenItsTimeIsOver) {
    EXPECT_EQ(UseTheme(2), THEME_DONE);
    // The day of joining is day 1, so the last round is the first day after the trial.
    for (int day = 2; day <= kThemeTrialDays + 1; ++day) {
        ComeBack(1);
        EXPECT_EQ(mira.options.all_themes, day <= kThemeTrialDays) << day;
        // The record holds the theme's number plus one, so theme 2 reads 3, and 0 is no theme.
        EXPECT_EQ(mira.record.theme, day <= kThemeTrialDays ? 3 : 0) << day;
    }
    EXPECT_EQ(UseTheme(2), THEME_FAILED);

    server.Control("set Mira account_type 10");  // the wheel's prize
    EXPECT_EQ(UseTheme(2), THEME_DONE);
    ComeBack(1);
    EXPECT_EQ(mira.record.theme, 0);

    mira.Send(MSG_THEME_BUY_REQ, OptionRequest(1));
    EXPECT_EQ(UseTheme(1), THEME_DONE);
    ComeBack(1);
    EXPECT_EQ(mira.record.theme, 2);
}

TEST_F(Rewards, ARequestForAMissingPictureIsAnsweredToo) {
    for (const int index : {-1, 1, 2}) {
        mira.Send(MSG_NOTICE_AD_PICTURE_REQ, PICTURE_REQ{index, 0});
        // An index without a picture is answered with -1, so the client is not left waiting.
        EXPECT_EQ(mira.Await<PICTURE_HEAD>(MSG_NOTICE_AD_PICTURE_RES).index + 0, index == 1 ? 1 : -1);
    }
}

// The lobby asks for the notice while it is already leaving for the game, and the lobby after the game asks again.
TEST_F(TwoPlayers, APlayerWhoReturnsToAGameGetsNoDailyNoticeAfterIt) {
    one.Send(MSG_AD_CLOSED_REQ);  // no offer of the day is open
    one.Hang();
    Return(one);
    one.OpenLobby();
    const auto notice = [&] {
        one.Send(MSG_NOTICE_REQ);
        return Str(one.Await<NOTICE_TEXT>(MSG_NOTICE_RES).text);
    };
    one.EnterRoom();
    // The first two requests, on the way into the game and after it, count as the lobby's own and
    // get nothing. Only the third gets the text.
    EXPECT_EQ(notice(), "");
    one.Send(MSG_GIVEUP_REQ, one.Request());
    one.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    EXPECT_EQ(notice(), "");
    EXPECT_NE(notice(), "") << "she asks by herself";
}

TEST_F(TwoPlayers, OnlyTheThirdGameRemindsOfTheRankTest) {
    server.Control("set Noa rank_test_due 0");
    for (int game = 1; game <= 4; ++game) {
        // By its count game 4 is then the third once more, and still the reminder must not come
        // twice.
        if (game == 4) server.Control("set Mira games 2");  // as after a loss that was taken back
        if (game > 1) StartMatch();
        one.Send(MSG_GIVEUP_REQ, one.Request());
        // cert_user holds the serial number of the player who is reminded, or 0 for nobody.
        EXPECT_EQ(one.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).cert_user + 0, game == 3 ? one.record.user_serial + 0 : 0);
        EXPECT_EQ(two.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).cert_user + 0, 0);
        for (TestClient* client : {&one, &two}) client->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        server.Run(300);  // players who resign this early are suspended
    }
}
