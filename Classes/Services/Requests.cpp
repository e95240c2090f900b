/*
 * Builds the messages and hands them to Send(), taking the user and the room from Config() at the
 * moment of the call. Send_Match() and Send_GoldPage() also change the lobby's state, and do so
 * before they send.
 */
#include "Services/Requests.h"

#include <algorithm>
#include <cstdint>

#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"

void Send_EnterRoom(int room) { Send(MSG_ROOM_ENTER_REQ, ROOM_USER{room, Config().own.user_serial}); }

void Send_LeaveRoom() {
    Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{Config().match.room.info.room_number, Config().own.user_serial});
}

// A new search removes the cancel mark, and stopping sets it before the cancel message goes out.
// Send_RankMatch() leaves the mark alone.
void Send_Match(bool on) {
    if (on) {
        Config().lobby.search_cancelled.reset();
        Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{Config().own.user_serial, 0});
    } else {
        Config().lobby.search_cancelled.emplace();
        Send_MatchCancel();
    }
}

void Send_RankMatch(bool on) {
    if (on) {
        Send(MSG_RANK_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{Config().own.user_serial, 0});
    } else {
        Send_MatchCancel(MSG_RANK_MATCH_DELETE_REQ);
    }
}

void Send_UseItem(int kind) { Send(MSG_ITEM_USE_REQ, ITEM_USE{kind, 0}); }

void Send_Exchange(int gold) { Send(MSG_COIN_CHANGE_REQ, std::int32_t{gold}); }

void Send_GoldShop() { Send(MSG_GOLD_SHOP_REQ); }

void Send_Details(int serial, bool paid) {
    USER_DETAIL_REQ request{};
    request.pay_coin = paid;
    request.user_serial = serial;
    Send(MSG_USER_DETAIL_REQ, request);
}

// Fields not set here stay zero, and the seat goes into two of them. The room and its game block
// come from Config(), so the room must still be the one in which the game is played.
void Send_GameRequest(MessageId id, int game_id, int seat) {
    const CConfigInfo& config = Config();
    GAME_REQ request{};
    request.game_id = game_id;
    request.room_number = config.match.room.info.room_number;
    request.user_serial = config.own.user_serial;
    request.seat = request.seat_2 = seat;
    request.user_key = config.own.user_key;
    std::copy(std::begin(config.match.room.game_block), std::end(config.match.room.game_block), request.game_block);
    request.one = 1;
    // This request carries the room number twice: in the record and again behind it.
    if (id == MSG_END_CHECK_REQ) {
        Send(id, request, std::int32_t{request.room_number});
    } else {
        Send(id, request);
    }
}

// The sender's own account goes into user_id, and the parameter user_id, the one who is refused,
// into friend_id. The kind must fit into 8 bits.
static void Send_RefuseGame(const std::string& user_id, const std::string& nickname, int kind) {
    S_FRIEND_MATCH_INFO refusal{};
    refusal.kind = static_cast<int8_t>(kind);
    Put(refusal.friend_nickname, nickname);
    Put(refusal.user_id, Account().account_id);
    Put(refusal.friend_id, user_id);
    Send(MSG_FRIEND_MATCH_NO, refusal);
}

void Send_RefuseGame(const std::string& user_id, const std::string& nickname) { Send_RefuseGame(user_id, nickname, 0); }

void Send_BusyForGame(const std::string& user_id) { Send_RefuseGame(user_id, "", INVITATION_BUSY); }

void Send_LevelRanking() { Send(MSG_LEVEL_RANKING_REQ); }

// Other pages leave the list as it is, so the records of earlier pages stay while the user goes
// on.
void Send_GoldPage(int page) {
    LobbyState& lobby = Config().lobby;
    if (page == 1) lobby.gold_records.clear();
    lobby.gold_page = page;
    Send(MSG_GOLD_GIBO_LIST_REQ, std::int32_t{page});
}
