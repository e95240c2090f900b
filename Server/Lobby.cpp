#include "Engine/Clock.h"
#include "Server/Days.h"
#include "Server/GameRecords.h"
#include "Server/Handlers.h"
#include "Server/Notices.h"
#include "Server/Room.h"

// --- Lists of users and rooms, and their changes ---

static SMALLUSERINFO ListRecord(const User& user) {
    const bool plays = user.room && user.room->stage == kPlaying && SeatOf(*user.room, user) >= 0;
    SMALLUSERINFO info{};
    info.user_number = static_cast<uint16_t>(user.number);
    info.rank = user.account->record.rank;
    info.flags = plays ? USER_PLAYS : user.waiting ? USER_WAITS : 0;
    return info;
}

// Sends a page of the records whose numbers are above `after`, in ascending order.
template <class Record, class Map>
static void SendPage(User& user, int id, const Map& map, const LIST_REQ& request) {
    if (user.lists != User::kLive) user.lists = User::kLoading;
    Body records;
    int32_t count = 0;
    auto next = map.upper_bound(request.after);
    for (; next != map.end() && count < LIST_PAGE; ++next, ++count) records.Add(ListRecord(*next->second));
    const int32_t last = next == map.end();
    Send(user, id, Body().Add(count).AddBytes(records.Data(), records.Size()).Add(last));
}

void OnUserList(World& world, User& user, const LIST_REQ& request) {
    SendPage<SMALLUSERINFO>(user, MSG_USER_LIST_RES, world.users, request);
}

void OnRoomList(World& world, User& user, const LIST_REQ& request) {
    SendPage<ROOM_MOD_INFO>(user, MSG_ROOM_LIST_RES, world.rooms, request);
}

template <class Entry, class Map>
static Entry ChangeOf(const Map& map, int number, uint8_t operation) {
    Entry entry{};
    entry.operation = operation;
    const auto found = map.find(number);
    if constexpr (std::is_same_v<Entry, USER_CHANGE>) {
        entry.user.user_number = static_cast<uint16_t>(number);
        if (found != map.end()) entry.user = ListRecord(*found->second);
    } else {
        entry.room.room_number = static_cast<uint16_t>(number);
        if (found != map.end()) entry.room = ListRecord(*found->second);
    }
    return entry;
}

// A client ignores the insertion of an entry that it has, and the update of an entry that it does not have. If the
// server does not know which entries the client has, it sends both.
template <class Entry, class Map>
static Body Changes(const Map& map, const std::set<int>& numbers, bool all_new = false) {
    std::vector<Entry> changes;
    for (int number : numbers) {
        const auto found = map.find(number);
        const bool there = found != map.end();
        if (there && (all_new || !found->second->announced))
            changes.push_back(ChangeOf<Entry>(map, number, CHANGE_INSERT));
        changes.push_back(ChangeOf<Entry>(map, number, there ? CHANGE_UPDATE : CHANGE_DELETE));
    }
    Body body;
    body.Add(static_cast<int32_t>(changes.size()));
    return body.AddBytes(changes.data(), changes.size() * sizeof(Entry));
}

// However often something changes, clients are told twice a second at most.
void World::SendChanges() {
    static constexpr double kGatherSeconds = 0.5;
    const double now = Clock::Now();
    if ((m_ChangedUsers.empty() && m_ChangedRooms.empty()) || now < m_ListsAt) return;
    m_ListsAt = now + kGatherSeconds;
    const auto frame = [&](int id, const Body& body) { return MakeFrame(options, id, body.Data(), body.Size()); };
    const SharedFrame of_users = frame(MSG_USER_CHANGE_NTF, Changes<USER_CHANGE>(users, m_ChangedUsers));
    const SharedFrame of_rooms = frame(MSG_ROOM_CHANGE_NTF, Changes<ROOM_CHANGE>(rooms, m_ChangedRooms));
    for (const auto& [number, user] : users) {
        if (user->lists == User::kLoading) {
            user->missed_users.insert(m_ChangedUsers.begin(), m_ChangedUsers.end());
            user->missed_rooms.insert(m_ChangedRooms.begin(), m_ChangedRooms.end());
        }
        if (user->lists != User::kLive) continue;
        if (!m_ChangedUsers.empty()) Send(*user, MSG_USER_CHANGE_NTF, of_users);
        if (!m_ChangedRooms.empty()) Send(*user, MSG_ROOM_CHANGE_NTF, of_rooms);
    }
    const auto announce = [](auto& map, std::set<int>& numbers) {
        for (int number : numbers)
            if (const auto found = map.find(number); found != map.end()) found->second->announced = true;
        numbers.clear();
    };
    announce(users, m_ChangedUsers);
    announce(rooms, m_ChangedRooms);
}

void World::SendRoom(const User& user, int number) const {
    if (user.lists == User::kLive) Send(user, MSG_ROOM_CHANGE_NTF, Changes<ROOM_CHANGE>(rooms, {number}, true));
}

// The server does not know whether a page was written before or after a change, so it sends insertion and update.
void World::SendMissedChanges(User& user) {
    if (user.lists != User::kLoading) return;
    user.lists = User::kLive;
    if (!user.missed_users.empty())
        Send(user, MSG_USER_CHANGE_NTF, Changes<USER_CHANGE>(users, user.missed_users, true));
    if (!user.missed_rooms.empty())
        Send(user, MSG_ROOM_CHANGE_NTF, Changes<ROOM_CHANGE>(rooms, user.missed_rooms, true));
    user.missed_users.clear();
    user.missed_rooms.clear();
}

// --- What the lobby asks for ---

void OnLastGame(World& world, User& user) {
    LAST_GAME_RES answer{};
    if (const Room* room = FindLostGame(world, *user.account)) {
        answer.found = 1;
        answer.room_number = room->number;
    }
    Send(user, MSG_LAST_GAME_RES, answer);
    world.Atomically([&] {  // stored separately: otherwise a full disk would keep the lobby closed
        TellWaiting(world, user);
        TellMembershipEnd(world, user);
    });
    if (std::exchange(user.greeted, true)) return;  // the rest is sent once per login
    SendProfessionalGames(world, user, MSG_PRO_GIBO_NTF);
    if (user.account->record.member_grade == MEMBER_GOLD) SendOwnGames(world, user, 1);
}

void OnUserSearch(World& world, User& user, const NICKNAME_REQ& request) {
    static constexpr int kMost = 30;
    const std::string text = Str(request.nickname);
    Body found;
    int32_t count = 0;
    for (const Account* account : world.accounts.StartingWith(text, kMost)) {
        S_SEARCH_USER_INFO info{};
        info.rank = account->record.rank;
        Put(info.nickname, account->Name());
        found.Add(info);
        ++count;
    }
    if (count == 0) return Send(user, MSG_USER_SEARCH_NONE_RES);
    Send(user, MSG_USER_SEARCH_RES, Body().Add(count).AddBytes(found.Data(), found.Size()));
}
