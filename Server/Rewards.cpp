#include <algorithm>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"

// Adverts, the wheel and the lucky chance: the app shows them, the server counts and pays.

static constexpr int kRowLength = 7;  // daily adverts in a row, and stamps on a coupon card

static void CreditCoins(World& world, User& user, int coins) {
    user.account->record.coins += coins;
    SendRecord(world, user, coins);
}

void OnAdvertCoin(World& world, User& user) {
    static constexpr int kCoins = 3;
    static constexpr int kPerDay = 20;
    if (user.account->adverts_today >= kPerDay) return;
    ++user.account->adverts_today;
    CreditCoins(world, user, kCoins);
}

void OnAdvertTimer(World& world, User& user) {
    static constexpr int64_t kPause = 3600;
    Account& account = *user.account;
    const int64_t now = Clock::WallTime();
    if (now - account.advert_time < kPause) return;
    account.advert_time = now;
    CreditCoins(world, user, 1);
    Send(user, MSG_AD_TIMER_NTF);
}

void OnAdvertDaily(World& world, User& user) {
    static constexpr int kCoins = 2;
    uint8_t& days = user.account->record.attendance_days;
    if (days >= kRowLength) return Send(user, MSG_AD_DAILY_RES, Option(-1));
    ++days;
    Send(user, MSG_AD_DAILY_RES, Option(1, days));
    CreditCoins(world, user, kCoins);
}

void OnAdvertCoupon(World& world, User& user, const int32_t& status_only) {
    enum { kCoupon = 1, kStamp = 2, kDayFull = -1, kPause = -2, kStatus = -3 };
    static constexpr int64_t kPauseSeconds = 600;
    Account& account = *user.account;
    const int64_t now = Clock::WallTime();
    const auto minutes = [&] {
        const int64_t left = account.coupon_time + kPauseSeconds - now;
        return left > 0 ? static_cast<int>((left + 59) / 60) : 0;
    };
    if (status_only) return Send(user, MSG_AD_COUPON_RES, Option(kStatus, 0, minutes()));
    if (account.record.coupon_stamps >= kRowLength) return Send(user, MSG_AD_COUPON_RES, Option(kDayFull));
    if (minutes() > 0) return Send(user, MSG_AD_COUPON_RES, Option(kPause, 0, minutes()));
    account.coupon_time = now;
    const bool full = ++account.record.coupon_stamps == kRowLength;
    if (full) ++account.record.coupons;
    Send(user, MSG_AD_COUPON_RES, Option(full ? kCoupon : kStamp, 0, minutes()));
    SendRecord(world, user);
}

void OnFullViewAdvert(World&, User& user) {
    user.account->record.full_view_advert = 1;
    user.account->changed = true;
}

void OnReview(World&, User& user) {
    user.account->record.review_done = 1;
    user.account->changed = true;
}

// --- The wheel ---

enum Prize { kCoins = 1, kAllThemes, kGold, kStars, kCountingCoins, kFreeGames };

static void CreditPrize(World& world, User& user, int prize) {
    enum { kThemesType = 10, kFreeGamesType = 11 };
    USER_RECORD& record = user.account->record;
    record.roulette_state = -1;
    switch (prize) {
        case kCoins: return CreditCoins(world, user, 10);
        case kAllThemes: record.account_type = kThemesType; break;
        case kGold: record.gold += 1; break;
        case kStars: record.stars += 5; break;
        case kCountingCoins: record.counting_coins += 3; break;
        case kFreeGames: record.account_type = kFreeGamesType; break;
    }
    SendRecord(world, user);
}

void OnRoulette(World& world, User& user, const OPTION_MSG& request) {
    enum { kAdvertWatched = 1, kWheelStopped = 2 };
    enum { kDrawn = 1, kWon = 3, kNoneLeft = -1 };
    USER_RECORD& record = user.account->record;
    if (request.value == kAdvertWatched && record.roulette_state >= 0) {
        if (record.roulette_state == 0) record.roulette_state = static_cast<int8_t>(world.Random(kCoins, kFreeGames));
        user.account->changed = true;
        return Send(user, MSG_ROULETTE_RES, Option(kDrawn, record.roulette_state));
    }
    if (request.value != kWheelStopped || record.roulette_state <= 0)
        return Send(user, MSG_ROULETTE_RES, Option(kNoneLeft));
    const int prize = record.roulette_state;
    Send(user, MSG_ROULETTE_RES, Option(kWon, prize));
    CreditPrize(world, user, prize);
}

void OnLuckyChance(World& world, User& user) {
    enum { kNothing = -1, kCoinsFrom = 100 };
    USER_RECORD& record = user.account->record;
    if (record.lucky_points < kLuckyLimit) return Send(user, MSG_LUCKY_CHANCE_RES, int32_t{kNothing});
    record.lucky_points -= kLuckyLimit;
    const int coins = world.Random(1, 10) <= 3 ? 0 : world.Random(1, 30);
    Send(user, MSG_LUCKY_CHANCE_RES, int32_t{coins > 0 ? kCoinsFrom + coins : kNothing});
    if (coins > 0) TellPrize(world, *user.account, coins);
    if (coins > 0) CreditCoins(world, user, coins);
    else SendRecord(world, user);
}
