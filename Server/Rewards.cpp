#include <algorithm>

#include "Engine/Clock.h"
#include "Server/Days.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "State/Rewards.h"

// Adverts, the wheel and the lucky chance: the app shows them, the server counts and pays.

bool HasDailyOffer(const World& world, const Account& account) {
    return !world.options.no_offers && IsNewDay(account.offer_day, Today()) &&
           account.record.member_grade <= kLastOfferedGrade;
}

// Minutes until `pause` seconds have passed since `last`. If `last` is in the future, the clock was wrong, and there is
// no pause.
static int MinutesLeft(int64_t last, int64_t pause) {
    const int64_t gone = Clock::WallTime() - last;
    return gone < 0 ? 0 : static_cast<int>(std::max<int64_t>(pause - gone + 59, 0) / 60);
}

int FreeCoinMinutes(const Account& account) { return MinutesLeft(account.advert_time, 3600); }

static void CreditCoins(World& world, User& user, int coins) {
    world.accounts.Change(*user.account).record.coins += coins;
    SendRecord(user, coins);
}

void OnAdvertCoin(World& world, User& user) {
    static constexpr int kCoins = 3;
    static constexpr int kPerDay = 20;
    if (user.account->adverts_today >= kPerDay) return;
    ++world.accounts.Change(*user.account).adverts_today;
    CreditCoins(world, user, kCoins);
}

// The offer may have been open since before midnight: then today's offer is still to come.
static void TakeDailyOffer(World& world, const User& user) {
    world.accounts.Change(*user.account).offer_day = user.offered_day ? user.offered_day : Today();
}

void OnDailyOfferClosed(World& world, User& user) {
    TakeDailyOffer(world, user);
    user.offered_day = HasDailyOffer(world, *user.account) ? Today() : 0;
}

// The connection may break before the app says that the offer is closed, so this takes the offer, too.
void OnAdvertGift(World& world, User& user) {
    TakeDailyOffer(world, user);
    OnAdvertCoin(world, user);
}

void OnAdvertTimer(World& world, User& user) {
    if (FreeCoinMinutes(*user.account) > 0) return;
    world.accounts.Change(*user.account).advert_time = Clock::WallTime();
    CreditCoins(world, user, 1);
    Send(user, MSG_AD_TIMER_NTF);
}

void OnAdvertDaily(World& world, User& user) {
    uint8_t& days = world.accounts.Change(*user.account).record.attendance_days;
    if (days >= kAdvertRow) return Send(user, MSG_AD_DAILY_RES, Option(-1));
    ++days;
    Send(user, MSG_AD_DAILY_RES, Option(1, days));
    CreditCoins(world, user, 1);
}

void OnAdvertCoupon(World& world, User& user, const int32_t& status_only) {
    static constexpr int64_t kPauseSeconds = 600;
    Account& account = world.accounts.Change(*user.account);
    const auto minutes = [&] { return MinutesLeft(account.coupon_time, kPauseSeconds); };
    const auto answer = [&](STAMP_RESULT result) { Send(user, MSG_AD_COUPON_RES, Option(result, 0, minutes())); };
    if (status_only) return answer(STAMP_STATUS);
    if (account.record.coupon_stamps >= kAdvertRow) return answer(STAMP_DAY_FULL);
    if (minutes() > 0) return answer(STAMP_PAUSE);
    account.coupon_time = Clock::WallTime();
    const bool full = ++account.record.coupon_stamps == kAdvertRow;
    if (full) ++account.record.coupons;
    answer(full ? STAMP_COUPON : STAMP_GIVEN);
    SendRecord(user);
}

void OnFullViewAdvert(World& world, User& user) {
    world.accounts.Change(*user.account).record.full_view_advert = 1;
    SendRecord(user);  // an app that asks again after reconnecting does not know
}

void OnReview(World& world, User& user) { world.accounts.Change(*user.account).record.review_done = 1; }

// --- The wheel ---

enum Prize { kCoins = 1, kAllThemes, kGold, kStars, kCountingCoins, kFreeGames };

// A prize for today holds for six hours at least: if it is won late, it holds on the next day, too.
static void GiveForToday(Account& account, ACCOUNT_TYPE type) {
    static constexpr int kSecondsLeast = 6 * 3600;
    account.record.account_type = type;
    account.prize_day = DayOf(Clock::WallTime() + kSecondsLeast);
}

static void CreditPrize(World& world, User& user, int prize) {
    Account& account = world.accounts.Change(*user.account);
    USER_RECORD& record = account.record;
    record.roulette_state = -1;
    switch (prize) {
        case kCoins: return CreditCoins(world, user, WHEEL_COINS);
        case kAllThemes: GiveForToday(account, ACCOUNT_ALL_THEMES); break;
        case kGold: record.gold += WHEEL_GOLD; break;
        case kStars: record.stars += WHEEL_STARS; break;
        case kCountingCoins: record.counting_coins += WHEEL_COUNTING_COINS; break;
        case kFreeGames: GiveForToday(account, ACCOUNT_FREE_GAMES); break;
    }
    SendRecord(user);
}

void OnRoulette(World& world, User& user, const OPTION_MSG& request) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    if (request.value == WHEEL_ADVERT_WATCHED && record.roulette_state >= 0) {
        if (record.roulette_state == 0) record.roulette_state = static_cast<int8_t>(world.Random(kCoins, kFreeGames));
        return Send(user, MSG_ROULETTE_RES, Option(WHEEL_DRAWN, record.roulette_state));
    }
    if (request.value != WHEEL_STOPPED || record.roulette_state <= 0)
        return Send(user, MSG_ROULETTE_RES, Option(WHEEL_NONE_LEFT));
    const int prize = record.roulette_state;
    Send(user, MSG_ROULETTE_RES, Option(WHEEL_WON, prize));
    CreditPrize(world, user, prize);
}

void OnLuckyChance(World& world, User& user) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    if (record.lucky_points < kLuckyLimit) return Send(user, MSG_LUCKY_CHANCE_RES, int32_t{LUCKY_NOTHING});
    record.lucky_points -= kLuckyLimit;
    const int coins = world.Random(1, 10) <= 3 ? 0 : world.Random(1, 30);
    Send(user, MSG_LUCKY_CHANCE_RES, int32_t{coins > 0 ? LUCKY_COINS + coins : LUCKY_NOTHING});
    if (coins > 0) TellPrize(world, *user.account, coins);
    if (coins > 0)
        CreditCoins(world, user, coins);
    else
        SendRecord(user);
}
