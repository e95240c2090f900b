// How a title match begins. The challenger wanted it, so he is called first, and the holder only to a board at which
// somebody waits for him:
//
//   reserved            Nobody is called. Whoever of the two is free while the other's game comes to its end begins no
//                       other rated game: he is told so, and for one match that takes ten minutes at most, all in all.
//                       Earlier he would wait in vain, and plays on. The next game of who is awaited is this one,
//                       whatever he would like to play.
//   challenger called   He sits down, or has missed the match: his place is lost, and he has a pause.
//   holder called       He sits down, or has missed the match: twice in a row, and the title is the challenger's.
//                       A challenger who does not wait for him has missed it himself. A holder who has just gone has
//                       not, unless that happens again and again.
//   playing             The result decides (GameEnd.cpp).
//
// Whoever has been called is spared for ten minutes, so that nobody is called away for nothing again and again. Only
// who has lost a match may have the next one at once.
#include <algorithm>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/House.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"

static constexpr double kSpared = 600;  // so long after a call he is not called again
static constexpr double kHolds = 1;     // a promise or a wait ends after so long, unless it is renewed
enum { kChallenger, kHolder };          // their seats

// --- Who can come ---

// Players are called from wherever they are: their apps take them there from every screen. Only the end of a game, and
// a look at its result, comes first. Games of the house that nobody watches end at once.
static bool IsBusy(World& world, const User& user, double now) {
    static constexpr double kResultSeconds = 20;
    if (FindLostGame(world, *user.account)) return true;
    const Room* room = user.room;
    if (!room || SeatOf(*room, user) < 0) return false;
    if (user.account->house) return room->title >= 0 || IsAttended(*room);
    return room->stage != kOver || now < room->over_at + kResultSeconds;
}

static bool PlaysOn(World& world, const User& user, double now) {
    return InGame(world, user) && (!user.account->house || IsBusy(world, user, now));
}

// His game is likely to end within the ten minutes that the other one has for him. Most have about 200 moves; their
// pace so far tells little more.
static bool IsWorthWaitingFor(World& world, const User& user) {
    static constexpr size_t kLate = 120;
    return !InGame(world, user) || (user.room && user.room->moves.size() >= kLate);
}

static bool IsSpared(World& world, const User& user, double now) {
    return !user.account->house && now < world.attendance[user.account->Key()].spared_until;
}

// An app that starts, or lies in the background, takes him nowhere.
bool HearsCalls(const User& user) { return user.account->house || (user.lists != User::kNone && user.away_kind < 0); }

// Anybody can say that of his app: a holder is called all the same after the longest time that one stays away.
static bool IsDeaf(User& holder, double now) {
    static constexpr double kLongest = 660;
    if (HearsCalls(holder))
        holder.deaf_since = 0;
    else if (holder.deaf_since == 0)
        holder.deaf_since = now;
    return holder.deaf_since > 0 && now - holder.deaf_since < kLongest;
}

// Who has lost his rank meanwhile plays for no title.
static void DropUnfit(World& world, Title& title) {
    for (const uint64_t key : std::vector(title.queue)) {
        const Account* account = world.accounts.ByKey(key);
        if (account && account->record.rank == kHighestRank) continue;
        std::erase(title.queue, key);
        LosePlace(world, key);
    }
}

// The first of the queue who plays no game, or else whose game is worth waiting for; the others keep their places.
static User* FindChallenger(World& world, const Title& title, double now) {
    User* awaited = nullptr;
    for (const uint64_t key : title.queue) {
        User* user = world.FindOnLine(*world.accounts.ByKey(key));
        if (!user || !HearsCalls(*user) || IsSpared(world, *user, now) || !CanPayForGame(*user->account) ||
            HasPause(world, *user->account))
            continue;
        if (!PlaysOn(world, *user, now)) return user;
        if (!awaited && IsWorthWaitingFor(world, *user)) awaited = user;
    }
    return awaited;
}

// --- The steps ---

// Makes the title match his next game. The promise holds for a moment, and is renewed as long as it is true.
static void Promise(User& user, double now) { user.promised_until = now + kHolds; }

void SayWhoIsAwaited(const User& user) {
    if (Clock::Now() >= user.waits_until) return;
    SendNotice(user, user.account->record.fame_title ? Notice::ChallengerAwaited : Notice::HolderAwaited);
}

// Keeps him from rated games until the other one of his match has ended his game, if that is worth his time.
static void Wait(World& world, User& user, const User& other, double now) {
    static constexpr double kPatience = 600;
    if (!IsBusy(world, other, now)) return Promise(user, now);
    double& waited = world.attendance[user.account->Key()].waited;
    if (waited >= kPatience || !IsWorthWaitingFor(world, other)) return;
    const bool waits = now < user.waits_until;
    if (waits) waited += now - (user.waits_until - kHolds);
    user.waits_until = now + kHolds;
    if (!waits) SayWhoIsAwaited(user);
}

static void Call(World& world, Room& room, int seat, User& user) {
    world.attendance[user.account->Key()].spared_until = Clock::Now() + kSpared;
    TakeToSeat(world, room, seat, user);
}

static void CallChallenger(World& world, int index, User& holder, User& challenger) {
    static constexpr double kOnHisWay = 5;  // no longer does the holder's search wait for him
    const uint64_t key = challenger.account->Key();
    FreeHousePlayers(world, holder.account->Key(), key);
    if (Plays(holder) || Plays(challenger)) return;
    Terms terms;
    terms.title = index;
    if (world.options.main_seconds > 0) terms.main_seconds = world.options.main_seconds;
    Room* room = MakeRoom(world, challenger, holder, terms);
    if (!room) return;
    TITLE_MATCH_STATE state{};
    state.star_count = std::min<int>(holder.account->record.stars_9dan, 4);  // the room shows one more, up to five
    for (const auto& [number, user] : world.users) Send(*user, MSG_TITLE_MATCH_STATE_NTF, state);
    Title& title = world.titles[index];
    std::erase(title.queue, key);
    title.challenger = key;
    world.accounts.Change(*challenger.account).challenged_at = Clock::WallTime();
    holder.promised_until = Clock::Now() + kOnHisWay;
    Call(world, *room, kChallenger, challenger);
    if (challenger.ready || holder.account->house) CallHolder(world, *room);  // the house needs no time to sit down
}

void CallHolder(World& world, Room& room) {
    User* holder = world.FindOnLine(*room.seats[kHolder].account);
    const double now = Clock::Now();
    if (!holder || IsBusy(world, *holder, now) || IsDeaf(*holder, now)) return CloseRoom(world, room);
    world.attendance[holder->account->Key()].evaded = 0;
    Call(world, room, kHolder, *holder);
}

// What a room has decided is undone when it cannot be stored, but not that the room has closed.
static void TickMatch(World& world, int index) {
    const auto is_open = [&](const auto& entry) {
        return entry.second->title == index && entry.second->stage != kOver;
    };
    if (std::ranges::none_of(world.rooms, is_open)) TitleMatchOver(world, index, 0);
}

static void TickTitle(World& world, int index, double now) {
    Title& title = world.titles[index];
    if (title.challenger) return TickMatch(world, index);
    if (title.queue.empty() || now < title.match_at) return;
    DropUnfit(world, title);
    const Account* account = world.accounts.ByKey(title.holder);
    User* holder = account ? world.FindOnLine(*account) : nullptr;
    if (!holder || IsSpared(world, *holder, now)) return;
    const bool is_deaf = IsDeaf(*holder, now);
    User* challenger = FindChallenger(world, title, now);
    if (!challenger) return;
    const bool holder_plays = PlaysOn(world, *holder, now), challenger_plays = PlaysOn(world, *challenger, now);
    if (challenger_plays && (holder_plays || is_deaf)) return;
    if (is_deaf) return Promise(*holder, now);
    if (!IsBusy(world, *holder, now) && !IsBusy(world, *challenger, now))
        return CallChallenger(world, index, *holder, *challenger);
    holder_plays ? Promise(*holder, now) : Wait(world, *holder, *challenger, now);
    challenger_plays ? Promise(*challenger, now) : Wait(world, *challenger, *holder, now);
}

void TickTitles(World& world, double now) {
    for (int i = 0; i < FAME_TITLES; ++i) TickTitle(world, i, now);
}

void AnnounceTitleMatch(World& world, const Room& room) {
    const Account &challenger = *room.seats[kChallenger].account, &holder = *room.seats[kHolder].account;
    for (const Seat& seat : room.seats) {
        Attendance& own = world.attendance[seat.account->Key()];
        if (!own.new_patience.IsFree()) continue;
        own.new_patience.Take();
        own.waited = 0;
    }
    TITLE_MATCH_INFO info{};
    Put(info.name_1, holder.Name());
    Put(info.name_2, challenger.Name());
    info.title = static_cast<int8_t>(room.title);
    info.defences = holder.title_defences;
    info.room_number = room.number;
    info.games_1 = holder.record.games;
    info.wins_1 = holder.record.wins;
    info.games_2 = challenger.record.games;
    info.wins_2 = challenger.record.wins;
    for (const auto& [number, user] : world.users)
        if (!user->room) Send(*user, MSG_TITLE_MATCH_NTF, info);
}

// A line fails when it likes, also in the moment in which a challenger sits down. Whoever sees to it that his is never
// there then would keep his title for ever. A challenger who takes his time may have waited for that moment.
static bool HasEvaded(World& world, const Room& room) {
    static constexpr double kAtOnce = 5, kForgottenAfter = 3600;
    static constexpr int kInnocent = 3;
    const Seat &challenger = room.seats[kChallenger], &holder = room.seats[kHolder];
    const double now = Clock::Now();
    if (!challenger.came || holder.called_at > 0 || now > challenger.called_at + kAtOnce) return false;
    Attendance& own = world.attendance[holder.account->Key()];
    if (now > own.spared_until + kForgottenAfter) own.evaded = 0;
    own.spared_until = now + kSpared;
    return ++own.evaded > kInnocent;
}

// A challenger who is not to blame comes first again.
void TitleMatchMissed(World& world, const Room& room) {
    Title& title = world.titles[room.title];
    const Account &challenger = *room.seats[kChallenger].account, &holder = *room.seats[kHolder].account;
    const bool stays_away = HasMissed(room, kChallenger) || !CanPay(room, kChallenger);
    if (HasMissed(room, kHolder) || HasEvaded(world, room)) {
        if (title.warned && world.Atomically([&] { TitleMatchOver(world, room.title, challenger.Key()); })) return;
        title.warned = true;
        Tell(world, holder, Notice::TitleMissed);
    }
    TitleMatchOver(world, room.title, 0);
    if (stays_away) {
        std::erase(title.queue, challenger.Key());
        TakePause(world, challenger);
        LosePlace(world, challenger.Key());
        if (room.seats[kHolder].called_at > 0) Tell(world, holder, Notice::OpponentMissing);
    } else if (!room.seats[kHolder].came) {
        Tell(world, challenger, Notice::OpponentMissing);
    }
}
