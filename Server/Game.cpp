#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "Engine/Clock.h"
#include "Opponent/GameEnd.h"
#include "Server/ComputerPlayers.h"
#include "Server/Handlers.h"
#include "Server/Log.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"

static constexpr int kLines = 19;

// --- What the clients are told ---

static std::array<PLAYER_STATE, 2> States(const World& world, const Room& room) {
    std::array<PLAYER_STATE, 2> states{};
    for (int i : {0, 1}) {
        const Seat& seat = room.seats[i];
        const bool to_move = room.stage == kPlaying && room.turn == i;
        const double spent = to_move && room.turn_began > 0 ? Clock::Now() - room.turn_began : 0;
        states[i].connection = seat.lost_at > 0 ? CONNECTION_LOST : CONNECTION_UP;
        states[i].turn = to_move;
        states[i].is_black = i == 0;
        states[i].overtime = seat.overtime;
        states[i].seconds = static_cast<int32_t>(std::ceil(std::max(0.0, seat.seconds - spent)));
        states[i].periods = static_cast<uint16_t>(seat.periods);
        states[i].period_seconds = static_cast<uint16_t>(world.options.period_seconds);
    }
    return states;
}

template <class Record>
static void PutStates(Record& record, const World& world, const Room& room) {
    const auto states = States(world, room);
    std::copy(states.begin(), states.end(), record.states);
}

static ROOM_RULES Rules(const World& world, const Room& room) {
    ROOM_RULES rules{};
    rules.game_kind = GAME_ONLINE;
    rules.komi = static_cast<uint8_t>(KomiOf(room));
    rules.period_seconds = static_cast<uint8_t>(std::min(255, world.options.period_seconds));
    rules.periods = static_cast<uint8_t>(world.options.periods);
    rules.lines = kLines;
    rules.main_seconds = room.main_seconds;
    Put(rules.room_text, "Room " + std::to_string(room.number));
    return rules;
}

void SendContinue(const World& world, const Room& room, const User& user) {
    GAME_CONTINUE record{};
    PutStates(record, world, room);
    record.rules = Rules(world, room);
    Send(user, MSG_GAME_CONTINUE_NTF, record);
}

void SendMoves(const Room& room, const User& user) {
    GAME_MOVES_HEAD head{};
    head.move_count = static_cast<int32_t>(room.moves.size());
    head.handicap = static_cast<uint8_t>(room.handicap);
    Body body;
    body.Add(int32_t{0}).Add(static_cast<int32_t>(sizeof(head) + room.moves.size() * sizeof(BDTURN))).Add(head);
    for (BDTURN move : room.moves) {
        --move.color;
        ++move.x;
        ++move.y;
        body.Add(move);
    }
    Send(user, MSG_GAME_MOVES_NTF, body.Add(int32_t{0}));
}

// --- Start ---

// Games between computer players are not logged: there are always some.
void LogGame(const Room& room, const std::string& what) {
    const Account &black = *room.seats[0].account, &white = *room.seats[1].account;
    if (black.is_computer && white.is_computer) return;
    Log(STDOUT_FILENO, "Game of %s and %s%s: %s", black.Name().c_str(), white.Name().c_str(),
        room.title >= 0 ? " for a title" : "", what.c_str());
}

// The account keeps the stake, so that it can be refunded if the game never ends.
static void TakeStake(Account& account) {
    if (account.is_computer) return;
    GiveStakeBack(account);  // of an earlier game that could not be stored
    const int before = account.record.coins;
    PayForGame(account);
    account.stake = before - account.record.coins;
    account.in_game = true;
}

bool StartGame(World& world, Room& room) {
    if (!CanPay(room, 0) || !CanPay(room, 1)) return false;
    const bool paid = world.Atomically([&] {
        for (Seat& seat : room.seats) TakeStake(world.accounts.Change(*seat.account));
    });
    if (!paid) {
        for (const Seat& seat : room.seats) SendNotice(*seat.user, Notice::CannotStore);
        return false;
    }
    room.stage = kPlaying;
    room.game_id = static_cast<uint16_t>(world.Random(1, 65535));
    room.board.GameStartSet(room.handicap);
    room.moves.clear();
    room.plan = {};
    room.turn = room.handicap >= 2 ? 1 : 0;
    room.passes = room.since_pass = room.kept_request = 0;
    room.turn_began = Clock::Now();
    for (Seat& seat : room.seats) {
        seat.seconds = room.main_seconds;
        seat.periods = world.options.periods;
        seat.overtime = false;
        seat.lost_at = seat.seconds_away = 0;
        seat.rematch = REMATCH_OPEN;
        seat.reported = false;
        seat.hopeless_moves = seat.said = 0;
        seat.say_at = 0;
        seat.user->waiting = false;  // a search may have begun since the last game
        world.UserChanged(seat.number);
    }
    for (const int seat : {0, 1}) room.seats[seat].user->opponent = room.seats[1 - seat].account->Key();
    world.RoomChanged(room.number);
    LogGame(room, "the game has begun");

    GAME_START_INFO info{};
    info.room_number = static_cast<uint16_t>(room.number);
    info.game_id = room.game_id;
    for (int i : {0, 1}) info.players[i] = PlayerRecord(room, i);
    PutStates(info, world, room);
    info.rules = Rules(world, room);
    info.game_kind = static_cast<uint8_t>(info.rules.game_kind);
    info.komi = info.rules.komi;
    info.handicap = static_cast<uint8_t>(room.handicap);
    SendToRoom(room, MSG_GAME_START_NTF, info);
    if (room.title >= 0) {
        const auto& [challenger, holder] = room.seats;
        SendNotice(*challenger.user, Notice::TitleToWin);
        SendNotice(*holder.user, Notice::TitleAtStake);
    }
    return true;
}

// --- Moves and passes ---

// A player has time until their own clock shows 0:00. That clock began later than the server's, and then the move takes
// time to arrive: together a round trip, two seconds at most, and what both programs need to notice. But a connection
// may also fail for some seconds, when the opponent moves or when the stone is placed, and only the app knows what its
// clock shows. Its messages arrive in order, and it pings every second while the clock shows 0:00. So once such pings
// come, no move is on its way any more.
static constexpr double kOnItsWay = 2.5;
static constexpr double kSoon = 8;  // seconds of time left when the server asks for a sign of life

static double LastMoment(const Room& room) { return room.turn_began + room.seats[room.turn].seconds + kOnItsWay; }

// Thinking time beyond the last moment counts as time away, which is limited: otherwise a player could think on by
// keeping silent.
static void CountDelay(Room& room) {
    room.seats[room.turn].seconds_away += std::max(0.0, Clock::Now() - LastMoment(room));
}

static bool KnowsThatTimeIsOver(const Connection& connection, double last_moment) {
    static constexpr int kInARow = 2;
    static constexpr double kLatest = 10;  // after this, any message will do: an app in the background shows no clock
    if (connection.quick_pings >= kInARow && connection.pinged_at >= last_moment) return true;
    return connection.heard_at >= last_moment && Clock::Now() > last_moment + kLatest;
}

void StopClocks(Room& room, double not_counted) {
    const double spent = Clock::Now() - room.turn_began - not_counted;
    if (room.turn_began > 0) room.seats[room.turn].seconds -= std::max(0.0, spent);
    room.turn_began = 0;
}

static void NextTurn(const World& world, Room& room) {
    CountDelay(room);
    StopClocks(room);
    Seat& mover = room.seats[room.turn];
    // The main time ran out while the move was on its way.
    if (mover.seconds <= 0 && mover.periods > 0) mover.overtime = true;
    if (mover.overtime) mover.seconds = world.options.period_seconds;
    room.turn = 1 - room.turn;
    room.plan = {};
    room.turn_began = Clock::Now();
    if (room.since_pass > 0 || room.passes > 0) ++room.since_pass;
}

bool PlayMove(World& world, Room& room, int x, int y) {
    const int colour = room.turn + 1;
    if (room.board.CalcStone_Check(x, y, colour) != STONE_ALLOWED) return false;
    const int stage = ListRecord(room).grade;
    room.board.CalcAddStone(x, y, colour, true);
    room.moves.push_back({static_cast<uint8_t>(colour), static_cast<uint8_t>(x - 1), static_cast<uint8_t>(y - 1), 0});
    room.passes = 0;
    if (ListRecord(room).grade != stage) world.RoomChanged(room.number);

    GAME_MOVE move{};
    move.user_serial = room.seats[room.turn].number;
    move.room_number = room.number;
    move.seat = room.turn;
    move.color = static_cast<uint8_t>(room.turn);
    move.x = static_cast<uint8_t>(x);
    move.y = static_cast<uint8_t>(y);
    NextTurn(world, room);
    PutStates(move, world, room);
    SendToRoom(room, MSG_MOVE, move);
    if (room.moves.size() >= BADUK_RECORD_MAX) CountGame(world, room);  // a record holds no more
    return true;
}

void Pass(World& world, Room& room) {
    GAME_PASS pass{};
    pass.seat = room.turn;
    Put(pass.nickname, room.seats[room.turn].account->Name());
    ++room.passes;
    NextTurn(world, room);
    PutStates(pass, world, room);
    SendToRoom(room, MSG_PASS_NTF, pass);
    if (room.passes >= 2) CountGame(world, room);
}

// The user's room if it is their turn there and the game is not decided, otherwise nullptr
static Room* RoomToMove(const User& user) {
    Room* room = user.room;
    return room && room->stage == kPlaying && !room->unstored && SeatOf(*room, user) == room->turn ? room : nullptr;
}

void OnMove(World& world, User& user, const GAME_MOVE& request) {
    Room* room = RoomToMove(user);
    const bool good = room && room->turn_began > 0 && request.room_number == room->number &&
                      request.color == room->turn && PlayMove(world, *room, request.x, request.y);
    if (!good) Send(user, MSG_MOVE_FAIL_RES, int32_t{0});
}

// A player who has returned to a running game was never told its id, so only the room's token counts.
static bool IsForRoom(const Room& room, const GAME_REQ& request) {
    return request.room_number == room.number && std::equal(room.block.begin(), room.block.end(), request.game_block);
}

void PlayKeptRequest(World& world, Room& room) {
    if (room.turn_began == 0) return;
    const int request = std::exchange(room.kept_request, 0);
    const bool asks = request == MSG_END_CHECK_REQ && room.since_pass >= END_TURNS;
    if (asks && Is_Countable(room.board, KomiOf(room), END_OPEN_POINTS)) return CountGame(world, room);
    if (request != 0) Pass(world, room);
}

// The client has already given up its turn, and no answer can return it. So while the clocks are stopped, the request
// waits for the game to go on.
static void GiveTurnAway(World& world, const User& user, int id, const GAME_REQ& request) {
    Room* room = RoomToMove(user);
    if (!room || !user.ready || !IsForRoom(*room, request)) return;
    room->kept_request = id;
    PlayKeptRequest(world, *room);
}

void OnPass(World& world, User& user, const GAME_REQ& request) { GiveTurnAway(world, user, MSG_PASS_REQ, request); }

// Late in a game, the app's *Move* button asks for the end: see END_TURNS.
void OnEndCheck(World& world, User& user, const END_CHECK& request) {
    GiveTurnAway(world, user, MSG_END_CHECK_REQ, request.game);
}

void OnGiveUp(World& world, User& user, const GAME_REQ& request) {
    Room* room = user.room;
    const int seat = room && room->stage == kPlaying ? SeatOf(*room, user) : -1;
    if (seat >= 0 && user.ready && IsForRoom(*room, request)) EndGame(world, *room, 1 - seat, END_GIVEUP);
}

// --- Time ---

// If the mover's clock shows 0:00 for five seconds, the opponent's app believes that its own connection is lost. This
// tells it that the game waits.
static void SayThatTheGameWaits(const World& world, Room& room, double now) {
    static constexpr double kEvery = 3;
    if (now < room.sign_at) return;
    room.sign_at = now + kEvery;
    const User* other = room.seats[1 - room.turn].user;
    if (other && other->ready) SendContinue(world, room, *other);
}

// Nobody loses on time because a connection fails. Either the pings of the app show that the time is over, or the
// connection is closed for its silence, and the game waits for the player to return.
void TickClocks(World& world, Room& room, double now) {
    if (room.turn_began == 0) return;
    Seat& mover = room.seats[room.turn];
    Connection* connection = mover.user->connection;
    const double last_moment = LastMoment(room);
    if (connection && now > last_moment - kSoon) connection->asked_for = true;
    if (now < last_moment) return;
    if (connection && !KnowsThatTimeIsOver(*connection, last_moment) && MayBeAway(mover))
        return SayThatTheGameWaits(world, room, now);
    CountDelay(room);
    if (mover.overtime) --mover.periods;
    if (mover.periods <= 0) return EndGame(world, room, 1 - room.turn, END_TIME);
    mover.overtime = true;
    mover.seconds = world.options.period_seconds;
    room.turn_began = now;
    GAME_OVERTIME record{};
    record.user_serial = mover.number;
    record.periods = mover.periods;
    PutStates(record, world, room);
    SendToRoom(room, MSG_OVERTIME_NTF, record);
}

// --- Around the board ---

void Chat(const Room& room, int seat, int code) {
    S_ROOM_CHAT_INFO chat{};
    chat.room_number = room.number;
    chat.user_serial = room.seats[seat].number;
    chat.seat = seat;
    chat.code = code;
    SendToRoom(room, MSG_ROOM_CHAT, chat);
}

// One greeting a second, so that greetings cannot hold up the opponent's moves.
void OnChat(World& world, User& user, const S_ROOM_CHAT_INFO& request) {
    const int code = request.code, kind = code >= CHAT_FAREWELL ? CHAT_FAREWELL : CHAT_GREETING;
    const int seat = user.room ? SeatOf(*user.room, user) : -1;
    if (code < kind || code >= kind + CHAT_CHOICES || seat < 0) return;
    if (Clock::Now() < user.room->seats[seat].silent_until) return;
    user.room->seats[seat].silent_until = Clock::Now() + 1;
    Chat(*user.room, seat, code);
    GreetComputer(world, user.room->seats[1 - seat], kind);
}

void OnViewerList(World&, User& user) {
    Body viewers;
    int32_t count = 0;
    if (user.room) {
        for (const User* viewer : user.room->viewers) {
            S_ROOM_VIEWER_INFO info{};
            const USER_RECORD& record = viewer->account->record;
            Put(info.nickname, viewer->account->Name());
            info.rank = record.rank;
            info.games = record.games;
            info.wins = record.wins;
            viewers.Add(info);
            ++count;
        }
    }
    Send(user, MSG_VIEWER_LIST_RES, Body().Add(count).AddBytes(viewers.Data(), viewers.Size()));
}

// The room may have closed while the user was looking at the result.
void OnReport(World& world, User& user, const int32_t& reason) {
    if (const Account* opponent = world.accounts.ByKey(std::exchange(user.opponent, 0)))
        Log(STDOUT_FILENO, "%s reports %s: reason %d", user.account->Name().c_str(), opponent->Name().c_str(), reason);
    if (const int seat = user.room ? SeatOf(*user.room, user) : -1; seat >= 0) user.room->seats[seat].reported = true;
    Send(user, MSG_REPORT_RES, int32_t{PLAIN_YES});
}
