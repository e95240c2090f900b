#include <unordered_map>

#include "Server/Handlers.h"

namespace {

using Handler = void (*)(World&, Line&, MsgReader);

// Makes one shape of the handlers' shapes: the record is taken from the body, the user from the connection.
template <auto handle>
struct Taking;

template <void (*handle)(World&, Line&)>
struct Taking<handle> {
    static void Run(World& world, Line& line, MsgReader) { handle(world, line); }
};
template <class Record, void (*handle)(World&, Line&, const Record&)>
struct Taking<handle> {
    static void Run(World& world, Line& line, MsgReader body) {
        Record record;
        if (body.Take(record)) handle(world, line, record);
    }
};
template <void (*handle)(World&, User&)>
struct Taking<handle> {
    static void Run(World& world, Line& line, MsgReader) {
        if (line.user) handle(world, *line.user);
    }
};
template <class Record, void (*handle)(World&, User&, const Record&)>
struct Taking<handle> {
    static void Run(World& world, Line& line, MsgReader body) {
        Record record;
        if (line.user && body.Take(record)) handle(world, *line.user, record);
    }
};

}  // namespace

#define ON(id, handle) {id, &Taking<&handle>::Run}

static const std::unordered_map<int, Handler> kHandlers = {
    // Login
    ON(MSG_GAME_SERVER_REQ, OnGameServer),
    ON(MSG_LOGIN_REQ, OnLogin),
    ON(MSG_FORCE_LOGIN_REQ, OnForceLogin),
    ON(MSG_JOIN_REQ, OnJoin),
    ON(MSG_NICKNAME_CHECK_REQ, OnNicknameCheck),
    ON(MSG_SYNC_REQ, OnSync),
    ON(MSG_PASSWORD_REQ, OnPassword),
    ON(MSG_PING, OnPing),
    ON(MSG_LOGOUT_REQ, OnLogout),
    ON(MSG_WITHDRAW_REQ, OnWithdraw),
    ON(MSG_AWAY_REQ, OnAway),
    // Lobby
    ON(MSG_ROOM_LIST_REQ, OnRoomList),
    ON(MSG_USER_LIST_REQ, OnUserList),
    ON(MSG_LAST_GAME_REQ, OnLastGame),
    ON(MSG_NOTICE_REQ, OnNotice),
    ON(MSG_USER_SEARCH_REQ, OnUserSearch),
    // Matching
    ON(MSG_AUTO_MATCH_REGIST_REQ, OnMatchRegist),
    ON(MSG_RANK_MATCH_REGIST_REQ, OnMatchRegist),
    ON(MSG_AUTO_MATCH_DELETE_REQ, OnMatchDelete),
    ON(MSG_RANK_MATCH_DELETE_REQ, OnMatchDelete),
    ON(MSG_MATCH_TYPE, OnMatchType),
    // Rooms
    ON(MSG_ROOM_ENTER_REQ, OnRoomEnter),
    ON(MSG_ROOM_READY_REQ, OnRoomReady),
    ON(MSG_ROOM_LEAVE_REQ, OnRoomLeave),
    // Games
    ON(MSG_MOVE, OnMove),
    ON(MSG_PASS_REQ, OnPass),
    ON(MSG_END_CHECK_REQ, OnEndCheck),
    ON(MSG_GIVEUP_REQ, OnGiveUp),
    ON(MSG_REMATCH_REQ, OnRematch),
    ON(MSG_ROOM_CHAT, OnChat),
    ON(MSG_VIEWER_LIST_REQ, OnViewerList),
    ON(MSG_REPORT_REQ, OnReport),
};

void World::Receive(Line& line, const ReceivedMsg& message) {
    if (line.login_port && message.id != MSG_GAME_SERVER_REQ) return;
    const auto handler = kHandlers.find(message.id);
    if (handler == kHandlers.end()) return;
    const bool loads = message.id == MSG_PING || message.id == MSG_ROOM_LIST_REQ || message.id == MSG_USER_LIST_REQ ||
                       message.id == MSG_RANKING_REQ;
    if (line.user && !loads) SendMissedChanges(*line.user);
    handler->second(*this, line, message.Reader());
}
