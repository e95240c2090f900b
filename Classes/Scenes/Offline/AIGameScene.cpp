/*
 * Sets up a game against the computer and alternates the two turns. init either restores the saved
 * game or starts one from Config().ai, then builds the controls. After that m_nState drives
 * everything: the user's stone leads through GiveTurn to ComputersTurn, Update lets Auto_Play
 * answer after a delay, and ComputerMoved lasts until the next frame gives the turn back. The game
 * is kept after each turn, and the pass button is enabled once the position can be counted or the
 * computer passes.
 */
#include "Scenes/Offline/AIGameScene.h"

#include "Opponent/GameEnd.h"
#include "Services/Sounds.h"
#include "UI/Banner.h"
#include "UI/Messages.h"
#include "UI/Parts.h"
#include "UI/RecordText.h"

static constexpr double kComputerDelay = 0.7;  // seconds until the computer answers, so that the user's stone is seen

CAIGameScene::CAIGameScene(const AIEntry& entry)
    : COfflineScreen({.z = 1,
                      .marker = 39,
                      .effect = 22,
                      .preview = 35,
                      .estimate = 38,
                      .notice = 68,
                      .judge = kJudge,
                      .judge_close = kJudgeClose,
                      .row = {{kGiveUp}, {kPass}, {kExit}, {kJudge, kJudgeClose}},
                      .caption_size = NationCode() == KOREAN ? 28 : 24}),
      m_Entry(entry) {}

Scene* CAIGameScene::scene(const AIEntry& entry) {
    // A test has fixed conditions, so they replace the user's own setup. This happens before the
    // scene is made, because Make_RoomInfo and RankOf read Config().ai.
    if (entry.rank_test)
        Config().ai = {.lines = 19, .level = SOLO_HARD, .handicap = 0, .user_black = true, .type = entry.type};
    return SceneOf(new CAIGameScene(entry), "computer");
}

bool CAIGameScene::init() {
    CAIManager::Init(-1);
    // The saved game is loaded only on request. If loading fails, a new game starts instead.
    const bool continued = m_Entry.continue_saved && Make_Continue_RoomInfo();
    if (!continued) Make_RoomInfo();
    Make_UI();
    if (m_Entry.rank_test && !CAIManager::Runs()) {  // one stone would win against an opponent who only passes
        Director::get().messageBox(Text(Txt::ComputerMissing), Text(Txt::Notice));
        // In the state Over neither touches nor Update play a stone while the message is up and
        // the scene waits to leave.
        m_nState = Over;
        once(1, [this] { Leave(); });
        return true;
    }
    if (continued) {
        // Make_UI has just made the pass button disabled, so a restored game that is already
        // countable must enable it again here.
        if (IsPassDue()) AllowPass();
        return true;
    }
    PlayGameStart();
    // The usual board has no suffix: 19 lines give "game/chaksu_help.webp", 13 lines
    // "game/chaksu_help_13.webp".
    const std::string lines = Lines() == 19 ? "" : "_" + std::to_string(Lines());
    Show_Help(this, ("game/chaksu_help" + lines + ".webp").c_str(), kHelp, Stored::PlaceHelp, kPlace,
              [this] { Sunsoo_Make(); });
    return true;
}

void CAIGameScene::Make_RoomInfo() {
    const AISetup& setup = Config().ai;
    NewGame(setup.lines, setup.handicap);
    m_nUserColor = setup.user_black ? kBlackStone : kWhiteStone;
    m_nState = FirstColor() == m_nUserColor ? UsersTurn : ComputersTurn;
}

bool CAIGameScene::Make_Continue_RoomInfo() {
    CUnfinishedGame game;
    // Nothing has been changed at this point, so init can still set up a new game.
    if (!game.Load(KeptName())) return false;

    const CGiboInfo& info = game.info;
    // The saved setup replaces the current one, since RankOf and Auto_Play take type and level
    // from there. A saved level outside 0 to SOLO_LEVELS - 1 is ignored and the present level
    // stays.
    Config().ai = {.lines = info.lines,
                   .level = info.level >= 0 && info.level < SOLO_LEVELS ? info.level : Config().ai.level,
                   .handicap = info.handicap,
                   .user_black = game.user_black,
                   .type = info.computer_type};
    m_Engine = game.engine;
    m_nUserColor = game.user_black ? kBlackStone : kWhiteStone;
    m_nState = game.users_turn ? UsersTurn : ComputersTurn;
    return true;
}

void CAIGameScene::Make_UI() {
    Make_Board();
    Make_UserInfo();
    const auto place = [this](int) { callback_chakjum(); };
    Make_MainButton(this, {.text = Txt::PlaceStone, .on_click = place, .tag = kPlace, .size = 44});
    Make_RowButton(kGiveUp, Txt::Resign, [this] { callback_giveup(); });
    Make_PassButton(false, Txt::NotOverYet);
    // During a test the exit button is disabled and has no action, only a reason, so the test
    // cannot be put aside and saved.
    if (m_Entry.rank_test)
        Make_RowButton(kExit, Txt::Exit, {}, false, Txt::RankTestLeave);
    else
        Make_RowButton(kExit, Txt::SaveAndExit, [this] { callback_save_exit(); });

    const int size = NationCode() == ENGLISH ? 24 : 28;
    const std::string title = Text(Txt::ComputerGame) + " " + HandicapText(m_Engine.m_nHandicap);
    Make_TextTTF(this, {.text = title, .y = -600, .z = 6, .tag = kTitle, .size = size});
    Make_TextTTF(this, {.y = -565, .z = 6, .tag = kMoveCount, .size = size});
    Update_SooSoon();
    ShowTurn();
}

void CAIGameScene::Make_UserInfo() {
    for (const int color : {kBlackStone, kWhiteStone}) {
        // The color less one is the index of the panel and the offset of the turn mark: black uses
        // panel 0 and tag 9, white panel 1 and tag 10.
        const int side = color - 1;
        const bool computer = color != m_nUserColor;
        // This is a copy, so writing the rank below leaves Config().own as it is.
        USER_RECORD player = computer ? USER_RECORD{} : Config().own;
        player.rank = static_cast<uint8_t>(RankOf(color));
        Make_PanelFrame(this, side, kTurnMark + side);
        m_Panel[side].Create(this, {.right = color == kWhiteStone, .offline = true, .computer = computer});
        m_Panel[side].Show(player);
    }
}

// The computer plays like the rank that its panel shows, so half of the users with that rank pass a test.
int CAIGameScene::RankOf(int color) const {
    if (color == m_nUserColor) return Config().own.rank;
    // Type 1 is checked before the test, so a test of that type also gives the computer rank 1,
    // not 10.
    if (Config().ai.type == 1) return 1;  // kyu
    return m_Entry.rank_test ? 10 : Rank_OfSoloLevel(Config().ai.level);
}

void CAIGameScene::Make_PassButton(bool on, Txt why_off) {
    // Auto_Play reads this flag to avoid announcing the pass again after every later move.
    m_bMayPass = on;
    const auto press = [this] { callback_onerest(); };
    Make_RowButton(kPass, Txt::Pass, press, on, why_off);
}

// Enables the pass button, and tells the user beforehand that a pass ends the game.
void CAIGameScene::AllowPass() {
    Make_PassButton(true);
    Alarm_now(this, Txt::PassEndsGame);
}

bool CAIGameScene::IsPassDue() const { return RecordFull() || Is_Countable(m_Engine, WholeKomi(), SOLO_OPEN_POINTS); }

void CAIGameScene::Sunsoo_Make() {
    // Nothing is shown if the computer begins or a stone is already on the board.
    if (m_nState == UsersTurn && Moves() == 0) Make_Banner(this, Text(Txt::YouPlayFirst), -75, 0.5f, kFirstMove, 6);
}

void CAIGameScene::Update_SooSoon() {
    static_cast<Label*>(child(kMoveCount))->setString("(" + std::to_string(Moves()) + Text(Txt::MoveNumberUnit) + ")");
    for (const int color : {kBlackStone, kWhiteStone}) m_Panel[color - 1].SetCaptures(Captures(color));
}

// ---- the two turns ----

void CAIGameScene::Update(float seconds) {
    if (Director::get().running() != parent()) return;  // the next screen uses the generator now
    // Touches made while the computer was thinking arrive just before this frame. They were ignored, because the user's
    // turn begins only now.
    if (m_nState == ComputerMoved) m_nState = UsersTurn;
    // The delay is measured from GiveTurn. Auto_Play leaves the state at ComputerMoved, so it runs
    // once per turn.
    if (m_nState == ComputersTurn && m_ComputerDly.Check_Time_Over(kComputerDelay)) Auto_Play();
    Time_Battery(this, kClock);
    CScreen::Update(seconds);
}

void CAIGameScene::onTouchEnded(Touch* touch, Event*) {
    if (m_nState == UsersTurn) Chak_Su(touch->location(), m_nUserColor);
}

void CAIGameScene::callback_chakjum() {
    // If the previewed stone cannot be played, the turn stays with the user.
    if (m_nState != UsersTurn || !PlayPreview(m_nUserColor)) return;
    // The turn changes first, so m_nState already names the side to move when the game is kept.
    GiveTurn(ComputersTurn);
    KeepGame();
}

// Passes are not recorded. A move that the rules refuse counts as one, so that the game can always be ended.
void CAIGameScene::Auto_Play() {
    // These settings belong to CAIManager as a whole and not to m_AI, so they are set again before
    // every move.
    CAIManager::m_PlayLine = Lines();
    CAIManager::SetLevel(Config().ai.level);
    CAIManager::SetRank(RankOf(ComputerColor()));
    int x = -1, y = -1;
    // The length of the record is given in bytes, not in moves.
    m_AI.GetNextMove(m_Engine.m_Record, Moves() * static_cast<int>(sizeof(BDTURN)), Lines(), m_Engine.m_nHandicap, x, y,
                     ComputerColor());
    // The answer counts from 0 and PlayStoneAt from 1: 3, 15 is played at 4, 16. If x and y are
    // still -1, they become 0, which is not a point on the board, and the turn counts as a pass.
    const bool passed = !PlayStoneAt(x + 1, y + 1, ComputerColor());
    GiveTurn(ComputerMoved);
    KeepGame();
    if (!m_bMayPass && (passed || IsPassDue())) AllowPass();
    if (!passed) return;
    End_Alarm(this);
    Alarm_msgByText(this, Text(Txt::Computer) + "\n" + Text(Txt::Passed), 1);
}

void CAIGameScene::GiveTurn(State next) {
    // The state has to be set before ShowTurn, which reads it.
    m_nState = next;
    m_ComputerDly.Start_Time();
    Update_SooSoon();
    ShowTurn();
}

void CAIGameScene::ShowTurn() {
    // ComputerMoved already looks like the user's turn: the user's mark and the button come on at
    // once, although input is accepted only from the next frame.
    const bool computers = m_nState == ComputersTurn;
    const int to_move = computers ? ComputerColor() : m_nUserColor;
    for (const int color : {kBlackStone, kWhiteStone}) Set_Visible(this, kTurnMark + color - 1, color == to_move);
    Set_ButtonState(this, kPlace, computers ? ButtonState::Off : ButtonState::On);
}
