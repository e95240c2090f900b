#pragma once

#include "GameLogic/BadukEngine.h"
#include "UI/BoardView.h"
#include "UI/Estimate.h"
#include "UI/ReplayBar.h"

// A copy of a running game, laid over it: a spectator walks through the moves and tries his own, while the game goes on
// below. It knows the moves that were played before it was opened.
class CStudyBoard : public Layer {
public:
    static constexpr int kControls = 20002;  // tag of the first of its replay bar
    static CStudyBoard* create(const CBadukEngine& game);
    void Update(bool locked);  // every frame; locked: an estimate is shown, and the controls wait
    // Of the position shown. The mode is that of the game as it stands now.
    bool ShowEstimate(CEstimate&, CEstimate::Mode, const CBadukEngine& game);

    bool onTouchBegan(Touch*, Event*) override;
    void onTouchEnded(Touch*, Event*) override;
    const char* className() const override { return "StudyBoard"; }

private:
    void Make();
    CBadukEngine m_Engine;
    CReplayBar m_Replay;
};
