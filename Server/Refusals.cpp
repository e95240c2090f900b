#include "Server/Refusals.h"

#include <algorithm>

#include "Server/Profile.h"

void SendNotice(const User& user, Notice notice) {
    static const char* const kTexts[][4] = {
        // Korean, Chinese, Japanese, all others
        {"지금은 서버에 저장할 수 없습니다.\n잠시 후 다시 시도해 주세요.", "服务器暂时无法保存。\n请稍后再试。",
         "現在サーバーに保存できません。\nしばらくしてからお試しください。",
         "The server cannot save just now.\nPlease try again later."},
        {"서버가 멈춰 지난 대국은 무효가 되었습니다.\n사용한 코인은 돌려드렸습니다.",
         "服务器曾中断，上一局不计胜负。\n所用棋币已退还。",
         "サーバー停止のため前の対局は無効です。\n使ったコインはお返ししました。",
         "The server stopped during your game.\nIt does not count, and your coin is back."},
        {"멤버십이 끝났습니다.", "您的会员已到期。", "会員期間が終わりました。", "Your membership has ended."},
        {"타이틀전입니다.\n보유하신 명예 타이틀이 걸려 있습니다.", "头衔战开始。\n本局关系到您的荣誉头衔。",
         "タイトル戦です。\nあなたの名誉タイトルがかかっています。", "Title match:\nyour fame title is at stake."},
        {"타이틀전입니다.\n이기면 명예 타이틀을 얻습니다.", "头衔战开始。\n获胜即可赢得荣誉头衔。",
         "タイトル戦です。\n勝てば名誉タイトルを獲得します。", "Title match:\nwin, and the fame title is yours."},
        {"명예 타이틀을 지켰습니다!", "您卫冕成功！", "名誉タイトルを防衛しました！", "You have defended your fame title!"},
        {"타이틀전에서 져서 명예 타이틀을 잃었습니다.", "您在头衔战中失利，失去了荣誉头衔。",
         "タイトル戦に敗れ、名誉タイトルを失いました。", "You have lost the title match,\nand your fame title with it."},
        {"명예 타이틀을 얻었습니다!", "您赢得了荣誉头衔！", "名誉タイトルを獲得しました！", "You have won the fame title!"},
    };
    if (!user.line) return;
    SERVER_NOTICE record{};
    Put(record.text, kTexts[static_cast<int>(notice)][std::min(user.line->nation, 3)]);
    Send(user, MSG_SERVER_NOTICE_NTF, record);
}

namespace {
struct Refusal {
    int request, answer;
    Body body;
};
}  // namespace

template <class Record>
static Body Saying(int result) {
    Record record{};
    record.result = static_cast<decltype(record.result)>(result);
    return Body().Add(record);
}

static Body Number(int32_t result) { return Body().Add(result); }

// Requests that change something, and whose sender waits for an answer
static const std::vector<Refusal>& Refusals() {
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
        {MSG_GIBO_SEND_REQ, MSG_GIBO_SEND_FAIL_RES, Number(RECORD_NOT_SENT)},
        {MSG_RECV_GIBO_REQ, MSG_RECV_GIBO_RES, Number(0)},  // no games
    };
    return refusals;
}

void RefuseUnstored(Line& line, const ReceivedMsg& message) {
    for (const Refusal& refusal : Refusals())
        if (refusal.request == message.id) line.Send(refusal.answer, refusal.body);
    if (ITEM_USE use; message.id == MSG_ITEM_USE_REQ && message.Reader().Take(use))
        line.Send(MSG_ITEM_USE_RES, ITEM_USE{use.item, PLAIN_NO});
    if (!line.user) return;
    if (message.id == MSG_RECV_GIBO_REQ) line.user->records_sent = 0;  // what the answer held is taken back, too
    line.Send(MSG_USER_RECORD_NTF, RecordOf(*line.user));
    SendNotice(*line.user, Notice::CannotStore);
}
