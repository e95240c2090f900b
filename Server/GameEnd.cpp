#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Server/GameRecords.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Refusals.h"
#include "Server/Room.h"

static constexpr double kClosingSeconds = 60;
static constexpr double kRetryEvery = 2, kRetrySeconds = 60;  // for a result that cannot be stored

// --- The end ---

static BADUK_ENDGAME EndRecord(const Room& room, const Outcome& outcome) {
    BADUK_ENDGAME end{};
    end.winner = outcome.winner + 1;
    end.end_kind = outcome.kind;
    Put(end.black_name, room.seats[0].account->Name());
    Put(end.white_name, room.seats[1].account->Name());
    std::ranges::copy(outcome.count.map, end.map);
    end.rematch = room.seats[0].user && room.seats[1].user && room.title < 0 && outcome.kind != END_VOID;
    if (outcome.kind == END_COUNT || outcome.kind == END_DRAW) {
        end.black_score = 10 * outcome.count.black;
        end.white_score = 10 * outcome.count.white + (KomiOf(room) > 0 ? 10 * KomiOf(room) + 5 : 0);
    }
    return end;
}

// Of the rank test: once, after his third game
static bool Remind(Account& account) {
    static constexpr int kGames = 3;
    if (account.record.rank_test_due != 1 || account.record.games != kGames || account.reminded) return false;
    return account.reminded = account.changed = true;
}

void SendEnd(const World& world, const Room& room, const User& user) {
    BADUK_ENDGAME end = EndRecord(room, room.outcome);
    if (const int seat = SeatOf(room, user); seat >= 0) {
        const bool won = room.outcome.winner == seat;
        end.lucky_points = static_cast<uint8_t>(LuckyPoints(world, room, won, room.outcome.kind));
        if (room.rated && Remind(*user.account)) end.cert_user = static_cast<uint16_t>(user.number);
    }
    Send(user, MSG_GAME_END_NTF, end);
}

// Those whose screens are still coming get it there.
static void TellEnd(World& world, const Room& room) {
    for (const Seat& seat : room.seats)
        if (seat.user && seat.user->ready) SendEnd(world, room, *seat.user);
    for (const User* viewer : room.viewers)
        if (viewer->ready) SendEnd(world, room, *viewer);
    for (const Seat& seat : room.seats)
        if (User* user = world.FindOnLine(*seat.account)) SendRecord(world, *user);
}

void GiveStakeBack(Account& account) {
    account.record.coins += account.stake;
    account.stake = 0;
    account.in_game = false;
    account.changed = true;
}

static void Settle(World& world, const Room& room, const Outcome& outcome) {
    const BADUK_ENDGAME end = EndRecord(room, outcome);
    const int winner = outcome.winner, margin = std::abs(end.black_score - end.white_score);
    for (const Seat& seat : room.seats) {
        if (outcome.kind != END_VOID) seat.account->stake = 0;
        GiveStakeBack(*seat.account);
    }
    StoreResult(world, room, winner, outcome.kind, margin);
    StoreGame(world, room, winner, outcome.kind, margin);
    TellEnd(world, room);
    if (room.title >= 0) TitleMatchOver(world, room.title, winner < 0 ? 0 : room.seats[winner].account->Key());
}

static void Close(World& world, Room& room) {
    StopClocks(room);
    room.unstored.reset();
    room.stage = kOver;
    room.deadline = Clock::Now() + (room.seats[0].user || room.seats[1].user ? kClosingSeconds : 0);
    for (Seat& seat : room.seats) {
        seat.lost_at = 0;
        world.UserChanged(seat.number);
    }
    world.RoomChanged(room.number);
}

static bool TryToEnd(World& world, Room& room, const Outcome& outcome) {
    room.outcome = outcome;
    if (!world.Atomically([&] { Settle(world, room, outcome); })) return false;
    Close(world, room);
    return true;
}

// Void is what the files say by themselves: the stakes come back at the next login or game.
static void EndUnstored(World& world, Room& room) {
    room.outcome = {};
    TellEnd(world, room);
    Close(world, room);
}

static void Finish(World& world, Room& room, const Outcome& outcome) {
    if (room.unstored || TryToEnd(world, room, outcome)) return;
    StopClocks(room);
    room.unstored = outcome;
    room.retry_at = Clock::Now() + kRetryEvery;
    room.deadline = Clock::Now() + kRetrySeconds;
    for (const Seat& seat : room.seats)
        if (seat.user) SendNotice(*seat.user, Notice::CannotStore);
}

void RetryResult(World& world, Room& room, double now) {
    if (now < room.retry_at || TryToEnd(world, room, *room.unstored)) return;
    room.retry_at = now + kRetryEvery;
    if (now > room.deadline) EndUnstored(world, room);
}

void EndGame(World& world, Room& room, int winner, END_KIND kind) { Finish(world, room, {winner, kind}); }

void CountGame(World& world, Room& room) {
    Outcome outcome{.kind = END_DRAW, .count = CountBoard(room.board)};
    const BADUK_ENDGAME end = EndRecord(room, outcome);
    if (end.black_score != end.white_score) {
        outcome.kind = END_COUNT;
        outcome.winner = end.black_score > end.white_score ? 0 : 1;
    }
    Finish(world, room, outcome);
}

// Games among the house are not missed by anybody.
bool BreakOffGame(World& world, Room& room) {
    if (room.seats[0].account->house && room.seats[1].account->house) return true;
    if (!room.unstored)
        for (const Seat& seat : room.seats) seat.account->game_voided = !seat.account->house;
    if (TryToEnd(world, room, room.unstored.value_or(Outcome{}))) return true;
    EndUnstored(world, room);
    return false;
}

// --- Another game ---

static void SendImpossible(const User* user) {
    if (user) Send(*user, MSG_REMATCH_NTF, REMATCH{user->number, REMATCH_IMPOSSIBLE});
}

// Colours change, but for a handicap the weaker player stays black.
static void StartRematch(World& world, Room& room) {
    if (room.handicap == 0) std::swap(room.seats[0], room.seats[1]);
    if (StartGame(world, room)) return;
    for (const Seat& seat : room.seats) SendImpossible(seat.user);
}

void OfferRematch(World& world, Room& room, int seat, int answer) {
    Seat &own = room.seats[seat], &other = room.seats[1 - seat];
    if (room.stage != kOver || own.rematch != REMATCH_OPEN) return;
    own.rematch = answer == REMATCH_YES ? REMATCH_YES : REMATCH_NO;
    room.deadline = Clock::Now() + kClosingSeconds;
    const bool can_play = other.user && room.title < 0 && CanPayForGame(*own.account) && CanPayForGame(*other.account);
    if (own.rematch == REMATCH_YES && (!can_play || other.rematch == REMATCH_NO)) {
        SendImpossible(own.user);
        if (other.rematch != REMATCH_NO) SendImpossible(other.user);
        return;
    }
    if (other.user && other.rematch != REMATCH_NO) Send(*other.user, MSG_REMATCH_NTF, REMATCH{own.number, own.rematch});
    if (own.rematch == REMATCH_YES && other.rematch == REMATCH_YES) StartRematch(world, room);
}

void OnRematch(World& world, User& user, const REMATCH& request) {
    const int seat = user.room ? SeatOf(*user.room, user) : -1;
    if (seat >= 0) return OfferRematch(world, *user.room, seat, request.answer);
    SendImpossible(&user);
}
