/*
 * Chooses the news for the lobby's running line and sends it. TickTicker compares the current
 * rooms and people with those remembered in world.ticker and announces what is new, while prizes
 * and titles are reported by their own functions. All news passes through Tell, which limits how
 * often each kind appears.
 */
#include "Server/Ticker.h"

#include <algorithm>
#include <cstring>

#include "Engine/Clock.h"
#include "Server/Room.h"
#include "State/Rank.h"

static constexpr double kComputerGameEvery = 120;  // seconds; computer players begin games all the time
static constexpr double kKindEvery = 2;            // seconds; nobody can read faster

static void Tell(World& world, S_TOTAL_NOTICE_MSG notice, const Account& first, const Account* second = nullptr) {
    static constexpr size_t kSecondName = 64;
    // A kind seen for the first time starts at 0 here. News that comes too early is dropped, not
    // kept for later.
    double& at = world.ticker.at[notice.kind];
    if (Clock::Now() < at) return;
    at = Clock::Now() + kKindEvery;
    std::memcpy(notice.text, first.record.nickname, sizeof first.record.nickname);
    // The text field holds two names at fixed places, the second from byte 64.
    if (second) std::memcpy(notice.text + kSecondName, second->record.nickname, sizeof second->record.nickname);
    for (const auto& [number, user] : world.users)
        if (user->IsInLobby()) Send(*user, MSG_RUNNING_NOTICE_NTF, notice);
}

static S_TOTAL_NOTICE_MSG Notice(TICKER_KIND kind, int value_1, int value_2 = 0) {
    S_TOTAL_NOTICE_MSG notice{};
    notice.kind = static_cast<int8_t>(kind);
    notice.value_1 = static_cast<uint8_t>(value_1);
    notice.value_2 = static_cast<uint8_t>(value_2);
    return notice;
}

void TellPrize(World& world, const Account& winner, int coins) { Tell(world, Notice(TICKER_PRIZE, coins), winner); }

void TellTitleTaken(World& world, const Account& winner, const Account* loser, int title) {
    Tell(world, Notice(TICKER_TITLE_TAKEN, title), winner);
    // This is a different kind from the news above, so the two-second limit does not hold it back.
    if (loser) Tell(world, Notice(TICKER_TITLE_LOST, title), *loser);
}

static void TellGame(World& world, const Room& room, double now) {
    const Account &black = *room.seats[0].account, &white = *room.seats[1].account;
    if (!IsDan(black.record.rank) || !IsDan(white.record.rank)) return;
    // Only games between two computer players with no title at stake are limited to one in 120
    // seconds. A person at the board or a title lets the game through to Tell at once.
    if (black.is_computer && white.is_computer && room.title < 0) {
        if (now < world.ticker.computer_game_at) return;
        world.ticker.computer_game_at = now + kComputerGameEvery;
    }
    const bool top = black.record.fame_title || white.record.fame_title;
    S_TOTAL_NOTICE_MSG notice = Notice(top ? TICKER_TOP_GAME : TICKER_DAN_GAME, black.record.rank, white.record.rank);
    notice.title_1 = black.record.fame_title;
    notice.title_2 = white.record.fame_title;
    notice.room_number = room.number;
    Tell(world, notice, black, &white);
}

void TickTicker(World& world, double now) {
    Ticker& ticker = world.ticker;
    // Forgets closed rooms, so that a later room with the same number counts as new.
    std::erase_if(ticker.rooms, [&](int number) { return !world.rooms.contains(number); });
    // The insert succeeds once for a room as long as it exists, and comes before TellGame decides.
    // A game that was passed over is therefore not looked at again on the next tick.
    for (const auto& [number, room] : world.rooms)
        if (room->stage == kPlaying && ticker.rooms.insert(number).second) TellGame(world, *room, now);

    std::set<uint64_t> people;
    for (const auto& [number, user] : world.users) {
        const Account& account = *user->account;
        if (account.is_computer) continue;
        people.insert(account.Key());
        if (account.record.fame_title && !ticker.people.contains(account.Key()))
            Tell(world, Notice(TICKER_HOLDER_ONLINE, 0, account.record.fame_title), account);
    }
    // Replaced only after the loop has compared everyone with the last tick. Those who left drop
    // out of the set, so a title holder who returns is announced again.
    ticker.people = std::move(people);
}
