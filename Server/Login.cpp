#include <unistd.h>

#include <algorithm>
#include <utility>

#include "Engine/Clock.h"
#include "Server/Days.h"
#include "Server/GameRecords.h"
#include "Server/Handlers.h"
#include "Server/Log.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "Server/Secrets.h"
#include "Server/Welcome.h"

static constexpr double kTokenSeconds = 600;
static constexpr int kSessionsMost = 1200;  // from one address, so that room is left for others
static constexpr int kPasswordTries = 5;    // a minute, from one device
// An hour, from all devices together, so that trying every password of four digits takes a week. The price is that the
// owner cannot move the account to a new device while somebody else uses up the tries.
static constexpr int kPasswordTriesOfAll = 60;

static uint32_t NewToken(World& world) {
    static constexpr size_t kTokensMost = 50'000;
    const double now = Clock::Now();
    std::deque<uint32_t>& order = world.token_order;
    for (; !order.empty() && (order.size() >= kTokensMost || world.tokens[order.front()] < now); order.pop_front())
        world.tokens.erase(order.front());
    order.push_back(static_cast<uint32_t>(world.random()));
    world.tokens[order.back()] = now + kTokenSeconds;
    return order.back();
}

void OnGameServer(World& world, Connection& connection) {
    if (!connection.login_port) return;
    if (world.options.refuse) {
        connection.Send(MSG_GAME_SERVER_FAIL_RES, std::array<char, 264>{});
        return;
    }
    if (connection.token == 0) connection.token = NewToken(world);
    GAME_SERVER_INFO info{};
    Put(info.address, world.game_address);
    info.port = world.game_port;
    info.token_1 = static_cast<uint16_t>(connection.token);
    info.token_2 = static_cast<uint16_t>(connection.token >> 16);
    connection.Send(MSG_GAME_SERVER_RES, info);
}

// Logs only the names of existing accounts. What a client sends may be a secret that lets somebody in, so it never
// reaches the log.
static void LogRefusal(const Account* account, const char* why) {
    Log(STDOUT_FILENO, "%s cannot log in: %s", account ? account->Name().c_str() : "Somebody", why);
}

static void Refuse(Connection& connection, LOGIN_RESULT code, const Account* account, const char* why) {
    LogRefusal(account, why);
    LOGIN_FAIL fail{};
    fail.code = code;
    connection.Send(MSG_LOGIN_FAIL_RES, fail);
}

static void SendRankClasses(Connection& connection) {
    RANK_CLASS_LIST list{};
    for (int rank = 0; rank < 30; ++rank) {
        const int gauge = rank > 20 ? kDanGauge : kKyuGauge;
        list.classes[rank].up = list.classes[rank].down = static_cast<uint8_t>(gauge);
    }
    connection.Send(MSG_RANK_CLASS_NTF, list);
}

// For --auto-join: an account made without asking anything. An id that is short enough becomes the nickname.
static const Account* JoinAtOnce(World& world, const std::string& user_id, const std::string& device, int nation) {
    std::string name = user_id.size() <= NICKNAME_MAX ? user_id : "";
    while (name.empty() || world.accounts.IsTaken(name)) name = "Guest" + std::to_string(world.Random(100, 99999));
    Account account = NewAccount(name, nation);
    account.record.avatar = DrawFace(world);
    account.record.animal_avatar = account.record.review_done = 1;  // skips the questions of a first visit
    account.offer_day = Today();
    account.devices.push_back(device);
    return world.accounts.Add(std::move(account));
}

static void EndSession(World& world, const User& user) {
    user.connection->closing = true;
    world.Closed(*user.connection);
}

namespace {
enum class Session { kNone, kOnOtherDevice, kUnknown };
}

// An older session of the account is either on another device, or left over from a connection that has died. An app
// that is still there soon says something, so the login waits for that. Whatever arrives within a second does not
// count: an app that has gone may have sent it before. If nothing else comes, the old session ends.
static Session FindSession(World& world, const Connection& connection, const Account& account) {
    static constexpr double kAtOnce = 1;
    const auto claim = world.claims.find(account.Key());
    if (claim != world.claims.end() && claim->second.connection != &connection && Clock::Now() < claim->second.until)
        return Session::kOnOtherDevice;
    const User* other = world.FindOnline(account);
    if (!other) return Session::kNone;
    if (other->connection->heard_at > connection.heard_at + kAtOnce) return Session::kOnOtherDevice;
    other->connection->doubted = true;
    if (!other->connection->OwesWord(Clock::Now())) return Session::kUnknown;
    EndSession(world, *other);
    return Session::kNone;
}

static int SessionsFrom(const World& world, uint32_t address) {
    return static_cast<int>(std::ranges::count_if(world.users, [&](const auto& entry) {
        return entry.second->connection && entry.second->connection->address == address;
    }));
}

static void AnswerLogin(World& world, Connection& connection, User& user) {
    world.accounts.PutPlace(*user.account);
    LOGIN_RES answer{};
    answer.record = RecordOf(user);
    answer.friends_enabled = 1;
    answer.tail.shop_version = ShopVersion();
    answer.tail.game_cost = GAME_COST;
    answer.tail.reference_rank = kHighestRank;
    answer.tail.lowest_rank = kLowestRank;
    answer.tail.lucky_limit = kLuckyLimit;
    connection.Send(MSG_LOGIN_RES, answer);
    SendRankClasses(connection);
    SendWelcome(user);
    SendServerOptions(world, user);
}

void OnLogin(World& world, Connection& connection, const LOGIN_REQ& request) {
    if (connection.login_port || connection.user) return;
    const auto token = world.tokens.find(request.token_1 | static_cast<uint32_t>(request.token_2) << 16);
    if (token != world.tokens.end() && token->second >= Clock::Now()) connection.admitted = true;
    const std::string user_id = Str(request.user_id);
    const std::string device = world.accounts.DeviceHash(user_id);
    const Account* account = world.accounts.ByDevice(device);
    if (!connection.admitted || user_id.empty())
        return Refuse(connection, LOGIN_NOT_VALID, account, "the client did not come through the login server");
    if (request.protocol_version != PROTOCOL_VERSION)
        return Refuse(connection, LOGIN_OLD_CLIENT, account, "the app has another version than the server");
    if (world.refusal.code) {
        LogRefusal(account, "all logins are refused at the moment");
        return connection.Send(MSG_LOGIN_FAIL_RES, world.refusal);
    }

    connection.device = device;
    connection.nation = request.nation_code;
    if (!account && world.accounts.IsOfDamaged(connection.device))
        return Refuse(connection, LOGIN_REFUSED, account, "the account's file is damaged");
    if (!account && world.options.auto_join) account = JoinAtOnce(world, user_id, connection.device, connection.nation);
    if (!account) return Refuse(connection, LOGIN_NO_ACCOUNT, account, "the device has no account yet");
    const Session session = FindSession(world, connection, *account);
    connection.again = session == Session::kUnknown;
    if (connection.again) return;
    if (session == Session::kOnOtherDevice)
        return Refuse(connection, LOGIN_ELSEWHERE, account, "already logged in on another device");
    if (SessionsFrom(world, connection.address) >= kSessionsMost)
        return Refuse(connection, LOGIN_FULL, account, "too many players are logged in from the same address");
    world.Atomically([&] {  // if this cannot be stored, the login goes on with the account as it was
        Account& own = world.accounts.Change(*account);
        if (own.in_game && !FindLostGame(world, own)) {
            GiveStakeBack(own);
            TellLater(world, own, Notice::GameVoided);
        }
        StartDay(own);
    });
    User* user = world.AddUser(*account, &connection);
    if (!user) return Refuse(connection, LOGIN_FULL, account, "the server is full");
    world.claims.erase(account->Key());
    Log(STDOUT_FILENO, "%s has logged in", account->Name().c_str());
    AnswerLogin(world, connection, *user);
}

// Ends the other session of the account that was refused a login on this connection. The other app reconnects by itself
// and might log in first, so the account is reserved for this connection for a while. The last to ask gets it.
void OnForceLogin(World& world, Connection& connection) {
    static constexpr double kKeptSeconds = 20;
    const Account* account =
        connection.user || connection.device.empty() ? nullptr : world.accounts.ByDevice(connection.device);
    if (!account) return;
    if (const User* other = world.FindOnline(*account); other && other->connection) EndSession(world, *other);
    world.claims[account->Key()] = {&connection, Clock::Now() + kKeptSeconds};
}

static PLAIN_RESULT Join(World& world, Connection& connection, const std::string& nickname) {
    if (connection.user || connection.device.empty() || world.accounts.ByDevice(connection.device)) return PLAIN_NO;
    if (!IsGoodNickname(nickname) || world.accounts.IsTaken(nickname)) return PLAIN_NO;
    Account account = NewAccount(nickname, connection.nation);
    account.record.avatar = DrawFace(world);
    account.devices.push_back(connection.device);
    return world.accounts.Add(std::move(account)) ? PLAIN_YES : PLAIN_NO;
}

void OnJoin(World& world, Connection& connection, const NICKNAME_REQ& request) {
    connection.Send(MSG_NICKNAME_RES, int32_t{Join(world, connection, Str(request.nickname))});
}

void OnNicknameCheck(World& world, Connection& connection, const NICKNAME_REQ& request) {
    const std::string nickname = Str(request.nickname);
    connection.Send(MSG_NICKNAME_CHECK_RES, int32_t{IsGoodNickname(nickname) && !world.accounts.IsTaken(nickname)});
}

// Moves an account to this device. Anybody who knows its nickname and password can do that.
static int Sync(World& world, Connection& connection, const std::string& nickname, const std::string& password) {
    const Account* account = world.accounts.ByName(nickname);
    if (!account || account->is_computer || connection.device.empty()) return SYNC_WRONG;
    if (account->password.empty())
        return world.accounts.ByDevice(connection.device) == account ? SYNC_NO_PASSWORD : SYNC_WRONG;

    std::deque<WrongPassword>& wrong = world.wrong_passwords[account->Key()];
    static constexpr double kHour = 3600;
    const double now = Clock::Now();
    while (!wrong.empty() && now - wrong.front().time > kHour) wrong.pop_front();
    const auto own = std::ranges::count_if(wrong, [&](const WrongPassword& one) {
        return one.device == connection.device && now - one.time <= 60 * PASSWORD_PAUSE;
    });
    if (own >= kPasswordTries || wrong.size() >= kPasswordTriesOfAll) {
        LogRefusal(account, "too many wrong passwords");
        return SYNC_NOT_NOW;
    }
    if (!IsPassword(password, account->password)) {
        LogRefusal(account, "a wrong password, on another device");
        wrong.push_back({connection.device, now});
        return SYNC_WRONG;
    }
    if (world.accounts.ByDevice(connection.device) != account) world.accounts.MoveDevice(connection.device, *account);
    Log(STDOUT_FILENO, "%s has moved to another device", account->Name().c_str());
    return SYNC_TAKEN_OVER;
}

void OnSync(World& world, Connection& connection, const SYNC_REQ& request) {
    const int32_t result = Sync(world, connection, Str(request.nickname), Str(request.password));
    connection.Send(result == SYNC_NOT_NOW ? MSG_SYNC_REFUSED_NTF : MSG_SYNC_RES, result);
}

static bool IsGoodPassword(const std::string& password) {
    const auto plain = [](unsigned char c) { return std::isalnum(c) && c < 0x80; };
    const auto length = std::ssize(password);
    return length >= PASSWORD_MIN && length <= PASSWORD_MAX && std::ranges::all_of(password, plain);
}

void OnPassword(World& world, Connection& connection, const PASSWORD_REQ& request) {
    const Account* account = connection.device.empty() ? nullptr : world.accounts.ByDevice(connection.device);
    const std::string password = Str(request.password);
    const std::string hash = account && IsGoodPassword(password) ? HashPassword(password) : "";
    if (!hash.empty()) world.accounts.Change(*account).password = hash;
    connection.Send(MSG_PASSWORD_RES, int32_t{hash.empty() ? PLAIN_NO : PLAIN_YES});
}

void OnPing(World&, Connection& connection) {
    static constexpr double kAtOnce = 0.5, kQuick = 2;  // seconds; pings closer than kAtOnce were held up on the way
    const double pause = connection.heard_at - std::exchange(connection.pinged_at, connection.heard_at);
    connection.quick_pings = pause > kAtOnce && pause < kQuick ? connection.quick_pings + 1 : 0;
    connection.Send(MSG_PING);
}

void OnLogout(World& world, User& user) {
    user.away_kind = AWAY_LEFT;
    user.connection->closing = true;
    world.Closed(*user.connection);
}

void OnWithdraw(World& world, User& user) {
    const Account& account = *user.account;
    const std::vector<uint64_t> friends = account.friends;
    Connection& connection = *user.connection;
    ForgetPlayer(world, account);
    ForgetGames(world, account);
    const bool removed = world.accounts.RemoveFile(account);
    world.games.Settle(removed);
    if (!removed) return SendNotice(user, Notice::CannotStore);
    connection.closing = true;
    world.Closed(connection);
    LeaveTitles(world, account);
    world.accounts.Remove(account);
    for (const uint64_t key : friends)
        if (const Account* other = world.accounts.ByKey(key)) SendFriendLists(world, *other);
}

void OnAway(World& world, User& user, const AWAY_REQ& request) {
    if (request.away_kind <= AWAY_LEFT) user.away_kind = request.away_kind;
    TellFriendsOf(world, user);
}
