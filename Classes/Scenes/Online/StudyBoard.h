#pragma once

#include "GameLogic/BadukEngine.h"
#include "UI/BoardView.h"
#include "UI/Estimate.h"
#include "UI/ReplayBar.h"

// A copy of a running game, laid over it. Here a spectator can go through the moves and try others, while the game goes
// on below. It has only the moves that were played before it was opened.
class CStudyBoard : public Layer {
public:
    static constexpr int kControls = 20002;  // tag of the first button of its replay bar
    static CStudyBoard* create(const CBadukEngine& game);
    void Update(bool locked);  // every frame; locked: an estimate is shown, and the controls wait
    // Shows an estimate of the position on this board. `mode` fits the running game, and is used only if that position
    // is its end.
    bool ShowEstimate(CEstimate&, CEstimate::Mode, const CBadukEngine& game);

    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    const char* className() const override { return "StudyBoard"; }

private:
    void Make();
    CBadukEngine m_Engine;
    CReplayBar m_Replay;
};
