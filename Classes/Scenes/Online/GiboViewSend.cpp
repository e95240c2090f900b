/*
 * Sends the game record open in the viewer to a friend for coins, and handles game requests that
 * arrive meanwhile. The user picks a friend in a popup, the record is copied into one fixed-size
 * structure, and m_bSending then marks that an outcome is awaited. A failure message clears the
 * mark. A drop in the user's coins also clears it and is taken as success.
 */
#include <algorithm>
#include <utility>

#include "Net/SocketMng.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/GiboSend.h"
#include "Scenes/Online/GiboView.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"

// The coins are checked before the popup opens. Pressing send without a chosen friend shows a hint
// and leaves the popup open. Otherwise it closes once SendRecord() has run.
void CGiboView::callback_sendgibo() {
    My_PlaySound(kClick);
    if (Config().own.coins < RECORD_PRICE) return Alarm_msg(this, Txt::SendingNeedsCoins, 1.5f);
    auto* picker = CUI_GiboSendPopup::create();
    picker->showPopup(this, {.tag = kPicker, .on_result = [this, picker](int result) {
                                 if (result != CUI_GiboSendPopup::kSend) return;
                                 const std::string friend_id = picker->GetSendUser();
                                 if (friend_id.empty()) return Alarm_now(picker, Txt::ChoosePlayerFirst);
                                 SendRecord(friend_id);
                                 picker->closePopup();
                             }});
}

void CGiboView::SendRecord(const std::string& friend_id) {
    const CGiboInfo& info = m_Record.info;
    GIBO_SEND game{};
    Put(game.room_text, Str(info.room_text));
    Put(game.user_id, Account().account_id);
    Put(game.friend_id, friend_id);
    Put(game.black_name, Str(info.black_name));
    Put(game.white_name, Str(info.white_name));
    game.black_rank = info.black_rank;
    game.white_rank = info.white_rank;
    game.game_kind = static_cast<uint8_t>(info.game_kind);
    // Packs two values into one byte: end_kind 2 with winner 1 gives 21. They can be told apart
    // while winner is below 10 and the total is at most 255.
    game.result_code =
        static_cast<uint8_t>(10u * static_cast<uint32_t>(info.end_kind) + static_cast<uint32_t>(info.winner));
    // The field is one byte, so a plain cast would turn 300 into 44. Values outside 1 to 255 go as
    // 0.
    game.komi = info.komi > 0 && info.komi < 256 ? static_cast<uint8_t>(info.komi) : 0;
    game.period_seconds = static_cast<uint8_t>(info.period_seconds);
    game.periods = static_cast<uint8_t>(info.periods);
    game.handicap = static_cast<uint8_t>(info.handicap);
    game.margin = info.margin * 10;
    game.main_seconds = static_cast<uint16_t>(info.main_seconds);
    // Moves beyond the size of the array are left out. Unused entries stay zero, because the
    // structure was zeroed when it was made.
    const std::size_t count = std::min(m_Record.moves.size(), std::size(game.moves));
    game.move_count = static_cast<uint16_t>(count);
    std::copy_n(m_Record.moves.begin(), count, game.moves);
    const auto& time = info.save_time;
    // save_time runs from small units to large: minute at 1, hour at 2, day at 3, month at 4, year
    // at 5.
    game.time = {.year = static_cast<uint16_t>(time[5]),
                 .month = static_cast<uint16_t>(time[4]),
                 .weekday = 0,
                 .day = static_cast<uint16_t>(time[3]),
                 .hour = static_cast<uint16_t>(time[2]),
                 .minute = static_cast<uint16_t>(time[1]),
                 .second = 0,
                 .millisecond = 0};
    // If this record cannot be sent, an earlier one may still wait for its answer.
    if (Send(MSG_GIBO_SEND_REQ, game)) m_bSending = true;
}

// The server only reports a failure. A success shows when the price is taken.
void CGiboView::OnOwnRecord(const USER_RECORD& before) {
    // The exchange stands last, so an update without a drop leaves the mark alone. With a record
    // on its way, going from 5 coins to 4 shows the message once, and the next drop shows nothing.
    if (Config().own.coins >= before.coins || !std::exchange(m_bSending, false)) return;
    Alarm_msg(this, Txt::RecordSent);
}

static Txt RefusalText(int reason) {
    switch (static_cast<RECORD_REFUSAL>(reason)) {
        case RECORD_NOT_SENT: return Txt::RecordNotSent;
        case RECORD_TAKES_NONE: return Txt::FriendTakesNoRecords;
    }
    return Txt::None;
}

// Closes a game request, which tells the friend that the user is busy: it cannot wait until the user returns.
void CGiboView::OnInterrupted() { Safe_RemoveChildTag(this, {kGameRequest, kMessage}); }

bool CGiboView::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_GIBO_SEND_FAIL_RES: {
            int32_t reason = 0;
            // Cleared before the body is read, so the wait ends even if the answer is unreadable
            // or gives an unknown reason, which shows no message.
            m_bSending = false;
            if (body.Take(reason) && RefusalText(reason) != Txt::None)
                Director::get().messageBox(Text(RefusalText(reason)), Text(Txt::Notice));
            return true;
        }
        case MSG_FRIEND_MATCH_NTF: {
            S_FRIEND_MATCH_INFO request;
            if (body.Take(request)) Show_GameRequest(this, request, {.popup = kGameRequest, .message = kMessage});
            return true;
        }
        case MSG_FRIEND_MATCH_NO: Show_GameRefused(this, {.popup = kGameRequest, .message = kMessage}); return true;
        default: return CScreen::OnMessage(id, body);
    }
}
