#pragma once

// The server's answers, each number defined once. The server returns these names. The app casts the number that it
// receives and uses a switch without a default, so that an answer without a text does not compile. Other numbers may
// still arrive: the code after the switch is for them.

enum PLAIN_RESULT : int { PLAIN_FAILED = -1, PLAIN_NO = 0, PLAIN_YES = 1 };  // of most requests

// ---- login and account ----

enum LOGIN_RESULT {  // LOGIN_FAIL.code
    LOGIN_UNKNOWN = 1,
    LOGIN_NOT_VALID = 2,
    LOGIN_BLOCKED = 3,
    LOGIN_FULL = 4,
    LOGIN_IN_SERVICE = 5,
    LOGIN_AGAIN = 6,
    LOGIN_DEVICE_BLOCKED = 7,
    LOGIN_REFUSED = 8,
    LOGIN_NO_ACCOUNT = 10,
    LOGIN_ELSEWHERE = 14,
    LOGIN_NO_DEVICE = 41,
    LOGIN_OLD_CLIENT = 101,
};
enum SYNC_RESULT { SYNC_TAKEN_OVER = 1, SYNC_NO_PASSWORD = 10, SYNC_WRONG = -3 };
enum SYNC_REFUSAL { SYNC_NOT_NOW = -11, SYNC_MOVED_RECENTLY = -12, SYNC_IN_USE = -13 };

// ---- games ----

enum MATCH_REFUSAL { MATCH_TOO_FEW_COINS = -1, MATCH_IN_GAME = -2, MATCH_CLOSED = -3, MATCH_PAUSED = -21 };
enum REMATCH_ANSWER { REMATCH_OPEN = 0, REMATCH_YES = 1, REMATCH_NO = -1, REMATCH_IMPOSSIBLE = -2 };
enum ITEM_RESULT { ITEM_REFUSED, ITEM_TOOK_COIN, ITEM_ENDS_BOOKING, ITEM_TOOK_COUNTING_COIN = 10 };  // ITEM_USE.value

// ---- friends ----

enum FRIEND_ANSWER : int {  // FRIEND_RESULT.result
    FRIEND_ASKED = 11,
    FRIEND_BLOCKED = 12,
    FRIEND_UNKNOWN = -1,
    FRIEND_ALREADY = -2,
    FRIEND_YOURSELF = -3,
    FRIEND_LIST_FULL = -4,
    FRIEND_THEIR_LIST_FULL = -5,
    FRIEND_TAKES_NONE = -6,
    FRIEND_HAS_BLOCKED_YOU = -7,
    FRIEND_ASKED_BEFORE = -8,
};
enum INVITATION : int {  // S_FRIEND_MATCH_INFO.kind
    INVITATION_NEW = 1,
    INVITATION_SENT = 2,
    INVITATION_CHANGED = 3,
    INVITATION_CHANGE_SENT = 4,
    INVITATION_OFFLINE = -2,
    INVITATION_PLAYS = -3,
    INVITATION_FAILED = -4,
    INVITATION_BUSY = -5,
    INVITATION_TOO_FEW_COINS = -11,
    INVITATION_TAKES_NONE = -21,
    INVITATION_TWICE = -22,
    INVITATION_TOO_OFTEN = -23,
    INVITATION_BLOCKED = -24,
};
enum RECORD_REFUSAL : int { RECORD_NOT_SENT = -1, RECORD_TAKES_NONE = -2 };  // why a game record did not reach a friend

// ---- titles ----

enum QUEUE_RESULT { QUEUE_FOLLOWS = 0, QUEUE_CLOSED = -1, QUEUE_NO_HOLDER = -2 };  // TITLE_QUEUE.result
enum RESERVE_RESULT : int {                                                        // the answer to a reservation
    RESERVE_DONE = 1,
    RESERVE_FAILED = -1,
    RESERVE_QUEUE_FULL = -2,
    RESERVE_NO_HOLDER = -3,
    RESERVE_QUEUES_ALREADY = -4,
    RESERVE_NOT_9DAN = -5,
    RESERVE_TOO_FEW_COINS = -6,
};
enum FAME_RESULT : int {  // of buying a fame title
    FAME_BOUGHT = 1,
    FAME_FAILED = -1,
    FAME_TAKEN = -2,
    FAME_TOO_FEW_STARS = -3,
    FAME_HOLDS_ONE = -4,
    FAME_NOT_9DAN = -5,
    FAME_NOT_NOW = -6,
};

// ---- shop and profile ----

enum STARS_RESULT : int { STARS_BOUGHT = 1, STARS_NO_GOLD = -1, STARS_FAILED = -2 };  // STAR_CHANGE_RES.result
enum RANK_CHANGE_RESULT : int {
    RANK_CHANGED = 1,
    RANK_CHANGE_FAILED = -1,
    RANK_CHANGE_NOT_NOW = -11,
    RANK_CHANGE_NO_GOLD = -12,
};
enum TAKE_BACK_RESULT : int {  // of taking a loss back
    TAKE_BACK_DONE = 1,
    TAKE_BACK_NO_COINS = -1,
    TAKE_BACK_NO_GOLD = -2,
    TAKE_BACK_DAY_FULL = -3,
    TAKE_BACK_NO_COUPON = -4,
    TAKE_BACK_NOTHING = -5,
};
enum THEME_RESULT { THEME_DONE = 1, THEME_REFUSED = -2, THEME_FAILED = -3 };
enum COUPON_RESULT { COUPON_GOOD = 0, COUPON_NOT_VALID = -1, COUPON_USED = -3 };  // COUPON_RES.result
enum DETAILS_RESULT { DETAILS_FOLLOW = 0, DETAILS_NONE = -2 };                    // S_RES_USER_DETAILINFO.result
enum LUCKY_RESULT { LUCKY_NOTHING = -1, LUCKY_COINS = 100 };                      // coins won: 100 + how many
