/*
 * Keeps each account's friends, blocked users and unanswered requests as lists of account keys,
 * and sends them to clients as records. A request passes through `Ask`, which puts it into the
 * receiver's `asked_by`. If the receiver is online it also enters `untold_requests`, from which
 * `TickFriends` shows one at a time. `OnFriendAnswer` takes it out of `asked_by` and, if accepted,
 * `Befriend` enters each account in the other's list. Friendship is kept mutual, and
 * `TellFriendsOf` relies on that.
 */
#include "Server/Friends.h"

#include <algorithm>
#include <functional>
#include <string_view>
#include <utility>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr size_t kBlockedMost = 100;

bool Contains(const std::vector<uint64_t>& keys, const Account& account) {
    return std::find(keys.begin(), keys.end(), account.Key()) != keys.end();
}

// --- The two lists ---

// To a viewer whom it has blocked, an account always looks offline.
static MYFRIEND_REGIST_INFO FriendRecord(World& world, const Account& viewer, const Account& account) {
    MYFRIEND_REGIST_INFO info{};
    Put(info.user_id, account.PublicId());
    Put(info.nickname, account.Name());
    info.rank = account.record.rank;
    info.avatar = account.record.avatar;
    info.room_number = -1;
    // Name, rank and avatar are filled in before this, so a blocked viewer still gets those. Only
    // the state, the game and the room number stay at their starting values.
    const User* user = world.FindOnline(account);
    if (!user || Contains(account.blocked, viewer)) return info;
    info.state = user->away_kind >= 0 ? FRIEND_AWAY : FRIEND_ONLINE;
    // Someone who only watches a game has no seat, so `SeatOf` is negative and they stay online or
    // away. Playing overrides away.
    if (user->room && user->room->stage == kPlaying && SeatOf(*user->room, *user) >= 0) {
        info.state = FRIEND_PLAYS;
        info.in_game = 1;
        info.room_number = user->room->number;
    }
    return info;
}

// Keys of deleted accounts are skipped, so the count sent to the client must be the one returned
// here and not `keys.size()`. With three keys, one of them deleted, two records are added and 2 is
// returned.
static int32_t AddRecords(World& world, const Account& viewer, const std::vector<uint64_t>& keys, Body& body) {
    int32_t count = 0;
    for (uint64_t key : keys) {
        const Account* account = world.accounts.ByKey(key);
        if (!account) continue;
        body.Add(FriendRecord(world, viewer, *account));
        ++count;
    }
    return count;
}

// `news`: the client has not asked, so the lists are sent only if something in them is new.
static void SendFriendLists(World& world, User& user, bool news) {
    const Account& account = *user.account;
    Body records;
    const int32_t friends = AddRecords(world, account, account.friends, records);
    const int32_t blocked = AddRecords(world, account, account.blocked, records);
    // The hash stands for the records last sent, so that no copy of them has to be kept for each
    // user.
    const size_t told = std::hash<std::string_view>()({records.Data(), records.Size()});
    // Cleared even if nothing is sent below, otherwise `TickFriends` would build the same records
    // again on its next call.
    user.friends_changed = false;
    // The exchange must come first in the condition: `friends_told` has to be updated for lists
    // the client asked for, too.
    if (std::exchange(user.friends_told, told) == told && news) return;
    user.friend_lists.Take();
    Send(user, MSG_FRIEND_LISTS_RES, Body().Add(friends).Add(blocked).AddBytes(records.Data(), records.Size()));
}

void SendFriendLists(World& world, const Account& account) {
    if (User* user = world.FindOnline(account)) SendFriendLists(world, *user, false);
}

void TellFriendsOf(World& world, const User& user) {
    // Only a flag is set, so several changes before the next tick cost one sending.
    for (const uint64_t key : user.account->friends)
        if (const Account* account = world.accounts.ByKey(key); account && !account->is_computer)
            if (User* other = world.FindOnline(*account)) other->friends_changed = true;
}

void OnFriendLists(World& world, User& user) {
    SendFriendLists(world, *user.account);
    SendFriendRequests(world, user);
}

void OnFriendList(World& world, User& user) {
    // This answer leaves `friends_told` alone, so it has no effect on whether `TickFriends` finds
    // something new.
    Body records;
    const int32_t friends = AddRecords(world, *user.account, user.account->friends, records);
    Send(user, MSG_FRIEND_LIST_RES, Body().Add(friends).AddBytes(records.Data(), records.Size()));
}

// The other user gets new lists only if the two were friends: otherwise anybody could make the server send them.
static void Unfriend(World& world, const Account& own, const Account& other) {
    std::erase(world.accounts.Change(own).friends, other.Key());
    SendFriendLists(world, own);
    if (!Contains(other.friends, own)) return;
    std::erase(world.accounts.Change(other).friends, own.Key());
    SendFriendLists(world, other);
}

static void Befriend(World& world, const Account& a, const Account& b) {
    // Runs once in each direction, first adding b to a's list and then a to b's. The lists are
    // sent after the loop, when both are complete.
    for (const auto& [one, other] : {std::pair(&a, &b), std::pair(&b, &a)}) {
        Account& account = world.accounts.Change(*one);
        if (!Contains(account.friends, *other)) account.friends.push_back(other->Key());
        std::erase(account.asked_by, other->Key());  // both may have asked
    }
    SendFriendLists(world, a);
    SendFriendLists(world, b);
    // Holds if exactly one of the two is a computer player; the human one is then passed on.
    if (a.is_computer != b.is_computer) SendComputerGame(world, a.is_computer ? b : a);
}

// --- Requests and blocks ---

static constexpr double kAgainSeconds = 3600;  // seconds after a refusal before the same user can ask again

static void SendRequest(const Account& from, const User& to) {
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    Put(request.from_nickname, from.Name());
    // The client's answer carries this id back, and `OnFriendAnswer` finds the asker by it.
    Put(request.user_id, from.PublicId());
    Put(request.nickname, to.account->Name());
    Send(to, MSG_FRIEND_ASK_NTF, request);
}

void TickFriends(World& world) {
    for (const auto& [number, user] : world.users) {
        if (user->friends_changed && user->IsInLobby() && user->friend_lists.IsFree())
            SendFriendLists(world, *user, true);
        std::vector<uint64_t>& untold = user->untold_requests;
        // The question would end the user's search for a game, so it waits.
        if (untold.empty() || user->waiting || !user->friend_requests.IsFree()) continue;
        const Account* from = world.accounts.ByKey(untold.front());
        // Removed before it is shown, so each request is put to the user once from here. It
        // remains in `asked_by` until it is answered, dropped or the asker is blocked.
        untold.erase(untold.begin());
        // The request may have been answered or withdrawn by a block while it waited.
        if (!from || !Contains(user->account->asked_by, *from)) continue;
        user->friend_requests.Take();
        SendRequest(*from, *user);
    }
}

void SendFriendRequests(World& world, User& user) {
    // All open requests are sent below, so `TickFriends` must not show them a second time.
    user.untold_requests.clear();
    for (uint64_t key : user.account->asked_by)
        if (const Account* from = world.accounts.ByKey(key)) SendRequest(*from, user);
}

// Deleted accounts are removed only from the lists of their friends. In other lists they stay until the list is full.
static bool HasFreePlace(World& world, std::vector<uint64_t>& keys, size_t most) {
    // With 100 blocked keys, three of them of deleted accounts, 97 remain and there is a place
    // again.
    if (keys.size() >= most) std::erase_if(keys, [&](uint64_t key) { return !world.accounts.ByKey(key); });
    return keys.size() < most;
}

static FRIEND_ANSWER Ask(World& world, const Account& from, const Account* to) {
    // Must come first, since the later checks dereference `to`. The first reason that applies is
    // the one the asker is told.
    if (!to) return FRIEND_UNKNOWN;
    if (to == &from) return FRIEND_YOURSELF;
    if (Contains(from.friends, *to)) return FRIEND_ALREADY;
    if (!from.is_computer && from.friends.size() >= FRIENDS_MAX) return FRIEND_LIST_FULL;
    if (!to->is_computer && to->friends.size() >= FRIENDS_MAX) return FRIEND_THEIR_LIST_FULL;
    if (Contains(to->blocked, from)) return FRIEND_HAS_BLOCKED_YOU;
    if (to->record.friend_option == FROM_NOBODY) return FRIEND_TAKES_NONE;
    if (Contains(to->asked_by, from)) return FRIEND_ASKED_BEFORE;
    // Nothing is stored for a computer player: `OnFriendRegist` makes the two friends at once.
    if (to->is_computer) return FRIEND_ASKED;
    User* user = world.FindOnline(*to);
    // Refusals are kept with the online user, not in the account, so they count only while that
    // user is found online.
    if (user && user->refused_friends.contains(from.Key()) && Clock::Now() < user->refused_friends[from.Key()])
        return FRIEND_ASKED_BEFORE;
    std::vector<uint64_t>& asked_by = world.accounts.Change(*to).asked_by;
    if (!HasFreePlace(world, asked_by, FRIENDS_MAX)) {  // the oldest request is dropped
        if (user) std::erase(user->untold_requests, asked_by.front());
        asked_by.erase(asked_by.begin());
    }
    asked_by.push_back(from.Key());
    // A receiver who is offline gets the request from `SendFriendRequests`, which reads
    // `asked_by`.
    if (user) user->untold_requests.push_back(from.Key());
    return FRIEND_ASKED;
}

void AskToBeFriend(World& world, const Account& from, const Account& to) { Ask(world, from, &to); }

static void SendResult(const User& user, FRIEND_ANSWER result) {
    FRIEND_RESULT answer{};
    answer.result = static_cast<int8_t>(result);
    Send(user, MSG_FRIEND_REGIST_RES, answer);
}

void OnFriendRegist(World& world, User& user, const FRIEND_REGIST& request) {
    // The kind selects the action: an id removes a friend, a nickname asks for a new one.
    if (request.kind == BY_ID) {
        if (const Account* other = world.accounts.ByPublicId(Str(request.user_id)))
            Unfriend(world, *user.account, *other);
        return;
    }
    const Account* other = world.accounts.ByName(Str(request.nickname));
    const FRIEND_ANSWER result = Ask(world, *user.account, other);
    SendResult(user, result);
    // `other` cannot be null here, because `Ask` answers `FRIEND_UNKNOWN` for null.
    if (result == FRIEND_ASKED && other->is_computer)
        Befriend(world, *user.account, *other);  // the computer player accepts
}

void OnFriendAnswer(World& world, User& user, const FRIEND_REGIST& answer) {
    const Account* asker = world.accounts.ByPublicId(Str(answer.user_id));  // the name may have changed since
    if (!asker) return;
    std::vector<uint64_t>& asked_by = world.accounts.Change(*user.account).asked_by;
    if (std::erase(asked_by, asker->Key()) == 0) {  // newer requests have replaced it
        // Accepting a request that is gone becomes a request in the other direction.
        if (answer.accept == 1) Ask(world, *user.account, asker);
        return;
    }
    // A refusal at second 1000 holds until second 4600.
    if (answer.accept != 1) user.refused_friends[asker->Key()] = Clock::Now() + kAgainSeconds;
    if (answer.accept != 1 || Contains(asker->blocked, *user.account)) return;
    // Either list may have filled up since the request was made, so the limits of `Ask` are tested
    // again.
    if (user.account->friends.size() >= FRIENDS_MAX) return SendResult(user, FRIEND_LIST_FULL);
    if (!asker->is_computer && asker->friends.size() >= FRIENDS_MAX) return SendResult(user, FRIEND_THEIR_LIST_FULL);
    Befriend(world, *user.account, *asker);
}

void OnFriendBlock(World& world, User& user, const FRIEND_REGIST& request) {
    Account& own = world.accounts.Change(*user.account);
    // An id lifts a block, a nickname sets one.
    if (request.kind == BY_ID) {
        if (const Account* other = world.accounts.ByPublicId(Str(request.user_id)))
            std::erase(own.blocked, other->Key());
        return SendFriendLists(world, own);
    }
    const Account* other = world.accounts.ByName(Str(request.nickname));
    // `HasFreePlace` comes last because it may remove keys from the list, which an invalid request
    // should not cause.
    if (!other || other == &own || !HasFreePlace(world, own.blocked, kBlockedMost))
        return SendResult(user, !other ? FRIEND_UNKNOWN : other == &own ? FRIEND_YOURSELF : FRIEND_LIST_FULL);
    if (!Contains(own.blocked, *other)) own.blocked.push_back(other->Key());
    std::erase(own.asked_by, other->Key());
    SendResult(user, FRIEND_BLOCKED);
    // `Unfriend` sends the lists itself, so in both branches the user gets them once, with the new
    // block already in them.
    if (Contains(own.friends, *other))
        Unfriend(world, own, *other);
    else
        SendFriendLists(world, own);
}
