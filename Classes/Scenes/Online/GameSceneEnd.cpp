/*
 * Ends a game on the server: the moves become a saved record, the result popup opens, and its
 * buttons lead on to a report, a rematch or the last popups. OnGameEnd stores the rematch offer,
 * the lucky points and the user number for the rank test, and the later callbacks use them up. The
 * user's new record reaches OnOwnRecord separately, before or after the result is closed, so two
 * flags decide when the lucky points appear.
 */
#include "GameLogic/RecodeManager.h"
#include "GameLogic/UnfinishedGame.h"
#include "Net/SocketMng.h"
#include "Popups/Game/LuckyPoint.h"
#include "Popups/Game/ReportPopup.h"
#include "Popups/Game/ResultPopup.h"
#include "Popups/Settings/FirstVisit.h"
#include "Scenes/Online/GameScene.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Messages.h"

void CGameScene::OnGameEnd(const BADUK_ENDGAME& end) {
    Config().connection.in_game = false;
    Config().resigned.clear();
    Safe_RemoveChildTag(this, {kHelp});
    for (const int popup : {+kDisconnect, +kGiveUpQuestion}) Close_Popup(this, popup);
    m_pBoard->ClearPreview();
    SetMyTurn(false);
    m_bNoRecord = end.end_kind == END_VOID;
    m_bRematchOffer = end.rematch == 1;
    m_nLuckyPoints = end.lucky_points;
    m_nCertUser = end.cert_user;
    Make_EndButtons();
    // A void game is not saved but passes as saved, so its unfinished copy goes too. If saving
    // fails, the copy stays and the alarm is shown on the result popup.
    const bool saved = m_bNoRecord || SaveRecord(end);
    if (saved) CUnfinishedGame::Remove(Account().RoomGameName());

    CUI_ResultPopup* popup =
        CUI_ResultPopup::create(m_bRematchOffer ? CUI_ResultPopup::kRematch : CUI_ResultPopup::kPlayer, end);
    m_bResultOption = popup->outcome != CUI_ResultPopup::kLost;
    popup->showPopup(this, {.tag = kResult, .on_result = [this](int result) { onBtnClickResultCallbackFnc(result); }});
    if (!saved) Alarm_msg(popup, Txt::GameNotSaved);
}

bool CGameScene::SaveRecord(const BADUK_ENDGAME& end) {
    CGiboInfo record = RecordOf(end);
    // Sides are 0 and 1 in this class but 1 and 2 in records: a user playing white has m_nMyColor
    // 1 and is stored as 2.
    record.own_color = m_nMyColor + 1;
    return g_RecodeManager.Save_File(&record, &m_Engine);
}

void CGameScene::KeepGame() const {
    BADUK_ENDGAME no_end{};
    Put(no_end.black_name, Str(Player(0).nickname));
    Put(no_end.white_name, Str(Player(1).nickname));
    if (Moves() > 0)
        CUnfinishedGame{.info = RecordOf(no_end), .user_black = m_nMyColor == 0, .engine = m_Engine}.Save(
            Account().RoomGameName());
}

void CGameScene::onBtnClickResultCallbackFnc(int result) {
    if (result == CUI_ResultPopup::kReport) {  // over the result, which stays
        CUI_Singo_Popup::create()->showPopup(
            this, {.tag = kReport, .on_result = [this](int button) { onBtnClickSingoCallbackFnc(button); }});
        return;
    }
    if (result != CUI_ResultPopup::kClose) Close_Popup(this, kResult);
    const bool again = result == CUI_ResultPopup::kAgain;
    // A report has returned earlier and leaves the offer open. Any other button answers it once,
    // and everything but kAgain counts as a no.
    if (m_bRematchOffer) Send(MSG_REMATCH_REQ, REMATCH{0, again ? REMATCH_YES : REMATCH_NO});
    m_bRematchOffer = false;
    if (again) return Make_Banner(this, Text(Txt::RematchAsked), 210, 6, kStateText);
    // If the points came first, m_bLuckyPending is set and they are shown now. Otherwise
    // m_bLuckyAllowed lets OnOwnRecord show them on arrival.
    m_bLuckyPending ? ShowLuckyPoints() : Auth_Popup();
    m_bLuckyAllowed = true;
}

void CGameScene::onBtnClickSingoCallbackFnc(int result) {
    const auto* popup = dynamic_cast<CUI_Singo_Popup*>(Find_Popup(this, kReport));
    if (result != CUI_Singo_Popup::kReport || !popup || popup->reason < 0) return;
    Send(MSG_REPORT_REQ, int32_t{popup->reason});
    Close_Popup(this, kReport);
}

void CGameScene::ShowLuckyPoints() {
    m_bLuckyPending = false;
    CUI_Lucky_Point::create(m_nLuckyPoints)->showPopup(this, {.on_result = [this](int) { Auth_Popup(); }});
}

// The last of the popups after a game, for a player who has not taken the rank test
void CGameScene::Auth_Popup() {
    // Setting the number to 0 keeps a second call, after the lucky points, from opening the popup
    // again.
    if (m_nCertUser > 0 && std::exchange(m_nCertUser, 0) == Config().own.user_serial)
        CUI_Cert_Sys::create(CUI_Cert_Sys::kAfterGame)->showPopup(this);
}

// The opponent's yes reads RematchWaits while the user's own answer is still open, and
// RematchWanted after it. For the user's own serial, only an impossible rematch is reported.
void CGameScene::OnRematch(const REMATCH& answer) {
    Txt text = Txt::RematchImpossible;
    if (answer.user_serial != Config().own.user_serial)
        text = answer.answer != REMATCH_YES ? Txt::RematchDeclined
               : m_bRematchOffer            ? Txt::RematchWaits
                                            : Txt::RematchWanted;
    else if (answer.answer != REMATCH_IMPOSSIBLE)
        return;
    Make_Banner(TopLayer(this), Text(text), 210, 2, kStateText);  // on top, because the result may still be open
}

void CGameScene::OnOwnRecord(const USER_RECORD& before) {
    const USER_RECORD& own = Config().own;
    int& change = Config().after_game.rank_change;
    if (own.rank != before.rank)
        change = Rank_Strength(own.rank) > Rank_Strength(before.rank) ? AfterGame::kPromoted : AfterGame::kDemoted;
    else if (own.rank == RANK_NINE_DAN && own.stars > before.stars)
        change = AfterGame::kStarEarned;
    // Judged only when the number of games has changed, so other updates of the record leave the
    // flag alone.
    if (own.games != before.games) m_bLostNothing = own.rank == before.rank && own.rank_points >= before.rank_points;
    if (own.lucky_points != before.lucky_points && m_nLuckyPoints >= 1) {
        m_bLuckyPending = true;
        if (m_bLuckyAllowed) ShowLuckyPoints();
    }
    CRoomScreen::OnOwnRecord(before);
}
