/*
 * Checks what the shop gives and what it takes for it, from gold and memberships to ranks and
 * resets. Set prepares a value through the server's control command, Stored changes the account
 * directly, and After sends a request and returns the next record the server reports. Many tests
 * compare a Purse before and after, so a refused request shows as an unchanged purse. Set waits
 * for its own record, as After would otherwise return that one in place of its answer.
 */
#include "State/Membership.h"
#include "State/Rank.h"
#include "TestClient.h"

namespace {

struct Purse {
    int gold, coins, stars, days;
    bool operator==(const Purse&) const = default;
};
// GoogleTest finds this by its name in the type's namespace, and prints a purse in words when a
// comparison fails.
void PrintTo(const Purse& purse, std::ostream* out) {
    *out << purse.gold << " gold, " << purse.coins << " coins, " << purse.stars << " stars, " << purse.days << " days";
}
Purse PurseOf(const USER_RECORD& record) { return {record.gold, record.coins, record.stars, record.member_days}; }

// Turns a request into words, so that one table can hold bodies of different types. The size of
// the struct must be a multiple of 4, since the vector has room for whole words only while memcpy
// copies every byte.
template <class Record>
std::vector<int32_t> Words(const Record& record) {
    std::vector<int32_t> words(sizeof record / sizeof(int32_t));
    std::memcpy(words.data(), &record, sizeof record);
    return words;
}

class Shop : public testing::Test {
protected:
    void SetUp() override { mira.Join("device-one", "Mira"); }

    void Set(const std::string& field, int value) {
        server.Control("set Mira " + field + " " + std::to_string(value));
        mira.Await(MSG_USER_RECORD_NTF);
    }
    void Send(int id, const std::vector<int32_t>& body) { mira.Send(id, body.data(), body.size() * sizeof(int32_t)); }
    USER_RECORD After(int id, const std::vector<int32_t>& body = {}) {
        Send(id, body);
        return mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF);
    }
    Account& Stored() {
        AccountStore& accounts = server.GetWorld().accounts;
        return accounts.Change(*accounts.ByName("Mira"));
    }

    TestFolder folder;
    TestServer server{{.data = folder.path, .computer_players = 0}};
    TestClient mira{server};
};

}  // namespace

// The client never reads an answer: its connection breaks, and the server is killed. The next login shows what was
// bought.
TEST_F(Shop, PurchasesSurviveALostConnectionAndAKilledServer) {
    PURCHASE_REPORT report{};
    Put(report.order_id, "order-1");
    Put(report.product_id, "gamegold_30000");
    COUPON_REQ coupon{};
    Put(coupon.code, "STONESANDTEA");
    // What is left of 94 gold after joining bronze, extending it once and changing to the gold
    // grade.
    const int bronze = kMemberPrice[MEMBER_BRONZE], left = 94 - 2 * bronze - kMemberPrice[MEMBER_GOLD];
    // Each row gives the purse after its step, and a row that repeats the one above is a request
    // that must cost nothing. In the membership bodies the third number is the grade, 2 for bronze
    // and 4 for gold. The change to gold keeps a quarter of 60 days, 15, and adds 30, which makes
    // 45.
    const struct {
        const char* name;
        int id;
        std::vector<int32_t> body;
        Purse then;
    } steps[] = {
        {"gold", MSG_PURCHASE_REQ, Words(report), {95, 20, 0, 0}},
        {"the same receipt", MSG_PURCHASE_REQ, Words(report), {95, 20, 0, 0}},
        {"a coupon", MSG_COUPON_REQ, Words(coupon), {97, 30, 0, 0}},
        {"the same coupon", MSG_COUPON_REQ, Words(coupon), {97, 30, 0, 0}},
        {"coins", MSG_COIN_CHANGE_REQ, {1}, {96, 40, 0, 0}},
        {"stars", MSG_STAR_CHANGE_REQ, {0, 2}, {94, 40, 20, 0}},
        {"an extension of nothing", MSG_MEMBER_EXTEND_REQ, {0, 0, 2, 0}, {94, 40, 20, 0}},
        {"bronze", MSG_MEMBER_JOIN_REQ, {0, 0, 2, 0}, {94 - bronze, 40, 20, 30}},
        {"bronze again", MSG_MEMBER_JOIN_REQ, {0, 0, 2, 0}, {94 - bronze, 40, 20, 30}},
        {"an extension", MSG_MEMBER_EXTEND_REQ, {0, 0, 2, 0}, {94 - 2 * bronze, 40, 20, 60}},
        {"gold grade: a quarter of the days stay", MSG_MEMBER_CHANGE_REQ, {0, 0, 4, 0}, {left, 60, 20, 45}},
        {"a lower grade", MSG_MEMBER_CHANGE_REQ, {0, 0, 2, 0}, {left, 60, 20, 45}},
        {"an extension without the gold", MSG_MEMBER_EXTEND_REQ, {0, 0, 4, 0}, {left, 60, 20, 45}},
        {"the free avatar", MSG_AVATAR_REQ, {0, 22, 0}, {left, 60, 20, 45}},
        {"another avatar", MSG_AVATAR_REQ, {0, 21, 0}, {left - AVATAR_PRICE, 60, 20, 45}},
        {"a reset of no games", MSG_RECORD_RESET_REQ, {}, {left - AVATAR_PRICE, 60, 20, 45}},
        {"a reset of no details", MSG_DETAIL_RESET_REQ, {}, {left - AVATAR_PRICE, 60, 20, 45}},
    };
    Set("rank", RANK_NINE_DAN);  // otherwise no stars are sold
    for (const auto& step : steps) {
        Send(step.id, step.body);
        server.Run(0.5);
        mira.Hang();
        server.Restart();
        ASSERT_TRUE(mira.Connect());
        ASSERT_EQ(mira.Login("device-one"), 0);
        EXPECT_EQ(PurseOf(mira.record), step.then) << step.name;
    }
}

// Each is worth its price once. The second time it would change nothing.
TEST_F(Shop, TakesNothingForWhatTheUserAlreadyHas) {
    NICKNAME_REQ name{};
    Put(name.nickname, "Mirabel");
    const struct {
        const char* name;
        int id;
        std::vector<int32_t> body;
    } offers[] = {{"a loss", MSG_RANK_REVERSE_REQ, {PAY_GOLD}},
                  {"an avatar", MSG_AVATAR_REQ, {0, 22, 0}},
                  {"a rank", MSG_RANK_CHANGE_REQ, {15}},
                  {"a membership", MSG_MEMBER_JOIN_REQ, {0, 0, MEMBER_BRONZE, 0}},
                  {"a theme", MSG_THEME_BUY_REQ, {OptionValue(1)}},
                  {"a new record", MSG_RECORD_RESET_REQ, {}},
                  {"new details", MSG_DETAIL_RESET_REQ, {}},
                  {"a nickname", MSG_NICKNAME_REQ, Words(name)}};
    // Enough gold, no free avatar, and games to erase, so that each first request has a price and
    // something to do.
    for (const auto& [field, value] :
         {std::pair{"gold", 100}, {"free_avatar_changes", 0}, {"games", 3}, {"finished", 3}})
        Set(field, value);
    // The table offers the loss before the new record, because a reset would end the chance to
    // take it back.
    Stored().lost_rank = 17;
    Purse before = PurseOf(Stored().record);
    for (const auto& offer : offers) {
        const Purse once = PurseOf(After(offer.id, offer.body));
        EXPECT_NE(once, before) << offer.name;
        EXPECT_EQ(PurseOf(After(offer.id, offer.body)), once) << offer.name;
        before = once;
    }
}

TEST_F(Shop, TakesNothingForWhatIsOfNoUse) {
    Set("games", DETAILS_GAMES_MIN);
    const Purse before = PurseOf(Stored().record);
    EXPECT_EQ(PurseOf(After(MSG_STAR_CHANGE_REQ, {0, 1})), before) << "stars below 9 dan";
    Send(MSG_USER_DETAIL_REQ, {1 << 8, mira.record.user_serial});
    EXPECT_EQ(mira.Await<S_RES_USER_DETAILINFO>(MSG_USER_DETAIL_RES).result, DETAILS_NONE) << "an empty page";
    EXPECT_EQ(PurseOf(Stored().record), before);
}

TEST_F(Shop, AGradeGivesTheCoinsThatItsPagePromises) {
    const SERVER_OPTION& options = mira.options;
    Set("gold", 100);
    // The grades count from 1 and the options from 0, so bronze, grade 2, is at index 1. The whole
    // number of coins is compared and not the gain.
    EXPECT_EQ(After(MSG_MEMBER_JOIN_REQ, {0, 0, 2, 0}).coins, options.grade_coins[1]);
    EXPECT_EQ(After(MSG_MEMBER_CHANGE_REQ, {0, 0, 4, 0}).coins, options.grade_coins[3]);
}

TEST_F(Shop, AMembershipThatRanOutAtMidnightCanBeExtended) {
    Set("gold", kMemberPrice[MEMBER_BRONZE]);
    // A grade with no days left. This differs from a user without any grade, for whom an extension
    // does nothing in the table above.
    Stored().member_level = MEMBER_BRONZE;
    EXPECT_EQ(After(MSG_MEMBER_EXTEND_REQ, {0, 0, 2, 0}).member_days, kMemberDays);
}

TEST(Membership, DaysCountForLessInAHigherGrade) {
    // 31 days from grade 2 to 4 keep a quarter, 7.75, which is rounded to 8. 29 days from 2 to 3
    // become 10. A change to a lower grade keeps none.
    const struct {
        int days, from, to, kept;
    } cases[] = {{31, 2, 4, 8}, {0, 1, 2, 0},   {1, 3, 4, 1}, {30, 1, 3, 6},
                 {30, 1, 4, 3}, {29, 2, 3, 10}, {30, 3, 2, 0}};
    for (const auto& one : cases)
        EXPECT_EQ(UpgradeMemberShip(one.days, one.from, one.to), one.kept) << one.from << one.to;
}

TEST_F(Shop, ANewRecordHasNoWinsInARow) {
    Set("games", 3);
    Stored().streak = 2;
    EXPECT_EQ(After(MSG_RECORD_RESET_REQ).streak_1, 0);
}

TEST_F(Shop, SellsNoRankAboveFiveDan) {
    Set("rank", 104);
    EXPECT_EQ(After(MSG_RANK_CHANGE_REQ, {106}).rank, 104);
    EXPECT_EQ(After(MSG_RANK_CHANGE_REQ, {105}).rank, 105);
}

TEST_F(Shop, TheAnimalIsChosenOnce) {
    EXPECT_EQ(After(MSG_ANIMAL_REQ, {OptionValue(5)}).animal_avatar, 5);
    // The drawn form is the animal's number plus 100. The later choice of 6 is refused and leaves
    // 105.
    EXPECT_EQ(After(MSG_AVATAR_SWITCH_REQ, {OptionValue(AVATAR_DRAWN)}).animal_avatar, 105);
    EXPECT_EQ(After(MSG_ANIMAL_REQ, {OptionValue(6)}).animal_avatar, 105);
}

TEST_F(Shop, TakingBackALossLeavesDetailsAloneAfterTheirReset) {
    Set("finished", 3);
    Stored().lost_rank = 17;
    // These two say what the loss had added to the details. The reset has wiped that out, so
    // taking back the loss must not subtract it from 0.
    Stored().lost_worst = true;
    Stored().lost_kind = END_TIME;
    After(MSG_DETAIL_RESET_REQ);
    EXPECT_EQ(After(MSG_RANK_REVERSE_REQ, {2}).rank, 17);
    EXPECT_EQ(Stored().details.worst_streak, 0);
    EXPECT_EQ(Stored().details.by_time, 0);
}

TEST_F(Shop, ALossIsTakenBackOnceAndNotAfterAReset) {
    const auto lose = [&] {
        Set("games", 3);
        Set("rank", 18);
        Stored().lost_rank = 17;
    };
    lose();
    EXPECT_EQ(After(MSG_RANK_REVERSE_REQ, {PAY_GOLD}).rank, 17);
    // The second request is refused: of the 10 gold at the start one price is gone, not two.
    EXPECT_EQ(After(MSG_RANK_REVERSE_REQ, {PAY_GOLD}).gold, 10 - TAKE_BACK_PRICE[PAY_GOLD]);
    lose();
    const int gold = After(MSG_RECORD_RESET_REQ).gold;
    // The reset has already removed the loss, so this must neither change the new record nor cost
    // gold.
    const USER_RECORD record = After(MSG_RANK_REVERSE_REQ, {PAY_GOLD});
    EXPECT_EQ(record.games, 0);
    EXPECT_EQ(record.gold, gold);
}
