// How a title match begins. It starts as soon as the holder and a challenger are both free. The challenger is the first
// in the queue who is free, or else the first who is still playing.
//
// Until both are free, they may play other games, except that
//   - while one of them is free, the other can start no game but this match;
//   - a challenger who searches for an opponent waits instead if the holder's game is nearly over, for ten minutes at
//     most.
//
// The challenger asked for the match and is called first. The holder is called only once the challenger sits at the
// board. A challenger who does not come loses the place in the queue; a holder who misses two matches in a row loses
// the title.
#include <algorithm>

#include "Engine/Clock.h"
#include "Server/ComputerPlayers.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"

static constexpr double kApart = 600;  // seconds after a challenger sits down before the next one is called
enum { kChallenger, kHolder };         // their seats

// An app that is starting or in the background cannot take its user to the match.
static bool HearsCalls(const User& user) {
    return user.account->is_computer || (user.lists != User::kNone && user.away_kind < 0);
}

bool CanChallenge(World& world, const Account& account) {
    const User* user = world.FindOnline(account);
    return user && HearsCalls(*user) && account.record.rank == kHighestRank && CanPayForGame(account) &&
           !IsSuspended(world, account);
}

// Whether the user can be called to a title match now. People can be called from any screen, but not during a game, in
// the first seconds of its result, or while a game waits for them to reconnect.
static bool IsFree(World& world, const User& user, double now) {
    static constexpr double kResultSeconds = 20;
    const Room* room = user.room;
    if (user.account->is_computer) return IsAvailable(user);
    if (!room || SeatOf(*room, user) < 0) return !FindLostGame(world, *user.account);
    return room->stage == kOver && now >= room->over_at + kResultSeconds;
}

// The first in the queue who is free, or else the first who is playing. The others keep their places.
static User* FindChallenger(World& world, const Title& title, double now) {
    User* busy = nullptr;
    for (const uint64_t key : title.queue) {
        const Account& account = *world.accounts.ByKey(key);
        if (!CanChallenge(world, account)) continue;
        User* user = world.FindOnline(account);
        if (IsFree(world, *user, now)) return user;
        if (!busy) busy = user;
    }
    return busy;
}

// Keeps the user from starting any game but the title match. TickTitle renews this as long as the opponent is free.
static void Await(User& user, double seconds = 1) { user.awaited_until = Clock::Now() + seconds; }

// Keeps a challenger who is searching for an opponent free while the holder's game is nearly over, or the holder looks
// at its result. Most games last about 200 moves.
static void Wait(User& challenger, const User& holder, double now) {
    static constexpr size_t kLate = 100;
    static constexpr double kPatience = 600;
    const Room* room = holder.room;
    const bool is_worth_it = room && (room->stage == kOver || room->moves.size() >= kLate);
    if (!is_worth_it || !challenger.waiting || now > challenger.waiting_since + kPatience) return;
    if (now >= challenger.awaited_until) SendNotice(challenger, Notice::HolderAwaited);
    Await(challenger);
}

static void CallChallenger(World& world, int index, User& holder, User& challenger) {
    static constexpr double kOnTheWay = 6;  // seconds that the challenger has to sit down, with the holder kept free
    const uint64_t key = challenger.account->Key();
    for (User* player : {&holder, &challenger})
        if (player->account->is_computer) LeaveGame(world, *player);
    if (Plays(holder) || Plays(challenger)) return;
    const Terms terms{.main_seconds = TermsFor(world, challenger, holder).main_seconds, .title = index};
    Room* room = MakeRoom(world, challenger, holder, terms);
    if (!room) return;
    TITLE_MATCH_STATE state{};
    state.star_count = std::clamp(holder.account->record.stars_9dan - 1, 0, 4);  // the client shows one more
    for (const auto& [number, user] : world.users) Send(*user, MSG_TITLE_MATCH_STATE_NTF, state);
    Title& title = world.titles[index];
    std::erase(title.queue, key);
    title.challenger = key;
    Await(holder, kOnTheWay + 1);
    TakeToSeat(world, *room, kChallenger, challenger);
    room->deadline = Clock::Now() + kOnTheWay;
    if (challenger.ready || holder.account->is_computer) CallHolder(world, *room);  // computer players sit down at once
}

void CallHolder(World& world, Room& room) {
    const double now = Clock::Now();
    world.titles[room.title].match_at = now + kApart;
    User* holder = world.FindOnline(*room.seats[kHolder].account);
    const bool is_here = holder && HearsCalls(*holder);
    if (!is_here) room.seats[kHolder].called_at = now;  // gone since the challenger was called: a missed match, too
    if (!is_here || !IsFree(world, *holder, now)) return CloseRoom(world, room);
    TakeToSeat(world, room, kHolder, *holder);
}

// If a result or a cancellation cannot be stored, the title goes back to having a match on, but the room stays closed.
// Such a match ends here, without a winner.
static void TickMatch(World& world, int index) {
    const auto is_open = [&](const auto& entry) {
        return entry.second->title == index && entry.second->stage != kOver;
    };
    if (std::ranges::none_of(world.rooms, is_open)) TitleMatchOver(world, index, 0);
}

static void TickTitle(World& world, int index, double now) {
    const Title& title = world.titles[index];
    if (title.challenger) return TickMatch(world, index);
    if (title.queue.empty() || now < title.match_at) return;
    const Account* account = world.accounts.ByKey(title.holder);
    User* holder = account ? world.FindOnline(*account) : nullptr;
    User* challenger = holder && HearsCalls(*holder) ? FindChallenger(world, title, now) : nullptr;
    if (!challenger) return;
    const bool holder_is_free = IsFree(world, *holder, now), challenger_is_free = IsFree(world, *challenger, now);
    if (holder_is_free && challenger_is_free) return CallChallenger(world, index, *holder, *challenger);
    if (holder_is_free) return Await(*challenger);
    if (!challenger_is_free) return;
    Await(*holder);
    Wait(*challenger, *holder, now);
}

void TickTitles(World& world, double now) {
    for (int i = 0; i < FAME_TITLES; ++i) TickTitle(world, i, now);
}

void AnnounceTitleMatch(World& world, const Room& room) {
    const Account &challenger = *room.seats[kChallenger].account, &holder = *room.seats[kHolder].account;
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

// A challenger who is not to blame returns to the front of the queue.
void TitleMatchMissed(World& world, const Room& room) {
    Title& title = world.titles[room.title];
    const Seat &challenger = room.seats[kChallenger], &holder = room.seats[kHolder];
    const bool waits = challenger.user && challenger.came && CanPay(room, kChallenger);
    if (waits && holder.called_at > 0 && !holder.came) {
        if (title.warned && world.Atomically([&] { TitleMatchOver(world, room.title, challenger.account->Key()); }))
            return;
        title.warned = true;
        Tell(world, *holder.account, Notice::TitleMissed);
    }
    TitleMatchOver(world, room.title, 0);
    if (!waits) {
        std::erase(title.queue, challenger.account->Key());
        Suspend(world, room, kChallenger);
        LosePlace(world, challenger.account->Key());
        if (holder.called_at > 0) Tell(world, *holder.account, Notice::OpponentMissing);
    } else if (!holder.came) {
        Tell(world, *challenger.account, Notice::OpponentMissing);
    }
}
