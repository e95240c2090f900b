#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/Count.h"
#include "Server/World.h"

enum Stage { kGathering, kPlaying, kOver };

// One player's side of a game: 0 black, 1 white
struct Seat {
    const Account* account = nullptr;
    User* user = nullptr;  // nullptr if the player has left or is disconnected
    int number = 0;        // the player's User::number; reserved while they are away from a running game

    double called_at = 0;  // when the player was called to this game, 0 if not yet
    bool came = false;     // the player's screen has shown the room since then

    double seconds = 0;  // left of the main time or of the running period
    int periods = 0;
    bool overtime = false;

    double lost_at = 0;       // when the player was disconnected, 0 if they are here
    double seconds_away = 0;  // how long the player was away in this game before that
    double unnoticed = 0;     // seconds of silence before the server noticed that the player was disconnected
    int away_stage = 0;       // AWAY_KIND: why the player is away
    REMATCH_ANSWER rematch = REMATCH_OPEN;
    double silent_until = 0;  // after a greeting: until then, no other greeting is passed on
    bool reported = false;    // has reported the opponent, perhaps before leaving and coming back

    // For a computer player
    int hopeless_moves = 0;  // for how many moves in a row the game has looked lost
    int said = 0;            // CHAT_GREETING or CHAT_FAREWELL: the last kind that was returned, or soon will be
    double say_at = 0;       // when to return it, 0 if there is nothing to say
};

// How far the computer player whose turn it is has got with the move
struct Plan {
    double since = 0;    // when the player first looked at the board, 0 if not yet
    bool asked = false;  // the thinker works on it
    std::optional<Thought> thought;
    double move_at = 0;  // when the move is made
};

struct Outcome {
    int winner = -1;  // seat; -1: nobody
    END_KIND kind = END_VOID;
    COUNT_RESULT count{};
};

// A game, its players and its spectators, from the pairing until the last of them has gone.
struct Room {
    int number = 0;
    Stage stage = kGathering;
    std::array<Seat, 2> seats;
    std::vector<User*> viewers;
    // When the current wait ends. kGathering: for both players to come; `unstored`: for the result to be stored; kOver:
    // for the room to close.
    double deadline = 0;
    double over_at = 0;      // when the last game in this room ended
    bool announced = false;  // the clients have it in their lists

    bool rated = true;
    int handicap = 0;
    int main_seconds = 600;
    int title = -1;  // fame title that is at stake, -1 if none

    uint16_t game_id = 0;
    std::array<uint8_t, 64> block{};  // a random token: only clients that were let in can send it back

    CBadukEngine board;
    std::vector<BDTURN> moves;  // stones only, as the record keeps them
    int turn = 0;
    int passes = 0;         // in a row, up to now
    int since_pass = 0;     // moves and passes since the first pass
    double turn_began = 0;  // 0 while the clocks are stopped
    double sign_at = 0;     // when the opponent is next told that the game waits: see TickClocks
    int kept_request = 0;   // id of a pass, or of a request for the end, that came while the clocks were stopped
    std::optional<Outcome> unstored;  // the game is decided, but nobody is told before this is stored
    double retry_at = 0;              // when storing it is tried again
    Outcome outcome;                  // how the last game has ended

    Plan plan;
    size_t head_start = 0;  // moves that computer players make at once, so that the game seems to have run for a while
    bool top_game = false;  // the move generator is used for this game even if nobody watches
};

struct Terms {
    bool rated = true;
    int handicap = 0;
    int main_seconds = 600;
    int title = -1;
};

// Room.cpp: who is in it
Room* MakeRoom(World& world, const User& black, const User& white, const Terms& terms);  // nullptr: no number is free
void TakeToSeat(World& world, Room& room, int seat, User& user);  // from anywhere; once both sit, the game begins
Room* OpenRoom(World& world, User& black, User& white, const Terms& terms);  // makes a room and seats both players
bool EnterRoom(World& world, User& user, int number);  // to watch, or back to a seat; false if that cannot be
void TellMissedEnd(World& world, const User& user, bool hung_up);  // if they have not seen how the game ended
bool LeaveRoom(World& world, User& user, int away_stage);          // false if the user was in none
void CloseRoom(World& world, Room& room);
void DismissFrom(World& world, const Room& room, User& user);  // the app returns to the screen it came from
void ForgetPlayer(World& world, const Account& account);  // ends the player's games, because the account is deleted
void TickRooms(World& world, double now);
int SeatOf(const Room& room, const User& user);  // -1 for a spectator
bool Plays(const User& user);                    // whether the user has a seat in a game that opens or runs
bool MayBeAway(const Seat& seat);                // whether the game would still wait if the player were disconnected
Room* FindLostGame(World& world, const Account& account);  // the running game that waits for the player to return
bool CanPay(const Room& room, int seat);                   // whether the player there can pay for the game
bool HasMissed(const Room& room, int seat);                // whether the player there was called and has not come
ROOM_MOD_INFO ListRecord(const Room& room);
USER_RECORD PlayerRecord(const Room& room, int seat);  // for everybody in the room, so without the player's goods

// Sends to everybody whose screen shows the room.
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
void StopClocks(Room& room, double not_counted = 0);      // `not_counted`: seconds that the mover is not charged for
void TickClocks(World& world, Room& room, double now);
void SendContinue(const World& world, const Room& room, const User& user);  // tells the user what the clocks show
void SendMoves(const Room& room, const User& user);
inline int KomiOf(const Room& room) { return room.handicap == 0 ? 6 : 0; }  // half a point comes on top, unless it is 0

// GameEnd.cpp: how it ends, and begins again
void EndGame(World& world, Room& room, int winner_seat, END_KIND kind);  // -1: nobody has won
void CountGame(World& world, Room& room);
void TellHowItEnded(World& world, const Room& room, int seat);  // for a player who has not seen it
void SendEnd(World& world, const Room& room, const User& user);
void RetryResult(World& world, Room& room, double now);
bool BreakOffGame(World& world, Room& room);  // when the server stops; false if the result could not be stored
void GiveStakeBack(Account& account);
void ReturnStakes(World& world, double now);  // refunds stakes of games that could not be stored
void OfferRematch(World& world, Room& room, int seat, int answer);
void EndRematch(Room& room);  // tells players who have not declined that there is no other game

// Result.cpp: what its end does to the players' records
void StoreResult(World& world, const Room& room, int winner_seat, END_KIND kind, int margin_tenths);
void UndoLossInDetails(Account& account);  // the last rated loss
int LuckyPoints(const World& world, const Room& room, bool won, END_KIND kind);
