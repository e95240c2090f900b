/*
 * Fills the server with players of its own and moves them through lobby, games and rematches.
 * OpenHouse creates missing accounts and brings them online; after that, TickHouse does all the
 * work. In each tick, players whose act_at has come act in the lobby or after a game, waiting ones
 * are paired, and rooms where a house player is to move get an answer once their thinking time is
 * over. Loops that act on users or rooms mostly gather pointers first, because acting may change
 * the maps they walk through.
 */
#include "Server/House.h"

#include <algorithm>
#include <chrono>

#include "Engine/Clock.h"
#include "Server/ChooseMove.h"
#include "Server/Friends.h"
#include "Server/Matching.h"
#include "Server/Profile.h"

// Levels 0 to 26, from 18 kyu to 9 dan.
static constexpr int kLevels = 27;

// --- Who they are ---

static std::string HouseName(int index) {
    static const char* const kNames[] = {
        "Aoi",    "Bram",  "Chiyo",  "Dario", "Eunji",  "Felix",  "Greta", "Haru",  "Ilse",   "Jisoo", "Kenta", "Lena",
        "Minho",  "Nadia", "Oskar",  "Paula", "Qiang",  "Rin",    "Sanna", "Tomas", "Uma",    "Viktor", "Wen",  "Xiaoyu",
        "Yuna",   "Zoe",   "Akira",  "Bora",  "Camille", "Dimitri", "Elif", "Goro", "Hyejin", "Ivo",   "Joon",  "Katya",
        "Lars",   "Mei",   "Noemi",  "Ondrej"};
    static const char* const kSecond[] = {"", "19", "_go", "K", "77", ".b", "361", "Lee", "dan", "42"};
    // The 40 names come round again with another ending: index 1 is "Bram", index 41 "Bram19".
    // When the endings run out, the turn itself is added, so index 400 is "Aoi10".
    const size_t turn = static_cast<size_t>(index) / std::size(kNames);
    const std::string name = kNames[static_cast<size_t>(index) % std::size(kNames)];
    return name + (turn < std::size(kSecond) ? kSecond[turn] : std::to_string(turn));
}

// Somebody who has played here for years
static Account MakePlayer(World& world, const std::string& name, int level) {
    Account account = NewAccount(name, 3);
    USER_RECORD& record = account.record;
    account.house = true;
    SetRank(account, RankOf(level));
    record.nation_flag = static_cast<uint8_t>(world.Random(0, 40));
    record.animal_avatar = static_cast<uint8_t>(world.Random(1, 12));
    record.manner = world.Random(40, 95);
    record.time_setting = static_cast<uint8_t>(world.Random(0, 2));
    record.join_days = world.Random(30, 900);
    record.rank_test_due = 0;
    record.games = world.Random(60, 1500);
    record.wins = record.games * world.Random(42, 61) / 100;
    // Twenty results, one bit each, all marked as present in the mask. With at least 60 games
    // played, there are that many to show.
    record.recent_results = world.Random(0, (1 << 20) - 1);
    record.recent_mask = (1 << 20) - 1;
    // Bits 0 to 7 and 8 to 15 of the same results, so that both views agree.
    record.streak_1 = static_cast<uint8_t>(record.recent_results);
    record.streak_2 = static_cast<uint8_t>(record.recent_results >> 8);
    account.level_points = std::min(60000, record.games * 2);
    if (record.rank == kHighestRank) {
        account.star_points = world.Random(5, 180);
        record.stars = account.star_points;
        // One for every 30 points, at most 5: 100 points give 3, and 180 give 5 instead of 6.
        record.stars_9dan = static_cast<int8_t>(std::min(5, account.star_points / 30));
    }
    S_RES_USER_DETAILINFO& details = account.details;
    const int games = record.games, wins = record.wins;
    details.by_giveup = games / 2;
    details.by_time = games / 12;
    details.by_line = games / 40;
    // Whatever is left, so that the four kinds add up to all games: 1000 games give 500, 83, 25
    // and 392.
    details.by_points = games - details.by_giveup - details.by_time - details.by_line;
    details.moves = games * world.Random(170, 230);
    details.black_games = details.side_black = games / 2;
    // Subtracting instead of halving again keeps the odd game: 61 games split into 30 and 31.
    details.white_games = details.side_white = games - games / 2;
    details.black_wins = wins / 2;
    details.white_wins = wins - wins / 2;
    details.finished = games;
    details.best_streak = world.Random(4, 14);
    details.worst_streak = world.Random(3, 9);
    details.counted_games = details.by_points;
    details.mean_margin = world.Random(60, 180);
    return account;
}

// The first ones sit in the lobby and wait for people, one of each rank. The others play among themselves.
static bool IsHost(const User& user) { return user.house_index < kLevels; }
// 10 and 27 have no common factor, so the levels run 0, 10, 20, 3, 13 and so on without a repeat
// until all 27 are used.
static int LevelOfHost(int index) { return index * 10 % kLevels; }  // each level once in every 27

void OpenHouse(World& world) {
    static constexpr int kTitles = 3;  // fame titles that the house holds
    // Does not include the 27 hosts, who come on top.
    const int players = world.options.house_players;
    if (players == 0) return;
    std::vector<Account*> accounts;
    for (const auto& [key, account] : world.accounts.All())
        if (account->house) accounts.push_back(account.get());
    // `next` runs through names and the size of `accounts` through places, so a name that is taken
    // costs no place.
    for (int next = 0; static_cast<int>(accounts.size()) < kLevels + players; ++next) {
        const std::string name = HouseName(next);
        if (world.accounts.ByName(name)) continue;
        const int index = static_cast<int>(accounts.size());
        Account player = MakePlayer(world, name, LevelOfHost(index));
        // The first three places after the hosts get the highest rank and the titles 1, 4 and 7.
        const int strongest = index - kLevels;
        if (strongest >= 0 && strongest < kTitles) {
            SetRank(player, kHighestRank);
            player.record.fame_title = static_cast<uint8_t>(1 + 3 * strongest);
            player.title_defences = world.Random(0, 6);
        }
        Account* added = world.accounts.Add(std::move(player));
        if (!added) return;
        accounts.push_back(added);
    }
    for (int i = 0; i < kLevels + players; ++i) {
        User* user = world.AddUser(*accounts[i], nullptr);
        if (!user) return;
        // The role comes from the position in `accounts`, not from the account: the first 27 are
        // hosts.
        user->house_index = i;
        user->waiting = true;
        user->waiting_since = Clock::Now();
        if (IsHost(*user)) SetRank(*user->account, RankOf(LevelOfHost(i)));  // whatever he has won and lost
    }
    world.house_opened = Clock::Now();
}

// --- In the lobby ---

static int Level(const User& user) { return LevelOf(user.account->record.rank); }

User* FindHousePlayer(World& world, const User& person) {
    std::vector<User*> free;
    for (const auto& [number, user] : world.users)
        if (user->account->house && !user->room && !Contains(person.account->blocked, *user->account))
            free.push_back(user.get());
    // min_element returns the first of several equals, so shuffling makes the choice among equally
    // near players random.
    std::shuffle(free.begin(), free.end(), world.random);
    const auto distance = [&](const User* user) { return std::abs(Level(*user) - Level(person)); };
    const auto nearest = std::min_element(free.begin(), free.end(),
                                          [&](const User* a, const User* b) { return distance(a) < distance(b); });
    return nearest == free.end() ? nullptr : *nearest;
}

static void PairHousePlayers(World& world, double now) {
    static constexpr double kPatience = 20, kOpeningSeconds = 15;
    std::vector<User*> waiting;
    for (const auto& [number, user] : world.users)
        if (user->account->house && !IsHost(*user) && user->waiting) waiting.push_back(user.get());
    // Sorted by level, each player's closest opponent stands next to him, and comparing neighbours
    // is enough.
    std::stable_sort(waiting.begin(), waiting.end(), [](const User* a, const User* b) { return Level(*a) < Level(*b); });
    for (size_t i = 0; i + 1 < waiting.size(); ++i) {
        User &a = *waiting[i], &b = *waiting[i + 1];
        const double waited = now - std::min(a.waiting_since, b.waiting_since);
        // The allowed gap starts at 2 levels and grows by one for every 20 seconds that the longer
        // waiting of the two has spent: after 60 seconds it is 5.
        if (Level(b) - Level(a) > 2 + waited / kPatience) continue;
        Room* room = IsBlack(world, a, b) ? OpenRoom(world, a, b, TermsFor(world, a, b))
                                          : OpenRoom(world, b, a, TermsFor(world, a, b));
        // Only games opened in the first 15 seconds get a head start, which CatchUp then plays
        // out.
        if (room && now < world.house_opened + kOpeningSeconds) room->head_start = world.Random(0, 220);
        // Steps over b as well, who has just been paired.
        ++i;
    }
}

static void ActInLobby(World& world, User& user, double now) {
    for (const Invitation& offer : world.invitations)
        if (offer.to == user.account->Key() && now - offer.since > 2) return AcceptInvitation(world, user);
    if (user.waiting) return;
    user.waiting = true;
    user.waiting_since = now;
    world.UserChanged(user.number);
}

// --- At the board ---

// Quick at the start, longer where it matters, and always in time.
static double ThinkingTime(World& world, const Room& room) {
    if (world.options.pace > 0) return world.options.pace;
    const size_t moves = room.moves.size();
    // 1.5 to 5 seconds in the first 30 moves, then 2 to 9.
    double seconds = world.Random(moves < 30 ? 15 : 20, moves < 30 ? 50 : 90) / 10.0;
    if (moves >= 30 && world.Random(1, 12) == 1) seconds *= 2.5;
    const Seat& seat = room.seats[room.turn];
    // At most a third of the time left, but half a second is always allowed: with 6 seconds left
    // the limit is 2, with 1 second left it is 0.5.
    return std::min(seconds, std::max(0.5, seat.seconds / 3));
}

// Against people the house reads and judges; only its beginners play by the look of things. -1: so does this one
static int ThinkingLevel(const Room& room) {
    static constexpr int kBeginners = 6, kRanksPerLevel = 5;
    const int level = LevelOf(room.seats[room.turn].account->record.rank);
    if (room.seats[1 - room.turn].account->house || level < kBeginners) return -1;
    // Levels 6 to 10 give 0, 11 to 15 give 1, and the top level 26 gives 4.
    return (level - kBeginners) / kRanksPerLevel;
}

static void Answer(World& world, Room& room) {
    Choice choice;
    // Without an answer from the thinker, because none was asked for or none is ready, the move
    // comes from a quick choice at the player's own level.
    if (!world.thinker.Take(room, choice)) {
        const int level = LevelOf(room.seats[room.turn].account->record.rank);
        choice = ChooseMove(room.board, room.turn + 1, level, world.random);
    }
    // A move that is refused turns into a pass, so the game does not stand still.
    if (choice.x == 0 || !PlayMove(world, room, choice.x, choice.y)) Pass(world, room);
}

static void ActAfterGame(World& world, User& user, Room& room) {
    const int seat = SeatOf(room, user);
    const Seat& other = room.seats[1 - seat];
    const bool person = other.user && !other.user->account->house;
    if (person && other.rematch == 0) return;  // he still looks at the board
    if (person && other.rematch == 1 && room.seats[seat].rematch == 0) return OfferRematch(world, room, seat, 1);
    LeaveRoom(world, user, AWAY_LEFT);
}

static void Act(World& world, User& user, double now) {
    Room* room = user.room;
    // The next turn to act is 2 to 6 seconds away, whatever happens below. A player in a running
    // game does nothing here; his moves come from TickHouse.
    user.act_at = now + world.Random(20, 60) / 10.0;
    if (!room) return ActInLobby(world, user, now);
    if (room->stage == kOver) return ActAfterGame(world, user, *room);
}

// Games that were already running when the server started: their first moves are made up as fast as time allows.
static void CatchUp(World& world) {
    using Steady = std::chrono::steady_clock;
    static constexpr auto kBudget = std::chrono::milliseconds(4);
    const auto start = Steady::now();
    for (const auto& [number, room] : world.rooms)
        while (room->stage == kPlaying && room->moves.size() < room->head_start) {
            // Checked before each move, so a tick exceeds 4 ms by one move at most. The next tick
            // goes on where this one stopped.
            if (Steady::now() - start > kBudget) return;
            Answer(world, *room);
        }
}

void TickHouse(World& world, double now) {
    if (world.options.house_players == 0) return;
    std::vector<User*> due;
    for (const auto& [number, user] : world.users)
        if (user->account->house && now >= user->act_at) due.push_back(user.get());
    for (User* user : due) Act(world, *user, now);
    PairHousePlayers(world, now);

    std::vector<Room*> to_move;
    for (const auto& [number, room] : world.rooms) {
        if (room->stage != kPlaying || room->turn_began == 0 || !room->seats[room->turn].account->house) continue;
        // An answer time no later than the start of the turn belongs to an earlier turn. This sets
        // a new one once per turn and asks the thinker right away, so that it can work while the
        // player seems to think.
        if (room->answer_at <= room->turn_began) {
            room->answer_at = now + ThinkingTime(world, *room);
            if (const int level = ThinkingLevel(*room); level >= 0) world.thinker.Ask(*room, level);
        }
        if (now >= room->answer_at) to_move.push_back(room.get());
    }
    for (Room* room : to_move) Answer(world, *room);
    CatchUp(world);
}
