/*
 * Plays random games against the server's result code and, after each, compares the player's
 * profile with one worked out from a plain list. PlayOne appends a game to the list and hands the
 * same values to StoreResult. TakeBackLoss undoes a loss on the server and in the list.
 * ExpectProfile and ExpectDetails then count the list afresh, so both sides must change together.
 * A test sets room and player before it calls these.
 */
#include <algorithm>
#include <bit>
#include <random>

#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

namespace {

// One game as seen by player. won is also false for draws and void games, because the winner is
// then -1 and matches no seat.
struct Played {
    bool rated, is_black, won;
    int handicap, moves, margin;
    END_KIND kind;
};

class Results : public TwoPlayers {
protected:
    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }

    // Plays a game that ends in any way, with either colour.
    void PlayOne() {
        // Seat 0 is swapped either with itself or with seat 1, so the colours change in about half
        // of the games.
        std::swap(room->seats[0], room->seats[Random(0, 1)]);
        const int seat = room->seats[0].account == player ? 0 : 1;
        const END_KIND kind = static_cast<END_KIND>(Random(END_DRAW, END_VOID));
        const int winner = kind == END_DRAW || kind == END_VOID ? -1 : Random(0, 1);
        room->rated = Random(1, 3) > 1;
        room->handicap = std::max(0, Random(-9, 9));
        room->moves.resize(Random(10, 300));
        const int moves = static_cast<int>(room->moves.size());
        games.push_back({room->rated, seat == 0, winner == seat, room->handicap, moves, Random(5, 900), kind});
        // Mirrors the limit on shown results: after the 21st decided game there are still 20.
        if (IsDecided(games.back())) recent = std::min<size_t>(recent + 1, 20);
        StoreResult(server.GetWorld(), *room, winner, kind, games.back().margin);
    }

    static bool IsDecided(const Played& game) { return game.rated && game.kind != END_DRAW && game.kind != END_VOID; }

    // The profile then looks as if the last loss had never been played.
    void TakeBackLoss() {
        World& world = server.GetWorld();
        Account& account = world.accounts.Change(*player);
        if (account.lost_rank == 0) return;
        account.record.coins = TAKE_BACK_PRICE[PAY_COINS];
        account.record.rank_reverses = 0;
        OnRankReverse(world, *world.FindOnline(account), Option(PAY_COINS));
        // A reverse iterator's base() lies one element further on. With five games and the last
        // decided one at index 3, base() alone would give 4, and after std::next it gives 3, the
        // game to erase.
        games.erase(std::next(std::ranges::find_if(games.rbegin(), games.rend(), IsDecided)).base());
        // A result that dropped out at the limit does not return, so a full row of 20 shows 19
        // after this.
        --recent;
        ++taken_back;
    }

    int Count(auto&& which) const { return static_cast<int>(std::ranges::count_if(games, which)); }

    // The longest run of rated games that were won, or lost. Void games are left out, and a draw ends the run.
    int Longest(bool won) const {
        int longest = 0, run = 0;
        for (const Played& game : games) {
            if (!game.rated || game.kind == END_VOID) continue;
            // won is false for a draw too, so without the check of its kind a draw would lengthen
            // a row of losses.
            run = game.kind != END_DRAW && game.won == won ? run + 1 : 0;
            longest = std::max(longest, run);
        }
        return longest;
    }

    void ExpectProfile() {
        const USER_RECORD record = RecordOf(*player, 1, 0);
        std::string results, shown;
        int wins = 0;
        for (const Played& game : games)
            if (IsDecided(game)) {
                results += game.won ? 'W' : 'L';
                wins += game.won;
            }
        EXPECT_EQ(record.games, std::ssize(results));
        EXPECT_EQ(record.wins, wins) << "all others are shown as lost";
        // The ones at the low end of the mask tell how many results are shown, and bit 0 is the
        // newest. A mask of 7 with results of 5 reads bits 2, 1 and 0 as WLW.
        for (int i = std::countr_one(static_cast<uint32_t>(record.recent_mask)); i-- > 0;)
            shown += record.recent_results >> i & 1 ? 'W' : 'L';
        EXPECT_EQ(shown, results.substr(results.size() - recent));
        const auto last = std::ranges::find(games.rbegin(), games.rend(), true, &Played::rated);
        if (last != games.rend()) { EXPECT_EQ(record.result_type / 10, last->kind); }
    }

    void ExpectDetails() {
        const S_RES_USER_DETAILINFO& details = player->details;
        const std::pair<END_KIND, int> ends[] = {{END_GIVEUP, details.by_giveup},
                                                 {END_TIME, details.by_time},
                                                 {END_CONNECTION, details.by_line},
                                                 {END_DRAW, details.draws},
                                                 {END_VOID, details.voids}};
        for (const auto& [kind, shown] : ends) EXPECT_EQ(shown, Count([&](auto& one) { return one.kind == kind; }));
        int64_t moves = 0, margins = 0, counted = 0;
        for (const Played& game : games) {
            moves += game.moves;
            if (game.kind != END_COUNT) continue;
            margins += game.margin;
            ++counted;
        }
        EXPECT_EQ(details.moves, moves);
        EXPECT_EQ(details.counted_games, counted);
        // The division drops the rest: margins of 1000 over 3 counted games give 333. Without
        // counted games zero is expected.
        EXPECT_EQ(details.mean_margin, counted ? margins / counted : 0);
        EXPECT_EQ(details.black_games, Count([](auto& one) { return one.is_black && one.kind != END_VOID; }));
        EXPECT_EQ(details.white_games, Count([](auto& one) { return !one.is_black && one.kind != END_VOID; }));
        EXPECT_EQ(details.black_wins, Count([](auto& one) { return one.is_black && one.won; }));
        EXPECT_EQ(details.white_wins, Count([](auto& one) { return !one.is_black && one.won; }));
        EXPECT_EQ(details.side_handicap, Count([](auto& one) { return one.handicap > 0; }));
        EXPECT_EQ(details.left_early, Count([](auto& one) { return one.kind == END_CONNECTION && !one.won; }));
        EXPECT_EQ(details.finished + details.left_early, std::ssize(games));
        EXPECT_EQ(details.best_streak, Longest(true));
        EXPECT_EQ(details.worst_streak, Longest(false));
    }

    std::mt19937 random{1};
    std::vector<Played> games;
    size_t recent = 0;  // how many results the profile shows
    int taken_back = 0;
    Room* room = nullptr;
    const Account* player = nullptr;
};

}  // namespace

TEST_F(Results, TheProfileIsRightAfterEachOfAThousandGames) {
    room = server.GetWorld().rooms.begin()->second.get();
    player = room->seats[0].account;
    room->stage = kOver;
    // A loss that is taken back leaves the list, so it takes more than a thousand rounds to fill
    // it. The first failure ends the loop, since later rounds would only repeat it.
    while (games.size() < 1000 && !HasFailure()) {
        SCOPED_TRACE(games.size());
        PlayOne();
        if (Random(1, 3) == 1) TakeBackLoss();
        ExpectProfile();
        ExpectDetails();
    }
    EXPECT_GT(taken_back, 50);
}

// Five more losses than wins cost a rank. At the lowest rank there is none to lose, so the fifth loss in a row costs
// nothing.
TEST_F(Results, OnlyALossThatCostSomethingCanBeTakenBack) {
    room = server.GetWorld().rooms.begin()->second.get();
    for (int losses = 1; losses <= 6; ++losses) {
        StoreResult(server.GetWorld(), *room, 0, END_GIVEUP, 0);
        // Losses 1 to 4 leave kLowestRank as the rank to return to. Losses 5 and 6 leave 0, which
        // TakeBackLoss treats as nothing to take back.
        EXPECT_EQ(room->seats[1].account->lost_rank, losses < 5 ? kLowestRank : 0) << losses;
    }
}
