/*
 * Creates the computer players' accounts, with names, ranks and made-up records, and brings them
 * online when the server starts. OpenComputerPlayers takes the computer accounts that exist, adds
 * new ones until there are enough, and then logs them in. Nearly everything about a player follows
 * from the index, which is the account's place in that list: the first 27 are hosts, the next
 * three get titles when they are created, and OwnRank turns the index into a rank. KeepRank
 * restores this rank later, whenever games have changed it.
 */
#include <algorithm>
#include <bit>

#include "Engine/Clock.h"
#include "Server/ComputerPlayers.h"
#include "Server/Profile.h"
#include "State/Nation.h"

// OwnRank reaches every level because 10 and 27 share no factor: indexes 0, 1, 2, 3 give levels 0,
// 10, 20, 3. With a multiple of 2 or 5 here, some levels would have no host.
static constexpr int kLevels = 27;
static constexpr int kTitles = 3;  // fame titles that computer players hold at first

// Indexes 0 to 39 give the plain names and 40 to 61 the handles. After that each round of 40 joins
// every name to another ending: 62 is Aoi19, 63 is Bram_go, and 102 is Aoi_go. When the 11 endings
// are used up, the number of the round follows the name.
static std::string ComputerName(int index) {
    static const char* const kNames[] = {"Aoi",    "Bram",  "Chiyo", "Dario", "Eunji",   "Felix",   "Greta", "Haru",
                                         "Ilse",   "Jisoo", "Kenta", "Lena",  "Minho",   "Nadia",   "Oskar", "Paula",
                                         "Qiang",  "Rin",   "Sanna", "Tomas", "Uma",     "Viktor",  "Wen",   "Xiaoyu",
                                         "Yuna",   "Zoe",   "Akira", "Bora",  "Camille", "Dimitri", "Elif",  "Goro",
                                         "Hyejin", "Ivo",   "Joon",  "Katya", "Lars",    "Mei",     "Noemi", "Ondrej"};
    static const char* const kHandles[] = {"tengen",   "Hoshi",     "slowko",   "BambooJoint", "sabaki", "Moyo",
                                           "tesuji",   "oldpine",   "Ladders",  "aji_keshi",   "Komoku", "teatime",
                                           "twoeyes",  "CraneNest", "sente",    "nightowl",    "Kosumi", "dolmen",
                                           "snapback", "Tortoise",  "hanehane", "Shell&Slate"};
    static const char* const kSecond[] = {"19", "_go", "K", "77", ".b", "361", "Lee", "_s", "42", "88", "Park"};
    size_t left = static_cast<size_t>(index);
    if (left < std::size(kNames)) return kNames[left];
    left -= std::size(kNames);
    if (left < std::size(kHandles)) return kHandles[left];
    left -= std::size(kHandles);
    const size_t turn = left / std::size(kNames), name = left % std::size(kNames);
    if (turn >= std::size(kSecond)) return kNames[name] + std::to_string(turn);
    return std::string(kNames[name]) + kSecond[(name + turn) % std::size(kSecond)];
}

// A made-up past, as uneven as a real one
static S_RES_USER_DETAILINFO MakeDetails(World& world, int games, int wins) {
    // The bounds are thousandths, so 350 to 620 means 35 to 62 percent, rounded down.
    const auto share = [&](int whole, int least, int most) { return whole * world.Random(least, most) / 1000; };
    S_RES_USER_DETAILINFO details{};
    details.by_giveup = share(games, 350, 620);
    details.by_time = share(games, 20, 130);
    details.by_line = share(games, 0, 40);
    // The rest, so that the four kinds of ending add up to all games. The shares above take 79
    // percent at most, so this cannot become negative.
    details.by_points = details.counted_games = games - details.by_giveup - details.by_time - details.by_line;
    details.moves = games * world.Random(160, 230) + world.Random(0, games);
    details.black_games = share(games, 420, 580);
    details.white_games = games - details.black_games;
    // Black's fair part of the wins, give or take 12 percent: 500 wins in 1000 games, 450 of them
    // as Black, give 225 and then 198 to 252. It multiplies before it divides, as wins / games
    // would be 0 in whole numbers.
    details.black_wins = share(wins * details.black_games / games, 880, 1120);
    details.white_wins = wins - details.black_wins;
    details.side_handicap = share(games, 80, 300);
    details.side_black = share(games - details.side_handicap, 440, 560);
    details.side_white = games - details.side_handicap - details.side_black;
    details.left_early = share(details.by_line, 0, 600);
    details.finished = games - details.left_early;
    details.best_streak = world.Random(4, 14);
    details.worst_streak = world.Random(3, 9);
    details.mean_margin = world.Random(60, 180);
    return details;
}

// A computer player who seems to have played here for years
static Account MakePlayer(World& world, const std::string& name, int rank) {
    Account account = NewAccount(name, ENGLISH);
    USER_RECORD& record = account.record;
    account.is_computer = true;
    SetRank(account, rank);
    record.nation_flag = static_cast<uint8_t>(world.Random(0, LAST_FLAG));
    record.animal_avatar = static_cast<uint8_t>(world.Random(1, ANIMALS));
    record.manner = world.Random(40, 95);
    record.time_setting = static_cast<uint8_t>(world.Random(0, 2));
    record.join_days = world.Random(30, 900);
    record.rank_test_due = 0;
    record.games = world.Random(60, 1500);
    record.wins = record.games * world.Random(42, 61) / 100;
    record.recent_results = world.Random(0, (1 << 20) - 1);
    record.recent_mask = (1 << 20) - 1;
    // Counts the ones from the lowest bit up, so bit 0 stands for the latest game and a one for a
    // win: results ending in 0111 make a streak of 3.
    account.streak = std::countr_one(static_cast<uint32_t>(record.recent_results));
    account.level_points = std::min(60000, record.games * 2);
    if (record.rank == kHighestRank) {
        account.star_points = world.Random(5, 180);
        record.stars = account.star_points;
        record.stars_9dan = static_cast<int8_t>(StarsFor(account.star_points));
    }
    account.details = MakeDetails(world, record.games, record.wins);
    return account;
}

bool IsHost(const User& user) { return user.computer_index < kLevels; }
static bool HasTitleAtFirst(int index) { return index >= kLevels && index < kLevels + kTitles; }

// Each level once in every 27, so that people of any rank find several opponents
static int OwnRank(int index) { return HasTitleAtFirst(index) ? kHighestRank : Rank_ByStrength(index * 10 % kLevels); }

// Does nothing while the rank is right, so it can be called each time a player acts without
// changing the account or announcing the user.
void KeepRank(World& world, const User& player) {
    const int rank = OwnRank(player.computer_index);
    if (player.account->record.rank == rank) return;
    SetRank(world.accounts.Change(*player.account), rank);
    world.UserChanged(player.number);
}

void OpenComputerPlayers(World& world) {
    const int players = world.options.computer_players;
    if (players == 0) return;
    // These pointers are kept while more accounts are added, so accounts must stay where they are
    // in memory.
    std::vector<const Account*> accounts;
    for (const auto& [key, account] : world.accounts.All())
        if (account.is_computer) accounts.push_back(&account);
    // Counts the names tried, not the players made: a name that is taken is passed over, and the
    // index stays the same.
    for (int next = 0; static_cast<int>(accounts.size()) < kLevels + players; ++next) {
        const std::string name = ComputerName(next);
        if (world.accounts.IsTaken(name)) continue;
        const int index = static_cast<int>(accounts.size());
        Account player = MakePlayer(world, name, OwnRank(index));
        if (HasTitleAtFirst(index)) {
            player.record.fame_title = static_cast<uint8_t>(1 + 3 * (index - kLevels));
            player.title_defences = world.Random(0, 6);
        }
        const Account* added = world.accounts.Add(std::move(player));
        if (!added) return;
        accounts.push_back(added);
    }
    // There may be more computer accounts than the options ask for now; the rest stay offline.
    for (int i = 0; i < kLevels + players; ++i) {
        User* user = world.AddUser(*accounts[i], nullptr);
        if (!user) return;
        user->computer_index = i;
        user->waiting = true;
        user->waiting_since = Clock::Now();
        KeepRank(world, *user);
    }
    // Present measures from here the time in which new games get a head start.
    world.computers_online_at = Clock::Now();
}
