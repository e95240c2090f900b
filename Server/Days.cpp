/*
 * Moves accounts into a new day and keeps the membership grade in step with its dates. TickDays
 * looks for connected users whose last_day is out of date, runs StartDay on their accounts and
 * sends them the results. StartDay sets last_day, so a second call on the same day renews only the
 * grade.
 */
#include "Server/Days.h"

#include <algorithm>

#include "Server/Handlers.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Welcome.h"
#include "State/Membership.h"
#include "State/Rewards.h"

// member_until is the first day without membership: with from 90 and until 103, day 100 has 3 days
// left. On day 80 it is 13, not 23, as days before the start do not count.
int MemberDays(const Account& account) {
    return std::max(0, account.member_until - std::max(Today(), account.member_from));
}

void TellMembershipEnd(World& world, const User& user) {
    const Account& account = *user.account;
    const bool over = account.member_level != MEMBER_NONE && account.record.member_grade == MEMBER_NONE;
    if (!over || account.member_end_told) return;
    // Remembered in the account, so the notice comes once; SetGrade clears it when a membership is
    // valid again.
    world.accounts.Change(account).member_end_told = true;
    SendNotice(user, Notice::MembershipOver);
}

// The grade follows from the last day of the membership, so that a clock that was wrong for a while does not end it.
static void SetGrade(Account& account) {
    const int grade = MemberDays(account) > 0 ? account.member_level : MEMBER_NONE;
    account.record.member_grade = static_cast<uint8_t>(grade);
    if (grade != MEMBER_NONE) account.member_end_told = false;
}

void StartDay(Account& account) {
    const int today = Today();
    USER_RECORD& record = account.record;
    // Must precede the coins, whose cap depends on the grade.
    SetGrade(account);
    if (!IsNewDay(account.last_day, today)) return;
    account.last_day = today;
    ++record.join_days;
    record.coin_cap = static_cast<uint8_t>(kGradeCoins[std::min<int>(record.member_grade, 4)]);
    // Fills up but takes nothing away: with a cap of 5, 2 coins become 5 and 8 stay 8.
    record.coins = std::max<int>(record.coins, record.coin_cap);
    account.adverts_today = 0;
    record.attendance_days = 0;
    if (account.prize_day < today || account.prize_day > today + 1) record.account_type = ACCOUNT_PLAIN;
    record.coupon_stamps = 0;
    record.rank_reverses = 0;
    record.roulette_state = std::max<int8_t>(record.roulette_state, 0);  // a prize that was drawn is kept
    // Themes count from 1 and owned_themes from 0; the range is tested before the array is read.
    const bool owned =
        record.theme >= 1 && record.theme <= std::ssize(record.owned_themes) && record.owned_themes[record.theme - 1];
    if (owned || HasAllThemes(account) || record.theme == 0) return;
    record.theme = 0;
    account.untold.push_back(static_cast<int32_t>(Notice::ThemeOver));
}

void TickDays(World& world, double now) {
    static constexpr double kEvery = 1, kRetryEvery = 60;
    if (now < world.days_at) return;
    const int today = Today();
    std::vector<User*> due;
    for (const auto& [number, user] : world.users)
        if (user->connection && IsNewDay(user->account->last_day, today) && !InGame(world, *user))
            due.push_back(user.get());
    const bool stored = due.empty() || world.Atomically([&] {
        for (User* user : due) {
            StartDay(world.accounts.Change(*user->account));
            SendRecord(*user);
            SendServerOptions(world, *user);
            if (user->greeted) TellWaiting(world, *user);
            TellMembershipEnd(world, *user);
        }
    });
    // A failed store is tried again after 60 seconds instead of 1. Users in a game are looked at
    // again each time until they are free.
    world.days_at = now + (stored ? kEvery : kRetryEvery);
}
