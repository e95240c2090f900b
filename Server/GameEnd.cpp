/*
 * Brings a game to its end, pays out or refunds the stakes, and arranges a rematch. `EndGame` and
 * `CountGame` make an outcome and hand it to `Finish`, which settles it in one atomic step and
 * then closes the room. If storing fails, the outcome waits in `room.unstored` and `RetryResult`
 * tries again until the deadline, after which the game counts as void. In a closed room
 * `OfferRematch` collects both answers and starts the next game.
 */
#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Server/GameRecords.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"

// Serves as the time a room stays open without a chance of a rematch, and as the time to answer an
// offer.
static constexpr double kClosingSeconds = 60;
static constexpr double kLookingSeconds = 11 * 60;  // for both players to look at the result, and to agree on a rematch
static constexpr double kRetryEvery = 2, kRetrySeconds = 60;  // a result that cannot be stored is tried again

// --- The end ---

static bool MayPlayAgain(World& world, const Room& room, const Outcome& outcome) {
    if (room.title >= 0 || outcome.kind == END_VOID) return false;
    if (room.rated && !AreClose(*room.seats[0].account, *room.seats[1].account)) return false;
    // Asked again at every offer, since a player may have left or run out of coins meanwhile. The
    // test for `seat.user` must stay in front of the uses of it.
    return std::ranges::all_of(room.seats, [&](const Seat& seat) {
        return seat.user && CanPayForGame(*seat.account) && CanBegin(world, *seat.user, room.rated, &room);
    });
}

static BADUK_ENDGAME EndRecord(World& world, const Room& room, const Outcome& outcome) {
    BADUK_ENDGAME end{};
    // The client counts from 1: no winner (-1) becomes 0, black 1 and white 2.
    end.winner = outcome.winner + 1;
    end.end_kind = outcome.kind;
    Put(end.black_name, room.seats[0].account->Name());
    Put(end.white_name, room.seats[1].account->Name());
    std::ranges::copy(outcome.count.map, end.map);
    end.rematch = MayPlayAgain(world, room, outcome);
    if (outcome.kind == END_COUNT || outcome.kind == END_DRAW) {
        end.black_score = 10 * outcome.count.Black();
        // Scores are in tenths of a point, and a komi gets an extra half point. With 60 for black,
        // 55 for white and komi 6, this gives 600 against 550 + 65 = 615, so white wins by 15
        // tenths. Only without komi can the scores be equal.
        end.white_score = 10 * outcome.count.White() + (KomiOf(room) > 0 ? 10 * KomiOf(room) + 5 : 0);
    }
    return end;
}

// Whether to remind the player of the rank test now: once, after the third game.
static bool RemindOfRankTest(World& world, const Account& account) {
    static constexpr int kGames = 3;
    if (!IsRankTestDue(account) || account.record.games != kGames || account.reminded) return false;
    // The assignment is also the result: it stores the flag and returns true, so the next call
    // returns false.
    return world.accounts.Change(account).reminded = true;
}

void SendEnd(World& world, const Room& room, const User& user) {
    BADUK_ENDGAME end = EndRecord(world, room, room.outcome);
    if (const int seat = SeatOf(room, user); seat >= 0) {
        const bool won = room.outcome.winner == seat;
        end.lucky_points = static_cast<uint8_t>(LuckyPoints(world, room, won, room.outcome.kind));
        // `room.rated` is tested first, so that an unrated game does not use up the reminder.
        if (room.rated && RemindOfRankTest(world, *user.account)) end.cert_user = static_cast<uint16_t>(user.number);
    }
    Send(user, MSG_GAME_END_NTF, end);
}

// Tells everybody whose screen shows the room. If a screen is still opening, OnRoomReady tells its user later.
static void TellEnd(World& world, const Room& room) {
    for (const Seat& seat : room.seats)
        if (seat.user && seat.user->ready) SendEnd(world, room, *seat.user);
    for (const User* viewer : room.viewers)
        if (viewer->ready) SendEnd(world, room, *viewer);
    // Looks the players up by account and not by seat, so one who has left the room but is still
    // online gets the new record too.
    for (const Seat& seat : room.seats)
        if (User* user = world.FindOnline(*seat.account)) SendRecord(*user);
}

void GiveStakeBack(Account& account) {
    // Clearing the stake makes a second call harmless: with 90 coins and a stake of 10 the first
    // gives 100, the next adds 0.
    account.record.coins += account.stake;
    account.stake = 0;
    account.in_game = false;
}

// Whether one player has left, resigned or lost on time within the first moves.
static bool IsBrokenOff(const Room& room, const Outcome& outcome) {
    const bool by_one = outcome.kind == END_GIVEUP || outcome.kind == END_CONNECTION || outcome.kind == END_TIME;
    return by_one && room.moves.size() < EARLY_MOVES;
}

void TellHowItEnded(World& world, const Room& room, int seat) {
    const auto& [winner, kind, count] = room.outcome;
    if (kind == END_VOID) return;                      // the players are told why instead
    if (kind == END_GIVEUP && winner != seat) return;  // this player has resigned, and knows it
    Tell(world, *room.seats[seat].account,
         winner < 0               ? Notice::GameDrawn
         : winner == seat         ? Notice::GameWon
         : kind == END_CONNECTION ? Notice::GameLost
                                  : Notice::GameLostUnseen);
}

// Must run inside `World::Atomically`, with `room.outcome` already set, because the messages sent
// from here read it.
static void Settle(World& world, const Room& room, const Outcome& outcome) {
    const BADUK_ENDGAME end = EndRecord(world, room, outcome);
    const int winner = outcome.winner, margin = std::abs(end.black_score - end.white_score);
    for (int seat : {0, 1}) {
        Account& account = world.accounts.Change(*room.seats[seat].account);
        // A void game refunds both players. If one breaks off early, only the winner is refunded.
        const bool is_free = outcome.kind == END_VOID || (IsBrokenOff(room, outcome) && seat == winner);
        // A stake set to zero is lost. `GiveStakeBack` is still needed, as it also clears
        // `in_game`.
        if (!is_free) account.stake = 0;
        GiveStakeBack(account);
    }
    StoreResult(world, room, winner, outcome.kind, margin);
    StoreGame(world, room, winner, outcome.kind, margin);
    TellEnd(world, room);
    for (const int seat : {0, 1})
        if (!room.seats[seat].user) TellHowItEnded(world, room, seat);
    // Key 0 reports that nobody has won the title match.
    if (room.title >= 0) TitleMatchOver(world, room.title, winner < 0 ? 0 : room.seats[winner].account->Key());
}

static void LogEnd(const Room& room) {
    // Indexed by the kind minus `END_DRAW`, so the order must match `END_KIND`.
    static const char* const kEnds[] = {"a draw",        "resignation", "the count", "time",
                                        "disconnection", "decision",    "void"};
    const int winner = room.outcome.winner;
    const std::string won = winner < 0 ? "" : winner == 0 ? "black has won by " : "white has won by ";
    LogGame(room, won + kEnds[room.outcome.kind - END_DRAW]);
}

static void Close(World& world, Room& room) {
    // Also sets `turn_began` to 0, which makes `TickClocks` and `PlayKeptRequest` do nothing.
    StopClocks(room);
    LogEnd(room);
    room.unstored.reset();
    room.stage = kOver;
    room.over_at = Clock::Now();
    const bool is_empty = !room.seats[0].user && !room.seats[1].user;
    const bool may_play = MayPlayAgain(world, room, room.outcome);
    // A possible rematch needs both users present, so an empty room never gets the long time. It
    // gets none at all.
    room.deadline = Clock::Now() + (may_play ? kLookingSeconds : is_empty ? 0 : kClosingSeconds);
    for (Seat& seat : room.seats) {
        seat.lost_at = 0;
        world.UserChanged(seat.number);
    }
    // Such an end has a winner, so 1 minus the winner is the seat of the player who broke off.
    if (room.rated && IsBrokenOff(room, room.outcome)) Suspend(world, room, 1 - room.outcome.winner);
    world.RoomChanged(room.number);
}

static bool TryToEnd(World& world, Room& room, const Outcome& outcome) {
    room.outcome = outcome;
    if (!world.Atomically([&] { Settle(world, room, outcome); })) return false;
    // `outcome` may refer to `room.unstored`, which `Close` resets, so it must not be used after
    // this call.
    Close(world, room);
    return true;
}

// Gives up storing the result. In their files both accounts are still `in_game`, which the next login takes for a void
// game.
static void EndUnstored(World& world, Room& room) {
    // Lets `ReturnStakes` try the refunds in two seconds.
    world.stakes_at = Clock::Now() + kRetryEvery;
    room.outcome = {};
    TellEnd(world, room);
    if (room.title >= 0) TitleMatchOver(world, room.title, 0);
    Close(world, room);
}

static void Finish(World& world, Room& room, const Outcome& outcome) {
    // While a result waits to be stored, any later ending is ignored: the first one stands.
    if (room.unstored || TryToEnd(world, room, outcome)) return;
    StopClocks(room);
    // From here on `RoomToMove` finds no room, so neither player can move or pass.
    room.unstored = outcome;
    room.retry_at = Clock::Now() + kRetryEvery;
    room.deadline = Clock::Now() + kRetrySeconds;
    for (const Seat& seat : room.seats)
        if (seat.user) SendNotice(*seat.user, Notice::CannotStore);
}

void RetryResult(World& world, Room& room, double now) {
    // The try comes before the deadline is checked, so a last one is made before giving up. At one
    // every 2 seconds for 60 seconds, that is about 30 tries.
    if (now < room.retry_at || TryToEnd(world, room, *room.unstored)) return;
    room.retry_at = now + kRetryEvery;
    if (now > room.deadline) EndUnstored(world, room);
}

// Refunds the stakes of players who are online. The others get theirs back at their next login.
void ReturnStakes(World& world, double now) {
    if (world.stakes_at == 0 || now < world.stakes_at) return;
    const bool stored = world.Atomically([&] {
        for (const auto& [number, user] : world.users) {
            // A player who is in a game again keeps that stake in play, and it must not be
            // refunded.
            if (!user->account->in_game || InGame(world, *user)) continue;
            GiveStakeBack(world.accounts.Change(*user->account));
            SendRecord(*user);
        }
    });
    // If storing fails, the refunds wait 60 seconds for the next try; 0 means there is nothing to
    // do.
    world.stakes_at = stored ? 0 : now + kRetrySeconds;
}

void EndGame(World& world, Room& room, int winner, END_KIND kind) { Finish(world, room, {winner, kind}); }

void CountGame(World& world, Room& room) {
    // Begins as a draw because `EndRecord` fills in scores only for a count or a draw. The scores
    // then decide whether there is a winner.
    Outcome outcome{.kind = END_DRAW, .count = Count_Game(room.board)};
    const BADUK_ENDGAME end = EndRecord(world, room, outcome);
    if (end.black_score != end.white_score) {
        outcome.kind = END_COUNT;
        outcome.winner = end.black_score > end.white_score ? 0 : 1;
    }
    Finish(world, room, outcome);
}

// Games between computer players need no result: nobody misses them.
bool BreakOffGame(World& world, Room& room) {
    if (room.seats[0].account->is_computer && room.seats[1].account->is_computer) return true;
    // With a result waiting, the game was decided, so nobody is told that it is void.
    if (!room.unstored)
        for (const Seat& seat : room.seats) TellLater(world, *seat.account, Notice::GameVoided);
    if (TryToEnd(world, room, room.unstored.value_or(Outcome{}))) return true;
    EndUnstored(world, room);
    return false;
}

// --- Another game ---

static void SendImpossible(const User* user) {
    if (user) Send(*user, MSG_REMATCH_NTF, REMATCH{user->number, REMATCH_IMPOSSIBLE});
}

void EndRematch(Room& room) {
    // Can only shorten the time left, never extend it.
    room.deadline = std::min(room.deadline, Clock::Now() + kClosingSeconds);
    // The exchange closes the offer and yields the old answer, so a player who declined is not
    // told again, and a second call sends nothing.
    for (Seat& seat : room.seats)
        if (std::exchange(seat.rematch, REMATCH_NO) != REMATCH_NO) SendImpossible(seat.user);
}

// The players swap colours, but with a handicap the weaker one is black.
static void StartRematch(World& world, Room& room) {
    const User &black = *room.seats[0].user, &white = *room.seats[1].user;
    if (room.rated) {  // one of them may have changed rank or main time
        const Terms terms = TermsFor(world, black, white);
        room.handicap = terms.handicap;
        room.main_seconds = terms.main_seconds;
    }
    // Compared before the swap, while `black` and `white` still match the seats.
    const bool weaker_is_white = LevelOf(white) < LevelOf(black);
    // Without a handicap the colours always change. In a rated game with one, they change only if
    // white is the weaker; in an unrated one they stay.
    if (room.handicap == 0 || (room.rated && weaker_is_white)) std::swap(room.seats[0], room.seats[1]);
    if (!StartGame(world, room)) EndRematch(room);
}

void OfferRematch(World& world, Room& room, int seat, int answer) {
    Seat &own = room.seats[seat], &other = room.seats[1 - seat];
    if (room.stage != kOver) return;
    if (answer == REMATCH_YES && own.rematch == REMATCH_NO) return SendImpossible(own.user);
    // Each player can answer once for each game.
    if (own.rematch != REMATCH_OPEN) return;
    own.rematch = answer == REMATCH_YES ? REMATCH_YES : REMATCH_NO;
    const bool can_play = MayPlayAgain(world, room, room.outcome) && other.rematch != REMATCH_NO;
    // The player's own answer is already yes, so `EndRematch` tells them, too, that it is
    // impossible.
    if (own.rematch == REMATCH_YES && !can_play) return EndRematch(room);
    if (other.user && other.rematch != REMATCH_NO) Send(*other.user, MSG_REMATCH_NTF, REMATCH{own.number, own.rematch});
    if (own.rematch == REMATCH_NO) {
        other.rematch = REMATCH_NO;  // the opponent has just been told
        return EndRematch(room);
    }
    // The second yes starts the game; `can_play` has made sure that both users are present, which
    // `StartRematch` needs.
    if (other.rematch == REMATCH_YES) return StartRematch(world, room);
    room.deadline = std::max(room.deadline, Clock::Now() + kClosingSeconds);  // leaves the opponent time to answer
}

void OnRematch(World& world, User& user, const REMATCH& request) {
    const int seat = user.room ? SeatOf(*user.room, user) : -1;
    if (seat >= 0) return OfferRematch(world, *user.room, seat, request.answer);
    // The user has no seat any more. A yes needs an answer, a no does not.
    if (request.answer == REMATCH_YES) SendImpossible(&user);
}
