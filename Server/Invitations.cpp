/*
 * Carries an offer of a game from one player to another until it is accepted, ended or out of
 * time. Open offers live in world.invitations, and Invite adds one only after Check has found both
 * players free of any other offer, which the lookups here rely on. ChangeInvitation turns an offer
 * round in place, so that the asker now has to answer. AcceptInvitation checks both players again,
 * takes the offer out and opens a room. The other ways out lead through End, which removes the
 * offer and tells whoever did not end it.
 */
#include "Server/Invitations.h"

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"

// Counted from Invitation::since, which new terms set afresh: an offer made at 100 and changed at
// 150 is open until 210.
static constexpr double kAnswerSeconds = 60;
static constexpr double kPause = 1;  // seconds between two offers to one player, so that nobody can be flooded

static S_FRIEND_MATCH_INFO MatchRecord(int kind, const Invitation& offer, const Account& sender, const Account& other) {
    S_FRIEND_MATCH_INFO info{};
    info.kind = static_cast<int8_t>(kind);
    info.handicap = static_cast<uint8_t>(offer.terms.handicap);
    info.color = static_cast<uint8_t>(offer.terms.color);
    info.time_index = static_cast<uint8_t>(offer.terms.time_index);
    Put(info.nickname, sender.Name());
    Put(info.friend_nickname, other.Name());
    // The color is the sender's. Any other than COLOR_BLACK puts the other player first, even
    // COLOR_DRAWN, so the seats settle nothing while the color is still to be drawn.
    Put(info.first_seat, offer.terms.color == COLOR_BLACK ? sender.Name() : other.Name());
    Put(info.second_seat, offer.terms.color == COLOR_BLACK ? other.Name() : sender.Name());
    Put(info.user_id, sender.PublicId());
    Put(info.friend_id, other.PublicId());
    return info;
}

// Matches either side of the offer, so callers compare `from` or `to` themselves to learn which
// side the account is on. The pointer leads into the vector and is void once an offer is added or
// erased.
static Invitation* FindInvitation(World& world, const Account& account) {
    for (Invitation& one : world.invitations)
        if (one.from == account.Key() || one.to == account.Key()) return &one;
    return nullptr;
}

// Users who play or watch a game have no way to answer an offer.
static bool IsFree(World& world, const User& user) { return !user.room && CanBegin(world, user, false); }

// A refusal holds for a while, and a stranger's offer never ends a search for a game.
static INVITATION CheckStranger(World& world, const User& asked, const Account& stranger) {
    const auto refused = asked.refused_games.find(stranger.Key());
    // The entry holds the time at which the refusal lapses. An old entry stays in the map and no
    // longer counts.
    const bool has_refused = refused != asked.refused_games.end() && Clock::Now() < refused->second;
    if (has_refused || IsSuspended(world, stranger)) return INVITATION_TOO_OFTEN;
    // This only asks whether there is room for one more offer. CountOffer takes the place when the
    // offer ends.
    return asked.waiting || !asked.offers_of_strangers.IsFree() ? INVITATION_BUSY : INVITATION_NEW;
}

// Gives the first reason against an offer, or INVITATION_NEW if there is none. It changes nothing,
// so it can be asked again for the same answer. An unknown account (null) counts as offline, and
// after that test friend_account can be used freely.
static INVITATION Check(World& world, const User& user, const Account* friend_account) {
    const Account& own = *user.account;
    const User* other = friend_account ? world.FindOnline(*friend_account) : nullptr;
    if (friend_account && Contains(friend_account->blocked, own)) return INVITATION_BLOCKED;  // online or not
    if (!other || other == &user) return INVITATION_OFFLINE;
    const int option = friend_account->record.friend_option;
    if (option == FROM_NOBODY || (option == FROM_FRIENDS && !Contains(friend_account->friends, own)))
        return INVITATION_TAKES_NONE;
    if (!IsFree(world, *other)) return Plays(*other) ? INVITATION_PLAYS : INVITATION_BUSY;
    if (!CanPayForGame(own) || !CanPayForGame(*friend_account)) return INVITATION_TOO_FEW_COINS;
    // INVITATION_TWICE is for the user's own offer to this player. If the other player has asked
    // the user, the answer is INVITATION_BUSY, and OnFriendMatch sorts that case out.
    if (const Invitation* open = FindInvitation(world, *friend_account))
        return open->from == own.Key() ? INVITATION_TWICE : INVITATION_BUSY;
    if (FindInvitation(world, own) || !IsFree(world, user) || Clock::Now() < other->offers_from) return INVITATION_BUSY;
    // The list of the player who is asked decides: having them on one's own list does not help.
    const bool is_stranger = !friend_account->is_computer && !Contains(friend_account->friends, own);
    return is_stranger ? CheckStranger(world, *other, own) : INVITATION_NEW;
}

static std::optional<FriendTerms> ReadTerms(const S_FRIEND_MATCH_INFO& request) {
    // AcceptInvitation uses time_index to look up FRIEND_MINUTES without another test, so a value
    // past its end must stop here.
    if (request.handicap > 9 || request.color > COLOR_WHITE || request.time_index >= std::size(FRIEND_MINUTES))
        return std::nullopt;
    return FriendTerms{request.handicap, request.color, request.time_index};
}

// Sends the offer to the player who is asked, and a confirmation to the player who asks.
static void SendOffer(World& world, const User& sender, const Invitation& offer) {
    const Account* other = world.accounts.ByKey(offer.to);
    User* other_user = other ? world.FindOnline(*other) : nullptr;
    if (!other_user) return;
    // Until then Check answers INVITATION_BUSY to everybody: after an offer at 100.0, one at 100.5
    // is refused and one at 101.0 is not.
    other_user->offers_from = Clock::Now() + kPause;
    Send(*other_user, MSG_FRIEND_MATCH_NTF,
         MatchRecord(offer.changed ? INVITATION_CHANGED : INVITATION_NEW, offer, *sender.account, *other));
    Send(sender, MSG_FRIEND_MATCH_NTF,
         MatchRecord(offer.changed ? INVITATION_CHANGE_SENT : INVITATION_SENT, offer, *sender.account, *other));
}

bool Invite(World& world, const User& user, const Account& other, const FriendTerms& terms) {
    if (Check(world, user, &other) != INVITATION_NEW) return false;
    world.invitations.push_back(
        {.from = user.account->Key(), .to = other.Key(), .terms = terms, .since = Clock::Now()});
    SendOffer(world, user, world.invitations.back());
    return true;
}

// Users who watch a game or play alone cannot be asked. So a notice tells them that a friend is waiting, unless it
// would cover the result of their own game.
static void TellMissedOffer(User& asked, const Account& sender) {
    // Someone with a seat still has a result to see, while a spectator has a room but no seat.
    if ((asked.room && SeatOf(*asked.room, asked) >= 0) || sender.is_computer) return;
    if (!Contains(asked.account->friends, sender) || !asked.missed_offers.IsFree()) return;
    asked.missed_offers.Take();
    SendNotice(asked, Notice::OfferMissed, sender.Name());
}

void OnFriendMatch(World& world, User& user, const S_FRIEND_MATCH_INFO& request) {
    const Account* other = world.accounts.ByPublicId(Str(request.friend_id));
    // The name counts only when the id finds nobody. If both fail, `other` stays null and Check
    // reports the player as offline.
    if (!other) other = world.accounts.ByName(Str(request.friend_nickname));
    const auto terms = ReadTerms(request);
    if (terms && other && Invite(world, user, *other, *terms)) return;
    const Invitation* open = FindInvitation(world, *user.account);
    if (open && other && open->from == other->Key()) return;  // both have asked: the opponent's offer is on its way
    S_FRIEND_MATCH_INFO refusal{};
    // Invite says only that it refused, so Check runs again for the reason. A refused Invite has
    // changed nothing.
    refusal.kind = static_cast<int8_t>(terms ? Check(world, user, other) : INVITATION_FAILED);
    Send(user, MSG_FRIEND_MATCH_NTF, refusal);
    if (refusal.kind != INVITATION_BUSY) return;
    // INVITATION_BUSY comes from Check only after it has found the other player online, so neither
    // `other` nor `asked` is null here.
    if (User* asked = world.FindOnline(*other); asked->room) TellMissedOffer(*asked, *user.account);
}

void ChangeInvitation(World& world, const User& user, const FriendTerms& terms) {
    Invitation* offer = FindInvitation(world, *user.account);
    // Only the player who is asked may change the terms. As the sides are then swapped, the same
    // player cannot do so again before the other has answered with new terms.
    if (!offer || offer->to != user.account->Key()) return;
    *offer = {.from = offer->to, .to = offer->from, .terms = terms, .changed = true, .since = Clock::Now()};
    SendOffer(world, user, *offer);
}

void OnFriendMatchChange(World& world, User& user, const S_FRIEND_MATCH_INFO& request) {
    if (const auto terms = ReadTerms(request)) ChangeInvitation(world, user, *terms);
}

// Counts an offer of a stranger that one of the two has ended. If the terms were changed, both were interested, and it
// does not count.
static void CountOffer(World& world, const Invitation& offer, const User& ended_by) {
    static constexpr double kAgainSeconds = 60;
    const Account* to = world.accounts.ByKey(offer.to);
    User* asked = to && !offer.changed ? world.FindOnline(*to) : nullptr;
    // Friends are not limited, so their offers leave no trace here.
    if (!asked || std::ranges::count(to->friends, offer.from) > 0) return;
    asked->offers_of_strangers.Take();
    // An offer that its sender withdraws uses up a place as well, but only a refusal by the asked
    // player shuts the sender out for a minute.
    if (&ended_by == asked) asked->refused_games[offer.from] = Clock::Now() + kAgainSeconds;
}

// Tells both players that the offer has ended, except `ended_by`. `busy`: the app of that player could not show the
// offer.
static void End(World& world, Invitation offer, const User* ended_by, bool busy = false) {
    // Offers that ran out or became impossible have no `ended_by` and are not counted, nor are
    // those that the app could not show.
    if (ended_by && !busy) CountOffer(world, offer, *ended_by);
    std::erase_if(world.invitations, [&](const Invitation& one) { return one.to == offer.to; });
    // Goes round twice with the sides swapped, so that each player gets a record that names the
    // other as the sender. Without `ended_by` both are told.
    for (const auto& [sender, receiver] : {std::pair{offer.from, offer.to}, {offer.to, offer.from}}) {
        const Account *from = world.accounts.ByKey(sender), *to = world.accounts.ByKey(receiver);
        const User* user = from && to ? world.FindOnline(*to) : nullptr;
        if (!user || user == ended_by) continue;
        if (busy && receiver == offer.from)
            Send(*user, MSG_FRIEND_MATCH_NTF, MatchRecord(INVITATION_BUSY, offer, *from, *to));
        else
            Send(*user, MSG_FRIEND_MATCH_NO, MatchRecord(0, offer, *from, *to));
    }
}

// The terms are those that the server has kept, not those that the client sends back.
void AcceptInvitation(World& world, User& user) {
    const Invitation* open = FindInvitation(world, *user.account);
    if (!open || open->to != user.account->Key()) return;
    // A copy, since the erase below would leave `open` dangling.
    const Invitation offer = *open;
    const Account* asker = world.accounts.ByKey(offer.from);
    User* other = asker ? world.FindOnline(*asker) : nullptr;
    const auto can_play = [&](const User& one) { return IsFree(world, one) && CanPayForGame(*one.account); };
    // Things may have changed since the offer was made, such as the coins or a game begun
    // meanwhile. Here both players are told, also the one who has just accepted.
    if (!other || !can_play(*other) || !can_play(user)) return End(world, offer, nullptr);
    // The offer goes before the room opens. Otherwise TickInvitations would find its players in a
    // room and report a refusal.
    std::erase_if(world.invitations, [&](const Invitation& one) { return one.to == offer.to; });
    Terms terms;
    terms.rated = false;
    terms.handicap = offer.terms.handicap;
    terms.main_seconds =
        world.options.main_seconds > 0 ? world.options.main_seconds : 60 * FRIEND_MINUTES[offer.terms.time_index];
    // The color belongs to `from`, who is the last to have set the terms: if they chose
    // COLOR_WHITE, the player who accepts gets black.
    const bool asker_is_black =
        offer.terms.color == COLOR_DRAWN ? world.Random(0, 1) == 1 : offer.terms.color == COLOR_BLACK;
    asker_is_black ? OpenRoom(world, *other, user, terms) : OpenRoom(world, user, *other, terms);
}

void OnFriendMatchOk(World& world, User& user, const S_FRIEND_MATCH_INFO&) { AcceptInvitation(world, user); }

void DropInvitations(World& world, const User& user) {
    if (const Invitation* offer = FindInvitation(world, *user.account)) End(world, *offer, &user);
}

void TickInvitations(World& world, double now) {
    // Milder than IsFree: being online and in no room is enough to keep an offer open.
    const auto is_free = [&](uint64_t key) {
        const Account* account = world.accounts.ByKey(key);
        const User* user = account ? world.FindOnline(*account) : nullptr;
        return user && !user->room;
    };
    // Loops over a copy, because End erases from the vector itself.
    for (const Invitation& offer : std::vector(world.invitations))
        if (now - offer.since > kAnswerSeconds || !is_free(offer.from) || !is_free(offer.to))
            End(world, offer, nullptr);
}

void OnFriendMatchNo(World& world, User& user, const S_FRIEND_MATCH_INFO& refusal) {
    const Invitation* offer = FindInvitation(world, *user.account);
    if (!offer) return;
    const bool is_asked = offer->to == user.account->Key();  // a player who withdraws an offer is not busy
    const bool busy = is_asked && refusal.kind == INVITATION_BUSY;
    // Looked up before End, after which `offer` points to an erased element.
    const Account* sender = world.accounts.ByKey(offer->from);
    End(world, *offer, &user, busy);
    if (busy && sender) TellMissedOffer(user, *sender);
}
