#include "Server/Friends.h"

#include <algorithm>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr size_t kFriendsMost = 100;

enum RequestsFrom { kEverybody = 0, kFriends = 1, kNobody = 2 };  // USER_RECORD.friend_option

bool Contains(const std::vector<uint64_t>& keys, const Account& account) {
    return std::find(keys.begin(), keys.end(), account.Key()) != keys.end();
}

// --- The two lists ---

static MYFRIEND_REGIST_INFO FriendRecord(World& world, const Account& account) {
    enum { kOnLine = 1, kInGame = 2, kAway = 3 };
    MYFRIEND_REGIST_INFO info{};
    Put(info.user_id, account.PublicId());
    Put(info.nickname, account.Name());
    info.rank = account.record.rank;
    info.avatar = account.record.avatar;
    info.room_number = -1;
    const User* user = world.FindOnLine(account);
    if (!user) return info;
    info.state = user->away_kind >= 0 ? kAway : kOnLine;
    if (user->room && user->room->stage == kPlaying && SeatOf(*user->room, *user) >= 0) {
        info.state = kInGame;
        info.in_game = 1;
        info.room_number = user->room->number;
    }
    return info;
}

static int32_t AddRecords(World& world, const std::vector<uint64_t>& keys, Body& body) {
    int32_t count = 0;
    for (uint64_t key : keys) {
        const Account* account = world.accounts.ByKey(key);
        if (!account) continue;
        body.Add(FriendRecord(world, *account));
        ++count;
    }
    return count;
}

void SendFriendLists(World& world, const Account& account) {
    const User* user = world.FindOnLine(account);
    if (!user) return;
    Body records;
    const int32_t friends = AddRecords(world, account.friends, records);
    const int32_t blocked = AddRecords(world, account.blocked, records);
    Send(*user, MSG_FRIEND_LISTS_RES, Body().Add(friends).Add(blocked).AddBytes(records.Data(), records.Size()));
}

void OnFriendLists(World& world, User& user) {
    SendFriendLists(world, *user.account);
    SendFriendRequests(world, user);
}

void OnFriendList(World& world, User& user) {
    Body records;
    const int32_t friends = AddRecords(world, user.account->friends, records);
    Send(user, MSG_FRIEND_LIST_RES, Body().Add(friends).AddBytes(records.Data(), records.Size()));
}

static void Unfriend(World& world, Account& a, Account& b) {
    std::erase(a.friends, b.Key());
    std::erase(b.friends, a.Key());
    a.changed = b.changed = true;
    SendFriendLists(world, a);
    SendFriendLists(world, b);
}

static void Befriend(World& world, Account& a, Account& b) {
    if (!Contains(a.friends, b)) a.friends.push_back(b.Key());
    if (!Contains(b.friends, a)) b.friends.push_back(a.Key());
    a.changed = b.changed = true;
    SendFriendLists(world, a);
    SendFriendLists(world, b);
}

// --- Requests and blocks ---

enum FriendResult {
    kSent = 11, kBlocked = 12, kNoSuchPlayer = -1, kFriendAlready = -2, kYourself = -3, kListFull = -4,
    kHisListFull = -5, kTakesNone = -6, kHasBlockedYou = -7, kSentAlready = -8
};

static void SendRequest(const Account& from, const User& to) {
    FRIEND_REGIST request{};
    request.kind = 1;
    Put(request.from_nickname, from.Name());
    Put(request.user_id, from.PublicId());
    Put(request.nickname, to.account->Name());
    Send(to, MSG_FRIEND_ASK_NTF, request);
}

void SendFriendRequests(World& world, User& user) {
    for (uint64_t key : user.account->asked_by)
        if (const Account* from = world.accounts.ByKey(key)) SendRequest(*from, user);
}

static FriendResult Ask(World& world, Account& from, Account* to) {
    if (!to) return kNoSuchPlayer;
    if (to == &from) return kYourself;
    if (Contains(from.friends, *to)) return kFriendAlready;
    if (from.friends.size() >= kFriendsMost) return kListFull;
    if (to->friends.size() >= kFriendsMost || to->asked_by.size() >= kFriendsMost) return kHisListFull;
    if (Contains(to->blocked, from)) return kHasBlockedYou;
    if (to->record.friend_option == kNobody) return kTakesNone;
    if (Contains(to->asked_by, from)) return kSentAlready;
    if (to->house) return kSent;
    to->asked_by.push_back(from.Key());
    to->changed = true;
    if (const User* user = world.FindOnLine(*to)) SendRequest(from, *user);
    return kSent;
}

static void SendResult(const User& user, int result) {
    FRIEND_RESULT answer{};
    answer.result = static_cast<int8_t>(result);
    Send(user, MSG_FRIEND_REGIST_RES, answer);
}

enum { kByNickname = 1, kById = 2 };

void OnFriendRegist(World& world, User& user, const FRIEND_REGIST& request) {
    if (request.kind == kById) {
        if (Account* other = world.accounts.ByPublicId(Str(request.user_id))) Unfriend(world, *user.account, *other);
        return;
    }
    Account* other = world.accounts.ByName(Str(request.nickname));
    const FriendResult result = Ask(world, *user.account, other);
    SendResult(user, result);
    if (result == kSent && other->house) Befriend(world, *user.account, *other);  // the house likes everybody
}

void OnFriendAnswer(World& world, User& user, const FRIEND_REGIST& answer) {
    Account* asker = world.accounts.ByName(Str(answer.from_nickname));
    if (!asker || std::erase(user.account->asked_by, asker->Key()) == 0) return;
    user.account->changed = true;
    if (answer.accept == 1) Befriend(world, *user.account, *asker);
}

void OnFriendBlock(World& world, User& user, const FRIEND_REGIST& request) {
    Account& own = *user.account;
    if (request.kind == kById) {
        if (const Account* other = world.accounts.ByPublicId(Str(request.user_id))) std::erase(own.blocked, other->Key());
        own.changed = true;
        return SendFriendLists(world, own);
    }
    Account* other = world.accounts.ByName(Str(request.nickname));
    if (!other || other == &own || own.blocked.size() >= kFriendsMost)
        return SendResult(user, !other ? kNoSuchPlayer : other == &own ? kYourself : kListFull);
    if (!Contains(own.blocked, *other)) own.blocked.push_back(other->Key());
    std::erase(own.asked_by, other->Key());
    own.changed = true;
    SendResult(user, kBlocked);
    if (Contains(own.friends, *other)) Unfriend(world, own, *other);
    else SendFriendLists(world, own);
}

// --- Games between friends ---

enum InviteResult {
    kAsk = 1, kAskReceipt = 2, kChanged = 3, kChangedReceipt = 4, kOffline = -2, kPlays = -3, kBusy = -5,
    kTooFewCoins = -11, kTakesNoGames = -21, kInvitedAlready = -22, kCannotInvite = -24
};

static S_FRIEND_MATCH_INFO MatchRecord(int kind, const Invitation& offer, const Account& sender, const Account& other) {
    S_FRIEND_MATCH_INFO info{};
    info.kind = static_cast<int8_t>(kind);
    info.handicap = static_cast<uint8_t>(offer.handicap);
    info.color = static_cast<uint8_t>(offer.color);
    info.time_index = static_cast<uint8_t>(offer.time_index);
    Put(info.nickname, sender.Name());
    Put(info.friend_nickname, other.Name());
    Put(info.first_seat, offer.color == 1 ? sender.Name() : other.Name());
    Put(info.second_seat, offer.color == 1 ? other.Name() : sender.Name());
    Put(info.user_id, sender.PublicId());
    Put(info.friend_id, other.PublicId());
    return info;
}

static Invitation* FindInvitation(World& world, const Account& account) {
    for (Invitation& one : world.invitations)
        if (one.from == account.Key() || one.to == account.Key()) return &one;
    return nullptr;
}

static bool IsFree(World& world, const User& user) {
    const bool plays = user.room && user.room->stage != kOver && SeatOf(*user.room, user) >= 0;
    return !plays && !FindLostGame(world, *user.account);
}

static int Check(World& world, const User& user, const Account* friend_account) {
    const Account& own = *user.account;
    const User* other = friend_account ? world.FindOnLine(*friend_account) : nullptr;
    if (!other || other == &user) return kOffline;
    if (Contains(friend_account->blocked, own)) return kCannotInvite;
    const int option = friend_account->record.friend_option;
    if (option == kNobody || (option == kFriends && !Contains(friend_account->friends, own))) return kTakesNoGames;
    if (!IsFree(world, *other)) return kPlays;
    if (!CanPayForGame(own) || !CanPayForGame(*friend_account)) return kTooFewCoins;
    if (const Invitation* open = FindInvitation(world, *friend_account))
        return open->from == own.Key() ? kInvitedAlready : kBusy;
    return FindInvitation(world, own) || !IsFree(world, user) ? kBusy : kAsk;
}

static bool ReadTerms(const S_FRIEND_MATCH_INFO& request, Invitation& offer) {
    if (request.handicap > 9 || request.color > 2 || request.time_index > 2) return false;
    offer.handicap = request.handicap;
    offer.color = request.color;
    offer.time_index = request.time_index;
    return true;
}

void OnFriendMatch(World& world, User& user, const S_FRIEND_MATCH_INFO& request) {
    Account* other = world.accounts.ByPublicId(Str(request.friend_id));
    if (!other) other = world.accounts.ByName(Str(request.friend_nickname));
    Invitation offer;
    const int result = ReadTerms(request, offer) ? Check(world, user, other) : -4;
    if (result != kAsk) {
        S_FRIEND_MATCH_INFO refusal{};
        refusal.kind = static_cast<int8_t>(result);
        return Send(user, MSG_FRIEND_MATCH_NTF, refusal);
    }
    offer.from = user.account->Key();
    offer.to = other->Key();
    offer.since = Clock::Now();
    world.invitations.push_back(offer);
    Send(*world.FindOnLine(*other), MSG_FRIEND_MATCH_NTF, MatchRecord(kAsk, offer, *user.account, *other));
    Send(user, MSG_FRIEND_MATCH_NTF, MatchRecord(kAskReceipt, offer, *user.account, *other));
}

void OnFriendMatchChange(World& world, User& user, const S_FRIEND_MATCH_INFO& request) {
    Invitation* offer = FindInvitation(world, *user.account);
    if (!offer || offer->to != user.account->Key() || !ReadTerms(request, *offer)) return;
    std::swap(offer->from, offer->to);
    const Account* other = world.accounts.ByKey(offer->to);
    const User* other_user = other ? world.FindOnLine(*other) : nullptr;
    if (!other_user) return;
    Send(*other_user, MSG_FRIEND_MATCH_NTF, MatchRecord(kChanged, *offer, *user.account, *other));
    Send(user, MSG_FRIEND_MATCH_NTF, MatchRecord(kChangedReceipt, *offer, *user.account, *other));
}

// The kept offer counts, not what the client sends back.
void AcceptInvitation(World& world, User& user) {
    static constexpr int kMinutes[] = {10, 30, 60};
    const Invitation* open = FindInvitation(world, *user.account);
    if (!open || open->to != user.account->Key()) return;
    const Invitation offer = *open;
    const Account* asker = world.accounts.ByKey(offer.from);
    User* other = asker ? world.FindOnLine(*asker) : nullptr;
    if (!other || !IsFree(world, *other) || !IsFree(world, user)) return DropInvitations(world, user);
    std::erase_if(world.invitations, [&](const Invitation& one) { return one.to == offer.to; });
    Terms terms;
    terms.rated = false;
    terms.handicap = offer.handicap;
    terms.main_seconds = world.options.main_seconds > 0 ? world.options.main_seconds : 60 * kMinutes[offer.time_index];
    const bool asker_is_black = offer.color == 0 ? world.Random(0, 1) == 1 : offer.color == 1;
    asker_is_black ? OpenRoom(world, *other, user, terms) : OpenRoom(world, user, *other, terms);
}

void OnFriendMatchOk(World& world, User& user, const S_FRIEND_MATCH_INFO&) { AcceptInvitation(world, user); }

void DropInvitations(World& world, const User& user) {
    const Account& own = *user.account;
    while (const Invitation* offer = FindInvitation(world, own)) {
        const Account* other = world.accounts.ByKey(offer->from == own.Key() ? offer->to : offer->from);
        const User* other_user = other ? world.FindOnLine(*other) : nullptr;
        if (other_user) Send(*other_user, MSG_FRIEND_MATCH_NO, MatchRecord(0, *offer, own, *other));
        world.invitations.erase(world.invitations.begin() + (offer - world.invitations.data()));
    }
}

void OnFriendMatchNo(World& world, User& user, const S_FRIEND_MATCH_INFO&) { DropInvitations(world, user); }
