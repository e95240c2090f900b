/*
 * Collects the people who search, longest wait first, and gives each the first person who suits,
 * or after a while a computer player. Requests from clients only set or clear the waiting flag;
 * the pairing itself happens in TickMatching. Handicap and colours follow from the two levels.
 * Suspensions lie in the world under the account's key and narrow who can meet whom.
 */
#include "Server/Matching.h"

#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Server/ComputerPlayers.h"
#include "Server/Handlers.h"
#include "Server/Notices.h"
#include "Server/Profile.h"

static constexpr double kComputerAfter = 3;  // seconds of searching after which a computer player will do
static constexpr double kLoginSeconds = 2;   // seconds that a client needs after its login before it can take a match
static constexpr int kFarthest = 2;          // largest difference in rank between two people who are paired

static int Distance(const User& a, const User& b) { return std::abs(LevelOf(a) - LevelOf(b)); }

// The server's own setting wins over the player's. A stored setting beyond the table counts as its
// last entry, so the index stays in range.
static int MainSeconds(const World& world, const User& user) {
    if (world.options.main_seconds > 0) return world.options.main_seconds;
    return 60 * MAIN_MINUTES[std::min<size_t>(user.account->record.time_setting, std::size(MAIN_MINUTES) - 1)];
}

// Levels 12 and 15 give a handicap of 3; more than nine is cut to nine. Two people who chose 600
// and 1200 seconds both get 1200.
Terms TermsFor(const World& world, const User& a, const User& b) {
    Terms terms;
    terms.handicap = std::min(9, Distance(a, b));
    const int of_a = MainSeconds(world, a), of_b = MainSeconds(world, b);
    terms.main_seconds = a.account->is_computer == b.account->is_computer ? std::max(of_a, of_b)  // nobody is hurried
                         : a.account->is_computer                         ? of_b  // computer players accept any time
                                                                          : of_a;
    return terms;
}

// With equal levels every call draws a new lot, so ask once per game: asking for (a, b) and then
// (b, a) could give both the same colour.
bool IsBlack(World& world, const User& a, const User& b) {
    return LevelOf(a) == LevelOf(b) ? world.Random(0, 1) == 1 : LevelOf(a) < LevelOf(b);
}

// Each player chooses how far from their own rank to play. The narrower choice counts.
static bool Suit(const User& a, const User& b) {
    // With choices of 0 and 2, only equal levels suit.
    const int most = std::min(a.account->record.match_type, b.account->record.match_type);
    return Distance(a, b) <= most;
}

bool AreClose(const Account& a, const Account& b) {
    return a.is_computer || b.is_computer || std::abs(LevelOf(a.record.rank) - LevelOf(b.record.rank)) <= kFarthest;
}

// Somebody still in the room of the ended game passes whatever InGame and away_kind say. Anybody
// else is refused while in a game and, for a rated game, also while away_kind is 0 or more. The
// time in awaited_until holds for both.
bool CanBegin(World& world, const User& user, bool rated, const Room* ended) {
    const bool looks = ended && user.room == ended;  // at the result; an app in the background may still answer later
    if (!looks && (InGame(world, user) || (rated && user.away_kind >= 0))) return false;
    return Clock::Now() >= user.awaited_until;
}

static bool HaveBlocked(const Account& a, const Account& b) { return Contains(a.blocked, b) || Contains(b.blocked, a); }

static void Pair(World& world, User& a, User& b) {
    const Terms terms = TermsFor(world, a, b);
    IsBlack(world, a, b) ? OpenRoom(world, a, b, terms) : OpenRoom(world, b, a, terms);
}

// Does nothing if the other seat belongs to a computer player. A further suspension replaces the
// end time, so the times do not add up.
void Suspend(World& world, const Room& room, int seat) {
    static constexpr double kSeconds = 300;
    if (!room.seats[1 - seat].account->is_computer)
        world.suspended[room.seats[seat].account->Key()] = Clock::Now() + kSeconds;
}

// An entry whose time has passed counts as none, so nothing has to remove it here.
bool IsSuspended(const World& world, const Account& account) {
    const auto found = world.suspended.find(account.Key());
    return found != world.suspended.end() && Clock::Now() < found->second;
}

void MatchMissed(World& world, const Room& room) {
    for (int seat : {0, 1}) {
        if (!HasMissed(room, seat)) continue;
        Suspend(world, room, seat);
        User* other = room.seats[1 - seat].user;
        if (!other) continue;
        SendNotice(*other, Notice::OpponentMissing);
        if (!room.rated) other->offers_of_strangers.Take();
    }
}

// Needs a rated room without a title and a person in the other seat. The checks and the search
// come before the first change, so on false the seats and terms are as they were.
bool SendComputerPlayer(World& world, Room& room, int seat) {
    User* there = room.seats[1 - seat].user;
    if (!room.rated || room.title >= 0 || !there || there->account->is_computer) return false;
    User* player = FindComputerPlayer(world, *there);
    if (!player) return false;
    // Suspend reads both seats, so it must run before the late user is taken out and the seats may
    // swap.
    if (HasMissed(room, seat)) Suspend(world, room, seat);
    if (User* late = std::exchange(room.seats[seat].user, nullptr)) DismissFrom(world, room, *late);
    const Terms terms = TermsFor(world, *there, *player);
    room.handicap = terms.handicap;
    room.main_seconds = terms.main_seconds;
    // Seat 0 is black's. In an even game the newcomer keeps the colour of the free seat; with a
    // handicap the weaker must have seat 0. If a person of level 12 sits there and a computer
    // player of level 10 comes to seat 1, the seats are swapped and seat becomes 0.
    if (terms.handicap > 0 && IsBlack(world, *player, *there) != (seat == 0)) {
        std::swap(room.seats[0], room.seats[1]);
        seat = 1 - seat;
    }
    TakeToSeat(world, room, seat, *player);
    return true;
}

// Two people are paired only if both are suspended, or neither is.
static User* FindPerson(World& world, const std::vector<User*>& waiting, const User& user) {
    // The list was made before the first pairing of this tick, so the flag is read again: somebody
    // in it may have found a game since.
    const auto suits = [&](const User* other) {
        return other != &user && other->waiting && Suit(user, *other) && !HaveBlocked(*user.account, *other->account) &&
               IsSuspended(world, *user.account) == IsSuspended(world, *other->account) &&
               CanBegin(world, *other, true);
    };
    const auto found = std::ranges::find_if(waiting, suits);
    return found == waiting.end() ? nullptr : *found;
}

// Works in two passes: the first brings the waiting flags up to date, the second opens rooms. So
// no room is opened while world.users is being walked.
void TickMatching(World& world, double now) {
    std::vector<User*> waiting;
    for (const auto& [number, user] : world.users) {
        if (user->account->is_computer) continue;
        // Starts one search without a request. A user first seen here at 100 s is waiting from 102
        // s on.
        if (world.options.match_at_login && !user->room && !user->matched_at_login) {
            if (user->waiting_since == 0) user->waiting_since = now;
            user->waiting = now - user->waiting_since >= kLoginSeconds;
        }
        if (user->waiting && !CanPayForGame(*user->account)) {  // the last coin was spent during the search
            OnMatchDelete(world, *user);
            // Without this, the block above would start the search again on the next tick.
            user->matched_at_login = true;
            Send(*user, MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{MATCH_TOO_FEW_COINS, 0});
        }
        if (user->waiting) waiting.push_back(user.get());
    }
    // Stable, so users with equal times keep their order from world.users.
    std::ranges::stable_sort(waiting, {}, &User::waiting_since);
    for (User* user : waiting) {
        if (!user->waiting || !CanBegin(world, *user, true)) continue;
        const double waited = now - user->waiting_since;
        User* other = FindPerson(world, waiting, *user);
        // After a search begun by match_at_login, the time before the flag turned true counts too,
        // so about one of the three seconds is left.
        if (!other && waited >= kComputerAfter) other = FindComputerPlayer(world, *user);
        if (!other) continue;
        user->matched_at_login = other->matched_at_login = true;
        Pair(world, *user, *other);
    }
}

static int Refusal(World& world, const User& user) {
    if (!CanPayForGame(*user.account)) return MATCH_TOO_FEW_COINS;
    return InGame(world, user) ? MATCH_IN_GAME : 0;
}

void OnMatchRegist(World& world, User& user, const AUTO_MATCH_REGIST&) {
    if (const int refusal = Refusal(world, user)) {
        Send(user, MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{refusal, 0});
        return;
    }
    // A repeated request keeps the old start time, and with it the place in the order.
    if (user.waiting) return;
    user.waiting = true;
    user.waiting_since = Clock::Now();
    world.UserChanged(user.number);
}

void OnMatchDelete(World& world, User& user) {
    // A match may have been found, but the client cancelled before it heard of that: it leaves the match.
    const Room* room = user.room;
    // Once the user is ready, or in a title match, cancelling does not leave the room.
    if (room && room->stage == kGathering && room->rated && room->title < 0 && SeatOf(*room, user) >= 0 && !user.ready)
        return OnRoomLeave(world, user, {});
    if (!user.waiting) return;
    user.waiting = false;
    world.UserChanged(user.number);
}

// The number is the largest difference that Suit will accept for this player. Values outside 0 to
// 2 are dropped without an answer, so the cast below loses nothing.
void OnMatchType(World& world, User& user, const int32_t& type) {
    if (type < 0 || type > kFarthest) return;
    world.accounts.Change(*user.account).record.match_type = static_cast<uint8_t>(type);
    Send(user, MSG_MATCH_TYPE, type);
}
