#include "Server/Profile.h"

#include <algorithm>

#include "Server/Handlers.h"

USER_RECORD RecordOf(const Account& account, int number, int seat) {
    USER_RECORD record = account.record;
    record.user_serial = number;
    record.seat = static_cast<int8_t>(seat);
    record.member_days = std::max(0, account.member_until - Today());
    return record;
}

void SendRecord(World&, User& user, int coins_credited) {
    user.account->changed = true;
    USER_RECORD record = RecordOf(user);
    record.coin_reward = static_cast<uint8_t>(std::clamp(coins_credited, 0, 255));
    Send(user, MSG_USER_RECORD_NTF, record);
}

void StartDay(Account& account) {
    const int today = Today();
    USER_RECORD& record = account.record;
    if (account.last_day == today) return;
    account.last_day = today;
    account.changed = true;
    ++record.join_days;
    if (account.member_until <= today) record.member_grade = 0;
    record.coin_cap = static_cast<uint8_t>(kGradeCoins[std::min<int>(record.member_grade, 4)]);
    record.coins = std::max<int>(record.coins, record.coin_cap);
    record.coupon_stamps = 0;
    record.rank_reverses = 0;
    record.roulette_state = 0;
}

bool CanPayForGame(const Account& account) {
    return account.house || account.record.account_type == 11 || account.record.coins >= kGameCost;
}

void PayForGame(Account& account) {
    if (account.house || account.record.account_type == 11) return;
    account.record.coins = std::max(0, account.record.coins - kGameCost);
    account.changed = true;
}
