/*
 * Declares the functions that answer client messages, all in one shape: the world, who is asking
 * and, where the message has a body, the record it carries. The parameter types are part of the
 * rules, since the second one decides whether login is needed and the third how long a body must
 * be. Length says nothing about content, so a handler has to check the values itself, as
 * OnOwnGames does with the page. Handlers return nothing: a refusal is either sent as a message or
 * passed over in silence.
 */
#pragma once

#include "Server/World.h"

#pragma pack(push, 1)
// What OnEndCheck receives: a game request with the room number directly behind it. Packing to 1
// leaves no gap between the fields, so their order and sizes are the layout of the message, and
// changing either changes what a client has to send.
struct END_CHECK {
    GAME_REQ game;
    int32_t room_number;
};
#pragma pack(pop)
// 160 bytes for GAME_REQ and 4 for the room number. If GAME_REQ changes size, the build stops here
// instead of room_number quietly moving.
static_assert(sizeof(END_CHECK) == 164);

// What a client can ask for, by the file that answers. A handler that takes a Connection also serves clients that have
// not logged in; one that takes a User never does. Messages whose body is shorter than the record never get here.

std::vector<int> HandledMessages();  // their ids, in ascending order

// Login.cpp
void OnGameServer(World& world, Connection& connection);
void OnLogin(World& world, Connection& connection, const LOGIN_REQ& request);
void OnForceLogin(World& world, Connection& connection);
void OnJoin(World& world, Connection& connection, const NICKNAME_REQ& request);
void OnNicknameCheck(World& world, Connection& connection, const NICKNAME_REQ& request);
void OnSync(World& world, Connection& connection, const SYNC_REQ& request);
void OnPassword(World& world, Connection& connection, const PASSWORD_REQ& request);
// Takes a Connection, so it also runs for a client that has not logged in.
void OnPing(World& world, Connection& connection);
// From here to the end of the group a User is needed, so these three do not run before login.
void OnLogout(World& world, User& user);
void OnWithdraw(World& world, User& user);
void OnAway(World& world, User& user, const AWAY_REQ& request);

// Lobby.cpp
void OnRoomList(World& world, User& user, const LIST_REQ& request);
void OnUserList(World& world, User& user, const LIST_REQ& request);
void OnLastGame(World& world, User& user);
void OnUserSearch(World& world, User& user, const NICKNAME_REQ& request);

// Welcome.cpp
void OnNotice(World& world, User& user);
void OnNoticePicture(World& world, User& user, const PICTURE_REQ& request);

// Matching.cpp
void OnMatchRegist(World& world, User& user, const AUTO_MATCH_REGIST& request);
void OnMatchDelete(World& world, User& user);
// Where the request is an int32_t, the body is one plain number and has to be at least 4 bytes
// long.
void OnMatchType(World& world, User& user, const int32_t& type);

// Room.cpp
void OnRoomEnter(World& world, User& user, const ROOM_USER& request);
void OnRoomReady(World& world, User& user, const int32_t& number);
void OnRoomLeave(World& world, User& user, const ROOM_USER& request);

// Game.cpp
void OnMove(World& world, User& user, const GAME_MOVE& request);
void OnPass(World& world, User& user, const GAME_REQ& request);
// Unlike the pass above and the resignation below, this needs the longer END_CHECK: a body with
// only a GAME_REQ is too short to arrive.
void OnEndCheck(World& world, User& user, const END_CHECK& request);
void OnGiveUp(World& world, User& user, const GAME_REQ& request);
void OnChat(World& world, User& user, const S_ROOM_CHAT_INFO& request);
void OnViewerList(World& world, User& user);
void OnReport(World& world, User& user, const int32_t& reason);

// GameEnd.cpp
void OnRematch(World& world, User& user, const REMATCH& request);

// Shop.cpp
void OnShopInfo(World& world, User& user);
void OnGoldShop(World& world, User& user);
void OnPurchase(World& world, User& user, const PURCHASE_REPORT& report);
void OnCoinChange(World& world, User& user, const int32_t& gold);
void OnStarChange(World& world, User& user, const STAR_CHANGE_REQ& request);
void OnMemberJoin(World& world, User& user, const MEMBER_REQ& request);
void OnMemberChange(World& world, User& user, const MEMBER_REQ& request);
void OnMemberExtend(World& world, User& user, const MEMBER_REQ& request);
void OnNickname(World& world, User& user, const NICKNAME_REQ& request);
void OnRankChange(World& world, User& user, const int32_t& rank);
void OnRecordReset(World& world, User& user);
void OnDetailReset(World& world, User& user);
void OnThemeBuy(World& world, User& user, const OPTION_MSG& request);
void OnThemeUse(World& world, User& user, const OPTION_MSG& request);
void OnCoupon(World& world, User& user, const COUPON_REQ& request);

// Profile.cpp
void OnUserDetail(World& world, User& user, const USER_DETAIL_REQ& request);
void OnAvatar(World& world, User& user, const AVATAR_REQ& request);
void OnAnimal(World& world, User& user, const OPTION_MSG& request);
void OnAvatarSwitch(World& world, User& user, const OPTION_MSG& request);
void OnRankReverse(World& world, User& user, const OPTION_MSG& request);
void OnTimeSetup(World& world, User& user, const OPTION_MSG& request);
void OnNationFlag(World& world, User& user, const int32_t& flag);
void OnFriendOption(World& world, User& user, const OPTION_MSG& request);
void OnRankTest(World& world, User& user, const OPTION_MSG& request);
void OnItemUse(World& world, User& user, const ITEM_USE& request);

// Rewards.cpp
void OnAdvertGift(World& world, User& user);
void OnAdvertCoin(World& world, User& user);
void OnDailyOfferClosed(World& world, User& user);
void OnAdvertTimer(World& world, User& user);
void OnAdvertDaily(World& world, User& user);
void OnAdvertCoupon(World& world, User& user, const int32_t& status_only);
void OnFullViewAdvert(World& world, User& user);
void OnReview(World& world, User& user);
void OnRoulette(World& world, User& user, const OPTION_MSG& request);
void OnLuckyChance(World& world, User& user);

// Friends.cpp
void OnFriendLists(World& world, User& user);
void OnFriendList(World& world, User& user);
void OnFriendRegist(World& world, User& user, const FRIEND_REGIST& request);
void OnFriendAnswer(World& world, User& user, const FRIEND_REGIST& answer);
void OnFriendBlock(World& world, User& user, const FRIEND_REGIST& request);

// Invitations.cpp
void OnFriendMatch(World& world, User& user, const S_FRIEND_MATCH_INFO& request);
void OnFriendMatchChange(World& world, User& user, const S_FRIEND_MATCH_INFO& request);
// The record is unnamed here and in the next handler, but its type still counts: a shorter body is
// not passed on.
void OnFriendMatchOk(World& world, User& user, const S_FRIEND_MATCH_INFO&);
void OnFriendMatchNo(World& world, User& user, const S_FRIEND_MATCH_INFO&);

// Rankings.cpp
void OnRanking(World& world, User& user);
void OnLevelRanking(World& world, User& user);

// Titles.cpp
void OnFameTitle(World& world, User& user, const OPTION_MSG& request);
void OnTitleQueue(World& world, User& user, const OPTION_MSG& request);
void OnTitleReserve(World& world, User& user, const OPTION_MSG& request);
void OnTitleCancel(World& world, User& user, const OPTION_MSG& request);

// GameRecords.cpp
void OnProfessionalGames(World& world, User& user);
// Pages count from 1. A page below 1 or above OWN_GAMES_KEPT gets no answer.
void OnOwnGames(World& world, User& user, const int32_t& page);
// Answers only for a number in the player's own list whose game can still be loaded, and is silent
// otherwise.
void OnOwnGame(World& world, User& user, const GOLD_GIBO_REQ& request);
// Costs RECORD_PRICE coins, taken only when the record was delivered. A failure is answered with
// its reason.
void OnGameSend(World& world, User& user, const GIBO_SEND& request);
// Each request also confirms the answer before it: the records sent last time are deleted first,
// so asking twice does not bring them again.
void OnReceivedGames(World& world, User& user);
