#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <functional>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "State/Account.h"
#include "State/Lists.h"
#include "State/Nation.h"
#include "State/Rank.h"
#include "State/Records.h"
#include "State/Settings.h"
#include "State/TextNames.h"
#include "State/TimeDly.h"

// The state that the screens, the pop-ups, the socket thread and the Java part share. Only `connection` and `notices`
// may be used by two threads; everything else belongs to the main thread.

// All that the socket thread reads or writes without a lock
struct SocketState {
    std::atomic<bool> in_game{false};           // an online game runs
    std::atomic<bool> staged_rooms{false};      // server.room_list_mode is 1
    std::atomic<bool> coupon_advert{false};     // server.coupon_advert
    std::atomic<int> api_level{0};              // of the device
    std::atomic<int> coin_minutes{0};           // until the next free coin
    std::atomic<int> coupon_minutes{0};         // until the next coupon advert
    std::atomic<AWAY_REQ> away_notice{};        // filled when the app leaves the foreground
    std::atomic<int> away_seconds{0};           // seconds that the connection lasts while the app is in the background
    std::atomic<bool> shutdown_warning{false};  // the server has announced its shutdown
    std::atomic<bool> server_closing{false};    // the server closes now
};

// Notices from the server to everybody
class CNoticeBox {
public:
    // Looks a text up by its key. Only TakeServerNotice() calls it, so only the main thread.
    using TextSource = std::function<std::string(Txt key)>;
    void SetTextSource(TextSource source) { m_Source = std::move(source); }

    void PutServerNotice(std::string text);
    // Replaces the last warning. The number is written before the key's text. With Txt::None there is no new warning.
    void PutServerNotice(Txt key, std::optional<int> number);
    std::string TakeServerNotice();  // the oldest; empty when none waits

    void SetText(std::string text);  // the notice of the day, or an announcement during games
    std::string Text() const;

private:
    mutable std::mutex m_Lock;
    TextSource m_Source;
    struct Notice {
        std::string text;
        Txt key = Txt::None;  // of a warning
    };
    std::deque<Notice> m_Notices;  // not taken yet
    std::string m_Text;
};

struct LoginState {
    std::string main_server = "127.0.0.1", sub_server = "127.0.0.1";  // the login server, dotted numbers
    std::string device_address, last_address;                         // now, and at the last login
    std::string sync_name, sync_password;                             // the password is cleared after use
    bool friends_enabled = false;
    bool team_games_closed = false;
    bool event_popup = false;
    bool unfinished_asked = false;        // the server was asked about a game that a lost connection interrupted
    int watched_room = -1;                // where the user was watching when the connection was lost; -1: nowhere
    int notice_day = -1;                  // own.join_days when the notice of the day was read last
    std::vector<HELP_VIDEO> help_videos;  // at most 15
};

// Background and phone calls
struct AwayState {
    int kind = 0;  // 100 at game start, then an AWAY_KIND
    int seat = 0;
    int seconds_outside = 180;  // how long the connection lasts in the background without a game; 600 in the gold shop
    int message_seconds = 0;    // seconds left in which an absence is taken for reading a text message
    bool reported = false;      // an absence from this game has been reported
    bool left = false;
    bool returned = false;  // from the background; the lobby and the spectator screen reset it
};

// The button under the board was pressed, and the server has not answered yet
struct PressedMove {
    int room = 0, moves = 0;  // the room, and how many moves had been played
    int x = 0, y = 0;         // the stone shown; below 1: none
};

// What the next lobby has to know about the last game
struct AfterGame {
    enum { kSameRank, kPromoted, kDemoted, kStarEarned };
    int rank_change = kSameRank;
    enum { kNoOffer, kArmed, kDue };
    int reverse = kNoOffer;  // the offer to undo a loss
};

// What the lobby remembers while another screen is shown
struct LobbyState {
    int tab = 0;
    int sub_tab = 0;  // of the tab shown last
    float record_scroll = 0, watch_scroll = 0;
    bool friends_to_fetch = true;
    std::vector<MYFRIEND_REGIST_INFO> friends, blocked;
    std::vector<FRIEND_REGIST> friend_requests;  // the requests that the user has not answered yet
    bool records_unkept = false;  // friends' records could not be stored: do not ask the server for them again
    std::vector<GIBOLIST_SET_2> pro_records;
    std::vector<S_USERGIBO_INFO> gold_records;
    int64_t gold_record_number = -1;  // chosen in the list
    int gold_page = 1;                // requested last
    int gold_page_count = 0;          // records on that page
    int title_match_stars = 0;
    std::optional<CTimeDly> search_cancelled;  // since the user cancelled a search: a match may still arrive
};

struct ShopState {
    SHOP_INFO info{};
    int version = 0;
    bool loaded = false;
    bool second_store = false;  // the device buys in its second store
};

// The user is sent to the store page of another app, for a reward.
struct InstallCheck {
    enum { kIdle, kAtStore, kBack, kWaiting } step = kIdle;
    bool found = false;  // that app is installed
};

struct AdvertState {
    InstallCheck install;
    bool banner_on = false;
    bool load_failed = false;
    int loaded = 0;  // a rewarded advert is ready
    enum { kNone, kDaily, kCoin };
    int kind = kNone;  // of the advert being watched
    bool coin_available = false;
    bool coupon_asked = false;     // only once a login
    bool full_view_shown = false;  // only once a run of the app
};

// The last game against the computer
struct AISetup {
    int lines = 19, level = SOLO_NORMAL, handicap = 0;
    bool user_black = true;
    int type = 0;
};

// The last game of two players on one device
struct PairSetup {
    int lines = 19, handicap = 0;
    int clock = 0;  // 0 ten minutes, 1 thirty, 2 none
};

struct CConfigInfo {
    USER_RECORD own{};
    USER_RECORD_TAIL limits{};
    SERVER_OPTION server{};
    MATCH_INFO match{};  // the room entered last
    RANK_CLASS rank_class[30]{};
    SocketState connection;
    CNoticeBox notices;
    LoginState login;
    AwayState away;
    PressedMove pressed;
    std::string resigned;  // the game_block of the room where the user has resigned, until the server ends that game
    AfterGame after_game;
    LobbyState lobby;
    ShopState shop;
    AdvertState adverts;
    AISetup ai;
    PairSetup together;

    void ResetLogin();  // before each login, so that nothing of the previous account is shown

    // Stores the record if it belongs to the app's user, and returns the previous one. Otherwise it returns nothing.
    std::optional<USER_RECORD> TakeOwnRecord(const USER_RECORD& record);
    void TakeServerOption(const SERVER_OPTION& option);

    bool CheckGameCoin() const;  // whether the user can pay for a game

    // The shop's prices, kept in a file with their version. Each login names the current version.
    bool ShopCheck_Ver() const;  // false: ask the server for them
    void SetShopInfo(const SHOP_INFO& info);
    bool LoadShopInfo();
};
CConfigInfo& Config();

// Converts the record of a room that the user has entered without being matched
MATCH_INFO ToMatchInfo(const ROOM_ENTER_INFO& room);
