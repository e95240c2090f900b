/*
 * Sends short texts to players, or keeps a notice's number in the account until it can be shown.
 * Tell chooses between the two, and TellWaiting empties the store and sends what was in it. As
 * only numbers are kept, the language is chosen at sending, by the connection the user has then.
 */
#include "Server/Notices.h"

#include <algorithm>
#include <utility>

#include "State/Nation.h"

// The notice's number picks the row, the nation of the connection the column. Without a connection
// nothing is sent, and nothing is kept for later either: that is the work of TellLater.
void SendNotice(const User& user, Notice notice, const std::string& nickname) {
    // Rows must follow the order of Notice, since its value is the index. The texts contain their
    // own line breaks.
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
         "Both players were disconnected at once.\nYour last game does not count, and your coin is back."},
        {"타이틀전에 오지 않으셨습니다.\n다음에도 오지 않으면 명예 타이틀을 잃습니다.",
         "您没有参加头衔战。\n下次再缺席，将失去荣誉头衔。",
         "タイトル戦に来られませんでした。\n次も来られないと、名誉タイトルを失います。",
         "You did not come to your title match.\nIf you miss the next one, your fame title is lost."},
        {"타이틀전 예약이 취소되었습니다.\n랭킹에서 다시 예약할 수 있습니다.",
         "您的头衔战预约已取消。\n可在排行榜中重新预约。",
         "タイトル戦の予約が取り消されました。\nランキングからもう一度予約できます。",
         "You have lost your place in the queue for a title match.\nYou can take another one in the rankings."},
        {"상대가 대국할 수 없어\n대국이 시작되지 않았습니다.", "对手无法对局，\n本局未能开始。",
         "相手が対局できないため、\n対局は始まりませんでした。",
         "Your opponent cannot play just now:\nthe game has not begun."},
        {"타이틀 보유자가 아직 대국 중입니다.\n끝나면 바로 타이틀전이 시작되니,\n잠시 승급전은 둘 수 없습니다.",
         "头衔保持者正在对局。\n对局一结束，头衔战就开始。\n因此暂时不能进行升降级对局。",
         "タイトル保持者は対局中です。\n終わり次第タイトル戦が始まるため、\nしばらく昇級戦は打てません。",
         "The holder of the title is still playing.\nYour title match begins right after.\nFor some minutes no rated "
         "game can begin."},
        {"연결이 끊긴 사이에 지난 대국에서 졌습니다.", "您断线期间，上一局已告负。",
         "接続が切れている間に、前の対局に負けました。",
         "Your last game ended while you were disconnected:\nyou have lost it."},
        {"연결이 끊긴 사이에 지난 대국이\n무승부로 끝났습니다.", "您断线期间，上一局以和棋结束。",
         "接続が切れている間に、前の対局は\n引き分けで終わりました。",
         "Your last game ended while you were disconnected:\nit is a draw."},
        {"친구가 기보를 보냈습니다.\n대기실의 '기보'에서 '저장'을 누르면 볼 수 있습니다.",
         "好友给您发来了棋谱。\n可在大厅的“棋谱”—“已保存”中查看。",
         "フレンドから棋譜が届きました。\nロビーの「棋譜」→「保存」で見られます。",
         "A friend has sent you a game.\nIt is in the lobby, under \"Games\" and \"Saved\"."},
        {"무료 사용 기간이 끝나 테마가 해제되었습니다.\n화면 설정에서 코인으로 살 수 있습니다.",
         "免费使用期已结束，主题已停用。\n您可以在“显示”中用棋币购买。",
         "無料期間が終わったため、テーマを解除しました。\n表示設定からコインで購入できます。",
         "Your theme was free only for a while.\nYou can buy it with coins under Display."},
        {"%s님이 대국을 신청했습니다.\n대기실의 '친구'에서 신청하면 둘 수 있습니다.",
         "%s想和您对局。\n可在大厅的“好友”中邀请对方。",
         "%sさんから対局の申し込みがありました。\nロビーの「フレンド」から申し込むと打てます。",
         "%s wants to play you.\nInvite them in the lobby, under \"Friends\"."},
    };
    // Stops the build if a notice has no row or a row has no notice. It does not notice two rows
    // in the wrong order.
    static_assert(std::size(kTexts) == static_cast<size_t>(Notice::Count));
    if (!user.connection) return;
    SERVER_NOTICE record{};
    // Nations numbered above ENGLISH share its column, the one for all others.
    std::string text = kTexts[static_cast<int>(notice)][std::min<int>(user.connection->nation, ENGLISH)];
    // A plain replacement, not a format call, so a percent sign inside a nickname stays as it is.
    // It fills the first place only; a text without one ignores the nickname.
    if (const size_t place = text.find("%s"); place != std::string::npos) text.replace(place, 2, nickname);
    Put(record.text, text);
    Send(user, MSG_SERVER_NOTICE_NTF, record);
}

// Notices are added at the end without a look at what is there, so one that is stored twice is
// also sent twice. For computer players nothing is stored.
void TellLater(World& world, const Account& account, Notice notice) {
    if (!account.is_computer) world.accounts.Change(account).untold.push_back(static_cast<int32_t>(notice));
}

// Being online is not enough: until the user is greeted, the notice goes to the store and waits
// for TellWaiting.
void Tell(World& world, const Account& account, Notice notice) {
    const User* user = world.FindOnline(account);
    user && user->greeted ? SendNotice(*user, notice) : TellLater(world, account, notice);
}

// Call this only when the user has a connection. The store is emptied in any case, while
// SendNotice drops what it cannot send. The voided game is told first, then the rest in the order
// in which they were stored.
void TellWaiting(World& world, const User& user) {
    // Returns before Change is called, so an account with nothing waiting is not handled as a
    // changed one.
    if (!user.account->game_voided && user.account->untold.empty()) return;
    Account& account = world.accounts.Change(*user.account);
    // The flag is cleared as it is read, so the next call does not repeat the notice.
    if (std::exchange(account.game_voided, false)) SendNotice(user, Notice::GameVoided);
    // The loop owns the old list while the account already has an empty one. Stored numbers
    // outside the enum are dropped, because they would point outside kTexts.
    for (const int32_t notice : std::exchange(account.untold, {}))
        if (notice >= 0 && notice < static_cast<int32_t>(Notice::Count)) SendNotice(user, static_cast<Notice>(notice));
}
