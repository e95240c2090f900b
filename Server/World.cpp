/*
 * Hands out user and room numbers, ties users to their connections, runs the periodic work and
 * stores changes. Store copies the titles and the set of best games, runs a change and commits the
 * accounts; if that fails, it restores everything and withdraws the messages. Atomically goes
 * through Store too, but refuses while earlier changes are half done. Closed and RemoveUser take
 * apart what AddUser has linked.
 */
#include "Server/World.h"

#include <unistd.h>

#include <bitset>
#include <ctime>
#include <utility>

#include "Engine/Clock.h"
#include "Server/ComputerPlayers.h"
#include "Server/Days.h"
#include "Server/GameRecords.h"
#include "Server/Log.h"
#include "Server/Matching.h"
#include "Server/Profile.h"
#include "Server/Rankings.h"
#include "Server/Room.h"

// The local offset is added first, so that days change at local midnight: nine hours ahead of UTC,
// 15:00 UTC on day 0 gives (54000 + 32400) / 86400 = 1.
int DayOf(std::time_t time) {
    std::tm local{};
    localtime_r(&time, &local);
    return static_cast<int>((time + local.tm_gmtoff) / 86400);
}

int Today() { return DayOf(Clock::WallTime()); }

World::World(const Options& options)
    : options(options),
      folder(options.data),
      accounts(folder),
      random(options.seed ? static_cast<unsigned>(options.seed) : std::random_device{}()),
      games(folder) {
    OpenGameRecords(*this);
    OpenComputerPlayers(*this);
    OpenComputerFriends(*this);
    OpenTitles(*this);
    // Also commits the titles that OpenTitles has taken from accounts.
    Atomically([this] { KeepQueues(*this); });
}

World::~World() = default;

User* World::FindUser(int number) {
    const auto found = users.find(number);
    return found == users.end() ? nullptr : found->second.get();
}

// A person without a connection is just being logged out by Closed, and counts as offline.
User* World::FindOnline(const Account& account) {
    const auto found = m_ByAccount.find(&account);
    return found != m_ByAccount.end() && (found->second->connection || account.is_computer) ? found->second : nullptr;
}

// All numbers are used in turn, so that nobody mistakes a new user for an old one. The number of a player who is away
// from a game stays reserved. The player gets it back if no other number is left.
int World::FreeUserNumber(const Account& account) {
    std::bitset<USER_NUMBER_MAX + 1> taken;
    int own = 0;
    for (const auto& [number, user] : users) taken.set(number);
    for (const auto& [number, room] : rooms)
        for (const Seat& seat : room->seats) {
            if (seat.account == &account && !users.contains(seat.number)) own = seat.number;
            taken.set(seat.number);
        }
    // Must come before the loop, which would never end if all numbers were taken.
    if (taken.count() >= USER_NUMBER_MAX) return own;
    do m_LastUser = m_LastUser % USER_NUMBER_MAX + 1;
    while (taken[m_LastUser]);
    return m_LastUser;
}

void World::UserChanged(int number) {
    m_ChangedUsers.insert(number);
    // Needs the user in the map, so AddUser calls this after inserting them and RemoveUser before
    // erasing them.
    if (const User* user = FindUser(number)) TellFriendsOf(*this, *user);
}

// `users` owns the new user; the connection and m_ByAccount only point to it, so both pointers
// must be cleared before the user is erased.
User* World::AddUser(const Account& account, Connection* connection) {
    const int number = FreeUserNumber(account);
    if (number == 0) return nullptr;
    auto user = std::make_unique<User>();
    user->number = number;
    user->account = &account;
    user->connection = connection;
    if (connection) connection->user = user.get();
    m_ByAccount[&account] = user.get();
    User* added = (users[number] = std::move(user)).get();
    UserChanged(number);
    return added;
}

int World::FreeRoomNumber() {
    if (rooms.size() >= ROOM_NUMBER_MAX) return 0;
    do m_LastRoom = m_LastRoom % ROOM_NUMBER_MAX + 1;
    while (rooms.contains(m_LastRoom));
    return m_LastRoom;
}

void World::RemoveUser(User& user) {
    UserChanged(user.number);
    m_ByAccount.erase(user.account);
    users.erase(user.number);
}

void World::Closed(Connection& connection) {
    std::erase_if(claims, [&](const auto& entry) { return entry.second.connection == &connection; });
    User* user = connection.user;
    if (!user) return;
    const bool is_half_done = IsHalfDone();
    user->unheard = Clock::Now() - connection.heard_at;
    GiveAnswerPriceBack(*this, *user, connection.heard_at);
    // From here on Send skips this user, and FindOnline does not find them.
    connection.user = nullptr;
    user->connection = nullptr;
    TellMissedEnd(*this, *user, connection.hung_up);
    DropInvitations(*this, *user);
    LeaveRoom(*this, *user, user->away_kind < 0 ? AWAY_NETWORK : user->away_kind);
    RemoveUser(*user);
    // Inside a handler Atomically would refuse, because the steps above may have changed accounts
    // themselves.
    if (!is_half_done) Store([] {});  // stored now: otherwise a failure would also undo what the next message does
}

void World::Tick() {
    const double now = Clock::Now();
    TickRooms(*this, now);
    TickComputerPlayers(*this, now);
    TickTitles(*this, now);  // before TickMatching finds other games for the two players
    TickMatching(*this, now);
    TickComputerFriends(*this, now);
    TickInvitations(*this, now);
    TickFriends(*this);
    TickRankings(*this, now);
    TickTicker(*this, now);
    TickDays(*this, now);
    folder.Tick(now);
}

void World::EndTurn() {
    Atomically([this] { KeepQueues(*this); });  // stores the queues that computer players have joined
    folder.Sync();
    SendChanges();
}

bool World::Stop() {
    bool stored = true;
    for (const auto& [number, room] : rooms)
        if (room->stage == kPlaying && !BreakOffGame(*this, *room)) stored = false;
    folder.Sync();
    return stored;
}

bool World::IsHalfDone() {
    if (!m_IsChanging) return false;
    // A new reservation shows up as a changed account only after this.
    KeepQueues(*this);
    return accounts.HasChanges();
}

bool World::Atomically(const std::function<void()>& change) { return !IsHalfDone() && Store(change); }

bool World::Store(const std::function<void()>& change) {
    static constexpr double kComplainEvery = 600;
    const uint64_t mark = Connection::Mark();
    const bool is_within = std::exchange(m_IsChanging, true);
    m_Before = {titles, professional};
    change();
    m_IsChanging = is_within;
    if (titles != m_Before.titles) KeepQueues(*this);
    if (accounts.Commit()) {
        games.Settle(true);
        m_StoredMark = Connection::Mark();
        // If the outer call fails later, it must return to what the nested one has stored, not to
        // its own beginning.
        if (is_within) m_Before = {titles, professional};
        return true;
    }
    if (Clock::Now() >= m_ComplainAt) {
        Log(STDERR_FILENO, "Cannot store in %s: changes are refused until that works again", options.data.c_str());
        m_ComplainAt = Clock::Now() + kComplainEvery;
    }
    accounts.RollBack();
    games.Settle(false);
    // Brings back each title's `stored` list too, so that it matches the accounts rolled back
    // above.
    titles = m_Before.titles;
    professional = m_Before.professional;
    // If the outer call began at mark 100 and a nested one stored at 140, the messages before 140
    // stay, since what they report is stored.
    for (const auto& [number, user] : users)
        if (user->connection) user->connection->Withdraw(std::max(mark, m_StoredMark));
    return false;
}
