/*
 * Runs the room screen for a spectator. To the shared screen it adds a study board, the choice to
 * keep a finished game, and a booking for a match of the user's own. Game messages pass through to
 * CRoomScreen, which calls the hooks here. m_pStudy tells whether the study board is open and
 * decides which board an estimate uses. m_bBooked and m_bRankMatchBooking describe the booking,
 * and SendBooking() and ShowBooking() keep the server and the button in step with it. Leaving
 * takes two steps: callback_exit() asks, and OnLeft() changes to the lobby.
 */
#include "Scenes/Online/WatchScene.h"

#include <utility>

#include "GameLogic/RecodeManager.h"
#include "GameLogic/UnfinishedGame.h"
#include "Net/SocketMng.h"
#include "Popups/Game/ResultPopup.h"
#include "Services/Bridge.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

CWatchScene::CWatchScene()
    : CRoomScreen({.room_line = 6,
                   .room_label = 44,
                   .move_count = 47,
                   .stars = 43,
                   .time = 61,
                   .turn = {8, 9},
                   .record = {72, 74},
                   .judge = kJudge,
                   .judge_close = kJudgeClose,
                   .marker = 38,
                   .effect = 22,
                   .estimate = 37,
                   .preview = 0,
                   .coins = 97,
                   .bar = 79,
                   .notice = 80,
                   .exchange = 56,
                   .details = 96,
                   .watchers = 86},
                  true) {}

Scene* CWatchScene::scene() { return SceneOf(new CWatchScene, "watch"); }

// Make_Room() comes first and builds the board and panels. The estimate button and its Ok button
// share one place, so the latter starts hidden.
bool CWatchScene::init() {
    Make_Room();
    ShowBooking(false);
    Make_RowButton(kStudy, Txt::Study, &CWatchScene::callback_put);
    Make_RowButton(kWatchers, Txt::Spectators, &CWatchScene::callback_watch_list);
    Make_RowButton(kExit, Txt::Exit, &CWatchScene::callback_exit);
    Make_RowButton(kJudge, Txt::Estimate, &CWatchScene::callback_judge);
    Make_RowButton(kJudgeClose, Txt::Ok, &CWatchScene::callback_judgeOK);
    Set_ButtonState(this, kJudgeClose, ButtonState::Hidden);

    CountWatchers();
    // The regular count also replaces passing texts in the room label, such as the one for a
    // started game.
    every(10, [this](float) { CountWatchers(); });
    once(0.5f, [] { Send(MSG_ROOM_READY_REQ, int32_t{Config().match.room.info.room_number}); });
    return true;
}

void CWatchScene::Make_RowButton(int tag, Txt key, void (CWatchScene::*press)()) {
    // Tags in the same braces share one place in the row, so just one of each pair may be visible
    // at a time.
    static constexpr BoardRow kRow = {{kStudy, kReturn}, {kWatchers}, {kExit}, {kJudge, kJudgeClose}};
    const auto click = [this, press](int) { (this->*press)(); };
    Make_BoardButton(this, kRow,
                     {.text = key, .on_click = click, .z = 12, .tag = tag, .size = NationCode() == KOREAN ? 28 : 24},
                     true);
}

void CWatchScene::Update(float seconds) {
    if (m_pStudy) m_pStudy->Update(m_Estimate.shown());
    // The flag is taken and cleared in one step, so a return is handled once. Passing true can
    // only cancel, never book.
    if (std::exchange(Config().away.returned, false)) match_booking(true);
    CRoomScreen::Update(seconds);
}

void CWatchScene::callback_exit() {
    // The scene stays until the server answers, so a second press must not send another request.
    if (m_bLeaving) return;
    My_PlaySound(kClick);
    m_bLeaving = true;
    if (m_bBooked) SendBooking(false);
    Send_LeaveRoom();
}

void CWatchScene::OnLeft() {
    CConfigInfo& config = Config();
    // The room has closed, and a booking ends with it.
    if (m_bBooked && !m_bLeaving) SendBooking(false);
    AdmobShow_banner(0);
    // The advert appears only when the user chose to leave, and full_view_shown keeps it from
    // coming again.
    if (m_bLeaving && config.own.full_view_advert == 1 && !config.adverts.full_view_shown) {
        config.adverts.full_view_shown = true;
        ShowRewardAdFullView();
    }
    ShowLobby({.restore_watch = config.match.room.info.rated != 0});
}

// After the next login the lobby leads back to the game, if it still goes on and the user has not left it. A booking
// does not last that long.
void CWatchScene::OnLostConnection() {
    if (m_bLeaving) return;
    if (m_bPlaying) Config().login.watched_room = Config().match.room.info.room_number;
    if (m_bBooked) Config().notices.PutServerNotice(Text(Txt::BookingEnded));
}

// ---- what happens in the room ----

bool CWatchScene::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_AUTO_MATCH_REGIST_REQ: {  // only a refusal is answered
            AUTO_MATCH_REGIST answer;
            // A negative user_serial is the reason for a refusal. Other answers need no action,
            // because the button already shows the booking.
            if (!body.Take(answer) || answer.user_serial >= 0) return true;
            Alarm_msg(this,
                      answer.user_serial == MATCH_TOO_FEW_COINS ? Txt::TooFewCoins
                      : answer.user_serial == MATCH_IN_GAME     ? Txt::AlreadyInGame
                                                                : Txt::MatchingClosed,
                      2);
            ShowBooking(false);
            return true;
        }
        case MSG_ITEM_USE_RES: {
            ITEM_USE item;
            // The answer to an estimate request can also end a booking. As m_bBooked is set here,
            // match_booking(false) cancels.
            if (body.Take(item) && item.item == ITEM_ESTIMATE && item.value == ITEM_ENDS_BOOKING && m_bBooked) {
                Alarm_msg(this, Txt::BookingEnded, 1.5f);
                match_booking(false);
            }
            // The body has been read once here, and the base class has to read the same message
            // from its beginning.
            body.Rewind();
            return CRoomScreen::OnMessage(id, body);
        }
        default: return CRoomScreen::OnMessage(id, body);
    }
}

void CWatchScene::OnPass(const GAME_PASS& pass) {
    Make_Banner(this, Str(pass.nickname) + " " + Text(Txt::Passed), -75, 1, kBanner, 6);
}

// The new states are stored before this hook runs, so the number of periods is the current one.
void CWatchScene::OnOvertime(const GAME_OVERTIME&) { PlayPeriods(State(Turn()).periods); }

// The game is saved until the user has decided whether to keep it. Without a decision it becomes a record.
void CWatchScene::OnGameEnd(const BADUK_ENDGAME& end) {
    const bool may_save = end.end_kind != END_VOID;
    auto* popup = CUI_ResultPopup::create(may_save ? CUI_ResultPopup::kWatchWithSave : CUI_ResultPopup::kWatch, end);
    // Taken now, because the next game may replace m_GameInfo while the popup is still open.
    const CGiboInfo ended = RecordOf(end);
    const std::string name = Account().WatchedGameName();
    // Saved before the popup opens, so the game is kept even if no decision is ever made.
    if (may_save) CUnfinishedGame{.info = ended, .engine = m_Engine}.Save(name);
    // The handler holds its own copies of the record and the engine, since m_Engine may be
    // following the next game when the user decides.
    popup->showPopup(this, {.tag = kResult, .on_result = [=, game = m_Engine](int result) {
                                // If saving fails, the popup stays open and the stored copy
                                // remains, so the user can try again.
                                if (result == CUI_ResultPopup::kSave && !g_FRecodeManager.Save_File(&ended, &game))
                                    return Alarm_msg(popup, Txt::GameNotSaved);
                                if (may_save) CUnfinishedGame::Remove(name);
                                popup->closePopup();
                            }});
}

// The next game may begin before the user has decided whether to keep the last one. It is shown at once, and the last
// game becomes a record.
void CWatchScene::OnGameStart(bool) {
    // Without the popup the user has already decided, and nothing is left to move.
    if (!Find_Popup(this, kResult)) return;
    Close_Popup(this, kResult);
    CUnfinishedGame::MoveTo(g_FRecodeManager, Account().WatchedGameName());
}

// ---- the study board ----

void CWatchScene::callback_put() {
    My_PlaySound(kClick);
    // An estimate belongs to the board it was counted on, so it is closed before the boards
    // change.
    if (m_Estimate.shown()) CloseEstimate();
    m_pStudy = CStudyBoard::create(m_Engine);
    add(m_pStudy, 9, kStudyBoard);
    // The game goes on below the study board, and its stones should not be heard there.
    m_bQuiet = true;
    Safe_RemoveChildTag(this, {kStudy});
    Make_RowButton(kReturn, Txt::ReturnToGame, &CWatchScene::callback_real);
}

void CWatchScene::callback_real() {
    My_PlaySound(kClick);
    // The estimate may be shown on the study board, so it is hidden before that board is removed.
    if (m_Estimate.shown()) CloseEstimate();
    m_pStudy->removeFromParent();
    // Update() and ShowEstimate() test this pointer, so it must not outlive the board.
    m_pStudy = nullptr;
    m_bQuiet = false;
    Safe_RemoveChildTag(this, {kReturn});
    Make_RowButton(kStudy, Txt::Study, &CWatchScene::callback_put);
}

bool CWatchScene::ShowEstimate(CEstimate::Mode mode) {
    // While studying, the position on the study board is counted, not the one in the running game.
    if (!m_pStudy) return CRoomScreen::ShowEstimate(mode);
    return m_pStudy->ShowEstimate(m_Estimate, mode, m_Engine);
}

// ---- booking a match ----

void CWatchScene::callback_match_booking() { AskBooking(false); }

// Either button cancels a booking of either kind.
void CWatchScene::AskBooking(bool rank_match) {
    My_PlaySound(kClick);
    if (m_bBooked) return match_booking(false);
    const Txt rank_question = Config().own.rank == RANK_NINE_DAN ? Txt::AskBookNineDan : Txt::AskBookRankMatch;
    Show_Confirm(this, {.kind = rank_match ? Confirm::BookRankMatch : Confirm::BookMatch,
                        .text = rank_match ? rank_question : Txt::AskBookMatch,
                        .tag = kBookQuestion,
                        .on_result = [this](Answer result) {
                            // Any other answer leaves everything as it was.
                            if (result != Answer::BookMatch && result != Answer::BookRankMatch) return;
                            // Set before match_booking(), because SendBooking() uses it to choose
                            // the request.
                            m_bRankMatchBooking = result == Answer::BookRankMatch;
                            match_booking(false);
                        }});
}

void CWatchScene::match_booking(bool cancelOnly) {
    // Books only if nothing is booked and cancelOnly is false; all other cases cancel. The coins
    // are checked just for a new booking, so a cancellation works without them.
    const bool book = !cancelOnly && !m_bBooked;
    if (book && !Config().CheckGameCoin()) return Alarm_msg(this, Txt::TooFewCoins, 1.5f);
    SendBooking(book);
    ShowBooking(book);
}

void CWatchScene::SendBooking(bool book) {
    // A cancellation has to go out as the same kind as its booking, so the kind is reset only
    // after sending.
    m_bRankMatchBooking ? Send_RankMatch(book) : Send_Match(book);
    if (!book) m_bRankMatchBooking = false;
}

// Changes just the flag and the button and sends nothing, so it also fits a refusal from the
// server. The button is made anew because its text changes.
void CWatchScene::ShowBooking(bool booked) {
    m_bBooked = booked;
    Safe_RemoveChildTag(this, {kBook});
    Make_MainButton(this, {.text = booked ? Txt::CancelBooking : Txt::BookMatch,
                           .on_click = [this](int) { callback_match_booking(); },
                           .tag = kBook,
                           .size = NationCode() == ENGLISH ? 24 : 28});
}
