/*
 * Keeps a room's screen in step with the game on the server. OnMessage() reads each game message
 * into its structure and passes it to a handler, which updates the engine, the clocks and the
 * panels and then calls a virtual hook for the derived screen. The engine holds the moves, m_Clock
 * holds the current player states, and m_GameInfo holds the players and rules. A game arrives in
 * one of two ways: StartGame() begins a new one, while ContinueGame() followed by TakeMoves()
 * rebuilds one that is already running. Make_Room() has to run first, since the handlers use the
 * board it creates.
 */
#include "Scenes/Online/RoomScreen.h"

#include <cmath>

#include "Engine/Script.h"
#include "Services/Bridge.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Banner.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/Parts.h"
#include "UI/RecordText.h"

void CRoomScreen::Make_Room() {
    Make_Sprite(this, {.file = "game/go_gameback.jpg", .z = 1});
    Make_Baduk_BG(this, 1, 5);
    // The board gets a pointer to m_Engine, not a copy, so changes to the engine show after a
    // Refresh() or Place().
    m_pBoard = CBoardView::create(this, {.engine = &m_Engine,
                                         .pop_in = !m_bWatching,
                                         .effect = true,
                                         .effect_tag = m_Tags.effect,
                                         .marker_tag = m_Tags.marker,
                                         .preview_tag = m_Tags.preview});
    RainBGMonoff(this, 1);
    for (int side : {0, 1}) {
        Make_PanelFrame(this, side, m_Tags.turn[side]);
        m_Panel[side].Create(this, {.right = side == 1});
    }
    Make_Clock();
    m_Card.Create(this);
    m_Card.on_details = [this](bool right) { callback_detail_button(right); };
    if (Config().match.room.info.room_type == ROOM_TITLE_MATCH) Make_TitleStars(this, m_Tags.stars);

    m_Coins.Create(this, {.tag = m_Tags.coins,
                          .form = HasBanner() ? CoinForm::Banner : CoinForm::Game,
                          .on_coin = [this] { callback_exchange(); }});
    ShowBanner(true);
    m_Ticker.Create(this, {.bar_tag = m_Tags.bar, .text_tag = m_Tags.notice, .z = m_bWatching ? 14 : 10});
}

bool CRoomScreen::HasBanner() { return Config().server.banner == 1 && Config().own.member_grade == MEMBER_NONE; }

void CRoomScreen::ShowBanner(bool on) {
    if (HasBanner()) AdmobShow_banner(on);
}

// Spectators pass no screen to the clock. The panels are members, so the pointers stay valid as
// long as this screen.
void CRoomScreen::Make_Clock(int own_side) {
    m_Clock.Create(
        {.panels = {&m_Panel[0], &m_Panel[1]}, .screen = m_bWatching ? nullptr : this, .own_side = own_side});
    m_Clock.armed = State(Turn()).overtime == 1;
}

void CRoomScreen::Update(float seconds) {
    // The clock is updated even when the clocks stand still, because its result also drives
    // OnSecond().
    if (m_Clock.Update(ClocksRun())) OnSecond();
    Time_Battery(this, m_Tags.time);
    m_Ticker.Update();
    CScreen::Update(seconds);
}

// Both clocks stop as soon as either player has lost the connection.
bool CRoomScreen::ClocksRun() const {
    return m_bPlaying && State(0).connection != CONNECTION_LOST && State(1).connection != CONNECTION_LOST;
}

// ---- players ----

int CRoomScreen::Turn() const { return State(m_nBlackIndex).turn == 1 ? m_nBlackIndex : 1 - m_nBlackIndex; }

void CRoomScreen::Make_UserInfo(int side) {
    m_Panel[side].Show(Player(side), &State(side));
    // One button serves every later game: its handler looks up Player(side) when it is pressed, so
    // it needs no renewal when the players change.
    if (child(m_Tags.record[side])) return;
    Make_Button(this, {.file = "game/user_record.webp",
                       .on_click =
                           [this, side](int) {
                               // The card would cover the board while an estimate is shown or
                               // expected, so the press is ignored.
                               if (m_bJudgePending || m_Estimate.shown()) return;
                               const bool details =
                                   Config().server.detail == 1 && Player(side).user_serial != Config().own.user_serial;
                               m_Card.Show(Player(side), side == 1, Moves(), details);
                           },
                       .x = side ? 190.f : -190.f,
                       .y = 318,
                       .z = 3,
                       .tag = m_Tags.record[side]});
}

void CRoomScreen::Make_RoomLine() {
    Safe_RemoveChildTag(this, {m_Tags.room_line});
    Make_TextTTF(this, {.text = RoomLine(Config().match, m_GameInfo, m_bWatching),
                        .y = -600,
                        .z = 6,
                        .tag = m_Tags.room_line,
                        .size = 28});
}

void CRoomScreen::ShowTurn() {
    // Outside a game both marks are hidden, so this has to run after m_bPlaying has changed.
    for (int side : {0, 1}) Set_Visible(this, m_Tags.turn[side], m_bPlaying && Turn() == side);
}

void CRoomScreen::ShowMoves() {
    const std::string text = "(" + std::to_string(Moves()) + Text(Txt::MoveNumberUnit) + ")";
    // The first call makes the label, and later calls only change its text.
    if (auto* label = dynamic_cast<Label*>(child(m_Tags.move_count)))
        label->setString(text);
    else
        Make_TextTTF(this, {.text = text, .y = -565, .z = 6, .tag = m_Tags.move_count});
    m_Panel[0].SetCaptures(m_Engine.m_pBadukPan->m_nCapture1);
    m_Panel[1].SetCaptures(m_Engine.m_pBadukPan->m_nCapture2);
}

// Made anew each time, so that a long text gets smaller and stays beside the clock.
void CRoomScreen::RoomLabel(const std::string& text) {
    Safe_RemoveChildTag(this, {m_Tags.room_label});
    Make_TextTTF(this, {.text = text,
                        .y = -508,
                        .z = 6,
                        .tag = m_Tags.room_label,
                        .color = kBrass,
                        .width = 350,
                        .valign = VAlign::Center,
                        .height = 36});
}

void CRoomScreen::CountWatchers() {
    // A lost connection takes precedence over the count, so the regular refresh does not wipe that
    // notice. If both players are gone, side 0 is named.
    for (int side : {0, 1})
        if (State(side).connection == CONNECTION_LOST)
            return RoomLabel(Str(Player(side).nickname) + " " + Text(Txt::PlayerDisconnected));
    const int number = Config().match.room.info.room_number;
    // English puts the word before the number, other languages put it after.
    const std::string room = NationCode() == ENGLISH ? Text(Txt::Room) + " " + std::to_string(number)
                                                     : std::to_string(number) + Text(Txt::Room);
    const bool title = m_bWatching && Config().match.room.info.room_type == ROOM_TITLE_MATCH;
    const auto held = RoomList().Find_Room(number);
    // The two players are taken off: 5 occupants give 3 watchers. A spectator counts as at least
    // 1, so 2 occupants still give 1 here. A room that is not in the list gives 0.
    const int watchers = held ? std::max(held->occupants - 2, m_bWatching ? 1 : 0) : 0;
    RoomLabel((title ? "(" + Text(Txt::TitleMatch) + ") " : "") + room + " (" + Text(Txt::Spectators) + " " +
              std::to_string(watchers) + Text(Txt::SpectatorsUnit) + ")");
}

void CRoomScreen::Log() const {
    if (!Script::Active()) return;
    std::string line = "clocks " + std::to_string(Moves()) + " turn " + std::to_string(Turn());
    for (int side : {0, 1})
        line += " " + std::to_string(State(side).seconds) + "/" + std::to_string(State(side).periods);
    Script::Log(line);
    Script::Log("board " + std::to_string(Moves()) + " taken " + std::to_string(m_Engine.m_pBadukPan->m_nCapture1) +
                " " + std::to_string(m_Engine.m_pBadukPan->m_nCapture2) + " " + m_pBoard->describe());
}

// ---- messages ----

bool CRoomScreen::OnMessage(int id, MsgReader& body) {
    switch (id) {
        case MSG_GAME_START_NTF: return Take(body, &CRoomScreen::StartGame);
        case MSG_GAME_CONTINUE_NTF: return Take(body, &CRoomScreen::ContinueGame);
        case MSG_GAME_MOVES_NTF: TakeMoves(body); return true;
        case MSG_MOVE: return Take(body, &CRoomScreen::TakeMove);
        case MSG_PASS_NTF: return Take(body, &CRoomScreen::TakePass);
        case MSG_OVERTIME_NTF: return Take(body, &CRoomScreen::TakeOvertime);
        case MSG_CONNECTION_LOST_NTF: return Take(body, &CRoomScreen::OnPlayerDisconnected);
        case MSG_CONNECTION_BACK_NTF: return Take(body, &CRoomScreen::OnPlayerBack);
        case MSG_GAME_END_NTF: return Take(body, &CRoomScreen::EndGame);
        case MSG_COIN_CHANGE_RES: m_Coins.Fly(0); return CScreen::OnMessage(id, body);
        case MSG_ITEM_USE_RES: return Take(body, &CRoomScreen::TakeItem);
        case MSG_USER_DETAIL_RES: return Take(body, &CRoomScreen::ShowDetails);
        case MSG_ROOM_LEAVE_RES: OnLeft(); return true;
        case MSG_RUNNING_NOTICE_NTF: {
            S_TOTAL_NOTICE_MSG notice;
            if (body.Take(notice)) m_Ticker.Push(notice);
            return true;
        }
        default: return CScreen::OnMessage(id, body);
    }
}

// The order matters: Turn() reads the new states, so they are stored before the clock is armed and
// before the turn marks are set. Sync() follows once the clock has its new values.
void CRoomScreen::TakeStates(const PLAYER_STATE (&states)[2]) {
    for (int side : {0, 1}) m_Clock.state[side] = states[side];
    for (int side : {0, 1}) m_Panel[side].SetAway(states[side].connection == CONNECTION_LOST);
    m_Clock.armed = State(Turn()).overtime == 1;
    m_Clock.Sync();
    ShowTurn();
}

void CRoomScreen::StartGame(const GAME_START_INFO& game) {
    // Read before the flag is cleared below, since it is what tells a rematch from a first game.
    const bool again = m_bGameOver;
    m_GameInfo = game;
    // 0 if the first state is black's, otherwise 1. Player() combines it with the side by XOR:
    // with 1, side 0 reads players[1] and side 1 reads players[0]. It is set before TakeStates(),
    // because Turn() uses it.
    m_nBlackIndex = game.states[0].is_black != 1;
    m_bPlaying = true;
    m_bGameOver = false;
    m_Engine.GameStartSet(game.handicap);
    m_pBoard->SetEngine(&m_Engine, 19);
    m_pBoard->Refresh();
    // An estimate left from the last game goes away, and the judge button returns to its first
    // state.
    CloseEstimate();
    TakeStates(game.states);
    for (int side : {0, 1}) Make_UserInfo(side);
    Make_RoomLine();
    ShowMoves();
    RoomLabel(Text(Txt::GameStarted));
    OnGameStart(again);
    Log();
}

void CRoomScreen::ContinueGame(const GAME_CONTINUE& game) {
    // True when the screen joins a game that it was not following. During a game this message just
    // renews the rules and states.
    const bool entered = !m_bPlaying;
    m_GameInfo.rules = game.rules;
    m_GameInfo.game_kind = static_cast<uint8_t>(game.rules.game_kind);
    m_GameInfo.komi = game.rules.komi;
    m_bPlaying = true;
    if (entered) {
        // No players are taken from this message, so they come from the match data stored in
        // Config(). Make_UserInfo() below needs them.
        std::copy(std::begin(Config().match.players), std::end(Config().match.players), m_GameInfo.players);
        m_nBlackIndex = game.states[0].is_black != 1;
    }
    TakeStates(game.states);
    if (entered)
        for (int side : {0, 1}) Make_UserInfo(side);
    Make_RoomLine();
    OnGameContinue(entered);
}

void CRoomScreen::TakeMoves(MsgReader& body) {
    int32_t zero = 0, length = 0;
    GAME_MOVES_HEAD head;
    std::vector<BDTURN> moves;
    // The fields are read in the order in which they are sent, and the first is read just to get
    // past it. The move count is checked against the limit before that many moves are read. Any
    // failure leaves the game as it was.
    if (!body.Take(zero) || !body.Take(length) || !body.Take(head) || head.move_count > BADUK_RECORD_MAX ||
        !body.Take(moves, head.move_count))
        return;
    const bool is_letter = head.handicap == 'K' || head.handicap == 'A';  // both stand for an even game
    m_GameInfo.handicap = is_letter ? 0 : head.handicap;
    // The engine gets a handicap of at most 9 and starts without one for larger values, while
    // m_GameInfo keeps the number for the room line.
    m_Engine.GameStartSet(m_GameInfo.handicap <= 9 ? m_GameInfo.handicap : 0);
    // Expects the length in bytes, not the number of moves.
    m_Engine.GotoPlayStone(moves.data(), static_cast<int>(moves.size() * sizeof(BDTURN)));
    m_pBoard->Refresh();
    m_pBoard->MarkLast(Moves());
    Make_RoomLine();  // it names the handicap
    ShowMoves();
    OnMoves();
    Log();
}

void CRoomScreen::TakeMove(const GAME_MOVE& move) {
    // The message counts colours from 0, the engine from 1. If the engine refuses the stone, the
    // whole message is dropped, including its clock states, so clocks and board stay at the same
    // move.
    if (move.color > 1 || !m_Engine.CalcAddStone(move.x, move.y, move.color + 1, false)) return;
    TakeStates(move.states);
    OnMove(move);
    // The engine already holds the stone, so the number and the captures include it, although
    // Place() draws it afterwards.
    ShowMoves();
    m_pBoard->Place(move.x, move.y, m_bQuiet);
    Log();
}

// A pass does not reach the engine here, so Moves() stays the same.
void CRoomScreen::TakePass(const GAME_PASS& pass) {
    TakeStates(pass.states);
    OnPass(pass);
    Log();
}

void CRoomScreen::TakeOvertime(const GAME_OVERTIME& overtime) {
    TakeStates(overtime.states);
    OnOvertime(overtime);
}

// Finds players by nickname, because a player who comes back has a new number.
int CRoomScreen::SideOf(const CONNECTION_CHANGE& change) const {
    for (int side : {0, 1})
        if (Str(Player(side).nickname) == Str(change.nickname)) return side;
    return -1;
}

void CRoomScreen::OnPlayerDisconnected(const CONNECTION_CHANGE& change) {
    RoomLabel(Str(change.nickname) + " " + Text(Txt::PlayerDisconnected));
    // A name that matches neither player changes no clock or panel, but the label and the hook
    // still follow.
    if (const int side = SideOf(change); side >= 0) {
        m_Clock.state[side].connection = CONNECTION_LOST;
        // The player's clock stops now, perhaps at zero, which must not be taken for a silent server.
        m_Clock.Sync();
        m_Panel[side].SetAway(true);
    }
    OnConnection(change, true);
}

void CRoomScreen::OnPlayerBack(const CONNECTION_CHANGE& change) {
    RoomLabel(Text(Txt::GameGoesOn));
    if (const int side = SideOf(change); side >= 0) {
        // This is the slot that Player(side) reads. Later requests for details use the new number
        // from here.
        m_GameInfo.players[side ^ m_nBlackIndex].user_serial = change.user_serial;
        m_Clock.state[side].connection = CONNECTION_UP;
        m_Panel[side].SetAway(false);
    }
    OnConnection(change, false);
}

void CRoomScreen::EndGame(const BADUK_ENDGAME& end) {
    // Both flags change before anything is drawn, because ShowTurn() hides the marks only when
    // m_bPlaying is false.
    m_bPlaying = false;
    m_bGameOver = true;
    // Kept for callback_judge(), which chooses the kind of estimate from it after the game.
    m_nEndKind = end.end_kind;
    CloseEstimate();
    m_pBoard->ShowMarks(end.map);
    ShowTurn();
    RoomLabel(Text(Txt::GameOver));
    OnGameEnd(end);
}

// Names and result come from the end message; ranks, rules and moves come from the screen. Call it
// before the next game starts, because StartGame() replaces m_GameInfo.
CGiboInfo CRoomScreen::RecordOf(const BADUK_ENDGAME& end) const {
    CGiboInfo record{};
    Put(record.black_name, Str(end.black_name));
    Put(record.white_name, Str(end.white_name));
    record.black_rank = Player(0).rank;
    record.white_rank = Player(1).rank;
    record.game_kind = m_GameInfo.game_kind;
    record.winner = end.winner;
    record.end_kind = end.end_kind;
    record.lines = m_GameInfo.rules.lines;
    record.handicap = m_GameInfo.handicap;
    record.komi = m_GameInfo.komi;
    // The sign is dropped, so -7 is stored as 7. The winner is stored in a field of its own.
    record.margin = std::abs(MarginOf(end));
    record.move_count = Moves();
    Put(record.room_text, Str(m_GameInfo.rules.room_text));
    record.period_seconds = m_GameInfo.rules.period_seconds;
    record.periods = m_GameInfo.rules.periods;
    record.main_seconds = m_GameInfo.rules.main_seconds;
    return record;
}

void CRoomScreen::OnOwnRecord(const USER_RECORD& before) {
    const USER_RECORD& own = Config().own;
    // Coins are compared with the number on the strip, not with the previous record. With 10
    // shown, a new total of 7 flies -3. A total of 30 with a reward of 5 flies 5, and Refresh()
    // follows for the rest.
    const int coins = own.coins - m_Coins.shown(), counting = own.counting_coins - before.counting_coins;
    // Payments and rewards are animated. Any other gain is shown at once.
    if (coins != 0)
        m_Coins.Fly(coins < 0 ? coins : std::min<int>(own.coin_reward, coins));
    else if (counting != 0 && m_bWatching)
        m_Coins.Fly(counting, true);
    m_Coins.Refresh();
}
