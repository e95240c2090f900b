/*
 * Takes one new account through ten games in a World of its own. Each round asks for an opponent,
 * colour and handicap, plays with PlayMatch, and stores the result before the next opponent is
 * sought, so that a changed rank can count.
 */
#include "Newcomer.h"

#include "Match.h"
#include "Server/Matching.h"
#include "Server/Profile.h"
#include "State/Nation.h"

// The server's own code finds the opponents, sets the terms and changes the rank; only the clocks are missing.
int PlayNewcomer(std::mt19937& random) {
    static constexpr int kGames = 10;
    World world({.seed = static_cast<int>(random() >> 1)});
    OpenComputerPlayers(world);
    User& person = *world.AddUser(*world.accounts.Add(NewAccount("Newcomer", ENGLISH)), nullptr);
    int wins = 0;
    for (int game = 0; game < kGames; ++game) {
        User& opponent = *FindComputerPlayer(world, person);
        const bool black = IsBlack(world, person, opponent);
        const int level = LevelOf(opponent);
        const int handicap = TermsFor(world, person, opponent).handicap;
        Match match =
            PlayMatch(black ? std::array<int, 2>{kTaker, level} : std::array<int, 2>{level, kTaker}, handicap, random);
        // Seat 0 is Black's. `!black` is 0 when the newcomer has Black, which is also how `winner`
        // is numbered below.
        match.room.seats[!black].account = person.account;
        match.room.seats[black].account = opponent.account;
        const int winner = match.black_by > 0 ? 0 : 1;
        wins += winner == !black;
        StoreResult(world, match.room, winner, END_COUNT, static_cast<int>(std::abs(match.black_by) * 10));
    }
    return wins;
}
