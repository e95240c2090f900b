#include <algorithm>
#include <utility>

#include "Server/Profile.h"
#include "Server/Room.h"

int LuckyPoints(const World& world, const Room& room, bool won, END_KIND kind) {
    if (world.options.no_offers || !room.rated || kind == END_VOID) return 0;
    return won ? 5 : 1;
}

// A win counts 1 and a loss -1, until the sum leads to the next rank or to the one below.
static void MoveGauge(Account& account, bool won) {
    USER_RECORD& record = account.record;
    const int gauge = kFullGauge - (IsDan(record.rank) ? kDanGauge : kKyuGauge);
    const int points = record.rank_points + (won ? 1 : -1);
    record.rank_points = points;
    if (std::abs(points) < gauge) return;
    const int level = LevelOf(record.rank) + (won ? 1 : -1);
    if (level < 0 || level > LevelOf(kHighestRank)) {
        record.rank_points = won ? gauge - 1 : 1 - gauge;  // the gauge has no room for more
        return;
    }
    record.rank_points = 0;
    record.rank = record.shown_rank = static_cast<uint8_t>(Rank_ByStrength(level));
}

static void StoreStreak(Account& account, bool won) {
    USER_RECORD& record = account.record;
    account.streak = won ? std::max(0, account.streak) + 1 : std::min(0, account.streak) - 1;
    account.details.best_streak = std::max<int>(account.details.best_streak, account.streak);
    account.lost_worst = -account.streak > account.details.worst_streak;
    if (account.lost_worst) account.details.worst_streak = -account.streak;
    static constexpr int kRecentGames = 20;
    record.recent_results = (record.recent_results << 1 | won) & ((1 << kRecentGames) - 1);
    record.recent_mask = (record.recent_mask << 1 | 1) & ((1 << kRecentGames) - 1);
}

// The mean is a whole number and would lose a little with every game, so the sum is kept, too. Older files have none.
static void CountMargin(Account& account, int margin_tenths, int times) {
    S_RES_USER_DETAILINFO& details = account.details;
    const int64_t games = details.counted_games;
    if (games == 0 || account.margins / games != details.mean_margin) account.margins = games * details.mean_margin;
    account.margins += times * margin_tenths;
    details.counted_games += times;
    details.mean_margin = static_cast<int32_t>(account.margins / std::max<int>(1, details.counted_games));
}

namespace {
// A game as one of its players sees it
struct PlayedGame {
    int kind, seat, moves, handicap, margin_tenths;
};
}  // namespace

// `times` is 1 to count the game, and -1 to undo that.
static void CountDetails(Account& account, const PlayedGame& game, bool won, int times) {
    S_RES_USER_DETAILINFO& details = account.details;
    switch (game.kind) {
        case END_DRAW: details.draws += times; break;
        case END_GIVEUP: details.by_giveup += times; break;
        case END_TIME: details.by_time += times; break;
        case END_CONNECTION: details.by_line += times; break;
        case END_VOID: details.voids += times; break;
        default: details.by_points += times; break;
    }
    details.moves += times * game.moves;
    if (game.kind != END_VOID) (game.seat == 0 ? details.black_games : details.white_games) += times;
    if (won) (game.seat == 0 ? details.black_wins : details.white_wins) += times;
    (game.handicap > 0 ? details.side_handicap : game.seat == 0 ? details.side_black : details.side_white) += times;
    (game.kind == END_CONNECTION && !won ? details.left_early : details.finished) += times;
    if (game.kind == END_COUNT) CountMargin(account, game.margin_tenths, times);
}

void UndoLossInDetails(Account& account) {
    const int kind = std::exchange(account.lost_kind, 0);
    if (kind == 0) return;
    CountDetails(account, {kind, account.lost_seat, account.lost_moves, account.lost_handicap, account.lost_margin},
                 false, -1);
    account.details.worst_streak -= account.lost_worst;
}

static void StoreManner(Account& account, const Room& room, bool won, END_KIND kind) {
    const bool left = kind == END_CONNECTION && !won;
    const bool early = kind == END_GIVEUP && !won && room.moves.size() < EARLY_MOVES;
    const int change = left ? -5 : early ? -3 : 1;
    account.record.manner = std::clamp(account.record.manner + change, 0, 100);
}

int StarsFor(int star_points) {
    static constexpr int kNeeded[] = {10, 30, 60, 100, 150};
    return static_cast<int>(std::ranges::upper_bound(kNeeded, star_points) - std::begin(kNeeded));
}

// Everybody earns points for the ranking by level. Only 9 dan players earn stars.
static void StoreStars(Account& account, bool won) {
    account.level_points = std::min(65535, account.level_points + (won ? 3 : 1));
    if (account.record.rank != kHighestRank || !won) return;
    ++account.star_points;
    ++account.record.stars;
    account.record.stars_9dan = static_cast<int8_t>(StarsFor(account.star_points));
}

// Keeps what a loss changes, so that the user can undo it, even after a later game without a winner.
static void StoreRated(Account& account, const PlayedGame& game, bool won, uint8_t result) {
    USER_RECORD& record = account.record;
    const int kind = game.kind;
    if (kind == END_DRAW) account.streak = account.lost_streak = 0;
    if (kind == END_DRAW || kind == END_VOID) {
        record.result_type = account.lost_result = result;
        return;
    }
    ++record.games;  // every game that is not won is shown as a loss
    record.wins += won;
    account.lost_result = std::exchange(record.result_type, result);
    account.lost_streak = account.streak;
    account.lost_rank = won ? 0 : record.rank;
    account.lost_points = won ? 0 : record.rank_points;
    account.lost_kind = won ? 0 : kind;
    account.lost_seat = game.seat;
    account.lost_moves = game.moves;
    account.lost_handicap = game.handicap;
    account.lost_margin = game.margin_tenths;
    MoveGauge(account, won);
    // At the bottom of the lowest rank nothing is lost.
    if (record.rank == account.lost_rank && record.rank_points >= account.lost_points) account.lost_rank = 0;
    StoreStreak(account, won);
}

// FindComputerPlayer prefers others, so that nobody meets the same opponent every evening.
static void StoreOpponent(Account& account, const Account& opponent) {
    static constexpr size_t kRemembered = 6;
    if (account.is_computer || !opponent.is_computer) return;
    std::erase(account.met, opponent.Key());
    account.met.insert(account.met.begin(), opponent.Key());
    if (account.met.size() > kRemembered) account.met.pop_back();
}

void StoreResult(World& world, const Room& room, int winner, END_KIND kind, int margin_tenths) {
    // Computer players play all the time. If games among them earned points, no person would ever appear in the
    // rankings.
    const bool with_person = !room.seats[0].account->is_computer || !room.seats[1].account->is_computer;
    for (int seat : {0, 1}) {
        Account& account = world.accounts.Change(*room.seats[seat].account);
        const bool won = winner == seat;
        StoreOpponent(account, *room.seats[1 - seat].account);
        const PlayedGame game{kind, seat, static_cast<int>(room.moves.size()), room.handicap, margin_tenths};
        CountDetails(account, game, won, 1);
        if (kind != END_VOID) StoreManner(account, room, won, kind);
        if (!room.rated) continue;
        StoreRated(account, game, won, static_cast<uint8_t>(10 * kind + winner + 1));
        if (with_person && winner >= 0) StoreStars(account, won);
        const int lucky = account.record.lucky_points + LuckyPoints(world, room, won, kind);
        account.record.lucky_points = static_cast<uint16_t>(std::min(lucky, 60000));
    }
}
