/*
 * Holds what the user opens over a room: the estimate, the list of watchers, the coin exchange and
 * the details of a player. During a game an estimate takes two steps: callback_judge() asks the
 * server, and TakeItem() shows the result once it agrees. After a game it is shown directly.
 * m_bJudgePending blocks further requests until CloseEstimate() or a refusal clears it.
 */
#include "Net/SocketMng.h"
#include "Popups/Game/PlayerDetails.h"
#include "Popups/Game/WatcherList.h"
#include "Popups/Shop/Exchange.h"
#include "Scenes/Online/RoomScreen.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Messages.h"

// ---- the estimate ----

void CRoomScreen::callback_judge() {
    if (m_bGameOver) {
        if (ShowEstimate(CEstimate::AfterGame(m_nEndKind))) ShowJudgeButton(true);
        return;
    }
    // A pending request blocks a second one, which could be charged again. An empty board has
    // nothing to count.
    if (!m_bPlaying || Moves() < 1 || m_bJudgePending) return;
    // Either kind of coin is enough to go on.
    if (Config().own.coins <= 0 && Config().own.counting_coins <= 0) {
        Make_Banner(this, Text(Txt::NoCoinsLeft), -379, 1);
    } else if (!Stored::JudgeUse.Get()) {  // the first press only tells the price
        Alarm_hint(this, Txt::EstimatePrice);
        Stored::JudgeUse.Set(true);
        Events::get().endDoubleClick();  // the second half would pay before the price can be read
    } else {
        My_PlaySound(kClick);
        Send_UseItem(ITEM_ESTIMATE);
        m_bJudgePending = true;
    }
}

void CRoomScreen::TakeItem(const ITEM_USE& item) {
    if (item.item != ITEM_ESTIMATE) return;
    // The estimate is counted only if the server agreed. On success m_bJudgePending stays set, so
    // no other estimate is requested until this one is closed.
    if (item.value > ITEM_REFUSED && ShowEstimate(CEstimate::kEarly))
        ShowJudgeButton(true);
    else
        m_bJudgePending = false;  // refused: the button can be pressed again
}

bool CRoomScreen::ShowEstimate(CEstimate::Mode mode) {
    // Counted first, so a position that cannot be counted leaves marks, cards and buttons
    // untouched.
    if (!m_Estimate.Run(m_Engine, Moves(), mode)) return false;
    m_pBoard->ShowMarks(nullptr);
    for (const bool right : {false, true}) m_Card.Close(right);  // the marks would lie over it
    m_Estimate.Show(this, {.handicap = m_GameInfo.handicap, .theme = true, .tag = m_Tags.estimate});
    return true;
}

void CRoomScreen::ShowJudgeButton(bool close) {
    Set_ButtonState(this, m_Tags.judge, close ? ButtonState::Hidden : ButtonState::On);
    Set_ButtonState(this, m_Tags.judge_close, close ? ButtonState::On : ButtonState::Hidden);
}

void CRoomScreen::callback_judgeOK() {
    My_PlaySound(kClick);
    CloseEstimate();
}

// Also called when no estimate is open, at the start and end of a game, to bring both buttons and
// the flag back to their first state.
void CRoomScreen::CloseEstimate() {
    m_Estimate.Hide();
    ShowJudgeButton(false);
    m_bJudgePending = false;
}

// ---- popups ----

void CRoomScreen::callback_watch_list() {
    My_PlaySound(kClick);
    CUI_Watcher_List::create()->showPopup(this, {.tag = m_Tags.watchers});
    Send(MSG_VIEWER_LIST_REQ);
}

// Gold is bought in the lobby only.
static void RefuseShop(UI_PopupWindowBase* popup) { Alarm_msg(popup, Txt::ShopNotHere, 2); }

void CRoomScreen::callback_exchange() { Show_CoinExchange(this, m_Tags.exchange, RefuseShop); }

void CRoomScreen::callback_detail_button(int side) {
    // Remembered for ShowDetails(), which takes the nickname from this side.
    m_nDetailSide = side;
    const int serial = Player(side).user_serial;
    if (Config().own.member_grade > MEMBER_BRONZE) {
        Send_Details(serial);
    } else if (Config().own.coins < DETAILS_PRICE) {
        Alarm_msg(this, Txt::DetailsNeedCoin, 1.5f);
    } else {
        auto* popup = CUI_DetailPopup::create();
        popup->showPopup(this, {.tag = m_Tags.details, .on_result = [popup, serial](int result) {
                                    // Closed before the request goes out, because ShowDetails()
                                    // uses the same tag and shows nothing while a popup holds it.
                                    popup->closePopup();
                                    if (result == CUI_DetailPopup::kView) Send_Details(serial);
                                }});
    }
}

void CRoomScreen::ShowDetails(const S_RES_USER_DETAILINFO& details) {
    if (details.result < 0)
        Alarm_msg(this, Txt::NoDetails, 1.5f);
    else if (!Find_Popup(this, m_Tags.details))  // a member has pressed twice
        CUI_DetailUserInfo::create(details, Str(Player(m_nDetailSide).nickname))
            ->showPopup(this, {.tag = m_Tags.details});
}
