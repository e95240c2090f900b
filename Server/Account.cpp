/*
 * Makes a new player's account, writes an account as the text of its file and reads it back.
 * Numbers of the two packed records go through tables of name, offset, size and sign, the other
 * members through EachOwnValue. AccountText ends the text with a check line over everything before
 * it. ReadAccount tests the text as a whole first, then gives it line by line to ReadLine, which
 * finds each value by name, so the order of lines matters only for the two called "games".
 */
#include "Server/Account.h"

#include <algorithm>
#include <bit>
#include <cstddef>
#include <cstdio>
#include <sstream>
#include <type_traits>
#include <utility>

#include "Server/Journal.h"
#include "State/Membership.h"

// The key stays 0 here, and ReadAccount refuses a text with key 0: AccountStore::Add has to assign
// one before the account is stored.
Account NewAccount(std::string_view nickname, int nation) {
    Account account;
    USER_RECORD& record = account.record;
    Put(record.nickname, nickname);
    record.rank = record.shown_rank = LOWEST_KYU;
    record.manner = 50;
    record.avatar = {11, 1, 0, 1, 1, 0, 0, 0};
    record.free_avatar_changes = 1;
    record.time_setting = 1;
    record.match_type = 2;
    record.coins = record.coin_cap = kGradeCoins[0];
    record.gold = 10;
    record.counting_coins = 5;
    record.nation_flag = static_cast<uint8_t>(nation);
    record.rank_test_due = 1;
    return account;
}

namespace {
// A number inside a packed record, to which no reference can be bound
struct Field {
    // Also the name in the file. It is empty for the single bytes that ReadField sets by their
    // offset.
    const char* name;
    size_t offset, size;
    // Tells Get whether to extend the sign.
    bool is_signed;
};
}  // namespace

// The accounts' files have the values under the names of their fields. If you rename a field, put its old name here:
// otherwise every account loses the value.
// clang-format off
#define FIELD(record, field) \
    {#field, offsetof(record, field), sizeof(record::field), std::is_signed_v<decltype(record::field)>}

// Members that are missing here, and that AccountText does not write itself, still reach the file
// as "byte" lines.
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

// In the file these names follow "details.", so they cannot clash with those of the record.
// SetAccountValue takes them without it.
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
// clang-format on

static int64_t Get(const void* record, const Field& field) {
    int64_t value = 0;
    // Fills the low bytes of `value`, which relies on a little-endian machine, as Set does.
    std::memcpy(&value, static_cast<const char*>(record) + field.offset, field.size);
    // Moves the field's top bit to bit 63 and back, which copies the sign downwards. A one-byte -1
    // arrives as 255; shifted left and right by 56 it is -1 again.
    const int unused = 64 - 8 * static_cast<int>(field.size);
    return field.is_signed ? value << unused >> unused : value;
}

// Stores the low bytes only and does not check the range: 300 in a one-byte field becomes 44.
static void Set(void* record, const Field& field, int64_t value) {
    std::memcpy(static_cast<char*>(record) + field.offset, &value, field.size);
}

// The size of the table comes from its type, so a new entry needs no other change here.
template <size_t N>
static bool SetByName(void* record, const Field (&fields)[N], std::string_view name, int64_t value) {
    for (const Field& field : fields)
        if (name == field.name) {
            Set(record, field, value);
            return true;
        }
    return false;
}

// The key is refused because the store files the account under it. The record is searched first,
// so it would win if both tables had the name.
bool SetAccountValue(Account& account, std::string_view name, int64_t value) {
    return name != "user_key" &&
           (SetByName(&account.record, kRecord, name, value) || SetByName(&account.details, kDetails, name, value));
}

// Each value follows a blank. A string in a list must not contain blanks itself, as reading splits
// there. An empty list leaves the bare name on its line, which ReadAccount skips.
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
    // A line replaces the whole list, it does not add to it.
    values.clear();
    for (T value; in >> value;) values.push_back(value);
}

// The number here and the one in kFirstLine must change together: IsOfLaterFormat compares with
// this one, IsWhole with the line.
static constexpr int kFormat = 2;
static constexpr std::string_view kFirstLine = "format 2\n";

// A file has two lines called "games": first the number of games, and further down their list, which is "game_numbers"
// in EachOwnValue. The first format already had both. Under a new name, an older server would lose the list.
static constexpr std::string_view kGameCount = "games", kGameList = "game_numbers";

// The check covers every byte before this line, the first line included.
static std::string LastLine(std::string_view text) { return "end " + std::to_string(CheckValue(text)) + "\n"; }

// Bytes that no table above names are written with their offset, so that nothing in a record is lost.
template <class Record, size_t N>
static void WriteRecord(std::ostream& out, const char* prefix, Record record, const Field (&fields)[N]) {
    // `record` is a copy, so its fields can be cleared once written. What is not 0 afterwards has
    // no name in the table.
    for (const Field& field : fields) {
        out << prefix << field.name << ' ' << Get(&record, field) << '\n';
        Set(&record, field, 0);
    }
    // An offset and a value: "byte 12 7" puts 7 back at offset 12. Zeros are left out, so reading
    // must start from an empty record. These lines depend on the layout: a field inserted before
    // such a byte would make the old offset point elsewhere.
    const auto* bytes = reinterpret_cast<const unsigned char*>(&record);
    for (size_t i = 0; i < sizeof(record); ++i)
        if (bytes[i] != 0) out << prefix << "byte " << i << ' ' << int{bytes[i]} << '\n';
}

// Expects one number after a name, but two after "byte": offset and value. A name that the table
// lacks changes nothing.
template <class Record, size_t N>
static void ReadField(std::istream& in, std::string_view name, Record& record, const Field (&fields)[N]) {
    int64_t number = 0, byte = 0;
    if (!(in >> number)) return;
    if (name != "byte")
        SetByName(&record, fields, name, number);
    else if (in >> byte && static_cast<size_t>(number) < sizeof(record))
        Set(&record, {"", static_cast<size_t>(number), 1, false}, byte);
}

std::string AccountText(const Account& account) {
    std::ostringstream out;
    out << kFirstLine << "nickname " << account.Name() << "\navatar";
    // Copied out as plain signed bytes, then printed through an int: an int8_t would come out as a
    // character.
    int8_t avatar[sizeof(S_AVATAR_INFO)];
    std::memcpy(avatar, &account.record.avatar, sizeof(avatar));
    for (int part : avatar) out << ' ' << part;
    out << "\nowned_themes";
    for (int owned : account.record.owned_themes) out << ' ' << owned;
    out << '\n';
    // What has its own line above is cleared in a copy, otherwise WriteRecord would write it a
    // second time as single bytes.
    USER_RECORD rest = account.record;
    std::ranges::fill(rest.nickname, 0);
    std::ranges::fill(rest.owned_themes, 0);
    rest.avatar = {};
    rest.ranking = 0;  // follows from everybody's results
    WriteRecord(out, "", rest, kRecord);
    WriteRecord(out, "details.", account.details, kDetails);
    // Has to come after the record: its field `games` must be the first line of that name and the
    // list the second, since ReadAccount tells them apart by their order.
    EachOwnValue(account, [&](std::string_view name, const auto& value) {
        out << (name == kGameList ? kGameCount : name);
        WriteValue(out, value);
        out << '\n';
    });
    return out.str() + LastLine(out.view());
}

static void ReadLine(const std::string& name, const std::string& rest, Account& account) {
    static constexpr std::string_view kOfDetails = "details.";
    std::istringstream in(rest);
    int64_t number = 0;
    if (name == "nickname") {
        // Takes the whole rest of the line, so blanks within a nickname survive.
        Put(account.record.nickname, rest);
    } else if (name == "avatar") {
        int8_t avatar[sizeof(S_AVATAR_INFO)]{};
        // After the first failure `in` stays failed, so parts missing at the end of a short line
        // remain 0.
        for (int8_t& part : avatar)
            if (in >> number) part = static_cast<int8_t>(number);
        std::memcpy(&account.record.avatar, avatar, sizeof(avatar));
    } else if (name == "owned_themes") {
        for (uint8_t& owned : account.record.owned_themes)
            if (in >> number) owned = static_cast<uint8_t>(number);
    } else if (name.starts_with(kOfDetails)) {
        ReadField(in, name.substr(kOfDetails.size()), account.details, kDetails);
    } else {
        // The visit cannot be stopped early, so `own` notes a match. Only a name that no member
        // has is looked up in the record; "games" gets there as the number of games.
        bool own = false;
        EachOwnValue(account, [&](std::string_view known, auto& value) {
            if (name != known) return;
            own = true;
            ReadValue(in, value);
        });
        if (!own) ReadField(in, name, account.record, kRecord);
    }
}

static size_t StartOfLastLine(std::string_view text) {
    // The search starts before the final line break. In "a\nend 5\n", of 8 characters, it finds
    // the break at 1 and returns 2. With a single line, npos + 1 gives 0. A text without a final
    // line break gets an empty last line, which fails both checks.
    return text.size() < 2 || text.back() != '\n' ? text.size() : text.rfind('\n', text.size() - 2) + 1;
}

static bool HasItsCheck(std::string_view text) {
    const size_t last = StartOfLastLine(text);
    return text.substr(last) == LastLine(text.substr(0, last));
}

// Files of the first format have neither a first line that names the format nor a check value. They end with the coupon
// codes.
static bool IsWhole(std::string_view text) {
    if (text.starts_with(kFirstLine)) return HasItsCheck(text);
    // Without a blank after "codes", because the line of an empty list is just its name.
    return text.starts_with("nickname ") && text.substr(StartOfLastLine(text)).starts_with("codes");
}

// The first format could lose the number of games. This restores it from the details, which count games too, and from
// the mask, which has a bit for each recent game.
static void RecountGames(Account& account) {
    const S_RES_USER_DETAILINFO& details = account.details;
    // 12 games as Black and 9 as White, 1 of them void, make 20. The sum is 64 bits wide so that
    // it cannot overflow.
    const int64_t counted = int64_t{details.black_games} + details.white_games - details.voids;
    USER_RECORD& record = account.record;
    // Fewer games than wins is impossible, so it shows that the number was lost. The result is
    // never below the wins.
    if (record.games < record.wins) record.games = static_cast<int32_t>(std::max(counted, int64_t{record.wins}));
    // A mask with 5 bits set raises a count of 3 to 5.
    record.games = std::max<int32_t>(record.games, std::popcount(static_cast<uint32_t>(record.recent_mask)));
}

bool IsOfLaterFormat(const std::string& text) {
    int format = 0;
    // The check comes first, so that a damaged digit is not taken for a newer format. This works
    // as long as later formats keep the same last line.
    return HasItsCheck(text) && std::sscanf(text.c_str(), "format %d", &format) == 1 && format > kFormat;
}

AccountNames ReadNames(std::string_view text) {
    AccountNames names;
    std::istringstream lines{std::string(text)};
    // Works without any check, as it is meant for texts that ReadAccount refused: each line stands
    // for itself, and whatever is unreadable is passed over.
    for (std::string line; std::getline(lines, line);) {
        std::istringstream in(line);
        std::string name;
        in >> name;
        // Skips the blank after the name, then keeps those within the nickname.
        if (name == "nickname") std::getline(in >> std::ws, names.nickname);
        if (name == "devices") ReadValue(in, names.devices);
    }
    return names;
}

// Expects an empty account: values that the text does not mention stay as they are. After false
// the account may be partly filled and must not be used.
bool ReadAccount(std::string_view text, Account& account) {
    if (!IsWhole(text)) return false;
    std::istringstream lines{std::string(text)};
    bool games_read = false;
    for (std::string line; std::getline(lines, line);) {
        const size_t blank = line.find(' ');
        // A name without values, such as an empty list, has nothing to read.
        if (blank == std::string::npos) continue;
        std::string name = line.substr(0, blank);
        // std::exchange returns the former value, so the first "games" keeps its name and the next
        // one becomes the list.
        if (name == kGameCount && std::exchange(games_read, true)) name = kGameList;
        ReadLine(name, line.substr(blank + 1), account);
    }
    if (!text.starts_with(kFirstLine)) RecountGames(account);
    if (account.member_level == MEMBER_NONE) account.member_level = account.record.member_grade;  // older files lack it
    return account.Key() != 0 && !account.Name().empty();
}
