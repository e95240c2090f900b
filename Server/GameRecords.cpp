/*
 * Turns finished boards into stored records with SGF text and hands them out again as lists or
 * single texts. An account holds only numbers: `games` for its own games, `received` for copies
 * that friends sent. The records themselves are in world.games, and the sending functions load
 * them by number and skip what does not load. Own games are counted there by List and Forget
 * because two players can share one, while received copies have one owner and are removed
 * directly. OpenGameRecords rebuilds those counts from the accounts, so it must run once they are
 * loaded and before games are stored or forgotten.
 */
#include "Server/GameRecords.h"

#include <algorithm>
#include <ctime>

#include "Engine/Clock.h"
#include "Server/Friends.h"
#include "Server/Handlers.h"
#include "Server/Notices.h"
#include "Server/Profile.h"

// Also the limit of a computer player's own list. A game among the newest 30 overall is then among
// the newest 30 of both its players, so it is still stored while world.professional names it.
static constexpr size_t kProfessionalMost = 30;

// --- From the board to text ---

static RECORD_TIME LocalTime() {
    const std::time_t now = Clock::WallTime();
    std::tm local{};
    localtime_r(&now, &local);
    RECORD_TIME time{};
    // tm_year counts from 1900 and tm_mon from 0: March 2025 arrives as 125 and 2 and is kept as
    // 2025 and 3. The weekday stays as it is, with Sunday as 0.
    time.year = static_cast<uint16_t>(local.tm_year + 1900);
    time.month = static_cast<uint16_t>(local.tm_mon + 1);
    time.weekday = static_cast<uint16_t>(local.tm_wday);
    time.day = static_cast<uint16_t>(local.tm_mday);
    time.hour = static_cast<uint16_t>(local.tm_hour);
    time.minute = static_cast<uint16_t>(local.tm_min);
    return time;
}

// The last two decimal digits of a rank are its grade, so a dan rank that ends in 07 becomes "7d".
static std::string RankText(int rank) { return std::to_string(rank % 100) + (IsDan(rank) ? 'd' : 'k'); }

// A bracket in a name would end the property.
static std::string Property(const char* name, std::string value) {
    // The backslash goes too, because it is SGF's escape character: at the end of a name it would
    // swallow the closing bracket.
    std::erase_if(value, [](char c) { return c == '[' || c == ']' || c == '\\'; });
    // The inner parentheses matter: `name + '['` would move the pointer instead of joining text.
    return name + ('[' + value) + ']';
}

// Names, ranks, komi, handicap and time must already be in `game`.
static void PutMoves(GIBOLIST_SET_2& game, std::span<const BDTURN> moves) {
    std::string text = "(;GM[1]SZ[19]";
    text += Property("PB", Str(game.black_name)) + Property("BR", RankText(game.black_rank));
    text += Property("PW", Str(game.white_name)) + Property("WR", RankText(game.white_rank));
    // Komi follows from the handicap alone, as it does in StoreGame: 6.5 in an even game,
    // otherwise 0.
    text += game.handicap == 0 ? "KM[6.5]" : "KM[0]";
    text += "HA[" + std::to_string(game.handicap) + "]TM[" + std::to_string(game.main_seconds) + "]";
    for (const BDTURN& move : moves) {
        // Coordinates count from 0 to 18. Anything beyond has no letter from a to s and gets no
        // node, though move_count below still includes it.
        if (move.x > 18 || move.y > 18) continue;
        text += move.color == 1 ? ";B[" : ";W[";
        // x = 3 and y = 15 become "dp", column first.
        text += {static_cast<char>('a' + move.x), static_cast<char>('a' + move.y), ']'};
    }
    Put(game.sgf, text + ")");
    game.move_count = static_cast<int32_t>(moves.size());
}

// The nickname serves as both id and name, cut to NICKNAME_BYTES each time.
static void PutPlayers(GIBOLIST_SET_2& game, const std::string& black, const std::string& white) {
    Put(game.black_id, CutText(black, NICKNAME_BYTES));
    Put(game.black_name, CutText(black, NICKNAME_BYTES));
    Put(game.white_id, CutText(white, NICKNAME_BYTES));
    Put(game.white_name, CutText(white, NICKNAME_BYTES));
}

// --- Games played here ---

static void Remember(World& world, Account& account, uint64_t number, size_t most) {
    // The list runs from oldest to newest. With a limit of 30, the 31st game pushes out the one at
    // the front, whose file goes only if the opponent no longer lists it either.
    account.games.push_back(number);
    world.games.List(number);
    if (account.games.size() > most) {
        world.games.Forget(account.games.front());
        account.games.erase(account.games.begin());
    }
}

void ForgetGames(World& world, const Account& account) {
    // Own games may still be in the opponent's list, so they are only counted down. Received ones
    // are copies made for this account alone and can go at once.
    for (uint64_t number : account.games) world.games.Forget(number);
    for (uint64_t number : account.received) world.games.Remove(number);
}

void OpenGameRecords(World& world) {
    std::set<uint64_t> used;
    for (const auto& [key, account] : world.accounts.All()) {
        used.insert(account.games.begin(), account.games.end());
        // Received games are not counted by List, so this set is all that keeps KeepOnly from
        // deleting them.
        used.insert(account.received.begin(), account.received.end());
        for (uint64_t number : account.games) world.games.List(number);
        if (account.is_computer) world.professional.insert(account.games.begin(), account.games.end());
    }
    // The counts just made mirror accounts that are already stored. Confirming them here keeps a
    // later failed commit from undoing them.
    world.games.Settle(true);
    while (world.professional.size() > kProfessionalMost) world.professional.erase(world.professional.begin());
    if (!world.accounts.HasDamagedFiles()) world.games.KeepOnly(used);  // a damaged account may list any game
}

// Both seats must have an account. `winner` is a seat index, 0 for Black and 1 for White.
void StoreGame(World& world, const Room& room, int winner, END_KIND kind, int margin_tenths) {
    static constexpr int kStrong = DanRank(7);
    static constexpr size_t kFewestMoves = 100;
    const Account &black = *room.seats[0].account, &white = *room.seats[1].account;
    const bool among_computers = black.is_computer && white.is_computer;
    const bool strong = black.record.rank >= kStrong && white.record.rank >= kStrong;
    if (room.moves.empty() || kind == END_VOID) return;
    // Between two computer players, only games of at least 100 moves with both sides at 7 dan or
    // above are kept. A game with a person in it has no such limit.
    if (among_computers && (!strong || room.moves.size() < kFewestMoves)) return;

    GIBOLIST_SET_2 game{};
    PutPlayers(game, black.Name(), white.Name());
    // Lets SendOwnGames recognise Black after a change of nickname.
    game.black_key = black.Key();
    game.black_rank = black.record.rank;
    game.white_rank = white.record.rank;
    game.game_kind = GAME_ONLINE;
    // Packs two values into one number: a kind of 3 won by seat 1 gives 32. SendOwnGames takes it
    // apart with % 10 and / 10.
    game.result_code = 10 * kind + winner + 1;
    game.komi = room.handicap == 0 ? 6.5F : 0;
    game.margin = margin_tenths;
    game.period_seconds = world.options.period_seconds;
    game.periods = world.options.periods;
    game.main_seconds = room.main_seconds;
    game.handicap = room.handicap;
    game.time = LocalTime();
    PutMoves(game, room.moves);
    const uint64_t number = world.games.Add(game);
    // When a person plays a computer, only the person lists the game, so its count is 1 and it
    // goes when that person's list drops it.
    for (const Seat& seat : room.seats)
        if (among_computers || !seat.account->is_computer)
            Remember(world, world.accounts.Change(*seat.account), number,
                     among_computers ? kProfessionalMost : OWN_GAMES_KEPT);
    if (!among_computers) return;
    world.professional.insert(number);
    // Numbers grow with each game and the set is sorted, so the first entry is the oldest.
    if (world.professional.size() > kProfessionalMost) world.professional.erase(world.professional.begin());
}

// --- Lists ---

static void SendGames(World& world, const User& user, int id, std::span<const uint64_t> numbers) {
    // Collected apart from the answer because the count stands before the games and is known only
    // after loading.
    Body games;
    int32_t count = 0;
    for (uint64_t number : numbers)
        if (const auto game = world.games.Load(number)) {
            games.Add(*game);
            ++count;
        }
    Send(user, id, Body().Add(count).AddBytes(games.Data(), games.Size()));
}

void SendProfessionalGames(World& world, const User& user, int id) {
    const std::vector<uint64_t> newest_first(world.professional.rbegin(), world.professional.rend());
    SendGames(world, user, id, newest_first);
}

void OnProfessionalGames(World& world, User& user) { SendProfessionalGames(world, user, MSG_PRO_GIBO_RES); }

void SendOwnGames(World& world, const User& user, int page) {
    const Account& own = *user.account;
    const std::vector<uint64_t>& games = own.games;
    Body entries;
    int32_t count = 0;
    // Page 1 starts at 0 and page 3 at 2 * RECORD_PAGE. The max comes before the cast, since -1 as
    // a size_t would be huge.
    const size_t first = static_cast<size_t>(std::max(0, page - 1)) * RECORD_PAGE;
    for (size_t i = first; i < games.size() && i < first + RECORD_PAGE; ++i) {
        // Counts from the end to show the newest first: with 25 games, i = 0 reads index 24. A
        // game that does not load leaves its page one entry shorter.
        const uint64_t number = games[games.size() - 1 - i];
        const auto game = world.games.Load(number);
        if (!game) continue;
        S_USERGIBO_INFO entry{};
        entry.number = static_cast<int64_t>(number);
        // The app finds the user's colour by the nickname, which may have changed since the game.
        Put(entry.black_name, game->black_key == own.Key() ? own.Name() : Str(game->black_name));
        Put(entry.white_name, Str(game->white_name));
        entry.black_rank = static_cast<uint8_t>(game->black_rank);
        entry.white_rank = static_cast<uint8_t>(game->white_rank);
        entry.handicap = static_cast<uint8_t>(game->handicap);
        entry.game_kind = static_cast<uint8_t>(game->game_kind);
        entry.komi = game->handicap == 0 ? 6 : 0;
        entry.winner = static_cast<uint8_t>(game->result_code % 10);
        entry.end_kind = entry.end_kind_2 = static_cast<uint8_t>(game->result_code / 10);
        entry.move_count = game->move_count;
        entry.margin = static_cast<float>(game->margin);
        entry.time = game->time;
        entries.Add(entry);
        ++count;
    }
    Send(user, MSG_GOLD_GIBO_LIST_RES, Body().Add(int32_t{page}).Add(count).AddBytes(entries.Data(), entries.Size()));
}

void OnOwnGames(World& world, User& user, const int32_t& page) {
    // A list of OWN_GAMES_KEPT games cannot fill more pages than that, even at one game a page.
    // Other pages get no answer.
    if (page >= 1 && page <= OWN_GAMES_KEPT) SendOwnGames(world, user, page);
}

void OnOwnGame(World& world, User& user, const GOLD_GIBO_REQ& request) {
    const std::vector<uint64_t>& own = user.account->games;
    const auto number = static_cast<uint64_t>(request.number);
    // Numbers run across the whole server, so a player gets only those in his own list.
    if (std::find(own.begin(), own.end(), number) == own.end()) return;
    const auto game = world.games.Load(number);
    if (!game) return;
    const std::string text = Str(game->sgf);
    GOLD_GIBO_HEAD head{};
    // The length includes the closing zero: 500 bytes of text are announced and sent as 501.
    head.length = static_cast<int32_t>(text.size() + 1);
    Send(user, MSG_GOLD_GIBO_RES, Body().Add(head).AddBytes(text.c_str(), text.size() + 1));
}

// --- Games that friends send ---

bool DeliverGame(World& world, const Account& to, const GIBOLIST_SET_2& game) {
    static constexpr size_t kWaitingMost = 40;  // more do not fit into one answer
    if (to.received.size() >= kWaitingMost) return false;
    // Must be tested before the push below, after which the list is never empty.
    if (to.received.empty()) {  // one notice for all records that wait, and never during a game
        const User* user = world.FindOnline(to);
        user && user->IsInLobby() ? SendNotice(*user, Notice::RecordReceived)
                                  : TellLater(world, to, Notice::RecordReceived);
    }
    world.accounts.Change(to).received.push_back(world.games.Add(game));
    return true;
}

// Returns 0 or a RECORD_REFUSAL.
static int Forward(World& world, const Account& from, const GIBO_SEND& request) {
    const Account* to = world.accounts.ByPublicId(Str(request.friend_id));
    // The move count is checked before the span over request.moves is built from it further down.
    if (!to || request.move_count > std::size(request.moves) || from.record.coins < RECORD_PRICE)
        return RECORD_NOT_SENT;
    if (to->is_computer) return RECORD_TAKES_NONE;  // a computer player never looks at it
    // Strangers, blocked senders and computer players all yield the same code, so the sender
    // cannot tell that he is blocked.
    if (!Contains(to->friends, from) || Contains(to->blocked, from)) return RECORD_TAKES_NONE;
    GIBOLIST_SET_2 game{};
    PutPlayers(game, Str(request.black_name), Str(request.white_name));
    game.black_rank = request.black_rank;
    game.white_rank = request.white_rank;
    game.game_kind = request.game_kind;
    game.result_code = request.result_code;
    game.komi = request.handicap == 0 ? static_cast<float>(request.komi) : 0;
    // NaN would pass through clamp, and converting it to an integer is undefined. 12.7 becomes 12,
    // and -4 becomes 0.
    game.margin = std::isfinite(request.margin) ? static_cast<int32_t>(std::clamp(request.margin, 0.0F, 9999.0F)) : 0;
    game.period_seconds = request.period_seconds;
    game.periods = request.periods;
    game.main_seconds = request.main_seconds;
    game.handicap = request.handicap;
    game.time = request.time;
    PutMoves(game, {request.moves, request.move_count});
    if (!DeliverGame(world, *to, game)) return RECORD_NOT_SENT;
    // Paid only after delivery, so a refused record costs nothing. The check at the top keeps the
    // balance from going below 0.
    world.accounts.Change(from).record.coins -= RECORD_PRICE;
    return 0;
}

void OnGameSend(World& world, User& user, const GIBO_SEND& request) {
    if (const int result = Forward(world, *user.account, request))
        Send(user, MSG_GIBO_SEND_FAIL_RES, int32_t{result});
    else
        SendRecord(user);
}

// The app keeps the games it gets. The server removes them when the app asks again: only then is it certain that they
// have arrived.
void OnReceivedGames(World& world, User& user) {
    std::vector<uint64_t>& received = world.accounts.Change(*user.account).received;
    // New records join at the back, so the first records_sent entries are those of the last
    // answer. After 3 were sent and 2 more came, this request removes 3 and sends 2.
    const auto unsent = received.begin() + static_cast<ptrdiff_t>(std::min(user.records_sent, received.size()));
    std::for_each(received.begin(), unsent, [&](uint64_t number) { world.games.Remove(number); });
    received.erase(received.begin(), unsent);
    SendGames(world, user, MSG_RECV_GIBO_RES, received);
    user.records_sent = received.size();
}
