/*
 * Builds the user record that a client sees and answers what the profile page and the settings ask
 * for. A handler checks the request, changes the account through `world.accounts.Change` and sends
 * its answer. Most then call SendRecord, so that the client's copy agrees with the account again.
 * Answers that cost coins go through PayForAnswer, which notes price and time in
 * `user.answer_price`, where GiveAnswerPriceBack finds them if the connection breaks.
 */
#include "Server/Profile.h"

#include <algorithm>

#include "Engine/Clock.h"
#include "Server/Days.h"
#include "Server/Handlers.h"
#include "Server/Room.h"
#include "State/Rewards.h"

// Sets one low bit for each win in a row, at most `games` of them: a streak of 3 gives binary 111,
// which is 7. A losing streak is negative and gives 0. With 8 games the largest value is 255,
// which still fits the byte.
static uint8_t WinBits(int streak, int games) { return static_cast<uint8_t>((1 << std::clamp(streak, 0, games)) - 1); }

// Ranks are compared by LevelOf because kyu numbers fall as strength rises: 10 kyu has level 8 and
// 9 kyu has level 9, so a 10 kyu may take the test and a 9 kyu may not.
bool IsRankTestDue(const Account& account) {
    static constexpr int kTestRank = 9;  // kyu
    return account.record.rank_test_due == 1 && LevelOf(account.record.rank) < LevelOf(kTestRank);
}

// Works on a copy, so the values computed here never reach the stored account. That matters for
// `rank_test_due`: OnRankTest reads the stored flag, not the narrower one that the client is
// shown.
USER_RECORD RecordOf(const Account& account, int number, int seat) {
    USER_RECORD record = account.record;
    record.user_serial = number;
    record.seat = static_cast<int8_t>(seat);
    record.member_days = MemberDays(account);
    record.streak_1 = WinBits(account.streak, 8);
    record.streak_2 = WinBits(account.streak, IsDan(record.rank) ? 3 : 2);
    record.lucky_chance = record.lucky_points >= kLuckyLimit;
    record.rank_test_due = IsRankTestDue(account);
    return record;
}

bool InGame(World& world, const User& user) { return Plays(user) || FindLostGame(world, *user.account); }

void SendRecord(const User& user, int coins_credited) {
    USER_RECORD record = RecordOf(user);
    // The field is one byte, so a credit of 300 is announced as 255. The balance in the same
    // record is not affected.
    record.coin_reward = static_cast<uint8_t>(std::clamp(coins_credited, 0, 255));
    Send(user, MSG_USER_RECORD_NTF, record);
}

bool HasAllThemes(const Account& account) {
    return account.record.join_days <= kThemeTrialDays || account.record.account_type == ACCOUNT_ALL_THEMES;
}

// Does not look at the balance: callers must have checked that the user can pay. Only the latest
// price is remembered, so a second purchase replaces the first one as the one that can be
// refunded.
void PayForAnswer(World& world, User& user, int coins, int counting_coins) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    record.coins -= coins;
    record.counting_coins -= counting_coins;
    user.answer_price = {coins, counting_coins, Clock::Now()};
}

void GiveAnswerPriceBack(World& world, const User& user, double heard_at) {
    // An app gives up a connection after this many seconds without a message. If it is heard of later, it has the
    // answer.
    static constexpr double kDeadMost = 15;
    const auto& [coins, counting_coins, at] = user.answer_price;
    // An answer paid for at second 100 is refunded if the client was last heard at 110, but not if
    // it was heard at 116. The noted price is not cleared here, so call this once per connection
    // that ends.
    if (!at || heard_at > at + kDeadMost) return;
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    record.coins += coins;
    record.counting_coins += counting_coins;
}

bool CanPayForGame(const Account& account) {
    return account.is_computer || account.record.account_type == ACCOUNT_FREE_GAMES ||
           account.record.coins >= GAME_COST;
}

void PayForGame(Account& account) {
    if (account.is_computer || account.record.account_type == ACCOUNT_FREE_GAMES) return;
    // The limit keeps the balance from going below zero when fewer coins than GAME_COST are left.
    // CanPayForGame is the check to make beforehand.
    account.record.coins = std::max(0, account.record.coins - GAME_COST);
}

S_AVATAR_INFO DrawFace(World& world) {
    const auto part = [&](int least, int most) { return static_cast<int8_t>(world.Random(least, most)); };
    // The tens and the units are drawn separately: 2 and 3 make skin 23.
    const auto skin = static_cast<int8_t>(10 * part(1, 2) + part(0, 4));
    return {skin, part(0, 12), part(0, 7), part(0, 12), part(0, 12), part(0, 3), 0, 0};
}

// Clearing `lost_rank` means that a loss from before the change can no longer be taken back, since
// its points belong to another rank.
void SetRank(Account& account, int rank) {
    account.record.rank = account.record.shown_rank = static_cast<uint8_t>(rank);
    account.record.rank_points = 0;
    account.lost_rank = 0;
}

// --- What the profile page and the settings ask for ---

static const Account* FindShown(World& world, const User& user, int number) {
    // The seats of the user's own room are searched as well, because a seat holds an account even
    // when FindUser does not know its number.
    if (const User* other = world.FindUser(number)) return other->account;
    if (user.room)
        for (const Seat& seat : user.room->seats)
            if (seat.number == number) return seat.account;
    return nullptr;
}

void OnUserDetail(World& world, User& user, const USER_DETAIL_REQ& request) {
    const Account* shown = FindShown(world, user, request.user_serial);
    const bool pays = request.pay_coin == 1 || (user.room && user.account->record.member_grade < MEMBER_SILVER);
    const bool can_pay = !pays || user.account->record.coins >= DETAILS_PRICE;
    S_RES_USER_DETAILINFO answer{};
    const bool has_some = shown && shown->details.finished + shown->details.left_early > 0;  // none after a reset
    // Whoever gets no details pays nothing, because this returns before PayForAnswer. Checking
    // `has_some` first also covers a null `shown`, and keeps the total that the page divides by
    // above zero.
    if (!has_some || shown->record.games < DETAILS_GAMES_MIN || !can_pay) {
        answer.result = DETAILS_NONE;
        return Send(user, MSG_USER_DETAIL_RES, answer);
    }
    answer = shown->details;
    answer.games = answer.finished + answer.left_early;  // including games with friends: the page divides by it
    Send(user, MSG_USER_DETAIL_RES, answer);
    if (!pays) return;
    PayForAnswer(world, user, DETAILS_PRICE, 0);
    SendRecord(user);
}

// `animal_avatar` holds both the animal and whether it is shown: 0 is none yet, 1 to ANIMALS is an
// animal on display, and the same number plus ANIMAL_BEHIND_FACE is an animal hidden by the drawn
// face.
static bool IsAnimalShown(int animal) { return animal >= 1 && animal <= ANIMALS; }

void OnAvatar(World& world, User& user, const AVATAR_REQ& request) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    const bool same = std::memcmp(&request.avatar, &record.avatar, sizeof(record.avatar)) == 0;  // costs nothing
    const bool done =
        IsWhole(request.avatar) && (same || record.free_avatar_changes > 0 || record.gold >= AVATAR_PRICE);
    // Free changes are used up before gold: with one free change left, the gold stays as it is.
    // The check and the payment below must follow the same order, or gold could go below zero.
    if (done) {
        if (!same && record.free_avatar_changes > 0)
            --record.free_avatar_changes;
        else if (!same)
            record.gold -= AVATAR_PRICE;
        record.avatar = request.avatar;
        // A face that was just saved should be seen, so an animal on display moves behind it. The
        // test keeps a hidden animal from being moved twice.
        if (IsAnimalShown(record.animal_avatar)) record.animal_avatar += ANIMAL_BEHIND_FACE;
    }
    Send(user, MSG_AVATAR_RES, Option(done ? PLAIN_YES : PLAIN_FAILED));
    SendRecord(user);
}

void OnAnimal(World& world, User& user, const OPTION_MSG& request) {
    // The animal is chosen only once. The answer is always "done", because the app closes its chooser only then.
    uint8_t& animal = world.accounts.Change(*user.account).record.animal_avatar;
    // A value of 0 becomes 1 and one above ANIMALS becomes ANIMALS. If an animal was chosen
    // earlier, even a hidden one, the answer names that one.
    if (animal == 0) animal = std::clamp<uint8_t>(request.value, 1, ANIMALS);
    Send(user, MSG_ANIMAL_RES, Option(1, animal));
    SendRecord(user);
}

void OnAvatarSwitch(World& world, User& user, const OPTION_MSG& request) {
    uint8_t& animal = world.accounts.Change(*user.account).record.animal_avatar;
    // Both conditions look at the present state, so a repeated request changes nothing. Without
    // them a second one would add or subtract ANIMAL_BEHIND_FACE again and spoil the number of the
    // animal.
    if (request.value == AVATAR_DRAWN && IsAnimalShown(animal)) animal += ANIMAL_BEHIND_FACE;
    if (request.value == AVATAR_ANIMAL && animal > ANIMAL_BEHIND_FACE) animal -= ANIMAL_BEHIND_FACE;
    Send(user, MSG_AVATAR_SWITCH_RES, Option(1, request.value));
    SendRecord(user);
}

// All checks come before the first change, so a refusal costs nothing. The range check on
// `payment` must also come before it is used to index TAKE_BACK_PRICE.
static TAKE_BACK_RESULT TakeBackLoss(World& world, const User& user, int payment) {
    Account& account = world.accounts.Change(*user.account);
    USER_RECORD& record = account.record;
    if (record.rank_reverses >= REVERSES_A_DAY) return TAKE_BACK_DAY_FULL;
    if (account.lost_rank == 0 || InGame(world, user) || payment < PAY_COINS || payment > PAY_COUPON)
        return TAKE_BACK_NOTHING;
    if (payment == PAY_COINS && record.coins < TAKE_BACK_PRICE[PAY_COINS]) return TAKE_BACK_NO_COINS;
    if (payment == PAY_GOLD && record.gold < TAKE_BACK_PRICE[PAY_GOLD]) return TAKE_BACK_NO_GOLD;
    if (payment == PAY_COUPON && record.coupons == 0) return TAKE_BACK_NO_COUPON;
    if (payment == PAY_COINS) record.coins -= TAKE_BACK_PRICE[PAY_COINS];
    if (payment == PAY_GOLD) record.gold -= TAKE_BACK_PRICE[PAY_GOLD];
    if (payment == PAY_COUPON) --record.coupons;
    ++record.rank_reverses;
    const int points = account.lost_points;
    // SetRank sets the points to 0, so the old points have to be put back after it. It also clears
    // `lost_rank`, so the same loss cannot be taken back twice.
    SetRank(account, account.lost_rank);
    record.rank_points = points;
    --record.games;
    record.result_type = static_cast<uint8_t>(account.lost_result);
    account.streak = account.lost_streak;
    UndoLossInDetails(account);
    // StoreStreak shifted the lost game in as the lowest bit, and this shifts it out. The oldest
    // game that fell out then does not return: a mask of 20 games becomes one of 19.
    record.recent_results >>= 1;
    record.recent_mask >>= 1;
    return TAKE_BACK_DONE;
}

void OnRankReverse(World& world, User& user, const OPTION_MSG& request) {
    Send(user, MSG_RANK_REVERSE_RES, int32_t{TakeBackLoss(world, user, request.result)});
    world.UserChanged(user.number);
    SendRecord(user);
}

void OnTimeSetup(World& world, User& user, const OPTION_MSG& request) {
    // A reference, not a copy, so the answer below carries the setting as it is after the change.
    const uint8_t& setting = user.account->record.time_setting;
    const bool changes = request.value < std::size(MAIN_MINUTES) && request.value != setting;
    if (changes) world.accounts.Change(*user.account).record.time_setting = request.value;
    // After "no", the app still allows the one change of the day.
    Send(user, MSG_TIME_SETUP_RES, Option(changes ? PLAIN_YES : PLAIN_NO, setting));
}

void OnNationFlag(World& world, User& user, const int32_t& flag) {
    // The range is checked on the full number, before the cast to one byte could turn a wrong
    // value into a valid one.
    if (flag < 0 || flag > LAST_FLAG) return;
    world.accounts.Change(*user.account).record.nation_flag = static_cast<uint8_t>(flag);
    SendRecord(user);  // an app that asks again after reconnecting has the old one
}

void OnFriendOption(World& world, User& user, const OPTION_MSG& request) {
    if (request.value <= FROM_NOBODY)
        world.accounts.Change(*user.account).record.friend_option = static_cast<int8_t>(request.value);
    // A value that is out of range is ignored, and the answer then tells the app the option that
    // still holds.
    Send(user, MSG_FRIEND_OPTION_RES, Option(1, user.account->record.friend_option));
}

// The user has won a rank test against the computer. There are two, for 9 kyu and for 1 kyu, but the app offers only
// the first.
void OnRankTest(World& world, User& user, const OPTION_MSG& request) {
    Account& account = world.accounts.Change(*user.account);
    if (account.record.rank_test_due != 1 || (request.value != 9 && request.value != 1) || InGame(world, user)) return;
    // A test only ever raises the rank: a 12 kyu, level 6, who wins the test for 9 kyu, level 9,
    // becomes 9 kyu, while a 5 kyu stays. The flag is cleared in both cases, so it serves for one
    // test.
    if (LevelOf(request.value) > LevelOf(account.record.rank)) SetRank(account, request.value);
    account.record.rank_test_due = 0;
    world.UserChanged(user.number);
    SendRecord(user);
}

// Estimates and joseki drills cost a counting coin, or a coin if the user has no counting coins.
void OnItemUse(World& world, User& user, const ITEM_USE& request) {
    const USER_RECORD& record = user.account->record;
    // Once the game in the user's room is over, estimates cost nothing. The result still says that
    // a counting coin was taken, but the payment below is skipped.
    const bool free = user.room && user.room->stage == kOver;
    int result = ITEM_REFUSED;
    const bool called_away = request.item == ITEM_JOSEKI_DRILL && user.room;  // to a match, so there is no drill
    if ((request.item == ITEM_ESTIMATE || request.item == ITEM_JOSEKI_DRILL) && !called_away) {
        if (free || record.counting_coins > 0)
            result = ITEM_TOOK_COUNTING_COIN;
        else if (record.coins > 0)
            result = ITEM_TOOK_COIN;
    }
    if (!free && result > ITEM_REFUSED)
        PayForAnswer(world, user, result == ITEM_TOOK_COIN, result == ITEM_TOOK_COUNTING_COIN);
    Send(user, MSG_ITEM_USE_RES, ITEM_USE{request.item, result});
    SendRecord(user);
}
