/*
 * Holds two small popups. The first takes a coupon code, checks its length, sends it and turns the
 * server's answer into a short notice on itself. The second shows the user's lucky points beside
 * the limit and asks yes or no; it sends nothing and leaves the next step to whoever receives the
 * tag.
 */
#include "Popups/Shop/Coupon.h"

#include "Net/SocketMng.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"

// ---- CUI_CouponPopup ----

CUI_CouponPopup::CUI_CouponPopup() {
    m_nEnterTag = kRedeem;
    MakeFrame({.title = Txt::Coupon});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/baduk_popup_icon_5.webp", .y = -135, .z = 1});
    Make_Sprite(m_pContentLayer, {.file = "popup/text_input.webp", .y = 30, .z = 2, .fixed = {400, 70}});
    m_Fields.Add(m_pContentLayer, {.tag = kField,
                                   .x = -180,
                                   .y = 55,
                                   .width = 360,
                                   .height = 50,
                                   .placeholder = Text(Txt::CouponCode),
                                   .color = kBlack});
    AddButton({.look = kMain, .text = Txt::Redeem, .y = 190, .z = 4, .tag = kRedeem, .size = 28});
}

void CUI_CouponPopup::OnPress(int) {
    // Counts bytes, not characters, so a letter outside ASCII counts more than once in UTF-8. Any
    // other length gets the notice for an invalid code, and no request is sent.
    constexpr size_t kCodeBytes = 12;
    My_PlaySound(kClick);
    const std::string code = m_Fields.Get();
    if (code.size() != kCodeBytes) return Alarm_msg(this, Txt::CouponInvalid, 1.5f);
    // The braces zero the request, so what Put() does not fill holds no leftover memory.
    COUPON_REQ request{};
    Put(request.code, code);
    Send(MSG_COUPON_REQ, request);
}

// A negative result is a refusal, and COUPON_USED has its own text. Otherwise the goods are
// listed: 500 coins and 3 gold give both parts joined by a comma, 3 gold alone just the gold part.
// If both are below 1 the text is empty.
static std::string AnswerText(const COUPON_RES& answer) {
    if (answer.result < 0) return Text(answer.result == COUPON_USED ? Txt::CouponUsed : Txt::CouponInvalid);
    std::string goods;
    if (answer.coins >= 1) goods = Text(Txt::CouponCoins) + " " + std::to_string(answer.coins);
    if (answer.coins >= 1 && answer.gold >= 1) goods += Text(Txt::GoldUnit) + ", ";
    if (answer.gold >= 1) goods += Text(Txt::Gold) + " " + std::to_string(answer.gold);
    return goods.empty() ? "" : goods + Text(Txt::CouponReceived);
}

bool CUI_CouponPopup::OnMessage(int id, MsgReader& body) {
    COUPON_RES answer;
    // The id is tested first, so the body of a different message is left unread.
    if (id != MSG_COUPON_RES || !body.Take(answer)) return false;
    Alarm_msgByText(this, AnswerText(answer), 1.5f);
    return true;
}

// ---- CUI_Lucky_Chance ----

CUI_Lucky_Chance::CUI_Lucky_Chance() {
    const std::string limit = std::to_string(Config().limits.lucky_limit);
    MakeFrame({.title = Txt::LuckyChanceTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    // The points are shown but not compared with the limit, so the caller must decide when to open
    // this popup.
    const TextSpec lines[] = {
        {.text = Txt::LuckyChanceOffer, .y = -135, .z = 3, .size = 28, .color = kYellow, .width = 600},
        {.text = Text(Txt::LuckyRuleBefore) + " " + limit + Text(Txt::LuckyRuleAfter),
         .y = -55,
         .z = 3,
         .size = 20,
         .width = 600},
        {.text = Text(Txt::LuckyPoints) + ": " + std::to_string(Config().own.lucky_points) + " / " + limit,
         .y = -10,
         .z = 3}};
    for (const TextSpec& line : lines) Make_TextTTF(m_pContentLayer, line);
    AddButton({.look = kMain, .text = Txt::Yes, .x = -150, .y = 190, .z = 4, .tag = kTry});
    // No carries the tag kClose, so a refusal needs no result of its own.
    AddButton({.look = kSecond, .text = Txt::No, .x = 150, .y = 190, .z = 4, .tag = kClose});
}
