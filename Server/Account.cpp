#include "Server/Account.h"

#include <charconv>
#include <cstddef>
#include <sstream>
#include <type_traits>

Account NewAccount(std::string_view nickname, int nation) {
    Account account;
    USER_RECORD& record = account.record;
    Put(record.nickname, nickname);
    record.rank = record.shown_rank = 18;
    record.manner = 50;
    record.review_done = 1;
    record.avatar = {11, 1, 0, 1, 1, 0, 0, 0};
    record.time_setting = 1;
    record.match_type = 2;
    record.coins = record.coin_cap = 20;
    record.gold = 10;
    record.counting_coins = 5;
    record.nation_flag = static_cast<uint8_t>(nation);
    record.rank_test_due = 1;
    return account;
}

namespace {
// A number inside a packed record, which no reference can name
struct Field {
    const char* name;
    size_t offset, size;
    bool is_signed;
};
}  // namespace

#define FIELD(record, field) \
    {#field, offsetof(record, field), sizeof(record::field), std::is_signed_v<decltype(record::field)>}

static const Field kRecord[] = {
    FIELD(USER_RECORD, user_key),       FIELD(USER_RECORD, rank),           FIELD(USER_RECORD, shown_rank),
    FIELD(USER_RECORD, device_kind),    FIELD(USER_RECORD, manner),         FIELD(USER_RECORD, stars_9dan),
    FIELD(USER_RECORD, no_exit_advert), FIELD(USER_RECORD, review_done),    FIELD(USER_RECORD, join_days),
    FIELD(USER_RECORD, fame_title),     FIELD(USER_RECORD, free_avatar_changes),
    FIELD(USER_RECORD, stars),          FIELD(USER_RECORD, counting_coins), FIELD(USER_RECORD, coupons),
    FIELD(USER_RECORD, coupon_stamps),  FIELD(USER_RECORD, rank_reverses),  FIELD(USER_RECORD, full_view_advert),
    FIELD(USER_RECORD, time_setting),   FIELD(USER_RECORD, theme),          FIELD(USER_RECORD, friend_option),
    FIELD(USER_RECORD, account_type),   FIELD(USER_RECORD, roulette_state), FIELD(USER_RECORD, streak_1),
    FIELD(USER_RECORD, streak_2),       FIELD(USER_RECORD, animal_avatar),  FIELD(USER_RECORD, member_grade),
    FIELD(USER_RECORD, match_type),     FIELD(USER_RECORD, lucky_points),   FIELD(USER_RECORD, gold),
    FIELD(USER_RECORD, coins),          FIELD(USER_RECORD, coin_cap),       FIELD(USER_RECORD, nation_flag),
    FIELD(USER_RECORD, lucky_chance),   FIELD(USER_RECORD, result_type),    FIELD(USER_RECORD, attendance_days),
    FIELD(USER_RECORD, install_reported), FIELD(USER_RECORD, rank_test_due), FIELD(USER_RECORD, rank_points),
    FIELD(USER_RECORD, recent_results), FIELD(USER_RECORD, recent_mask),    FIELD(USER_RECORD, games),
    FIELD(USER_RECORD, wins),
};

static const Field kDetails[] = {
    FIELD(S_RES_USER_DETAILINFO, by_points),     FIELD(S_RES_USER_DETAILINFO, by_giveup),
    FIELD(S_RES_USER_DETAILINFO, by_time),       FIELD(S_RES_USER_DETAILINFO, by_line),
    FIELD(S_RES_USER_DETAILINFO, draws),         FIELD(S_RES_USER_DETAILINFO, voids),
    FIELD(S_RES_USER_DETAILINFO, moves),         FIELD(S_RES_USER_DETAILINFO, black_games),
    FIELD(S_RES_USER_DETAILINFO, black_wins),    FIELD(S_RES_USER_DETAILINFO, white_games),
    FIELD(S_RES_USER_DETAILINFO, white_wins),    FIELD(S_RES_USER_DETAILINFO, left_early),
    FIELD(S_RES_USER_DETAILINFO, finished),      FIELD(S_RES_USER_DETAILINFO, best_streak),
    FIELD(S_RES_USER_DETAILINFO, worst_streak),  FIELD(S_RES_USER_DETAILINFO, counted_games),
    FIELD(S_RES_USER_DETAILINFO, mean_margin),   FIELD(S_RES_USER_DETAILINFO, side_black),
    FIELD(S_RES_USER_DETAILINFO, side_white),    FIELD(S_RES_USER_DETAILINFO, side_handicap),
};

static int64_t Get(const void* record, const Field& field) {
    int64_t value = 0;
    std::memcpy(&value, static_cast<const char*>(record) + field.offset, field.size);
    const int unused = 64 - 8 * static_cast<int>(field.size);
    return field.is_signed ? value << unused >> unused : value;
}

static void Set(void* record, const Field& field, int64_t value) {
    std::memcpy(static_cast<char*>(record) + field.offset, &value, field.size);
}

template <size_t N>
static bool SetByName(void* record, const Field (&fields)[N], std::string_view name, int64_t value) {
    for (const Field& field : fields)
        if (name == field.name) {
            Set(record, field, value);
            return true;
        }
    return false;
}

bool SetAccountValue(Account& account, std::string_view name, int64_t value) {
    return name != "user_key" && SetByName(&account.record, kRecord, name, value);
}

// What stands beside the two records. The same list serves reading and writing.
template <class A, class Visit>
static void EachOwnValue(A& account, Visit visit) {
    visit("password", account.password);
    visit("devices", account.devices);
    visit("last_day", account.last_day);
    visit("member_until", account.member_until);
    visit("advert_time", account.advert_time);
    visit("coupon_time", account.coupon_time);
    visit("adverts_today", account.adverts_today);
    visit("title_defences", account.title_defences);
    visit("lost_rank", account.lost_rank);
    visit("lost_points", account.lost_points);
    visit("streak", account.streak);
    visit("star_points", account.star_points);
    visit("level_points", account.level_points);
    visit("house", account.house);
    visit("friends", account.friends);
    visit("blocked", account.blocked);
    visit("asked_by", account.asked_by);
    visit("games", account.games);
    visit("received", account.received);
    visit("orders", account.orders);
    visit("codes", account.codes);
}

template <class T>
static void WriteValue(std::ostream& out, const T& value) {
    out << ' ' << value;
}
template <class T>
static void WriteValue(std::ostream& out, const std::vector<T>& values) {
    for (const T& value : values) out << ' ' << value;
}

template <class T>
static void ReadValue(std::istream& in, T& value) {
    in >> value;
}
template <class T>
static void ReadValue(std::istream& in, std::vector<T>& values) {
    values.clear();
    for (T value; in >> value;) values.push_back(value);
}

std::string AccountText(const Account& account) {
    std::ostringstream out;
    out << "nickname " << account.Name() << "\navatar";
    int8_t avatar[sizeof(S_AVATAR_INFO)];
    std::memcpy(avatar, &account.record.avatar, sizeof(avatar));
    for (int part : avatar) out << ' ' << part;
    out << "\nowned_themes";
    for (int owned : account.record.owned_themes) out << ' ' << owned;
    out << '\n';
    for (const Field& field : kRecord) out << field.name << ' ' << Get(&account.record, field) << '\n';
    for (const Field& field : kDetails) out << "details." << field.name << ' ' << Get(&account.details, field) << '\n';
    EachOwnValue(account, [&](const char* name, const auto& value) {
        out << name;
        WriteValue(out, value);
        out << '\n';
    });
    return out.str();
}

bool ReadAccount(std::string_view text, Account& account) {
    std::istringstream lines{std::string(text)};
    for (std::string line; std::getline(lines, line);) {
        const size_t blank = line.find(' ');
        if (blank == std::string::npos) continue;
        const std::string name = line.substr(0, blank), rest = line.substr(blank + 1);
        std::istringstream in(rest);
        int64_t number = 0;
        if (name == "nickname") {
            Put(account.record.nickname, rest);
        } else if (name == "avatar") {
            int8_t avatar[sizeof(S_AVATAR_INFO)]{};
            for (int8_t& part : avatar)
                if (in >> number) part = static_cast<int8_t>(number);
            std::memcpy(&account.record.avatar, avatar, sizeof(avatar));
        } else if (name == "owned_themes") {
            for (uint8_t& owned : account.record.owned_themes)
                if (in >> number) owned = static_cast<uint8_t>(number);
        } else if (name.starts_with("details.")) {
            if (in >> number) SetByName(&account.details, kDetails, std::string_view(name).substr(8), number);
        } else {
            bool own = false;
            EachOwnValue(account, [&](std::string_view known, auto& value) {
                if (name != known) return;
                own = true;
                ReadValue(in, value);
            });
            if (!own && in >> number) SetByName(&account.record, kRecord, name, number);
        }
    }
    return account.Key() != 0 && !account.Name().empty();
}
