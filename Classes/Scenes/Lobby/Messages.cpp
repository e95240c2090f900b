/*
 * Takes the server's messages for the lobby. Each one is offered to the list handler, the room
 * handler, the parts and last the base screen, and the first to return true ends the search. Users
 * and rooms arrive in pages, each asking for the next until its list is complete, which moves the
 * loading a step on. Room answers lead into a game or undo a failed entry. When the user's own
 * record changes, the parts that show it are brought up to date.
 */
#include <utility>

#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"

bool CLobbyScene::OnMessage(int id, MsgReader& body) {
    if (OnListMessage(id, body) || OnRoomMessage(id, body)) return true;
    for (CLobbyPart* part : m_Parts)
        if (part->OnMessage(id, body)) return true;
    return CScreen::OnMessage(id, body);
}

// ---- users and rooms ----

// One page of a list. Its last record is the key to the next page; without one there is nothing more to ask for.
template <class RECORD>
struct Page {
    std::vector<RECORD> records;
    int32_t last = 0;
    // The reads follow the order of the body: count, that many records, then the mark. If one of
    // them fails, the callers drop the page and ask for no further one.
    bool Read(MsgReader& body) {
        int32_t count = 0;
        return body.Take(count) && body.Take(records, count) && body.Take(last);
    }
};

bool CLobbyScene::OnListMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_USER_LIST_RES: {
            Page<SMALLUSERINFO> page;
            if (!page.Read(body)) return true;
            for (const SMALLUSERINFO& user : page.records) UserList().Insert_User(user);
            // An empty page has to end the list as well, because the next request takes its key
            // from back(), which needs at least one record.
            if (page.last == 1 || page.records.empty())
                UsersComplete();
            else
                Send(MSG_USER_LIST_REQ, LIST_REQ{page.records.back().user_number, LIST_PAGE});
            return true;
        }
        case MSG_USER_LIST_END_RES: UsersComplete(); return true;
        case MSG_ROOM_LIST_RES: {
            Page<ROOM_MOD_INFO> page;
            if (!page.Read(body)) return true;
            for (const ROOM_MOD_INFO& room : page.records) RoomList().Insert_Room(room);
            // With last at 1 the list is complete. With 0, a page with records asks for the rooms
            // after its last room_number, and an empty page completes the list. Any other value
            // adds the rooms and does neither.
            if (page.last == 1 || (page.last == 0 && page.records.empty()))
                RoomsComplete();
            else if (page.last == 0)
                Send(MSG_ROOM_LIST_REQ, LIST_REQ{page.records.back().room_number, LIST_PAGE});
            return true;
        }
        case MSG_ROOM_LIST_END_RES: RoomsComplete(); return true;
        case MSG_SERVER_OPTION_NTF:  // a new day
            OnLobbyNews(id, body);
            m_Welcome.NoticeWithAD();
            return true;
        default: return false;
    }
}

// Reached from the last page or from the separate end message.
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
    // A room that has left the list counts as one where nobody of that name plays.
    const auto room = RoomList().Find_Room(number);
    return room && (Str(room->name_1) == name || Str(room->name_2) == name);
}

bool CLobbyScene::OnRoomMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_ROOM_ENTER_RES: {
            ROOM_ENTER_INFO room;
            if (!body.Take(room)) return true;
            Config().match = ToMatchInfo(room);
            Leave();
            // The kind of screen comes from m_bWatch, set before the answer, and not from the
            // message itself.
            m_bWatch ? ShowWatch() : ShowGame();
            return true;
        }
        case MSG_ROOM_ENTER_FAIL_RES: {
            // The reason is worked out from the user's own record: the text about coins appears
            // only with no coins and an account other than ACCOUNT_FREE_GAMES.
            const bool can_pay = Config().own.coins > 0 || Config().own.account_type == ACCOUNT_FREE_GAMES;
            Show_Message(this, {.text = Text(can_pay ? Txt::RoomRefused : Txt::RoomNeedsCoins), .tag = kMessage});
            m_bEntering = false;
            CRecordTab::RecordLeftGames();
            m_Watch.Refresh();   // the room may be gone
            m_Friends.SetDue();  // the friend may have left with it
            return true;
        }
        case MSG_LAST_GAME_RES: {
            LAST_GAME_RES game{};
            // The flag lets one answer through and is cleared before anything else, so a repeated
            // answer cannot enter a room a second time.
            if (!m_bUnfinished) return true;
            m_bUnfinished = false;
            // The exchange leaves -1 behind, so a return to the watched room is tried once.
            const int watched = std::exchange(Config().login.watched_room, -1);
            // The user's own unfinished game goes before a watched one. The number alone is not
            // enough: the listed room must also have the user's nickname in one of its two seats.
            if (body.Take(game) && game.found && PlaysIn(game.room_number, Str(Config().own.nickname))) {
                EnterRoom(game.room_number, false);
            } else {
                CRecordTab::RecordLeftGames();
                // The first player of the stored match shows whether the watched room still holds
                // that game. If not, the user is told that it is over, but only if a room was
                // being watched, so -1 gives no notice.
                if (PlaysIn(watched, Str(Config().match.players[0].nickname))) {
                    Config().lobby.tab = kWatch;  // shown when the user leaves the game
                    EnterRoom(watched, true);
                } else if (watched >= 0) {
                    Config().notices.PutServerNotice(Text(Txt::TheGameIsOver));
                }
            }
            return true;
        }
        default: return false;
    }
}

bool CLobbyScene::OnMatch() {
    Leave();
    return true;
}

// ---- the user's record ----

void CLobbyScene::OnOwnRecord(const USER_RECORD& before) {
    const USER_RECORD& own = Config().own;
    // A change outside these five fields, of the coins for instance, does not rebuild the user's
    // panel or the gauge.
    const auto shown = [](const USER_RECORD& record) {
        return std::tuple(Str(record.nickname), record.rank, record.rank_points, record.games, record.wins);
    };
    if (m_nTab >= 0 && shown(before) != shown(own)) {
        Make_UserInfo();
        if (m_Match.IsOpen()) m_Match.Make_RankGuage();
        m_Match.Class_Setting();  // writes into the gauge
    }
    // The server's list has the user's own games under the present nickname.
    const bool renamed = Str(own.nickname) != Str(before.nickname);
    // Asked for on becoming a gold member, or on a rename while being one. A record that changes
    // neither sends no request.
    if (own.member_grade == MEMBER_GOLD && (before.member_grade != MEMBER_GOLD || renamed)) Send_GoldPage(1);
    // Each grade has its own lists.
    if (m_Records.IsOpen() && own.member_grade != before.member_grade) m_Records.UpdateGiboTab(0);
    m_Adverts.Make_RewardButton();
    if (own.coin_reward) My_PlaySound(kCoin);
    m_Coins.Refresh();
}
