#include "Server/World.h"

#include <ctime>

#include "Engine/Clock.h"
#include "Server/GameRecords.h"
#include "Server/House.h"
#include "Server/Matching.h"
#include "Server/Room.h"

static constexpr double kSilentSeconds = 60;  // a client says something every few seconds
static constexpr double kStoreHouseEvery = 300;

int Today() {
    const std::time_t now = Clock::WallTime();
    std::tm local{};
    localtime_r(&now, &local);
    return static_cast<int>((now + local.tm_gmtoff) / 86400);
}

World::World(const Options& options)
    : options(options),
      accounts(options.data.empty() ? "" : options.data + "/accounts/"),
      random(std::random_device{}()),
      games(options.data.empty() ? "" : options.data + "/games/") {
    OpenGameRecords(*this);
    OpenHouse(*this);
    OpenRankings(*this);
}

World::~World() { accounts.StoreChanged(true); }

User* World::FindUser(int number) {
    const auto found = users.find(number);
    return found == users.end() ? nullptr : found->second.get();
}

User* World::FindOnLine(const Account& account) {
    for (const auto& [number, user] : users)
        if (user->account == &account && (user->line || account.house)) return user.get();
    return nullptr;
}

// Somebody who is missing from a running game keeps his number until he is back.
static bool IsTaken(const World& world, int number) {
    if (world.users.contains(number)) return true;
    for (const auto& [room_number, room] : world.rooms)
        for (const Seat& seat : room->seats)
            if (seat.number == number) return true;
    return false;
}

// Numbers go round before one is used again, so that nobody mistakes the new user for the old one.
User* World::AddUser(Account& account, Line* line) {
    if (users.size() + 2 * rooms.size() >= USER_NUMBER_MAX) return nullptr;
    do m_LastUser = m_LastUser % USER_NUMBER_MAX + 1;
    while (IsTaken(*this, m_LastUser));
    auto user = std::make_unique<User>();
    user->number = m_LastUser;
    user->account = &account;
    user->line = line;
    if (line) line->user = user.get();
    UserChanged(m_LastUser);
    return (users[m_LastUser] = std::move(user)).get();
}

int World::FreeRoomNumber() {
    if (rooms.size() >= ROOM_NUMBER_MAX) return 0;
    do m_LastRoom = m_LastRoom % ROOM_NUMBER_MAX + 1;
    while (rooms.contains(m_LastRoom));
    return m_LastRoom;
}

void World::RemoveUser(User& user) {
    UserChanged(user.number);
    users.erase(user.number);
}

void World::Closed(Line& line) {
    User* user = line.user;
    if (!user) return;
    line.user = nullptr;
    user->line = nullptr;
    DropInvitations(*this, *user);
    LeaveRoom(*this, *user, user->away_kind < 0 ? AWAY_NETWORK : user->away_kind);
    RemoveUser(*user);
}

void World::Tick() {
    const double now = Clock::Now();
    for (const auto& [number, user] : users)
        if (user->line && now - user->line->last_traffic > kSilentSeconds) user->line->closing = true;
    TickRooms(*this, now);
    TickHouse(*this, now);
    TickMatching(*this, now);
    TickRankings(*this, now);
}

void World::EndTurn() {
    SendChanges();
    const double now = Clock::Now();
    accounts.StoreChanged(now > m_StoreHouseAt);
    if (now > m_StoreHouseAt) m_StoreHouseAt = now + kStoreHouseEvery;
}
