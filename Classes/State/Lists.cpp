/*
 * Keeps the users and rooms that the server reports in maps ordered by number, and gives the
 * screens copies, so that no reference outlives the lock. Full room records go straight into the
 * shown map or wait in the staged one, from which a short message moves them over. Changes to a
 * number that is not listed are dropped instead of creating an entry. The list objects are built
 * on first use.
 */
#include "State/Lists.h"

#include <algorithm>

#include "State/Rank.h"

namespace {

bool IsNineDanRoom(const ROOM_MOD_INFO& room) {
    return room.rank_1 == RANK_NINE_DAN || room.rank_2 == RANK_NINE_DAN || room.room_kind == ROOM_MASTERS;
}

bool Passes(const ROOM_MOD_INFO& room, int filter, int rank) {
    // A room with rank 0 on either side passes no filter, not even kSpecial.
    if (room.rank_1 == 0 || room.rank_2 == 0) return false;
    switch (filter) {
        case CRoom_List::kNear: return IsSameClassAdd(rank, room.rank_1, room.rank_2);
        case CRoom_List::kNineDan: return IsNineDanRoom(room);
        case CRoom_List::kPopular:
            // Both players need at least 6 dan, and rooms that kNineDan shows are left out. One
            // player with a title is accepted, two are not: 6 dan against 8 dan passes unless both
            // hold a title.
            return room.rank_1 >= DanRank(6) && room.rank_2 >= DanRank(6) && !IsNineDanRoom(room) &&
                   !(room.title_1 && room.title_2);
        case CRoom_List::kSpecial: return room.room_type == ROOM_SET_APART;
        default: return false;
    }
}

// Reads the map without locking, so the caller must hold the list's lock.
template <class RECORD>
std::optional<RECORD> Held(const std::map<int, RECORD>& records, int number) {
    const auto found = records.find(number);
    return found == records.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace

void CUser_List::List_Clear() {
    std::lock_guard lock(m_Lock);
    m_Users.clear();
}

std::optional<SMALLUSERINFO> CUser_List::Find_User(int number) const {
    std::lock_guard lock(m_Lock);
    return Held(m_Users, number);
}

int CUser_List::getAllUserCnt() const {
    std::lock_guard lock(m_Lock);
    return static_cast<int>(m_Users.size());
}

bool CUser_List::getUserInfo(USER_COUNTS& waiting, USER_COUNTS& playing) const {
    waiting.fill(0);
    playing.fill(0);
    std::lock_guard lock(m_Lock);
    for (const auto& [number, user] : m_Users) {
        if (user.flags & USER_HIDDEN) continue;
        // Playing goes before waiting, so a user with both flags is counted once. A user with
        // neither is not counted, though getAllUserCnt() includes them.
        USER_COUNTS* counts = user.flags & USER_PLAYS ? &playing : user.flags & USER_WAITS ? &waiting : nullptr;
        if (!counts) continue;
        ++(*counts)[GetSafeRankIndex(user.rank)];
        // The last row is the total: a playing user with rank index 4 raises playing[4] and
        // playing[30]. The index must therefore stay below 30.
        ++counts->back();
    }
    // Also true when every listed user is hidden and both tables hold only zeros.
    return !m_Users.empty();
}

void CUser_List::Insert_User(const SMALLUSERINFO& user) {
    if (user.user_number > USER_NUMBER_MAX) return;
    std::lock_guard lock(m_Lock);
    m_Users.emplace(user.user_number, user);
}

void CUser_List::Delete_User(const SMALLUSERINFO& user) {
    std::lock_guard lock(m_Lock);
    m_Users.erase(user.user_number);
}

void CUser_List::Update_User(const SMALLUSERINFO& user) {
    std::lock_guard lock(m_Lock);
    if (const auto held = m_Users.find(user.user_number); held != m_Users.end()) held->second = user;
}

void CRoom_List::List_Clear() {
    std::lock_guard lock(m_Lock);
    m_Rooms.clear();
    m_Staged.clear();
}

std::optional<ROOM_MOD_INFO> CRoom_List::Find_Room(int number) const {
    std::lock_guard lock(m_Lock);
    return Held(m_Rooms, number);
}

int CRoom_List::getAllRoomCnt() const {
    std::lock_guard lock(m_Lock);
    return static_cast<int>(m_Rooms.size());
}

int CRoom_List::getWatchCnt(int number) const {
    const auto room = Find_Room(number);
    // The two players are among the occupants: 5 occupants give 3 spectators, and 2 still give 1.
    // Find_Room() takes the lock itself, so it must not be held here.
    return room ? std::max(room->occupants - 2, 1) : 0;
}

std::vector<ROOM_MOD_INFO> CRoom_List::getRoomInfo(int filter, int rank) const {
    std::vector<ROOM_MOD_INFO> rooms;
    std::lock_guard lock(m_Lock);
    for (const auto& [number, room] : m_Rooms) {
        if (Passes(room, filter, rank)) rooms.push_back(room);
    }
    return rooms;
}

void CRoom_List::Insert_Room(const ROOM_MOD_INFO& room) {
    if (room.room_number > ROOM_NUMBER_MAX) return;
    std::lock_guard lock(m_Lock);
    m_Rooms.emplace(room.room_number, room);
}

void CRoom_List::Delete_Room(const ROOM_MOD_INFO& room) {
    std::lock_guard lock(m_Lock);
    m_Rooms.erase(room.room_number);
}

void CRoom_List::Replace_Room(const ROOM_MOD_INFO& room) {
    std::lock_guard lock(m_Lock);
    if (const auto held = m_Rooms.find(room.room_number); held != m_Rooms.end()) held->second = room;
}

void CRoom_List::Save_Room(const ROOM_MOD_INFO& room) {
    if (room.room_number > ROOM_NUMBER_MAX) return;
    std::lock_guard lock(m_Lock);
    m_Staged.emplace(room.room_number, room);
}

// Reaches staged rooms only; a room that is already shown is changed by Replace_Room() or
// Update_Room_Mini().
void CRoom_List::Update_Room(const ROOM_MOD_INFO& room) {
    std::lock_guard lock(m_Lock);
    if (const auto held = m_Staged.find(room.room_number); held != m_Staged.end()) held->second = room;
}

std::optional<ROOM_MOD_INFO> CRoom_List::Find_Save_Room(int number) const {
    std::lock_guard lock(m_Lock);
    return Held(m_Staged, number);
}

void CRoom_List::Save_DeleteRoom(int number) {
    std::lock_guard lock(m_Lock);
    m_Staged.erase(number);
}

void CRoom_List::Save_Room_Clear() {
    std::lock_guard lock(m_Lock);
    m_Staged.clear();
}

void CRoom_List::Insert_Room_Mini(const ROOM_MOD_INFO_MINI& room) {
    std::lock_guard lock(m_Lock);
    // The shown record wins, and a staged one with the same number stays where it is.
    if (m_Rooms.contains(room.room_number)) return;
    // Moves the full record over without copying it. If none was staged, the extracted handle is
    // empty and nothing is shown, as the short message cannot replace a full record.
    if (auto staged = m_Staged.extract(room.room_number)) m_Rooms.insert(std::move(staged));
}

void CRoom_List::Delete_Room_Mini(const ROOM_MOD_INFO_MINI& room) {
    std::lock_guard lock(m_Lock);
    m_Rooms.erase(room.room_number);
}

void CRoom_List::Update_Room_Mini(const ROOMMODINFO_MINI& entry) {
    std::lock_guard lock(m_Lock);
    const auto held = m_Rooms.find(entry.room.room_number);
    if (held == m_Rooms.end()) return;
    // Only these four fields change; ranks, titles and the rest stay as the full record gave them.
    held->second.room_type = entry.room_type;
    held->second.occupants = entry.room.occupants;
    held->second.grade = entry.room.grade;
    held->second.second_first = entry.room.second_first;
}

void CNoticeADInfo::MsgNoticeADInfo(const S_NOTICE_AD_TOTAL_INFO& new_head, std::vector<S_NOTICE_AD_INFO> new_entries) {
    head = new_head;
    // The test reads the head that was just stored. If banner_value or active is 0, or count is
    // not positive, the new entries are dropped and the old ones go too.
    entries =
        head.banner_value && head.active && head.count > 0 ? std::move(new_entries) : std::vector<S_NOTICE_AD_INFO>();
}

CNoticeADInfo g_NoticeADInfo;

// The socket thread may still run when the program ends, so these are never destroyed.
CUser_List& UserList() {
    static auto& list = *new CUser_List;
    return list;
}

CRoom_List& RoomList() {
    static auto& list = *new CRoom_List;
    return list;
}

CRankerUserList& Rankers() {
    static auto& list = *new CRankerUserList;
    return list;
}
