#pragma once

#include <ctime>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <random>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

#include "Server/AccountStore.h"
#include "Server/ComputerFriends.h"
#include "Server/Connection.h"
#include "Server/DataFolder.h"
#include "Server/Friends.h"
#include "Server/GameStore.h"
#include "Server/Invitations.h"
#include "Server/Options.h"
#include "Server/RateLimit.h"
#include "Server/Thinker.h"
#include "Server/Ticker.h"
#include "Server/Titles.h"

struct Room;

// Somebody who is online: a person behind a connection, or a computer player.
struct User {
    int number = 0;  // of this session, 1 to 2000; the protocol calls it the serial
    const Account* account = nullptr;
    Connection* connection = nullptr;  // nullptr for a computer player
    Room* room = nullptr;              // the room they play or watch in
    bool ready = false;                // their screen shows that room
    uint64_t opponent = 0;             // account key of their last opponent, 0 after reporting them

    bool waiting = false;  // looking for an opponent
    double waiting_since = 0;
    bool matched_at_login = false;  // paired once already, so --match-at-login leaves them alone
    int computer_index = 0;         // of a computer player, in the list of all of them
    double act_at = 0;              // when a computer player next does something in the lobby or after a game
    double offers_from = 0;         // nobody can offer them a game before this time
    int away_kind = -1;             // AWAY_KIND the app sent as it went to the background; -1 in the foreground
    double unheard = 0;             // how many seconds the connection had been silent when it ended

    // Every offer or request puts a question over the user's screen, so there are limits.
    RateLimit offers_of_strangers{300, 3};                      // spent by strangers' offers that lead to no game
    RateLimit missed_offers{60, 1};                             // spent by each notice that a friend is waiting
    RateLimit friend_requests{30, 3};                           // spent by each friend request that is shown
    std::vector<uint64_t> untold_requests;                      // accounts whose friend requests are still to be shown
    std::map<uint64_t, double> refused_games, refused_friends;  // until when an account that was refused must wait

    bool friends_changed = false;  // a friend has logged in or out, or started or finished a game
    RateLimit friend_lists{5, 1};  // how often the friend lists are sent without being asked for
    size_t friends_told = 0;       // hash of the friend lists that were sent last

    // The client's lists of users and rooms. It ignores changes while it loads them, so they are held back until then.
    enum Lists { kNone, kLoading, kLive } lists = kNone;
    std::set<int> missed_users, missed_rooms;
    int notice_day = 0;    // join_days when the notice was last sent; a second request on one day comes from the user
    bool greeted = false;  // the lobby has been sent what it gets once per login
    size_t records_sent = 0;  // how many received games the last answer held; the next request confirms them
    int offered_day = 0;      // day of the oldest daily offer that is still unanswered

    // The last payment for something that is only an answer, such as an estimate: see PayForAnswer.
    struct {
        int coins = 0, counting_coins = 0;
        double at = 0;
    } answer_price;

    bool announced = false;  // the other clients have this user in their lists

    bool IsInLobby() const { return lists == kLive && !room; }  // also on screens that the server does not know of

    double awaited_until = 0;  // the opponent of their title match is free: until then no other game can begin
};

struct WrongPassword {
    std::string device;  // Connection::device of the connection that tried it
    double time;
};

// Reserves an account for the connection that has ended its other session and is about to log in
struct Claim {
    const Connection* connection;
    double until;
};

// The state of the running server: who is online, which rooms are open, and everything else that changes as it runs.
// The other files in this folder change it, each in response to one family of messages.
class World {
public:
    explicit World(const Options& options);
    ~World();

    const Options options;
    DataFolder folder;
    AccountStore accounts;
    std::map<int, std::unique_ptr<User>> users;
    std::map<int, std::unique_ptr<Room>> rooms;
    std::mt19937 random;

    std::string game_address;  // where the login server sends clients, each with a token that lets it in
    int game_port = 0;
    std::map<uint32_t, double> tokens;  // tokens that were handed out, and when each expires
    std::deque<uint32_t> token_order;   // the same tokens, oldest first
    // Keyed by Account::Key()
    std::map<uint64_t, std::deque<WrongPassword>> wrong_passwords;  // of the last hour
    std::map<uint64_t, double> suspended;                           // until when; see Suspend in Matching.h
    std::map<uint64_t, Claim> claims;

    std::string notice;    // the notice of the day, empty if there is none
    LOGIN_FAIL refusal{};  // the answer to every login, unless its code is 0

    std::vector<Invitation> invitations;
    ComputerFriends computer_friends;
    Ticker ticker;
    std::vector<Title> titles;
    WIN_RANKING win_ranking{};       // the table that all clients have
    double order_at = 0;             // when that table is next updated
    double computers_online_at = 0;  // when the computer players came online
    double days_at = 0;              // when to check next whether a new day has begun
    double stakes_at = 0;            // when to refund the stakes of games that could not be stored, 0 if there are none
    Thinker thinker;                 // finds the computer players' moves
    double thinker_rests_until = 0;  // before this, it is not asked for moves in games that nobody watches
    GameStore games;
    std::set<uint64_t> professional;  // numbers of the computer players' best games

    // Called by the loop
    void Receive(Connection& connection, const ReceivedMsg& message);
    void Closed(Connection& connection);  // the connection has ended or is about to
    void Tick();                          // several times a second
    void EndTurn();  // before a turn's messages are sent: waits for the disk, then sends changes of the lists
    bool Stop();     // declares the running games void; false if that could not be stored

    // Runs `change` and stores what it did to accounts, games and titles. If that cannot be stored, undoes it,
    // withdraws the messages it sent, and returns false.
    // Message handlers already run inside such a call. A handler that must know that something is stored before it goes
    // on makes a nested call, and makes it before it changes anything else: the nested call would store those changes
    // too, half done as they are, so instead it does nothing and returns false.
    // Tick() runs outside such a call. It makes one for each change that must be stored before anybody hears of it;
    // EndTurn() stores the rest.
    bool Atomically(const std::function<void()>& change);

    User* FindUser(int number);
    User* FindOnline(const Account& account);  // nullptr if offline; computer players never are
    int FreeRoomNumber();                      // 0 if none is left
    User* AddUser(const Account& account, Connection* connection);
    void RemoveUser(User& user);  // who must have left their room

    // Marks a user or room whose entry in the clients' lists has changed. SendChanges() sends such entries together.
    void UserChanged(int number);
    void RoomChanged(int number) { m_ChangedRooms.insert(number); }
    void SendChanges();
    void SendMissedChanges(User& user);
    void SendRoom(const User& user, int number) const;  // at once, because the app is about to look the room up

    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }

private:
    int FreeUserNumber(const Account& account);  // 0 if none is left
    bool IsHalfDone();                           // whether the current handler has made changes that are not stored yet
    bool Store(const std::function<void()>& change);

    std::unordered_map<const Account*, User*> m_ByAccount;
    int m_LastUser = 0, m_LastRoom = 0;
    uint64_t m_StoredMark = 0;  // Connection::Mark() at the last store: messages before it are never withdrawn
    bool m_IsChanging = false;  // inside Atomically()
    struct {
        std::vector<Title> titles;
        std::set<uint64_t> professional;
    } m_Before;  // as they were when Atomically() began
    double m_ComplainAt = 0;
    std::set<int> m_ChangedUsers, m_ChangedRooms;
    double m_ListsAt = 0;  // when the next changes are sent
};

template <class... What>
void Send(const User& user, int id, const What&... what) {
    if (user.connection) user.connection->Send(id, what...);
}

inline OPTION_MSG Option(int result, int value = 0, int extra = 0) {
    return {static_cast<int8_t>(result), static_cast<uint8_t>(value), static_cast<uint8_t>(extra), 0};
}

int DayOf(std::time_t time);  // days since 1970, local time
int Today();
