/*
 * Keeps the computer players busy away from the board: they wait for opponents, are paired with
 * each other, look on at top games and leave a room when its game is over. TickComputerPlayers
 * lets those act who are due, then pairs those who wait, then runs the boards, so a new game can
 * get its first moves in the same tick. For a person, FindComputerPlayer picks an opponent, and
 * LeaveGame frees that player from an unattended game.
 */
#include "Server/ComputerPlayers.h"

#include <algorithm>
#include <tuple>

#include "Server/Friends.h"
#include "Server/Matching.h"
#include "Server/Profile.h"

// --- In the lobby ---

static bool IsSeated(const User& user) { return user.room && SeatOf(*user.room, user) >= 0; }

bool IsAvailable(const User& player) {
    return !IsSeated(player) || (player.room->title < 0 && !IsAttended(*player.room));
}

void LeaveGame(World& world, User& player) {
    if (!IsSeated(player)) return;
    Room& room = *player.room;
    // The seat given to EndGame is the winner's. The stage is read again afterwards, because a
    // game whose end could not be stored goes on, and then the player keeps the seat.
    if (room.stage == kPlaying) EndGame(world, room, SeatOf(room, player), END_GIVEUP);
    if (room.stage == kOver) LeaveRoom(world, player, AWAY_LEFT);
    KeepRank(world, player);
}

User* FindComputerPlayer(World& world, const User& person) {
    const Account& own = *person.account;
    std::vector<User*> players;
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer && IsAvailable(*user) && !Contains(own.blocked, *user->account))
            players.push_back(user.get());
    if (players.empty()) return nullptr;
    std::shuffle(players.begin(), players.end(), world.random);
    // The smallest tuple wins. Distances up to match_type count as equal; then players who are not
    // in met come first, with 0, and only then the true distance decides. With match_type 2,
    // distances 0 and 2 both give 2, so a player two levels away who is not in met beats an
    // equally strong one who is. Full ties go to the first in the shuffled list.
    User* found = std::ranges::min(players, {}, [&](const User* user) {
        const int distance = std::abs(LevelOf(*user) - LevelOf(person));
        const auto lately = own.met.end() - std::ranges::find(own.met, user->account->Key());
        return std::tuple(std::max<int>(distance, own.record.match_type), lately, distance);
    });
    LeaveGame(world, *found);
    return Plays(*found) ? nullptr : found;  // the end of their game could not be stored
}

static std::vector<Room*> TopGames(const World& world) {
    std::vector<Room*> games;
    for (const auto& [number, room] : world.rooms)
        if (room->top_game && room->stage == kPlaying) games.push_back(room.get());
    return games;
}

// The strongest games are at the top of the list of games to watch, so the move generator plays some of them. When the
// server starts, games get a head start, so that they seem to have run for a while.
static void Present(World& world, Room& room, double now) {
    static constexpr double kOpeningSeconds = 15;
    static constexpr int kTopRank = DanRank(7);
    const bool strong = std::min(room.seats[0].account->record.rank, room.seats[1].account->record.rank) >= kTopRank;
    room.top_game = strong && world.options.pace == 0 && std::ssize(TopGames(world)) < world.options.top_games;
    // Top games get fewer moves in advance, since even these wait for the thinker if it is there.
    // Other games catch up with quick looks.
    if (now < world.computers_online_at + kOpeningSeconds)
        room.head_start = room.top_game ? world.Random(20, 45) : world.Random(0, 220);
}

static void PairComputerPlayers(World& world, double now) {
    static constexpr double kPatience = 20;
    std::vector<User*> waiting;
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer && !IsHost(*user) && user->waiting) waiting.push_back(user.get());
    std::stable_sort(waiting.begin(), waiting.end(),
                     [](const User* a, const User* b) { return LevelOf(*a) < LevelOf(*b); });
    std::vector<Room*> opened;
    for (size_t i = 0; i + 1 < waiting.size(); ++i) {
        User &a = *waiting[i], &b = *waiting[i + 1];
        const double waited = now - std::min(a.waiting_since, b.waiting_since);
        // Two levels apart is fine at once, and one more for each 20 seconds that the
        // longer-waiting of the two has waited: a gap of 4 needs 40 seconds.
        if (LevelOf(b) - LevelOf(a) > 2 + waited / kPatience) continue;
        Room* room = IsBlack(world, a, b) ? OpenRoom(world, a, b, TermsFor(world, a, b))
                                          : OpenRoom(world, b, a, TermsFor(world, a, b));
        if (room) opened.push_back(room);
        // Skips the partner, who could otherwise be paired a second time with the next in the
        // list.
        ++i;
    }
    // From the highest levels down, because Present gives the limited places for top games to
    // those that come first.
    for (auto room = opened.rbegin(); room != opened.rend(); ++room) Present(world, **room, now);
}

static void ActInLobby(World& world, User& user, double now) {
    // A player who waits already keeps the old waiting_since, or the gap allowed in pairing would
    // never grow.
    if (user.waiting) return;
    user.waiting = true;
    user.waiting_since = now;
    world.UserChanged(user.number);
}

// --- In a room ---

// Now and then a host watches a top game for a while. Meanwhile people can still be paired with this host.
static void LookOn(World& world, User& user) {
    static constexpr int kComesOneIn = 20, kGoesOneIn = 10;
    if (user.room) {
        if (user.room->stage == kOver || world.Random(1, kGoesOneIn) == 1) LeaveRoom(world, user, AWAY_LEFT);
        return;
    }
    const std::vector<Room*> games = TopGames(world);
    if (games.empty() || world.Random(1, kComesOneIn) != 1) return;
    EnterRoom(world, user, games[world.Random(0, static_cast<int>(games.size()) - 1)]->number);
}

// An open answer from a person, or a chat line that is still to be said, keeps the player seated;
// Speak sets say_at back to 0. Without a person opposite, the player leaves at once.
static void ActAfterGame(World& world, User& user, Room& room) {
    const int seat = SeatOf(room, user);
    const Seat& other = room.seats[1 - seat];
    const bool person = other.user && !other.user->account->is_computer;
    // They may still agree on another game, or say goodbye.
    if (person && (other.rematch == REMATCH_OPEN || room.seats[seat].say_at > 0)) return;
    if (person && other.rematch == REMATCH_YES && room.seats[seat].rematch == REMATCH_OPEN)
        return OfferRematch(world, room, seat, REMATCH_YES);
    LeaveRoom(world, user, AWAY_LEFT);
}

static void Act(World& world, User& user, double now) {
    user.act_at = now + world.Random(20, 60) / 10.0;
    if (IsSeated(user)) {
        if (user.room->stage == kOver) ActAfterGame(world, user, *user.room);
        return;
    }
    KeepRank(world, user);
    if (IsHost(user)) LookOn(world, user);
    ActInLobby(world, user, now);
}

void TickComputerPlayers(World& world, double now) {
    if (world.options.computer_players == 0) return;
    std::vector<User*> due;
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer && now >= user->act_at) due.push_back(user.get());
    for (User* user : due) Act(world, *user, now);
    PairComputerPlayers(world, now);
    TickComputerGames(world, now);
}
