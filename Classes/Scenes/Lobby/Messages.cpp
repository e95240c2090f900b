#include "UI/Messages.h"
#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"

bool CLobbyScene::OnMessage(int id, MsgReader& body) {
    static constexpr bool (CLobbyScene::*kFamilies[])(int, MsgReader&) = {
        &CLobbyScene::OnListMessage,     // users and rooms
        &CLobbyScene::OnRoomMessage,     // entering a room, matches
        &CLobbyScene::OnRankingMessage,  // Rankings.cpp
        &CLobbyScene::OnTitleMessage,    // Rankings.cpp
        &CLobbyScene::OnRecordMessage,   // Records.cpp
        &CLobbyScene::OnFriendMessage,   // Friends.cpp
        &CLobbyScene::OnNoticeMessage,   // Notices.cpp
        &CLobbyScene::OnAccountMessage,  // Notices.cpp
        &CLobbyScene::OnProfileMessage,  // Profile.cpp
        &CLobbyScene::OnShopMessage,     // Shop.cpp
        &CLobbyScene::OnAdvertMessage,   // Adverts.cpp
    };
    for (const auto family : kFamilies)
        if ((this->*family)(id, body)) return true;
    return CScreen::OnMessage(id, body);
}

// ---- users and rooms ----

// One page of a list. Its last record is the key to the next page; without one there is nothing more to ask for.
template <class RECORD>
struct PAGE {
    std::vector<RECORD> records;
    int32_t last = 0;
    bool Read(MsgReader& body) {
        int32_t count = 0;
        return body.Take(count) && body.Take(records, count) && body.Take(last);
    }
};

bool CLobbyScene::OnListMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_USER_LIST_RES: {
            PAGE<SMALLUSERINFO> page;
            if (!page.Read(body)) return true;
            for (const SMALLUSERINFO& user : page.records) UserList().Insert_User(user);
            if (page.last == 1 || page.records.empty())
                UsersComplete();
            else
                Send(MSG_USER_LIST_REQ, LIST_REQ{page.records.back().user_number, LIST_PAGE});
            return true;
        }
        case MSG_USER_LIST_END_RES: UsersComplete(); return true;
        case MSG_ROOM_LIST_RES: {
            PAGE<ROOM_MOD_INFO> page;
            if (!page.Read(body)) return true;
            for (const ROOM_MOD_INFO& room : page.records) RoomList().Insert_Room(room);
            if (page.last == 1 || (page.last == 0 && page.records.empty()))
                RoomsComplete();
            else if (page.last == 0)
                Send(MSG_ROOM_LIST_REQ, LIST_REQ{page.records.back().room_number, LIST_PAGE});
            return true;
        }
        case MSG_ROOM_LIST_END_RES: RoomsComplete(); return true;
        case MSG_USER_CHANGE_NTF: Class_Setting(); return true;  // the list itself has changed already
        default: return false;
    }
}

void CLobbyScene::UsersComplete() {
    UserList().active = true;
    NextLoadStep();
}

void CLobbyScene::RoomsComplete() {
    RoomList().active = true;
    NextLoadStep();
    Send(MSG_RANKING_REQ);
}

// ---- rooms and matches ----

static bool PlaysIn(int number, const std::string& name) {
    const auto room = RoomList().Find_Room(number);
    return room && (Str(room->name_1) == name || Str(room->name_2) == name);
}

bool CLobbyScene::OnRoomMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_ROOM_ENTER_RES: {
            ROOM_ENTER_INFO room;
            if (!body.Take(room)) return true;
            Config().match = ToMatchInfo(room);
            m_nState = Leaving;
            m_bWatch ? ShowWatch() : ShowGame();
            return true;
        }
        case MSG_ROOM_ENTER_FAIL_RES: {
            const bool can_pay = Config().own.coins > 0 || Config().own.account_type == ACCOUNT_FREE_GAMES;
            Show_Message(this, {.text = Text(can_pay ? Txt::RoomRefused : Txt::RoomNeedsCoins), .tag = kMessage});
            if (m_nState == RoomEntry) m_nState = Running;
            RecordLeftGames();
            m_bWatch = false;
            if (m_nTab == kWatch) UpdateWatchTab(Config().lobby.sub_tab);  // the room may be gone
            m_bFriendsDue = true;                                          // and the friend in it
            return true;
        }
        case MSG_AUTO_MATCH_REGIST_REQ: {
            AUTO_MATCH_REGIST answer;
            if (body.Take(answer)) OnMatchRefused(answer.user_serial);
            return true;
        }
        case MSG_MATCH_TYPE: {
            int32_t type = 0;
            if (!body.Take(type) || type < 0 || type > 2) return true;
            m_nMatchType = type;
            Config().own.match_type = static_cast<uint8_t>(type);
            return true;
        }
        case MSG_LAST_GAME_RES: {
            LAST_GAME_RES game{};
            if (!m_bUnfinished) return true;
            m_bUnfinished = false;
            if (body.Take(game) && game.found && PlaysIn(game.room_number, Str(Config().own.nickname)))
                Send_EnterRoom(game.room_number);
            else
                RecordLeftGames();
            return true;
        }
        default: return false;
    }
}

bool CLobbyScene::OnMatch() {
    m_nState = Leaving;
    return true;
}

void CLobbyScene::OnMatchRefused(int result) {
    static constexpr std::pair<MATCH_REFUSAL, Txt> kReasons[] = {{MATCH_TOO_FEW_COINS, Txt::TooFewCoins},
                                                                 {MATCH_IN_GAME, Txt::AlreadyInGame},
                                                                 {MATCH_CLOSED, Txt::MatchingClosed},
                                                                 {MATCH_PAUSED, Txt::MatchingClosed}};
    for (const auto& [code, key] : kReasons) {
        if (code != result) continue;
        Show_Message(this, {.text = key, .tag = kMessage});
        EndMatching();
    }
}

// ---- own record ----

void CLobbyScene::OnOwnRecord(const USER_RECORD& before) {
    const USER_RECORD& own = Config().own;
    const auto shown = [](const USER_RECORD& record) {
        return std::tuple(Str(record.nickname), record.rank, record.rank_points, record.games, record.wins);
    };
    if (m_nTab >= 0 && shown(before) != shown(own)) {
        Make_UserInfo();
        if (m_nTab == kMatch) Make_RankGuage();
        Class_Setting();  // writes into the gauge
    }
    if (own.member_grade == MEMBER_GOLD && before.member_grade != MEMBER_GOLD) Send_GoldPage(1);
    if (m_nTab == kRecords && own.member_grade != before.member_grade) UpdateGiboTab(0);  // other lists
    Make_RewardButton();
    if (own.coin_reward) My_PlaySound(kCoin);
    m_Coins.Refresh();
}
