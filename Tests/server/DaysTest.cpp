/*
 * Moves the server's date forwards and backwards and checks what a new day brings: coins,
 * membership, free themes, offers and used-up allowances. Date shifts the wall clock and undoes
 * the shift when it is destroyed. The Days fixture logs Mira in at noon; Renew reads what the
 * server sends at midnight to somebody who stays online, Return logs in again to get the same
 * facts, and Of gathers them in a Morning that can be compared. A test must read the messages of
 * one day before it moves on, or it would take old ones for new.
 */
#include "Engine/Clock.h"
#include "State/Membership.h"
#include "State/Rewards.h"
#include "TestClient.h"

namespace {

constexpr int kHour = 3600, kDay = 24 * kHour;

// Moves the date for a test, and sets it right again at the end
class Date {
public:
    // Move takes a distance and not a date, so the way back is the real time minus the shifted
    // one. After a shift of 400 days this is minus 400 days, however many steps led there.
    ~Date() { Clock::MoveWallTime(std::time(nullptr) - Clock::WallTime()); }

    void Move(int seconds) { Clock::MoveWallTime(seconds); }
    // Stays on the same local day and leaves the seconds alone. At 14:20, SetHour(12, 0) moves the
    // clock by -2 * 3600 - 20 * 60 = -8400 seconds.
    void SetHour(int hour, int minute) {
        const std::time_t now = Clock::WallTime();
        std::tm local{};
        localtime_r(&now, &local);
        Move((hour - local.tm_hour) * kHour + (minute - local.tm_min) * 60);
    }
};

// What a player has at the beginning of a day
struct Morning {
    int day, coins, cap, member, member_days, row, stamps, taken_back, wheel, theme, offer, all_themes, notices;
    bool operator==(const Morning&) const = default;
};
// GoogleTest finds this by its name and uses it when a comparison of two mornings fails.
void PrintTo(const Morning& m, std::ostream* out) {
    *out << "day " << m.day << ": " << m.coins << " coins of " << m.cap << ", grade " << m.member << " for "
         << m.member_days << " days, used " << m.row << ' ' << m.stamps << ' ' << m.taken_back << ' ' << m.wheel
         << ", theme " << m.theme << ", offer " << m.offer << ", themes " << m.all_themes << ", notices " << m.notices;
}

class Days : public testing::Test {
protected:
    void SetUp() override {
        // Comes before Join, so that the account's first day begins at noon and no midnight passes
        // unasked during a test.
        date.SetHour(12, 0);
        mira.Join("device-one", "Mira");
    }
    void Return(TestClient& client, const std::string& device) {
        client.Hang();
        // Gives the server time to notice the closed connection before the same device logs in
        // again.
        server.Run(0.2);
        client.Return(device);
    }
    void Renew(TestClient& client) {
        client.record = client.Await<USER_RECORD>(MSG_USER_RECORD_NTF);
        client.options = client.Await<SERVER_OPTION>(MSG_SERVER_OPTION_NTF);
    }
    static Morning Of(TestClient& client) {
        const USER_RECORD& own = client.record;
        const SERVER_OPTION& options = client.options;
        // A waiting notice is taken out here, so it is not counted again on the next morning.
        const int notices = client.Has(MSG_SERVER_NOTICE_NTF);
        if (notices) client.Await(MSG_SERVER_NOTICE_NTF);
        return {own.join_days,
                own.coins,
                own.coin_cap,
                own.member_grade,
                own.member_days,
                own.attendance_days,
                own.coupon_stamps,
                own.rank_reverses,
                own.roulette_state,
                own.theme,
                options.daily_reward,
                options.all_themes,
                notices};
    }

    // Declared first and so destroyed last: the clock is set right only after the client and the
    // server are gone.
    Date date;
    TestFolder folder;
    TestServer server{{.data = folder.path, .computer_players = 0}};
    TestClient mira{server};
};

}  // namespace

TEST_F(Days, StayingOnlineBringsAsMuchAsLoggingInEveryDay) {
    TestClient noa(server);
    noa.Join("device-two", "Noa");
    for (const char* name : {"Mira", "Noa"})
        server.Control(std::string("set ") + name + " gold " + std::to_string(kMemberPrice[MEMBER_BRONZE]));
    for (TestClient* client : {&mira, &noa}) {
        client->OpenLobby();
        client->Send(MSG_MEMBER_JOIN_REQ, MEMBER_REQ{{}, MEMBER_BRONZE, {}});
        client->Send(MSG_THEME_USE_REQ, OptionRequest(2));
    }
    int ends = 0;
    for (int day = 2; day <= 35; ++day) {
        for (TestClient* client : {&mira, &noa}) {  // takes everything that the day offers
            client->Send(MSG_AD_COIN_REQ, OPTION_MSG{});
            client->Send(MSG_AD_DAILY_REQ, OPTION_MSG{});
            client->Send(MSG_AD_COUPON_REQ, int32_t{0});
            client->Send(MSG_ROULETTE_REQ, OptionRequest(WHEEL_ADVERT_WATCHED));
        }
        server.Run(1);
        // What the day brought may differ between the two, for instance through the wheel. Both
        // get the same values, none of them fresh, so the morning must visibly reset them.
        for (const char* name : {"Mira", "Noa"})
            for (const char* field : {"coins 3", "roulette_state -1", "rank_reverses 2"})
                server.Control(std::string("set ") + name + " " + field);
        while (mira.Has(MSG_USER_RECORD_NTF)) mira.Await(MSG_USER_RECORD_NTF);
        noa.Hang();
        server.Run(0.2);
        date.Move(kDay);
        // Mira has stayed online and is told by the server, while Noa learns the same by logging
        // in. Mira's older records were read away before the date moved, so this one belongs to
        // the new day.
        Renew(mira);
        noa.Return("device-two");
        noa.OpenLobby();
        const Morning stayed = Of(mira), came = Of(noa);
        ASSERT_EQ(stayed, came);
        EXPECT_EQ(stayed.day, day);
        // Day 2 shows 30 days left, day 31 shows 1, and from day 32 on it is 0.
        EXPECT_EQ(stayed.member_days, std::max(0, 32 - day)) << "the day of the purchase is given on top";
        EXPECT_TRUE(stayed.offer && stayed.coins == stayed.cap && stayed.row == 0 && stayed.wheel == 0);
        ends += stayed.notices;
    }
    EXPECT_EQ(ends, 2) << "the end of the free themes and that of the membership are told once each";
}

TEST_F(Days, AnsweringYesterdaysOfferLeavesTodaysOpen) {
    date.Move(kDay);
    for (const int answer : {MSG_AD_COIN_REQ, MSG_AD_CLOSED_REQ}) {
        Renew(mira);
        EXPECT_TRUE(mira.options.daily_reward);
        // The day changes while the offer is still open. The first answer is therefore taken for
        // yesterday's, and only the second one, after a new login, uses up today's.
        date.Move(kDay);
        Renew(mira);
        mira.Send(answer);
        Return(mira, "device-one");
        EXPECT_TRUE(mira.options.daily_reward) << "today's has not been answered";
        mira.Send(answer);
        Return(mira, "device-one");
        EXPECT_FALSE(mira.options.daily_reward);
        date.Move(kDay);
    }
}

TEST_F(Days, AnAdvertWatchedOverMidnightLeavesTodaysOfferOpen) {
    date.Move(kDay);
    Renew(mira);
    EXPECT_TRUE(mira.options.daily_reward);
    date.Move(kDay);
    Renew(mira);
    // Both messages belong to one advertisement, first the coin and then the closing. With no
    // login in between, the second must not be taken as an answer to today's offer.
    mira.Send(MSG_AD_COIN_REQ);
    mira.Send(MSG_AD_CLOSED_REQ);
    Return(mira, "device-one");
    EXPECT_TRUE(mira.options.daily_reward) << "today's has not been answered";
}

TEST_F(Days, AClockThatWasWrongOnceCostsNothing) {
    server.Control("set Mira gold 100");
    mira.Send(MSG_MEMBER_JOIN_REQ, MEMBER_REQ{{}, MEMBER_GOLD, {}});
    mira.Await(MSG_MEMBER_JOIN_RES);
    // On this wrong date the membership has run out and the advertisement rewards are used. After
    // the way back, the full 30 days must be there again, and the rewards must not be held back
    // until that far date.
    date.Move(400 * kDay);
    mira.Send(MSG_AD_TIMER_REQ);
    mira.Send(MSG_AD_COUPON_REQ, int32_t{0});
    Return(mira, "device-one");
    EXPECT_EQ(mira.record.member_grade, MEMBER_NONE);
    date.Move(-400 * kDay);
    Return(mira, "device-one");
    EXPECT_EQ(std::pair(mira.record.member_grade + 0, mira.record.member_days + 0), std::pair(MEMBER_GOLD + 0, 30));
    EXPECT_EQ(mira.options.advert_minutes, 0);
    mira.Send(MSG_AD_COUPON_REQ, int32_t{1});
    EXPECT_EQ(mira.Await<OPTION_MSG>(MSG_AD_COUPON_RES).extra, 0);

    date.SetHour(23, 30);
    const int day = mira.record.join_days;
    // From 23:30 one hour forward is 0:30 on the next day, and one hour back is the old day again.
    // Crossing midnight a second time must not count as another day.
    for (const int hours : {1, -1, 1, -1}) {
        date.Move(hours * kHour);
        Return(mira, "device-one");
        EXPECT_EQ(mira.record.join_days, day + 1) << "one midnight, one new day";
    }
}

TEST_F(Days, APrizeForTheDayWonLateAtNightHoldsTheNextDayToo) {
    constexpr int kFreeGames = 6;
    // The wheel stops at 12:30 or at 23:30. The noon prize is gone the next morning; the late one
    // lasts through the next day and is gone the morning after.
    for (const auto& [hour, next_day] : {std::pair{12, ACCOUNT_PLAIN}, {23, ACCOUNT_FREE_GAMES}}) {
        date.SetHour(hour, 30);
        // Sets the wheel's result beforehand, so the prize does not depend on luck.
        server.Control("set Mira roulette_state " + std::to_string(kFreeGames));
        mira.Send(MSG_ROULETTE_REQ, OptionRequest(WHEEL_STOPPED));
        Return(mira, "device-one");
        EXPECT_EQ(mira.record.account_type, ACCOUNT_FREE_GAMES);
        for (const int expected : {next_day + 0, ACCOUNT_PLAIN + 0}) {
            date.Move(kDay);
            Renew(mira);
            EXPECT_EQ(mira.record.account_type, expected) << hour;
        }
    }
}

TEST_F(TwoPlayers, ANewDayWaitsForTheEndOfTheGame) {
    Date date;
    date.Move(kDay);
    EXPECT_FALSE(one.Has(MSG_SERVER_OPTION_NTF));
    one.Send(MSG_GIVEUP_REQ, one.Request());
    for (TestClient* client : {&one, &two}) {
        client->Await(MSG_GAME_END_NTF);
        // Two records arrive in this order: the one for the result still shows day 1, and the one
        // for the new day shows day 2.
        EXPECT_EQ(client->Await<USER_RECORD>(MSG_USER_RECORD_NTF).join_days, 1);
        EXPECT_EQ(client->Await<USER_RECORD>(MSG_USER_RECORD_NTF).join_days, 2);
        client->Await(MSG_SERVER_OPTION_NTF);
    }
}
