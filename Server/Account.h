#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "State/Records.h"

// Everything the server keeps about a player between two visits. Only AccountStore::Change returns one that can be
// changed.
struct Account {
    // As the clients get it. What belongs to a session (number, seat, coins just credited) is filled in on sending.
    USER_RECORD record{};
    S_RES_USER_DETAILINFO details{};

    std::string password;              // salted hash, empty: none set
    std::vector<std::string> devices;  // hashes of the account ids that log in to it
    int32_t last_day = 0;              // the day of the last visit, counted from 1970
    int32_t member_level = 0;          // MEMBER_GRADE that was bought last, kept when its days are over
    int32_t member_from = 0;           // the first day of the membership
    int32_t member_until = 0;          // the day after its last day
    bool member_end_told = false;
    int64_t advert_time = 0;  // last timed advert, in seconds since 1970
    int64_t coupon_time = 0;  // last coupon advert
    int32_t adverts_today = 0;
    int32_t offer_day = 0;  // the day of the last daily offer that was taken or closed
    int32_t prize_day = 0;  // last day on which a prize of the wheel holds: free games, or all themes
    bool reminded = false;  // was told of the rank test after a game
    int32_t title_defences = 0;
    int32_t lost_rank = 0;  // rank before the last rated loss, 0 if there is none to undo
    int32_t lost_points = 0;
    int32_t lost_result = 0, lost_streak = 0;  // what the profile showed before that loss
    bool lost_worst = false;                   // that loss made the longest run of losses longer
    int32_t lost_kind = 0;                     // END_KIND of that loss, 0 if `details` do not count it
    int32_t lost_seat = 0, lost_handicap = 0;  // that loss as `details` count it
    int32_t lost_moves = 0, lost_margin = 0;   // also of that loss; the margin in tenths of a point
    int32_t streak = 0;                        // wins in a row; below 0, losses in a row
    int32_t star_points = 0;                   // points in the ranking by stars
    int32_t level_points = 0;                  // points in the ranking by level
    int64_t margins = 0;                       // sum of the margins of all counted games, in tenths of a point
    bool is_computer = false;                  // a computer player

    bool in_game = false;         // from the start of a game until its result is stored
    int32_t stake = 0;            // coins paid for the game that is not over
    bool game_voided = false;     // only in older files: stands for Notice::GameVoided in `untold`
    std::vector<int32_t> untold;  // notices that wait for the next login

    int32_t title_place = 0;  // ten times the fame title plus the place in its queue, both from 1; 0 in no queue

    std::vector<uint64_t> friends, blocked;  // account keys
    std::vector<uint64_t> met;               // keys of the computer players met last, latest first
    std::vector<uint64_t> asked_by;          // open friend requests
    std::vector<uint64_t> games;             // own finished games, the newest last
    std::vector<uint64_t> received;          // games that friends sent, not fetched yet
    std::vector<std::string> orders;         // purchases in older files: AccountStore moves them to Receipts
    std::vector<std::string> codes;          // coupon codes that have been used

    uint64_t Key() const { return record.user_key; }
    std::string Name() const { return Str(record.nickname); }
    std::string PublicId() const { return "u" + std::to_string(record.user_key); }  // what other people may know
};

// Visits each member except the two records, to read or write it. A test fails if one is missing.
template <class A, class Visit>
void EachOwnValue(A& account, Visit visit) {
    visit("password", account.password);
    visit("devices", account.devices);
    visit("last_day", account.last_day);
    visit("member_level", account.member_level);
    visit("member_from", account.member_from);
    visit("member_until", account.member_until);
    visit("member_end_told", account.member_end_told);
    visit("advert_time", account.advert_time);
    visit("coupon_time", account.coupon_time);
    visit("adverts_today", account.adverts_today);
    visit("offer_day", account.offer_day);
    visit("prize_day", account.prize_day);
    visit("reminded", account.reminded);
    visit("title_defences", account.title_defences);
    visit("lost_rank", account.lost_rank);
    visit("lost_points", account.lost_points);
    visit("lost_result", account.lost_result);
    visit("lost_streak", account.lost_streak);
    visit("lost_worst", account.lost_worst);
    visit("lost_kind", account.lost_kind);
    visit("lost_seat", account.lost_seat);
    visit("lost_moves", account.lost_moves);
    visit("lost_handicap", account.lost_handicap);
    visit("lost_margin", account.lost_margin);
    visit("streak", account.streak);
    visit("star_points", account.star_points);
    visit("level_points", account.level_points);
    visit("margins", account.margins);
    visit("house", account.is_computer);
    visit("in_game", account.in_game);
    visit("stake", account.stake);
    visit("game_voided", account.game_voided);
    visit("untold", account.untold);
    visit("title_place", account.title_place);
    visit("friends", account.friends);
    visit("blocked", account.blocked);
    visit("met", account.met);
    visit("asked_by", account.asked_by);
    visit("game_numbers", account.games);
    visit("received", account.received);
    visit("orders", account.orders);
    visit("codes", account.codes);
}

Account NewAccount(std::string_view nickname, int nation);

// The text of an account's file: one value a line, and a check value at the end. Reading skips what it does not know,
// and refuses a text that is cut short or damaged.
std::string AccountText(const Account& account);
bool ReadAccount(std::string_view text, Account& account);

bool IsOfLaterFormat(const std::string& text);  // whether a newer server wrote it

// What can be read of a damaged file to recognise its owner
struct AccountNames {
    std::string nickname;
    std::vector<std::string> devices;
};
AccountNames ReadNames(std::string_view text);

// Sets a number in one of the two records by its name, for the command `set`. False if no number has that name.
bool SetAccountValue(Account& account, std::string_view name, int64_t value);
