/*
 * Turns the buttons under the board into requests to the server: a stone, a pass, a resignation or
 * a greeting. No stone is placed here; play goes on when the server's answer reaches the scene's
 * handlers. The last press and a resignation are kept in Config(), so that they can be repeated
 * after a lost connection. Once passing has begun or the game can be counted, m_nMoveCounter and
 * m_bCountable open the ways to end it.
 */
#include <utility>

#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Net/SocketMng.h"
#include "Opponent/GameEnd.h"
#include "Popups/Game/Greeting.h"
#include "Scenes/Online/GameScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

// Whether the point is the user's own territory. There, the game may end without this stone being placed; anywhere else
// it may be an invasion that lives.
bool CGameScene::IsOwnArea(int x, int y) const {
    COUNT_RESULT now;
    // The map has 19 entries for each x whatever the board size, and x and y start at 1: the point
    // 4, 3 is entry 3 * 19 + 2 = 59. If counting fails, the point is not taken as the user's.
    return Count_Game(m_Engine, Moves(), false, now) && now.map[(x - 1) * 19 + y - 1] == TerritoryMark(m_nMyColor + 1);
}

void CGameScene::callback_chakjum() {
    if (!m_bPlaying || !m_bMyTurn) return;
    // Stored before anything is sent, so that PressAgain can repeat the press. The number of moves
    // tells later whether it arrived.
    Config().pressed = {Config().match.room.info.room_number, Moves(), m_pBoard->previewX(), m_pBoard->previewY()};
    if (m_nMoveCounter >= END_TURNS) {
        if ((!m_pBoard->HasPreview() || IsOwnArea(m_pBoard->previewX(), m_pBoard->previewY())) &&
            Is_Countable(m_Engine, m_GameInfo.komi, END_OPEN_POINTS) &&
            Is_Worthless(m_Engine, m_GameInfo.komi, m_pBoard->previewX(), m_pBoard->previewY(), m_nMyColor + 1)) {
            Send_GameRequest(MSG_END_CHECK_REQ, m_GameInfo.game_id, m_nMySeat);
            SetMyTurn(false);
            return;
        }
        // The user's stone and the reply add one each, so a counter at END_TURNS drops by two and
        // is back at END_TURNS on that turn.
        m_nMoveCounter -= 2;  // asks again on the user's next turn
    }
    if (!m_pBoard->HasPreview()) return Alarm_hint(this, m_pBoard->WhyNoPreview());
    GAME_MOVE move{};
    move.user_serial = Config().own.user_serial;
    move.room_number = Config().match.room.info.room_number;
    move.seat = m_nMySeat;
    move.color = static_cast<uint8_t>(m_nMyColor);
    move.x = static_cast<uint8_t>(m_pBoard->previewX());
    move.y = static_cast<uint8_t>(m_pBoard->previewY());
    Send(MSG_MOVE, move);
    SetMyTurn(false);  // until the server has answered
}

// Presses the button again if the connection broke before the server answered. The move was made in time, and the
// player may not have a second left to repeat it.
void CGameScene::PressAgain() {
    const PressedMove pressed = std::exchange(Config().pressed, {});
    // If the stone did arrive, the number of moves no longer matches, and it is not sent twice.
    if (pressed.room != Config().match.room.info.room_number || pressed.moves != Moves()) return;
    if (pressed.x > 0) {
        const Vec2 place = m_pBoard->PlaceOf(pressed.x, pressed.y);
        m_pBoard->Preview(ToEngine(place.x, place.y), m_nMyColor + 1);
    }
    callback_chakjum();
}

void CGameScene::Gega_Check() {
    // Counting is tried until it succeeds once; the result then holds until the next game starts.
    if (!m_bPlaying || m_bCountable || Moves() < PASS_MOVES) return;
    m_bCountable = Is_Countable(m_Engine, m_GameInfo.komi, PASS_OPEN_POINTS);
    if (m_bCountable) OneRestActive();
}

void CGameScene::OneRestActive() {
    if (!m_bPlaying || (!m_bPassSeen && !m_bCountable)) return;
    // The button is made anew with the current turn, so SetMyTurn must run before this method.
    Make_RowButton(kPass, Txt::Pass, &CGameScene::callback_onerest, m_bMyTurn);
    if (m_bMyTurn) Show_Help(this, "game/help_onerest.webp", kHelp, Stored::PassHelp, kPass);
}

void CGameScene::callback_onerest() {
    // The turn stays the user's until the server answers, so m_bPassRequested is what stops a
    // second request.
    if (m_bPassRequested || !m_bMyTurn) return;
    My_PlaySound(kClick);
    Send_GameRequest(MSG_PASS_REQ, m_GameInfo.game_id, m_nMySeat);
    m_bPassRequested = true;
}

// The text depends on the number of moves, so OnMove asks for it again while the question is open.
Txt CGameScene::GiveUpWarning() const {
    if (Config().server.giveup_warning != 1) return Txt::None;
    return Moves() < EARLY_MOVES ? Txt::ResignEarlyWarning : Txt::ResignWarning;
}

void CGameScene::callback_giveup() {
    My_PlaySound(kClick);
    AskGiveUp(this, Txt::AskResign, GiveUpWarning());
}

void CGameScene::AskGiveUp(Node* owner, Txt question, Txt warning) {
    Show_Confirm(owner, {.kind = Confirm::Resign,
                         .text = question,
                         .warning = warning,
                         .tag = kGiveUpQuestion,
                         .on_result = [this](Answer result) {
                             if (result == Answer::Resign) GiveUp();
                         }});
}

// Resigns. The app remembers it until the game has ended, and repeats it if the connection breaks.
void CGameScene::GiveUp() {
    // Set before sending, so that OnMoves can repeat the request after a break. The token ties it
    // to this game, and the next one is not resigned by mistake.
    Config().resigned = RoomToken();
    Send_GameRequest(MSG_GIVEUP_REQ, m_GameInfo.game_id, m_nMySeat);
}

std::string CGameScene::RoomToken() {
    const auto& token = Config().match.room.game_block;
    return {std::begin(token), std::end(token)};
}

// ---- greetings ----

void CGameScene::callback_greeting() { OpenGreetings(false); }
void CGameScene::callback_greeting2() { OpenGreetings(true); }

void CGameScene::OpenGreetings(bool farewell) {
    My_PlaySound(kClick);
    CUI_Greeting* popup = CUI_Greeting::create(farewell);
    popup->showPopup(this, {.on_result = [=, this](int result) {
                         if (result != CUI_Greeting::kSend) return;
                         popup->closePopup();
                         S_ROOM_CHAT_INFO chat{};
                         chat.room_number = Config().match.room.info.room_number;
                         chat.user_serial = Config().own.user_serial;
                         chat.seat = m_nMySeat;
                         chat.code = popup->code;
                         Send(MSG_ROOM_CHAT, chat);
                         // The third greeting swaps the button for the spectators if the game is
                         // running; farewells do not count.
                         if (!farewell && ++m_nGreetingCount > 2 && m_bPlaying) Make_WatchButton();
                     }});
}

void CGameScene::Make_WatchButton() {
    Make_RowButton(kGreeting, Txt::Spectators, &CGameScene::callback_watch_list);
    m_bWatchButtonShown = true;
}
