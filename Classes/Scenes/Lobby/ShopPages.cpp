/*
 * Sells what gold and stars buy. A shop popup reports a choice, the choice is checked against the
 * user's record where a rule applies, some purchases are confirmed through Ask, and then a single
 * request goes to the server. The answers arrive later through OnMessage, which turns their result
 * codes into messages. The two halves share only the record and the prices in Config(), so an
 * answer has to be understood from its own body and those values.
 */
#include "Net/SocketMng.h"
#include "Popups/Profile/Changes.h"
#include "Popups/Shop/BuyFame.h"
#include "Popups/Shop/Exchange.h"
#include "Popups/Shop/Item.h"
#include "Popups/Shop/MemberShop.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

// Asks a question, and calls `then` if the answer is `yes`.
static void Ask(Node* lobby, ConfirmSpec question, Answer yes, std::function<void()> then) {
    // The handler owns `then`, because the answer comes after this function has returned. Any
    // answer other than `yes` is dropped, so a refusal needs no code at the call.
    question.on_result = [yes, then = std::move(then)](Answer answer) {
        if (answer == yes) then();
    };
    Show_Confirm(lobby, question);
}

// ---- coins and stars ----

void CShopPages::callback_exchange() {
    Show_CoinExchange(&m_Lobby, kExchangeQuestion, [](UI_PopupWindowBase* popup) {
        popup->closePopup();
        Send_GoldShop();
    });
}

void CShopPages::ShowStarExchange() {
    // A rank below RANK_NINE_DAN gets only the message; the popup is not even created.
    if (Config().own.rank < RANK_NINE_DAN) return Alarm_msg(&m_Lobby, Txt::StarsForNineDan);
    auto* popup = CUI_StarChangePopup::create();
    const auto on_result = [this, popup](int result) {
        // The amount is read while the popup is still open and then travels by value, first into
        // the question and from there into the request, so both name the same sum.
        const int gold = popup->amount();
        popup->closePopup();
        if (result == CUI_StarChangePopup::kGoldShop) Send_GoldShop();
        if (result == CUI_StarChangePopup::kExchange)
            Ask(&m_Lobby, {.kind = Confirm::GoldToStars, .amount = gold, .tag = kExchangeQuestion}, Answer::GoldToStars,
                [gold] {
                    Send(MSG_STAR_CHANGE_REQ, STAR_CHANGE_REQ{0, gold});
                });
    };
    popup->showPopup(&m_Lobby, {.on_result = on_result});
}

// ---- fame titles ----

void CShopPages::ShowFameShop() {
    auto* popup = CUI_BuyFamePopup::create();
    const auto on_result = [this, popup](int result) {
        popup->closePopup();
        // Results from kFirstTitle upwards carry the index of a title: kFirstTitle + 3 asks to buy
        // title 3. A lower result only closes the popup.
        if (result >= CUI_BuyFamePopup::kFirstTitle) BuyFameTitle(result - CUI_BuyFamePopup::kFirstTitle);
    };
    popup->showPopup(&m_Lobby, {.on_result = on_result});
}

void CShopPages::BuyFameTitle(int title) {
    const USER_RECORD& own = Config().own;
    // A fame_title from 1 to FAME_TITLES means that the user holds a title, and 0 that he holds
    // none. Both checks come before the question, so he is not asked to confirm a purchase that he
    // cannot make.
    if (own.fame_title >= 1 && own.fame_title <= FAME_TITLES) return Alarm_msg(&m_Lobby, Txt::FameHoldingOne, 1.5f);
    if (own.stars < FAME_PRICE) return Alarm_msg(&m_Lobby, Txt::FameNeedsStars, 1.5f);
    // The names are numbered from 1 and the titles from 0, so title 0 is shown under number 1,
    // while the request below is built from the index itself.
    const std::string text = "[" + Text(Numbered(Txt::FameName1, title + 1)) + "](" + Text(Txt::FameQuestionNoun) +
                             ")" + Text(Txt::FameQuestionPrice) + Text(Txt::FameQuestionBuy);
    Ask(&m_Lobby, {.kind = Confirm::BuyFameTitle, .text = text}, Answer::BuyFameTitle,
        [title] { Send(MSG_FAME_TITLE_REQ, OptionRequest(title)); });
}

// ---- membership ----

void CShopPages::ShowMemberShop(int page, int grade) {
    using Shop = CUI_MemberShopPopup;
    auto* popup = Shop::create(static_cast<Shop::Page>(page), grade);
    const auto on_result = [this, popup](int result) {
        // The popup's grades start at 0 and those of the request at 1, so grade 0 is sent as 1.
        // The same request serves joining, changing and extending; only the message id differs.
        const MEMBER_REQ request{{}, popup->grade() + 1, {}};
        popup->closePopup();
        // Another page is shown by a new popup, made through this same method with the page and
        // grade that were chosen.
        if (result == Shop::kOpenPage) ShowMemberShop(popup->page(), popup->grade());
        if (result == Shop::kJoin) Send(MSG_MEMBER_JOIN_REQ, request);
        if (result == Shop::kChange) Send(MSG_MEMBER_CHANGE_REQ, request);
        if (result == Shop::kExtend) Send(MSG_MEMBER_EXTEND_REQ, request);
    };
    popup->showPopup(&m_Lobby, {.on_result = on_result});
}

// ---- items ----

void CShopPages::ShowItem(int page) {
    // Without a game played there is nothing to reset, so the record page is replaced by a
    // message. It goes on the top layer, since another popup may cover the lobby.
    if (page == CUI_Item_Popup::kRecord && Config().own.games == 0)
        return Alarm_msg(TopLayer(&m_Lobby), Txt::NoGamesToReset, 1.5f);
    CUI_Item_Popup::create(static_cast<CUI_Item_Popup::Page>(page))->showPopup(&m_Lobby, {kItem, [this](int result) {
                                                                                              onBtnClickItemCallbackFnc(
                                                                                                  result);
                                                                                          }});
}

// Acts on a choice in the item popup. The cases that break reach the Close_Popup at the end, after
// the next popup, question or request has been started. An unknown result returns early and leaves
// the item popup open.
void CShopPages::onBtnClickItemCallbackFnc(int result) {
    switch (result) {
        case CUI_Item_Popup::kChangeRank: ShowRankItem(); break;
        case CUI_Item_Popup::kChangeNickname: ShowNicknameItem(); break;
        case CUI_Item_Popup::kResetRecord:
            Ask(&m_Lobby, {.kind = Confirm::ResetRecord, .text = Txt::AskResetRecord}, Answer::ResetRecord,
                [] { Send(MSG_RECORD_RESET_REQ); });
            break;
        case CUI_Item_Popup::kResetDetails:
            Ask(&m_Lobby, {.kind = Confirm::ResetDetails, .text = Txt::AskResetDetails}, Answer::ResetDetails,
                [] { Send(MSG_DETAIL_RESET_REQ); });
            break;
        case CUI_Item_Popup::kGoldShop: Send_GoldShop(); break;
        default: return;
    }
    Close_Popup(&m_Lobby, kItem);
}

void CShopPages::ShowRankItem() {
    auto* popup = CUI_RankChangePopup::create();
    const auto on_result = [this, popup](int result) {
        // The choice goes through Rank_ByStrength first, so that it can be compared with the rank
        // in the record and sent in the same terms. Choosing the present rank sends nothing and
        // leaves the popup open.
        const int32_t own = Config().own.rank, rank = Rank_ByStrength(popup->Get_Rank());
        if (result != CUI_RankChangePopup::kChange || rank == own) return;
        popup->closePopup();
        Send(MSG_RANK_CHANGE_REQ, rank);
        // The search for an opponent must not go on with a rank that is about to change.
        m_Lobby.m_Match.EndMatching();
    };
    popup->showPopup(&m_Lobby, {kRankItem, on_result});
}

void CShopPages::ShowNicknameItem() {
    auto* popup = CUI_NickChangePopup::create();
    const auto on_result = [popup](int result) {
        if (result != CUI_NickChangePopup::kChange) return;
        // The request starts out zeroed, so the part of the field that a short name does not fill
        // holds no leftover memory. The name is copied in before the popup that supplies it
        // closes.
        NICKNAME_REQ request{};
        Put(request.nickname, popup->Name());
        popup->closePopup();
        Send(MSG_NICKNAME_REQ, request);
    };
    popup->showPopup(&m_Lobby, {kNicknameItem, on_result});
}

// ---- the server's answers. Prices and purchases arrive with the user's record, which follows each answer ----

static Txt FameText(int result) {
    // Leaving out `default` lets a compiler warn when a result is added to the enum without a text
    // here.
    switch (static_cast<FAME_RESULT>(result)) {
        case FAME_FAILED: return Txt::FamePurchaseFailed;
        case FAME_TAKEN: return Txt::FameTaken;
        case FAME_TOO_FEW_STARS: return Txt::FameNeedsStars;
        case FAME_HOLDS_ONE: return Txt::FameAlreadyHeld;
        case FAME_NOT_9DAN: return Txt::FameNeedsNineDan;
        case FAME_NOT_NOW: return Txt::FameNotNow;
        case FAME_BOUGHT: break;
    }
    return Txt::FameBought;
}

static std::string StarsText(const STAR_CHANGE_RES& answer) {
    switch (static_cast<STARS_RESULT>(answer.result)) {
        case STARS_NO_GOLD: return Text(Txt::StarsNeedGold);
        case STARS_FAILED: return Text(Txt::StarsRefused);
        case STARS_BOUGHT: break;
    }
    // The number of stars is taken from the answer and not from Config(), because the user's
    // updated record arrives only after it.
    return Text(Txt::StarsBought) + "\n\n" + Text(Txt::StarsYouHave) + " " + Counted(answer.stars, Txt::StarsUnit);
}

static Txt RankChangeText(int result) {
    switch (static_cast<RANK_CHANGE_RESULT>(result)) {
        case RANK_CHANGE_NO_GOLD: return Txt::RankChangeNoGold;
        case RANK_CHANGE_NOT_NOW: return Txt::RankChangeNotNow;
        case RANK_CHANGE_FAILED:
        case RANK_CHANGED: break;
    }
    // Failure and success both leave the switch and are told apart here: every result from
    // RANK_CHANGED upwards counts as a success, not just that one value.
    return result >= RANK_CHANGED ? Txt::RankChanged : Txt::RankChangeFailed;
}

// Serves the answers to joining, changing and extending, which differ only in the text `done`. A
// body that cannot be read is dropped, and a result other than PLAIN_FAILED or PLAIN_YES shows
// nothing.
void CShopPages::OnMemberResult(MsgReader& body, Txt done) {
    MEMBER_RES answer;
    if (!body.Take(answer)) return;
    if (answer.result == PLAIN_FAILED) Alarm_msg(TopLayer(&m_Lobby), Txt::MemberRefused, 1.5f);
    if (answer.result == PLAIN_YES)
        Alarm_msgByText(
            TopLayer(&m_Lobby),
            Text(done) + Text(Txt::MemberDaysLeft) + " " + std::to_string(answer.days) + Text(Txt::MemberDaysLeftEnd),
            1.5f);
}

// Returns true for each id handled here, even when its body could not be read, and false for the
// others, so that the caller can tell whose message it is.
bool CShopPages::OnMessage(int id, MsgReader& body) {
    int32_t result = 0;
    switch (id) {
        case MSG_FAME_TITLE_RES:
            if (OPTION_MSG answer; body.Take(answer)) Alarm_msg(TopLayer(&m_Lobby), FameText(answer.result), 1.5f);
            break;
        case MSG_STAR_CHANGE_RES:
            if (STAR_CHANGE_RES answer; body.Take(answer)) Alarm_msgByText(TopLayer(&m_Lobby), StarsText(answer), 1.5f);
            break;
        case MSG_MEMBER_JOIN_RES: OnMemberResult(body, Txt::MemberJoined); break;
        case MSG_MEMBER_CHANGE_RES: OnMemberResult(body, Txt::MemberChanged); break;
        case MSG_MEMBER_EXTEND_RES: OnMemberResult(body, Txt::MemberExtended); break;
        case MSG_RANK_CHANGE_RES:
            if (!body.Take(result)) break;
            Show_Message(&m_Lobby, {.text = RankChangeText(result), .tag = kMessage});
            // The ranking is asked for after every readable answer, whether or not the rank has
            // changed.
            Send_LevelRanking();
            break;
        case MSG_NICKNAME_RES:
            if (body.Take(result))
                Show_Message(&m_Lobby,
                             {.text = result > 0 ? Txt::NicknameChanged : Txt::NicknameRefused, .tag = kMessage});
            break;
        case MSG_RECORD_RESET_RES:
            if (body.Take(result))
                Show_Message(&m_Lobby, {.text = result == PLAIN_YES ? Txt::RecordReset : Txt::RecordResetFailed,
                                        .tag = kMessage});
            break;
        case MSG_DETAIL_RESET_RES:
            // Only 1 and -1 are taken as answers. Widening to 64 bits comes first because the
            // lowest 32-bit value has no positive counterpart, which would leave std::abs
            // undefined.
            if (!body.Take(result) || std::abs(int64_t{result}) != 1) break;
            // The answer gives no reason for a refusal, so it is worked out from the gold: at a
            // price of 500, a user with 300 is told that the reset failed, and one with 500 or
            // more that there are no games to reset.
            Alarm_msg(TopLayer(&m_Lobby),
                      result == PLAIN_YES                                  ? Txt::DetailsReset
                      : Config().own.gold < Config().shop.info.reset_price ? Txt::DetailsResetFailed
                                                                           : Txt::NoGamesToReset,
                      2);
            if (result == PLAIN_YES) Config().own.gold -= Config().shop.info.reset_price;  // until the record arrives
            // Draws the purse again, so that it shows the gold just deducted.
            m_Lobby.m_Coins.Refresh();
            break;
        default: return false;
    }
    return true;
}
