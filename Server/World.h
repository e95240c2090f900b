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
#include "Server/Company.h"
#include "Server/DataFolder.h"
#include "Server/Friends.h"
#include "Server/GameStore.h"
#include "Server/Invitations.h"
#include "Server/Line.h"
#include "Server/Options.h"
#include "Server/Pace.h"
#include "Server/Thinker.h"
#include "Server/Ticker.h"
#include "Server/Titles.h"

struct Room;

// Somebody who is on line: a person behind a connection, or a computer player of the house.
struct User {
    int number = 0;  // of this session, 1 to 2000; the clients call it serial
    const Account* account = nullptr;
    Line* line = nullptr;  // nullptr: a house player
    Room* room = nullptr;  // where he plays or watches

    bool waiting = false;  // registered for a match
    double waiting_since = 0;
    bool matched_at_login = false;
    bool left_alone = false;   // his last opponent went before it was a game
    int house_index = 0;       // a house player's place in the list of them
    double act_at = 0;         // his next step away from the board
    std::deque<uint64_t> met;  // keys of the house players he has played, the last one first
    bool ready = false;        // his screen stands in that room
    double offers_from = 0;    // when he can be offered a game again
    int away_kind = -1;        // what the client said before it went to the background
    double unheard = 0;        // seconds since he had said something, when his line ended
    uint8_t coin_reward = 0;   // coins that the next record credits

    // Nobody's questions shall stand in his way all the time.
    Pace offers_of_strangers{300, 3};                           // offers of a game that came to nothing
    Pace friend_requests{30, 3};                                // the requests that he is told of
    std::vector<uint64_t> untold_requests;                      // the accounts behind the others
    std::map<uint64_t, double> refused_games, refused_friends;  // accounts that need not ask again, and until when

    bool friends_changed = false;  // they come, go, or begin and end games
    Pace friend_lists{5, 1};       // lists that he gets without asking
    size_t friends_told = 0;       // a hash of the last list

    // The client's own lists. Changes that happen while it loads them are kept back: it would ignore them.
    enum Lists { kNone, kLoading, kLive } lists = kNone;
    std::set<int> missed_users, missed_rooms;
    int notice_day = 0;       // the day of his last notice: the lobby asks first, then he himself
    bool greeted = false;     // he has got what every lobby gets once
    size_t records_sent = 0;  // how many games of friends the last answer held
    int offered_day = 0;      // the day of the oldest daily offer that he has not answered

    // What he has paid last for an answer that is all he gets
    struct {
        int coins = 0, counting_coins = 0;
        double at = 0;
    } answer_price;

    bool announced = false;  // the others have him in their lists

    bool IsInLobby() const { return lists == kLive && !room; }  // he may be on a screen unknown to the server

    // A title match of his, see TitleMatch.cpp
    double promised_until = 0;  // the match is about to begin: until then he begins no other rated game, as holder none
    double awaits_since = 0;    // he is free, and the title's holder plays; 0: he does not wait for that
    double deaf_since = 0;      // the match waits for the holder's app to start or to come back; 0: it does not
};

// How somebody has kept to his matches. It outlasts his visits.
struct Attendance {
    int missed = 0;             // matches, one after the other
    double pause_until = 0;     // when his pause for that ends
    double spared_until = 0;    // no title match calls him away again
    int evaded = 0;             // title matches, one after the other: he was gone when his challenger sat down
    double let_down_until = 0;  // somebody has not come: no stranger offers him a game
};

struct WrongPassword {
    std::string device;  // the one that has tried it
    double time;
};

// A device that has ended the other session of its account, and logs in on this line a few seconds later
struct Claim {
    const Line* line;
    double until;
};

// Everything that is so at this moment. The files beside this one hold what happens to it, one family of messages each.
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

    std::string game_address;  // what the login server tells
    int game_port = 0;
    std::map<uint32_t, double> tokens;  // those the login server has given out, and until when they hold
    std::deque<uint32_t> token_order;   // the oldest first
    std::map<uint64_t, std::deque<WrongPassword>> wrong_passwords;  // by account: those of the last minute
    std::map<uint64_t, Attendance> attendance;                      // by account
    std::map<uint64_t, Claim> claims;                               // by account

    std::string notice;    // of the day
    LOGIN_FAIL refusal{};  // what every login is answered while its code is not 0

    std::vector<Invitation> invitations;
    Company company;
    Ticker ticker;
    std::vector<Title> titles;
    WIN_RANKING win_ranking{};  // as everybody has it
    double order_at = 0;        // when the ranking is made anew
    double house_opened = 0;
    double days_at = 0;              // when the server next looks whether a new day has begun
    double stakes_at = 0;            // when the stakes of unstored games are given back, 0: none are due
    Thinker thinker;                 // finds the moves of the house
    double thinker_rests_until = 0;  // then it may spend more on games that nobody sees
    GameStore games;
    std::set<uint64_t> professional;  // numbers of the best games that the house has played

    // A message of a client, and the end of its connection. The loop calls them, and Tick some times a second.
    void Receive(Line& line, const ReceivedMsg& message);
    void Closed(Line& line);
    void Tick();
    void EndTurn();  // before anything is sent: waits for the disk, and tells the lists
    bool Stop();     // ends the running games as void; false: that could not be stored

    // Stores what `change` does to accounts, games and titles. When that fails it is undone, what it has said to users
    // is taken back, and the answer is false. Every handler of a message runs in it, so most need not think of it. One
    // that must know what is stored before it goes on calls it again, before it has changed anything itself: else half
    // of its work would be stored, so that call does nothing and answers false. A tick calls it for what must not be
    // told before; all else that it changes is stored at the end of the turn.
    bool Atomically(const std::function<void()>& change);

    User* FindUser(int number);
    User* FindOnLine(const Account& account);  // whoever is there with a line, or of the house
    int FreeRoomNumber();                      // 0: none is left
    User* AddUser(const Account& account, Line* line);
    void RemoveUser(User& user);  // he leaves his room first

    // Tells everybody's lists about it, soon.
    void UserChanged(int number);
    void RoomChanged(int number) { m_ChangedRooms.insert(number); }
    void SendChanges();
    void SendMissedChanges(User& user);
    void SendRoom(const User& user, int number) const;  // at once, for whoever is about to look it up

    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }

private:
    int FreeUserNumber(const Account& account);  // 0: none is left
    bool IsHalfDone();                           // the handler that runs has changed something
    bool Store(const std::function<void()>& change);

    std::unordered_map<const Account*, User*> m_ByAccount;
    int m_LastUser = 0, m_LastRoom = 0;
    uint64_t m_StoredMark = 0;  // what was said before it is true
    bool m_IsChanging = false;  // within Atomically()
    struct {
        std::vector<Title> titles;
        std::set<uint64_t> professional;
    } m_Before;  // what comes back with the accounts when it fails
    double m_ComplainAt = 0;
    std::set<int> m_ChangedUsers, m_ChangedRooms;
    double m_ListsAt = 0;  // when those changes are told
};

template <class... What>
void Send(const User& user, int id, const What&... what) {
    if (user.line) user.line->Send(id, what...);
}

inline OPTION_MSG Option(int result, int value = 0, int extra = 0) {
    return {static_cast<int8_t>(result), static_cast<uint8_t>(value), static_cast<uint8_t>(extra), 0};
}

int DayOf(std::time_t time);  // since 1970, local time
int Today();
