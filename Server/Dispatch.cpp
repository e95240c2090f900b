/*
 * Routes each incoming message to the function that handles its id. kHandlers maps ids to
 * functions of one common signature, which Taking generates around handlers of four different
 * shapes. World::Receive first filters the message and updates the user's state, then runs the
 * handler inside Atomically, so that its changes are stored together. If that fails, the client
 * gets a refusal from RefuseUnstored instead. A new message needs a handler of one of the four
 * shapes and a line in the table.
 */
#include <algorithm>
#include <unordered_map>

#include "Server/Handlers.h"
#include "Server/Refusals.h"

namespace {

using Handler = void (*)(World&, Connection&, MsgReader);

// Gives all handlers the same signature: takes the record from the message's body, and the user from the connection.
template <auto handle>
struct Taking;

// The compiler picks the specialization from the handler's parameters. The general template has no
// body, so a handler of another shape does not compile. This shape is for handlers that need
// neither a user nor the message's body.
template <void (*handle)(World&, Connection&)>
struct Taking<handle> {
    static void Run(World& world, Connection& connection, MsgReader) { handle(world, connection); }
};
// Record is deduced from the handler's last parameter, so the table need not name it. If Take
// cannot fill it from the body, the message is dropped without an answer.
template <class Record, void (*handle)(World&, Connection&, const Record&)>
struct Taking<handle> {
    static void Run(World& world, Connection& connection, MsgReader body) {
        Record record;
        if (body.Take(record)) handle(world, connection, record);
    }
};
// Before a login connection.user is null, and the message is silently ignored. Handlers of this
// shape may therefore rely on a user.
template <void (*handle)(World&, User&)>
struct Taking<handle> {
    static void Run(World& world, Connection& connection, MsgReader) {
        if (connection.user) handle(world, *connection.user);
    }
};
// The user is tested first, so without one the body is not even read.
template <class Record, void (*handle)(World&, User&, const Record&)>
struct Taking<handle> {
    static void Run(World& world, Connection& connection, MsgReader body) {
        Record record;
        if (connection.user && body.Take(record)) handle(world, *connection.user, record);
    }
};

}  // namespace

// Makes one entry of the table. The handler is a template argument, not a value at run time, so
// each one gets a Run of its own with the type Handler.
#define ON(id, handle) \
    { id, &Taking<&handle>::Run }

// The id is not passed on: where two ids share a handler, as with OnMatchRegist, it cannot tell
// from its arguments which one came. An id must be listed once, since the map keeps a single entry
// for it.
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
    ON(MSG_NOTICE_AD_PICTURE_REQ, OnNoticePicture),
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
    // Shop
    ON(MSG_SHOP_INFO_REQ, OnShopInfo),
    ON(MSG_GOLD_SHOP_REQ, OnGoldShop),
    ON(MSG_PURCHASE_REQ, OnPurchase),
    ON(MSG_COIN_CHANGE_REQ, OnCoinChange),
    ON(MSG_STAR_CHANGE_REQ, OnStarChange),
    ON(MSG_MEMBER_JOIN_REQ, OnMemberJoin),
    ON(MSG_MEMBER_CHANGE_REQ, OnMemberChange),
    ON(MSG_MEMBER_EXTEND_REQ, OnMemberExtend),
    ON(MSG_NICKNAME_REQ, OnNickname),
    ON(MSG_RANK_CHANGE_REQ, OnRankChange),
    ON(MSG_RECORD_RESET_REQ, OnRecordReset),
    ON(MSG_DETAIL_RESET_REQ, OnDetailReset),
    ON(MSG_THEME_BUY_REQ, OnThemeBuy),
    ON(MSG_THEME_USE_REQ, OnThemeUse),
    ON(MSG_COUPON_REQ, OnCoupon),
    // Profile
    ON(MSG_USER_DETAIL_REQ, OnUserDetail),
    ON(MSG_AVATAR_REQ, OnAvatar),
    ON(MSG_ANIMAL_REQ, OnAnimal),
    ON(MSG_AVATAR_SWITCH_REQ, OnAvatarSwitch),
    ON(MSG_RANK_REVERSE_REQ, OnRankReverse),
    ON(MSG_TIME_SETUP_REQ, OnTimeSetup),
    ON(MSG_NATION_FLAG_REQ, OnNationFlag),
    ON(MSG_FRIEND_OPTION_REQ, OnFriendOption),
    ON(MSG_RANK_CERT_REQ, OnRankTest),
    ON(MSG_ITEM_USE_REQ, OnItemUse),
    // Rewards
    ON(MSG_AD_COIN_REQ, OnAdvertGift),
    ON(MSG_AD_GAME_REQ, OnAdvertCoin),
    ON(MSG_AD_CLOSED_REQ, OnDailyOfferClosed),
    ON(MSG_AD_TIMER_REQ, OnAdvertTimer),
    ON(MSG_AD_DAILY_REQ, OnAdvertDaily),
    ON(MSG_AD_COUPON_REQ, OnAdvertCoupon),
    ON(MSG_AD_FULL_VIEW_REQ, OnFullViewAdvert),
    ON(MSG_REVIEW_REQ, OnReview),
    ON(MSG_ROULETTE_REQ, OnRoulette),
    ON(MSG_LUCKY_CHANCE_REQ, OnLuckyChance),
    // Friends
    ON(MSG_FRIEND_LISTS_REQ, OnFriendLists),
    ON(MSG_FRIEND_LIST_REQ, OnFriendList),
    ON(MSG_FRIEND_REGIST_REQ, OnFriendRegist),
    ON(MSG_FRIEND_ANSWER_REQ, OnFriendAnswer),
    ON(MSG_FRIEND_BLOCK_REQ, OnFriendBlock),
    ON(MSG_FRIEND_MATCH_REQ, OnFriendMatch),
    ON(MSG_FRIEND_MATCH_CHANGE_REQ, OnFriendMatchChange),
    ON(MSG_FRIEND_MATCH_OK_REQ, OnFriendMatchOk),
    ON(MSG_FRIEND_MATCH_NO, OnFriendMatchNo),
    // Rankings
    ON(MSG_RANKING_REQ, OnRanking),
    ON(MSG_LEVEL_RANKING_REQ, OnLevelRanking),
    // Titles
    ON(MSG_FAME_TITLE_REQ, OnFameTitle),
    ON(MSG_TITLE_QUEUE_REQ, OnTitleQueue),
    ON(MSG_TITLE_RESERVE_REQ, OnTitleReserve),
    ON(MSG_TITLE_CANCEL_REQ, OnTitleCancel),
    // Game records
    ON(MSG_PRO_GIBO_REQ, OnProfessionalGames),
    ON(MSG_GOLD_GIBO_LIST_REQ, OnOwnGames),
    ON(MSG_GOLD_GIBO_REQ, OnOwnGame),
    ON(MSG_GIBO_SEND_REQ, OnGameSend),
    ON(MSG_RECV_GIBO_REQ, OnReceivedGames),
};

// Sorted because an unordered_map has no dependable order.
std::vector<int> HandledMessages() {
    std::vector<int> ids;
    for (const auto& [id, handler] : kHandlers) ids.push_back(id);
    std::ranges::sort(ids);
    return ids;
}

void World::Receive(Connection& connection, const ReceivedMsg& message) {
    // While login_port is set, a connection can ask for the game server and nothing else.
    if (connection.login_port && message.id != MSG_GAME_SERVER_REQ) return;
    const auto handler = kHandlers.find(message.id);
    // An unknown id gets no answer and leaves the user's state untouched, since this test comes
    // before the changes below.
    if (handler == kHandlers.end()) return;
    // These four do not show that the user is back at the app, so they neither end the away state
    // nor bring the missed changes.
    const bool loads = message.id == MSG_PING || message.id == MSG_ROOM_LIST_REQ || message.id == MSG_USER_LIST_REQ ||
                       message.id == MSG_RANKING_REQ;
    if (connection.user && !loads) {
        SendMissedChanges(*connection.user);
        connection.user->away_kind = -1;  // an app in the background sends no other messages
        // Cleared before the handler runs, so that a price left from an earlier message is not
        // taken for one of this message.
        connection.user->answer_price = {};
    }
    // Taken before the handler, so that Withdraw can tell what was sent since.
    const uint64_t mark = Connection::Mark();
    // True ends the matter; whatever follows is for changes that could not be stored.
    if (Atomically([&] { handler->second(*this, connection, message.Reader()); })) return;
    // Read anew, because the handler gets the connection itself and may have given it a user.
    if (connection.user)
        connection.user->answer_price = {};
    else
        connection.Withdraw(mark);
    // Comes after Withdraw, which would otherwise take back the refusal too.
    RefuseUnstored(connection, message);
}
