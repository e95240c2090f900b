/*
 * Sets up a board for two players and carries the game from stone to stone. init restores the kept
 * game or starts a new one, then builds the board, the panels and the clock in that order, because
 * the clock needs labels that the panels make. A touch previews a stone; the place button of the
 * player to move plays it, hands over the turn and saves. Colours are 1 and 2, but the clock and
 * kSides count sides from 0, hence color - 1. Once m_bCounted is set, no stone is placed and the
 * clock stands still.
 */
#include "Scenes/Offline/TogetherGameScene.h"

#include <algorithm>
#include <cstdio>

#include "Services/Sounds.h"
#include "UI/Parts.h"

using Game = CTogetherGameScene;

namespace {

// The values 0, 1 and 2 are written into saved games, and Continue clamps to the first and the
// last, so the order must stay.
enum ClockChoice { kTenMinutes, kThirtyMinutes, kNoClock };

constexpr float kColumn = 120;  // distance between the three columns of a panel

// White's panel is black's turned round.
constexpr struct Side {
    const char *panel, *button;
    float y;
    // Multiplies the offsets within a panel: -1 mirrors them for the player who sits opposite.
    int facing;
    int place, captures, periods, time;  // tags
} kSides[] = {{"game/single/gobaduk_withplay_black.webp", "game/single/gobaduk_withplay_btn_n.webp", 330, 1,
               Game::kBlackPlace, Game::kBlackCaptures, Game::kBlackPeriods, Game::kBlackTime},
              {"game/single/gobaduk_withplay_white.webp", "game/single/gobaduk_withplay_btn_n1.webp", -563, -1,
               Game::kWhitePlace, Game::kWhiteCaptures, Game::kWhitePeriods, Game::kWhiteTime}};

}  // namespace

// The three count buttons share the first place in the row, so Make_CountButton removes the old
// one before it makes the next.
CTogetherGameScene::CTogetherGameScene(bool continue_saved)
    : COfflineScreen({.z = 100,
                      .marker = 50,
                      .effect = 30,
                      .preview = 45,
                      .estimate = 49,
                      .notice = 78,
                      .judge = kJudge,
                      .judge_close = kJudgeClose,
                      .row = {{kCount, kMark, kCountAgain}, {kJudge, kJudgeClose}, {kRematch}, {kExit}},
                      .caption_size = 20,
                      .count_title = Txt::FinalResult,
                      .count_rows_y = 314}),
      m_bContinues(continue_saved) {}

Scene* CTogetherGameScene::scene(bool continue_saved) {
    return SceneOf(new CTogetherGameScene(continue_saved), "together");
}

// If Continue fails, a new game starts with the settings as they were, because Continue changes
// nothing before its checks have passed.
bool CTogetherGameScene::init() {
    const PairSetup& setup = Config().together;
    PLAYER_STATE clocks[2]{};
    const bool continued = m_bContinues && Continue(clocks);
    if (!continued) {
        NewGame(setup.lines, setup.handicap);
        m_nTurnColor = FirstColor();
    }
    // setup is a reference, so after a successful Continue this reads the choice of the saved
    // game.
    m_bClock = setup.clock != kNoClock;
    Make_UI();

    // The comparison picks entry 0 or 1 of PAIR_MINUTES. Without a clock entry 0 is taken too, but
    // Update then never lets the time run.
    ClockSpec clock{.without_server = true, .main_seconds = 60 * PAIR_MINUTES[setup.clock == kThirtyMinutes]};
    for (const int color : {kBlackStone, kWhiteStone}) Make_UserInfo(color, clock);
    m_Clock.Create(clock);
    m_Clock.on_count = [this](int side, int seconds) { ShowSecond(side, seconds); };
    m_Clock.on_period = [this](int side) { ResetCaption(side); };
    if (continued) {
        // The saved times must come after Create, which sets up the clock for a fresh game; Sync
        // follows the change of state.
        std::ranges::copy(clocks, m_Clock.state);
        m_Clock.Sync();
    }
    SetTurn(m_nTurnColor);
    // A restored game may already be ready to count, and no stone need follow to trigger the
    // check, so it is made here.
    continued ? Gega_Check() : PlayGameStart();
    return true;
}

// The clocks are saved in the header's free text: the choice, then seconds, periods and overtime of black and of white.
CUnfinishedGame CTogetherGameScene::Unfinished() const {
    // With two users on one device, user_black holds who is to move, and Continue reads it back
    // that way.
    CUnfinishedGame game{.info = Record(), .user_black = m_nTurnColor == kBlackStone, .engine = m_Engine};
    // A counted game is over, so its clocks are not written.
    if (m_bCounted) return game;
    std::string clocks = std::to_string(Config().together.clock);
    for (const PLAYER_STATE& side : m_Clock.state)
        for (const int value : {int{side.seconds}, int{side.periods}, int{side.overtime}})
            clocks += " " + std::to_string(value);
    Put(game.info.room_text, clocks);
    return game;
}

// Needs all seven numbers: the choice and three for each side. With fewer, it returns false and
// leaves the settings, the engine and the turn alone.
bool CTogetherGameScene::Continue(PLAYER_STATE (&clocks)[2]) {
    constexpr int kMostSeconds = 1800, kMostPeriods = 3, kPeriodSeconds = 30;
    CUnfinishedGame game;
    int clock = 0, values[2][3]{};
    if (!game.Load(KeptName()) ||
        std::sscanf(Str(game.info.room_text).c_str(), "%d %d %d %d %d %d %d", &clock, &values[0][0], &values[0][1],
                    &values[0][2], &values[1][0], &values[1][1], &values[1][2]) != 7)
        return false;
    Config().together = {game.info.lines, game.info.handicap, std::clamp<int>(clock, kTenMinutes, kNoClock)};
    m_Engine = game.engine;
    m_nTurnColor = game.user_black ? kBlackStone : kWhiteStone;
    // Clamping keeps odd values in the file from reaching the clock: 5000 seconds become 1800, and
    // -1 periods become 0. The length of a period is not saved and is set afresh.
    for (const int side : {0, 1}) {
        clocks[side].seconds = std::clamp(values[side][0], 0, kMostSeconds);
        clocks[side].periods = static_cast<uint16_t>(std::clamp(values[side][1], 0, kMostPeriods));
        clocks[side].period_seconds = kPeriodSeconds;
        clocks[side].overtime = values[side][2] != 0;
    }
    return true;
}

void CTogetherGameScene::Make_UI() {
    Make_Board();
    m_pBoard->on_refresh = [this] { Gega_Check(); };
    // Starts switched off. Gega_Check replaces it with a working button when the game can be
    // counted.
    Make_RowButton(kCount, Txt::Count, {}, false, Txt::NotOverYet);
    Make_RowButton(kRematch, Txt::Rematch, [this] { callback_rematch(); });
    Make_RowButton(kExit, Txt::Exit, [this] { callback_save_exit(); });
    RainBGMonoff(this, kRain, false);
}

// Both panels come from one layout. Captures stand at x -120 and y 330 + 25 = 355 for black, but
// at x 120 and y -563 - 25 = -588 for white, where the text is also turned by 180 degrees.
void CTogetherGameScene::Make_UserInfo(int color, ClockSpec& clock) {
    const Side& side = kSides[color - 1];
    const float facing = static_cast<float>(side.facing), rotation = side.facing > 0 ? 0 : 180;
    const auto label = [&](const Wording& text, float x, float y, int size, Rgb ink, int tag = 0) {
        return Make_TextTTF(this, {.text = text,
                                   .x = facing * x,
                                   .y = side.y + facing * y,
                                   .z = 106,
                                   .tag = tag,
                                   .size = size,
                                   .color = ink,
                                   .width = kColumn,
                                   .valign = VAlign::Center,
                                   .height = 40,
                                   .rotation = rotation});
    };
    Make_Sprite(this, {.file = side.panel, .y = side.y, .z = 101});
    const bool korean = NationCode() == KOREAN;
    float x = -kColumn;
    for (const Txt caption : {Txt::Captures, Txt::Overtime, Txt::TimeCaption}) {
        label(caption, x, -25, korean ? 20 : 16, {255, 182, 0});
        x += kColumn;
    }
    label(std::to_string(Captures(color)), -kColumn, 25, 28, kWhite, side.captures);
    // Shows that there is no clock until the clock, if there is one, takes this label over for the
    // periods.
    Label* periods = label(Txt::NoClock, 0, 25, korean ? 24 : 20, kWhite, side.periods);
    if (m_bClock) {
        clock.periods[color - 1] = periods;
        clock.time[color - 1] = label("", kColumn, 25, 28, kWhite, side.time);
    }

    Make_Button(this, {.file = side.button,
                       .text = Txt::PlaceStone,
                       .on_click = [this, color](int) { callback_chakjum(color); },
                       .x = facing * 260,
                       .y = side.y,
                       .z = 103,
                       .tag = side.place,
                       .size = 44});
    if (Label* caption = Caption(this, side.place)) caption->setRotation(rotation);
}

void CTogetherGameScene::Update(float seconds) {
    // Called even when the clock must not run; the argument tells it so.
    m_Clock.Update(m_bClock && !m_bCounted);
    CScreen::Update(seconds);
}

void CTogetherGameScene::onTouchEnded(Touch* touch, Event*) {
    // Marking begins only after a count, so it is tested first. Between the count and the marking
    // a touch does nothing.
    if (m_bMarking)
        Manual_Gega(touch->location());
    else if (!m_bCounted)
        Chak_Su(touch->location(), m_nTurnColor);
}

void CTogetherGameScene::callback_chakjum(int color) {
    // The tests of state and turn come before PlayPreview, because that call already changes the
    // board.
    if (m_bCounted || color != m_nTurnColor || !PlayPreview(color)) return;
    static_cast<Label*>(child(kSides[color - 1].captures))->setString(std::to_string(Captures(color)));
    ResetCaption(color - 1);
    SetTurn(CBadukEngine::GetAntiColor(color));
    // Saved last, because Unfinished stores m_nTurnColor. Saved before SetTurn, a continued game
    // would let the same player move twice.
    KeepGame();
}

// The hidden button of the other side leaves just one player able to place a stone.
void CTogetherGameScene::SetTurn(int color) {
    m_nTurnColor = color;
    m_Clock.SetTurn(color - 1);
    for (const int side : {0, 1})
        Set_ButtonState(this, kSides[side].place, side == color - 1 ? ButtonState::On : ButtonState::Hidden);
}

void CTogetherGameScene::ShowSecond(int side, int seconds) {
    ResetCaption(side);
    Label* caption = Caption(this, kSides[side].place);
    if (!caption) return;
    caption->setString(std::to_string(seconds));
    // The button shows its caption again when no number follows.
    caption->run(
        Sequence({Spawn({ScaleBy(0.7f, 2), FadeOut(0.7f)}), Delay(0.5f), Call([=, this] { ResetCaption(side); })}));
}

void CTogetherGameScene::ResetCaption(int side) {
    Label* caption = Caption(this, kSides[side].place);
    if (!caption) return;
    // Stopped first, or a running animation would go on changing the scale and opacity that are
    // set below.
    caption->stopActions();
    caption->setString(Text(Txt::PlaceStone));
    caption->setScale(1);
    caption->setOpacity(255);
}
