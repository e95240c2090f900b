#pragma once

#include <array>
#include <atomic>
#include <map>
#include <mutex>
#include <optional>
#include <span>
#include <vector>

#include "State/Records.h"

// Lists that the socket thread keeps current and the screens read. Each has its own lock, and gives copies.

inline constexpr int USER_CLASSES = 31;  // a row for each GetSafeRankIndex, and a last one for the total
using USER_COUNTS = std::array<int, USER_CLASSES>;

class CUser_List {
public:
    std::atomic<bool> active{false};  // the whole list has arrived, so changes may be applied

    void List_Clear();
    int getAllUserCnt() const;
    std::optional<SMALLUSERINFO> Find_User(int number) const;
    bool getUserInfo(USER_COUNTS& waiting, USER_COUNTS& playing) const;  // false: no users
    void Insert_User(const SMALLUSERINFO& user);                         // ignored if the number is already listed
    void Delete_User(const SMALLUSERINFO& user);
    void Update_User(const SMALLUSERINFO& user);

private:
    mutable std::mutex m_Lock;
    std::map<int, SMALLUSERINFO> m_Users;
};
CUser_List& UserList();

// In the server's staged mode, a new room stays hidden until a short message shows it.
class CRoom_List {
public:
    enum Filter { kNear = 0, kNineDan = 1, kPopular = 2, kSpecial = 3 };

    std::atomic<bool> active{false};  // as in CUser_List

    void List_Clear();
    std::optional<ROOM_MOD_INFO> Find_Room(int number) const;
    int getAllRoomCnt() const;
    int getWatchCnt(int number) const;  // spectators, at least 1; 0 without such a room
    std::vector<ROOM_MOD_INFO> getRoomInfo(int filter, int rank = 0) const;

    void Insert_Room(const ROOM_MOD_INFO& room);  // ignored if the number is already listed
    void Delete_Room(const ROOM_MOD_INFO& room);
    void Replace_Room(const ROOM_MOD_INFO& room);  // does nothing if the room is not listed

    void Save_Room(const ROOM_MOD_INFO& room);    // adds a room that stays hidden for now
    void Update_Room(const ROOM_MOD_INFO& room);  // replaces a room that is still hidden
    std::optional<ROOM_MOD_INFO> Find_Save_Room(int number) const;
    void Save_DeleteRoom(int number);
    void Save_Room_Clear();
    void Insert_Room_Mini(const ROOM_MOD_INFO_MINI& room);
    void Delete_Room_Mini(const ROOM_MOD_INFO_MINI& room);
    void Update_Room_Mini(const ROOMMODINFO_MINI& entry);

private:
    mutable std::mutex m_Lock;
    std::map<int, ROOM_MOD_INFO> m_Rooms, m_Staged;
};
CRoom_List& RoomList();

template <class ROW>
class CSharedRows {
public:
    std::vector<ROW> Get() const {
        std::lock_guard lock(m_Lock);
        return m_Rows;
    }
    void Set(std::vector<ROW> rows) {
        std::lock_guard lock(m_Lock);
        m_Rows = std::move(rows);
    }
    // Replaces existing rows. If the list is too short, it returns false and changes nothing.
    bool Replace(std::size_t first, std::span<const ROW> rows) {
        std::lock_guard lock(m_Lock);
        if (first + rows.size() > m_Rows.size()) return false;
        std::copy(rows.begin(), rows.end(), m_Rows.begin() + first);
        return true;
    }

private:
    mutable std::mutex m_Lock;
    std::vector<ROW> m_Rows;
};

struct CRankerUserList {
    CSharedRows<S_MULTIRANKER_INFO> win_rate;
    CSharedRows<S_GAMERANKER_INFO> star_points;
    CSharedRows<S_TITLENAME_INFO> fame_titles;  // ten rows, or none before the lobby has asked
    CSharedRows<S_LEVEL_RANKER_INFO> level_rank;
};
CRankerUserList& Rankers();

// Banners of the notice pop-up. Main thread only.
struct CNoticeADInfo {
    S_NOTICE_AD_TOTAL_INFO head{};
    std::vector<S_NOTICE_AD_INFO> entries;

    void MsgNoticeADInfo(const S_NOTICE_AD_TOTAL_INFO& new_head, std::vector<S_NOTICE_AD_INFO> new_entries);
};
extern CNoticeADInfo g_NoticeADInfo;
