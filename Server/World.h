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
    bool ready = false;    // his screen shows that room

    bool waiting = false;  // registered for a match
    double waiting_since = 0;
    bool matched_at_login = false;
    int house_index = 0;       // a house player's place in the list of them
    double act_at = 0;         // when a house player next does something in the lobby or after a game
    std::deque<uint64_t> met;  // keys of the house players he has played, the last one first
    double offers_from = 0;    // from then on he can be offered another game
    int away_kind = -1;        // AWAY_KIND that his app has told on its way to the background; -1: it is there
    double unheard = 0;        // seconds for which he had said nothing when his line ended

    // A question covers his screen, so strangers may ask him only so often.
    Pace offers_of_strangers{300, 3};       // used up by their offers of a game that come to nothing
    Pace friend_requests{30, 3};            // used up by the requests for friendship that he is shown
    std::vector<uint64_t> untold_requests;  // accounts whose requests he is still to be shown
    std::map<uint64_t, double> refused_games, refused_friends;  // accounts he has refused: until when they wait

    bool friends_changed = false;  // a friend has come or gone, or has begun or ended a game
    Pace friend_lists{5, 1};       // how often he gets his lists of friends without asking
    size_t friends_told = 0;       // a hash of the lists that he got last

    // The client's own lists. Changes that happen while it loads them are kept back: it would ignore them.
    enum Lists { kNone, kLoading, kLive } lists = kNone;
    std::set<int> missed_users, missed_rooms;
    int notice_day = 0;       // when he last got the notice: his lobby asks once a day, and after that he does
    bool greeted = false;     // his lobby has got what it gets once after a login
    size_t records_sent = 0;  // how many games of friends the last answer held
    int offered_day = 0;      // the day of the oldest daily offer that he has not answered

    // What he has paid last, and when, for something that consists of an answer alone: see PayForAnswer
    struct {
        int coins = 0, counting_coins = 0;
        double at = 0;
    } answer_price;

    bool announced = false;  // the others have him in their lists

    bool IsInLobby() const { return lists == kLive && !room; }  // he may be on a screen unknown to the server

    double awaited_until = 0;  // the other one of his title match is free: till then he begins no other game
};

struct WrongPassword {
    std::string device;  // Line::device of who has tried it
    double time;
};

// A device that has ended the other session of its account, and logs in on this line a few seconds later
struct Claim {
    const Line* line;
    double until;
};

// Who is on line, which rooms are open, and all else that is so at this moment. The other files of this folder say what
// happens to it, one family of messages each.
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

    std::string game_address;  // where the login server sends a client, with a token that lets it in
    int game_port = 0;
    std::map<uint32_t, double> tokens;  // that have been given out, and until when each holds
    std::deque<uint32_t> token_order;   // the same, the oldest first
    // By the key of an account
    std::map<uint64_t, std::deque<WrongPassword>> wrong_passwords;  // of the last minute
    std::map<uint64_t, double> pauses;  // of those who have left somebody before it was a game: until when
    std::map<uint64_t, Claim> claims;

    std::string notice;    // the notice of the day; empty: there is none
    LOGIN_FAIL refusal{};  // what every login is answered while its code is not 0

    std::vector<Invitation> invitations;
    Company company;
    Ticker ticker;
    std::vector<Title> titles;
    WIN_RANKING win_ranking{};       // the table as all clients have it
    double order_at = 0;             // when that is next made anew
    double house_opened = 0;         // when the house players came
    double days_at = 0;              // when the server next looks whether a new day has begun
    double stakes_at = 0;            // when the stakes of unstored games are given back, 0: none are due
    Thinker thinker;                 // finds the moves of the house
    double thinker_rests_until = 0;  // it finds none till then in games that nobody watches
    GameStore games;
    std::set<uint64_t> professional;  // numbers of the best games that the house has played

    // The loop calls these.
    void Receive(Line& line, const ReceivedMsg& message);
    void Closed(Line& line);  // the connection has ended, or ends now
    void Tick();              // some times a second
    void EndTurn();           // before a turn's messages are sent: waits for the disk, and tells what the lists show
    bool Stop();              // ends the running games as void; false: that could not be stored

    // Stores what `change` does to accounts, games and titles. When that fails, the change is undone, the messages it
    // has sent are taken back, and the answer is false.
    // Every handler of a message runs inside such a call, so most need not think of it. A handler that must know that
    // something is stored before it goes on makes a call of its own, and makes it before it changes anything: later,
    // the call would store half of the handler's work, so it does nothing and answers false.
    // Tick() runs outside. It makes a call for what nobody may hear before it is stored; whatever else it has changed
    // is stored by EndTurn().
    bool Atomically(const std::function<void()>& change);

    User* FindUser(int number);
    User* FindOnLine(const Account& account);  // nullptr: he is not there; players of the house always are
    int FreeRoomNumber();                      // 0: none is left
    User* AddUser(const Account& account, Line* line);
    void RemoveUser(User& user);  // he must have left his room

    // Whoever has the lists of users and rooms on his screen soon hears that this one has changed.
    void UserChanged(int number);
    void RoomChanged(int number) { m_ChangedRooms.insert(number); }
    void SendChanges();
    void SendMissedChanges(User& user);
    void SendRoom(const User& user, int number) const;  // at once, because his app is about to look the room up

    int Random(int least, int most) { return std::uniform_int_distribution(least, most)(random); }

private:
    int FreeUserNumber(const Account& account);  // 0: none is left
    bool IsHalfDone();                           // the handler that runs has changed something that is not stored
    bool Store(const std::function<void()>& change);

    std::unordered_map<const Account*, User*> m_ByAccount;
    int m_LastUser = 0, m_LastRoom = 0;
    uint64_t m_StoredMark = 0;  // Line::Mark() of the last store: what was said before is true, and never taken back
    bool m_IsChanging = false;  // within Atomically()
    struct {
        std::vector<Title> titles;
        std::set<uint64_t> professional;
    } m_Before;  // as they were when Atomically() began
    double m_ComplainAt = 0;
    std::set<int> m_ChangedUsers, m_ChangedRooms;
    double m_ListsAt = 0;  // when these changes are told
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
