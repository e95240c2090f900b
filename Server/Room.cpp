#include "Server/Room.h"

#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Notices.h"
#include "Server/Profile.h"

static constexpr double kGatheringSeconds = 20;
static constexpr int kWaitSeconds = 30, kExtraSeconds = RECONNECT_SECONDS - kWaitSeconds;  // shown one after the other
// Seconds. A shorter absence counts as this, so that nobody can come and go for ever.
static constexpr double kShortestAbsence = 2;

// All absences in a game count together: otherwise a player who is losing could hold it up for ever.
static double SecondsAway(const Seat& seat, double now) { return seat.seconds_away + now - seat.lost_at; }

bool MayBeAway(const Seat& seat) { return seat.seconds_away < kWaitSeconds + kExtraSeconds; }

int SeatOf(const Room& room, const User& user) {
    for (int seat : {0, 1})
        if (room.seats[seat].user == &user) return seat;
    return -1;
}

bool Plays(const User& user) { return user.room && user.room->stage != kOver && SeatOf(*user.room, user) >= 0; }

// The holder of a title, who did not ask for the match, can play it without a coin: otherwise a holder without coins
// could not be challenged.
bool CanPay(const Room& room, int seat) {
    const bool holds_title = room.title >= 0 && seat == 1;
    return holds_title || CanPayForGame(*room.seats[seat].account);
}

Room* FindLostGame(World& world, const Account& account) {
    for (const auto& [number, room] : world.rooms)
        for (const Seat& seat : room->seats)
            if (room->stage == kPlaying && seat.account == &account && !seat.user) return room.get();
    return nullptr;
}

// Each player has time to sit down, whatever the opponent does meanwhile. An app needs a second or two.
static bool IsLate(const Room& room, int seat) {
    static constexpr double kSitsDown = 6;
    const Seat& own = room.seats[seat];
    return own.called_at > 0 && !own.came && Clock::Now() > own.called_at + kSitsDown;
}

bool HasMissed(const Room& room, int seat) {
    const Seat& own = room.seats[seat];
    return IsLate(room, seat) || (own.called_at > 0 && !own.user && !IsLate(room, 1 - seat));
}

// --- How others see it ---

ROOM_MOD_INFO ListRecord(const Room& room) {
    static constexpr size_t kMiddleFrom = 40, kEndFrom = 150;
    const auto title = [](const Account& account) {
        const USER_RECORD& record = account.record;
        return static_cast<uint8_t>(record.fame_title * 10 + record.stars_9dan);
    };
    ROOM_MOD_INFO info{};
    info.room_number = static_cast<uint16_t>(room.number);
    info.grade = room.stage == kOver                ? STAGE_COUNTING
                 : room.moves.size() >= kEndFrom    ? STAGE_END
                 : room.moves.size() >= kMiddleFrom ? STAGE_MIDDLE
                                                    : STAGE_OPENING;
    const Account &black = *room.seats[0].account, &white = *room.seats[1].account;
    Put(info.name_1, black.Name());
    Put(info.name_2, white.Name());
    info.occupants = static_cast<uint16_t>(2 + room.viewers.size());
    info.rank_1 = black.record.rank;
    info.rank_2 = white.record.rank;
    info.rated = room.rated;
    info.room_type = room.title >= 0 ? ROOM_TITLE_MATCH : ROOM_NORMAL;
    info.title_1 = title(black);
    info.title_2 = title(white);
    return info;
}

static MATCH_ROOM MatchRoom(const Room& room) {
    MATCH_ROOM record{};
    record.info = ListRecord(room);
    record.since_pass = static_cast<uint16_t>(room.since_pass);
    std::copy(room.block.begin(), room.block.end(), record.game_block);
    return record;
}

USER_RECORD PlayerRecord(const Room& room, int seat) {
    USER_RECORD record = RecordOf(*room.seats[seat].account, room.seats[seat].number, seat);
    record.coins = record.gold = record.counting_coins = record.stars = record.coupons = record.lucky_points = 0;
    return record;
}

// --- Entering a room ---

static void Sit(User& user, Room& room) {
    user.room = &room;
    user.ready = user.account->is_computer;
    user.waiting = false;
}

static void TryToBegin(World& world, Room& room) {
    const auto stands = [](const Seat& seat) { return seat.user && seat.user->ready; };
    if (!std::ranges::all_of(room.seats, stands)) return;
    if (StartGame(world, room)) {
        if (room.title >= 0) AnnounceTitleMatch(world, room);
        return;
    }
    // One of them may have spent their last coin since they were paired.
    const bool can_pay[] = {CanPay(room, 0), CanPay(room, 1)};
    const User* const users[] = {room.seats[0].user, room.seats[1].user};
    CloseRoom(world, room);
    for (int seat : {0, 1}) {
        if (!can_pay[seat])
            Send(*users[seat], MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{MATCH_TOO_FEW_COINS, 0});
        else if (!can_pay[1 - seat])
            SendNotice(*users[seat], Notice::OpponentMissing);
    }
}

Room* MakeRoom(World& world, const User& black, const User& white, const Terms& terms) {
    const int number = world.FreeRoomNumber();
    if (number == 0) return nullptr;
    auto room = std::make_unique<Room>();
    room->number = number;
    room->rated = terms.rated;
    room->handicap = terms.handicap;
    room->main_seconds = terms.main_seconds;
    room->title = terms.title;
    for (uint8_t& byte : room->block) byte = static_cast<uint8_t>(world.random());
    room->seats[0] = {.account = black.account, .number = black.number};
    room->seats[1] = {.account = white.account, .number = white.number};
    world.RoomChanged(number);
    return (world.rooms[number] = std::move(room)).get();
}

void TakeToSeat(World& world, Room& room, int seat, User& user) {
    LeaveRoom(world, user, AWAY_LEFT);  // the user may have watched a game until now
    Sit(user, room);
    room.seats[seat] = {
        .account = user.account, .user = &user, .number = user.number, .called_at = Clock::Now(), .came = user.ready};
    room.deadline = Clock::Now() + kGatheringSeconds;
    world.UserChanged(user.number);
    world.SendRoom(user, room.number);
    MATCH_INFO info{};
    info.room = MatchRoom(room);
    for (int player : {0, 1}) info.players[player] = PlayerRecord(room, player);
    Send(user, MSG_AUTO_MATCH_NTF, info);
    TryToBegin(world, room);
}

Room* OpenRoom(World& world, User& black, User& white, const Terms& terms) {
    Room* room = MakeRoom(world, black, white, terms);
    if (!room) return nullptr;
    const int number = room->number;
    TakeToSeat(world, *room, 0, black);
    TakeToSeat(world, *room, 1, white);
    return world.rooms.contains(number) ? room : nullptr;
}

bool EnterRoom(World& world, User& user, int number) {
    const auto found = world.rooms.find(number);
    if (found == world.rooms.end() || found->second->stage == kOver) return false;
    Room& room = *found->second;
    if (user.room != &room) {
        if (Plays(user)) return false;
        LeaveRoom(world, user, AWAY_LEFT);
        const auto seat = std::find_if(room.seats.begin(), room.seats.end(), [&](const Seat& one) {
            return one.account == user.account && room.stage == kPlaying;  // before that, players are called instead
        });
        if (seat == room.seats.end()) {
            room.viewers.push_back(&user);
        } else {
            seat->user = &user;
            seat->number = user.number;
            if (!seat->reported) user.opponent = room.seats[seat == room.seats.begin() ? 1 : 0].account->Key();
        }
        Sit(user, room);
        world.RoomChanged(room.number);
        world.UserChanged(user.number);
    }
    ROOM_ENTER_INFO info{};
    info.room = MatchRoom(room);
    for (int seat : {0, 1}) info.players[seat] = PlayerRecord(room, seat);
    Send(user, MSG_ROOM_ENTER_RES, info);
    return true;
}

void OnRoomEnter(World& world, User& user, const ROOM_USER& request) {
    if (!EnterRoom(world, user, request.room_number)) Send(user, MSG_ROOM_ENTER_FAIL_RES, int32_t{0});
}

static void SendDisconnected(const Room& room, const Seat& lost, const User* only = nullptr) {
    const int gone = static_cast<int>(SecondsAway(lost, Clock::Now()));
    CONNECTION_CHANGE state{};
    state.user_serial = lost.number;
    state.wait_seconds = std::max(0, kWaitSeconds - gone);
    state.extra_seconds = std::clamp(kWaitSeconds + kExtraSeconds - gone, 0, kExtraSeconds);
    state.stage = lost.away_stage;
    Put(state.nickname, lost.account->Name());
    if (only) return Send(*only, MSG_CONNECTION_LOST_NTF, state);
    SendToRoom(room, MSG_CONNECTION_LOST_NTF, state);
}

// The short breaks of a bad connection do not lose the game while main time is left. They are taken from the main time,
// so that half of RECONNECT_SECONDS is available again for the next break.
static void PayWithMainTime(Seat& seat) {
    static constexpr double kKept = RECONNECT_SECONDS / 2.0, kLeast = 10;
    if (seat.overtime || seat.away_stage != AWAY_NETWORK) return;
    const double paid = std::clamp(seat.seconds_away - kKept, 0.0, std::max(0.0, seat.seconds - kLeast));
    seat.seconds -= paid;
    seat.seconds_away -= paid;
}

// The player has returned: their screen shows the game again.
static void ReturnToSeat(World& world, Room& room, Seat& seat) {
    seat.seconds_away = std::max(SecondsAway(seat, Clock::Now()), seat.seconds_away + kShortestAbsence) +
                        std::exchange(seat.unnoticed, 0);
    PayWithMainTime(seat);
    seat.lost_at = 0;
    const Seat& other = room.seats[&seat == &room.seats[0] ? 1 : 0];
    if (other.lost_at == 0 && !room.unstored) room.turn_began = Clock::Now();
    CONNECTION_CHANGE state{};
    state.user_serial = seat.number;
    Put(state.nickname, seat.account->Name());
    SendToRoom(room, MSG_CONNECTION_BACK_NTF, state, seat.user);
    if (other.user) SendContinue(world, room, *other.user);
    world.RoomChanged(room.number);
}

void OnRoomReady(World& world, User& user, const int32_t& number) {
    Room* room = user.room;
    if (!room || room->number != number || user.ready) return;
    user.ready = true;
    if (room->stage == kGathering) {
        const int seat = SeatOf(*room, user);
        if (seat < 0) return;  // a spectator
        room->seats[seat].came = true;
        const bool holder_waits = room->title >= 0 && room->seats[1].called_at == 0;
        return holder_waits ? CallHolder(world, *room) : TryToBegin(world, *room);
    }
    if (room->stage == kOver) {  // the game has ended while the screen was opening
        SendContinue(world, *room, user);
        SendMoves(*room, user);
        return SendEnd(world, *room, user);
    }
    const int own = SeatOf(*room, user);
    if (own >= 0) ReturnToSeat(world, *room, room->seats[own]);
    SendContinue(world, *room, user);
    SendMoves(*room, user);
    for (const Seat& seat : room->seats)
        if (seat.lost_at > 0) SendDisconnected(*room, seat, &user);
    PlayKeptRequest(world, *room);
}

// --- Going ---

void DismissFrom(World& world, const Room& room, User& user) {
    user.room = nullptr;
    user.ready = false;
    if (room.stage == kGathering) Send(user, MSG_ROOM_LEAVE_RES, int32_t{0});
    world.UserChanged(user.number);
}

// After a game, the apps keep showing its end until their users leave.
void CloseRoom(World& world, Room& room) {
    if (room.stage == kGathering && room.title >= 0) TitleMatchMissed(world, room);
    if (room.stage == kGathering && room.title < 0) MatchMissed(world, room);
    const auto waits = [](const Seat& seat) { return seat.rematch == REMATCH_YES; };
    if (std::ranges::any_of(room.seats, waits)) EndRematch(room);
    for (User* viewer : room.viewers) DismissFrom(world, room, *viewer);
    for (const Seat& seat : room.seats)
        if (seat.user) DismissFrom(world, room, *seat.user);
    world.RoomChanged(room.number);
    world.rooms.erase(room.number);
}

// If it is this player's turn, the clock stops at the time when they were last heard of.
static void Disconnect(World& world, Room& room, Seat& seat, int away_stage) {
    const bool moves = &seat == &room.seats[room.turn];
    seat.unnoticed += seat.user->unheard;
    StopClocks(room, moves ? seat.user->unheard : 0);
    if (moves) room.kept_request = 0;
    seat.user = nullptr;
    if (seat.lost_at > 0) return;  // the player had not reached the game again
    seat.away_stage = away_stage;
    seat.lost_at = Clock::Now();
    LogGame(room, seat.account->Name() + (away_stage == AWAY_NETWORK ? " has lost the connection" : " has left"));
    SendDisconnected(room, seat);
    world.RoomChanged(room.number);
}

// If the connection was already dead when the game ended, though nobody knew, or the player was still on the way back
// to the board, they have not seen the result. Tells them after the next login.
void TellMissedEnd(World& world, const User& user, bool hung_up) {
    // Seconds of silence. An app that hears from the server may itself say nothing for eight seconds, and then close.
    const double dead_after = hung_up ? 9 : 6;
    const Room* room = user.room;
    const int seat = room && room->stage == kOver ? SeatOf(*room, user) : -1;
    if (seat < 0) return;
    const bool was_dead = user.unheard >= dead_after && room->over_at >= Clock::Now() - user.unheard;
    if (was_dead || !user.ready) TellHowItEnded(world, *room, seat);
}

bool LeaveRoom(World& world, User& user, int away_stage) {
    Room* room = user.room;
    if (!room) return false;
    user.room = nullptr;
    user.ready = false;
    world.UserChanged(user.number);
    world.RoomChanged(room->number);
    const int seat = SeatOf(*room, user);
    const auto empty = [&] { return !room->seats[0].user && !room->seats[1].user && room->viewers.empty(); };
    if (seat < 0) {
        std::erase(room->viewers, &user);
        if (room->stage == kOver && empty()) CloseRoom(world, *room);
        return true;
    }
    if (room->stage == kPlaying) {
        user.opponent = 0;  // cannot be reported before the user returns
        Disconnect(world, *room, room->seats[seat], away_stage);
        return true;
    }
    room->seats[seat].user = nullptr;
    if (room->stage == kGathering && SendComputerPlayer(world, *room, seat)) return true;
    if (room->stage == kGathering || empty())  // spectators may look at a result as long as the room stands
        CloseRoom(world, *room);
    else
        EndRematch(*room);
    return true;
}

void OnRoomLeave(World& world, User& user, const ROOM_USER& request) {
    // The app has sent this about another room, before it heard that the user is called to this one. It is about to
    // open this one.
    if (user.room && !user.ready && request.room_number != 0 && request.room_number != user.room->number) return;
    LeaveRoom(world, user, AWAY_LEFT);
    Send(user, MSG_ROOM_LEAVE_RES, int32_t{0});
}

void ForgetPlayer(World& world, const Account& account) {
    for (auto next = world.rooms.begin(); next != world.rooms.end();) {
        Room& room = *(next++)->second;
        for (int seat : {0, 1}) {
            if (room.seats[seat].account != &account) continue;
            if (room.stage == kPlaying) EndGame(world, room, 1 - seat, END_CONNECTION);
            if (room.unstored) BreakOffGame(world, room);
            CloseRoom(world, room);
            break;
        }
    }
}

// --- Time ---

// If both connections break at once, neither player is to blame. If one of them returns in time, that player wins.
// Otherwise the game is void.
static bool BrokeAtOnce(const Room& room) {
    // Seconds. A connection that was silent for less than kClosed when it ended was closed, and did not die.
    static constexpr double kAtOnce = 10, kClosedAtOnce = 2, kClosed = 6;
    const auto& [black, white] = room.seats;
    const bool silent = std::min(black.unnoticed, white.unnoticed) > kClosed;
    return black.lost_at > 0 && white.lost_at > 0 &&
           std::abs(black.lost_at - white.lost_at) < (silent ? kAtOnce : kClosedAtOnce);
}

static void TickDisconnected(World& world, Room& room, double now) {
    const auto is_gone = [&](int seat) {
        return room.seats[seat].lost_at > 0 && SecondsAway(room.seats[seat], now) >= kWaitSeconds + kExtraSeconds;
    };
    const bool black = is_gone(0), white = is_gone(1);
    if (!BrokeAtOnce(room)) {
        if (black || white) EndGame(world, room, black ? 1 : 0, END_CONNECTION);
    } else if (black && white) {
        EndGame(world, room, -1, END_VOID);
        for (const Seat& seat : room.seats) Tell(world, *seat.account, Notice::BothDisconnected);
    }
}

static void TickRoom(World& world, Room& room, double now) {
    if (room.stage == kGathering)
        for (const int seat : {0, 1})
            if (IsLate(room, seat) && room.seats[1 - seat].came && SendComputerPlayer(world, room, seat)) return;
    if (room.stage != kPlaying) {
        if (now > room.deadline) CloseRoom(world, room);
        return;
    }
    if (room.unstored) return RetryResult(world, room, now);
    TickDisconnected(world, room, now);
    if (room.stage == kPlaying && !room.unstored) TickClocks(world, room, now);
}

void TickRooms(World& world, double now) {
    // Any other room may close during a tick, also the next one: its last spectator may be a computer player who is
    // sent to another board.
    for (auto next = world.rooms.begin(); next != world.rooms.end();) {
        const int number = next->first;
        TickRoom(world, *next->second, now);
        next = world.rooms.upper_bound(number);
    }
    ReturnStakes(world, now);
}
