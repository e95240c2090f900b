#include "Net/SocketMng.h"
#include "Popups/Game/Disconnect.h"
#include "Popups/Game/Greeting.h"
#include "Scenes/Online/GameScene.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"

static constexpr int kNoGreetings = 10;  // moves after which the greeting button gives way to the list of spectators

bool CGameScene::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_MOVE_FAIL_RES:  // the user chooses again, unless a pass sent before has ended the turn
            Config().pressed = {};
            m_pBoard->ClearPreview();
            SetMyTurn(m_bPlaying && Turn() == m_nMyColor);
            return true;
        case MSG_ROOM_CHAT: {
            S_ROOM_CHAT_INFO chat;
            if (body.Take(chat)) Chat_Display(chat);
            return true;
        }
        case MSG_REMATCH_NTF: {
            REMATCH answer;
            if (body.Take(answer)) OnRematch(answer);
            return true;
        }
        case MSG_FIRST_MOVE_NTF: Make_Banner(this, Text(Txt::YouPlayFirst), -532, 4, kFirstMoveNotice); return true;
        case MSG_REPORT_RES: {
            int32_t taken = 0;
            // No toast: it would hide the buttons of the result.
            if (body.Take(taken) && taken == 1) Make_Banner(TopLayer(this), Text(Txt::ReportSent), 210, 2, kStateText);
            return true;
        }
        case MSG_RANK_TEST_NTF: {
            OPTION_MSG test;
            if (body.Take(test))
                Config().after_game.rank_change = test.result == PLAIN_YES ? AfterGame::kPromoted : AfterGame::kDemoted;
            return true;
        }
        case MSG_AD_COIN_NTF:
            if (Config().own.games >= 2) Config().adverts.coin_available = true;
            return true;
        default: return CRoomScreen::OnMessage(id, body);
    }
}

// Compares the accounts' keys, because serials change with every login.
void CGameScene::SetOwnSide() {
    for (int side : {0, 1})
        if (Player(side).user_key == Config().own.user_key) {
            m_nMyColor = side;
            m_nMySeat = Player(side).seat;
        }
    SetMyTurn(Turn() == m_nMyColor);
    Config().away.seat = m_nMySeat;
}

void CGameScene::SetMyTurn(bool mine) {
    m_bMyTurn = mine;
    Set_ButtonState(this, kPlaceButton, mine ? ButtonState::On : ButtonState::Off);
}

void CGameScene::OnGameStart(bool again) {
    Config().connection.in_game = true;
    m_bAlone = false;
    SetOwnSide();
    Make_Clock(m_nMyColor);
    Make_GameButtons();
    m_bPassSeen = m_bPassRequested = m_bCountable = m_bNoRecord = false;
    m_bLuckyPending = m_bLuckyAllowed = false;
    m_nMoveCounter = 0;
    Safe_RemoveChildTag(this, {kStateText, kStateText + 1});
    Close_Popup(this, kDisconnect);

    PlayGameStart();
    if (Config().own.account_type != ACCOUNT_FREE_GAMES) {
        const int cost = Config().limits.game_cost;
        Config().own.coins -= cost;  // the server sends the new total only after the game
        m_Coins.Fly(-cost);
    }
    const auto help = [this] {
        Show_Help(this, "game/help_chaksu.webp", kHelp, Stored::PlaceHelp, kPlaceButton, [this] {
            if (m_bMyTurn && Moves() == 0) Make_Banner(this, Text(Txt::YouPlayFirst), -350, 0.5f, kFirstMove, 6);
        });
    };
    if (!again) {
        const USER_RECORD& opponent = Player(1 - m_nMyColor);
        Show_Manner(this, opponent.manner, opponent.join_days);
        // The notice would hide the help, and a tap would close it for good: so the help waits for the notice to go.
        if (!Stored::PlaceHelp.Get()) {
            run(Sequence({Delay(2), Call(help)}));
            return;
        }
    }
    help();
}

void CGameScene::OnGameContinue(bool entered) {
    m_bPassRequested = false;  // a pass that was lost with the connection gets no answer
    if (entered) {
        m_bAlone = false;
        Make_GameButtons();
        SetOwnSide();
        Make_Clock(m_nMyColor);
        Set_ButtonState(this, kGreeting, ButtonState::Off);
        RoomLabel(Text(Txt::GameGoesOn));
    } else {
        Close_Popup(this, kDisconnect);
        ShowBanner(true);
    }
    SetMyTurn(Turn() == m_nMyColor);
}

void CGameScene::OnMoves() {
    KeepGame();
    OneRestActive();  // the opponent may have passed before the connection broke
    Config().resigned == RoomToken() ? GiveUp() : PressAgain();
}

void CGameScene::OnMove(const GAME_MOVE& move) {
    Config().pressed = {};
    m_pBoard->ClearPreview();
    SetMyTurn(move.color != m_nMyColor);
    if (m_bPassSeen) ++m_nMoveCounter;
    OneRestActive();
    KeepGame();
    if (auto* question = dynamic_cast<CUI_ConfirmPopup*>(Find_Popup(this, kGiveUpQuestion)))
        question->SetWarning(GiveUpWarning());
}

void CGameScene::OnPass(const GAME_PASS& pass) {
    Config().pressed = {};
    m_nMoveCounter = m_bPassSeen ? m_nMoveCounter + 1 : 0;
    m_bPassSeen = true;
    m_bPassRequested = false;
    m_pBoard->ClearPreview();
    SetMyTurn(pass.seat != m_nMySeat);
    if (m_bMyTurn) {
        End_Alarm(this);
        Alarm_msgByText(this, Str(pass.nickname) + " " + Text(Txt::Passed), 1);
    }
    OneRestActive();
}

void CGameScene::OnOvertime(const GAME_OVERTIME& overtime) {
    if (overtime.user_serial != Config().own.user_serial) return;
    Make_Banner(this, Text(Txt::Overtime) + " " + std::to_string(overtime.periods) + Text(Txt::PeriodsLeft), -250, 1,
                kOvertime, 7);
    PlayPeriods(State(Turn()).periods);
}

void CGameScene::OnConnection(const CONNECTION_CHANGE& change, bool lost) {
    Close_Popup(this, kDisconnect);
    if (lost) {
        m_nWaitSeconds = change.wait_seconds;
        m_nExtraSeconds = change.extra_seconds;
        auto* panel = CUI_Disconnect::create(change);
        panel->showPopup(this, {.tag = kDisconnect, .on_result = [this, panel](int result) {
                                    // The question lies on the panel, so it closes when the opponent is back.
                                    if (result == CUI_Disconnect::kGiveUp)
                                        AskGiveUp(panel, Txt::AskResignWhileAway, Txt::None);
                                }});
    }
    ShowBanner(!lost);
}

void CGameScene::OnSecond() {
    if (int& seconds = Config().away.message_seconds; seconds > 0) --seconds;
    if (!m_bPlaying) return;
    // Pings every second while the user's clock shows 0:00. The server then knows that any stone placed in time has
    // arrived, and may end the user's time.
    if (Turn() == m_nMyColor && State(m_nMyColor).seconds <= 0) CSocketMng::GetInst()->SendPing();
    if (Moves() >= kNoGreetings && !m_bWatchButtonShown) Make_WatchButton();
    if (auto* popup = dynamic_cast<CUI_Disconnect*>(Find_Popup(this, kDisconnect))) {
        int& seconds = m_nWaitSeconds > 0 ? m_nWaitSeconds : m_nExtraSeconds;
        seconds = std::max(seconds - 1, 0);
        popup->SetTimes(m_nWaitSeconds, m_nExtraSeconds);
    }
}

// Shows a greeting in a bubble over the speaker's panel.
void CGameScene::Chat_Display(const S_ROOM_CHAT_INFO& chat) {
    const std::string text = GreetingText(chat.code);
    if (text.empty()) return;
    const int side = chat.user_serial == Config().own.user_serial ? m_nMyColor : 1 - m_nMyColor;
    const int tag = kBubble + 2 * side;
    const float x = side ? 230 : -230;
    Safe_RemoveChildTag(this, {tag});
    Node* bubble = Node::create();
    if (Sprite* picture = Make_Sprite(bubble, {.file = "game/chat.webp", .x = x, .y = 280, .scale = 1.2f}))
        picture->setFlipX(side == 1);
    Make_TextTTF(bubble, {.text = text,
                          .x = x,
                          .y = 270,
                          .z = 1,
                          .size = 16,
                          .color = kBlack,
                          .width = 200,
                          .valign = VAlign::Center,
                          .height = 50});
    bubble->run(Sequence({Delay(5), RemoveSelf()}));
    add(bubble, 6, tag);
}
