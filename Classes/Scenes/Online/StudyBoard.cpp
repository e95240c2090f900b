/*
 * Lets a spectator replay and vary a copy of the game without touching the running one. The board
 * and the replay bar both work on the copied engine.
 */
#include "Scenes/Online/StudyBoard.h"

#include "Services/Sounds.h"
#include "UI/Parts.h"

static constexpr float kGroundY = 318, kEndY = 458;  // touches below kEndY reach the buttons there

CStudyBoard* CStudyBoard::create(const CBadukEngine& game) {
    auto* study = new CStudyBoard;
    study->autorelease();
    // Copied before Make(), which jumps to the last move of this engine.
    study->m_Engine = game;
    study->Make();
    return study;
}

void CStudyBoard::Make() {
    setTouchEnabled(true);
    Make_Sprite(this, {.file = "lobby/gibo/gibo_bg1.webp", .y = kGroundY});
    Make_Baduk_BG(this, 1, 0, kCompact);
    auto* board = CBoardView::create(this, {.engine = &m_Engine, .layout = kCompact, .marker_tag = 20008});
    m_Replay.Create(this, {.engine = &m_Engine, .board = board, .tag = kControls});
    m_Replay.Go(m_Engine.m_nRecordCount);
}

void CStudyBoard::Update(bool locked) {
    // Lock() is called on a change, not on every frame.
    if (locked != m_Replay.locked()) m_Replay.Lock(locked);
    m_Replay.Update();
}

bool CStudyBoard::onTouchBegan(Touch* touch, Event*) { return ToLayout(touch->location()).y < kEndY; }

void CStudyBoard::onTouchEnded(Touch* touch, Event*) {
    // NextColor() is asked after the stone was played, so 1 means the other colour has just moved.
    if (m_Replay.Try(touch->location())) My_PlaySound(m_Replay.NextColor() == 1 ? kStoneA : kStoneB);
}

bool CStudyBoard::ShowEstimate(CEstimate& estimate, CEstimate::Mode mode, const CBadukEngine& game) {
    const int moves = m_Replay.position();
    // A position that is not the end of the game is counted as an early one.
    if (!estimate.Run(m_Engine, moves, IsEndOf(game, m_Engine, moves) ? mode : CEstimate::kEarly)) return false;
    estimate.Show(this, {.handicap = game.m_nHandicap, .layout = kCompact, .z = 13});
    return true;
}
