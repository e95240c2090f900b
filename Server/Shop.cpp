/*
 * Answers requests to the shop: prices, reported purchases, exchanges, memberships, names, ranks,
 * resets, themes and coupons. A handler that sells something gets the account through
 * accounts.Change, tests the request and takes the payment as the last condition, so a refused
 * request costs nothing. The client then gets a result and its updated record, whether or not
 * anything was sold. Gold is spent through TakeGold; themes are paid for in coins.
 */
#include <algorithm>
#include <array>
#include <bit>
#include <cctype>
#include <cstring>

#include "Server/Days.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "State/Membership.h"

// One table serves both sides: the handlers charge from it and the client is shown it. The pad
// fields are set as well, since ShopVersion reads the bytes of the whole struct.
static constexpr SHOP_INFO kPrices = {.coins_per_gold = COINS_PER_GOLD,
                                      .nickname_price = 10,
                                      .rank_price = 10,
                                      .reset_price = 5,
                                      .amount_16 = 0,
                                      .pad_20 = {},
                                      .count_22 = 0,
                                      .count_24 = 0,
                                      .friend_slot_price = 0,
                                      .stars_per_gold = 10,
                                      .pad_32 = {}};

// Derived from the price table, so that nobody has to count a version up when a price changes. The
// sum wraps at 16 bits; if the first byte were 10, the value after it would be 31 * 1 + 10 = 41.
uint16_t ShopVersion() {
    uint16_t version = 1;
    for (const uint8_t byte : std::bit_cast<std::array<uint8_t, sizeof kPrices>>(kPrices))
        version = static_cast<uint16_t>(31 * version + byte);
    return version;
}

// A negative price is never affordable. Otherwise subtracting it in TakeGold would add to the
// balance.
static bool IsEnough(int32_t has, int price) { return price >= 0 && has >= price; }

// Takes the whole price or nothing. Callers put it last in a chain of conditions, because it has
// already changed the account when it returns true.
static bool TakeGold(Account& account, int price) {
    if (!IsEnough(account.record.gold, price)) return false;
    account.record.gold -= price;
    return true;
}

void OnShopInfo(World&, User& user) { Send(user, MSG_SHOP_INFO_RES, kPrices); }

void OnGoldShop(World&, User& user) { Send(user, MSG_GOLD_SHOP_RES, int32_t{0}); }

// --- Purchases ---

static bool Credit(World& world, Account& account, const PURCHASE_REPORT& report) {
    const std::string order = Str(report.order_id), product = Str(report.product_id);
    // Refuses an empty order id, and one with a space or control character in it. The unsigned
    // type keeps bytes above 127 from counting as negative, and so as smaller than a space.
    if (order.empty() || std::any_of(order.begin(), order.end(), [](unsigned char c) { return c <= ' '; }))
        return false;
    Receipts& receipts = world.accounts.receipts;
    // A repeated report still succeeds for the account that got the goods, but adds nothing. The
    // same order reported by another account fails.
    if (const uint64_t credited = receipts.AccountOf(order)) return credited == account.Key();  // never twice
    // The receipt is written only when the product is known. A report with an unknown product
    // fails and leaves its order id unused.
    for (const GOLD_PACKAGE& package : GOLD_PACKAGES) {
        if (product != package.product) continue;
        const GOLD_GOODS& goods = package.In(kShopLayout);
        account.record.gold += goods.gold;
        account.record.counting_coins += goods.counting_coins;
        receipts.Add(order, account.Key());
        return true;
    }
    return false;
}

void OnPurchase(World& world, User& user, const PURCHASE_REPORT& report) {
    PURCHASE_RESULT result{};
    result.result = Credit(world, world.accounts.Change(*user.account), report);
    Send(user, MSG_PURCHASE_RES, result);
    SendRecord(user);
}

// --- Exchange ---

void OnCoinChange(World& world, User& user, const int32_t& gold) {
    Account& account = world.accounts.Change(*user.account);
    // TakeGold accepts a price of 0, so the amount needs a test of its own for an empty exchange
    // to be answered as failed.
    const bool done = gold > 0 && TakeGold(account, gold);
    if (done) account.record.coins += gold * kPrices.coins_per_gold;
    Send(user, MSG_COIN_CHANGE_RES, int32_t{done});
    SendRecord(user);
}

void OnStarChange(World& world, User& user, const STAR_CHANGE_REQ& request) {
    Account& account = world.accounts.Change(*user.account);
    STAR_CHANGE_RES answer{};
    const bool uses_stars = account.record.rank == kHighestRank;
    // The amount and the rank are judged before TakeGold runs, so only the last two outcomes
    // depend on the balance. A request for 3 costs 3 gold and adds 30 stars.
    answer.result = request.amount <= 0 || !uses_stars  ? STARS_FAILED
                    : TakeGold(account, request.amount) ? STARS_BOUGHT
                                                        : STARS_NO_GOLD;
    if (answer.result == STARS_BOUGHT) account.record.stars += request.amount * kPrices.stars_per_gold;
    answer.stars = account.record.stars;
    Send(user, MSG_STAR_CHANGE_RES, answer);
    SendRecord(user);
}

// --- Membership ---

enum MemberAction { kJoin, kChange, kExtend };

// The three membership requests differ only in the level they allow and in whether the period
// starts anew. The days left and the current level are read before anything is changed, because
// the upgrade is worked out from the old values.
static void SellMembership(World& world, User& user, int id, MemberAction action, int level) {
    Account& account = world.accounts.Change(*user.account);
    const int days = MemberDays(account);
    const int current = action == kJoin ? account.record.member_grade  // an ended membership can still be extended
                                        : account.member_level;
    // The range test also guards the lookup in kMemberPrice, which is read only when this is true.
    // A change goes upwards only: from level 2 to 3 or 4, but not from 3 to 2. An extension must
    // name the level the account already has.
    const bool fits = level >= 2 && level <= 4 &&
                      (action == kJoin     ? current == 0
                       : action == kChange ? current > 0 && level > current
                                           : level == current);
    MEMBER_RES answer{};
    answer.result = fits && TakeGold(account, kMemberPrice[level]) ? PLAIN_YES : PLAIN_FAILED;
    if (answer.result == PLAIN_YES) {
        // Extending a membership that still has days left just moves its end by kMemberDays. In
        // the other cases the period begins tomorrow, with the remaining days converted by
        // UpgradeMemberShip, and the new days are added after that.
        if (action != kExtend || days == 0) {  // today is given on top
            account.member_from = Today() + 1;
            account.member_until = account.member_from + UpgradeMemberShip(days, current, level);
        }
        account.member_until += kMemberDays;
        account.member_level = level;
        account.record.member_grade = static_cast<uint8_t>(level);
        account.record.coin_cap = static_cast<uint8_t>(kGradeCoins[level]);
        // Fills the coins up to the new cap but takes none away: if the cap were 50, a player with
        // 20 would have 50 and a player with 80 would keep 80.
        account.record.coins = std::max<int>(account.record.coins, account.record.coin_cap);
    }
    // Counted again, since the sale may have moved the end. After a refusal this is still the old
    // number.
    answer.days = MemberDays(account);
    Send(user, id, answer);
    SendRecord(user);
}

void OnMemberJoin(World& world, User& user, const MEMBER_REQ& request) {
    SellMembership(world, user, MSG_MEMBER_JOIN_RES, kJoin, request.level);
}
void OnMemberChange(World& world, User& user, const MEMBER_REQ& request) {
    SellMembership(world, user, MSG_MEMBER_CHANGE_RES, kChange, request.level);
}
void OnMemberExtend(World& world, User& user, const MEMBER_REQ& request) {
    SellMembership(world, user, MSG_MEMBER_EXTEND_RES, kExtend, request.level);
}

// --- Items ---

void OnNickname(World& world, User& user, const NICKNAME_REQ& request) {
    Account& account = world.accounts.Change(*user.account);
    const std::string nickname = Str(request.nickname);
    // The name must be acceptable, unused and wanted outside a game before the price is taken.
    const bool done = IsGoodNickname(nickname) && !world.accounts.IsTaken(nickname) && !InGame(world, user) &&
                      TakeGold(account, kPrices.nickname_price);
    if (done) world.accounts.Rename(account, nickname);
    Send(user, MSG_NICKNAME_RES, int32_t{done});
    SendRecord(user);
}

// The order of the checks decides which reason the client gets: a rank that is not for sale comes
// before a running game, and that before a lack of gold. Nothing is changed until all of them have
// passed.
static RANK_CHANGE_RESULT ChangeRank(World& world, User& user, int rank) {
    Account& account = world.accounts.Change(*user.account);
    if (GetSafeRankIndex(rank) == 0 || rank == account.record.rank) return RANK_CHANGE_FAILED;
    if (std::abs(LevelOf(rank) - LevelOf(account.record.rank)) > RANK_STEPS) return RANK_CHANGE_FAILED;
    // Nobody can buy a level above both their own and the highest one sold. If the highest sold
    // were level 20, a player at 22 could step down to 21, but not up to 23.
    if (LevelOf(rank) > std::max(LevelOf(account.record.rank), LevelOf(HIGHEST_RANK_SOLD))) return RANK_CHANGE_FAILED;
    if (InGame(world, user)) return RANK_CHANGE_NOT_NOW;
    if (!TakeGold(account, kPrices.rank_price)) return RANK_CHANGE_NO_GOLD;
    SetRank(account, rank);
    world.UserChanged(user.number);
    return RANK_CHANGED;
}

void OnRankChange(World& world, User& user, const int32_t& rank) {
    Send(user, MSG_RANK_CHANGE_RES, int32_t{ChangeRank(world, user, rank)});
    SendRecord(user);
}

void OnRecordReset(World& world, User& user) {
    Account& account = world.accounts.Change(*user.account);
    USER_RECORD& record = account.record;
    // A record without games has nothing to reset, so it is refused before the price is taken.
    const bool done = record.games > 0 && TakeGold(account, kPrices.reset_price);
    if (done) {
        record.games = record.wins = record.recent_results = record.recent_mask = 0;
        record.result_type = 0;
        account.streak = 0;
        account.lost_rank = 0;  // no loss is left to undo
    }
    Send(user, MSG_RECORD_RESET_RES, int32_t{done ? PLAIN_YES : PLAIN_FAILED});
    SendRecord(user);
}

void OnDetailReset(World& world, User& user) {
    Account& account = world.accounts.Change(*user.account);
    const bool done =
        account.details.finished + account.details.left_early > 0 && TakeGold(account, kPrices.reset_price);
    if (done) {
        account.details = {};
        account.lost_kind = 0;
    }
    Send(user, MSG_DETAIL_RESET_RES, int32_t{done ? PLAIN_YES : PLAIN_FAILED});
    SendRecord(user);
}

// --- Board themes ---

void OnThemeBuy(World& world, User& user, const OPTION_MSG& request) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    int result = THEME_FAILED;
    // The bound comes first, as the value is an index sent by the client. A theme that is out of
    // range or already owned gives THEME_FAILED; THEME_REFUSED means too few coins.
    if (request.value < std::size(record.owned_themes) && !record.owned_themes[request.value]) {
        result = IsEnough(record.coins, THEME_PRICE) ? THEME_DONE : THEME_REFUSED;
        if (result == THEME_DONE) {
            record.coins -= THEME_PRICE;
            record.owned_themes[request.value] = 1;
        }
    }
    SendRecord(user);  // first: the theme page redraws from it
    Send(user, MSG_THEME_BUY_RES, Option(result));
}

void OnThemeUse(World& world, User& user, const OPTION_MSG& request) {
    USER_RECORD& record = world.accounts.Change(*user.account).record;
    // The record stores the theme's index plus one, because 0 stands for no theme: index 2 is kept
    // as 3. An extra of 1 clears the theme, whatever the value says.
    const bool none = request.extra == 1;
    // A theme that was never bought can still be used while HasAllThemes holds for the account,
    // but its index must be in range.
    const bool owned = request.value < std::size(record.owned_themes) &&
                       (record.owned_themes[request.value] || HasAllThemes(*user.account));
    if (none)
        record.theme = 0;
    else if (owned)
        record.theme = static_cast<int8_t>(request.value + 1);
    SendRecord(user);
    Send(user, MSG_THEME_USE_RES, Option(none || owned ? THEME_DONE : THEME_FAILED));
}

// --- Coupon codes ---

void OnCoupon(World& world, User& user, const COUPON_REQ& request) {
    static const struct {
        const char* code;
        int coins, gold;
    } codes[] = {{"WELCOMETOGO1", 20, 0}, {"KESTRUNEGOLD", 0, 5}, {"STONESANDTEA", 10, 2}};
    Account& account = world.accounts.Change(*user.account);
    std::string code = Str(request.code);
    // Makes the code match in any mix of cases, so the entries in the list must be in capitals.
    // The account remembers this form too, and a code typed differently still counts as used.
    std::ranges::transform(code, code.begin(), [](unsigned char c) { return std::toupper(c); });
    COUPON_RES answer{};
    answer.result = COUPON_NOT_VALID;
    for (const auto& [known, coins, gold] : codes) {
        if (code != known) continue;
        // Assumes the code is used until the account's list says otherwise. Only then is the
        // answer replaced by the good one with its amounts.
        answer.result = COUPON_USED;
        if (std::find(account.codes.begin(), account.codes.end(), code) != account.codes.end()) break;
        answer = {COUPON_GOOD, {}, coins, gold};
        account.codes.push_back(code);
        account.record.coins += coins;
        account.record.gold += gold;
    }
    Send(user, MSG_COUPON_RES, answer);
    SendRecord(user);
}
