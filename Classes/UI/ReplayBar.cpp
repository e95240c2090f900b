/*
 * Steps through the record of a CBadukEngine and keeps position, board and slider in line.
 * Buttons, slider, automatic replay and the user's own moves all end in Go(), which moves the
 * engine, takes the position from it and then redraws board and slider. The slider itself only
 * notes a wish in m_nWanted. Update() carries that wish out and also drives the automatic replay,
 * so neither moves the board unless it is called regularly. Create() must come before the other
 * calls, which use its engine and nodes.
 */
#include "UI/ReplayBar.h"

#include <algorithm>

#include "Services/Sounds.h"
#include "Services/Texts.h"

void CReplayBar::Create(Node* parent, const ReplaySpec& spec) {
    m_Spec = spec;
    m_pParent = Node::create();
    m_pBoard = spec.board;
    m_bAuto = m_bLocked = false;
    parent->add(m_pParent, spec.z);

    struct Place {
        const char* file;
        float x;
        Txt text = Txt::None;
    };
    // The order must match Control, whose values are the indexes here. The last two share a place,
    // as only one of them is visible at a time.
    static constexpr Place buttons[] = {{"lobby/gibo/button_rere1.webp", -290},
                                        {"lobby/gibo/button_re1.webp", -160},
                                        {"lobby/gibo/button_ff1.webp", 160},
                                        {"lobby/gibo/button_ffff1.webp", 290},
                                        {"lobby/gibo/button_auto1.webp", 0, Txt::AutoReplay},
                                        {"lobby/gibo/button_stop1.webp", 0, Txt::StopReplay}};
    // The tag is counted from spec.tag: with 100 the automatic replay gets 104 and its stop button
    // 105. ShowAuto() finds them by these tags.
    for (int i = kToStart; i <= kStopPlay; ++i)
        Make_Button(m_pParent, {.file = buttons[i].file,
                                .text = buttons[i].text,
                                .on_click = [this, i](int) { Press(i); },
                                .x = buttons[i].x,
                                .y = spec.y,
                                .tag = spec.tag + i,
                                .size = 36,
                                .state = i == kStopPlay ? ButtonState::Hidden : ButtonState::On});
    if (spec.with_slider) {
        m_pSlider = Slider::create("lobby/gibo/replay_slidertrack.webp", "lobby/gibo/replay_sliderprogress.webp",
                                   "lobby/gibo/replay_sliderthumb.webp");
    }
    if (m_pSlider) {
        m_pSlider->setPos(ToEngine(0, spec.slider_y));
        // The number of the move is on the thumb, and above the finger while the thumb is held.
        if (Sprite* thumb = m_pSlider->thumbNormal()) {
            const Size size = thumb->size();
            Make_TextTTF(thumb,
                         {.x = size.w / 2, .y = size.h / 2, .z = 1, .tag = 1, .size = 28, .origin = Origin::Parent});
        }
        if (Sprite* thumb = m_pSlider->thumbPressed()) {
            Make_Sprite(thumb, {.file = "lobby/gibo/scroll_soosoon.webp", .x = 37, .y = 70, .origin = Origin::Parent});
            Make_TextTTF(thumb,
                         {.x = 37, .y = 72, .z = 1, .tag = 1, .size = 28, .color = kBlack, .origin = Origin::Parent});
        }
        m_pSlider->onChanged = [this](Ref*) {
            // Rounds to the nearest move: 41.6 becomes 42.
            const int move = static_cast<int>(m_pSlider->value() + 0.5f);
            for (Sprite* thumb : {m_pSlider->thumbNormal(), m_pSlider->thumbPressed()})
                if (Node* label = thumb ? thumb->child(1) : nullptr)
                    static_cast<Label*>(label)->setString(std::to_string(move));
            // While ShowPosition() sets the slider, the change is not the user's, so it updates
            // the numbers but must not become a wish.
            if (!m_bSetting) m_nWanted = move;
        };
        m_pParent->add(m_pSlider, 1, spec.tag + kSlider);
    }
    Sync();
}

void CReplayBar::Sync() {
    // The record may have become shorter: position 50 in a record of 30 moves becomes 30. Only
    // position and slider follow here; the board is redrawn by Go().
    m_nPosition = std::min(m_nPosition, static_cast<int>(m_Spec.engine->m_nRecordCount));
    ShowPosition();
}

void CReplayBar::ShowPosition() {
    // Clears any open wish of the slider, or Update() would go back to it.
    m_nWanted = m_nPosition;
    if (!m_pSlider) return;
    // The flag covers all three calls, since new limits can change the value as well.
    m_bSetting = true;
    m_pSlider->setMin(0);
    m_pSlider->setMax(static_cast<float>(m_Spec.engine->m_nRecordCount));
    m_pSlider->setValue(static_cast<float>(m_nPosition));
    m_bSetting = false;
}

void CReplayBar::Go(int move) {
    // Callers may pass a move outside the record: Go(-1) ends at 0. The position is what the
    // engine returns, not what was asked for.
    m_nPosition = m_Spec.engine->GotoPlayStone(std::clamp<int>(move, 0, m_Spec.engine->m_nRecordCount), false);
    if (m_pBoard) {
        m_pBoard->Refresh();
        m_pBoard->MarkLast(m_nPosition);
    }
    ShowPosition();
}

bool CReplayBar::Try(Vec2 touch) {
    int x = 0, y = 0;
    const int color = NextColor();
    CBadukEngine& engine = *m_Spec.engine;
    if (m_bLocked || m_nPosition >= BADUK_RECORD_MAX || !m_pBoard->PointAt(touch, x, y)) return false;
    // Asked before the record is cut below, so that a move refused here leaves the later moves in
    // place.
    if (engine.CalcStone_Check(x, y, color) < 0) return false;
    // The new stone goes in at the position shown: at move 20 of 50 the count becomes 20, the
    // user's move is number 21, and the old moves from 21 on are dropped.
    engine.m_nRecordCount = m_nPosition;
    if (!engine.CalcAddStone(x, y, color, false)) return false;
    Go(engine.m_nRecordCount);
    return true;
}

int CReplayBar::NextColor() const {
    // Before the first move it is black's turn, but white's if handicap stones were placed, which
    // takes at least 2.
    if (m_nPosition < 1) return m_Spec.engine->m_nHandicap > 1 ? 2 : 1;
    return CBadukEngine::GetAntiColor(m_Spec.engine->m_Record[std::min<int>(m_nPosition, BADUK_RECORD_MAX) - 1].color);
}

void CReplayBar::Press(int button) {
    if (m_bLocked) return;
    const int end = m_Spec.engine->m_nRecordCount;
    // The two forward buttons call PlayStone() instead of the click.
    if (button != kOneForward && button != kToEnd) My_PlaySound(kClick);
    switch (button) {
        case kToStart: return Go(0);
        case kOneBack: return Go(m_nPosition - 1);
        case kOneForward:
            if (m_nPosition >= end) return;
            Go(m_nPosition + 1);
            // Go() has already moved on, so NextColor() is the player after this stone and its
            // opposite is the stone's own color: after black's first move it gives 2, and the call
            // gets 1.
            return PlayStone(CBadukEngine::GetAntiColor(NextColor()));
        case kToEnd:
            if (m_nPosition < end) Go(end);
            if (end > 0) PlayStone(CBadukEngine::GetAntiColor(NextColor()));
            return;
        case kAutoPlay:
            // At the end of the record the replay starts over from the empty position.
            if (m_nPosition >= end) Go(0);
            return ShowAuto(true);
        case kStopPlay: return ShowAuto(false);
    }
}

void CReplayBar::ShowAuto(bool on) {
    m_bAuto = on;
    // Restarting the timer gives the position on the screen its full second before the first step.
    m_AutoDly.Start_Time();
    Set_ButtonState(m_pParent, m_Spec.tag + kAutoPlay, on ? ButtonState::Hidden : ButtonState::On);
    Set_ButtonState(m_pParent, m_Spec.tag + kStopPlay, on ? ButtonState::On : ButtonState::Hidden);
}

void CReplayBar::Lock(bool on) {
    // Press(), Try() and Update() do nothing while this is set. m_bAuto is kept, so a running
    // replay goes on after unlocking.
    m_bLocked = on;
    m_pParent->setVisible(!on);
}

void CReplayBar::Stop() {
    if (m_bAuto) ShowAuto(false);
}

void CReplayBar::Update() {
    if (m_bLocked) return;
    // A moving finger changes the slider all the time, but the board follows only ten times a second.
    if (m_nWanted != m_nPosition && m_SliderDly.Check_Time_Over(0.1)) {
        m_SliderDly.Start_Time();
        Go(m_nWanted);
    }
    if (!m_bAuto || !m_AutoDly.Check_Time(1)) return;
    // Goes through Press() to sound like a press of the button. The replay ends at the first step
    // due after the last move, not with that move.
    if (m_nPosition < m_Spec.engine->m_nRecordCount)
        Press(kOneForward);
    else
        ShowAuto(false);
}
