/*
 * Answers a message whose changes could not be stored. A table pairs each request with a ready
 * answer that means "no", and RefuseUnstored sends the one that matches. The user's record and a
 * notice follow, so that the client stops waiting and shows what the account really holds.
 */
#include "Server/Refusals.h"

#include "Server/Notices.h"
#include "Server/Profile.h"

namespace {
struct Refusal {
    int request, answer;
    Body body;
};
}  // namespace

template <class Record>
static Body Saying(int result) {
    // All fields but `result` stay zero. The cast is needed because the type of `result` depends
    // on the record.
    Record record{};
    record.result = static_cast<decltype(record.result)>(result);
    return Body().Add(record);
}

// For answers that are a bare 32-bit number without a record around it.
static Body Number(int32_t result) { return Body().Add(result); }

// Requests that change something, and whose sender waits for an answer
static const std::vector<Refusal>& Refusals() {
    // Built at the first call and kept, since the bodies do not depend on the user or the request.
    static const std::vector<Refusal> refusals = {
        {MSG_SYNC_REQ, MSG_SYNC_RES, Number(SYNC_WRONG)},
        {MSG_PASSWORD_REQ, MSG_PASSWORD_RES, Number(PLAIN_NO)},
        {MSG_NICKNAME_REQ, MSG_NICKNAME_RES, Number(PLAIN_NO)},
        {MSG_PURCHASE_REQ, MSG_PURCHASE_RES, Saying<PURCHASE_RESULT>(PLAIN_NO)},
        {MSG_COIN_CHANGE_REQ, MSG_COIN_CHANGE_RES, Number(PLAIN_NO)},
        {MSG_STAR_CHANGE_REQ, MSG_STAR_CHANGE_RES, Saying<STAR_CHANGE_RES>(STARS_FAILED)},
        {MSG_MEMBER_JOIN_REQ, MSG_MEMBER_JOIN_RES, Saying<MEMBER_RES>(PLAIN_FAILED)},
        {MSG_MEMBER_CHANGE_REQ, MSG_MEMBER_CHANGE_RES, Saying<MEMBER_RES>(PLAIN_FAILED)},
        {MSG_MEMBER_EXTEND_REQ, MSG_MEMBER_EXTEND_RES, Saying<MEMBER_RES>(PLAIN_FAILED)},
        {MSG_RANK_CHANGE_REQ, MSG_RANK_CHANGE_RES, Number(RANK_CHANGE_FAILED)},
        {MSG_RECORD_RESET_REQ, MSG_RECORD_RESET_RES, Number(PLAIN_FAILED)},
        {MSG_DETAIL_RESET_REQ, MSG_DETAIL_RESET_RES, Number(PLAIN_FAILED)},
        {MSG_THEME_BUY_REQ, MSG_THEME_BUY_RES, Saying<OPTION_MSG>(THEME_FAILED)},
        {MSG_THEME_USE_REQ, MSG_THEME_USE_RES, Saying<OPTION_MSG>(THEME_FAILED)},
        {MSG_COUPON_REQ, MSG_COUPON_RES, Saying<COUPON_RES>(COUPON_NOT_VALID)},
        {MSG_USER_DETAIL_REQ, MSG_USER_DETAIL_RES, Saying<S_RES_USER_DETAILINFO>(DETAILS_NONE)},
        {MSG_AVATAR_REQ, MSG_AVATAR_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_ANIMAL_REQ, MSG_ANIMAL_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_AVATAR_SWITCH_REQ, MSG_AVATAR_SWITCH_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_RANK_REVERSE_REQ, MSG_RANK_REVERSE_RES, Number(TAKE_BACK_NOTHING)},
        {MSG_TIME_SETUP_REQ, MSG_TIME_SETUP_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_FRIEND_OPTION_REQ, MSG_FRIEND_OPTION_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_AD_DAILY_REQ, MSG_AD_DAILY_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_AD_COUPON_REQ, MSG_AD_COUPON_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_ROULETTE_REQ, MSG_ROULETTE_RES, Saying<OPTION_MSG>(PLAIN_FAILED)},
        {MSG_LUCKY_CHANCE_REQ, MSG_LUCKY_CHANCE_RES, Number(LUCKY_NOTHING)},
        {MSG_FAME_TITLE_REQ, MSG_FAME_TITLE_RES, Saying<OPTION_MSG>(FAME_FAILED)},
        {MSG_TITLE_RESERVE_REQ, MSG_TITLE_RESERVE_RES, Saying<TITLE_QUEUE>(RESERVE_FAILED)},
        {MSG_TITLE_CANCEL_REQ, MSG_TITLE_CANCEL_RES, Saying<TITLE_QUEUE_SHORT>(PLAIN_FAILED)},
        {MSG_GIBO_SEND_REQ, MSG_GIBO_SEND_FAIL_RES, Number(RECORD_NOT_SENT)},
        {MSG_RECV_GIBO_REQ, MSG_RECV_GIBO_RES, Number(0)},  // no games
    };
    return refusals;
}

// Call it only after the changes have been undone, because the record is read from the account
// here. After a refused avatar, for example, the client gets PLAIN_FAILED and then a record with
// its old face and gold.
void RefuseUnstored(Connection& connection, const ReceivedMsg& message) {
    for (const Refusal& refusal : Refusals())
        if (refusal.request == message.id) connection.Send(refusal.answer, refusal.body);
    // This answer must repeat the item that was asked for, so it cannot be prepared in the table.
    // A request that cannot be read gets no such answer.
    if (ITEM_USE use; message.id == MSG_ITEM_USE_REQ && message.Reader().Take(use))
        connection.Send(MSG_ITEM_USE_RES, ITEM_USE{use.item, PLAIN_NO});
    // Without a user there is no account to make a record from, so only the plain answer is sent.
    if (!connection.user) return;
    if (message.id == MSG_RECV_GIBO_REQ) connection.user->records_sent = 0;  // the answer that held them was withdrawn
    connection.Send(MSG_USER_RECORD_NTF, RecordOf(*connection.user));
    SendNotice(*connection.user, Notice::CannotStore);
}
