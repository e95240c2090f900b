#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/Count.h"
#include "Server/World.h"

enum Stage { kOpening, kPlaying, kOver };

// One player's side of a game: 0 black, 1 white
struct Seat {
    const Account* account = nullptr;
    User* user = nullptr;  // nullptr: he has left, or his line is lost
    int number = 0;        // his User::number; nobody else gets it while he is away from a running game

    double called_at = 0;  // when he was called to the game that opens; 0: not yet
    bool came = false;     // his screen has shown the room since then

    double seconds = 0;  // left of the main time or of the running period
    int periods = 0;
    bool overtime = false;

    double lost_at = 0;       // when his line was lost; 0: he is here
    double seconds_away = 0;  // how long he was away in this game before that
    double unnoticed = 0;     // seconds without a word from him before anybody knew that his line was lost
    int away_stage = 0;       // AWAY_KIND: why he is away
    REMATCH_ANSWER rematch = REMATCH_OPEN;
    double silent_until = 0;  // he has just greeted: until then nobody hears another greeting
    bool reported = false;    // he has reported the opponent

    // For a player of the house
    int hopeless_moves = 0;  // how many moves in a row he has found his game lost
    int said = 0;            // CHAT_GREETING or CHAT_FAREWELL: the last kind that he has returned, or is about to
    double say_at = 0;       // 0: he has nothing to say
};

// How far the player of the house whose turn it is has got with his move
struct Plan {
    double since = 0;    // 0: he has not looked at the board
    bool asked = false;  // the thinker works on it
    std::optional<Thought> thought;
    double move_at = 0;  // when he makes it
};

struct Outcome {
    int winner = -1;  // seat; -1: nobody
    END_KIND kind = END_VOID;
    COUNT_RESULT count{};
};

// A game, its players and its spectators, from the pairing until the last of them has gone.
struct Room {
    int number = 0;
    Stage stage = kOpening;
    std::array<Seat, 2> seats;
    std::vector<User*> viewers;
    double deadline = 0;     // kOpening: both must have come; `unstored`: it must be stored; kOver: the room closes
    double over_at = 0;      // when its last game has ended
    bool announced = false;  // the clients have it in their lists

    bool rated = true;
    int handicap = 0;
    int main_seconds = 600;
    int title = -1;  // fame title that is at stake

    uint16_t game_id = 0;
    std::array<uint8_t, 64> block{};  // a random token: only who has been let in can send it back

    CBadukEngine board;
    std::vector<BDTURN> moves;  // stones only, as the record keeps them
    int turn = 0;
    int passes = 0;                   // in a row, up to now
    int since_pass = 0;               // moves and passes since the first pass
    double turn_began = 0;            // 0: the clocks stand
    double sign_at = 0;               // when the other player is next told that the game waits: see TickClocks
    int kept_request = 0;             // id of a pass, or of the question for the end, that came while the clocks stood
    std::optional<Outcome> unstored;  // the game is decided, but nobody is told before that is stored
    double retry_at = 0;              // when that is tried again
    Outcome outcome;                  // how the last game has ended

    Plan plan;
    size_t head_start = 0;  // so many moves of the house come at once, as if the game had run for a while
    bool top_game = false;  // the generator plays this game of the house even while nobody looks on
};

struct Terms {
    bool rated = true;
    int handicap = 0;
    int main_seconds = 600;
    int title = -1;
};

// Room.cpp: who is in it
Room* MakeRoom(World& world, const User& black, const User& white, const Terms& terms);  // nullptr: no number is free
void TakeToSeat(World& world, Room& room, int seat, User& user);  // from wherever he is; when both sit, the game begins
Room* OpenRoom(World& world, User& black, User& white, const Terms& terms);  // makes one and takes both to their seats
bool EnterRoom(World& world, User& user, int number);      // to watch, or back to his seat; false: he cannot
void TellMissedEnd(World& world, const User& user);        // to one whose line has died
bool LeaveRoom(World& world, User& user, int away_stage);  // false: he was in none
void CloseRoom(World& world, Room& room);
void DismissFrom(World& world, const Room& room, User& user);  // his app goes back to the screen it came from
void ForgetPlayer(World& world, const Account& account);       // ends his games, because his account ends
void TickRooms(World& world, double now);
int SeatOf(const Room& room, const User& user);            // -1 for a spectator
bool Plays(const User& user);                              // he has a seat in a game that opens or runs
bool MayBeAway(const Seat& seat);                          // when his line is lost, his game still waits for him
Room* FindLostGame(World& world, const Account& account);  // the running game that waits for him to come back
bool CanPay(const Room& room, int seat);                   // the player there has the coin for a game
bool HasMissed(const Room& room, int seat);                // the player there was called to the game and has not come
ROOM_MOD_INFO ListRecord(const Room& room);
USER_RECORD PlayerRecord(const Room& room, int seat);  // for everybody in the room, so without what he owns

// To everybody whose screen shows the room
template <class Record>
void SendToRoom(const Room& room, int id, const Record& record, const User* except = nullptr) {
    const auto send = [&](const User* user) {
        if (user && user != except && user->ready) Send(*user, id, record);
    };
    for (const Seat& seat : room.seats) send(seat.user);
    for (const User* viewer : room.viewers) send(viewer);
}

// Game.cpp: what is played in it
bool StartGame(World& world, Room& room);               // false: the stakes cannot be paid, or not stored
bool PlayMove(World& world, Room& room, int x, int y);  // the mover's stone, x and y from 1; false: not allowed
void Pass(World& world, Room& room);
void PlayKeptRequest(World& world, Room& room);  // Room::kept_request, once the clocks run again
void Chat(const Room& room, int seat, int code);
void LogGame(const Room& room, const std::string& what);  // what has happened in the game
void StopClocks(Room& room, double not_counted = 0);      // the seconds that the mover is not charged with
void TickClocks(World& world, Room& room, double now);
void SendContinue(const World& world, const Room& room, const User& user);  // tells him how the clocks stand
void SendMoves(const Room& room, const User& user);
inline int KomiOf(const Room& room) { return room.handicap == 0 ? 6 : 0; }  // half a point comes on top, unless it is 0

// GameEnd.cpp: how it ends, and begins again
void EndGame(World& world, Room& room, int winner_seat, END_KIND kind);  // -1: nobody has won
void CountGame(World& world, Room& room);
void SendEnd(World& world, const Room& room, const User& user);
void RetryResult(World& world, Room& room, double now);
bool BreakOffGame(World& world, Room& room);  // for the server's end; false: what became of the game is not stored
void GiveStakeBack(Account& account);
void ReturnStakes(World& world, double now);  // of games that could not be stored, once storing works again
void OfferRematch(World& world, Room& room, int seat, int answer);
void EndRematch(Room& room);  // tells those who may still hope for another game that there is none

// Result.cpp: what its end does to the players' records
void StoreResult(World& world, const Room& room, int winner_seat, END_KIND kind, int margin_tenths);
int LuckyPoints(const World& world, const Room& room, bool won, END_KIND kind);
