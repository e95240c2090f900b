#include "Server/Refusals.h"

#include <algorithm>
#include <utility>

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
        {"명예 타이틀을 지켰습니다!", "您卫冕成功！", "名誉タイトルを防衛しました！",
         "You have defended your fame title!"},
        {"명예 타이틀이 도전자에게 넘어갔습니다.", "您的荣誉头衔已归挑战者所有。", "名誉タイトルは挑戦者に移りました。",
         "You have lost your fame title\nto the challenger."},
        {"명예 타이틀을 얻었습니다!", "您赢得了荣誉头衔！", "名誉タイトルを獲得しました！",
         "You have won the fame title!"},
        {"연결이 오래 끊겨 지난 대국에서 졌습니다.", "您断线过久，上一局判负。",
         "接続が長く切れたため、前の対局は負けになりました。",
         "You were away for too long,\nand have lost your last game."},
        {"연결이 끊긴 사이에 지난 대국에서 이겼습니다.", "您断线期间，上一局已获胜。",
         "接続が切れている間に、前の対局に勝ちました。", "You have won your last game\nwhile you were away."},
        {"두 대국자의 연결이 함께 끊겨 지난 대국은 무효입니다.\n사용한 코인은 돌려드렸습니다.",
         "双方同时断线，上一局不计胜负。\n所用棋币已退还。",
         "両対局者の接続が同時に切れたため、前の対局は無効です。\n使ったコインはお返ししました。",
         "Both players lost their lines at once.\nYour last game does not count, and your coin is back."},
        {"타이틀전에 오지 않으셨습니다.\n다음에도 오지 않으면 명예 타이틀을 잃습니다.",
         "您没有参加头衔战。\n下次再缺席，将失去荣誉头衔。",
         "タイトル戦に来られませんでした。\n次も来られないと、名誉タイトルを失います。",
         "You did not come to your title match.\nIf you miss the next one, your fame title is lost."},
        {"타이틀전 예약이 취소되었습니다.\n랭킹에서 다시 예약할 수 있습니다.",
         "您的头衔战预约已取消。\n可在排行榜中重新预约。",
         "タイトル戦の予約が取り消されました。\nランキングからもう一度予約できます。",
         "You have lost your place in the queue for a title match.\nYou can take another one in the rankings."},
        {"상대가 오지 않아 타이틀전이 열리지 않았습니다.", "对手没有到场，头衔战未能开始。",
         "相手が来なかったため、タイトル戦は行われませんでした。",
         "Your opponent did not come:\nthe title match has not begun."},
    };
    if (!user.line) return;
    SERVER_NOTICE record{};
    Put(record.text, kTexts[static_cast<int>(notice)][std::min(user.line->nation, 3)]);
    Send(user, MSG_SERVER_NOTICE_NTF, record);
}

void TellLater(World& world, const Account& account, Notice notice) {
    if (!account.house) world.accounts.Change(account).untold.push_back(static_cast<int32_t>(notice));
}

void Tell(World& world, const Account& account, Notice notice) {
    const User* user = world.FindOnLine(account);
    user && user->greeted ? SendNotice(*user, notice) : TellLater(world, account, notice);
}

void TellWaiting(World& world, const User& user) {
    if (!user.account->game_voided && user.account->untold.empty()) return;
    Account& account = world.accounts.Change(*user.account);
    if (std::exchange(account.game_voided, false)) SendNotice(user, Notice::GameVoided);
    for (const int32_t notice : std::exchange(account.untold, {}))
        if (notice >= 0 && notice <= static_cast<int32_t>(Notice::OpponentMissing))
            SendNotice(user, static_cast<Notice>(notice));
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
